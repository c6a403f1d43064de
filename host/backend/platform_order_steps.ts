/*
 * Moves platform orders through their states, turns cart lines into orders and changes their
 * prices. Each handler that acts on an existing order gets it from `requestedOrder`, which first
 * brings the stored orders up to date, and then edits that object in place. Creation runs through
 * `draftOf`, which checks the cart and computes the totals without changing anything, so a refused
 * request leaves the cart and the orders untouched.
 */
import { type Call, type Db, refuse } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { allLines, cartGroups, removeFromCart } from './platform_cart.ts';
import { partnerOf } from './platform_goods.ts';
import {
  type EosOrder,
  instalmentsOf,
  intermediaryFields,
  newPlatformOrder,
  platformOrdersOf,
  requestedOrder,
} from './platform_orders.ts';

/** For each operation, the states in which it is allowed, and the next state. */
export const operations: Record<string, [from: string[], to: (order: EosOrder) => string]> = {
  close: [['TBA', 'TBD'], () => 'CO'],
  approve: [['TBA'], () => 'TBD'],
  deliver: [['TBD'], () => 'TBP'],
  confirm_paid: [['TBP'], () => 'TBR'],
  receive: [['TBR'], ({ payment_type }) => (payment_type === 'finance' ? 'RECYCLING' : 'FO')],
};

/** Creates the handler of an operation. */
export const operationHandler = (name: string) => (call: Call) => {
  const order = requestedOrder(call);
  const [from, to] = operations[name]!;
  // The lookup above may just have advanced the order, for example from TBD to TBP, so `deliver`
  // is refused here once the order has moved on.
  if (!from.includes(order.order_state)) refuse(422, '订单状态已变化，请刷新后再试');
  order.order_state = to(order);
  return { success: true };
};

/** The order that would be created from some lines of the cart. */
export function draftOf(db: Db, ids: string[]) {
  const lines = allLines(db).filter(({ id }) => ids.map(Number).includes(id));
  // A repeated id is refused too: ['4', '4'] finds one line for two ids.
  if (!lines.length || lines.length < ids.length)
    refuse(422, '商品已不在购物车中，请返回购物车查看');
  // The partner comes from the first line alone, so the ids must belong to one cart group.
  const group = cartGroups(db).find(({ items }) => items.some(({ id }) => id === lines[0]!.id))!;
  const total = sumOf(lines, ({ deal_amount }) => deal_amount);
  // A total of 10000 with a longest period of 3 gives plans of 3333, 3333 and 3334.
  return {
    partner_code: group.partner_code,
    partner_name: group.partner_name,
    items: lines.map((line) => ({ ...line, is_support_unipay: true })),
    total_amount: total,
    repayment_plans: instalmentsOf(total, lines).map(({ amount, due_on }, index) => ({
      id: index + 1,
      amount,
      last_repay_date: due_on,
    })),
  };
}

export function createOrder({ body, db }: Call) {
  const ids: string[] = body.cart_item_ids.map(String);
  const draft = draftOf(db, ids);
  if (!body.consignee?.address) refuse(422, '请选择收货地址');
  if (body.payment_type === 'finance' && !body.credit_account_id) refuse(422, '请选择付款法人');
  if (body.defer_amount > draft.total_amount) refuse(422, '贴息展期金额不能大于订单总金额');
  const orders = platformOrdersOf(db);
  // The sample orders include id 9100, so the maximum is never taken of an empty list.
  const id = Math.max(...orders.map((order) => order.id)) + 1;
  const order = newPlatformOrder(db, partnerOf(db.world, draft.partner_code), draft.items, id, {
    payment_type: body.payment_type,
    consignee: body.consignee,
    credit_account_id: body.credit_account_id,
    defer_amount: body.defer_amount,
    is_defer_order: body.order_type === 'defer',
    ...(body.order_type === 'defer' && intermediaryFields(db.world)),
    placed_at: Date.now(),
  });
  orders.unshift(order);
  // The cart is emptied last, because the draft is built from these lines.
  removeFromCart(db, ids);
  return order;
}

export function changeAmounts(call: Call) {
  const order = requestedOrder(call);
  const { items = [], defer_amount, change_reason } = call.body;
  if (!items.length) refuse(422, '请传入要改价的商品!');
  if (!change_reason) refuse(422, '请填写改价原因');
  for (const { id, deal_amount } of items) {
    const item = order.items.find((one) => String(one.id) === String(id));
    if (item) item.deal_amount = deal_amount;
  }
  order.defer_amount = defer_amount;
  // Sums all items, repriced or not, so it must follow the loop: items of 300 and 500, with the
  // second changed to 450, give 750.
  order.real_amount = sumOf(order.items, (item) => item.deal_amount);
  // An order has one payment until a loan splits it into instalments.
  order.payments[0]!.amount = order.real_amount;
  return { success: true };
}
