import { actionGroup, allFields, fields, noFields, recordActions } from '#store/actions.ts';
import type { CompareTargetConfig } from './store_sales';

/** Query of the sales totals; without a `shopCode` they cover all the user's shops. */
export interface SalesTotalsQuery {
  time: string;
  shopCode?: string;
}

const byOrgCode = fields<{ orgCode: string }>('orgCode');

/** Actions for the checklist of the business settings. */
export const ConfigActions = actionGroup({
  ...recordActions('Config', { query: byOrgCode, done: fields('result') }),
  /** Makes the back-end check every entry again, and loads the results. */
  loadChecked: byOrgCode,
  loadCheckedDone: fields('result'),
  loadCheckedFail: fields('error'),
});

/** Loads the month of the latest diagnosis report. */
export const CompanyEyeActions = actionGroup(
  recordActions('CompanyEye', { query: byOrgCode, done: fields('result') }),
);

/** Loads the sales totals. */
export const StoreAction = actionGroup(
  recordActions('Store', { query: allFields<SalesTotalsQuery>(), done: fields('result') }),
);

/** Loads the catalogue of all applications. */
export const WorkbenchAction = actionGroup(
  recordActions('Workbench', { query: noFields, done: fields('result') }),
);

/** Loads the retailer's credit. */
export const FinancialAction = actionGroup(
  recordActions('Financial', { query: allFields<{ org: string }>(), done: allFields() }),
);

/** Loads what the online mall sold. */
export const NoticeAction = actionGroup({
  loadNotice: noFields,
  loadNoticeDone: fields('result'),
  loadNoticeFail: fields('error'),
});

interface TargetChange {
  params: CompareTargetConfig & { org_code: string };
  /** Called after a successful save, before `hideFn`. */
  callbackFn?: () => void;
  /** Closes the settings after a successful save. */
  hideFn?: () => void;
}

/** Loads and saves the settings for the comparison of the sales. */
export const TargetAction = actionGroup({
  loadTarget: fields<Pick<TargetChange, 'params'>>('params'),
  loadTargetDone: fields('result'),
  loadTargetFail: fields('error'),
  setTarget: fields<TargetChange>('params', 'callbackFn', 'hideFn'),
  setTargetDone: fields<{ result: object }>('result'),
  setTargetFail: fields<{ error: string }>('error'),
});
