import { type Id, isSameId } from '#store/answer.ts';
import type { OrderDraft } from '../order_records';
import { amountOf } from '../pricing';

interface QuantityChange {
  /** Id of the line in the cart. */
  id: Id;
  quantity: number;
}

/** Changes a quantity and the total, to be shown until the back-end answers. */
export function changedDraft(draft: OrderDraft, { id, quantity }: QuantityChange): OrderDraft {
  let { total_amount } = draft;
  const items = draft.items.map((item) => {
    if (!isSameId(item.id, id)) return item;
    total_amount += amountOf(item.deal_price, quantity) - amountOf(item.deal_price, item.quantity);
    return { ...item, quantity };
  });
  return { ...draft, items, total_amount, isChanging: true };
}
