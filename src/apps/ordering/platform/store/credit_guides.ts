import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { helpDocument } from '../product_records';

/** The codes of the help documents about credit and its deposit. */
export const CreditGuideCodes = {
  APPLY: 'edushenqing',
  ACTIVATE: 'edujihuo',
  TOP_UP: 'baozhengjinchongzhi',
} as const;

export const creditGuide = loadsRecord(
  'CreditGuide',
  endpoint<{ code: string }>(
    GlobalBackendApiPath,
    // `:orgCode` stands for the code of the user's organisation.
    'GET /:orgCode/velora/documents/help/{code}',
  ).answers(helpDocument),
);
