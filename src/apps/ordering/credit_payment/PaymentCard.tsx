/*
 * Renders one payment as a card: who pays, whether that person has signed, whose credit is used,
 * the amount and the state. The state string picks a label, a colour and a note from a table. Two
 * states add something more: `locked` brings the pay button, and `failed` brings the reason if
 * there is one. The card keeps no state of its own, and a press hands the whole payment back
 * through `onPay`.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import type { PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface StateLook {
  label: string;
  color: string;
  /** Shown after the amount. */
  note?: string;
}

/**
 * Keyed by the state string of the payment. Because the key type is `string`, the compiler doesn't
 * report a state that has no entry, so the lookup in `PaymentCard` needs its fallback.
 */
const stateLooks: Record<string, StateLook> = {
  // A "locked" payment hasn't been started yet.
  locked: { label: '待支付', color: Theme.TEXT_COLOR },
  pending: { label: '支付中', color: Theme.WARNING_COLOR, note: '银行放款中' },
  succeed: { label: '支付成功', color: Theme.SUCCESS_COLOR, note: '已支付' },
  failed: { label: '未支付', color: Theme.DANGER_COLOR, note: '支付失败' },
};

interface PaymentCardProps {
  payment: PurchaseOrderPayment;
  /**
   * Blocks only the pay button; the rest of the card looks the same.
   */
  disabled: boolean;
  onPay: (payment: PurchaseOrderPayment) => void;
}

/** One legal person's payment of an order. */
export function PaymentCard({ payment, disabled, onPay }: PaymentCardProps) {
  // The contract state is used only as true or false, for the tag. It doesn't hide or disable the
  // pay button, which depends on `state` and `disabled`.
  const { state, amount, failed_reason, business_contract_state: isSigned } = payment;
  const { person_name, funder_name } = payment.financial_credit_account;
  // A state without an entry gets an empty label, the normal text colour and no note, so the card
  // can still show the amount.
  const look: StateLook = stateLooks[state] ?? { label: '', color: Theme.TEXT_COLOR };
  const { label, color, note } = look;
  return (
    <View style={local.card}>
      <View style={local.line}>
        <Text numberOfLines={1} style={local.name}>
          {person_name}
        </Text>
        <Tag
          color={isSigned ? 'rgba(81, 126, 255, 0.14)' : 'rgba(255, 93, 93, 0.14)'}
          textColor={isSigned ? Theme.PRIMARY_COLOR : Theme.DANGER_COLOR}
          style={local.tag}
        >
          {isSigned ? '已签约' : '未签约'}
        </Tag>
      </View>
      <Text style={local.small}>{`使用${funder_name}额度支付`}</Text>
      <View style={local.foot}>
        <View style={styles.fill}>
          <Text style={local.small}>{label}</Text>
          <View style={local.line}>
            <Text style={[local.amount, { color }]}>{formatPlainMoney(amount, '￥')}</Text>
            {!!note && <Text style={[local.small, { color }]}>{note}</Text>}
          </View>
          {state === 'failed' && !!failed_reason && (
            <Text style={[local.small, { color }]}>{`失败原因: ${failed_reason}`}</Text>
          )}
        </View>
        {state === 'locked' && (
          <Button
            round
            size="small"
            color={Theme.CORVAN_DEPUTY_COLOR}
            text="立即支付"
            disabled={disabled}
            style={local.button}
            onPress={() => onPay(payment)}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `name` may shrink and is held to one line, so a long name is cut off.
 */
const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.PADDING_MD,
    marginBottom: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  line: { ...styles.layoutRowStartCenter, flexWrap: 'wrap', gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500' },
  tag: { alignSelf: 'center' },
  small: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  foot: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, marginTop: Theme.PADDING_SM },
  amount: { ...styles.number, fontSize: 20, lineHeight: 28 },
  button: { paddingHorizontal: Theme.PADDING_LG },
});
