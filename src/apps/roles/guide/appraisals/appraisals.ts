import { AppraiseAction } from '#features/guide_data/guide_actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { type Page, toPage } from '#store/page.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';

/** How a customer found one purchase. */
export interface GuideAppraisal {
  id: number | string;
  member?: { name?: string } | null;
  order_sales_date?: string;
  comments?: AppraisalComment[];
}

interface AppraisalComment {
  id: number | string;
  /** What is rated: the guide's "service" or another thing. */
  type: string;
  score: number;
  max_score: number;
  comment?: string;
  reply?: { by?: { name?: string }; context?: string } | null;
}

const findAppraisals = endpoint<{ page: number; limit: number }>(
  null,
  'GET /appraise/shopping_appraises.json',
  { query: ({ page, limit }) => ({ type: 'guide', limit, page }) },
);

/** What customers wrote about the guide. */
export const appraise = listSlice(AppraiseAction, 'Appraises', {
  read: ({ records, total }: Page<GuideAppraisal>) => ({ rows: records, total }),
});

export const appraisalsPart: StorePart = {
  reducers: { appraise },
  listeners: [
    requestWorkers(AppraiseAction, 'Appraises', {
      call: async (request): Promise<Page<GuideAppraisal>> => toPage(await findAppraisals(request)),
      pageSize: 20,
    }),
  ],
};
