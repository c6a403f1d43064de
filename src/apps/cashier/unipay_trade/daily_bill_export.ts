/*
 * Builds the address of a bill from the host, the organisation of the staff member and two dates,
 * and hands that address to WeChat without loading the spreadsheet here.
 */
import { Toast } from '#components/popups/Toast.tsx';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Launch } from '#shell/mini_app.tsx';
import { asRequestError } from '#shell/services/http.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import type { TradeSummary } from './store/summaries';

/** Sends the bill of a period to a WeChat chat, as a spreadsheet. */
export function shareBill(
  { mainHost, staff }: Pick<Launch, 'mainHost' | 'staff'>,
  { begin_date, end_date }: Pick<TradeSummary, 'begin_date' | 'end_date'>,
) {
  // The code is encoded because it forms one segment of the path, which a slash inside it would
  // split.
  const path = UnipayBackendApiPath(
    `/retailers/${encodeURIComponent(staff.org.code)}/daily_trade_summary/historical/daily_bill.xls`,
  );
  // The promise is not returned, so a failure ends here as a toast.
  WeChatShare.share('session', {
    type: 'file',
    fileExtension: 'xls',
    title: '聚合支付账单明细.xls',
    url: urlAppend(mainHost + path, { begin_date, end_date }),
  }).catch((error) => Toast.fail(asRequestError(error).message || '分享失败'));
}
