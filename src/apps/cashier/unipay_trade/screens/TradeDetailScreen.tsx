/*
 * Shows one payment and lets the user link it to a receipt. The payment comes in as a prop, and
 * its `matched_mode` steers what else is loaded: the linked receipt, the candidates, or both if a
 * receipt is linked but its amount differs. A candidate and a receipt found by search take the
 * same way through `confirmAndLink`, which asks first and then saves the pair.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { receipt, type ShopReceipt, type TradeLogRecord } from '../store/receipts';
import { candidateReceipts, TradeLogAction } from '../store/trade_log';
import { hasEqualReceipt } from './payment_marks';
import { ReceiptSearch } from './ReceiptSearch';
import { ReceiptView } from './ReceiptView';
import { receiptCardStyles } from './receipt_card_styles';
import { HelpButton } from './TradeHelpScreen';

/**
 * The list screen passes the payment under this name, so a new name has to be changed there too.
 * The component calls it `trade`, since `receipt` is also the imported store.
 */
interface TradeDetailScreenProps {
  /** The payment, not its receipt. */
  receipt: TradeLogRecord;
}

/** A payment with its receipt. Without a receipt of the same amount, the user can choose another one. */
export function TradeDetailScreen({ receipt: trade }: TradeDetailScreenProps) {
  const { trade_no: tradeNo, retailer_order_no: orderNo, matched_mode: mode, amount } = trade;
  // Without a current shop the code is empty, which makes `hasReceipt` false, so no receipt is
  // asked for.
  const shopCode = useSlice(shops).currentShop?.code ?? '';
  const [save] = useSaving(TradeLogAction.saveMatchOrder, { stay: true });
  // Read from the match mode and not worked out from the amounts. It is also false if no receipt
  // is linked, which is why it can decide alone whether candidates are needed.
  const isAmountEqual = hasEqualReceipt(trade);
  // The number and the shop are needed for the query, the mode as the sign of a match. The `!!`
  // makes it a plain boolean for the condition in the JSX.
  const hasReceipt = !!mode && !!orderNo && !!shopCode;
  const query = { orderNo, shopCode };
  // The hook has to run on every draw, as React needs the same hooks in the same order. So the
  // condition goes into the argument, and false takes the place of the query.
  const receiptStore = useLoaded(receipt, hasReceipt && query);
  const candidateStore = useLoaded(candidateReceipts, !isAmountEqual && { tradeNo });

  // The search is the last thing on the page, so scrolling to the end brings the button under a
  // found receipt into view.
  const page = useRef<ScrollView>(null);
  // The parameter hides the outer `orderNo` and `amount`: inside, both belong to the chosen
  // receipt, while `tradeNo` is still the payment's. With the outer number the old link would be
  // saved again.
  const confirmAndLink = async ({ order_no: orderNo, amount }: ShopReceipt) => {
    const message = questionWithDetails('确定要进行匹配吗? ', orderNo, formatCashierAmount(amount));
    if (await Notification.confirm({ message, okText: '确定' })) await save({ tradeNo, orderNo });
  };
  // An error can stand below a receipt that is already there, and it is hidden during a refresh. A
  // payment of 1500 with a receipt of 1200 shows a difference of 300, formatted as money.
  const drawLinkedReceipt = () => {
    const { loading, refreshing, error, receipt: linkedReceipt, refresh } = receiptStore;
    if (loading) return <LoadingView height={120} />;
    return (
      <>
        {linkedReceipt && <ReceiptView receipt={linkedReceipt} />}
        {linkedReceipt && !isAmountEqual && (
          <View style={styles.bt}>
            <Text style={local.difference}>
              付款金额比小票记录金额多出{' '}
              <Text style={local.red}>
                {formatMoney(Number(amount) - Number(linkedReceipt.amount))}
              </Text>
            </Text>
          </View>
        )}
        {error && !refreshing && <LoadFailed onRetry={refresh} />}
      </>
    );
  };
  // `candidates` is read without a check, so the store must supply an array even before anything
  // has loaded. If loading fails and there are no candidates, only the retry shows; in all other
  // cases the search is offered, even while loading.
  const drawOtherReceipts = () => {
    const { loading, refreshing, error, orders: candidates, reload } = candidateStore;
    return (
      <>
        {loading && <LoadingView height={160} />}
        {error && !refreshing && <LoadFailed onRetry={reload} />}
        {candidates.length > 0 && (
          <Text style={receiptCardStyles.heading}>
            {orderNo ? '可更改关联匹配' : '匹配的可能是以下订单'}
          </Text>
        )}
        {candidates.map((candidate) => (
          <Candidate
            key={candidate.order_no}
            receipt={candidate}
            onChoose={() => confirmAndLink(candidate)}
          />
        ))}
        {(candidates.length > 0 || !error) && (
          <ReceiptSearch
            shopCode={shopCode}
            onChoose={confirmAndLink}
            onFound={() => page.current?.scrollToEnd()}
          />
        )}
      </>
    );
  };
  return (
    <ScrollView
      ref={page}
      contentContainerStyle={local.page}
      refreshControl={pullToRefresh(receiptStore, candidateStore)}
    >
      <View style={receiptCardStyles.card}>
        <TradeLines
          lines={[
            ['付款时间:', Formatter.formatMinute(trade.gmt_payment || trade.created_at)],
            ['付款金额: ', formatCashierAmount(amount), Theme.DANGER_COLOR],
          ]}
        />
      </View>
      {hasReceipt && <View style={receiptCardStyles.card}>{drawLinkedReceipt()}</View>}
      {!isAmountEqual && drawOtherReceipts()}
    </ScrollView>
  );
}

export const tradeDetailScene = scene({
  key: 'tradeDetail',
  title: '聚合支付 收款报表',
  screen: TradeDetailScreen,
  right: <HelpButton />,
});

/** A receipt that may belong to the payment. */
function Candidate({ receipt, onChoose }: { receipt: ShopReceipt; onChoose: () => void }) {
  // A receipt that is already matched is marked in red but can still be chosen. The question in
  // `confirmAndLink` follows either way.
  return (
    <View style={receiptCardStyles.card}>
      <View style={local.head}>
        <Text style={local.number}>小票号: {receipt.order_no}</Text>
        <Text style={[local.used, receipt.matched && local.red]}>
          {receipt.matched ? '已使用' : '未使用'}
        </Text>
      </View>
      <TradeLines
        lines={[
          ['下单时间: ', Formatter.formatMinute(receipt.sales_time)],
          ['下单门店: ', receipt.shop_name],
          ['会员名称: ', receipt.member_name],
        ]}
      />
      <View style={local.head}>
        <TradeLines lines={[['金额: ', formatCashierAmount(receipt.amount)]]} />
        <Button
          size="mini"
          type="primary"
          round
          text="选择"
          onPress={onChoose}
          style={local.choose}
        />
      </View>
    </View>
  );
}

/**
 * `paddingBottom` overrides `padding` for that side, which leaves more room below the last card.
 */
const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD, paddingBottom: 40 },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  number: { flexShrink: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  used: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  choose: { paddingHorizontal: Theme.PADDING_LG },
  difference: {
    paddingTop: Theme.PADDING_MD,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.TEXT_COLOR,
  },
});
