/*
 * Plays the payment platform for large orders of milk powder, including its failures. Past orders
 * are generated once as paid, and a new payment is put in front of them in the same table. A
 * second table remembers, by order number, which scenario a new payment follows and how often its
 * status was requested. Status requests and cancels use it to move the order out of
 * `WAIT_BUYER_PAY`. Generated orders have no entry there, so asking for their status changes
 * nothing.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, Refusal, refuse } from '../area.ts';
import { day, newestFirst, now, twoDigits } from '../dates.ts';
import { couponOrdersOf, couponsOf } from '../member_profiles.ts';
import { drawQrCode } from '../pictures.ts';
import { seededRandom, timeInOpeningHours } from '../random.ts';
import { shopOf } from '../trades.ts';
import type { World } from '../world.ts';
import { putPicture } from './content.ts';

/**
 * What happens to a payment, by the last digit of the buyer's payment code. Without a payment code, a member's
 * phone that begins with 1380000000 decides by its last digit. Other payments are paid at the third status request.
 */
const scenarios = {
  1: 'paid at once',
  2: 'failed',
  3: 'created, but the answer gets lost',
  4: 'never paid',
  5: 'paid at the moment of the cancel',
  6: 'cancel refused',
  7: 'not created',
  8: 'closed by the platform',
} as const;
/**
 * The union of the texts above, so that a comparison with a misspelt scenario doesn't compile.
 */
type Scenario = (typeof scenarios)[keyof typeof scenarios];

const scenarioOf = ({ auth_code, member_mobile }: Record<string, string>): Scenario | undefined => {
  // The payment code comes first, and the phone counts only without one: 13800000004 leads to
  // "never paid", any phone outside this range to no scenario.
  const code = auth_code ?? (/^1380000000\d$/.test(member_mobile!) ? member_mobile! : '');
  // 0 and 9 have no entry, and without a code the lookup finds nothing either. The result is then
  // undefined, which means an ordinary payment.
  return scenarios[Number(code.at(-1)) as keyof typeof scenarios];
};

interface BigOrder {
  trade_no: string;
  /**
   * A new payment waits, and from there it succeeds, is closed or fails. Only waiting orders are
   * changed by status requests.
   */
  state: 'WAIT_BUYER_PAY' | 'TRADE_SUCCESS' | 'TRADE_CLOSED' | 'TRADE_FAILED';
  amount: number;
  member_name: string;
  member_mobile: string;
  product_name: string;
  /** The number of instalments. 0 if all is paid at once. */
  stage: number;
  /**
   * Date and time as text. The first ten characters must be the date, because the lists filter by
   * them, and sorting relies on the text order.
   */
  trade_at: string;
  shop_code: string;
  shop_name: string;
  guider_id: number;
  guider_nick_name: string;
  payment: {
    /** The address behind the QR code on the screen. Empty if the cashier scans the buyer's payment code. */
    pay_code: string;
    out_trade_no: string;
    properties: { pay_type: 'WX' | 'ALI'; buyer_id?: string };
  };
}

/**
 * Worked out from the goods at each request, not stored. The code derives from the id, so
 * `pay.json` finds the same product that the list offered. A tin for 30000 fen makes a case for
 * 360000.
 */
const productsOf = ({ goods }: World) =>
  goods
    .filter(({ category }) => category === '奶粉')
    .slice(0, 6)
    .map(({ id, name, price }) => ({
      id,
      product_code: `HD${id}`,
      product_name: `${name} × 12`,
      price: price * 12,
      // The back-end sends them as texts, unsorted.
      stages: ['3', '12', '6'],
      description: '整箱购买，赠会员积分',
    }));

/** The coupons for milk powder that a customer can use. */
const couponsFor = (db: Db, phone?: string) => {
  const member = db.world.members.find((one) => one.phone === phone);
  if (!member) return [];
  return couponsOf(db, member).flatMap(({ code, name = '', desc = '' }) => {
    // The discount is only in the coupon's name: "奶粉满 500 减 50" gives 50. Other names give NaN,
    // which is falsy, so these coupons are left out.
    const yuan = Number(/奶粉满 \d+ 减 (\d+)/.exec(name)?.[1]);
    const discount = { content_value: yuan };
    return yuan ? [{ name, code, coupon_definition: { discount, desc } }] : [];
  });
};

/** The orders of the last 60 days: one to three a day in each shop. */
function seedOrders(world: World): BigOrder[] {
  const { shops, guides, members } = world;
  const random = seededRandom('big orders');
  const products = productsOf(world);
  const present = now();
  const ordersOf = (shop: World['shops'][number], ago: number) =>
    Array.from({ length: random.between(1, 3) }, (_, index): BigOrder => {
      // Each shop needs at least one guide, otherwise there is nothing to pick from here.
      const guide = random.pick(guides.filter(({ shop_id }) => shop_id === shop.id));
      const member = random.pick(members);
      const product = random.pick(products);
      const stage = random.pick([0, 3, 6, 12]);
      // Instalments always go through ALI. Only orders paid at once reach the draw, and about 40
      // percent of those use ALI too.
      const pay_type = stage || random.next() < 0.4 ? 'ALI' : 'WX';
      const time = timeInOpeningHours(random);
      // Day, shop and position within the day make the number unique. The position is 0 to 2, a
      // single digit, so it can't be confused with the end of a shop's id.
      const number = `${day(-ago, '')}${shop.id}${index}`;
      return {
        trade_no: `DD${number}`,
        state: 'TRADE_SUCCESS',
        amount: product.price,
        member_name: member.name,
        member_mobile: member.phone,
        product_name: product.product_name,
        stage,
        trade_at: `${day(-ago)} ${time}`,
        shop_code: shop.code,
        shop_name: shop.name,
        guider_id: guide.id,
        guider_nick_name: guide.nick_name,
        payment: {
          pay_code: '',
          out_trade_no: `${pay_type === 'WX' ? '4200' : '2088'}${number}`,
          properties: { pay_type, buyer_id: `2088${random.between(10000000, 99999999)}` },
        },
      };
    });
  // 0 stands for today. Today's orders can get a time that is still to come, and the filter below
  // removes those.
  const daysAgo = Array.from({ length: 60 }, (_, index) => index);
  return daysAgo
    .flatMap((ago) => shops.flatMap((shop) => ordersOf(shop, ago)))
    .filter(({ trade_at }) => trade_at < present);
}

/** All big orders, newest first. */
export const bigOrdersOf = (db: Db) =>
  db.table('big_orders', () => seedOrders(db.world).sort(newestFirst('trade_at')));
/**
 * `refuse` throws, so callers always get an order and needn't check for undefined.
 */
const orderOf = ({ params, db }: Call) =>
  bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number) ?? refuse(404, '订单不存在');

/** The payments made in the app, by order: what happens to them, and how often their status was requested. */
const newPaymentsOf = (db: Db) =>
  db.table(
    'new_big_order_payments',
    () => new Map<string, { scenario?: Scenario; statusRequests: number }>(),
  );

const tradePage = ({ query, db }: Call, isVisible: (order: BigOrder) => boolean) => {
  const { begin_date = '', end_date = '', shop_code, state } = query;
  const orders = bigOrdersOf(db).filter((order) => {
    // The limits are days without a time, so the time is cut off first. Otherwise orders on the
    // last day would compare as later than `end_date` and be lost.
    const date = order.trade_at.slice(0, 10);
    return (
      isVisible(order) &&
      (!shop_code || order.shop_code === shop_code) &&
      (!state || order.state === state) &&
      date >= begin_date &&
      date <= end_date
    );
  });
  // The app calls the page size `per_page`, which `paged` doesn't read, so it is passed on as
  // `limit`.
  return paged(orders, { ...query, limit: query.per_page ?? '10' });
};

/** Large orders of milk powder, paid at once or by instalments. Amounts are in fen, coupons in yuan. */
export const bigOrders: Area = {
  'GET /api/velora/customer_retain/instalment_products.json': ({ db }) => productsOf(db.world),

  'GET /api/quenta/global/coupons/find_by_phone.json': ({ query, db }) =>
    couponsFor(db, query.phone),

  'POST /api/pb/api/weapp/qrcodes/generate.json': ({ body, db }) => ({
    content_id: putPicture(drawQrCode(`${body.path}?org=${body.org_code}`), db),
  }),

  'POST /api/velora/customer_retain/pay.json': ({ body, user, db }) => {
    const { member_mobile, coupon_code, amount, auth_code } = body;
    const shop = shopOf(db, body.shop_code);
    const product = productsOf(db.world).find((one) => one.product_code === body.product_code);
    if (!product) refuse(422, '活动商品不存在');
    const coupon = couponsFor(db, member_mobile).find(({ code }) => code === coupon_code);
    if (coupon_code && !coupon) refuse(422, '优惠券不属于该会员');
    // Coupons are in yuan and amounts in fen: 50 yuan become 5000.
    const discount = coupon ? coupon.coupon_definition.discount.content_value * 100 : 0;
    // The staff can agree on a higher amount with the buyer.
    if (!Number.isInteger(amount) || amount < product.price - discount) {
      refuse(422, '收款金额与订单不符');
    }
    const newPayments = newPaymentsOf(db);
    const scenario = scenarioOf(body);
    // Ends before anything is stored, so this scenario leaves no order behind.
    if (scenario === 'not created') refuse(422, '该门店未开通大单收款');
    // The count of new payments tells apart two that are made within the same millisecond.
    const number = `${Date.now()}${twoDigits(newPayments.size)}`;
    const order: BigOrder = {
      trade_no: `DD${number}`,
      state: scenario === 'paid at once' ? 'TRADE_SUCCESS' : 'WAIT_BUYER_PAY',
      amount,
      member_name: body.member_name,
      member_mobile,
      product_name: product.product_name,
      stage: body.stage,
      trade_at: now(),
      shop_code: shop.code,
      shop_name: shop.name,
      guider_id: user.staff.id,
      guider_nick_name: user.staff.nick_name,
      payment: {
        pay_code: auth_code ? '' : `https://pay.sample.test/qr/DD${number}`,
        out_trade_no: `${auth_code ? '4200' : '2088'}${number}`,
        properties: { pay_type: auth_code ? 'WX' : 'ALI', buyer_id: '208812345678' },
      },
    };
    // The table was sorted only when it was created. Adding at the front keeps it newest first.
    bigOrdersOf(db).unshift(order);
    if (coupon) couponOrdersOf(db).set(coupon.code, order);
    // Must come before the lost answer below. The app gets no order number then, but the order is
    // already in the lists, and its status can be requested and cancelled.
    newPayments.set(order.trade_no, { scenario, statusRequests: 0 });
    if (scenario === 'created, but the answer gets lost') {
      // With a payment code, the buyer has paid nevertheless.
      if (auth_code) order.state = 'TRADE_SUCCESS';
      // Without a payment code the order stays open, since later status requests settle nothing in
      // this scenario.
      throw new Refusal(0, 'timeout');
    }
    return order;
  },

  'GET /api/velora/customer_retain/pay/:number/query.json': (call) => {
    const order = orderOf(call);
    const payment = newPaymentsOf(call.db).get(order.trade_no);
    // Settled orders are returned at once and no longer counted.
    if (!payment || order.state !== 'WAIT_BUYER_PAY') return order;
    payment.statusRequests++;
    // The first two requests find the payment still open, and the third one decides.
    if (payment.statusRequests < 3) return order;
    if (!payment.scenario) order.state = 'TRADE_SUCCESS';
    if (payment.scenario === 'failed') order.state = 'TRADE_FAILED';
    if (payment.scenario === 'closed by the platform') order.state = 'TRADE_CLOSED';
    // In all other scenarios the payment stays open.
    return order;
  },

  'PUT /api/velora/customer_retain/pay/:number/cancel.json': (call) => {
    const order = orderOf(call);
    const scenario = newPaymentsOf(call.db).get(order.trade_no)?.scenario;
    if (scenario === 'cancel refused') refuse(422, '支付平台繁忙，请稍后再试');
    // The order matters: the state becomes paid first, so that the next line refuses the cancel.
    // The app then sees an error and, at its next request, a paid order.
    if (scenario === 'paid at the moment of the cancel') order.state = 'TRADE_SUCCESS';
    if (order.state === 'TRADE_SUCCESS') refuse(422, '用户已付款，无法取消');
    order.state = 'TRADE_CLOSED';
    return { success: true };
  },

  'GET /api/velora/customer_retain/retailer_trades.json': (call) => tradePage(call, () => true),
  'GET /api/velora/customer_retain/staff_trades.json': (call) =>
    tradePage(call, ({ guider_id }) => guider_id === call.user.staff.id),
  'GET /api/velora/customer_retain/trades/:number.json': orderOf,
};
