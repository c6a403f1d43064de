import type { Call, Db } from './area.ts';
import { refuse } from './area.ts';
import { addDays, day, plainDate } from './dates.ts';
import { seededRandom } from './random.ts';
import type { Goods, Member, World } from './world.ts';

export interface Purchase {
  member_id: number;
  shop_id: number;
  guide_id: number;
  order_no: string;
  /** The time of a purchase: "2024-05-01 16:20:00". */
  time: string;
  items: { goods: Goods; quantity: number }[];
  /** The amount in fen. */
  total: number;
}

/** Days since a member's last purchase. Some have never bought anything. */
function quietDays(id: number): number {
  const random = seededRandom(`habits ${id}`);
  const mood = random.next();
  if (mood < 0.08) return 4000;
  if (mood < 0.2) return random.between(91, 300);
  return mood < 0.32 ? random.between(61, 90) : 0;
}

/** Goods worth about an amount. */
function basket(money: number, goods: Goods[], random: ReturnType<typeof seededRandom>) {
  const items: Purchase['items'] = [];
  let rest = money;
  for (let tries = 0; tries < 6; tries++) {
    const one = random.pick(goods);
    const quantity = Math.min(random.between(1, 3), Math.floor(rest / one.price));
    if (quantity < 1 || items.some((item) => item.goods === one)) continue;
    items.push({ goods: one, quantity });
    rest -= one.price * quantity;
  }
  return { items, total: money - rest };
}

/** The hour of a purchase. Today's are early, so that there are some. */
const hourOf = (date: string, random: ReturnType<typeof seededRandom>) =>
  date < day() ? random.between(10, 20) : '08';

/** The purchases of all members in fourteen months. */
function makePurchases({ guides, members, goods }: World): Purchase[] {
  const random = seededRandom('purchases');
  const quiet = new Map(members.map(({ id }) => [id, day(-quietDays(id), '')]));
  const days = Array.from({ length: 431 }, (_, index) => day(index - 430));
  return guides.flatMap(({ id: guide_id, shop_id }) => {
    const own = members.filter((member) => member.guide_id === guide_id);
    return days.flatMap((dashed) => {
      const date = plainDate(dashed);
      const present = own.filter(({ id, joined }) => joined <= dashed && date <= quiet.get(id)!);
      const buyers = new Set<Member>();
      for (let orders = random.between(0, 3); orders > 0 && present.length; orders--) {
        buyers.add(random.pick(present));
      }
      return [...buyers].flatMap(({ id: member_id }, index): Purchase[] => {
        const { items, total } = basket(random.between(80, 420) * 100, goods, random);
        if (!items.length) return [];
        const time = `${dashed} ${hourOf(dashed, random)}:${random.between(10, 59)}:00`;
        const order_no = `${date}${guide_id}${100 + index}`;
        return [{ member_id, shop_id, guide_id, order_no, time, items, total }];
      });
    });
  });
}

/** Regular purchases of milk powder. Most members buy one brand again and again. */
function makeCanPurchases({ members, goods }: World): Purchase[] {
  // The first brands sell best.
  const cans = goods.filter(({ category }) => category === '奶粉').slice(0, 6);
  const dates = Array.from({ length: 1000 }, (_, ago) => day(-ago));
  return members.flatMap(({ id, joined, shop_id, guide_id }) => {
    const random = seededRandom(`formula ${id}`);
    const brand = random.pick(cans);
    const made: Purchase[] = [];
    const since = addDays(joined, 90);
    const quiet = quietDays(id);
    for (let ago = random.between(0, 12); dates[ago]! > since; ago += random.between(8, 18)) {
      const quantity = random.between(1, 3);
      const time = `${dates[ago]} ${hourOf(dates[ago]!, random)}:${random.between(10, 59)}:${random.between(10, 59)}`;
      if (ago < quiet) continue;
      made.push({
        member_id: id,
        shop_id,
        guide_id,
        order_no: `${plainDate(dates[ago])}${guide_id}${200 + (id % 700)}`,
        time,
        items: [{ goods: brand, quantity }],
        total: brand.price * quantity,
      });
    }
    return made;
  });
}

/** The purchases of each member, newest first. */
function purchasesIn(world: World) {
  const ofMember = new Map<number, Purchase[]>();
  const all = [...makePurchases(world), ...makeCanPurchases(world)];
  for (const purchase of all.sort((one, other) => (one.time < other.time ? 1 : -1))) {
    const own = ofMember.get(purchase.member_id);
    if (own) own.push(purchase);
    else ofMember.set(purchase.member_id, [purchase]);
  }
  return ofMember;
}

/** Keeps the last purchases, because they take long to create, and most back-ends start with the same data. */
let made = { from: '', purchases: new Map<number, Purchase[]>() };

/** The purchases of the members, by member. */
const purchases = (db: Db) =>
  db.table('purchases', (world) => {
    const members = world.members.map(({ id, joined, shop_id, guide_id }) => [
      id,
      joined,
      shop_id,
      guide_id,
    ]);
    const from = JSON.stringify([day(), members, world.guides, world.goods]);
    if (from !== made.from) made = { from, purchases: purchasesIn(structuredClone(world)) };
    return new Map(made.purchases);
  });

export const allPurchases = (db: Db): Purchase[] => [...purchases(db).values()].flat();
export const purchasesOf = (db: Db, { id }: Member): Purchase[] => purchases(db).get(id) ?? [];

/** Moves the purchases of one member to another. */
export function givePurchases(db: Db, from: number, to: number) {
  const all = purchases(db);
  const both = [...(all.get(to) ?? []), ...(all.get(from) ?? [])];
  all.delete(from);
  all.set(
    to,
    both
      .map((purchase) => ({ ...purchase, member_id: to }))
      .sort((one, other) => other.order_no.localeCompare(one.order_no)),
  );
}

/** The number of a member in requests that read. Requests that save use another id. */
export const memberNo = ({ id }: Pick<Member, 'id'>) => String(id);
export const platformId = ({ id }: Member) => id + 40000;

export const memberByNo = (db: Db, no?: string) =>
  db.world.members.find((member) => memberNo(member) === no) ?? refuse(404, '会员不存在');

/** The members of the signed-in user: a guide's own, those of a manager's shop, or all. */
export function ownMembers({ user, db }: Call): Member[] {
  const { id, shop_id } = user.staff;
  if (user.role === 'shopping_consultant') {
    return db.world.members.filter(({ guide_id }) => guide_id === id);
  }
  const isAll = user.role !== 'region_shopowner';
  return db.world.members.filter((member) => isAll || member.shop_id === shop_id);
}

const ORDERS_TO_STAY = 3;

/** The position of a member in the guides' member structure, as codes. */
export function standingOf(db: Db, member: Member) {
  const bought = purchasesOf(db, member);
  const last = bought[0]?.time.slice(0, 10);
  const spent = bought.reduce((sum, { total }) => sum + total, 0);
  const isNew = member.joined >= day(-90) && bought.length < ORDERS_TO_STAY;
  const buys = (category: string) =>
    bought.some(({ items }) => items.some(({ goods }) => goods.category === category));
  const deadline = addDays(member.joined, 90);
  const marks: Record<string, boolean> = {
    HYJG_QZKS: !last,
    HYJG_XKRS: !!last && isNew,
    HYJG_HYSK: !!last && !isNew && last >= day(-60),
    HYJG_YLSK: !!last && !isNew && last < day(-60) && last >= day(-90),
    HYJG_CSKS: !!last && !isNew && last < day(-90),
    XKSH_JJDC: isNew && bought.length === ORDERS_TO_STAY - 1,
    XKSH_NTWG: isNew && (last ?? '') < day(-10),
    XKSH_NTGQ: isNew && deadline <= day(10),
    SKJY_GJZ: spent >= 800000,
    SKJY_NFK: buys('奶粉'),
    SKJY_NBK: buys('纸尿裤'),
    MLS2_MN: !!last && isNew && member.joined >= day(-30),
    MLS3_MN: (bought.at(-ORDERS_TO_STAY)?.time ?? '') >= day(-30),
    MLS4_MN: !!last && last < day(-60) && last >= day(-90),
    PLUS_MN: member.level === '金卡会员',
    YQHY_MN: member.baby.birthday > day(),
  };
  return {
    bought,
    last,
    spent,
    marks,
    /** For a new member: the missing orders and the deadline to become a regular one. */
    maturity: isNew ? { orders: ORDERS_TO_STAY - bought.length, deadline } : null,
  };
}
