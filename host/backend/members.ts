import type { Call, Db } from './area.ts';
import { refuse } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { addDays, day, newestFirst, plainDate } from './dates.ts';
import { type Random, seededRandom } from './random.ts';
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

/**
 * Days since a member stopped buying. Of all members 8% have never bought anything, 12% have stopped long ago, 12% have
 * stopped lately, and the others still buy.
 */
function daysWithoutPurchase(id: number): number {
  const random = seededRandom(`habits ${id}`);
  const kind = random.next();
  if (kind < 0.08) return 4000;
  if (kind < 0.2) return random.between(91, 300);
  if (kind < 0.32) return random.between(61, 90);
  return 0;
}

/** Picks goods that cost at most the budget. */
function pickGoods(budget: number, goods: Goods[], random: Random) {
  const items: Purchase['items'] = [];
  let unspent = budget;
  for (let tries = 0; tries < 6; tries++) {
    const one = random.pick(goods);
    const quantity = Math.min(random.between(1, 3), Math.floor(unspent / one.price));
    if (quantity < 1 || items.some((item) => item.goods === one)) continue;
    items.push({ goods: one, quantity });
    unspent -= one.price * quantity;
  }
  return { items, total: budget - unspent };
}

/** The hour of a purchase. Purchases of today are made at eight, so that a morning has sales too. */
const hourOf = (date: string, random: Random) => (date < day() ? random.between(10, 20) : '08');

/** Purchases of different goods, in fourteen months. */
function makeMixedPurchases({ guides, members, goods }: World): Purchase[] {
  const random = seededRandom('purchases');
  const lastPurchaseDates = new Map(members.map(({ id }) => [id, day(-daysWithoutPurchase(id))]));
  const dates = Array.from({ length: 431 }, (_, index) => day(index - 430));
  return guides.flatMap(({ id: guide_id, shop_id }) => {
    const membersOfGuide = members.filter((member) => member.guide_id === guide_id);
    return dates.flatMap((date) => {
      const customers = membersOfGuide.filter(
        ({ id, joined }) => joined <= date && date <= lastPurchaseDates.get(id)!,
      );
      const buyers = new Set<Member>();
      for (let orders = random.between(0, 3); orders > 0 && customers.length; orders--) {
        buyers.add(random.pick(customers));
      }
      return [...buyers].flatMap(({ id: member_id }, index): Purchase[] => {
        const { items, total } = pickGoods(random.between(80, 420) * 100, goods, random);
        if (!items.length) return [];
        const time = `${date} ${hourOf(date, random)}:${random.between(10, 59)}:00`;
        const order_no = `${plainDate(date)}${guide_id}${100 + index}`;
        return [{ member_id, shop_id, guide_id, order_no, time, items, total }];
      });
    });
  });
}

/** Regular purchases of milk powder. Each member buys one kind again and again. */
function makeMilkPurchases({ members, goods }: World): Purchase[] {
  // Leaves out the last brands, so that the first ones sell best.
  const milkPowders = goods.filter(({ category }) => category === '奶粉').slice(0, 6);
  const dates = Array.from({ length: 1000 }, (_, ago) => day(-ago));
  return members.flatMap(({ id, joined, shop_id, guide_id }) => {
    const random = seededRandom(`formula ${id}`);
    const milkPowder = random.pick(milkPowders);
    const purchases: Purchase[] = [];
    const start = addDays(joined, 90);
    const daysWithout = daysWithoutPurchase(id);
    for (let ago = random.between(0, 12); dates[ago]! > start; ago += random.between(8, 18)) {
      const date = dates[ago]!;
      const quantity = random.between(1, 3);
      const time = `${date} ${hourOf(date, random)}:${random.between(10, 59)}:${random.between(10, 59)}`;
      if (ago < daysWithout) continue;
      purchases.push({
        member_id: id,
        shop_id,
        guide_id,
        order_no: `${plainDate(date)}${guide_id}${200 + (id % 700)}`,
        time,
        items: [{ goods: milkPowder, quantity }],
        total: milkPowder.price * quantity,
      });
    }
    return purchases;
  });
}

type PurchasesByMember = Map<number, Purchase[]>;

/** Creates the purchases of each member, newest first. */
function createPurchases(world: World): PurchasesByMember {
  const byMember: PurchasesByMember = new Map();
  const all = [...makeMixedPurchases(world), ...makeMilkPurchases(world)];
  for (const purchase of all.sort((one, other) => (one.time < other.time ? 1 : -1))) {
    const own = byMember.get(purchase.member_id);
    if (own) own.push(purchase);
    else byMember.set(purchase.member_id, [purchase]);
  }
  return byMember;
}

/** The result of `createPurchases`, which takes long. Most back-ends start with the same data, and share it. */
let cache = { key: '', purchases: new Map() as PurchasesByMember };

/** The purchases by the id of the member. */
const purchasesByMember = (db: Db) =>
  db.table('purchases', (world) => {
    const members = world.members.map(({ id, joined, shop_id, guide_id }) => [
      id,
      joined,
      shop_id,
      guide_id,
    ]);
    const key = JSON.stringify([day(), members, world.guides, world.goods]);
    // `structuredClone` and the new `Map` keep one back-end from changing the goods and purchases of the others.
    if (key !== cache.key) cache = { key, purchases: createPurchases(structuredClone(world)) };
    return new Map(cache.purchases);
  });

export const allPurchases = (db: Db): Purchase[] => [...purchasesByMember(db).values()].flat();
export const purchasesOf = (db: Db, { id }: Member): Purchase[] =>
  purchasesByMember(db).get(id) ?? [];

/** Moves the purchases of one member to another. */
export function movePurchases(db: Db, from: number, to: number) {
  const byMember = purchasesByMember(db);
  const moved = (byMember.get(from) ?? []).map((purchase) => ({ ...purchase, member_id: to }));
  byMember.delete(from);
  byMember.set(to, [...(byMember.get(to) ?? []), ...moved].sort(newestFirst('time')));
}

/** The number by which most requests name a member. Some use the `platformId` instead. */
export const memberNo = ({ id }: Pick<Member, 'id'>) => String(id);
export const platformId = ({ id }: Member) => id + 40000;

export const memberByNo = (db: Db, no?: string) =>
  db.world.members.find((member) => memberNo(member) === no) ?? refuse(404, '会员不存在');

/** The members of the signed-in user: a guide's own, those of a manager's shop, or all. */
export function ownMembers({ user, db }: Call): Member[] {
  const { members } = db.world;
  const { id, shop_id } = user.staff;
  if (user.role === 'shopping_consultant') return members.filter(({ guide_id }) => guide_id === id);
  if (user.role === 'region_shopowner') {
    return members.filter((member) => member.shop_id === shop_id);
  }
  return members;
}

/** With this number of orders a new member becomes a regular customer. */
const ORDERS_TO_MATURE = 3;

/** A member's purchases, and the marks by which guides find the member. */
export function standingOf(db: Db, member: Member) {
  const bought = purchasesOf(db, member);
  const last = bought[0]?.time.slice(0, 10);
  const spent = sumOf(bought, ({ total }) => total);
  const isNew = member.joined >= day(-90) && bought.length < ORDERS_TO_MATURE;
  const buys = (category: string) =>
    bought.some(({ items }) => items.some(({ goods }) => goods.category === category));
  const deadline = addDays(member.joined, 90);
  const regularSince = bought.at(-ORDERS_TO_MATURE)?.time ?? '';
  const marks: Record<string, boolean> = {
    // The member structure: no purchase yet, new, active, about to be lost, lost.
    HYJG_QZKS: !last,
    HYJG_XKRS: !!last && isNew,
    HYJG_HYSK: !!last && !isNew && last >= day(-60),
    HYJG_YLSK: !!last && !isNew && last < day(-60) && last >= day(-90),
    HYJG_CSKS: !!last && !isNew && last < day(-90),
    // New members: one order is missing, no purchase for ten days, ten days left.
    XKSH_JJDC: isNew && bought.length === ORDERS_TO_MATURE - 1,
    XKSH_NTWG: isNew && (last ?? '') < day(-10),
    XKSH_NTGQ: isNew && deadline <= day(10),
    // Members who spend much, who buy milk powder, and who buy nappies.
    SKJY_GJZ: spent >= 800000,
    SKJY_NFK: buys('奶粉'),
    SKJY_NBK: buys('纸尿裤'),
    // Members who have joined lately, have lately become regular customers, or are about to be lost.
    MLS2_MN: !!last && isNew && member.joined >= day(-30),
    MLS3_MN: regularSince >= day(-30),
    MLS4_MN: !!last && last < day(-60) && last >= day(-90),
    // Members with PLUS have the gold card.
    PLUS_MN: member.level === '金卡会员',
    // Pregnant members.
    YQHY_MN: member.baby.birthday > day(),
  };
  return {
    bought,
    /** Date of the last purchase. */
    last,
    /** The amount of all purchases, in fen. */
    spent,
    marks,
    /** The missing orders of a new member, and the deadline for them. */
    maturity: isNew ? { orders: ORDERS_TO_MATURE - bought.length, deadline } : null,
  };
}
