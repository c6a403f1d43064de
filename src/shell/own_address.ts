import { Settings } from '#settings.ts';
import { Context } from './context';

/**
 * The site of an address, such as "https://host:port". Addresses with an "@" or "\" before the path are refused,
 * because they lead to another host than they seem to.
 */
const siteOf = (address?: string) =>
  /^(https?:\/\/[\w.-]+(?::\d+)?)(?:[/?#]|$)/i.exec(address ?? '')?.[1]?.toLowerCase();

/** Whether an address is on a host of the platform, which may receive the user's sign-in. */
export function isOwnAddress(address: string): boolean {
  if (/^\/(?![\s/\\])/.test(address)) return true;
  const site = siteOf(address);
  const { wechatSite, staffWebSite } = Settings;
  return !!site && [Context.getDomain('app'), wechatSite, staffWebSite].map(siteOf).includes(site);
}
