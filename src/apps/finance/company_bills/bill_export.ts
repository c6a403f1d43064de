import { CommerceBackendJavaPath } from '#shell/common/api_paths.ts';
import type { Launch } from '#shell/launch.ts';
import { shareSpreadsheet } from '#shell/services/share_spreadsheet.ts';
import type { Id } from '#store/answer.ts';

/** Sends a whole bill to a WeChat chat. */
export function shareBill({ mainHost, staff }: Pick<Launch, 'mainHost' | 'staff'>, bill: Id) {
  const [org, id] = [staff.org.code, bill].map(encodeURIComponent);
  const path = CommerceBackendJavaPath(`/ze3/retailers/${org}/bills/${id}/summary/export.xls`);
  return shareSpreadsheet('账单明细.xls', mainHost + path);
}
