import { CompanyEyeActions } from '#features/boss_home/home_actions.ts';
import { CompanyEyeApi } from '#features/company_diagnosis/company_diagnosis.ts';
import { loadsRecord } from '#store/loads.ts';

/** The month of the latest diagnosis report, and whether somebody has opened the report. */
export const companyEye = loadsRecord(CompanyEyeActions, 'CompanyEye', CompanyEyeApi.read, {
  keepOnLoad: true,
});
