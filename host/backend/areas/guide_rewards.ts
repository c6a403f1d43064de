/*
 * Lists the orders of guides, the rewards these and new members bring, and a ranking of guides by
 * reward. Each kind of reward is a function from a call and a date filter to a list of rewards, so
 * the list of one kind and the ranking over all kinds share the same code. Amounts stay in fen
 * until the answer is built, where they are divided by 100.
 */
import type { Area, Call } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { type DateFilter, day, inPeriod, inRange, month, newestFirst } from '../dates.ts';
import { commissionOf, guideOrders } from '../guide_figures.ts';
import { membersCountedAs } from '../member_profiles.ts';
import { memberByNo, memberNo, type Purchase } from '../members.ts';
import { fileAddress } from '../pictures.ts';
import { shopById } from '../world.ts';

interface Reward {
  id: string;
  title: string;
  member_no: string;
  created_at: string;
  /** The amount in fen. */
  money: number;
}

/**
 * Whose rewards are listed depends on the user in the call, which the ranking makes use of.
 */
type ListRewards = (call: Call, covers: DateFilter) => Reward[];

/** Lists a reward for each order for which `moneyFor` gives an amount. */
const rewardsForOrders =
  (moneyFor: (order: Purchase) => number): ListRewards =>
  (call, covers) =>
    guideOrders(call, covers)
      .map((order) => {
        // An order is titled by its first item, so it needs at least one. With three items, the
        // name is followed by 等3种.
        const { order_no, items, member_id, time } = order;
        const name = items[0]!.goods.name;
        return {
          id: order_no,
          title: items.length > 1 ? `${name} 等${items.length}种` : name,
          member_no: memberNo({ id: member_id }),
          created_at: time,
          money: moneyFor(order),
        };
      })
      .filter(({ money }) => money > 0);

/**
 * The order of the keys matters: the first kind is the default of the awards request. For
 * `cycle_buy`, one item of milk powder needs a quantity above 1 to bring 300 fen. Two different
 * items of one can each give 0, and such orders drop out of the list.
 */
const rewardKinds: Record<string, ListRewards> = {
  commend_product: rewardsForOrders(commissionOf),
  // Each new member brings a flat 500 fen, or 5 yuan. The time of day is fixed, because `joined`
  // only supplies the date.
  new_customer: (call, covers) =>
    membersCountedAs(call, 'registed', covers)
      .map((member) => ({
        id: `N${member.id}`,
        title: `新会员 ${member.level}`,
        member_no: memberNo(member),
        created_at: `${member.joined} 10:00:00`,
        money: 500,
      }))
      .sort(newestFirst('created_at')),
  cycle_buy: rewardsForOrders(({ items }) =>
    items.some(({ goods, quantity }) => goods.category === '奶粉' && quantity > 1) ? 300 : 0,
  ),
};

/**
 * Adds up whole fen and divides once: 500 and 300 make 800, which is 8 yuan.
 */
const totalYuan = (rewards: Reward[]) => sumOf(rewards, ({ money }) => money) / 100;

/**
 * These are functions so that the dates are worked out at each request. Ready-made filters would
 * go stale once the day changes on a running server.
 */
const namedPeriods: Record<string, () => DateFilter> = {
  today: () => inPeriod(day()),
  yesterday: () => inPeriod(day(-1)),
  this_month: () => inPeriod(month()),
  last_month: () => inPeriod(month(-1)),
};
const requestedPeriod = ({ query }: Call) =>
  namedPeriods[query.date_type ?? '']?.() ?? refuse(422, '统计周期不正确');

/** The sales of guides, and their rewards. */
export const guideRewards: Area = {
  'GET /api/rodoz_areru/orders': (call) => {
    const { org_code, user_id, start_date, end_date, q = '' } = call.query;
    checkOrg(org_code, call.db);
    // The query holds text, so the numeric id is converted before the comparison.
    if (user_id !== String(call.user.staff.id)) refuse(403, '只能查看自己的订单');
    if (!start_date || !end_date) refuse(422, '缺少日期');
    // Without `q`, the empty text is contained in every order number and nothing is filtered out.
    const orders = guideOrders(call, inRange(start_date, end_date)).filter(({ order_no }) =>
      order_no.includes(q),
    );
    const { items, total } = paged(orders, call.query);
    return {
      items: items.map((order) => ({
        order_no: order.order_no,
        shop_name: shopById(call.db.world, order.shop_id).name,
        total_quantity: sumOf(order.items, ({ quantity }) => quantity),
        total_amount: order.total / 100,
        sales_time: order.time,
        order_items: order.items.map(({ goods, quantity }) => ({
          product_name: goods.name,
          quantity,
          price: goods.price / 100,
        })),
      })),
      total,
    };
  },

  'GET /api/rodoz_areru/award_types': () => Object.keys(rewardKinds),
  /** Without a type, the first one is used. */
  'GET /api/rodoz_areru/awards': (call) => {
    const types = Object.keys(rewardKinds);
    // An empty `award_type` counts as missing too, which `??` wouldn't achieve.
    const type = call.query.award_type || types[0]!;
    const rewards = (rewardKinds[type] ?? refuse(422, '没有这种奖励'))(call, requestedPeriod(call));
    // Only `items` is cut to a page. The amount and count in `stat` cover the whole period.
    const { items, total } = paged(rewards, call.query);
    return {
      type,
      types,
      stat: { amount: totalYuan(rewards), count: rewards.length },
      items: items.map(({ money, ...reward }) => ({
        ...reward,
        member_name: memberByNo(call.db, reward.member_no).name,
        amount: money / 100,
      })),
      total,
    };
  },
  'GET /api/rodoz_areru/award_rank_page': (call) => {
    const { db, user, query } = call;
    // 1 ranks the guides of the user's own shop, 2 those of all shops.
    if (!['1', '2'].includes(query.select_type ?? '')) refuse(422, '排行范围不正确');
    const isCompanyWide = query.select_type === '2';
    const covers = requestedPeriod(call);
    return db.world.guides
      .filter(({ shop_id }) => isCompanyWide || shop_id === user.staff.shop_id)
      .map((staff) => {
        // Puts each guide in the user's place in a copy of the call, so that the reward functions
        // work for that guide. The original call stays unchanged.
        const callOfGuide: Call = {
          ...call,
          user: { ...user, role: 'shopping_consultant', staff },
        };
        return {
          guider_no: staff.no,
          guider_name: staff.name,
          avatar: fileAddress(staff.avatar),
          shop_name: shopById(db.world, staff.shop_id).name,
          amount: totalYuan(
            Object.values(rewardKinds).flatMap((listRewards) => listRewards(callOfGuide, covers)),
          ),
        };
      })
      .sort((one, other) => other.amount - one.amount);
  },
};
