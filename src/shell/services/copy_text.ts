import { Clipboard } from './device';
import { asRequestError } from './http';
import { Toast } from './toast';

/** Puts a text on the clipboard, such as an account to transfer money to, and says so. */
export const copyText = (text: string, tell = () => Toast.success('已复制', 1)) =>
  void Clipboard.copy(text).then(tell, (error) =>
    Toast.fail(asRequestError(error).message || '复制失败'),
  );
