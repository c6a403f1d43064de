/*
 * Draws a payment as a titled page: a waiting view while the result is open, then a view for
 * cancelled, paid or failed. The blocks exclude one another, because each tests for different
 * states. The caller decides through `onBack` and `onRetry` where the buttons lead.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TradeLines } from '#apps/cashier/TradeLines.tsx';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { CashierAction, cashier, isOpen, type PayState } from '../store/cashier';

/**
 * Has titles for just the states that `isOpen` accepts, the only ones in which the table is read.
 * Another open state would need a title here.
 */
const waiting: { [State in PayState]?: string } = {
  PAYING: '支付中, 请稍后',
  CONFIRMING: '等待用户确认支付',
  CANCELING: '正在取消交易',
};

interface PaymentPageProps {
  title: string;
  /**
   * Offered in each ended state, but in an open one only after the countdown has reached 0 or an
   * error has come in.
   */
  onBack: () => void;
  /**
   * Offered only after a failed payment.
   */
  onRetry: () => void;
}

/** How the payment that was started last stands. */
export function PaymentPage({ title, onBack, onRetry }: PaymentPageProps) {
  const payment = useSlice({ cashier });
  const { state, timer, canCancel, error, totalFee } = payment;
  const dispatch = useDispatch();
  const isCanceling = state === 'CANCELING';
  // Gives one of three values: a request to wait while cancelling, the seconds while the timer
  // runs, or false at 0, which drops the line. A timer of 12 reads "倒计时12秒".
  const countdown = isCanceling ? '请稍后' : timer > 0 && `倒计时${timer}秒`;
  // Used by both the waiting and the failed view, so the cashier sees the amount in either.
  const amount = <Text style={local.amount}>{formatMoney(totalFee)}</Text>;

  // While the countdown runs without an error, the waiting view has no back button: at 12 seconds
  // `onBack` is undefined, at 0 it is passed on. An error from before is hidden while a cancel is
  // running, and without `canCancel` the view gets no cancel handler.
  return (
    <TitledPage title={title}>
      <ScrollView>
        {isOpen(payment) && (
          <ResultPages.Loading
            title={waiting[state]}
            renderMessage={() => (
              <View style={local.messages}>
                {amount}
                {!!countdown && <Text style={local.message}>{countdown}</Text>}
                {!!error && !isCanceling && <Text style={local.error}>{error}</Text>}
              </View>
            )}
            onCancel={
              canCancel ? () => dispatch(CashierAction.cancel(payment.payment!)) : undefined
            }
            cancelText="取消交易"
            cancelButtonType="primary"
            canceling={isCanceling}
            // Without an answer from the platform there must still be a way out; the payment is followed on.
            onBack={timer === 0 || error ? onBack : undefined}
          />
        )}
        {state === 'CANCELED' && <ResultPages.Success title="交易已取消" onBack={onBack} />}
        {state === 'SUCCESS' && (
          <ResultPages.Success title="收款成功" renderMessage={() => <Paid />} onBack={onBack} />
        )}
        {state === 'FAIL' && (
          <ResultPages.Error
            title="收款失败"
            renderMessage={() => (
              <View style={local.messages}>
                {amount}
                {!!error && <Text style={local.message}>{error}</Text>}
              </View>
            )}
            onRetry={onRetry}
            retryText="重新扫码"
            onBack={onBack}
          />
        )}
      </ScrollView>
    </TitledPage>
  );
}

function Paid() {
  const { result, tradeTime } = useSlice({ cashier });
  // Without a result, the success page still appears, only without the receipt.
  if (!result) return null;
  // The names of the shop and the cashier are taken from the result, so they belong to this trade.
  const { identity } = result;
  return (
    <View style={local.paid}>
      <Text style={local.amount}>{formatMoney(result.total_fee)}</Text>
      <View style={local.lines}>
        <TradeLines
          spread
          lines={[
            ['收款门店', identity.shop_name],
            ['收款人', identity.device_name],
            ['支付渠道', Formatter.formatPayType(result.pay_type)],
            ['交易时间', Formatter.formatDateTime(tradeTime)],
            ['交易订单号', result.transaction_id],
          ]}
        />
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  messages: { marginTop: Theme.PADDING_MD, gap: Theme.PADDING_SM, alignItems: 'center' },
  message: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  error: { fontSize: Theme.BASE_FONT_SIZE, textAlign: 'center', color: Theme.DANGER_COLOR },
  paid: { alignSelf: 'stretch', marginTop: Theme.PADDING_MD, gap: Theme.PADDING_LG },
  amount: { ...styles.number, fontSize: 32, textAlign: 'center', color: Theme.TEXT_COLOR },
  lines: { ...styles.bt, paddingTop: Theme.PADDING_LG },
});
