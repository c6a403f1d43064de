import type { Area, Call, Db } from '../area.ts';
import { checkShop, paged, refuse } from '../area.ts';
import { ratio, sumOf } from '../arithmetic.ts';
import { assessment, checkInActivities, requestedActivities } from '../check_ins.ts';
import { addMonths, day, inRange, month, now, plainDate, twoDigits } from '../dates.ts';
import { figuresOf, requestedShops } from '../figures.ts';
import { helpTopics } from '../help_topics.ts';
import { seededRandom } from '../random.ts';
import { guidesOf, type Shop, type Staff } from '../world.ts';

/** A promotion. */
interface Plan {
  plan_id: number;
  label: string;
  /** The dashboards read `activity_type`, the mini app for promotions `type`. */
  activity_type: string;
  type: string;
  /** First and last day, as "20240518". */
  first: string;
  last: string;
}

/** The promotions that take place every month, with their first and last day. */
const monthlyPlans: [label: string, type: string, first: number, last: number][] = [
  ['会员日满减', 'hot', 18, 18],
  ['周末囤货季', 'weekend', 6, 8],
  ['奶粉专场海报', 'dm', 1, 10],
  ['纸尿裤补货周', 'supplement', 11, 17],
  ['辅食尝鲜', 'dm', 5, 14],
  ['换季洗护节', 'hot', 20, 24],
  ['玩具半价日', 'weekend', 13, 15],
  ['月末清仓', 'supplement', 25, 28],
  ['新客礼包', 'dm', 1, 28],
  ['老带新', 'hot', 3, 12],
  ['宝宝生日会', 'weekend', 20, 22],
  // The type may be missing.
  ['晒单有礼', '', 8, 20],
  ['米粉第二件半价', 'dm', 2, 9],
  ['湿巾囤货日', 'hot', 9, 10],
  ['周末亲子游泳', 'weekend', 13, 14],
  ['营养品专场', 'dm', 10, 20],
  ['棉柔巾加价购', 'supplement', 4, 11],
  ['孕妈课堂', 'weekend', 7, 7],
  ['推车安全座椅节', 'hot', 15, 21],
  ['睡袋上新', 'dm', 16, 26],
  ['零食拼团', 'supplement', 19, 25],
  ['奶瓶以旧换新', 'hot', 12, 19],
  ['月末会员双倍积分', 'weekend', 27, 28],
];

/** The promotions of a month ("202405"). Later months than the current one have none yet. */
function plansOf(yearMonth: string): Plan[] {
  if (yearMonth > month()) return [];
  return monthlyPlans.map(([label, type, first, last], index) => ({
    plan_id: Number(yearMonth) * 100 + index + 1,
    label: `${Number(yearMonth.slice(4))}月${label}`,
    activity_type: type,
    type,
    first: yearMonth + twoDigits(first),
    last: yearMonth + twoDigits(last),
  }));
}

/** Whether a promotion has started, so that it has figures. */
const hasBegun = ({ first }: Plan) => first <= day(0, '');

/** The score of a promotion, and the average number of items on a receipt. */
function successOf({ label }: Plan) {
  const random = seededRandom(`promotion ${label}`);
  return { score: random.between(58, 97), related_num: random.between(16, 34) / 10 };
}

const STAFF_PER_SHOP = 4;
const SQUARE_METRES_PER_SHOP = 120;

/** The figures of a promotion in some shops, or those of one guide. */
function planFigures(db: Db, plan: Plan, shops: Shop[], guide?: Staff) {
  const { first, last } = plan;
  const people = guide ? 1 : shops.length * STAFF_PER_SHOP;
  const success = successOf(plan);
  const figures = figuresOf(db, inRange(first, last), { shops, guide_id: guide?.id });
  return {
    ...success,
    sales: figures.sales,
    real_amount: figures.received,
    profit: figures.profit,
    profit_rate: ratio(figures.profit, figures.sales),
    human_effect: ratio(figures.sales, figures.days * people),
    floor_effect: ratio(figures.sales, figures.days * shops.length * SQUARE_METRES_PER_SHOP),
    // Reports read `per_cus_sales`, lists `per_customer_sales`.
    per_cus_sales: ratio(figures.sales, figures.orders),
    per_customer_sales: ratio(figures.sales, figures.orders),
    unit_sales: ratio(figures.sales, figures.orders * success.related_num),
    last_updated_at: now(),
  };
}

function requestedPlan({ query }: Call): Plan {
  const plans = plansOf((query.plan_id ?? '').slice(0, 6));
  return (
    plans.find(({ plan_id }) => String(plan_id) === query.plan_id) ?? refuse(404, '活动不存在')
  );
}

const conclusions = (plan: Plan, shops: Shop[]) => [
  `${plan.label}覆盖 ${shops.length} 家门店，活动期内连带率 ${successOf(plan).related_num} 件。`,
  '活动商品的库存低于 7 天销量，建议提前补货。',
  '新客占比偏低，建议在朋友圈提前三天预热。',
];

/**
 * The activities of a promotion, by the kind that is requested. A promotion's own `activity_type` is something else.
 */
const activityNames: Record<string, string[]> = {
  category: ['奶粉', '纸尿裤', '洗护'],
  brand: ['安朵', '晨芽'],
  // Without activities, the mini apps show an empty tab.
  sku: [],
};

/** The shops whose check-ins are requested. For a check-in, guides share something with customers. */
function assessedShops(call: Call): Shop[] {
  const { shop_id } = call.query;
  return shop_id ? [checkShop(shop_id, call)] : requestedShops(call);
}

const shopRows = (call: Call) =>
  assessedShops(call).map((shop) => ({
    shop_id: shop.id,
    shop_name: shop.nickname,
    ...assessment(call, guidesOf(call.db.world, shop)),
  }));

const guideRows = (call: Call) =>
  assessedShops(call).flatMap((shop) =>
    guidesOf(call.db.world, shop).map((guide) => ({
      guider_name: guide.name,
      shop_name: shop.nickname,
      ...assessment(call, [guide]),
    })),
  );

/** Tests whether a shop or guide has completed too few check-ins. */
const isIncomplete = ({ complete_rate }: { complete_rate: number }) => complete_rate < 0.6;

type RowsOf = (call: Call) => { complete_rate: number }[];

/** Creates a handler that lists the check-ins of shops or guides. */
const assessmentPage = (rowsOf: RowsOf) => (call: Call) => {
  const rows = rowsOf(call);
  return paged(
    call.query.uncompleted_only === 'true' ? rows.filter(isIncomplete) : rows,
    call.query,
  );
};

/** Creates a handler that sums up the check-ins. The number of rows is answered as `countField`. */
const assessmentFigures = (rowsOf: RowsOf, countField: string) => (call: Call) => {
  const rows = rowsOf(call);
  const incomplete = rows.filter(isIncomplete).length;
  return {
    tasks_count: requestedActivities(call).length,
    [countField]: rows.length,
    uncompleted_count: incomplete,
    complete_rate: ratio(rows.length - incomplete, rows.length),
  };
};

/** The figures of some sellers' group purchases on the requested days. */
function groupBuying(name: string, sellers: Staff[], { query }: Call) {
  const { begin_date_id: first = day(-30, ''), end_date_id: last = day(0, '') } = query;
  const days = Array.from({ length: 31 }, (_, ago) => day(-ago, '')).filter(inRange(first, last));
  // One generator for each seller and day.
  const generators = sellers.flatMap(({ id }) =>
    days.map((date) => seededRandom(`groups ${id} ${date}`)),
  );
  const randomSum = (most: number) => sumOf(generators, (random) => random.between(0, most));
  const sold = randomSum(4) * 100;
  const reward = sold * 0.05;
  return {
    name,
    visit_mem_num: randomSum(9),
    reward_money: reward,
    sales_money: sold,
    total_money: sold + reward,
  };
}

/** A member of staff in lists of people. */
export const personRecord = ({ id, name, avatar }: Staff) => ({ id, name, avatar });

/** Promotions, check-ins, group buying and the people of the shops. */
export const shopActivities: Area = {
  'GET /promotion_bops/summary_statistics.json': (call) => {
    const { query, db } = call;
    const shops = requestedShops(call);
    const plans = plansOf(query.month ?? month());
    return paged(
      plans.map((plan) => ({ ...plan, ...(hasBegun(plan) && planFigures(db, plan, shops)) })),
      query,
    );
  },
  'GET /promotion_bops/summary_plan_statistics.json': (call) => {
    const plan = requestedPlan(call);
    if (!hasBegun(plan)) return {};
    const { db } = call;
    const shops = requestedShops(call);
    return {
      conclusions: conclusions(plan, shops),
      summary: planFigures(db, plan, shops),
      shops_summary: shops
        .map((shop) => ({ shop_name: shop.nickname, ...planFigures(db, plan, [shop]) }))
        .sort((one, other) => other.floor_effect - one.floor_effect),
      guider_summary: shops
        .flatMap((shop) =>
          guidesOf(db.world, shop).map((guide) => ({
            guider_name: guide.name,
            guider_code: guide.no,
            shop_name: shop.nickname,
            ...planFigures(db, plan, [shop], guide),
          })),
        )
        .sort((one, other) => other.human_effect - one.human_effect),
    };
  },
  'GET /promotion_bops/activity_type_statistics.json': (call) => {
    const plan = requestedPlan(call);
    if (!hasBegun(plan)) return {};
    const shops = requestedShops(call);
    const names = activityNames[call.query.activity_type ?? ''] ?? refuse(422, '活动类型不正确');
    const whole = planFigures(call.db, plan, shops);
    return {
      conclusions: conclusions(plan, shops),
      activity_statistics: names.map((name, index) => {
        const random = seededRandom(`activity ${plan.plan_id} ${name}`);
        const sales = whole.sales / (names.length + 1 + index);
        const orders = Math.round(ratio(sales, whole.per_cus_sales));
        const members = Math.ceil(orders * 0.9);
        return {
          ...whole,
          label: `${name}满 ${(index + 2) * 100} 减 ${(index + 2) * 10}`,
          description: index === 0 ? '限会员' : undefined,
          sales,
          order_num: orders,
          member_num: members,
          quantity: Math.round(orders * whole.related_num),
          new_member_num: random.between(0, Math.ceil(members / 20)),
          category_num_member_num: random.between(0, Math.ceil(members / 8)),
          r6_member_num: random.between(members, members * 2),
          active_member_rate: random.next(),
        };
      }),
    };
  },

  'GET /api/group_buying/product_sharing_task_publishings': ({ query }) => {
    const yearMonth = plainDate(query.month ?? day()).slice(0, 6);
    const hasCheckIns = yearMonth <= month() && yearMonth >= addMonths(month(), -6);
    return hasCheckIns ? checkInActivities(yearMonth) : [];
  },
  'GET /api/group_buying/shop_product_sharing_task_assessments': assessmentPage(shopRows),
  'GET /api/group_buying/shop_product_sharing_task_assessments/statistics': assessmentFigures(
    shopRows,
    'shops_count',
  ),
  'GET /api/group_buying/guider_product_sharing_task_assessments': assessmentPage(guideRows),
  'GET /api/group_buying/guider_product_sharing_task_assessments/statistics': assessmentFigures(
    guideRows,
    'guiders_count',
  ),

  'GET /api/group/shop_statistics.json': (call) =>
    requestedShops(call).map((shop) =>
      groupBuying(shop.nickname, guidesOf(call.db.world, shop), call),
    ),
  'GET /api/group/guider_statistics.json': (call) => {
    const ids = requestedShops(call).map(({ id }) => id);
    return call.db.world.guides
      .filter(({ shop_id }) => ids.includes(shop_id))
      .map((guide) => groupBuying(guide.name, [guide], call));
  },
  'GET /api/group/my.json': (call) => [groupBuying(call.user.staff.name, [call.user.staff], call)],

  'GET /shops/:shop/staffs.json': (call) => {
    const [shop] = requestedShops(call);
    return call.db.world.staff.filter(({ shop_id }) => shop_id === shop!.id).map(personRecord);
  },
  /** People who can stand in for a colleague: one from each other shop. */
  'GET /shops/:shop/replaced_staffs.json': (call) => {
    const [shop] = requestedShops(call);
    const { guides } = call.db.world;
    const others = guides.filter(({ shop_id }) => shop_id !== shop!.id);
    return others
      .filter((one, index) => one.shop_id !== others[index - 1]?.shop_id)
      .map(personRecord);
  },
  'GET /shops/:shop/other_staffs_by_keywords.json': (call) => {
    const [shop] = requestedShops(call);
    const { keywords = '' } = call.query;
    return call.db.world.staff
      .filter(({ name, shop_id }) => shop_id !== shop!.id && name.includes(keywords))
      .map(personRecord);
  },

  'GET /super_data/global/load_helps.json': ({ query }) =>
    query.app ? helpTopics : refuse(422, '缺少应用名称'),
};
