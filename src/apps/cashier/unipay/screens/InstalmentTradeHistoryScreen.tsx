/*
 * Lists the instalment trades of the current shop for one day. The day and the shop form the query
 * for `useLoaded`, so changing either asks for another list, and the paged list works on the store
 * that comes back. Pressing a row opens the detail scene for its order number.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { DayBar } from '#apps/cashier/shared/DayBar.tsx';
import { NoTrades } from '#apps/cashier/shared/NoTrades.tsx';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { TradeCard } from '#apps/cashier/shared/TradeCard.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { formatFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { instalmentTrades, type ListedTrade } from '../store/instalment_trades';
import { instalmentTradeDetailScene } from './InstalmentTradeDetailScreen';
import { formatTradeStatus } from './trade_status';

/** The instalment trades of one day. */
export function InstalmentTradeHistoryScreen() {
  const { currentShop } = useSlice(shops);
  const [day, setDay] = useState(() => new Date());
  // Formatting drops the time of day, so every moment of the same local day gives the same query.
  const query = { date: dayjs(day).format('YYYY-MM-DD'), shopCode: currentShop?.code ?? '' };
  // While there is no current shop, that empty value is passed in place of the query, so a query
  // built without a shop is never handed over.
  const store = useLoaded(instalmentTrades, currentShop && query);
  return (
    <View style={styles.fill}>
      <ShopHeader />
      <DayBar day={day} onChange={setDay} />
      <SimplePagedList
        store={store}
        onEndReachedThreshold={2}
        empty={<NoTrades />}
        itemView={TradeRow}
      />
    </View>
  );
}

export const instalmentTradeHistoryScene = scene({
  key: 'instalmentTradeHistory',
  title: '历史订单',
  screen: InstalmentTradeHistoryScreen,
});

/** Colours of the states. Other states aren't shown. */
const stateColors: Record<string, string> = {
  TRADE_SUCCESS: Theme.SUCCESS_COLOR,
  WAIT_BUYER_PAY: Theme.WARNING_COLOR,
  TRADE_CLOSED: Theme.DANGER_COLOR,
};
/**
 * Takes fen, unlike `InstalmentTradeView`, which gets its amounts in yuan.
 */
const formatAmount = (fen?: number) => `${formatFen(fen)}元`;

function TradeRow({ item: trade }: { item: ListedTrade }) {
  const router = useRouter();
  const { price, cash, stage, trade_status: status } = trade;
  // The colour also decides whether the state is shown at all: a status missing from the table
  // gives undefined, and the card then gets no state.
  const color = stateColors[status];
  // The price is only the part paid through the wallet. With a price of 30000 fen, cash of 5000
  // and 3 stages, the plan reads 300 yuan in 3 periods, while the order amount is the sum, 350
  // yuan.
  const plan =
    stage > 0 ? `${formatAmount(price)}分${stage}期` : `不分期支付${formatAmount(price)}`;
  // Without one of the parts the sum is shown as "-".
  const total = Number(price) + Number(cash);
  // Missing cash and cash of 0 both leave this part out.
  const cashPart = cash && cash > 0 ? `, 现金补差${formatAmount(cash)}` : '';
  // The detail scene is opened with the `unipay_order_no`, although its parameter is called
  // `tradeNo`. The number of the Alipay trade is another field.
  return (
    <TradeCard
      name={trade.product_name}
      state={color ? { text: formatTradeStatus(status), color } : undefined}
      lines={[
        `订单号: ${trade.unipay_order_no || '-'}`,
        `订单金额: ${formatAmount(total)}`,
        `分期方案: ${plan}${cashPart}`,
      ]}
      time={trade.trade_at}
      onPress={() => router.open(instalmentTradeDetailScene, { tradeNo: trade.unipay_order_no })}
    />
  );
}
