/*
 * Two building blocks for pages about the movements of credit: a card with a person's totals, and
 * a row for a single movement. They share only the styles and can be used apart. The card just
 * formats the sums it is given. The row also navigates: it takes the ids of the loan from its item
 * and opens the loan's details with them.
 */
import { StyleSheet, View } from 'react-native';
import { Sum } from '#apps/finance/cycle_bills/Sum.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { CreditFlow, CreditUsedSummary } from '../store/flows';
import { borrowDetailsScene } from './BorrowDetailsScreen';

/** The amounts that one person has borrowed and repaid. */
export const LoanTotals = ({ person }: { person: CreditUsedSummary }) => (
  <View style={local.card}>
    <Text style={local.title}>采购业务</Text>
    <View style={local.sums}>
      <Sum title="当前借款" amount={person.total_purchasing_amount} />
      <Sum title="累计借款" amount={person.total_purchase_amount} />
      <Sum title="累计还款" amount={person.total_repay_amount} />
    </View>
    <Text style={local.deposit}>
      保证金{formatPlainMoney(person.total_margin_in_debt_amount, '￥')}
    </Text>
  </View>
);

/** One movement of a credit account. If it belongs to a loan, a press opens the details of the loan. */
export function FlowRow({ item }: { item: CreditFlow }) {
  // The handler exists only if the movement has a `csn`, and the rest of the row follows from
  // that: without it there is no press, no button role and no chevron.
  const router = useRouter();
  const { properties, amount, trade_at, csn, account } = item;
  // The item calls the credit account `account`, while the details page expects
  // `financial_account_id`. The ids go inside `params`, since the page reads them from that prop
  // and not from the top level.
  const openLoan = csn
    ? () => router.open(borrowDetailsScene, { params: { financial_account_id: account, csn } })
    : undefined;
  // A positive amount counts as borrowed: 200 gets a plus sign and the danger colour. Zero and
  // negative amounts, such as -200, get no added sign and keep the success colour. `properties`
  // may be absent, which leaves the title blank but still shows the date and the amount.
  return (
    <Touchable
      accessibilityRole={openLoan && 'button'}
      disabled={!openLoan}
      onPress={openLoan}
      style={local.flow}
    >
      <View style={styles.fill}>
        <Text style={local.flowTitle}>{properties?.title}</Text>
        <Text style={local.caption}>{Formatter.formatDay(trade_at)}</Text>
      </View>
      <Text style={[local.amount, amount > 0 && local.borrowed]}>
        {amount > 0 ? '+' : ''}
        {formatPlainMoney(amount)}
      </Text>
      {!!openLoan && <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />}
    </Touchable>
  );
}

/**
 * `amount` carries the success colour as its default, and `borrowed` overrides nothing but the
 * colour. It therefore has to come after `amount` in the style list of `FlowRow`.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    margin: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  sums: { flexDirection: 'row', gap: Theme.PADDING_SM },
  deposit: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  flow: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  flowTitle: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, color: Theme.SUCCESS_COLOR },
  borrowed: { color: Theme.DANGER_COLOR },
});
