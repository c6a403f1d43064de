/*
 * Shows the total credit of the organisation, a menu to the related pages, and a card for each
 * person who has applied. Two stores feed it with the same query: the summary gives the totals and
 * the platform balance, the accounts give the cards. The summary gates the whole page, while the
 * accounts have their own loading area inside it, so the menu is usable before the cards arrive.
 * Cards pass on the figures they already hold when they open a detail page.
 */
import { StyleSheet, View } from 'react-native';
import type { QuotaManagementAccount } from '#apps/finance/quotas.ts';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { creditAccounts, hasApplied, quotaSummary } from '../store/accounts';
import { accountDetailsScene } from './AccountDetailsScreen';
import { amountUsedScene } from './AmountUsedScreen';
import { creditHelpScene } from './CreditHelpScreen';
import { creditManageScene } from './CreditManageScreen';
import { depositPaidScene } from './DepositPaidScreen';
import { QuotaNotes } from './QuotaNotes';

/** The credit of the retailer, and of each legal person. */
export function CreditHomeScreen() {
  // Both stores take this same query, so the totals and the cards refer to the same organisation.
  const query = { org_code: useLaunch().staff.org.code };
  const summary = useLoaded(quotaSummary, query);
  const accounts = useLoaded(creditAccounts, query);
  // The user may have paid the arrears in another mini app.
  useSceneReturn(() => {
    // Both stores are refreshed together, because the totals in the band and the amounts on the
    // cards come from separate requests and would otherwise disagree.
    summary.refresh();
    accounts.refresh();
  });
  // The outer `LoadedView` waits for the summary, the inner one for the accounts. People who have
  // not applied are filtered out here; they still appear on the page behind 额度管理, where they can
  // apply. An account without an id is keyed by its position among the filtered rows.
  return (
    <LoadedView store={summary}>
      {({ available_amount, total_amount, arrears_amount }) => (
        <ScrollView style={styles.fullScreen} refreshControl={pullToRefresh(summary, accounts)}>
          <TotalBand sums={{ '可用额度(元)': available_amount, '总额度(元)': total_amount }} />
          {/* Despite its name, `arrears_amount` is a balance: it is negative while the retailer owes money. */}
          <QuotaNotes platformBalance={arrears_amount} onRetry={summary.refresh} />
          <Menu />
          <LoadedView store={accounts} isEmpty={!accounts.result.length} style={local.waiting}>
            {(result) =>
              result
                .filter(hasApplied)
                .map((account, index) => (
                  <PersonCard
                    key={account.business_credit_account_id ?? `row ${index}`}
                    account={account}
                  />
                ))
            }
          </LoadedView>
        </ScrollView>
      )}
    </LoadedView>
  );
}

function Menu() {
  const router = useRouter();
  return (
    <View style={local.menu}>
      <MenuItem
        icon="account-cash"
        text="额度管理"
        onPress={() => router.open(creditManageScene)}
      />
      <MenuItem
        icon="receipt-text-outline"
        text="用款明细"
        onPress={() => router.open(accountDetailsScene)}
      />
      <MenuItem
        icon="help-circle-outline"
        text="常见问题"
        onPress={() => router.open(creditHelpScene)}
      />
    </View>
  );
}

/**
 * The items share the width of the menu equally through `flex: 1`, so another item narrows the
 * others instead of starting a new row.
 */
const MenuItem = ({
  icon,
  text,
  onPress,
}: {
  icon: GlyphName;
  text: string;
  onPress: () => void;
}) => (
  <Touchable onPress={onPress} style={local.menuItem}>
    <Glyph name={icon} size={28} color={Theme.PRIMARY_COLOR} />
    <Text style={local.menuText}>{text}</Text>
  </Touchable>
);

/**
 * An account may lack `business_credit_account_id`. Its card still shows the three amounts, but
 * the rows for loans and deposits cannot be pressed, since both detail pages are opened by that
 * id.
 */
function PersonCard({ account }: { account: QuotaManagementAccount }) {
  const router = useRouter();
  const { business_credit_account_id: account_id, cust_name, used_amount } = account;
  const { activate_amount, activate_deposit_amount } = account;
  // `used_amount` travels along with the id, so the opened page gets the figure that the user has
  // just seen on the card.
  const openLoans = () => router.open(amountUsedScene, { account_id, used_amount });
  // The name and the two amounts let the deposit page fill its title and its header at once. It
  // replaces the amounts when its own copy of the account has loaded.
  const openDeposits = () =>
    router.open(depositPaidScene, {
      account_id,
      cust_name,
      activate_amount,
      activate_deposit_amount,
    });
  return (
    <View style={local.card}>
      <Text style={local.name}>{cust_name}</Text>
      <Row title="可用额度" amount={account.available_amount} />
      <Row title="已用额度" amount={used_amount} onPress={account_id ? openLoans : undefined} />
      <Row
        title="已缴纳保证金"
        amount={activate_deposit_amount}
        onPress={account_id ? openDeposits : undefined}
      />
    </View>
  );
}

/**
 * Whether `onPress` is given decides everything about the row: with it the row is a button with a
 * chevron, without it the row is disabled and has no button role. 可用额度 on the card is such a plain
 * row.
 */
function Row({ title, amount, onPress }: { title: string; amount: number; onPress?: () => void }) {
  // The row without a chevron gets an empty view in its place. Otherwise its amount would move to
  // the right edge and no longer line up with the amounts in the other rows.
  return (
    <Touchable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={local.row}
    >
      <Text style={local.text}>{title}</Text>
      <Text style={local.amount}>{formatMoney(amount)}</Text>
      {onPress ? (
        <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
      ) : (
        <View style={local.noArrow} />
      )}
    </Touchable>
  );
}

/**
 * `noArrow` is as wide as the chevron in `Row`, 20, and the two must change together. `waiting`
 * gives the loading area of the accounts a fixed height of 240, as it sits inside a scroll view
 * and has no screen height to fill.
 */
const local = StyleSheet.create({
  menu: { ...styles.bt, flexDirection: 'row', backgroundColor: Theme.WHITE },
  menuItem: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: Theme.PADDING_LG },
  menuText: { fontSize: 13, color: Theme.TEXT_COLOR },
  waiting: { height: 240 },
  card: {
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  name: { marginBottom: 4, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  row: { ...styles.layoutRowStartCenter, minHeight: 44 },
  text: { flex: 1, fontSize: 14, color: Theme.PARAGRAPH_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, color: Theme.TEXT_COLOR },
  noArrow: { width: 20 },
});
