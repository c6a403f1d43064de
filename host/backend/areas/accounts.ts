/*
 * Answers the requests about the signed-in person's accounts: changing the password, listing the
 * accounts, choosing one, and looking up or moving a guide's phone number. The account lists are
 * worked out from the sample world for each request, and a choice is checked against the same list
 * before the home action is returned. Choosing a distributor's account also overwrites the
 * signed-in user in place, and this has to happen before the home action reads the call.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { type Staff, sampleUsers } from '../world.ts';
import { roles } from './roles.ts';

/** The accounts that the signed-in phone number has at retailers. */
const retailerAccounts = ({ user, db }: Call) => {
  const { org } = db.world;
  const other = { ...org, name: '小禾苗母婴生活馆', quenta_code: 'xhm002', logo: 'logo-2' };
  // The position keeps the two ids apart: staff member 7 gets the accounts 7 and 8.
  return [org, other].map((organization, index) => ({ id: user.staff.id + index, organization }));
};

const distributorAccounts = ({ db }: Call) =>
  db.world.partners.map(({ id, code, name }) => ({ id, partner_code: code, partner_name: name }));

/** Answers with the action that opens the user's home. */
const enterHome = roles['POST /velora_mobile/refresh_login_info.json']!;

/** Refuses an account that isn't in the list. */
function checkAccount(accounts: { id: number }[], id: number) {
  // The comparison is strict, so an id that is sent as the text "7" doesn't match the number 7 and
  // is refused.
  if (!accounts.some((account) => account.id === id)) refuse(403, '该账号不属于当前手机号');
}

const guideRecord = ({ id, name, phone }: Staff) => ({ id, name, phone });
const staffByPhone = ({ world }: Db, phone?: string) =>
  world.staff.find((one) => one.phone === phone);

export const accounts: Area = {
  'POST /velora_mobile/change_password.json': ({ body, db }) => {
    const passwords = db.table('passwords', () => ({ last: '' }));
    // Only the last password set here is remembered. Repeating it straight away fails with status
    // 200 and `success: false`, while an older one is accepted again.
    if (body.new_password === passwords.last) {
      return { success: false, message: '新密码不能与原密码相同' };
    }
    passwords.last = body.new_password;
    return { success: true };
  },

  'GET /velora_mobile/find_users_by_phone.json': (call) => {
    const { keywords = '' } = call.query;
    const found = retailerAccounts(call).filter((one) => one.organization.name.includes(keywords));
    return paged(found, call.query);
  },
  'GET /gbj/api/global_backend/auth/partner/find_employees_by_phone': (call) =>
    distributorAccounts(call).filter((one) => one.partner_name.includes(call.query.keywords ?? '')),
  'POST /velora_mobile/choose_retailer.json': (call) => {
    checkAccount(retailerAccounts(call), call.body.user_id);
    return enterHome(call);
  },
  'POST /gbj/api/global_backend/auth/tp/choose_employee': (call) => {
    const { employee_id } = call.body;
    checkAccount(distributorAccounts(call), employee_id);
    const chosen = sampleUsers(call.db.world).find(
      ({ hostApp, staff }) => hostApp === 'corvan' && staff.id === employee_id,
    );
    // `Object.assign` ignores undefined: if no sample user matches, the user stays as it was.
    Object.assign(call.user, chosen);
    return enterHome(call);
  },

  'GET /guides/find_guide_by_user_id.json': ({ user }) => guideRecord(user.staff),
  'GET /guides/find_guide_by_phone.json': ({ query, db }) => {
    const guide = staffByPhone(db, query.phone);
    return guide ? guideRecord(guide) : {};
  },
  'PUT /guides/:id/change_phone.json': ({ params, body, user, db }) => {
    if (Number(params.id) !== user.staff.id) refuse(403, '只能更换自己的手机号');
    // A 1 followed by ten more digits, with nothing before or after them.
    if (!/^1\d{10}$/.test(body.new_phone)) refuse(422, '手机号格式不正确');
    if (staffByPhone(db, body.new_phone)) refuse(422, '该手机号已经有对应的导购');
    user.staff.phone = body.new_phone;
    return { change: guideRecord(user.staff) };
  },
};
