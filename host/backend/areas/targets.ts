/*
 * Keeps monthly targets for each shop's sales and new customers, together with a log of who
 * changed them. The table starts out filled for the current month and the twelve before it,
 * derived from the results of each preceding month. Reading sets the targets beside the results of
 * the month and the year before. An update checks all its entries before it replaces the stored
 * targets and adds a log entry.
 */
import type { Area, Db } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { addMonths, inPeriod, month, now } from '../dates.ts';
import { figuresOf } from '../figures.ts';
import type { Shop } from '../world.ts';

type Kind = 'sales' | 'new_customer';

/** A shop's results in a month. Null without sales. */
function resultsOf(db: Db, shop: Shop, yearMonth: string): Record<Kind, number> | null {
  // A month without orders gives null, so that callers can tell missing results from a result of
  // 0.
  const figures = figuresOf(db, inPeriod(yearMonth), { shops: [shop] });
  return figures.orders > 0 ? figures : null;
}

/** A tenth above a result, rounded up to a multiple of `step`. */
const raise = (result: number, step: number) => Math.ceil((result * 1.1) / step) * step;

interface Targets {
  /** The targets by month with kind ("202405sales"), and then by the code of the shop. */
  values: Record<string, Record<string, number>>;
  /**
   * The newest entry comes first, because entries are added at the front.
   */
  log: { id: number; updated_at: string; updated_by: string; action: string }[];
}

/**
 * The text names the month without a leading zero: "202405" with sales gives "修改了5月的销售指标".
 */
const kinds: Record<Kind, string> = { sales: '销售', new_customer: '新客' };
const actionText = (yearMonth: string, kind: Kind) =>
  `修改了${Number(yearMonth.slice(4))}月的${kinds[kind]}指标`;

/** The targets of the shops. At first they are a tenth above the result of the month before. */
export const targetsOf = (db: Db) =>
  db.table('month_targets', ({ shops, staff }): Targets => {
    const values: Targets['values'] = {};
    const log: Targets['log'] = [];
    // Runs from the oldest month to the current one, so that `unshift` leaves the newest entry on
    // top.
    for (let monthsAgo = 12; monthsAgo >= 0; monthsAgo--) {
      const yearMonth = month(-monthsAgo);
      // Read once per month, as both kinds use the same results.
      const lastResults = shops.map((shop) => resultsOf(db, shop, addMonths(yearMonth, -1)));
      for (const kind of ['sales', 'new_customer'] as const) {
        // Sales are rounded up to hundreds, customers to whole numbers: 1234 becomes 1357.4 and
        // then 1400, while 12 becomes 13.2 and then 14. A shop without results gets 0.
        const step = kind === 'sales' ? 100 : 1;
        values[yearMonth + kind] = Object.fromEntries(
          shops.map(({ code }, index) => [code, raise(lastResults[index]?.[kind] ?? 0, step)]),
        );
        // The id is worked out before the entry goes in, so ids count up from 1. The names rotate
        // through the first three staff members, who must exist.
        log.unshift({
          id: 1 + log.length,
          updated_at: `${month(-monthsAgo, '-')}-01 09:${kind === 'sales' ? '05' : '12'}:00`,
          updated_by: staff[log.length % 3]!.name,
          action: actionText(yearMonth, kind),
        });
      }
    }
    return { values, log };
  });

/** The profit that the shops should make: a tenth more than in the month before. */
export const profitTarget = (db: Db, shops: Shop[], yearMonth: string) =>
  sumOf(shops, (shop) => {
    // Each shop is rounded up before adding. Two shops with a profit of 1010 each get 1200,
    // together 2400, whereas their total would give 2300.
    const { profit } = figuresOf(db, inPeriod(addMonths(yearMonth, -1)), { shops: [shop] });
    return raise(profit, 100);
  });

/** The company's rule for new targets. Empty until it is set. */
const defaultConfigOf = (db: Db) => db.table('target_default', () => ({}));

function kindOf(value: unknown): Kind {
  return value === 'sales' || value === 'new_customer' ? value : refuse(422, '指标类型不正确');
}

/**
 * A missing month becomes an empty text and is refused, as is "202413".
 */
function monthOf(value = ''): string {
  return /^\d{4}(0[1-9]|1[0-2])$/.test(value) ? value : refuse(422, '月份不正确');
}

export const targets: Area = {
  'GET /sales_breakdown/:org/targets.json': ({ params, query, db }) => {
    checkOrg(params.org, db);
    const kind = kindOf(query.type);
    const yearMonth = monthOf(query.year_month);
    // A month without stored targets isn't an error: its shops get the value null.
    const targets = targetsOf(db).values[yearMonth + kind] ?? {};
    return db.world.shops.map((shop) => ({
      shop: { code: shop.code, name: shop.name },
      last_month: resultsOf(db, shop, addMonths(yearMonth, -1))?.[kind] ?? null,
      last_year: resultsOf(db, shop, addMonths(yearMonth, -12))?.[kind] ?? null,
      value: targets[shop.code] ?? null,
    }));
  },
  'GET /sales_breakdown/:org/targets/operate_logs.json': ({ params, query, db }) => {
    checkOrg(params.org, db);
    return paged(targetsOf(db).log, query);
  },
  'PUT /sales_breakdown/:month/batch_update_targets.json': ({ params, body, user, db }) => {
    const kind = kindOf(body?.type);
    const yearMonth = monthOf(params.month);
    const { values, log } = targetsOf(db);
    // Works on a copy, so a refusal halfway through the loop leaves the stored targets as they
    // were. Shops that the request doesn't name keep their targets.
    const changed = { ...values[yearMonth + kind] };
    for (const { code, value } of body.shops ?? []) {
      const shop = db.world.shops.find((one) => one.code === code) ?? refuse(422, '门店不存在');
      // Written as a negation because NaN fails every comparison. `value < 0` would let text that
      // isn't a number through.
      if (!(Number(value) >= 0)) refuse(422, `${shop.name}的指标值不正确`);
      changed[shop.code] = Number(value);
    }
    values[yearMonth + kind] = changed;
    log.unshift({
      id: 1 + log.length,
      updated_at: now(),
      updated_by: user.staff.name,
      action: actionText(yearMonth, kind),
    });
    return { success: true };
  },

  'GET /target_default_configs/:org.json': ({ params, db }) => {
    checkOrg(params.org, db);
    return defaultConfigOf(db);
  },
  'PUT /target_default_configs/:org.json': ({ params, body, db }) => {
    checkOrg(params.org, db);
    // Merges into the stored object itself: fields that aren't sent keep their values, and a
    // request without a config changes nothing.
    return Object.assign(defaultConfigOf(db), body?.target_default_config);
  },
};
