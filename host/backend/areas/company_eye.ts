import type { Area, Db } from '../area.ts';
import { checkOrg, refuse } from '../area.ts';
import { chance, month } from '../chance.ts';
import { figuresOf, monthFrom, within } from '../figures.ts';

type Figures = ReturnType<typeof figuresOf>;

interface Definition {
  code: string;
  name: string;
  unit?: string;
  description: string;
  value: (figures: Figures) => number;
  reason: string;
  suggestion: string;
}

const percent = '%';
const definitions: Definition[] = [
  {
    code: 'xse',
    name: '月销售额',
    unit: '元',
    description: '当月所有门店的销售总额',
    value: ({ sales }) => sales,
    reason: '客流减少、畅销商品缺货或促销力度不足。',
    suggestion: '检查畅销商品的库存，安排导购回访近三个月未到店的会员。',
  },
  {
    code: 'mll',
    name: '毛利率',
    unit: percent,
    description: '毛利占销售额的比例',
    value: ({ sales, profit }) => (sales ? (profit / sales) * 100 : 0),
    reason: '低毛利商品占比偏高，或折扣过大。',
    suggestion: '增加高毛利辅食与洗护商品的连带销售，控制整单折扣。',
  },
  {
    code: 'kdj',
    name: '客单价',
    unit: '元',
    description: '平均每笔订单的金额',
    value: ({ sales, orders }) => (orders ? sales / orders : 0),
    reason: '顾客多为单件购买，缺少组合推荐。',
    suggestion: '设置满额赠品，导购结账前推荐一件相关商品。',
  },
  {
    code: 'xks',
    name: '新会员数',
    unit: '位',
    description: '当月新加入的会员',
    value: ({ new_customer }) => new_customer,
    reason: '门店拉新活动少，老客带新客的奖励不明显。',
    suggestion: '与附近的产科、月子中心合作，开展孕妈课堂。',
  },
];

/** One definition's record of a month: 20240502 is the second of May. */
function indicatorOf(db: Db, yearMonth: string, index: number) {
  const { unit, value, reason, suggestion, ...definition } = definitions[index]!;
  const figures = figuresOf(db, within(yearMonth));
  const luck = chance(`${yearMonth}${definition.code}`);
  const is_excellent = luck.next() > 0.5;
  const isPercent = unit === percent;
  const own = value(figures);
  const ranks = {
    recommend_range_type: 'province',
    province_name: '浙江省',
    province_percent_rank: is_excellent ? luck.between(650, 960) / 10 : luck.between(60, 350) / 10,
  };
  const better = is_excellent ? 0.9 : 1.3;
  return {
    id: Number(yearMonth) * 100 + index + 1,
    org_code: db.world.org.code,
    dim_date_id: yearMonth,
    is_excellent,
    value: own,
    value_type: isPercent ? 'percent' : 'number',
    unit,
    data_indicator_definition: {
      id: index + 1,
      ...definition,
      unit: isPercent ? undefined : unit,
    },
    ranks,
    has_figures: figures.days > 0,
    province_excellent_value: own * better * 1.1,
    province_average_value: own * better * 0.9,
    country_average_value: own * better * 0.8,
  };
}

function indicatorById(db: Db, id = '') {
  const index = Number(id.slice(6)) - 1;
  if (!/^\d{8}$/.test(id) || !definitions[index]) return refuse(404, '指标不存在');
  return { index, yearMonth: id.slice(0, 6), indicator: indicatorOf(db, id.slice(0, 6), index) };
}

const visitsOf = (db: Db) => db.table('company_eye_visits', () => ({ count: 0 }));

const root = '/gbj/v2/retailers/:org';

/** How the company stands among similar ones. Reports are made of months that are over. */
export const companyEye: Area = {
  [`GET ${root}/data_view/retailer_data_eye/read.json`]: ({ params, db }) => {
    checkOrg(params.org, db);
    return { dim_date_id: month(-1), visit_count: visitsOf(db).count };
  },
  [`GET ${root}/data_view/prominent.json`]: ({ params, query, db }) => {
    checkOrg(params.org, db);
    const yearMonth = query.month ?? '';
    if (!/^\d{6}$/.test(yearMonth)) refuse(422, '月份不正确');
    visitsOf(db).count++;
    if (yearMonth >= month()) return [];
    return definitions
      .map((_, index) => indicatorOf(db, yearMonth, index))
      .filter(({ has_figures }) => has_figures);
  },
  [`GET ${root}/indicator_definitions/:id.json`]: ({ params, db }) => {
    checkOrg(params.org, db);
    const definition = definitions[Number(params.id) - 1] ?? refuse(404, '指标不存在');
    const { reason, suggestion } = definition;
    return {
      ...definition,
      id: Number(params.id),
      reason: `<p>${reason}</p>`,
      suggestion: `<p>${suggestion}</p>`,
    };
  },
  [`GET ${root}/data_view/:id/reference.json`]: ({ params, db }) => {
    checkOrg(params.org, db);
    const { ranks, ...reference } = indicatorById(db, params.id).indicator;
    return { ...reference, ...ranks };
  },
  [`GET ${root}/data_view/:id/trend.json`]: ({ params, db }) => {
    checkOrg(params.org, db);
    const { index, yearMonth } = indicatorById(db, params.id);
    return Array.from({ length: 6 }, (_, point) => {
      const shown = monthFrom(yearMonth, point - 5);
      return { month: shown, ...indicatorOf(db, shown, index).ranks };
    });
  },
};
