import { creditPaymentPart } from '#features/credit_payment/payments.ts';
import { smartPaymentScene } from '#features/credit_payment/SmartPaymentScreen.tsx';
import { sentLoans } from '#features/credit_payment/sent_loans.ts';
import { type OwnersQuery, type Payer, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { distributionsPart } from '#features/purchase_orders/requests.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { presentRetailer } from '#shell/owner.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { licenseList } from './licenses';
import { productsPart } from './products';
import { refundOrdersPart } from './refund_orders';
import { refundProductsPart } from './refund_products';

export const summary = loadsRecord('Summary', PurchaseOrderApi.summary);
export const repayPlans = loadsList('RepayPlans', PurchaseOrderApi.repayPlans);
/** What was given back of an order's line; `id` is the line's. */
export const refundDetails = loadsRecord('RefundDetails', PurchaseOrderApi.refundDetails, {
  empty: [],
});
/** Who can pay an order. */
export const owners = loadsRecord('Owners', PurchaseOrderApi.getOwners);

interface NewPayments extends OwnersQuery {
  params: { id: number | string; total_amount: number; choose?: Payer[] };
  /** The names of those who are to pay. */
  payers: string[];
}

/** The shares of an order's payers. */
async function sharesOf({ id, org_code }: OwnersQuery) {
  const payments = await PurchaseOrderApi.payments({ id, retailer: { code: org_code } });
  return payments.map(({ id, owner_name, amount }) => ({ id, owner_name, amount }));
}

const setPayers = once({
  name: 'order_payers',
  send: (request: NewPayments) => PurchaseOrderApi.setPayment(request),
  keep: ({ id, org_code, partner_code, payers }) => ({ id, org_code, partner_code, payers }),
  ownerOf: presentRetailer,
  before: sharesOf,
  async find({ request: { payers, ...order }, before }) {
    const shares = await sharesOf(order);
    const names = shares.map(({ owner_name }) => owner_name);
    if (sameContent(names.sort(), [...payers].sort())) return { success: true };
    // Others were chosen since: it has to be said again.
    return sameContent(shares, before) ? undefined : null;
  },
});

async function sendPayers(request: NewPayments) {
  await sentLoans(request.org_code, request.id).refuseOtherPayers();
  return setPayers(request);
}

/** Tells the back-end who pays, and goes on to the payments that it makes of it. */
export const createPayment = saves('createPayment', sendPayers, {
  running: '正在支付...',
  failure: '支付失败',
  after: (_, { id }, router) => router.open(smartPaymentScene, { id }),
});

export const distributionPart: StorePart = {
  parts: [
    distributionsPart,
    creditPaymentPart,
    summary,
    repayPlans,
    owners,
    createPayment,
    licenseList,
    productsPart,
    refundProductsPart,
    refundOrdersPart,
    refundDetails,
  ],
};
