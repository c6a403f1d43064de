import type { Area } from '../area.ts';
import { refuse } from '../area.ts';
import type { RoleCode } from '../world.ts';
import { roles as roleNames } from '../world.ts';

/** The key of the mini app that is the home of a role. */
const homes: Record<string, string> = {
  // Not "SuperBossV3", because it offers no way to switch to another role.
  region_boss: 'DezovOdarI2',
  region_shopowner: 'SuperShopKeeperApp',
  region_operation_manager: 'VovavIdorereApp',
  region_operation: 'SuperAdminApp',
  region_legal_person: 'RetailerOwnerPreparations',
  shopping_consultant: 'ZurUzeraZovarApp',
  partner_boss: 'DistributionManagementApp',
};

/** The action with which the host opens the home of a role and closes all other pages. */
function enterHome(role: string, tab?: string) {
  const app = homes[role] ?? 'NormalStaffApp';
  const tabField = tab ? `&initial_tab=${encodeURIComponent(tab)}` : '';
  return { action: 'EnterApp', url: `/rn.html?app=${app}${tabField}&actsAsRoot=true` };
}
const roleRecord = (code: RoleCode) => ({ role_code: code, role_name: roleNames[code] });

export const roles: Area = {
  'GET /velora_mobile/roles_list.json': ({ user }) => user.staff.roles.map(roleRecord),
  'GET /velora_mobile/current_role.json': ({ user }) => roleRecord(user.role as RoleCode),
  'POST /velora_mobile/choose_role.json': ({ user, body }) => {
    if (!user.staff.roles.includes(body?.role)) refuse(422, '您没有该岗位');
    user.role = body.role;
    return enterHome(user.role, body.initial_tab);
  },

  'POST /velora_mobile/refresh_login_info.json': ({ user }) => enterHome(user.role),
  'POST /velora_mobile/half_logout.json': () => ({ action: 'Logout' }),
  'POST /velora_mobile/logout': () => ({ action: 'Logout' }),
};
