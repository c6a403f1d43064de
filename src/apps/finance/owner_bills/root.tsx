import { CycleBillStore } from '#apps/finance/cycle_bills/bills.ts';
import { ownerBillsScene } from '#apps/finance/cycle_bills/OwnerBillsScreen.tsx';
import { ownerBillOpener } from '#apps/finance/cycle_bills/owner_bill_opener.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** The bills of the legal person whose credit account the link names, or else the user's own bills. */
export default miniApp({
  parts: [CycleBillStore, ownerBillOpener],
  scenes: [ownerBillsScene],
});
