import { Linking, Platform } from 'react-native';
import { Toast } from '#shell/services/toast.ts';
import { Clipboard, OpenSms } from './device';
import { Notification } from './notification';

/** Opens the phone's dialler with a phone number. */
export function callUp(phone: string, onFailure = () => Toast.fail('无法拨打电话')) {
  Linking.openURL(`tel:${phone}`).catch(onFailure);
}

/**
 * Opens a text message with a phone number and a text. Some phones can only open an empty message: the text is then
 * copied to the clipboard for the user to paste. Rejects if copying fails too.
 */
export async function writeSms({ phone = '', text = '' }: { phone?: string; text?: string }) {
  // iOS expects the text after "&", Android after "?".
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
