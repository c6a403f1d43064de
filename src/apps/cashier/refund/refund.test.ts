import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test, vi } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { presentRetailer } from '#shell/present_launch.ts';
import { journal } from '#store/journal.ts';
import { RefundApi } from './refund';

test('a refund that the phone can’t read for a moment is still known afterwards', async () => {
  const refunds = journal('refund', presentRetailer());
  await refunds.remember('T1', { at: Date.now(), isAccepted: false });
  vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('disk'));
  await expect(RefundApi.refund({ tradeNo: 'T1', refundCode: 'T1' })).rejects.toMatchObject({
    message: expect.stringContaining('手机存储无法读取'),
  });
  expect(await refunds.find('T1')).toBeDefined();
});

test.each([
  ['its amount', { trade_no: 'T1' }],
  ['its number', { amount: 50_496 }],
])('no payment is offered for a refund without %s', async (_, trade_log) => {
  playHost({
    answers: { 'GET /api/unipay_backend/trade_status/:number.json': () => ({ trade_log }) },
  });
  await expect(RefundApi.get({ orderNO: '4200' })).rejects.toMatchObject({ isUnknown: true });
});

test('who searches without a number is told so, and nothing is asked for', async () => {
  const { requests } = playHost();
  const message = '请输入交易订单号';
  await expect(RefundApi.get({ orderNO: '' })).rejects.toMatchObject({ message });
  expect(requests).toEqual([]);
});
