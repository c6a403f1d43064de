import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { toForm, toRecord } from '#apps/sharing/tasks/saved_task.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import type { Area } from '#host/backend/area.ts';
import { refuse } from '#host/backend/area.ts';
import { day } from '#host/backend/chance.ts';
import { sharesOf, tasksOf } from '#host/backend/share_tasks.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerAlerts,
  glance,
  loseAnswers,
  loseContact,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { copyOf, faultOf, newTask } from './task_form';
import { typedOf, withTyped } from './typed_task';

afterEach(() => vi.restoreAllMocks());

const permission = 'GET /api/rbj/v2/retailers/:org/staffs/:id/mini_programs/check_permission.json';
const withoutConsent = {
  type: 'retailer',
  auth_status: false,
  release_status: '',
  share_params: { title: '授权邀请', url: 'https://consent.sample.test' },
};

/** Opens the boss's home; alerts are agreed to at once. */
async function open(answers: Area = {}) {
  const alerts = answerAlerts((texts) => texts.find((text) => text === '是' || text === '不用了'));
  const host = playHost({ answers });
  await openMiniApp('ShareTaskApp');
  const saves = () =>
    host.requests
      .filter(({ method, path }) => method !== 'GET' && path.includes('/share/tasks'))
      .map(({ method, body }) => {
        const { id, execute } = (body as { task: ShareTask }).task;
        return [method, id, execute];
      });
  return { ...host, alerts, saves, tasks: tasksOf(host.backend.db) };
}

const type = (label: string | RegExp, text: string) =>
  page.getByRole('textbox', { name: label }).fill(text);

/** Once a task was saved, the home shows again. */
const left = () => expect.element(page.getByText('任务名称')).not.toBeInTheDocument();

/** A task that leads to the mall's live rooms. */
async function fillIn() {
  await press('新建任务');
  await type('任务名称', '直播预告');
  await type(/^导购在/, '今晚八点见😀');
  await press(/^选择分享类型/);
  await press('商城小程序内活动页面分享');
  await press(/^小程序页面/);
  await press('直播列表');
  await seen(/直播间列表/);
}

test('a task that waited as a draft for the mini program is the one that is carried out', async () => {
  let answer: object = withoutConsent;
  const { saves, tasks, alerts } = await open({ [permission]: () => answer });
  const count = tasks.length;
  await fillIn();
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type('访问会员(需登录/注册)数', '10');
  await type('奖励金额', '19.99');
  await press('立即让员工分享');
  await press('去微信分享给小程序管理员授权');
  answer = { ...withoutConsent, auth_status: true, is_all_permission: true };
  await press('已完成授权');
  await expect.poll(saves).toEqual([
    ['POST', undefined, false],
    ['PUT', tasks[0]!.id, true],
  ]);
  expect(tasks).toHaveLength(count + 1);
  expect(alerts.at(-1)).toMatch(/每名员工被10个会员访问后得19.99元/);
  await left();
  expect(tasks[0]).toMatchObject({
    state: 'online',
    share_text: '今晚八点见',
    reward_config: { condition: 10, amount: 1999 },
  });
});

test('who leaves a new task is asked, unless it waits as a draft', async () => {
  const { alerts, saves } = await open({ [permission]: () => withoutConsent });
  const unsaved = '填写的内容还没有保存，确定离开？';
  await fillIn();
  pressBackKey();
  await left();
  expect(alerts).toContain(unsaved);

  alerts.length = 0;
  await glance();
  await fillIn();
  await press('立即让员工分享');
  await press('去微信分享给小程序管理员授权');
  await expect.poll(saves).toEqual([['POST', undefined, false]]);
  await expect
    .poll(async () => {
      pressBackKey();
      await glance();
      return page.getByText('任务名称').query();
    })
    .toBeNull();
  expect(alerts).not.toContain(unsaved);
});

test('a new task outlives the program until it is saved', async () => {
  const { tasks } = await open();
  await fillIn();
  closeMiniApp();
  await openMiniApp('ShareTaskApp');
  await press('新建任务');
  await seen(/直播间列表/);
  await press('保存为草稿');
  await left();
  expect(tasks[0]).toMatchObject({ name: '直播预告', share_text: '今晚八点见', state: 'draft' });
  await press('新建任务');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('');
});

test.each([
  ['changed', 8, { condition: 3 }],
  ['left as it was', 5, { condition: 3, amount: 6 }],
])('a reward that was %s is never kept on the phone', (_, amount, shown) => {
  const before = { ...newTask(), reward_config: { condition: 3, amount: 5 } };
  const kept = JSON.stringify(
    typedOf({ ...before, reward_config: { condition: 3, amount } }, before),
  );
  expect(kept).not.toContain('"amount"');
  const loaded = { ...before, reward_config: { condition: 3, amount: 6 } };
  expect(withTyped(loaded, JSON.parse(kept))?.task.reward_config).toEqual(shown);
});

test('a task that is restored counts as the one that was sent', () => {
  const task = { ...newTask(), name: '直播预告' };
  const kept = JSON.parse(JSON.stringify(typedOf(task, newTask())));
  expect(JSON.stringify(withTyped(newTask(), kept)?.task)).toBe(JSON.stringify(task));
});

test('a task whose answer got lost is changed by the next save, not created again', async () => {
  const { backend, tasks, alerts } = await open();
  const count = tasks.length;
  await fillIn();
  const reconnect = loseContact(backend, /^POST/);
  await press('保存为草稿');
  await expect.poll(() => alerts.length).toBe(2);
  reconnect();
  await type('任务名称', '直播预告（今晚）');
  await press('保存为草稿');
  await expect.poll(() => tasks[0]!.name).toBe('直播预告（今晚）');
  expect(tasks).toHaveLength(count + 1);
  await left();
});

/** A task that runs, though the phone got no answer; the form is still open. */
async function shareUnanswered() {
  const { backend, tasks, alerts } = await open();
  const count = tasks.length;
  await fillIn();
  const reconnect = loseContact(backend, /^POST/);
  await press('立即让员工分享');
  await expect.poll(() => alerts.length).toBe(2);
  reconnect();
  return { backend, tasks, alerts, count };
}

test('a task that arrived counts as saved, though its answer got lost', async () => {
  const { backend, tasks, alerts } = await open();
  const count = tasks.length;
  await fillIn();
  // Nothing more is sent: what got no answer either would have its user create the task again.
  loseAnswers(backend, /^(POST|PUT)/);
  await press('立即让员工分享');
  await left();
  // Somebody else may have created the like: its user says whose it is.
  expect(alerts.at(-1)).toMatch(/分享任务“直播预告”/);
  expect(tasks).toHaveLength(count + 1);
});

test.each(['直播预告', '直播预告（今晚）'])(
  'a task that arrived without an answer is named before another form creates “%s”',
  async (name) => {
    const { tasks, alerts, count } = await shareUnanswered();
    await press('返回');
    await fillIn();
    await type('任务名称', name);
    await press('立即让员工分享');
    await expect.poll(() => alerts.join()).toMatch(/分享任务“直播预告”.*还要再提交一份吗？/s);
    // Where it was corrected its user reads that the first one stands, and keeps what he has typed.
    if (name === '直播预告') await left();
    else await expect.poll(() => alerts.at(-1)).toMatch(/已经成功/);
    expect(tasks).toHaveLength(count + 1);
  },
);

test('who puts online what may stand there as a draft reads that it is one', async () => {
  const { backend, alerts } = await open();
  await fillIn();
  const reconnect = loseContact(backend, /^POST/);
  await press('保存为草稿');
  await expect.poll(() => alerts.length).toBe(2);
  reconnect();
  await press('返回');
  await fillIn();
  await press('立即让员工分享');
  await expect
    .poll(() => alerts.join())
    .toMatch(/查到：\s分享任务草稿“直播预告”.*提交的是：\s分享任务“直播预告”/s);
  await expect.poll(() => alerts.at(-1)).toMatch(/已经成功/);
});

test('who declines a second task and goes on changes the first one: no reward is promised twice', async () => {
  const { tasks, alerts, count } = await shareUnanswered();
  await press('返回');
  await fillIn();
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type('访问会员(需登录/注册)数', '10');
  await type('奖励金额', '19.99');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/已经成功/);
  expect(alerts.at(-2)).toMatch(/这次要提交的是.*奖励19.99元/s);
  await press('立即让员工分享');
  await expect.poll(() => tasks[0]!.reward_config).toEqual({ condition: 10, amount: 1999 });
  expect(tasks).toHaveLength(count + 1);
});

test('a second task that was declined doesn’t stand there anew after a restart, to be created unasked', async () => {
  const { alerts } = await shareUnanswered();
  await press('返回');
  await fillIn();
  await type(/^导购在/, '明晚八点见');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/已经成功/);
  closeMiniApp();
  await openMiniApp('ShareTaskApp');
  await press('新建任务');
  await glance();
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('');
});

test('who has read that a task stands, and writes the next one over it, loses neither', async () => {
  const { tasks, alerts, count } = await shareUnanswered();
  await press('返回');
  await fillIn();
  await type(/^导购在/, '明晚八点见');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/已经成功/);
  await type('任务名称', '春节海报');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-2)).toMatch(/这次要提交的是.*“春节海报”.*还要再提交一份吗？/s);
  expect(tasks[0]!.name).toBe('直播预告');
  expect(tasks).toHaveLength(count + 1);
});

test('a task whose correction got no answer either is named before another form creates it', async () => {
  const { backend, tasks, alerts, count } = await shareUnanswered();
  await type(/^导购在/, '今晚九点见');
  const answer = loseAnswers(backend, /^PUT/);
  await press('立即让员工分享');
  await expect.poll(() => tasks[0]!.share_text).toBe('今晚九点见');
  await expect.poll(() => alerts.at(-1)).toMatch(/没有收到结果/);
  answer();
  await glance();
  await press('返回');
  await left();
  await fillIn();
  await type(/^导购在/, '今晚九点见');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-2)).toMatch(/还要再提交一份吗？/);
  expect(tasks).toHaveLength(count + 1);
});

test('a new task that a colleague has cancelled meanwhile does not run again', async () => {
  const { tasks, alerts } = await shareUnanswered();
  tasks[0]!.state = 'offline';
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/刚刚被他人取消/);
  expect(tasks[0]!.state).toBe('offline');
});

test('a task that begins today for the phone, and tomorrow for the back-end, is found as well', async () => {
  const { backend, tasks, saves } = await open({
    'GET /api/vireon/:org/share/tasks.json': ({ query }) =>
      tasks.filter(({ name }) => name === '直播预告' && query.state === 'will_begin'),
  });
  await fillIn();
  loseAnswers(backend, /^POST/);
  await press('立即让员工分享');
  await left();
  expect(saves().map(([method]) => method)).toEqual(['POST']);
});

test('a task that is online is not taken back as a draft after a lost answer', async () => {
  const { tasks, alerts, count } = await shareUnanswered();
  await press('保存为草稿');
  await expect.poll(() => alerts.at(-1)).toMatch(/^任务已上线/);
  expect(tasks[0]).toMatchObject({ name: '直播预告', state: 'online' });
  await type('任务名称', '直播预告（今晚）');
  await press('立即让员工分享');
  await expect.poll(() => tasks[0]!.name).toBe('直播预告（今晚）');
  expect(tasks).toHaveLength(count + 1);
  await left();
});

async function edit(name: string) {
  await seen(name);
  await page.getByRole('button', { name: '更多' }).first().click();
  await press('编辑');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue(name);
}

test('a task that a colleague has cancelled does not run again by an open form', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  await edit(task.name);
  await type('任务名称', '试用装');
  task.state = 'offline';
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/刚刚被他人取消/);
  expect(task.state).toBe('offline');
});

test('what a colleague has changed in a running task stays', async () => {
  const { tasks } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  await edit(task.name);
  await type('任务名称', '试用装');
  task.reward_config = { condition: 7, amount: 300 };
  await press('立即执行');
  await expect.poll(() => task.name).toBe('试用装');
  expect(task.reward_config).toEqual({ condition: 7, amount: 300 });
});

test('pictures that staff have shared since the list was read stay as they are', async () => {
  const { backend, tasks, alerts } = await open();
  await page.getByRole('tab', { name: '已取消' }).click();
  const task = { ...tasks[1]!, id: 1, name: '刚上线的海报', end_date: day(3) };
  tasks.unshift(task);
  await page.getByRole('tab', { name: '进行中' }).click();
  const { images } = task.share_params;
  await edit(task.name);
  await page.getByRole('button', { name: '删除' }).first().click();
  sharesOf(backend.db).add(`1/${backend.db.world.guides[0]!.id}`);
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/已有员工分享了此任务/);
  expect(task.share_params.images).toBe(images);
});

test('a higher reward is not promised for the fewer visits that a colleague has just asked for', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  Object.assign(task, { enable_reward: true, reward_config: { condition: 10, amount: 500 } });
  await edit(task.name);
  await type('奖励金额', '20');
  task.reward_config = { condition: 2, amount: 500 };
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/“奖励”刚刚被他人修改/);
  expect(task.reward_config).toEqual({ condition: 2, amount: 500 });
});

test('who offers a reward again doesn’t offer the one that a colleague has just typed', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  Object.assign(task, { enable_reward: false, reward_config: { condition: 10, amount: 500 } });
  await edit(task.name);
  await page.getByRole('switch', { name: '是否奖励' }).click();
  task.reward_config = { condition: 10, amount: 5000 };
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/“奖励”刚刚被他人修改/);
  expect(task.enable_reward).toBe(false);
});

test('a draft doesn’t go to the staff with another reward than the one that was agreed to', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ name }) => name === '满月礼推荐')!;
  const { share_params, share_params_type } = tasks[0]!;
  const reward_config = { condition: 10, amount: 1000 };
  Object.assign(task, { enable_reward: true, reward_config, share_params, share_params_type });
  await press(/^草稿箱/);
  await page.getByRole('button', { name: '编辑' }).first().click();
  await expect.element(page.getByRole('textbox', { name: '奖励金额' })).toHaveValue('10');
  task.reward_config = { condition: 10, amount: 5000 };
  await type(/^导购在/, '来吧');
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/奖励.*刚刚被他人修改/);
  expect(alerts.at(-2)).toMatch(/得10.0元/);
  expect(task.state).toBe('draft');
});

test('a task for some shops doesn’t go to everybody whom a colleague has just chosen', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  Object.assign(task, { target_type: 'all', targets: { shop_ids: [1, 2] } });
  await edit(task.name);
  await page.getByText('所有员工', { exact: true }).click();
  await page.getByText('指定门店前台员工（店长+导购）').click();
  task.targets = { shop_ids: [1, 2, 3] };
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/“分享对象”刚刚被他人修改/);
  expect(task.target_type).toBe('all');
});

test('a reward isn’t promised for pictures that a colleague has made uncounted meanwhile', async () => {
  const { tasks, alerts } = await open();
  const task = tasks.find(({ state }) => state === 'online')!;
  Object.assign(task, { enable_reward: false, reward_config: {} });
  await edit(task.name);
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type('访问会员(需登录/注册)数', '10');
  await type('奖励金额', '19.99');
  task.share_params = { images: [{ type: 'image', image_url: 'plain' }] };
  await press('立即执行');
  await expect.poll(() => alerts.at(-1)).toMatch(/刚刚被他人修改.*不统计访问数据/s);
  expect(task.enable_reward).toBe(false);
});

test('the form leads to what is missing', async () => {
  const { alerts } = await open();
  await press('新建任务');
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type(/^导购在/, '来吧');
  await press('添加素材');
  await press('关闭');
  const name = page.getByRole('textbox', { name: '任务名称' });
  await expect.element(name).not.toBeInViewport();
  await press('立即让员工分享');
  await expect.element(name).toBeInViewport();
  expect(alerts).toEqual(['请填写任务名称']);
});

test('a running task stays online while its mini program waits for consent', async () => {
  const { saves } = await open({ [permission]: () => withoutConsent });
  await page.getByRole('button', { name: '更多' }).first().click();
  await press('编辑');
  await press('立即执行');
  await seen(/^任务执行需要小程序授权$/);
  expect(saves()).toEqual([]);
});

test('a poster joins the pictures once it is saved, and only once', async () => {
  await open();
  await press('新建任务');
  const start = async () => {
    await press('添加素材');
    await press(/^商城活动/);
    await press(/^小程序页面/);
    await press('首页');
    await seen('【首页】小程序首页');
  };
  await start();
  await press('返回');
  // It is asked about, and nothing is pressed in the moment after a question.
  await glance();
  await start();
  await page.getByRole('button', { name: '保存', exact: true }).dblClick();
  await expect.poll(() => page.getByRole('button', { name: '删除' }).all()).toHaveLength(1);
});

test('what was typed survives a refusal', async () => {
  const { alerts } = await open({
    'POST /api/vireon/:org/share/tasks.json': () => refuse(422, '名称重复'),
  });
  await fillIn();
  await press('保存为草稿');
  await expect.poll(() => alerts).toContain('名称重复');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('直播预告');
});

const poster = { type: 'fill_image', image_url: 'poster' } as const;
const plain = { type: 'image', image_url: 'plain' } as const;
const rewarded = { enable_reward: true, reward_config: { condition: '5', amount: '0' } };
const complete: ShareTask = {
  ...newTask(),
  name: '海报',
  share_text: '来吧',
  share_params: { images: [poster] },
};

test.each<[what: string, changes: Partial<ShareTask>, fault: string | undefined]>([
  ['is complete', {}, undefined],
  ['has a text of emoji alone', { share_text: '😀' }, '请填写分享文本'],
  ['has two faults', { name: ' ', share_text: '' }, '请填写任务名称'],
  [
    'rewards visits of a poster',
    { ...rewarded, share_params: { images: [plain, poster] } },
    undefined,
  ],
  [
    'rewards visits that nobody counts',
    { ...rewarded, share_params: { images: [plain] } },
    '分享内容包括活动海报不统计访问数据，无法支持发放奖励，请调整发放奖励策略或调整分享内容',
  ],
  [
    'promises no amount',
    { ...rewarded, reward_config: { condition: '5', amount: '' } },
    '请填写有效的奖励金额',
  ],
])('a task that %s', (_, changes, fault) => {
  expect(faultOf({ ...complete, ...changes }, true)?.message).toBe(fault);
});

test('an amount that was left out of a draft is still missing when it is opened again', () => {
  const draft = { ...complete, enable_reward: true, reward_config: { condition: '5', amount: '' } };
  const reopened = toForm(toRecord(draft, false));
  expect(faultOf(reopened, true)?.field).toBe('reward_config.amount');
});

test('a copy of an ended task runs from today', () => {
  const { begin_date, end_date } = newTask();
  const ended = { ...complete, id: 7, begin_date: '2020-01-01', end_date: '2020-01-31' };
  expect(copyOf(ended)).toMatchObject({ id: undefined, begin_date, end_date });
  const running = { ...ended, end_date };
  expect(copyOf(running)).toMatchObject({ begin_date: '2020-01-01', end_date });
});
