import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { slice } from '#store/slices.ts';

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
export interface GuideAppraisals extends Rating {
  name?: string;
  guide_code?: string;
}
export interface AppraisalStatistics {
  shopping: Rating;
  service: { average?: number; guides?: GuideAppraisals[] };
}

interface ShopQuery {
  shopId: Id;
}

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
/** Days as "2024-05-01". */
const queryStatistics = endpoint<
  ShopQuery & { begin_date: string; end_date: string },
  AppraisalStatistics
>(null, 'GET /appraise/shopping_appraises/statistics.json', {
  query: ({ shopId, begin_date, end_date }) => ({ shop_id: shopId, begin_date, end_date }),
  needs: ['shopping', 'service'],
});

/** What waits for an answer. */
export const appraiseReplies = loadsList('AppraiseReplies', queryAppraisals('no_reply'), {
  handlers: {
    // The card stays where it is and shows the answer.
    REPLY_APPRAISE_DONE: ({ records }, { result }: { result: ShoppingAppraisal }) => ({
      records: records.map((record) => (record.id === result.id ? result : record)),
    }),
  },
});
/** What has been answered. */
export const appraises = loadsList('Appraises', queryAppraisals('replied'));
export const orderDetail = loadsRecord('OrderDetail', queryOrder);
export const statistics = loadsRecord('Statistics', queryStatistics);

export const replyAppraise = saves('replyAppraise', sendReply, {
  running: '正在提交...',
  failure: '提交失败',
  // What was asked for before the reply doesn't know of it.
  after: () => renew(appraiseReplies, true),
  failed: () => renew(appraiseReplies),
});

export const ReplyTextAction = actionGroup({
  /** At each key. */
  writeReply: (appraiseId: Id, draft?: ReplyDraft) => ({ appraiseId, draft }),
});
interface ReplyDraft {
  text: string;
  /** Whom it answers, and where: the appraisal may leave the list before its reply is sent. */
  member: string;
  shopId: Id;
}
/** What was written and isn't sent, by appraisal: it outlives the list, and a mini app that was closed. */
export type ReplyTexts = Record<Id, ReplyDraft | undefined>;
export const replyTexts = slice(
  { ...ReplyTextAction, ...replyAppraise.actions },
  {} as ReplyTexts,
  {
    WRITE_REPLY: (_, { appraiseId, draft }) => ({ [appraiseId]: draft }),
    REPLY_APPRAISE_DONE: (_, { result }) => ({ [result.id]: undefined }),
  },
);

export const appraisalsPart: StorePart = {
  parts: [appraiseReplies, appraises, orderDetail, statistics, replyAppraise],
  reducers: { replyTexts },
};
