/*
 * Checks the rules for saving an account without any screen or back-end. The first test changes a
 * valid account and expects the first fault to be reported; the second checks whose shops the
 * question before saving names.
 */
import { expect, test } from 'vitest';
import type { StaffAccount } from './accounts';
import { checkStaff, savingQuestion } from './staff_checks';

const cashier = { role_type: 'front', role_code: 'region_cashier' } as const;
const validAccount = {
  nick_name: '余晓月',
  no: 'N_9.01',
  phone: '13905710001',
  auth_backend_roles: [{ ...cashier, shops: ['S001'] }],
} satisfies StaffAccount;

// Rows with two faults fix the order of the checks: an empty number is reported before an empty
// phone, and a malformed phone before the malformed number 'N-1'.
test.each<[Partial<StaffAccount>, string | undefined]>([
  [{ nick_name: '', phone: '' }, '请填写姓名'],
  [{ no: '', phone: '' }, '请填写工号'],
  [{ phone: '' }, '请填写正确的手机号'],
  [{ phone: '12905710001', no: 'N-1' }, '请输入有效的手机号码'],
  [{ phone: '1390571000' }, '请输入有效的手机号码'],
  [{ no: 'N 1' }, '工号只能输入数字或字母或_或.组合'],
  [{ auth_backend_roles: [] }, '请选择岗位'],
  [{ auth_backend_roles: [{ ...cashier, shops: [] }] }, '选择岗位未关联门店'],
  [{ auth_backend_roles: [{ role_type: 'backend', role_code: 'region_boss' }] }, undefined],
  [{}, undefined],
])('the first fault of an account with %j is: %s', (changes, message) => {
  expect(checkStaff({ ...validAccount, ...changes })).toBe(message);
});

test('the question names the shops that would get another manager', () => {
  const shops = [
    { code: 'S001', nickname: '文新店', name: '', manager_id: 505 },
    { code: 'S002', nickname: '古墩店', name: '', manager_id: 509 },
    { code: 'S003', nickname: '翠苑店', name: '', manager_id: 513 },
    { code: 'S004', nickname: '江南店', name: '' },
  ];
  const rolesOfManager = (codes: string[]) => [
    { role_type: 'front' as const, role_code: 'region_shopowner', shops: codes },
  ];
  // For the user 505, S001 is their own shop and S004 has no manager, which leaves S002 and S003
  // to be named.
  const all = rolesOfManager(['S001', 'S002', 'S003', 'S004']);
  // An id may be a text or a number.
  expect(savingQuestion(all, shops, '505')).toMatch(/^古墩店,翠苑店已有店长岗位/);
  expect(savingQuestion(rolesOfManager(['S001', 'S004']), shops, 505)).toMatch(/^您确认/);
  // A new staff member has no id yet.
  expect(savingQuestion(rolesOfManager(['S001']), shops)).toMatch(/^文新店已有/);
});
