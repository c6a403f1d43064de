import { Settings } from '#settings.ts';
import { Context } from './context';

/**
 * Returns the beginning of an address, up to its path: "https://host:port". Undefined if there is an "@" or "\" before
 * the path, because such an address leads to another host than it seems to.
 */
const siteOf = (address?: string) =>
  /^(https?:\/\/[\w.-]+(?::\d+)?)(?:[/?#]|$)/i.exec(address ?? '')?.[1]?.toLowerCase();

/** Whether an address is on a server of the platform. Only these servers may receive the user's sign-in. */
export function isOwnAddress(address: string): boolean {
  // "//host" and "/\host" aren't paths: they lead to another host.
  const isPath = /^\/(?![\s/\\])/.test(address);
  if (isPath) return true;
  const site = siteOf(address);
  const { wechatSite, staffWebSite } = Settings;
  return !!site && [Context.getDomain('app'), wechatSite, staffWebSite].map(siteOf).includes(site);
}
