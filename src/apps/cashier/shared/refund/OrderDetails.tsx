/*
 * Shows a loaded order from top to bottom: shop and amount, the refund if it has a number, the
 * payment, and the buttons. It sends nothing itself. The refund button calls `onRefund`, and the
 * parent starts the refund and replaces these details while it runs.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { fenToYuanText } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { TradeLines } from '../TradeLines';
import type { RefundOrder } from './refund';

interface OrderDetailsProps {
  order: RefundOrder;
  onRefund: () => void;
}

/**
 * Prefixes for the refunded amount by `refund_status`. Another status finds no text, and the
 * refund line then has a label without a value.
 */
const refundTexts: Record<string, string> = { S: '已退款 ¥', F: '退款失败¥' };

/** The details of a payment and its refund, with a button to refund the payment. */
export function OrderDetails({ order, onRefund }: OrderDetailsProps) {
  const router = useRouter();
  const { refund_status: status = '', refund_financial_order_no: refundNo } = order;
  // Used for the payment and for the refund line alike, so a refund is shown with the full amount
  // of the order.
  const amount = fenToYuanText(order.amount);
  const refundText = refundTexts[status];
  // Either sign of a refund hides the refund button. Status `F` counts too, so a failed refund
  // can't be started again from here. The refund part above needs the number: a status alone hides
  // the button but shows no part.
  const hasRefund = !!status || !!refundNo;
  return (
    <View style={local.page}>
      <View style={local.head}>
        <Text style={local.name}>{order.retailer_name}</Text>
        <Text style={local.amount}>¥ {amount}</Text>
      </View>
      {!!refundNo && (
        <View style={local.part}>
          <TradeLines
            lines={[
              ['退款记录', refundText && refundText + amount, Theme.DANGER_COLOR],
              ['', order.refund_at, Theme.CAPTION_TEXT_COLOR],
              ['退款单号', refundNo],
            ]}
          />
        </View>
      )}
      <View style={local.part}>
        <TradeLines
          lines={[
            ['当前状态', order.result_code === '000000' ? '支付成功' : '支付失败'],
            ['商品', order.body],
            ['商户全称', order.agent_name],
            ['支付时间', order.gmt_payment],
            ['交易单号', order.unipay_order_no],
            ['商户单号', order.financial_order_no],
          ]}
        />
      </View>
      {!hasRefund && <Button size="large" type="primary" text="确认退款" onPress={onRefund} />}
      <Button size="large" type="mild" text="返回" onPress={router.back} />
    </View>
  );
}

const local = StyleSheet.create({
  page: { padding: Theme.PADDING_LG, gap: Theme.PADDING_LG },
  head: { alignItems: 'center', gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_SM },
  name: { fontSize: Theme.FONT_SIZE_LG, textAlign: 'center', color: Theme.TEXT_COLOR },
  amount: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  part: { ...styles.bt, paddingTop: Theme.PADDING_LG },
});
