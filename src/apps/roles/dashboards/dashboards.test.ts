/*
 * Runs whole mini apps in a browser against a simulated back-end and checks what the user sees,
 * which requests go out and which calls reach the host. A test opens an app with its own answers,
 * keyed by method and path, then presses, chooses and waits for text. Storage is prepared before
 * each test so that announcements don't cover the district dashboard. Many steps depend on their
 * order: a text that must be absent is checked only after something else has shown that the screen
 * is drawn.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { refuse } from '#host/backend/area.ts';
import { month } from '#host/backend/dates.ts';
import {
  expectText,
  type HostSettings,
  holdRequests,
  leavePhoneForHours,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';

const openShop = (hostSettings?: HostSettings, params?: Record<string, unknown>) =>
  openRoleApp('SuperShopKeeperApp', hostSettings, params);
/**
 * The manager is only the default: `hostSettings` is spread after it, so a test that passes `user:
 * 'boss'` gets the boss.
 */
const openDistricts = (hostSettings?: HostSettings, params?: Record<string, unknown>) =>
  openRoleApp('VovavIdorereApp', { user: 'manager', ...hostSettings }, params);

/**
 * The name has to match exactly, because '文新店' is also a part of '禾贝文新店'.
 */
const choose = (name: string) => page.getByRole('radio', { name, exact: true }).click();
/**
 * This passes as soon as the text is absent, which is also the case before anything is drawn. Wait
 * for another text first where that matters.
 */
const expectNoText = (text: string | RegExp) =>
  expect.element(page.getByText(text)).not.toBeInTheDocument();

// The storage keys of two announcements that cover the district dashboard until they are read.
const INTRODUCTION_KEY = 'vovavIdorereAppVisible';
const UPDATE_NOTES_KEY = '周海峰_VovavIdorereApp1226-01';
beforeEach(async () => {
  await AsyncStorage.setItem(INTRODUCTION_KEY, 'true');
  // The update notes count as read once their key is stored under itself.
  await AsyncStorage.setItem(UPDATE_NOTES_KEY, JSON.stringify(UPDATE_NOTES_KEY));
});

test("another shop's late figures never stand under the chosen one", async () => {
  // Each request for S001 leaves its resolver here, so the test decides when the old shop's
  // figures arrive.
  const lateAnswers: (() => void)[] = [];
  await openShop({
    answers: {
      'GET /super_data/global/total_sales.json': ({ query }) =>
        query.shop_codes === 'S001'
          ? new Promise((answer) => lateAnswers.push(() => answer({ total_sales: 111 })))
          : { total_sales: 222 },
    },
  });
  await press('禾贝文新店');
  await choose('禾贝古墩店');
  await expectText('222');
  // The first shop is answered only after the second one's 222 shows, so the older request
  // finishes last.
  lateAnswers[0]!();
  // Without this wait the checks below could pass before the late answer had a chance to replace
  // the 222.
  await waitForLateAnswer();
  await expectText('222');
  await expectNoText('111');
});

test('the shop and its figures show at once after another tab, but not on the next day', async () => {
  const { backend } = await openShop({
    answers: {
      'GET /super_data/global/total_sales.json': () => ({ total_sales: 777 }),
      'GET /super_data/shops/:shop/:month/summary.json': () => ({
        plan_sales: 1000,
        progress: { sales: 1 },
      }),
      'GET /super_data/shops/:shop/statistics.json': () => ({ total_sales: 888 }),
    },
  });
  // The first four texts depend on loaded data: the month's sales, the target, the shop's
  // statistics and a task. The last check, on the next day, takes just these four.
  const figures = ['777', '目标: 1,000', '888', '早班开店准备', '门店详情'];
  for (const text of figures) await expectText(text);
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await tab('工作台');
  // The pattern matches every path that isn't empty, so from here on the texts can only come from
  // data that was already loaded.
  holdRequests(backend, /./);
  await tab('首页');
  for (const text of figures) await expectText(text);
  await tab('工作台');
  // The day changes while another tab is open and requests are still held. Yesterday's figures
  // must therefore disappear without new ones to replace them.
  leavePhoneForHours(24);
  await tab('首页');
  // The shop's name shows that the home is drawn again, which gives the absence checks below their
  // meaning.
  await expectText('禾贝文新店');
  for (const text of figures.slice(0, 4)) await expectNoText(text);
});

test('choosing another shop loads its tasks once', async () => {
  const { requests } = await openShop();
  await expectText('早班开店准备');
  await press('禾贝文新店');
  await choose('禾贝古墩店');
  const taskLoads = () => requests.filter(({ path }) => path.includes('tasks.json?shop_code=S002'));
  // The first load has to be seen before the pause starts. The pause then leaves time for a second
  // one, which a check made at once would miss.
  await expect.poll(taskLoads).not.toHaveLength(0);
  await new Promise((done) => setTimeout(done, 500));
  expect(taskLoads()).toHaveLength(1);
});

test.each([
  ['SuperShopKeeperApp', 'keeper', 'GET /normalization/tasks.json'],
  ['ZurUzeraZovarApp', 'guide', 'GET /normalization/tasks/replaced.json'],
] as const)(
  '%s shows the tasks of the new day after it was left open overnight',
  async (key, user, call) => {
    // The name is built when the back-end is asked, so it tells on which day the tasks were
    // loaded: '14日开店准备' on the 14th, '15日开店准备' after a reload on the 15th.
    const todaysTask = () => `${new Date().getDate()}日开店准备`;
    const answers = { [call]: () => [{ id: 1, name: todaysTask(), state: 'executing' }] };
    await openRoleApp(key, { user, answers });
    // Kept as a string, because `todaysTask()` gives another name once the day has changed.
    const firstDaysTask = todaysTask();
    await expectText(firstDaysTask);
    leavePhoneForHours(24);
    await expectText(todaysTask());
    await expectNoText(firstDaysTask);
  },
);

test('a failed card can be loaded again, and the other cards keep their data', async () => {
  // The answer reads this at each request, so the same call fails first and succeeds after the
  // change below.
  let isDown = true;
  await openShop({
    answers: {
      'GET /super_data/global/total_sales.json': () =>
        isDown ? refuse(500, '统计中') : { total_sales: 777 },
    },
  });
  await expectText(/^统计中/);
  await expectText('早班开店准备');
  await expectText('门店详情');
  isDown = false;
  await press('重新加载');
  await expectText('777');
});

test('a failure to load the routine tasks hides their card', async () => {
  const answers = { 'GET /normalization/tasks.json': () => refuse(500, '统计中') };
  // A mini app keeps its data for the same user, so this test takes another one.
  await openShop({ user: 'manager', answers });
  // The title of another card shows that the home is drawn before the absence of the routine tasks
  // is checked.
  await expectText('店长工作台');
  await expectNoText('典型工作场景入口');
});

test('changed targets show after leaving their settings', async () => {
  // The answer reads this variable at each request, so a later assignment changes what the next
  // load brings.
  let plan_sales = 1000;
  await openDistricts({
    answers: {
      'GET /super_data/global/:month/summary.json': () => ({ plan_sales, progress: { sales: 1 } }),
    },
  });
  await expectText('目标: 1,000');
  await press('月度指标设置');
  await expectText('保存设置');
  // The target changes while the settings are open, so 2,000 can only show if the home loads its
  // targets again afterwards.
  plan_sales = 2000;
  await press('返回');
  await expectText('目标: 2,000');
});

test('an empty row among the contests does not break the home, and a row without an id opens all contests', async () => {
  const { calls } = await openShop({
    answers: {
      'POST /api/pk-shop/mobileActivity/queryStoreActivity': () => ({
        mobile_ranking_dtos: [null, { activity_name: '奶粉赛' }],
      }),
    },
  });
  await press(/^奶粉赛/);
  // The last host call is compared as its name followed by its arguments. The row has no id, so
  // the link carries `id=0`.
  expect(calls.at(-1)).toEqual([
    'jump',
    expect.stringMatching(/app=PKMessageCenter&id=0&role=\d&splitStatus=5&/),
  ]);
});

test("a link on the guide's home opens the task, and the back button leaves the mini app", async () => {
  const shop = { id: 101, code: 'S001', name: '禾贝文新店', nickname: '文新店' };
  const { requests, calls } = await openShop(
    { user: 'guide' },
    { page: 'taskDetail', task: { id: 20240501, name: '早班开店准备' }, shop },
  );
  // The whole list of paths is compared, so the test also fails if the home behind the task sends
  // requests of its own.
  await expect
    .poll(() => requests.map(({ path }) => path))
    .toEqual([expect.stringContaining('/normalization/tasks/20240501.json')]);
  // The task was the first screen, so a single step back has to reach the host.
  await press('返回');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

test('the reminder, the introduction and the update notes show one after another', async () => {
  // Undoes the preparation made before each test, so that both announcements are unread here.
  await AsyncStorage.multiRemove([INTRODUCTION_KEY, UPDATE_NOTES_KEY]);
  // Here "true" means that the reminder has yet to be shown.
  await AsyncStorage.setItem('shareTaskCautionVisible', 'true');
  const tasks = [{ name: '会员日直播预告', end_date: '2030-01-01' }];
  await openDistricts({
    answers: {
      'GET /api/vireon/:org/share/staff_tasks.json': () => ({ total: 1, items: tasks }),
    },
  });
  await expectText('您有以下重要的分享必须完成，请注意任务完成时间：');
  // Each announcement is checked to be absent while the one before it is open, and to appear once
  // that one is dismissed.
  await expectNoText('“分享任务”功能全新改版');
  await press('稍后再说');
  await expectText('“分享任务”功能全新改版');
  // The introduction draws a copy of the entry exactly over the entry itself.
  const placeOf = (index: number) => {
    // Two elements carry this label while the introduction is open, and `index` picks one of them.
    // Their parents are measured, because equal text alone wouldn't show that the boxes match.
    const label = page.getByText('分享任务', { exact: true }).nth(index).element();
    const { left, top, width } = label.parentElement!.getBoundingClientRect();
    return [left, top, width].map(Math.round);
  };
  // Arrays are compared by identity, so both places are turned into strings such as '12,340,110'.
  // Polling gives the layout time to settle.
  await expect.poll(() => String(placeOf(1)) === String(placeOf(0))).toBe(true);
  await expectNoText('近期更新');
  await press('知道了');
  await expectText('近期更新');
});

// The rows stand on both sides of each platform's limit: the new entry starts with 2.30.3 on
// Android and with 3.18.2 on iOS.
test.each([
  ['android', '2.30.2', '打卡考核'],
  ['android', '2.30.3', '分享任务'],
  ['ios', '3.18.1', '打卡考核'],
  ['ios', '3.18.2', '分享任务'],
] as const)('on %s %s the home has the entry %s', async (platform, version, entry) => {
  await openDistricts({ platform, version });
  // The pattern accepts either entry, so a wrong one fails with its text in the message. Two at
  // once fail as well, since the locator must find one element.
  await expect
    .element(page.getByRole('button', { name: /^(打卡考核|分享任务)$/ }))
    .toHaveTextContent(entry);
});

test('opened by another mini app, the dashboard has no tabs and leads back there', async () => {
  const { calls, requests } = await openDistricts(
    {},
    { source: 'superBoss', page: 'DezovOdarI2', initial_tab: 'HOME' },
  );
  await press('全部分区');
  await choose('滨江大区');
  await expect.element(page.getByRole('tab')).not.toBeInTheDocument();
  await press('门店效能');
  // The district chosen on the dashboard has to carry over to the leaderboard.
  await expectText('门店效能-滨江大区');
  // The dashboard's districts aren't loaded again.
  expect(requests.filter(({ path }) => path.includes('districts.json'))).toHaveLength(1);
  // The first step back closes the leaderboard and the second one leaves the mini app.
  await press('返回');
  await expectText('经营统计');
  await press('返回');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

// The boss's home opens a shop home without the button.
test.each([
  ['superBoss', 0],
  ['pkApp', 1],
])('a shop home opened from %s has %d buttons to switch the post', async (source, count) => {
  // Two posts, so that there is something to switch between. The number of buttons then depends on
  // `source` alone.
  const posts = ['region_shopowner', 'shopping_consultant'];
  const answers = {
    'GET /velora_mobile/roles_list.json': () =>
      posts.map((role_code) => ({ role_code, role_name: role_code })),
  };
  await openShop({ answers }, { source });
  await expectText('早班开店准备');
  // `elements()` below reads the document once without waiting, so the header's other button has
  // to be visible first.
  await expect.element(page.getByRole('button', { name: '侧边栏' })).toBeVisible();
  expect(page.getByRole('button', { name: '切换岗位' }).elements()).toHaveLength(count);
});

test("a leaderboard's link opens the shops of all districts, and the help there can be read", async () => {
  const { calls } = await openDistricts({ user: 'boss' }, { page: 'ShopEffort' });
  await expectText('门店效能-全部分区');
  await expectText('文新店');
  // More than one button can have this name, and the last one in the document is pressed.
  await page.getByRole('button', { name: '数据解读' }).last().click();
  await expectText('使用场景');
  await press('关闭');
  // The link opened the leaderboard as the first screen, so one step back leaves the mini app.
  await press('返回');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

test('a shop chosen on the check-in screens is also chosen on the other screens', async () => {
  const shopBelowTarget = { shop_id: 103, shop_name: '翠苑店', complete_rate: 0 };
  // This version is below the limits from which the home offers '分享任务' in place of '打卡考核'.
  const { requests } = await openDistricts({
    version: '2.30.2',
    answers: {
      'GET /api/group_buying/shop_product_sharing_task_assessments': () => ({
        items: [shopBelowTarget],
        total: 1,
      }),
    },
  });
  // Paths are decoded because the commas in `district_id=1,2,3` may be sent as `%2C`.
  const lastPath = () => decodeURIComponent(requests.at(-1)!.path);
  await press('打卡考核');
  await page.getByRole('button', { name: /翠苑店/ }).click();
  await expectText('打卡考核-翠苑店');
  await expect.poll(lastPath).toContain('guider_product_sharing_task_assessments?shop_id=103');
  // The button in the header is named after the current choice, so each press below uses the name
  // chosen before it.
  await press('翠苑店');
  await choose('全部门店');
  await expect
    .poll(lastPath)
    .toContain('guider_product_sharing_task_assessments?district_id=1,2,3');
  await press('全部门店');
  await choose('文新店');
  await expectText('打卡考核-文新店');
  await press('返回');
  await expectText('仅展示未达标门店');
  await press('返回');
  // The last shop was chosen on the check-in screens. Its name on this other screen shows that the
  // choice is shared.
  await press('导购业绩');
  await expect.element(page.getByRole('button', { name: '文新店' })).toBeVisible();
});

test('after a change of shop the check-ins of last month can still be chosen', async () => {
  // Both months answer with the same id, so only the name tells which one was asked for. In March,
  // last month's query ends in '-02-01' and brings '上月海报'.
  await openShop({
    answers: {
      'GET /api/group_buying/product_sharing_task_publishings': ({ query }) => [
        { id: 7, name: query.month === `${month(-1, '-')}-01` ? '上月海报' : '本月海报' },
      ],
    },
  });
  await press('打卡考核');
  await page.getByRole('tab', { name: '上月' }).click();
  // The shop changes while last month's tab is open. The list opened below must still be last
  // month's.
  await press('切换门店');
  await choose('禾贝古墩店');
  await expectText('打卡考核-禾贝古墩店');
  await press('全部活动');
  await choose('上月海报');
  await expect.element(page.getByRole('button', { name: '上月海报' })).toBeVisible();
});
