import type { Call, Db } from './area.ts';
import { refuse } from './area.ts';
import { type Covers, plainDate } from './dates.ts';
import { allPurchases, type Purchase } from './members.ts';
import { seededRandom } from './random.ts';
import type { Member, Shop } from './world.ts';

export interface Sale extends Purchase {
  /** The amount paid, without coupons and points, in fen. */
  received: number;
  profit: number;
}

/** The sales by day ("20240501"). All totals of shops, guides and months are sums of these. */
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
      // The other way round a copy takes ten times as long.
      days.get(date)!.push({ received, profit, ...purchase });
    }
    return [...days].map(([date, sales]) => ({ date: plainDate(date), sales }));
  });

export const salesOn = (db: Db, covers: Covers): Sale[] =>
  salesByDay(db).flatMap(({ date, sales }) => (covers(date) ? sales : []));

/** The shop and the guide that have won a member, whoever serves him now. */
export const winnerOf = (db: Db, member: Member) =>
  db
    .table('winners', ({ members }) => new Map(members.map((one) => [one.id, { ...one }])))
    .get(member.id) ?? member;

/** The guides of the shops, including those who sold there on the given days and have left since. */
export function sellersOf(db: Db, covers: Covers, shops: Shop[]) {
  const { staff, guides } = db.world;
  const pair = (guide: number, shop: number) => `${guide} ${shop}`;
  const pairs = new Set([
    ...guides.map(({ id, shop_id }) => pair(id, shop_id)),
    ...salesOn(db, covers).map(({ guide_id, shop_id }) => pair(guide_id, shop_id)),
  ]);
  return staff.flatMap((guide) =>
    shops.filter(({ id }) => pairs.has(pair(guide.id, id))).map((shop) => ({ guide, shop })),
  );
}

/** The sales on the days that `covers` accepts. Amounts are in yuan. */
export function figuresOf(db: Db, covers: Covers, who: { shops?: Shop[]; guide_id?: number } = {}) {
  const { shops, members } = db.world;
  const ids = new Set((who.shops ?? shops).map(({ id }) => id));
  const own = (row: { shop_id: number; guide_id: number }) =>
    ids.has(row.shop_id) && (!who.guide_id || row.guide_id === who.guide_id);
  const sales = salesOn(db, covers).filter(own);
  const sum = (field: 'total' | 'received' | 'profit') =>
    sales.reduce((whole, sale) => whole + sale[field], 0) / 100;
  return {
    sales: sum('total'),
    received: sum('received'),
    profit: sum('profit'),
    orders: sales.length,
    buyers: new Set(sales.map(({ member_id }) => member_id)).size,
    new_customer: members.filter((member) => covers(member.joined) && own(winnerOf(db, member)))
      .length,
    days: new Set(sales.map(({ time }) => time.slice(0, 10))).size,
  };
}

/**
 * The shops of a request: the one in the path, those with the given codes, or those of the districts. A shop's
 * manager sees only that shop.
 */
export function shopsAsked({ params, query, user, db }: Call): Shop[] {
  const { shops, districts } = db.world;
  const codes = (params.shop ?? query.shop_codes ?? query.shop_code ?? '')
    .split(',')
    .filter(Boolean);
  const ids = (query.district ?? query.district_id ?? '').split(',').filter(Boolean);
  if (codes.some((code) => !shops.some((shop) => shop.code === code))) refuse(404, '门店不存在');
  const codeOf = (id: string) =>
    districts.find((district) => String(district.id) === id)?.code ?? refuse(404, '分区不存在');
  const wanted = ids.map(codeOf);
  const asked = shops.filter(({ code, district_code }) =>
    codes.length > 0 ? codes.includes(code) : !wanted.length || wanted.includes(district_code),
  );
  const own = asked.filter(
    ({ id }) => user.role !== 'region_shopowner' || id === user.staff.shop_id,
  );
  return own.length > 0 ? own : refuse(403, '您没有该门店的权限');
}
