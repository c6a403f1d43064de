/*
 * Plays through whole tasks on the page `TaskDetail`, with a sample back-end behind a played host.
 * `open` draws the page and returns the back-end's own record of the task along with the host. A
 * test that alters this record acts as a colleague whose change the page hasn't seen yet. Handlers
 * passed to `open` replace single answers, and `holdRequests` delays answers to look at the page
 * in between. The results are read from the page, from the back-end's record or from the requests
 * in `sent`.
 */
import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskRecord, TaskRole } from '#features/routine_tasks/task_record.ts';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { routineTasks } from '#host/backend/areas/routine_tasks.ts';
import { day } from '#host/backend/dates.ts';
import { flowOf, tasksOn } from '#host/backend/routine_tasks.ts';
import { Pictures } from '#host/browser/pictures.tsx';
import { launchProps } from '#host/modules/launch.ts';
import { expectText, holdRequests, interceptRequests, playHost, press } from '#host/testing.tsx';
import { Settings } from '#settings.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { useLoad } from '#store/hooks.ts';
import { TaskDetail } from './TaskDetail';
import { tasksPart } from './tasks_part';

/** Ids of the sample flows. */
const MORNING = 1;
const EVENING = 3;

/**
 * The key of the back-end's handler. Tests use it both to replace the handler and to call the
 * usual one from the replacement.
 */
const taskRequest = 'GET /normalization/tasks/:id.json';

/**
 * Locators search the page anew at each use, so they can be declared before anything is drawn.
 */
const note = page.getByPlaceholder('请输入备注信息...');
const report = page.getByLabelText('自定义日报信息');
const person = (name: string) => page.getByRole('checkbox', { name });

/** Finds the item of a type in a task of the back-end. */
const itemIn = ({ steps }: ReturnType<typeof tasksOn>[0], wanted: string) =>
  steps.flatMap(({ items }) => items).find(({ type }) => type === wanted)!;

/** Opens the task while the store still holds another shop, as after a visit to a dashboard. */
function TaskAfterDashboard(props: ComponentProps<typeof TaskDetail>) {
  // The shop in the store has the code S002 and the task's shop S001, so a request that takes its
  // shop from the wrong place shows it in its path.
  const dispatch = useDispatch();
  const other = { id: 102, code: 'S002', nickname: '古墩店' };
  useLoad(() => void dispatch(ShopDataActions.ScopeAction.setCurrentShop(other)));
  return <TaskDetail {...props} />;
}

/** Opens today's morning or evening task of the first shop, with all items open. */
async function open(flow: number, answers?: Area, role: TaskRole = 'shopkeeper') {
  const host = playHost({ user: 'keeper', answers });
  const { backend } = host;
  const task = tasksOn(backend, day(), flowOf(flow))[0]!;
  // This changes the back-end's record, so it must happen before the page is drawn and loads the
  // task.
  for (const item of task.steps.flatMap(({ items }) => items)) item.state = 'init';
  const props = { task, shop: task.shop, role };
  // `TaskAfterDashboard` stands in for the plain page, so every test that uses `open` starts with
  // the other shop in the store.
  const App = miniApp({
    parts: [tasksPart],
    scenes: [{ key: 'taskDetail', screen: TaskAfterDashboard, props }],
  });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'velora', user: 'keeper' })} />);
  // Waits until the task is loaded and shows the first of its two steps. Tests may act on the page
  // right after `open`.
  await expectText(/^1\/2 - /);
  // A function, because requests keep arriving. Reads are left out, so the last entry is the last
  // change.
  const sent = () => host.requests.filter(({ method }) => method !== 'GET');
  return { ...host, task, sent };
}

/**
 * Waits for the question first, so the press confirms the expected dialog and not another one.
 */
async function confirm(question: string) {
  await expectText(question);
  await press('确定');
}

// With `{}` as answer, the changed task can't be taken from the answer. Both runs must look the
// same to the user.
test.each(['the task', '{}'])('a task is carried out when changes return %s', async (answer) => {
  const { backend, sent, task } = await open(MORNING);
  if (answer === '{}') {
    // `forward` still lets the back-end carry out the change; only its answer is replaced. A later
    // load therefore finds the new state.
    interceptRequests(backend, /^PUT/, (forward) =>
      forward().then(() => ({ status: 200, body: {} })),
    );
  }
  await person('何嘉怡').click();
  await expectText(/^实到 1 人$/);
  await person('王海燕').click();
  // The count reaches 2 only if the second change keeps the first mark.
  await expectText(/^实到 2 人$/);

  await page.getByRole('button', { name: '完成' }).first().click();
  await note.fill('都到齐了');
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await expectText(/在.*完成此任务项$/);
  await expectText('备注: 都到齐了');

  await press('下一步');
  await press('提交');
  // Some items are still open, so a form asks for the reason. It isn't sent without one.
  await press('提交');
  await expectText('请填写备注原因！');
  await press('知道了');
  await note.fill('今天提前打烊');
  await press('提交');
  await confirm('确定要不做这些任务项吗?');
  // The page stays on the second step, and the button to submit disappears once the task is
  // finished.
  await expectText('2/2 - 销售准备');
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument();
  expect(sent().at(-1)).toMatchObject({
    path: `/normalization/tasks/${task.id}/finish.json`,
    body: { remark: '今天提前打烊' },
  });
});

test('a finished item is sent back with all its fields unchanged, even if they are null', async () => {
  // Has a `null` in a list, in a member and as a whole field, the places where reading for display
  // could drop or replace something.
  const receivedFields = { targets: [null, { items: null, value: '7' }], detail: null };
  const { sent } = await open(MORNING, {
    [taskRequest](call) {
      const task = routineTasks[taskRequest]!(call) as TaskRecord;
      // The usual handler answers first, and then only these fields of the first item are
      // overwritten.
      Object.assign(task.steps[0]!.items[0]!, receivedFields);
      return task;
    },
  });
  await page.getByRole('button', { name: '完成' }).first().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await expectText(/在.*完成此任务项$/);
  // `toMatchObject` permits further fields in the item but compares the nulls strictly, so a
  // cleaned copy of the item would fail.
  expect(sent().at(-1)).toMatchObject({ body: { item: receivedFields } });
});

test('people marked by a colleague stay marked', async () => {
  const { task } = await open(MORNING);
  // Set after the page has loaded, so the page still believes that nobody is marked.
  itemIn(task, 'attendance').attendance = [{ id: 507, name: '王海燕', avatar: '' }];
  // The colleague's mark shows after the next press.
  await person('何嘉怡').click();
  // The change is merged into a freshly read item: the page adds 506, the back-end already has
  // 507, and both remain.
  await expectText(/^实到 2 人$/);
  // The page knows the colleague's mark by now, so this press removes it and leaves one person.
  await person('王海燕').click();
  await expectText(/^实到 1 人$/);
});

test('ids match even if one list has numbers and the other texts', async () => {
  const marked = { id: 506, name: '何嘉怡', avatar: '' };
  // The first id is a text here but a number in `marked`; the second is a number and matches
  // directly.
  const staffs = [
    { ...marked, id: '506' },
    { id: 507, name: '王海燕' },
  ];
  const { task } = await open(MORNING, { 'GET /shops/:shop/staffs.json': () => staffs });
  itemIn(task, 'attendance').attendance = [marked];
  // The mark shows after the next press.
  await person('王海燕').click();
  await expectText(/^实到 2 人$/);
  await expect.element(person('何嘉怡')).toBeChecked();
  // Removing must compare ids in the same loose way. A strict comparison would leave the mark, and
  // the count would stay at 2.
  await person('何嘉怡').click();
  await expectText(/^实到 1 人$/);
});

test('of staff from other shops only the id, the name and the picture are sent', async () => {
  const helper = { id: 901, name: '苏晓晴', avatar: '' };
  const { sent } = await open(MORNING, {
    'GET /shops/:shop/replaced_staffs.json': () => [{ ...helper, phone: '13800138000' }],
  });
  await press('更多');
  await person('苏晓晴').click();
  // The task is read again before the change is sent, so the request appears only some time after
  // the tap.
  await expect.poll(sent).toHaveLength(1);
  expect(sent()[0]!.body).toMatchObject({ member: helper, item: { attendance: [helper] } });
  // `toMatchObject` would let an extra field pass, so the whole body is searched for the phone
  // number.
  expect(JSON.stringify(sent()[0]!.body)).not.toContain('13800138000');
});

test('the pictures of substitutes come from the server in the settings', async () => {
  await open(MORNING, {
    'GET /shops/:shop/replaced_staffs.json': () => [{ id: 901, name: '苏晓晴', avatar: 'a1' }],
  });
  // Set after the page is drawn but before the list of substitutes opens, so the address must be
  // built from the setting at that later time.
  Settings.imageSite = 'https://faces.test';
  // The spy records which addresses are looked up, and the expected one contains the `avatar`
  // value `a1`.
  const shown = vi.spyOn(Pictures, 'find');
  await press('更多');
  await expect
    .poll(() => shown.mock.calls.flat())
    .toContain('https://faces.test/content_node/contents/a1/access');
});

test.each([
  { answer: 'a success without the task', isRefused: false },
  { answer: 'a refusal', isRefused: true },
])(
  'the mark of a substitute follows the tap, and is right at once after $answer',
  async (change) => {
    // Reads are held only from inside the handler of the change. Held earlier, they would block
    // the read that precedes the change, and the change would never be sent.
    const { backend } = await open(MORNING, {
      'GET /shops/:shop/replaced_staffs.json': () => [{ id: 901, name: '苏晓晴' }],
      'PUT /normalization/tasks/:id/items/:item.json'() {
        // The mark must not wait until the task is loaded again.
        holdRequests(backend, /^GET/);
        // `{}` lacks the task, so `updateAttendance` has to build it from the task it read and the
        // item it sent.
        return change.isRefused ? refuse(422, '今天的考勤已封存') : {};
      },
    });
    // Keeps the change unanswered, so the check after the tap sees the mark before the back-end
    // has replied.
    const answerChange = holdRequests(backend, /^PUT/);
    await press('更多');
    await person('苏晓晴').click();
    await expect.element(person('苏晓晴')).toBeChecked();
    answerChange();
    await expect.element(page.getByText('更新中...')).not.toBeInTheDocument();
    if (change.isRefused) {
      await press('确认');
      // After a refusal the mark must go back by itself, since the reads are still held and no
      // fresh task can arrive.
      await expect.element(person('苏晓晴')).not.toBeChecked();
    } else {
      await expect.element(person('苏晓晴')).toBeChecked();
    }
  },
);

test('a refused mark disappears, and the reason shows', async () => {
  await open(MORNING, {
    'PUT /normalization/tasks/:id/items/:item.json': () => refuse(422, '今天的考勤已封存'),
  });
  await person('何嘉怡').click();
  await expectText('今天的考勤已封存');
  await press('确认');
  await expect.element(person('何嘉怡')).not.toBeChecked();
  // The count must follow the mark back to 0, not only the checkbox.
  await expectText(/^实到 0 人$/);
});

test('the lines added to a daily report are saved when the field loses the focus', async () => {
  const { task, sent } = await open(EVENING);
  await report.fill('会员日很热闹');
  // The press takes the focus from the field, which triggers the save, and also changes the step,
  // which removes the field.
  await press('下一步');
  await expect.poll(() => itemIn(task, 'daily_report').custom).toBe('会员日很热闹');
  await press('上一步');
  // The field is drawn anew after the return, so its text comes from the saved state.
  await expect.element(report).toHaveValue('会员日很热闹');
  // A text that hasn't changed isn't saved again.
  await report.click();
  await press('下一步');
  // Still the single request of the first save: focusing and leaving the field without typing
  // sends nothing.
  expect(sent()).toHaveLength(1);
});

test('after a failed save the lines added to a daily report stay, and are sent with the finished item', async () => {
  const { sent } = await open(EVENING, {
    'PUT /normalization/tasks/:id/items/:item.json': () => refuse(500, '服务器忙'),
  });
  await report.fill('会员日很热闹');
  await press('下一步');
  // Waits until the save has been tried, so the return to the first step doesn't outrun the
  // failure.
  await expect.poll(sent).not.toHaveLength(0);
  await press('上一步');
  await expect.element(report).toHaveValue('会员日很热闹');
  // The last button belongs to the daily report, so this relies on the report being the last open
  // item of its step.
  await page.getByRole('button', { name: '完成' }).last().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await expectText(/会员日很热闹/);
  // The text reaches the server here for the first time, as part of the whole item.
  expect(sent().at(-1)!.body).toMatchObject({ item: { detail: { custom: '会员日很热闹' } } });
});

test('while the task loads again, texts can be typed and steps changed', async () => {
  const { backend } = await open(EVENING);
  await page.getByRole('button', { name: '完成' }).first().click();
  await press('提交');
  // Held only now, after the page has loaded, so that just the reload after the change has to
  // wait.
  const answer = holdRequests(backend, /^GET .*tasks/);
  await confirm('确定要完成此任务项吗?');
  // The item shows as finished although the reload has no answer yet.
  await expectText(/在.*完成此任务项$/);
  await expect.element(note).not.toBeInTheDocument();
  await report.fill('会员日很热闹');
  await expect.element(report).toHaveValue('会员日很热闹');
  await press('下一步');
  await expectText(/^2\/2 - /);
  // Lets the reload finish after the text was typed and the step changed. Neither may be lost when
  // the fresh task replaces the old one.
  answer();
  await press('上一步');
  await expect.element(report).toHaveValue('会员日很热闹');
});

test('a text that is saved while its task is being loaded stays', () => {
  playHost();
  const { dispatch, getState } = createMiniAppStore(tasksPart);
  const saved = { stepItemId: 1, detail: { custom: '会员日很热闹' } };
  // The load must start first, so that the save begins and ends while it is under way. Its answer
  // may have been read before the save and lack the text, so `written` has to keep it.
  dispatch(TaskAction.loadTask({ taskId: 5 }));
  dispatch(TaskAction.writeCustomReportContent(saved));
  dispatch(TaskAction.updateCustomReportContentDone(saved));
  expect(getState().task.written).toEqual({ 1: '会员日很热闹' });
});

test('the goods to replenish are those of the task’s shop, not of the shop last chosen on a dashboard', async () => {
  const { requests } = await open(MORNING);
  await press('下一步');
  await press('查看热销待补货');
  await expectText('热销品待补货清单');
  const loadedPaths = () =>
    requests.map(({ path }) => path).filter((path) => path.includes('replenish'));
  // The list must hold exactly one path, so a request for the shop S002 before it would fail the
  // test too.
  await expect.poll(loadedPaths).toEqual([expect.stringContaining('/S001/')]);
});

test('a step without items and a `null` among the steps do not break the task', async () => {
  await open(MORNING, {
    [taskRequest]: (call) => {
      const answer = routineTasks[taskRequest]!(call) as { steps: object[] };
      // One step lacks `items`, one is complete and one is `null`.
      return { ...answer, steps: [{ id: 1, name: '晨会' }, answer.steps[0], null] };
    },
  });
  // The `null` is left out of the count, while the step without items still takes its place as the
  // first.
  await expectText('1/2 - 晨会');
  await press('下一步');
  await press('提交');
  // Submitting looks for open items, which must also work for the step that has no list of them.
  await expectText(/^您还有/);
});

test('the form for a reason stays open after an error, and closes if a colleague settled the item', async () => {
  // Read by the handler at each request, so the same page gets a 502 first and a 409 after the
  // switch.
  let isDown = true;
  const { sent, task } = await open(EVENING, {
    'PUT /normalization/tasks/:id/items/:item/skip.json': () =>
      isDown ? refuse(502, '网络不给力') : refuse(409, '今日数据已被处理', 'wrong_state'),
  });
  await page.getByRole('button', { name: '不做此项' }).first().click();
  await note.fill('系统维护');
  await press('提交');
  await confirm('确定要不做此任务项吗?');
  await expectText('网络不给力');
  await press('确认');
  // The typed reason survives the error, so the second try needs no new text.
  await expect.element(note).toHaveValue('系统维护');

  isDown = false;
  // Plays the colleague who finished the item in the meantime. The page learns of it only through
  // the answer `wrong_state`.
  task.steps[0]!.items[0]!.state = 'finished';
  await press('提交');
  await confirm('确定要不做此任务项吗?');
  await expectText('今日数据已被处理');
  await press('确认');
  await expect.element(note).not.toBeInTheDocument();
  // The item now shows the colleague's result, so the task was brought up to date after the
  // refusal.
  await expectText(/完成此任务项$/);
  // One request for each of the two confirmed tries; nothing is repeated by itself.
  expect(sent()).toHaveLength(2);
});

test('an earlier run always opens at its first step', async () => {
  await open(MORNING);
  await press('历史');
  // Runs are found by the date at the start of their label, so the test doesn't depend on the day.
  const run = page.getByRole('button', { name: /^\d{4}-\d\d-\d\d/ }).first();
  const next = page.getByRole('button', { name: '下一步' });
  await run.click();
  await next.click();
  // The button for the next step is missing on the last step, which proves that the run was left
  // there.
  await expect.element(next).not.toBeInTheDocument();
  await page.getByRole('button', { name: '返回' }).last().click();
  await run.click();
  // The button is back, so the second visit didn't continue at the last step.
  await expect.element(next).toBeVisible();
});

test('a guide who stands in for the shop keeper has no daily report', async () => {
  // `undefined` keeps the usual answers of the back-end; only the role differs from the other
  // tests.
  await open(EVENING, undefined, 'guide');
  await expectText('代班人员不支持上报日报，请联系店长执行日报上报工作事项');
  await expect.element(report).not.toBeInTheDocument();
});
