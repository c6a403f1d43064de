import type {
  JourneyPolicy,
  JourneyStation,
  RewardSummary,
} from '#apps/roles/guide/journeys/journey_records.ts';
import { type Call, checkOrg, refuse } from './area.ts';
import { addDays, day, month } from './dates.ts';
import { profileOf } from './member_profiles.ts';
import { memberNo, ownMembers, type Purchase, purchasesOf } from './members.ts';
import { seededRandom } from './random.ts';
import type { Member } from './world.ts';

interface Station extends Omit<JourneyStation, 'qty' | 'member_prizes'> {
  qty: number;
  member_prizes: { name?: string; prize_name?: string }[];
}

interface Journey extends Required<Omit<JourneyPolicy, 'share_params' | 'products' | 'phases'>> {
  phases: Station[];
  label: string;
  brand: string;
  /** Start of the journey, in days ago. */
  began: number;
}

const gift = (...names: string[]) => names.map((name) => ({ name }));

export const all: Journey[] = [
  {
    activity_code: 'HB-ANDUO',
    label: '安朵成长旅程',
    brand: '安朵',
    began: 75,
    member_price: 258,
    guide_commission: 5,
    phases: [
      {
        label: '启程站',
        qty: 3,
        guide_prize: { round: [1, 2], amount: 10, amounts: { amount1: 20 } },
        member_prizes: gift('安朵宝宝湿巾 2 包'),
      },
      {
        label: '陪伴站',
        qty: 6,
        guide_prize: { round: 1, amount: 30 },
        member_prizes: gift('安朵高铁米粉 1 盒', '宝宝餐具 1 套'),
      },
      {
        label: '成长站',
        qty: 12,
        guide_prize: { round: 0, amount: 60 },
        member_prizes: gift('安朵奶粉 1 听'),
      },
    ],
  },
  {
    activity_code: 'HB-CHENYA',
    label: '晨芽安心旅程',
    brand: '晨芽',
    began: 16,
    member_price: 268,
    guide_commission: 4.5,
    phases: [
      { label: '安心站', qty: 2, member_prizes: gift('晨芽洗护旅行装 1 份') },
      {
        label: '相伴站',
        qty: 6,
        guide_prize: { round: 0, amount: 25.5 },
        member_prizes: [{ prize_name: '满 100 减 30 优惠券' }],
      },
    ],
  },
];

/** The guide's reward for a station in the n-th round of a member. */
function prizeOf({ guide_prize }: Station, round: number): number {
  const { round: rounds, amount = 0, amounts } = guide_prize ?? {};
  if (!Array.isArray(rounds)) return !rounds || rounds === round ? amount : 0;
  const place = rounds.indexOf(round) + 1;
  return place ? amounts?.[`amount${place}`] || amount : 0;
}

/** The n-th station since the member joined. */
function stationAt({ phases }: Journey, count: number) {
  const round = Math.ceil(count / phases.length);
  const position = count - (round - 1) * phases.length;
  const station = phases[position - 1]!;
  const cans = (round - 1) * phases.at(-1)!.qty + station.qty;
  return { round, position, station, cans, prize: prizeOf(station, round) };
}

/** The number of stations reached with a number of cans. */
function reached(journey: Journey, cans: number): number {
  let count = 0;
  while (stationAt(journey, count + 1).cans <= cans) count++;
  return count;
}

interface Step {
  member: Member;
  purchase: Purchase;
  time: string;
  /** Number of cans. Negative for a return. */
  qty: number;
  rewards: { round: number; position: number; amount: number }[];
}

const cansIn = ({ items }: Purchase, { brand }: Journey) =>
  items
    .filter(({ goods }) => goods.category === '奶粉' && goods.brand === brand)
    .reduce((sum, { quantity }) => sum + quantity, 0);

/** The member's purchases and returns on a journey, oldest first. */
function stepsOf({ db }: Call, journey: Journey, member: Member): Step[] {
  const start = day(-journey.began);
  const moves = purchasesOf(db, member)
    .filter((purchase) => purchase.time >= start && cansIn(purchase, journey))
    .flatMap((purchase) => {
      const qty = cansIn(purchase, journey);
      const random = seededRandom(`refund ${member.id} ${purchase.items[0]!.quantity} ${qty}`);
      const returned = `${addDays(purchase.time.slice(0, 10), 1)} 08:${random.between(10, 59)}:12`;
      const isReturned = random.next() < 0.12 && returned <= `${day()} 24`;
      return [
        { purchase, time: purchase.time, qty },
        ...(isReturned ? [{ purchase, time: returned, qty: -qty }] : []),
      ];
    })
    .sort((one, other) => one.time.localeCompare(other.time));
  let cans = 0;
  return moves.map((move) => {
    const before = reached(journey, cans);
    cans += move.qty;
    const after = reached(journey, cans);
    const [from, to] = [Math.min(before, after), Math.max(before, after)];
    const rewards = Array.from({ length: to - from }, (_, index) => {
      const { round, position, prize } = stationAt(journey, from + index + 1);
      return { round, position, amount: move.qty < 0 ? -prize : prize };
    }).filter(({ amount }) => amount);
    return { ...move, member, rewards };
  });
}

const sum = (amounts: number[]) =>
  amounts.reduce((fen, amount) => fen + Math.round(amount * 100), 0) / 100;
export const rewardOf = ({ rewards }: Step) => sum(rewards.map(({ amount }) => amount));
export const commissionOf = ({ qty }: Step, { guide_commission }: Journey) =>
  sum([qty * guide_commission]);

const startOf: Record<string, () => string> = {
  today: () => day(),
  yesterday: () => day(-1),
  current_month: () => month(0, '-'),
  prev_month: () => month(-1, '-'),
};
export const isIn = (period: string) => {
  const start = startOf[period]?.() ?? refuse(400, '时间范围不正确');
  return (time: string) => time.startsWith(start);
};

/** The guide's members, by journey. */
export function asked(call: Call) {
  const { org, guide, journey: code } = call.params;
  checkOrg(org, call.db);
  // After a change of the phone number, the sign-in has the old number until the next launch.
  const named = call.db.world.staff.find(({ phone }) => phone === guide) ?? call.user.staff;
  if (named !== call.user.staff) refuse(403, '只能查看自己的旅程');
  const journey = all.find(({ activity_code }) => activity_code === code);
  if (code && !journey) refuse(404, '旅程活动不存在');
  const travellers = (one: Journey) =>
    ownMembers(call)
      .map((member) => ({ member, steps: stepsOf(call, one, member) }))
      .filter(({ steps }) => steps.length > 0);
  return { journey: journey!, travellers };
}

export const summariesOf = (journey: Journey, members: { steps: Step[] }[]): RewardSummary[] =>
  Object.keys(startOf).map((period) => {
    const covers = isIn(period);
    const steps = members.flatMap((member) => member.steps).filter(({ time }) => covers(time));
    const station = sum(steps.map(rewardOf));
    const sales = sum(steps.map((step) => commissionOf(step, journey)));
    return {
      period,
      reward_amount: sum([station, sales]),
      journey_member_count: members.filter(({ steps: [first] }) => covers(first!.time)).length,
      journey_reward_amount: station,
      sales_reward_amount: sales,
    };
  });

function progressOf({ db }: Call, journey: Journey, steps: Step[]) {
  const cans = steps.reduce((total, { qty }) => total + qty, 0);
  const next = stationAt(journey, reached(journey, cans) + 1);
  const { guide_id } = steps[0]!.member;
  const guide = db.world.staff.find(({ id }) => id === guide_id)!;
  return {
    retailer_activity: { label: journey.label },
    round: next.round,
    activity_code: journey.activity_code,
    first_buy_at: steps[0]!.time,
    total_qty: cans - (next.round - 1) * journey.phases.at(-1)!.qty,
    next_station: {
      position: next.position,
      lack_qty: next.cans - cans,
      guide_prize: next.prize,
      member_prizes: next.station.member_prizes,
    },
    service_guide: { user_no: guide.no, name: guide.name },
  };
}

export function memberOn(call: Call, member: Member) {
  const { tl_id, member_no, name, avatar, phone, sex, birthday, brands, remark, tags } = profileOf(
    call.db,
    member,
  );
  const journeys = all.flatMap((journey) => {
    const steps = stepsOf(call, journey, member);
    return steps.length ? [progressOf(call, journey, steps)] : [];
  });
  return {
    id: member.id,
    ...{ tl_id, member_no, name, avatar, phone, sex, birthday, brands, remark, tags, journeys },
  };
}

export const newest = (one: { order_time: string }, other: { order_time: string }) =>
  other.order_time.localeCompare(one.order_time);

/** The members on a journey, filtered by the query. */
export function membersOf(call: Call, query: Record<string, string> = {}): Member[] {
  const { journey, travellers } = asked(call);
  const { keywords = '', period, lack_n_to_arrive, lack_n_to_reward, latest_n_days } = query;
  const covers = period ? isIn(period) : () => true;
  return travellers(journey)
    .filter(({ member, steps }) => {
      const { lack_qty, guide_prize } = progressOf(call, journey, steps).next_station;
      const joined = steps[0]!.time;
      return (
        (memberNo(member) === keywords ||
          member.name.includes(keywords) ||
          member.phone.includes(keywords)) &&
        covers(joined) &&
        (!lack_n_to_arrive || lack_qty <= Number(lack_n_to_arrive)) &&
        (!lack_n_to_reward || (!!guide_prize && lack_qty <= Number(lack_n_to_reward))) &&
        (!latest_n_days || joined >= day(1 - Number(latest_n_days)))
      );
    })
    .map(({ member }) => member);
}
