import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { orderDetailScene } from './OrderDetailScreen';
import { order } from './order';

// `pay_total` comes first, then `order_total`, then `total_amount`.
test.each([
  [{ pay_total: 0, total_amount: 120 }, '合计: ￥0元'],
  [{ order_total: 99, total_amount: 120 }, '合计: ￥99元'],
])('the first total that is present is shown, also if it is 0: %o', async (totals, text) => {
  const url = '/orders/1.json';
  playHost({ answers: { [`GET ${url}`]: () => ({ order_no: 'D1', ...totals }) } });
  const scene = { ...orderDetailScene, props: { params: { url } } };
  drawMiniApp(createMiniAppStore({ parts: [order] }), [scene]);
  await expect.element(page.getByText(text)).toBeVisible();
});
