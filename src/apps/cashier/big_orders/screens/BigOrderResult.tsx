/*
 * Draws the details of one trade in two layouts, chosen by `scannedBy`. With it, the page is a
 * receipt right after the payment, and without it, an entry of the history. The rows for the way
 * to pay are worked out first and spread into either list, then the transaction number and perhaps
 * the buyer are added at the end.
 */
import { StyleSheet, View } from 'react-native';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { TradeHead } from '#apps/cashier/shared/TradeHead.tsx';
import { type TradeLine, TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { formatStage, formatTradeState } from '../formatters';
import type { BigOrderTrade } from '../store/big_order_trades';

interface BigOrderResultProps {
  trade: BigOrderTrade;
  /** Who has scanned the other's code. Only set right after the payment, not in the history. */
  scannedBy?: 'buyer' | 'cashier';
}

/** The details of a big order. */
export function BigOrderResult({ trade, scannedBy }: BigOrderResultProps) {
  const { state, amount, stage: instalments, payment } = trade;
  const { pay_type, buyer_id } = payment.properties;
  // The test for more than 0 also keeps the division below from dividing by zero. An amount of
  // 600000 in 12 instalments passes 50000 to the formatter as the share of each.
  const wayToPay: TradeLine[] =
    instalments > 0
      ? [
          ['付款方式', formatStage(instalments)],
          [
            '分期方案',
            `${formatCashierAmount(Number(amount) / instalments)}/期 x ${instalments}期`,
          ],
        ]
      : [['付款方式', Formatter.formatPayType(pay_type)]];
  const time = Formatter.formatDateTime(trade.trade_at);
  const lines: TradeLine[] = scannedBy
    ? [
        ['顾客姓名', trade.member_name],
        ['顾客手机号', trade.member_mobile],
        ...wayToPay,
        ['收款门店', trade.shop_name],
        ['收款人', trade.guider_nick_name],
        ['订单时间', time],
      ]
    : [
        ['会员姓名', trade.member_name],
        ['会员手机号', trade.member_mobile],
        ['商品名称', trade.product_name],
        ...wayToPay,
        ['下单时间', time],
        ['下单门店', trade.shop_name],
        ['经办人', trade.guider_nick_name],
      ];
  // Used only if the payment type isn't `WX`. The history has no `scannedBy`, so it gets the
  // second label.
  const alipayLabel = scannedBy === 'buyer' ? '支付宝交易单号' : '支付宝订单号';
  // A receipt has a fixed success title, while the history names the state of the trade. The row
  // for the buyer becomes false without a `buyer_id`, or if the cashier has scanned the code.
  return (
    <View style={local.page}>
      <TradeHead
        state={state}
        title={scannedBy ? '支付成功' : formatTradeState(state)}
        amount={amount}
      />
      <View style={local.lines}>
        <TradeLines
          alignRight
          lines={[
            ...lines,
            [pay_type === 'WX' ? '微信交易单号' : alipayLabel, payment.out_trade_no || '-'],
            !!buyer_id && scannedBy !== 'cashier' && ['买家信息', buyer_id],
          ]}
        />
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  page: { padding: 20, gap: 20 },
  lines: { ...styles.bt, paddingTop: 20 },
});
