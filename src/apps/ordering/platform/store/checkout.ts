import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { on } from '#store/slices.ts';
import { changedDraft } from '../checkout/changed_draft';
import { type CreditAccount, type OrderDraft, orderDraft } from '../order_records';
import { sendCartChange } from './cart';
import { queryAccounts } from './credit';
import { quickTapsListener } from './quick_taps';

interface CheckoutQuery {
  /** Ids of the cart lines to order: "1,2,3". */
  cartItemIds: string;
}

const buildDraft = endpoint<CheckoutQuery>(
  CommerceBackendJavaPathV3,
  'POST /:orgCode/eos/orders/pre_generate',
  { body: ({ cartItemIds }) => ({ cart_item_ids: cartItemIds.split(',') }) },
).answers(orderDraft);

interface CheckoutData {
  draft: OrderDraft;
  accounts: CreditAccount[];
}

const queryCheckout = async ({ cartItemIds }: CheckoutQuery): Promise<CheckoutData> => ({
  draft: await buildDraft({ cartItemIds }),
  accounts: await queryAccounts(),
});

/** Changes the quantity of a cart line during the checkout. */
export const { changeQuantity } = actionGroup({
  changeQuantity: (change: CheckoutQuery & { id: Id; quantity: number }) => ({ change }),
});
type QuantityChange = ReturnType<typeof changeQuantity>;

export const checkout = loadsRecord('Checkout', queryCheckout, {
  handlers: [
    on(changeQuantity, ({ result }: { result: CheckoutData }, { change }) => ({
      result: { ...result, draft: changedDraft(result.draft, change) },
    })),
  ],
});
const watchQuantities = quickTapsListener({
  on: changeQuantity,
  send: ({ change: { id, quantity } }: QuantityChange) => sendCartChange({ id, quantity }),
  reload: ({ change }: QuantityChange) => queryCheckout(change),
  done: checkout.actions.refreshCheckoutDone,
  fail: checkout.actions.loadCheckoutFail,
});

export const checkoutPart: StorePart = { parts: [checkout], listeners: [watchQuantities] };
