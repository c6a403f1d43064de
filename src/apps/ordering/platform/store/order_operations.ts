import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { renew } from '#store/loads.ts';
import { throwUnsent } from '#store/old_once.ts';
import type { Steps } from '#store/requests.ts';
import { saves } from '#store/saves.ts';
import { deferralOf, type EosOrder } from '../records';
import { cart, fillsCart } from './cart';
import { askOrder, order, ordersPath, renewOrders } from './orders';

const steps = [
  'close',
  'confirm_paid',
  'deliver',
  'receive',
  'approve',
  'convert_to_offline',
] as const;
export type OrderOperation = (typeof steps)[number] | 'delete' | 'again';
interface Operated {
  id: Id;
  operation: OrderOperation;
  /** What the user has agreed to. */
  agreed?: Pick<EosOrder, 'real_amount' | 'defer_amount' | 'is_defer_order'>;
}

const takeStep = endpoint<Operated>(
  CommerceBackendJavaPathV3,
  `PUT ${ordersPath}/{id}/{operation}.json`,
);
/** The distributor may have agreed on other amounts with the shop while the question stood. */
async function takeAgreedStep(request: Operated) {
  const present = await askOrder(request).catch(throwUnsent);
  const { agreed, operation } = request;
  const amounts = [present.real_amount, deferralOf(present)];
  // To an amount that isn't told nobody has agreed, but it can be called off.
  const isAgreed =
    !agreed ||
    ((!amounts.includes(undefined) || operation === 'close') &&
      sameContent(amounts, [agreed.real_amount, deferralOf(agreed)]));
  if (!isAgreed) throw { message: '订单金额已变化，请核对后再操作' };
  return takeStep(request);
}
/** The question before them names the amount. */
const ofAmount: OrderOperation[] = ['close', 'confirm_paid', 'deliver', 'receive'];
const deleteOrder = endpoint<Operated>(CommerceBackendJavaPathV3, `DELETE ${ordersPath}/{id}.json`);
const orderAgain = fillsCart(
  'eos-again',
  endpoint<{ id: Id }>(CommerceBackendJavaPathV3, `POST ${ordersPath}/{id}/again.json`),
);

export const operateOrder = saves(
  'operateOrder',
  (request: Operated) => {
    const { id, operation } = request;
    if (operation === 'delete') return deleteOrder(request);
    // The same goods again, however the order stands by then.
    if (operation === 'again') return orderAgain({ id });
    return ofAmount.includes(operation) ? takeAgreedStep(request) : takeStep(request);
  },
  {
    running: '操作中...',
    tell: Toast.fail,
    *after(_: unknown, { operation }: Operated): Steps {
      if (operation === 'again') return yield* renew(cart);
      yield* renewOrders();
      if (operation !== 'delete') yield* renew(order);
    },
    // What is refused was mostly done elsewhere meanwhile.
    *failed(): Steps {
      yield* renewOrders();
      yield* renew(order);
    },
  },
);
