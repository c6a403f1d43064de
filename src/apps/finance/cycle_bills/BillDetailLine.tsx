/*
 * Draws one row of a bill with its title, an optional description link, its amount and its time.
 * The scene decides the layout: an owner's row can start with a coloured badge, while a company's
 * row gets a fold arrow that opens the shares of the persons. Taps on the links leave through the
 * two callbacks with the whole item, so the row loads nothing itself. Its only state is whether it
 * is unfolded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { FoldArrow } from './BillBlock';
import type { CycleBillDetail } from './records';

/**
 * One object serves both repayment types, so a change here alters both badges. The caption under
 * the amount still tells them apart: `autonomy_repay` reads 还款, `unipay_repay` reads 入账.
 */
const repaymentBadge = { text: '还', color: Theme.SUCCESS_COLOR };
/** The badges of the lines by their `type`. A "shipment" is a loan for goods. */
const badges: Record<string, { text: string; color: string }> = {
  autonomy_repay: repaymentBadge,
  unipay_repay: repaymentBadge,
  shipment: { text: '入', color: Theme.DANGER_COLOR },
  carry_over: { text: '结', color: Theme.WARNING_COLOR },
};

interface BillDetailLineProps {
  /**
   * Handed back unchanged to both callbacks. Its `person_cycle_bill_details` must be an array,
   * even if an empty one, once the line is expanded.
   */
  item: CycleBillDetail;
  /**
   * Whose bill it is. On a company's bill, the line can be expanded to show the shares of the legal persons, and a loan
   * has a link to its goods.
   */
  scene: 'company' | 'owner';
  /** Opens a popup that describes the loan or repayment. */
  showPopup: (item: CycleBillDetail) => void;
  /** Opens the goods that were bought with the loan. */
  onOpenGoods: (item: CycleBillDetail) => void;
}

/** One line of a bill: a loan or a repayment. */
export function BillDetailLine({
  item,
  scene: debtor,
  showPopup,
  onOpenGoods,
}: BillDetailLineProps) {
  // Starts folded and belongs to this mounted row. Only the company layout has the toggle, so on
  // an owner's bill this stays false and no shares are drawn.
  const [isExpanded, setExpanded] = useState(false);
  // `time` is also printed beside the shares: they bring their own amount and type, but are shown
  // with the time of the line.
  const { title, description, type, time } = item;
  // Undefined for a type without an entry, such as `refund_shipment`. The row of an owner's bill
  // then starts with its title.
  const badge = badges[type];
  // A share of type `shipment` reads as a part of the loan, and a share of another type as a
  // repayment for that person. With an empty name, the two texts become "-出货分摊" and "为-还款". The
  // shares hold no state of their own, so the index is enough as their key.
  return (
    <View style={local.box}>
      <View style={local.line}>
        {debtor === 'owner' && !!badge && (
          <Text style={[local.badge, { backgroundColor: badge.color }]}>{badge.text}</Text>
        )}
        <View style={styles.fill}>
          {debtor === 'company' ? (
            <Touchable
              accessibilityState={{ expanded: isExpanded }}
              hitSlop={10}
              onPress={() => setExpanded(!isExpanded)}
              style={local.toggle}
            >
              <FoldArrow isExpanded={isExpanded} />
              <Text style={local.title}>{title}</Text>
            </Touchable>
          ) : (
            <Text style={local.title}>{title}</Text>
          )}
          <View style={debtor === 'company' && local.underTitle}>
            {!!description && <Link text={description} onPress={() => showPopup(item)} />}
            {debtor === 'company' && type === 'shipment' && (
              <Link text="出货统计" onPress={() => onOpenGoods(item)} />
            )}
          </View>
        </View>
        <AmountAndTime amount={item.amount} time={time} type={type} />
      </View>
      {isExpanded &&
        item.person_cycle_bill_details.map((share, index) => (
          <View key={index} style={[local.line, local.share]}>
            <Text style={[local.caption, styles.fill]}>
              {share.type === 'shipment'
                ? `${share.person_name || '-'}出货分摊`
                : `为${share.person_name || '-'}还款`}
            </Text>
            <AmountAndTime amount={share.amount} time={time} type={share.type} />
          </View>
        ))}
    </View>
  );
}

/**
 * The text may be short and is only 18 high. With the padding of 2 on both sides and the hit slop
 * of 4 and 8, one line of text responds over a height of 34.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable
    accessibilityRole="link"
    hitSlop={{ top: 4, bottom: 8 }}
    onPress={onPress}
    style={local.link}
  >
    <Text style={local.linkText}>{text}</Text>
  </Touchable>
);

/**
 * The sign of `amount` alone picks the colour: zero or less is drawn as repaid, whatever the
 * `type`. The `type` only chooses the word after the time.
 */
type AmountAndTimeProps = Pick<CycleBillDetail, 'amount' | 'time' | 'type'>;

/** Only the borrower's own repayments are called "还款". All else is "入账", even repayments out of customers' payments. */
const AmountAndTime = ({ amount, time, type }: AmountAndTimeProps) => (
  <View style={local.amountAndTime}>
    <Text style={[local.amount, amount <= 0 && local.repaid]}>
      {formatPlainMoney(amount, '￥')}
    </Text>
    <Text style={local.caption}>
      {Formatter.formatDateTime(time, 'MM-DD HH:mm:ss')}
      {type === 'autonomy_repay' ? '还款' : '入账'}
    </Text>
  </View>
);

/**
 * The badge becomes a circle because its width and line height are 28 and its radius is half of
 * that; `overflow` clips the background to it. `repaid` must come after `amount` in the style
 * array, since the later colour wins.
 */
const local = StyleSheet.create({
  box: {
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  line: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_MD,
  },
  badge: {
    width: 28,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 28,
    textAlign: 'center',
    color: Theme.WHITE,
  },
  toggle: styles.layoutRowStartCenter,
  title: { flexShrink: 1, fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  underTitle: { paddingLeft: 24 },
  link: { alignSelf: 'flex-start', maxWidth: '100%', paddingVertical: 2 },
  linkText: {
    fontSize: 12,
    lineHeight: 18,
    textDecorationLine: 'underline',
    color: Theme.PRIMARY_COLOR,
  },
  share: { ...styles.bt, paddingLeft: 20 },
  amountAndTime: { alignItems: 'flex-end' },
  amount: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  repaid: { color: Theme.SUCCESS_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
