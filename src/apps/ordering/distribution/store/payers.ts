import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { attempts } from '#store/slices.ts';

/** Who can pay an order. */
export const owners = loadsRecord(
  'Owners',
  PurchaseOrderApi.getOwners,
  attempts({ CREATE_PAYMENT: ['creating', 'created', 'createError'] }),
);

/** Tells the back-end who pays, and goes on to the payments that it makes of it. */
export const createPayment = saves('createPayment', PurchaseOrderApi.setPayment, {
  running: '正在支付...',
  failure: '支付失败',
  renews: [owners],
  after: (_, { id }, router) => router.open(smartPaymentScene, { id }),
});
