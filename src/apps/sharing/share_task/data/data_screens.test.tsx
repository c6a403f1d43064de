/*
 * Plays the data screens of the mini app in a browser against a played host and checks the
 * figures, filters and orders they show. Most tests open the home screen with `openHome`, press
 * their way to a screen, and then compare the text drawn there or the query of the last matching
 * request. Where the figures matter, a test passes its own `answers`, keyed by method and path;
 * the rest comes from the host. Requests follow a press with a delay, so queries are polled
 * instead of read once. The last test draws the overview cards alone.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '#components/testing.tsx';
import { type Call, paged, refuse } from '#host/backend/area.ts';
import { expectText, type HostSettings, openMiniApp, playHost, press } from '#host/testing.tsx';
import { OverviewCards } from './OverviewCards';

const share = '/api/vireon/:org/share' as const;

/**
 * The host is started before the app is opened, so that the first requests already find their
 * answers. Waiting for 任务数据 lets a test press that entry at once.
 */
async function openHome(hostSettings?: HostSettings) {
  const host = playHost(hostSettings);
  await openMiniApp('ShareTaskApp');
  await expectText('任务数据');
  /** The query of the last request to a path. */
  const lastQuery = (path: string) => {
    // The slash in front keeps longer names out: `tasks/statistics_by_shop` does not match
    // `staff_tasks/statistics_by_shop.json`. The ending `.json` leaves out the spreadsheets, which
    // end in `.xls`.
    const last = host.requests.findLast((request) => request.path.includes(`/${path}.json`));
    // Without a matching request the result is an empty object, so a poll sees `undefined` and
    // tries again.
    return Object.fromEntries(new URLSearchParams(last?.path.split('?')[1]));
  };
  return { ...host, lastQuery };
}

/**
 * Opens the picker by the choice it shows now, then takes another one. `exact` is needed because a
 * name otherwise matches as a part of a longer one.
 */
const choose = async (present: string, next: string) => {
  await press(present);
  await page.getByRole('radio', { name: next, exact: true }).click();
};

test('a screen shows the figures of its own shop and month, whatever other screens have loaded', async () => {
  // Shop 2 has 200 and shop 1 has 100, so the text 200人 shows whose figures are on the screen.
  const shops = [1, 2].map((id) => ({ shop: { id, name: `${id}号店` }, shared_num: id * 100 }));
  // The number of people stands for the month: 7005 for May.
  const monthOf = ({ query }: Call) => Number(query.start_date?.slice(5, 7));
  // `month()` counts from 0, while the digits cut out of `start_date` count from 1, hence the 1
  // added here. In January the line below gives 7012, as the month is subtracted before it is
  // read.
  const thisMonth = `${7000 + dayjs().month() + 1}人`;
  const lastMonth = `${7000 + dayjs().subtract(1, 'month').month() + 1}人`;
  await openHome({
    answers: {
      [`GET ${share}/staff_tasks/statistics.json`]: (call: Call) => ({
        task_count: 1,
        shared_num: 7000 + monthOf(call),
      }),
      [`GET ${share}/staff_tasks/statistics_by_shop.json`]: ({ query }: Call) =>
        query.with_ranking ? shops : paged(shops, query),
      [`GET ${share}/staff_tasks/ranking_by_month.json`]: () => ({ current_month: { index: 2 } }),
    },
  });
  await press('任务数据');
  await expectText(thisMonth);
  await press('2号店的导购数据');
  await expectText('200人');
  await press('去看看其他门店执行数据>>');
  await expectText('门店执行排名');
  await press('返回');
  // The ranking asks for shop figures too. Its answer must not replace those of shop 2 on the
  // screen beneath.
  await expectText('200人');
  await choose('切换门店', '全部门店');
  // A tab of this name can be on several open screens; `last()` takes the one latest in the
  // document.
  await page.getByRole('tab', { name: '上月' }).last().click();
  await expectText(lastMonth);
  await press('返回');
  // The shop and the month chosen on the inner screen must not change the first screen.
  await expectText(thisMonth);
});

test('a spreadsheet has the filters of its screen, and a failure to send it is shown', async () => {
  // Sharing is refused, so one press gives both things to check: the message on the screen and the
  // recorded call with the link of the file.
  const { calls, lastQuery } = await openHome({
    functions: { shareToWeChat: () => Promise.reject('微信未安装') },
  });
  await press('任务数据');
  await page.getByText('需执行任务数').click();
  await page.getByRole('checkbox', { name: '展开到门店' }).click();
  await choose('全部门店', '临平店');
  // The button is named after the present order, and reverses it.
  await press('员工执行率，升序');
  const path = 'tasks/statistics_by_shop';
  // Waits until the request with the new order is out. The filters read next would otherwise be
  // those from before the press.
  await expect.poll(() => lastQuery(path)['sort[share_ratio]']).toBe('desc');
  // The spreadsheet is expected to hold all rows, so the paging parameters are taken out before
  // the comparison. `page` is renamed because the imported browser page has that name.
  const { page: _, limit, pagination, ...filters } = lastQuery(path);
  const sendSpreadsheet = async () => {
    // The message of an earlier attempt may still be on the screen. The growing number of calls
    // proves that this press sent a spreadsheet of its own.
    const count = calls.length;
    await page.getByRole('button', { name: '下载更多指标纬度数据' }).last().click();
    await expectText('微信未安装');
    await expect.poll(() => calls.length).toBe(count + 1);
    const [, { url, ...file }] = calls.at(-1) as [name: string, file: any];
    const { pathname, searchParams } = new URL(url);
    return { file, path: pathname, query: Object.fromEntries(searchParams) };
  };
  const splitByShop = await sendSpreadsheet();
  expect(splitByShop.file).toMatchObject({ title: '执行详情.xls', fileExtension: 'xls' });
  expect(splitByShop.path).toMatch(/\/share\/tasks\/statistics_by_shop\.xls$/);
  // `toEqual` also fails on additional parameters, so a page number left in the link would be
  // noticed.
  expect(splitByShop.query).toEqual({ ...filters, spread: 'true' });
  // Without this check the comparison above would also pass if the shop filter were missing on
  // both sides.
  expect(filters.shop_id).toBeTruthy();

  // The shop filter only applies while the figures are split by shop.
  await page.getByRole('checkbox', { name: '展开到门店' }).click();
  const notSplit = await sendSpreadsheet();
  expect(notSplit.path).toMatch(/\/share\/tasks\/statistics\.xls$/);
  expect(notSplit.query).not.toHaveProperty('shop_id');
});

test('each column keeps its direction, and the one pressed last orders the rows', async () => {
  const { lastQuery } = await openHome();
  const sortParameters = () => {
    const query = lastQuery('reward_statistics_by_staff');
    // The whole list of sort parameters is compared, so a second one, left over from another
    // column, fails the test.
    return Object.entries(query).filter(([name]) => name.startsWith('sort'));
  };
  await press('奖励数据');
  await page
    .getByLabelText(/的导购奖励$/)
    .first()
    .click();
  await expect.poll(sortParameters).toEqual([['sort[completed_platform_task_count]', 'desc']]);
  await press('获得奖励任务数，降序');
  await expect.poll(sortParameters).toEqual([['sort[completed_platform_task_count]', 'asc']]);
  await press('总奖励金额(元)，升序');
  await expect.poll(sortParameters).toEqual([['sort[total_amount]', 'desc']]);
  // The first column was turned to ascending before the amount took over. Its button still says
  // so, although the query no longer sorts by it.
  await expect.element(page.getByLabelText('获得奖励任务数，升序')).toBeVisible();
});

test('a row tells whose figures it holds, even if a phone number or a shop is missing', async () => {
  // The row without a shop has to stay first, as the answer for the id -1 takes it with `slice(0,
  // 1)`. Its 70 is the figure expected at the end.
  const shops = [
    { shop: null, shared_num: 70, total_staffs_num: 1 },
    { shop: { id: 1, name: '1号店' } },
  ];
  const { lastQuery } = await openHome({
    answers: {
      // The id -1 stands for the staff without a shop, "商户后台".
      [`GET ${share}/staff_tasks/statistics_by_shop.json`]: ({ query }: Call) =>
        paged(query.shop_id === '-1' ? shops.slice(0, 1) : shops, query),
      // This guide has no phone number, and the name must be shown all the same.
      [`GET ${share}/staff_tasks/statistics_by_staff.json`]: ({ query }: Call) =>
        paged([{ staff: { id: 1, name: '王芳' } }], query),
    },
  });
  await press('任务数据');
  await expectText('商户后台');
  await press('1号店的导购数据');
  await choose('切换门店', '商户后台');
  await expect.poll(() => lastQuery('statistics_by_staff').shop_id).toBe('-1');
  await expectText('70人');
  await expectText('王芳');
});

test('the column titles stay visible far down in the list', async () => {
  const guides = Array.from({ length: 30 }, (_, id) => ({ staff: { id, name: `导${id}` } }));
  const { lastQuery } = await openHome({
    answers: {
      [`GET ${share}/staff_tasks/statistics_by_staff.json`]: ({ query }: Call) =>
        paged(guides, query),
    },
  });
  await press('任务数据');
  await press('临平店的导购数据');
  // Each poll scrolls the last drawn row into view, which makes the list load and draw more, and
  // returns the number of rows. Polling thus repeats the scrolling until all 30 are there.
  const scrollDown = () => {
    const rows = page.getByText(/^导\d+$/).elements();
    rows.at(-1)?.scrollIntoView();
    return rows.length;
  };
  await expect.poll(scrollDown).toBe(30);
  const title = page.getByRole('button', { name: '员工执行率，升序' }).last();
  await expect.element(title).toBeInViewport();
  // The press shows that the title still works as a button at this depth and is not just drawn.
  await title.click();
  await expect.poll(() => lastQuery('statistics_by_staff')['sort[share_ratio]']).toBe('desc');
});

test('pulling down renews all figures of a shop, even after the next page failed to load', async () => {
  // The answers read `day` when a request comes in, so raising it to 2 changes the later answers:
  // 100 becomes 200, and the guide "1-0" becomes "2-0".
  let day = 1;
  const guides = () =>
    Array.from({ length: 30 }, (_, id) => ({ staff: { id, name: `${day}-${id}` } }));
  await openHome({
    answers: {
      [`GET ${share}/staff_tasks/statistics_by_shop.json`]: ({ query }: Call) =>
        paged([{ shop: { id: 1, name: '1号店' }, shared_num: day * 100 }], query),
      [`GET ${share}/staff_tasks/statistics_by_staff.json`]: ({ query }: Call) =>
        query.page === '1' ? paged(guides(), query) : refuse(500, '统计中'),
    },
  });
  await press('任务数据');
  await press('1号店的导购数据');
  await expectText('100人');
  await expect.element(page.getByText('加载失败')).toBeInTheDocument();
  day = 2;
  // A wheel turned upwards stands for the pull. The event starts at a text and must bubble to
  // reach a listener on an element around it.
  const pull = new WheelEvent('wheel', { deltaY: -300, bubbles: true });
  page.getByText('100人').element().dispatchEvent(pull);
  await expectText('200人');
  await expect.element(page.getByText('2-0', { exact: true })).toBeInTheDocument();
});

test('figures are shown for staff who have shared the task, even if the figures are 0, and “-” for the others', async () => {
  // The amount is in fen: 129950 is shown as 1299.5 yuan. Amounts that are missing for staff who
  // have shared become 0.0.
  const rows = [
    { staff: { name: '欧阳小妹', phone: '13800000001' }, shared: true, shared_num: 0 },
    { staff: { name: '王芳', shop: { name: '临平店' } }, shared: false },
    { staff: { name: '李静' }, shared: true, shared_num: 3, total_ordered_amount: 129_950 },
  ];
  const { lastQuery } = await openHome({
    answers: {
      [`GET ${share}/tasks/statistics_by_staff.json`]: ({ query }: Call) => paged(rows, query),
    },
  });
  // "12/30" on a task opens the list of its staff.
  await page
    .getByText(/^\d+\/\d+$/)
    .first()
    .click();
  await expectText('欧阳小...');
  const cells = page.getByText(/^(.分享|-|[\d.,]+)$/).elements();
  // Three rows of four cells make 12. The pattern can also match texts elsewhere on the page, so
  // the last 12 are taken.
  expect(cells.slice(-12).map(({ textContent }) => textContent)).toEqual([
    ...['已分享', '0', '0.0', '0.0'],
    ...['未分享', '-', '-', '-'],
    ...['已分享', '3', '1299.5', '0.0'],
  ]);
  await choose('全部门店', '商户后台');
  await expect.poll(() => lastQuery('tasks/statistics_by_staff').shop_id).toBe('-1');
  await press('全部分享状态');
  await press('未分享');
  await expect.poll(() => lastQuery('tasks/statistics_by_staff').shared).toBe('false');
});

// 9 of 10 is exactly 90% and already counts as the highest level. With no staff at all the rate
// must be 0%, not the result of a division by 0.
test.each([
  [9, 10, '90.0%', '执行力强'],
  // The level depends on the exact rate, 89.96%.
  [8996, 10_000, '90.0%', '执行力尚可'],
  [10, 10, '100%', '执行力强'],
  [0, 0, '0%', '执行力不足'],
])('%i of %i staff shared: %s, %s', async (shared_staffs_num, total_staffs_num, rate, level) => {
  const result = { shared_staffs_num, total_staffs_num };
  drawScenes([{ key: 'cards', screen: () => <OverviewCards result={result} source="" /> }]);
  await expectText(level);
  await expect.element(page.getByText(rate, { exact: true }).first()).toBeVisible();
});
