/*
 * Draws one payment record as a bordered box, for both the short preview on the instructions page
 * and the full list grouped by month. The server's state code is looked up in a table that yields
 * the label and the colour of the badge, so supporting another state takes one more entry there.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { PaymentRecord } from '../store/pay_backs';

/** The review states of a payment record. */
const PaymentRecordStates: Record<string, { text: string; color: string }> = {
  AUDITING: { text: '待复核', color: '#F7B500' },
  REFUSED: { text: '复核不通过', color: '#FF5D5D' },
  HANDLE: { text: '复核中', color: '#517EFF' },
  HANDLE_FAILED: { text: '复核失败', color: '#FF5D5D' },
  FINISHED: { text: '复核通过', color: '#48ACBA' },
  REVOKING: { text: '撤销中', color: '#F7B500' },
  REVOKE_FAILED: { text: '撤销失败', color: '#FF5D5D' },
};

/** A payment with the state of its review. Without the name of an account holder, nothing is drawn. */
export function PaymentRecordRow({ item }: { item: PaymentRecord }) {
  // A code outside the table gives undefined, and the row is then drawn without a badge.
  // `FINISHED`, for example, gives 复核通过, with #48ACBA for both text and border.
  const state = PaymentRecordStates[item.state];
  // The check is made per row, so a skipped record still counts in the list that holds it: a
  // preview of three records with one nameless shows two boxes.
  if (!item.person_name) return null;
  // The amount arrives in fen and is formatted without thousands separators. A missing or empty
  // submitter appears as "-".
  return (
    <View style={local.box}>
      <View style={local.line}>
        <Text style={local.caption}>提交时间：{item.created_at}</Text>
        {!!state && (
          <Text style={[local.state, { color: state.color, borderColor: state.color }]}>
            {state.text}
          </Text>
        )}
      </View>
      <Text style={local.text}>还款账户：{item.person_name}</Text>
      <Text style={local.text}>打款金额：{formatMoney(item.amount, { commas: false })}</Text>
      <Text style={local.text}>提交记录人：{item.operator || '-'}</Text>
    </View>
  );
}

/**
 * `caption` may shrink, so a long submission time gives way to the badge beside it.
 * `hairlineWidth` is the thinnest line that the device draws.
 */
const local = StyleSheet.create({
  box: {
    gap: 4,
    marginHorizontal: Theme.PADDING_MD,
    marginBottom: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  caption: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  state: { paddingHorizontal: 6, borderWidth: 1, borderRadius: 3, fontSize: 12, lineHeight: 18 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
