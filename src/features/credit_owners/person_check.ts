import { isMobileNumber } from '#shell/common/validator.ts';
import { Notification } from '#shell/services/notification.ts';

interface Person {
  name: string;
  phone: string;
}

function personFault({ name, phone }: Person, role: string): string | undefined {
  if (!name) return `${role}姓名未填写`;
  if (!phone) return `${role}手机号未填写`;
  if (!isMobileNumber(phone)) return '手机号格式错误，请重新输入';
}

/** Checks a typed name and phone number, and alerts the user to the first fault. `role` is a word such as "法人". */
export function checkPerson(person: Person, role: string): boolean {
  const fault = personFault(person, role);
  if (fault) void Notification.alert({ message: fault, okText: '确定' });
  return !fault;
}
