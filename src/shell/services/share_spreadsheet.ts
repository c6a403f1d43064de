import { asRequestError } from './http';
import { Toast } from './toast';
import { WeChatShare } from './wechat_share';

/** Sends a spreadsheet of the back-end to a WeChat chat. The title ends in ".xls", the address is a full one. */
export function shareSpreadsheet(title: string, url: string, description?: string) {
  const file = { type: 'file', fileExtension: 'xls', title, description, url };
  WeChatShare.share('session', file).catch((error) =>
    Toast.fail(asRequestError(error).message || '分享失败'),
  );
}
