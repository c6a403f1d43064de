/*
 * Lets staff look up a person by phone, upgrade a member's card and open a PLUS membership for
 * them. People come in two kinds that are stored differently: members have PLUS cards with terms,
 * while colleagues have a single entry in the `staff_plus` table. `openPlusFor` checks the whole
 * order first, then writes to one of the two, and remembers the order last so that a repeated
 * request does no harm. Lookups bring both kinds into the same shape, with `channel` telling what
 * the person has.
 */
import type {
  MemberByPhone,
  MemberUpgradeData,
  OpenPlusRequest,
} from '#apps/members/plus_open/store/records.ts';
import type { Area, Call, Db } from '../area.ts';
import { checkShop, paged, refuse } from '../area.ts';
import { day } from '../dates.ts';
import { notesOf, profileOf, upgradedMembers } from '../member_profiles.ts';
import { memberByNo, memberNo, platformId } from '../members.ts';
import { openPlus, plusCards, plusPackages, termEnd } from '../plus.ts';
import { type Member, type Staff, shopById } from '../world.ts';

/**
 * `Required` makes sure that a stored staff membership has every one of these fields, although
 * they are optional in the answer.
 */
type StaffPlus = Required<
  Pick<MemberByPhone, 'config_name' | 'begin_date' | 'end_date' | 'buy_shop' | 'referee'>
>;

/** The PLUS memberships of the staff, by the id of the person. */
const staffPlus = (db: Db) =>
  db.table('staff_plus', ({ staff }) => {
    // Staff whose id is divisible by four start without PLUS, so both cases occur.
    const holders = staff.filter(({ id }) => id % 4);
    return new Map(
      holders.map(({ id, shop_id }): [number, StaffPlus] => [
        id,
        {
          config_name: plusPackages[0]!.name,
          begin_date: day(-120),
          end_date: day(245),
          buy_shop: shopById(db.world, shop_id).name,
          referee: staff[0]!.name,
        },
      ]),
    );
  });

function staffRecord(db: Db, { id, name, phone, tl_id }: Staff): Partial<MemberByPhone> {
  const plus = staffPlus(db).get(id);
  const channel = plus ? 'plus' : 'online';
  // For someone without PLUS, `plus` is undefined and its spread adds no fields.
  return { name, phone, tl_id, member_no: String(id), channel, ...plus };
}

/**
 * Without a card the channel depends on the state of the profile: 'online' if active, otherwise
 * 'offline'. A card outweighs both and makes it 'plus'.
 */
function memberRecord(db: Db, member: Member): Partial<MemberByPhone> {
  const { name, phone, birthday, sex, state } = profileOf(db, member);
  const isOnline = state === 'active';
  const record = {
    tl_id: platformId(member),
    name,
    phone: phone!,
    member_no: memberNo(member),
    birthday,
    // Shops don't always ask for the sex of the baby.
    sex: isOnline || member.id % 3 ? String(sex) : '',
  };
  const card = plusCards(db).find((one) => one.member.id === member.id);
  if (!card) return { ...record, channel: isOnline ? 'online' : 'offline' };
  // Renewals add terms. The membership began with the first term, but its package, end, shop and
  // referrer are those of the last.
  const lastTerm = card.terms.at(-1)!;
  return {
    ...record,
    channel: 'plus',
    config_name: lastTerm.package,
    begin_date: card.terms[0]!.from,
    end_date: lastTerm.to,
    buy_shop: shopById(db.world, lastTerm.shop_id).name,
    referee: lastTerm.referee,
  };
}

/** The completed orders as JSON, by number. */
const completedOrders = (db: Db) => db.table('plus_orders', () => new Map<string, string>());

/** Opens PLUS for a member or a colleague. An order that is sent again changes nothing. */
function openPlusFor(order: OpenPlusRequest, call: Call) {
  const { db } = call;
  const { order_no, tl_id, referee: referrerId, options } = order;
  if (!order_no) refuse(422, '缺少订单号');
  const completedOrder = completedOrders(db).get(order_no);
  const orderText = JSON.stringify(order);
  // The same number with the same content was already carried out, so it reports success without
  // opening PLUS again. The same number with other content is a conflict. The comparison is
  // between JSON texts, so the order of the fields counts too.
  if (completedOrder === orderText) return { success: true };
  if (completedOrder) refuse(409, '该订单号已经使用，请核对会员的PLUS信息');

  const { members, staff } = db.world;
  // Members are searched before staff. A missing id becomes NaN, which equals nothing, so no one
  // is found.
  const personById = (id: unknown) =>
    members.find((one) => platformId(one) === Number(id)) ??
    staff.find((one) => one.tl_id === Number(id));
  const customer = personById(tl_id) ?? refuse(422, '会员不存在');
  const referrer = personById(referrerId) ?? refuse(422, '推荐人不存在');
  // Comparing objects is enough, because both come from the same lists in the same way.
  if (referrer === customer) refuse(422, '推荐人不能是会员本人');
  const plusPackage = plusPackages.find(({ id }) => id === Number(options?.config_id));
  // The plan is looked for within the chosen package only, so a plan id from another package is
  // refused.
  const plan = plusPackage?.buy_plans.find(({ id }) => id === Number(options.buy_plan_id));
  if (!plusPackage || !plan) refuse(422, '该PLUS套餐已下架');
  // The customer pays nothing. The membership is still recorded with the fee of the plan.
  if (order.total !== 0) refuse(422, '代开金额不正确');
  // This is the last check that both kinds of customer share.
  const { id: shop_id } = checkShop(order.shop, call);
  // Having a `card_no` is what tells a member from a colleague. It also narrows the type for the
  // two branches.
  const isMember = 'card_no' in customer;
  if (isMember) {
    if (profileOf(db, customer).state !== 'active') refuse(422, '请先升级为商城会员');
    openPlus(db, customer, plan, {
      package: plusPackage.name,
      paid: plan.open_fee,
      shop_id,
      referee: referrer.name,
    });
  } else {
    // Staff have one entry per person, so this replaces an earlier membership, and the new one
    // begins today.
    staffPlus(db).set(customer.id, {
      config_name: plusPackage.name,
      begin_date: day(),
      end_date: termEnd(day(), plan.deadline),
      buy_shop: shopById(db.world, shop_id).name,
      referee: referrer.name,
    });
  }
  // Stored only after PLUS has been opened. An order that was refused isn't remembered, so it can
  // be corrected and sent again under the same number.
  completedOrders(db).set(order_no, orderText);
  return { success: true };
}

/** The staff open PLUS for customers. */
export const plusOpen: Area = {
  'GET /plus_member/member_info/search_member_by_phone.json': ({ query, db }) => {
    const { phone } = query;
    // The number must be a 1 followed by exactly ten digits.
    if (!/^1\d{10}$/.test(phone ?? '')) refuse(422, '手机号格式不正确');
    // Members come first: if a colleague is also a member with this phone, the member's record is
    // returned. A number that nobody has isn't an error and gives the channel 'none'.
    const member = db.world.members.find((one) => one.phone === phone);
    if (member) return memberRecord(db, member);
    const staff = db.world.staff.find((one) => one.phone === phone);
    return staff ? staffRecord(db, staff) : { channel: 'none' };
  },
  'GET /plus_member/configs.json': () => ({ items: plusPackages }),
  'GET /guides/plus_logo_guides.json': (call) => {
    // The shop is checked before its guides are listed, and the id that the check returns is the
    // one used for filtering.
    const { id } = checkShop(call.query.shop_id, call);
    const guides = call.db.world.guides.filter(({ shop_id }) => shop_id === id);
    const { items, total } = paged(guides, call.query);
    return {
      items: items.map((guide) => ({
        id: guide.id,
        name: guide.name,
        phone: guide.phone,
        tl_id: guide.tl_id,
        is_plus: staffPlus(call.db).has(guide.id),
      })),
      total,
    };
  },

  'POST /members/upgrade_member_card.json': ({ body, db }) => {
    const { member_no, name, sex, birthday }: Partial<MemberUpgradeData> = body?.obj ?? {};
    const member = memberByNo(db, member_no);
    if (!name?.trim()) refuse(422, '会员姓名不能为空');
    if (!['1', '2', '3'].includes(String(sex))) refuse(422, '宝宝性别不正确');
    if (!/^\d{4}-\d\d-\d\d$/.test(birthday ?? '')) refuse(422, '宝宝生日不正确');
    // Nothing is written until all the checks above have passed, so a refused upgrade leaves the
    // member as before. The name is trimmed for the check only and stored as it was sent.
    member.name = name!;
    member.baby.birthday = birthday!;
    // The sex is accepted as text or number, but stored as a number. It is kept in the member's
    // notes, while the birthday belongs to the baby.
    notesOf(db, member).sex = Number(sex);
    upgradedMembers(db).add(member.id);
    return { tl_id: platformId(member) };
  },
  'POST /plus_member/member_info/open_or_renew.json': (call) =>
    openPlusFor(call.body?.plus ?? {}, call),
};
