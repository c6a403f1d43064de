import { type RefObject, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney, yuanToFen } from '#shell/common/money.ts';
import { Utils } from '#shell/common/utils.ts';
import { useLaunch } from '#shell/launch.ts';
import { asRequestError } from '#shell/services/http.ts';
import { onNativeEvent } from '#shell/services/native_events.ts';
import { Toast } from '#shell/services/toast.ts';
import type { AlertItems, AlertPopupRef } from '../popups/AlertPopup';
import {
  askOutcome,
  FAILED,
  getPayParams,
  type Outcome,
  openWallet,
  PAID,
  type PayChannel,
  type PayFields,
  type Payment,
  type PaySource,
} from './pay_orders';
import { type StartedPayment, startedPayments } from './started_payments';

/** Pauses before the outcome is asked for again. */
const PAUSES = [1000, 1500, 2000];
/** A wallet takes a moment to come up; a press in between would start a second payment. */
const WALLET_START = 3000;

/** Something that runs: a press that is to open a wallet, or, with an order, the wait for its end. */
interface Work {
  /** The purchase whose sheet is busy meanwhile. */
  purchase: string;
  orderNo?: string;
}

const timeOf = ({ startedAt }: StartedPayment) =>
  Formatter.formatDateTime(startedAt, 'MM-DD HH:mm');

interface WalletPaymentOptions {
  /** What the sheet was opened for; empty before that. Nothing is paid twice for one purchase. */
  purchase: string;
  /** What else tells that a colleague has started to pay for the same. */
  account?: string;
  /** The host app that the wallet returns to. */
  source: PaySource;
  /** The sheet's message box. While the sheet is closed, toasts tell instead. */
  alert: RefObject<AlertPopupRef | null>;
  /** The purchase that the sheet was opened for is paid. */
  onPaid: (payment: Payment & Pick<StartedPayment, 'startedAt'>) => void;
  onFailed: (payment: Payment) => void;
  /** An earlier purchase turns out to be paid, as after a restart. */
  onEarlierPaid?: (payment: Payment & Pick<StartedPayment, 'purchase' | 'startedAt'>) => void;
}

/**
 * Payments through the wallets on the phone. The host only tells that a wallet has closed, if at all;
 * whether money came, only the platform knows. So every started payment is remembered before its wallet
 * opens, and the next press first asks how the earlier ones ended.
 */
export function useWalletPayment(options: WalletPaymentOptions) {
  const latest = useRef(options);
  latest.current = options;
  const launch = useLaunch();
  const [started] = useState(() => startedPayments(launch));
  const works = useRef(new Set<Work>());
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  function begin(work: Work) {
    works.current.add(work);
    redraw();
    return () => works.current.has(work);
  }

  function stop(isMeant: (work: Work) => boolean) {
    for (const work of works.current) if (isMeant(work)) works.current.delete(work);
    redraw();
  }

  const isBusy = () => [...works.current].some((work) => work.purchase === latest.current.purchase);

  /**
   * `again` is the press that led here, with all that it checks: it runs anew after a question, for while that stood
   * there a colleague may have paid.
   */
  async function pay(channel: PayChannel, fields: PayFields, again: () => void): Promise<void> {
    if (isBusy()) return;
    const { source, purchase } = latest.current;
    const work: Work = { purchase };
    const isOn = begin(work);
    const end = () => stop((one) => one === work);
    try {
      if (!(await isClear(purchase, isOn, again))) return end();
      const order = await getPayParams({ channel, ...fields });
      if (!isOn()) return;
      if (!order.tarvelo_order_no) throw new Error();
      const payment: StartedPayment = {
        orderNo: order.tarvelo_order_no,
        purchase,
        account: latest.current.account,
        amount: yuanToFen(fields.amount),
        channel,
        startedAt: Date.now(),
      };
      await started.start(payment);
      if (!isOn()) return void started.forget(payment);
      work.orderNo = payment.orderNo;
      openWallet(order, channel, fields.busi_type, source).catch((error) => {
        end();
        void started.remember({ ...payment, mark: 'denied' });
        tellError(error);
      });
      await Utils.delay(WALLET_START);
      end();
    } catch (error) {
      if (!isOn()) return;
      end();
      tellError(error);
    }
  }

  /** Whether all that was started before has ended without money; else the user is told. */
  async function isClear(purchase: string, isOn: () => boolean, again: () => void) {
    const { account } = latest.current;
    const isOver = (payment: StartedPayment) =>
      payment.mark === 'paid' || (payment.mark === 'told' && payment.account !== account);
    const earlier = (await started.list(purchase, account)).filter(
      (payment) => !isOver(payment) || payment.purchase === purchase,
    );
    const outcomes = await Promise.all(earlier.map(askOutcome));
    if (!isOn()) return false;
    const paid = outcomes.find(({ state }) => state === PAID);
    if (paid) {
      settle(paid);
      return false;
    }
    for (const { state, payment } of outcomes) if (state === FAILED) void started.forget(payment);
    const doubtful = outcomes.find(
      ({ state, payment }) => state !== FAILED && payment.mark !== 'denied',
    );
    if (doubtful) askUser(doubtful.payment, again);
    return !doubtful;
  }

  async function findOutcome(payment: StartedPayment, purchase = payment.purchase) {
    const { orderNo } = payment;
    // The wallet is closed, and a host may tell so twice.
    stop((work) => work.orderNo === orderNo);
    const work = { purchase, orderNo };
    const isOn = begin(work);
    for (const pause of [0, ...PAUSES]) {
      await Utils.delay(pause);
      if (!isOn()) return;
      const outcome = await askOutcome(payment);
      if (!isOn()) return;
      if (outcome.state === PAID || outcome.state === FAILED) return settle(outcome);
    }
    stop((one) => one === work);
    askUser(payment);
  }

  function settle({ payment, state, amount, channel }: Outcome) {
    const { purchase, account, alert, onPaid, onFailed, onEarlierPaid } = latest.current;
    const isPaid = state === PAID;
    const isCurrent = payment.purchase === purchase;
    // Whoever learns of a payment decides anew whether to make another.
    stop(
      ({ orderNo }) =>
        orderNo === payment.orderNo || (isPaid && (isCurrent || orderNo === undefined)),
    );
    const mark = payment.account && payment.account !== account ? 'told' : 'paid';
    void (isPaid ? started.remember({ ...payment, mark }) : started.forget(payment));
    if (isCurrent) {
      alert.current?.hide();
      (isPaid ? onPaid : onFailed)({ amount, channel, startedAt: payment.startedAt });
    } else if (isPaid) {
      onEarlierPaid?.({ ...payment, amount, channel });
      // Who orders the same each week owes the same amount again.
      const paid = `之前的${formatMoney(amount)}已支付成功（${timeOf(payment)}）`;
      tell(`${paid}\n如需再付一笔，请重新选择支付方式`);
    } else {
      Toast.fail(`之前的${formatMoney(amount)}支付失败`);
    }
  }

  function askUser(payment: StartedPayment, again?: () => void) {
    const { alert, purchase } = latest.current;
    // Who takes another one for that which he is about to make denies it, and may pay it twice.
    const another = payment.purchase === purchase ? '' : `${timeOf(payment)}另一笔`;
    const which = started.isColleagues(payment) ? '同事在本机发起的' : another;
    const text = `暂未查到${which}${formatMoney(payment.amount)}的支付结果`;
    if (!alert.current) return Toast.info(`${text}\n如已付款，请勿重复支付`, 4);
    tell(`${text}\n请确认是否完成支付`, {
      cancel: '未支付',
      async cancelFn() {
        alert.current?.hide();
        stop((work) => work.orderNo === payment.orderNo);
        await started.remember({ ...payment, mark: 'denied' });
        again?.();
      },
      confirm: '已完成',
      confirmFn() {
        alert.current?.hide();
        void findOutcome(payment, latest.current.purchase);
      },
    });
  }

  const tellError = (error: unknown) => tell(asRequestError(error).message || '支付失败');

  /** Says something in the sheet's message box. */
  function tell(content: string, buttons?: AlertItems) {
    const popup = latest.current.alert.current;
    if (!popup) return Toast.info(content, 4);
    popup.show({ title: '提示', content, confirm: '确定', confirmFn: popup.hide, ...buttons });
  }

  /** Several screens hear of every wallet; each follows what it was opened for. */
  const purchases = useRef(new Set<string>());
  useEffect(() => {
    if (options.purchase) purchases.current.add(options.purchase);
  }, [options.purchase]);
  const follow = useEffectEvent(async (orderNo: string) => {
    const payment = (await started.list()).find((one) => one.orderNo === orderNo);
    if (!payment || payment.mark === 'paid' || !purchases.current.has(payment.purchase)) return;
    void findOutcome(payment);
  });
  useEffect(() => {
    const unsubscribe = onNativeEvent('usmpayFinish', ({ tarveloOrderNo }) =>
      follow(String(tarveloOrderNo)),
    );
    return () => {
      unsubscribe();
      purchases.current.clear();
      works.current.clear();
    };
  }, []);

  return {
    isBusy: isBusy(),
    pay,
    tell,
    /** Stops a payment whose wallet hasn't opened yet. */
    callOff: () => stop((work) => !work.orderNo),
  };
}
