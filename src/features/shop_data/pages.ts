/*
 * Loads two lists page by page: the sales of guides and the promotions of a month. The sales
 * combine a page of rows with the time of the last sale, which comes from a request of its own and
 * is kept as an extra field. The promotions need one request, which takes the month without
 * hyphens: "2024-05" is sent as "202405".
 */
import type { Paging } from '#shell/common/page.ts';
import { page, pageOrNone, type Shape } from '#store/answer.ts';
import { loadsList } from '#store/loads.ts';
import { extraFields } from '#store/slices.ts';
import { company, get, latestSalesTime, ofDays, ofDistrict } from './paths';
import { guideSale } from './people_records';
import { promotionPlan } from './promotion_records';
import type { DaysQuery, PlansQuery } from './queries';
import { ShopDataActions } from './shop_data_actions';

const { GuiderPerformanceAction, PromotionBopAction } = ShopDataActions;

const salesPage = company(
  pageOrNone(guideSale),
  'guides_sales.json',
  ({ page, limit, ...asked }: DaysQuery & Paging) => ({ ...ofDays(asked), page, limit }),
);

/**
 * The time may be null or absent, and both end up as null in the slice. `data` itself has to be
 * there, because it is read without a check.
 */
interface Counted {
  data: { latest_sales_time?: string | null };
}

/** Keeps the time of the last sale beside the rows. */
export const countedUntil = (type: string) =>
  extraFields<{ lastSalesTime: string | null }>(
    type,
    { lastSalesTime: null },
    ({ data }: Counted) => ({
      lastSalesTime: data.latest_sales_time ?? null,
    }),
  );

/** The sales of each guide. */
export const guiderSales = loadsList(
  GuiderPerformanceAction,
  'GuiderSales',
  async (asked) => {
    // Only the first page asks for the time; later pages put an empty object in its place, which
    // `Promise.all` accepts like an answer. The request starts before anything is awaited, so it
    // runs beside the one for the rows.
    const latest = asked.page === 1 ? latestSalesTime(asked) : {};
    const [{ records, total }, time] = await Promise.all([salesPage(asked), latest]);
    return [records, total, time] as const;
  },
  { done: (answer) => [...answer], ...countedUntil('LOAD_GUIDER_SALES') },
);

/** The promotions of a month, page by page. */
export const promotionPlans = <Row>(row: Shape<Row>) =>
  get(
    page(row),
    '/promotion_bops/summary_statistics.json',
    ({ month, page, limit, ...asked }: PlansQuery & Paging) => ({
      month: month.replaceAll('-', ''),
      page,
      limit,
      ...ofDistrict(asked),
    }),
  );

export const promotionBopSummaryStatistics = loadsList(
  PromotionBopAction,
  'PromotionBopSummaryStatistics',
  promotionPlans(promotionPlan),
  { pageSize: 10, clearedBy: PromotionBopAction.resetPromotionBopSummaryStatistics },
);
