import type { Call } from './area.ts';
import { splitOf } from './areas/month_splits.ts';
import { profitTarget, targetsOf } from './areas/targets.ts';
import { ratio, sumOf, twoDecimals } from './arithmetic.ts';
import { day, inPeriod, plainDate } from './dates.ts';
import { figuresOf } from './figures.ts';
import { seededRandom } from './random.ts';
import type { SampleItem, SampleTask } from './routine_tasks.ts';
import { guidesOf } from './world.ts';

type Source = Pick<Call, 'db'>;

/** This month's targets of a shop and its guides, with the current figures. */
function targets({ db }: Source, { shop, date }: SampleTask) {
  const yearMonth = plainDate(date).slice(0, 6);
  const shops = db.world.shops.filter(({ id }) => id === shop.id);
  const guides = guidesOf(db.world, shop);
  const reached = figuresOf(db, inPeriod(yearMonth), { shops });
  const plan = targetsOf(db).values;
  const split = splitOf(db, shop, yearMonth)?.guide_targets ?? [];
  /** The fields of the guides' targets. */
  const goals = {
    sales: 'sale_goal',
    new_customer: 'newcustomer_goal',
    profit: 'profit_goal',
  } as const;
  const tab = (
    code: string,
    name: string,
    format: string,
    target: number,
    figure: 'sales' | 'new_customer' | 'profit',
  ) => ({
    code,
    name,
    format,
    target,
    current: reached[figure],
    rate_of_process: ratio(reached[figure], target),
    guide_targets_total: sumOf(split, (one) => Number(one[goals[figure]] ?? 0)),
    guide_datas: guides.map((guide) => {
      const own = figuresOf(db, inPeriod(yearMonth), { shops, guide_id: guide.id })[figure];
      const share = Number(split.find((one) => one.guide_id === guide.id)?.[goals[figure]] ?? 0);
      return {
        guide_name: guide.name,
        target: share,
        current: own,
        rate_of_process: ratio(own, share),
      };
    }),
  });
  const profitRatio = ratio(reached.profit, reached.sales);
  return [
    {
      profit_flag: 0,
      items: [
        tab(
          'total_sales',
          '销售额',
          'amount',
          plan[`${yearMonth}sales`]?.[shop.code] ?? 0,
          'sales',
        ),
        tab(
          'create_member_num',
          '新会员',
          'person',
          plan[`${yearMonth}new_customer`]?.[shop.code] ?? 0,
          'new_customer',
        ),
        tab('total_profit', '毛利额', 'amount', profitTarget(db, shops, yearMonth), 'profit'),
        {
          code: 'gross_profit_ratio',
          name: '毛利率',
          format: 'rate',
          target: 0.25,
          current: profitRatio,
          rate_of_process: profitRatio / 0.25,
          guide_datas: [],
        },
      ],
    },
  ];
}

function figuresOfDay({ db }: Source, { shop, date }: SampleTask) {
  const shops = db.world.shops.filter(({ id }) => id === shop.id);
  return figuresOf(db, inPeriod(date), { shops });
}

function realtime(source: Source, task: SampleTask) {
  const { sales, received, profit, orders, buyers, new_customer } = figuresOfDay(source, task);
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

function report(source: Source, task: SampleTask, { custom = '' }: SampleItem) {
  const { sales, orders, new_customer } = figuresOfDay(source, task);
  const lines = [
    `【${task.shop.name}】${task.date} 日报`,
    `销售额：${sales.toFixed(2)} 元，订单 ${orders} 笔`,
    `新增会员：${new_customer} 人`,
  ];
  return { report: lines.join('\n'), custom, suffix: '大家辛苦了，明天继续加油！' };
}

function circle({ shop, date }: SampleTask) {
  const random = seededRandom(`circle ${shop.id} ${date}`);
  const figure = (from: number, to: number) => ({
    count: random.between(from, to),
    variance: random.between(-40, 60) / 100,
  });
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
export function itemWithData(call: Call, task: SampleTask, { custom, ...item }: SampleItem) {
  const kinds: Record<string, () => object> = {
    target_statistics: () => ({ targets: targets(call, task) }),
    realtime_statistics: () => ({ targets: realtime(call, task) }),
    daily_report: () => ({ detail: report(call, task, { custom, ...item }) }),
    circle_report: () => ({ detail: circle(task) }),
  };
  const replaced = call.user.role === 'shopping_consultant';
  return { ...item, replaced, ...kinds[item.type]?.() };
}
