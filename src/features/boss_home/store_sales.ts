import { type Page, toPage } from '#shell/common/page.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { StoreAction, type StoreQuery } from './boss_groups';

/** Sales of a day or month beside those that they are compared with. Amounts are in yuan. */
export interface StoreSales {
  total_sales?: number | null;
  last_sale?: number | null;
  /** Members who bought. */
  trade_member_num?: number | null;
  last_trade_member?: number | null;
  /** New members. */
  create_member_num?: number | null;
  last_create_member?: number | null;
  /** Growth rates in per cent. */
  compare_sales?: number | null;
  compare_trade_member_num?: number | null;
  compare_create_member_num?: number | null;
  /** What a day is compared with. */
  day_type?: 'daily' | 'weekly' | 'holiday' | 'member_day' | 'monthly' | 'yearly';
  /** The day of the month up to which a month is compared. */
  day?: number | string;
  /** The compared day. */
  compare_date?: string;
  /** Up to when sales are counted. */
  updated_at?: string;
}

/** A shop or a shopping guide in the leaderboard. Amounts are in yuan. */
export interface LeaderboardRow {
  /** The place in the whole ranking, the best seller being 1. */
  sort?: number;
  shop?: { name?: string; manager?: { name?: string; phone?: string } };
  shop_code?: string;
  total_sales?: number;
  /** Members who bought; of a guide, the days with sales. */
  trade_member_num?: number;
  /** New members; of a guide, the sales a day. */
  create_member_num?: number;
  /** The month's sales target. */
  target?: number;
}

interface GuideSales {
  total_amount?: number;
  date_num?: number;
  daily_sales_amount?: number;
  shop_name?: string;
  guider_name?: string;
  phone?: string;
}

export interface Leaderboard {
  items: LeaderboardRow[];
  total: number;
}

export interface LeaderboardQuery {
  date_type?: string;
  date?: string;
  /** For shops only. */
  sort_key?: string;
  sort_value?: 'asc' | 'desc' | string;
  page: number;
  limit?: number;
  /** For guides only. */
  shop_codes?: string;
}

/** Sales of the online mall; amounts are in yuan. */
export interface DailySummary {
  today?: { uv: number; total_sales: number };
  yesterday?: { uv: number; total_sales: number };
}

/** Which earlier period sales are compared with. */
export interface CompareTargetConfig {
  day_type?: 'daily' | 'weekly';
  month_type?: 'monthly' | 'yearly';
  enable_member_day?: boolean;
  /** The day of the month. */
  member_day?: number | string;
  enable_holiday?: boolean;
}

interface TargetQuery {
  params: { org_code: string };
}

/** Ranks count in pages of this size. */
export const LEADERBOARD_PAGE = 5;

function ranked(
  { records, total }: Page<LeaderboardRow>,
  { sort_value, page }: LeaderboardQuery,
): Leaderboard {
  const before = LEADERBOARD_PAGE * (page - 1);
  const ranks: Record<string, (index: number) => number> = {
    desc: (index) => before + index + 1,
    asc: (index) => total - before - index,
  };
  const items = records.map((row, index) => ({
    ...row,
    sort: ranks[sort_value ?? '']?.(index),
  }));
  return { items, total };
}

const topShops = endpoint<LeaderboardQuery, Leaderboard>(
  null,
  'GET /super_data/global/top_sales.json',
  {
    query: ({ date_type, date, page, limit, sort_key, sort_value }: LeaderboardQuery) => ({
      date_type,
      date,
      page,
      limit,
      [`sort[${sort_key}]`]: sort_value,
    }),
  },
);

const topGuides = endpoint<LeaderboardQuery, Page<GuideSales>>(
  null,
  'GET /super_data/global/guides_sales.json',
  {
    query: ({ date_type, date, page, limit, sort_value, shop_codes }: LeaderboardQuery) => ({
      date_type,
      date,
      page,
      limit,
      sort_direct: sort_value,
      shop_codes,
    }),
  },
);

export const ZidezUvazApi = {
  storeQuery: async (query: LeaderboardQuery) => ranked(toPage(await topShops(query)), query),

  async staffQuery(query: LeaderboardQuery) {
    const { records, total } = toPage(await topGuides(query));
    const guides = records.map((row) => ({
      ...row,
      total_sales: row.total_amount,
      trade_member_num: row.date_num,
      create_member_num: row.daily_sales_amount,
      shop: { name: row.shop_name, manager: { name: row.guider_name, phone: row.phone } },
    }));
    return ranked({ records: guides, total }, query);
  },

  getStore: endpoint<StoreQuery, StoreSales>(null, 'GET /super_data/global/total_sales.json', {
    query: ({ time, shopCode = '' }: StoreQuery) => ({ date: time, shop_codes: shopCode }),
    needs: [],
  }),

  getNoticeData: endpoint<void, DailySummary>(null, 'GET /super_data/global/daily_summary.json', {
    needs: [],
  }),

  getTarget: endpoint<TargetQuery, CompareTargetConfig>(
    null,
    'GET /target_compare_configs/{params.org_code}.json',
    { needs: [] },
  ),
  setTarget: endpoint<{ params: TargetQuery['params'] & CompareTargetConfig }>(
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

export const store = loadsRecord(StoreAction, 'Store', ZidezUvazApi.getStore, { noError: false });
