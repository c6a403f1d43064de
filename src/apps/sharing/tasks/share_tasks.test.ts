import { take } from 'redux-saga/effects';
import { afterEach, expect, test, vi } from 'vitest';
import type { ManagedTask, ShareTask, TaskState } from '#features/share_tasks/records.ts';
import type { Area, Call } from '#host/backend/area.ts';
import { paged, refuse } from '#host/backend/area.ts';
import { day } from '#host/backend/dates.ts';
import { launchProps } from '#host/modules/launch.ts';
import { playHost } from '#host/testing.tsx';
import { readLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { dispatchAndWait } from '#store/submit.ts';
import {
  CheckMenuAction,
  ListHomeAction,
  ManageHomeAction,
  ResultDataAction,
  ShareTasksAction,
  TaskStatisticsAction,
} from './actions';
import { isAlreadyShared } from './managed_tasks';
import { completeSharePath } from './share_path';
import { shareTasksPart } from './share_tasks_part';
import { rankingNotice } from './statistics';

const share = '/api/vireon/:org/share' as const;
const { staff } = readLaunch(launchProps({ platform: 'android', hostApp: 'velora' }));

function open(answers?: Area) {
  const host = playHost({ answers });
  const store = createMiniAppStore(shareTasksPart);
  const alert = vi.spyOn(Notification, 'alert').mockResolvedValue(true);
  const untilLoaded = (slice: string) =>
    expect.poll(() => store.getState()[slice].loading).toBeFalsy();
  const tasks = (state: TaskState): ManagedTask[] => store.getState().manageHome[state].records;
  return { ...host, store, alert, untilLoaded, tasks, dispatch: store.dispatch };
}

afterEach(() => vi.restoreAllMocks());

test('a task that staff have shared is not deleted, and the error tells the reason', async () => {
  const { dispatch, tasks, alert } = open();
  const state = 'going';
  dispatch(ManageHomeAction.loadManageHome({ staff, state }));
  await expect.poll(() => tasks(state).length).toBeGreaterThan(0);
  const before = tasks(state);
  const { error } = await dispatchAndWait(
    dispatch,
    ManageHomeAction.delManageHome({ staff, state, id: before[0]!.id }),
  );
  expect(isAlreadyShared(error!)).toBe(true);
  expect(tasks(state)).toEqual(before);
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['leaves the list of ended tasks', 0],
  ['stays in the list if the new end has passed too', -1],
])('an ended task with a new end date %s', async (_, offset) => {
  const { dispatch, tasks } = open();
  const state = 'history';
  dispatch(ManageHomeAction.loadManageHome({ staff, state }));
  await expect.poll(() => tasks(state).length).toBe(20);
  const item = tasks(state)[4]!;
  const date = day(offset);
  await dispatchAndWait(dispatch, ManageHomeAction.saveDelayDate({ staff, state, item, date }));
  const found = tasks(state).find(({ id }) => id === item.id);
  expect(found?.end_date).toBe(offset < 0 ? date : undefined);
});

test('the first unshared and the first shared task are marked, also on a later page', async () => {
  const isShared = [false, false, false, false, false, false, true, true];
  const { dispatch, store, untilLoaded } = open({
    [`GET ${share}/staff_tasks.json`]: ({ query }: Call) =>
      paged(
        isShared.map((shared, id) => ({ id, shared, share_text: id ? `<p>${id}</p>` : undefined })),
        query,
      ),
  });
  dispatch(ListHomeAction.loadListHome({ staff, state: 'going' }));
  await untilLoaded('listHome');
  dispatch(ListHomeAction.loadMoreListHome({ staff, state: 'going', page: 2 }));
  await expect.poll(() => store.getState().listHome.records.length).toBe(8);
  const { records } = store.getState().listHome;
  const marked = (mark: string) =>
    records.flatMap((row: any, index: number) => (row[mark] ? index : []));
  expect([marked('isUnSharedTips'), marked('isSharedTips')]).toEqual([[0], [6]]);
  expect(records.map((row: any) => row.share_text).slice(0, 2)).toEqual(['', '1']);
});

const task = {
  name: '年货节',
  begin_date: day(),
  end_date: day(3),
  share_text: '来吧',
} as ShareTask;

test('a silent save shows nothing unless it fails', async () => {
  const { dispatch, store, alert, backend } = open();
  const { answer } = await dispatchAndWait(
    dispatch,
    ShareTasksAction.createShareTask({ staff, task, check: true }),
  );
  expect(answer).toMatchObject({ id: expect.any(Number) });
  expect(store.getState().shareTask).toMatchObject({ created: true, createError: null });
  expect(alert).not.toHaveBeenCalled();

  backend.network = 'fail';
  dispatch(
    ShareTasksAction.updateShareTask({
      staff,
      task: { ...task, id: 4001 },
      check: true,
    }),
  );
  await expect.poll(() => alert.mock.calls.length).toBe(1);
  // `updated` tells that the request has ended, also by a failure.
  expect(store.getState().shareTask).toMatchObject({ updating: false, updated: true });
});

test('the menu check sends the code of the menu, and keeps the answer or the error', async () => {
  let isBroken = false;
  const { dispatch, store, requests } = open({
    'POST /staffs/check_is_guide.json': () =>
      isBroken ? refuse(422, '没有权限') : { is_guide: 1 },
  });
  const successFn = vi.fn();
  const check = () => dispatch(CheckMenuAction.loadCheckMenu({ menu_code: 'share', successFn }));
  const slice = () => store.getState().checkMenu;
  check();
  await expect.poll(slice).toMatchObject({ loaded: true, result: { is_guide: 1 } });
  expect(requests).toMatchObject([
    { method: 'POST', path: '/staffs/check_is_guide.json?menu_code=share', body: {} },
  ]);
  isBroken = true;
  check();
  await expect.poll(slice).toMatchObject({ loaded: false, error: '没有权限' });
  expect(successFn.mock.calls).toEqual([[{ is_guide: 1 }]]);
});

test('loading the tasks of a state requests the first 20', async () => {
  const { store, requests } = open({
    [`GET ${share}/tasks.json`]: () => ({ items: [{ id: 7 }], total: 31 }),
  });
  const seen: object[] = [];
  store.runSaga(function* () {
    seen.push((yield take(ShareTasksAction.loadShareTasksDone.type)) as object);
  });
  store.dispatch(ShareTasksAction.loadShareTasks({ staff, state: 'going' }));
  await expect.poll(() => seen).toMatchObject([{ records: [{ id: 7 }], total: 31 }]);
  expect(requests[0]!.path).toMatch(/tasks\.json\?page=1&limit=20&state=going/);
});

test('the shop filter is only sent for figures by shop, and a task without figures has an empty record', async () => {
  const { dispatch, store, requests, untilLoaded } = open();
  const date = { start_date: day(-30), end_date: day() };
  dispatch(
    TaskStatisticsAction.loadTaskStatistics({
      staff,
      date,
      shop_id: 101,
      spread: false,
      sort: { share_ratio: 'asc' },
    }),
  );
  await untilLoaded('taskStatistics');
  expect(decodeURIComponent(requests[0]!.path)).toBe(
    `/api/vireon/hebei001/share/tasks/statistics.json?page=1&limit=10&start_date=${date.start_date}&end_date=${date.end_date}&pagination=body&sort[share_ratio]=asc`,
  );
  dispatch(ResultDataAction.loadResultData({ staff, ...date, task_id: 1 }));
  await expect.poll(() => store.getState().resultData.loaded).toBe(true);
  expect(store.getState().resultData.result).toEqual({});
});

test('a failed refresh shows an alert, and the figures stay', async () => {
  const { dispatch, store, alert, untilLoaded, backend } = open({
    [`GET ${share}/tasks/statistics.json`]: () => [{ shared_num: 7 }],
  });
  const query = { staff, start_date: '2024-05-01', end_date: '2024-05-02', task_id: 1 };
  dispatch(ResultDataAction.loadResultData(query));
  await untilLoaded('resultData');
  backend.network = 'fail';
  dispatch(ResultDataAction.refreshResultData({ ...query, refreshType: 'click' }));
  await expect.poll(() => alert.mock.calls.length).toBe(1);
  expect(store.getState().resultData.result).toEqual({ shared_num: 7 });
});

const best = '员工执行效率最好的门店有95.67%，';
const end = '还需继续努力哦，去看看其他门店效果吧  ';
test.each([
  [1, 3, '您的门店分析执行效果最好，去看看其他门店效果吧  '],
  [8, 3, `${best}您的门店是最差的了，好好努力哦，去看看其他门店效果吧  `],
  [4, 6, `${best}您的门店排在第4名（较上月上升2名），${end}`],
  [4, 4, `${best}您的门店排在第4名（和上月一至），${end}`],
  [4, 3, `${best}您的门店排在第4名（较上月下降1名），${end}`],
  [4, undefined, `${best}您的门店排在第4名，${end}`],
])('place %s after place %s reads "%s"', (index, before, notice) => {
  const ranking = {
    current_month: { index },
    current_month_top: { index: 1, ratio: 0.9567 },
    current_month_bottom: { index: 8 },
    last_month: before ? { index: before } : undefined,
  };
  expect(rankingNotice(ranking)).toBe(notice);
});

test('links to spreadsheets carry the filters and the order', () => {
  const query = { shop_id: 101, staff_id: null, name: 'a&b' };
  const sort = { shared_num: 'desc' } as const;
  const path = completeSharePath(staff, 'tasks/statistics.xls', query, undefined, undefined, sort);
  expect(path).toBe(
    '/api/vireon/hebei001/share/tasks/statistics.xls?shop_id=101&name=a%26b&sort%5Bshared_num%5D=desc',
  );
});
