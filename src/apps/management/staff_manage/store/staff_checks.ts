/*
 * Decides whether an account may be saved and how the user is asked to confirm it. Both functions
 * are pure and work on the account's list of roles.
 */
import { isMobileNumber } from '#shell/common/validator.ts';
import { type Id, isSameId } from '#store/answer.ts';
import type { ShopChoice, StaffAccount, StaffRole } from './accounts';

// Codes of roles.
export const GUIDE_ROLE = 'shopping_consultant';
export const SHOP_MANAGER_ROLE = 'region_shopowner';

export const invalidPhoneText = '请输入有效的手机号码';
export const invalidNumberText = '工号只能输入数字或字母或_或.组合';

export const isStaffNumber = (no: string) => /^[\w.]+$/.test(no);

/** Returns the first reason why an account can't be saved. */
export function checkStaff({
  nick_name,
  no,
  phone,
  auth_backend_roles: roles,
}: StaffAccount): string | undefined {
  // Empty fields come before malformed ones, so an account with number 'N 1' and no phone is told
  // about the phone first.
  if (!nick_name) return '请填写姓名';
  if (!no) return '请填写工号';
  if (!phone) return '请填写正确的手机号';
  if (!isMobileNumber(phone)) return invalidPhoneText;
  if (!isStaffNumber(no)) return invalidNumberText;
  if (!roles.length) return '请选择岗位';
  if (roles.some(({ role_type, shops }) => role_type === 'front' && !shops?.length)) {
    return '选择岗位未关联门店';
  }
}

/** The question before an account is saved. It names the shops that would get another manager. */
export function savingQuestion(roles: StaffRole[], shops: ShopChoice[], userId?: Id): string {
  const managedCodes = roles.find(({ role_code }) => role_code === SHOP_MANAGER_ROLE)?.shops ?? [];
  // Without `userId`, as for a new account, any existing manager counts as another person. The
  // warning depends on loaded shops: an empty `shops` gives the plain question.
  const shopsOfOthers = shops.filter(
    ({ code, manager_id }) =>
      managedCodes.includes(code) && manager_id && !isSameId(manager_id, userId),
  );
  return shopsOfOthers.length
    ? `${shopsOfOthers.map(({ nickname }) => nickname).join(',')}已有店长岗位，是否继续对这些门店执行关联操作`
    : '您确认对修改的员工信息进行修改吗?';
}
