import { Linking, Platform } from 'react-native';
import { Toast } from '#components/popups/Toast.tsx';
import { OpenSms } from './device';

/** Opens the phone's dialler with the number. */
export function callUp(phone: string, failed = () => Toast.fail('无法拨打电话')) {
  Linking.openURL(`tel:${phone}`).catch(failed);
}

/** Opens the phone's text messages, on the number and with the text that there are. */
export function writeSms({ phone = '', text = '' }: { phone?: string; text?: string }) {
  const body = text && `${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(text)}`;
  Linking.openURL(`sms:${phone}${body}`).catch(OpenSms.open);
}
