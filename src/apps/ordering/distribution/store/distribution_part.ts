import { creditPaymentPart } from '#features/credit_payment/payments.ts';
import { smartPaymentScene } from '#features/credit_payment/SmartPaymentScreen.tsx';
import { type OwnersQuery, type Payer, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { distribution, distributionsPart } from '#features/purchase_orders/requests.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord, saves } from '#store/loads.ts';
import { LONGEST_WORK, once } from '#store/once.ts';
import { licenseList } from './licenses';

export const summary = loadsRecord('Summary', PurchaseOrderApi.summary);
export const repayPlans = loadsList('RepayPlans', PurchaseOrderApi.repayPlans);
/** Who can pay an order. */
export const owners = loadsRecord('Owners', PurchaseOrderApi.getOwners);

interface NewPayments extends OwnersQuery {
  params: { id: number | string; total_amount: number; choose?: Payer[] };
}

/** The shares of an order's payers, to tell whether they have changed. */
async function sharesOf({ id, org_code }: OwnersQuery): Promise<string> {
  const payments = await PurchaseOrderApi.payments({ id, retailer: { code: org_code } });
  return JSON.stringify(payments.map(({ id, owner_name, amount }) => [id, owner_name, amount]));
}

const sendPayers = once<NewPayments, unknown, string>({
  name: 'order_payers',
  send: PurchaseOrderApi.setPayment,
  before: sharesOf,
  find: async ({ request, before }) =>
    (await sharesOf(request)) === before ? undefined : { success: true },
  patience: LONGEST_WORK,
});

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
  ],
  reducers: { distribution },
};
