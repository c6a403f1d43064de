/*
 * Carries a scanned-code payment from the charge to its receipt. The pay screen starts a payment
 * from `scanned` or looks up an earlier one by id, and the result screen takes the last one in the
 * list. Both read the payment from the `cashier` slice and give it to `PayView`, which picks a
 * page by `state`. The buttons there dispatch actions, and the page changes when the slice holds
 * the changed payment, so the screens keep no copy of its state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PaymentPage } from '#apps/cashier/shared/PaymentPage.tsx';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { CashierAction, cashier, isOpen, type Payment } from '../store/cashier';

interface CashierPayProps {
  /** The buyer's payment code and the amount in fen, for a new payment. */
  scanned?: { authCode: string; totalFee: number };
  /** Id of the payment, for one that was started earlier. */
  earlierId?: string;
}

/** Collects a scanned payment, or shows an earlier one. Each opening with `scanned` charges the buyer once. */
function CashierPayScreen({ scanned, earlierId }: CashierPayProps) {
  const { identity, payments } = useSlice({ cashier });
  const dispatch = useDispatch();
  const router = useRouter();
  // The initialiser runs only on the first render, so the id stays the same while the scene is
  // open. A fresh `Date.now()` on each render would never match the payment that was stored under
  // the first one.
  const [id] = useState(() => earlierId ?? String(Date.now()));
  useLoad(() => {
    // With only `earlierId` nothing is dispatched, so looking at an old payment doesn't charge
    // again. The payment takes the identity of this moment with it, so switching the shop later
    // doesn't change the shop on its receipt.
    if (scanned) dispatch(CashierAction.pay({ ...scanned, id, identity }));
  });
  const payment = payments.find((one) => one.id === id);
  // A new payment is in the slice only after `pay` was handled, so a render before that finds
  // nothing. An `earlierId` that isn't in the list leaves the page empty too.
  if (!payment) return null;
  // `contentHasBack` has to agree with `PayView`: its pages for the three open states get no
  // `onBack`, those for the three ended states do.
  return (
    <PaymentPage
      id={id}
      title={isOpen(payment) ? '收款中' : '交易详情'}
      contentHasBack={!isOpen(payment)}
      isReopened={!!earlierId}
    >
      <PayView payment={payment} onBack={router.back} />
    </PaymentPage>
  );
}

/** Shows the payment that was started last. The mini app itself never opens this scene. */
function CashierPayResultScreen() {
  const { payments } = useSlice({ cashier });
  const router = useRouter();
  // New and resumed payments are both appended to the list, so the last entry may also be a
  // resumed one. On an empty list `at(-1)` gives undefined.
  const payment = payments.at(-1);
  if (!payment) return null;
  return (
    <PaymentPage id={payment.id} title="收款" contentHasBack={!isOpen(payment)}>
      <PayView payment={payment} onBack={() => router.backTo('home')} />
    </PaymentPage>
  );
}

/** The state of a payment, with the buttons for it. */
function PayView({ payment, onBack }: { payment: Payment; onBack: () => void }) {
  const { id, state, timer, totalFee, tradeNo, canCancel, error } = payment;
  const dispatch = useDispatch();
  const router = useRouter();
  // Shared by the three open states. Cancelling takes both a trade number and `canCancel`, which
  // the countdown turns on at 30 seconds: at 31 there is no handler, at 30 there is one. Starting
  // a cancel leaves `canCancel` as it was, so `canceling` is what marks the button as busy.
  const cancelButton = {
    // The platform needs the trade number to cancel.
    onCancel: canCancel && tradeNo ? () => dispatch(CashierAction.cancel(id)) : undefined,
    cancelText: '取消交易',
    cancelButtonType: 'primary',
    canceling: state === 'CANCELING',
  } as const;
  const countdown = `倒计时${timer}秒`;
  // An open payment can carry an error, for example after a failed cancel, which puts it back to
  // CONFIRMING. The error then goes on a second line below the countdown.
  const message = error ? `${countdown}\n${error}` : countdown;
  // The amount has to be passed on, because a failure clears the display if it still belongs to
  // this payment. The scan starts a payment of its own; the failed one stays in the list.
  const scanAgain = () => {
    router.back();
    dispatch(CashierAction.scanAuthCode(totalFee));
  };
  // The cases cover all six values of `PayState`, so there is no default. A state added to that
  // type needs a case here.
  switch (state) {
    case 'PAYING':
      return <ResultPages.Loading title="支付中, 请稍后" message={message} {...cancelButton} />;
    case 'CONFIRMING':
      return <ResultPages.Loading title="等待用户确认支付" message={message} {...cancelButton} />;
    case 'CANCELING':
      return <ResultPages.Loading title="正在取消交易" message="请稍后" {...cancelButton} />;
    case 'CANCELED':
      return <ResultPages.Success title="交易已取消" onBack={onBack} />;
    case 'SUCCESS':
      return (
        <ResultPages.Success
          title="收款成功"
          renderMessage={() => <Receipt payment={payment} />}
          onBack={onBack}
        />
      );
    case 'FAIL':
      return (
        <ResultPages.Error
          title="收款失败"
          message={error}
          retryText="重新扫码"
          onRetry={scanAgain}
          onBack={onBack}
        />
      );
  }
}

/**
 * `result!` holds because `PAY_DONE` sets the result together with the state SUCCESS, the only
 * state that draws this receipt. The shop and cashier names come from the payment, not from the
 * current sign-in.
 */
function Receipt({ payment: { result, identity, tradeTime } }: { payment: Payment }) {
  return (
    <View style={local.receipt}>
      <View style={local.amount}>
        <Text style={local.sign}>￥</Text>
        <Text style={local.figure}>{formatMoney(result!.total_fee, { sign: '' })}</Text>
      </View>
      <View style={local.lines}>
        <TradeLines
          alignRight
          lines={[
            ['收款门店', identity.shop_name],
            ['收款人', identity.device_name],
            ['支付渠道', Formatter.formatPayType(result!.pay_type)],
            ['交易时间', Formatter.formatDateTime(tradeTime)],
            ['交易订单号', result!.transaction_id],
          ]}
        />
      </View>
    </View>
  );
}

/**
 * The scene has no fixed title, since the title depends on the payment and is given to
 * `PaymentPage`.
 */
export const payScene = scene({ key: 'pay', screen: CashierPayScreen, ...fromBelow });
export const payResultScene = scene({
  key: 'payResult',
  screen: CashierPayResultScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  receipt: { alignSelf: 'stretch', marginTop: Theme.PADDING_MD, gap: Theme.PADDING_LG },
  amount: { flexDirection: 'row', justifyContent: 'center', alignItems: 'baseline' },
  sign: { fontSize: 20, color: Theme.TEXT_COLOR },
  figure: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  lines: { ...styles.bt, paddingTop: Theme.PADDING_LG },
});
