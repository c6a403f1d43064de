import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Launch } from '#shell/launch.ts';
import { shareSpreadsheet } from '#shell/services/share_spreadsheet.ts';
import type { EosOrder } from '../order_records';

/** Shares an order to a chat as a spreadsheet, for packing. */
export function shareOrder({ partner, mainHost }: Launch, { id }: EosOrder) {
  const [code, order] = [partner.code, id].map((part) => encodeURIComponent(String(part)));
  const path = CommerceBackendJavaPathV3(`/${code}/eos/orders/${order}/export`);
  // The ordering service may stand under the main host, or have an address of its own.
  const url = /^https?:/.test(path) ? path : `${mainHost}${path}`;
  return shareSpreadsheet('采货台订单.xls', url, '采货台订单');
}
