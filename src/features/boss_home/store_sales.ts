import type { Page, Paging } from '#shell/common/page.ts';
import { type Answer, asReceived, figure, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { type SalesTotalsQuery, StoreAction } from './home_actions';

/** The sales of a day or month, and those of the compared period. Amounts are in yuan. */
const storeSales = record({
  total_sales: figure,
  last_sale: figure,
  /** Members who bought. */
  trade_member_num: figure,
  last_trade_member: figure,
  /** New members. */
  create_member_num: figure,
  last_create_member: figure,
  /** Growth rates in per cent. */
  compare_sales: figure,
  compare_trade_member_num: figure,
  compare_create_member_num: figure,
  /** What the sales are compared with: "daily", "weekly", "monthly", "yearly", "holiday" or "member_day". */
  day_type: text,
  /** The last compared day of the month: "15" compares the days 1 to 15. */
  day: text,
  /** The time up to which the sales are counted. */
  updated_at: text,
  /** The earlier day that the sales are compared with. */
  compare_date: text,
});
export type StoreSales = Answer<typeof storeSales>;

/** The sales of a shop or a shopping guide. Amounts are in yuan. */
const seller = record({
  total_sales: figure,
  /** The members who bought; for a guide, the days with sales. */
  trade_member_num: figure,
  /** The new members; for a guide, the average sales a day. */
  create_member_num: figure,
  shop: record({ name: text, manager: record({ name: text, phone: text }) }),
  shop_code: text,
  /** The month's sales target. */
  target: figure,
});
export type LeaderboardRow = Answer<typeof seller> & {
  /** The rank among all sellers, from 1 for the best. */
  sort?: number;
};

const guideSales = record({
  total_amount: figure,
  date_num: figure,
  daily_sales_amount: figure,
  shop_name: text,
  guider_name: text,
  phone: text,
  shop_code: text,
});

export interface LeaderboardQuery extends Paging {
  /** "store" ranks the shops, any other value the guides. */
  currentTab?: string;
  date_type?: string;
  date?: string;
  /** For shops only. */
  sort_key?: string;
  /** "asc", "desc" or empty. */
  sort_value?: string;
  /** For guides only. */
  shop_codes?: string;
}

/** The sales of the online mall in yuan, and `uv`, the number of visitors. */
const mallSales = record({ uv: figure, total_sales: figure });
const dailySummary = record({ today: mallSales, yesterday: mallSales });
export type MallSales = Answer<typeof mallSales>;

/** The settings for the earlier period that sales are compared with. */
export interface CompareTargetConfig {
  day_type?: 'daily' | 'weekly';
  month_type?: 'monthly' | 'yearly';
  enable_member_day?: boolean;
  /** The day of the month. */
  member_day?: number | string;
  enable_holiday?: boolean;
}

interface OrgParams {
  org_code: string;
}

/** Adds the ranks to a page of the leaderboard. Without a sort order there are no ranks. */
function withRanks(
  { records, total }: Page<LeaderboardRow>,
  { sort_value, page, limit }: LeaderboardQuery,
): Page<LeaderboardRow> {
  const rowsBefore = limit * (page - 1);
  const rankAt = (index: number) => {
    if (sort_value === 'desc') return rowsBefore + index + 1;
    if (sort_value === 'asc') return total - rowsBefore - index;
    return undefined;
  };
  return { records: records.map((row, index) => ({ ...row, sort: rankAt(index) })), total };
}

const topShops = endpoint<LeaderboardQuery>(null, 'GET /super_data/global/top_sales.json', {
  query: ({ date_type, date, page, limit, sort_key, sort_value }) => ({
    date_type,
    date,
    page,
    limit,
    [`sort[${sort_key}]`]: sort_value,
  }),
}).answers(page(seller));

const topGuides = endpoint<LeaderboardQuery>(null, 'GET /super_data/global/guides_sales.json', {
  query: ({ date_type, date, page, limit, sort_value, shop_codes }) => ({
    date_type,
    date,
    page,
    limit,
    sort_direct: sort_value,
    shop_codes,
  }),
}).answers(page(guideSales));

/** Requests the sales figures, and the settings for comparing them. */
export const ZidezUvazApi = {
  /** A page of the leaderboard of shops. */
  storeQuery: async (query: LeaderboardQuery) => withRanks(await topShops(query), query),

  /** A page of the leaderboard of guides. */
  async staffQuery(query: LeaderboardQuery) {
    const { records, total } = await topGuides(query);
    const guides = records.map((row) => ({
      ...row,
      total_sales: row.total_amount,
      trade_member_num: row.date_num,
      create_member_num: row.daily_sales_amount,
      shop: { name: row.shop_name, manager: { name: row.guider_name, phone: row.phone } },
    }));
    return withRanks({ records: guides, total }, query);
  },

  /** The sales totals of one shop, or of all the user's shops. */
  getStore: endpoint<SalesTotalsQuery>(null, 'GET /super_data/global/total_sales.json', {
    query: ({ time, shopCode = '' }) => ({ date: time, shop_codes: shopCode }),
  }).answers(storeSales),

  /** What the online mall sold today and yesterday. */
  getNoticeData: endpoint<void>(null, 'GET /super_data/global/daily_summary.json').answers(
    dailySummary,
  ),

  /** The settings of the comparison, as they were received, because the form sends them back. */
  getTarget: endpoint<{ params: OrgParams }>(
    null,
    'GET /target_compare_configs/{params.org_code}.json',
  ).answers(asReceived<CompareTargetConfig>()),
  setTarget: endpoint<{ params: OrgParams & CompareTargetConfig }>(
    null,
    'PUT /target_compare_configs/{params.org_code}.json',
    {
      body: ({ params }) => {
        const { day_type, month_type, enable_member_day, member_day, enable_holiday } = params;
        return {
          target_compare_config: {
            day_type,
            month_type,
            enable_member_day,
            member_day,
            enable_holiday,
          },
        };
      },
    },
  ),
};

export const totalSales = loadsRecord(StoreAction, 'Store', ZidezUvazApi.getStore, {
  initialError: false,
  keepOnLoad: true,
});
