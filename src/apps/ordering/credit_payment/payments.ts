import { type OneOrder, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { asRequestError } from '#shell/services/http.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { attempts } from '#store/slices.ts';
import { purchaseOf } from './purchase';
import { sentLoans } from './sent_loans';
import { signing } from './signing';

const requests = attempts({
  LOADSIGN: ['signing', 'signed', 'signFail', 'signResult'],
  LOAN: ['loaning', 'loaned', 'loanFail'],
  APPLY: ['applying', 'applied', 'applyFail'],
});

/** What the legal persons pay of an order, and how it went to sign, to borrow and to apply for it. */
export const payments = loadsRecord('Payments', PurchaseOrderApi.payments, requests);

export const signPayment = saves('loadsign', PurchaseOrderApi.sign);

type PaymentRequest = Parameters<typeof PurchaseOrderApi.loan>[0];

/**
 * A phone repeats a request by itself whose connection broke: where the second got none, the first may have arrived, and
 * the bank's answer takes too long to see it in time.
 */
const doubt = (cause: unknown): never => {
  throw { ...asRequestError(cause), isOffline: false };
};

/** What takes a payment on from "locked" does so once. */
const movesOnce = (name: string, send: (request: PaymentRequest) => Promise<unknown>) =>
  once<PaymentRequest, unknown>({
    name,
    send,
    ownerOf: presentRetailer,
    async find({ request: { orgCode, id, paymentId: payment_id } }) {
      const { state } = await PurchaseOrderApi.payment({
        id,
        payment_id,
        retailer: { code: orgCode },
      });
      if (state === 'locked') return undefined;
      return state === 'failed' ? null : { success: true };
    },
  });

/** Borrows what a legal person pays, without the bank's page. */
export const loanPayment = saves(
  'loan',
  movesOnce('payment_loans', (request) =>
    sentLoans(request.orgCode, request.id).borrow({ id: request.paymentId }, () =>
      PurchaseOrderApi.loan(request).catch(doubt),
    ),
  ),
  { renews: [payments] },
);

export const applyPayment = saves(
  'apply',
  movesOnce('payment_applications', PurchaseOrderApi.apply),
  { renews: [payments] },
);

/** What an order buys, and who is paid for it. */
export const getPurchase = async ({ id, orgCode }: OneOrder) =>
  purchaseOf(await PurchaseOrderApi.get({ id, orgCode, scene: 'retailer' }));
export const purchase = loadsRecord('Purchase', getPurchase);

export const creditPaymentPart: StorePart = {
  parts: [payments, signPayment, loanPayment, applyPayment, purchase, signing],
};
