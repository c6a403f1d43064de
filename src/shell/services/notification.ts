import { Alert } from 'react-native';

interface AlertOptions {
  title?: string;
  message?: string;
  okText?: string;
}

interface ConfirmOptions extends AlertOptions {
  cancelText?: string;
}

export const Notification = {
  alert(options: string | AlertOptions): Promise<true> {
    const { title = '提示', message, okText = '知道了' } = asOptions(options);
    return new Promise((resolve) => {
      Alert.alert(title, message, [{ text: okText, onPress: () => resolve(true) }]);
    });
  },

  /** Whether the user agreed. */
  confirm(options: string | ConfirmOptions): Promise<boolean> {
    const { title = '提示', message, okText = '确认', cancelText = '取消' } = asOptions(options);
    return new Promise((resolve) => {
      Alert.alert(title, message, [
        { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
        { text: okText, onPress: () => resolve(true) },
      ]);
    });
  },
};

const asOptions = (options: string | ConfirmOptions): ConfirmOptions =>
  typeof options === 'string' ? { message: options } : options;
