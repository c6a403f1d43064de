import type { PurchaseOrderPayment } from '#features/purchase_orders/api.ts';
import { journal } from '#store/journal.ts';
import { LONGEST_WORK } from '#store/once.ts';

type Payment = Pick<PurchaseOrderPayment, 'id'>;

/**
 * The loans for an order that may be with the bank. Its answer takes a while, and a payment reads unpaid until then.
 * They are the retailer's: a colleague on the same phone is not to pay again either.
 */
export function sentLoans(orgCode: string, orderId: number | string) {
  const loans = journal<{ at: number }>('sent_loans', JSON.stringify([orgCode, String(orderId)]));
  const refuseFor = (sent: ({ at: number } | undefined)[]) => {
    if (sent.some((loan) => loan && Date.now() - loan.at < LONGEST_WORK)) {
      throw { message: '刚才的付款还没有收到银行的结果，请稍后再试，不会重复付款' };
    }
  };
  return {
    /** When the bank's page opens, and again when the buyer says that it is paid. */
    remember: ({ id }: Payment) => loans.hold(id, { at: Date.now() }),
    forget: ({ id }: Payment) => loans.forget(id),
    /** Fails while a loan for the same payment may still be on its way. */
    refuseSecond: async ({ id }: Payment) => refuseFor([await loans.find(id)]),
    /** Fails while any may be: other payers would get payments of their own, and borrow the amount again. */
    refuseOtherPayers: async () => refuseFor(await loans.list()),
  };
}
