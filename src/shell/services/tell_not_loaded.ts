import { Notification } from './notification';

/**
 * Shows an alert for a failed request, for screens that don't show the failure themselves: `{ failed: tellNotLoaded
 * }`.
 */
export const tellNotLoaded = () => void Notification.alert({ message: '加载失败', okText: '确定' });
