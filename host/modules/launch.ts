import { sampleServers } from '../backend/index.ts';
import type { World } from '../backend/world.ts';
import { createWorld, sampleUsers } from '../backend/world.ts';
import type { HostApp, PhonePlatform } from './index.ts';

/** The props that a host passes to the root of a mini app. */
export interface LaunchProps {
  _sharedMemo: string;
  main_host?: string;
  content_host: string;
  json_params: string;
  app_info: string;
  appType: HostApp;
}

export interface Launch {
  platform: PhonePlatform;
  hostApp: HostApp;
  /** Key of a sample user. By default the first one of the host app. */
  user?: string;
  /** Version of the host app (`soft_version`). */
  version?: string;
  params?: Record<string, unknown>;
}

const newestVersion = { android: '2.33.0', ios: '3.21.0' };
const phones = {
  android: { os_version: '14', phone_model: 'Android Phone' },
  ios: { os_version: '17.5', phone_model: 'iPhone' },
};

const queryOf = (link: string) => new URLSearchParams(link.split(/[?#]/)[1]);

/** The key of the mini app in a launch link. */
export const linkKey = (link: string) => queryOf(link).get('app') ?? '';

/** The page parameters in a launch link. */
export function linkParams(link: string): Record<string, string> {
  const { app: _, ...params } = Object.fromEntries(queryOf(link));
  return params;
}

/** The signed-in user, with their shop and company. */
function signInRecord(world: World, hostApp: HostApp, userKey?: string): Record<string, unknown> {
  const users = sampleUsers(world).filter((user) => user.hostApp === hostApp);
  const { staff } = users.find((user) => user.key === userKey) ?? users[0]!;
  const { id, tl_id, phone, name, nick_name, no } = staff;
  if (hostApp === 'corvan') {
    // Distributors sign in with the id of their company.
    const partner = world.partners.find((company) => company.id === id)!;
    const manager = world.staff[2]!;
    return {
      user: {
        partner_id: id,
        employee_id: tl_id,
        address: partner.address,
        nick_name,
        independent_accounting: true,
        partner_code: partner.code,
        company: partner.name,
        phone,
        menus: [],
        area: '浙江省',
        area_ids: '330100',
        manager_name: manager.name,
        manager_phone: manager.phone,
        roles: ['partner_boss'],
      },
    };
  }
  return {
    user: { id, tl_id, phone, name, nick_name, no },
    org: world.org,
    shop: world.shops.find((shop) => shop.id === staff.shop_id),
    role: staff.roles.map((code) => ({ name: code })),
    org_config: { default_avatar: 'face-0' },
  };
}

/** Packs the sign-in record as a platform does. On iOS only the shop stands in `info`. */
function sharedMemo(platform: PhonePlatform, record: Record<string, unknown>, mainHost: string) {
  if (platform === 'android') return { info: record };
  const { shop, ...rest } = record;
  return { ...rest, main_host: mainHost, ...(shop ? { info: { shop } } : {}) };
}

/** Creates the props that the simulated host passes to the root of a mini app. */
export function launchProps(launch: Launch, world = createWorld()): LaunchProps {
  const { platform, hostApp } = launch;
  const mainHost = sampleServers[hostApp];
  const record = signInRecord(world, hostApp, launch.user);
  const params = Object.entries(launch.params ?? {}).map(([name, value]) => [
    name,
    typeof value === 'object' ? JSON.stringify(value) : value,
  ]);
  return {
    _sharedMemo: JSON.stringify(sharedMemo(platform, record, mainHost)),
    ...(platform === 'android' && { main_host: mainHost }),
    content_host: sampleServers.content,
    json_params: JSON.stringify(Object.fromEntries(params)),
    app_info: JSON.stringify({
      soft_version: launch.version ?? newestVersion[platform],
      ...phones[platform],
    }),
    appType: hostApp,
  };
}
