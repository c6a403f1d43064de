import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import { Context } from '#shell/context.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import type { EosOrder } from '../records';

/** Sends an order to a chat, as a table for who packs it. */
export function shareOrder({ id }: EosOrder) {
  const [code, order] = [Context.getUser()?.code, id].map((part) =>
    encodeURIComponent(String(part)),
  );
  const path = CommerceBackendJavaPathV3(`/${code}/eos/orders/${order}/export`);
  // The ordering service may stand under the main host, or have an address of its own.
  const url = /^https?:/.test(path) ? path : `${Context.getDomain('app') ?? ''}${path}`;
  WeChatShare.share('session', {
    type: 'file',
    fileExtension: 'xls',
    title: '采货台订单.xls',
    description: '采货台订单',
    url,
  }).catch(noop);
}
