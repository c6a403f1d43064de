import { useContext, useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { Toast } from '#components/popups/Toast.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { ShownContext, useRouter } from '#shell/router/hooks.tsx';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { isOpen, PayAction, type Payment, type PayStates } from './payments';

/** How long the platform is waited for before another trade is begun. */
const LONGEST_ANSWER = 5000;

/**
 * For the button that collects: while a buyer can still pay an earlier trade, it asks whether that is to be looked at,
 * for another would be payable as well. Where buyers follow one another quickly, only one of the same `amount` counts,
 * and whatever an earlier run of the program has left open, until somebody has seen it. `buyerOf` names the buyer.
 */
export function useCollect(kind: string, buyerOf?: (order: any) => string) {
  const store = useStore<{ pay: PayStates }>();
  const dispatch = useDispatch();
  const router = useRouter();
  const isAsking = useRef(false);
  const isSeen = useRef(true);
  isSeen.current = useContext(ShownContext);
  useEffect(
    () => () => {
      isSeen.current = false;
    },
    [],
  );

  const read = (payment: string) =>
    store.getState().pay.payments.find((one) => one.payment === payment);
  const isStillOpen = (payment: string) => {
    const present = read(payment);
    return !!present && isOpen(present);
  };

  /** Whether another trade is wanted beside this one. */
  async function isWantedToo({ payment, at, order, amount, scene }: Payment): Promise<boolean> {
    const settled = new AbortController();
    const stop = store.subscribe(() => {
      if (!isStillOpen(payment)) settled.abort();
    });
    dispatch(PayAction.askTrade(payment));
    const which = `${Formatter.formatDateTime(at, 'MM-DD HH:mm')} ${buyerOf?.(order) ?? ''}`.trim();
    const isAgreed = await Notification.confirm({
      message: `${which}\n之前的${formatMoney(amount)}还在收款中，顾客仍可付款。再收一笔，可能重复收款。`,
      okText: '再收一笔',
      cancelText: '查看之前的',
      signal: settled.signal,
    });
    stop();
    if (!isAgreed) {
      // What became of it was told meanwhile.
      if (!settled.signal.aborted) router.open(scene, { earlier: payment });
      return false;
    }
    await answered(payment);
    return read(payment)?.state !== 'TRADE_SUCCESS';
  }

  /** The buyer may have paid while the question was read: the platform is asked once more. */
  function answered(payment: string) {
    const asked = read(payment)?.questions;
    const hide = Toast.waiting('正在核对...');
    return new Promise<void>((resolve) => {
      const end = () => {
        stop();
        clearTimeout(timer);
        hide();
        resolve();
      };
      const stop = store.subscribe(() => {
        if (!isStillOpen(payment) || read(payment)?.questions !== asked) end();
      });
      const timer = setTimeout(end, LONGEST_ANSWER);
      dispatch(PayAction.askTrade(payment));
    });
  }

  return async (collect: () => void, amount?: number) => {
    if (isAsking.current) return;
    isAsking.current = true;
    try {
      const reads: Promise<void>[] = [];
      dispatch(PayAction.recallTrades(reads));
      await Promise.all(reads);
      const concerns = (one: Payment) =>
        one.isRecalled || (amount === undefined ? one.kind === kind : one.amount === amount);
      const { payments } = store.getState().pay;
      const earlier = payments.findLast((one) => isOpen(one) && concerns(one));
      const isWanted = !earlier || (await isWantedToo(earlier));
      // Nothing opens over where the user is by now.
      if (isWanted && isSeen.current) collect();
    } catch (error) {
      Notification.alert(asRequestError(error).message);
    } finally {
      isAsking.current = false;
    }
  };
}
