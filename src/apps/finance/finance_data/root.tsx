import { financeData } from '#features/finance_data/finance_data.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { FinanceOverviewScreen } from './screens/FinanceOverviewScreen';
import { payBacksPart } from './store/pay_backs';

/** The credit of the legal persons by month, and the amounts that they have to repay. */
export default miniApp({
  parts: [financeData, payBacksPart],
  scenes: [{ key: 'home', title: '智慧金融数据概览', screen: FinanceOverviewScreen }],
});
