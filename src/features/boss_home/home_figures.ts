import { figure, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { FinancialAction, NoticeAction, WorkbenchAction } from './home_actions';
import { ZidezUvazApi } from './store_sales';

/** Amounts are in fen. */
const quota = record({ total_quota_amount: figure, usable_quota_amount: figure });

/** The credit that the retailer has, and what is left of it. */
export const creditQuota = loadsRecord(
  FinancialAction,
  'Financial',
  endpoint<{ org: string }>(null, 'GET /cbj/api/retailers/{org}/quota.json').answers(quota),
  { keepOnLoad: true },
);

/** What the online mall sold today and yesterday. */
export const mallSales = loadsRecord(NoticeAction, 'Notice', () => ZidezUvazApi.getNoticeData(), {
  keepOnLoad: true,
});

export const WorkbenchNodeApi = {
  get: endpoint(null, 'GET /app_catalog/nodes.json').answers(rows(record({ code: text }))),
};

/** The catalogue of all applications. */
export const applicationCatalogue = loadsRecord(
  WorkbenchAction,
  'Workbench',
  WorkbenchNodeApi.get,
  {
    empty: [],
    toast: { load: '加载中...' },
  },
);
