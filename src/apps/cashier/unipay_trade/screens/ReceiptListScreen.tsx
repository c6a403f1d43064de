/*
 * Lists a shop's payments for a span of days as one of two layouts, chosen by the `receiptType` it
 * is opened with. The current shop, the submitted search and the days form the query for the
 * `payments` store, and the paged list draws what that store holds. Under 'normal' a tap on a row
 * hands the whole payment record to the detail scene, so that screen needn't look the payment up.
 * Under another filter each payment is a card whose button asks for confirmation and then
 * dispatches a check of its result.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { NoTrades } from '#apps/cashier/shared/NoTrades.tsx';
import { TradeIcons } from '#apps/cashier/shared/TradeIcons.tsx';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { type PaymentFilter, payments, type TradeLogRecord } from '../store/receipts';
import { TradeLogAction } from '../store/trade_log';
import { ChannelMark, hasEqualReceipt, StatusText, statusTexts } from './payment_marks';
import { tradeDetailScene } from './TradeDetailScreen';
import { HelpButton } from './TradeHelpScreen';

/**
 * Both days arrive as strings. They go unchanged into the query and into the range line, so the
 * caller must pass a form that the user can read as well.
 */
interface ReceiptListScreenProps {
  receiptType: PaymentFilter;
  beginDate: string;
  endDate: string;
}

/** The payments of a shop from `beginDate` to `endDate`: all, or only the failed ones. */
export function ReceiptListScreen({ receiptType, beginDate, endDate }: ReceiptListScreenProps) {
  // The shop comes from shared state and not from the props, so the query follows whichever shop
  // is current when the screen is drawn.
  const { currentShop } = useSlice(shops);
  // Kept apart from `keywords` so that typing alone doesn't change the query: while the user types
  // 1, 2, 3, 4 the list still shows the last submitted search.
  const [typedText, setTypedText] = useState('');
  /** The search that was submitted last. */
  const [keywords, setKeywords] = useState('');
  // The same flag picks the row layout and decides whether the search bar appears, so the two
  // can't disagree.
  const showsAll = receiptType === 'normal';
  // Without a current shop there is no shop code to ask for, so the empty value itself is passed
  // in place of a query.
  const store = useLoaded(
    payments,
    currentShop && { keywords, shopCode: currentShop.code, receiptType, beginDate, endDate },
  );
  // Keeps its identity while `showsAll` stays the same. Each keystroke in the search bar redraws
  // this screen, and a new function each time would look like a changed prop to the list.
  const drawTrade = useCallback(
    ({ item }: { item: TradeLogRecord }) =>
      showsAll ? <TradeRow trade={item} /> : <FailedTrade trade={item} />,
    [showsAll],
  );
  // The range line is left out when both days are equal, as a range of one day says nothing more.
  return (
    <View style={local.page}>
      {beginDate !== endDate && (
        <Text style={local.range}>
          {beginDate} 至 {endDate}
        </Text>
      )}
      {showsAll && (
        <SimpleSearchBar
          keywords={typedText}
          search={(next) => {
            // Null can't stand as the text of the field, so it becomes an empty string here.
            setTypedText(next ?? '');
            // Clearing the field ends the search.
            if (next === null) setKeywords('');
          }}
          submit={(next) => setKeywords(Regex.formatCode(next))}
          placeholder="请输入小票号或后4位进行搜索"
        />
      )}
      <SimplePagedList store={store} empty={<NoTrades />} itemView={drawTrade} />
    </View>
  );
}

/**
 * The props of the screen are what a caller passes along when it opens this scene.
 */
export const receiptListScene = scene({
  key: 'receiptList',
  title: '聚合支付 收款报表',
  screen: ReceiptListScreen,
  right: <HelpButton />,
});

/**
 * Falls back to the time of creation if the payment time is missing or empty. Both layouts use it,
 * so they show the same time for the same payment.
 */
const timeOf = ({ gmt_payment, created_at }: TradeLogRecord) =>
  Formatter.formatDateTime(gmt_payment || created_at);

/** A payment with the number of its receipt. */
function TradeRow({ trade }: { trade: TradeLogRecord }) {
  // This is the number of the linked receipt. The payment's own number is `trade_no`.
  const { retailer_order_no: receiptNo, result_status: status } = trade;
  const router = useRouter();
  // Only 'S' gets a plus and the normal colour: an amount that formats as 12.00 reads +12.00 for
  // 'S', but -12.00 in red for 'R'.
  const isPaid = status === 'S';
  // Also true for a payment without any receipt, but then the other branch below draws its own red
  // text and ignores this flag.
  const isAmountDifferent = !hasEqualReceipt(trade);
  return (
    <Touchable onPress={() => router.open(tradeDetailScene, { receipt: trade })} style={local.row}>
      <View style={local.left}>
        {receiptNo ? (
          <View style={local.link}>
            <Text style={[local.text, isAmountDifferent && local.red]}>
              小票后4位: <Text style={!isAmountDifferent && local.dark}>{receiptNo.slice(-4)}</Text>
            </Text>
            <TradeIcons.Order
              size={11}
              color={isAmountDifferent ? Theme.DANGER_COLOR : '#27C5DA'}
            />
          </View>
        ) : (
          <View style={local.link}>
            <Text style={[local.text, local.red]}>小票未找到</Text>
            <TradeIcons.Edit size={14} color="#666666" />
          </View>
        )}
        <Text style={local.time}>{timeOf(trade)}</Text>
      </View>
      <View style={local.right}>
        <Text style={[local.amount, !isPaid && local.red]}>
          {isPaid ? '+' : '-'}
          {formatMoney(trade.amount)}
        </Text>
        <View style={local.link}>
          <ChannelMark channel={trade.channel_type} />
          <StatusText status={status} />
        </View>
      </View>
    </Touchable>
  );
}

/** A failed payment. The user can ask the payment platform for its result again. */
function FailedTrade({ trade }: { trade: TradeLogRecord }) {
  const dispatch = useDispatch();
  // A state that isn't in the table yields an empty array, so text and colour are both undefined
  // and the destructuring doesn't throw.
  const [statusText, statusColor] = statusTexts[trade.result_status] ?? [];
  const confirmAndVerify = async () => {
    // Shows the payment number and the amount, formatted as on the card, so that the user can
    // compare them before confirming.
    const message = questionWithDetails(
      '确认收款成功，执行交易核实? ',
      trade.trade_no,
      formatCashierAmount(trade.amount),
    );
    // Without a confirmation nothing is dispatched and the card stays as it is.
    if (await Notification.confirm({ message, okText: '确定' })) {
      dispatch(TradeLogAction.refreshTradeNo({ tradeNo: trade.trade_no }));
    }
  };
  return (
    <View style={local.card}>
      <TradeLines
        alignRight
        lines={[
          ['交易时间: ', timeOf(trade)],
          ['付款门店: ', trade.shop_name],
          ['收款设备名称: ', '智慧收银'],
          ['交易金额: ', formatCashierAmount(trade.amount)],
          ['交易状态: ', statusText, statusColor],
        ]}
      />
      <Button
        size="small"
        type="primary"
        plain
        round
        text="核实交易状态"
        onPress={confirmAndVerify}
      />
    </View>
  );
}

/**
 * In the style arrays `red` and `dark` stand after the base style, because the later entry wins,
 * and they override nothing but the colour. The `minHeight` of `link` keeps lines with icons of
 * 11, 14 or 19 at a height of at least 20.
 */
const local = StyleSheet.create({
  page: { flex: 1 },
  range: {
    paddingVertical: Theme.PADDING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'center',
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  left: { flexShrink: 1, gap: Theme.PADDING_SM },
  right: { alignItems: 'flex-end', gap: Theme.PADDING_SM },
  link: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_XS, minHeight: 20 },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  dark: { color: Theme.TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  time: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  card: {
    gap: Theme.PADDING_MD,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
});
