/*
 * Builds a scene for each entry of `payWays` and holds the check that comes before an order is
 * collected. `useBigOrders` compares a prepared order with the present terms, reports what
 * changed, and passes the order to `collect` only if there is no news to tell. The form can use
 * the hook directly. `PayScreen` uses it for another scan and for switching to the buyer's code,
 * so both go through the same check.
 */
import { useDispatch, useStore } from 'react-redux';
import {
  type Collection,
  isOpen,
  PayAction,
  type Payment,
  type PayStates,
} from '#apps/cashier/trades/payments.ts';
import {
  type Rescan,
  TradePaymentPage,
  type TradePaymentProps,
} from '#apps/cashier/trades/TradePaymentPage.tsx';
import { useCollect } from '#apps/cashier/trades/use_collect.ts';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { useRest } from '#shell/router/hooks.tsx';
import { fromBelow, type Scene } from '#shell/router/router.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import type { AnyAction } from '#store/actions.ts';
import type { BigOrderTrade } from '../store/big_order_trades';
import {
  BIG_ORDER,
  buyerOf,
  byBuyersCode,
  type PayScene,
  payWays,
  type TradeRequest,
} from '../store/pay_ways';
import { SwitchAction } from '../store/payments';
import { findPresentTerms } from '../store/present_terms';
import { BigOrderResult } from './BigOrderResult';

/**
 * For the form and for a further scan: collects an order at what holds by now, once what is still open was asked about.
 * `change` gets what has changed since the order was prepared.
 */
export function useBigOrders(change?: (actions: AnyAction[]) => void) {
  // Two orders count as the same buyer's if either the number or the name agrees. The same name
  // with 13800000001 and 13800000002 still matches.
  const collect = useCollect<TradeRequest>(
    BIG_ORDER,
    // A wrong number may have been typed before.
    (one, other) =>
      one.member_mobile === other.member_mobile || one.member_name === other.member_name,
  );
  const here = useHere();
  const store = useStore<{ pay: PayStates<TradeRequest> }>();
  const [start, isAsking] = useOnce(
    async (go: () => void, { order, amount }: Collection<TradeRequest>, inPlaceOf?: string) => {
      // Taken before the terms are fetched, so `collect` gets the moment of the press and not the
      // later one when the answer arrived.
      const pressedAt = Date.now();
      if (order.prepared) {
        // The buyer may just have paid with his coupon: what became of that is asked below.
        const isInUse = store
          .getState()
          .pay.payments.some(
            (one) =>
              isOpen(one) && !!order.coupon_code && one.order.coupon_code === order.coupon_code,
          );
        const { actions, news } = await here(findPresentTerms(order.prepared, isInUse));
        // Comes before the check for news, so the form gets the changes even if collecting stops
        // below.
        change?.(actions);
        // News ends the attempt: the user reads the alert, and has to start again to collect at
        // the new terms.
        if (news) return void Notification.alert(news);
      }
      // Not awaited, so this function ends once the terms are settled, while collecting goes on by
      // itself.
      void collect(go, { order, amount, inPlaceOf }, pressedAt);
    },
    '核对价格失败，请重试',
  );
  useRest(isAsking);
  return [start, isAsking] as const;
}

function PayScreen({ scene, ...props }: TradePaymentProps & { scene: PayScene }) {
  const dispatch = useDispatch();
  const way = payWays[scene];
  // Tests whether the key exists, not its value: a way with `isScanned: false` would count as
  // scanned too.
  const isScanned = 'isScanned' in way;
  // No `change` is passed, as this page has no form to update. News still raises the alert.
  const [collect] = useBigOrders();
  const rescan: Rescan<TradeRequest> = (payment, leave) => {
    const collection = byBuyersCode(payment);
    void collect(() => leave(() => dispatch(PayAction.scanCode(collection))), collection);
  };
  // Passes the present payment as `inPlaceOf`, because the new one is to replace it. A rescan
  // passes none.
  const switchCode = (payment: Payment<TradeRequest>) =>
    collect(
      () => dispatch(SwitchAction.switchToUniPay(payment)),
      byBuyersCode(payment),
      payment.payment,
    );
  return (
    <TradePaymentPage<TradeRequest, BigOrderTrade>
      {...props}
      way={way}
      doneText="完成"
      marksOf={buyerOf}
      onRescan={isScanned ? rescan : undefined}
      more={(payment) => (
        <Button
          size="large"
          type="ghost"
          text="改扫顾客微信付款码"
          onPress={() => switchCode(payment)}
        />
      )}
    >
      {(trade) => <BigOrderResult trade={trade} collectedBy={isScanned ? 'scanned' : 'shown'} />}
    </TradePaymentPage>
  );
}

/** One scene for each way to pay. */
export const payScenes = Object.keys(payWays).map(
  (key): Scene => ({ key, screen: PayScreen, props: { scene: key }, ...fromBelow }),
);
