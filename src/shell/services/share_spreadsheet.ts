import { asRequestError } from './http';
import { Toast } from './toast';
import { WeChatShare } from './wechat_share';

/**
 * Sends a spreadsheet of the back-end to a WeChat chat. The title has to end in ".xls", and the address has to be
 * complete. Return the promise from `onPress` to keep the button busy.
 */
export function shareSpreadsheet(title: string, url: string, description?: string) {
  const file = { type: 'file', fileExtension: 'xls', title, description, url };
  return WeChatShare.share('session', file).catch((error) =>
    Toast.fail(asRequestError(error).message || '分享失败'),
  );
}
