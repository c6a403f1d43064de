import type { PurchaseOrderPayment } from '#features/purchase_orders/api.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { Page } from '#shell/services/page.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { journal } from '#store/journal.ts';
import { LONGEST_BOOKING, LONGEST_WORK } from '#store/old_once.ts';

type Payment = Pick<PurchaseOrderPayment, 'id'>;

interface SentLoan extends Payment {
  at: number;
  /** The bank's page was opened, and nobody has come back from it. */
  isOpen?: boolean;
}

/** How long a loan can be confirmed on the bank's page. */
const LONGEST_VISIT = 60 * 60 * 1000;

/**
 * The loans for an order that may be with the bank. Its answer takes a while, and a payment reads unpaid until then.
 * They are the retailer's: a colleague on the same phone is not to pay again either.
 */
export function sentLoans(orgCode: string, orderId: Id) {
  const loans = journal<SentLoan>('sent_loans', JSON.stringify([orgCode, String(orderId)]));
  const hold = ({ id }: Payment) => loans.hold(id, { id, at: Date.now() });
  async function refuseFor(sent: SentLoan[]) {
    const underWay = sent.filter(
      ({ at, isOpen }) => Date.now() - at < (isOpen ? LONGEST_VISIT : LONGEST_WORK),
    );
    if (!underWay.length) return;
    // Where the program has ended meanwhile, the loan may have been confirmed just now.
    await Promise.all(underWay.filter(({ isOpen }) => isOpen).map(hold));
    throw { message: '刚才的付款还没有收到银行的结果，请稍后再试，不会重复付款' };
  }
  /**
   * The loans that may pay for the same as this payment. One for what isn't among the `present` payments any more was
   * for the same goods: others were chosen to pay since. Who doesn't know them learns but of the payment's own.
   */
  async function loansLike({ id }: Payment, present?: Payment[]) {
    if (!present) return [await loans.find(id)].filter((sent) => !!sent);
    const others = present.filter((one) => !isSameId(one.id, id));
    return (await loans.list()).filter((sent) => !others.some((one) => isSameId(one.id, sent.id)));
  }
  return {
    /** Opens the bank's page. The program may end while it is open: where the phone can't keep that, nobody borrows. */
    async open({ id }: Payment, address: string, opened: () => void) {
      const earlier = await loans.find(id);
      await loans.remember(id, { id, at: Date.now(), isOpen: true });
      // It didn't open: an earlier loan counts again.
      Page.jump(address, opened, () => void (earlier ? loans.hold(id, earlier) : loans.forget(id)));
    },
    /** Borrows without the bank's page. */
    async borrow<Answer>(payment: Payment, send: () => Promise<Answer>) {
      await refuseFor(await loansLike(payment));
      return loans.sendNoted(payment.id, { id: payment.id, at: Date.now() }, send);
    },
    /** The buyer is back. Whatever he says, the bank may have lent. */
    returned: hold,
    forget: ({ id }: Payment) => loans.forget(id),
    /** Fails while a loan for the same may still be on its way. */
    refuseSecond: async (payment: Payment, present?: Payment[]) =>
      refuseFor(await loansLike(payment, present)),
    /** Stands before the question whether to pay: the bank may take longer than anybody waits. */
    async warningOf(payment: Payment, present: Payment[]): Promise<string> {
      const times = (await loansLike(payment, present)).map(({ at }) => at);
      if (!times.length) return '';
      const last = Math.max(...times);
      return `${timeOf(last)}的付款还没有收到银行的结果，可能仍在处理。再次付款，可能重复借款。\n`;
    },
    /** Fails while any may be: other payers would get payments of their own, and borrow the amount again. */
    refuseOtherPayers: async () => refuseFor(await loans.list()),
  };
}

const timeOf = (at: number) => Formatter.formatDateTime(at, 'MM-DD HH:mm');

/** Where an order of the ordering platform can be paid by a loan. */
type List = '采货台' | '铺货管理';

/** Either list knows it by a number of its own: that it may be the same one only its amount tells. */
export function platformLoans(orgCode: string, amount: number) {
  const money = formatMoney(amount);
  const loans = journal<{ at: number }>('platform_loans', orgCode, LONGEST_BOOKING);
  return {
    /** The bank's page was opened there. */
    note: (list: List) => loans.hold([list, money], { at: Date.now() }),
    /** Stands before the question whether to pay in the other list. */
    async warningOf(list: List): Promise<string> {
      const sent = await loans.find([list, money]);
      if (!sent) return '';
      return `${timeOf(sent.at)}在${list}付过一笔${money}的订单。如是同一笔，再次付款，可能重复借款。\n`;
    },
  };
}
