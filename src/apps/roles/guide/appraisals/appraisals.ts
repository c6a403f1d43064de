import type { Paging } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** How a customer found one purchase. */
export interface GuideAppraisal {
  id: Id;
  member?: { name?: string } | null;
  order_sales_date?: string;
  comments?: AppraisalComment[];
}

interface AppraisalComment {
  id: Id;
  /** What is rated: the guide's "service" or another thing. */
  type: string;
  score: number;
  max_score: number;
  comment?: string;
  reply?: { by?: { name?: string }; context?: string } | null;
}

const findAppraisals = endpoint<Paging, { items: GuideAppraisal[] }>(
  null,
  'GET /appraise/shopping_appraises.json',
  { query: ({ page, limit }) => ({ type: 'guide', limit, page }) },
);

/** What customers wrote about the guide. */
export const appraise = loadsList('Appraises', findAppraisals, { as: 'appraise' });
