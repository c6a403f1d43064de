/*
 * Fetches the shops that the user manages and the goals of one shop for one month, and sends the
 * split of those goals over the guides back. A load fills `monthTarget`; `saveTarget` posts or
 * puts the edited record, and its done action writes that record into `monthTarget` without
 * waiting for a new load. `monthTargetPart` brings the three into a store together, which that
 * handler relies on.
 */
import { accessibleShop, NO_SHOPS } from '#features/own_shops/own_shops.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, rows } from '#store/answer.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';
import { type MonthTarget, monthTargetAnswer } from './split';

interface ShopMonth {
  shop_id: Id;
  /** Such as "202405". */
  year_month: string;
}
type TargetToSave = MonthTarget & ShopMonth;

const queryShops = endpoint(null, 'GET /super_data/shops/manages.json').answers(
  rows(accessibleShop),
);
const getTarget = endpoint<ShopMonth>(
  null,
  'GET /target_assign/shop_targets/get_targets_info.json',
  { query: ['shop_id', 'year_month'] },
).answers(monthTargetAnswer);
// Last month's results are only received, never sent.
const body = ({ last_month_guide_statistics, ...record }: TargetToSave) => ({ record });
const postTarget = endpoint<TargetToSave>(null, 'POST /target_assign/shop_targets.json', { body });
const putTarget = endpoint<TargetToSave>(null, 'PUT /target_assign/shop_targets/{id}.json', {
  body,
});

export const managedShops = loadsRecord('ManagedShops', async (_: object) => {
  const shops = await queryShops({});
  // An empty list counts as a failed load, so whoever reads the loaded shops can rely on at least
  // one.
  if (!shops.length) throw { message: NO_SHOPS };
  return shops;
});

/**
 * A target without an id is created, one with an id is updated. The done handler below copies the
 * request, so after a first split the id is still missing until the targets are loaded again.
 */
export const saveTarget = saves(
  'saveTarget',
  (target: TargetToSave) => (target.id == null ? postTarget(target) : putTarget(target)),
  {
    running: ({ id }) => (id == null ? '正在拆分...' : '正在更新...'),
    success: ({ id }) => (id == null ? '拆分成功!' : '更新成功!'),
    failure: '执行失败',
  },
);

export const monthTarget = loadsRecord('MonthTarget', getTarget, {
  // The saved split shows at once, until the targets are loaded again.
  handlers: [
    on(saveTarget.actions.saveTargetDone, (_, { request }) => ({
      result: { ...request, status: 'assigned' },
    })),
  ],
  *onSuccess({ status, guide_targets }): SagaSteps {
    const router = yield* storeContext('router');
    // If the router isn't shown when the answer arrives, the warning is dropped, not postponed.
    if (!router.isShown()) return;
    const hasShopGoals = status !== 'cannot_assigned';
    if (hasShopGoals && !guide_targets?.length) {
      Notification.alert({ message: '该门店没有导购, 无法拆分目标!', okText: '确认' });
    }
  },
});

export const monthTargetPart: StorePart = { parts: [managedShops, monthTarget, saveTarget] };
