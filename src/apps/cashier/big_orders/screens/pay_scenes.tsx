import { useDispatch } from 'react-redux';
import { PayAction, type Payment } from '#apps/cashier/trades/payments.ts';
import {
  TradePaymentPage,
  type TradePaymentProps,
} from '#apps/cashier/trades/TradePaymentPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { fromBelow, type Scene } from '#shell/router/router.ts';
import type { BigOrderTrade } from '../store/big_order_trades';
import type { TradeRequest } from '../store/pay_ways';
import { byBuyersCode, type PayScene, payWays } from '../store/pay_ways';
import { SwitchAction } from '../store/payments';
import { BigOrderResult } from './BigOrderResult';

function PayScreen({ scene, ...props }: TradePaymentProps & { scene: PayScene }) {
  const dispatch = useDispatch();
  const way = payWays[scene];
  const isScanned = 'isScanned' in way;
  const rescan = (payment: Payment<TradeRequest>) =>
    dispatch(PayAction.scanCode(byBuyersCode(payment)));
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
