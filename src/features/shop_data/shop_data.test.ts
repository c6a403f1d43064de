import { expect, test } from 'vitest';
import type { Area } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { shopDataPart } from './shop_data';
import { ShopDataActions } from './shop_data_actions';

const {
  AppraisalAction,
  CategorySaleAction,
  DailySaleAction,
  HotSaleAction,
  MemberManagementAction,
  ProductRelationAction,
  ProductSharingTaskAction,
  ProductSharingTasksAction,
  PromotionBopAction,
  ReturnBackAction,
  ShopSaleAction,
  SpellGroupAction,
  StaffAction,
  StatisticAction,
  SummaryAction,
} = ShopDataActions;

function open(answers?: Area) {
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shopDataPart);
  return { ...store, requests, slice: (name: string) => store.getState()[name] };
}

const district = { scopeType: 'GLOBAL', districtCode: '3,5' };

test.each([
  [
    ReturnBackAction.loadReturnBacks({ shopCode: 'S/1', categoryCode: 'A#1' }),
    '/super_data/shops/S%2F1/A%231/return_backs.json?limit=50',
  ],
  [
    ReturnBackAction.loadReturnBacks({ ...district, categoryCode: 'A01' }),
    '/super_data/global/A01/return_backs.json?limit=50&district=3%2C5',
  ],
  [
    HotSaleAction.loadHotSales({ ...district, shopCode: 'S1', categoryCode: 'A01' }),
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
    SpellGroupAction.loadGroupStatistics({ dateRange: 'MINE', shopCode: 'S1' }),
    '/api/group/my.json',
  ],
  [
    ProductSharingTaskAction.loadShopProductSharingTask({
      districtId: 3,
      taskId: 8,
      month: '2024-05-01',
    }),
    '/api/group_buying/shop_product_sharing_task_assessments/statistics?district_id=3&publishing_id=8',
  ],
])('%o asks for %s', async (action, path) => {
  const { dispatch, requests } = open();
  dispatch(action);
  await expect.poll(() => requests[0]?.path).toMatch(path);
});

test('a range without days asks for nothing', async () => {
  const { dispatch, requests, slice } = open();
  dispatch(StatisticAction.loadStatistics({ shopCode: 'S001', dateRange: 'CUSTOM' }));
  await expect.poll(() => slice('statistics').error).toBe('请选择日期范围');
  expect(requests).toEqual([]);
});

/** Answers that the test releases by a part of their path. */
function held(path: `GET /${string}`, key: string) {
  const waiting: Record<string, (answer: unknown) => void> = {};
  const answers: Area = {
    [path]: ({ params, query }) =>
      new Promise((answer) => {
        waiting[String(params[key] ?? query[key])] = answer;
      }),
  };
  return { answers, waiting };
}

test("another shop's late figures never come under the present one's", async () => {
  const { answers, waiting } = held('GET /super_data/shops/:shop/:month/summary.json', 'shop');
  const { dispatch, slice } = open(answers);
  dispatch(SummaryAction.loadSummary({ shopCode: 'S001' }));
  dispatch(SummaryAction.loadSummary({ shopCode: 'S002' }));
  await expect.poll(() => Object.keys(waiting)).toEqual(['S001', 'S002']);
  waiting.S002!({ plan_sales: 2, progress: { sales: 0.5 } });
  await expect.poll(() => slice('summary').loaded).toBe(true);
  waiting.S001!({ plan_sales: 1 });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(slice('summary')).toMatchObject({
    request: { shopCode: 'S002' },
    data: { plan_sales: 2, progress: { sales: 0.5, gross_profit: null, new_customer: null } },
  });
});

test("the month's conclusions come even when another period is asked for meanwhile", async () => {
  const { answers, waiting } = held('GET /super_data/shops/:shop/statistics.json', 'end_date');
  const { dispatch, slice } = open(answers);
  const ask = (dateRange: string) =>
    dispatch(StatisticAction.loadStatistics({ shopCode: 'S001', dateRange }));
  ask('CURRENT_MONTH');
  ask('LAST_MONTH');
  await expect.poll(() => Object.keys(waiting).length).toBe(2);
  const [thisMonth, lastMonth] = Object.keys(waiting).sort().reverse();
  waiting[lastMonth!]!({ total_sales: 1 });
  await expect.poll(() => slice('statistics').loaded).toBe(true);
  waiting[thisMonth!]!({ total_sales: 2, conclusions: ['补货'] });
  await expect.poll(() => slice('monthStatistics').data?.conclusions).toEqual(['补货']);
  expect(slice('statistics').data).toMatchObject({ total_sales: 1, conclusions: [] });
});

test('shops add up to their district, days to the month, and categories to both', async () => {
  const { dispatch, slice } = open();
  const asked = { scopeType: 'GLOBAL', districtCode: 1, dateRange: 'LAST_MONTH' };
  dispatch(DailySaleAction.loadDailySales({ ...asked, source: 'sales' }));
  dispatch(ShopSaleAction.loadShopSales({ ...asked, source: 'sales' }));
  dispatch(CategorySaleAction.loadCategorySales({ ...asked, categoryType: 1 }));
  dispatch(StatisticAction.loadStatistics(asked));
  const names = ['dailySales', 'shopSales', 'categorySales', 'statistics'];
  await expect.poll(() => names.map((name) => slice(name).loaded)).toEqual(names.map(() => true));
  const total = slice('statistics').data.total_sales;
  const sum = (name: string, field: string) =>
    slice(name).records.reduce((all: number, row: any) => all + row[field], 0);
  expect(total).toBeGreaterThan(0);
  expect(sum('dailySales', 'amount')).toBeCloseTo(total);
  expect(sum('shopSales', 'total_sales')).toBeCloseTo(total);
  expect(sum('categorySales', 'amount')).toBeCloseTo(total, 0);
  expect(slice('dailySales').records.at(-1)).toMatchObject({ weather: expect.any(String) });
});

test('rows come highest first, those without the figure before all others', async () => {
  const row = (shop_name: string, score?: number) => ({
    shop_name,
    score,
    total_sales: 5,
    sales_mom: 4,
    sales_yoy: 0,
  });
  const { dispatch, slice } = open({
    'GET /super_data/global/:month/shops_sales.json': () => [
      row('甲', 1),
      row('乙', 3),
      row('丙'),
      row('丁', 3),
    ],
  });
  dispatch(ShopSaleAction.loadShopSales({ dateRange: 'CURRENT_MONTH', source: 'sales' }));
  await expect.poll(() => slice('shopSales').loaded).toBe(true);
  const { records } = slice('shopSales');
  expect(records.map((one: any) => one.shop_name)).toEqual(['丙', '乙', '丁', '甲']);
  expect(records[0]).toMatchObject({ hb_sales_rate: 0.25, tb_sales_rate: null });
});

test('a barcode that nobody knows is said to be so', async () => {
  const { dispatch, slice } = open();
  dispatch(ProductRelationAction.loadProductRelation({ shopCode: 'S001', barcode: '123' }));
  await expect.poll(() => slice('productRelation').error).toBe('查询不到条码为123的商品');
});

test("a shop's guides leave the pages of the shops as they are", async () => {
  const rows = Array.from({ length: 25 }, (_, i) => ({ shop_id: i + 1 }));
  const page = ({ query }: { query: Record<string, string> }) => {
    const end = Number(query['page[index]']) * 10;
    return { items: rows.slice(end - 10, end), total: rows.length };
  };
  const { dispatch, slice } = open({
    'GET /api/group_buying/shop_product_sharing_task_assessments': page,
  });
  const asked = { districtId: 1, month: '2024-05-01', uncompletedOnly: false };
  const more = (page: number) =>
    dispatch(ProductSharingTaskAction.loadMoreShopProductSharingTask({ ...asked, page }));
  const count = () => slice('shopProductSharingTask').records.length;
  dispatch(ProductSharingTaskAction.loadShopProductSharingTask(asked));
  await expect.poll(count).toBe(10);
  more(2);
  await expect.poll(count).toBe(20);
  dispatch(
    ProductSharingTaskAction.loadShopGuiderProductSharingTask({
      shopCode: 101,
      month: '2024-05-01',
    }),
  );
  await expect.poll(() => slice('shopGuiderProductSharingTask').loaded).toBe(true);
  more(slice('shopProductSharingTask').page + 1);
  await expect.poll(count).toBe(25);
  expect(slice('shopProductSharingTask').statisticData).toBeTruthy();
});

test('all activities of the month are chosen first, or none', async () => {
  let answer = [{ id: 8, name: '海报' }];
  const { dispatch, slice } = open({
    'GET /api/group_buying/product_sharing_task_publishings': () => answer,
  });
  const ask = (month: string) =>
    dispatch(ProductSharingTasksAction.loadProductSharingTasks({ month }));
  ask('2024-05-01');
  await expect.poll(() => slice('productSharingTasks').currentTask?.name).toBe('全部活动');
  dispatch(ProductSharingTasksAction.setCurrentTask(answer[0]!));
  expect(slice('productSharingTasks')).toMatchObject({
    currentTask: { id: 8 },
    previousTask: { id: null },
    nextTask: undefined,
  });
  answer = [];
  ask('2024-06-01');
  await expect.poll(() => slice('productSharingTasks').currentTask?.name).toBe('无打卡活动');
});
