import { Notification } from './notification';

/** An alert for screens that don't show a failed request themselves: `{ onFailure: alertLoadFailed }`. */
export const alertLoadFailed = () =>
  void Notification.alert({ message: '加载失败', okText: '确定' });

/** Shows a toast while figures load, and an alert with the reason if that fails. */
export const loadingNotices = {
  toast: { load: '加载中...', refresh: '刷新中...' },
  onFailure: ({ message }: { message: string }) =>
    void Notification.alert({ message: message || '请联系后台管理员', okText: '确认' }),
};
