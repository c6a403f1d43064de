import { Notification } from '#shell/services/notification.ts';
import { actionGroup, failure, noFields } from '#store/actions.ts';
import { type Answer, asReceived, blankIfMissing, readValue } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { slice } from '#store/slices.ts';
import { submitListener } from '#store/submit.ts';

/** The action that the host app must carry out after the log-out. */
const hostAction = blankIfMissing(asReceived<{ action?: string }>());
type HostAction = Answer<typeof hostAction>;

export const LogoutAction = actionGroup({
  /** `callbackFn` runs after a successful log-out. */
  logout: (callbackFn: (answer: HostAction) => void) => ({ callbackFn }),
  logoutDone: noFields,
  logoutFail: failure,
});

const postLogout = endpoint(null, 'POST /velora_mobile/logout', { body: [] });

export const watchLogout = submitListener(LogoutAction, 'logout', {
  call: async () => readValue(hostAction, await postLogout({})),
  onSuccess: (answer, { callbackFn }) => callbackFn(answer),
  running: '正在退出...',
  // `onFailure` shows the error.
  isHandled: () => true,
  onFailure({ message }) {
    // Lets the toast of the request disappear first.
    setTimeout(() => {
      void Notification.alert({ message: message || '网络连接异常', okText: '取消' });
    }, 200);
  },
});

export const logout = slice(
  LogoutAction,
  { loading: false, loaded: false, error: '' },
  {
    LOGOUT: () => ({ loading: true, loaded: false, error: '' }),
    LOGOUT_DONE: () => ({ loading: false, loaded: true }),
    // `loaded` tells that the request has ended, also by a failure.
    LOGOUT_FAIL: (_, { error }) => ({ loading: false, loaded: true, error }),
  },
);

export const logoutPart: StorePart = { reducers: { logout }, listeners: [watchLogout] };
