import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { toForm, toRecord } from '#apps/sharing/tasks/saved_task.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { tasksOf } from '#host/backend/share_tasks.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerAlerts,
  clearList,
  expectText,
  loseAnswers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { findFault } from './find_fault';
import { copyOf, newTask } from './new_task';

afterEach(() => vi.restoreAllMocks());

const permission = 'GET /api/rbj/v2/retailers/:org/staffs/:id/mini_programs/check_permission.json';
const withoutConsent = {
  type: 'retailer',
  auth_status: false,
  release_status: '',
  share_params: { title: '授权邀请', url: 'https://consent.sample.test' },
};

/** Opens the mini app. Alerts are confirmed at once, and the offer to create a task again is declined. */
async function open(answers: Area = {}) {
  const alerts = answerAlerts((texts) => texts.find((text) => text === '是' || text === '不用了'));
  const host = playHost({ answers });
  await openMiniApp('ShareTaskApp');
  /** The method of each save, with the task's id and whether it goes to the staff. */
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

const expectFormClosed = () => expect.element(page.getByText('任务名称')).not.toBeInTheDocument();

/** Fills in a task that leads to the mall's live rooms. */
async function fillIn() {
  await press('新建任务');
  await type('任务名称', '直播预告');
  await type(/^导购在/, '今晚八点见😀，新客好礼、会员专享价和限量赠品都在直播间等你');
  await press(/^选择分享类型/);
  await press('商城小程序内活动页面分享');
  await press(/^小程序页面/);
  await press('直播列表');
  await expectText(/直播间列表/);
}

async function fillInReward() {
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type('访问会员(需登录/注册)数', '10');
  await type('奖励金额', '19.99');
}

test('a task that was saved as a draft goes to the staff once the mini program is authorised', async () => {
  let answer: object = withoutConsent;
  const { saves, tasks, alerts } = await open({ [permission]: () => answer });
  const count = tasks.length;
  await fillIn();
  await fillInReward();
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
  await expectFormClosed();
  expect(tasks[0]).toMatchObject({
    state: 'online',
    // Saving removes the emoji.
    share_text: '今晚八点见，新客好礼、会员专享价和限量赠品都在直播间等你',
    reward_config: { condition: 10, amount: 1999 },
  });
});

test('a new task outlasts a restart, except for the amount of its reward', async () => {
  const { tasks } = await open();
  await fillIn();
  await fillInReward();
  const draftKeys = (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('draft/'));
  const drafts = await AsyncStorage.multiGet(draftKeys);
  closeMiniApp();
  // Unmounting the form has deleted its draft. A phone that ends the program doesn't unmount the form.
  await AsyncStorage.multiSet(drafts as [string, string][]);
  await openMiniApp('ShareTaskApp');
  await press('新建任务');
  await expectText(/直播间列表/);
  // Amounts aren't stored on the phone.
  await expect.element(page.getByRole('textbox', { name: '奖励金额' })).toHaveValue('');
  await press('保存为草稿');
  await expectFormClosed();
  expect(tasks[0]).toMatchObject({ name: '直播预告', state: 'draft' });
  await press('新建任务');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('');
});

test('after a failure the next press sends the task again at once', async () => {
  let failures = 1;
  const { alerts, requests } = await open({
    'POST /api/vireon/:org/share/tasks.json': () => (failures-- > 0 ? refuse(500, '系统繁忙') : {}),
  });
  await fillIn();
  clearList(requests);
  await press('保存为草稿');
  await expect.poll(() => alerts.at(-1)).toMatch('系统繁忙');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('直播预告');
  await press('保存为草稿');
  await expectFormClosed();
  expect(requests.slice(0, 2).map(({ method }) => method)).toEqual(['POST', 'POST']);
});

test('after a lost answer a task with a reward is not created twice', async () => {
  const { backend, tasks, alerts } = await open();
  const count = tasks.length;
  await fillIn();
  await fillInReward();
  loseAnswers(backend, /^POST .*tasks/, 1);
  await press('立即让员工分享');
  await expect.poll(() => alerts.at(-1)).toMatch(/没有收到结果/);
  await press('立即让员工分享');
  await expectFormClosed();
  expect(alerts.at(-1)).toMatch(/分享任务“直播预告”.*奖励19.99元.*还要再提交一份吗？/s);
  expect(tasks).toHaveLength(count + 1);
});

test('the form scrolls to the field that has to be corrected', async () => {
  const { alerts } = await open();
  await press('新建任务');
  await page.getByRole('switch', { name: '是否奖励' }).click();
  await type(/^导购在/, '来吧');
  // Scrolls down to the button, so that the name leaves the screen.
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
  await expectText(/^任务执行需要小程序授权$/);
  expect(saves()).toEqual([]);
});

test('a poster is added only if it is saved, and a double press on save adds it once', async () => {
  await open();
  await press('新建任务');
  const startPoster = async () => {
    await press('添加素材');
    await press(/^商城活动/);
    await press(/^小程序页面/);
    await press('首页');
    await expectText('【首页】小程序首页');
  };
  await startPoster();
  await press('返回');
  // For a moment after the form is visible again, no button works.
  await pauseBetweenPresses();
  await startPoster();
  await page.getByRole('button', { name: '保存', exact: true }).dblClick();
  await expect.poll(() => page.getByRole('button', { name: '删除' }).all()).toHaveLength(1);
});

const withCode = { type: 'fill_image', image_url: 'with code' } as const;
const withoutCode = { type: 'image', image_url: 'without code' } as const;
/** A reward of 0 yuan is allowed. */
const rewarded = { enable_reward: true, reward_config: { condition: '5', amount: '0' } };
const complete: ShareTask = {
  ...newTask(),
  name: '海报',
  share_text: '来吧',
  share_params: { images: [withCode] },
};

test.each<[what: string, changes: Partial<ShareTask>, fault: string | undefined]>([
  ['is complete', {}, undefined],
  ['has a text of emoji alone', { share_text: '😀' }, '请填写分享文本'],
  ['has two faults', { name: ' ', share_text: '' }, '请填写任务名称'],
  [
    'rewards visits, and has a picture with the code that counts them',
    { ...rewarded, share_params: { images: [withoutCode, withCode] } },
    undefined,
  ],
  [
    'rewards visits, but has no picture with the code',
    { ...rewarded, share_params: { images: [withoutCode] } },
    '分享内容包括活动海报不统计访问数据，无法支持发放奖励，请调整发放奖励策略或调整分享内容',
  ],
  [
    'promises no amount',
    { ...rewarded, reward_config: { condition: '5', amount: '' } },
    '请填写有效的奖励金额',
  ],
])('a task that %s', (_, changes, fault) => {
  expect(findFault({ ...complete, ...changes }, { execute: true })?.message).toBe(fault);
});

test('an amount that was left out of a draft is still missing when it is opened again', () => {
  const draft = { ...complete, enable_reward: true, reward_config: { condition: '5', amount: '' } };
  const reopened = toForm(toRecord(draft, { execute: false }));
  expect(findFault(reopened, { execute: true })?.field).toBe('reward_config.amount');
});

test('a copy of an ended task runs from today, and that of a running task keeps its dates', () => {
  const { begin_date, end_date } = newTask();
  const ended = { ...complete, id: 7, begin_date: '2020-01-01', end_date: '2020-01-31' };
  expect(copyOf(ended)).toMatchObject({ id: undefined, begin_date, end_date });
  const running = { ...ended, end_date };
  expect(copyOf(running)).toMatchObject({ begin_date: '2020-01-01', end_date });
});
