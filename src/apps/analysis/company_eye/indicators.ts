import { CompanyEyeApi } from '#features/company_diagnosis/company_diagnosis.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';

/** In what the company stood out in a month. */
export const dataIndicators = loadsRecord('DataIndicators', CompanyEyeApi.query, {
  empty: [],
  keepOnLoad: true,
});
/** What an indicator means, and what can be done about it. */
export const dataIndicator = loadsRecord('DataIndicator', CompanyEyeApi.get, {
  keepOnLoad: true,
});
export const reference = loadsRecord('Reference', CompanyEyeApi.reference, { keepOnLoad: true });
export const trend = loadsRecord('Trend', CompanyEyeApi.trend, { empty: [], keepOnLoad: true });

export const companyEyePart: StorePart = {
  parts: [dataIndicators, dataIndicator, reference, trend],
};
