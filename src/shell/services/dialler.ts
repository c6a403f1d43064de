import { Linking, Platform } from 'react-native';
import { Toast } from '#shell/services/toast.ts';
import { Clipboard, OpenSms } from './device';
import { Notification } from './notification';

/** Opens the phone's dialler with the number. */
export function callUp(phone: string, failed = () => Toast.fail('无法拨打电话')) {
  Linking.openURL(`tel:${phone}`).catch(failed);
}

/**
 * Opens the phone's text messages, on the number and with the text that there are. Where only an empty message can be
 * opened, the text waits on the clipboard; it fails where that can't be done either.
 */
export async function writeSms({ phone = '', text = '' }: { phone?: string; text?: string }) {
  const body = text && `${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(text)}`;
  try {
    await Linking.openURL(`sms:${phone}${body}`);
  } catch {
    if (text) {
      await Clipboard.copy(text);
      await Notification.alert('无法直接带入短信内容，已为您复制，请在短信中粘贴');
    }
    OpenSms.open();
  }
}
