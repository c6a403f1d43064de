import { Settings } from '#settings.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { Notification } from '#shell/services/notification.ts';

/** Sends the user to the web site on which something is set up, for phones don't do it. */
export async function askToConfigure(url?: string | null) {
  const address = url || Settings.staffWebSite;
  const isRead = await Notification.confirm({
    message: `请打开${address}进行配置`,
    cancelText: '复制链接',
    okText: '确定',
  });
  if (!isRead) copyText(address);
}
