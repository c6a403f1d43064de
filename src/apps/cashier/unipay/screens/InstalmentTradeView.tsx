import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TradeLines } from '#apps/cashier/TradeLines.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney, yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { InstalmentTradeRecord } from '../store/instalment_trades';

const heads: Record<string, [icon: GlyphName, color: string, title: string]> = {
  TRADE_SUCCESS: ['check-circle', Theme.SUCCESS_COLOR, '交易成功'],
  TRADE_CLOSED: ['alert-circle', Theme.DANGER_COLOR, '交易取消'],
  WAIT_BUYER_PAY: ['clock', Theme.WARNING_COLOR, '等待支付'],
};

const yuan = (amount: number) => formatMoney(yuanToFen(amount));

interface InstalmentTradeViewProps {
  trade: InstalmentTradeRecord;
  /** Also what only the books need. */
  full?: boolean;
  children?: ReactNode;
}

/** One trade by instalments; its amounts are in yuan. */
export function InstalmentTradeView({ trade, full, children }: InstalmentTradeViewProps) {
  const { price, cash, stage } = trade;
  const head = heads[trade.trade_status];
  return (
    <View style={local.page}>
      <View style={local.head}>
        {head && (
          <>
            <Glyph name={head[0]} color={head[1]} size={80} />
            <Text style={local.title}>{head[2]}</Text>
          </>
        )}
        <Text style={local.price}>{yuan(price)}</Text>
      </View>
      {cash > 0 && (
        <View style={styles.layoutRow}>
          <Part label={stage > 0 ? '花呗分期收款' : '支付宝收款'} amount={price} />
          <Part label="顾客需补差价" amount={cash} />
        </View>
      )}
      <View style={local.lines}>
        <TradeLines
          spread
          lines={[
            full && !!trade.product_name && ['商品名称', trade.product_name],
            ['付款方式', stage > 0 ? `花呗分期(${stage}期)` : '不分期'],
            stage > 0 && ['分期方案', `${yuan(price / stage)}/期 x ${stage}期`],
            ['收款门店', trade.shop_name],
            ['收款人', trade.guider_name],
            ['交易时间', Formatter.formatDateTime(trade.trade_at)],
            [full ? '商户订单号' : '交易订单号', trade.unipay_order_no],
            full && !!trade.trade_no && ['支付宝交易号', trade.trade_no],
            full && !!trade.buyer_id && ['买家信息', trade.buyer_id],
          ]}
        />
      </View>
      {children}
    </View>
  );
}

const Part = ({ label, amount }: { label: string; amount: number }) => (
  <View style={local.part}>
    <Text style={local.partLabel}>{label}</Text>
    <Text style={local.partAmount}>{yuan(amount)}</Text>
  </View>
);

const local = StyleSheet.create({
  page: { padding: 20, gap: 20 },
  head: { alignItems: 'center', gap: Theme.PADDING_SM },
  title: { fontSize: 20, lineHeight: 28, color: Theme.TEXT_COLOR },
  price: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  part: { flex: 1, alignItems: 'center', gap: Theme.V_SPACING_XS },
  partLabel: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  partAmount: { ...styles.number, fontSize: 18, color: Theme.TEXT_COLOR },
  lines: { ...styles.bt, paddingTop: 20 },
});
