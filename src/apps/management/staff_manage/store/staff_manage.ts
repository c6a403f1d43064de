/*
 * Defines the two requests that disable and activate an account, and joins them with the records
 * and the account form into one store part.
 */
import { staffRecordsPart, staffs } from '#features/staff_records/staff_records.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';
import { accountsPart } from './accounts';

const staffEndpoint = (operation: 'disable' | 'enable') =>
  endpoint<{ id: Id }>(null, `PUT /staffs/{id}/${operation}.json`);

/**
 * `becomes` returning null takes the account out of the shown list at once, before the reloaded
 * `staffs` arrive.
 */
const options = { failure: '请联系后台管理人员处理', reloads: [staffs], becomes: () => null };
export const disableStaff = saves('disableStaff', staffEndpoint('disable'), {
  running: '正在禁用...',
  success: '禁用成功',
  ...options,
});
export const enableStaff = saves('enableStaff', staffEndpoint('enable'), {
  running: '正在激活...',
  success: '激活成功',
  ...options,
});

export const staffManagePart: StorePart = {
  parts: [staffRecordsPart, accountsPart, disableStaff, enableStaff],
};
