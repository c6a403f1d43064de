import type { StorePart } from '#store/create_store.ts';
import { requestWorkers } from '#store/requests.ts';
import { clearedBy, listSlice } from '#store/slices.ts';
import { company, latestSalesTime, ofDays, ofDistrict, record } from './paths';
import type { GuiderSaleRow, PromotionPlan } from './records';
import { ShopDataActions } from './shop_data_actions';

const { GuiderPerformanceAction, PromotionBopAction } = ShopDataActions;

const salesPage = company(record, 'guides_sales.json', ({ page, limit, ...asked }) => ({
  ...ofDays(asked),
  page,
  limit,
}));

/** What each guide sold. */
export const guiderSales = listSlice<
  typeof GuiderPerformanceAction,
  GuiderSaleRow,
  'records',
  { lastSalesTime: string | null }
>(GuiderPerformanceAction, 'GuiderSales', {
  more: { lastSalesTime: null },
  handlers: {
    LOAD_GUIDER_SALES: () => ({ lastSalesTime: null }),
    LOAD_GUIDER_SALES_DONE: (_, { data }) => ({ lastSalesTime: data.latest_sales_time ?? null }),
  },
});

export const guiderSalesPart: StorePart = {
  reducers: { guiderSales },
  listeners: [
    requestWorkers(GuiderPerformanceAction, 'GuiderSales', {
      pageSize: 20,
      async call(asked) {
        const latest = asked.page === 1 ? latestSalesTime(asked) : {};
        const [{ items, total }, time] = await Promise.all([salesPage(asked), latest]);
        return [items, total, time] as const;
      },
      done: (answer) => [...answer],
    }),
  ],
};

/** The promotions of a month, page by page. */
export const promotionPlans = record(
  '/promotion_bops/summary_statistics.json',
  ({ month, page, limit, ...asked }) => ({
    month: month.replaceAll('-', ''),
    page,
    limit,
    ...ofDistrict(asked),
  }),
);

export const promotionBopSummaryStatistics = clearedBy(
  PromotionBopAction.resetPromotionBopSummaryStatistics,
  listSlice<typeof PromotionBopAction, PromotionPlan>(
    PromotionBopAction,
    'PromotionBopSummaryStatistics',
  ),
);

export const promotionPlansPart: StorePart = {
  reducers: { promotionBopSummaryStatistics },
  listeners: [
    requestWorkers(PromotionBopAction, 'PromotionBopSummaryStatistics', {
      pageSize: 10,
      call: promotionPlans,
    }),
  ],
};
