import type { Area, Call, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { allPurchases } from '../members.ts';
import { holdsPlus } from '../plus.ts';
import { seededRandom } from '../random.ts';
import type { Member } from '../world.ts';

interface Voucher {
  id: number;
  kind: 'coupon' | 'proof';
  code: string;
  /** Only of coupons. */
  name?: string;
  use_norm?: string;
  /** Only of pick-up codes. */
  order?: { order_no: string; scene: string; order_items: object[] };
  member: Member;
  use?: { by: { id: number; name: string }; in: { name: string }; at: string };
}

const offers = [
  ['洗澡兑换券', '凭券免费洗澡一次，请提前预约'],
  ['辅食试用装兑换券', '每位会员限兑一份，兑完为止'],
  ['理发兑换券', '周一至周五可用'],
] as const;

/** The codes that customers show: exchange coupons from DQ20001, and pick-up codes from TH30001. */
export const vouchersOf = (db: Db) =>
  db.table('vouchers', ({ members, staff, shops }): Voucher[] => {
    const random = seededRandom('vouchers');
    const used = (index: number) => {
      const person = random.pick(staff);
      const shop = shops.find(({ id }) => id === person.shop_id)!;
      // The first of each kind can be used.
      return index % 4 === 1
        ? {
            by: { id: person.id, name: person.name },
            in: { name: shop.name },
            at: `${day(-random.between(1, 20))} ${random.between(10, 20)}:${random.between(10, 59)}:00`,
          }
        : undefined;
    };
    const coupons = members
      .filter((member) => !holdsPlus(member))
      .slice(0, 60)
      .map((member, index): Voucher => {
        const [name, use_norm] = offers[index % offers.length]!;
        const id = 20001 + index;
        return {
          id,
          kind: 'coupon',
          code: `DQ${id}`,
          name,
          use_norm,
          member,
          use: used(index),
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
          // Every third order is delivered to the member's home.
          scene: index % 3 === 2 ? 'express' : 'di',
          order_items: order.items.map(({ goods, quantity }) => ({
            product: { name: goods.name, images: [{ image: goods.picture }] },
            price: goods.price / 100,
            num: quantity,
          })),
        },
        member,
        use: used(index),
      };
    });
    return [...coupons, ...proofs];
  });

const shown = ({ kind: _, member, use, ...info }: Voucher) => ({
  ...info,
  phone: member.phone,
  is_finished: !!use,
});

const recordOf = ({ kind, code, name, use_norm, order, member, use }: Voucher) => ({
  resource_type: kind,
  resource: {
    code,
    definition: { name: name ?? '门店自提', use_norm },
    member: { name: member.name, phone: member.phone },
    order_no: order?.order_no,
  },
  ...use,
});

export const coupons: Area = {
  /** Without a retailer, a phone number finds all orders of its owner. */
  'GET /coupons/coupon_info.json': ({ query, db }) => {
    const { code, type, multiple_retailer } = query;
    const records = vouchersOf(db).filter(
      (one) =>
        one.kind === type &&
        (one.code === code || (multiple_retailer && one.member.phone === code)),
    );
    return { records: records.map(shown) };
  },
  'PUT /coupons/delete_coupon.json': ({ body, user, db }: Call) => {
    const { id, type, code, shop_id } = body;
    const voucher = vouchersOf(db).find((one) => one.id === id && one.kind === type);
    const shop = db.world.shops.find((one) => one.id === shop_id) ?? refuse(422, '请选择核销门店');
    if (voucher?.code !== code) return { error: true, result: '券号与券不符' };
    if (voucher!.use) return { error: true, result: '该券码已被核销，不能重复使用' };
    const { id: staffId, name } = user.staff;
    voucher!.use = { by: { id: staffId, name }, in: { name: shop.name }, at: now() };
    return type === 'coupon' ? { success: true } : recordOf(voucher!);
  },
  'GET /coupons/used_histories.json': ({ query, user, db }) => {
    const uses = vouchersOf(db)
      .filter(({ kind, use }) => use && kind === query.type)
      .filter(({ use }) => query.only_self !== '1' || use!.by.id === user.staff.id)
      .sort((one, other) => other.use!.at.localeCompare(one.use!.at));
    return paged(uses.map(recordOf), query);
  },
  'GET /shops/query_by_retailer.json': ({ query, db }) => paged(db.world.shops, query),
};
