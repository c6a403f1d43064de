import { asRequestError } from './http';
import { Toast } from './toast';
import { WeChatShare } from './wechat_share';

/**
 * Sends a spreadsheet to a WeChat chat. The title must end in ".xls". The address must be complete, with its host.
 * Return the promise from `onPress` to keep the button busy.
 */
export function shareSpreadsheet(title: string, url: string, description?: string) {
  const file = { type: 'file', fileExtension: 'xls', title, description, url };
  return WeChatShare.share('session', file).catch((error) =>
    Toast.fail(asRequestError(error).message || '分享失败'),
  );
}
