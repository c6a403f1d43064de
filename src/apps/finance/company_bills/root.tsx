import { CycleBillStore } from '#apps/finance/cycle_bills/bills.ts';
import { ownerBillOpener } from '#apps/finance/cycle_bills/owner_bill_opener.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { companyBillOpener } from './company_bill_opener';
import { CompanyAccountScreen } from './screens/CompanyAccountScreen';

/** The bank's bills for the loans of the company and its legal persons. */
export default miniApp({
  parts: [CycleBillStore, companyBillOpener, ownerBillOpener],
  scenes: [{ key: 'companyAccount', title: '金融账户', screen: CompanyAccountScreen }],
});
