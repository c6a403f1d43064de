import type { Call, Db } from './area.ts';
import { refuse } from './area.ts';
import { sumOf } from './arithmetic.ts';
import type { DateFilter } from './dates.ts';
import { allPurchases, type Purchase } from './members.ts';
import { seededRandom } from './random.ts';
import type { Member, Shop } from './world.ts';

export interface Sale extends Purchase {
  /** The amount paid, without coupons and points, in fen. */
  received: number;
  profit: number;
}

/** The sales by day ("2024-05-01"). All totals of shops, guides and months are made from this table. */
const salesByDay = (db: Db) =>
  db.table('sales', () => {
    const random = seededRandom('sales');
    const days = new Map<string, Sale[]>();
    for (const purchase of allPurchases(db)) {
      const { time, total } = purchase;
      const date = time.slice(0, 10);
      const received = total - Math.round((total * random.between(0, 12)) / 100);
      const profit = Math.round((total * random.between(18, 32)) / 100);
      if (!days.has(date)) days.set(date, []);
      // The spread stands last, because this copies much faster.
      days.get(date)!.push({ received, profit, ...purchase });
    }
    return days;
  });

/** The sales on the days that `covers` accepts. */
export const salesOn = (db: Db, covers: DateFilter): Sale[] =>
  [...salesByDay(db)].flatMap(([date, sales]) => (covers(date) ? sales : []));

/**
 * The shop and the guide that recruited a member, even if another guide serves him now. They are read from a copy of
 * all members that was made before any member moved to another guide: see `createPastSales`.
 */
export const recruiterOf = (db: Db, member: Member): Pick<Member, 'shop_id' | 'guide_id'> =>
  db
    .table('recruiters', ({ members }) => new Map(members.map((one) => [one.id, { ...one }])))
    .get(member.id) ?? member;

/** The guides of the shops, including those who sold there on the given days but have left the shop since. */
export function sellersOf(db: Db, covers: DateFilter, shops: Shop[]) {
  const { staff, guides } = db.world;
  const keyOf = (guideId: number, shopId: number) => `${guideId} ${shopId}`;
  const sellers = new Set([
    ...guides.map(({ id, shop_id }) => keyOf(id, shop_id)),
    ...salesOn(db, covers).map(({ guide_id, shop_id }) => keyOf(guide_id, shop_id)),
  ]);
  return staff.flatMap((guide) =>
    shops.filter(({ id }) => sellers.has(keyOf(guide.id, id))).map((shop) => ({ guide, shop })),
  );
}

/** The sales figures of some shops or a guide, by default of all shops. Amounts are in yuan. */
export function figuresOf(
  db: Db,
  covers: DateFilter,
  of: { shops?: Pick<Shop, 'id'>[]; guide_id?: number } = {},
) {
  const { shops, members } = db.world;
  const shopIds = new Set((of.shops ?? shops).map(({ id }) => id));
  const isCounted = (row: { shop_id: number; guide_id: number }) =>
    shopIds.has(row.shop_id) && (!of.guide_id || row.guide_id === of.guide_id);
  const sales = salesOn(db, covers).filter(isCounted);
  const newMembers = members.filter(
    (member) => covers(member.joined) && isCounted(recruiterOf(db, member)),
  );
  return {
    sales: sumOf(sales, ({ total }) => total) / 100,
    received: sumOf(sales, ({ received }) => received) / 100,
    profit: sumOf(sales, ({ profit }) => profit) / 100,
    orders: sales.length,
    buyers: new Set(sales.map(({ member_id }) => member_id)).size,
    new_customer: newMembers.length,
    /** Number of days with sales. */
    days: new Set(sales.map(({ time }) => time.slice(0, 10))).size,
  };
}

const splitList = (list = '') => list.split(',').filter(Boolean);

/**
 * The shops of a request: the one in the path, those with the given codes, or those of the districts. A shop's
 * manager sees only that shop.
 */
export function requestedShops({ params, query, user, db }: Call): Shop[] {
  const { shops, districts } = db.world;
  const shopCodes = splitList(params.shop ?? query.shop_codes ?? query.shop_code);
  if (shopCodes.some((code) => !shops.some((shop) => shop.code === code))) {
    refuse(404, '门店不存在');
  }
  const districtCodes = splitList(query.district ?? query.district_id).map(
    (id) =>
      districts.find((district) => String(district.id) === id)?.code ?? refuse(404, '分区不存在'),
  );
  const isRequested = ({ code, district_code }: Shop) => {
    if (shopCodes.length > 0) return shopCodes.includes(code);
    return districtCodes.length === 0 || districtCodes.includes(district_code);
  };
  const isVisible = ({ id }: Shop) => user.role !== 'region_shopowner' || id === user.staff.shop_id;
  const permitted = shops.filter((shop) => isRequested(shop) && isVisible(shop));
  return permitted.length > 0 ? permitted : refuse(403, '您没有该门店的权限');
}
