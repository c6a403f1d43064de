import type { Paging } from '#shell/common/page.ts';
import { page, pageOrEmpty, type Shape } from '#store/answer.ts';
import { loadsList } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { dayParameters, districtParameter, get, getGlobal, latestSalesTime } from './paths';
import { guideSale } from './people_records';
import { promotionPlan } from './promotion_records';
import type { DaysQuery, PromotionListQuery } from './queries';
import type { LatestSalesTime } from './records';
import { keepSalesTime } from './scopes';
import { ShopDataActions } from './shop_data_actions';

const { GuiderPerformanceAction, PromotionBopAction } = ShopDataActions;

const salesPage = getGlobal(
  pageOrEmpty(guideSale),
  'guides_sales.json',
  ({ page, limit, ...query }: DaysQuery & Paging) => ({ ...dayParameters(query), page, limit }),
);

/**
 * Options for a slice that also keeps the time of the last sale. `type` is the type of its load action. The
 * matching Done action carries the time in `data`.
 */
export const withLastSalesTime = (type: string) => ({
  initialFields: { lastSalesTime: null as string | null },
  handlers: {
    [type]: keepSalesTime,
    [`${type}_DONE`]: (_: unknown, { data }: { data: Partial<LatestSalesTime> }) => ({
      lastSalesTime: data.latest_sales_time ?? null,
    }),
  },
});

/** The sales of each guide. The first page also brings the time of the last sale. */
export const guiderSales = loadsList(
  GuiderPerformanceAction,
  'GuiderSales',
  async (query) => {
    const [{ records, total }, data] = await Promise.all([
      salesPage(query),
      query.page === 1 ? latestSalesTime(query) : {},
    ]);
    return { records, total, data };
  },
  {
    done: wholeAnswer,
    keepOnLoad: true,
    ...withLastSalesTime('LOAD_GUIDER_SALES'),
  },
);

/** Declares the request for the promotions of a month. `row` describes a promotion. */
export const promotionPlansRequest = <Row>(row: Shape<Row>) =>
  get(
    page(row),
    '/promotion_bops/summary_statistics.json',
    ({ month, page, limit, ...query }: PromotionListQuery & Paging) => ({
      month: month.replaceAll('-', ''),
      page,
      limit,
      ...districtParameter(query),
    }),
  );

/** The promotions of a month. */
export const promotionBopSummaryStatistics = loadsList(
  PromotionBopAction,
  'PromotionBopSummaryStatistics',
  promotionPlansRequest(promotionPlan),
  {
    pageSize: 10,
    keepOnLoad: true,
    clearedBy: PromotionBopAction.resetPromotionBopSummaryStatistics,
  },
);
