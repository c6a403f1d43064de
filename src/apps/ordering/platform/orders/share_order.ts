import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Launch } from '#shell/launch.ts';
import type { EosOrder } from '../order_records';

/** Shares an order to a chat, as a spreadsheet. */
export function shareOrder({ partner, mainHost }: Launch, { id }: EosOrder) {
  const partnerCode = encodeURIComponent(partner.code);
  const path = CommerceBackendJavaPathV3(
    `/${partnerCode}/eos/orders/${encodeURIComponent(id)}/export`,
  );
  // The ordering service can have its own host. Otherwise the path belongs to the main host.
  const url = /^https?:/.test(path) ? path : `${mainHost}${path}`;
  return shareSpreadsheet('采货台订单.xls', url, '采货台订单');
}
