import { TargetAction } from '#features/boss_home/home_actions.ts';
import { type CompareTargetConfig, ZidezUvazApi } from '#features/boss_home/store_sales.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';

/**
 * The settings for the comparison of the sales. `loading` and `error` also tell about a save, and `res` is its answer.
 */
export const target = loadsRecord(TargetAction, 'Target', ZidezUvazApi.getTarget, {
  initialFields: { res: {} as object },
  handlers: {
    SET_TARGET: () => ({ loading: true, loaded: false, error: null, res: {} }),
    SET_TARGET_DONE: (_, { result }) => ({
      loading: false,
      loaded: true,
      error: null,
      res: result,
    }),
    SET_TARGET_FAIL: (_, { error }) => ({ loading: false, loaded: false, error }),
  },
});

/** Sets the member day to the first of the month, unless one was chosen. */
export const withDefaultMemberDay = (config: CompareTargetConfig) => ({
  ...config,
  member_day: config.member_day || 1,
});

const watchSetTarget = submitListener(TargetAction, 'setTarget', {
  call: ZidezUvazApi.setTarget,
  failure: '保存失败',
  showError: (message) => Notification.alert({ message, okText: '确定' }),
  onSuccess(_answer, { callbackFn, hideFn }) {
    callbackFn?.();
    hideFn?.();
  },
});

export const compareTargetPart: StorePart = { parts: [target], listeners: [watchSetTarget] };
