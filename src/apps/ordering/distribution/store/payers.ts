import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { trackProgress } from '#store/slices.ts';

/**
 * The legal persons who can pay for an order, and a proposal for how much each of them pays. The slice also tells how
 * far `createPayment` is.
 */
export const owners = loadsRecord(
  'Owners',
  PurchaseOrderApi.getOwners,
  trackProgress({ CREATE_PAYMENT: ['creating', 'created', 'createError'] }),
);

/** Saves who pays for an order, and opens its payments. */
export const createPayment = saves('createPayment', PurchaseOrderApi.setPayment, {
  running: '正在支付...',
  failure: '支付失败',
  reloads: [owners],
  onSuccess: (_, { id }, router) => router.open(smartPaymentScene, { id }),
});
