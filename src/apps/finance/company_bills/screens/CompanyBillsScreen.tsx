/*
 * Shows the company's bills as a paged list under the card of its account. The bills and the
 * account come from two stores with the same query, and the header has its own loading state. A
 * press on a plan leads to the detail screen, which takes its list of bills from the store loaded
 * here.
 */
import { BillingDay } from '#apps/finance/cycle_bills/AccountCard.tsx';
import { BillBlock } from '#apps/finance/cycle_bills/BillBlock.tsx';
import { companyAccounts, companyBills } from '#apps/finance/cycle_bills/bills.ts';
import { openAccountFlows } from '#apps/finance/cycle_bills/OwnerBillsScreen.tsx';
import { type BillAccount, type CycleBill, choiceOf } from '#apps/finance/cycle_bills/records.ts';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { CompanyAccountCard, isCompany } from './CompanyAccountCard';
import { companyBillDetailScene } from './CompanyBillDetailScreen';

/** The bills of the company. */
export function CompanyBillsScreen() {
  const { staff } = useLaunch();
  const query = { org_code: staff.org.code };
  const bills = useLoaded(companyBills, query);
  const accounts = useLoaded(companyAccounts, query);
  return (
    <SimplePagedList
      store={bills}
      refresh={() => {
        // The header has a store of its own. Without the second refresh its debt could be older
        // than the bills below.
        bills.refresh();
        accounts.refresh();
      }}
      itemView={CompanyBill}
      ListHeaderComponent={
        <LoadedView store={accounts} style={{ height: 200 }}>
          {(result) => <CompanyHeader account={result.find(isCompany)} />}
        </LoadedView>
      }
    />
  );
}

/**
 * `account` is undefined if no account passes `isCompany`; the header then stays empty and the
 * bills are still listed. The card gets no `onOpen`, since its bills are already on this screen.
 */
const CompanyHeader = ({ account }: { account?: BillAccount }) =>
  account ? (
    <>
      <CompanyAccountCard item={account} />
      <BillingDay shipRole={account.ship_role} />
    </>
  ) : null;

function CompanyBill({ item: bill }: { item: CycleBill }) {
  const router = useRouter();
  return (
    <BillBlock
      bill={bill}
      debtor="company"
      onOpen={(plan) => router.open(companyBillDetailScene, { choice: choiceOf(bill, plan) })}
    />
  );
}

/**
 * The arrow function keeps the press event from reaching `openAccountFlows` as an argument.
 */
export const companyBillsScene = scene({
  key: 'companyBills',
  title: '企业流转金账户',
  screen: CompanyBillsScreen,
  right: <NavBarButton text="用款明细" onPress={() => openAccountFlows()} />,
});
