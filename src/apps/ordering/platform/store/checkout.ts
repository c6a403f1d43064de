import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import type { QuantityChange } from '../pricing';
import type { CreditAccount, OrderDraft } from '../records';
import { sendCartChange } from './cart';
import { changesOf } from './changes';
import { queryAccounts } from './credit';

interface CheckoutQuery {
  /** With commas between them. */
  cartItemIds: string;
}

export const buildDraft = countedEndpoint<CheckoutQuery, OrderDraft>(
  CommerceBackendJavaPathV3,
  'POST /:orgCode/eos/orders/pre_generate',
  {
    body: ({ cartItemIds }: CheckoutQuery) => ({ cart_item_ids: cartItemIds.split(',') }),
    needs: ['partner_code', 'items', 'total_amount'],
  },
);

/** What is ordered, and who could borrow for it. */
async function loadDraft(
  query: CheckoutQuery,
): Promise<{ draft: OrderDraft; accounts: CreditAccount[] }> {
  return { draft: await buildDraft(query), accounts: await queryAccounts({}) };
}

export const checkout = loadsRecord('Checkout', loadDraft);
export const checkoutChanges = changesOf('changeCheckout', checkout, (change: QuantityChange) =>
  sendCartChange(change),
);

export const checkoutPart: StorePart = { parts: [checkout, checkoutChanges] };
