/*
 * Finds recent mall orders by phone or order number and changes the price of an unpaid one.
 * ordersOf builds the orders from the members' purchases. The handlers search that table and write
 * an adjustment straight into the stored order, so later searches show it. The total and freight
 * fields keep their first values, which ties the discount limit to the original price.
 */
import type { Adjustment } from '#apps/service_desk/adjust_price/store/orders.ts';
import type { Area, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { twoDecimals } from '../arithmetic.ts';
import { day, newestFirst } from '../dates.ts';
import { allPurchases, purchasesOf } from '../members.ts';
import { seededRandom } from '../random.ts';
import { shopById } from '../world.ts';

/** The largest discount, as a share of the price. */
const LIMIT = 0.15;

/** The members' recent orders in the mall. The latest order of each member is unpaid. */
const ordersOf = (db: Db) =>
  db.table('adjustable_orders', ({ members }) => {
    const random = seededRandom('adjustable orders');
    const buyers = new Set<number>();
    return allPurchases(db)
      .filter(({ time }) => time > day(-20))
      .sort(newestFirst('time'))
      .map((order, index) => {
        const member = members.find(({ id }) => id === order.member_id)!;
        // Relies on the sort above: the first order met for a member is the latest one.
        const isUnpaid = !buyers.has(member.id);
        buyers.add(member.id);
        const freight = random.pick([0, 8, 10]);
        // Purchases count in hundredths, the answers in whole units: 12800 becomes 128.
        const goodsPrice = order.total / 100;
        return {
          id: 81001 + index,
          order_no: order.order_no,
          created_at: order.time,
          member: { name: member.name },
          shop: { name: shopById(db.world, order.shop_id).name },
          order_items: order.items.map((item) => ({
            product: { sku: item.goods.code, name: item.goods.name },
            num: item.quantity,
            price: item.goods.price / 100,
          })),
          // The back-end calls an unpaid order "removed".
          state: isUnpaid ? 'removed' : 'finished',
          pay_total: goodsPrice + freight,
          product_total: goodsPrice,
          pay_freight_without_coupon: freight,
          total: goodsPrice + freight,
          freight,
          adjustive_reason: null,
          adjustive_price: null,
        };
      });
  });

export const priceAdjustments: Area = {
  'GET /order_manage/orders/adjustment_configuration.json': () => ({
    adjust_price_limit: LIMIT,
    minimum_account_unit: 2,
  }),
  'GET /order_manage/orders/query.json': ({ query: { phone, order_no }, db }) => {
    // A phone that belongs to a member stands for all recent orders of that member. Anything else
    // is taken as an order number, and no match gives an empty list.
    const wanted = phone || order_no;
    const buyer = db.world.members.find((member) => member.phone === wanted);
    const orderNos = buyer ? purchasesOf(db, buyer).map((purchase) => purchase.order_no) : [wanted];
    return ordersOf(db).filter((order) => orderNos.includes(order.order_no));
  },
  'POST /order_manage/orders/:no/adjustment_price_logs.json': ({ params, body, db }) => {
    const order =
      ordersOf(db).find(({ order_no }) => order_no === params.no) ?? refuse(404, '订单不存在');
    if (order.state !== 'removed') refuse(422, '订单已支付，不能改价');
    const log: Adjustment = body.adjustment_price_log;
    // A 0 counts as a given value, since ?? falls back only on null or undefined. So a freight of
    // 0 makes the delivery free.
    const goodsPrice = log.after_adjustive_price ?? order.product_total;
    const freight = log.after_freight_adjustment ?? order.pay_freight_without_coupon;
    // Taken from the unchanged totals and not from product_total, so that repeated discounts do
    // not add up. With a total of 208 and a freight of 8 the goods cost 200: 170 is accepted and
    // 169.99 refused, even after an earlier adjustment to 180.
    const originalGoodsPrice = order.total - order.freight;
    // The 0.001 allows for rounding errors.
    if (goodsPrice < (1 - LIMIT) * originalGoodsPrice - 0.001) {
      refuse(422, '调整金额超出可调整范围');
    }
    // The state stays "removed", so the order can be adjusted again.
    return Object.assign(order, {
      adjustive_reason: log.adjustive_reason,
      adjustive_price: goodsPrice,
      product_total: goodsPrice,
      pay_freight_without_coupon: freight,
      pay_total: twoDecimals(goodsPrice + freight),
    });
  },
};
