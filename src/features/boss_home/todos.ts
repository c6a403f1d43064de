import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import type { StaffRecord } from '#shell/launch.ts';
import {
  type Answer,
  figure,
  id,
  optionalText,
  or,
  orBlank,
  page,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const person = record({ name: text, phone: text });
const properties = record({
  type: text,

  // For a purchase order. The amount is in fen.
  purchase_type: text,
  amount: figure,
  products: rows(record({ name: text })),
  purchase_order_id: id,

  // For a to-do of the catalogue "finance".
  owner: orBlank(person),
  review_at: text,
  /** The signing QR code's picture, which is the signing link too. */
  url: optionalText,

  // For text messages: the number left, and the time of the count.
  count: figure,
  time: text,
});
/** An open or finished to-do of the boss. */
const todo = record({
  id,
  /** "purchase_order", "finance" or "system". */
  catalog: text,
  content: text,
  created_at: text,
  properties: orBlank(properties),
});
export type Todo = Answer<typeof todo>;

/** The number of to-dos by catalogue. */
const todoCounts = record({
  total: required(figure),
  purchase_order: or(figure, 0),
  finance: or(figure, 0),
  retailer_preparation: or(figure, 0),
});
export type TodoCatalog = 'total' | 'purchase_order' | 'finance' | 'retailer_preparation';

interface OfStaff {
  user: Pick<StaffRecord, 'id' | 'retailer'>;
}
/** Without a `catalog` the lists show every catalogue. */
interface TodoQuery extends OfStaff, Paging {
  catalog?: string | null;
}

const path = '/v2/retailers/{user.retailer.code}/staffs/{user.id}/todos' as const;
const listAt = (call: `GET ${string}`) =>
  endpoint<TodoQuery>(RetailerBackendJavaApiPath, call, {
    query: ['catalog', 'page', 'limit'],
  }).answers(page(todo));

export const backlog = loadsList('Backlog', listAt(`GET ${path}`), { pageSize: 10 });
export const history = loadsList('History', listAt(`GET ${path}/histories.json`), { pageSize: 10 });

/** The catalogues that the lists can be filtered by. */
export const todoCatalogs: { label: string; value: TodoCatalog }[] = [
  { label: '全部', value: 'total' },
  { label: '铺货待办', value: 'purchase_order' },
  { label: '金融待办', value: 'finance' },
  { label: '系统待办', value: 'retailer_preparation' },
];

/** The number of to-dos, in all and by catalogue. */
export const statistics = loadsRecord(
  'Statistics',
  endpoint<OfStaff>(RetailerBackendJavaApiPath, `GET ${path}/statistics.json`).answers(todoCounts),
);

export const todosPart: StorePart = { parts: [backlog, history, statistics] };
