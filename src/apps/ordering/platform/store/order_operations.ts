import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';
import type { EosOrder } from '../order_records';
import { cart } from './cart';
import { getOrder, order, orders, ordersPath, repayingOrders } from './orders';

/** The names of the requests that change an order. */
export type OrderOperation =
  | 'close'
  | 'confirm_paid'
  | 'deliver'
  | 'receive'
  | 'approve'
  | 'convert_to_offline'
  | 'delete'
  | 'again';

interface Operated {
  id: Id;
  operation: OrderOperation;
}

const v3 = CommerceBackendJavaPathV3;
const takeStep = endpoint<Operated>(v3, `PUT ${ordersPath}/{id}/{operation}.json`);
const deleteOrder = endpoint<Operated>(v3, `DELETE ${ordersPath}/{id}.json`);
/** Puts the same goods into the cart again. */
const orderAgain = endpoint<Operated>(v3, `POST ${ordersPath}/{id}/again.json`);

/** Approves the delivery of an order, if it still has the amounts that the distributor has read. */
async function deliver(request: Operated, { real_amount, defer_amount }: EosOrder) {
  const present = await getOrder(request);
  if (present.real_amount !== real_amount || present.defer_amount !== defer_amount) {
    throw { message: '订单金额已变化，请核对后再操作' };
  }
  return takeStep(request);
}

export const operateOrder = saves(
  'operateOrder',
  ({ seen, ...request }: Operated & { seen: EosOrder }) => {
    switch (request.operation) {
      case 'delete':
        return deleteOrder(request);
      case 'again':
        return orderAgain(request);
      case 'deliver':
        return deliver(request, seen);
      default:
        return takeStep(request);
    }
  },
  { running: '操作中...', showError: Toast.fail, reloads: [orders, repayingOrders, order, cart] },
);
