import { loadsList } from '#store/loads.ts';
import { beside } from '#store/slices.ts';
import { company, latestSalesTime, ofDays, ofDistrict, record } from './paths';
import { ShopDataActions } from './shop_data_actions';

const { GuiderPerformanceAction, PromotionBopAction } = ShopDataActions;

const salesPage = company(record, 'guides_sales.json', ({ page, limit, ...asked }) => ({
  ...ofDays(asked),
  page,
  limit,
}));

interface Counted {
  data: { latest_sales_time?: string | null };
}

/** Sales come with the time up to which they are counted. */
export const countedUntil = (type: string) =>
  beside<{ lastSalesTime: string | null }>(type, { lastSalesTime: null }, ({ data }: Counted) => ({
    lastSalesTime: data.latest_sales_time ?? null,
  }));

/** What each guide sold. */
export const guiderSales = loadsList(
  GuiderPerformanceAction,
  'GuiderSales',
  async (asked) => {
    const latest = asked.page === 1 ? latestSalesTime(asked) : {};
    const [{ items, total }, time] = await Promise.all([salesPage(asked), latest]);
    return [items, total, time] as const;
  },
  { done: (answer) => [...answer], ...countedUntil('LOAD_GUIDER_SALES') },
);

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

export const promotionBopSummaryStatistics = loadsList(
  PromotionBopAction,
  'PromotionBopSummaryStatistics',
  promotionPlans,
  { pageSize: 10, clearedBy: PromotionBopAction.resetPromotionBopSummaryStatistics },
);
