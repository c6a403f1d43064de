import { articleInfo } from '#features/share_tasks/records.ts';
import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import { failureReason } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { AppletCodeAction, CheckMenuAction, MicroInfoAction } from './actions';

/** Title and picture of the article at a web address. */
export const microInfo = loadsRecord(
  MicroInfoAction,
  'MicroInfo',
  endpoint<{ url: string }>(VireonBackendApiPath, 'POST api/open/analysis_micro.json', {
    body: ['url'],
  }).answers(articleInfo),
  {
    toast: { load: '正在生成...', refresh: '正在生成...' },
    onSuccess: (info, { successFn }) => {
      successFn?.(info);
      Toast.info('生成成功', 1);
    },
    onFailure: (error, { successFn }) => {
      // The form then fills in the retailer's logo.
      successFn?.({});
      void Notification.alert({ message: failureReason(error) || '生成失败', okText: '确认' });
    },
  },
);

/**
 * The picture of the mini program code on a poster. The back-end has no call for it, so its address stays empty, and
 * the poster editor draws a placeholder.
 */
export const appletCode = loadsRecord(AppletCodeAction, 'AppletCode', async () => ({ url: '' }));

/** Whether the user counts as a shopping guide for the menu with this code. */
export const checkMenu = loadsRecord(
  CheckMenuAction,
  'CheckMenu',
  endpoint<{ menu_code: string }>(null, 'POST /staffs/check_is_guide.json', {
    query: ['menu_code'],
    body: [],
  }),
  { onSuccess: (answer, { successFn }) => successFn?.(answer) },
);

export const lookupsPart: StorePart = { parts: [microInfo, appletCode, checkMenu] };
