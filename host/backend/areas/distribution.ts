/*
 * Derives group purchases from the ordinary orders of the guides and serves their statistics,
 * lists, details, channels and posters, along with the PLUS settings and poster. `groupOrders` is
 * the common source: it decides from the order number alone whether an order counts and at which
 * level, so an order keeps its reward in every answer. Rewards and prices are calculated in fen
 * and divided by 100 only when a response is built.
 */
import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { sum, sumOf } from '../arithmetic.ts';
import { type DateFilter, day, inPeriod, inRange, month } from '../dates.ts';
import { guideOrders } from '../guide_figures.ts';
import { membersCountedAs } from '../member_profiles.ts';
import { memberNo } from '../members.ts';
import { fileAddress } from '../pictures.ts';
import { plusOrder } from '../plus.ts';
import { seededRandom } from '../random.ts';
import type { Goods, Member } from '../world.ts';
import { base64Of } from './content.ts';

/**
 * The position in this list and its length decide which goods a channel offers, so adding or
 * moving a channel redistributes the goods.
 */
const channels = [
  { id: 1, name: '微商城拼团' },
  { id: 2, name: '社群团购' },
  { id: 3, name: '门店自提团' },
];

/** A percentage of a price in fen, rounded to whole yuan. */
const percentOf = (price: number, percent: number) => Math.round((price * percent) / 10_000) * 100;

/** The guide's reward for one item, in fen: sold to a customer (1), to a customer's friend (2), or to the guide. */
const unitRewardsOf = ({ price }: Goods) => ({
  1: percentOf(price, 5) || 50,
  2: percentOf(price, 2) || 20,
  self: percentOf(price, 3) || 30,
});

/** The group purchases that guides have shared: about every fourth order. */
function groupOrders(call: Call, covers: DateFilter = () => true) {
  return guideOrders(call, covers).flatMap((order) => {
    // Seeding with the order number repeats the same draws on each call, whatever the period. The
    // order of the draws matters too: another draw before `pick` would change the levels.
    const random = seededRandom(`group ${order.order_no}`);
    if (random.next() > 0.25) return [];
    // Only the first item of an order counts as the group purchase; further items are ignored.
    const { goods, quantity } = order.items[0]!;
    const member = call.db.world.members.find(({ id }) => id === order.member_id)!;
    // Level 1 is listed twice to make it twice as likely as each of the others.
    const level = random.pick([1, 1, 2, 'self'] as const);
    // At level 1, a price of 12,900 fen gives 6.45 yuan, rounded to 600 fen, so two items earn
    // 1,200. A price of 900 rounds to 0 and gets the minimum of 50 per item.
    const reward = unitRewardsOf(goods)[level] * quantity;
    return [{ order, goods, quantity, member, level, reward }];
  });
}

/** A row in a list of group purchases. Takes the reward in fen, and shows it in yuan. */
export const groupOrderRow = (
  { order_no, time }: { order_no: string; time: string },
  goods: Goods,
  member: Member,
  reward: number,
  level?: 1 | 2,
) => ({
  id: order_no,
  product_name: goods.name,
  avatar: member.id % 5 ? `face-${member.id}` : undefined,
  member_name: member.name,
  member_phone: member.phone,
  member_no: memberNo(member),
  created_at: time,
  reward: reward / 100,
  reward_type: level,
});

/** Adds amounts in fen, and returns yuan. */
const totalYuan = (fen: number[]) => sum(fen) / 100;

/** What guides share for a reward: group purchases and PLUS. */
export const distribution: Area = {
  'GET /api/group_statistics/reward_statistics.json': (call) => {
    // The keys become the endings of the response fields, as in `reward_today`, so renaming one
    // changes the API.
    const periods = {
      today: day(),
      yesterday: day(-1),
      this_month: month(),
      last_month: month(-1),
    };
    // Each of the four periods gives four pairs of name and value. `flatMap` joins them into one
    // list of sixteen, which `Object.fromEntries` turns into a flat object.
    const figures = Object.entries(periods).flatMap(([period, days]) => {
      const orders = groupOrders(call, inPeriod(days));
      return [
        [`reward_${period}`, totalYuan(orders.map(({ reward }) => reward))],
        [
          `visited_members_${period}`,
          membersCountedAs(call, 'visited_members', inPeriod(days)).length,
        ],
        [`order_num_${period}`, orders.length],
        [`sales_${period}`, totalYuan(orders.map(({ goods, quantity }) => goods.price * quantity))],
      ];
    });
    return { data: Object.fromEntries(figures) };
  },
  'GET /api/group_statistics/orders.json': (call) => {
    const { start_date, end_date } = call.query;
    // Both dates are required, so a missing one is refused before the range is built.
    if (!start_date || !end_date) refuse(422, '缺少日期');
    const { items, total } = paged(groupOrders(call, inRange(start_date, end_date)), call.query);
    // A guide's own purchase has no numeric level, so its `reward_type` stays undefined and drops
    // out of the JSON.
    const rows = items.map(({ order, goods, member, level, reward }) =>
      groupOrderRow(order, goods, member, reward, level === 'self' ? undefined : level),
    );
    return { data: { items: rows, total } };
  },
  /** A group purchase, or an order that counts among a PLUS member's benefits. */
  'GET /api/group_statistics/group_orders/:id.json': (call) => {
    const { id } = call.params;
    // Searches without a period, because the id may belong to an order of any date.
    const groupOrder = groupOrders(call).find(({ order }) => order.order_no === id);
    const order = groupOrder?.order ?? plusOrder(call.db, id) ?? refuse(404, '订单不存在');
    // A group purchase is wrapped in a list to give it the same shape as the items of a PLUS
    // order. It shows only the item that earned the reward. Two items at 12,900 fen give a
    // `pay_total` of 258 yuan.
    const items = groupOrder ? [groupOrder] : order.items;
    return {
      data: {
        shop_name: call.db.world.shops.find((shop) => shop.id === order.shop_id)!.name,
        order_no: order.order_no,
        product_count: sumOf(items, ({ quantity }) => quantity),
        pay_total: totalYuan(items.map(({ goods, quantity }) => goods.price * quantity)),
        sales_time: order.time,
        items: items.map(({ goods, quantity }) => ({
          name: goods.name,
          product_count: quantity,
          amount: goods.price / 100,
        })),
      },
    };
  },

  'GET /api/group_statistics/channels.json': () => ({ data: channels }),
  'GET /api/group_statistics/channels/:id/group_activities.json': (call) => {
    const channelIndex = channels.findIndex(({ id }) => String(id) === call.params.id);
    if (channelIndex < 0) refuse(404, '渠道不存在');
    // Deals the goods out in turn: the channel with id 2 has index 1 and gets goods 1, 4, 7 and so
    // on.
    const channelGoods = call.db.world.goods.filter(
      (_, index) => index % channels.length === channelIndex,
    );
    const { items, total } = paged(channelGoods, call.query);
    // Fetched once for all rows, and without a period, so the counts and rewards cover all of the
    // guide's group purchases.
    const orders = groupOrders(call);
    // `index` counts within the page, so the end dates run from two to seven days ahead and then
    // repeat.
    const rows = items.map((goods, index) => {
      const sold = orders.filter((order) => order.goods === goods);
      const unitRewards = unitRewardsOf(goods);
      return {
        id: goods.id,
        product_name: goods.name,
        end_time: `${day(2 + (index % 6))} 22:00:00`,
        reward_order_size: sold.length,
        rewards: totalYuan(sold.map(({ reward }) => reward)),
        kol_level_one_reward: unitRewards[1] / 100,
        kol_level_two_reward: unitRewards[2] / 100,
        kol_self_buy_reward: unitRewards.self / 100,
      };
    });
    return { data: { items: rows, total } };
  },
  /** The poster for a group purchase, in base64. */
  'GET /api/group_statistics/product_sharings/:id.json': ({ params, db }) => {
    // The poster's name contains only the brand, so goods of one brand share a poster.
    const goods = db.world.goods.find(({ id }) => String(id) === params.id);
    if (!goods) refuse(404, '商品不存在');
    return { data: base64Of(fileAddress(`sheet-${goods.brand}拼团`), db) };
  },

  'GET /api/plus_member/configs/current.json': () => ({
    state: 'online',
    rights: [{ type: 'PlusMember::Right::Introduce', ext_config: { red_pack_price: 1990 } }],
  }),
  'GET /api/plus_member/configs/recommend_image_qrcode.json': ({ query, user, db }) => {
    // The number must be that of the signed-in guide, and a name must be given.
    if (query.no !== user.staff.no || !query.user_name) refuse(422, '导购信息不正确');
    // The address and the base64 text come from the same `url`, so both show the same poster.
    const url = fileAddress('sheet-PLUS会员');
    return { image: 'sheet-PLUS会员', url, thumb_image: base64Of(url, db) };
  },
};
