import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord, saves } from '#store/loads.ts';
import type { MonthTarget } from './split';

interface ShopMonth {
  shop_id: number | string;
  /** "202405" */
  year_month: string;
}
type SavedTarget = MonthTarget & ShopMonth;

const queryShops = endpoint<unknown, Shop[]>(null, 'GET /super_data/shops/manages.json', {
  needs: 'list',
});
const getTarget = endpoint<ShopMonth, MonthTarget>(
  null,
  'GET /target_assign/shop_targets/get_targets_info.json',
  { query: ({ shop_id, year_month }) => ({ shop_id, year_month }), needs: ['status'] },
);
const body = ({ last_month_guide_statistics, ...record }: SavedTarget) => ({ record });
const postTarget = endpoint<SavedTarget>(null, 'POST /target_assign/shop_targets.json', { body });
const putTarget = endpoint<SavedTarget>(null, 'PUT /target_assign/shop_targets/{id}.json', {
  body,
});

const createTarget = createsOnce({
  name: 'month_target',
  send: postTarget,
  keyOf: ({ shop_id, year_month }) => [shop_id, year_month],
  list: async (month: ShopMonth) => [await getTarget(month)].filter(({ id }) => id != null),
  idOf: ({ id }) => id!,
  // A shop has one for each month.
  isOnly: true,
  nameOf: () => '本月目标的拆分',
  keep: ({ shop_id, year_month }) => ({ shop_id, year_month }),
  edit: putTarget,
});

export const managedShops = loadsRecord('ManagedShops', async (_: object) => {
  const shops = await queryShops({});
  if (!shops.length) throw { message: '您没有可管理的门店' };
  return shops;
});

export const monthTarget = loadsRecord('MonthTarget', getTarget, {
  after({ status, guide_targets }) {
    if (status === 'cannot_assigned' || guide_targets?.length) return;
    Notification.alert({ message: '该门店没有导购, 无法拆分目标!', okText: '确认' });
  },
});

export const saveTarget = saves(
  'saveTarget',
  async (target: SavedTarget) => {
    await (target.id == null ? createTarget(target) : putTarget(target));
  },
  {
    running: ({ id }) => (id == null ? '正在拆分...' : '正在更新...'),
    success: ({ id }) => (id == null ? '拆分成功!' : '更新成功!'),
    failure: '执行失败',
    renews: [monthTarget],
  },
);

export const monthTargetPart: StorePart = { parts: [managedShops, monthTarget, saveTarget] };
