import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import { FinancialAction, NoticeAction, WorkbenchAction } from './boss_groups';
import { type DailySummary, ZidezUvazApi } from './store_sales';

/** The retailer's credit; amounts are in fen. */
export interface RetailerQuota {
  total_quota_amount?: number;
  usable_quota_amount?: number;
}

export const FinancialQuotaApi = {
  get: endpoint<{ org: string }, RetailerQuota>(null, 'GET /cbj/api/retailers/{org}/quota.json', {
    needs: [],
  }),
};

export const financial = recordSlice<typeof FinancialAction, RetailerQuota>(
  FinancialAction,
  'Financial',
);

export const quotaPart: StorePart = {
  reducers: { financial },
  listeners: [requestWorkers(FinancialAction, 'Financial', { call: FinancialQuotaApi.get })],
};

/** What the online mall sold today and yesterday. */
export const notice = recordSlice<typeof NoticeAction, DailySummary>(NoticeAction, 'Notice');

export const mallSummaryPart: StorePart = {
  reducers: { notice },
  listeners: [requestWorkers(NoticeAction, 'Notice', { call: () => ZidezUvazApi.getNoticeData() })],
};

export const WorkbenchNodeApi = {
  get: endpoint<unknown, Record<string, any>[]>(null, 'GET /app_catalog/nodes.json', {
    needs: 'list',
  }),
};

/** The catalogue of all applications. */
export const workbench = recordSlice<typeof WorkbenchAction, Record<string, any>[]>(
  WorkbenchAction,
  'Workbench',
  { empty: [] },
);

export const workbenchNodesPart: StorePart = {
  reducers: { workbench },
  listeners: [
    requestWorkers(WorkbenchAction, 'Workbench', {
      call: WorkbenchNodeApi.get,
      toast: { load: '加载中...' },
    }),
  ],
};
