import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { playUnreliableHost } from '#apps/finance/testing.ts';
import { creditOf } from '#host/backend/areas/credit.ts';
import { dueOf } from '#host/backend/areas/cycle_bills.ts';
import { recordsOf as payRecordsOf } from '#host/backend/areas/pay_backs.ts';
import type { BackendRequest } from '#host/backend/index.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import {
  changeAnswers,
  expectText,
  openMiniApp,
  playHost,
  press,
  waitForDoublePress,
} from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';
import { formatLargeAmount } from './screens/month_figures';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const at = (time: string) =>
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${dayjs().format('YYYY-MM-DD')}T${time}`) });

const transfersIn = (requests: BackendRequest[]) =>
  requests.filter(({ method }) => method === 'POST');

async function openForm(name: string) {
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await press('提交打款记录');
  await waitForDoublePress();
}

test.each<['lost' | 'refused', told: RegExp]>([
  ['lost', /没有收到结果，请核对后再试/],
  ['refused', /银行系统维护中/],
])(
  'after a %s answer the typed transfer stays, and the next press sends it at once',
  async (mood, told) => {
    at('14:00:00');
    let posts = 0;
    const { backend, requests } = playUnreliableHost((asked) =>
      asked.startsWith('POST') && !posts++ ? mood : undefined,
    );
    const owner = creditOf(backend.db).owners[0]!;
    await openForm(owner.name);
    await page.getByPlaceholder('输入打款金额').fill('19.99');
    await press('确认提交');
    await expectText(told);
    await press('确认');
    await expect.element(page.getByPlaceholder('输入打款金额')).toHaveValue('19.99');
    await press('确认提交');
    await expectText('保存成功');
    await press('我知道了');
    expect(posts).toBe(2);
    expect(transfersIn(requests).at(-1)!.body).toEqual({
      org_code: 'hebei001',
      person_name: owner.name,
      id_card_no: expect.any(String),
      amount: 1999,
      retailer_name: expect.any(String),
    });
  },
);

test('a press fills in the owed amount to the fen', async () => {
  at('14:00:00');
  const { backend, requests } = playHost();
  const owner = creditOf(backend.db).owners[2]!;
  await openForm(owner.name);
  await press('填充需还金额');
  await press('确认提交');
  await expectText('保存成功');
  expect(requests.find(({ method }) => method === 'POST')?.body).toMatchObject({
    amount: dueOf(backend.db, owner).amount,
  });
});

test('after hours away the page shows what a colleague has transferred meanwhile', async () => {
  at('14:00:00');
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await expectText('最近提交记录：');
  changeAppState('background');
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const one of details) one.need_repay_amount = 1234;
  });
  payRecordsOf(backend.db)[0]!.operator = '王海燕';
  at('17:00:00');
  changeAppState('active');
  await expectText(/^还款金额：￥12.34$/);
  await expectText(/王海燕/);
});

test('the page follows the hours for repaying when the user comes back to it', async () => {
  at('08:55:00');
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await expectText(/请在9点之后再来此页面/);
  changeAppState('background');
  at('09:01:00');
  changeAppState('active');
  await expectText(/^还款金额：/);
  changeAppState('background');
  at('08:00:00');
  changeAppState('active');
  await expectText(/请在9点之后再来此页面/);
});

test('a person without a credit account sees no account to repay into', async () => {
  at('14:00:00');
  const { backend } = playHost();
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const one of details) one.financial_credit_account_id = null;
  });
  const { name } = creditOf(backend.db).owners[1]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await expectText('最近提交记录：');
  await expect.element(page.getByText('账户银行：')).not.toBeInTheDocument();
});

test.each([
  ['09:00:00', false],
  ['09:00:01', true],
  ['23:59:58', true],
  ['23:59:59', false],
])('at %s the account to repay into shows: %s', async (time, isShown) => {
  at(time);
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await expectText('最近提交记录：');
  expect(page.getByText('账户银行：').elements()).toHaveLength(isShown ? 1 : 0);
});

test.each([
  [1_234_500, '1.2万元'],
  [999_999, '10000.0元'],
  [undefined, '0.0元'],
])('%s fen reads %s', (fen, text) => {
  const { figure, unit } = formatLargeAmount(fen);
  expect(figure + unit).toBe(text);
});

test('figures show only under their own month, and no later month than the present one opens', async () => {
  const count = vi.spyOn(Dudod, 'uploadDudodInfo');
  const { sendLateAnswers } = playUnreliableHost((asked) =>
    asked.includes('month.json') ? 'late' : undefined,
  );
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await expectText('法人总额度', sendLateAnswers);
  await press('上个月');
  await expect.element(page.getByText('法人总额度')).not.toBeInTheDocument();
  await press('下个月');
  await press('下个月');
  await expectText('日期不能选择未来的日子');
  await expectText('本月');
  await page.getByRole('button', { name: '返回' }).click();
  const months = count.mock.calls.filter(([event]) => event === 'view_fds_month_dim');
  expect(months.map(([, visit]) => visit?.month_diff)).toEqual([-1, 0, 0, 0]);
  expect(count).toHaveBeenLastCalledWith(
    'view_fds_way',
    expect.objectContaining({ type: 'home', month_count: 2 }),
  );
});

test('both spreadsheets are for this month', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2028-02-10T12:00:00') });
  const { calls } = playHost();
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press('下载金融铺货账单明细');
  await press('下载聚合支付账单明细');
  const shared = () => calls.filter(([ability]) => ability === 'shareToWeChat');
  await expect.poll(() => shared().length).toBe(2);
  expect(
    shared().map(([, args]) => (args as { url: string }).url.replace(/^.*\.test/, '')),
  ).toEqual([
    '/cbj/v2/ze3/retailers/hebei001/bills/summary/export.xls?month=202802',
    '/api/unipay_backend/retailers/hebei001/daily_trade_summary/historical/daily_bill.xls?begin_date=2028-02-01&end_date=2028-02-29',
  ]);
});
