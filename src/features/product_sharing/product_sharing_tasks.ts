import type { Paging } from '#shell/common/page.ts';
import { actionGroup, fields, listActions } from '#store/actions.ts';
import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const taskImage = record({
  /** "video", or a kind of picture. The back-end adds the guide's QR code to "product" and "custom" pictures. */
  img_type: text,
  url: text,
  /** Only of a video. `duration` is in seconds. */
  img_location: record({ source_url: text, duration: figure }),
  /** Only of a "product" picture. */
  product_code: optionalText,
  /** Only of a "custom" picture. */
  link: optionalText,
  id,
});
export type ProductSharingTaskImage = Answer<typeof taskImage>;

const plan = record({ name: text, start_at: text, end_at: text });
/** What the retailer has set for a task. */
const task = record({
  /** The text to share. */
  speech: text,
  /** Yuan. */
  reward_amount: figure,
  /** The number of direct visitors that the guide needs for the reward. */
  target_visitor_count: figure,
  plan: blankIfMissing(plan),
  images: rows(taskImage),
});

/** A guide's task and its results. Amounts are in yuan. */
const taskRecord = record({
  id: required(id),
  /** The link that the guide shares. */
  entry_url: text,
  org_code: optionalText,
  /** The guide's id, which is sent to get "custom" pictures. */
  tl_id: id,
  direct_visitors_count: withDefault(figure, 0),
  indirect_visitors_count: withDefault(figure, 0),
  orders_count: withDefault(figure, 0),
  sales_total: withDefault(figure, 0),
  distribution_reward_total: withDefault(figure, 0),
  target: blankIfMissing(record({ task: blankIfMissing(task) })),
});
export type ProductSharingTaskRecord = Answer<typeof taskRecord>;

const directVisitor = record({
  id,
  visitor_avatar_url: text,
  visitor_nickname: text,
  visitor_mobile: text,
  visit_time: text,
  visitor_role_name: text,
  /** Whether the visit counts for the guide. */
  effective: flag,
});
export type DirectVisitorRecord = Answer<typeof directVisitor>;

export const ProductSharingTaskStates = {
  ON_GOING: 'on_going',
  FINISHED: 'finished',
  OVERDUE: 'overdue',
} as const;
export type ProductSharingTaskState =
  (typeof ProductSharingTaskStates)[keyof typeof ProductSharingTaskStates];

export const taskOf = ({ target }: ProductSharingTaskRecord) => target.task;

export const isVideoTask = (record: ProductSharingTaskRecord) =>
  taskOf(record).images.some(({ img_type }) => img_type === 'video');
export const mediaName = (record: ProductSharingTaskRecord) =>
  isVideoTask(record) ? '视频' : '图片';
/** The label of the buttons that save the pictures or the video. */
export const saveLabel = (record: ProductSharingTaskRecord) =>
  `${isVideoTask(record) ? '下载视频' : '保存图片'}并复制分享文本`;

export const shareText = (record: ProductSharingTaskRecord) =>
  `${taskOf(record).speech}${record.entry_url}`;

interface StateQuery {
  state: ProductSharingTaskState;
}

export const ProductSharingTaskActionCreators = actionGroup({
  ...listActions('ProductSharingTasks', {
    query: fields<StateQuery>('state'),
    nextPage: fields<StateQuery & { page: number }>('state', 'page'),
    done: fields<{ records: ProductSharingTaskRecord[]; total: number }>('records', 'total'),
  }),
  loadProductSharingTask: fields<{ id: Id }>('id'),
  loadProductSharingTaskDone: fields<{ record: ProductSharingTaskRecord | null }>('record'),
  loadProductSharingTaskFail: fields<{ error: string }>('error'),
  loadDirectVisitors: fields<{ id: Id }>('id'),
  loadDirectVisitorsDone: fields<{ records: DirectVisitorRecord[] }>('records'),
  loadDirectVisitorsFail: fields<{ error: string }>('error'),
});

const path = '/api/group_buying/product_sharing_task_records';

export const ProductSharingTaskApi = {
  query: endpoint<StateQuery & Paging>(null, `GET ${path}.json`, {
    query: ({ page, limit, state }) => ({
      'page[index]': page,
      'page[size]': limit,
      state,
      // Asks for the total in the body of the answer.
      pagination: 'body',
    }),
  }).answers(page(taskRecord)),
  get: endpoint<{ id: Id }>(null, `GET ${path}/{id}.json`).answers(taskRecord),
  start: endpoint<{ id: Id }>(null, `PUT ${path}/{id}/start.json`),
  queryDirectVisitors: endpoint<{ id: Id }>(null, `GET ${path}/{id}/visit_logs`).answers(
    rows(directVisitor),
  ),
};

/** The guide's tasks of one state. */
export const productSharingTasks = loadsList(
  ProductSharingTaskActionCreators,
  'ProductSharingTasks',
  ProductSharingTaskApi.query,
  { pageSize: 5 },
);

export const productSharingTask = loadsRecord(
  ProductSharingTaskActionCreators,
  'ProductSharingTask',
  ProductSharingTaskApi.get,
  { field: 'record', empty: null, done: (record) => ({ record }) },
);

/** The visitors who came through the guide's own share, not through a friend's. The list has only one page. */
export const directVisitors = loadsList(
  ProductSharingTaskActionCreators,
  'DirectVisitors',
  ProductSharingTaskApi.queryDirectVisitors,
);

export const productSharingTasksPart: StorePart = {
  parts: [productSharingTasks, productSharingTask, directVisitors],
};
