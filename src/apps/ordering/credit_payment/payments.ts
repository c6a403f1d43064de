import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { OneOrder } from '#features/purchase_orders/sided_requests.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';
import { trackProgress } from '#store/slices.ts';
import { purchaseOf } from './purchase';
import { ownContract, settleEarly } from './signing';

// `signed`, `loaned` and `applied` are true once the request has ended, even after a refusal.
const progress = trackProgress({
  LOADSIGN: ['signing', 'signed', 'signFail', 'signResult'],
  LOAN: ['loaning', 'loaned', 'loanFail'],
  APPLY: ['applying', 'applied', 'applyFail'],
});

/** The payments of an order, one for each legal person, with the progress of the three requests below. */
export const payments = loadsRecord('Payments', PurchaseOrderApi.payments, progress);

export const signContract = saves('loadsign', PurchaseOrderApi.sign);

type PaymentRequest = Parameters<typeof PurchaseOrderApi.loan>[0];

const borrow = once({
  name: 'loan',
  send: PurchaseOrderApi.loan,
  keep: ({ orgCode, id, paymentId }: PaymentRequest) => ({ orgCode, id, paymentId }),
  ownerOf: currentCompanyKey,
  async find({ orgCode, id, paymentId: payment_id }) {
    const retailer = { code: orgCode };
    const { state } = await PurchaseOrderApi.payment({ id, payment_id, retailer });
    return state === 'pending' || state === 'succeed' ? { success: true } : undefined;
  },
});

/** Takes the loan for a payment without opening the bank's page. */
export const loanPayment = saves('loan', borrow, { reloads: [payments] });

export const applyPayment = saves('apply', PurchaseOrderApi.apply, { reloads: [payments] });

/** Loads the details of an order that the user confirms before paying. */
export const getPurchase = async ({ id, orgCode }: OneOrder) =>
  purchaseOf(await PurchaseOrderApi.get({ id, orgCode, scene: 'retailer' }));
export const purchase = loadsRecord('Purchase', getPurchase);

export const creditPaymentPart: StorePart = {
  parts: [payments, signContract, loanPayment, applyPayment, purchase, ownContract, settleEarly],
};
