import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  allowEmpty,
  figure,
  type Id,
  id,
  isSameId,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';

const named = record({ name: text });
/** `context` is the text of the reply. */
const shopReply = record({ context: text, by: named });
const appraisal = record({
  id: required(id),
  member: record({ name: text, phone: text, avatar: text }),
  shop: named,
  guide: named,
  order_sales_date: text,
  content: text,
  labels: rows(text),
  comments: rows(
    record({
      /** What the member has rated, such as the guide's service. */
      target: record({ title: text }),
      score: withDefault(figure, 0),
      max_score: withDefault(figure, 0),
    }),
  ),
  reply: shopReply,
});
export type ShoppingAppraisal = Answer<typeof appraisal>;

/** Amounts are in yuan. */
const appraisalOrder = record({
  member_name: text,
  order_no: required(text),
  quantity: figure,
  total: figure,
  sales_time: text,
  items: rows(record({ name: text, quantity: figure, price: figure })),
});
export type AppraisalOrderDetail = Answer<typeof appraisalOrder>;

const guideStatistics = record({
  name: text,
  guide_code: text,
  average: figure,
  /** Number of orders without an appraisal. */
  no_appraise: withDefault(figure, 0),
  /** Number of orders with an appraisal. */
  appraised: withDefault(figure, 0),
});
export type GuideStatistics = Answer<typeof guideStatistics>;

const appraisalStatistics = record({
  shopping: required(record({ average: figure, no_appraise: figure, appraised: figure })),
  service: required(record({ average: figure, guides: rows(guideStatistics) })),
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
).answers(allowEmpty(record({ reply: shopReply }), {}));
const queryOrder = endpoint<{ appraiseId: Id }>(
  null,
  'GET /appraise/shopping_appraises/{appraiseId}/order_detail.json',
).answers(appraisalOrder);
/** The dates have the format "2024-05-01". */
const queryStatistics = endpoint<ShopQuery & { begin_date: string; end_date: string }>(
  null,
  'GET /appraise/shopping_appraises/statistics.json',
  { query: ({ shopId, begin_date, end_date }) => ({ shop_id: shopId, begin_date, end_date }) },
).answers(appraisalStatistics);

export const replyAppraise = saves('replyAppraise', sendReply, {
  running: '正在提交...',
  failure: '提交失败',
  // After a lost answer the list shows whether the reply was saved.
  onFailure: ({ isOutcomeUnknown }) => isOutcomeUnknown && reloadIfLoaded(appraiseReplies),
});

/** Despite its name, the list of the appraisals that had no reply when it was loaded. */
export const appraiseReplies = loadsList('AppraiseReplies', queryAppraisals('no_reply'), {
  keepOnLoad: true,
  handlers: [
    // An appraisal stays in the list after the reply, and shows it.
    on(replyAppraise.actions.replyAppraiseDone, ({ records }, { result, request }) => ({
      records: records.map((record) =>
        isSameId(record.id, request.appraiseId)
          ? { ...record, reply: result.reply ?? { context: request.context } }
          : record,
      ),
    })),
  ],
});
/** The appraisals that have a reply. */
export const appraises = loadsList('Appraises', queryAppraisals('replied'), { keepOnLoad: true });
export const orderDetail = loadsRecord('OrderDetail', queryOrder);
export const statistics = loadsRecord('Statistics', queryStatistics);

export const appraisalsPart: StorePart = {
  parts: [appraiseReplies, appraises, orderDetail, statistics, replyAppraise],
};
