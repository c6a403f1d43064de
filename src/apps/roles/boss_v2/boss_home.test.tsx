/*
 * Checks the home of `DezovOdarI2` in a browser: its cards for sales, report, finance and
 * settings, and how they behave when loading fails, comes late or is repeated after a pause.
 * `open` starts the app with answers that replace the default ones for the routes named. Many
 * answers are functions that read a variable of the test, so changing the variable changes what
 * the next request gets. Helpers move the clock, close the app or hold requests to bring about the
 * rarer cases.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  expectText,
  type HostSettings,
  holdRequests,
  leavePhoneForHours,
  moveClockByMinutes,
  openMiniApp,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';

const open = (hostSettings?: HostSettings, params?: Record<string, unknown>) =>
  openRoleApp('DezovOdarI2', hostSettings, params);

const sales = 'GET /super_data/global/total_sales.json';
const mallSales = 'GET /super_data/global/daily_summary.json';
const lastReport = 'GET /gbj/v2/retailers/:org/data_view/retailer_data_eye/read.json';

/** "true" once the user has read the introduction of the new share tasks. */
const INTRODUCTION_KEY = 'superBossModelVisible';
// Without the mark the introduction would lie over the home in these tests; the test of the first
// start removes it again.
beforeEach(() => AsyncStorage.setItem(INTRODUCTION_KEY, 'true'));

test('a failed card can be loaded again, and the other cards show', async () => {
  let isDown = true;
  await open({
    answers: { [sales]: () => (isDown ? refuse(500, '系统繁忙') : { total_sales: 8123 }) },
  });
  await expectText(/系统繁忙/);
  await expectText(/\d+月诊断报告 已生成/);
  await expectText('智慧金融');
  await expectText('设置门店营业时间');
  isDown = false;
  await press('重新加载');
  await expectText('8,123');
});

test('the sales are loaded again when the user returns after three hours', async () => {
  let sold = { mall: 3456, all: 8123 };
  await open({
    answers: {
      [mallSales]: () => ({ today: { uv: 12, total_sales: sold.mall } }),
      [sales]: () => ({ total_sales: sold.all }),
    },
  });
  await expectText(/^今日12会员.*3,456元$/);
  await expectText('8,123');
  sold = { mall: 4567, all: 9234 };
  // `sold` was changed first, so the new figures can come only from a fresh request and not from
  // the store.
  leavePhoneForHours(3);
  await expectText(/^今日12会员.*4,567元$/);
  await expectText('9,234');
});

test('the sales stay while they are loaded again after a change of tab', async () => {
  const { backend } = await open({
    answers: {
      [mallSales]: () => ({ today: { uv: 12, total_sales: 3456 } }),
      [sales]: () => ({ total_sales: 8123 }),
    },
  });
  await expectText('8,123');
  await page.getByRole('tab', { name: '我的' }).click();
  // Held after the first load, so the refresh stays pending and the old figures and 正在刷新… can be
  // seen together.
  holdRequests(backend, /daily_summary|total_sales/);
  await page.getByRole('tab', { name: '首页' }).click();
  await expectText(/^今日12会员.*3,456元$/);
  await expectText('8,123');
  await expectText('正在刷新…');
});

test.each(['was closed', 'stood open'])(
  'old sales do not show as today’s after the home %s overnight',
  async (pause) => {
    let isDown = false;
    // Reads `isDown` at each request, not when the answers are set up, so one set serves both
    // before and after the failure.
    const unlessDown = (answer: object) => () => (isDown ? refuse(500, '系统繁忙') : answer);
    const hostSettings = {
      answers: {
        [mallSales]: unlessDown({ today: { uv: 12, total_sales: 3456 } }),
        [sales]: unlessDown({ total_sales: 8123 }),
      },
    };
    await open(hostSettings);
    await expectText(/^今日12会员.*3,456元$/);
    await expectText('8,123');
    // Set after the figures have shown, so there are old ones that could wrongly reappear.
    // Refusing the new requests keeps fresh figures from replacing them.
    isDown = true;
    if (pause === 'was closed') {
      closeMiniApp();
      moveClockByMinutes(24 * 60);
      await open(hostSettings);
    } else {
      leavePhoneForHours(24);
    }
    await expectText(/系统繁忙/);
    await expect.element(page.getByText('8,123')).not.toBeInTheDocument();
    await expect.element(page.getByText(/3,456元/)).not.toBeInTheDocument();
  },
);

test('a report that was read is no longer marked as new when the user returns to the home', async () => {
  let visit_count = 0;
  // 202603 is read as year and month and gives 3月. A `visit_count` of 0 shows the mark 未查看, and 1
  // removes it.
  const report = () => ({ dim_date_id: 202603, visit_count });
  await open({ answers: { [lastReport]: report } });
  await expectText('3月诊断报告 已生成');
  const mark = page.getByLabelText('未查看');
  await expect.element(mark).toBeVisible();
  // Any other mini app will do.
  await openMiniApp('PLusMemberOpenApp');
  await expectText('输入顾客的手机号，搜索后即可代开PLUS会员');
  // Changed while the other mini app is open. Closing that app returns to the home, which must ask
  // for the report again.
  visit_count = 1;
  closeMiniApp();
  await expect.element(mark).not.toBeInTheDocument();
  await expectText('3月诊断报告 已生成');
});

test('the last report stays visible when loading it again fails', async () => {
  let isDown = false;
  const report = () => (isDown ? refuse(500, '系统繁忙') : { dim_date_id: 202603, visit_count: 1 });
  await open({ answers: { [lastReport]: report } });
  await expectText('3月诊断报告 已生成');
  isDown = true;
  // Leaving the home and coming back makes it load the report again, which now fails.
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '首页' }).click();
  await expectText('重新加载');
  await expectText('3月诊断报告 已生成');
});

test('a late answer never shows under another period', async () => {
  // Does nothing until the request for yesterday arrives; the handler below then puts in the
  // function that settles its promise.
  let sendLateAnswer = () => {};
  await open({
    answers: {
      // Today gives 111, yesterday 222 but late, and another period 333, so the number on screen
      // tells which answer it belongs to.
      [sales]: ({ query }) =>
        query.date === 'yesterday'
          ? new Promise((answer) => {
              sendLateAnswer = () => answer({ total_sales: 222 });
            })
          : { total_sales: query.date === 'today' ? 111 : 333 },
    },
  });
  await expectText('111');
  await page.getByRole('tab', { name: '昨日' }).click();
  await expect.element(page.getByText('111')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '当月' }).click();
  await expectText('333');
  sendLateAnswer();
  // Gives the answer time to be processed; checked at once, the screen would show 333 even if the
  // late 222 were about to replace it.
  await waitForLateAnswer();
  await expectText('333');
  await expect.element(page.getByText('222')).not.toBeInTheDocument();
});

test('the number of new members opens a comparison for yesterday, but not for today', async () => {
  await open();
  await page.getByRole('button', { name: /^发展新会员数/ }).click();
  await expect.element(page.getByText('今日发展新会员数')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '昨日' }).click();
  await page.getByRole('button', { name: /^发展新会员数/ }).click();
  await expectText('昨日发展新会员数');
});

// The amounts are in fen: 1,250,000 is 12,500 yuan, or 1.25万, shown as 1.3万. 1,000,000 is exactly
// 10,000 yuan, which is not more than ten thousand, so it isn't named. The last row keeps the
// large amount to show that a `credit_quota` of 0 is enough to hide the card.
test.each([
  ['names a usable credit of more than ten thousand yuan', 100, 1_250_000, /剩余1\.3万元可用/],
  ['does not name a smaller amount', 100, 1_000_000, /随借随还$/],
  ['is missing without a credit', 0, 1_250_000, null],
])('the finance card %s', async (_, credit_quota, usable_quota_amount, text) => {
  await open({
    answers: {
      'GET /api/finance_account/api/velora/financial_data/month.json': () => ({
        quota: { credit_quota },
      }),
      'GET /cbj/api/retailers/:org/quota.json': () => ({ usable_quota_amount }),
    },
  });
  // Waits until the home is drawn; otherwise a missing card would also pass on an empty screen.
  await expectText('设置门店营业时间');
  const card = page.getByRole('button', { name: /^智慧金融/ });
  if (text) await expect.element(card).toHaveTextContent(text);
  else await expect.element(card).not.toBeInTheDocument();
});

test.each([
  ['android', '2.30.2', '运营PK赛'],
  ['android', '2.30.3', '玩转朋友圈'],
  ['ios', '3.18.1', '运营PK赛'],
  ['ios', '3.19', '玩转朋友圈'],
] as const)('host version %s %s offers %s', async (platform, version, name) => {
  await open({ platform, version });
  await expectText(name);
});

test('users of host version 2.29 are asked to update', async () => {
  await open({ version: '2.29' });
  await expectText(/请使用截屏二维码进行版本安装升级/);
});

test('the first start introduces the new share tasks, without a reminder of running tasks', async () => {
  await AsyncStorage.removeItem(INTRODUCTION_KEY);
  const { requests } = await open();
  await press('知道了');
  await expect.element(page.getByText(/功能全新改版/)).not.toBeInTheDocument();
  expect(await AsyncStorage.getItem(INTRODUCTION_KEY)).toBe('true');
  // The mark is set by now, yet the reminder must wait for the next start; a request for
  // `staff_tasks` would show that it had run.
  expect(requests.filter(({ path }) => path.includes('staff_tasks'))).toEqual([]);
});

test('a link chooses the tab that opens, and a change of tab is reported to the analytics', async () => {
  const report = vi.spyOn(Dudod, 'uploadDudodInfo');
  // If both are set, `state` counts.
  await open({}, { initial_tab: 'STUDY', state: 'MINE' });
  await expectText('证照管理');
  await page.getByRole('tab', { name: '首页' }).click();
  await expectText('业绩放大镜');
  // The comparison is exact: one change of tab gives these two reports, and the opening itself
  // gives none.
  expect(report.mock.calls).toEqual([
    ['switch_super_boss_tab', { to_tab: '首页' }],
    ['pelmor_switch_tab', { interface_name: '首页' }],
  ]);
});

test('a member day that was never set is saved as the first of the month', async () => {
  // The answer lacks `member_day`, so the 1 in the request must come from the app.
  const { requests } = await open({
    answers: {
      'GET /target_compare_configs/:org.json': () => ({ day_type: 'daily', month_type: 'monthly' }),
    },
  });
  await press('对比指标设置');
  await page.getByRole('checkbox', { name: /启用会员日对比/ }).click();
  await press('保存设置');
  const sent = () => requests.find(({ method }) => method === 'PUT')?.body;
  await expect
    .poll(sent)
    .toMatchObject({ target_compare_config: { enable_member_day: true, member_day: 1 } });
});

test('refused settings stay open with the changes', async () => {
  let isRefused = true;
  const { requests } = await open({
    answers: {
      'PUT /target_compare_configs/:org.json': () =>
        isRefused ? { success: false, message: '保存不了' } : { success: true },
    },
  });
  await press('对比指标设置');
  await page.getByText('对比上周同日').click();
  const day = page.getByLabelText('会员日', { exact: true });
  // No month has a 45th day, so the field keeps its value.
  await day.fill('45');
  // The 18 comes from the default answer, as this test replaces just the PUT.
  await expect.element(day).toHaveValue('18');
  // Without this the 8 would be added to the 18.
  await userEvent.clear(day);
  await userEvent.type(day, '8');
  await expect.element(day).toHaveValue('8');
  await press('保存设置');
  await press('确定');
  await expect.element(page.getByRole('radio', { name: '对比上周同日' })).toBeChecked();
  isRefused = false;
  await press('保存设置');
  await expect.element(page.getByText('保存设置')).not.toBeInTheDocument();
  const saved = requests.filter(({ method }) => method === 'PUT');
  // The refused attempt and the accepted one; the second must still carry both changes.
  expect(saved).toHaveLength(2);
  expect(saved[1]!.body).toMatchObject({
    target_compare_config: { day_type: 'weekly', member_day: 8 },
  });
});
