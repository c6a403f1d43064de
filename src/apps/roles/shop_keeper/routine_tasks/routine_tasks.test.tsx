import AsyncStorage from '@react-native-async-storage/async-storage';
import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskRole } from '#features/routine_tasks/task_record.ts';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { routineTasks } from '#host/backend/areas/routine_tasks.ts';
import { day } from '#host/backend/chance.ts';
import { flowOf, tasksOn } from '#host/backend/routine_tasks.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { launchProps } from '#host/modules/launch.ts';
import {
  answerWith,
  glance,
  loseAnswers,
  offline,
  passHours,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { useLoad } from '#store/hooks.ts';
import { TaskDetail } from './TaskDetail';
import { tasksPart } from './tasks';

const MORNING = 1;
const EVENING = 3;

const note = page.getByPlaceholder('请输入备注信息...');
const report = page.getByLabelText('自定义日报信息');
const person = (name: string) => page.getByRole('checkbox', { name });

const reportIn = ({ steps }: ReturnType<typeof tasksOn>[0]) =>
  steps.flatMap(({ items }) => items).find(({ type }) => type === 'daily_report')!;

const keptReports = async () =>
  (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('written_report/'));

/** A dashboard was open before, for another shop. */
function TaskAfterDashboard(props: ComponentProps<typeof TaskDetail>) {
  const dispatch = useDispatch();
  const other = { id: 102, code: 'S002', nickname: '古墩店' };
  useLoad(() => void dispatch(ShopDataActions.ScopeAction.setCurrentShop(other)));
  return <TaskDetail {...props} />;
}

/** Opens today's task of a flow in the first shop; nothing of it is done yet. */
async function open(flow: number, answers?: Area, role: TaskRole = 'shopkeeper') {
  const host = playHost({ user: 'keeper', answers });
  const { backend } = host;
  const task = tasksOn(backend, day(), flowOf(flow))[0]!;
  for (const item of task.steps.flatMap(({ items }) => items)) item.state = 'init';
  const props = { task, shop: task.shop, role };
  const App = miniApp({
    parts: [tasksPart],
    scenes: [{ key: 'taskDetail', screen: TaskAfterDashboard, props }],
  });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'velora', user: 'keeper' })} />);
  await seen(/^1\/2 - /);
  const sent = () => host.requests.filter(({ method }) => method !== 'GET');
  return { ...host, task, sent };
}

async function confirm(question: string) {
  await seen(question);
  await press('确定');
}

test('who finds yesterday’s task open in the morning is led to that of today', async () => {
  await open(MORNING);
  changeAppState('background');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${day(1)}T08:30:00`) });
  onTestFinished(() => void vi.useRealTimers());
  changeAppState('active');
  await seen(/^这是12月23日的“早班开店准备”/);
  await press('继续处理');
  await person('何嘉怡').click();
  await seen(/^实到 1 人$/);
});

test('a task is carried out from the first step until it is submitted', async () => {
  const { sent, task } = await open(MORNING);
  await person('何嘉怡').click();
  await seen(/^实到 1 人$/);
  await person('王海燕').click();
  await seen(/^实到 2 人$/);

  await page.getByRole('button', { name: '完成' }).first().click();
  await note.fill('都到齐了');
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await seen(/在.*完成此任务项$/);
  await seen('备注: 都到齐了');

  await press('下一步');
  await press('提交');
  await press('提交');
  await seen('请填写备注原因！');
  await press('知道了');
  await note.fill('今天提前打烊');
  await press('提交');
  await confirm('确定要不做这些任务项吗?');
  await seen('2/2 - 销售准备');
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument();
  expect(sent().at(-1)).toMatchObject({
    path: `/normalization/tasks/${task.id}/finish.json`,
    body: { remark: '今天提前打烊' },
  });
});

test('an item goes back as it came', async () => {
  const { sent, task } = await open(MORNING);
  const item = task.steps[0]!.items[0]!;
  const asItCame = { targets: [null, { items: null, value: '7' }], detail: null };
  Object.assign(item, asItCame);
  await page.getByRole('button', { name: '完成' }).first().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await seen(/在.*完成此任务项$/);
  expect(sent().at(-1)).toMatchObject({ body: { item: asItCame } });
});

test('whom a colleague has marked stays marked', async () => {
  const { task } = await open(MORNING);
  const item = task.steps[0]!.items.find(({ type }) => type === 'attendance')!;
  await person('何嘉怡').click();
  await seen(/^实到 1 人$/);
  const colleague = { id: 507, name: '王海燕', avatar: 'other' };
  item.attendance = [...item.attendance!, colleague];
  await page.getByRole('button', { name: '完成' }).first().click();
  item.attendance = [...item.attendance!, { ...colleague, id: 508 }];
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await seen(/^实到 3 人$/);
});

test('who is marked shows so, though the list of the staff writes his id as a text', async () => {
  const marked = { id: 506, name: '何嘉怡', avatar: '' };
  const staffs = [
    { ...marked, id: '506' },
    { id: 507, name: '王海燕' },
  ];
  const { task } = await open(MORNING, { 'GET /shops/:shop/staffs.json': () => staffs });
  const item = task.steps[0]!.items.find(({ type }) => type === 'attendance')!;
  item.attendance = [marked];
  await person('王海燕').click();
  await seen(/^实到 2 人$/);
  await expect.element(person('何嘉怡')).toBeChecked();
  await person('何嘉怡').click();
  await seen(/^实到 1 人$/);
});

test('a mark that was not saved is taken back, and the reason told', async () => {
  await open(MORNING, {
    'PUT /normalization/tasks/:id/items/:item.json': () => refuse(422, '今天的考勤已封存'),
  });
  await person('何嘉怡').click();
  await seen('今天的考勤已封存');
  await press('确认');
  await expect.element(person('何嘉怡')).not.toBeChecked();
  await seen(/^实到 0 人$/);
});

test('an answer that was asked for before a mark does not take it back', async () => {
  const read = 'GET /normalization/tasks/:id.json' as const;
  const held: (() => void)[] = [];
  const { backend } = playHost({
    answers: {
      async [read](call) {
        const answer = structuredClone(routineTasks[read]!(call));
        if (held.length === 1) await new Promise<void>((release) => held.push(release));
        else held.push(() => {});
        return answer;
      },
    },
  });
  const { id } = tasksOn(backend, day(), flowOf(MORNING))[0]!;
  const { dispatch, getState } = createMiniAppStore(tasksPart);
  const item = () => getState().task.data.steps?.[0].items[0];
  const load = () => dispatch(TaskAction.loadTask({ taskId: id }));
  load();
  await expect.poll(item).toBeTruthy();
  load();
  const attendance = [{ id: 506, name: '何嘉怡' }];
  dispatch(TaskAction.updateAttendance({ taskId: id, stepItem: item(), attendance }));
  await expect.poll(() => getState().task.loading).toBe(false);
  held[1]!();
  await new Promise((done) => setTimeout(done, 50));
  expect(item().attendance).toHaveLength(1);
});

test('lines of the daily report survive a failed save, and go out with the finished item', async () => {
  const { sent } = await open(EVENING, {
    'PUT /normalization/tasks/:id/items/:item.json': () => refuse(500, '服务器忙'),
  });
  await report.fill('会员日很热闹');
  await press('下一步');
  await seen('服务器忙');
  await press('上一步');
  await expect.element(report).toHaveValue('会员日很热闹');
  await page.getByRole('button', { name: '完成' }).last().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await seen(/会员日很热闹/);
  expect(sent().at(-1)!.body).toMatchObject({ item: { detail: { custom: '会员日很热闹' } } });
});

test('lines of the daily report that could not be saved stand there again after a restart, until they are', async () => {
  const save = 'PUT /normalization/tasks/:id/items/:item.json' as const;
  await open(EVENING, { [save]: () => refuse(500, '服务器忙') });
  await report.fill('会员日很热闹');
  await press('下一步');
  await seen('服务器忙');

  const { task, sent } = await open(EVENING);
  await expect.element(report.last()).toHaveValue('会员日很热闹');
  const item = reportIn(task);
  changeAppState('background');
  await expect.poll(() => item.custom).toBe('会员日很热闹');
  expect(sent()).toHaveLength(1);
  await expect.poll(keptReports).toEqual([]);
});

test('lines of the daily report that were left unsaved overnight can still be copied, until they are given up', async () => {
  const { backend } = await open(EVENING);
  answerWith(backend, /^PUT/, () => offline);
  await report.fill('会员日很热闹');
  await press('下一步');
  await seen('请重试');

  passHours(14);
  await open(EVENING);
  await expect.element(report.last()).toHaveValue('');
  await seen(/^12月23日您写的内容没有保存到当天的日报中/);
  await expect.element(page.getByText('会员日很热闹')).toBeVisible();
  await press('不需要了');
  await expect.element(page.getByText('会员日很热闹')).not.toBeInTheDocument();
  expect(await keptReports()).toEqual([]);
});

test('lines of the daily report that were taken back don’t return', async () => {
  const { task } = await open(EVENING, {
    'PUT /normalization/tasks/:id/items/:item.json': () => refuse(500, '服务器忙'),
  });
  await report.fill('会员日很热闹');
  await press('下一步');
  await seen('服务器忙');
  await press('上一步');
  await report.fill('');
  await press('下一步');
  const { dispatch, getState } = createMiniAppStore(tasksPart);
  dispatch(TaskAction.loadTask({ taskId: task.id }));
  await expect.poll(() => getState().task.loaded).toBe(true);
  await expect.poll(keptReports).toEqual([]);
  expect(getState().task.written).toEqual({});
});

test('lines of the daily report are saved when the phone is put away, or else on return', async () => {
  const { task, backend } = await open(EVENING);
  const item = reportIn(task);
  await report.fill('会员日很热闹\n');
  const save = vi.fn(async () => offline);
  answerWith(backend, /^PUT/, save, 1);
  changeAppState('background');
  await expect.poll(() => save.mock.calls.length).toBe(1);
  changeAppState('active');
  await expect.poll(() => item.custom).toBe('会员日很热闹');
  // The back-end has taken the last line break away: nothing is left to save.
  await expect.element(report).toHaveValue('会员日很热闹');
});

test.each([
  ['用我写的替换', '会员日很热闹'],
  ['保留他人写的', '缺货三件'],
])(
  'what a colleague has written into the report is replaced only by choice: %s',
  async (choice, custom) => {
    const { task } = await open(EVENING);
    const item = reportIn(task);
    await report.fill('会员日很热闹');
    item.custom = '缺货三件';
    await page.getByText(/^【禾贝文新店】/).click();
    await seen(/刚刚被他人改为：\s*缺货三件/);
    await press('稍后再说');
    await expect.element(report).toHaveValue('会员日很热闹');
    await press('下一步');
    await seen(/刚刚被他人改为：\s*缺货三件/);
    expect(item.custom).toBe('缺货三件');
    await press(choice);
    await expect.poll(() => item.custom).toBe(custom);
    await press('上一步');
    await expect.element(report).toHaveValue(custom);
    await expect.poll(keptReports).toEqual([]);
  },
);

test('lines of the daily report that arrive late are still their writer’s own, also after a restart', async () => {
  const first = await open(EVENING);
  loseAnswers(first.backend, /^PUT/, 1);
  await report.fill('会员日很热闹');
  await page.getByText(/^【禾贝文新店】/).click();
  await seen(/没有收到结果/);
  answerWith(first.backend, /^PUT/, () => offline);
  await report.fill('会员日很热闹\n缺货三件');
  await press('下一步');
  await seen('请重试');

  const { task } = await open(EVENING);
  const item = reportIn(task);
  await expect.element(report.last()).toHaveValue('会员日很热闹\n缺货三件');
  item.custom = '会员日很热闹';
  changeAppState('background');
  await expect.poll(() => item.custom).toBe('会员日很热闹\n缺货三件');
});

test('an earlier text that is long on its way doesn’t replace what was written since', async () => {
  const { task, backend } = await open(EVENING);
  const { promise, resolve: arrive } = Promise.withResolvers<void>();
  answerWith(backend, /^PUT/, (ask) => promise.then(() => ask()), 1);
  await report.fill('会员日很热闹');
  await page.getByText(/^【禾贝文新店】/).click();
  await report.fill('会员日很热闹\n缺货三件');
  await page.getByText(/^【禾贝文新店】/).click();
  await new Promise((done) => setTimeout(done, 40_000));
  arrive();
  await glance();
  await expect.poll(() => reportIn(task).custom).toBe('会员日很热闹\n缺货三件');
  await expect.element(report).toHaveValue('会员日很热闹\n缺货三件');
});

test('an item can be finished whose report was saved without an answer and written on', async () => {
  const { task, backend } = await open(EVENING);
  loseAnswers(backend, /^PUT/, 1);
  await report.fill('会员日很热闹');
  await page.getByText(/^【禾贝文新店】/).click();
  await seen(/没有收到结果/);
  answerWith(backend, /^PUT .*\d\.json/, () => offline);
  await report.fill('会员日很热闹\n缺货三件');
  await page.getByRole('button', { name: '完成' }).last().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await expect
    .poll(() => reportIn(task))
    .toMatchObject({ state: 'finished', custom: '会员日很热闹\n缺货三件' });
});

test('finishing an item keeps the report that a colleague has written', async () => {
  const { task } = await open(EVENING);
  const item = reportIn(task);
  item.custom = '缺货三件';
  await page.getByRole('button', { name: '完成' }).last().click();
  await press('提交');
  await confirm('确定要完成此任务项吗?');
  await seen(/缺货三件/);
});

test('what was typed stays to be copied when a colleague has settled the report', async () => {
  const { task, sent } = await open(EVENING);
  const item = reportIn(task);
  await report.fill('会员日很热闹');
  Object.assign(item, { state: 'finished', custom: '缺货三件' });
  await page.getByText(/^【禾贝文新店】/).click();
  await seen(/已被处理$/);
  await seen(/缺货三件/);
  expect(sent()).toHaveLength(1);
  await seen('会员日很热闹');
  await seen('拷贝未保存的内容');
});

test('a task is submitted only with the lines of its report', async () => {
  const save = 'PUT /normalization/tasks/:id/items/:item.json' as const;
  let isBroken = true;
  const { task, sent } = await open(EVENING, {
    [save]: (call) => (isBroken ? refuse(500, '服务器忙') : routineTasks[save]!(call)),
  });
  await report.fill('会员日很热闹');
  await press('下一步');
  await seen('服务器忙');
  await press('提交');
  await note.fill('系统维护');
  await press('提交');
  await confirm('确定要不做这些任务项吗?');
  await confirm('服务器忙');
  expect(task.state).toBe('executing');

  isBroken = false;
  await press('提交');
  await confirm('确定要不做这些任务项吗?');
  await expect.element(note).not.toBeInTheDocument();
  expect(sent().at(-1)).toMatchObject({ body: { remark: '系统维护' } });
  await press('上一步');
  await seen(/会员日很热闹/);
});

test('the goods to replenish are those of the shop whose task it is', async () => {
  const { requests } = await open(MORNING);
  await press('下一步');
  await press('查看热销待补货');
  await seen('热销品待补货清单-文新店');
  await seen('所选门店为: 文新店');
  const asked = () => requests.map(({ path }) => path).filter((path) => path.includes('replenish'));
  await expect.poll(asked).toEqual([expect.stringContaining('/S001/')]);
});

test('what was done elsewhere shows on the way back', async () => {
  const { backend } = await open(MORNING);
  await press('下一步');
  await seen(/^已拆到导购: 0.0元$/);
  await press('历史');
  const guide_targets = [{ guide_id: 506, sale_goal: 5000 }];
  const record = { shop_id: 101, year_month: day(0, '').slice(0, 6), guide_targets };
  await backend.request({
    method: 'POST',
    path: '/target_assign/shop_targets.json',
    body: { record },
  });
  await press('返回');
  await seen(/^已拆到导购: 5,000.0元$/);
});

test('a step may come without items', async () => {
  const read = 'GET /normalization/tasks/:id.json' as const;
  await open(MORNING, {
    [read]: (call) => {
      const answer = routineTasks[read]!(call) as { steps: object[] };
      return { ...answer, steps: [{ id: 1, name: '晨会' }, answer.steps[0], null] };
    },
  });
  await seen('1/2 - 晨会');
  await press('下一步');
  await press('提交');
  await seen(/^您还有/);
});

test('a refused reason stays written, also where somebody else was faster', async () => {
  let isLost = true;
  const { sent, task } = await open(EVENING, {
    'PUT /normalization/tasks/:id/items/:item/skip.json': () =>
      isLost ? refuse(502, '网络不给力') : refuse(409, '今日数据已被处理', 'wrong_state'),
  });
  await page.getByRole('button', { name: '不做此项' }).first().click();
  await note.fill('系统维护');
  await press('提交');
  await confirm('确定要不做此任务项吗?');
  await seen('网络不给力');
  await press('确认');
  await expect.element(note).toHaveValue('系统维护');

  isLost = false;
  task.steps[0]!.items[0]!.state = 'finished';
  await press('提交');
  await confirm('确定要不做此任务项吗?');
  await seen('今日数据已被处理');
  await press('确认');
  await expect.element(note).toHaveValue('系统维护');
  await press('关闭');
  await seen(/完成此任务项$/);
  expect(sent()).toHaveLength(2);
});

test('a task that was submitted without an answer is over', async () => {
  const submit = 'PUT /normalization/tasks/:id/finish.json' as const;
  const { sent } = await open(EVENING, {
    [submit](call) {
      routineTasks[submit]!(call);
      refuse(504, '');
    },
  });
  await press('下一步');
  await press('提交');
  await note.fill('今天提前打烊');
  await press('提交');
  await confirm('确定要不做这些任务项吗?');
  await expect.element(note).not.toBeInTheDocument();
  await seen('2/2 - 闭店检查');
  expect(sent()).toHaveLength(1);
});

test('an earlier run opens at its first step each time', async () => {
  await open(MORNING);
  await press('历史');
  const run = page.getByRole('button', { name: /^\d{4}-\d\d-\d\d/ }).first();
  const next = page.getByRole('button', { name: '下一步' });
  await run.click();
  await next.click();
  await expect.element(next).not.toBeInTheDocument();
  await page.getByRole('button', { name: '返回' }).last().click();
  await run.click();
  await expect.element(next).toBeVisible();
});

test('who stands in leaves the daily report to the shop keeper', async () => {
  await open(EVENING, undefined, 'guide');
  await seen('代班人员不支持上报日报，请联系店长执行日报上报工作事项');
  await expect.element(report).not.toBeInTheDocument();
});
