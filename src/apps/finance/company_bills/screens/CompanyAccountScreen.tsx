/*
 * Loads the accounts of the user's organization and draws them in the order of the answer.
 * `isCompany` picks the card and with it the way onward: the company's bills need no parameters,
 * because that screen finds its account itself, while a legal person's bills need the name, phone
 * and account id. The loading state, the empty state and pull to refresh share one store.
 */
import { StyleSheet } from 'react-native';
import { OwnerAccountCard } from '#apps/finance/cycle_bills/AccountCard.tsx';
import { companyAccounts } from '#apps/finance/cycle_bills/bills.ts';
import { ownerBillsScene } from '#apps/finance/cycle_bills/OwnerBillsScreen.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { CompanyAccountCard, isCompany } from './CompanyAccountCard';
import { companyBillsScene } from './CompanyBillsScreen';

/** The accounts of the company and its legal persons. A press on an account opens its bills. */
export function CompanyAccountScreen() {
  const { staff } = useLaunch();
  // Both kinds of card use it. The owner's scene takes the name as `nick_name`, so `owner_name` is
  // renamed on the way.
  const router = useRouter();
  const accounts = useLoaded(companyAccounts, { org_code: staff.org.code });
  return (
    <LoadedView store={accounts} isEmpty={!accounts.result.length}>
      <ScrollView
        style={styles.fullScreen}
        contentContainerStyle={local.content}
        refreshControl={pullToRefresh(accounts)}
      >
        {accounts.result.map((account, index) =>
          isCompany(account) ? (
            <CompanyAccountCard
              key={index}
              item={account}
              onOpen={() => router.open(companyBillsScene)}
            />
          ) : (
            <OwnerAccountCard
              key={index}
              item={account}
              onOpen={({ owner_name, phone, financial_credit_account_id }) =>
                router.open(ownerBillsScene, {
                  nick_name: owner_name,
                  phone,
                  financial_credit_account_id,
                })
              }
            />
          ),
        )}
      </ScrollView>
    </LoadedView>
  );
}

/**
 * The padding belongs to the scrolled content, so it follows the last card instead of shrinking
 * the visible area.
 */
const local = StyleSheet.create({ content: { paddingBottom: Theme.PADDING_LG } });
