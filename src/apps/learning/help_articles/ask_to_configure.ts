import { Settings } from '#settings.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { Notification } from '#shell/services/notification.ts';

/** Tells the address of the web site where something is set up, and offers to copy it. */
export async function askToConfigure(url?: string | null) {
  const address = url || Settings.staffWebSite;
  const wantsCopy = !(await Notification.confirm({
    message: `请打开${address}进行配置`,
    cancelText: '复制链接',
    okText: '确定',
  }));
  if (wantsCopy) copyText(address);
}
