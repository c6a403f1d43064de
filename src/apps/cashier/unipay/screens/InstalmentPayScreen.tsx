import {
  type PayWay,
  TradePaymentPage,
  type TradePaymentProps,
} from '#apps/cashier/trades/TradePaymentPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { type InstalmentOrder, marksOf } from '../store/instalment_pay';
import type { InstalmentTradeRecord } from '../store/instalment_trades';
import { InstalmentTradeView } from './InstalmentTradeView';

const instalments: PayWay = {
  title: '扫码分期',
  paidTitle: '交易详情',
  what: '交易',
  creating: '正在生成支付二维码',
  createFailed: '提交分期订单失败',
  payFailed: '交易失败',
};

/** The buyer scans the code and pays the chosen plan. */
export const instalmentPayScene = scene({
  key: 'instalmentPay',
  screen: (props: TradePaymentProps) => (
    <TradePaymentPage<InstalmentOrder, InstalmentTradeRecord>
      way={instalments}
      marksOf={marksOf}
      {...props}
    >
      {(trade) => <InstalmentTradeView trade={trade} />}
    </TradePaymentPage>
  ),
  ...fromBelow,
});
