import { miniApp } from '#frame/mini_app.tsx';
import { QuotaHomeScreen } from './QuotaHomeScreen';
import { home, manage } from './quota_store';

/** The credit of the retailer, and the way to more. */
export default miniApp({
  parts: [home, manage],
  scenes: [{ key: 'home', title: '我的额度', screen: QuotaHomeScreen }],
});
