import { creditPaymentPart } from '#apps/ordering/credit_payment/payments.ts';
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { purchaseOrdersPart } from '#features/purchase_orders/requests.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { partnerPart } from '../partner/partner_part';
import { licenseList } from './licenses';
import { createPayment, owners } from './payers';
import { products } from './products';
import { refundOrdersPart } from './refund_orders';
import { refundProducts } from './refund_products';

/** The credit that a company's orders use, and the balance of its platform account. */
export const summary = loadsRecord('Summary', PurchaseOrderApi.summary);
export const repayPlans = loadsList('RepayPlans', PurchaseOrderApi.repayPlans);
/** The returns of one order line, loaded by the id of the line. */
export const refundDetails = loadsRecord('RefundDetails', PurchaseOrderApi.refundDetails, {
  empty: [],
});

export const distributionPart: StorePart = {
  parts: [
    purchaseOrdersPart,
    creditPaymentPart,
    summary,
    repayPlans,
    owners,
    createPayment,
    licenseList,
    products,
    refundProducts,
    refundOrdersPart,
    refundDetails,
    partnerPart,
  ],
};
