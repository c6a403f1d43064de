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
import type { PayScene } from '../store/trade_request';
import { BigOrderResult } from './BigOrderResult';
import { CancelButton } from './CancelButton';
import { QRPayView } from './QRPayView';
import { ScanPayView } from './ScanPayView';

interface PayScreenProps extends PayProps {
  way: PayScene;
  title: string;
}

const waiting: Payment['state'][] = ['CREATING', 'WAIT_BUYER_PAY', 'CANCELING'];

/** A payment from its creation to its end. Each opening for an order creates one trade. */
function PayScreen({ way, title, order, authCode, earlier }: PayScreenProps) {
  const { payments } = useSlice({ pay });
  const dispatch = useDispatch();
  const [id] = useState(() => earlier ?? String(Date.now()));
  useLoad(() => {
    if (order) dispatch(PayAction.createTrade({ id, scene: way, order, authCode }));
  });
  const payment = payments.find((one) => one.id === id);
  if (!payment) return null;
  const { state } = payment;
  const isScanned = way === 'wechatPay' || way === 'uniPay';
  const hasBack = isScanned ? !waiting.includes(state) : state !== 'CANCELING';
  return (
    <PaymentPage
      id={id}
      title={state === 'TRADE_SUCCESS' ? '支付成功' : title}
      hasBack={hasBack}
      isEarlier={!!earlier}
    >
      <PayView payment={payment} isScanned={isScanned} />
    </PaymentPage>
  );
}

interface PayViewProps {
  payment: Payment;
  /** The buyer shows his own code, instead of scanning one. */
  isScanned: boolean;
}

function PayView({ payment, isScanned }: PayViewProps) {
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
    case 'TRADE_SUCCESS':
      return (
        <>
          <BigOrderResult trade={payment.trade!} collectedBy={isScanned ? 'scanned' : 'shown'} />
          <View style={local.foot}>
            <Button size="large" type="primary" text="完成" onPress={back} />
          </View>
        </>
      );
    default:
      return isScanned ? <ScanPayView payment={payment} /> : <QRPayView payment={payment} />;
  }
}

const payScene = (way: PayScene, title: string) =>
  scene({ key: way, title, screen: PayScreen, props: { way }, ...fromBelow });

/** One scene for each way to pay. */
export const payScenes = [
  payScene('instalmentPay', '扫码办分期'),
  payScene('aliPay', '支付宝支付'),
  payScene('wechatPay', '微信支付'),
  payScene('uniPay', '扫码收款'),
];

const local = StyleSheet.create({
  foot: { padding: 20, paddingTop: 0 },
});
