import type { Code } from './records';

export type OptionalCode = Code | null;

/** The shop or district to query. */
export interface ScopeQuery {
  scopeType?: string;
  districtCode?: OptionalCode;
  shopCode?: OptionalCode;
}
export interface RangeQuery extends ScopeQuery {
  /** One of `DateRanges`. */
  dateRange?: string;
}
/** Days as "2024-05-01". */
export interface DaysQuery extends ScopeQuery {
  startDate: string;
  endDate: string;
}
export interface CategoryQuery extends ScopeQuery {
  categoryCode: string;
}
export interface SourceQuery extends RangeQuery {
  /** The figures to load: "sales", or "customer" for the numbers of new members. */
  source: string;
}

/** The fields that actions copy from their query. */
export const scopeFields = ['scopeType', 'districtCode', 'shopCode'] as const;
export const categoryFields = [...scopeFields, 'categoryCode'] as const;
export const dayFields = [...scopeFields, 'startDate', 'endDate'] as const;

export interface PromotionListQuery {
  districtCode?: OptionalCode;
  /** "2024-05" */
  month: string;
}

export interface PromotionReportQuery {
  districtCode?: OptionalCode;
  planId: Code;
  /** "all" for the whole promotion, or one kind of activities: "brand", "category" or "sku". */
  activityType: string;
}

export interface GroupBuyingQuery {
  scopeType?: string;
  dateRange: string;
  /** The codes of one or more shops: "S001,S002". */
  shopCode?: OptionalCode;
}
