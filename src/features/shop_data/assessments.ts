import type { Paging } from '#shell/common/page.ts';
import { isSameId, pageOrNone, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { extraFields } from '#store/slices.ts';
import { checkInActivities } from './answers';
import type { DistrictAssessmentQuery, ShopAssessmentQuery } from './check_in_actions';
import { get } from './paths';
import {
  type AssessmentStatistics,
  assessedGuide,
  assessedShop,
  assessmentStatistics,
  type CheckInActivity,
} from './people_records';
import { ShopDataActions } from './shop_data_actions';

const { ProductSharingTaskAction, ProductSharingTasksAction } = ShopDataActions;

type AssessmentQuery = DistrictAssessmentQuery & ShopAssessmentQuery;

const ofActivity = ({ taskId, month }: AssessmentQuery) =>
  taskId ? { publishing_id: taskId } : { month };
const ofDistrict = (query: AssessmentQuery) => ({
  district_id: query.districtId ?? '',
  ...ofActivity(query),
});
const ofShop = (query: AssessmentQuery) => ({
  shop_id: query.shopCode ?? '',
  ...ofActivity(query),
});

/** The first page also gets the statistics, which are loaded before it. */
function assessments<Row>(
  who: 'shop' | 'guider',
  row: Shape<Row>,
  scopeOf: (query: AssessmentQuery) => object,
) {
  const path = `/api/group_buying/${who}_product_sharing_task_assessments`;
  const figures = get(assessmentStatistics, `${path}/statistics`, scopeOf);
  const rows = get(
    pageOrNone(row),
    path,
    ({ page, limit, uncompletedOnly, ...query }: AssessmentQuery & Paging) => {
      return {
        ...scopeOf(query),
        uncompleted_only: uncompletedOnly,
        'page[index]': page,
        'page[size]': limit,
        pagination: 'body',
      };
    },
  );
  return async (query: AssessmentQuery & Paging) => {
    const statisticData = query.page === 1 ? await figures(query) : undefined;
    return { ...(await rows(query)), statisticData };
  };
}

/** Ten rows to a page. The first page also holds the statistics. */
const withFigures = (type: string) => ({
  pageSize: 10,
  ...extraFields<{ statisticData: AssessmentStatistics | null }>(type, { statisticData: null }),
});

export const shopProductSharingTask = loadsList(
  ProductSharingTaskAction,
  'ShopProductSharingTask',
  assessments('shop', assessedShop, ofDistrict),
  { ...withFigures('LOAD_SHOP_PRODUCT_SHARING_TASK'), done: (page) => page },
);
export const guiderProductSharingTask = loadsList(
  ProductSharingTaskAction,
  'GuiderProductSharingTask',
  assessments('guider', assessedGuide, ofDistrict),
  { ...withFigures('LOAD_GUIDER_PRODUCT_SHARING_TASK'), done: (page) => page },
);
export const shopGuiderProductSharingTask = loadsList(
  ProductSharingTaskAction,
  'ShopGuiderProductSharingTask',
  assessments('guider', assessedGuide, ofShop),
  { ...withFigures('LOAD_SHOP_GUIDER_PRODUCT_SHARING_TASK'), done: (page) => page },
);

/** The chosen activity, and its neighbours in the list. */
function choose(records: CheckInActivity[], currentTask: CheckInActivity | null) {
  const place = records.findIndex(({ id }) => isSameId(id, currentTask?.id));
  return {
    currentTask,
    previousTask: place < 0 ? undefined : records[place - 1],
    nextTask: place < 0 ? undefined : records[place + 1],
  };
}

/** The month's check-in activities. Each load chooses the first entry, which stands for all. */
export const productSharingTasks = loadsRecord(
  ProductSharingTasksAction,
  'ProductSharingTasks',
  checkInActivities,
  {
    field: 'records',
    empty: [],
    hasEffects: true,
    more: choose([], null),
    handlers: {
      LOAD_PRODUCT_SHARING_TASKS: () => choose([], null),
      LOAD_PRODUCT_SHARING_TASKS_DONE: (_, { records }) => choose(records, records[0] ?? null),
      SET_CURRENT_TASK: ({ records }, { task }) => choose(records, task),
    },
  },
);

/** Whether the shops of a district are shown, or its guides. */
export const queryShop = (state = true, action: { type: string; queryShop?: boolean }): boolean =>
  action.type === ProductSharingTaskAction.setQueryShop.type ? !!action.queryShop : state;

export const assessmentsPart: StorePart = {
  parts: [
    shopProductSharingTask,
    guiderProductSharingTask,
    shopGuiderProductSharingTask,
    productSharingTasks,
  ],
  reducers: { queryShop },
};
