import { useDispatch } from 'react-redux';
import { PayAction } from '#apps/cashier/trades/payments.ts';
import {
  type Rescan,
  TradePaymentPage,
  type TradePaymentProps,
} from '#apps/cashier/trades/TradePaymentPage.tsx';
import { useCollect } from '#apps/cashier/trades/use_collect.ts';
import { Button } from '#components/buttons/Button.tsx';
import { fromBelow, type Scene } from '#shell/router/router.ts';
import type { BigOrderTrade } from '../store/big_order_trades';
import type { TradeRequest } from '../store/pay_ways';
import { BIG_ORDER, byBuyersCode, type PayScene, payWays } from '../store/pay_ways';
import { SwitchAction } from '../store/payments';
import { BigOrderResult } from './BigOrderResult';

/** What the form and a further scan ask about first. */
export const useBigOrders = () =>
  useCollect(BIG_ORDER, {
    buyerOf: ({ member_name: name, member_mobile: mobile }: TradeRequest) => ({ name, mobile }),
  });

function PayScreen({ scene, ...props }: TradePaymentProps & { scene: PayScene }) {
  const dispatch = useDispatch();
  const way = payWays[scene];
  const isScanned = 'isScanned' in way;
  const collect = useBigOrders();
  const rescan: Rescan<TradeRequest> = (payment, leave) => {
    const collection = byBuyersCode(payment);
    void collect(() => leave(() => dispatch(PayAction.scanCode(collection))), collection);
  };
  return (
    <TradePaymentPage<TradeRequest, BigOrderTrade>
      {...props}
      way={way}
      doneText="完成"
      onRescan={isScanned ? rescan : undefined}
      more={(payment) => (
        <Button
          size="large"
          type="ghost"
          text="改扫顾客微信付款码"
          onPress={() => dispatch(SwitchAction.switchToUniPay(payment))}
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
