/*
 * Plays the finance slice against a simulated host: a month loads, its refresh fails with the
 * network down, and a load of another month begins. `slice()` reads the store anew at each step.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { FinanceDataActions, financeData } from './finance_data';

test('a failed refresh keeps the figures that are shown, and loading another month clears them', async () => {
  const { backend, requests } = playHost();
  const store = createMiniAppStore(financeData);
  const slice = () => store.getState().financeData;
  const may = { params: { org_code: 'hebei001', month: '2024-05-01 00:00:00' } };

  store.dispatch(FinanceDataActions.loadHome(may));
  await expect.poll(() => slice().loaded).toBe(true);
  expect(requests.map(({ path }) => decodeURIComponent(path))).toEqual([
    '/api/finance_account/api/velora/financial_data/month.json?org_code=hebei001&month=2024-05-01 00:00:00',
  ]);
  // Kept from the first load, to be compared with what is shown after the failed refresh.
  const { result } = slice();
  expect(result).toHaveProperty('quota.credit_quota');

  backend.network = 'fail';
  store.dispatch(FinanceDataActions.refreshHome(may));
  await expect.poll(() => slice().error).toBeTruthy();
  expect(slice()).toMatchObject({ refreshing: false, loaded: true, result });

  store.dispatch(
    FinanceDataActions.loadHome({ params: { ...may.params, month: '2024-04-01 00:00:00' } }),
  );
  // Checked right after the dispatch, without polling, so the old figures have to go before any
  // answer comes.
  expect(slice()).toMatchObject({ loading: true, error: null, result: {} });
});
