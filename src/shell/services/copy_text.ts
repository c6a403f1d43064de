import { Clipboard } from './device';
import { asRequestError } from './http';
import { Toast } from './toast';

/** Puts a text on the clipboard, such as an account to transfer money to, and says so. */
export const copyText = (text: string, told = '已复制') =>
  void Clipboard.copy(text).then(
    () => Toast.success(told, 1),
    (error) => Toast.fail(asRequestError(error).message || '复制失败'),
  );
