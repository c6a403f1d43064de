/*
 * Exercises the pure shop functions directly, with no store or request: the mistakes that block
 * saving, and the way a loaded shop takes through the form back into a payload.
 */
import { expect, test } from 'vitest';
import { buildShopPayload, parseShopProfile, shopFault } from './shop_profile';

// The first row has two mistakes, and the name is reported because it is checked first.
test.each([
  ['', '12a', '请填写门店简称'],
  ['文新店', '12a5', '门店面积请输入数字'],
  ['文新店', '1.2.3', '门店面积请输入数字'],
  ['文新店', '.5', '门店面积请输入数字'],
])('a shop named "%s" with "%s" m² has the mistake: %s', (nickname, floor_size, fault) => {
  expect(shopFault({ nickname, floor_size })).toBe(fault);
});

// An empty size skips the number check, and "12." passes because digits after the dot are
// optional.
test.each(['', '120', '12.5', '12.'])('a shop with "%s" m² can be saved', (floor_size) => {
  expect(shopFault({ nickname: '文新店', floor_size })).toBeUndefined();
});

test('the address picker starts with the region of the shop', () => {
  const shop = { nickname: '文新店', province_id: 330000, city_id: 330100, area_id: 330106 };
  expect(parseShopProfile(shop).addressPicker).toEqual(['330000', '330100', '330106']);
});

// The weekend times come from `parseShopProfile`; `buildShopPayload` gets no defaults and would
// leave them undefined.
test('a loaded shop is saved with its own hours, and with default hours where it has none', () => {
  const shop = {
    id: 1,
    nickname: '文新店',
    bus_hours: { weekday_open_time: '09:30:00', weekday_close_time: '22:00:00' },
  };
  expect(buildShopPayload(parseShopProfile(shop)).bus_hours).toEqual({
    ...shop.bus_hours,
    weekend_open_time: '07:45:00',
    weekend_close_time: '20:00:00',
  });
});
