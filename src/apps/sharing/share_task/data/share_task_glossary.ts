/*
 * Holds the help texts for the figures of share tasks, as topics made of a title and sections of
 * lines. Sentences needed by several topics are constants placed into each of them, so that a
 * figure is explained in the same words on different screens. The object is checked against
 * `HelpTopic` with `satisfies`, which keeps the exact keys, and the type at the end is made from
 * these. The texts state limits and formulas, such as 90% and 70% for the execution rate, and have
 * to change together with the code that applies them.
 */
import type { HelpTopic } from '#components/bars/HelpTopicPage.tsx';

/**
 * The example counts 10 × 2 = 20 shares due, and 15 ÷ 20 = 75%. Tables with one guide or one task
 * per row word the rate differently, because there it counts just tasks or just staff.
 */
const executionRate =
  '员工执行率：已分享的人次 ÷ 应分享的人次。一名员工收到几个任务，就算几人次。例如 10 名员工各收到 2 个任务，共分享了 15 次，执行率就是 75%。';
/**
 * Speaks of a sum over tasks, so the topics about a single task have their own line for visitors.
 */
const visitors = '总访问人数：通过员工的分享进来看过的人数，各个任务相加。';
const onlineSales = '线上销售额：这些访问顾客在线上商城下单的金额。';
const shopSales = '3天内返店销售额：这些访问顾客在访问后 3 天内回到门店消费的金额。';
const sales = [onlineSales, shopSales];
/**
 * Used as a whole section, and its contents also as part of `sortingAndPeriod`. A task that runs
 * over the end of a month is counted in both months.
 */
const period = {
  title: '统计时间',
  contents: [
    '“本月”和“上月”按任务的执行日期统计：任务只要有一天在这个月内，就计入这个月；跨月的任务两个月都会计入。',
  ],
};
const sorting =
  '点“员工执行率”旁的箭头可以切换排序：箭头向上时执行率低的排在前面，方便先提醒落后的；箭头向下时高的排在前面。';
/**
 * For the tables whose rows can be sorted by the execution rate. It reads `sorting` and `period`
 * at once, so both must be declared above it.
 */
const sortingAndPeriod = { title: '排序和统计时间', contents: [sorting, ...period.contents] };

const totalReward = '总奖励金额：平台奖励金额 + 商户奖励金额。';
const platformReward = '平台奖励金额：由平台出钱发给员工的奖励。';
const retailerReward =
  '商户奖励金额：由您出钱发给员工的奖励。员工带来的访问会员数达到任务要求后，得到任务中设置的奖励金。';
/**
 * For example, 30 withdrawn and 20 not withdrawn belong to a reward of 50.
 */
const withdrawalNote =
  '已提金额是员工已经提走的部分，未提金额是还没有提走的部分，两者相加就是该项奖励的总额。';
/**
 * The total comes first, followed by the two parts that add up to it.
 */
const rewards = [totalReward, platformReward, retailerReward];
const twoLineNote = '平台和商户两列各有两行：上面一行是奖励总额，下面一行是“已提/未提”。';

/** Explains the figures of share tasks, with a topic for each help button. */
export const ShareTaskGlossary = {
  overview: {
    title: '执行与转化概览',
    sections: [
      {
        title: '执行概览：员工有没有去分享',
        contents: [
          '需执行任务数：所选月份内需要员工分享的任务数。',
          executionRate,
          visitors,
          '执行率达到 90% 为“执行力强”，达到 70% 为“执行力尚可”，不到 70% 为“执行力不足”。',
        ],
      },
      {
        title: '转化概览：分享有没有带来生意',
        contents: [
          '可跟踪数据任务数：能知道谁来访问过的任务数，例如海报、商品图片和商城活动。视频和公众号文章在微信里直接打开，无法跟踪。',
          '可跟踪数据任务访问人数：上述任务的访问人数。',
          '会员购买转化人数：“/”前面是访问后买了东西的会员人数，后面是来访问的会员人数。',
          '会员购买转化率：买了东西的会员人数 ÷ 来访问的会员人数。达到 10% 为“转化很好”，达到 5% 为“转化尚可”，不到 5% 为“转化一般”。',
          ...sales,
        ],
      },
      period,
    ],
  },
  hint: {
    title: '数据为什么对不上',
    sections: [
      {
        title: '总数与门店数据',
        contents: [
          '总数包含不属于任何门店的员工。他们的数据记在“商户后台”，可以在门店筛选中查看。',
          '同一个任务会发给多家门店，所以各门店的任务数相加会多于总任务数。',
          '执行率是比例，各门店的执行率不能相加或直接平均。',
          '表格中选择了某家门店时，上方的总数仍然是全部门店的。',
        ],
      },
      {
        title: '门店与导购数据',
        contents: [
          '表格中选择了某位导购时，上方仍然是整个门店的数据。',
          '导购较多时表格会分批显示，请滑到底部看到“没有更多了”再相加。',
        ],
      },
      {
        title: '导购数据与任务详情数据',
        contents: [
          '导购数据是一个人在这个月所有任务的合计，任务详情是一个任务所有员工的合计，两边的单行不能直接比较。',
          '跨月的任务在两个月都会计入，把两个月的数据相加会重复。',
        ],
      },
      {
        title: '刚刚有变化',
        contents: ['查看期间有员工分享或顾客下单时，先后显示的数据会有差别，下拉刷新后再核对。'],
      },
    ],
  },
  tableShop: {
    title: '门店执行数据',
    sections: [
      {
        title: '每行是一家门店',
        contents: [executionRate, visitors, ...sales, '点最后一列可以查看这家门店每位导购的数据。'],
      },
      sortingAndPeriod,
    ],
  },
  performDetail: {
    title: '执行明细',
    sections: [
      {
        title: '每行是一名需要分享这个任务的员工',
        contents: [
          '分享状态：员工把任务分享出去过就是“已分享”，分享几次都一样。',
          '访问人数：通过这名员工的分享进来看过的人数。',
          ...sales,
          '显示“-”表示员工还没有分享，所以没有数据；显示“0”表示已经分享，但还没有人访问或购买。',
        ],
      },
      {
        title: '统计时间',
        contents: ['从任务开始到现在的全部数据，不分月份。'],
      },
    ],
  },
  tableStaff: {
    title: '导购执行数据',
    sections: [
      {
        title: '每行是一名导购',
        contents: [
          '员工执行率：这名导购已分享的任务数 ÷ 收到的任务数。例如收到 4 个任务，分享了 3 个，执行率就是 75%。',
          visitors,
          ...sales,
        ],
      },
      sortingAndPeriod,
    ],
  },
  tableTask: {
    title: '任务执行详情',
    sections: [
      {
        title: '每行是一个任务',
        contents: [
          '员工执行率：已分享这个任务的员工数 ÷ 应分享的员工数。',
          '访问人数：通过员工的分享进来看过的人数。',
          ...sales,
          '查看全部门店时可以勾选“展开到门店”，每行就是一个任务在一家门店的数据。',
        ],
      },
      sortingAndPeriod,
    ],
  },
  rewardStatistics: {
    title: '奖励数据概览',
    sections: [{ title: '奖励金额', contents: [...rewards, withdrawalNote] }, period],
  },
  tableReward: {
    title: '门店奖励数据',
    sections: [
      {
        title: '每行是一家门店所有员工的奖励',
        contents: [
          ...rewards,
          twoLineNote,
          withdrawalNote,
          '点最后一列可以查看这家门店每位导购的奖励。',
        ],
      },
      period,
    ],
  },
  rewardDetail: {
    title: '导购奖励数据',
    sections: [
      {
        title: '每行是一名导购的奖励',
        contents: [
          '获得奖励任务数：让这名导购得到奖励的任务有几个。',
          ...rewards,
          twoLineNote,
          withdrawalNote,
        ],
      },
      period,
    ],
  },
} satisfies Record<string, HelpTopic>;

/**
 * A key added to the glossary becomes a valid topic by itself; removing one makes its remaining
 * uses fail the type check.
 */
export type GlossaryTopic = keyof typeof ShareTaskGlossary;
