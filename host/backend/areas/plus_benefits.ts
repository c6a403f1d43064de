/*
 * Shows what a PLUS membership has brought its member, for current and cancelled memberships
 * alike. Each handler finds the membership through the scope and id in the path, takes one kind of
 * benefit from it and reshapes the rows for the client. Nothing is changed here. Stored prices are
 * divided by 100 on the way out.
 */
import type {
  BeanRecord,
  Cashback,
  SpecialPurchase,
} from '#apps/members/plus_unsubscribe/benefits/benefit_records.ts';
import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { newestFirst } from '../dates.ts';
import { plusCards, unsubscriptions } from '../plus.ts';
import { shopById } from '../world.ts';
import { groupOrderRow } from './distribution.ts';

/** A current or a cancelled membership. */
function membershipOf({ params, db }: Call) {
  // The scope chooses the list: 'member_info' means current cards, any other value means
  // cancellations. An id is therefore only meaningful together with its scope.
  const { scope, id } = params;
  const memberships = scope === 'member_info' ? plusCards(db) : unsubscriptions(db);
  return memberships.find((one) => String(one.id) === id) ?? refuse(404, '没有该会员的权益记录');
}

const benefitsOf = (call: Call) => membershipOf(call).benefits;

/** Returns the requested page of the rows, and turns each row into its answer. */
function page<Row, Answer>(rows: Row[], { query }: Call, toAnswer: (row: Row) => Answer) {
  // Rows are converted after paging, so work such as looking up shops is done just for the page
  // that is sent. `total` is passed on from the paging and not counted from the page.
  const { items, total } = paged(rows, query);
  return { items: items.map(toAnswer), total };
}

/** The benefits of a PLUS membership. Group purchases and coupons are sent all at once, the others page by page. */
export const plusBenefits: Area = {
  'GET /plus_member/:scope/group_info/:id.json': (call) => {
    const { groups } = benefitsOf(call);
    // `toSorted` returns a new array, so the stored benefits keep their own order.
    const items = groups
      .toSorted(newestFirst('time'))
      .map(({ order_no, time, goods, friend, reward, level }) =>
        groupOrderRow({ order_no, time }, goods, friend, reward, level),
      );
    return { items, total: items.length };
  },
  'GET /plus_member/:scope/referrer_info/:id.json': (call) => {
    // The phone comes from the member, the rest from the cashback. A price of 1,250 is sent as
    // 12.5.
    const { member, benefits } = membershipOf(call);
    return page(
      benefits.cashbacks,
      call,
      ({ price, failed, shop_id, time }): Cashback => ({
        price: price / 100,
        state: failed ? 'fail' : 'init',
        phone: member.phone,
        shop: shopById(call.db.world, shop_id).name,
        execute_time: time,
      }),
    );
  },
  'GET /plus_member/:scope/bean_info/:id.json': (call) =>
    page(
      benefitsOf(call).beans,
      call,
      (record): BeanRecord => ({
        ...record,
        action_type: record.amount < 0 ? 'minus' : 'plus',
      }),
    ),
  'GET /plus_member/:scope/coupon_info/:id.json': (call) => {
    // A coupon that hasn't been used has no `used`, and spreading undefined adds nothing. Its
    // answer then lacks the time, order number and order state altogether.
    const items = benefitsOf(call).coupons.map(({ id, kind, name, money, sent, used }) => ({
      coupon_type: kind,
      state: used ? 'used' : 'init',
      coupon_name: name,
      money: money / 100,
      coupon_code: id,
      send_time: sent,
      ...(used && { use_time: used.time, order_no: used.order_no, order_state: '已完成' }),
    }));
    return { items, total: items.length };
  },
  'GET /plus_member/:scope/buy_info/:id.json': (call) =>
    page(
      benefitsOf(call).specials,
      call,
      ({ order_no, shop_id, time, goods, quantity, saved }): SpecialPurchase => ({
        id: order_no,
        product_name: goods.name,
        product_count: quantity,
        cheap_price: saved / 100,
        shop_name: shopById(call.db.world, shop_id).name,
        order_no,
        sales_time: time,
      }),
    ),
};
