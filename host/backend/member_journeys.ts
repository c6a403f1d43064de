import type {
  JourneyPolicy,
  JourneyStation,
  RewardSummary,
} from '#apps/roles/guide/journeys/journey_records.ts';
import { type Call, checkOrg, type Db, refuse } from './area.ts';
import { sum, sumOf, twoDecimals } from './arithmetic.ts';
import { addDays, type DateFilter, day, inPeriod, month } from './dates.ts';
import { profileOf } from './member_profiles.ts';
import { memberNo, ownMembers, type Purchase, purchasesOf } from './members.ts';
import { seededRandom } from './random.ts';
import type { Member } from './world.ts';

interface Station extends Omit<JourneyStation, 'qty' | 'member_prizes'> {
  qty: number;
  /** Presents have a `name`, coupons a `prize_name`. */
  member_prizes: { name?: string; prize_name?: string }[];
}

interface Journey extends Required<Omit<JourneyPolicy, 'share_params' | 'products' | 'phases'>> {
  phases: Station[];
  label: string;
  brand: string;
  startedDaysAgo: number;
}

const gift = (...names: string[]) => names.map((name) => ({ name }));

export const sampleJourneys: Journey[] = [
  {
    activity_code: 'HB-ANDUO',
    label: '安朵成长旅程',
    brand: '安朵',
    startedDaysAgo: 75,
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
    startedDaysAgo: 16,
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

/**
 * The guide's reward when a member reaches a station in a round. `guide_prize` names the rounds that bring a reward: 0
 * stands for all. In a list of rounds, `amount1` is the reward for the first one. Rounds without such an amount bring
 * `amount`.
 */
function prizeOf({ guide_prize }: Station, round: number): number {
  if (!guide_prize) return 0;
  const { round: rounds, amount = 0, amounts } = guide_prize;
  if (!Array.isArray(rounds)) return rounds === 0 || rounds === round ? amount : 0;
  const position = rounds.indexOf(round) + 1;
  return position ? amounts?.[`amount${position}`] || amount : 0;
}

/**
 * The n-th station that a member reaches, and the cans needed since the start of the journey. After the last station a
 * new round starts with the first one.
 */
function stationAt({ phases }: Journey, n: number) {
  const round = Math.ceil(n / phases.length);
  const position = n - (round - 1) * phases.length;
  const station = phases[position - 1]!;
  const cans = (round - 1) * phases.at(-1)!.qty + station.qty;
  return { round, position, station, cans, prize: prizeOf(station, round) };
}

/** The number of stations that a member has reached with a number of cans. */
function stationsReached(journey: Journey, cans: number): number {
  let count = 0;
  while (stationAt(journey, count + 1).cans <= cans) count++;
  return count;
}

/** A purchase on a journey, or the return of one. */
interface Step {
  member: Member;
  purchase: Purchase;
  time: string;
  /** Number of cans. Negative for a return. */
  qty: number;
  /** The guide's rewards for the stations that were reached. Negative if a return takes them back. */
  rewards: { round: number; position: number; amount: number }[];
}

/** Number of cans of the journey's brand in a purchase. */
const cansIn = ({ items }: Purchase, { brand }: Journey) =>
  sumOf(
    items.filter(({ goods }) => goods.category === '奶粉' && goods.brand === brand),
    ({ quantity }) => quantity,
  );

/** The member's purchases on a journey and the returns of some of them, oldest first. */
function purchasesAndReturns(db: Db, journey: Journey, member: Member) {
  const start = day(-journey.startedDaysAgo);
  return purchasesOf(db, member)
    .filter(({ time }) => time >= start)
    .flatMap((purchase) => {
      const qty = cansIn(purchase, journey);
      if (!qty) return [];
      const random = seededRandom(`refund ${member.id} ${qty}`);
      const returnDay = addDays(purchase.time.slice(0, 10), 1);
      const returnTime = `${returnDay} 08:${random.between(10, 59)}:12`;
      const isReturned = random.next() < 0.12 && returnDay <= day();
      return [
        { purchase, time: purchase.time, qty },
        ...(isReturned ? [{ purchase, time: returnTime, qty: -qty }] : []),
      ];
    })
    .sort((one, other) => one.time.localeCompare(other.time));
}

/** The member's steps on a journey, with the rewards that each of them brings the guide. */
function stepsOf({ db }: Call, journey: Journey, member: Member): Step[] {
  let cans = 0;
  return purchasesAndReturns(db, journey, member).map((step) => {
    const before = stationsReached(journey, cans);
    cans += step.qty;
    const after = stationsReached(journey, cans);
    const passedStations = Array.from({ length: Math.abs(after - before) }, (_, index) =>
      stationAt(journey, Math.min(before, after) + index + 1),
    );
    const rewards = passedStations
      .filter(({ prize }) => prize)
      .map(({ round, position, prize }) => ({
        round,
        position,
        amount: step.qty < 0 ? -prize : prize,
      }));
    return { ...step, member, rewards };
  });
}

const sumYuan = (amounts: number[]) => twoDecimals(sum(amounts));
export const rewardOf = ({ rewards }: Step) => sumYuan(rewards.map(({ amount }) => amount));
export const commissionOf = ({ qty }: Step, { guide_commission }: Journey) =>
  twoDecimals(qty * guide_commission);

const periods: Record<string, () => DateFilter> = {
  today: () => inPeriod(day()),
  yesterday: () => inPeriod(day(-1)),
  current_month: () => inPeriod(month()),
  prev_month: () => inPeriod(month(-1)),
};
export const inNamedPeriod = (name: string): DateFilter =>
  periods[name]?.() ?? refuse(400, '时间范围不正确');

/** Refuses a request for the journeys of another guide. */
export function checkGuide({ params, db, user }: Call) {
  checkOrg(params.org, db);
  const guide = db.world.staff.find(({ phone }) => phone === params.guide);
  // An unknown number is allowed: after a guide's number has changed, the app sends the old one until its next launch.
  if (guide && guide !== user.staff) refuse(403, '只能查看自己的旅程');
}

/** The journey in the path. */
export function requestedJourney(call: Call): Journey {
  checkGuide(call);
  const { journey: code } = call.params;
  return (
    sampleJourneys.find(({ activity_code }) => activity_code === code) ??
    refuse(404, '旅程活动不存在')
  );
}

/** The guide's members on a journey, with their steps. */
export const travellersOn = (journey: Journey, call: Call) =>
  ownMembers(call)
    .map((member) => ({ member, steps: stepsOf(call, journey, member) }))
    .filter(({ steps }) => steps.length > 0);

/** For each period: the guide's rewards on a journey, and the number of members who started it. */
export const summariesOf = (journey: Journey, members: { steps: Step[] }[]): RewardSummary[] =>
  Object.keys(periods).map((period) => {
    const covers = inNamedPeriod(period);
    const steps = members.flatMap((member) => member.steps).filter(({ time }) => covers(time));
    const stationRewards = sumYuan(steps.map(rewardOf));
    const commissions = sumYuan(steps.map((step) => commissionOf(step, journey)));
    return {
      period,
      reward_amount: sumYuan([stationRewards, commissions]),
      journey_member_count: members.filter(({ steps: [first] }) => covers(first!.time)).length,
      journey_reward_amount: stationRewards,
      sales_reward_amount: commissions,
    };
  });

/** How far a member has come on a journey, and the next station. */
function progressOf({ db }: Call, journey: Journey, steps: Step[]) {
  const cans = sumOf(steps, ({ qty }) => qty);
  const next = stationAt(journey, stationsReached(journey, cans) + 1);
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

export function memberWithJourneys(call: Call, member: Member) {
  const journeys = sampleJourneys.flatMap((journey) => {
    const steps = stepsOf(call, journey, member);
    return steps.length ? [progressOf(call, journey, steps)] : [];
  });
  return { ...profileOf(call.db, member), id: member.id, journeys };
}

/** The guide's members on the requested journey who match the filter. */
export function requestedMembers(call: Call, filter: Record<string, string> = {}): Member[] {
  const journey = requestedJourney(call);
  const { keywords = '', period, lack_n_to_arrive, lack_n_to_reward, latest_n_days } = filter;
  const covers = period ? inNamedPeriod(period) : () => true;
  return travellersOn(journey, call)
    .filter(({ member, steps }) => {
      const { lack_qty, guide_prize } = progressOf(call, journey, steps).next_station;
      const joined = steps[0]!.time;
      const matchesKeywords =
        memberNo(member) === keywords ||
        member.name.includes(keywords) ||
        member.phone.includes(keywords);
      return (
        matchesKeywords &&
        covers(joined) &&
        (!lack_n_to_arrive || lack_qty <= Number(lack_n_to_arrive)) &&
        (!lack_n_to_reward || (!!guide_prize && lack_qty <= Number(lack_n_to_reward))) &&
        (!latest_n_days || joined >= day(1 - Number(latest_n_days)))
      );
    })
    .map(({ member }) => member);
}
