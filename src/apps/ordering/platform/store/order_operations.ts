import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { Toast } from '#shell/services/toast.ts';
import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener } from '#store/listener.ts';
import { reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { OrderStates } from '../order_records';
import { cart } from './cart';
import { order, orders, ordersPath, repayingOrders } from './orders';

/** What a shop or a distributor can do with an order, as the back-end names it. */
export type OrderOperation =
  | 'close'
  | 'confirm_paid'
  // The distributor accepts the order.
  | 'deliver'
  | 'receive'
  // The distributor submits the order to the platform's review again.
  | 'approve'
  | 'convert_to_offline'
  | 'delete'
  | 'again';

interface OperationRequest {
  id: Id;
  operation: OrderOperation;
}

const v3 = CommerceBackendJavaPathV3;
const putOperation = endpoint<OperationRequest>(v3, `PUT ${ordersPath}/{id}/{operation}.json`);
const deleteOrder = endpoint<OperationRequest>(v3, `DELETE ${ordersPath}/{id}.json`);
/** Puts the goods of an order into the cart again. */
const refillCart = endpoint<OperationRequest>(v3, `POST ${ordersPath}/{id}/again.json`);

export const operateOrder = saves(
  'operateOrder',
  (request: OperationRequest) => {
    switch (request.operation) {
      case 'delete':
        return deleteOrder(request);
      case 'again':
        return refillCart(request);
      default:
        return putOperation(request);
    }
  },
  {
    running: '操作中...',
    showError: Toast.fail,
    reloads: [orders, repayingOrders, order, cart],
    becomes({ operation }) {
      switch (operation) {
        case 'close':
          return { order_state: OrderStates.CANCELED };
        case 'delete':
          return null;
        case 'again':
          return {};
        default:
          // Only the back-end knows the new state.
          return { isOutdated: true };
      }
    },
  },
);

/** Loads the orders again after a payment, which may have changed the state of the order with this id. */
export const { reloadPaidOrder } = actionGroup({ reloadPaidOrder: (id?: Id) => ({ id }) });
export const watchReloadPaidOrder = listener(reloadPaidOrder, function* ({ id }) {
  const saved = id === undefined ? undefined : { id, becomes: { isOutdated: true } };
  for (const loads of [orders, repayingOrders, order]) yield* reloadIfLoaded(loads, { saved });
});
