import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { FinancialAction, NoticeAction, WorkbenchAction } from './boss_groups';
import { ZidezUvazApi } from './store_sales';

/** The retailer's credit; amounts are in fen. */
interface RetailerQuota {
  total_quota_amount?: number;
  usable_quota_amount?: number;
}

export const financial = loadsRecord(
  FinancialAction,
  'Financial',
  endpoint<{ org: string }, RetailerQuota>(null, 'GET /cbj/api/retailers/{org}/quota.json', {
    needs: [],
  }),
);

/** What the online mall sold today and yesterday. */
export const notice = loadsRecord(NoticeAction, 'Notice', () => ZidezUvazApi.getNoticeData());

export const WorkbenchNodeApi = {
  get: endpoint<unknown, Record<string, unknown>[]>(null, 'GET /app_catalog/nodes.json', {
    needs: 'list',
  }),
};

/** The catalogue of all applications. */
export const workbench = loadsRecord(WorkbenchAction, 'Workbench', WorkbenchNodeApi.get, {
  empty: [],
  toast: { load: '加载中...' },
});
