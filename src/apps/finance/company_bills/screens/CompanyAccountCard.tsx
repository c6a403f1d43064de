/*
 * Draws the card of the company's account and holds the test that tells this account from those of
 * legal persons. The list of accounts shows the card with `onOpen`, so that it leads to the bills;
 * the header of the bills screen shows it without. Everything on the card comes from the one
 * `BillAccount` passed in, so it loads nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import {
  AccountCard,
  CardArrow,
  cardText,
  DepositLine,
  WalletIcon,
} from '#apps/finance/cycle_bills/AccountCard.tsx';
import type { BillAccount } from '#apps/finance/cycle_bills/records.ts';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * The type is compared as text, so a number 1 wouldn't match. `CompanyAccountScreen` draws an
 * account that fails this test as a legal person's.
 */
export const isCompany = ({ type }: BillAccount) => type === '1';

interface CompanyAccountCardProps {
  item: BillAccount;
  /**
   * Without it the card has no arrow button.
   */
  onOpen?: () => void;
}

/** The debt and the remaining quota of the company. */
export function CompanyAccountCard({ item, onOpen }: CompanyAccountCardProps) {
  // `unipay_deduct_enable` is a text, so it is compared with 'true': the text 'false' would be
  // truthy. `details` must be a list, because its length is the number of legal persons.
  const { unipay_deduct_enable, last_repayment_date, details } = item;
  return (
    <AccountCard color={Theme.PRIMARY_COLOR} onPress={onOpen}>
      <View style={[local.line, local.wrapped]}>
        <WalletIcon />
        <Text style={cardText.title}>企业流转金账户</Text>
        <View style={local.labels}>
          {unipay_deduct_enable === 'true' && <Text style={local.label}>聚合还款</Text>}
          <Text style={local.label}>自主回款</Text>
        </View>
      </View>
      <View style={local.line}>
        <View style={styles.fill}>
          <Text style={cardText.small}>当前剩余应还</Text>
          <Text adjustsFontSizeToFit numberOfLines={1} style={local.amount}>
            {formatPlainMoney(item.repayment_price, '￥')}
          </Text>
        </View>
        {!!onOpen && <CardArrow label="企业账单" onPress={onOpen} />}
      </View>
      <DepositLine amount={item.deposit_amount} />
      <View style={[local.line, local.foot]}>
        <Text style={cardText.small}>
          剩余可用额度：{formatPlainMoney(item.available_amount, '￥')}({details.length}位法人)
        </Text>
        {!!last_repayment_date && (
          <Text style={cardText.small}>应还款日：{last_repayment_date}</Text>
        )}
      </View>
    </AccountCard>
  );
}

/**
 * `foot` sets `rowGap` to 0 to override the gap of `line` when the date wraps below the quota.
 */
const local = StyleSheet.create({
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  foot: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 0 },
  wrapped: { flexWrap: 'wrap' },
  labels: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, marginLeft: 'auto' },
  label: {
    paddingHorizontal: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.WHITE,
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 18,
    color: Theme.WHITE,
  },
  amount: { ...styles.number, fontSize: 26, lineHeight: 36, color: Theme.WHITE },
});
