import { actionGroup, failure, fields } from '#store/actions.ts';
import type * as People from './people_records';
import type { Code } from './queries';

/** `month` is the first day of the month. Without a `taskId` all its activities count. */
interface AssessmentQuery {
  taskId?: Code;
  month?: string;
}
export interface DistrictAssessmentQuery extends AssessmentQuery {
  districtId?: Code;
  uncompletedOnly?: boolean;
}
export interface ShopAssessmentQuery extends AssessmentQuery {
  /** Holds the shop's id. */
  shopCode?: Code;
}
interface Assessments<Row> {
  records: Row[];
  total: number;
  /** Only with the first page. */
  statisticData?: People.AssessmentStatistics;
}
interface MoreAssessments<Row> {
  records: Row[];
  total: number;
  page?: number;
}
type Next<Query> = Query & { page: number };

const ofDistrict = ['districtId', 'taskId', 'month', 'uncompletedOnly'] as const;
const ofShop = ['month', 'shopCode', 'taskId'] as const;
const first = ['records', 'total', 'statisticData'] as const;
const more = ['records', 'total', 'page'] as const;

export const ProductSharingTaskAction = actionGroup({
  /** Assesses the shops, or else the guides. */
  setQueryShop: (queryShop: boolean) => ({ queryShop }),
  loadShopProductSharingTask: fields<DistrictAssessmentQuery>(...ofDistrict),
  loadShopProductSharingTaskDone: fields<Assessments<People.ShopAssessmentRow>>(...first),
  loadShopProductSharingTaskFail: failure,
  loadMoreShopProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreShopProductSharingTaskDone: fields<MoreAssessments<People.ShopAssessmentRow>>(...more),
  loadMoreShopProductSharingTaskFail: failure,
  loadShopGuiderProductSharingTask: fields<ShopAssessmentQuery>(...ofShop),
  loadShopGuiderProductSharingTaskDone: fields<Assessments<People.GuideAssessmentRow>>(...first),
  loadShopGuiderProductSharingTaskFail: failure,
  loadMoreShopGuiderProductSharingTask: fields<Next<ShopAssessmentQuery>>(...ofShop, 'page'),
  loadMoreShopGuiderProductSharingTaskDone: fields<MoreAssessments<People.GuideAssessmentRow>>(
    ...more,
  ),
  loadMoreShopGuiderProductSharingTaskFail: failure,
  loadGuiderProductSharingTask: fields<DistrictAssessmentQuery>(...ofDistrict),
  loadGuiderProductSharingTaskDone: fields<Assessments<People.GuideAssessmentRow>>(...first),
  loadGuiderProductSharingTaskFail: failure,
  loadMoreGuiderProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreGuiderProductSharingTaskDone: fields<MoreAssessments<People.GuideAssessmentRow>>(...more),
  loadMoreGuiderProductSharingTaskFail: failure,
});

export const ProductSharingTasksAction = actionGroup({
  loadProductSharingTasks: fields<{ month?: string | null }>('month'),
  loadProductSharingTasksDone: (records: People.CheckInActivity[]) => ({ records }),
  loadProductSharingTasksFail: failure,
  setCurrentTask: (task: People.CheckInActivity | null) => ({ task }),
});
