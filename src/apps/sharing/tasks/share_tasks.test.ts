/*
 * Runs the store of the share tasks against a simulated host and checks slices, alerts and request
 * addresses. Most tests call `open` for a new store, dispatch an action, and then poll or wait,
 * because loads end asynchronously. Routes given to `open` get the answers written in the test,
 * and the others rely on the host's own data. The tests of the ranking notice and the spreadsheet
 * links need no store, since they call plain functions.
 */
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
import type { SagaSteps } from '#store/listener.ts';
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

/**
 * `:org` takes the place of the organisation's code, so a key with this prefix matches an address
 * such as `/api/vireon/hebei001/share/tasks.json`.
 */
const share = '/api/vireon/:org/share' as const;
const { staff } = readLaunch(launchProps({ platform: 'android', hostApp: 'velora' }));

/**
 * Call this before the first dispatch. The alert is replaced by a spy that resolves to true, so
 * code that awaits it goes on at once, and tests can count its calls.
 */
function open(answers?: Area) {
  const host = playHost({ answers });
  const store = createMiniAppStore(shareTasksPart);
  const alert = vi.spyOn(Notification, 'alert').mockResolvedValue(true);
  // This also passes for a slice that hasn't begun to load, so it belongs after the dispatch that
  // starts the load.
  const untilLoaded = (slice: string) =>
    expect.poll(() => store.getState()[slice].loading).toBeFalsy();
  const tasks = (state: TaskState): ManagedTask[] => store.getState().manageHome[state].records;
  return { ...host, store, alert, untilLoaded, tasks, dispatch: store.dispatch };
}

// Puts the real `Notification.alert` back. Otherwise the calls counted in one test would carry
// over to the next.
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
  // The refusal has status 450, which the delete listener treats as handled, so no alert appears.
  // Only the DONE action removes a row, so the list stays as it was.
  expect(isAlreadyShared(error!)).toBe(true);
  expect(tasks(state)).toEqual(before);
  expect(alert).not.toHaveBeenCalled();
});

// The limit is inclusive. With today as its new end the task runs again, so it is gone from the
// list and `listed` is undefined. With yesterday it stays and shows the new date.
test.each([
  ['leaves the list of ended tasks', day(), undefined],
  ['stays in the list if the new end has passed too', day(-1), day(-1)],
])('an ended task with a new end date %s', async (_, date, listedDate) => {
  const { dispatch, tasks } = open();
  const state = 'history';
  dispatch(ManageHomeAction.loadManageHome({ staff, state }));
  await expect.poll(() => tasks(state).length).toBe(20);
  const item = tasks(state)[0]!;
  // `state` must be the list that holds the item, because the reducer changes only the list that
  // the action names.
  await dispatchAndWait(dispatch, ManageHomeAction.saveDelayDate({ staff, state, item, date }));
  const listed = tasks(state).find(({ id }) => id === item.id);
  expect(listed?.end_date).toBe(listedDate);
});

test('the first unshared and the first shared task are marked, also on a later page', async () => {
  // The position of each entry becomes its id, so tasks 0 to 5 are unshared, and 6 and 7 are
  // shared.
  const isShared = [false, false, false, false, false, false, true, true];
  const { dispatch, store, untilLoaded } = open({
    [`GET ${share}/staff_tasks.json`]: ({ query }: Call) =>
      paged(
        isShared.map((shared, id) => ({ id, shared })),
        query,
      ),
  });
  dispatch(ListHomeAction.loadListHome({ staff, state: 'going' }));
  await untilLoaded('listHome');
  // A page has 5 tasks, so the first shared one is on the second page.
  dispatch(ListHomeAction.loadMoreListHome({ staff, state: 'going', page: 2 }));
  // Five rows of the first page and three of the second make 8.
  await expect.poll(() => store.getState().listHome.records.length).toBe(8);
  const { records } = store.getState().listHome;
  const marked = (mark: string) =>
    records.flatMap((row: any, index: number) => (row[mark] ? index : []));
  // The marks are set on the joined list. If each page were marked by itself, row 5, the first of
  // the second page, would count as a first unshared task too.
  expect([marked('isUnSharedTips'), marked('isSharedTips')]).toEqual([[0], [6]]);
});

test('a share text loses its markup, and a missing one is empty', async () => {
  const { dispatch, store } = open({
    // The answer is a bare list without a total, and its second row lacks `share_text` altogether.
    [`GET ${share}/staff_tasks.json`]: () => [{ id: 1, share_text: '<p>来吧</p>' }, { id: 2 }],
  });
  dispatch(ListHomeAction.loadListHome({ staff, state: 'going' }));
  await expect
    .poll(() => store.getState().listHome.records)
    .toMatchObject([{ share_text: '来吧' }, { share_text: '' }]);
});

/**
 * It has no `id`, as it is yet to be created. The update below adds one.
 */
const task = {
  name: '年货节',
  begin_date: day(),
  end_date: day(3),
  share_text: '来吧',
} as ShareTask;

test('a silent save shows nothing unless it fails', async () => {
  const { dispatch, store, alert, backend } = open();
  const silentSave = { staff, task, check: true };
  const { answer } = await dispatchAndWait(dispatch, ShareTasksAction.createShareTask(silentSave));
  expect(answer).toMatchObject({ id: expect.any(Number) });
  expect(store.getState().shareTask).toMatchObject({ created: true, createError: null });
  expect(alert).not.toHaveBeenCalled();

  // The network may fail only from here on. The creation has ended by now, because
  // `dispatchAndWait` was awaited.
  backend.network = 'fail';
  dispatch(ShareTasksAction.updateShareTask({ ...silentSave, task: { ...task, id: 4001 } }));
  await expect.poll(() => alert.mock.calls.length).toBe(1);
  // `updated` tells that the request has ended, also by a failure.
  expect(store.getState().shareTask).toMatchObject({ updating: false, updated: true });
});

test('the menu check sends the code of the menu, and keeps the answer or the error', async () => {
  // The answer reads this flag at each request, so the same host can first accept and then refuse.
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
  // The code travels in the address although the call is a POST, and the body stays empty. The
  // path has no `/api/vireon` prefix, since this endpoint is declared without a path builder.
  expect(requests).toMatchObject([
    { method: 'POST', path: '/staffs/check_is_guide.json?menu_code=share', body: {} },
  ]);
  isBroken = true;
  check();
  await expect.poll(slice).toMatchObject({ loaded: false, error: '没有权限' });
  // Two checks lead to one call, because a refused check doesn't run `successFn`.
  expect(successFn.mock.calls).toEqual([[{ is_guide: 1 }]]);
});

test('loading the tasks of a state requests the first 20', async () => {
  // The total differs from the number of rows on purpose: it must come from the answer and not
  // from counting.
  const { store, requests } = open({
    [`GET ${share}/tasks.json`]: () => ({ items: [{ id: 7 }], total: 31 }),
  });
  // No slice keeps these tasks. Only the action has them.
  const done = store.runSaga(function* (): SagaSteps<unknown> {
    return yield take(ShareTasksAction.loadShareTasksDone.type);
  });
  // The saga has to run before this dispatch, because `take` sees only the actions that come after
  // it.
  store.dispatch(ShareTasksAction.loadShareTasks({ staff, state: 'going' }));
  expect(await done.toPromise()).toMatchObject({ records: [{ id: 7 }], total: 31 });
  expect(requests[0]!.path).toMatch(/tasks\.json\?page=1&limit=20&state=going/);
});

/**
 * The dates are fixed, so that the expected address can be written out in full.
 */
const dates = { start_date: '2024-05-01', end_date: '2024-05-02' };

test('a request for the figures of all shops together leaves out the chosen shop', async () => {
  const { dispatch, requests, untilLoaded } = open();
  dispatch(
    TaskStatisticsAction.loadTaskStatistics({
      staff,
      date: dates,
      shop_id: 101,
      // With `spread` each shop has its own row.
      spread: false,
      sort: { share_ratio: 'asc' },
    }),
  );
  await untilLoaded('taskStatistics');
  // The address is decoded first, because the brackets of `sort[share_ratio]` are sent
  // percent-encoded. Shop 101 is absent, since the call without `spread` picks only `task_id`,
  // which isn't set here and is left out as well.
  expect(decodeURIComponent(requests[0]!.path)).toBe(
    '/api/vireon/hebei001/share/tasks/statistics.json?page=1&limit=10&start_date=2024-05-01&end_date=2024-05-02&pagination=body&sort[share_ratio]=asc',
  );
});

test('a task without figures has an empty record', async () => {
  const { dispatch, store } = open({ [`GET ${share}/tasks/statistics.json`]: () => [] });
  // The list in the answer has no first row, so the loader falls back to `{}` and the load still
  // counts as successful.
  dispatch(ResultDataAction.loadResultData({ staff, ...dates, task_id: 1 }));
  await expect.poll(() => store.getState().resultData).toMatchObject({ loaded: true, result: {} });
});

test('a failed refresh shows an alert, and the figures stay', async () => {
  const { dispatch, store, alert, untilLoaded, backend } = open({
    [`GET ${share}/tasks/statistics.json`]: () => [{ shared_num: 7 }],
  });
  const query = { staff, ...dates, task_id: 1 };
  dispatch(ResultDataAction.loadResultData(query));
  await untilLoaded('resultData');
  // The first load has to succeed before this, both to have figures that can stay and because only
  // a failed refresh raises the alert.
  backend.network = 'fail';
  dispatch(ResultDataAction.refreshResultData(query));
  await expect.poll(() => alert.mock.calls.length).toBe(1);
  expect(store.getState().resultData.result).toEqual({ shared_num: 7 });
});

/**
 * The ratio 0.9567 below is shown as 95.67%.
 */
const best = '员工执行效率最好的门店有95.67%，';
/**
 * The two spaces at the end belong to the notice and must match.
 */
const end = '还需继续努力哦，去看看其他门店效果吧  ';
// Place 1 is the best shop and place 8 the last, and their notices ignore the month before. The
// other cases cover a rise of 6 - 4 = 2 places, no change, a drop of 4 - 3 = 1, and no earlier
// place.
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
  // The null filter must vanish from the address, and the `&` in the name must be encoded, or it
  // would start a new field.
  const query = { shop_id: 101, staff_id: null, name: 'a&b' };
  const sort = { shared_num: 'desc' } as const;
  // A spreadsheet has all rows, so neither a page nor its size is passed.
  const path = completeSharePath(staff, 'tasks/statistics.xls', query, undefined, undefined, sort);
  // The `.xls` ending is kept and gets no `.json`. Without a page and its size, `pagination` is
  // left out too.
  expect(path).toBe(
    '/api/vireon/hebei001/share/tasks/statistics.xls?shop_id=101&name=a%26b&sort%5Bshared_num%5D=desc',
  );
});
