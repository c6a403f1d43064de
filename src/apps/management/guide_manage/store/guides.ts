import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { scope } from '#features/own_shops/scope.ts';
import type { Paging } from '#shell/common/page.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import {
  type Answer,
  flag,
  type Id,
  id,
  ifTold,
  isSameId,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { once, throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { candidatesFor, type mappingOf } from './transfer';

const members = rows(record({ member_no: needed(id) }));
export type MemberItem = Answer<typeof members>[0];

const guideFields = {
  id: needed(id),
  name: text,
  /** To sign in with. */
  user_name: text,
  /** Staff number. */
  user_no: text,
  phone: text,
  /** A content id, or a full address. */
  avatar: text,
  shop_id: id,
  shop_name: text,
  /** Codes of skills. */
  type_codes: rows(text),
  /** Whether the guide looks after members. */
  attention_member: or(flag, undefined),
  new_members: members,
  old_members: members,
};
const managedGuide = record(guideFields);
export type ManagedGuide = Answer<typeof managedGuide>;
const wholeGuide = record({ ...guideFields, shop_id: needed(id) });
/** With the shop that the guide can leave. */
export type WholeGuide = Answer<typeof wholeGuide>;

const queryGuides = endpoint<{ shopId?: Id } & Paging>(null, 'GET /guides.json', {
  query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
}).answers(page(managedGuide));
const getGuide = endpoint<{ id: Id }>(null, 'GET /guides/{id}.json').answers(wholeGuide);
const queryAll = async (shopId?: Id) =>
  (await queryGuides({ shopId, page: 1, limit: 9999 })).records;

export const guides = loadsList('Guides', queryGuides, { pageSize: 5 });
/** For who sees in the list what became of each. A new guide may stand far below. */
export const settleGuides = () =>
  void Promise.all([changeShop, turnOver].map(({ settle }) => settle()));
/** All of a shop. */
export const allGuides = loadsRecord('AllGuides', ({ shopId }: { shopId?: Id }) =>
  queryAll(shopId),
);
export const guide = loadsRecord('Guide', getGuide);
export const guideTypes = loadsRecord(
  'GuideTypes',
  endpoint<object>(null, 'GET /guides/guide_types.json').answers(
    rows(record({ code: needed(text), name: text })),
  ),
  { empty: [] },
);
/** The shops to which a guide can move. */
export const targetShops = loadsRecord(
  'AllShops',
  endpoint<object>(null, 'GET /guides/shops.json').answers(
    rows(record({ id, code: ifTold, name: text, nickname: text })),
  ),
  {
    failed: ({ message }) =>
      void Notification.alert({ message: message || '数据加载失败', okText: '确认' }),
  },
);

export type NewGuide = Omit<WholeGuide, 'id' | 'avatar' | 'new_members' | 'old_members'>;

const postGuide = endpoint<NewGuide>(null, 'POST /guides.json', {
  body: (guide) => ({ guide }),
}).answers(managedGuide);
const withNumber = async ({ shop_id, user_no }: NewGuide) =>
  (await queryAll(shop_id)).filter((one) => isSame(one.user_no, user_no));

const DONE_BEFORE = 'done_before';
/** It was done already, and in another way than it is asked for now. */
export const isDoneBefore = ({ code }: RequestError) => code === DONE_BEFORE;
const refusal = (message: string): RequestError => ({ message, code: DONE_BEFORE });
/** What an earlier try has done can't be changed any more. */
const stands = (message: string) => () => {
  throw refusal(message);
};

/** What tells a guide from another. */
const tellingOf = ({
  name,
  user_name,
  phone,
  type_codes,
  attention_member,
}: Omit<NewGuide, 'shop_id'>) => [
  name,
  user_name,
  phone,
  attention_member,
  ...[...type_codes].sort(),
];

const guideText = ({ name, user_name, user_no, phone }: Omit<NewGuide, 'shop_id'>) =>
  `导购${name}，登录名${user_name}，工号${user_no}，手机号${phone}`;

const addGuide = createsOnce({
  name: 'new_guide',
  send: (request: NewGuide) =>
    postGuide(request).catch((cause) => {
      const error = asRequestError(cause);
      const isTaken = error.code === 'No工号已经被使用';
      throw isTaken ? { ...error, message: '工号重复，请联系后台人员处理' } : error;
    }),
  list: withNumber,
  // Each number is given once, but a colleague may have typed it.
  isOnly: (made, request) => isSame(tellingOf(made), tellingOf(request)),
  nameOf: guideText,
  nameNew: guideText,
  edit: stands('这位导购在上一次提交时已经创建，请在列表中核对信息'),
});
const renewGuides = (error: RequestError) => (isDoneBefore(error) ? renew(guides) : undefined);

export const createGuide = saves('createGuide', addGuide, {
  running: '正在创建...',
  success: '创建成功',
  failure: '创建失败',
  renews: [guides],
  failed: renewGuides,
});

type Skills = Pick<ManagedGuide, 'type_codes'>;
const putSkills = endpoint<Skills & { id: Id }>(null, 'PUT /guides/{id}', {
  body: ({ type_codes }) => ({ guide: { type_codes } }),
});

/** What keeps a guide from being saved with these. */
export const skillFault = ({ type_codes }: Skills) =>
  type_codes.length ? undefined : '请至少选择一个技能域';

/** Of a guide only the skills can be changed: those that the form has, for a colleague may have changed others. */
export const updateGuide = saves(
  'updateGuide',
  ({ id, before, type_codes }: Skills & { id: Id; before: Skills }) =>
    sendMerged<Skills, unknown>({
      before,
      mine: { type_codes },
      read: async () => ({ type_codes: (await getGuide({ id })).type_codes }),
      send: (skills) => putSkills({ id, ...skills }),
      faultOf: skillFault,
    }),
  { running: '正在更新...', success: '更新成功', failure: '更新失败' },
);

interface Dealt {
  mappings: ReturnType<typeof mappingOf>;
  new_member_mappings: ReturnType<typeof mappingOf>;
}
interface Leaving extends Dealt {
  guide: WholeGuide;
}
interface Moving extends Leaving {
  shop: Shop;
}

/** Who looks after each member from then on, by numbers. */
const receiversOf = ({ mappings, new_member_mappings }: Dealt): Record<string, Id> =>
  Object.fromEntries(
    Object.entries({ ...mappings, ...new_member_mappings }).map(([no, { id }]) => [no, id]),
  );

/** Who has left may have no record any more. */
const findRecord = (id: Id) =>
  getGuide({ id }).catch((cause) => {
    if (asRequestError(cause).isUnknown) throw cause;
    return undefined;
  });

async function areWith(receivers: Record<string, Id>): Promise<boolean> {
  const ids = [...new Set(Object.values(receivers))];
  const guides = await Promise.all(ids.map(findRecord));
  return Object.entries(receivers).every(([no, receiver]) => {
    const { new_members, old_members } = guides[ids.indexOf(receiver)] ?? {};
    return [new_members, old_members].some((list) =>
      list?.some(({ member_no }) => isSameId(member_no, no)),
    );
  });
}

type Place = { shop?: Id; text: string };

/** Where a guide went, or who is in the shop with him. */
async function findGuide({
  id,
  name,
  shop_id,
}: Pick<WholeGuide, 'id' | 'name' | 'shop_id'>): Promise<
  { place: Place } | { place?: undefined; now?: ManagedGuide; guides: ManagedGuide[] }
> {
  const now = await findRecord(id);
  if (now && !isSameId(now.shop_id, shop_id)) {
    return { place: { shop: now.shop_id, text: `${name}已在${now.shop_name || '其他门店'}` } };
  }
  const guides = await queryAll(shop_id);
  const isHere = guides.some((one) => isSameId(one.id, id));
  return isHere ? { now, guides } : { place: { text: `${name}已离职` } };
}

const numbersOf = ({ new_members, old_members }: ManagedGuide) =>
  [...new_members, ...old_members].map(({ member_no }) => String(member_no)).sort();

/** Refuses what somebody else has overtaken since the form was opened. */
async function checkLeaving({ guide, ...dealt }: Leaving) {
  const found = await findGuide(guide);
  if (found.place) throw refusal(`${found.place.text}，不是这次办理的，请核对门店和会员`);
  // Members would go to somebody who has left, or be taken from a colleague who has got them meanwhile.
  if (found.now && String(numbersOf(found.now)) !== String(numbersOf(guide))) {
    throw refusal(`${guide.name}经营的会员刚刚有变动，没有办理，请重新打开核对`);
  }
  const takers = candidatesFor(found.guides, guide);
  if (Object.values(receiversOf(dealt)).some((id) => !takers.some((one) => isSameId(one.id, id)))) {
    throw refusal('接收会员的导购刚刚有变动，没有办理，请重新打开核对');
  }
}

/** Members are dealt out with it, which must not happen twice. */
function leavesOnce<Request extends Leaving & { shop?: Shop }>(
  name: 'change_shop' | 'turnover',
  body: (request: Request) => object,
) {
  const put = endpoint<Request>(null, `PUT /guides/{guide.id}/${name}`, { body });
  return once({
    name: `guide_${name}`,
    async send(request: Request) {
      await checkLeaving(request).catch(throwUnsent);
      return put(request);
    },
    // Who has moved can move on from there.
    keyOf: ({ guide }) => [guide.id, guide.shop_id],
    keep: ({ guide, shop, ...dealt }) => ({
      guide: { id: guide.id, name: guide.name, shop_id: guide.shop_id },
      shop: shop?.id,
      // Whom nobody takes over stays with him.
      receivers: {
        ...Object.fromEntries(numbersOf(guide).map((no) => [no, guide.id])),
        ...receiversOf(dealt),
      },
    }),
    async find({ request: { guide, shop, receivers } }, isHis) {
      const { place } = await findGuide(guide);
      // Who leaves goes to no shop.
      const isThere = shop == null ? place?.shop == null : isSameId(place?.shop, shop);
      if (!place || !isThere) return undefined;
      // A colleague may have done it, and dealt the members out otherwise.
      const isDone =
        (await areWith(receivers)) ||
        (await isHis(guide.id, `${place.text}，会员的分配与提交的不一致`));
      return isDone ? {} : undefined;
    },
    arrived: stands('导购已按上一次提交的安排办理，请核对门店和会员'),
  });
}
const dealt = ({ mappings, new_member_mappings }: Dealt) => ({ mappings, new_member_mappings });

const changeShop = leavesOnce('change_shop', (request: Moving) => ({
  ...dealt(request),
  shop_code: request.shop.code,
  shop_id: request.shop.id,
  user_no: request.guide.user_no || undefined,
}));
const turnOver = leavesOnce<Leaving>('turnover', dealt);

const told = { running: '正在处理...', renews: [guides], failed: renewGuides };
export const guideChangeShop = saves('guideChangeShop', changeShop, {
  ...told,
  success: '换店成功',
  failure: '换店失败',
});
export const guideTurnover = saves('guideTurnover', turnOver, {
  ...told,
  success: '离职成功',
  failure: '离职失败',
});

export const guideManagePart: StorePart = {
  parts: [
    scope,
    guides,
    allGuides,
    guide,
    guideTypes,
    targetShops,
    createGuide,
    updateGuide,
    guideChangeShop,
    guideTurnover,
  ],
};
