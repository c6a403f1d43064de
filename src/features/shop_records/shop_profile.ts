import type { Id } from '#store/answer.ts';

const hourFields = [
  'weekday_open_time',
  'weekday_close_time',
  'weekend_open_time',
  'weekend_close_time',
] as const;
/** Times of day as "07:45:00". */
export type BusinessHours = Partial<Record<(typeof hourFields)[number], string>>;

export interface ShopProfile {
  id?: Id;
  code?: string;
  name?: string;
  nickname: string;
  buz_type?: string;
  /** The shop sells online while it is "opened" or "resting". */
  buz_state?: string;
  /** State of the aggregated payment: 0 applied for, 1 configured, 4 not configured. */
  state?: number | string;
  /** Square metres. The form keeps them as a text. */
  floor_size?: number | string | null;
  province_id?: Id;
  city_id?: Id;
  area_id?: Id;
  province_name?: string;
  city_name?: string;
  area_name?: string;
  address?: string;
  bus_hours?: BusinessHours | null;
  manager?: { id: Id; nick_name?: string; phone?: string } | null;
  payment_codes?: unknown;
  /** Name of the receiving account. */
  merchant_name?: string | null;
  /** Set once the receiving account was changed, until the shop is loaded again. */
  isOutdated?: boolean;
  /** Ids of the chosen region, for the area picker. */
  addressPicker?: string[];
  /** Misspelt by the back-end, which requires the field for a new shop. */
  addresCode?: string[];
  /** Id of the manager chosen in the form. */
  manager_id?: Id;
  /** The manager's name. */
  nick_name?: string;
}

export const shopTypes = [
  { value: 'regular_chain', label: '直营' },
  { value: 'franchised_store', label: '加盟' },
];

/** Returns the first mistake that keeps a shop from being saved, as a text for the user. */
export function shopFault({ nickname, floor_size }: ShopProfile): string | undefined {
  if (!nickname?.trim()) return '请填写门店简称';
  if (floor_size && !/^\d+(\.\d*)?$/.test(String(floor_size))) return '门店面积请输入数字';
}

export const newShop: ShopProfile = {
  nickname: '',
  code: '',
  address: '',
  manager_id: '',
  buz_type: 'regular_chain',
  floor_size: '100',
  addressPicker: [],
  addresCode: [],
  bus_hours: {
    weekday_open_time: '08:00:00',
    weekday_close_time: '21:00:00',
    weekend_open_time: '08:00:00',
    weekend_close_time: '21:00:00',
  },
};

/** For the times that a loaded shop lacks. */
const defaultHours: BusinessHours = {
  weekday_open_time: '07:45:00',
  weekday_close_time: '18:00:00',
  weekend_open_time: '07:45:00',
  weekend_close_time: '20:00:00',
};

/** Picks the four times, and takes missing ones from `defaults`. */
const completeHours = (hours: BusinessHours | null | undefined, defaults: BusinessHours = {}) =>
  Object.fromEntries(
    hourFields.map((field) => [field, hours?.[field] || defaults[field]]),
  ) as BusinessHours;

/** Prepares a loaded shop for the form and the detail. */
export function parseShopProfile(shop: ShopProfile): ShopProfile {
  const { province_id, city_id, area_id, floor_size, manager } = shop;
  return {
    ...shop,
    bus_hours: completeHours(shop.bus_hours, defaultHours),
    addressPicker: [province_id, city_id, area_id].flatMap((id) => (id ? [String(id)] : [])),
    floor_size: floor_size && String(floor_size),
    manager_id: manager?.id,
    nick_name: manager?.nick_name,
  };
}

/** The record that the back-end takes for saving a shop. */
export const buildShopPayload = (shop: ShopProfile) => ({
  ...shop,
  scenes: 'mall',
  shop_type: 'offline',
  common: true,
  delivery_methods: [1, 2],
  partner: true,
  need_data_analysis: true,
  omni_channel: false,
  bus_hours: completeHours(shop.bus_hours),
});
