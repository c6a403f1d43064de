import { Notification } from '#shell/services/notification.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/loads.ts';

const sendPassword = endpoint<{ newPassword: string }>(
  null,
  'POST /velora_mobile/change_password.json',
  { body: ({ newPassword }) => ({ new_password: newPassword }), needs: ['success'] },
);

/** Tells why the password stays as it was. */
export const tellFault = (message: string) => Notification.alert({ message, okText: '取消' });

export const savePassword = saves('savePassword', sendPassword, {
  failure: '网络连接异常',
  tell: tellFault,
});
