/*
 * Plays through the tasks of a new retailer: opening them from the list or from a link, checking
 * shops and staff, and completing them. Each test sets up a host with `playHost`, replaces single
 * answers where it needs others, and then presses its way through the mini app. Results are read
 * from the screen and from the recorded requests, where a PUT shows that something was saved.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import {
  expectText,
  holdRequests,
  interceptRequests,
  leavePhoneForHours,
  openMiniApp,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

/** The task to check the addresses of the shops. */
const shopTask = {
  id: 1101,
  name: '校验门店信息',
  state: 'uncompleted',
  novice_task_code: 'jymdxx',
  article_id: 1,
};
/**
 * A locator looks for its element only when it is used, so all tests can share this one.
 */
const finish = page.getByRole('button', { name: '确认完成' });
const openProgress = () => page.getByRole('tab', { name: '完成进度' }).click();

test('a shop without an address holds up the shop check until it stops selling online', async () => {
  const shops = [
    { id: 1, name: '文新', code: 'S1', buz_state: 'closed', address: '' },
    { id: 2, name: '古墩', code: 'S2', buz_state: 'resting', address: '' },
  ];
  const { backend, requests, calls } = playHost({
    answers: {
      'GET /retailers/:org/shops.json': () => ({ records: shops, total: 2 }),
      'PUT /shops/:id/close.json': () => {
        // Changes the shared record, so that a later load of the shops agrees with the save.
        shops[1]!.buz_state = 'closed';
        return { success: true };
      },
    },
  });
  await openMiniApp('NoviceTaskApp', { item: shopTask });
  await press('去校验');
  // Both shops lack an address, but the closed one doesn't sell online. Only the resting one
  // counts, which gives 1.
  await expect.element(page.getByRole('button', { name: '剩余1个门店未校验' })).toBeDisabled();
  await press('不参与线上销售');
  await expectText('确定将古墩店不参与线上销售吗？');
  // The task can be completed before the shops are loaded again.
  holdRequests(backend, /^GET .*shops\.json/);
  await press('确定');
  // The new list is still held back here, so the button has to become enabled without it.
  await finish.click();
  await press('确定');
  // The list of tasks opens, with the number of uncompleted ones.
  await expectText('未完成');
  // The order matters: the shop is closed first, and only then is the task updated.
  expect(requests.filter(({ method }) => method === 'PUT').map(({ path }) => path)).toEqual([
    '/shops/2/close.json',
    '/gbj/api/global_backend/hebei001/user_novice_tasks/1101',
  ]);
  await press('返回');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

test('the shop check can’t be completed while the shops have failed to load', async () => {
  const { backend } = playHost();
  interceptRequests(backend, / \/retailers/, () => timedOut);
  await openMiniApp('NoviceTaskApp', { item: shopTask });
  await openProgress();
  await expectText('网络不给力');
  // With no shops loaded, the number of unchecked ones is 0 as well. Only the check of `loaded`
  // keeps the button disabled.
  await expect.element(finish).toBeDisabled();
});

test('a link with a broken task opens the list', async () => {
  playHost();
  // The text isn't valid JSON, so the task becomes an empty record. Without an id, the course
  // isn't the initial scene.
  await openMiniApp('NoviceTaskApp', { item: '{' });
  await expectText(/^导购登录平台/);
});

test('the sign-in task can’t be completed before all staff have signed in, and those who haven’t are loaded again when the user comes back', async () => {
  const { requests } = playHost();
  await openMiniApp('NoviceTaskApp');
  await press(/^导购登录平台/);
  await openProgress();
  await expectText(/以下\d+人未完成/);
  await finish.click();
  await expectText(/有\d+人未完成，无法执行该操作！/);
  await press('确定');
  expect(requests.some(({ method }) => method === 'PUT')).toBe(false);
  // Staff may sign in while the user is away, so the list is loaded again.
  const requestCount = () =>
    requests.filter(({ path }) => path.includes('login_state=init')).length;
  // Fixes the count before the user leaves, so that the second request can only come from the
  // return.
  expect(requestCount()).toBe(1);
  leavePhoneForHours(1);
  await expect.poll(requestCount).toBe(2);
});

test('a refused completion shows the reason', async () => {
  playHost({
    answers: {
      'PUT /gbj/api/global_backend/:org/user_novice_tasks/:id': () => ({
        success: false,
        message: '没有权限',
      }),
    },
  });
  // This code leads to the staff check, whose button waits for nothing but the loaded staff.
  const staffTask = { ...shopTask, novice_task_code: 'wsygxx' };
  await openMiniApp('NoviceTaskApp', { item: staffTask });
  await openProgress();
  await finish.click();
  await press('确定');
  await expectText('没有权限');
});
