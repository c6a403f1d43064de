/*
 * Completes a routine task's item with the data its type needs, at the moment it is requested.
 * itemWithData picks one of four builders by the type: monthly targets, the day's figures, the
 * daily report or the report about the circle. The first three calculate from the shop's figures,
 * so they follow new sales, while the last draws its numbers from a seed. Nothing is written back
 * to the task.
 */
import type { Call, Db } from './area.ts';
import { goalsOf, splitOf } from './areas/month_splits.ts';
import { ratio, sumOf, twoDecimals } from './arithmetic.ts';
import { day, inPeriod, plainDate } from './dates.ts';
import { figuresOf } from './figures.ts';
import { seededRandom } from './random.ts';
import type { SampleItem, SampleTask } from './routine_tasks.ts';
import { guidesOf } from './world.ts';

/** The indicators with monthly targets, each with its figure and the field of its target. */
const indicators = [
  { code: 'total_sales', name: '销售额', format: 'amount', figure: 'sales', goal: 'sale_goal' },
  {
    code: 'create_member_num',
    name: '新会员',
    format: 'person',
    figure: 'new_customer',
    goal: 'newcustomer_goal',
  },
  { code: 'total_profit', name: '毛利额', format: 'amount', figure: 'profit', goal: 'profit_goal' },
] as const;
/**
 * The same for every shop, unlike the other targets, which come from goalsOf.
 */
const PROFIT_RATIO_TARGET = 0.25;

/** The targets of a shop and its guides for the month of the task, with the current figures. */
function targets(db: Db, { shop, date }: SampleTask) {
  const yearMonth = plainDate(date).slice(0, 6);
  const guides = guidesOf(db.world, shop).map(({ id, name }) => ({
    id,
    name,
    figures: figuresOf(db, inPeriod(yearMonth), { shops: [shop], guide_id: id }),
  }));
  // Asked for without a guide, instead of adding up the figures of the guides above.
  const shopFigures = figuresOf(db, inPeriod(yearMonth), { shops: [shop] });
  const shopGoals = goalsOf(db, shop, yearMonth);
  // Without a split of the month's targets the list is empty, and the guides' targets become 0.
  const guideGoals = splitOf(db, shop, yearMonth)?.guide_targets ?? [];
  const progress = (target: number, current: number) => ({
    target,
    current,
    rate_of_process: ratio(current, target),
  });
  // Takes figure and goal out of the indicator, as they only serve as keys here and don't belong
  // in the answer. guide_targets_total adds up the split targets and can differ from the shop's
  // own target.
  const items = indicators.map(({ figure, goal, ...indicator }) => ({
    ...indicator,
    ...progress(shopGoals[goal], shopFigures[figure]),
    guide_targets_total: sumOf(guideGoals, (goals) => Number(goals[goal] ?? 0)),
    guide_datas: guides.map(({ id, name, figures }) => {
      // A guide without an entry in the split stays in the list, with target 0 and the real
      // current figure.
      const goals = guideGoals.find(({ guide_id }) => guide_id === id);
      return { guide_name: name, ...progress(Number(goals?.[goal] ?? 0), figures[figure]) };
    }),
  }));
  // Stands apart from the indicators because its current value is calculated from two figures. It
  // has no values for single guides.
  const profitRatio = {
    code: 'gross_profit_ratio',
    name: '毛利率',
    format: 'rate',
    ...progress(PROFIT_RATIO_TARGET, ratio(shopFigures.profit, shopFigures.sales)),
    guide_datas: [],
  };
  return [{ profit_flag: 0, items: [...items, profitRatio] }];
}

/**
 * Uses the date of the task, so an older task shows the figures of its own day even under headings
 * that say today.
 */
const figuresOfDay = (db: Db, { shop, date }: SampleTask) =>
  figuresOf(db, inPeriod(date), { shops: [shop] });

function realtime(db: Db, task: SampleTask) {
  // On a day without orders, the average per order divides by 1 instead of 0. With sales of 300
  // and 4 orders it is 75.
  const { sales, received, profit, orders, buyers, new_customer } = figuresOfDay(db, task);
  const tile = (name: string, value: number, format: string) => ({ name, value, format });
  return [
    {
      name: '今日销售',
      items: [
        tile('销售额', sales, 'amount'),
        tile('实收金额', received, 'amount'),
        tile('毛利率', ratio(profit, sales), 'rate'),
        tile('订单数', orders, 'number'),
        tile('客单价', twoDecimals(sales / (orders || 1)), 'amount'),
      ],
    },
    {
      name: '今日会员',
      items: [tile('消费会员', buyers, 'person'), tile('新增会员', new_customer, 'person')],
    },
  ];
}

/**
 * The shop's own lines are returned separately from the calculated text, so they stay as written
 * when the figures change. An item without such lines gets an empty text.
 */
function report(db: Db, task: SampleTask, custom = '') {
  const { sales, orders, new_customer } = figuresOfDay(db, task);
  const lines = [
    `【${task.shop.name}】${task.date} 日报`,
    `销售额：${sales.toFixed(2)} 元，订单 ${orders} 笔`,
    `新增会员：${new_customer} 人`,
  ];
  return { report: lines.join('\n'), custom, suffix: '大家辛苦了，明天继续加油！' };
}

/** The report about the shop's circle, in which the shop and its customers post. */
function circle({ shop, date }: SampleTask) {
  // The same shop and date give the same draws. The fields below are filled in the order they are
  // written, so moving one changes the numbers of others.
  const random = seededRandom(`circle ${shop.id} ${date}`);
  // The variance is a fraction in steps of 0.01, from -0.4 to 0.6.
  const figure = (from: number, to: number) => ({
    count: random.between(from, to),
    variance: random.between(-40, 60) / 100,
  });
  // The 30 days of DUV run from 30 days ago to yesterday, counted from the current day.
  return {
    DUV: Array.from({ length: 30 }, (_, index) => ({
      the_date: day(index - 30),
      dau: String(random.between(20, 180)),
    })),
    new_user: figure(5, 60),
    publish: figure(2, 30),
    DAU: figure(40, 160),
    rank: { count: random.between(1, 8), variance: random.between(-3, 3) },
    DAC: figure(2, 40),
    DAL: figure(10, 90),
    message: random.between(0, 18),
  };
}

/** An item with the data that the app shows for its type. */
export function itemWithData(
  { user, db }: Call,
  task: SampleTask,
  { custom, ...item }: SampleItem,
) {
  // Holds functions, so only the data for the item's own type is calculated.
  const dataByType: Record<string, () => object> = {
    target_statistics: () => ({ targets: targets(db, task) }),
    realtime_statistics: () => ({ targets: realtime(db, task) }),
    daily_report: () => ({ detail: report(db, task, custom) }),
    circle_report: () => ({ detail: circle(task) }),
  };
  // Guides do these tasks in place of the shop's manager.
  const isStandIn = user.role === 'shopping_consultant';
  // Types without a builder, such as "custom" and "attendance", add nothing, because spreading
  // undefined has no effect. The item's custom text was taken out above and appears only within
  // the daily report's detail.
  return { ...item, replaced: isStandIn, ...dataByType[item.type]?.() };
}
