import { miniApp } from '#frame/mini_app.tsx';
import { QuotaHomeScreen } from './QuotaHomeScreen';
import { creditAccounts, quotaSummary } from './quota_store';

/** Shows the credit quota of the retailer. Legal persons can apply for more. */
export default miniApp({
  parts: [quotaSummary, creditAccounts],
  scenes: [{ key: 'home', title: '我的额度', screen: QuotaHomeScreen }],
});
