import type * as Rows from './records';

export type Code = Rows.Code | null;

/** The shop or district to query. Without a `scopeType` it is a shop. */
export interface ScopeQuery {
  scopeType?: string;
  districtCode?: Code;
  shopCode?: Code;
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
  /** "sales", or "customer" for new members. */
  source: string;
}

/** The fields that actions take over from their query. */
export const scopeFields = ['scopeType', 'districtCode', 'shopCode'] as const;
export const categoryFields = ['scopeType', 'districtCode', 'categoryCode', 'shopCode'] as const;
export const dayFields = [...scopeFields, 'startDate', 'endDate'] as const;

/** `month` is "2024-05". */
export interface PlansQuery {
  districtCode?: Code;
  month: string;
}

export interface PlanQuery {
  districtCode?: Code;
  planId: Rows.Code;
  /** "all", or "brand", "category" or "sku". */
  activityType: string;
}

export interface GroupBuyingQuery {
  scopeType?: string;
  dateRange: string;
  /** The codes of several shops, joined. */
  shopCode?: Code;
}
