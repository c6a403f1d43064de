import { isMobileNumber } from '#shell/common/validator.ts';
import { SHOP_MANAGER, type ShopChoice, type StaffAccount, type StaffRole } from './accounts';

type Id = string | number;

const NUMBER = /^[\w.]+$/;
export const phoneFault = '请输入有效的手机号码';
export const numberFault = '工号只能输入数字或字母或_或.组合';

export const isStaffNumber = (no: string) => NUMBER.test(no);

/** What keeps an account from being saved. */
export function staffFault({
  nick_name,
  no,
  phone,
  auth_backend_roles: roles,
}: StaffAccount): string | undefined {
  if (!nick_name) return '请填写姓名';
  if (!no) return '请填写工号';
  if (!phone) return '请填写正确的手机号';
  if (!isMobileNumber(phone)) return phoneFault;
  if (!isStaffNumber(no)) return numberFault;
  if (!roles.length) return '请选择岗位';
  const isLoose = ({ role_type, shops }: StaffRole) => role_type === 'front' && !shops?.length;
  if (roles.some(isLoose)) return '选择岗位未关联门店';
}

/** What is asked before an account is saved: it may take shops from their managers. */
export function savingQuestion(roles: StaffRole[], shops: ShopChoice[], userId?: Id): string {
  const own = roles.find(({ role_code }) => role_code === SHOP_MANAGER)?.shops ?? [];
  const taken = shops.filter(
    ({ code, manager_id }) =>
      own.includes(code) && manager_id && String(manager_id) !== String(userId),
  );
  if (!taken.length) return '您确认对修改的员工信息进行修改吗?';
  const names = taken.map(({ nickname }) => nickname).join(',');
  return `${names}已有店长岗位，是否继续对这些门店执行关联操作`;
}
