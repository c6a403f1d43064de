import { TargetAction } from '#features/boss_home/boss_groups.ts';
import { type CompareTargetConfig, ZidezUvazApi } from '#features/boss_home/store_sales.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { submitWorker } from '#store/submit.ts';

/** Which earlier period the sales are compared with; `res` is what the last save answered. */
export const target = loadsRecord(TargetAction, 'Target', ZidezUvazApi.getTarget, {
  more: { res: {} as object },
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

/** The form writes the first of the month where no day was set. */
export const withDay = (config: CompareTargetConfig) => ({
  ...config,
  member_day: config.member_day || 1,
});

const watchSetTarget = submitWorker(TargetAction, 'setTarget', {
  call: ZidezUvazApi.setTarget,
  failure: '保存失败',
  tell: (message) => Notification.alert({ message, okText: '确定' }),
  after(_answer, { callbackFn, hideFn }) {
    callbackFn?.();
    hideFn?.();
  },
});

export const compareTargetPart: StorePart = { parts: [target], listeners: [watchSetTarget] };
