import type { Db } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { addDays, day } from './dates.ts';
import { type Purchase, purchasesOf } from './members.ts';
import { type Random, seededRandom } from './random.ts';
import type { Goods, Member } from './world.ts';

/** A term that can be bought. */
interface PlusPlan {
  id: number;
  /** Duration in months. */
  deadline: number;
  /** Fees are in fen. */
  open_fee: number;
  original_fee: number;
}
export const plusPackages: { id: number; name: string; buy_plans: PlusPlan[] }[] = [
  {
    id: 31,
    name: '禾贝PLUS',
    buy_plans: [
      { id: 311, deadline: 12, open_fee: 19900, original_fee: 29900 },
      { id: 312, deadline: 24, open_fee: 34900, original_fee: 59800 },
    ],
  },
  {
    id: 32,
    name: '孕期PLUS',
    buy_plans: [{ id: 321, deadline: 6, open_fee: 9900, original_fee: 12950 }],
  },
];

/** A term that was bought. A member who renews PLUS has several. */
interface PlusTerm {
  from: string;
  to: string;
  package: string;
  /** In fen. */
  paid: number;
  shop_id: number;
  /** Name of the person who recommended PLUS. */
  referee: string;
}

interface PlusCoupon {
  id: string;
  kind: '优惠券' | '兑换券';
  name: string;
  /** In fen. */
  money: number;
  sent: string;
  /** Undefined for unused coupons. */
  used?: { time: string; order_no: string };
}

/** What a member has received through PLUS. Amounts of money are in fen. */
export interface PlusBenefits {
  coupons: PlusCoupon[];
  /** Ten beans are worth one yuan. Spent ones are negative. */
  beans: { id: string; amount: number; order_no: string; time: string }[];
  /** The member's rewards for recommending PLUS to friends. */
  cashbacks: { price: number; failed: boolean; shop_id: number; time: string }[];
  /** Group purchases made through the member. */
  groups: {
    order_no: string;
    friend: Member;
    goods: Goods;
    time: string;
    reward: number;
    level?: 1 | 2;
    /** Whether the member has withdrawn the reward. */
    withdrawn: boolean;
  }[];
  /** Goods bought at special prices. `saved` is the total saving. */
  specials: {
    order_no: string;
    shop_id: number;
    time: string;
    goods: Goods;
    quantity: number;
    saved: number;
  }[];
}

export interface PlusCard {
  id: number;
  member: Member;
  /** The member's level after PLUS has ended. */
  back_level: string;
  terms: PlusTerm[];
  benefits: PlusBenefits;
}

const couponNames = {
  优惠券: ['奶粉券', '洗护券', '辅食券'],
  兑换券: ['洗澡兑换券', '理发兑换券'],
};

/** Creates the coupons that a member gets when PLUS begins. Some have been used for the given purchases. */
const createCoupons = (member: Member, since: string, bought: Purchase[], random: Random) =>
  (['优惠券', '兑换券'] as const).flatMap((kind) =>
    Array.from({ length: random.between(2, kind === '优惠券' ? 9 : 4) }, (_, index): PlusCoupon => {
      const order = bought[index * 2];
      return {
        id: `${member.id}${kind === '优惠券' ? 1 : 2}${index}`,
        kind,
        name: random.pick(couponNames[kind]),
        money: kind === '优惠券' ? random.pick([500, 1000, 1550, 3000]) : 0,
        sent: `${since} 10:12:00`,
        used:
          order && random.next() < 0.6 ? { time: order.time, order_no: order.order_no } : undefined,
      };
    }),
  );

/** Lets each purchase bring beans, or spend some. Purchases and beans are in order, newest first. */
function createBeans(bought: Purchase[], random: Random) {
  let balance = 0;
  const oldestFirst = bought.toReversed().map(({ order_no, time, total }, index) => {
    const isSpending = index % 4 === 3 && balance > 20;
    const amount = isSpending
      ? -random.between(10, balance)
      : Math.max(1, Math.round(total / 2000));
    balance += amount;
    return { id: `${order_no}${index}`, amount, order_no, time };
  });
  return oldestFirst.reverse();
}

/** Creates the benefits of a member from one date until the day before another. */
function benefitsOf(db: Db, member: Member, since: string, until = '9999'): PlusBenefits {
  const random = seededRandom(`plus ${member.id}`);
  const isCovered = ({ time }: Purchase) => since <= time && time < until;
  const bought = purchasesOf(db, member).filter(isCovered);
  const coupons = createCoupons(member, since, bought, random);
  const beans = createBeans(bought, random);
  // The other members of the same guide serve as friends.
  const friends = db.world.members.filter(
    ({ id, guide_id }) => guide_id === member.guide_id && id !== member.id,
  );
  const cashbacks = friends.slice(0, random.between(0, 4)).map(({ shop_id }, index) => ({
    price: 1990,
    failed: index === 2,
    shop_id,
    time: `${since} 1${index}:30:00`,
  }));
  const groups = friends.slice(4, 4 + random.between(0, 6)).flatMap((friend, index) => {
    const order = purchasesOf(db, friend).find(isCovered);
    if (!order) return [];
    const level = random.pick([1, 2, undefined] as const);
    const { goods } = order.items[0]!;
    const reward = random.pick([300, 550, 1250]);
    const { order_no, time } = order;
    return [{ order_no, friend, goods, time, reward, level, withdrawn: index % 2 === 0 }];
  });
  const specials = bought
    .filter((_, index) => index % 3 === 0)
    .map(({ order_no, shop_id, time, items }) => {
      const { goods, quantity } = items[0]!;
      const saved = Math.round(goods.price * 0.08) * quantity;
      return { order_no, shop_id, time, goods, quantity, saved };
    });
  return { coupons, beans, cashbacks, groups, specials };
}

/** Whether a member has PLUS. These are the gold members. */
const hasPlus = ({ level }: Member) => level === '金卡会员';

/** The day on which a term ends. If it is renewed, the next one starts on the same day. */
export const termEnd = (date: string, months: number) => addDays(date, Math.round(months * 30.44));

/** The members with PLUS. */
export const plusCards = (db: Db) =>
  db.table('plus_cards', (world) =>
    world.members.filter(hasPlus).map((member): PlusCard => {
      const random = seededRandom(`card ${member.id}`);
      const guide = world.staff.find(({ id }) => id === member.guide_id)!;
      // Nobody has PLUS before they join.
      const from = [day(-random.between(3, 330)), member.joined].sort().at(-1)!;
      const to = termEnd(from, 12);
      const purchase = { package: '禾贝PLUS', shop_id: member.shop_id, referee: guide.name };
      const terms = [{ ...purchase, from, to, paid: 19900 }];
      // Some members have already renewed PLUS.
      if (member.id % 6 === 0) {
        terms.push({ ...purchase, from: to, to: termEnd(to, 12), paid: 17900 });
      }
      const benefits = benefitsOf(db, member, from);
      return { id: 60000 + member.id, member, back_level: '银卡会员', terms, benefits };
    }),
  );

/** Opens PLUS for a member, or adds a term after the current one. */
export function openPlus(
  db: Db,
  member: Member,
  plan: PlusPlan,
  purchase: Pick<PlusTerm, 'package' | 'paid' | 'shop_id' | 'referee'>,
): PlusCard {
  const cards = plusCards(db);
  let card = cards.find((one) => one.member === member);
  if (!card) {
    // On the first day no friend has followed a recommendation yet.
    const benefits = { ...benefitsOf(db, member, day()), cashbacks: [], groups: [] };
    card = { id: 60000 + member.id, member, back_level: member.level, terms: [], benefits };
    cards.unshift(card);
  }
  const from = card.terms.at(-1)?.to ?? day();
  card.terms.push({ ...purchase, from, to: termEnd(from, plan.deadline) });
  member.level = '金卡会员';
  return card;
}

interface PlusRefund {
  /** The amount typed by the clerk, in yuan. */
  total: string;
  type: string;
  other_type?: string | null;
  desc?: string | null;
  image?: string | null;
  time: string;
}
export interface Unsubscription {
  id: number;
  member: Member;
  term: PlusTerm;
  benefits: PlusBenefits;
  state: 'success' | 'failed' | 'executing' | 'init';
  /** Name of the clerk who cancelled PLUS. */
  op: string;
  refund: PlusRefund;
}

/** The cancellations, newest first. Some of these members have bought PLUS again since. */
export const unsubscriptions = (db: Db) =>
  db.table('plus_unsubscriptions', (world) =>
    world.members
      .filter((member) => member.id % 13 === 0)
      .map((member, index): Unsubscription => {
        const random = seededRandom(`unsubscribed ${member.id}`);
        const refundDate = day(-3 - index * 4);
        const from = addDays(refundDate, -random.between(20, 340));
        const guide = world.staff.find(({ id }) => id === member.guide_id)!;
        return {
          id: 80900 - index,
          member,
          term: {
            from,
            to: termEnd(from, 12),
            package: '禾贝PLUS',
            paid: 19900,
            shop_id: member.shop_id,
            referee: guide.name,
          },
          benefits: benefitsOf(db, member, from, refundDate),
          state: (['success', 'success', 'success', 'executing', 'failed'] as const)[index % 5]!,
          op: world.staff[0]!.name,
          refund: {
            total: String(random.between(20, 199)),
            type: (['inappropriate', 'useless', 'other'] as const)[index % 3]!,
            other_type: index % 3 === 2 ? '搬家了，附近没有门店' : null,
            desc: index % 2 ? '已原路退回微信' : null,
            image: index % 4 ? `sheet-小票${index}` : null,
            time: `${refundDate} 15:${random.between(10, 59)}:20`,
          },
        };
      }),
  );

/** Keeps the used benefits. Unused coupons, unspent beans and rewards not withdrawn are lost with a cancelled term. */
function usedBenefits({ coupons, beans, groups, ...others }: PlusBenefits): PlusBenefits {
  // Members spend their oldest beans first, so the unspent ones are those of the newest records.
  let unspent = sumOf(beans, ({ amount }) => amount);
  return {
    ...others,
    coupons: coupons.filter(({ used }) => used),
    beans: beans.flatMap((record) => {
      const lost = Math.min(unspent, Math.max(0, record.amount));
      unspent -= lost;
      return lost === record.amount ? [] : [{ ...record, amount: record.amount - lost }];
    }),
    groups: groups.filter(({ withdrawn }) => withdrawn),
  };
}

/** Cancels the term that was bought last. The member keeps PLUS while another term is left. */
export function cancelPlus(db: Db, card: PlusCard, op: string, refund: PlusRefund): Unsubscription {
  const all = unsubscriptions(db);
  const term = card.terms.pop()!;
  const { member, benefits } = card;
  const id = Math.max(80900, ...all.map((one) => one.id)) + 1;
  const created: Unsubscription = { id, member, term, benefits, state: 'success', op, refund };
  all.unshift(created);
  card.benefits = usedBenefits(benefits);
  if (!card.terms.length) {
    const cards = plusCards(db);
    cards.splice(cards.indexOf(card), 1);
    member.level = card.back_level;
  }
  return created;
}

/** Finds the order behind a special price or a group purchase. */
export function plusOrder(db: Db, orderNo?: string) {
  for (const { member, benefits } of [...plusCards(db), ...unsubscriptions(db)]) {
    const isOwnOrder = benefits.specials.some(({ order_no }) => order_no === orderNo);
    const group = benefits.groups.find(({ order_no }) => order_no === orderNo);
    const buyer = isOwnOrder ? member : group?.friend;
    if (buyer) return purchasesOf(db, buyer).find(({ order_no }) => order_no === orderNo);
  }
  return undefined;
}
