import { planStatistics } from '#features/shop_data/answers.ts';
import { promotionPlans } from '#features/shop_data/pages.ts';
import type { Code, PromotionPlanStatistics } from '#features/shop_data/records.ts';
import { allDistricts } from '#features/shop_data/scopes.ts';
import { actionGroup } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { slice } from '#store/slices.ts';

interface PromotionDistrict {
  /** None stands for all districts. */
  code: Code | null;
  nickname: string;
}

export interface PromotionPlanRow {
  plan_id: Code;
  label: string;
  /** "dm", "hot", "weekend" or "supplement". */
  type?: string;
  score?: number | null;
  /** In yuan, as all amounts. Nothing until the figures are counted. */
  sales?: number | null;
  profit_rate?: number | null;
  human_effect?: number | null;
  floor_effect?: number | null;
  related_num?: number | null;
  per_customer_sales?: number | null;
}

interface PlansQuery {
  districtCode: Code | null;
  /** "2024-05" */
  month: string;
  page: number;
  limit: number;
}

interface ReportQuery {
  planId: Code;
  activityType: string;
  districtCode: Code | null;
}

async function queryDistricts(): Promise<PromotionDistrict[]> {
  const districts = await allDistricts();
  const own = districts.map(({ id, nickname }) => ({ code: id!, nickname }));
  return [{ code: null, nickname: '全部分区' }, ...own];
}

export const districts = loadsRecord('Districts', queryDistricts, { empty: [] });

export const summaryStatistics = loadsList(
  'SummaryStatistics',
  (query: PlansQuery): Promise<{ items: PromotionPlanRow[]; total: number }> =>
    promotionPlans(query),
  { pageSize: 10 },
);

export const planReport = loadsRecord(
  'PlanReport',
  (query: ReportQuery): Promise<Partial<PromotionPlanStatistics>> => planStatistics(query),
);

export const MonthAction = actionGroup({ viewMonth: (month: string) => ({ month }) });

/** The month under view, which stays when the mini app closes; none until the user goes to another. */
export const viewed = slice(
  MonthAction,
  { month: null as string | null },
  {
    VIEW_MONTH: (_, { month }) => ({ month }),
  },
);

export const promotionsPart: StorePart = {
  parts: [districts, summaryStatistics, planReport],
  reducers: { viewed },
};
