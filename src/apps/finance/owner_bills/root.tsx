import { CycleBillStore } from '#apps/finance/cycle_bills/bills.ts';
import { ownerBillsScene } from '#apps/finance/cycle_bills/OwnerBillsScreen.tsx';
import { ownerBillOpener } from '#apps/finance/cycle_bills/owner_overview.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** The bills of a legal person. The link can name the account. By default the user's bills are shown. */
export default miniApp({
  parts: [CycleBillStore, ownerBillOpener],
  scenes: [ownerBillsScene],
});
