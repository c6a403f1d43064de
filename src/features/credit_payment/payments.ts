import { type OneOrder, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { signing } from './signing';

/** What the legal persons pay of an order. */
export const payments = loadsRecord('Payments', PurchaseOrderApi.payments);

/** The order itself, for what it is paid and to whom. */
export const paidOrder = loadsRecord('PaidOrder', ({ id, orgCode }: OneOrder) =>
  PurchaseOrderApi.get({ id, orgCode, scene: 'retailer' }),
);

export const creditPaymentPart: StorePart = { parts: [payments, paidOrder, signing] };
