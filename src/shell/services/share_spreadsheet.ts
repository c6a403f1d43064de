import { asRequestError } from './http';
import { Toast } from './toast';
import { WeChatShare } from './wechat_share';

/**
 * Sends a spreadsheet of the back-end to a WeChat chat. The title ends in ".xls", the address is a full one. Its button
 * waits for the promise.
 */
export function shareSpreadsheet(title: string, url: string, description?: string) {
  const file = { type: 'file', fileExtension: 'xls', title, description, url };
  return WeChatShare.share('session', file).catch((error) =>
    Toast.fail(asRequestError(error).message || '分享失败'),
  );
}
