import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { type Staff, sampleUsers } from '../world.ts';
import { roles } from './roles.ts';

/** The retailers at which the signed-in phone number has an account. */
const retailersOf = ({ user, db }: Call) => {
  const { org } = db.world;
  const other = { ...org, name: '小禾苗母婴生活馆', quenta_code: 'xhm002', logo: 'logo-2' };
  return [org, other].map((organization, index) => ({ id: user.staff.id + index, organization }));
};

const distributorsOf = ({ db }: Call) =>
  db.world.partners.map(({ id, code, name }) => ({ id, partner_code: code, partner_name: name }));

/** Answers with the action that opens the user's home. */
const enterHome = roles['POST /velora_mobile/refresh_login_info.json']!;

/** Enters the chosen account. Refuses one that isn't in the list. */
function enterAccount(call: Call, accounts: { id: number }[], id: number) {
  if (!accounts.some((account) => account.id === id)) refuse(403, '该账号不属于当前手机号');
  return enterHome(call);
}

const guideRecord = ({ id, name, phone }: Staff) => ({ id, name, phone });
const findByPhone = <T extends { phone: string }>(list: T[], phone?: string) =>
  list.find((one) => one.phone === phone);

export const accounts: Area = {
  'POST /velora_mobile/change_password.json': ({ body, db }) => {
    const passwords = db.table('passwords', () => ({ last: '' }));
    if (body.new_password === passwords.last) {
      return { success: false, message: '新密码不能与原密码相同' };
    }
    passwords.last = body.new_password;
    return { success: true };
  },

  'GET /velora_mobile/find_users_by_phone.json': (call) => {
    const { keywords = '' } = call.query;
    const found = retailersOf(call).filter((one) => one.organization.name.includes(keywords));
    return paged(found, call.query);
  },
  'GET /gbj/api/global_backend/auth/partner/find_employees_by_phone': (call) =>
    distributorsOf(call).filter((one) => one.partner_name.includes(call.query.keywords ?? '')),
  'POST /velora_mobile/choose_retailer.json': (call) =>
    enterAccount(call, retailersOf(call), call.body.user_id),
  'POST /gbj/api/global_backend/auth/tp/choose_employee': (call) => {
    const action = enterAccount(call, distributorsOf(call), call.body.employee_id);
    const users = sampleUsers(call.db.world).filter(({ hostApp }) => hostApp === 'corvan');
    Object.assign(
      call.user,
      users.find(({ staff }) => staff.id === call.body.employee_id),
    );
    return action;
  },

  'GET /guides/find_guide_by_user_id.json': ({ user }) => guideRecord(user.staff),
  'GET /guides/find_guide_by_phone.json': ({ query, db }) => {
    const guide = findByPhone(db.world.staff, query.phone);
    return guide ? guideRecord(guide) : {};
  },
  'PUT /guides/:id/change_phone.json': ({ params, body, user, db }) => {
    if (Number(params.id) !== user.staff.id) refuse(403, '只能更换自己的手机号');
    if (!/^1\d{10}$/.test(body.new_phone)) refuse(422, '手机号格式不正确');
    if (findByPhone(db.world.staff, body.new_phone)) refuse(422, '该手机号已经有对应的导购');
    user.staff.phone = body.new_phone;
    return { change: guideRecord(user.staff) };
  },
};
