import { StyleSheet, View } from 'react-native';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { TradeHead } from '#apps/cashier/TradeHead.tsx';
import { type TradeLine, TradeLines } from '#apps/cashier/TradeLines.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { formatStage, formatTradeState } from '../formatters';
import type { BigOrderTrade } from '../store/big_order_trades';

interface BigOrderResultProps {
  trade: BigOrderTrade;
  /** Just collected, by a code that the buyer was shown or by the buyer's own. */
  collectedBy?: 'shown' | 'scanned';
}

/** What is known of one big order. */
export function BigOrderResult({ trade, collectedBy }: BigOrderResultProps) {
  const { state, amount, stage, payment } = trade;
  const { pay_type, buyer_id } = payment.properties;
  const way: TradeLine[] = [
    ['付款方式', stage > 0 ? formatStage(stage) : Formatter.formatPayType(pay_type)],
    ...(stage > 0
      ? [
          [
            '分期方案',
            `${formatCashierAmount(Number(amount) / stage)}/期 x ${stage}期`,
          ] satisfies TradeLine,
        ]
      : []),
  ];
  const time = Formatter.formatDateTime(trade.trade_at);
  const alipayNumber = collectedBy === 'shown' ? '支付宝交易单号' : '支付宝订单号';
  const lines: TradeLine[] = collectedBy
    ? [
        ['顾客姓名', trade.member_name],
        ['顾客手机号', trade.member_mobile],
        ...way,
        ['收款门店', trade.shop_name],
        ['收款人', trade.guider_nick_name],
        ['订单时间', time],
      ]
    : [
        ['会员姓名', trade.member_name],
        ['会员手机号', trade.member_mobile],
        ['商品名称', trade.product_name],
        ...way,
        ['下单时间', time],
        ['下单门店', trade.shop_name],
        ['经办人', trade.guider_nick_name],
      ];
  return (
    <View style={local.page}>
      <TradeHead
        state={state}
        title={collectedBy ? '支付成功' : formatTradeState(state)}
        amount={amount}
      />
      <View style={local.lines}>
        <TradeLines
          spread
          lines={[
            ...lines,
            [pay_type === 'WX' ? '微信交易单号' : alipayNumber, payment.out_trade_no || '-'],
            !!buyer_id && collectedBy !== 'scanned' && ['买家信息', buyer_id],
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
