/*
 * Supplies the parts that payment pages share. `usePayment` ties a page to one record in the `pay`
 * slice through an id, and the button and the paid view work on that record. Actions carry the id,
 * so several payments can be in the slice side by side.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoad, useSlice } from '#store/hooks.ts';
import { PayAction } from '../store/actions';
import type { PayProps } from '../store/collect';
import { type Payment, pay } from '../store/pay';
import type { PayScene } from '../store/trade_request';
import { BigOrderResult } from './BigOrderResult';

/** The payment of a page. Each opening for an order starts one. */
export function usePayment(scene: PayScene, { order, authCode, earlier }: PayProps) {
  const { payments } = useSlice({ pay });
  const dispatch = useDispatch();
  // Kept in state so that the id stays the same over all renders; a new one would lose the record.
  // An `earlier` id makes the page follow that payment instead.
  const [id] = useState(() => earlier ?? String(Date.now()));
  // Without an order nothing is created, and the page only looks up the payment by its id.
  useLoad(() => {
    if (order) dispatch(PayAction.createTrade({ id, scene, order, authCode }));
  });
  // Undefined as long as no record has this id, so callers must handle that.
  return payments.find((one) => one.id === id);
}

export function CancelButton({ payment: { id, state, tradeNo } }: { payment: Payment }) {
  const dispatch = useDispatch();
  const isCanceling = state === 'CANCELING';
  const cancel = () => {
    dispatch(PayAction.cancelPay(id));
    dispatch(PayAction.clearOrderTotal());
  };
  return (
    <Button
      size="large"
      type="primary"
      // Without its number nobody can cancel it.
      disabled={!tradeNo}
      loading={isCanceling}
      text={isCanceling ? '订单取消中' : '取消订单'}
      onPress={cancel}
    />
  );
}

/** What was paid, with the way back. */
export function PaidOrder({ payment: { scene, trade } }: { payment: Payment }) {
  const router = useRouter();
  // Decides how the result says the money was collected. The `trade!` below requires that this is
  // drawn only for a payment that has its trade, as in the state `TRADE_SUCCESS`.
  const isScanned = scene === 'wechatPay' || scene === 'uniPay';
  return (
    <>
      <BigOrderResult trade={trade!} collectedBy={isScanned ? 'scanned' : 'shown'} />
      <View style={local.foot}>
        <Button size="large" type="primary" text="完成" onPress={router.back} />
      </View>
    </>
  );
}

const local = StyleSheet.create({
  foot: { padding: 20, paddingTop: 0 },
});
