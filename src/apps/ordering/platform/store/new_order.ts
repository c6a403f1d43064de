/*
 * Turns a checkout draft, an address and a payment method into the request for a new order.
 * `createOrder` sends it through `orderOnce`, which is told by `keep` what identifies an order and
 * by `find` how to look for one that the back-end already has. After a save, the cart and the
 * orders are loaded again.
 */
import dayjs from 'dayjs';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { currentCompanyKey, currentLaunch } from '#shell/current_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';
import { type Consignee, eosOrder, type OrderDraft, type PaymentMethod } from '../order_records';
import { cart } from './cart';
import { orders, ordersPath, queryOrders } from './orders';

interface NewOrder {
  draft: OrderDraft;
  address: Consignee;
  paymentMethod: PaymentMethod;
  /** The part of the loan that pays back earlier loans, in fen. Null if the user typed no amount. */
  defer_amount: number | null;
}

const postOrder = endpoint<NewOrder>(CommerceBackendJavaPathV3, `POST ${ordersPath}`, {
  // Null and 0 differ in `defer_amount`: null is sent as 0 with the type 'normal', while a typed 0
  // is sent as 0 with the type 'defer'. The credit account goes along whenever one is chosen,
  // whatever the payment type.
  body: ({ draft, address, paymentMethod, defer_amount }: NewOrder) => {
    const { type, creditAccount } = paymentMethod;
    return {
      org_code: currentLaunch()?.staff.org.code,
      partner_code: draft.partner_code,
      cart_item_ids: draft.items.map(({ id }) => id),
      consignee: address,
      payment_type: type,
      ...(creditAccount && {
        credit_account_id: creditAccount.id,
        credit_account_name: creditAccount.person_name,
      }),
      defer_amount: defer_amount ?? 0,
      order_type: defer_amount === null ? 'normal' : 'defer',
    };
  },
}).answers(eosOrder);

const orderOnce = once({
  name: 'eos_order',
  send: postOrder,
  // A new order of the same goods has other cart lines, so it isn't taken for a repeated request.
  keep: ({ draft: { partner_code, total_amount, items } }: NewOrder) => ({
    partner_code,
    total_amount,
    lines: items.map(({ id }) => id),
  }),
  ownerOf: currentCompanyKey,
  // Searches only the first 20 orders, in every state because no state is passed. An order matches
  // if it has the same distributor, its `real_amount` equals the total of the draft, and it was
  // placed at or after `since`, which is compared in milliseconds.
  async find({ partner_code, total_amount }, since) {
    const { records } = await queryOrders({ page: 1, limit: 20 });
    return records.find(
      (order) =>
        order.partner_code === partner_code &&
        order.real_amount === total_amount &&
        dayjs(order.order_time).valueOf() >= since,
    );
  },
});

export const createOrder = saves('createOrder', orderOnce, {
  failure: '提交失败',
  showError: Notification.alert,
  reloads: [cart, orders],
});
