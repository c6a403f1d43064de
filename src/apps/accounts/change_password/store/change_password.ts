/*
 * Sends the new password as `new_password` and wraps the call as a save for the screen, with every
 * failure shown through `showFault`.
 */
import { Notification } from '#shell/services/notification.ts';
import { flag, record, required } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';

const changePassword = endpoint<{ newPassword: string }>(
  null,
  'POST /velora_mobile/change_password.json',
  { body: ({ newPassword }) => ({ new_password: newPassword }) },
).answers(record({ success: required(flag) }));

/** Shows why the password wasn't changed. "取消" is the only button. */
export const showFault = (message: string) => Notification.alert({ message, okText: '取消' });

/**
 * `failure` is the text for a refusal that brings no message.
 */
export const savePassword = saves('savePassword', changePassword, {
  failure: '网络连接异常',
  showError: showFault,
});
