import { Clipboard } from './device';
import { asRequestError } from './http';
import { Toast } from './toast';

/** Copies a text to the clipboard, and shows a toast. */
export const copyText = (text: string, showCopied = () => Toast.success('已复制', 1)) =>
  void Clipboard.copy(text).then(showCopied, (error) =>
    Toast.fail(asRequestError(error).message || '复制失败'),
  );
