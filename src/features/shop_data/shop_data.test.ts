/*
 * Runs the shop data part of the store against a played host and checks both ends: the paths that
 * actions request and the state that answers leave behind. Tests dispatch an action, poll until
 * its slice has loaded or failed, then compare. Where the order of answers matters, `heldAnswers`
 * keeps them back until the test releases them one by one. Tests without their own answers rely on
 * the data of the played host.
 */
import { expect, test } from 'vitest';
import type { Area } from '#host/backend/area.ts';
import { playHost, waitForLateAnswer } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { shopDataPart } from './shop_data';
import { ShopDataActions } from './shop_data_actions';

/**
 * `ProductSharingTaskAction` and `ProductSharingTasksAction` differ by one letter, so they go by
 * clearer names here: the first loads results by shop and guide, the second the list of
 * activities.
 */
const {
  AppraisalAction,
  CategorySaleAction,
  DailySaleAction,
  GuiderPerformanceAction,
  HotSaleAction,
  MemberManagementAction,
  ProductRelationAction,
  ProductSharingTaskAction: CheckInResultsAction,
  ProductSharingTasksAction: CheckInActivitiesAction,
  PromotionBopAction,
  ReturnBackAction,
  ShopSaleAction,
  SpellGroupAction,
  StaffAction,
  StatisticAction,
  SummaryAction,
} = ShopDataActions;

/**
 * `slice` looks the state up at each call. A slice kept in a variable would stay as it was before
 * the next action.
 */
function open(answers?: Area) {
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shopDataPart);
  return { ...store, requests, slice: (name: string) => store.getState()[name] };
}

/**
 * The joined codes that the entry for all districts carries. They go out as one `district`
 * parameter, with the comma escaped as %2C.
 */
const twoDistricts = { scopeType: 'GLOBAL', districtCode: '3,5' };

// Each row pairs an action with the path it has to request. Codes are escaped, so the slash in
// "S/1" can't split the path: it becomes "S%2F1". If a query names both a shop and districts, the
// shop wins and no district is sent, as in the row for hot sales. The row for member management
// uses a pattern because its query sets no month, so the six digits in the path vary.
test.each([
  [
    ReturnBackAction.loadReturnBacks({ shopCode: 'S/1', categoryCode: 'A#1' }),
    '/super_data/shops/S%2F1/A%231/return_backs.json?limit=50',
  ],
  [
    ReturnBackAction.loadReturnBacks({ ...twoDistricts, categoryCode: 'A01' }),
    '/super_data/global/A01/return_backs.json?limit=50&district=3%2C5',
  ],
  [
    HotSaleAction.loadHotSales({ ...twoDistricts, shopCode: 'S1', categoryCode: 'A01' }),
    '/super_data/global/A01/hot_sales.json?limit=20&shop_codes=S1',
  ],
  [
    StaffAction.searchStaffs({ shopCode: 'S1', keywords: '王 &1' }),
    '/shops/S1/other_staffs_by_keywords.json?keywords=%E7%8E%8B%20%261',
  ],
  [
    PromotionBopAction.loadPromotionBopSummaryStatistics({ month: '2024-05' }),
    '/promotion_bops/summary_statistics.json?month=202405&page=1&limit=10&district=',
  ],
  [
    MemberManagementAction.loadMemberManagement({ shopCode: 'S1', guideId: 7 }),
    /\/super_data\/global\/\d{6}\/customer_management.json\?guider_ids=7&shop_codes=S1$/,
  ],
  [
    AppraisalAction.loadAppraisals({
      appraisalType: 'upgrade',
      startDate: '2024-05-01',
      endDate: '2024-05-31',
    }),
    '/super_data/global/shop_check_upgrade.json?start_date=2024-05-01&end_date=2024-05-31&district=',
  ],
  [
    // "MINE" asks for the user's own figures, of any time and shop.
    SpellGroupAction.loadGroupStatistics({ dateRange: 'MINE', shopCode: 'S1' }),
    '/api/group/my.json',
  ],
  [
    CheckInResultsAction.loadShopProductSharingTask({
      districtId: 3,
      taskId: 8,
      // Not sent, because the activity 8 has its own month.
      month: '2024-05-01',
    }),
    '/api/group_buying/shop_product_sharing_task_assessments/statistics?district_id=3&publishing_id=8',
  ],
])('%o requests %s', async (action, path) => {
  const { dispatch, requests } = open();
  dispatch(action);
  // There is no request yet right after the dispatch, so the optional access gives undefined and
  // the poll tries again.
  await expect.poll(() => requests[0]?.path).toMatch(path);
});

test('sales statistics are only requested for a month or a week', async () => {
  const { dispatch, requests, slice } = open();
  dispatch(StatisticAction.loadStatistics({ shopCode: 'S001', dateRange: 'CUSTOM' }));
  // The error is awaited first. An empty list of requests would prove nothing before the action
  // has been handled.
  await expect.poll(() => slice('statistics').error).toBe('请选择日期范围');
  expect(requests).toEqual([]);
});

/** Holds back the answers of a path. `release.S001(answer)` answers the request whose parameter `key` is "S001". */
function heldAnswers(path: `GET /${string}`, key: string) {
  // Filled as requests arrive, so a test has to wait for a key before it calls its function. Two
  // requests with the same value would share a key, and the later one would take the place of the
  // earlier.
  const release: Record<string, (answer: unknown) => void> = {};
  const answers: Area = {
    [path]: ({ params, query }) =>
      new Promise((answer) => {
        // The value may be a part of the path, like `:shop`, or a query parameter, like
        // `end_date`; the path is tried first.
        release[String(params[key] ?? query[key])] = answer;
      }),
  };
  return { answers, release };
}

test("a late answer for another shop doesn't replace the current shop's figures", async () => {
  const { answers, release } = heldAnswers(
    'GET /super_data/shops/:shop/:month/summary.json',
    'shop',
  );
  const { dispatch, slice } = open(answers);
  dispatch(SummaryAction.loadSummary({ shopCode: 'S001' }));
  dispatch(SummaryAction.loadSummary({ shopCode: 'S002' }));
  // Both requests must be under way before either is answered, or the answers couldn't arrive in
  // reverse order.
  await expect.poll(() => Object.keys(release)).toEqual(['S001', 'S002']);
  release.S002!({ plan_sales: 2, progress: { sales: 0.5 } });
  await expect.poll(() => slice('summary').loaded).toBe(true);
  release.S001!({ plan_sales: 1 });
  // Gives the answer for S001 time to reach the store. Without this wait, the check would pass
  // even if that answer replaced the figures a moment later.
  await waitForLateAnswer();
  // The parts of `progress` that the answer leaves out are filled with null, so screens find the
  // same fields in each case.
  expect(slice('summary')).toMatchObject({
    request: { shopCode: 'S002' },
    data: { plan_sales: 2, progress: { sales: 0.5, gross_profit: null, new_customer: null } },
  });
});

// Two slices are involved: `statistics` follows the latest request, while `monthStatistics` takes
// the current month's answer even when a later request has overtaken it.
test("the month's conclusions arrive even if another period is loaded meanwhile", async () => {
  // Both requests are for the same shop, so the end date tells them apart.
  const { answers, release } = heldAnswers(
    'GET /super_data/shops/:shop/statistics.json',
    'end_date',
  );
  const { dispatch, slice } = open(answers);
  const load = (dateRange: string) =>
    dispatch(StatisticAction.loadStatistics({ shopCode: 'S001', dateRange }));
  load('CURRENT_MONTH');
  load('LAST_MONTH');
  await expect.poll(() => Object.keys(release).length).toBe(2);
  // The keys are end dates, and in sorted order the earlier month comes first.
  const [lastMonth, thisMonth] = Object.keys(release).sort();
  release[lastMonth!]!({ total_sales: 1 });
  await expect.poll(() => slice('statistics').loaded).toBe(true);
  release[thisMonth!]!({ total_sales: 2, conclusions: ['补货'] });
  await expect.poll(() => slice('monthStatistics').data?.conclusions).toEqual(['补货']);
  // The late answer had a total of 2, so the 1 shows that it didn't touch `statistics`. The answer
  // for last month has no conclusions, which reads as an empty list.
  expect(slice('statistics').data).toMatchObject({ total_sales: 1, conclusions: [] });
});

// The time depends on the district and shop, not on the period. It's checked straight after each
// dispatch, because a later check could see the time of a new answer.
test('the time of the last sale stays while another month loads, but not for another shop', async () => {
  const { dispatch, slice } = open();
  const load = (shopCode: string, startDate: string) =>
    dispatch(GuiderPerformanceAction.loadGuiderSales({ shopCode, startDate, endDate: startDate }));
  const time = () => slice('guiderSales').lastSalesTime;
  load('S001', '2024-05-01');
  await expect.poll(time).toBeTruthy();
  load('S001', '2024-04-01');
  expect(time()).toBeTruthy();
  load('S002', '2024-04-01');
  expect(time()).toBeNull();
});

test('the sales by day, by shop and by category have the same total', async () => {
  const { dispatch, slice } = open();
  const query = { scopeType: 'GLOBAL', districtCode: 1, dateRange: 'LAST_MONTH' };
  dispatch(DailySaleAction.loadDailySales({ ...query, source: 'sales' }));
  dispatch(ShopSaleAction.loadShopSales({ ...query, source: 'sales' }));
  dispatch(CategorySaleAction.loadCategorySales({ ...query, categoryType: 1 }));
  dispatch(StatisticAction.loadStatistics(query));
  const names = ['dailySales', 'shopSales', 'categorySales', 'statistics'];
  // The four loads finish in any order, so the totals are compared once each slice has its
  // figures.
  await expect.poll(() => names.map((name) => slice(name).loaded)).toEqual(names.map(() => true));
  const total = slice('statistics').data.total_sales;
  const sum = (name: string, field: string) =>
    slice(name).records.reduce((all: number, row: any) => all + row[field], 0);
  // Without this, four empty answers would agree on 0 and the test would pass.
  expect(total).toBeGreaterThan(0);
  // By default the sums may differ by less than 0.005, which absorbs floating-point errors. With 0
  // digits, as for the categories below, the limit is 0.5.
  expect(sum('dailySales', 'amount')).toBeCloseTo(total);
  expect(sum('shopSales', 'total_sales')).toBeCloseTo(total);
  // The amount of each category is rounded.
  expect(sum('categorySales', 'amount')).toBeCloseTo(total, 0);
});

test('the sales of each day come with its weather', async () => {
  const { dispatch, slice } = open();
  const query = { scopeType: 'GLOBAL', districtCode: 1, dateRange: 'LAST_MONTH' };
  dispatch(DailySaleAction.loadDailySales({ ...query, source: 'sales' }));
  await expect.poll(() => slice('dailySales').loaded).toBe(true);
  // The last record is checked, so the weather has to reach the end of the range and not just its
  // first days.
  expect(slice('dailySales').records.at(-1)).toMatchObject({ weather: expect.any(String) });
});

/**
 * Answers any month with the given rows and returns the records as the slice holds them, after
 * sorting and with the computed rates.
 */
async function loadShopSales(rows: object[]) {
  const { dispatch, slice } = open({
    'GET /super_data/global/:month/shops_sales.json': () => rows,
  });
  dispatch(ShopSaleAction.loadShopSales({ dateRange: 'CURRENT_MONTH', source: 'sales' }));
  await expect.poll(() => slice('shopSales').loaded).toBe(true);
  return slice('shopSales').records;
}

test('shops without a score come first, and the others follow from the highest score to the lowest', async () => {
  const shops = await loadShopSales([
    { shop_name: '甲', score: 1 },
    { shop_name: '乙', score: 3 },
    { shop_name: '丙' },
    { shop_name: '丁', score: 3 },
  ]);
  // 乙 and 丁 both score 3 and keep the order of the answer.
  expect(shops.map((shop: any) => shop.shop_name)).toEqual(['丙', '乙', '丁', '甲']);
});

test('sales have grown by a quarter from 4 to 5, and by an unknown rate from 0', async () => {
  const shops = await loadShopSales([{ total_sales: 5, sales_mom: 4, sales_yoy: 0 }]);
  // 5 / 4 - 1 = 0.25. Growth from 0 would need a division by 0, so the rate is null, not infinite.
  expect(shops).toMatchObject([{ hb_sales_rate: 0.25, tb_sales_rate: null }]);
});

test('an unknown barcode shows a message with the barcode', async () => {
  const { dispatch, slice } = open();
  dispatch(ProductRelationAction.loadProductRelation({ shopCode: 'S001', barcode: '123' }));
  await expect.poll(() => slice('productRelation').error).toBe('查询不到条码为123的商品');
});

// Results by shop and results by guide have separate slices, although the same group of actions
// loads both. If they shared the page number, loading guides between pages 2 and 3 would disturb
// the paging of the shops.
test("loading a shop's guides keeps the loaded pages of the shops", async () => {
  const rows = Array.from({ length: 25 }, (_, i) => ({ shop_id: i + 1 }));
  const answerPage = ({ query }: { query: Record<string, string> }) => {
    // Pages count from 1 and hold 10 rows: page 3 has the end 30, and the slice from 20 to 30
    // yields the last 5 of the 25 rows.
    const end = Number(query['page[index]']) * 10;
    return { items: rows.slice(end - 10, end), total: rows.length };
  };
  const { dispatch, slice } = open({
    'GET /api/group_buying/shop_product_sharing_task_assessments': answerPage,
  });
  const query = { districtId: 1, month: '2024-05-01', uncompletedOnly: false };
  const loadPage = (page: number) =>
    dispatch(CheckInResultsAction.loadMoreShopProductSharingTask({ ...query, page }));
  const count = () => slice('shopProductSharingTask').records.length;
  dispatch(CheckInResultsAction.loadShopProductSharingTask(query));
  await expect.poll(count).toBe(10);
  loadPage(2);
  await expect.poll(count).toBe(20);
  dispatch(
    CheckInResultsAction.loadShopGuiderProductSharingTask({
      shopCode: 101,
      month: '2024-05-01',
    }),
  );
  await expect.poll(() => slice('shopGuiderProductSharingTask').loaded).toBe(true);
  // Still the second page of the shops, so the third can be appended: 20 + 5 = 25.
  expect(slice('shopProductSharingTask').page).toBe(2);
  loadPage(3);
  await expect.poll(count).toBe(25);
  // The statistics came with the first page.
  expect(slice('shopProductSharingTask').statisticData).toBeTruthy();
});

test('a loaded month starts with "all activities" or "no activity", and a chosen activity knows its neighbours', async () => {
  // The handler returns the current value, so emptying the list later changes what the second
  // month gets.
  let answer = [{ id: 8, name: '海报' }];
  const { dispatch, slice } = open({
    'GET /api/group_buying/product_sharing_task_publishings': () => answer,
  });
  const load = (month: string) =>
    dispatch(CheckInActivitiesAction.loadProductSharingTasks({ month }));
  load('2024-05-01');
  await expect.poll(() => slice('productSharingTasks').currentTask?.name).toBe('全部活动');
  // The activity comes from the answer, not from the store, so its place in the list is found
  // without relying on the same object. The entry for all activities stands before it, and as the
  // only activity it has no next one.
  dispatch(CheckInActivitiesAction.setCurrentTask(answer[0]!));
  expect(slice('productSharingTasks')).toMatchObject({
    currentTask: { id: 8 },
    previousTask: { name: '全部活动' },
    nextTask: undefined,
  });
  answer = [];
  load('2024-06-01');
  // The activity chosen in May doesn't carry over: an empty month replaces it with an entry that
  // says there is none.
  await expect.poll(() => slice('productSharingTasks').currentTask?.name).toBe('无打卡活动');
});
