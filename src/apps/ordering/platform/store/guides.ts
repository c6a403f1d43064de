import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import type { HelpDocument } from '../records';

/** Help documents, by which the screens are named that show them. */
export const GuideCodes = {
  APPLY: 'edushenqing',
  ACTIVATE: 'edujihuo',
  TOP_UP: 'baozhengjinchongzhi',
} as const;

export const guide = loadsRecord(
  'Guide',
  endpoint<{ code: string }, HelpDocument>(
    GlobalBackendApiPath,
    'GET /:orgCode/velora/documents/help/{code}',
    { needs: [] },
  ),
);
