import { WeChatShare } from '#shell/services/wechat_share.ts';
import { showError } from './show_error';

/**
 * Sends a spreadsheet to a WeChat chat. The title must end in ".xls". The address must be complete, with its host.
 * Return the promise from `onPress` to keep the button busy.
 */
export function shareSpreadsheet(title: string, url: string, description?: string) {
  const file = { type: 'file', fileExtension: 'xls', title, description, url };
  return WeChatShare.share('session', file).catch((error) => showError(error, '分享失败'));
}
