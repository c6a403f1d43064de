/*
 * Creates a trade for the chosen plan and follows it until it is paid, cancelled or failed. The
 * screen makes an id, sends the order off under it, and reads the payment back from the
 * `instalmentPay` slice by the same id. `InstalmentPayView` then picks a page by `state`. The
 * product, the plan and the code must be in `instalmentSchemas` before the scene opens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PaymentPage } from '#apps/cashier/shared/PaymentPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { cashier } from '../store/cashier';
import { InstalmentPayAction, instalmentOrder, instalmentPay } from '../store/instalment_pay';
import { instalmentSchemas } from '../store/instalment_schemas';
import { InstalmentTradeView } from './InstalmentTradeView';

/** Shows a code that the buyer scans to pay by the chosen plan. Each opening of the page creates a trade. */
function InstalmentPayScreen() {
  const { identity } = useSlice({ cashier });
  const { product, selectedSchemaItem, instalmentCode } = useSlice({ instalmentSchemas });
  const payments = useSlice({ instalmentPay });
  const dispatch = useDispatch();
  // Kept in state so that each render looks up the same payment. The id is the key of the payment
  // in the slice and also names it when it is cancelled.
  const [id] = useState(() => String(Date.now()));
  useLoad(() => {
    // The assertions rely on the form, which opens this scene only from a product with a chosen
    // plan.
    const order = instalmentOrder(identity, product!, selectedSchemaItem!, instalmentCode!);
    dispatch(InstalmentPayAction.precreateInstalmentPay(id, order));
  });
  const payment = payments[id];
  // Until the dispatch above has made an entry for this id, there is nothing to draw.
  if (!payment) return null;
  const isPaid = payment.state === 'TRADE_SUCCESS';
  // These are the two states in which `InstalmentPayView` draws no back button of its own. A
  // change to the buttons there has to be matched here.
  const isWaiting = payment.state === 'WAIT_BUYER_PAY' || payment.state === 'CANCELING';
  return (
    <PaymentPage id={id} title={isPaid ? '交易详情' : '扫码分期'} contentHasBack={!isWaiting}>
      <InstalmentPayView id={id} payment={payment} />
    </PaymentPage>
  );
}

interface InstalmentPayViewProps {
  id: string;
  /**
   * One entry of the slice, derived from the slice itself so that the type follows the store.
   */
  payment: ReturnType<typeof instalmentPay>[string];
}

/** The state of the payment, with the buttons for it. */
function InstalmentPayView({ id, payment }: InstalmentPayViewProps) {
  const { state, qrCode, trade, error } = payment;
  const dispatch = useDispatch();
  const { back } = useRouter();
  const isCanceling = state === 'CANCELING';
  // A function, because it serves both as a child below the QR code and as `renderOkButton` of the
  // loading page. The same button thus stays in view, busy, while the cancel runs.
  const cancelButton = () => (
    <Button
      size="large"
      type="primary"
      loading={isCanceling}
      text={isCanceling ? '交易取消中' : '取消交易'}
      onPress={() => dispatch(InstalmentPayAction.cancelInstalmentPay(id))}
    />
  );
  switch (state) {
    case 'CREATING':
      return <ResultPages.Loading title="正在生成支付二维码" onBack={back} />;
    case 'PRECREATE_FAIL':
      return <ResultPages.Error title="提交分期订单失败" message={error} onBack={back} />;
    // An error here doesn't end the payment: it appears under the code, and the buyer can still
    // scan.
    case 'WAIT_BUYER_PAY':
      return (
        <View style={local.code}>
          <QRCode value={qrCode} size={240} />
          <Text style={local.hint}>请顾客用支付宝扫描二维码付款</Text>
          {!!error && <Text style={local.error}>{error}</Text>}
          {cancelButton()}
        </View>
      );
    case 'CANCELING':
      return (
        <ResultPages.Loading title="正在取消交易" message="请稍后" renderOkButton={cancelButton} />
      );
    // `trade!` relies on the store filling in the trade along with this state.
    case 'TRADE_SUCCESS':
      return (
        <>
          <InstalmentTradeView trade={trade!} />
          <View style={local.foot}>
            <Button size="large" type="ghost" text="返回" onPress={back} />
          </View>
        </>
      );
    case 'TRADE_CLOSED':
      return <ResultPages.Success title="交易已取消" onBack={back} />;
    // Any other state counts as a failed trade.
    default:
      return <ResultPages.Error title="交易失败" onBack={back} />;
  }
}

export const instalmentPayScene = scene({
  key: 'instalmentPay',
  screen: InstalmentPayScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  code: { alignItems: 'center', gap: Theme.PADDING_LG, padding: 20, paddingTop: 32 },
  hint: { fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  error: { fontSize: 14, textAlign: 'center', color: Theme.DANGER_COLOR },
  foot: { padding: 20, paddingTop: 0 },
});
