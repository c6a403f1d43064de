import type { BusinessHours } from '#features/shop_records/shop_profile.ts';
import type { Db } from './area.ts';
import { refuse } from './area.ts';
import type { Shop, Staff, World } from './world.ts';
import { managerOf } from './world.ts';

/** States of a shop's aggregated payment. */
export const PaymentStates = { requested: 0, configured: 1, notConfigured: 4 };

const FIRST_ACCOUNT_ID = 6101;

/** A shop with the data that the retailer's office manages. */
export interface ManagedShop extends Shop {
  buz_type: string;
  buz_state: string;
  /** One of `PaymentStates`. */
  state: number;
  floor_size: number;
  province_id: string;
  city_id: string;
  area_id: string;
  province_name: string;
  city_name: string;
  area_name: string;
  bus_hours: BusinessHours | null;
  manager_id: number | null;
  account_id: number | null;
}

/** The accounts that receive the payments of shops. Each belongs to a legal person. */
export const receivingAccounts = ({ legalPersons }: World) =>
  legalPersons.map(({ name }, index) => ({
    id: FIRST_ACCOUNT_ID + index,
    name,
    merchant_id: `88200${FIRST_ACCOUNT_ID + index * 37}`,
    enabled_status: index === 3 ? 'DISABLED' : 'ENABLED',
    state: index === 2 ? 0 : 1,
  }));

/** The city area of each of the retailer's districts, by the code of the district. */
const areas: Record<string, [id: string, name: string]> = {
  D01: ['330106', '西湖区'],
  D02: ['330108', '滨江区'],
  D03: ['330110', '余杭区'],
};

/** Shops that are closed or not open yet. */
const inactiveShops: [name: string, buz_state: string, buz_type?: string][] = [
  ['大关店', 'closed'],
  ['三墩店', 'closing'],
  ['滨和店', 'preparing', 'franchised_store'],
  ['星桥店', 'closed', 'franchised_store'],
];

/** The first six shops have aggregated payment, the seventh has requested it. */
function paymentStateOf(index: number) {
  if (index < 6) return PaymentStates.configured;
  return index === 6 ? PaymentStates.requested : PaymentStates.notConfigured;
}

function seed(world: World): ManagedShop[] {
  const { shops, org, districts } = world;
  const profile = (shop: Shop, index: number) => {
    const [area_id, area_name] = areas[shop.district_code]!;
    return {
      ...shop,
      floor_size: 90 + index * 15,
      province_id: '330000',
      city_id: '330100',
      area_id,
      province_name: '浙江省',
      city_name: '杭州市',
      area_name,
      bus_hours: {
        weekday_open_time: '09:00:00',
        weekday_close_time: '21:00:00',
        weekend_open_time: '09:00:00',
        weekend_close_time: '21:30:00',
      },
    };
  };
  const active = shops.map((shop, index) => {
    const state = paymentStateOf(index);
    return {
      ...profile(shop, index),
      buz_type: index === 4 ? 'franchised_store' : 'regular_chain',
      buz_state: index === 5 ? 'resting' : 'opened',
      state,
      manager_id: managerOf(world, shop.id).id,
      account_id: state === PaymentStates.configured ? FIRST_ACCOUNT_ID + (index % 2) : null,
    };
  });
  const inactive = inactiveShops.map(([nickname, buz_state, buz_type = 'regular_chain'], index) => {
    const id = 131 + index;
    const district = districts[index % districts.length]!;
    const shop: Shop = {
      id,
      code: `S${id}`,
      name: `${org.short_name}${nickname}`,
      nickname,
      district_code: district.code,
      district_name: district.name,
      phone: `0571-8800${1300 + index}`,
      address: `杭州市${nickname.slice(0, 2)}路 ${index * 9 + 3} 号`,
    };
    return {
      ...profile(shop, index),
      buz_state,
      buz_type,
      state: PaymentStates.notConfigured,
      manager_id: null,
      account_id: null,
    };
  });
  return [...active, ...inactive];
}

/** All shops of the retailer. The open ones have the newest values of `world.shops`. */
export function managedShops(db: Db): ManagedShop[] {
  const list = db.table('managed_shops', seed);
  for (const shop of list) {
    Object.assign(
      shop,
      db.world.shops.find(({ id }) => id === shop.id),
    );
  }
  return list;
}

export const managedShop = (db: Db, id: unknown): ManagedShop =>
  managedShops(db).find((shop) => String(shop.id) === String(id)) ?? refuse(404, '门店不存在');

/** The fields of a shop that other mini apps read. */
const worldFields = (shop: ManagedShop): Shop => {
  const { id, code, name, nickname, district_code, district_name, phone, address } = shop;
  const { manager_id } = shop;
  return { id, code, name, nickname, district_code, district_name, phone, address, manager_id };
};

export const isActive = ({ buz_state }: ManagedShop) => ['opened', 'resting'].includes(buz_state);

/** Copies changes of a shop to `world.shops`. A new shop is added once it is active and has a guide. */
export function publish(db: Db, shop: ManagedShop) {
  const { shops, guides } = db.world;
  const published = shops.find(({ id }) => id === shop.id);
  const hasGuide = guides.some(({ shop_id }) => shop_id === shop.id);
  if (published) Object.assign(published, worldFields(shop));
  else if (isActive(shop) && hasGuide) shops.push(worldFields(shop));
}

/** Changes the manager of a shop. The former manager loses the role if no other shop is left. */
export function changeManager(db: Db, shop: ManagedShop, manager?: Staff) {
  const former = db.world.staff.find(({ id }) => id === shop.manager_id);
  shop.manager_id = manager?.id ?? null;
  publish(db, shop);
  const hasShop = managedShops(db).some(({ manager_id }) => manager_id === former?.id);
  if (former && !hasShop && !former.roles.includes('region_boss')) {
    former.roles = former.roles.filter((role) => role !== 'region_shopowner');
  }
  if (manager && !manager.roles.includes('region_shopowner')) {
    manager.roles = ['region_shopowner', ...manager.roles];
  }
}
