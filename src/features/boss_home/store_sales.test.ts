/*
 * Checks the sales totals and the comparison settings against the played host, by comparing
 * answers of different requests with each other instead of with fixed amounts.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { StoreAction } from './home_actions';
import { totalSales, ZidezUvazApi } from './store_sales';

test('the totals without a shop are the sum of all shops', async () => {
  const { requests } = playHost();
  const { dispatch, getState } = createMiniAppStore(totalSales);
  // The slice `store` holds the sales totals.
  const sales = () => getState().store;
  dispatch(StoreAction.loadStore({ time: 'current_month' }));
  await expect.poll(() => sales().loaded).toBe(true);
  // Without a shop the parameter is still sent, but empty.
  expect(requests[0]!.path).toMatch(/date=current_month&shop_codes=$/);

  const date = dayjs().format('YYYY-MM');
  // A limit of 99 is meant to fetch the shops in one page, so that their sum can equal the total.
  const { records } = await ZidezUvazApi.storeQuery({
    date,
    sort_key: 'sales',
    page: 1,
    limit: 99,
  });
  const sum = records.reduce((total, { total_sales = 0 }) => total + total_sales, 0);
  // Adding fractions in another order can change the last digits, so the sums need only be close.
  expect(sales().result.total_sales).toBeCloseTo(sum);

  dispatch(StoreAction.refreshStore({ time: 'today', shopCode: 'S001' }));
  // `loaded` is already true from the first request, so the refresh is awaited by its own flag.
  await expect.poll(() => sales().refreshed).toBe(true);
  expect(sales().result.total_sales).toBeLessThan(sum);
});

test('saved comparison settings can be loaded again', async () => {
  const { requests } = playHost();
  const settings = {
    day_type: 'weekly' as const,
    month_type: 'yearly' as const,
    enable_member_day: true,
    member_day: 8,
    enable_holiday: true,
  };
  // `org_code` goes into the path and `source` is dropped, so neither may appear in the body.
  const params = { ...settings, org_code: 'hebei001', source: 'home' };
  await ZidezUvazApi.setTarget({ params });
  expect(requests[0]!.body).toEqual({ target_compare_config: settings });
  expect(await ZidezUvazApi.getTarget({ params })).toEqual(settings);
});
