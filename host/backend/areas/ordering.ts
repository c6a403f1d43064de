import type { Area, Call, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { chance, day } from '../chance.ts';
import { now } from '../figures.ts';
import type { Goods, World } from '../world.ts';
import { creditOf, dueAfter, type Loan, owed, sum } from './credit.ts';
import { isOut } from './cycle_bills.ts';
import { lendFor, newOrder, payment, ordersOf as purchaseOrdersOf } from './purchase_orders.ts';
import { isPaidFor } from './recharge.ts';

type Partner = World['partners'][number];
interface Stock {
  id: number;
  price: number;
  option_ids: string;
  options?: { name: string }[];
}
type Product = ReturnType<typeof productOf>;
type Line = ReturnType<typeof lineOf>;

interface Plan {
  amount: number;
  last_repay_date: string;
  state: string;
  billed: boolean;
  expired: boolean;
}

/** An order of the platform; amounts are in fen. */
export interface EosOrder {
  id: number;
  order_state: string;
  payment_type: string;
  payments: { amount: number; order_no: string; period: number; state?: string }[];
  partner_code: string;
  partner_name: string;
  retailer_name: string;
  tp_partner_code?: string;
  tp_partner_name?: string;
  order_time: string;
  real_amount: number;
  defer_amount: number;
  is_defer_order: boolean;
  credit_account_id?: number;
  last_error?: string;
  check_result?: object;
  consignee: object;
  items: ReturnType<typeof asItem>[];
  payment_summary?: object;
  repayment_plans?: (Plan & { id: number })[];
  goods: { product_id: number; stock_id: number }[];
  /** Time at which the retailer has placed the order, if it was after the start. */
  placed_at?: number;
  /** Time at which a loan was requested. */
  asked_at?: number;
  /** The loans of the bank, one for each instalment. */
  loans?: Loan[];
}

/** The brands of each distributor, in the order of the distributors. */
const supplied = [
  ['安朵', '小羽'],
  ['晨芽', '贝舒'],
  ['安朵', '晨芽', '贝舒'],
];
/** Number of items in a box, for categories that are sold only in boxes. */
const boxes: Record<string, number> = { 奶粉: 6, 纸尿裤: 4 };
const sizes: Record<string, string[]> = {
  纸尿裤: ['标准装', '量贩装', '试用装'],
  洗护: ['无香', '洋甘菊'],
};

function productOf(partner: Partner, goods: Goods) {
  const id = partner.id * 10_000 + goods.id;
  const box = boxes[goods.category];
  const options = (sizes[goods.category] ?? []).map((name, index) => ({ id: index + 1, name }));
  const price = (index: number) => Math.round(goods.cost * [1, 1.8, 0.4][index]!);
  const stocks: Stock[] = options.length
    ? options.map(({ id: option, name }, index) => ({
        id: id * 10 + option,
        price: price(index),
        option_ids: String(option),
        options: [{ name }],
      }))
    : [{ id: id * 10, price: goods.cost, option_ids: '' }];
  const prices = stocks.map((stock) => stock.price);
  return {
    id,
    code: goods.code,
    name: goods.name,
    category: goods.category,
    brand: goods.brand,
    images: [{ image: goods.picture }, { image: `${goods.picture}0` }],
    min_price: Math.min(...prices),
    max_price: Math.max(...prices),
    unit: goods.unit,
    package_unit: '箱',
    serial_name: `${goods.brand}系列`,
    is_support_finance: goods.category !== '玩具',
    period: goods.category === '奶粉' ? 6 : 3,
    partner: {
      code: partner.code,
      real_name: partner.name,
      city_full_names: '浙江省杭州市,浙江省嘉兴市',
    },
    partner_code: partner.code,
    price_policy: options.length ? 'mixed' : 'unified',
    is_limit_minimum_quantity: !!box,
    minimum_quantity: box ?? null,
    stock: 1200,
    specs: options.length ? [{ id: 1, name: '规格', options }] : [],
    stocks,
  };
}

const partnerOf = ({ partners }: World, code?: string) =>
  partners.find((partner) => partner.code === code) ?? refuse(404, '经销商不存在');

/** The goods of a distributor, or of all. Goods that are out of stock everywhere are still listed. */
function offeredBy(world: World, code?: string) {
  const partner = partnerOf(world, code);
  const brands = supplied[world.partners.indexOf(partner)]!;
  return world.goods
    .filter(({ brand }) => brands.includes(brand))
    .map((goods) => productOf(partner, goods));
}

/** The distributor whose goods are requested. Distributors see their own. */
const sellerOf = ({ params, query, user }: Call) =>
  user.hostApp === 'corvan' ? params.org : (query.partner_code ?? params.partner);

// The cart

function lineOf(product: Product, stock: Stock, quantity: number, id: number) {
  return {
    id,
    product_id: product.id,
    product_code: product.code,
    stock_id: stock.id,
    product_name: product.name,
    spec_name: stock.options?.map(({ name }) => name).join(',') || null,
    images: product.images,
    unit: product.unit,
    package_unit: product.package_unit,
    sale_price: stock.price,
    deal_price: stock.price,
    quantity,
    deal_amount: stock.price * quantity,
    selected: true,
    forbidden: false,
    is_support_finance: product.is_support_finance,
    period: product.period,
    is_limit_minimum_quantity: product.is_limit_minimum_quantity,
    minimum_quantity: product.minimum_quantity,
    stock: Number(product.stock),
  };
}

const cartOf = (db: Db) =>
  db.table('eos_cart', (world) => {
    const lines = new Map<string, Line[]>();
    world.partners.forEach(({ code }, seller) => {
      const products = offeredBy(world, code);
      const chosen = [0, 3, 5 + seller].map((index) => products[index]!);
      lines.set(
        code,
        chosen.map((product, index) => ({
          ...lineOf(
            product,
            product.stocks![0]!,
            (product.minimum_quantity ?? 1) * (index + 2),
            100 * (seller + 1) + index,
          ),
          selected: seller === 0,
        })),
      );
    });
    const [last] = lines.get(world.partners[2]!.code)!.slice(-1);
    Object.assign(last!, { forbidden: true, noStock: true, selected: false, stock: 0 });
    return { lines, nextId: 1000 };
  });

const allLines = (db: Db) => [...cartOf(db).lines.values()].flat();

function shopCarts(db: Db) {
  return [...cartOf(db).lines]
    .filter(([, items]) => items.length > 0)
    .map(([code, items]) => ({
      partner_code: code,
      partner_name: partnerOf(db.world, code).name,
      selected: items.every(({ selected, forbidden }) => selected || forbidden),
      forbidden: items.every(({ forbidden }) => forbidden),
      items,
    }));
}

function putIntoCart(db: Db, productId: unknown, stockId: unknown, quantity: number) {
  const partner = db.world.partners.find(({ id }) => String(productId).startsWith(String(id)));
  const product = offeredBy(db.world, partner?.code).find(({ id }) => id === Number(productId));
  const stock = product?.stocks?.find(({ id }) => id === Number(stockId));
  if (!product || !stock) return refuse(422, '该商品已下架');
  if (!(quantity > 0)) refuse(422, '请填写数量');
  const cart = cartOf(db);
  const lines = cart.lines.get(partner!.code) ?? [];
  const line = lines.find(({ stock_id }) => stock_id === stock.id);
  if (line) setQuantity(line, line.quantity + quantity);
  else cart.lines.set(partner!.code, [...lines, lineOf(product, stock, quantity, cart.nextId++)]);
  return {};
}

function setQuantity(line: Line, quantity: number) {
  if (quantity > Number(line.stock)) refuse(422, `库存不足，最多可订${line.stock}${line.unit}`);
  line.quantity = quantity;
  line.deal_amount = quantity * line.sale_price;
}

function removeFromCart(db: Db, ids: unknown[]) {
  const { lines } = cartOf(db);
  const isGone = ({ id }: Line) => ids.map(Number).includes(id);
  for (const [code, items] of lines)
    lines.set(
      code,
      items.filter((line) => !isGone(line)),
    );
}

const lineWith = ({ params, db }: Call) =>
  allLines(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '购物车中没有该商品');

// Orders

const asItem = (line: Line) => ({
  id: line.id,
  product_name: line.product_name,
  product_snapshot: {
    images: line.images,
    spec_name: line.spec_name,
    package_size: line.minimum_quantity,
    package_unit: line.package_unit,
    unit: line.unit,
  },
  quantity: line.quantity,
  sale_price: line.sale_price,
  deal_amount: line.deal_amount,
  period: line.period,
});

function orderOf(
  db: Db,
  partner: Partner,
  lines: Line[],
  id: number,
  more: Partial<EosOrder>,
): EosOrder {
  const { world } = db;
  const amount = lines.reduce((total, { deal_amount }) => total + deal_amount, 0);
  const [shop] = world.shops;
  return {
    id,
    order_state: 'TBD',
    payment_type: 'unipay',
    payments: [{ amount, order_no: `CH${id}`, period: 1 }],
    partner_code: partner.code,
    partner_name: partner.name,
    retailer_name: world.org.name,
    order_time: now(),
    real_amount: amount,
    defer_amount: 0,
    is_defer_order: false,
    check_result: {
      service_fee_enough: id % 3 !== 0,
      service_fee_text: '平台服务费余额不足，还差 126.50 元',
      deposit_enough: true,
    },
    consignee: { name: world.staff[0]!.name, phone: shop!.phone, address: shop!.address },
    items: lines.map(asItem),
    goods: lines.map(({ product_id, stock_id }) => ({
      product_id: Number(product_id),
      stock_id: Number(stock_id),
    })),
    ...more,
  };
}

/** Goods worth about the amount. */
function linesFor(world: World, partner: Partner, amount: number, seed: string): Line[] {
  const luck = chance(seed);
  const products = offeredBy(world, partner.code).filter((one) => one.is_support_finance);
  return [0, 1].map((index) => {
    const product = luck.pick(products.slice(index * 8, index * 8 + 8));
    const stock = product.stocks![0]!;
    const box = product.minimum_quantity ?? 1;
    const boxes = Math.max(1, Math.round(amount / 2 / stock.price / box));
    return lineOf(product, stock, boxes * box, index + 1);
  });
}

/** The instalments: one each month, for as many months as the goods are free of interest. */
function instalmentsOf(total: number, goods: { period?: number }[]) {
  const count = Math.max(1, ...goods.map(({ period = 1 }) => period));
  const part = Math.floor(total / count);
  return Array.from({ length: count }, (_, index) => ({
    amount: index + 1 === count ? total - part * index : part,
    due_on: dueAfter(30 * (index - 1)),
  }));
}

function loanFields(db: Db, loans: Loan[]): Partial<EosOrder> {
  const [{ owner_id, date }] = loans as [Loan];
  const owner = creditOf(db).owners.find(({ id }) => id === owner_id)!;
  const plans = loans.flatMap((loan): Plan[] => {
    // The amount repaid early is one instalment, the rest the other.
    const early = loan.repayments.filter(({ type }) => type === 'autonomy_repay');
    const rest = loan.amount - sum(early);
    const isLate = !loan.repaid_on && loan.due_on < day();
    const isBilled = isOut(loan.due_on.slice(0, 7));
    const state = loan.repaid_on ? 'repaid' : isLate ? 'expired' : isBilled ? 'billed' : 'draft';
    const plan = (amount: number, last_repay_date: string, state: string) => ({
      amount,
      last_repay_date,
      state,
      billed: state !== 'draft',
      expired: state === 'expired',
    });
    return [
      ...early.map((one) => plan(one.amount, one.date, 'repaid')),
      ...(rest ? [plan(rest, loan.due_on, state)] : []),
    ];
  });
  const current = plans.find(({ state }) => state !== 'repaid') ?? plans.at(-1)!;
  return {
    order_state: loans.every(({ repaid_on }) => repaid_on) ? 'FO' : 'RECYCLING',
    payments: plans.map(({ amount }, index) => ({
      amount,
      order_no: `CH${loans[0]!.id}-${index + 1}`,
      state: 'succeed',
      period: index + 1,
    })),
    payment_summary: {
      credit_account_name: owner.name,
      pay_at: date,
      last_repay_date: loans.at(-1)!.due_on,
      amount: sum(loans),
      period: plans.length,
      billed: current.billed,
      current_repayment_amount: current.amount,
      current_repaid_amount: current.state === 'repaid' ? current.amount : 0,
      current_repay_date: current.last_repay_date,
      legacy_repayment_amount: 0,
      periods: plans.map((_, index) => index + 1),
    },
    repayment_plans: plans.map((plan, index) => ({ id: index + 1, ...plan })),
  };
}

/** Open orders in different states, newest first. */
const waiting: Partial<EosOrder>[] = [
  { order_state: 'TBA', last_error: '发货地址与门店登记地址不一致' },
  { order_state: 'TBD', payment_type: 'finance' },
  { order_state: 'TBD', payment_type: 'finance', is_defer_order: true, defer_amount: 200_000 },
  { order_state: 'TBP' },
  { order_state: 'TBP', payment_type: 'offline' },
  { order_state: 'TBP', payment_type: 'finance' },
  { order_state: 'TBR' },
  { order_state: 'CO' },
];

/** The distributor that receives the part of a loan that repays earlier ones. */
const collectorIn = ({ partners }: World) => ({
  tp_partner_code: partners[2]!.code,
  tp_partner_name: partners[2]!.name,
});

function ordersOf(db: Db) {
  const orders = storedOrders(db);
  for (const order of orders) goOn(db, order);
  return orders;
}

const storedOrders = (db: Db) =>
  db.table('eos_orders', (world): EosOrder[] => {
    const { partners } = world;
    const { owners, loans } = creditOf(db);
    const open = waiting.map((more, index) => {
      const partner = partners[index % 4 === 3 ? 1 : 0]!;
      const lines = linesFor(world, partner, 420_000 + index * 36_500, `eos ${index}`);
      const order = orderOf(db, partner, lines, 9100 - index, more);
      order.order_time = `${day(-index)} 10:${String(12 + index * 5)}:00`;
      if (order.payment_type === 'finance') order.credit_account_id = owners[0]!.id;
      if (order.is_defer_order) Object.assign(order, collectorIn(world));
      return order;
    });
    // The loans of every third purchase have paid for goods of this platform.
    const paid = loans
      .filter((_, index) => index % 3 === 1)
      .map((loan) => {
        const partner = partners[loan.id % partners.length]!;
        const lines = linesFor(world, partner, loan.amount, `loan ${loan.id}`);
        // The distributor has rounded the price to the amount of the loan.
        lines[1]!.deal_amount = loan.amount - lines[0]!.deal_amount;
        return orderOf(db, partner, lines, loan.id + 2000, {
          order_state: 'RECYCLING',
          payment_type: 'finance',
          credit_account_id: loan.owner_id,
          order_time: `${loan.date} 15:20:00`,
          loans: [loan],
        });
      });
    return [...open, ...paid.reverse()];
  });

/** The orders that the shop has received and paid. */
export const finishedOrdersOf = (db: Db) =>
  ordersOf(db).filter(({ order_state }) => ['FO', 'RECYCLING'].includes(order_state));

/** Time that the distributor and the bank need for a decision, in milliseconds. */
const DECIDING = 15_000;
const isDecided = (since?: number) => !!since && Date.now() > since + DECIDING;

/** Moves a new order on, once it is confirmed and paid. Its loans tell how far it is. */
function goOn(db: Db, order: EosOrder) {
  const [first] = order.payments ?? [];
  if (order.order_state === 'TBD' && isDecided(order.placed_at)) order.order_state = 'TBP';
  if (order.order_state === 'TBP' && first) {
    if (isDecided(order.asked_at)) {
      const goods = order.items.map(({ product_name: name, quantity, deal_amount }) => ({
        name,
        price: Math.round(deal_amount / quantity),
        qty: quantity,
      }));
      const { credit_account_id, partner_code = '' } = order;
      const instalments = instalmentsOf(order.real_amount, order.items);
      order.loans = lendFor(db, Number(credit_account_id), partner_code, goods, instalments);
    } else if (!isPaidFor(db, first.order_no)) return;
    order.order_state = 'TBR';
    first.state = 'succeed';
  }
  if (!order.loans) return;
  const isReceived = order.order_state !== 'TBR';
  Object.assign(order, loanFields(db, order.loans), !isReceived && { order_state: 'TBR' });
}

/** The orders that the signed-in user can see. */
const ownOrders = ({ params, user, db }: Call): EosOrder[] =>
  ordersOf(db).filter(
    ({ partner_code }) => user.hostApp !== 'corvan' || partner_code === params.org,
  );
const orderWith = (call: Call) =>
  ownOrders(call).find(({ id }) => String(id) === call.params.id) ?? refuse(404, '订单不存在');

/** For each operation, the states in which it is allowed, and the next state. */
const operations: Record<string, [from: string[], to: (order: EosOrder) => string]> = {
  close: [['TBA', 'TBD'], () => 'CO'],
  approve: [['TBA'], () => 'TBD'],
  deliver: [['TBD'], () => 'TBP'],
  confirm_paid: [['TBP'], () => 'TBR'],
  receive: [['TBR'], ({ payment_type }) => (payment_type === 'finance' ? 'RECYCLING' : 'FO')],
};

const step = (name: string) => (call: Call) => {
  const order = orderWith(call);
  const [from, to] = operations[name]!;
  if (!from.includes(order.order_state)) refuse(422, '订单状态已变化，请刷新后再试');
  order.order_state = to(order);
  return { success: true };
};

function draftOf(db: Db, ids: string[]) {
  const lines = allLines(db).filter(({ id }) => ids.map(Number).includes(id));
  if (!lines.length || lines.length < ids.length)
    refuse(422, '商品已不在购物车中，请返回购物车查看');
  const shop = shopCarts(db).find(({ items }) => items.some(({ id }) => id === lines[0]!.id))!;
  const total = lines.reduce((amount, { deal_amount }) => amount + deal_amount, 0);
  return {
    partner_code: shop.partner_code,
    partner_name: shop.partner_name,
    items: lines.map((line) => ({ ...line, is_support_unipay: true })),
    total_amount: total,
    repayment_plans: instalmentsOf(total, lines).map(({ amount, due_on }, index) => ({
      id: index + 1,
      amount,
      last_repay_date: due_on,
    })),
  };
}

function createOrder({ body, user, db }: Call) {
  const ids: string[] = body.cart_item_ids.map(String);
  const draft = draftOf(db, ids);
  if (!body.consignee?.address) refuse(422, '请选择收货地址');
  if (body.payment_type === 'finance' && !body.credit_account_id) refuse(422, '请选择付款法人');
  if (body.defer_amount > draft.total_amount) refuse(422, '贴息展期金额不能大于订单总金额');
  const lines = allLines(db).filter(({ id }) => ids.includes(String(id)));
  const orders = ordersOf(db);
  const id = Math.max(...orders.map((order) => order.id)) + 1;
  const order = orderOf(db, partnerOf(db.world, draft.partner_code), lines, id, {
    payment_type: body.payment_type,
    consignee: body.consignee,
    credit_account_id: body.credit_account_id,
    defer_amount: body.defer_amount,
    is_defer_order: body.order_type === 'defer',
    ...(body.order_type === 'defer' && collectorIn(db.world)),
    placed_at: user.hostApp === 'velora' ? Date.now() : undefined,
  });
  orders.unshift(order);
  removeFromCart(db, ids);
  return order;
}

function changeAmounts(call: Call) {
  const order = orderWith(call);
  const { items = [], defer_amount, change_reason } = call.body;
  if (!items.length) refuse(422, '请传入要改价的商品!');
  if (!change_reason) refuse(422, '请填写改价原因');
  for (const { id, deal_amount } of items) {
    const item = order.items.find((one) => String(one.id) === String(id));
    if (item) item.deal_amount = deal_amount;
  }
  order.defer_amount = defer_amount;
  order.real_amount = order.items.reduce((total, item) => total + item.deal_amount, 0);
  for (const one of order.payments ?? []) one.amount = order.real_amount;
  return { success: true };
}

// Addresses, credit, help

const addressesOf = (db: Db) =>
  db.table('eos_consignees', ({ shops, staff }) =>
    shops.slice(0, 3).map((shop, index) => ({
      id: 31 + index,
      name: staff.find(({ shop_id }) => shop_id === shop.id)!.name,
      phone: staff.find(({ shop_id }) => shop_id === shop.id)!.phone,
      province: '浙江省',
      city: '杭州市',
      region: ['西湖区', '西湖区', '拱墅区'][index]!,
      address: shop.address.replace('杭州市', ''),
    })),
  );

const APPROVED_MORE = 5_000_000;

/** The accounts of the legal persons, and one whose documents are incomplete. */
function accountsOf(db: Db) {
  const { owners, loans } = creditOf(db);
  const accounts = owners.map(({ id, name, grants }, index) => {
    const active = sum(grants);
    const available = active - owed(loans.filter(({ owner_id }) => owner_id === id));
    const inactive = index === 1 ? APPROVED_MORE : 0;
    const isPaying = purchaseOrdersOf(db).some(
      (order) =>
        order.buz_type === 'quota_activation' &&
        order.state === 'delivering' &&
        order.person_names === name,
    );
    return {
      id,
      person_name: name,
      state: 3,
      credit_amount: active + inactive,
      activation_amount: active,
      inactive_amount: inactive,
      available_amount: available,
      activation_available_after_amount: available + inactive,
      quota_activation_state: isPaying ? 'paying' : null,
    };
  });
  const applying = db.world.staff.find(({ roles }) => roles.includes('region_operation'))!;
  const nothing = { credit_amount: 0, activation_amount: 0, inactive_amount: 0 };
  return [
    ...accounts,
    {
      id: applying.id,
      person_name: applying.name,
      state: 1,
      ...nothing,
      available_amount: 0,
      activation_available_after_amount: 0,
    },
  ];
}

function activate({ body, db }: Call) {
  const owner = creditOf(db).owners.find(({ id }) => String(id) === String(body.credit_account_id));
  if (!owner) return refuse(422, '该法人没有可激活的额度');
  const orders = purchaseOrdersOf(db);
  const amount = Math.round(Number(body.credit_amount) * 0.2);
  const order = newOrder(db.world, orders.length + 1, amount, day());
  Object.assign(order, {
    state: 'delivering',
    type: 'mortgage',
    buz_type: 'quota_activation',
    person_names: owner.name,
    promissory_person_name: owner.name,
    review_at: now(),
    payments: [payment(order, owner, amount)],
  });
  orders.unshift(order);
  return { id: order.id, tp_partner_name: order.tp_partner?.company };
}

const help: Record<string, { title: string; steps: string[] }> = {
  edushenqing: {
    title: '如何申请禾信金额度',
    steps: [
      '准备法人身份证、营业执照和银行卡',
      '在“商户证件资料”中按提示上传',
      '银行一般在 3 个工作日内完成审批',
    ],
  },
  edujihuo: {
    title: '缴纳保证金，激活剩余额度',
    steps: ['查看需要激活的额度', '缴纳额度的 20% 作为平台保证金', '支付完成后，额度当天即可使用'],
  },
  baozhengjinchongzhi: {
    title: '保证金不足时如何充值',
    steps: ['登录服务商后台', '进入“资金管理”，选择“保证金充值”', '到账后返回订单列表继续审核'],
  },
};

function bulletinsOf(world: World, code?: string) {
  const { id, name } = partnerOf(world, code);
  const rows = [
    { title: '奶粉满 10 箱享 6 期免息', from: -10, to: 20, color: '#FFFFFF' },
    { title: '纸尿裤换季清仓', from: -40, to: -2, color: '#7A2E0E' },
    { title: '新春备货提前订', from: 5, to: 35, color: '#FFFFFF' },
  ];
  return rows.slice(0, id % 2 ? 3 : 1).map(({ title, from, to, color }, index) => ({
    id: id * 10 + index,
    title,
    banner: { content_id: index + 1, color },
    begin_date: day(from),
    end_date: day(to),
    state: 'online',
    content: `<p>活动期间通过采货台向${name}订货即可参加。</p><h3>活动规则</h3><p>1. 以订单审核时间为准；</p><p>2. 可与其他满减活动同时使用；</p><p>3. 退货后按实际数量重新计算。</p>`,
  }));
}

function products(call: Call) {
  const { category_code, brand_code, keywords = '' } = call.query;
  const found = offeredBy(call.db.world, sellerOf(call)).filter(
    ({ category, brand, name, code }) =>
      (!category_code || category === category_code) &&
      (!brand_code || brand === brand_code) &&
      (name.includes(keywords) || code === keywords),
  );
  return paged(found, call.query);
}

const named = (names: string[]) => [...new Set(names)].map((name) => ({ code: name, name }));
const categories = (call: Call) =>
  named(offeredBy(call.db.world, sellerOf(call)).map(({ category }) => category));
const brands = (call: Call) =>
  named(
    offeredBy(call.db.world, sellerOf(call))
      .filter(({ category }) => category === call.query.category_code)
      .map(({ brand }) => brand),
  );
const product = ({ params, db }: Call) =>
  db.world.partners
    .flatMap(({ code }) => offeredBy(db.world, code))
    .find(({ id }) => String(id) === params.id) ?? refuse(404, '该商品已下架');
const bulletin = (call: Call) =>
  bulletinsOf(call.db.world, sellerOf(call)).find(({ id }) => String(id) === call.params.id) ??
  refuse(404, '该政策已删除');

const root = '/velora/:org/eos';

/** The platform on which shops order from their distributors. */
export const ordering: Area = {
  [`GET ${root}/partners.json`]: ({ db }) =>
    db.world.partners.map(({ code, name }) => ({ code, real_name: name })),
  [`GET ${root}/configurations/current.json`]: ({ params, db }) => {
    const { code, name } = partnerOf(db.world, params.org);
    return { partner: { code, real_name: name } };
  },
  [`GET ${root}/product_categories.json`]: categories,
  [`GET ${root}/products/category_for_retailer`]: categories,
  [`GET ${root}/brands.json`]: brands,
  [`GET ${root}/products/brand_for_retailer`]: brands,
  [`GET ${root}/products.json`]: products,
  [`GET ${root}/products/preview`]: products,
  [`GET ${root}/products/:id.json`]: product,
  [`GET ${root}/products/:id/preview`]: product,
  'GET /velora/eos/:org/partners/:partner/bulletins': ({ params, db }) =>
    bulletinsOf(db.world, params.partner),
  'GET /velora/eos/:org/partners/:partner/bulletins/:id': bulletin,
  [`GET ${root}/bulletins/preview`]: ({ params, db }) => bulletinsOf(db.world, params.org),
  [`GET ${root}/bulletins/:id`]: bulletin,

  [`GET ${root}/cart`]: ({ db }) => ({ items: shopCarts(db) }),
  [`GET ${root}/cart/defer`]: ({ db }) =>
    db.world.partners.map(({ code }, index) => ({
      partner_code: code,
      proxy_enabled: true,
      defer_enabled: index === 0,
    })),
  [`POST ${root}/cart/items`]: ({ body, db }) =>
    putIntoCart(db, body.product_id, body.stock_id, body.quantity),
  [`PUT ${root}/cart/remove`]: ({ body, db }) => removeFromCart(db, body.ids),
  [`PUT ${root}/cart/items/:id/quantity`]: (call) =>
    setQuantity(lineWith(call), call.body.quantity),
  [`PUT ${root}/cart/items/:id/selected`]: (call) => {
    lineWith(call).selected = call.body.selected;
  },
  [`PUT ${root}/cart/selected`]: ({ body, db }) => {
    for (const line of cartOf(db).lines.get(body.partner_code) ?? []) line.selected = body.selected;
  },

  [`GET ${root}/orders`]: (call) => {
    const { state } = call.query;
    return paged(
      ownOrders(call).filter(({ order_state }) => !state || order_state === state),
      call.query,
    );
  },
  [`GET ${root}/orders/:id`]: orderWith,
  [`GET ${root}/orders/:id/repayment_plans.json`]: (call) => orderWith(call).repayment_plans ?? [],
  [`POST ${root}/orders/pre_generate`]: ({ body, db }) => draftOf(db, body.cart_item_ids),
  [`POST ${root}/orders`]: createOrder,
  ...Object.fromEntries(
    Object.keys(operations).map((name) => [`PUT ${root}/orders/:id/${name}.json`, step(name)]),
  ),
  /** The page of the bank on which the legal person takes the loan. */
  [`GET ${root}/orders/:id/pay_url`]: (call) => {
    const order = orderWith(call);
    order.asked_at = Date.now();
    order.payments![0]!.state = 'paying';
  },
  [`PUT ${root}/orders/:id/convert_to_offline.json`]: (call) => {
    Object.assign(orderWith(call), {
      payment_type: 'offline',
      is_defer_order: false,
      defer_amount: 0,
    });
    return { success: true };
  },
  [`PUT ${root}/orders/:id/change_amount`]: changeAmounts,
  [`POST ${root}/orders/:id/again.json`]: (call) => {
    const { goods, items } = orderWith(call);
    goods.forEach(({ product_id, stock_id }, index) => {
      putIntoCart(call.db, product_id, stock_id, items[index]!.quantity);
    });
    return { success: true };
  },
  [`DELETE ${root}/orders/:id.json`]: (call) => {
    const orders = ordersOf(call.db);
    orders.splice(orders.indexOf(orderWith(call)), 1);
    return { success: true };
  },

  [`GET ${root}/consignees`]: ({ db }) => addressesOf(db),
  [`POST ${root}/consignees`]: ({ body, db }) => {
    const addresses = addressesOf(db);
    const address = { ...body, id: Math.max(30, ...addresses.map(({ id }) => id)) + 1 };
    addresses.unshift(address);
    return address;
  },
  [`PUT ${root}/consignees/:id`]: ({ params, body, db }) => {
    const address = addressesOf(db).find(({ id }) => String(id) === params.id);
    return Object.assign(address ?? refuse(404, '该地址已删除'), body);
  },
  [`DELETE ${root}/consignees/:id`]: ({ params, db }) => {
    const addresses = addressesOf(db);
    const index = addresses.findIndex(({ id }) => String(id) === params.id);
    if (index >= 0) addresses.splice(index, 1);
    return { success: true };
  },

  'POST /api/finance_account/api/velora/financial_data/retailer/credit_quota/list': ({ db }) => [
    { credit_accounts: accountsOf(db) },
  ],
  'POST /cbj/api/commerce_backend/retailers/:org/purchase_orders/auto_create_mortgage_order.json':
    activate,
  'GET /gbj/api/global_backend/:org/velora/documents/help/:code': ({ params }) => {
    const { title, steps } = help[params.code!] ?? refuse(404, '暂无该说明');
    return {
      title,
      content: steps.map((text, index) => `<p>${index + 1}. ${text}</p>`).join(''),
      video: {
        source_url: 'https://content.sample.test/content_node/contents/video-1/access',
        snapshot_url: `banner-${title.slice(0, 8)}`,
      },
    };
  },
};
