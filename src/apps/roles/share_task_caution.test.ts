/*
 * Checks the reminder of share tasks that are due. Each test calls `open`, which stores the mark
 * of the reminder, prepares an answer with the wanted number of tasks and starts a role app. The
 * tests then look at the alert, the stored mark or the number of task requests.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { day } from '#host/backend/dates.ts';
import { openMiniApp } from '#host/testing.tsx';

const title = page.getByText('您有以下重要的分享必须完成');

async function open(total: number) {
  // The start-up sets this mark, but runs only once for all tests.
  await AsyncStorage.setItem('shareTaskCautionVisible', 'true');
  // The place in the list gives the name and the number gives the days left. `open(3)` yields 任务0,
  // 任务1 and 任务2, which end in 0, 1 and 3 days.
  const items = [0, 1, 3, 8, 9].slice(0, total).map((days, index) => ({
    name: `任务${index}`,
    begin_date: day(-30),
    end_date: day(days),
  }));
  const tasks = () => ({ total, items });
  const answers = { 'GET /api/vireon/:org/share/staff_tasks.json': tasks };
  return openRoleApp('SuperAdminApp', { answers });
}

const countLoads = (requests: { path: string }[]) =>
  requests.filter(({ path }) => path.includes('/share/staff_tasks')).length;

test('the reminder names three tasks with their remaining days, and counts the others', async () => {
  await open(5);
  await expect.element(title).toBeVisible();
  const texts = page.getByRole('alert').element().textContent;
  // Of the five tasks three are named, which leaves 2 for the end of the text.
  expect(texts).toContain('1.任务0还剩0天到期2.任务1还剩1天到期3.任务2还剩3天到期等2个任务');
});

test('with three tasks no others are counted, and a button opens the share tasks', async () => {
  const { calls } = await open(3);
  await expect.element(title).toBeVisible();
  await expect.element(page.getByText(/等\d个任务/)).not.toBeInTheDocument();
  await page.getByRole('button', { name: '立即查看' }).click();
  await expect.poll(() => calls.at(-1)).toEqual(['jump', '/rn.html?app=ShareTaskApp&page=Popup']);
  // Going to the share tasks also turns the mark off. It is stored as text, hence the comparison
  // with a string.
  expect(await AsyncStorage.getItem('shareTaskCautionVisible')).toBe('false');
});

test('a postponed reminder does not appear again in the next mini app', async () => {
  const { requests } = await open(1);
  await page.getByRole('button', { name: '稍后再说' }).click();
  await expect.element(title).not.toBeInTheDocument();
  await openMiniApp('NormalStaffApp');
  await expect.element(page.getByRole('button', { name: '智能收银' })).toBeVisible();
  // The button of the second app has to be visible first, or the count would be taken before that
  // app had a chance to load.
  expect(countLoads(requests)).toBe(1);
});

test('without tasks there is no reminder', async () => {
  const { requests } = await open(0);
  // A missing title proves nothing before the tasks were requested, so the test waits for that
  // request first.
  await expect.poll(() => countLoads(requests)).toBe(1);
  await expect.element(title).not.toBeInTheDocument();
});
