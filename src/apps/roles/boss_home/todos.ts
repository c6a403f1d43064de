import {
  BacklogAction,
  type BacklogQuery,
  HistoryAction,
  StatisticsAction,
  type TodoCatalog,
  type TodoStatistics,
} from '#features/boss_home/boss_groups.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** Something that waits for the boss, or that is done. */
export interface Todo {
  id?: Id;
  /** "purchase_order", "finance" or "system". */
  catalog: string;
  content: string;
  created_at: string;
  properties?: TodoProperties | null;
}

export interface TodoProperties {
  type?: string;

  // Of a purchase order; the amount is in fen.
  purchase_type?: string;
  amount?: number;
  products?: { name: string }[];
  purchase_order_id?: Id;

  // Of a finance step.
  owner?: { name?: string; phone?: string };
  review_at?: string;
  /** The signing QR code's picture, which is the signing link too. */
  url?: string;

  // Of the text messages: how many are left, and when they were counted.
  count?: number;
  time?: string;
}

type PageQuery = BacklogQuery & Paging;

const base = '/v2/retailers/{user.retailer.code}/staffs/{user.id}/todos' as const;
const query = ['catalog', 'page', 'limit'] as const;

export const TodoApi = {
  query: endpoint<PageQuery, Page<Todo>>(RetailerBackendJavaApiPath, `GET ${base}`, { query }),
  statistics: endpoint<Pick<BacklogQuery, 'user'>, TodoStatistics>(
    RetailerBackendJavaApiPath,
    `GET ${base}/statistics.json`,
    { needs: ['total'] },
  ),
  history: endpoint<PageQuery, Page<Todo>>(
    RetailerBackendJavaApiPath,
    `GET ${base}/histories.json`,
    { query },
  ),
};

export const backlog = loadsList(BacklogAction, 'Backlog', TodoApi.query, { pageSize: 10 });
export const history = loadsList(HistoryAction, 'History', TodoApi.history, { pageSize: 10 });

interface TodoOption {
  label: string;
  value: TodoCatalog;
  number: number;
}

const options: TodoOption[] = [
  { label: '全部', value: 'total', number: 0 },
  { label: '铺货待办', value: 'purchase_order', number: 0 },
  { label: '金融待办', value: 'finance', number: 0 },
  { label: '系统待办', value: 'retailer_preparation', number: 0 },
];

function counted(_: unknown, { result }: { result: TodoStatistics }) {
  const tranOptions = options.map((option) => ({ ...option, number: result[option.value] || 0 }));
  return { tranOptions, newOptions: tranOptions.map(({ label, number }) => `${label}${number}`) };
}

/** How many to-dos there are, in all and by catalogue. */
export const statistics = loadsRecord(StatisticsAction, 'Statistics', TodoApi.statistics, {
  more: {
    options,
    tranOptions: undefined as TodoOption[] | undefined,
    newOptions: undefined as string[] | undefined,
  },
  handlers: { LOAD_STATISTICS_DONE: counted, REFRESH_STATISTICS_DONE: counted },
});

export const todosPart: StorePart = { parts: [backlog, history, statistics] };
