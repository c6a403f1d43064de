/*
 * Shows the buyer a code to scan, and the states before and after it in which there is no code.
 * `QRPayView` chooses the page by the state of the payment, and `PayQRCode` offers the ways out
 * while the trade waits: cancel it, switch to the buyer's WeChat code, or go back.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { Button } from '#components/buttons/Button.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { PayAction } from '../store/actions';
import type { Payment } from '../store/pay';
import { CancelButton } from './CancelButton';

/** A payment for which the buyer scans a code on the screen with Alipay. */
export function QRPayView({ payment }: { payment: Payment }) {
  const { back } = useRouter();
  // `PayView` has already dealt with success and with both states of cancelling, so these never
  // reach the switch.
  switch (payment.state) {
    case 'CREATING':
      return <ResultPages.Loading title="正在生成支付二维码" onBack={back} />;
    case 'WAIT_BUYER_PAY':
      return <PayQRCode payment={payment} />;
    // This trade was created but not paid, so the title is the same for Alipay and instalments.
    case 'TRADE_FAILED':
      return <ResultPages.Error title="收款失败" onBack={back} />;
    default:
      // Only a trade that couldn't be created gets here.
      return (
        <ResultPages.Error
          title={payment.scene === 'aliPay' ? '提交支付宝订单失败' : '提交分期订单失败'}
          message={payment.error}
          onBack={back}
        />
      );
  }
}

function PayQRCode({ payment }: { payment: Payment }) {
  // The buyer and the amount come from the order of this payment, not from the form, which may
  // hold other entries by now.
  const { id, qrCode, order, error } = payment;
  const dispatch = useDispatch();
  const { back } = useRouter();
  // An error can show up while the trade still waits. It is then drawn under the code, and the
  // code and all buttons stay. Switching passes on the id and the order of this payment, so staff
  // don't enter anything again.
  return (
    <View style={local.page}>
      <Text style={local.hint}>
        {order.member_name} {order.member_mobile}
      </Text>
      <Text style={local.amount}>{formatCashierAmount(order.amount)}</Text>
      <QRCode value={qrCode} size={240} />
      <Text style={local.hint}>请顾客用支付宝扫描二维码付款</Text>
      {!!error && <Text style={local.error}>{error}</Text>}
      <CancelButton payment={payment} />
      <Button
        size="large"
        type="ghost"
        text="改扫顾客微信付款码"
        onPress={() => dispatch(PayAction.switchToUniPay(id, order))}
      />
      <Button size="large" type="ghost" text="返回" onPress={back} />
    </View>
  );
}

const local = StyleSheet.create({
  page: { alignItems: 'center', gap: Theme.PADDING_LG, padding: 20, paddingTop: 32 },
  amount: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  hint: { fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  error: { fontSize: 14, textAlign: 'center', color: Theme.DANGER_COLOR },
});
