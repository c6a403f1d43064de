import { Notification } from './notification';

/** For screens that don't show themselves that a request has failed: `{ failed: tellNotLoaded }`. */
export const tellNotLoaded = () => void Notification.alert({ message: '加载失败', okText: '确定' });
