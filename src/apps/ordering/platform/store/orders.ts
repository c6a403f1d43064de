import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { presentLaunch, presentRetailer } from '#shell/present_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { flag, type Id, needed, page, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { digest } from '#store/journal.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import { sendMerged } from '#store/merged.ts';
import { once, throwUnsent } from '#store/once.ts';
import type { Steps } from '#store/requests.ts';
import { saves } from '#store/saves.ts';
import { sum } from '../pricing';
import {
  type Consignee,
  deferralOf,
  type EosOrder,
  eosOrder,
  type OrderDraft,
  OrderStates,
  type PaymentMethod,
  PaymentTypes,
  type Place,
  repaymentPlans,
  wholeOrder,
} from '../records';
import { cart, fillsCart } from './cart';
import { buildDraft, checkout } from './checkout';
import { paging } from './paging';

const v3 = CommerceBackendJavaPathV3;
const root = '/:orgCode/eos/orders';

interface OrderQuery extends Paging {
  /** Without one, orders of every state. */
  state?: string;
  /** "achievement" for those that a distributor's statistics count, of a month and, where wanted, of one shop. */
  scene?: string;
  month?: string;
  org_code?: string;
}

const checkContract = endpoint<object>(v3, 'GET /:orgCode/contracts/check').answers(
  record({ result: needed(flag) }),
);
const askOrders = endpoint<OrderQuery>(v3, `GET ${root}`, {
  query: ({ state, ...rows }) => ({ ...paging(rows), state }),
}).answers(page(eosOrder));
const askCounted = endpoint<OrderQuery>(v3, 'GET /data_statistics/partner/:orgCode/orders', {
  query: ({ month, org_code, ...rows }) => ({ ...paging(rows), month, org_code }),
}).answers(page(eosOrder));
export const queryRepaying = endpoint<Paging>(v3, `GET ${root}/repaying.json`, {
  query: paging,
}).answers(page(eosOrder));

/** A distributor without a contract has no orders. */
async function queryOrders(query: OrderQuery): Promise<Page<EosOrder>> {
  if (query.scene === 'achievement') return askCounted(query);
  const isOpen = !presentLaunch()?.isCorvan || (await checkContract({})).result;
  if (!isOpen) return { records: [], total: 0 };
  return askOrders(query);
}

export const askOrder = endpoint<{ id: Id }>(v3, `GET ${root}/{id}`).answers(wholeOrder);
const askPlans = endpoint<{ id: Id }>(v3, `GET ${root}/{id}/repayment_plans.json`).answers(
  repaymentPlans,
);
async function getOrder(query: { id: Id }): Promise<EosOrder> {
  const order = await askOrder(query);
  if (!order.payment_summary?.periods) return order;
  return { ...order, repayment_plans: await askPlans(query) };
}

const ORDER_NUM_PER_PAGE = 5;

export const orders = loadsList('Orders', queryOrders, { pageSize: ORDER_NUM_PER_PAGE });
export const repayingOrders = loadsList('RepayingOrders', queryOrders, {
  pageSize: ORDER_NUM_PER_PAGE,
});
/** How many orders are being paid back; a distributor has none. */
export const repayingTotal = loadsRecord(
  'RepayingTotal',
  async (_: object) =>
    presentLaunch()?.isCorvan
      ? 0
      : (await queryOrders({ state: OrderStates.RECYCLING, page: 1, limit: 5 })).total,
  { empty: 0, keepOnLoad: true },
);
export const order = loadsRecord('Order', getOrder);

function* renewOrders(): Steps {
  for (const list of [orders, repayingOrders, repayingTotal]) yield* renew(list);
}

// What is done with one order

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

const takeStep = endpoint<Operated>(v3, `PUT ${root}/{id}/{operation}.json`);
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
const deleteOrder = endpoint<Operated>(v3, `DELETE ${root}/{id}.json`);
const orderAgain = fillsCart('eos-again', endpoint<{ id: Id }>(v3, `POST ${root}/{id}/again.json`));

export const operateOrder = saves(
  'operateOrder',
  (request: Operated, opening) => {
    const { id, operation } = request;
    if (operation === 'delete') return deleteOrder(request);
    // The same goods again, however the order stands by then.
    if (operation === 'again') return orderAgain({ id }, opening);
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

/** What a distributor can agree with the shop. */
interface Amounts {
  defer_amount?: number;
  items: { id?: Id; deal_amount?: number }[];
}
export const amountsOf = (order: EosOrder): Amounts => ({
  defer_amount: deferralOf(order),
  items: order.items.map(({ id, deal_amount }) => ({ id, deal_amount })),
});
export const totalOf = ({ items }: Amounts) => sum(items, ({ deal_amount }) => deal_amount);
/** What keeps amounts from being agreed on. */
export function amountFault(amounts: Amounts) {
  const { defer_amount, items } = amounts;
  // Another line's price could be changed in its place.
  if (items.some(({ id }) => id === undefined)) return '没有查到全部商品的信息，暂时不能改价';
  if (defer_amount === undefined) return '请填写贴息展期金额';
  return defer_amount > totalOf(amounts) ? '贴息展期金额不能大于订单总金额' : undefined;
}
interface AmountChange {
  id: Id;
  change_reason: string;
}
const putAmounts = endpoint<AmountChange & Amounts>(v3, `PUT ${root}/{id}/change_amount`, {
  body: ['defer_amount', 'items', 'change_reason'],
});
interface Repricing extends AmountChange {
  /** What the form opened with, and what stands in it now. */
  before: Amounts;
  amounts: Amounts;
}

/** What of `wanted` differs from `present`. */
function changedAmounts(present: Amounts, { defer_amount, items }: Amounts) {
  const amountOf = (line: Amounts['items'][0]) =>
    present.items.find(({ id }) => id === line.id)?.deal_amount;
  return {
    defer_amount: defer_amount === present.defer_amount ? undefined : defer_amount,
    items: items.filter((line) => amountOf(line) !== line.deal_amount),
  };
}
const isNothing = ({ defer_amount, items }: ReturnType<typeof changedAmounts>) =>
  defer_amount === undefined && !items.length;

function sendAmounts({ before, amounts, ...change }: Repricing) {
  let present: Amounts;
  return sendMerged({
    before,
    mine: amounts,
    async read() {
      present = amountsOf(await askOrder(change));
      return present;
    },
    async send(wanted) {
      const changed = changedAmounts(present, wanted);
      if (isNothing(changed)) throw { message: '订单已是这些金额，请核对', isOutdated: true };
      // The back-end takes no change without a line, not even where only the deferral is another.
      const items = changed.items.length ? changed.items : wanted.items;
      return putAmounts({ ...change, defer_amount: wanted.defer_amount, items });
    },
    names: { defer_amount: '贴息展期金额', items: '金额' },
    // He has agreed with the shop on the total that the form shows.
    faultOf: (merged) =>
      amountFault(merged) ??
      (totalOf(merged) === totalOf(amounts)
        ? undefined
        : `订单合计会变为${formatMoney(totalOf(merged))}`),
  }).catch((error) => {
    const isUnchanged = error?.message === '请传入要改价的商品!';
    throw isUnchanged ? { ...error, message: '您没有对商品进行改价' } : error;
  });
}

const repriceOnce = once({
  name: 'eos-amounts',
  send: sendAmounts,
  keyOf: ({ id }) => id,
  keep: ({ id, before, amounts }) => ({ id, wanted: changedAmounts(before, amounts) }),
  ownerOf: presentRetailer,
  async find({ request: { id, wanted } }) {
    const present = amountsOf(await askOrder({ id }));
    const { defer_amount = present.defer_amount, items } = wanted;
    return isNothing(changedAmounts(present, { defer_amount, items })) ? present : undefined;
  },
  arrived: (_, __, request) => sendAmounts(request),
});

export const changeAmount = saves('changeAmount', repriceOnce, {
  running: '正在提交...',
  success: '修改成功',
  renews: [orders, order],
});

// A new order

interface NewOrder {
  draft: Pick<OrderDraft, 'partner_code' | 'items' | 'total_amount' | 'repayment_plans'>;
  address: Consignee;
  paymentMethod: PaymentMethod;
  /** Null where none was typed. */
  defer_amount: number | null;
}

const postOrder = endpoint<NewOrder>(v3, `POST ${root}`, {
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

type Goods = { product_name: string; quantity?: number }[];

const goodsOf = (items: Goods) =>
  items
    .map(({ product_name, quantity }) => `${quantity} ${product_name}`)
    .sort()
    .join();
const productsOf = (items: Goods) => digest(items.map(({ product_name }) => product_name).sort());

const nameOf = ({ order_time, real_amount, consignee }: EosOrder) =>
  `${order_time} ${formatMoney(real_amount)}的订单，收货人：${consignee?.name || '-'} ${consignee?.address ?? ''}`.trim();

const newest = async () => (await queryOrders({ page: 1, limit: 20 })).records;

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

/** What tells the order from others, without telling where somebody lives. */
const marksOf = ({ draft, address, paymentMethod, defer_amount }: NewOrder) => ({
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
  if (!isSeen) throw { message: '商品的数量或价格有变动，请核对后再提交' };
  if (paymentMethod.type !== PaymentTypes.FINANCE_PAY) return;
  if (instalmentsIn(present) !== instalmentsIn(draft)) {
    throw { message: '分期期数或还款金额有变动，请核对后再提交' };
  }
}

/** The same lines of the cart become one order, whatever is decided about them after a lost answer. */
const postOnce = once<NewOrder, Created, Id[], ReturnType<typeof marksOf>>({
  name: 'eos-order',
  async send(order) {
    await checkUnchanged(order).catch(throwUnsent);
    return postOrder(order);
  },
  keep: marksOf,
  ownerOf: presentRetailer,
  keyOf: ({ draft }) => draft.items.map(({ id }) => String(id)).sort(),
  before: async () => (await newest()).map(({ id }) => id),
  async find({ request: { partner_code, goods, products, terms }, before }, isHis) {
    const alike = (await newest()).filter(
      (one) =>
        !before.includes(one.id) &&
        one.partner_code === partner_code &&
        // Where it arrived late, the cart may have held other quantities by then.
        (goodsOf(one.items) === goods || productsOf(one.items) === products),
    );
    for (const { id } of alike) {
      const order = await askOrder({ id });
      const isSame = goodsOf(order.items) === goods && termsOf(order) === terms;
      // A colleague may have ordered the same products for another shop.
      if (isSame || (await isHis(id, nameOf(order)))) return order;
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

export const ordersPart: StorePart = {
  parts: [orders, repayingOrders, repayingTotal, order, operateOrder, changeAmount, createOrder],
};
