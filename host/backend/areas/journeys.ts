import type {
  AwardType,
  JourneyEvent,
  JourneyReward,
} from '#apps/roles/guide/journeys/journey_records.ts';
import { type Area, type Call, paged, refuse } from '../area.ts';
import {
  all,
  asked,
  commissionOf,
  isIn,
  memberOn,
  membersOf,
  newest,
  rewardOf,
  summariesOf,
} from '../member_journeys.ts';
import { platformId } from '../members.ts';

const BASE = '/api/commerce_journey/retailers/:org/guides/:guide/journeys';

/** Journeys of members who buy cans of a brand. The guide's rewards follow from the purchases. */
export const journeys: Area = {
  [`GET ${BASE}/summaries.json`]: (call: Call) => {
    const { travellers } = asked(call);
    return all.map((journey) => ({
      label: journey.label,
      activity_code: journey.activity_code,
      summaries: summariesOf(journey, travellers(journey)),
    }));
  },

  [`GET ${BASE}/:journey.json`]: (call: Call) => {
    const { journey } = asked(call);
    const { label, brand, began, ...policy } = journey;
    return {
      ...policy,
      products: call.db.world.goods
        .filter((goods) => goods.category === '奶粉' && goods.brand === brand)
        .map(({ name }) => ({ name })),
      share_params: {
        title: label,
        description: `买${brand}奶粉，到站有礼`,
        url: `https://velora.sample.test/journeys/${policy.activity_code}`,
      },
    };
  },

  [`GET ${BASE}/:journey/rewards/summaries.json`]: (call: Call) => {
    const { journey, travellers } = asked(call);
    return summariesOf(journey, travellers(journey));
  },

  [`GET ${BASE}/:journey/rewards/events.json`]: (call: Call) => {
    const { journey, travellers } = asked(call);
    return travellers(journey)
      .flatMap(({ steps }) => steps)
      .filter(({ time }) => isIn('today')(time))
      .map((step): JourneyEvent => {
        const { member, purchase, time, qty, rewards } = step;
        return {
          order_time: time,
          valid_qty: qty,
          journey_rewards: rewards,
          journey_reward_amount: rewardOf(step),
          commission_reward_amount: commissionOf(step, journey),
          member_phone: member.phone,
          order_items: purchase.items
            .filter(({ goods }) => goods.category === '奶粉' && goods.brand === journey.brand)
            .map(({ goods, quantity }) => ({ qty: quantity, name: goods.name })),
          order_no: purchase.order_no,
          shop_name: call.db.world.shops.find(({ id }) => id === purchase.shop_id)!.name,
        };
      })
      .sort(newest);
  },

  [`GET ${BASE}/:journey/rewards.json`]: (call: Call) => {
    const { journey, travellers } = asked(call);
    const { period = '', reward_type } = call.query;
    const covers = isIn(period);
    return travellers(journey)
      .flatMap(({ steps }) => steps)
      .filter(({ time }) => covers(time))
      .flatMap((step) => {
        const amounts: [Exclude<AwardType, 'all'>, number][] = [
          ['journey', rewardOf(step)],
          ['commission', commissionOf(step, journey)],
        ];
        return amounts
          .filter(([type, amount]) => amount && (!reward_type || reward_type === type))
          .map(
            ([type, amount]): JourneyReward => ({
              order_time: step.time,
              reward_type: type,
              reward_amount: amount,
              order_no: step.purchase.order_no,
              shop_name: call.db.world.shops.find(({ id }) => id === step.purchase.shop_id)!.name,
              member_phone: step.member.phone,
              order_qty: step.purchase.items.reduce((total, { quantity }) => total + quantity, 0),
              valid_qty: step.qty,
            }),
          );
      })
      .sort(newest);
  },

  [`GET ${BASE}/:journey/members/summary.json`]: (call: Call) => ({
    total_members: membersOf(call).length,
    lack_one_phase_members: membersOf(call, { lack_n_to_arrive: '1' }).length,
    lack_one_reward_members: membersOf(call, { lack_n_to_reward: '1' }).length,
    latest_7_days_new_members: membersOf(call, { latest_n_days: '7' }).length,
  }),

  [`GET ${BASE}/:journey/members.json`]: (call: Call) => {
    const { items, total } = paged(membersOf(call, call.query), call.query);
    return { items: items.map((member) => memberOn(call, member)), total };
  },

  [`GET ${BASE}/:journey/members/:id.json`]: (call: Call) => {
    const member = membersOf(call).find((one) => String(platformId(one)) === call.params.id);
    return memberOn(call, member ?? refuse(404, '会员不在此旅程中'));
  },

  [`GET ${BASE}/:journey/orders.json`]: (call: Call) => {
    const { journey, travellers } = asked(call);
    const { tl_id } = call.query;
    const bought = travellers(journey)
      .filter(({ member }) => !tl_id || String(platformId(member)) === tl_id)
      .flatMap(({ steps }) => steps.filter(({ qty }) => qty > 0))
      .sort((one, other) => other.time.localeCompare(one.time));
    const { items, total } = paged(bought, call.query);
    return {
      items: items.map(({ purchase }) => ({
        order_no: purchase.order_no,
        shop_name: call.db.world.shops.find(({ id }) => id === purchase.shop_id)!.name,
        order_qty: purchase.items.reduce((sum_, { quantity }) => sum_ + quantity, 0),
        total_amount: purchase.total / 100,
        sales_time: purchase.time,
        order_items: purchase.items.map(({ goods, quantity }) => ({
          name: goods.name,
          barcode: goods.barcode,
          qty: quantity,
          price: goods.price / 100,
        })),
      })),
      total,
    };
  },
};
