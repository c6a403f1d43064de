import type { Paging } from '#shell/common/page.ts';
import { type Answer, figure, id, page, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** A customer's appraisal of one purchase. */
const appraisal = record({
  id,
  member: record({ name: text }),
  order_sales_date: text,
  comments: rows(
    record({
      id,
      /** The subject of the comment. "service" is the guide's service. */
      type: text,
      score: figure,
      max_score: figure,
      comment: text,
      reply: record({ by: record({ name: text }), context: text }),
    }),
  ),
});
export type GuideAppraisal = Answer<typeof appraisal>;

const findAppraisals = endpoint<Paging>(null, 'GET /appraise/shopping_appraises.json', {
  query: ({ page, limit }) => ({ type: 'guide', limit, page }),
}).answers(page(appraisal));

/** What customers wrote about the guide. */
export const guideAppraisals = loadsList('Appraises', findAppraisals, {
  sliceName: 'appraise',
  keepOnLoad: true,
});
