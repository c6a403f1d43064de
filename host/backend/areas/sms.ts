/*
 * Answers questions about a retailer's text messages: the balance, recharges, statistics and the
 * messages sent. The data come from two tables, a generated year of messages and recharges, and
 * the recharges ordered in the app. `smsOf` joins them and leaves out orders that aren't paid for.
 * Questions about a month pass through `requestedMonth`, which checks its form, and `smsOfMonth`,
 * which checks the retailer and filters. The balance isn't stored but worked out from both lists
 * on each request.
 */
import type { Area, Call, Db } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { sumOf, twoDecimals } from '../arithmetic.ts';
import { addMonths, day, newestFirst, now, plainDate } from '../dates.ts';
import { seededRandom } from '../random.ts';
import type { Member } from '../world.ts';
import { isPaidFor } from './recharge.ts';

/**
 * A message refers to its scene by `code`. The order matters twice: the statistics list the scenes
 * in it, and the seeded sample picks from it, so a change here also changes the generated
 * messages.
 */
const scenes: { code: string; name: string; text: (member: Member) => string }[] = [
  {
    code: 'consume',
    name: '消费提醒',
    text: ({ name, points }) => `${name}您好，本次消费已入账，当前积分 ${points}。`,
  },
  {
    code: 'coupon',
    name: '优惠券到期',
    text: ({ name }) => `${name}您好，您有一张优惠券将于 3 天后到期，欢迎到店使用。`,
  },
  {
    code: 'birthday',
    name: '宝宝生日',
    text: ({ baby }) => `祝${baby.name}生日快乐！到店可领取生日礼一份。`,
  },
  {
    code: 'verify',
    name: '验证码',
    // The code follows from the member's id, so it is the same each time: 504 * 7919 = 3991176
    // gives 991176. Ids from 13 up yield six digits.
    text: ({ id }) => `验证码 ${String(id * 7919).slice(-6)}，10 分钟内有效。`,
  },
  {
    code: 'swim',
    name: '游泳预约',
    text: ({ baby }) => `${baby.name}明天的游泳已预约成功，请提前 10 分钟到店。`,
  },
];

interface Message {
  id: number;
  scene_code: string;
  phone: string;
  content: string;
  /**
   * A date and a time to the minute, as text. Filters compare its beginning with a month or a
   * date, so the form must stay the same everywhere.
   */
  sent_at: string;
}

interface Recharge {
  id: number;
  sms_count: number;
  created_at: string;
}

/** The messages and recharges of the last year. */
const sampleSms = (db: Db) =>
  db.table('sms', ({ members }) => {
    // The fixed seed makes the sample repeatable, provided that the draws below keep their number
    // and order.
    const random = seededRandom('sms');
    const messages: Message[] = [];
    const recharges: Recharge[] = [];
    // Runs from the oldest day to today, 365 days in all, so both lists come out in order of time.
    // The list of sent messages relies on that when it reverses them to show the newest first.
    for (let daysAgo = 364; daysAgo >= 0; daysAgo--) {
      const date = day(-daysAgo);
      // True 364, 273, 182 and 91 days ago, which gives four recharges with the ids 801 to 804.
      // Today would divide evenly too and is ruled out.
      if (daysAgo % 91 === 0 && daysAgo > 0) {
        recharges.push({
          id: 801 + recharges.length,
          sms_count: 1000,
          created_at: `${date} 09:30`,
        });
      }
      // All messages are sent before nine, so that today has some too.
      for (let count = random.between(2, 12); count > 0; count--) {
        const scene = random.pick(scenes);
        const member = random.pick(members);
        // `count` falls while the minutes rise: a day with 12 messages starts at 08:47 and ends at
        // 08:58.
        messages.push({
          id: 30001 + messages.length,
          scene_code: scene.code,
          phone: member.phone,
          content: scene.text(member),
          sent_at: `${date} 08:${String(59 - count).padStart(2, '0')}`,
        });
      }
    }
    return { messages, recharges };
  });

/** The recharges that were ordered in the app, paid or not. */
const orderedRecharges = (db: Db) =>
  db.table('sms_orders', (): (Recharge & { no: string })[] => []);

/** All messages and paid recharges, oldest first. */
export function smsOf(db: Db) {
  const { messages, recharges } = sampleSms(db);
  // Checked on each request, so an order starts to count as soon as it is paid for, without being
  // moved to another table.
  const paid = orderedRecharges(db).filter(({ no }) => isPaidFor(db, no));
  return { messages, recharges: [...recharges, ...paid] };
}

function requestedMonth({ query: { month = '' } }: Call): string {
  // The month is later used as the beginning of a date. Empty text would match all dates, so it
  // has to be refused here, as is a month 13.
  return /^\d{4}-(0[1-9]|1[0-2])$/.test(month) ? month : refuse(422, '月份不正确');
}

function smsOfMonth({ params, db }: Call, month: string) {
  checkOrg(params.org, db);
  const { messages, recharges } = smsOf(db);
  return {
    messages: messages.filter(({ sent_at }) => sent_at.startsWith(month)),
    recharges: recharges.filter(({ created_at }) => created_at.startsWith(month)),
  };
}

const smsOfRequestedMonth = (call: Call) => smsOfMonth(call, requestedMonth(call));

/** The number of messages that were bought. */
const boughtCount = (recharges: Recharge[]) => sumOf(recharges, ({ sms_count }) => sms_count);

/** The messages of the requested month and scene. */
const requestedMessages = (call: Call) =>
  smsOfRequestedMonth(call).messages.filter(({ scene_code }) => scene_code === call.query.code);

export const sms: Area = {
  'GET /gbj/api/velora/sms_gateway/retailer_sms/:org.json': ({ params, db }) => {
    checkOrg(params.org, db);
    const { messages, recharges } = smsOf(db);
    // A time on the given day sorts after the bare date, so that day counts in full. Six days back
    // plus today makes seven.
    const usedSince = (date: string) => messages.filter(({ sent_at }) => sent_at >= date).length;
    return {
      sms_count: boughtCount(recharges) - messages.length,
      seven_day_used_count: usedSince(day(-6)),
      thirty_day_used_count: usedSince(day(-29)),
    };
  },
  'GET /gbj/api/velora/sms_gateway/recharge_plan.json': () =>
    [
      [1000, 0.07],
      [5000, 0.06],
      [10000, 0.05],
      [50000, 0.045],
    ].map(([sms_count = 0, unit_price = 0]) => ({
      sms_count,
      unit_price,
      marked_price: 0.08,
      total_price: twoDecimals(sms_count * unit_price),
      marked_total_price: sms_count * 0.08,
    })),

  'POST /gbj/api/payment/union_pay': ({ body, db }) => {
    const { retailer_code, num, pay_total } = body?.service_order ?? {};
    checkOrg(retailer_code, db);
    const orders = orderedRecharges(db);
    // No order is removed here, so the ids go on from 901 without repeating. As the id is also the
    // end of `no`, two orders in the same millisecond still differ.
    const id = 901 + orders.length;
    const no = `DX${Date.now()}${id}`;
    // Saved before payment, and left out by `smsOf` until then. The time is cut to the minute,
    // like those in the sample.
    orders.push({ id, no, sms_count: num, created_at: now().slice(0, 16) });
    return { pay_total, subscribe_no: no };
  },

  'GET /gbj/api/velora/sms_gateway/change_statistic/:org.json': (call) => {
    const { messages, recharges } = smsOfRequestedMonth(call);
    const days = new Map<string, number>();
    for (const { sent_at } of messages) {
      const date = sent_at.slice(0, 10);
      days.set(date, (days.get(date) ?? 0) + 1);
    }
    // Recharges are listed one by one, messages as one entry per day with a negative count. The
    // entry is dated nine o'clock, by when the day's generated messages are sent, and its id is
    // made from the date.
    const changes = [
      ...recharges.map((recharge) => ({ ...recharge, type: 'recharge' })),
      ...[...days].map(([date, count]) => ({
        id: Number(plainDate(date)),
        type: 'use',
        sms_count: -count,
        created_at: `${date} 09:00`,
      })),
    ];
    changes.sort(newestFirst('created_at'));
    return paged(changes, call.query);
  },
  'GET /gbj/api/velora/sms_gateway/month_statistic/:org.json': (call) => {
    const { messages, recharges } = smsOfRequestedMonth(call);
    return {
      recharged_count: recharges.length,
      recharged: boughtCount(recharges),
      used: messages.length,
    };
  },
  'GET /gbj/api/velora/sms_gateway/scene_statistic/:org.json': (call) => {
    const { messages } = smsOfRequestedMonth(call);
    // Scenes without a message in the month are left out.
    return scenes
      .map(({ code }) => ({
        scene_code: code,
        sms_count: messages.filter(({ scene_code }) => scene_code === code).length,
      }))
      .filter(({ sms_count }) => sms_count > 0);
  },
  'GET /gbj/api/velora/sms_gateway/usage_statistic/:org.json': (call) =>
    Array.from({ length: 6 }, (_, index) => {
      // The offsets run from -5 to 0, so the requested month comes last: June gives January to
      // June.
      const month = addMonths(requestedMonth(call), index - 5);
      const { messages, recharges } = smsOfMonth(call, month);
      return {
        month: `${Number(month.slice(5))}月`,
        recharged: boughtCount(recharges),
        used: messages.length,
      };
    }),

  'GET /gbj/api/velora/sms_gateway/scenes.json': () =>
    scenes.map(({ code, name }) => ({ code, name })),
  'GET /gbj/api/velora/sms_gateway/sent_messages/:org.json': (call) =>
    paged(requestedMessages(call).reverse(), call.query),
  'GET /gbj/api/velora/sms_gateway/sent_count/:org.json': (call) => {
    const messages = requestedMessages(call);
    // Three messages to one phone count as three messages but one receiver.
    return {
      sms_count: messages.length,
      receiver_count: new Set(messages.map(({ phone }) => phone)).size,
    };
  },
};
