/*
 * Answers requests about how shops and their guides perform: sales, targets, new members, member
 * care and the rewards that follow. A handler settles the period and the shops first, refusing bad
 * input, then hands a date test and the shops to `figuresOf` or `careOf` and shapes the result
 * into rates and rows. `byGuide` wraps the handlers that answer with a row for each guide, and
 * some functions serve both the path of one shop and the global path. Numbers that don't come from
 * the database are drawn from generators seeded with fixed text, so that repeated requests agree.
 * Running totals live within one call.
 */
import type { Area, Call } from '../area.ts';
import { refuse } from '../area.ts';
import { sum, sumOf, twoDecimals } from '../arithmetic.ts';
import {
  addDays,
  addMonths,
  dashedDate,
  day,
  daysUntilToday,
  inPeriod,
  inRange,
  month,
  now,
  plainDate,
} from '../dates.ts';
import { figuresOf, requestedShops } from '../figures.ts';
import { careOf, schemes } from '../member_care.ts';
import { seededRandom } from '../random.ts';
import type { Shop, Staff } from '../world.ts';
import { profitTarget, targetsOf } from './targets.ts';

/** The share of a part, rounded to four decimals. */
const roundedRatio = (part: number, whole: number) =>
  whole ? Math.round((part / whole) * 10000) / 10000 : 0;
/**
 * The change relative to the earlier value: 120 after 100 gives 0.2, 80 after 100 gives -0.2. An
 * earlier value of 0 gives null, which keeps "nothing to compare with" apart from 0, "no change".
 */
const growth = (present: number, before: number) =>
  before ? roundedRatio(present - before, before) : null;

/**
 * The month must be six digits, because callers paste it into target keys and dates. "202405"
 * passes; "202413" and a missing month are refused with 422.
 */
function requestedMonth({ params }: Call): string {
  const asked = params.month ?? '';
  return /^\d{4}(0[1-9]|1[0-2])$/.test(asked) ? asked : refuse(422, '月份不正确');
}

/**
 * Returns a test for dates, not the dates themselves. Comparing the two days as text works because
 * year, month and day have fixed widths in that order. A single day, with both ends equal, is
 * accepted. Missing days become empty text, which fails the pattern. `inRange` gets dashed days
 * here, but compact ones in the comparison of shops' sales.
 */
function inRequestedDays({ query }: Call) {
  const { start_date: first = '', end_date: last = '' } = query;
  const isDay = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text);
  return isDay(first) && isDay(last) && first <= last
    ? inRange(first, last)
    : refuse(422, '日期范围不正确');
}

/**
 * Targets are stored by shop code. A month without targets, or a shop without one, counts as 0
 * instead of failing.
 */
const targetSum = (values: Record<string, number> | undefined, shops: Shop[]) =>
  sumOf(shops, ({ code }) => values?.[code] ?? 0);

/** The share of a month that has passed. Today doesn't count yet. */
function timeGone(yearMonth: string) {
  const firstDay = `${yearMonth}01`;
  // One month on and one day back finds the last day whatever the length of the month: 20240201
  // becomes 20240301, then 20240229.
  const lastDay = addDays(addMonths(firstDay, 1), -1);
  const today = day(0, '');
  // The strict comparison leaves today out. With 9 earlier days in a month of 31, the result is 9
  // / 31, rounded to 0.2903.
  const passedDays = daysUntilToday(yearMonth).filter((date) => date < today);
  return roundedRatio(passedDays.length, Number(lastDay.slice(6)));
}

/** How far the shops have reached the targets of a month. */
function targetSummary(call: Call) {
  const yearMonth = requestedMonth(call);
  const shops = requestedShops(call);
  const reached = figuresOf(call.db, inPeriod(yearMonth), { shops });
  const { values } = targetsOf(call.db);
  // The keys join month and measure, as in "202405sales". Profit has no such key here;
  // `profitTarget` works it out.
  const plan = {
    sales: targetSum(values[`${yearMonth}sales`], shops),
    profit: profitTarget(call.db, shops, yearMonth),
    newCustomers: targetSum(values[`${yearMonth}new_customer`], shops),
  };
  // Rates aren't capped, so sales of 120 against a target of 100 give 1.2. A target of 0 gives a
  // rate of 0, because `roundedRatio` doesn't divide by zero.
  return {
    progress: {
      sales: roundedRatio(reached.sales, plan.sales),
      gross_profit: roundedRatio(reached.profit, plan.profit),
      new_customer: roundedRatio(reached.new_customer, plan.newCustomers),
      time_escaped: timeGone(yearMonth),
    },
    plan_sales: plan.sales,
    plan_total_profit: plan.profit,
    // The profit target is an amount, not a rate.
    profit_flag: 0,
    plan_new_customer_num: plan.newCustomers,
  };
}

/** The figures of the requested days, with advice about the current month. */
function statistics(call: Call) {
  const shops = requestedShops(call);
  const figures = figuresOf(call.db, inRequestedDays(call), { shops });
  // From here on, the advice uses the current month, whatever days are requested. Only `figures`
  // follows the request, so the two sets of numbers must not be mixed.
  const yearMonth = month();
  const plan = targetSum(targetsOf(call.db).values[`${yearMonth}sales`], shops);
  const reached = figuresOf(call.db, inPeriod(yearMonth), { shops });
  const progress = roundedRatio(reached.sales, plan);
  const percent = (part: number) => `${(part * 100).toFixed(1)}%`;
  const salesOf = (guide: Staff) =>
    figuresOf(call.db, inPeriod(yearMonth), { shops, guide_id: guide.id }).sales;
  const guides = call.db.world.guides.filter((guide) =>
    shops.some(({ id }) => id === guide.shop_id),
  );
  // The strict comparison keeps the earlier guide when two have equal sales.
  const weakestGuide = guides.reduce((one, other) => (salesOf(other) < salesOf(one) ? other : one));
  // Without orders, the sales per order are divided by 1, which avoids a division by zero.
  return {
    total_sales: figures.sales,
    real_amount: figures.received,
    profit: figures.profit,
    profit_rate: roundedRatio(figures.profit, figures.sales),
    trade_member_num: figures.buyers,
    create_member_num: figures.new_customer,
    per_customer_transaction: twoDecimals(figures.sales / (figures.orders || 1)),
    conclusions: [
      progress < timeGone(yearMonth)
        ? `销售达成 ${percent(progress)}，落后时间进度，建议跟进高客单会员的复购。`
        : `销售达成 ${percent(progress)}，快于时间进度，注意热销品的库存。`,
      `本月新客 ${reached.new_customer} 人，建议在 7 天内完成首次回访。`,
      `${weakestGuide.name}本月业绩最低，建议安排一次带教。`,
    ],
  };
}

/** The sales and new members of each day. */
function dailyFigures(call: Call) {
  const yearMonth = requestedMonth(call);
  const shops = requestedShops(call);
  // `inPeriod` gets a whole day here, where other callers pass a month.
  const figuresOn = (date: string) => figuresOf(call.db, inPeriod(date), { shops });
  let salesSoFar = 0;
  let receivedSoFar = 0;
  // The running totals depend on the days being visited in order, so this can't be reordered or
  // run in parallel without changing `sum_amount` and `sum_real_amount`.
  return daysUntilToday(yearMonth).map((date) => {
    const present = figuresOn(date);
    // For the first of a month, this is the last day of the month before, so that day has a
    // comparison too.
    const before = figuresOn(addDays(date, -1));
    const yearBefore = figuresOn(addMonths(date, -12));
    // The totals are kept unrounded and rounded only in the answer, so that rounding errors don't
    // add up over the month.
    salesSoFar += present.sales;
    receivedSoFar += present.received;
    return {
      date: dashedDate(date),
      amount: present.sales,
      real_amount: present.received,
      sum_amount: twoDecimals(salesSoFar),
      sum_real_amount: twoDecimals(receivedSoFar),
      hb_rate: growth(present.sales, before.sales),
      tb_rate: growth(present.sales, yearBefore.sales),
      hb_real_rate: growth(present.received, before.received),
      tb_real_rate: growth(present.received, yearBefore.received),
      create_member_num: present.new_customer,
    };
  });
}

/**
 * The weather of a date is a seeded pick from this list, so changing the list can also change the
 * weather shown for past days.
 */
const weathers = ['晴', '多云', '阴', '晴间多云', '小雨', '阵雨', '中雨', '雷阵雨', '雾', '小雪'];

/** The age of a baby in months. */
const babyAge = (birthday: string) =>
  (Date.now() - new Date(birthday).getTime()) / (1000 * 60 * 60 * 24 * 30.4);

/** The groups of babies for each `group_type`. Each group goes up to an age in months. */
const ageGroups: Record<string, [name: string, until: number][]> = {
  0: [
    ['新生儿', 1],
    ['1段期', 6],
    ['2段期', 12],
    ['3段期', 36],
    ['成长期', Number.POSITIVE_INFINITY],
  ],
  1: [
    ['0-3个月', 3],
    ['3-6个月', 6],
    ['6-12个月', 12],
    ['1岁-1岁半', 18],
    ['1岁半-2岁', 24],
    ['2-3岁', 36],
    ['3岁以上', Number.POSITIVE_INFINITY],
  ],
};

/** The reward for a rate, or the penalty for a low one. */
function rewardFor(rate: number) {
  // Both limits belong to the better side: 0.7 earns 100, 0.4 earns 0 and 0.39 costs 50.
  // `roundedRatio` gives 0 for an empty whole, which lands in the lowest step.
  if (rate >= 0.7) return 100;
  return rate >= 0.4 ? 0 : -50;
}

/** Creates a handler that answers with one row for each guide of the shops. */
const byGuide =
  <Row>(row: (guide: Staff, shop: Shop, call: Call) => Row) =>
  (call: Call): Row[] => {
    const shops = requestedShops(call);
    // An empty list drops a guide whose shop isn't among the requested ones. Rows keep the order
    // of the guides, not that of the shops.
    return call.db.world.guides.flatMap((guide) => {
      const shop = shops.find(({ id }) => id === guide.shop_id);
      return shop ? [row(guide, shop, call)] : [];
    });
  };

const guideNames = ({ name, no }: Staff, shop: Shop) => ({
  guider_name: name,
  user_no: no,
  shop_name: shop.nickname,
});

/** The guides' tasks to contact members: how many are done, and how many brought the member back. */
const communicationRows = byGuide((guide, shop, call) => {
  // Care is looked up for the whole shop and then narrowed down to this guide.
  const care = careOf(call.db, inRequestedDays(call), [shop]);
  const own = care.filter(({ guide_id }) => guide_id === guide.id);
  const finishRate = roundedRatio(own.filter(({ isDone }) => isDone).length, own.length);
  // Both rates are shares of all the guide's tasks, done or not. With 5 of 8 tasks done,
  // `finish_rate` is 0.625 and the reward 0.
  return {
    ...guideNames(guide, shop),
    task_num: own.length,
    finish_rate: finishRate,
    return_rate: roundedRatio(own.filter(({ returnedAfter }) => returnedAfter).length, own.length),
    reward: rewardFor(finishRate),
  };
});

/** Figures of shops, districts, their members and guides. */
export const shopData: Area = {
  'GET /super_data/global/districts.json': ({ db }) =>
    db.world.districts.map(({ id, name }) => ({ id, nickname: name })),
  'GET /super_data/global/shops.json': (call) =>
    requestedShops(call).map(({ id, code, name, nickname, district_code }) => ({
      id,
      code,
      name,
      nickname,
      parent_id: call.db.world.districts.find((one) => one.code === district_code)?.id,
    })),
  'GET /super_data/global/latest_sales_time.json': (call) => {
    // Refuses a request for shops that the user may not see.
    requestedShops(call);
    return { latest_sales_time: now() };
  },

  'GET /super_data/shops/:shop/:month/summary.json': targetSummary,
  'GET /super_data/global/:month/summary.json': targetSummary,
  'GET /super_data/shops/:shop/statistics.json': statistics,
  'GET /super_data/global/statistics.json': statistics,
  'GET /super_data/shops/apps.json': () => [],
  'GET /super_data/global/apps.json': () => [],

  'GET /super_data/shops/:shop/:month/daily_sales.json': dailyFigures,
  'GET /super_data/global/:month/daily_sales.json': dailyFigures,
  'GET /super_data/global/:month/daily_create_member_num.json': dailyFigures,
  'GET /super_data/global/:month/shops_sales.json': (call) => {
    const yearMonth = requestedMonth(call);
    // The current month is compared with the same days of earlier months.
    const lastDay = daysUntilToday(yearMonth).at(-1)?.slice(6) ?? '31';
    // `lastDay` applies to all three periods. On the 10th, each of them ends on day 10. The end of
    // an earlier period may be a day that doesn't exist, such as 20240231 when March is requested;
    // it serves only as an upper limit.
    return requestedShops(call).map((shop) => {
      const figuresIn = (period: string) =>
        figuresOf(call.db, inRange(`${period}01`, period + lastDay), { shops: [shop] });
      const present = figuresIn(yearMonth);
      // `addMonths` gets a month without a day here and must return one too, since `figuresIn`
      // appends the day.
      const before = figuresIn(addMonths(yearMonth, -1));
      const yearBefore = figuresIn(addMonths(yearMonth, -12));
      // The fields ending in `_mom` and `_yoy` carry the amounts of the earlier periods, not
      // growth rates.
      return {
        shop_code: shop.code,
        shop_name: shop.nickname,
        score: present.sales,
        total_sales: present.sales,
        sales_mom: before.sales,
        sales_yoy: yearBefore.sales,
        real_amount: present.received,
        real_amount_mom: before.received,
        real_amount_yoy: yearBefore.received,
      };
    });
  },
  'GET /super_data/global/:month/create_member_num.json': (call) => {
    const yearMonth = requestedMonth(call);
    // This is undefined when nobody has set targets for the month; each shop's target is then 0.
    const targets = targetsOf(call.db).values[`${yearMonth}new_customer`];
    return requestedShops(call).map((shop) => {
      const { new_customer } = figuresOf(call.db, inPeriod(yearMonth), { shops: [shop] });
      return {
        shop_code: shop.code,
        shop_name: shop.nickname,
        score: new_customer,
        create_member_num: new_customer,
        target: targets?.[shop.code] ?? 0,
      };
    });
  },
  'GET /promotion_bops/weathers.json': (call) => {
    // The apps request days of one month.
    const yearMonth = plainDate(call.query.start_date).slice(0, 6);
    // Only days in the month of `start_date` can appear, even if the requested range runs further.
    // Seeding with the date gives a day the same weather in every request.
    return daysUntilToday(yearMonth)
      .filter(inRequestedDays(call))
      .map(dashedDate)
      .map((date) => ({ date, text: seededRandom(`weather ${date}`).pick(weathers) }));
  },

  'GET /super_data/global/customer_structure.json': (call) => {
    const groups = ageGroups[call.query.group_type ?? ''] ?? refuse(422, '分组方式不正确');
    const ids = requestedShops(call).map(({ id }) => id);
    const ages = call.db.world.members
      .filter(({ shop_id }) => ids.includes(shop_id))
      .map(({ baby }) => babyAge(baby.birthday));
    return groups.map(([name, until], index) => {
      // A group starts where the previous one ends, so the groups must stay in ascending order.
      // The start is included and the end isn't: with `group_type` 0, an age of exactly 6 months
      // counts in the third group, from 6 to 12. The first group has no lower limit and takes in
      // negative ages, for babies not yet born.
      const from = groups[index - 1]?.[1] ?? Number.NEGATIVE_INFINITY;
      const own = ages.filter((age) => age >= from && age < until);
      return { group_name: name, member_num: own.length };
    });
  },
  'GET /super_data/global/:month/customer_management.json': (call) => {
    const guide = call.query.guider_ids;
    // Without a guide in the query, the tasks of all guides count. Otherwise the whole query value
    // is compared as one id, as text because queries hold text.
    const care = careOf(call.db, inPeriod(requestedMonth(call)), requestedShops(call)).filter(
      ({ guide_id }) => !guide || String(guide_id) === guide,
    );
    // Going through the schemes, not the tasks, gives a scheme without tasks a row of zeros.
    return schemes.map((name) => {
      const own = care.filter(({ scheme }) => scheme === name);
      return {
        scheme_name: name,
        task_num: own.length,
        finish_num: own.filter(({ isDone }) => isDone).length,
        return_num: own.filter(({ returnedAfter }) => returnedAfter).length,
      };
    });
  },
  'GET /super_data/global/:month/shop_guider_management.json': byGuide((guide, shop, call) => {
    const covers = inPeriod(requestedMonth(call));
    const talks = careOf(call.db, covers, [shop]).filter(
      ({ guide_id, isDone }) => guide_id === guide.id && isDone,
    );
    // Talks without a return add nothing to this list, so its length is the number of returns.
    // Returns after 4 and 10 days average 7; with none, the answer is null instead of 0 / 0.
    const daysToReturn = talks.flatMap(({ returnedAfter }) => returnedAfter ?? []);
    return {
      ...guideNames(guide, shop),
      amount: figuresOf(call.db, covers, { guide_id: guide.id }).sales,
      return_date: daysToReturn.length ? sum(daysToReturn) / daysToReturn.length : null,
      return_num: daysToReturn.length,
      // The talks that a task asked for, and those that the guide started.
      task_num: talks.length,
      self_num: seededRandom(`talks ${guide.id} ${call.params.month}`).between(0, 30),
    };
  }),
  'GET /super_data/shops/:shop/guides.json': byGuide(({ id, name }) => ({ id, name })),
  'GET /super_data/global/guides_new_customers.json': byGuide((guide, shop, call) => ({
    ...guideNames(guide, shop),
    new_customer_num: figuresOf(call.db, inRequestedDays(call), { guide_id: guide.id })
      .new_customer,
  })),

  'GET /super_data/global/guider_check_communication.json': (call) =>
    communicationRows(call).sort((one, other) => other.finish_rate - one.finish_rate),
  'GET /super_data/global/guider_check_new_customer.json': byGuide((guide, shop, call) => {
    const { new_customer } = figuresOf(call.db, inRequestedDays(call), { guide_id: guide.id });
    // The seed holds no dates, so a guide keeps the same share for any range. Of 10 new customers,
    // a draw of 0.64 makes 6 regulars, leaves 4 as `natural_num` and earns 60.
    const regulars = Math.round(new_customer * seededRandom(`ripe ${guide.id}`).next());
    return {
      ...guideNames(guide, shop),
      success_num: regulars,
      natural_num: new_customer - regulars,
      reward: regulars * 10,
    };
  }),
  'GET /super_data/global/shop_check_ddyl.json': (call) =>
    requestedShops(call).map((shop) => {
      const { buyers } = figuresOf(call.db, inRequestedDays(call), { shops: [shop] });
      // The share lies between 0.3 and 0.9, so every step of `rewardFor` can occur. With 50
      // buyers, a draw of 0.5 gives 30 awards, a rate of 0.6 and a reward of 0.
      const awarded = Math.round(buyers * (0.3 + 0.6 * seededRandom(`gifts ${shop.code}`).next()));
      const awardRate = roundedRatio(awarded, buyers);
      return {
        shop_name: shop.nickname,
        up_num: buyers,
        award_num: awarded,
        award_rate: awardRate,
        reward: rewardFor(awardRate),
      };
    }),
  'GET /super_data/global/shop_check_upgrade.json': (call) =>
    requestedShops(call).map((shop) => {
      const { buyers, new_customer } = figuresOf(call.db, inRequestedDays(call), { shops: [shop] });
      // Earlier customers can still bind their member card online.
      const unboundBefore = Math.round(buyers * 0.05);
      // `bound` can't exceed `unboundBefore`, which keeps the rate at 1 or below. With 100 buyers,
      // 10 of them new, 5 are unbound; a draw of 0.4 binds 2, and 12 / 15 gives 0.8 and a reward
      // of 100.
      const bound = Math.round(unboundBefore * seededRandom(`bound ${shop.code}`).next());
      const upgradeRate = roundedRatio(new_customer + bound, new_customer + unboundBefore);
      return {
        shop_name: shop.nickname,
        register_num: new_customer,
        bind_num: bound,
        upgrade_rate: upgradeRate,
        reward: rewardFor(upgradeRate),
      };
    }),

  'GET /velora_configs/find_org_config.json': () => ({
    super_shop: { guide_profit: false },
    super_retailer: { guide_profit: true },
  }),
};
