/*
 * Lists the big-order trades of the current shop for a chosen day, and opens the detail scene for
 * a pressed one. The shop comes from the shared `shops` slice and the day from local state.
 * Together with the user's role they form the query for `trades`, so a change of shop or day leads
 * to a different query. Each trade is drawn by `TradeRow`, which turns the record into the texts
 * of a card.
 */
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { DayBar } from '#apps/cashier/shared/DayBar.tsx';
import { NoTrades } from '#apps/cashier/shared/NoTrades.tsx';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { TradeCard } from '#apps/cashier/shared/TradeCard.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { formatFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { formatStage, formatTradeState } from '../formatters';
import { type BigOrderTrade, trades } from '../store/big_order_trades';
import { tradeDetailScene } from './TradeDetailScreen';

/** The payments for big orders in a shop on one day. */
function TradeHistoryScreen() {
  const { staff } = useLaunch();
  const { currentShop } = useSlice(shops);
  // The initial value is a function, so the date is made once when the screen opens and not at
  // every render.
  const [day, setDay] = useState(() => new Date());
  const router = useRouter();
  // Without a current shop there is no query, only the empty value of `currentShop`. A boss
  // queries with the scope `retailer`, anyone else with `staff`. The day is sent without its time,
  // in the form YYYY-MM-DD.
  const store = useLoaded(
    trades,
    currentShop && {
      date: dayjs(day).format('YYYY-MM-DD'),
      shopCode: currentShop.code,
      scope: staff.isBoss ? 'retailer' : 'staff',
    },
  );
  // Keeps the same function between renders as long as the router is the same, so picking another
  // day doesn't hand the list a new row renderer.
  const drawTrade = useCallback(
    ({ item }: { item: BigOrderTrade }) => (
      <TradeRow
        trade={item}
        onPress={() => router.open(tradeDetailScene, { tradeNo: item.trade_no })}
      />
    ),
    [router],
  );
  return (
    <View style={styles.fill}>
      <ShopHeader label="选择门店" />
      <DayBar day={day} onChange={setDay} />
      <SimplePagedList
        store={store}
        keyExtractor={({ trade_no }) => trade_no}
        onEndReachedThreshold={2}
        empty={<NoTrades text="无订单数据" />}
        itemView={drawTrade}
      />
    </View>
  );
}

export const tradeHistoryScene = scene({
  key: 'history',
  title: '历史订单',
  screen: TradeHistoryScreen,
});

/** The colours of the states, although at present only paid trades are requested. */
const stateColors: Record<string, string> = {
  TRADE_SUCCESS: '#4FBB00',
  WAIT_BUYER_PAY: '#FFC107',
  TRADE_CLOSED: '#EA0021',
  TRADE_FAILED: '#EA0021',
};

function TradeRow({ trade, onPress }: { trade: BigOrderTrade; onPress: () => void }) {
  // A state missing from `stateColors` gives undefined, and the card then gets no state label at
  // all rather than one without a colour.
  const color = stateColors[trade.state];
  const instalmentCount = trade.stage;
  return (
    <TradeCard
      name={`${trade.member_name || '姓名未填'} ${trade.member_mobile}`}
      state={color ? { text: formatTradeState(trade.state), color } : undefined}
      lines={[
        `商品: ${trade.product_name || '-'}`,
        `金额: ${formatFen(trade.amount)}元`,
        `支付方式: ${formatStage(instalmentCount)}`,
      ]}
      time={trade.trade_at}
      onPress={onPress}
    />
  );
}
