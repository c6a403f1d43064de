import type { StorePart } from '#store/create_store.ts';
import { requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import { CompanyEyeApi } from '../company_diagnosis/company_diagnosis';
import { CompanyEyeActions } from './boss_groups';

type CompanyEyeVisit = Awaited<ReturnType<typeof CompanyEyeApi.read>>;

/** The latest diagnosis report, and whether anybody has looked at it. */
export const companyEye = recordSlice<typeof CompanyEyeActions, Partial<CompanyEyeVisit>>(
  CompanyEyeActions,
  'CompanyEye',
);

export const companyEyePart: StorePart = {
  reducers: { companyEye },
  listeners: [requestWorkers(CompanyEyeActions, 'CompanyEye', { call: CompanyEyeApi.read })],
};
