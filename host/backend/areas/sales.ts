/*
 * Turns a requested date into a test for a period, collects the figures of the requested shops or
 * guides with `figuresOf`, and then compares them with an earlier period or ranks and pages them.
 * The comparison follows the settings in the `compare_config` table: the PUT handler changes that
 * record in place, and the next request for total sales reads it. Sorting comes before paging, so
 * a page is a slice of the whole ranking.
 */
import type { Area, Call, Db } from '../area.ts';
import { checkOrg, paged, refuse, requestedSort } from '../area.ts';
import { addMonths, day, inPeriod, inRange, month, now, plainDate } from '../dates.ts';
import { figuresOf, requestedShops, sellersOf } from '../figures.ts';
import { seededRandom } from '../random.ts';
import { managerOf } from '../world.ts';
import { targetsOf } from './targets.ts';

interface Ranked {
  total_sales: number;
  target?: number;
}

function ranking<Row extends Ranked>(
  call: Call,
  rows: Row[],
  { column, direction }: { column?: string; direction?: string },
) {
  // A missing or zero target counts as 1, because dividing by undefined would give NaN, which
  // can't be ordered.
  const valueOf = (row: Row) =>
    column === 'sales_progress' ? row.total_sales / (row.target || 1) : row.total_sales;
  // Anything but `asc` puts the highest first.
  const sign = direction === 'asc' ? 1 : -1;
  rows.sort((one, other) => sign * (valueOf(one) - valueOf(other)));
  return paged(rows, call.query);
}

interface CompareConfig {
  day_type: 'daily' | 'weekly';
  month_type: 'monthly' | 'yearly';
  enable_member_day: boolean;
  /** The apps may send a text. */
  member_day: number | string;
  enable_holiday: boolean;
}

const compareConfigOf = (db: Db): CompareConfig =>
  db.table('compare_config', () => ({
    day_type: 'daily',
    month_type: 'monthly',
    enable_member_day: true,
    member_day: 18,
    enable_holiday: false,
  }));

/** The requested period, and the earlier one to compare it with. */
function comparedPeriods(time: string, config: CompareConfig) {
  if (time === 'current_month') {
    // Only the same part of the earlier month is compared: on 20 May that is 1 to 20 April, or 1
    // to 20 May of last year for `yearly`.
    const earlierMonth = addMonths(month(), config.month_type === 'yearly' ? -12 : -1);
    const dayOfMonth = day().slice(-2);
    return {
      requested: inPeriod(month()),
      earlier: inRange(`${earlierMonth}01`, earlierMonth + dayOfMonth),
      comparison: config.month_type,
    };
  }
  // `??` matters here: today gives 0, which `||` would refuse.
  const daysAgo = { today: 0, yesterday: 1 }[time] ?? refuse(422, '时间不正确');
  const date = day(-daysAgo);
  // The member day takes precedence over `day_type`. With member day 18, 18 May is compared with
  // 18 April; 19 May is compared with 18 May, or with 12 May for `weekly`. Both sides become
  // numbers because the stored day may be a text.
  const isMemberDay =
    config.enable_member_day && Number(date.slice(-2)) === Number(config.member_day);
  const daysBetween = config.day_type === 'weekly' ? 7 : 1;
  const earlierDate = isMemberDay ? addMonths(date, -1) : day(-daysAgo - daysBetween);
  return {
    requested: inPeriod(date),
    earlier: inPeriod(earlierDate),
    comparison: isMemberDay ? 'member_day' : config.day_type,
  };
}

/**
 * Growth in percent with one decimal: from 90 to 120 is 0.3333, times 1000 and rounded 333, so
 * 33.3. An earlier value of 0 gives 0 instead of a division by zero.
 */
const growth = (present: number, before: number) =>
  before ? Math.round(((present - before) / before) * 1000) / 10 : 0;

/** Sales of the shops and the guides, and what they are compared with. */
export const sales: Area = {
  'GET /super_data/global/total_sales.json': (call) => {
    const config = compareConfigOf(call.db);
    const { requested, earlier, comparison } = comparedPeriods(call.query.date ?? '', config);
    const shops = requestedShops(call);
    const present = figuresOf(call.db, requested, { shops });
    const before = figuresOf(call.db, earlier, { shops });
    return {
      total_sales: present.sales,
      last_sale: before.sales,
      compare_sales: growth(present.sales, before.sales),
      trade_member_num: present.buyers,
      last_trade_member: before.buyers,
      compare_trade_member_num: growth(present.buyers, before.buyers),
      create_member_num: present.new_customer,
      last_create_member: before.new_customer,
      compare_create_member_num: growth(present.new_customer, before.new_customer),
      day_type: comparison,
      day: new Date().getDate(),
      updated_at: now(),
    };
  },

  'GET /super_data/global/top_sales.json': (call) => {
    const { query, db } = call;
    const covers = inPeriod(query.date ?? '');
    // Targets are looked up by month, so a request for a single day uses the target of its whole
    // month.
    const yearMonth = plainDate(query.date).slice(0, 6);
    const targets = targetsOf(db).values[`${yearMonth}sales`] ?? {};
    const rows = requestedShops(call).map((shop) => {
      const figures = figuresOf(db, covers, { shops: [shop] });
      const { name, phone } = managerOf(db.world, shop.id);
      return {
        shop: { name: shop.name, manager: { name, phone } },
        shop_code: shop.code,
        total_sales: figures.sales,
        trade_member_num: figures.buyers,
        create_member_num: figures.new_customer,
        target: targets[shop.code],
      };
    });
    return ranking(call, rows, requestedSort(query));
  },

  /** For a day, a month, or a range of days. */
  'GET /super_data/global/guides_sales.json': (call) => {
    const { query, db } = call;
    const covers = query.start_date
      ? inRange(query.start_date, query.end_date)
      : inPeriod(query.date ?? '');
    const shops = requestedShops(call);
    const rows = sellersOf(db, covers, shops).map(({ guide, shop }) => {
      const figures = figuresOf(db, covers, { shops: [shop], guide_id: guide.id });
      const shopFigures = figuresOf(db, covers, { shops: [shop] });
      // Rounds to two decimals: 1000 in 3 days gives 333.33. An amount of 0 is returned before any
      // division.
      const perDay = (amount: number) => amount && Math.round((amount * 100) / figures.days) / 100;
      return {
        guider_name: guide.name,
        user_no: guide.no,
        phone: guide.phone,
        shop_name: shop.name,
        shop_code: shop.code,
        total_sales: figures.sales,
        total_amount: figures.sales,
        real_amount: figures.received,
        profit: figures.profit,
        shop_sales_rate: shopFigures.sales && figures.sales / shopFigures.sales,
        shop_real_amount_rate: shopFigures.received && figures.received / shopFigures.received,
        per_customer_transaction: figures.orders && figures.sales / figures.orders,
        date_num: figures.days,
        daily_sales_amount: perDay(figures.sales),
      };
    });
    // A range is ranked by the daily average, always descending; `sort_direct` counts only for a
    // day or month, which is ranked by total sales.
    if (query.start_date) {
      rows.sort((one, other) => other.daily_sales_amount - one.daily_sales_amount);
      return paged(rows, query);
    }
    return ranking(call, rows, { direction: query.sort_direct });
  },

  /** Visits and sales of the online mall. */
  'GET /super_data/global/daily_summary.json': () => {
    const summary = (date: string) => {
      // The date is the seed, so repeated requests for a day get the same numbers.
      const random = seededRandom(`mall ${date}`);
      return { uv: random.between(80, 260), total_sales: random.between(1200, 18000) };
    };
    return { today: summary(day()), yesterday: summary(day(-1)) };
  },

  'GET /target_compare_configs/:org.json': ({ params, db }) => {
    checkOrg(params.org, db);
    return compareConfigOf(db);
  },
  'PUT /target_compare_configs/:org.json': ({ params, body, db }) => {
    checkOrg(params.org, db);
    const config = body?.target_compare_config ?? refuse(422, '缺少对比设置');
    const memberDay = Number(config.member_day);
    // The negated test also refuses NaN, which a missing or unreadable member day becomes. With
    // the member day switched off, its value isn't checked.
    if (config.enable_member_day && !(memberDay >= 1 && memberDay <= 31)) {
      refuse(422, '会员日不正确');
    }
    // Settings that the body leaves out keep their values.
    Object.assign(compareConfigOf(db), config);
    return { success: true };
  },
};
