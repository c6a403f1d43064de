/*
 * Draws the cards for single loans of a credit account, one layout for unsettled loans and one for
 * settled ones. Both fill a `FactCard` with four `Fact`s, which wrap into two lines of two, and
 * end with the same bank lines across the full width. The rows keep no state and trust their
 * caller to choose the layout that fits the loan.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { CreditLoan } from '../store/loans';

/** A card with two facts in each line. */
export const FactCard = ({ children }: { children: ReactNode }) => (
  <View style={local.card}>{children}</View>
);

/** A value below its label. */
export const Fact = ({ label, text, color }: { label: string; text: string; color?: string }) => (
  <View style={local.fact}>
    <Text style={local.label}>{label}</Text>
    <Text style={[local.value, !!color && { color }]}>{text}</Text>
  </View>
);

/** The bank of all loans that name none. */
const USUAL_BANK = '澄川银行股份有限公司';

/**
 * Takes the whole loan as spread props. `||` makes an empty bank name fall back to `USUAL_BANK`
 * just like a missing one, while the bank's loan number has no fallback.
 */
const BankLines = ({ bank_name, bank_loan_no }: CreditLoan) => (
  <View style={local.bank}>
    <Text style={local.label}>借款银行：{bank_name || USUAL_BANK}</Text>
    <Text style={local.label}>银行借据：{bank_loan_no}</Text>
  </View>
);

export function UnsettledLoanRow({ item }: { item: CreditLoan }) {
  const { amount, paid_amount, wait_repay_amount } = item;
  // Despite its name, `wait_repay_amount` is already repaid. It only waits for the bank to settle it.
  const repaid = paid_amount + wait_repay_amount;
  // For an amount of 100000 fen with 30000 paid and 20000 waiting, the card shows 50000 as repaid
  // and 50000 as remaining. Leaving the waiting part out would tell the borrower that 70000 is
  // still owed.
  return (
    <FactCard>
      <Fact label="借款日期" text={Formatter.formatDay(item.effect_date)} />
      <Fact label="借款金额" text={`${formatPlainMoney(amount)}元`} />
      <Fact label="已还金额" color={Theme.SUCCESS_COLOR} text={`${formatPlainMoney(repaid)}元`} />
      <Fact
        label="剩余金额"
        color={Theme.DANGER_COLOR}
        text={`${formatPlainMoney(amount - repaid)}元`}
      />
      <BankLines {...item} />
    </FactCard>
  );
}

/**
 * The status text is fixed, so pass only settled loans. The settlement day comes from
 * `updated_at`, as the loan record has no separate field for it.
 */
export const SettledLoanRow = ({ item }: { item: CreditLoan }) => (
  <FactCard>
    <Fact label="借款日期" text={Formatter.formatDay(item.effect_date)} />
    <Fact label="借款金额" text={`${formatPlainMoney(item.amount)}元`} />
    <Fact label="结清日期" text={Formatter.formatDay(item.updated_at)} />
    <Fact label="借款状态" color={Theme.SUCCESS_COLOR} text="已结清" />
    <BankLines {...item} />
  </FactCard>
);

/**
 * Two facts of 50% fill a line exactly, so a column gap or a wider `fact` would push each one onto
 * its own line.
 */
const local = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: Theme.PADDING_MD,
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  fact: { width: '50%', gap: 2 },
  label: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  bank: { ...styles.bt, width: '100%', gap: 2, paddingTop: Theme.PADDING_SM },
});
