/*
 * Reports how members progress on journeys and what their guide earns from it. Nearly all routes
 * resolve the journey from the path, collect the travellers on it and flatten their steps, which
 * they then filter by time, quantity or type and turn into rows. The member routes start from
 * `requestedMembers` instead, whose filters serve both the counts and the list. Nothing is changed
 * here: each answer is worked out from the records on request.
 */
import type {
  AwardType,
  JourneyEvent,
  JourneyReward,
} from '#apps/roles/guide/journeys/journey_records.ts';
import { type Area, type Call, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { newestFirst } from '../dates.ts';
import {
  checkGuide,
  commissionOf,
  inNamedPeriod,
  memberWithJourneys,
  requestedJourney,
  requestedMembers,
  rewardOf,
  sampleJourneys,
  summariesOf,
  travellersOn,
} from '../member_journeys.ts';
import { platformId } from '../members.ts';
import { shopById } from '../world.ts';

/**
 * Each route starts with this path, so `:org` and `:guide` are among the parameters of every call.
 */
const BASE = '/api/commerce_journey/retailers/:org/guides/:guide/journeys';

/**
 * Journeys: members who buy enough cans of a brand reach stations, which bring presents for them and rewards for
 * their guide. A member's steps are the purchases on a journey and their returns.
 */
export const journeys: Area = {
  [`GET ${BASE}/summaries.json`]: (call: Call) => {
    // The other requests are checked by `requestedJourney`.
    checkGuide(call);
    // Covers all sample journeys, with the same summaries that the route for a single journey
    // returns.
    return sampleJourneys.map((journey) => ({
      label: journey.label,
      activity_code: journey.activity_code,
      summaries: summariesOf(journey, travellersOn(journey, call)),
    }));
  },

  [`GET ${BASE}/:journey.json`]: (call: Call) => {
    // Takes out the three fields that mustn't appear in the answer as they are. The rest,
    // including `activity_code`, is passed on as the policy.
    const { label, brand, startedDaysAgo, ...policy } = requestedJourney(call);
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
    const journey = requestedJourney(call);
    return summariesOf(journey, travellersOn(journey, call));
  },

  [`GET ${BASE}/:journey/rewards/events.json`]: (call: Call) => {
    const journey = requestedJourney(call);
    // Builds the filter once and applies it to each step below.
    const isToday = inNamedPeriod('today');
    return travellersOn(journey, call)
      .flatMap(({ steps }) => steps)
      .filter(({ time }) => isToday(time))
      .map((step): JourneyEvent => {
        // `qty` belongs to the step and can differ from the quantities of the purchase. The items
        // listed below are therefore narrowed to milk powder of the journey's brand, leaving out
        // whatever else was in the same order.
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
          shop_name: shopById(call.db.world, purchase.shop_id).name,
        };
      })
      .sort(newestFirst('order_time'));
  },

  [`GET ${BASE}/:journey/rewards.json`]: (call: Call) => {
    const journey = requestedJourney(call);
    const { period = '', reward_type } = call.query;
    // A request without a period passes on the empty text, so `inNamedPeriod` decides what that
    // covers.
    const covers = inNamedPeriod(period);
    return travellersOn(journey, call)
      .flatMap(({ steps }) => steps)
      .filter(({ time }) => covers(time))
      .flatMap((step) => {
        // One step can bring both a journey reward and a commission. Each becomes a row of its
        // own, so a step yields up to two rows with the same order number.
        const amounts: [Exclude<AwardType, 'all'>, number][] = [
          ['journey', rewardOf(step)],
          ['commission', commissionOf(step, journey)],
        ];
        // Drops amounts of zero, while a negative amount would stay. With a journey reward of 0
        // and a commission of 12, only the commission row is left. Without `reward_type`, both
        // types pass.
        return amounts
          .filter(([type, amount]) => amount && (!reward_type || reward_type === type))
          .map(
            ([type, amount]): JourneyReward => ({
              order_time: step.time,
              reward_type: type,
              reward_amount: amount,
              order_no: step.purchase.order_no,
              shop_name: shopById(call.db.world, step.purchase.shop_id).name,
              member_phone: step.member.phone,
              order_qty: sumOf(step.purchase.items, ({ quantity }) => quantity),
              valid_qty: step.qty,
            }),
          );
      })
      .sort(newestFirst('order_time'));
  },

  // The filters are written as text because they stand in for query parameters. The members route
  // hands its query to the same function, so a list requested with `lack_n_to_arrive=1` matches
  // the count given here.
  [`GET ${BASE}/:journey/members/summary.json`]: (call: Call) => ({
    total_members: requestedMembers(call).length,
    lack_one_phase_members: requestedMembers(call, { lack_n_to_arrive: '1' }).length,
    lack_one_reward_members: requestedMembers(call, { lack_n_to_reward: '1' }).length,
    latest_7_days_new_members: requestedMembers(call, { latest_n_days: '7' }).length,
  }),

  [`GET ${BASE}/:journey/members.json`]: (call: Call) => {
    // Filters first and pages afterwards, so `total` counts all matching members, while the
    // journeys are only added for those on the page.
    const { items, total } = paged(requestedMembers(call, call.query), call.query);
    return { items: items.map((member) => memberWithJourneys(call, member)), total };
  },

  [`GET ${BASE}/:journey/members/:id.json`]: (call: Call) => {
    // Searches just the members of this journey, so a member who isn't on it gets a 404 even if
    // they exist elsewhere.
    const member = requestedMembers(call).find((one) => String(platformId(one)) === call.params.id);
    return memberWithJourneys(call, member ?? refuse(404, '会员不在此旅程中'));
  },

  [`GET ${BASE}/:journey/orders.json`]: (call: Call) => {
    const journey = requestedJourney(call);
    const { tl_id } = call.query;
    // Keeps the steps with a positive quantity, which leaves out returns. Sorting comes before
    // paging, or each page would only be ordered within itself. `tl_id` is optional and narrows
    // the list to one member.
    const bought = travellersOn(journey, call)
      .filter(({ member }) => !tl_id || String(platformId(member)) === tl_id)
      .flatMap(({ steps }) => steps.filter(({ qty }) => qty > 0))
      .sort(newestFirst('time'));
    const { items, total } = paged(bought, call.query);
    // Unlike the rewards above, these rows describe the whole purchase: `order_qty` and
    // `order_items` include goods that don't count for the journey.
    return {
      items: items.map(({ purchase }) => ({
        order_no: purchase.order_no,
        shop_name: shopById(call.db.world, purchase.shop_id).name,
        order_qty: sumOf(purchase.items, ({ quantity }) => quantity),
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
