import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { viewChanges } from '#shell/common/touches.ts';
import { ShownContext, useHold, useRest } from '#shell/router/hooks.tsx';
import { useLeave } from '#shell/router/use_leave.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { useCountdown } from '../use_countdown';
import { formatCollected } from './amounts';
import { nameOf } from './created_trades';
import { type Collection, isOpen, newPayment, PayAction, type Payment, pay } from './payments';

/** Where the countdown of a payment begins. */
const PAY_SECONDS = 60;
/** Nobody sees what has come up, and presses a button, in less. */
export const GLANCE = 500;

/** In what the pages of payments differ. */
export interface PayWay {
  title: string;
  /** The title once the money is there. */
  paidTitle: string;
  /** The title of what has ended without; otherwise it stays. */
  endedTitle?: string;
  /** What is cancelled. */
  what: '交易' | '订单';
  creating: string;
  createFailed: string;
  payFailed: string;
  /** The buyer's own code is charged: creating the trade is already paying. */
  isScanned?: boolean;
  showsCountdown?: boolean;
  /** A cancel is offered after so many seconds. */
  cancelAfter?: number;
  /** The way back lies at the lower edge: where it stood, a keypad below has its digits, and the next amount begins there. */
  isOverKeys?: boolean;
}

export interface TradePaymentProps {
  /** What is to be collected: each opening starts a new trade. */
  collection?: Collection;
  /** Shows an earlier payment instead. */
  earlier?: string;
}

/** Reads another code of the buyer after a failure. `leave` closes the page first. */
export type Rescan<Order> = (payment: Payment<Order>, leave: (then: () => void) => void) => void;

interface TradePaymentPageProps<Order, Trade> extends TradePaymentProps {
  way: PayWay;
  /** What is known of the paid trade. */
  children: (trade: Trade, payment: Payment<Order>) => ReactNode;
  /** Of the button under it, where that does more than leading back. */
  doneText?: string;
  /** Stands beside the code: an earlier one may be shown to the next buyer. */
  marksOf?: (order: Order) => string;
  /** Further ways on while the buyer hasn't paid. */
  more?: (payment: Payment<Order>) => ReactNode;
  onRescan?: Rescan<Order>;
  /** Leads further back than to the scene below. */
  onBack?: () => void;
}

/** A payment from its creation to its end. */
export function TradePaymentPage<Order, Trade>({
  way,
  collection,
  earlier,
  children,
  doneText,
  marksOf,
  more,
  onRescan,
  onBack,
}: TradePaymentPageProps<Order, Trade>) {
  const [payment] = useState(() => earlier ?? newPayment());
  const { payments } = useSlice({ pay });
  // It shows none but those of its own kind.
  const present = (payments as Payment<Order, Trade>[]).find((one) => one.payment === payment);
  // Who looks at an earlier one has waited already.
  const [timer] = useCountdown(collection && Date.now() + PAY_SECONDS * 1000);
  const dispatch = useDispatch();
  const leave = useLeave(onBack);
  // Who left now could not cancel it, and would hear only later that it was charged.
  const isBegun = !present || (present.state === 'CREATING' && !present.tradeNo && !present.error);
  useHold(!!collection && !!way.isScanned && isBegun && timer > 0);
  useLoad(() => {
    if (collection) dispatch(PayAction.createTrade(payment, collection));
  });
  const isSeen = useContext(ShownContext);
  const amount = collection?.amount ?? present?.amount;
  useEffect(() => {
    if (!isSeen || amount === undefined) return;
    dispatch(PayAction.showPayment(payment, amount));
    return () => void dispatch(PayAction.leavePayment(payment));
  }, [isSeen, payment, amount]);

  const isPaid = present?.state === 'TRADE_SUCCESS';
  useEffect(() => {
    if (isSeen && isPaid) dispatch(PayAction.readPaid(payment));
  }, [isSeen, isPaid, payment]);
  const ending = present && !isOpen(present) ? present.state : null;
  const [read, setRead] = useState<typeof ending>(null);
  useEffect(() => {
    if (!ending) return;
    const timer = setTimeout(() => setRead(ending), GLANCE);
    return () => clearTimeout(timer);
  }, [ending]);
  // Who goes back at that very moment would not have seen it: he would collect again, or let the buyer go unpaid.
  useRest(isSeen && !!ending && read !== ending);
  const endedTitle = ending ? way.endedTitle : undefined;
  return (
    <TitledPage title={isPaid ? way.paidTitle : (endedTitle ?? way.title)}>
      <ScrollView contentContainerStyle={way.isOverKeys && local.grown}>
        {present && !isPaid && (
          <Unpaid
            {...{ way, timer, more }}
            payment={present}
            name={earlier ? nameOf(present) : marksOf?.(present.order)}
            leave={() => leave()}
            onRescan={onRescan && (() => onRescan(present, leave))}
          />
        )}
        {isPaid && (
          <View style={way.isOverKeys && local.grown}>
            {children(present.trade!, present)}
            <View style={[local.done, way.isOverKeys && styles.safeAreaBottom(Theme.PADDING_SM)]}>
              <Button
                size="large"
                type={doneText ? 'primary' : 'ghost'}
                text={doneText ?? '返回'}
                onPress={() => leave()}
              />
            </View>
          </View>
        )}
      </ScrollView>
    </TitledPage>
  );
}

interface UnpaidProps<Order> {
  way: PayWay;
  /** Seconds left of the countdown. */
  timer: number;
  payment: Payment<Order>;
  /** Tells it from others of the same amount. */
  name?: string;
  leave: () => void;
  more?: (payment: Payment<Order>) => ReactNode;
  onRescan?: () => void;
}

function Unpaid<Order>({ way, timer, payment, name, leave, more, onRescan }: UnpaidProps<Order>) {
  const { state, error, tradeNo, qrCode, amount, unanswered } = payment;
  const { what, isScanned, showsCountdown, cancelAfter = 0, isOverKeys } = way;
  const style = isOverKeys && [local.grown, styles.safeAreaBottom(Theme.PADDING_SM)];
  const dispatch = useDispatch();
  // Who still taps while the code is made would cancel the order under his finger.
  useLayoutEffect(() => {
    if (qrCode) viewChanges();
  }, [qrCode]);
  const isCanceling = state === 'CANCELING';
  const canCancel = isCanceling || timer <= PAY_SECONDS - cancelAfter;
  const cancelButton = () => (
    <Button
      size="large"
      type="primary"
      // Without its number nobody can cancel it.
      disabled={!tradeNo}
      loading={isCanceling}
      text={isCanceling ? `${what}取消中` : `取消${what}`}
      onPress={() => dispatch(PayAction.cancelPay(payment.payment))}
    />
  );
  // The buyer's own code was scanned for this amount.
  const drawNotes = (note?: string | false) => (
    <View style={local.notes}>
      {!!name && <Text style={local.note}>{name}</Text>}
      {isScanned && <Text style={local.amount}>{formatCollected(amount)}</Text>}
      {!!note && <Text style={local.note}>{note}</Text>}
      {!!error && <Text style={local.error}>{error}</Text>}
    </View>
  );
  const wait = (title: string) => (
    <ResultPages.Loading
      style={style}
      title={title}
      renderMessage={() => drawNotes(showsCountdown && timer > 0 && `倒计时${timer}秒`)}
      renderOkButton={isScanned && canCancel ? cancelButton : undefined}
      // Without an answer there must still be a way out; the payment is followed on.
      onBack={!isScanned || timer === 0 || error ? leave : undefined}
    />
  );
  switch (state) {
    case 'CREATING':
      return wait(way.creating);
    case 'WAIT_BUYER_PAY':
      if (!qrCode) return wait('等待用户确认支付');
      return (
        <View style={local.wait}>
          {!!name && <Text style={local.hint}>{name}</Text>}
          <Text style={local.amount}>{formatCollected(amount)}</Text>
          <QRCode value={qrCode} size={240} />
          <Text style={local.hint}>请顾客用支付宝扫描二维码付款</Text>
          {/* It keeps its room, for no button is to move under a finger. The first question is only about to be asked. */}
          <Text style={local.error}>{unanswered > 1 ? '网络不给力，付款结果可能晚到' : ' '}</Text>
          {!!error && <Text style={local.error}>{error}</Text>}
          {cancelButton()}
          {more?.(payment)}
          <Button size="large" type="ghost" text="返回" onPress={leave} />
        </View>
      );
    case 'CANCELING':
      return (
        <ResultPages.Loading
          title={`正在取消${what}`}
          renderMessage={() => drawNotes('请稍后')}
          renderOkButton={cancelButton}
          onBack={timer === 0 ? leave : undefined}
        />
      );
    case 'CANCELED':
    case 'TRADE_CLOSED':
      return (
        <ResultPages.Success
          style={style}
          // From afar the green tick says that the buyer has paid.
          icon="close-circle"
          iconColor={Theme.CAPTION_TEXT_COLOR}
          title={`${what}已取消`}
          onBack={leave}
        />
      );
    default:
      return (
        <ResultPages.Error
          style={style}
          title={state === 'PRECREATE_FAIL' ? way.createFailed : way.payFailed}
          renderMessage={() => drawNotes()}
          onRetry={onRescan}
          retryText="重新扫码"
          onBack={leave}
        />
      );
  }
}

const local = StyleSheet.create({
  grown: { flexGrow: 1 },
  wait: { alignItems: 'center', gap: Theme.PADDING_LG, padding: 20, paddingTop: 32 },
  amount: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  hint: { fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  notes: { marginTop: Theme.PADDING_MD, gap: Theme.PADDING_SM, alignItems: 'center' },
  note: {
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  error: { fontSize: 14, textAlign: 'center', color: Theme.DANGER_COLOR },
  done: { marginTop: 'auto', padding: 20, paddingTop: 0 },
});
