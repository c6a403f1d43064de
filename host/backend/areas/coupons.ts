import type { Area, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { allPurchases } from '../members.ts';
import { seededRandom } from '../random.ts';
import { type Member, shopById } from '../world.ts';

/** A code that customers show in a shop: an exchange coupon, or the pick-up code ("proof") of an order. */
interface Voucher {
  id: number;
  kind: 'coupon' | 'proof';
  code: string;
  /** The name and the terms of a coupon. */
  name?: string;
  use_norm?: string;
  /** The order of a pick-up code. */
  order?: { order_no: string; scene: string; order_items: object[] };
  member: Member;
  redemption?: { by: { id: number; name: string }; in: { name: string }; at: string };
}

const offers = [
  ['洗澡兑换券', '凭券免费洗澡一次，请提前预约'],
  ['辅食试用装兑换券', '每位会员限兑一份，兑完为止'],
  ['理发兑换券', '周一至周五可用'],
] as const;

/** The vouchers: coupons with codes from DQ20001, and pick-up codes from TH30001. */
export const vouchersOf = (db: Db) =>
  db.table('vouchers', ({ members, staff }): Voucher[] => {
    const random = seededRandom('vouchers');
    /** Every fourth voucher is used already. */
    const redemptionOf = (index: number): Voucher['redemption'] => {
      if (index % 4 !== 1) return undefined;
      const person = random.pick(staff);
      const date = day(-random.between(1, 20));
      return {
        by: { id: person.id, name: person.name },
        in: { name: shopById(db.world, person.shop_id).name },
        at: `${date} ${random.between(10, 20)}:${random.between(10, 59)}:00`,
      };
    };
    const coupons = members.slice(0, 60).map((member, index): Voucher => {
      const [name, use_norm] = offers[index % offers.length]!;
      const id = 20001 + index;
      return {
        id,
        kind: 'coupon',
        code: `DQ${id}`,
        name,
        use_norm,
        member,
        redemption: redemptionOf(index),
      };
    });
    const orders = allPurchases(db)
      .sort((one, other) => other.order_no.localeCompare(one.order_no))
      .slice(0, 60);
    const proofs = orders.map((order, index): Voucher => {
      const member = members.find(({ id }) => id === order.member_id)!;
      const id = 30001 + index;
      return {
        id,
        kind: 'proof',
        code: `TH${id}`,
        order: {
          order_no: order.order_no,
          // Every third order is delivered to the member's home, so the app doesn't redeem its code.
          scene: index % 3 === 2 ? 'express' : 'di',
          order_items: order.items.map(({ goods, quantity }) => ({
            product: { name: goods.name, images: [{ image: goods.picture }] },
            price: goods.price / 100,
            num: quantity,
          })),
        },
        member,
        redemption: redemptionOf(index),
      };
    });
    return [...coupons, ...proofs];
  });

const voucherAnswer = ({ kind: _, member, redemption, ...info }: Voucher) => ({
  ...info,
  phone: member.phone,
  is_finished: !!redemption,
});

const redeemedAnswer = ({ kind, code, name, use_norm, order, member, redemption }: Voucher) => ({
  resource_type: kind,
  resource: {
    code,
    definition: { name: name ?? '门店自提', use_norm },
    member: { name: member.name, phone: member.phone },
    order_no: order?.order_no,
  },
  ...redemption,
});

/** The staff redeem coupons and hand out orders. */
export const coupons: Area = {
  /** With `multiple_retailer` the code can also be a phone number, which finds all vouchers of its owner. */
  'GET /coupons/coupon_info.json': ({ query, db }) => {
    const { code, type, multiple_retailer } = query;
    const vouchers = vouchersOf(db).filter(
      (voucher) =>
        voucher.kind === type &&
        (voucher.code === code || (multiple_retailer && voucher.member.phone === code)),
    );
    return { records: vouchers.map(voucherAnswer) };
  },
  /** Redeems a coupon or hands out an order. Nothing is deleted. */
  'PUT /coupons/delete_coupon.json': ({ body, user, db }) => {
    const { id, type, code, shop_id } = body;
    const voucher = vouchersOf(db).find((entry) => entry.id === id && entry.kind === type);
    const shop =
      db.world.shops.find((entry) => entry.id === shop_id) ?? refuse(422, '请选择核销门店');
    if (!voucher || voucher.code !== code) return { error: true, result: '券号与券不符' };
    if (voucher.redemption) return { error: true, result: '该券码已被核销，不能重复使用' };
    const { id: staffId, name } = user.staff;
    voucher.redemption = { by: { id: staffId, name }, in: { name: shop.name }, at: now() };
    return redeemedAnswer(voucher);
  },
  'GET /coupons/used_histories.json': ({ query, user, db }) => {
    const redeemed = vouchersOf(db)
      .filter(({ kind, redemption }) => redemption && kind === query.type)
      .filter(({ redemption }) => query.only_self !== '1' || redemption!.by.id === user.staff.id)
      .sort((one, other) => other.redemption!.at.localeCompare(one.redemption!.at));
    return paged(redeemed.map(redeemedAnswer), query);
  },
  'GET /shops/query_by_retailer.json': ({ query, db }) => paged(db.world.shops, query),
};
