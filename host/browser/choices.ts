import type { Network } from '../backend/index.ts';
import { createWorld, sampleUsers } from '../backend/world.ts';
import type { HostApp, PhonePlatform } from '../modules/index.ts';

export interface Choices {
  host: HostApp;
  platform: PhonePlatform;
  user: string;
  /** Version of the host app. Empty for the newest. */
  version: string;
  network: Network;
}

type Options = { [Name in keyof Choices]: Record<string, string> };

const users = sampleUsers(createWorld());
const defaults = { host: 'velora', platform: 'android', version: '', network: 'ok' } as const;

/** The options of the preview page, with their labels. */
export function optionsFor({ host, platform }: Pick<Choices, 'host' | 'platform'>): Options {
  return {
    host: { velora: '员工端', corvan: '服务商端' },
    platform: { android: 'Android', ios: 'iPhone' },
    user: Object.fromEntries(
      users
        .filter((user) => user.hostApp === host)
        .map(({ key, title, staff }) => [key, `${title} ${staff.name}`]),
    ),
    version:
      platform === 'android'
        ? { '': '最新版', '2.32.0': '2.32.0', '2.30.0': '2.30.0', '2.28.0': '2.28.0' }
        : { '': '最新版', '3.20.0': '3.20.0', '3.18.0': '3.18.0' },
    network: { ok: '正常', slow: '慢', fail: '断网', timeout: '超时' },
  };
}

/** Reads the options from an address. Invalid values are ignored, but any version is allowed. */
export function readChoices(search: string): Choices {
  const query = new URLSearchParams(search);
  const { host: hosts, platform: platforms } = optionsFor(defaults);
  const read = (name: string, options: Record<string, string>, fallback: string): any => {
    const value = query.get(name) ?? '';
    return value in options ? value : fallback;
  };
  const hostChoices = {
    host: read('host', hosts, defaults.host),
    platform: read('platform', platforms, defaults.platform),
  };
  const { user: hostUsers, network: networks } = optionsFor(hostChoices);
  return {
    ...hostChoices,
    user: read('user', hostUsers, Object.keys(hostUsers)[0]!),
    version: query.get('version') ?? defaults.version,
    network: read('network', networks, defaults.network),
  };
}

/** The address of a mini app or the launcher, with the options that differ from the defaults. */
export function addressOf(choices: Choices, link = '/'): string {
  const currentDefaults: Record<string, string> = {
    ...defaults,
    user: Object.keys(optionsFor(choices).user)[0]!,
  };
  const query = Object.entries(choices)
    .filter(([name, value]) => value && value !== currentDefaults[name])
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  if (!query) return link;
  return `${link}${link.includes('?') ? '&' : '?'}${query}`;
}

/** The launch link in an address, without the options. Undefined for the launcher. */
export function linkIn({
  pathname,
  search,
}: Pick<Location, 'pathname' | 'search'>): string | undefined {
  const query = new URLSearchParams(search);
  if (pathname !== '/rn.html' || !query.has('app')) return undefined;
  for (const name of ['host', 'platform', 'user', 'version', 'network']) query.delete(name);
  return `/rn.html?${query}`;
}
