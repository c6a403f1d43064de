import { CompanyEyeApi } from '#features/company_diagnosis/company_diagnosis.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';

/** The indicators in which the company stood out in a month, for better or worse. */
export const dataIndicators = loadsRecord('DataIndicators', CompanyEyeApi.query, {
  empty: [],
  keepOnLoad: true,
});
/** What is known about an indicator in general: why it may be weak, and how to improve it. */
export const dataIndicator = loadsRecord('DataIndicator', CompanyEyeApi.get, {
  keepOnLoad: true,
});
/** What similar companies reach in one indicator. */
export const reference = loadsRecord('Reference', CompanyEyeApi.reference, { keepOnLoad: true });
/** The company's rank in one indicator, month by month. */
export const trend = loadsRecord('Trend', CompanyEyeApi.trend, { empty: [], keepOnLoad: true });

export const companyEyePart: StorePart = {
  parts: [dataIndicators, dataIndicator, reference, trend],
};
