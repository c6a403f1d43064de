import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { useOnce } from '#components/buttons/use_once.ts';
import { formatMoney } from '#shell/common/money.ts';
import { useAwake, useRest, useRouter } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { nameOf } from './created_trades';
import { LONGEST_ANSWER } from './follow_trade';
import {
  type Collection,
  isNews,
  isOpen,
  PayAction,
  type Payment,
  type PayStates,
  sceneOf,
} from './payments';

/** Who has a queue before her reads which button is for whom. */
const WHICH = '\n同一位顾客请查看之前的，换了顾客再收一笔。';

interface CollectOptions<Order> {
  /**
   * Buyers follow one another quickly: only trades of the same amount count, and once also what was left open last, here,
   * by an earlier run of the program or by another cashier app. Its amount may have been a wrong one.
   */
  isQuick?: boolean;
  /**
   * The buyer, or what he buys: trades of the same may be for the same buyer, whatever it costs by now. Otherwise the
   * amount tells which may be.
   */
  subjectOf?: (order: Order) => string;
}

interface Wanted<Order> extends Pick<Collection<Order>, 'order' | 'amount'> {
  /** A payment that is given up for it first. */
  inPlaceOf?: string;
}

/**
 * For the button that collects: while a buyer can still pay an earlier trade, it asks whether that is to be looked at,
 * for another would be payable as well. Of several it asks about the newest, and about each of the same buyer.
 */
export function useCollect<Order>(
  kind: string,
  { isQuick, subjectOf }: CollectOptions<Order> = {},
) {
  const store = useStore<{ pay: PayStates<Order> }>();
  const dispatch = useDispatch();
  const router = useRouter();
  const here = useHere();
  const awake = useAwake();
  // What is collected is what was pressed for.
  const [isAsking, setAsking] = useState(false);
  useRest(isAsking);

  const read = (payment: string) =>
    store.getState().pay.payments.find((one) => one.payment === payment);
  const isStillOpen = (payment: string) => {
    const present = read(payment);
    return !!present && isOpen(present);
  };

  /** The page of a payment that has ended gives way: who comes back to it would take that for the end of this one. */
  function look(earlier: Payment<Order>) {
    const shown = read(store.getState().pay.shown ?? '');
    router.open(sceneOf(earlier), { earlier: earlier.payment });
    if (shown && !isOpen(shown)) router.close();
  }

  /** Whether another trade is wanted beside this one. */
  async function isWantedToo(earlier: Payment<Order>): Promise<boolean> {
    const { payment, amount } = earlier;
    const settled = new AbortController();
    const stop = store.subscribe(() => {
      if (!isStillOpen(payment)) settled.abort();
    });
    dispatch(PayAction.askTrade(payment));
    const isAgreed = await Notification.confirm({
      message: `${nameOf(read(payment) ?? earlier)}\n之前的${formatMoney(amount)}还在收款中，顾客仍可付款。${WHICH}`,
      okText: '再收一笔',
      cancelText: '查看之前的',
      signal: settled.signal,
    });
    stop();
    if (!isAgreed) {
      // What became of it was told meanwhile.
      if (!settled.signal.aborted) look(earlier);
      return false;
    }
    await answered(payment);
    return read(payment)?.state !== 'TRADE_SUCCESS';
  }

  /** The buyer may have paid while the question was read: the platform is asked once more. */
  function answered(payment: string) {
    setAsking(true);
    const asked = read(payment)?.questions;
    const hide = Toast.waiting('正在核对...');
    return new Promise<void>((resolve) => {
      const end = () => {
        stop();
        clearTimeout(timer);
        hide();
        setAsking(false);
        resolve();
      };
      const stop = store.subscribe(() => {
        if (!isStillOpen(payment) || read(payment)?.questions !== asked) end();
      });
      const timer = setTimeout(end, LONGEST_ANSWER);
      dispatch(PayAction.askTrade(payment));
    });
  }

  const isLike =
    ({ order, amount }: Wanted<Order>) =>
    (one: Payment<Order>) =>
      subjectOf && one.kind === kind
        ? subjectOf(one.order) === subjectOf(order)
        : one.amount === amount;

  /**
   * Whether this is wanted all the same where the like was paid just now, and only a passing notice has said so. What was
   * left last may have been a wrong amount, or under a wrong number; another run or cashier app has left many.
   */
  async function isWantedAgain(wanted: Wanted<Order>): Promise<boolean> {
    const isAlike = isLike(wanted);
    let lastAsked = 0;
    const findPaid = () =>
      store
        .getState()
        .pay.payments.findLast(
          (one) => isNews(one) && ((one.isLeft && one.at > lastAsked) || isAlike(one)),
        );
    for (let paid = findPaid(); paid; paid = findPaid()) {
      lastAsked = Math.max(lastAsked, paid.at);
      const isAgreed = await Notification.confirm({
        message: `${nameOf(paid)}\n之前的${formatMoney(paid.amount)}已收款成功。${WHICH}`,
        okText: '再收一笔',
        cancelText: '查看之前的',
      });
      if (!isAgreed) {
        look(paid);
        return false;
      }
      dispatch(PayAction.noticePayment(paid.payment, null));
    }
    return true;
  }

  /** What may be paid twice if this is collected. */
  function earlierOnes(wanted: Wanted<Order>) {
    const { inPlaceOf } = wanted;
    const isAlike = isLike(wanted);
    const concerns = (one: Payment<Order>) =>
      one.isLeft || isAlike(one) || (!isQuick && one.kind === kind);
    return store
      .getState()
      .pay.payments.filter((one) => isOpen(one) && concerns(one) && one.payment !== inPlaceOf)
      .reverse()
      .filter((one, index) => index === 0 || isAlike(one));
  }

  /** Whether it is still wanted once everything was asked that may be for the same buyer. */
  async function mayCollect(wanted: Wanted<Order>): Promise<boolean> {
    const reads: Promise<void>[] = [];
    dispatch(PayAction.recallTrades(reads));
    try {
      await Promise.all(reads);
    } catch (error) {
      Notification.alert(asRequestError(error).message);
      return false;
    }
    if (!(await isWantedAgain(wanted))) return false;
    const earlier = earlierOnes(wanted);
    for (const { payment } of earlier) {
      if (isStillOpen(payment) && !(await isWantedToo(read(payment)!))) return false;
    }
    // It may leave the scene, which rests while the platform is asked.
    await awake();
    // The buyer of one may have paid while the question about another stood there.
    return !earlier.some(({ payment }) => read(payment)?.state === 'TRADE_SUCCESS');
  }

  const [start] = useOnce(async (collect: () => void, wanted: Wanted<Order>) => {
    if (await here(mayCollect(wanted))) collect();
  });
  return start;
}
