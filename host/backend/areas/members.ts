/*
 * Answers the requests about members: lists filtered by tag, date or mark, the details of one
 * member, and edits of a profile. Lists start from `ownMembers` or leave the choice to
 * `membersWithMark` and `membersCountedAs`. Requests about one member first look up the record by
 * member number or platform id. The PUT writes straight into that record, so later lists and
 * profiles show the new name and birthday.
 */
import type { MemberProfile } from '#features/member_profiles/member_records.ts';
import { type Area, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { addDays, dashedDate, day, inRange, plainDate } from '../dates.ts';
import { careOfMember } from '../member_care.ts';
import {
  checkGuide,
  couponsOf,
  insuranceOf,
  isBirthdayIn,
  memberPage,
  memberRow,
  membersCountedAs,
  membersWithMark,
  notesOf,
  profileOf,
  structureMarks,
  tagCodes,
  tagGroups,
  tagKinds,
} from '../member_profiles.ts';
import { memberByNo, ownMembers, platformId, purchasesOf, standingOf } from '../members.ts';
import { shopById } from '../world.ts';

/** The members whom guides look after: lists, tags and profiles. */
export const members: Area = {
  'GET /members/load_tags.json': () =>
    tagGroups.map(({ items, ...group }) => ({
      ...group,
      items: items.map(({ labels, ...kind }) => ({
        ...kind,
        labels: Object.entries(labels).map(([code, name]) => ({ [code]: name })),
      })),
    })),

  'GET /members/members_with_tags.json': (call) => {
    const { q = '', keys = '', birthday, birthday_md } = call.query;
    checkGuide(call);
    // Without `keys` no kind is chosen, and `every` below then lets each member pass.
    const kinds = tagKinds.filter(({ code }) => keys.split(',').includes(code));
    const found = ownMembers(call).filter((member) => {
      // 420 stands for the 20th of April.
      const monthAndDay = Number(plainDate(member.baby.birthday).slice(4));
      // An empty `q` is part of every string, and a missing birthday filter is skipped, so a
      // request without filters returns all own members.
      return (
        (member.name.includes(q) || member.phone.includes(q)) &&
        (!birthday || isBirthdayIn(birthday, member.baby.birthday)) &&
        (!birthday_md || isBirthdayIn(birthday_md, monthAndDay)) &&
        kinds.every((kind) => {
          // The wanted codes are in the parameter named after the kind. One matching code is
          // enough within a kind, but each kind in `keys` must match; one without its parameter
          // matches nobody.
          const wanted = call.query[kind.code]?.split(',') ?? [];
          return tagCodes(call.db, member, kind).some((code) => wanted.includes(code));
        })
      );
    });
    return memberPage(call, found).data;
  },

  // The number of members with each mark.
  'GET /api/rodoz_areru/member_tags_page': (call) => {
    const marksOfAll = ownMembers(call).map((member) => standingOf(call.db, member).marks);
    const countMark = (mark: string) => marksOfAll.filter((marks) => marks[mark]).length;
    // The names of the marks are taken from the first member, so each member must have the same
    // set. Without members the answer is an empty object.
    return Object.fromEntries(
      Object.keys(marksOfAll[0] ?? {}).map((mark) => [mark, countMark(mark)]),
    );
  },
  'GET /api/rodoz_areru/member_tags_detail': (call) =>
    membersWithMark(call, structureMarks[Number(call.query.select_type)]),
  'GET /api/rodoz_areru/immediately_curing_detail': (call) => membersWithMark(call, 'XKSH_JJDC'),
  'GET /api/rodoz_areru/ten_days_not_shopping_detail': (call) => membersWithMark(call, 'XKSH_NTWG'),
  'GET /api/rodoz_areru/high_value_detail': (call) => membersWithMark(call, 'SKJY_GJZ'),
  'GET /api/rodoz_areru/milk_powder_consumer_detail': (call) => membersWithMark(call, 'SKJY_NFK'),
  'GET /api/rodoz_areru/diaper_customers_detail': (call) => membersWithMark(call, 'SKJY_NBK'),
  'GET /api/rodoz_areru/servicer/plus_member': (call) => membersWithMark(call, 'PLUS_MN'),
  'GET /api/rodoz_areru/servicer/tag_member': (call) =>
    membersWithMark(call, call.query.member_tag),

  'GET /api/rodoz_areru/members/:kind': (call) => {
    checkGuide(call);
    const { start_date, end_date } = call.query;
    // Without a start date all dates count, even if an end date is sent.
    const covers = start_date ? inRange(start_date, end_date) : () => true;
    const counted = membersCountedAs(call, call.params.kind ?? '', covers);
    const { items, total } = memberPage(call, counted).data;
    // This list sends birthdays without a time.
    const rows = items.map((row) => ({ ...row, baby_birthday: row.baby_birthday?.slice(0, 10) }));
    return { data: { items: rows, total } };
  },

  'GET /members/member_with_coupons.json': ({ query, db }) => {
    const member = memberByNo(db, query.member_no);
    return { name: member.name, coupons: couponsOf(db, member), tags: memberRow(db, member).tags };
  },
  'GET /members/brands.json': ({ query, db }) => {
    const names = [...new Set(db.world.goods.map(({ brand }) => brand))];
    const rows = names.map((name) => ({ std_brand_name: name }));
    return Object.fromEntries((query.category_codes ?? '').split(',').map((code) => [code, rows]));
  },
  'GET /members/list_style_config.json': () => ({
    show_member_order_detail: true,
    show_member_insurance_orders: true,
  }),
  'GET /members/member_with_order_details.json': ({ query, db }) => {
    const { items, total } = paged(purchasesOf(db, memberByNo(db, query.member_no)), query);
    // Totals and prices are stored in hundredths: 12950 is sent as 129.5.
    return {
      items: items.map((purchase) => ({
        shop_name: shopById(db.world, purchase.shop_id).name,
        order_no: purchase.order_no,
        order_total: purchase.total / 100,
        sales_time: purchase.time,
        items: purchase.items.map(({ goods, quantity }) => ({
          name: goods.name,
          quantity,
          price: goods.price / 100,
        })),
      })),
      total,
    };
  },
  'GET /members/favorite_products.json': ({ query, db }) => {
    // The newest purchases come first.
    const items = purchasesOf(db, memberByNo(db, query.member_no)).flatMap(({ time, items }) =>
      items.map((item) => ({ ...item, date: time.slice(0, 10) })),
    );
    // Goods are compared as objects. The set keeps the order of first appearance, so the product
    // bought last comes first.
    const products = [...new Set(items.map(({ goods }) => goods))].map((goods) => {
      const bought = items.filter((item) => item.goods === goods);
      // `order_num` counts purchase lines, `total_quantity` the pieces: lines of 3 and 1 give 2
      // and 4. The lines are still newest first, so `bought[0]` holds the last date.
      return {
        name: goods.name,
        images: goods.id % 7 ? `${goods.picture},${goods.picture}-b` : '',
        order_num: bought.length,
        total_quantity: sumOf(bought, ({ quantity }) => quantity),
        last_date: bought[0]!.date,
      };
    });
    // Sorting is stable, so products with equal counts stay in order of their latest purchase.
    return products.sort((one, other) => other.order_num - one.order_num).slice(0, 8);
  },
  'GET /rodoz_areru/member_tasks.json': ({ query, db }) => {
    const member = memberByNo(db, query.member_no);
    // `day(0, '')` is written without dashes like `date`, so comparing the texts compares the
    // days. Contacts of today are left out.
    const earlierContacts = careOfMember(db, member.id).filter(({ date }) => date < day(0, ''));
    const tasks = earlierContacts.map(({ date, scheme, returnedAfter }) => {
      const dashed = dashedDate(date);
      // A return counts only once its day has come: one due 5 days after a contact of 3 days ago
      // is not told yet.
      const isBack = returnedAfter && addDays(dashed, returnedAfter) <= day();
      return {
        member: { name: member.name },
        created_at: `${dashed} 15:30:00`,
        remark: isBack
          ? `${scheme}：已电话沟通，${returnedAfter} 天后到店。`
          : `${scheme}：已发微信，会员说过几天来看看。`,
      };
    });
    return paged(tasks, query).items;
  },
  'GET /insurance/records/by_member.json': ({ query, db }) => {
    const member = db.world.members.find((one) => String(platformId(one)) === query.tl_id);
    return paged(insuranceOf(member ?? refuse(404, '会员不存在')), query);
  },

  'GET /members/:no.json': ({ params, db }) => profileOf(db, memberByNo(db, params.no)),
  /** Saves only the fields that guides can change. */
  'PUT /members/:id.json': ({ params, body, db }) => {
    const member = db.world.members.find((one) => String(platformId(one)) === params.id);
    if (!member || String(body?.id) !== params.id) refuse(404, '会员不存在');
    const {
      name = '',
      birthday = '',
      sex,
      brands,
      remark,
    } = (body.member ?? {}) as Partial<MemberProfile>;
    // Both checks stand before the first write, so a refused request changes nothing. A body
    // without `member` fails here through the default name.
    if (!name.trim()) refuse(422, '会员姓名不能为空');
    if (!/^\d{4}-\d\d-\d\d$/.test(birthday)) refuse(422, '宝宝生日不正确');
    member.name = name.trim();
    member.baby.birthday = birthday;
    // `Object.assign` also copies undefined, so a field missing from the request clears the
    // earlier note.
    Object.assign(notesOf(db, member), { sex, brands, remark });
    return profileOf(db, member);
  },
};
