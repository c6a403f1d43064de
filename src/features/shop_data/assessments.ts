import type { Paging } from '#shell/common/page.ts';
import { isSameId, pageOrEmpty, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { extraFields } from '#store/slices.ts';
import { checkInActivities } from './calls';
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

// What the screens call check-ins, the back-end calls product sharing tasks.

const {
  ProductSharingTaskAction: CheckInResultsAction,
  ProductSharingTasksAction: CheckInActivitiesAction,
} = ShopDataActions;

type AssessmentQuery = DistrictAssessmentQuery & ShopAssessmentQuery;

const activityParameters = ({ taskId, month }: AssessmentQuery) =>
  taskId ? { publishing_id: taskId } : { month };
const districtAndActivity = (query: AssessmentQuery) => ({
  district_id: query.districtId ?? '',
  ...activityParameters(query),
});
const shopAndActivity = (query: AssessmentQuery) => ({
  // `shopCode` holds the shop's id.
  shop_id: query.shopCode ?? '',
  ...activityParameters(query),
});

/** Loads the results page by page. With the first page come the statistics. */
function assessmentPages<Row>(
  subject: 'shop' | 'guider',
  row: Shape<Row>,
  scopeParameters: (query: AssessmentQuery) => object,
) {
  const path = `/api/group_buying/${subject}_product_sharing_task_assessments`;
  const queryStatistics = get(assessmentStatistics, `${path}/statistics`, scopeParameters);
  const queryRows = get(
    pageOrEmpty(row),
    path,
    ({ page, limit, uncompletedOnly, ...query }: AssessmentQuery & Paging) => ({
      ...scopeParameters(query),
      uncompleted_only: uncompletedOnly,
      'page[index]': page,
      'page[size]': limit,
      // Asks for the total in the body of the answer.
      pagination: 'body',
    }),
  );
  return async (query: AssessmentQuery & Paging) => {
    const statisticData = query.page === 1 ? await queryStatistics(query) : undefined;
    return { ...(await queryRows(query)), statisticData };
  };
}

/** Options for a list with ten rows to a page, which also keeps the statistics. */
const withStatistics = (type: string) => ({
  pageSize: 10,
  keepOnLoad: true,
  ...extraFields<{ statisticData: AssessmentStatistics | null }>(type, { statisticData: null }),
});

/** The results of each shop in a district. */
export const shopProductSharingTask = loadsList(
  CheckInResultsAction,
  'ShopProductSharingTask',
  assessmentPages('shop', assessedShop, districtAndActivity),
  { ...withStatistics('LOAD_SHOP_PRODUCT_SHARING_TASK'), done: wholeAnswer },
);
/** The results of each guide in a district. */
export const guiderProductSharingTask = loadsList(
  CheckInResultsAction,
  'GuiderProductSharingTask',
  assessmentPages('guider', assessedGuide, districtAndActivity),
  { ...withStatistics('LOAD_GUIDER_PRODUCT_SHARING_TASK'), done: wholeAnswer },
);
/** The results of each guide in a shop. */
export const shopGuiderProductSharingTask = loadsList(
  CheckInResultsAction,
  'ShopGuiderProductSharingTask',
  assessmentPages('guider', assessedGuide, shopAndActivity),
  { ...withStatistics('LOAD_SHOP_GUIDER_PRODUCT_SHARING_TASK'), done: wholeAnswer },
);

/** Makes an activity the current one, and finds its neighbours in the list. */
function choose(records: CheckInActivity[], currentTask: CheckInActivity | null) {
  const index = records.findIndex(({ id }) => isSameId(id, currentTask?.id));
  return {
    currentTask,
    previousTask: index < 0 ? undefined : records[index - 1],
    nextTask: index < 0 ? undefined : records[index + 1],
  };
}

/**
 * The check-in activities of a month. The first entry is "all activities", or "no activity" in a month without any.
 * Each load makes this entry the current one.
 */
export const productSharingTasks = loadsRecord(
  CheckInActivitiesAction,
  'ProductSharingTasks',
  checkInActivities,
  {
    field: 'records',
    empty: [],
    hasEffects: true,
    initialFields: choose([], null),
    handlers: {
      LOAD_PRODUCT_SHARING_TASKS: () => choose([], null),
      LOAD_PRODUCT_SHARING_TASKS_DONE: (_, { records }) => choose(records, records[0] ?? null),
      SET_CURRENT_TASK: ({ records }, { task }) => choose(records, task),
    },
  },
);

/** True if the results of a district's shops are shown, false for those of its guides. */
export const queryShop = (state = true, action: { type: string; queryShop?: boolean }): boolean =>
  action.type === CheckInResultsAction.setQueryShop.type ? !!action.queryShop : state;

export const assessmentsPart: StorePart = {
  parts: [
    shopProductSharingTask,
    guiderProductSharingTask,
    shopGuiderProductSharingTask,
    productSharingTasks,
  ],
  reducers: { queryShop },
};
