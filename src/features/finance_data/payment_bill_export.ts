import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Launch } from '#shell/launch.ts';

/** Sends the bill of all payments in a period to a WeChat chat. Dates are written as "2024-05-01". */
export function sharePaymentBill(
  { mainHost, staff }: Pick<Launch, 'mainHost' | 'staff'>,
  { begin_date, end_date }: { begin_date: string; end_date: string },
) {
  const path = UnipayBackendApiPath(
    `/retailers/${encodeURIComponent(staff.org.code)}/daily_trade_summary/historical/daily_bill.xls`,
  );
  const url = urlAppend(mainHost + path, { begin_date, end_date });
  return shareSpreadsheet('聚合支付账单明细.xls', url);
}
