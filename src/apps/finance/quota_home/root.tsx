import { miniApp } from '#frame/mini_app.tsx';
import { QuotaHomeScreen } from './QuotaHomeScreen';
import { creditAccounts, quotaSummary } from './quota_store';

/** The credit of the retailer, and the way to more. */
export default miniApp({
  parts: [quotaSummary, creditAccounts],
  scenes: [{ key: 'home', title: '我的额度', screen: QuotaHomeScreen }],
});
