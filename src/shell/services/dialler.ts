import { Linking } from 'react-native';
import { Toast } from '#components/popups/Toast.tsx';

/** Opens the phone's dialler with the number. */
export function callUp(phone: string, failed = () => Toast.fail('无法拨打电话')) {
  Linking.openURL(`tel:${phone}`).catch(failed);
}
