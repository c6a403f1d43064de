import { CycleBillStore } from '#features/cycle_bills/bills.ts';
import { miniApp } from '#shell/mini_app.tsx';
import { CompanyAccountScreen } from './screens/CompanyAccountScreen';

/** What the company and its legal persons owe to the bank, bill by bill. */
export default miniApp({
  parts: [CycleBillStore],
  scenes: [{ key: 'companyAccount', title: '金融账户', screen: CompanyAccountScreen }],
});
