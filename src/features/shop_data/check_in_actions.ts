import { actionGroup, failure, fields } from '#store/actions.ts';
import type {
  AssessmentStatistics,
  CheckInActivity,
  GuideAssessmentRow,
  ShopAssessmentRow,
} from './people_records';
import type { OptionalCode } from './queries';

interface ActivityQuery {
  /** The id of an activity. Without an id all activities of the month count. */
  taskId?: OptionalCode;
  /** The first day of the month. */
  month?: string;
}
export interface DistrictAssessmentQuery extends ActivityQuery {
  districtId?: OptionalCode;
  uncompletedOnly?: boolean;
}
export interface ShopAssessmentQuery extends ActivityQuery {
  /** The id of the shop, not its code. */
  shopCode?: OptionalCode;
}
interface FirstPage<Row> {
  records: Row[];
  total: number;
  statisticData?: AssessmentStatistics;
}
interface NextPage<Row> {
  records: Row[];
  total: number;
  page?: number;
}
type NextQuery<Query> = Query & { page: number };

const districtFields = ['districtId', 'taskId', 'month', 'uncompletedOnly'] as const;
const shopFields = ['month', 'shopCode', 'taskId'] as const;
const firstPage = ['records', 'total', 'statisticData'] as const;
const nextPage = ['records', 'total', 'page'] as const;

/** Loads the results of check-in activities, which the back-end calls product sharing tasks. */
export const ProductSharingTaskAction = actionGroup({
  /** Shows the results of the shops if true, otherwise those of the guides. */
  setQueryShop: (queryShop: boolean) => ({ queryShop }),

  // The shops of a district.
  loadShopProductSharingTask: fields<DistrictAssessmentQuery>(...districtFields),
  loadShopProductSharingTaskDone: fields<FirstPage<ShopAssessmentRow>>(...firstPage),
  loadShopProductSharingTaskFail: failure,
  loadMoreShopProductSharingTask: fields<NextQuery<DistrictAssessmentQuery>>(
    ...districtFields,
    'page',
  ),
  loadMoreShopProductSharingTaskDone: fields<NextPage<ShopAssessmentRow>>(...nextPage),
  loadMoreShopProductSharingTaskFail: failure,

  // The guides of a shop.
  loadShopGuiderProductSharingTask: fields<ShopAssessmentQuery>(...shopFields),
  loadShopGuiderProductSharingTaskDone: fields<FirstPage<GuideAssessmentRow>>(...firstPage),
  loadShopGuiderProductSharingTaskFail: failure,
  loadMoreShopGuiderProductSharingTask: fields<NextQuery<ShopAssessmentQuery>>(
    ...shopFields,
    'page',
  ),
  loadMoreShopGuiderProductSharingTaskDone: fields<NextPage<GuideAssessmentRow>>(...nextPage),
  loadMoreShopGuiderProductSharingTaskFail: failure,

  // The guides of a district.
  loadGuiderProductSharingTask: fields<DistrictAssessmentQuery>(...districtFields),
  loadGuiderProductSharingTaskDone: fields<FirstPage<GuideAssessmentRow>>(...firstPage),
  loadGuiderProductSharingTaskFail: failure,
  loadMoreGuiderProductSharingTask: fields<NextQuery<DistrictAssessmentQuery>>(
    ...districtFields,
    'page',
  ),
  loadMoreGuiderProductSharingTaskDone: fields<NextPage<GuideAssessmentRow>>(...nextPage),
  loadMoreGuiderProductSharingTaskFail: failure,
});

/** Loads the check-in activities to choose from. */
export const ProductSharingTasksAction = actionGroup({
  loadProductSharingTasks: fields<{ month?: string | null }>('month'),
  loadProductSharingTasksDone: (records: CheckInActivity[]) => ({ records }),
  loadProductSharingTasksFail: failure,
  setCurrentTask: (task: CheckInActivity | null) => ({ task }),
});
