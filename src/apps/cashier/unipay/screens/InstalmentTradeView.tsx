/*
 * Lays out one instalment trade, both right after payment and on the detail page. The head shows
 * the state and the wallet amount, a row below splits the sum if the buyer also pays cash, and a
 * list gives the rest. Only the head takes fen, so its amount is converted; the other amounts are
 * formatted directly as yuan.
 */
import { StyleSheet, View } from 'react-native';
import { formatCashierYuan } from '#apps/cashier/shared/amounts.ts';
import { TradeHead } from '#apps/cashier/shared/TradeHead.tsx';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { InstalmentTradeRecord } from '../store/instalment_trades';

/**
 * A status outside this table leaves the head without a title.
 */
const stateTitles: Record<string, string> = {
  TRADE_SUCCESS: '交易成功',
  TRADE_CLOSED: '交易取消',
  WAIT_BUYER_PAY: '等待支付',
};

interface InstalmentTradeViewProps {
  trade: InstalmentTradeRecord;
  /** Adds the product, the number of the Alipay trade and the buyer. */
  full?: boolean;
}

/** The details of an instalment trade, whose amounts come in yuan. */
export function InstalmentTradeView({ trade, full }: InstalmentTradeViewProps) {
  // The price is renamed because it covers only the wallet part; cash comes on top of it. For a
  // price of 300 and cash of 50, the head shows 300 and the row below shows 300 and 50.
  const { price: paidByWallet, cash, stage } = trade;
  // `!!cash` keeps a cash amount of 0 from being rendered as a bare number, which React Native
  // doesn't allow outside a text. Lines that don't apply become false, which `TradeLines` has to
  // skip. The plan line needs a stage above 0, which also rules out a division by 0: a price of
  // 300 over 3 stages gives 100 per period.
  return (
    <View style={local.page}>
      <TradeHead
        state={trade.trade_status}
        title={stateTitles[trade.trade_status]}
        // `yuanToFen` would turn a missing amount into 0.
        amount={paidByWallet && yuanToFen(paidByWallet)}
      />
      {!!cash && cash > 0 && (
        <View style={styles.layoutRow}>
          <PartialAmount label={stage > 0 ? '花呗分期收款' : '支付宝收款'} amount={paidByWallet} />
          <PartialAmount label="顾客需补差价" amount={cash} />
        </View>
      )}
      <View style={local.lines}>
        <TradeLines
          alignRight
          lines={[
            full && !!trade.product_name && ['商品名称', trade.product_name],
            ['付款方式', stage > 0 ? `花呗分期(${stage}期)` : '不分期'],
            stage > 0 && [
              '分期方案',
              `${formatCashierYuan(Number(paidByWallet) / stage)}/期 x ${stage}期`,
            ],
            ['收款门店', trade.shop_name],
            ['收款人', trade.guider_name],
            ['交易时间', Formatter.formatDateTime(trade.trade_at)],
            [full ? '商户订单号' : '交易订单号', trade.unipay_order_no],
            full && !!trade.trade_no && ['支付宝交易号', trade.trade_no],
            full && !!trade.buyer_id && ['买家信息', trade.buyer_id],
          ]}
        />
      </View>
    </View>
  );
}

/**
 * One half of the split. Each has `flex: 1`, so the two amounts share the row equally.
 */
const PartialAmount = ({ label, amount }: { label: string; amount?: number }) => (
  <View style={local.part}>
    <Text style={local.partLabel}>{label}</Text>
    <Text style={local.partAmount}>{formatCashierYuan(amount)}</Text>
  </View>
);

const local = StyleSheet.create({
  page: { padding: 20, gap: 20 },
  part: { flex: 1, alignItems: 'center', gap: Theme.V_SPACING_XS },
  partLabel: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  partAmount: { ...styles.number, fontSize: 18, color: Theme.TEXT_COLOR },
  lines: { ...styles.bt, paddingTop: 20 },
});
