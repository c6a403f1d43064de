import type { Paging } from '#shell/common/page.ts';
import { actionGroup, fields, listActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

export interface ProductSharingTaskImage {
  /** "product" and "custom" pictures are drawn for the guide, with his code; any other is plain. */
  img_type?: 'video' | 'product' | 'custom' | (string & {});
  url: string;
  /** Of a video; `duration` is in seconds. */
  img_location?: { source_url?: string; duration?: number | string };
  /** Of a "product" picture. */
  product_code?: string;
  /** Of a "custom" picture. */
  link?: string;
  id?: Id;
}

interface Task {
  speech: string;
  /** In yuan. */
  reward_amount: number | string;
  /** Direct visitors that it takes. */
  target_visitor_count: number;
  plan: { name?: string; start_at?: string; end_at?: string };
  images: ProductSharingTaskImage[];
}

/** What one guide has to share, and what it has brought; amounts are in yuan. */
export interface ProductSharingTaskRecord {
  id: Id;
  /** The guide's own link. */
  entry_url?: string;
  org_code?: string;
  tl_id?: Id;
  direct_visitors_count?: number;
  indirect_visitors_count?: number;
  orders_count?: number;
  sales_total?: number;
  distribution_reward_total?: number;
  target?: { task?: Partial<Task> };
}

export interface DirectVisitorRecord {
  id: Id;
  visitor_avatar_url?: string;
  visitor_nickname?: string;
  visitor_mobile?: string;
  visit_time?: string;
  visitor_role_name?: string;
  /** The visit counts for the guide. */
  effective?: boolean;
}

export const ProductSharingTaskStates = {
  ON_GOING: 'on_going',
  FINISHED: 'finished',
  OVERDUE: 'overdue',
} as const;
export type ProductSharingTaskState =
  (typeof ProductSharingTaskStates)[keyof typeof ProductSharingTaskStates];

type KnownTask = Partial<Task> & Pick<Task, 'plan' | 'images'>;

/** What the retailer asks for. Some records come without it. */
export function taskOf({ target }: ProductSharingTaskRecord): KnownTask {
  const task = target?.task;
  return { ...task, plan: task?.plan ?? {}, images: task?.images ?? [] };
}

export const isVideoTask = (record: ProductSharingTaskRecord) =>
  taskOf(record).images.some(({ img_type }) => img_type === 'video');

export const shareText = (record: ProductSharingTaskRecord) =>
  `${taskOf(record).speech ?? ''}${record.entry_url ?? ''}`;

interface OfState {
  state: ProductSharingTaskState;
}
interface Rows {
  records: ProductSharingTaskRecord[];
  total: number;
}

export const ProductSharingTaskActionCreators = actionGroup({
  ...listActions(
    'ProductSharingTasks',
    fields<OfState>('state'),
    fields<OfState & { page: number }>('state', 'page'),
    fields<Rows>('records', 'total'),
  ),
  loadProductSharingTask: fields<{ id: Id }>('id'),
  loadProductSharingTaskDone: fields<{ record: ProductSharingTaskRecord | null }>('record'),
  loadProductSharingTaskFail: fields<{ error: string }>('error'),
  loadDirectVisitors: fields<{ id: Id }>('id'),
  loadDirectVisitorsDone: fields<{ records: DirectVisitorRecord[] }>('records'),
  loadDirectVisitorsFail: fields<{ error: string }>('error'),
});

const path = '/api/group_buying/product_sharing_task_records';

export const ProductSharingTaskApi = {
  query: endpoint<OfState & Paging>(null, `GET ${path}.json`, {
    query: ({ page, limit, state }) => ({
      'page[index]': page,
      'page[size]': limit,
      state,
      pagination: 'body',
    }),
  }),
  get: endpoint<{ id: Id }, ProductSharingTaskRecord>(null, `GET ${path}/{id}.json`, {
    needs: ['id'],
  }),
  start: endpoint<{ id: Id }>(null, `PUT ${path}/{id}/start.json`),
  queryDirectVisitors: endpoint<{ id: Id }, DirectVisitorRecord[]>(
    null,
    `GET ${path}/{id}/visit_logs`,
    { needs: 'list' },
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

/** Who came by the guide's own share of a task. They come at once. */
export const directVisitors = loadsList(
  ProductSharingTaskActionCreators,
  'DirectVisitors',
  ProductSharingTaskApi.queryDirectVisitors,
);

export const productSharingTasksPart: StorePart = {
  parts: [productSharingTasks, productSharingTask, directVisitors],
};
