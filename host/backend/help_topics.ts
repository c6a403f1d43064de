/**
 * Holds the explanations shown for dashboard cards, looked up by card code. Each figure is a tuple
 * whose position decides its meaning, and `topic` turns these tuples into named columns below a
 * heading. A text that several cards share is built once as a constant and listed under each code,
 * so an edit to it changes all those cards.
 */
type Figure = [name: string, meaning: string, formula?: string, memo?: string];

/**
 * Goes into the fourth place of a figure, so a figure without a formula needs `undefined` before
 * it.
 */
const rolling = '回滚 30 天，不含今天。';

/** The help for a card: its name, its use, and what the figures mean. */
const topic = (name: string, use: string, ...figures: Figure[]) => ({
  scene: { column_name: name, column_spec: use },
  columns: figures.map(([column_name, column_spec, column_algorithm, memo]) => ({
    column_name,
    column_spec,
    column_algorithm,
    memo,
  })),
});

const returns = topic(
  '退货率',
  '找出退货多的商品，核对质量和陈列。',
  ['退货量', '会员退回的件数', undefined, rolling],
  ['退货额', '退回商品的金额'],
  ['退货率', '退货件数占销售件数的比例', '退货量 ÷ 销售量'],
);
/**
 * Days left, for example: 60 sold in 30 days is 2 a day, so a stock of 10 lasts 5 days.
 */
const replenish = topic(
  '热销品待补货清单',
  '每天开店前查看，及时向仓库要货。',
  ['库存数', '门店现有件数'],
  ['可卖天数', '按近 30 天的销量还能卖几天', '库存数 ÷ 日均销量'],
  ['在途数', '已发货、还没到店的件数'],
);
const lacks = topic(
  '常规品缺货清单',
  '补齐门店应有的商品。',
  ['本店销量', '本店近 30 天的销量', undefined, rolling],
  ['类型', '近 30 天卖过的为“无库有销”，没有卖过的为“无库无销”'],
);
const slow = topic(
  '滞销商品清单',
  '决定哪些商品该做促销或调拨。',
  ['库存量', '门店现有件数'],
  ['无售天数', '最后一次卖出到今天的天数'],
);
/**
 * By the formula, 120 after 100 gives 0.2, and a fall gives a negative number.
 */
const dailySales = topic(
  '门店销售',
  '看每天的销售节奏，安排排班和活动。',
  ['销售额', '当天的销售金额'],
  ['实收额', '扣除优惠券和积分后的金额'],
  ['环比', '和前一天相比的变化；整月的数据和上月同期相比', '（本期 − 上期）÷ 上期'],
  ['同比', '和去年同月同一天相比的变化'],
);
/**
 * Here `undefined` keeps the formula's place, so that the note on birthdays lands in `memo`.
 */
const members = topic('会员构成', '按宝宝的阶段安排商品和沟通。', [
  '人数',
  '处于该阶段的会员人数',
  undefined,
  '以会员登记的宝宝生日为准。',
]);
/**
 * Both rates divide by the check-ins due: with 20 due, 15 done and 10 on target, they are 75% and
 * 50%.
 */
const checkIns = topic(
  '打卡考核',
  '督促导购按时完成分享任务。',
  ['执行打卡率', '有多少应打卡的人打了卡', '实打卡人次 ÷ 应打卡人次'],
  ['打卡达标率', '有多少应打卡的人达到目标', '达标人次 ÷ 应打卡人次'],
);

/** The texts behind the help icons of cards, by the code of the card. */
export const helpTopics = {
  ZBDC: topic(
    '指标达成',
    '每天对照时间进度，决定下一步抓什么。',
    ['销售', '本月销售额占目标的比例', '本月销售额 ÷ 本月销售目标'],
    ['毛利', '本月毛利额占目标的比例'],
    ['新客', '本月新会员人数占目标的比例'],
  ),
  DXGZCJRK: topic('典型工作场景', '按步骤完成每天的例行工作。', [
    '完成数',
    '已处理的事项和全部事项',
  ]),
  THL_HG30T3: returns,
  MDJ_THL_HG30T3: returns,
  CGJ_THL_HG30T3: returns,
  RXPDBHQD: replenish,
  MDJ_RXPDBHQD: replenish,
  CGJ_RXPDBHQD: replenish,
  CGPQHLQD_HG30T: lacks,
  // No typing mistake: the dashboards ask for this spelling.
  MDJ_CGPTHQD_HG30T: lacks,
  ZXSPQD: slow,
  MDJ_ZXSPQD: slow,
  CGJ_ZXSPQD: slow,
  PLXSJG: topic(
    '品类销售结构',
    '比较各品类的贡献，调整陈列和库存。',
    ['销售占比', '该品类占全部销售的比例'],
    ['毛利率', '毛利额占销售额的比例'],
  ),
  MDXST: dailySales,
  MDXSQK: dailySales,
  MDHYSMQJG: members,
  QYHYYLJG: members,
  MDHYJYQK: topic(
    '会员经营情况',
    '跟进每个会员方案的执行。',
    ['完成', '已沟通人数和应沟通人数'],
    ['返店', '沟通后回到门店的人数'],
  ),
  GTFDQK: topic(
    '沟通返店情况',
    '看每位导购的沟通效果。',
    ['均返店时间', '沟通后平均几天回店'],
    ['自助沟通', '没有任务、导购主动发起的沟通'],
  ),
  MDXSYJ: topic(
    '导购销售业绩',
    '比较导购的产出，安排带教。',
    ['日人效', '每个销售日的平均销售额', '销售额 ÷ 销售天数'],
    ['销售天数', '有销售的天数'],
  ),
  DGXSYJ: topic('导购销售业绩', '比较各门店导购的产出。', [
    '销售占比',
    '导购销售额占门店销售额的比例',
  ]),
  DGKH_GTRW: topic('沟通任务', '按完成率奖惩。', ['完成率', '已完成任务占全部任务的比例']),
  DGKH_DDYL: topic('单单有礼', '按领取率奖惩。', ['领取率', '领取礼品的会员占可领会员的比例']),
  DGKH_XKSH: topic('新客熟化', '奖励把新客变成熟客的导购。', [
    '成功熟化数',
    '一个月内再次消费的新客',
  ]),
  DGKH_HYSJ: topic('会员升级', '鼓励登记和绑定会员。', ['升级率', '完成登记或绑定的会员比例']),
  SJPT_V1: checkIns,
  SJPT_V2: checkIns,
  SPJCXX: topic('商品基础信息', '推荐搭配时参考。', ['渗透率', '买过该商品的小票占全部小票的比例']),
};
