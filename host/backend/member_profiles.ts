import type { MemberListRow, MemberProfile } from '#features/member_profiles/member_records.ts';
import { type Call, type Db, paged, refuse } from './area.ts';
import { type DateFilter, day } from './dates.ts';
import { memberNo, ownMembers, platformId, purchasesOf, standingOf } from './members.ts';
import { plusCards } from './plus.ts';
import { seededRandom } from './random.ts';
import type { Member } from './world.ts';

/** What guides have noted about a member. */
type Notes = Pick<MemberProfile, 'sex' | 'brands' | 'remark'>;

const remarks = [
  '喜欢周末下午来店，常和奶奶一起。',
  '宝宝对牛奶蛋白轻度过敏，推荐前先确认。',
  '',
  '习惯微信联系，晚上八点后别打电话。',
  '',
];

/** The sex of a baby: 1 a boy, 2 a girl, 3 not born yet. */
function sexOf({ birthday, gender }: Member['baby']) {
  if (birthday > day()) return 3;
  return gender === '男' ? 1 : 2;
}

export const notesOf = (db: Db, member: Member): Notes => {
  const notes = db.table('member_notes', () => new Map<number, Notes>());
  const saved = notes.get(member.id);
  if (saved) return saved;
  const random = seededRandom(`notes ${member.id}`);
  const boughtGoods = purchasesOf(db, member).flatMap(({ items }) =>
    items.map(({ goods }) => goods),
  );
  const brandsOf = (category: string) => {
    const brands = boughtGoods
      .filter((goods) => goods.category === category)
      .map(({ brand }) => brand);
    return [...new Set(brands)].slice(0, 2);
  };
  const created: Notes = {
    sex: sexOf(member.baby),
    brands: { milk_powder: brandsOf('奶粉'), diaper: brandsOf('纸尿裤') },
    remark: random.pick(remarks),
  };
  notes.set(member.id, created);
  return created;
};

interface TagKind {
  code: string;
  name: string;
  color: string;
  /** The tags of this kind, by code. */
  labels: Record<string, string>;
}

/** The groups of the member structure, by code. */
const structure: Record<string, string> = {
  0: '潜在客',
  1: '新客',
  2: '活跃熟客',
  3: '预流失客',
  4: '沉睡客',
};
/** For each of these groups, in the same order, the mark that `standingOf` gives to its members. */
export const structureMarks = ['HYJG_QZKS', 'HYJG_XKRS', 'HYJG_HYSK', 'HYJG_YLSK', 'HYJG_CSKS'];
const structureCode = (marks: Record<string, boolean>) =>
  String(structureMarks.findIndex((mark) => marks[mark]));
const categories = { '01': '奶粉', '03': '纸尿裤', '05': '辅食', '07': '洗护', '09': '用品' };
const yesOrNo = (label: string) => ({ 0: `非${label}`, 1: label });

export const tagGroups: { name: string; color: string; type: string; items: TagKind[] }[] = [
  {
    name: '会员结构',
    color: '#5470C6',
    type: 'single',
    items: [{ code: 'ML', name: '会员结构', color: '#5470C6', labels: structure }],
  },
  {
    name: '会员价值',
    color: '#FF5C8C',
    type: 'single',
    items: [
      {
        code: 'RFM',
        name: '会员价值',
        color: '#D6336C',
        labels: { 1: '高价值', 2: '中价值', 3: '低价值' },
      },
    ],
  },
  {
    name: '购买偏好',
    color: '#65BAFF',
    type: 'multiple',
    items: [
      { code: 'GWPL', name: '购物品类', color: '#1C7ED6', labels: categories },
      {
        code: 'ZDPP',
        name: '重点品牌',
        color: '#5F3DC4',
        labels: { 1: '安朵', 2: '晨芽', 3: '小羽', 4: '贝舒' },
      },
    ],
  },
  {
    name: '重点关怀',
    color: '#747AFC',
    type: 'merged',
    items: [
      { code: 'PLUS_MN', name: 'PLUS会员', color: '#747AFC', labels: yesOrNo('PLUS会员') },
      { code: 'YQHY_MN', name: '孕期客', color: '#747AFC', labels: yesOrNo('孕期客') },
      {
        code: 'XKSH_NTWG',
        name: '十日内未购物',
        color: '#747AFC',
        labels: yesOrNo('十日内未购物'),
      },
    ],
  },
];
export const tagKinds = tagGroups.flatMap(({ items }) => items);

/** The codes of a member's tags of one kind. */
export function tagCodes(db: Db, member: Member, { code, labels }: TagKind): string[] {
  const { marks, spent, bought } = standingOf(db, member);
  if (code in marks) return [marks[code] ? '1' : '0'];
  if (code === 'ML') return [structureCode(marks)];
  if (code === 'RFM') {
    if (spent >= 800000) return ['1'];
    return [spent >= 200000 ? '2' : '3'];
  }
  const goods = bought.flatMap(({ items }) => items.map((item) => item.goods));
  return Object.keys(labels).filter((key) =>
    goods.some(({ category, brand }) => [category, brand].includes(labels[key]!)),
  );
}

const avatarOf = ({ id }: Member) => (id % 5 ? `face-${id}` : undefined);

/** A member as a row in lists. */
export function memberRow(db: Db, member: Member): Partial<MemberListRow> & { tl_id: number } {
  const { last, maturity, marks, bought } = standingOf(db, member);
  const labels = [structure[structureCode(marks)]!, member.level];
  return {
    member_no: memberNo(member),
    tl_id: platformId(member),
    name: member.name,
    avatar: avatarOf(member),
    phone: member.phone,
    member_mobile: member.phone,
    baby_birthday: `${member.baby.birthday} 00:00:00`,
    last_shopping_time: last && bought[0]!.time,
    maturity_remained_order_num: maturity?.orders,
    maturity_exp_date: maturity?.deadline,
    tags: labels.map((label) => ({ label })),
  };
}

/** Ids of the members whose membership was upgraded since the back-end was created. */
export const upgradedMembers = (db: Db) => db.table('upgraded_members', () => new Set<number>());

export function profileOf(db: Db, member: Member) {
  const random = seededRandom(`profile ${member.id}`);
  return {
    ...memberRow(db, member),
    ...notesOf(db, member),
    birthday: member.baby.birthday,
    subscribe: random.next() < 0.7,
    state: random.next() < 0.6 || upgradedMembers(db).has(member.id) ? 'active' : 'init',
    score: member.points,
    red_envelope: member.balance / 100,
    coupons_num: couponsOf(db, member).length,
    group_tags: tagKinds
      .filter(({ code }) => ['ML', 'RFM', 'GWPL', 'ZDPP'].includes(code))
      .map((kind) => ({
        code: kind.code,
        name: kind.name,
        color: kind.color,
        items: tagCodes(db, member, kind).map((code) => ({ label: kind.labels[code] })),
      })),
  };
}

const offers = [
  ['奶粉满 300 减 30', '全场奶粉可用，不与其他优惠同享'],
  ['纸尿裤 8.8 折', '限 L 码及以上，每人限用一次'],
  ['新品辅食满 50 减 10', '仅限门店使用'],
  ['生日礼券', '生日当月到店领取小礼品一份'],
];

/** The orders in which a coupon is used, paid or not, by the coupon's code. */
export const couponOrdersOf = (db: Db) =>
  db.table('coupon_orders', () => new Map<string, { state: string }>());

/** The coupons that a member can still use. */
export const couponsOf = (db: Db, { id }: Member) => {
  const random = seededRandom(`coupons ${id}`);
  const count = random.between(0, offers.length);
  return offers
    .slice(0, count)
    .map(([name, desc], index) => {
      const end = `${day(random.between(2, 60))} 23:59:59`;
      // Coupons of different kinds name their end differently.
      const endField = index % 2 ? { end_time: end } : { expiration_date: end };
      return { code: `YHQ${id}${index}`, name, desc, ...endField };
    })
    .filter(({ code }) => couponOrdersOf(db).get(code)?.state !== 'TRADE_SUCCESS');
};

export const insuranceOf = ({ id, name }: Member) => {
  const random = seededRandom(`insurance ${id}`);
  return Array.from({ length: Math.max(0, random.between(-3, 5)) }, (_, index) => {
    const start = -30 - index * 200;
    return {
      product: { name: '宝宝安心医疗险', program: random.pick(['基础方案', '全面方案']) },
      opposite_order_no: `BX${day(start, '')}${id}`,
      order_time: `${day(start)} 10:${random.between(10, 59)}:00`,
      begin_date: day(start + 1),
      end_date: day(start + 366),
      amount: random.pick([199, 368.5, 599]),
      state: start + 366 < 0 ? 'expired' : random.pick(['ordered', 'payed', 'payed']),
      insured: name,
    };
  });
};

/**
 * Whether a birthday is in a range. For a date such as "2024-05-01" the range is "2024-01-01~2024-07-01". For a month
 * and day without a year, such as 401, it is "315~420": from the 15th of March to the 20th of April.
 */
export const isBirthdayIn = (range: string, birthday: string | number) => {
  const [start = '', end = ''] = range.split('~');
  return typeof birthday === 'number'
    ? birthday >= Number(start) && birthday <= Number(end || 1231)
    : birthday >= start && (!end || birthday <= end);
};

/** Refuses a request for the members of somebody else. */
export function checkGuide(call: Call) {
  const { org_code, user_id } = call.query;
  if (org_code !== call.db.world.org.code || user_id !== String(call.user.staff.id)) {
    refuse(403, '只能查看自己的会员');
  }
}

/** The requested page of some members, as rows. */
export const memberPage = (call: Call, members: Member[]) => {
  const { items, total } = paged(members, call.query);
  return { data: { items: items.map((member) => memberRow(call.db, member)), total } };
};

/** The requested page of the guide's members with a mark of `standingOf`. */
export function membersWithMark(call: Call, mark = '') {
  const [anyMember] = call.db.world.members;
  const isKnown = mark in standingOf(call.db, anyMember!).marks;
  if (!isKnown) refuse(404, '没有这个会员标签');
  checkGuide(call);
  return memberPage(
    call,
    ownMembers(call).filter((member) => standingOf(call.db, member).marks[mark]),
  );
}

/** The share of new members who count for these figures. For other figures all of them count. */
const countedShares: Record<string, number> = {
  registed_online: 0.5,
  bind_online: 0.3,
};

/** The members who count for a figure (`kind`) of the guide's statistics, on the days that `covers` accepts. */
export function membersCountedAs(call: Call, kind: string, covers: DateFilter) {
  const { db, user } = call;
  if (kind === 'plus') {
    // A new PLUS card counts for the person who recommended PLUS.
    return plusCards(db)
      .filter(({ terms: [first] }) => covers(first!.from) && first!.referee === user.staff.name)
      .map(({ member }) => member);
  }
  return ownMembers(call).filter((member) => {
    const { id, joined, baby } = member;
    if (kind === 'shopping' || kind === 'visited_members') {
      return purchasesOf(db, member).some(({ time }) => covers(time));
    }
    if (!covers(joined)) return false;
    // Members who were pregnant when they joined.
    if (kind === 'tag_member') return baby.birthday > joined;
    return seededRandom(`${kind} ${id}`).next() < (countedShares[kind] ?? 1);
  });
}
