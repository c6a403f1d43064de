import dayjs from 'dayjs';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import { noop } from '#shell/common/noop.ts';
import { presentLaunch, presentRetailer } from '#shell/present_launch.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { digest } from '#store/journal.ts';
import { renew } from '#store/loads.ts';
import { isSame } from '#store/old_merged.ts';
import { LONGEST_BOOKING, once, throwUnsent } from '#store/old_once.ts';
import { readPages } from '#store/read_pages.ts';
import { saves } from '#store/saves.ts';
import {
  type Consignee,
  type EosOrder,
  eosOrder,
  type OrderDraft,
  type PaymentMethod,
  PaymentTypes,
  type Place,
  receiverText,
} from '../records';
import { cart } from './cart';
import { buildDraft, checkout } from './checkout';
import { askOrder, orders, ordersPath, queryOrders } from './orders';

interface NewOrder {
  draft: Pick<OrderDraft, 'partner_code' | 'items' | 'total_amount' | 'repayment_plans'>;
  address: Consignee;
  paymentMethod: PaymentMethod;
  /** Null where none was typed. */
  defer_amount: number | null;
}

const postOrder = endpoint<NewOrder>(CommerceBackendJavaPathV3, `POST ${ordersPath}`, {
  body: ({ draft, address, paymentMethod, defer_amount }: NewOrder) => {
    const { type, creditAccount } = paymentMethod;
    return {
      org_code: presentLaunch()?.staff.org.code,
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

interface Goods {
  product_name: string;
  quantity?: number;
  /** The size, of a line in the cart or in an order. */
  spec_name?: string;
  product_snapshot?: { spec_name: string };
}

const goodsOf = (items: Goods[]) =>
  items
    .map(({ product_name, quantity, spec_name, product_snapshot }) =>
      [quantity, product_name, spec_name ?? product_snapshot?.spec_name].filter(Boolean).join(' '),
    )
    .sort()
    .join();
const productsOf = (items: Goods[]) => digest(items.map(({ product_name }) => product_name).sort());

const orderText = (amount?: number, consignee?: Place, deferral?: number | null) => {
  const deferred = deferral ? `贴息展期金额${formatMoney(deferral)}，` : '';
  return `${formatMoney(amount)}的订单，${deferred}${receiverText(consignee)}`;
};
const nameOf = ({ order_time, real_amount, consignee, defer_amount }: EosOrder) =>
  `${order_time} ${orderText(real_amount, consignee, defer_amount)}`;

/** What the buyer decides besides the goods. */
type Terms = Pick<EosOrder, 'payment_type' | 'credit_account_id' | 'defer_amount'> & {
  consignee?: Place;
};

const termsOf = ({ consignee, payment_type, credit_account_id, defer_amount = 0 }: Terms) =>
  digest([
    [consignee?.name, consignee?.phone, consignee?.address].map((part) => part || null),
    payment_type,
    payment_type === PaymentTypes.FINANCE_PAY && String(credit_account_id),
    defer_amount,
  ]);

/** Which lines of the cart it is made of. */
const linesOf = ({ items }: NewOrder['draft']) => items.map(({ id }) => String(id)).sort();

/** What tells the order from others, without telling where somebody lives. */
const marksOf = ({ draft, address, paymentMethod, defer_amount }: NewOrder) => ({
  lines: linesOf(draft),
  partner_code: draft.partner_code,
  goods: goodsOf(draft.items),
  products: productsOf(draft.items),
  terms: termsOf({
    consignee: address,
    payment_type: paymentMethod.type,
    credit_account_id: paymentMethod.creditAccount?.id,
    defer_amount: defer_amount ?? 0,
  }),
});

/** `isOther`: it was ordered before, and other goods or otherwise than now. */
type Created = EosOrder & { isOther?: boolean };

/** What is paid back with each instalment. The days move on by themselves. */
const instalmentsIn = ({ items, repayment_plans }: NewOrder['draft']) =>
  JSON.stringify([items.map(({ period }) => period), repayment_plans.map(({ amount }) => amount)]);

/** The order takes its quantities from the cart, which a colleague may have changed since it was drawn. */
async function checkUnchanged({ draft, paymentMethod }: NewOrder) {
  const cartItemIds = draft.items.map(({ id }) => id).join();
  const present = await buildDraft({ cartItemIds });
  const isSeen =
    goodsOf(present.items) === goodsOf(draft.items) && present.total_amount === draft.total_amount;
  if (!isSeen) throw { message: '商品的数量或价格有变动，请核对后再提交', isOutdated: true };
  if (paymentMethod.type !== PaymentTypes.FINANCE_PAY) return;
  if (instalmentsIn(present) !== instalmentsIn(draft)) {
    throw { message: '分期期数或还款金额有变动，请核对后再提交', isOutdated: true };
  }
}

/**
 * The same lines of the cart become one order, whatever is decided about them after a lost answer. Of other lines the
 * buyer says whether he wants another.
 */
const postOnce = once<NewOrder, Created, Id[], ReturnType<typeof marksOf>>({
  name: 'eos-order',
  async send(order) {
    await checkUnchanged(order).catch(throwUnsent);
    return postOrder(order);
  },
  keep: marksOf,
  ownerOf: presentRetailer,
  // Who finds the cart empty may put the goods in once more.
  keyOf: noop,
  isRepeat: ({ lines }, { draft }) => isSame(lines, linesOf(draft)),
  nameOf,
  nameNew: ({ draft, address, defer_amount }) =>
    orderText(draft.total_amount, address, defer_amount),
  before: async () => (await queryOrders({ page: 1, limit: 20 })).records.map(({ id }) => id),
  async find({ request: { partner_code, goods, products, terms }, before, at }, isHis) {
    const isEarlier = ({ id, order_time }: EosOrder) =>
      before.includes(id) ||
      // An old one moves up where a colleague has removed another.
      dayjs(order_time).valueOf() < at - LONGEST_BOOKING;
    // All shops of a chain order at the same time.
    const alike = (await readPages(queryOrders, { isEnough: isEarlier })).filter(
      (one) =>
        !isEarlier(one) &&
        one.partner_code === partner_code &&
        // Where it arrived late, the cart may have held other quantities by then.
        (goodsOf(one.items) === goods || productsOf(one.items) === products),
    );
    for (const { id } of alike) {
      const order = await askOrder({ id });
      const isAlike = goodsOf(order.items) === goods && termsOf(order) === terms;
      // A colleague may have ordered the same products for another shop.
      if (isAlike || (await isHis(id, nameOf(order)))) return order;
    }
    return undefined;
  },
  arrived(order, _, request) {
    const { goods, terms } = marksOf(request);
    return { ...order, isOther: goodsOf(order.items) !== goods || termsOf(order) !== terms };
  },
});

export const createOrder = saves('createOrder', postOnce, {
  failure: '提交失败',
  renews: [cart, orders],
  failed: () => renew(checkout),
});
