import { Notification } from './notification';

/** Shows an alert, for screens that don't show failed requests themselves: `{ onFailure: alertLoadFailed }`. */
export const alertLoadFailed = () =>
  void Notification.alert({ message: '加载失败', okText: '确定' });

/** Options for `loadsRecord` that show a toast while the data is loading, and an alert with the reason of a failure. */
export const loadingNotices = {
  toast: { load: '加载中...', refresh: '刷新中...' },
  onFailure: ({ message }: { message: string }) =>
    void Notification.alert({ message: message || '请联系后台管理员', okText: '确认' }),
};
