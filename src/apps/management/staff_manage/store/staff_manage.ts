import { staffRecordsPart, staffs } from '#features/staff_records/staff_records.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';
import { accountsPart, getStaff } from './accounts';
import { GUIDE } from './staff_checks';

const putState = (state: 'disable' | 'enable') =>
  endpoint<{ id: Id }>(null, `PUT /staffs/{id}/${state}.json`);
const putDisabled = putState('disable');

const told = { failure: '请联系后台管理人员处理', renews: [staffs] };
export const GUIDE_HAS_MEMBERS =
  '您所经营的会员未分配，请先去"导购离职"中将经营会员分配，再进行离职操作';

/** Somebody else may have made a guide of the person since: nobody would look after the members. */
async function disable({ id }: { id: Id }) {
  // Who is to be locked out isn't kept in by a record that can't be read.
  const now = await getStaff({ id }).catch(() => null);
  if (now?.auth_backend_roles.some(({ role_code }) => role_code === GUIDE)) {
    throw { message: GUIDE_HAS_MEMBERS, isOutdated: true };
  }
  return putDisabled({ id });
}

export const disableStaff = saves('disableStaff', disable, {
  running: '正在禁用...',
  success: '禁用成功',
  ...told,
});
export const enableStaff = saves('enableStaff', putState('enable'), {
  running: '正在激活...',
  success: '激活成功',
  ...told,
});

export const staffManagePart: StorePart = {
  parts: [staffRecordsPart, accountsPart, disableStaff, enableStaff],
};
