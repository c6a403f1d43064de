import { Settings } from '#settings.ts';
import { Context } from './context';

/** "https://host:port". What stands before an "@", or a "\", would lead somewhere else than it seems. */
const siteOf = (address?: string) =>
  /^(https?:\/\/[\w.-]+(?::\d+)?)(?:[/?#]|$)/i.exec(address ?? '')?.[1]?.toLowerCase();

/** Whether the address lies on a host of the platform, where it may take along who is signed in. */
export function isOwnAddress(address: string): boolean {
  if (/^\/(?![\s/\\])/.test(address)) return true;
  const site = siteOf(address);
  const { wechatSite, staffWebSite } = Settings;
  return !!site && [Context.getDomain('app'), wechatSite, staffWebSite].map(siteOf).includes(site);
}
