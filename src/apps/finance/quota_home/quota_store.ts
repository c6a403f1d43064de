import { getQuotas, getSummary } from '#apps/finance/quotas.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { loadsRecord } from '#store/loads.ts';

export const quotaSummary = loadsRecord('Home', getSummary, loadingNotices);
export const creditAccounts = loadsRecord('Manage', getQuotas, { empty: [] });
