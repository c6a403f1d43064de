import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { actionGroup } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { on } from '#store/slices.ts';
import { changedDraft } from '../checkout/ways_to_pay';
import { type CreditAccount, type OrderDraft, orderDraft } from '../order_records';
import { sendCartChange } from './cart';
import { queryAccounts } from './credit';
import { sendsTaps } from './quick_taps';

interface CheckoutQuery {
  /** The ids of the lines to order, with commas between them. */
  cartItemIds: string;
}

const buildDraft = endpoint<CheckoutQuery>(
  CommerceBackendJavaPathV3,
  'POST /:orgCode/eos/orders/pre_generate',
  { body: ({ cartItemIds }) => ({ cart_item_ids: cartItemIds.split(',') }) },
).answers(orderDraft);

interface Draft {
  draft: OrderDraft;
  /** The credit accounts that could pay it. */
  accounts: CreditAccount[];
}

const loadDraft = async ({ cartItemIds }: CheckoutQuery): Promise<Draft> => ({
  draft: await buildDraft({ cartItemIds }),
  accounts: await queryAccounts({}),
});

/** Changes the quantity of a line. */
export const { changeQuantity } = actionGroup({
  changeQuantity: (change: CheckoutQuery & { id: Id; quantity: number }) => ({ change }),
});
type QuantityChange = ReturnType<typeof changeQuantity>;

export const checkout = loadsRecord('Checkout', loadDraft, {
  handlers: [
    on(changeQuantity, ({ result }: { result: Draft }, { change }) => ({
      result: { ...result, draft: changedDraft(result.draft, change) },
    })),
  ],
});
const watchQuantities = sendsTaps({
  on: changeQuantity,
  send: ({ change: { id, quantity } }: QuantityChange) => sendCartChange({ id, quantity }),
  read: ({ change }: QuantityChange) => loadDraft(change),
  done: checkout.actions.refreshCheckoutDone,
  fail: checkout.actions.loadCheckoutFail,
});

export const checkoutPart: StorePart = { parts: [checkout], listeners: [watchQuantities] };
