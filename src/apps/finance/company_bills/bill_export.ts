/*
 * Builds the download address of one bill from the launch data and the bill's id, and hands it to
 * the sharing helper under a fixed file name.
 */
import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { CommerceBackendJavaPath } from '#shell/common/api_paths.ts';
import type { Launch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

/** Shares a bill as a spreadsheet in WeChat. */
export function shareBill({ mainHost, staff }: Launch, billId: Id) {
  // Encoding keeps a slash or question mark in either value from changing the path.
  const [org, id] = [staff.org.code, billId].map(encodeURIComponent);
  const path = CommerceBackendJavaPath(`/ze3/retailers/${org}/bills/${id}/summary/export.xls`);
  return shareSpreadsheet('账单明细.xls', mainHost + path);
}
