import { getCreditAccounts, getQuotaSummary } from '#apps/finance/quotas.ts';
import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { loadsRecord } from '#store/loads.ts';

// Each slice is named after the scene that shows it.
export const quotaSummary = loadsRecord('Home', getQuotaSummary, {
  keepOnLoad: true,
  ...loadingNotices,
});
export const creditAccounts = loadsRecord('Manage', getCreditAccounts, { empty: [] });
