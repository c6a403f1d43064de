import { getQuotas, getSummary } from '#apps/finance/quotas.ts';
import { loadsRecord } from '#store/loads.ts';

export const home = loadsRecord('Home', getSummary);
export const manage = loadsRecord('Manage', getQuotas, { empty: [] });
