import type { StorePart } from '#store/create_store.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import { checkInActivities } from './answers';
import { loads } from './loads';
import { type Ask, record } from './paths';
import type {
  AssessmentStatistics,
  CheckInActivity,
  GuideAssessmentRow,
  ShopAssessmentRow,
} from './records';
import { ShopDataActions } from './shop_data_actions';

const { ProductSharingTaskAction, ProductSharingTasksAction } = ShopDataActions;

const ofActivity = ({ taskId, month }: any) => (taskId ? { publishing_id: taskId } : { month });
const ofDistrict = (asked: any) => ({ district_id: asked.districtId ?? '', ...ofActivity(asked) });
const ofShop = (asked: any) => ({ shop_id: asked.shopCode ?? '', ...ofActivity(asked) });

/** The first page comes after the figures of them all. */
function assessments(who: 'shop' | 'guider', whose: (asked: any) => object): Ask {
  const path = `/api/group_buying/${who}_product_sharing_task_assessments`;
  const figures = record(`${path}/statistics`, whose);
  const rows = record(path, ({ page, limit, uncompletedOnly, ...asked }) => ({
    ...whose(asked),
    uncompleted_only: uncompletedOnly,
    'page[index]': page,
    'page[size]': limit,
    pagination: 'body',
  }));
  return async (asked) => {
    const statisticData = asked.page === 1 ? await figures(asked) : undefined;
    const { items, total } = await rows(asked);
    return { records: items, total, statisticData };
  };
}

type Level = 'ShopProductSharingTask' | 'GuiderProductSharingTask' | 'ShopGuiderProductSharingTask';

/** One list of assessed shops or guides, with the figures of them all. */
function level<Row>(feature: Level, call: Ask) {
  const { [`load${feature}` as const]: load, [`load${feature}Done` as const]: done } =
    ProductSharingTaskAction;
  const none = { statisticData: null as AssessmentStatistics | null };
  const reducer = listSlice<typeof ProductSharingTaskAction, Row, 'records', typeof none>(
    ProductSharingTaskAction,
    feature,
    {
      more: none,
      handlers: {
        [load.type]: () => none,
        [done.type]: (_: unknown, { statisticData }: typeof none) => ({ statisticData }),
      },
    },
  );
  const workers = requestWorkers(ProductSharingTaskAction, feature, {
    pageSize: 10,
    call,
    done: (answer) => answer,
  });
  return { reducer, workers };
}

const shopsOfDistrict = level<ShopAssessmentRow>(
  'ShopProductSharingTask',
  assessments('shop', ofDistrict),
);
const guidesOfDistrict = level<GuideAssessmentRow>(
  'GuiderProductSharingTask',
  assessments('guider', ofDistrict),
);
const guidesOfShop = level<GuideAssessmentRow>(
  'ShopGuiderProductSharingTask',
  assessments('guider', ofShop),
);

export const shopProductSharingTask = shopsOfDistrict.reducer;
export const guiderProductSharingTask = guidesOfDistrict.reducer;
export const shopGuiderProductSharingTask = guidesOfShop.reducer;

const activities = loads(
  ProductSharingTasksAction,
  'ProductSharingTasks',
  { records: [], currentTask: null, previousTask: undefined, nextTask: undefined },
  checkInActivities,
  { read: ({ records }) => ({ records, ...choose(records, records[0] ?? null) }) },
);

/** An activity with the ones before and after it. */
function choose(records: CheckInActivity[], currentTask: CheckInActivity | null) {
  const place = records.findIndex(({ id }) => id === currentTask?.id);
  return {
    currentTask,
    previousTask: place < 0 ? undefined : records[place - 1],
    nextTask: place < 0 ? undefined : records[place + 1],
  };
}

/** The month's check-in activities, of which at first all are chosen. */
export const productSharingTasks: typeof activities.reducer = (state, action) =>
  state && action.type === ProductSharingTasksAction.setCurrentTask.type
    ? { ...state, ...choose(state.records, action.task) }
    : activities.reducer(state, action);

/** Whether a district's shops are assessed, or else its guides. */
export const queryShop = (state = true, action: { type: string; queryShop?: boolean }): boolean =>
  action.type === ProductSharingTaskAction.setQueryShop.type ? !!action.queryShop : state;

export const assessmentsPart: StorePart = {
  reducers: {
    queryShop,
    shopProductSharingTask,
    guiderProductSharingTask,
    shopGuiderProductSharingTask,
    productSharingTasks,
  },
  listeners: [
    shopsOfDistrict.workers,
    guidesOfDistrict.workers,
    guidesOfShop.workers,
    ...activities.listeners,
  ],
};
