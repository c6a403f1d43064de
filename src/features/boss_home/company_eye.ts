import { loadsRecord } from '#store/loads.ts';
import { CompanyEyeApi } from '../company_diagnosis/company_diagnosis';
import { CompanyEyeActions } from './boss_groups';

/** The latest diagnosis report, and whether anybody has looked at it. */
export const companyEye = loadsRecord(CompanyEyeActions, 'CompanyEye', CompanyEyeApi.read, {
  keepOnLoad: true,
});
