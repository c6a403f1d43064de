import { CycleBillStore } from '#apps/finance/cycle_bills/bills.ts';
import { ownerBillsScene } from '#apps/finance/cycle_bills/OwnerBillsScreen.tsx';
import { ownerOverviewDataPart } from '#apps/finance/cycle_bills/owner_overview.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** The bills of the legal person whose account the link names, by default of the user. */
export default miniApp({
  parts: [CycleBillStore, ownerOverviewDataPart],
  scenes: [ownerBillsScene],
});
