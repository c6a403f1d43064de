import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { useOnce } from '#components/buttons/use_once.ts';
import { formatMoney } from '#shell/common/money.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { useAwake, useRest, useRouter } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { ifSoon } from '#store/old_once.ts';
import { RefundApi } from '../refund/refund';
import { isTooLate, nameOf, refundCodeOf } from './created_trades';
import { describeState, earlierPaymentsScene } from './EarlierPaymentsScreen';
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

interface Wanted<Order> extends Pick<Collection<Order>, 'order' | 'amount'> {
  /** A payment that is given up for it first. */
  inPlaceOf?: string;
}

/** Who closes the camera without a code, and opens it again within so long, has the same buyer before him. */
const SAME_BUYER = 60 * 1000;

const describe = (payment: Payment) =>
  `${nameOf(payment)}\n之前的${formatMoney(payment.amount)}${describeState(payment)}。`;

/**
 * For the button that collects: what the same buyer can still pay, or has paid while only a passing notice said so, is
 * asked about first, all at once. `isAlike` tells by the buyer, or by what he buys, which trades of the kind may be for him,
 * whatever it costs by now. Otherwise the amount does. Who has asked for something since the press says when that was.
 */
export function useCollect<Order>(kind: string, isAlike?: (one: Order, other: Order) => boolean) {
  const store = useStore<{ pay: PayStates<Order> }>();
  const dispatch = useDispatch();
  const router = useRouter();
  const here = useHere();
  const awake = useAwake();
  // What is collected is what was pressed for.
  const [isAsking, setAsking] = useState(false);
  useRest(isAsking);
  /** What was collected all the same, and what he had read of the earlier ones. */
  const agreed = useRef({ at: 0, subject: {}, facts: [] as string[] });

  const read = (payment: string | null) =>
    store.getState().pay.payments.find((one) => one.payment === payment);
  const isStillOpen = ({ payment }: Payment) => {
    const present = read(payment);
    return !!present && isOpen(present);
  };

  /** What may be for the same buyer, the oldest first. */
  function earlierOnes({ order, amount, inPlaceOf }: Wanted<Order>) {
    const { last, payments } = store.getState().pay;
    const all = payments.filter((one) => (isOpen(one) || isNews(one)) && one.payment !== inPlaceOf);
    const mayBeHis = (one: Payment<Order>) =>
      isAlike && one.kind === kind ? isAlike(one.order, order) : one.amount === amount;
    return all.filter((one) => one.payment === last || mayBeHis(one));
  }

  /** The page of a payment that has ended gives way: who comes back to it would take that for the end of this one. */
  function look(earlier: Payment<Order>[]) {
    const shown = read(store.getState().pay.shown);
    const [first, ...others] = earlier;
    if (others.length) {
      router.open(earlierPaymentsScene, { earlier: earlier.map(({ payment }) => payment) });
    } else router.open(sceneOf(first!), { earlier: first!.payment });
    if (shown && !isOpen(shown)) router.close();
  }

  async function whileChecking(answers: Promise<unknown>) {
    const hide = Toast.waiting('正在核对...');
    setAsking(true);
    await answers;
    hide();
    setAsking(false);
  }

  /** What reads as paid may have been given back by a colleague: its buyer is still to pay. */
  async function checkRefunds(earlier: Payment[]) {
    const codes = earlier.filter(isNews).flatMap((one) => refundCodeOf(one) || []);
    const asked = codes.map((orderNO) => ifSoon(RefundApi.get({ orderNO })));
    if (asked.length) await whileChecking(Promise.all(asked));
  }

  /** The buyers may have paid while the question was read: the platform is asked once more. */
  function answered(open: Payment[]) {
    const asked = new Map(open.map(({ payment }) => [payment, read(payment)?.questions]));
    const isAnswered = (one: Payment) =>
      !isStillOpen(one) || read(one.payment)?.questions !== asked.get(one.payment);
    const answers = new Promise<void>((resolve) => {
      const end = () => {
        stop();
        clearTimeout(timer);
        resolve();
      };
      const stop = store.subscribe(() => open.every(isAnswered) && end());
      const timer = setTimeout(end, LONGEST_ANSWER);
      for (const { payment } of open) dispatch(PayAction.askTrade(payment));
    });
    return whileChecking(answers);
  }

  async function isWanted(wanted: Wanted<Order>): Promise<boolean> {
    const reads: Promise<void>[] = [];
    dispatch(PayAction.recallTrades(reads));
    try {
      await Promise.all(reads);
    } catch (error) {
      Notification.alert(asRequestError(error).message);
      return false;
    }
    await checkRefunds(earlierOnes(wanted));
    const earlier = earlierOnes(wanted);
    if (!earlier.length) return true;
    const open = earlier.filter((one) => isOpen(one) && !one.noticedAt);
    const facts = earlier.map(describe);
    // Whatever was collected since may have been for that buyer.
    const subject = { ...wanted, last: store.getState().pay.last };
    const isAnswered =
      Date.now() - agreed.current.at < SAME_BUYER &&
      sameContent(agreed.current.subject, subject) &&
      facts.every((fact) => agreed.current.facts.includes(fact));
    if (!isAnswered) {
      const settled = new AbortController();
      const stop = store.subscribe(() => open.every(isStillOpen) || settled.abort());
      for (const { payment } of open) dispatch(PayAction.askTrade(payment));
      const isAgreed = await Notification.confirm({
        // Who has a queue before her reads which button is for whom.
        message: `${facts.join('\n')}\n同一位顾客请查看之前的，换了顾客再收一笔。`,
        okText: '再收一笔',
        cancelText: '查看之前的',
        signal: settled.signal,
      });
      stop();
      // What became of it was told meanwhile. Of several the others may still be his.
      if (settled.signal.aborted) return earlier.length > 1 && isWanted(wanted);
      if (!isAgreed) {
        look(earlier);
        return false;
      }
      agreed.current = { at: Date.now(), subject, facts };
    }
    for (const { payment, noticedAt } of earlier) {
      if (noticedAt) dispatch(PayAction.noticePayment(payment, null));
    }
    if (open.length) await answered(open);
    return !open.some(({ payment }) => read(payment)?.state === 'TRADE_SUCCESS');
  }

  const [start] = useOnce(
    async (collect: () => void, wanted: Wanted<Order>, pressedAt: number = Date.now()) => {
      if (!(await here(isWanted(wanted)))) return;
      // What is collected may leave the scene, which may still rest.
      await here(awake());
      if (!isTooLate(pressedAt, wanted.amount)) collect();
    },
  );
  return start;
}
