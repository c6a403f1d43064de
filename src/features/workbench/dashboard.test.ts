/*
 * Runs the `dashboard` part in a store against a played back-end, through a success, a failure and
 * another success.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { DashboardAction, dashboard } from './dashboard';

test("the guide's QR codes are loaded after each successful load of the figures", async () => {
  const { backend } = playHost({ user: 'guide' });
  const actionTypes: string[] = [];
  const store = createMiniAppStore({
    reducers: {
      // A reducer receives each dispatched action, so this one can log the types without changing
      // any state.
      recorder: (state = null, { type }) => {
        actionTypes.push(type);
        return state;
      },
    },
    parts: [dashboard],
  });
  const slice = () => store.getState().dashboard;
  const load = () =>
    store.dispatch(DashboardAction.loadDashboard({ id: 1, org: { code: 'hebei001' } }));
  const codeLoads = () => actionTypes.filter((type) => type === 'LOAD_QRCODES').length;
  load();
  await expect.poll(codeLoads).toBe(1);
  expect(slice().data).toHaveProperty('SS_latest_sales_time');
  backend.network = 'fail';
  load();
  await expect.poll(() => slice().error).toBeTruthy();
  // The figures of the first load still count as loaded, so `loaded` and `error` are both set
  // here.
  expect(slice().loaded).toBe(true);
  backend.network = 'ok';
  load();
  // Two, not three: the failed load in between asked for no codes.
  await expect.poll(codeLoads).toBe(2);
  expect(slice()).toMatchObject({ loaded: true, error: null });
  expect(slice().data).toHaveProperty('SS_latest_sales_time');
});
