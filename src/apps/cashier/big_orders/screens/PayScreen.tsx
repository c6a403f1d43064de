/*
 * Takes one payment from its creation to its result. `PayScreen` settles on an id, dispatches
 * `createTrade` if it got an order, and then follows the payment with that id in the `pay` slice.
 * `PayView` draws the states that all ways to pay share, and leaves the others to `ScanPayView` or
 * `QRPayView`, depending on who scans.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PaymentPage } from '#apps/cashier/shared/PaymentPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { PayAction } from '../store/actions';
import type { PayProps } from '../store/collect';
import { type Payment, pay } from '../store/pay';
import type { PaySceneKey } from '../store/trade_request';
import { BigOrderResult } from './BigOrderResult';
import { CancelButton } from './CancelButton';
import { QRPayView } from './QRPayView';
import { ScanPayView } from './ScanPayView';

interface PayScreenProps extends PayProps {
  payScene: PaySceneKey;
  title: string;
}

/** Collects the payment for an `order`, or shows an earlier payment. Each opening with an order creates one trade. */
function PayScreen({ payScene, title, order, authCode, earlierId }: PayScreenProps) {
  const { payments } = useSlice({ pay });
  const dispatch = useDispatch();
  // The state keeps the id from the first render. A new `Date.now()` on each render would no
  // longer match the payment that was created.
  const [id] = useState(() => earlierId ?? String(Date.now()));
  useLoad(() => {
    // An earlier payment comes with `earlierId` and without an order, so it is only looked up.
    if (order) dispatch(PayAction.createTrade({ id, scene: payScene, order, authCode }));
  });
  const payment = payments.find((one) => one.id === id);
  // On the first render of a new order the payment isn't in the store yet, as the action is
  // dispatched later.
  if (!payment) return null;
  const { state } = payment;
  const scansBuyerCode = payScene === 'wechatPay' || payScene === 'uniPay';
  // While the buyer's code is being charged, the content has no back button of its own. A
  // `wechatPay` payment in `CREATING` passes `contentHasBack` as false, but an `aliPay` one passes
  // true, because `QRPayView` draws a back button in that state.
  const isCharging = scansBuyerCode && (state === 'CREATING' || state === 'WAIT_BUYER_PAY');
  return (
    <PaymentPage
      id={id}
      title={state === 'TRADE_SUCCESS' ? '支付成功' : title}
      contentHasBack={!isCharging && state !== 'CANCELING'}
      isReopened={!!earlierId}
    >
      <PayView payment={payment} scansBuyerCode={scansBuyerCode} />
    </PaymentPage>
  );
}

interface PayViewProps {
  payment: Payment;
  /** Whether the cashier scans the buyer's payment code. Otherwise the buyer scans a code on the screen. */
  scansBuyerCode: boolean;
}

/** The state of a payment, with the buttons for it. */
function PayView({ payment, scansBuyerCode }: PayViewProps) {
  const { back } = useRouter();
  switch (payment.state) {
    case 'CANCELING':
      return (
        <ResultPages.Loading
          title="正在取消订单"
          message="请稍后"
          renderOkButton={() => <CancelButton payment={payment} />}
        />
      );
    case 'CANCELED':
      return <ResultPages.Success title="订单已取消" onBack={back} />;
    // The `trade!` below relies on the store setting the trade no later than this state.
    case 'TRADE_SUCCESS':
      return (
        <>
          <BigOrderResult trade={payment.trade!} scannedBy={scansBuyerCode ? 'cashier' : 'buyer'} />
          <View style={local.foot}>
            <Button size="large" type="primary" text="完成" onPress={back} />
          </View>
        </>
      );
    // Waiting and failed payments both end up here, so the two views must handle the failures
    // themselves.
    default:
      return scansBuyerCode ? <ScanPayView payment={payment} /> : <QRPayView payment={payment} />;
  }
}

const createPayScene = (key: PaySceneKey, title: string) =>
  scene({ key, title, screen: PayScreen, props: { payScene: key }, ...fromBelow });

/** One scene for each way to pay. */
export const payScenes = [
  createPayScene('instalmentPay', '扫码办分期'),
  createPayScene('aliPay', '支付宝支付'),
  createPayScene('wechatPay', '微信支付'),
  // No button opens this scene. `switchToUniPay` leads to `wechatPay`.
  createPayScene('uniPay', '扫码收款'),
];

const local = StyleSheet.create({
  foot: { padding: 20, paddingTop: 0 },
});
