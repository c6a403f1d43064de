import { getQuotas, getSummary } from '#apps/finance/quotas.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { loadsRecord } from '#store/loads.ts';

export const home = loadsRecord('Home', getSummary, loadingNotices);
export const manage = loadsRecord('Manage', getQuotas, { empty: [] });
