/*
 * Builds monthly reports that compare the company's sales, margin, order value and new members
 * with those of similar companies. The company's own values come from its figures, while the ranks
 * and the others' values are made up around them. An indicator is computed anew for each request
 * from its month and its position in the definitions, and its id encodes both. The only stored
 * state is a counter of report visits.
 */
import type { Area, Db } from '../area.ts';
import { refuse, withOrgCheck } from '../area.ts';
import { addMonths, inPeriod, month } from '../dates.ts';
import { figuresOf } from '../figures.ts';
import { seededRandom } from '../random.ts';

type Figures = ReturnType<typeof figuresOf>;

/** An indicator by which companies are compared. */
interface Definition {
  /**
   * Also part of the random seed, so changing it changes the ranks.
   */
  code: string;
  name: string;
  unit: string;
  description: string;
  value: (figures: Figures) => number;
  /** About how many percent of the similar companies have a worse value. */
  rank: number;
  reason: string[];
  suggestion: string[];
}

const html = (points: string[]) =>
  points.map((point, index) => `<p>${index + 1}. ${point}</p>`).join('');

/**
 * The order matters: the position, counted from 1, is the id of a definition and the last two
 * digits of an indicator's id.
 */
const definitions: Definition[] = [
  {
    code: 'xse',
    rank: 84,
    name: '销售额',
    unit: '元',
    description: '当月所有门店的销售总额',
    value: ({ sales }) => sales,
    reason: [
      '周末客流比上月减少，进店转化率偏低。',
      '畅销奶粉段位缺货，顾客转到其他门店购买。',
      '促销集中在月初，中下旬缺少活动。',
    ],
    suggestion: [
      '每周检查一次畅销商品的库存，低于七天销量就补货。',
      '安排导购回访近三个月未到店的会员。',
      '在月中增加一场会员日，带动下旬销售。',
    ],
  },
  {
    code: 'mll',
    rank: 22,
    name: '毛利率',
    unit: '%',
    description: '毛利占销售额的比例',
    // Without sales the division would give NaN, so the margin is 0. A profit of 250 on sales of
    // 1000 gives 25.
    value: ({ sales, profit }) => (sales ? (profit / sales) * 100 : 0),
    reason: [
      '奶粉、纸尿裤等低毛利商品的销售占比偏高。',
      '整单折扣没有限制，导购习惯直接让利。',
      '高毛利的辅食和洗护用品陈列在货架底层。',
    ],
    suggestion: [
      '把辅食与洗护用品陈列在奶粉旁边，结账前推荐一件。',
      '整单折扣超过九折时由店长确认。',
      '每月淘汰十个毛利低、周转慢的单品。',
    ],
  },
  {
    code: 'kdj',
    rank: 76,
    name: '客单价',
    unit: '元',
    description: '平均每笔订单的金额',
    value: ({ sales, orders }) => (orders ? sales / orders : 0),
    reason: ['顾客多为单件购买，缺少组合推荐。', '满额赠品的门槛低于平均客单价，起不到作用。'],
    suggestion: [
      '把满额赠品的门槛设在平均客单价以上两成。',
      '按宝宝月龄准备组合装，导购结账前推荐一件相关商品。',
    ],
  },
  {
    code: 'xks',
    rank: 31,
    name: '新会员数',
    unit: '位',
    description: '当月新加入的会员',
    value: ({ new_customer }) => new_customer,
    reason: [
      '门店拉新活动少，一个月只有一场孕妈课堂。',
      '老客带新客的奖励不明显，会员不知道可以推荐朋友。',
      '导购没有为进店的新客登记会员。',
    ],
    suggestion: [
      '与附近的产科、月子中心合作，每两周开展一次孕妈课堂。',
      '老客带新客双方都送试用装，并在收银台公示。',
      '把新会员登记数列入导购的每周目标。',
    ],
  },
];

/** An indicator in a month. The id has both: 20240502 is the second indicator in May 2024. */
function indicatorOf(db: Db, yearMonth: string, index: number) {
  const { code, name, description, unit, value, rank } = definitions[index]!;
  // Seeding with month and code gives the same rank on each request, so the trend agrees with the
  // report of the same month.
  const random = seededRandom(`${yearMonth}${code}`);
  const is_excellent = rank > 50;
  const ownValue = value(figuresOf(db, inPeriod(yearMonth)));
  // Shifts the rank by up to 12 points in steps of 0.1: 84 ends up between 72 and 96. With the
  // present ranks the result stays on the same side of 50, in line with is_excellent.
  const ranks = {
    recommend_range_type: 'province',
    province_name: '浙江省',
    province_percent_rank: rank + random.between(-120, 120) / 10,
  };
  // Puts the others on the matching side. An excellent 1000 gives 900, so the values below are
  // 990, 810 and 720. A weak 20 gives 26, so they are 28.6, 23.4 and 20.8.
  const othersValue = ownValue * (is_excellent ? 0.9 : 1.3);
  return {
    id: Number(yearMonth) * 100 + index + 1,
    org_code: db.world.org.code,
    dim_date_id: yearMonth,
    is_excellent,
    value: ownValue,
    value_type: unit === '%' ? 'percent' : 'number',
    unit,
    data_indicator_definition: { id: index + 1, code, name, description, unit },
    ranks,
    province_excellent_value: othersValue * 1.1,
    province_average_value: othersValue * 0.9,
    country_average_value: othersValue * 0.8,
  };
}

/**
 * Splits "20240502" into month 202405 and index 1. A malformed id gives the index NaN and position
 * 00 gives -1; neither has a definition, so both are refused.
 */
function indicatorById(db: Db, id = '') {
  const [, yearMonth = '', position] = /^(\d{6})(\d\d)$/.exec(id) ?? [];
  const index = Number(position) - 1;
  if (!definitions[index]) refuse(404, '指标不存在');
  return { index, yearMonth, indicator: indicatorOf(db, yearMonth, index) };
}

const visitsOf = (db: Db) => db.table('company_eye_visits', () => ({ count: 0 }));

const root = '/gbj/v2/retailers/:org';

/** Compares the company with similar ones. Only past months have a report. */
export const companyEye: Area = withOrgCheck({
  [`GET ${root}/data_view/retailer_data_eye/read.json`]: ({ db }) => ({
    dim_date_id: month(-1),
    visit_count: visitsOf(db).count,
  }),
  [`GET ${root}/data_view/prominent.json`]: ({ query, db }) => {
    const yearMonth = query.month ?? '';
    if (!/^\d{6}$/.test(yearMonth)) refuse(422, '月份不正确');
    // Counted after the check, so a malformed month is no visit, but a month without a report is.
    visitsOf(db).count++;
    // Comparing as text works because both months are six digits with the year first.
    const hasReport = yearMonth < month() && figuresOf(db, inPeriod(yearMonth)).days > 0;
    return hasReport ? definitions.map((_, index) => indicatorOf(db, yearMonth, index)) : [];
  },
  [`GET ${root}/indicator_definitions/:id.json`]: ({ params }) => {
    const definition = definitions[Number(params.id) - 1] ?? refuse(404, '指标不存在');
    const { name, reason, suggestion } = definition;
    return { name, reason: html(reason), suggestion: html(suggestion) };
  },
  [`GET ${root}/data_view/:id/reference.json`]: ({ params, db }) => {
    const { ranks, ...reference } = indicatorById(db, params.id).indicator;
    return { ...reference, ...ranks };
  },
  [`GET ${root}/data_view/:id/trend.json`]: ({ params, db }) => {
    const { index, yearMonth } = indicatorById(db, params.id);
    // Nine months ending with the requested one: 202405 gives 202309 to 202405.
    return Array.from({ length: 9 }, (_, point) => {
      const month = addMonths(yearMonth, point - 8);
      return { month, ...indicatorOf(db, month, index).ranks };
    });
  },
});
