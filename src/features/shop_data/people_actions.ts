/*
 * Defines the Redux actions for data about people: appraisals, guides and their sales, members,
 * and shop staff. As with goods, a load has a creator for the query, one for the answer and one
 * for the failure. Done creators take typed rows from `people_records` and mostly wrap them in a
 * named field, by which a slice finds them.
 */
import type { Page } from '#shell/common/page.ts';
import { actionGroup, failure, fields } from '#store/actions.ts';
import type { AppraisalType } from './constants';
import type * as People from './people_records';
import type { DaysQuery, OptionalCode, RangeQuery, ScopeQuery } from './queries';
import { dayFields } from './queries';
import type * as Records from './records';

export const AppraisalAction = actionGroup({
  loadAppraisals: fields<DaysQuery & { appraisalType: AppraisalType }>(
    'appraisalType',
    ...dayFields,
  ),
  // The action doesn't repeat `appraisalType`. A reader has to know which kind was asked for to
  // tell which fields of the rows are filled.
  loadAppraisalsDone: (records: People.AppraisalRow[]) => ({ records }),
  loadAppraisalsFail: failure,
});

/**
 * Done and Fail repeat the shop code, so that an answer can be matched to its shop even if another
 * shop has been asked for since.
 */
export const GuideAction = actionGroup({
  loadGuides: fields<{ shopCode: OptionalCode }>('shopCode'),
  loadGuidesDone: fields<{ shopCode: OptionalCode; guides: People.ShopGuide[] }>(
    'shopCode',
    'guides',
  ),
  loadGuidesFail: fields<{ shopCode: OptionalCode; error: string }>('shopCode', 'error'),
});

/**
 * No `scopeType` is carried, so `byScope` would take its shop branch for this query. `getGlobal`
 * can serve it, as it looks at `shopCode` first and then at `districtCode`.
 */
export const GuiderManagementAction = actionGroup({
  loadGuiderManagement: fields<RangeQuery>('districtCode', 'shopCode', 'dateRange'),
  loadGuiderManagementDone: (records: People.GuiderManagementRow[]) => ({ records }),
  loadGuiderManagementFail: failure,
});

export const GuiderPerformanceAction = actionGroup({
  loadGuiderSales: fields<DaysQuery>(...dayFields),
  // `data` is partial because the time of the last sale is asked for with the first page only.
  // `withLastSalesTime` matches the type of this action as a string, so renaming the creator would
  // break that link unnoticed.
  loadGuiderSalesDone: (
    sales: Page<People.GuiderSaleRow> & { data: Partial<Records.LatestSalesTime> },
  ) => sales,
  loadGuiderSalesFail: failure,
  /** Loads the next page. `data` isn't read. */
  loadMoreGuiderSales: fields<DaysQuery & { page: number; data?: unknown }>(
    ...dayFields,
    'page',
    'data',
  ),
  loadMoreGuiderSalesDone: (sales: Page<People.GuiderSaleRow>) => sales,
  loadGuiderCustomerAcquisitions: fields<DaysQuery>(...dayFields),
  // These rows have no declared shape, so each value has to be checked before use.
  loadGuiderCustomerAcquisitionsDone: (records: Record<string, unknown>[]) => ({ records }),
  loadGuiderCustomerAcquisitionsFail: failure,
});

export const MemberManagementAction = actionGroup({
  loadMemberManagement: fields<RangeQuery & { guideId?: OptionalCode }>(
    'districtCode',
    'shopCode',
    'guideId',
    'dateRange',
  ),
  loadMemberManagementDone: (records: People.MemberOperationScheme[]) => ({ records }),
  loadMemberManagementFail: failure,
});

export const MemberStructureAction = actionGroup({
  loadMemberStructure: fields<ScopeQuery>('districtCode', 'shopCode'),
  // Both groupings travel in one action, so they change together in the store.
  loadMemberStructureDone: (groups: {
    structureGroupByPhase: People.MemberStructureGroup[];
    structureGroupByWeekAge: People.MemberStructureGroup[];
  }) => groups,
  loadMemberStructureFail: failure,
});

export const StaffAction = actionGroup({
  loadShopStaffs: fields<{ shopCode?: OptionalCode }>('shopCode'),
  loadShopStaffsDone: (data: People.ShopStaff[]) => ({ data }),
  loadShopStaffsFail: failure,
  /** Loads the staff who can stand in at a shop. */
  loadReplacedStaffs: fields<{ shopCode?: OptionalCode }>('shopCode'),
  loadReplacedStaffsDone: (data: People.ShopStaff[]) => ({ data }),
  loadReplacedStaffsFail: failure,
  searchStaffs: fields<{ keywords: string; shopCode?: OptionalCode }>('keywords', 'shopCode'),
  // This trio doesn't start with `load`, so a table row built with `loads` has to name its
  // creators through the `kinds` option.
  searchStaffsDone: (data: People.ShopStaff[]) => ({ data }),
  searchStaffsFail: failure,
});
