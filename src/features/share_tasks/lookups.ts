/*
 * Runs three small lookups for the store and defines the slices built from the same actions. Each
 * worker ties an action to the call that answers it. Two of them also pass the answer to a
 * `successFn` that travels in the request, so whoever asks can react directly instead of watching
 * the store.
 */
import { Toast } from '#components/popups/Toast.tsx';
import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker, requestWorkers } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import { AppletCodeAction, CheckMenuAction, MicroInfoAction } from './actions';
import type { MicroInfo } from './records';

/** What the article of the last looked-up address says; `request` holds the address. */
export const microInfo = recordSlice(MicroInfoAction, 'MicroInfo');
export const appletCode = recordSlice(AppletCodeAction, 'AppletCode');
export const checkMenu = recordSlice(CheckMenuAction, 'CheckMenu');

export const lookupsPart: StorePart = {
  reducers: { microInfo, appletCode, checkMenu },
  listeners: [
    requestWorkers(MicroInfoAction, 'MicroInfo', {
      toast: { load: '正在生成...', refresh: '正在生成...' },
      call: endpoint<{ url: string }, MicroInfo>(
        VireonBackendApiPath,
        'POST api/open/analysis_micro.json',
        { body: ['url'], needs: [] },
      ),
      // `successFn` is optional. It runs before the toast, so if it throws, success isn't
      // announced.
      after: (info, { successFn }) => {
        successFn?.(info);
        Toast.success('生成成功', 1);
      },
      // An error without a reason still gets a readable message, because an empty reason falls
      // back to the fixed text.
      failed: (error) =>
        Notification.alert({ message: reasonOf(error) || '生成失败', okText: '确认' }),
    }),
    requestWorker(AppletCodeAction, 'loadAppletCode', {
      // The back-end draws the code only onto finished posters.
      call: async () => ({ url: '' }),
    }),
    requestWorker(CheckMenuAction, 'loadCheckMenu', {
      call: endpoint<{ menu_code: string }>(null, 'POST /staffs/check_is_guide.json', {
        query: ['menu_code'],
        body: [],
      }),
      // Unlike the article lookup, this hands over the answer without a toast.
      after: (answer, { successFn }) => successFn?.(answer),
    }),
  ],
};
