import { getCreditAccounts, getQuotaSummary } from '#apps/finance/quotas.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { loadsRecord } from '#store/loads.ts';

export const quotaSummary = loadsRecord('Home', getQuotaSummary, loadingNotices);
export const creditAccounts = loadsRecord('Manage', getCreditAccounts, { empty: [] });
