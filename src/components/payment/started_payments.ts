import { companyOf, type Launch, ownerOf } from '#shell/launch.ts';
import { journal } from '#store/journal.ts';

export interface StartedPayment {
  /** The platform's number of the payment order. */
  orderNo: string;
  /** What is paid for: one text for one thing that may be paid once. */
  purchase: string;
  /** Into which account it goes, where each opening of the sheet makes a purchase of its own. */
  account?: string;
  /** In fen. */
  amount: number;
  channel: 'wxpay' | 'alipay';
  startedAt: number;
  /** Who has started it. */
  by?: string;
  /**
   * `denied`: the user, or the host, says that no money has left. `paid`: the user knows it. `told`: he has heard of it
   * while he paid for something else, and who pays into its account has yet to take it down.
   */
  mark?: 'denied' | 'paid' | 'told';
}

/** A wallet closes an order that nobody pays within hours. */
const KEPT_FOR = 24 * 3600 * 1000;

/** The payments that were started for the present organisation. */
export function startedPayments(launch: Launch) {
  const kept = journal<StartedPayment>('started-payment', companyOf(launch));
  const by = ownerOf(launch);
  /** Where earlier versions kept them. */
  const former = journal<StartedPayment>('started-payment', by);

  const payments = {
    /** The user's own, and what colleagues have started for the same purchase or into the same account. */
    async list(purchase?: string, account?: string): Promise<StartedPayment[]> {
      for (const payment of await former.list()) {
        await payments.remember(payment);
        await former.forget(payment);
      }
      const all = await kept.list();
      const isOpen = ({ startedAt }: StartedPayment) => Date.now() - startedAt < KEPT_FOR;
      await Promise.all(all.filter((one) => !isOpen(one)).map(payments.forget));
      const isSame = (one: StartedPayment) =>
        one.purchase === purchase || (!!account && one.account === account);
      return all.filter((one) => isOpen(one) && (one.by === by || isSame(one)));
    },

    /** To be awaited before a wallet opens. Where the phone can't keep it this fails: after a restart it would be paid again. */
    start: (payment: StartedPayment) => kept.remember(payment.orderNo, { by, ...payment }),

    /** Takes a changed mark, on a full phone too. */
    remember: (payment: StartedPayment) => kept.hold(payment.orderNo, { by, ...payment }),

    isColleagues: (payment: StartedPayment) => !!payment.by && payment.by !== by,

    forget: ({ orderNo }: StartedPayment) => kept.forget(orderNo),
  };
  return payments;
}
