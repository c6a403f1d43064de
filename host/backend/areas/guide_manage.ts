/*
 * Answers a shop's requests to list and open its guides, add new ones, set their skills, move them
 * to another shop and end their service. Guides, members and staff live in `db.world`, while
 * skills and the user name sit in a separate table of profiles, from which each row is completed.
 * Moving and leaving follow one path: check that the shop keeps another guide, hand over the
 * members named in the request, and only then change the guide. That order matters, because the
 * checks read the shop and the members that the guide still has.
 */
import type { Area, Call, Db } from '../area.ts';
import { checkShop, paged, refuse } from '../area.ts';
import { createPastSales } from '../contests.ts';
import { day } from '../dates.ts';
import { isActive, managedShop, managedShops, publish } from '../managed_shops.ts';
import { memberByNo, memberNo } from '../members.ts';
import type { Staff } from '../world.ts';
import { accountsOf, disableAccount } from './staff_manage.ts';

const skills = [
  { code: '00001', name: '综合导购' },
  { code: '00002', name: '奶粉顾问' },
  { code: '00003', name: '育婴师' },
  { code: '00004', name: '洗护顾问' },
  { code: '00005', name: '玩具顾问' },
];

interface Profile {
  user_name: string;
  type_codes: string[];
  /** Whether the guide looks after members. */
  attention_member: boolean;
}

/** The profiles by the id of the guide. */
const profiles = (db: Db) => db.table('guide_profiles', () => new Map<number, Profile>());

/**
 * Returns the stored profile and creates it on the first read, so callers may change the result in
 * place. The defaults follow from the id: 6 % 4 is 2, which gives codes 00001 and 00003, while 8 %
 * 4 is 0 and gives 00001 alone. The remainder never reaches 4, so 00005 is only held when someone
 * sets it.
 */
function profileOf(db: Db, { id, no }: Staff): Profile {
  const profile = profiles(db).get(id) ?? {
    user_name: no.toLowerCase(),
    // All guides have the first skill, and most of them another one.
    type_codes: skills.filter((_, index) => !index || id % 4 === index).map(({ code }) => code),
    attention_member: true,
  };
  profiles(db).set(id, profile);
  return profile;
}

const rowOf = (db: Db, guide: Staff) => ({
  id: guide.id,
  name: guide.name,
  user_no: guide.no,
  phone: guide.phone,
  avatar: guide.avatar,
  shop_id: guide.shop_id,
  shop_name: managedShop(db, guide.shop_id).nickname,
  ...profileOf(db, guide),
});

const guideOf = ({ params, db }: Call) =>
  db.world.guides.find(({ id }) => String(id) === params.id) ?? refuse(404, '导购不存在');

/**
 * Filters the members anew on each call, so a call after `moveMembers` shows who is left.
 */
const membersOf = (db: Db, guide: Staff) =>
  db.world.members.filter(({ guide_id }) => guide_id === guide.id);

/** Moves members to other guides. The request names the new guide of each member, by member number. */
function moveMembers({ body, db }: Call, from: Staff) {
  // The sample sales until now are created first, while the members still have their former guide.
  createPastSales(db);
  // If a member number stands in both mappings, the one in `new_member_mappings` wins. A missing
  // mapping spreads to nothing.
  const mappings: Record<string, { id: number }> = {
    ...body.mappings,
    ...body.new_member_mappings,
  };
  for (const [no, { id }] of Object.entries(mappings)) {
    const member = memberByNo(db, no);
    const guide = db.world.guides.find((one) => one.id === id);
    // A request prepared before the member went to someone else is refused here.
    if (member.guide_id !== from.id) refuse(422, '会员已由其他导购经营，请刷新后重试');
    if (!guide || guide === from || !profileOf(db, guide).attention_member) {
      refuse(422, '接收会员的导购不可用');
    }
    // The member's shop changes together with the guide, so that both keep naming the same shop.
    Object.assign(member, { guide_id: guide.id, shop_id: guide.shop_id });
  }
}

/** Refuses a change that would leave the shop without guides. */
function checkColleagues(db: Db, { id, shop_id }: Staff) {
  if (!db.world.guides.some((one) => one.shop_id === shop_id && one.id !== id)) {
    refuse(422, '门店至少要有一名导购');
  }
}

/** A shop's manager looks after its guides. */
export const guideManage: Area = {
  'GET /guides.json': (call) => {
    const { db, query } = call;
    const { id } = checkShop(query.shop_id, call);
    const { items, total } = paged(
      db.world.guides.filter(({ shop_id }) => shop_id === id),
      query,
    );
    return { items: items.map((guide) => rowOf(db, guide)), total };
  },
  'GET /guides/guide_types.json': () => skills,
  'GET /guides/shops.json': ({ db }) =>
    managedShops(db)
      .filter(isActive)
      .map(({ id, code, name, nickname }) => ({ id, code, name, nickname })),
  'GET /guides/:id.json': (call) => {
    const { db } = call;
    const guide = guideOf(call);
    const members = membersOf(db, guide);
    // The dates are compared as strings. A member who joined exactly ten days ago counts as old.
    const isNew = ({ joined }: { joined: string }) => joined > day(-10);
    const numbers = (list: typeof members) => list.map((one) => ({ member_no: memberNo(one) }));
    return {
      ...rowOf(db, guide),
      new_members: numbers(members.filter(isNew)),
      old_members: numbers(members.filter((member) => !isNew(member))),
    };
  },
  'POST /guides.json': (call) => {
    const { db, body } = call;
    const { name, user_name, user_no, phone, type_codes, attention_member, shop_id } = body.guide;
    const shop = checkShop(shop_id, call);
    const accounts = accountsOf(db);
    // Staff numbers and phones must be unique among all accounts, not just among guides.
    if (accounts.some(({ no }) => no === user_no)) {
      // The app recognises this refusal by its code.
      refuse(422, 'No工号已经被使用', 'No工号已经被使用');
    }
    if (!/^1\d{10}$/.test(phone)) refuse(422, '手机号格式不正确');
    if (accounts.some((one) => one.phone === phone)) refuse(422, '手机号已经被使用');
    // Takes the highest account id plus one: after 120 comes 121, with `tl_id` 70121.
    const id = Math.max(...accounts.map((one) => one.id)) + 1;
    const guide: Staff = {
      id,
      tl_id: id + 70000,
      no: user_no,
      name,
      nick_name: name,
      phone,
      roles: ['shopping_consultant'],
      shop_id: shop.id,
      avatar: `face-${id}`,
    };
    // Stored before `rowOf` runs, which would otherwise create and return the default profile.
    profiles(db).set(id, { user_name, type_codes, attention_member });
    // Both lists hold the same object, so a later change of shop shows in each of them.
    db.world.staff.push(guide);
    db.world.guides.push(guide);
    return rowOf(db, guide);
  },
  'PUT /guides/:id': (call) => {
    const guide = guideOf(call);
    const { type_codes } = call.body.guide;
    if (!type_codes?.length) refuse(422, '请选择技能域');
    Object.assign(profileOf(call.db, guide), { type_codes });
    return { success: true };
  },
  'PUT /guides/:id/change_shop': (call) => {
    const { db, body } = call;
    const guide = guideOf(call);
    const shop = managedShop(db, body.shop_id);
    // Must run while `guide.shop_id` is still the former shop, since it looks for colleagues
    // there.
    checkColleagues(db, guide);
    moveMembers(call, guide);
    guide.shop_id = shop.id;
    // Members that the request didn't hand over stay with the guide and follow to the new shop.
    for (const member of membersOf(db, guide)) member.shop_id = shop.id;
    // A new shop opens with its first guide.
    publish(db, shop);
    return { success: true };
  },
  'PUT /guides/:id/turnover': (call) => {
    const { db, user } = call;
    const guide = guideOf(call);
    if (guide.id === user.staff.id) refuse(422, '不能为自己办理离职');
    checkColleagues(db, guide);
    moveMembers(call, guide);
    // Unlike a change of shop, leaving requires that every member has been handed over.
    if (membersOf(db, guide).length) refuse(422, '还有会员没有转移');
    db.world.guides.splice(db.world.guides.indexOf(guide), 1);
    disableAccount(db, guide);
    return { success: true };
  },
};
