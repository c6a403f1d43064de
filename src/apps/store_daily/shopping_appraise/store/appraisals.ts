import { put, select } from 'redux-saga/effects';
import { actionGroup, failure, fields } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers, type Steps, submitWorker } from '#store/requests.ts';
import { listSlice, recordSlice, slice } from '#store/slices.ts';

type Id = string | number;

export interface ShoppingAppraisal {
  id: Id;
  type: string;
  member: { name: string; phone?: string; avatar?: string };
  shop: { name: string };
  guide?: { name: string } | null;
  order_sales_date: string;
  content?: string;
  labels?: string[];
  comments?: {
    id: Id;
    /** What is rated. */
    target?: { title: string } | null;
    score: number;
    max_score: number;
  }[];
  /** The shop's answer. */
  reply?: { context: string; by: { name: string } } | null;
}

/** Amounts are in yuan. */
export interface AppraisalOrderDetail {
  member_name: string;
  order_no: string;
  quantity: number;
  total: number;
  sales_time: string;
  items?: { name: string; quantity: number; price: number }[];
}

interface Rating {
  average?: number;
  no_appraise?: number;
  appraised?: number;
}
export interface AppraisalStatistics {
  shopping: Rating;
  service: { average?: number; guides?: (Rating & { name?: string; guide_code?: string })[] };
}

interface ShopQuery {
  shopId: Id;
}
const rows = fields<{ records: ShoppingAppraisal[]; total: number }>('records', 'total');

/** What waits for an answer, and what belongs to single appraisals. */
export const AppraiseReplyAction = actionGroup({
  loadAppraiseReplies: fields<ShopQuery>('shopId'),
  loadAppraiseRepliesDone: rows,
  loadAppraiseRepliesFail: failure,
  refreshAppraiseReplies: fields<ShopQuery>('shopId'),
  refreshAppraiseRepliesDone: rows,
  loadMoreAppraiseReplies: fields<ShopQuery & { page: number }>('shopId', 'page'),
  loadMoreAppraiseRepliesDone: rows,

  /** At each key. */
  writeReply: (appraiseId: Id, text: string) => ({ appraiseId, text }),
  replyAppraise: fields<{ appraiseId: Id; replyId: Id; replyType: string; context: string }>(
    'appraiseId',
    'replyId',
    'replyType',
    'context',
  ),
  replyAppraiseDone: (data: ShoppingAppraisal) => ({ data }),
  replyAppraiseFail: failure,

  loadOrderDetail: fields<{ appraiseId: Id }>('appraiseId'),
  loadOrderDetailDone: (data: AppraisalOrderDetail) => ({ data }),
  loadOrderDetailFail: failure,

  /** Days as "2024-05-01". */
  loadStatistics: fields<ShopQuery & { begin_date: string; end_date: string }>(
    'shopId',
    'begin_date',
    'end_date',
  ),
  loadStatisticsDone: (data: AppraisalStatistics) => ({ data }),
  loadStatisticsFail: failure,
});

/** What has been answered. */
export const AppraiseAction = actionGroup({
  loadAppraises: fields<ShopQuery>('shopId'),
  loadAppraisesDone: rows,
  loadAppraisesFail: failure,
  refreshAppraises: fields<ShopQuery>('shopId'),
  refreshAppraisesDone: rows,
  loadMoreAppraises: fields<ShopQuery & { page: number }>('shopId', 'page'),
  loadMoreAppraisesDone: rows,
});

const queryAppraisals = (state: 'no_reply' | 'replied') =>
  endpoint<
    ShopQuery & { limit: number; page: number },
    { items: ShoppingAppraisal[]; total: number }
  >(null, 'GET /appraise/shopping_appraises.json', {
    query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId, state }),
  });

const sendReply = endpoint<{ appraiseId: Id; context: string }, ShoppingAppraisal>(
  null,
  'PUT /appraise/shopping_appraises/{appraiseId}/reply.json',
  { body: ['context'], needs: ['id', 'reply'] },
);
const queryOrder = endpoint<{ appraiseId: Id }, AppraisalOrderDetail>(
  null,
  'GET /appraise/shopping_appraises/{appraiseId}/order_detail.json',
  { needs: ['order_no'] },
);
const queryStatistics = endpoint<
  ReturnType<typeof AppraiseReplyAction.loadStatistics>,
  AppraisalStatistics
>(null, 'GET /appraise/shopping_appraises/statistics.json', {
  query: ({ shopId, begin_date, end_date }) => ({ shop_id: shopId, begin_date, end_date }),
  needs: ['shopping', 'service'],
});

export const appraiseReplies = listSlice(AppraiseReplyAction, 'AppraiseReplies', {
  handlers: {
    // The card stays where it is and shows the answer.
    REPLY_APPRAISE_DONE: ({ records }, { data }) => ({
      records: records.map((record) => (record.id === data.id ? data : record)),
    }),
  },
});
/** What was written and isn't sent, by appraisal: it outlives the list, and a mini app that was closed. */
export type ReplyTexts = Record<Id, string>;
export const replyTexts = slice(AppraiseReplyAction, {} as ReplyTexts, {
  WRITE_REPLY: (_, { appraiseId, text }) => ({ [appraiseId]: text }),
  REPLY_APPRAISE_DONE: (_, { data }) => ({ [data.id]: '' }),
});
export const appraises = listSlice(AppraiseAction, 'Appraises');
export const orderDetail = recordSlice(AppraiseReplyAction, 'OrderDetail', { field: 'data' });
export const statistics = recordSlice(AppraiseReplyAction, 'Statistics', {
  field: 'data',
  empty: { shopping: {}, service: {} },
});

type Pending = { refreshing: boolean; request: ShopQuery };
const pending = (state: { appraiseReplies: Pending }) => state.appraiseReplies;

function* refresh(): Steps {
  const { request }: Pending = yield select(pending);
  yield put(AppraiseReplyAction.refreshAppraiseReplies(request));
}

export const appraisalsPart: StorePart = {
  reducers: { appraiseReplies, replyTexts, appraises, orderDetail, statistics },
  listeners: [
    requestWorkers(AppraiseReplyAction, 'AppraiseReplies', {
      call: queryAppraisals('no_reply'),
      pageSize: 20,
    }),
    requestWorkers(AppraiseAction, 'Appraises', {
      call: queryAppraisals('replied'),
      pageSize: 20,
    }),
    submitWorker(AppraiseReplyAction, 'replyAppraise', {
      call: sendReply,
      running: '正在提交...',
      failure: '提交失败',
      // What was asked for before the reply doesn't know of it.
      *after() {
        const { refreshing }: Pending = yield select(pending);
        if (refreshing) yield* refresh();
      },
      // Perhaps only the answer was lost.
      failed: refresh,
    }),
    requestWorkers(AppraiseReplyAction, 'OrderDetail', { call: queryOrder }),
    requestWorkers(AppraiseReplyAction, 'Statistics', { call: queryStatistics }),
  ],
};
