/*
 * Draws the coloured cards for accounts with cycle bills. `AccountCard` is a pressable shell for
 * any content, and `OwnerAccountCard` fills it with a person's bank card, deposit and debt. The
 * smaller pieces and `cardText` are exported for building other cards; they are white and need a
 * coloured background. Where a card can be opened, the shell and the arrow both lead to the same
 * handler, and the arrow carries the label for screen readers. `BillingDay` shows the 1st for the
 * code "1" and the 16th for any other value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { Notification } from '#shell/services/notification.ts';
import type { BillAccount } from './records';

/**
 * `color` is the background. Without `onPress` the shell is disabled, but buttons among the
 * children keep working.
 */
interface AccountCardProps {
  color: string;
  onPress?: () => void;
  children: ReactNode;
}

/** The coloured card of an account. Screen readers ignore its `onPress`, so that they reach the buttons on the card. */
export const AccountCard = ({ color, onPress, children }: AccountCardProps) => (
  <Touchable
    accessibilityRole="none"
    accessible={false}
    disabled={!onPress}
    onPress={onPress}
    style={[local.card, { backgroundColor: color }]}
  >
    {children}
  </Touchable>
);

/** The arrow on a card that can be pressed. */
export const CardArrow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Glyph name="chevron-right" color={Theme.WHITE} />
  </Touchable>
);

export const WalletIcon = () => (
  <View style={local.icon}>
    <Glyph name="wallet" size={16} color={Theme.WHITE} />
  </View>
);

const explainDeposit = () =>
  Notification.alert(
    '平台保证金将用于业务担保，包括商品滞销后经销商拒绝退货，经平台仲裁为您方责任（例如将窜货退给经销商）',
  );

/**
 * A touchable of its own inside the card, so that a press here explains the deposit instead of
 * opening the account. The slop of 10 above and below extends the 18 high text line to a target of
 * about 38.
 */
export const DepositLine = ({ amount }: { amount?: number }) => (
  <Touchable hitSlop={{ top: 10, bottom: 10 }} onPress={explainDeposit} style={local.deposit}>
    <Text style={cardText.small}>已缴纳平台保证金:{formatPlainMoney(amount, '¥')}</Text>
    <Glyph name="help-circle-outline" size={16} color={Theme.WHITE} />
  </Touchable>
);

/**
 * Without `onOpen` the card is for reading only: it has no arrow and the shell does not react,
 * though the number can still be copied.
 */
interface OwnerAccountCardProps {
  item: BillAccount;
  onOpen?: (item: BillAccount) => void;
}

/** The debt of a legal person, and the bank card to which it is repaid. */
export function OwnerAccountCard({ item, onOpen }: OwnerAccountCardProps) {
  const { owner_name, bank_card_no, state, last_repayment_date } = item;
  // `onOpen && …` passes undefined on if there is no handler, which is what disables the shell. A
  // plain arrow function would keep the card pressable and then fail on the call. The copy button
  // takes `bank_card_no` as received, not the formatted text on screen, and is left out when there
  // is no number. The due date appears only once the state is no longer "draft" and a date exists.
  return (
    <AccountCard color={Theme.CORVAN_PRIMARY_COLOR} onPress={onOpen && (() => onOpen(item))}>
      <View style={local.line}>
        <View style={local.title}>
          <WalletIcon />
          <Text style={cardText.title}>澄川银行</Text>
        </View>
        <Text style={[cardText.normal, local.owner]}>
          {owner_name}
          {'  '}还款卡
        </Text>
      </View>
      <View style={local.line}>
        {/* Never cut off, as users transfer money to this number. */}
        <Text style={local.number}>{Formatter.formatBankNumber(bank_card_no)}</Text>
        {!!bank_card_no && (
          <Button
            ghost
            size="mini"
            color={Theme.WHITE}
            text="复制"
            accessibilityLabel={`复制${owner_name}的卡号`}
            style={local.copy}
            onPress={() => copyText(bank_card_no)}
          />
        )}
        {!!onOpen && <CardArrow label={`${owner_name}的账单`} onPress={() => onOpen(item)} />}
      </View>
      <DepositLine amount={item.deposit_amount} />
      <View style={local.line}>
        <Text style={cardText.normal}>
          当前剩余应还：{formatPlainMoney(item.repayment_price, '¥')}
        </Text>
        {state !== 'draft' && !!last_repayment_date && (
          <Text style={cardText.small}>应还款日：{last_repayment_date}</Text>
        )}
      </View>
    </AccountCard>
  );
}

/** Tells on which day of the month bills are made. The back-end calls this setting `ship_role`. */
export const BillingDay = ({ shipRole }: { shipRole: string }) => (
  <Text style={local.billing}>
    出账日:每月{shipRole === '1' ? '1号' : '16号'}、恢复额度日:还款次日
  </Text>
);

/**
 * Stands below the components that use it, which works because they read it only while rendering,
 * after the module has been evaluated.
 */
export const cardText = StyleSheet.create({
  title: { fontSize: 16, fontWeight: '600', color: Theme.WHITE },
  normal: { fontSize: 14, lineHeight: 20, color: Theme.WHITE },
  small: { fontSize: 12, lineHeight: 18, color: Theme.WHITE },
});

/**
 * `line` wraps, so a due date that does not fit beside the debt moves below it. `number` takes the
 * free width and thereby pushes the copy button and the arrow to the right edge. `deposit` is only
 * as wide as its content, which leaves the rest of its line to the press on the card.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
  },
  icon: {
    ...styles.layoutCenterCenter,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  line: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    columnGap: Theme.PADDING_SM,
    minHeight: 28,
  },
  title: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  owner: { flexShrink: 1 },
  number: { ...styles.number, flex: 1, fontSize: 20, lineHeight: 28, color: Theme.WHITE },
  copy: { paddingHorizontal: Theme.PADDING_SM },
  deposit: { ...styles.layoutRowStartCenter, alignSelf: 'flex-start', gap: 4 },
  billing: {
    paddingVertical: Theme.PADDING_SM,
    fontSize: 12,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
