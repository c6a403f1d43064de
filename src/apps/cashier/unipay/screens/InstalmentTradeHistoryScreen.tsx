import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { shops } from '#apps/cashier/current_shop.ts';
import { DayBar } from '#apps/cashier/DayBar.tsx';
import { NoTrades } from '#apps/cashier/NoTrades.tsx';
import { ShopHeader } from '#apps/cashier/ShopHeader.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import {
  InstalmentTradeAction,
  type InstalmentTradeRecord,
  instalmentTrades,
} from '../store/instalment_trades';
import { instalmentTradeDetailScene } from './InstalmentTradeDetailScreen';

/** The trades by instalments of one day. */
export function InstalmentTradeHistoryScreen() {
  const { currentShop } = useSlice({ shops });
  const [day, setDay] = useState(() => new Date());
  const dispatch = useDispatch();
  const router = useRouter();
  const asked = { date: dayjs(day).format('YYYY-MM-DD'), shopCode: currentShop?.code ?? '' };
  const store = useLoaded(
    { instalmentTrades },
    currentShop && InstalmentTradeAction.loadInstalmentTrades(asked),
  );
  const drawTrade = useCallback(
    ({ item }: { item: InstalmentTradeRecord }) => (
      <TradeRow
        trade={item}
        onPress={() => router.open(instalmentTradeDetailScene, { tradeNo: item.unipay_order_no })}
      />
    ),
    [router],
  );
  return (
    <View style={local.page}>
      <ShopHeader />
      <DayBar day={day} onChange={setDay} />
      <SimplePagedList
        store={store}
        refresh={() => dispatch(InstalmentTradeAction.refreshInstalmentTrades(asked))}
        loadMore={() =>
          dispatch(
            InstalmentTradeAction.loadMoreInstalmentTrades({ ...asked, page: store.page + 1 }),
          )
        }
        onEndReachedThreshold={2}
        empty={<NoTrades />}
        itemView={drawTrade}
      />
    </View>
  );
}

export const instalmentTradeHistoryScene = scene({
  key: 'instalmentTradeHistory',
  title: '历史订单',
  screen: InstalmentTradeHistoryScreen,
});

const states: Record<string, { text: string; color: string }> = {
  TRADE_SUCCESS: { text: '支付成功', color: Theme.SUCCESS_COLOR },
  WAIT_BUYER_PAY: { text: '待支付', color: Theme.WARNING_COLOR },
  TRADE_CLOSED: { text: '已取消', color: Theme.DANGER_COLOR },
};
const yuan = (fen: number) => `${formatFen(fen)}元`;

function TradeRow({ trade, onPress }: { trade: InstalmentTradeRecord; onPress: () => void }) {
  const { price, cash, stage } = trade;
  const state = states[trade.trade_status];
  const plan = stage > 0 ? `${yuan(price)}分${stage}期` : `不分期支付${yuan(price)}`;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [local.row, pressed && styles.pressed]}
    >
      <View style={local.head}>
        <Text style={local.name}>{trade.product_name}</Text>
        {!!state && <Text style={[local.text, { color: state.color }]}>{state.text}</Text>}
      </View>
      <Text style={local.text}>订单号: {trade.unipay_order_no}</Text>
      <Text style={local.text}>订单金额: {yuan(Number(price) + Number(cash))}</Text>
      <Text style={local.text}>
        分期方案: {plan}
        {cash > 0 && `, 现金补差${yuan(cash)}`}
      </Text>
      <Text style={local.time}>{trade.trade_at}</Text>
    </Pressable>
  );
}

const local = StyleSheet.create({
  page: { flex: 1 },
  row: {
    gap: Theme.V_SPACING_XS,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: Theme.TEXT_COLOR },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  time: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
