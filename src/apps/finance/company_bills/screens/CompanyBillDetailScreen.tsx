/*
 * Connects the shared bill view to the company's data. The chosen bill and plan are the state that
 * drives the screen: a new choice changes the queries, the download button and the bill id handed
 * to the goods screen.
 */
import { useState } from 'react';
import { BillDetailView } from '#apps/finance/cycle_bills/BillDetailView.tsx';
import {
  companyBillDetail,
  companyBills,
  companyOverview,
  getCompanyRepaymentTexts,
} from '#apps/finance/cycle_bills/bills.ts';
import type { BillChoice } from '#apps/finance/cycle_bills/records.ts';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { shareBill } from '../bill_export';
import { companyGoodsScene } from './CompanyGoodsScreen';

/** One bill of the company. */
export function CompanyBillDetailScreen({ choice }: { choice: BillChoice }) {
  const launch = useLaunch();
  const router = useRouter();
  // The prop counts only for the first render; after that `onChoose` replaces the choice.
  const [current, setCurrent] = useState(choice);
  const org_code = launch.staff.org.code;
  // The overview depends on the bill alone, the lines also on the plan, so another plan of the
  // same bill changes just the second query.
  const billQuery = { org_code, id: current.billId };
  const overview = useLoaded(companyOverview, billQuery);
  const lines = useLoaded(companyBillDetail, { ...billQuery, plan_id: current.planId });
  // The bills to choose from were loaded by the screen that lists them.
  const { records: bills } = useSlice(companyBills);
  // Set from inside the screen because the download must follow `current`, not the bill first
  // opened.
  useSceneBar({
    right: <NavBarButton text="账单下载" onPress={() => shareBill(launch, current.billId)} />,
  });
  return (
    <BillDetailView
      debtor="company"
      overview={overview}
      lines={lines}
      bills={bills}
      current={current}
      onChoose={setCurrent}
      getRepaymentTexts={(line) => getCompanyRepaymentTexts({ org_code, line })}
      onOpenGoods={({ id }) => router.open(companyGoodsScene, { id, parent_id: current.billId })}
    />
  );
}

export const companyBillDetailScene = scene({
  key: 'companyBillDetail',
  title: '企业账单',
  screen: CompanyBillDetailScreen,
});
