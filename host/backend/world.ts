/*
 * Builds the sample data of a retail chain and answers questions about it. `createWorld` makes the
 * shops first, then the staff who work in them, then the members, who are spread over the guides
 * among that staff; goods and partners depend on none of these. Ids count up from a fixed base in
 * each list, so the order of creation decides them. The functions after it search the lists of the
 * world they are given, and `sampleUsers` turns some of its people into logins.
 */
import { day } from './dates.ts';
import { seededRandom } from './random.ts';

export const roles = {
  region_boss: '店老板',
  region_shopowner: '店长',
  region_operation_manager: '区域经理',
  region_operation: '超级管理员',
  region_legal_person: '法人',
  shopping_consultant: '导购',
  region_cashier: '收银员',
};
export type RoleCode = keyof typeof roles;

export interface Shop {
  id: number;
  code: string;
  name: string;
  nickname: string;
  district_code: string;
  district_name: string;
  phone: string;
  address: string;
  /** The manager chosen by the office, or null for none. Undefined if the office hasn't changed the manager. */
  manager_id?: number | null;
}

export interface Staff {
  id: number;
  tl_id: number;
  no: string;
  name: string;
  nick_name: string;
  phone: string;
  roles: RoleCode[];
  shop_id: number;
  avatar: string;
}

export interface Member {
  id: number;
  name: string;
  phone: string;
  card_no: string;
  level: string;
  points: number;
  balance: number;
  shop_id: number;
  guide_id: number;
  joined: string;
  baby: { name: string; gender: '男' | '女'; birthday: string };
}

/** Goods. Prices are in fen. */
export interface Goods {
  id: number;
  code: string;
  barcode: string;
  name: string;
  brand: string;
  category: string;
  unit: string;
  price: number;
  cost: number;
  stock: number;
  picture: string;
}

interface Partner {
  id: number;
  code: string;
  name: string;
  phone: string;
  address: string;
  contact: string;
}

export interface SampleUser {
  key: string;
  title: string;
  hostApp: 'velora' | 'corvan';
  /** The user's current role. A user with several roles can switch it. */
  role: RoleCode | 'partner_boss';
  staff: Staff;
}

const org = {
  id: 3001,
  code: 'hebei001',
  quenta_code: 'hebei001',
  name: '禾贝母婴连锁',
  short_name: '禾贝',
  profile_id: 88001,
  logo: 'logo-3001',
  phone: '0571-88001200',
  address: '杭州市西湖区文新路 18 号',
};

const districts = [
  { id: 1, code: 'D01', name: '城西大区' },
  { id: 2, code: 'D02', name: '滨江大区' },
  { id: 3, code: 'D03', name: '余杭大区' },
];

const shopNames = ['文新店', '古墩店', '翠苑店', '江南店', '长河店', '临平店', '良渚店', '未来店'];
const surnames = '陈林周许沈何吴郑王赵钱孙李蒋韩杨朱秦尤吕'.split('');
const givenNames = [
  '雨欣',
  '嘉怡',
  '晓彤',
  '静雯',
  '思琪',
  '佳敏',
  '海燕',
  '丽娟',
  '梦洁',
  '志强',
  '文博',
  '子涵',
];
/**
 * Prices here are in yuan. `makeGoods` converts them to fen and repeats each row for every brand.
 */
const catalogue: [category: string, unit: string, name: string, yuan: number][] = [
  ['奶粉', '罐', '婴儿配方奶粉 1 段 800g', 268],
  ['奶粉', '罐', '较大婴儿配方奶粉 2 段 800g', 258],
  ['奶粉', '罐', '幼儿配方奶粉 3 段 800g', 238],
  ['纸尿裤', '包', '超薄纸尿裤 M 码 64 片', 119],
  ['纸尿裤', '包', '超薄拉拉裤 L 码 52 片', 129],
  ['辅食', '盒', '高铁米粉 225g', 45],
  ['辅食', '袋', '苹果胡萝卜泥 100g', 12.8],
  ['洗护', '瓶', '婴儿洗发沐浴露 400ml', 69],
  ['用品', '个', '宽口径玻璃奶瓶 240ml', 88],
  ['玩具', '套', '木质拼图积木 50 粒', 99],
];
const brands = ['安朵', '晨芽', '小羽', '贝舒'];

function makeShops(): Shop[] {
  return shopNames.map((name, index) => {
    // Three shops in a row share a district: indexes 0 to 2 get D01, 3 to 5 get D02, and 6 and 7
    // get D03. A tenth shop would need a fourth district.
    const district = districts[Math.floor(index / 3)]!;
    return {
      id: 101 + index,
      code: `S${String(index + 1).padStart(3, '0')}`,
      name: `${org.short_name}${name}`,
      nickname: name,
      district_code: district.code,
      district_name: district.name,
      phone: `0571-8800${1201 + index}`,
      address: `杭州市${district.name.slice(0, 2)}${name.slice(0, 2)}路 ${index * 12 + 6} 号`,
    };
  });
}

function makeStaff(shops: Shop[]): Staff[] {
  const random = seededRandom('staff');
  const staff: Staff[] = [];
  const hire = (shop: Shop, codes: RoleCode[], fullName?: string) => {
    // The number of people hired so far gives the id, so the order of the calls matters: the first
    // is 501 and the last, after 4 + 8 × 4 hires, is 536. Times seven, these ids have four digits,
    // which makes phone numbers of 11 digits.
    const id = 501 + staff.length;
    const name = fullName ?? random.pick(surnames) + random.pick(givenNames);
    staff.push({
      id,
      tl_id: id + 70000,
      no: `N${id}`,
      name,
      nick_name: name,
      phone: `1380571${id * 7}`,
      roles: codes,
      shop_id: shop.id,
      avatar: `face-${id}`,
    });
  };
  const mainShop = shops[0]!;
  // The boss is hired before the other shop owners, because `createWorld` takes `managers[0]` as
  // the boss.
  hire(mainShop, ['region_boss', 'region_shopowner', 'region_legal_person'], '陈国栋');
  hire(mainShop, ['region_operation'], '许文静');
  hire(mainShop, ['region_operation_manager'], '周海峰');
  hire(mainShop, ['region_cashier'], '何佳敏');
  for (const shop of shops) {
    // This person has both roles and so counts as a manager and as a guide. In shop 101 that is
    // 505, followed by the plain guides 506 to 508.
    hire(shop, ['region_shopowner', 'shopping_consultant']);
    for (let guide = 0; guide < 3; guide++) hire(shop, ['shopping_consultant']);
  }
  return staff;
}

/** The birthday of a baby, or the expected one if the mother is pregnant. */
const birthday = (days: number, isPregnant: boolean) => day(isPregnant ? days % 270 : -days);

function makeMembers(guides: Staff[]): Member[] {
  const random = seededRandom('members');
  // The guide who can sign in has recruited the last forty members, so that his lists show new members too.
  const sampleGuide = guides.find(({ roles }) => !roles.includes('region_shopowner'))!;
  return Array.from({ length: 640 }, (_, index) => {
    // With the exponent below, a draw of 0.25 becomes 0.125, which gives -112 days for an older
    // member and -7 for a recent one.
    const isRecent = index >= 600;
    // The first 600 members go round the 32 guides in turn, so index 33 gets the second guide. The
    // shop is copied from the guide, which keeps `shop_id` and `guide_id` in agreement.
    const guide = isRecent ? sampleGuide : guides[index % guides.length]!;
    const surname = random.pick(surnames);
    // This holds for the indexes 5, 16, 27 and so on. A draw of 300 days then becomes 300 % 270 =
    // 30 days ahead.
    const isPregnant = index % 11 === 5;
    return {
      id: 9001 + index,
      name: surname + random.pick(givenNames),
      phone: `139${String(random.between(0, 99999999)).padStart(8, '0')}`,
      card_no: `VIP${10001 + index}`,
      level: random.pick(['普通会员', '银卡会员', '金卡会员']),
      points: random.between(0, 5000),
      balance: random.between(0, 800) * 100,
      shop_id: guide.shop_id,
      guide_id: guide.id,
      // The exponent makes recent dates more frequent.
      joined: day(-Math.floor((isRecent ? 60 : 900) * random.next() ** 1.5)),
      baby: {
        name: `${surname}${random.pick(['小宝', '可可', '乐乐', '果果', '安安'])}`,
        gender: random.pick(['男', '女'] as const),
        birthday: birthday(random.between(20, 1400), isPregnant),
      },
    };
  });
}

function makeGoods(): Goods[] {
  const random = seededRandom('goods');
  return brands.flatMap((brand, brandIndex) =>
    catalogue.map(([category, unit, name, yuan], index) => {
      const id = 2001 + brandIndex * catalogue.length + index;
      // Rounding removes fractions that floating point can leave. Each further brand adds 500 fen:
      // the item for 12.8 yuan costs 1280 with the first brand and 2280 with the third, where its
      // id is 2027 and its cost 1596.
      const price = Math.round(yuan * 100) + brandIndex * 500;
      return {
        id,
        code: `P${id}`,
        barcode: String(6901234500000 + (id - 2001) * 17),
        name: `${brand}${name}`,
        brand,
        category,
        unit,
        price,
        cost: Math.round(price * 0.7),
        stock: random.between(0, 160),
        picture: `goods-${id}`,
      };
    }),
  );
}

export function createWorld() {
  const shops = makeShops();
  const staff = makeStaff(shops);
  // Both lists share their objects with `staff`, so a changed name shows everywhere. They are
  // filtered only once, so a person added to `staff` later doesn't appear in them.
  const guides = staff.filter((person) => person.roles.includes('shopping_consultant'));
  const managers = staff.filter((person) => person.roles.includes('region_shopowner'));
  const partners: Partner[] = ['安朵商贸', '晨芽供应链', '浙北母婴配送'].map((name, index) => ({
    id: 701 + index,
    code: `TP${701 + index}`,
    name: `杭州${name}有限公司`,
    phone: `1360571070${index}`,
    address: `杭州市拱墅区康桥路 ${index * 10 + 8} 号`,
    contact: ['吴建明', '韩晓东', '吕海燕'][index]!,
  }));
  return {
    org: { ...org },
    districts: districts.map((district) => ({ ...district })),
    shops,
    staff,
    guides,
    /** The legal persons of the retailer's companies: the boss and three other people. */
    legalPersons: [managers[0]!, ...managers.slice(3, 6)],
    members: makeMembers(guides),
    goods: makeGoods(),
    partners,
  };
}

export type World = ReturnType<typeof createWorld>;

/** Name of the retailer's company. */
export const companyOf = ({ short_name }: World['org']) => `杭州${short_name}管理有限公司`;

/**
 * The id must belong to a shop of this world, or the result is undefined in spite of its type.
 */
export const shopById = ({ shops }: World, id: number): Shop =>
  shops.find((shop) => shop.id === id)!;

/**
 * Includes the shop's own manager, who is a guide too: shop 101 gives 505 to 508.
 */
export const guidesOf = ({ guides }: World, shop: Pick<Shop, 'id'>): Staff[] =>
  guides.filter(({ shop_id }) => shop_id === shop.id);

/** The manager of a shop. The boss manages shops that have none. */
export function managerOf({ shops, staff }: World, shopId: number): Staff {
  // Undefined leads to the search by role. Null equals no id, so it ends at the boss, as does the
  // id of a person who isn't in `staff`.
  const chosenId = shops.find(({ id }) => id === shopId)?.manager_id;
  // The boss is also a shop owner in shop 101 and stands before 505 in `staff`, so without the
  // last condition he would be found first.
  const isUsualManager = ({ shop_id, roles }: Staff) =>
    shop_id === shopId && roles.includes('region_shopowner') && !roles.includes('region_boss');
  const manager = staff.find((person) =>
    chosenId === undefined ? isUsualManager(person) : person.id === chosenId,
  );
  return manager ?? staff.find(({ roles }) => roles.includes('region_boss'))!;
}

/** The users who can sign in, in the order of the launcher. */
export function sampleUsers(world: World): SampleUser[] {
  // Takes the first match in `staff`. The second role keeps the boss from being the keeper (505)
  // and the keeper from being the guide (506). If it is left out, `includes(undefined)` is false
  // and nobody is excluded.
  const withRole = (role: RoleCode, without?: RoleCode) =>
    world.staff.find((one) => one.roles.includes(role) && !one.roles.includes(without!))!;
  const user = (key: string, role: RoleCode, staff: Staff): SampleUser => ({
    key,
    title: roles[role],
    hostApp: 'velora',
    role,
    staff,
  });
  // The first user of each host is the default in `readChoices`: `boss` for velora and `partner`
  // for corvan. Partners aren't in `world.staff`, so each gets a staff record here, without roles
  // and with shop 0.
  return [
    user('boss', 'region_boss', withRole('region_boss')),
    user('keeper', 'region_shopowner', withRole('region_shopowner', 'region_boss')),
    user('manager', 'region_operation_manager', withRole('region_operation_manager')),
    user('guide', 'shopping_consultant', withRole('shopping_consultant', 'region_shopowner')),
    user('staff', 'region_cashier', withRole('region_cashier')),
    user('admin', 'region_operation', withRole('region_operation')),
    ...world.partners.map(
      ({ id, code, contact, phone }, index): SampleUser => ({
        key: index ? `partner${index + 1}` : 'partner',
        title: '服务商老板',
        hostApp: 'corvan',
        role: 'partner_boss',
        staff: {
          id,
          tl_id: id + 70000,
          no: code,
          name: contact,
          nick_name: contact,
          phone,
          roles: [],
          shop_id: 0,
          avatar: `face-${id}`,
        },
      }),
    ),
  ];
}
