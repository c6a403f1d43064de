import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { changedDraft } from '../checkout/ways_to_pay';
import { orderDraft } from '../order_records';
import { sendCartChange } from './cart';
import { queryAccounts } from './credit';
import { sendsTaps } from './quick_taps';

interface CheckoutQuery {
  /** With commas between them. */
  cartItemIds: string;
}

const buildDraft = endpoint<CheckoutQuery>(
  CommerceBackendJavaPathV3,
  'POST /:orgCode/eos/orders/pre_generate',
  { body: ({ cartItemIds }) => ({ cart_item_ids: cartItemIds.split(',') }) },
).answers(orderDraft);

/** The draft of the order, and the credit accounts that could pay it. */
const loadDraft = async ({ cartItemIds }: CheckoutQuery) => ({
  draft: await buildDraft({ cartItemIds }),
  accounts: await queryAccounts({}),
});

/** Changes the quantity of a line. */
export const { changeQuantity } = actionGroup({
  changeQuantity: (change: CheckoutQuery & { id: Id; quantity: number }) => ({ change }),
});
type QuantityChange = ReturnType<typeof changeQuantity>;

const known = () => ({ isChanging: false });

export const checkout = loadsRecord('Checkout', loadDraft, {
  /** The back-end doesn't know the new quantity yet. */
  more: { isChanging: false },
  handlers: {
    CHANGE_QUANTITY: ({ result }, { change }: QuantityChange) => ({
      isChanging: true,
      result: { ...result, draft: changedDraft(result.draft, change) },
    }),
    REFRESH_CHECKOUT_DONE: known,
    LOAD_CHECKOUT_FAIL: known,
  },
});
const watchQuantities = sendsTaps({
  on: changeQuantity,
  send: ({ change: { id, quantity } }: QuantityChange) => sendCartChange({ id, quantity }),
  read: ({ change }: QuantityChange) => loadDraft(change),
  done: checkout.actions.refreshCheckoutDone,
  fail: checkout.actions.loadCheckoutFail,
});

export const checkoutPart: StorePart = { parts: [checkout], listeners: [watchQuantities] };
