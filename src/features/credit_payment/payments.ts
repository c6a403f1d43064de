import { type OneOrder, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { purchaseOf } from './purchase';
import { signing } from './signing';

/** What the legal persons pay of an order. */
export const payments = loadsRecord('Payments', PurchaseOrderApi.payments);

/** What an order buys, and who is paid for it. */
export const getPurchase = async ({ id, orgCode }: OneOrder) =>
  purchaseOf(await PurchaseOrderApi.get({ id, orgCode, scene: 'retailer' }));
export const purchase = loadsRecord('Purchase', getPurchase);

export const creditPaymentPart: StorePart = { parts: [payments, purchase, signing] };
