import type { GuideTarget, MonthTarget } from '#apps/contests/target_assign/store/split.ts';
import type { Area, Call, Db } from '../area.ts';
import { checkShop, refuse } from '../area.ts';
import { addMonths, inPeriod, month } from '../dates.ts';
import { figuresOf } from '../figures.ts';
import { guidesOf, type Shop, shopById } from '../world.ts';
import { profitTarget, targetsOf } from './targets.ts';

type Split = Pick<MonthTarget, 'mode'> & { id: number; guide_targets: GuideTarget[] };

/** The targets of a shop in a month. */
export function goalsOf(db: Db, { id }: Pick<Shop, 'id'>, yearMonth: string) {
  const { values } = targetsOf(db);
  const shop = shopById(db.world, id);
  return {
    sale_goal: values[`${yearMonth}sales`]?.[shop.code] ?? 0,
    newcustomer_goal: values[`${yearMonth}new_customer`]?.[shop.code] ?? 0,
    profit_goal: profitTarget(db, [shop], yearMonth),
  };
}

const keyOf = (shop: Pick<Shop, 'id'>, yearMonth: string) => `${shop.id} ${yearMonth}`;
const splitId = (shop: Shop) => 7000 + shop.id;

/** How the shops have split their targets, by `keyOf`. The first shop hasn't split those of this month yet. */
const splits = (db: Db) =>
  db.table('month_splits', ({ shops }) => {
    const rows: Record<string, Split> = {};
    for (const shop of shops.slice(1)) {
      const goals = goalsOf(db, shop, month());
      const guides = guidesOf(db.world, shop);
      // Adding the index spreads the remainder, so the shares add up to the goal.
      const share = (goal: number, index: number) => Math.floor((goal + index) / guides.length);
      rows[keyOf(shop, month())] = {
        id: splitId(shop),
        mode: 'custom',
        guide_targets: guides.map(({ id, name }, index) => ({
          guide_id: id,
          guide_name: name,
          sale_goal: share(goals.sale_goal, index),
          newcustomer_goal: share(goals.newcustomer_goal, index),
          profit_goal: share(goals.profit_goal, index),
        })),
      };
    }
    return rows;
  });

/** The targets of a shop's present guides. Undefined until they are split. */
export function splitOf(db: Db, shop: Pick<Shop, 'id'>, yearMonth: string): Split | undefined {
  const split = splits(db)[keyOf(shop, yearMonth)];
  if (!split) return undefined;
  const guideIds = guidesOf(db.world, shop).map(({ id }) => id);
  const guide_targets = split.guide_targets.filter(({ guide_id }) =>
    guideIds.includes(Number(guide_id)),
  );
  return { ...split, guide_targets };
}

function statusOf(goal: number, split?: Split) {
  if (!goal) return 'cannot_assigned';
  return split ? 'assigned' : 'not_assigned';
}

function targetOf(db: Db, shop: Shop, yearMonth: string): MonthTarget {
  const goals = goalsOf(db, shop, yearMonth);
  const split = splitOf(db, shop, yearMonth);
  const guides = guidesOf(db.world, shop);
  const lastMonth = inPeriod(addMonths(yearMonth, -1));
  return {
    status: statusOf(goals.sale_goal, split),
    ...goals,
    profit_flag: 0,
    ...split,
    // Guides who joined after the split have no targets.
    guide_targets: guides.map(({ id, name }) => ({
      guide_id: id,
      guide_name: name,
      ...split?.guide_targets.find(({ guide_id }) => Number(guide_id) === id),
    })),
    last_month_guide_statistics: guides.map(({ id }) => {
      const { sales, new_customer, profit } = figuresOf(db, lastMonth, { guide_id: id });
      return { guider_id: id, amount: sales, new_customer, profit };
    }),
  };
}

function save(call: Call) {
  const { params, body, db } = call;
  const { shop_id, year_month, mode, guide_targets } = body?.record ?? {};
  const shop = checkShop(shop_id, call);
  // The path has the id of the split that the user has seen, or none for the first split.
  const isUnchanged = String(splitOf(db, shop, year_month)?.id ?? '') === (params.id ?? '');
  if (!isUnchanged) refuse(422, '该门店的指标已被他人拆分');
  const guideIds = guidesOf(db.world, shop).map(({ id }) => id);
  const worksInShop = ({ guide_id }: GuideTarget) => guideIds.includes(Number(guide_id));
  if (!guide_targets?.length || !guide_targets.every(worksInShop)) {
    refuse(422, '导购不属于该门店');
  }
  const id = splitId(shop);
  splits(db)[keyOf(shop, year_month)] = { id, mode, guide_targets };
  return { id };
}

/** The roles that manage the targets of all shops. */
const officeRoles = ['region_boss', 'region_operation', 'region_operation_manager'];

/** The targets of shops, split by their managers among the guides. */
export const monthSplits: Area = {
  'GET /super_data/shops/manages.json': ({ user, db }) =>
    db.world.shops
      .filter(
        ({ id }) =>
          officeRoles.includes(user.role) ||
          (user.role === 'region_shopowner' && id === user.staff.shop_id),
      )
      .map(({ id, code, name, nickname }) => ({ id, code, name, nickname })),
  'GET /target_assign/shop_targets/get_targets_info.json': (call) =>
    targetOf(call.db, checkShop(call.query.shop_id, call), call.query.year_month ?? month()),
  'POST /target_assign/shop_targets.json': save,
  'PUT /target_assign/shop_targets/:id.json': save,
};
