/*
 * Checks the tip of a staff member's share task against a table of times and states, then drives
 * the task list in a browser. Each browser test starts with `playHost`, which must come before the
 * app is opened. Some of them then hold or change the back-end's answers, to see what the list
 * shows between a request and its answer.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';
import { type StaffTaskState, taskTip } from './task_tip';

/**
 * The amount is in cents: 500 is shown as 5.0元, and 1999 as 19.99元.
 */
const reward = { enable_reward: true, reward_config: { condition: 10, amount: 500 } };

// The figures in braces are highlighted.
test.each<[now: string, state: StaffTaskState, fields: Partial<StaffShareTask>, tip: string]>([
  ['03-12 15:00', 'going', {}, '剩余 {9}小时 '],
  ['03-12 23:30', 'going', {}, '剩余 {30}分钟 '],
  ['03-10 15:00', 'going', {}, '剩余 {2}天 '],
  // The task has ended, but its state is still the old one.
  ['03-13 08:00', 'going', {}, '剩余 {0}分钟 '],
  ['02-28 15:00', 'will_begin', reward, '{9}小时后开始 {10}人 访问奖励{5.0}元'],
  ['02-25 15:00', 'will_begin', {}, '{3}天后开始 '],
  [
    '03-12 15:00',
    'going',
    { ...reward, shared_members_num: 4 },
    '剩余 {9}小时  差{6}人 奖励{5.0}元',
  ],
  ['04-01 15:00', 'history', { ...reward, shared_members_num: 12 }, ' 已奖励{5.0}元'],
  ['04-01 15:00', 'history', { ...reward, enable_reward: false }, ''],
  ['03-12 15:00', 'going', { end_date: undefined }, ''],
  // Only `enable_reward: false` switches a reward off.
  [
    '04-01 15:00',
    'cancel',
    { reward_config: { condition: 1, amount: 1999 } },
    ' 差{1}人 奖励{19.99}元',
  ],
])('at %s, on the tab %s, a task with %o has the tip "%s"', (now, state, fields, tip) => {
  // The last day counts in full, so the countdown runs to the start of 03-13: at 15:00 on 03-12 it
  // leaves 9 hours, and at 15:00 on 03-10 it leaves 2 days and 9 hours, shown as 2 days.
  const dates = { begin_date: '2026-03-01', end_date: '2026-03-12' };
  // `fields` comes last, so that a row can also take a date away with `undefined`.
  const task = { ...dates, shared_members_num: 0, ...fields } as StaffShareTask;
  expect(taskTip(task, state, dayjs(`2026-${now}`))).toBe(tip);
});

test('the list opens with the running tasks, whatever tab was open last', async () => {
  playHost({ user: 'guide' });
  await openMiniApp('ShareTaskApp');
  await expectText('已分享任务');
  await page.getByRole('tab', { name: '已结束' }).click();
  await expectText(/^奶粉节第24期$/);
  await press('返回');
  await openMiniApp('ShareTaskApp');
  await expect.element(page.getByText(/^奶粉节第24期$/)).not.toBeInTheDocument();
  // The missing row alone would also fit a list that is still empty.
  await expectText('已分享任务');
});

test('a task that the user has shared moves to the shared tasks, even if its report is slow', async () => {
  const { backend } = playHost({ user: 'manager' });
  await openMiniApp('ShareTaskApp');
  await expectText('您有2个任务待分享');
  const answerReport = holdRequests(backend, /share.json/);
  await page.getByRole('button', { name: '去分享' }).first().click();
  await press('发朋友圈');
  await press('返回');
  await expectText('您有2个任务待分享');
  // With the lists held back, the change below can come only from the answered report.
  const answerLists = holdRequests(backend, /^GET/);
  answerReport();
  const headings = page.getByText(/^已分享任务$|待分享$/);
  // The task has moved, but the first heading has no number until the lists are answered.
  await expect
    .poll(() => headings.elements().map(({ textContent }) => textContent))
    .toEqual(['您有任务待分享', '已分享任务']);
  answerLists();
  await expectText('您有1个任务待分享');
});

test('tasks keep their places while the list is loaded again, whatever their order', async () => {
  const { backend } = playHost({ user: 'guide' });
  // `reverse` turns the array round in place, which here puts a shared task first.
  changeAnswers(backend, /staff_tasks\.json/, ({ records }) => records.reverse());
  await openMiniApp('ShareTaskApp');
  const firstHeading = page.getByText(/^已分享任务$|待分享$/).first();
  await expect.element(firstHeading).toHaveTextContent('已分享任务');
  await press('返回');
  // No list can arrive from here on, so the second opening shows what was kept from the first.
  holdRequests(backend, /^GET/);
  await openMiniApp('ShareTaskApp');
  await expect.element(firstHeading).toHaveTextContent('已分享任务');
});

test('visits can be filtered by whether the customer has ordered, and open the member', async () => {
  const { calls, requests } = playHost({ user: 'guide' });
  await openMiniApp('ShareTaskApp');
  await page
    .getByRole('button', { name: /会员购买转化率/ })
    .first()
    .click();
  await page.getByRole('button', { name: '未下单' }).first().click();
  // `calls` is a plain array, so it is polled until the jump has arrived.
  await expect
    .poll(() => calls.at(-1))
    .toEqual(['jump', expect.stringMatching(/^\/rn\.html\?app=ZurUzeraZovarApp&memberNo=\d+$/)]);
  await press('全部状态');
  await page.getByRole('radio', { name: '已下单' }).click();
  await expect.element(page.getByRole('button', { name: '未下单' })).not.toBeInTheDocument();
  // Read once, without polling, so it has to follow the wait for the old rows to go.
  expect(requests.at(-1)!.path).toContain('ordered=1');
});
