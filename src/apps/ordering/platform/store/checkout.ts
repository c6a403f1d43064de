import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import type { QuantityChange } from '../quantity/quantity_change';
import { orderDraft } from '../records';
import { sendCartChange } from './cart';
import { changesOf } from './changes';
import { queryAccounts } from './credit';

interface CheckoutQuery {
  /** With commas between them. */
  cartItemIds: string;
}

export const buildDraft = endpoint<CheckoutQuery>(
  CommerceBackendJavaPathV3,
  'POST /:orgCode/eos/orders/pre_generate',
  { body: ({ cartItemIds }) => ({ cart_item_ids: cartItemIds.split(',') }) },
).answers(orderDraft);

/** What is ordered, and who could borrow for it. */
const loadDraft = async (query: CheckoutQuery) => ({
  draft: await buildDraft(query),
  accounts: await queryAccounts({}),
});

export const checkout = loadsRecord('Checkout', loadDraft);
export const checkoutChanges = changesOf('changeCheckout', checkout, (change: QuantityChange) =>
  sendCartChange(change),
);

export const checkoutPart: StorePart = { parts: [checkout, checkoutChanges] };
