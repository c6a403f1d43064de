/*
 * Lists a shop's payments for a day that the user picks, starting with today. The shop and the
 * identity come from the store, and together with the day they select the list to load. Another
 * day or identity therefore leads to another list.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { DayBar } from '#apps/cashier/shared/DayBar.tsx';
import { NoTrades } from '#apps/cashier/shared/NoTrades.tsx';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { cashier } from '../store/cashier';
import { type TradeRow, trades } from '../store/trades';

/**
 * Keyed by the `result_status` of a row. The colour is used for the status line alone.
 */
const statusTexts: Record<string, [text: string, color: string]> = {
  S: ['收款成功', Theme.SUCCESS_COLOR],
  U: ['确认中', Theme.WARNING_COLOR],
  C: ['已取消', Theme.CAPTION_TEXT_COLOR],
  F: ['收款失败', Theme.DANGER_COLOR],
};

/** The payments to the current shop on one day. */
export function CashierHistoryScreen() {
  const { currentShop } = useSlice(shops);
  const { identity } = useSlice({ cashier });
  const [day, setDay] = useState(() => new Date());
  // Formatted in the phone's time zone, so the day is the one the user sees in the bar.
  const date = dayjs(day).format('YYYYMMDD');
  // The identity has no shop code until a shop is chosen.
  const store = useLoaded(trades, currentShop && { date, identity });
  return (
    <View style={local.page}>
      <ShopHeader />
      <DayBar day={day} onChange={setDay} />
      <SimplePagedList store={store} empty={<NoTrades />} itemView={drawTrade} />
    </View>
  );
}

/**
 * Needs nothing from the screen's state, so it stands outside and stays the same function between
 * renders. A payment without a payment time shows when it was created.
 */
const drawTrade = ({ item }: { item: TradeRow }) => {
  // An unknown status gives an empty pair, so its line has no text instead of breaking the list.
  const [statusText, statusColor] = statusTexts[item.result_status] ?? [];
  return (
    <View style={local.row}>
      <TradeLines
        alignRight
        lines={[
          ['交易时间: ', Formatter.formatDateTime(item.gmt_payment || item.created_at)],
          ['付款门店: ', item.shop_name],
          ['收款设备名称: ', '智慧收银'],
          ['交易金额: ', formatCashierAmount(item.amount)],
          ['交易状态: ', statusText, statusColor],
        ]}
      />
    </View>
  );
};

const local = StyleSheet.create({
  page: { flex: 1 },
  row: { marginTop: Theme.PADDING_SM, padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
});
