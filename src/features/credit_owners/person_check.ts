import { isMobileNumber } from '#shell/common/validator.ts';
import { Notification } from '#shell/services/notification.ts';

/** Whether name and phone can be sent. If not, an alert names the first fault; it begins with `who`, as "法人". */
export function isPerson({ name, phone }: { name: string; phone: string }, who: string): boolean {
  const fault = !name
    ? `${who}姓名未填写`
    : !phone
      ? `${who}手机号未填写`
      : !isMobileNumber(phone) && '手机号格式错误，请重新输入';
  if (fault) void Notification.alert({ message: fault, okText: '确定' });
  return !fault;
}
