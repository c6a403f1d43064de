import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, recordActions } from '#store/actions.ts';
import {
  type Answer,
  blankIfMissing,
  figure,
  id,
  optionalText,
  page,
  record,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const person = record({ name: text, phone: text });
const properties = record({
  /** What is to be done, for instance "pay" or "sms_recharge". */
  type: text,

  // For a purchase order. The amount is in fen.
  purchase_type: text,
  amount: figure,
  products: rows(record({ name: text })),
  purchase_order_id: id,

  // For a to-do of the catalogue "finance".
  owner: blankIfMissing(person),
  review_at: text,
  /** The address of a picture with the QR code for signing. This address is also shared as the signing link. */
  url: optionalText,

  // For text messages: how many the shop can still send, and the time of that count.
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
  properties: blankIfMissing(properties),
});
export type Todo = Answer<typeof todo>;

/** The number of to-dos by catalogue. */
const todoCounts = record({
  total: withDefault(figure, 0),
  purchase_order: withDefault(figure, 0),
  finance: withDefault(figure, 0),
  retailer_preparation: withDefault(figure, 0),
});
type TodoCounts = Answer<typeof todoCounts>;
/** The catalogues to filter by, "total" for all. "retailer_preparation" finds the to-dos of the catalogue "system". */
export type TodoCatalog = keyof TodoCounts;

interface StaffQuery {
  user: Pick<StaffRecord, 'id' | 'retailer'>;
}
interface TodoQuery extends StaffQuery, Paging {
  /** Null or missing for all catalogues. */
  catalog?: string | null;
}

const path = '/v2/retailers/{user.retailer.code}/staffs/{user.id}/todos' as const;
const todoList = (call: `GET ${string}`) =>
  endpoint<TodoQuery>(RetailerBackendJavaApiPath, call, {
    query: ['catalog', 'page', 'limit'],
  }).answers(page(todo));

export const backlog = loadsList('Backlog', todoList(`GET ${path}`), {
  pageSize: 10,
  keepOnLoad: true,
});
export const history = loadsList('History', todoList(`GET ${path}/histories.json`), {
  pageSize: 10,
  keepOnLoad: true,
});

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

function withCounts(_: unknown, { result }: { result: TodoCounts }) {
  const tranOptions = options.map((option) => ({ ...option, number: result[option.value] }));
  return { tranOptions, newOptions: tranOptions.map(({ label, number }) => `${label}${number}`) };
}
const StatisticsAction = actionGroup(
  recordActions('Statistics', {
    query: (query: StaffQuery) => query,
    done: (result: TodoCounts) => ({ result }),
  }),
);

/** The number of to-dos, in all and by catalogue. */
export const statistics = loadsRecord(
  StatisticsAction,
  'Statistics',
  endpoint<StaffQuery>(RetailerBackendJavaApiPath, `GET ${path}/statistics.json`).answers(
    todoCounts,
  ),
  {
    keepOnLoad: true,
    initialFields: {
      options,
      /** The options with the loaded counts. */
      tranOptions: undefined as TodoOption[] | undefined,
      /** The texts of these options, such as "全部5". */
      newOptions: undefined as string[] | undefined,
    },
    handlers: { LOAD_STATISTICS_DONE: withCounts, REFRESH_STATISTICS_DONE: withCounts },
  },
);

export const todosPart: StorePart = { parts: [backlog, history, statistics] };
