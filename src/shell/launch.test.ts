/*
 * Checks how the JSON texts of a host app become the records that mini apps use. The sign-in
 * record is laid out differently on Android and iOS, so tests of staff and of the main host choose
 * a platform first. The others don't depend on it: the partner is found by the structure of the
 * memo, and page parameters and the content host are read alike everywhere.
 */
import { Platform } from 'react-native';
import { expect, test } from 'vitest';
import { Settings } from '#settings.ts';
import {
  corvanPartner,
  getContentHost,
  getJsonParams,
  getMainHost,
  type LaunchProps,
  veloraStaff,
} from './launch';

/**
 * Changes the shared `Platform` object, which the readers ask at each call. The choice lasts until
 * the next call of this function, also into later tests.
 */
const simulatePlatform = (OS: 'android' | 'ios') => Object.assign(Platform, { OS });

const user = { id: 7, tl_id: 70, phone: '138', name: '王', nick_name: '小王', no: 'A1' };
const signIn = { user, org: { code: 'R1' }, role: [{ name: 'guide' }], org_config: { vip: 1 } };
const shop = { code: 'S1' };

test('the staff record is the same on both platforms', () => {
  simulatePlatform('android');
  // On Android the whole sign-in record is inside `info`.
  const onAndroid = veloraStaff(JSON.stringify({ info: { ...signIn, shop } }));
  expect(onAndroid).toEqual({
    ...user,
    org: { code: 'R1' },
    retailer: { code: 'R1' },
    shop,
    roles: [{ name: 'guide' }],
    org_config: { vip: 1 },
    isBoss: false,
  });

  // On iOS the sign-in fields are at the top of the memo, and only the shop is also looked up in
  // `info`.
  simulatePlatform('ios');
  // On iOS the shop can be in either place.
  for (const place of [{ shop }, { info: { shop } }]) {
    expect(veloraStaff(JSON.stringify({ ...signIn, ...place }))).toEqual(onAndroid);
  }
});

test.each(['android', 'ios'] as const)(
  'without data from the host app, the user has default values on %s',
  (os) => {
    simulatePlatform(os);
    const staff = { org: {}, retailer: {}, shop: {}, roles: [], org_config: {}, isBoss: false };
    // `toEqual` ignores fields that are undefined, so `id`, `phone` and others without a default
    // needn't be listed. For the same reason `customerManager` below matches an empty record.
    expect(veloraStaff()).toEqual(staff);
    expect(corvanPartner()).toEqual({
      type: 'tp',
      employee_id: '',
      address: '',
      independent_accounting: false,
      menus: [],
      roles: [],
      areaIds: '',
      customerManager: {},
      isBoss: false,
    });
  },
);

// One matching role is enough, whatever the others are: "guide" doesn't outweigh
// "region_operation".
test.each([
  [['guide', 'region_operation'], true],
  [['region_boss'], true],
  // Similar names don't count.
  [['region_operation_manager', 'boss'], false],
])('staff with the roles %j: isBoss is %s', (names, isBoss) => {
  // The memo below has `role` at its top, which is read only on iOS. On Android the list of roles
  // would be empty.
  simulatePlatform('ios');
  const role = names.map((name) => ({ name }));
  expect(veloraStaff(JSON.stringify({ role })).isBoss).toBe(isBoss);
});

test('the partner can be in the memo or in its `info`', () => {
  const memo = {
    user: {
      partner_id: 3,
      employee_id: 4,
      address: '长沙',
      nick_name: '李',
      independent_accounting: true,
      partner_code: 'P1',
      company: '某某',
      phone: '139',
      menus: ['m'],
      area: '湖南',
      area_ids: '1,2',
      manager_name: '赵',
      manager_phone: '137',
      roles: ['partner-boss'],
    },
  };
  // The role is written with a hyphen here; "partner_boss" is accepted as well.
  const partner = corvanPartner(JSON.stringify(memo));
  expect(partner).toEqual({
    id: 3,
    type: 'tp',
    employee_id: 4,
    address: '长沙',
    name: '李',
    independent_accounting: true,
    code: 'P1',
    company: '某某',
    phone: '139',
    menus: ['m'],
    serviceArea: '湖南',
    roles: ['partner-boss'],
    areaIds: '1,2',
    customerManager: { name: '赵', phone: '137' },
    isBoss: true,
  });
  expect(corvanPartner(JSON.stringify({ info: memo }))).toEqual(partner);
});

test('the main host is read from the place that the platform uses', () => {
  // The two places hold different hosts, which shows that each platform ignores the other's place.
  const props: LaunchProps = { main_host: 'property', _sharedMemo: '{"main_host":"memo"}' };
  simulatePlatform('android');
  expect(getMainHost(props)).toBe('property');
  simulatePlatform('ios');
  expect(getMainHost(props)).toBe('memo');
});

test('a launch without a content host uses the one in the settings', () => {
  Settings.contentHost = 'https://content';
  expect(getContentHost({ content_host: 'https://mine' })).toBe('https://mine');
  // An empty host counts as missing, just like an absent one.
  expect(getContentHost({ content_host: '' })).toBe('https://content');
  expect(getContentHost({})).toBe('https://content');
});

test('only the page parameters `task` and `shop` are parsed', () => {
  // `id` is "12", which is valid JSON too. If every field were parsed, it would turn into a
  // number.
  const sent = { task: '{"id":1}', shop: '{"code":"S1"}', page: 'taskDetail', id: '12', type: 2 };
  expect(getJsonParams(JSON.stringify(sent))).toEqual({
    ...sent,
    task: { id: 1 },
    shop: { code: 'S1' },
  });
  // A shop that is a record already, and a task that is null, are no texts and stay as they are.
  expect(getJsonParams('{"shop":{"code":"S1"},"task":null}')).toEqual({
    shop: { code: 'S1' },
    task: null,
  });
  // A missing text is read as an empty record. Below, `task` is still parsed although `shop`
  // fails, because each field is handled on its own.
  expect(getJsonParams()).toEqual({});
  // The text of `shop` isn't valid JSON, so the field is left out.
  expect(getJsonParams('{"shop":"{","task":"{}"}')).toEqual({ task: {} });
});
