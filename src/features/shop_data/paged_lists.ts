import type { Paging } from '#shell/common/page.ts';
import { page, pageOrNone, type Shape } from '#store/answer.ts';
import { loadsList } from '#store/loads.ts';
import { extraFields } from '#store/slices.ts';
import { company, get, latestSalesTime, ofDays, ofDistrict } from './paths';
import { guideSale } from './people_records';
import { promotionPlan } from './promotion_records';
import type { DaysQuery, PlansQuery } from './queries';
import type { LatestSalesTime } from './records';
import { ShopDataActions } from './shop_data_actions';

const { GuiderPerformanceAction, PromotionBopAction } = ShopDataActions;

const salesPage = company(
  pageOrNone(guideSale),
  'guides_sales.json',
  ({ page, limit, ...query }: DaysQuery & Paging) => ({ ...ofDays(query), page, limit }),
);

/** Adds the time of the last sale to the slice of the action `type`. */
export const withLastSalesTime = (type: string) =>
  extraFields<{ lastSalesTime: string | null }>(
    type,
    { lastSalesTime: null },
    ({ data }: { data: Partial<LatestSalesTime> }) => ({
      lastSalesTime: data.latest_sales_time ?? null,
    }),
  );

/** The sales of each guide. The first page also brings the time of the last sale. */
export const guiderSales = loadsList(
  GuiderPerformanceAction,
  'GuiderSales',
  async (query) => {
    const [{ records, total }, lastSale] = await Promise.all([
      salesPage(query),
      query.page === 1 ? latestSalesTime(query) : {},
    ]);
    return [records, total, lastSale] as const;
  },
  { done: (answer) => [...answer], ...withLastSalesTime('LOAD_GUIDER_SALES') },
);

/** The promotions of a month, page by page. */
export const promotionPlans = <Row>(row: Shape<Row>) =>
  get(
    page(row),
    '/promotion_bops/summary_statistics.json',
    ({ month, page, limit, ...query }: PlansQuery & Paging) => ({
      month: month.replaceAll('-', ''),
      page,
      limit,
      ...ofDistrict(query),
    }),
  );

export const promotionBopSummaryStatistics = loadsList(
  PromotionBopAction,
  'PromotionBopSummaryStatistics',
  promotionPlans(promotionPlan),
  { pageSize: 10, clearedBy: PromotionBopAction.resetPromotionBopSummaryStatistics },
);
