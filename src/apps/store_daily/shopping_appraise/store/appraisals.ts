import { call, put, select } from 'redux-saga/effects';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup } from '#store/actions.ts';
import {
  type Answer,
  figure,
  type Id,
  id,
  isSameId,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import { isSame } from '#store/old_merged.ts';
import { listener, type Steps } from '#store/requests.ts';
import { saves } from '#store/saves.ts';
import { slice } from '#store/slices.ts';

const named = record({ name: text });
const shopReply = record({ context: text, by: named });
const appraisalFields = {
  id: needed(id),
  member: record({ name: text, phone: text, avatar: text }),
  shop: named,
  guide: named,
  order_sales_date: text,
  content: text,
  labels: rows(text),
  comments: rows(
    record({
      /** What is rated. */
      target: record({ title: text }),
      score: or(figure, 0),
      max_score: or(figure, 0),
    }),
  ),
  /** The shop's answer. */
  reply: shopReply,
};
const appraisal = record(appraisalFields);
export type ShoppingAppraisal = Answer<typeof appraisal>;

/** Amounts are in yuan. */
const appraisalOrder = record({
  member_name: text,
  order_no: needed(text),
  quantity: figure,
  total: figure,
  sales_time: text,
  items: rows(record({ name: text, quantity: figure, price: figure })),
});
export type AppraisalOrderDetail = Answer<typeof appraisalOrder>;

const guideAppraisals = record({
  name: text,
  guide_code: text,
  average: figure,
  no_appraise: or(figure, 0),
  appraised: or(figure, 0),
});
export type GuideAppraisals = Answer<typeof guideAppraisals>;

const appraisalStatistics = record({
  shopping: needed(record({ average: figure, no_appraise: figure, appraised: figure })),
  service: needed(record({ average: figure, guides: rows(guideAppraisals) })),
});
export type AppraisalStatistics = Answer<typeof appraisalStatistics>;

interface ShopQuery {
  shopId: Id;
}

const queryAppraisals = (state: 'no_reply' | 'replied') =>
  endpoint<ShopQuery & Paging>(null, 'GET /appraise/shopping_appraises.json', {
    query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId, state }),
  }).answers(page(appraisal));

const sendReply = endpoint<{ appraiseId: Id; context: string }>(
  null,
  'PUT /appraise/shopping_appraises/{appraiseId}/reply.json',
  { body: ['context'] },
).answers(record({ ...appraisalFields, reply: needed(shopReply) }));
const queryOrder = endpoint<{ appraiseId: Id }>(
  null,
  'GET /appraise/shopping_appraises/{appraiseId}/order_detail.json',
).answers(appraisalOrder);
/** Days as "2024-05-01". */
const queryStatistics = endpoint<ShopQuery & { begin_date: string; end_date: string }>(
  null,
  'GET /appraise/shopping_appraises/statistics.json',
  { query: ({ shopId, begin_date, end_date }) => ({ shop_id: shopId, begin_date, end_date }) },
).answers(appraisalStatistics);

/** What waits for an answer. */
export const appraiseReplies = loadsList('AppraiseReplies', queryAppraisals('no_reply'), {
  isShared: true,
  handlers: {
    // The card stays where it is and shows the answer.
    REPLY_APPRAISE_DONE: ({ records }, { result }: { result: ShoppingAppraisal }) => ({
      records: records.map((one) => (isSameId(one.id, result.id) ? result : one)),
    }),
  },
});
/** What has been answered. A reply stands there though its own answer was lost: its text needs no copying. */
export const appraises = loadsList('Appraises', queryAppraisals('replied'), {
  *after({ records }): Steps {
    const { replyTexts }: { replyTexts: ReplyTexts } = yield select();
    for (const { id, reply } of records) {
      if (reply && isSame(reply.context, replyTexts[id]?.text)) {
        yield put(ReplyTextAction.writeReply(id));
      }
    }
  },
});
export const orderDetail = loadsRecord('OrderDetail', queryOrder);
export const statistics = loadsRecord('Statistics', queryStatistics);

export const replyAppraise = saves('replyAppraise', sendReply, {
  running: '正在提交...',
  failure: '提交失败',
  // What was asked for before the reply doesn't know of it.
  after: () => renew(appraiseReplies, true),
  *failed(): Steps {
    for (const list of [appraiseReplies, appraises]) yield* renew(list);
  },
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

interface KeptReply extends ReplyDraft {
  appraiseId: Id;
  at: number;
}

/** The phone may end the program while the member is called about his appraisal. */
const keptReplies = () => journal<KeptReply>('appraise_reply');

function* keepReply({ appraiseId, draft }: { appraiseId: Id; draft?: ReplyDraft }): Steps {
  const replies = keptReplies();
  yield call(() =>
    draft?.text
      ? replies.hold(appraiseId, { ...draft, appraiseId, at: Date.now() })
      : replies.forget(appraiseId),
  );
}

/** What an earlier run of the program has kept stands there again. */
function* restoreReplies(): Steps {
  const kept: KeptReply[] = yield call(() => keptReplies().list());
  const { replyTexts: present }: { replyTexts: ReplyTexts } = yield select();
  for (const { appraiseId, text, member, shopId } of kept) {
    if (appraiseId in present) continue;
    yield put(ReplyTextAction.writeReply(appraiseId, { text, member, shopId }));
  }
}

export const appraisalsPart: StorePart = {
  parts: [appraiseReplies, appraises, orderDetail, statistics, replyAppraise],
  reducers: { replyTexts },
  listeners: [
    listener(ReplyTextAction.writeReply, keepReply),
    listener(replyAppraise.actions.replyAppraiseDone, ({ result }) =>
      keepReply({ appraiseId: result.id }),
    ),
    listener(appraiseReplies.actions.loadAppraiseReplies, restoreReplies),
  ],
};
