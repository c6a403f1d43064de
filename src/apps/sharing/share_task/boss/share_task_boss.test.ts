/*
 * Tests the boss's share task screens in a browser, against a played host and back-end. Apart from
 * a table of rates and levels, the tests open the mini app as the user `boss`, press buttons by
 * their names and check the texts that appear, in many cases also the requests or host calls
 * recorded on the way. A test sets up its situation by changing the back-end's tasks through
 * `tasksOf`, or by replacing single answers through `answers`.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Refusal, refuse } from '#host/backend/area.ts';
import { day } from '#host/backend/dates.ts';
import { tasksOf } from '#host/backend/share_tasks.ts';
import {
  clearList,
  expectText,
  type HostSettings,
  holdRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  pressCovered,
} from '#host/testing.tsx';
import { levelOf, rateText } from './ShareTaskLevelTag';

/**
 * The beginning of the routes whose answers the tests replace. `:org` is a placeholder there,
 * while recorded requests hold the real value, such as `hebei001`.
 */
const share = '/api/vireon/:org/share';
const permissionCall =
  'GET /api/rbj/v2/retailers/:org/staffs/:id/mini_programs/check_permission.json';

/**
 * The settings of a test are spread last, so they win over the default user. Waiting for 新建任务
 * makes sure that the home is drawn before a test presses anything.
 */
async function openBoss(hostSettings?: HostSettings) {
  const host = playHost({ user: 'boss', ...hostSettings });
  await openMiniApp('ShareTaskApp');
  await expectText('新建任务');
  return host;
}
/**
 * A regular expression such as `/^即将开始/` also finds a tab whose name goes on after these words.
 */
const choose = (tab: string | RegExp) => page.getByRole('tab', { name: tab }).click();
/** Presses a button on the card at a place of the list. */
const pressAt = (place: number, button: string) =>
  page.getByRole('button', { name: button, exact: true }).nth(place).click();

// 8996 of 10,000 is 89.96%, which is shown as 90.0% and gets the same words as 9 of 10. 1 of 21 is
// about 4.76%, shown as 4.8%, and gets lower words than the 5.0% of 1 of 20. A whole of 0 gives 0%
// and a missing one "-"; both get the lowest words for employees.
test.each([
  ['employees', 9, 10, '执行力强', '90.0%'],
  // The level follows the rounded rate.
  ['employees', 8996, 10_000, '执行力强', '90.0%'],
  ['employees', 7, 10, '执行力尚可', '70.0%'],
  ['employees', 0, 0, '执行力不足', '0%'],
  ['employees', 5, undefined, '执行力不足', '-'],
  ['members', 2, 20, '转化很好', '10.0%'],
  ['members', 1, 20, '转化尚可', '5.0%'],
  ['members', 1, 21, '转化一般', '4.8%'],
] as const)('%s: %s of %s is %s', (type, part, whole, words, rate) => {
  const [, levelWords] = levelOf(type, part, whole);
  expect([levelWords, rateText(part, whole)]).toEqual([words, rate]);
});

test.each(['android', 'ios'] as const)(
  'on %s a task that staff have shared is cancelled in place of being deleted',
  async (platform) => {
    const { requests } = await openBoss({
      platform,
      answers: {
        [`DELETE ${share}/tasks/:id.json`]() {
          // Unlike the answers of `refuse`, this one has no code: only the HTTP status tells the reason.
          throw new Refusal(450, { message: '已有员工分享过该任务' });
        },
      },
    });
    await expectText('新客奶粉试用装分享');
    await pressAt(0, '更多');
    await press('删除');
    await press('确定');
    // The first 确定 agreed to the deletion. This question follows its refusal, and the second 确定
    // starts the cancellation.
    await expectText(/是否取消本任务/);
    await press('确定');
    await expect.element(page.getByText('新客奶粉试用装分享')).not.toBeInTheDocument();
    await choose('已取消');
    await expectText('新客奶粉试用装分享');
    // Leaves out the requests that only read. The refused deletion has to come first and the
    // cancellation second, both for task 4001.
    expect(requests.filter(({ method }) => method !== 'GET').map(({ path }) => path)).toEqual([
      '/api/vireon/hebei001/share/tasks/4001.json',
      '/api/vireon/hebei001/share/tasks/4001/offline.json',
    ]);
  },
);

// A lost answer leaves open whether the task was deleted. The list is loaded again after a failure
// too, so the row goes although an error was reported.
test('a task leaves the list when the answer to its deletion was lost', async () => {
  const { backend } = await openBoss();
  loseAnswers(backend, /^DELETE/);
  await choose(/^即将开始/);
  const task = tasksOf(backend.db).find(({ begin_date }) => begin_date > day())!;
  await expectText(task.name);
  // Counts the cards by their 更多 buttons: with 3 before the deletion, 2 have to be left after it.
  const before = await page.getByRole('button', { name: '更多' }).all();
  await pressAt(0, '更多');
  await press('删除');
  await press('确定');
  await expectText(/没有收到结果/);
  await press('确认');
  await expect.element(page.getByRole('button', { name: '更多' })).toHaveLength(before.length - 1);
});

test('an ended task runs again once its end date is postponed', async () => {
  await openBoss();
  await choose('已结束');
  await expectText('奶粉节第24期');
  await pressAt(0, '更多');
  await press('延期');
  // For a task that has already ended, the dialog first proposes today and not the old end date.
  await expectText(`延期至${day()}`);
  await press('延7天');
  await press('确认延期');
  await expect.element(page.getByText('奶粉节第24期')).not.toBeInTheDocument();
  await choose('进行中');
  await expectText('奶粉节第24期');
});

test('a refused new end date stays chosen, and can’t be changed while the request is pending', async () => {
  // Holds the answer back until `answer.resolve`, so that the test can act while the request is
  // pending.
  const answer = Promise.withResolvers<string>();
  const { requests } = await openBoss({
    answers: {
      [`PUT ${share}/tasks/:id/delay.json`]: async () => refuse(422, await answer.promise),
    },
  });
  await expectText('新客奶粉试用装分享');
  await pressAt(0, '延期');
  await press('延3天');
  const chosen = page.getByRole('button', { name: /^延期至/ });
  // Kept as text, because `chosen` is a locator and finds the button afresh at each use.
  const date = chosen.element().textContent;
  await press('确认延期');
  // Waits until the request is on its way, since the dates have to be locked from then on and not
  // earlier.
  await expect.poll(() => requests.at(-1)?.method).toBe('PUT');
  // This press must have no effect. If it did, the last line would find the date of 延7天 in place
  // of that of 延3天.
  await pressCovered('延7天');
  answer.resolve('活动已锁定');
  await expectText('活动已锁定');
  await press('确认');
  await expect.element(chosen).toHaveTextContent(date!);
});

test('a deleted task makes room for the next one of a long list', async () => {
  const { backend } = playHost({ user: 'boss' });
  const tasks = tasksOf(backend.db);
  // Has to be picked before the array is emptied, as its fields are the model for the 21 new
  // tasks.
  const runningTask = tasks.find((one) => one.state === 'online' && one.begin_date <= day())!;
  // Replaces the tasks by one more than a page holds.
  tasks.length = 0;
  for (let id = 1; id <= 21; id++) tasks.push({ ...runningTask, id, name: `第${id}个任务` });
  await openMiniApp('ShareTaskApp');
  await expectText('第1个任务');
  await pressAt(0, '更多');
  await press('删除');
  await expectText(/^您确认要删除任务吗？\n第1个任务$/);
  await press('确定');
  // A page holds 20, so the 21st task isn't on the first page at the start. It has to move up once
  // the first is deleted, without any scrolling.
  await expect.element(page.getByText('第21个任务')).toBeInTheDocument();
  await expect.element(page.getByText('第1个任务')).not.toBeInTheDocument();
});

test('a task that the back-end has listed twice leaves no row behind when it is gone', async () => {
  const task = { id: 1, name: '来了两次', begin_date: day(), end_date: day() };
  // The answer below reads this variable at each request, so a later assignment changes what the
  // back-end lists.
  let items = [task, task];
  await openBoss({
    answers: { [`GET ${share}/tasks.json`]: () => ({ total: items.length, items }) },
  });
  await expect.element(page.getByText(task.name)).toHaveLength(2);
  // The back-end now lists nothing. Leaving the tab and coming back makes the screen ask again,
  // and both rows with the id 1 have to go.
  items = [];
  await choose('已取消');
  await choose('进行中');
  await expectText(/^当前无进行中/);
  await expect.element(page.getByText(task.name)).not.toBeInTheDocument();
});

test('a long list of tasks keeps its place after a visit to the drafts', async () => {
  const { backend } = playHost({ user: 'boss' });
  const tasks = tasksOf(backend.db);
  const runningTask = tasks.find((one) => one.state === 'online' && one.begin_date <= day())!;
  // These 25 tasks fill more than the first page of 20, so the one pushed after them is out of
  // reach until the list has loaded further.
  const others = Array.from({ length: 25 }, (_, index) => ({ ...runningTask, id: 9000 + index }));
  tasks.push(...others, { ...runningTask, id: 9100, name: '最后一个任务' });
  await openMiniApp('ShareTaskApp');
  const last = page.getByText('最后一个任务');
  // Each round scrolls to the last card drawn so far that has the common name, which makes the
  // list load more, until the last task appears.
  await expect
    .poll(() => {
      page.getByText(runningTask.name).elements().at(-1)?.scrollIntoView();
      return last.elements().length;
    })
    .toBe(1);
  // The list must come back in one request, without waiting for a second page.
  holdRequests(backend, /tasks\.json.*page=2/);
  await press(/^草稿箱/);
  await expectText('以下任务已结束');
  // Renamed while the drafts cover the list. The new name can show up only if the list is loaded
  // again on return, and not merely drawn again.
  tasks.at(-1)!.name = '最后一个任务，已改名';
  await press('返回');
  await expect.element(last).toHaveTextContent('最后一个任务，已改名');
});

test('the ended drafts are deleted, and another draft goes online', async () => {
  const { requests } = await openBoss();
  await press(/^草稿箱/);
  await expectText('您有2个草稿任务还未结束');
  await press('全部删除');
  await press('确定');
  await expect.element(page.getByText('以下任务已结束')).not.toBeInTheDocument();
  // The first draft, 满月礼推荐, shares an article, which needs no mini program.
  clearList(requests);
  await pressAt(0, '上线');
  await press('确定');
  // Of the two drafts that haven't ended, one has gone online. The ended ones were deleted before
  // and don't count here.
  await expectText('您有1个草稿任务还未结束');
  // The record was emptied just before the press on 上线, so its first entry is the request that
  // followed the user's consent.
  expect(requests[0]!.path).toContain('/online.json');
  await press('返回');
  await choose(/^即将开始/);
  await expectText('满月礼推荐');
});

test('an incomplete draft is not put online, but offered for editing', async () => {
  const { requests, backend } = await openBoss();
  const draft = tasksOf(backend.db).find(({ name }) => name === '满月礼推荐')!;
  // Changed before the drafts are opened, so that the draft reaches the screen without its text.
  draft.share_text = '';
  await press(/^草稿箱/);
  await expectText('满月礼推荐');
  await pressAt(0, '上线');
  await press('确定');
  await expectText('请填写分享文本');
  await press('去编辑');
  await expect.element(page.getByRole('textbox', { name: '任务名称' })).toHaveValue('满月礼推荐');
  // The missing text has to be noticed before anything is sent, so there are no requests but
  // reads, even though the user has agreed.
  expect(requests.filter(({ method }) => method !== 'GET')).toEqual([]);
});

/** The place of the draft that shares a page of the mall: the last one, and the only one whose end date has passed. */
const DRAFT_WITH_MALL_PAGE = 2;

test('a draft with a mall page goes online once the administrator has authorised the mini program', async () => {
  const consent = { url: 'https://wechat.sample.test/consent', title: '请授权' };
  const permission = { type: 'retailer', auth_status: false, share_params: consent };
  // One answer for each check, used up in this order: not authorised, authorised without all
  // permissions, authorised with all of them. A fourth check would fail with status 500.
  const answers: object[] = [
    permission,
    { ...permission, auth_status: true, is_all_permission: false },
    { ...permission, auth_status: true, is_all_permission: true },
  ];
  const { requests, calls } = await openBoss({
    answers: { [permissionCall]: () => answers.shift() ?? refuse(500, '') },
  });
  const onlineRequests = () => requests.filter(({ path }) => path.endsWith('/online.json'));
  await press(/^草稿箱/);
  await expectText('以下任务已结束');
  await pressAt(DRAFT_WITH_MALL_PAGE, '上线');
  await press('确定');
  await press('去微信分享给小程序管理员授权');
  await press('已完成授权');
  await expectText(/没有勾选所有权限/);
  // Authorisation with some permissions missing isn't enough, so the draft must not have been
  // published at this point.
  expect(onlineRequests()).toEqual([]);
  await press('重新授权');
  await press('已完成授权');
  await expect.element(page.getByText('以下任务已结束')).not.toBeInTheDocument();
  expect(onlineRequests()).toHaveLength(1);
  // The address for the consent has to have reached the host, as the administrator gets it through
  // WeChat.
  expect(JSON.stringify(calls)).toContain(consent.url);
});

test('a draft with a mall page stays a draft until the mini program is released, and the user is told why', async () => {
  // The authorisation is given here, so what keeps the draft back is the release, which is still
  // being audited.
  const permission = { type: 'retailer', auth_status: true, release_status: 'auditing' };
  const { requests } = await openBoss({ answers: { [permissionCall]: () => permission } });
  await press(/^草稿箱/);
  await expectText('以下任务已结束');
  await pressAt(DRAFT_WITH_MALL_PAGE, '上线');
  await press('确定');
  await expectText('任务执行需开通微信小程序，小程序审核中，需审核通过才能使用');
  expect(requests.filter(({ path }) => path.endsWith('/online.json'))).toEqual([]);
});

test('the figures of a task never show under another task', async () => {
  // The answer reads this at each request, so the test can make the statistics fail halfway
  // through.
  let isDown = false;
  // The figure of each task is its id.
  await openBoss({
    answers: {
      [`GET ${share}/tasks/statistics.json`]: ({ query }) =>
        isDown ? refuse(500, '统计维护中') : [{ shared_num: Number(query.task_id) }],
    },
  });
  await expectText('纸尿裤囤货季海报');
  await pressAt(0, '效果数据');
  await expectText(/^4001/);
  await press('上一个任务');
  // Task 4001 is at the top of the list, so there is no newer one to step to, and a notice says
  // so.
  await expectText('当前任务为最新任务');
  await press('确认');
  await press('下一个任务');
  await expectText(/^4002/);
  isDown = true;
  await press('刷新');
  await expectText('统计维护中');
  await press('确认');
  // A failed refresh may keep the old figure, because it still belongs to the task on the screen.
  await expectText(/^4002/);
  // The next task has no figure of its own yet. When loading fails, the screen has to stay without
  // one and must not go on showing 4002.
  await press('下一个任务');
  await press('重新加载');
  await expectText(/统计维护中/);
  await expect.element(page.getByText(/^400\d/)).not.toBeInTheDocument();
});

test('stepping through the tasks shows a task only once, even if the back-end lists it twice', async () => {
  // 4002 stands at two places. The steps have to lead from 4001 to 4002 to 4003, and back from
  // there to 4002, as if it were listed once.
  const tasks = [4001, 4002, 4002, 4003].map((id) => ({
    id,
    name: `任务${id}`,
    begin_date: day(),
    end_date: day(),
  }));
  await openBoss({
    answers: {
      [`GET ${share}/tasks.json`]: () => ({ total: tasks.length, items: tasks }),
      // The figure of each task is its id.
      [`GET ${share}/tasks/statistics.json`]: ({ query }) => [
        { shared_num: Number(query.task_id) },
      ],
    },
  });
  await expectText('任务4001');
  await pressAt(0, '效果数据');
  await expectText(/^4001/);
  await press('下一个任务');
  await expectText(/^4002/);
  await press('下一个任务');
  await expectText(/^4003/);
  await press('上一个任务');
  await expectText(/^4002/);
});

test('the notice to the staff is copied and goes to a chat', async () => {
  const { calls } = await openBoss();
  await expectText('新客奶粉试用装分享');
  await pressAt(0, '更多');
  await press('去微信通知员工执行');
  await expectText('默认通知话术已复制');
  await press('去微信员工群通知执行');
  const notice = '有个分享任务【新客奶粉试用装分享】很重要，快去“velora -> 分享任务”模块去分享。';
  // The press copies the text before it shares it, so the test waits until sharing is the latest
  // call.
  await expect
    .poll(() => calls.at(-1))
    .toMatchObject(['shareToWeChat', { type: 'Text', scene: 'session', text: notice }]);
  // The copy came before the share, so it is looked for anywhere among the calls.
  expect(calls).toContainEqual(['copy', notice]);
});
