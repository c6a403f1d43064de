/*
 * Lists the credit accounts of the retailer as cards below a band with the total quota. The total
 * is handed over by the scene before, while the accounts are loaded here from their own store.
 * Each card gets at most one button, chosen by the account's `apply_state`, and both kinds of
 * button leave for another page through `Page.jump`.
 */
import { StyleSheet } from 'react-native';
import { bankCreditPage } from '#apps/finance/bank_credit_page.ts';
import { QuotaCardButton, QuotaCards } from '#apps/finance/quota_cards.tsx';
import type { QuotaManagementAccount } from '#apps/finance/quotas.ts';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { creditAccounts } from './quota_store';

/** The credit accounts of the legal persons, who can apply for a quota here. */
export function QuotaManageScreen({ total_amount }: { total_amount?: number }) {
  const accounts = useLoaded(creditAccounts, { org_code: useLaunch().staff.org.code });
  // People apply on another page, so the accounts are loaded again on return. Otherwise a card
  // would still offer to apply after the user has done so.
  useSceneReturn(accounts.refresh);
  return (
    <>
      <TotalBand sums={{ '总额度(元)': total_amount }} />
      <LoadedView store={accounts}>
        {(result) => (
          <ScrollView style={styles.fullScreen} contentContainerStyle={local.cards}>
            <QuotaCards
              accounts={result}
              drawButtons={(account) => <AccountButton account={account} />}
            />
          </ScrollView>
        )}
      </LoadedView>
    </>
  );
}

/** The button on the card of an account: to apply for a quota, or afterwards to open the bank accounts. */
function AccountButton({ account }: { account: QuotaManagementAccount }) {
  const org_code = useLaunch().staff.org.code;
  // The state is compared as text, though the back-end may send the number 0. With a state other
  // than "0" and "1", such as "4", the card has no button.
  const canApply = account.apply_state === '0';
  const hasApplied = account.apply_state === '1';
  // The name goes into the link, where its "&" has to become "%26", or it would end the parameter
  // early.
  const apply = () => Page.jump(bankCreditPage({ org_code }, account.cust_name));
  if (canApply) return <QuotaCardButton text="申请额度" onPress={apply} />;
  if (!hasApplied) return null;
  return (
    <QuotaCardButton
      isPlain
      text="查看银行账户"
      onPress={() => Page.jump('/rn.html?app=CompanyBillApp')}
    />
  );
}

/**
 * The home screen passes this object to `router.open`, together with the `total_amount` that the
 * screen takes as its property.
 */
export const quotaManageScene = scene({
  key: 'manage',
  title: '额度管理',
  screen: QuotaManageScreen,
});

/**
 * `QuotaCards` returns a bare list without a container, so the space between the cards comes from
 * this `gap`.
 */
const local = StyleSheet.create({
  cards: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
});
