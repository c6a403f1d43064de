import type { PurchaseOrderPayment } from '#features/purchase_orders/api.ts';
import { journal } from '#store/journal.ts';
import { LONGEST_WORK } from '#store/once.ts';

type Payment = Pick<PurchaseOrderPayment, 'id'>;

/** Loans that may be with the bank. Its answer takes a while, and the payment reads unpaid until then. */
const sent = () => journal<{ at: number }>('sent_loans');

/** When the bank's page opens, and again when the buyer says that it is paid. */
export const rememberLoan = ({ id }: Payment) => sent().remember(id, { at: Date.now() });

export const forgetLoan = ({ id }: Payment) => sent().forget(id);

/** Fails while a loan for the same payment may still be on its way. */
export async function refuseSecondLoan({ id }: Payment) {
  const loan = await sent().find(id);
  if (loan && Date.now() - loan.at < LONGEST_WORK) {
    throw { message: '刚才的付款还没有收到银行的结果，请稍后再试，不会重复付款' };
  }
}
