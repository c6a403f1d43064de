/*
 * Runs the allowance slice and the SMS endpoints against the backend that `playHost` provides. One
 * test takes the store through a load, a failed refresh and a successful one; the other compares
 * the answers of several endpoints for the same organisation and month.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { NoteRechargeAction, noteAllowance, SmsApi } from './sms_allowance';

const org = { org_code: 'hebei001' };

test('a failed refresh keeps the allowance, and the next successful refresh clears the error', async () => {
  const { backend } = playHost();
  const store = createMiniAppStore(noteAllowance);
  const slice = () => store.getState().noteAllowance;
  store.dispatch(NoteRechargeAction.searchAllowance(org));
  await expect.poll(() => slice().loaded).toBe(true);
  // Kept from before the failure, so that both later checks compare against the figures first
  // loaded.
  const { result } = slice();
  expect(result.sms_count).toBeGreaterThan(0);

  backend.network = 'fail';
  store.dispatch(NoteRechargeAction.refreshSearchAllowance(org));
  await expect.poll(() => slice().error).toBeTruthy();
  expect(slice()).toMatchObject({ refreshing: false, loaded: true, result });

  backend.network = 'ok';
  store.dispatch(NoteRechargeAction.refreshSearchAllowance(org));
  await expect.poll(() => slice().refreshed).toBe(true);
  expect(slice()).toMatchObject({ refreshing: false, loaded: true, error: null, result });
});

test('all statistics of a month agree on the number of messages', async () => {
  playHost();
  const month = dayjs().subtract(1, 'month').format('YYYY-MM');
  const query = { ...org, month };
  const { used, recharged } = await SmsApi.monthStatistic(query);
  const scenes = await SmsApi.sceneStatistic(query);
  expect(scenes.reduce((sum, scene) => sum + scene.sms_count!, 0)).toBe(used);
  // The last bar belongs to the queried month, so it must repeat that month's totals.
  expect((await SmsApi.barChartData(query)).at(-1)).toMatchObject({ used, recharged });

  const { scene_code: code, sms_count = 0 } = scenes[0]!;
  expect((await SmsApi.smsScene({})).map((scene) => scene.code)).toContain(code);
  expect(await SmsApi.smsCountStatistic({ ...query, code })).toMatchObject({ sms_count });
  const limit = 10;
  // With 23 messages this is page 3, which holds 23 - 2 * 10 = 3 records. The scene needs at least
  // one message, since 0 would give page 0.
  const page = Math.ceil(sms_count / limit);
  const lastPage = await SmsApi.sceneDetail({ ...query, code, page, limit });
  expect(lastPage.total).toBe(sms_count);
  expect(lastPage.records).toHaveLength(sms_count - (page - 1) * limit);

  const { records: changes } = await SmsApi.detail({ ...query, page: 1, limit: 100 });
  // Used messages count as negative: 500 bought and 120 sent add up to 380. The sum holds only
  // while one page of 100 takes in all changes of the month.
  const totalChange = changes.reduce((sum, change) => sum + change.sms_count!, 0);
  expect(totalChange).toBe(recharged! - used!);
});
