import { getQuotas, getSummary } from '#apps/finance/quotas.ts';
import { toldLoading } from '#shell/services/tell_not_loaded.ts';
import { loadsRecord } from '#store/loads.ts';

export const home = loadsRecord('Home', getSummary, toldLoading);
export const manage = loadsRecord('Manage', getQuotas, { empty: [] });
