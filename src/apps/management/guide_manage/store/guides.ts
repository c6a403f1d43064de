import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { scopePart } from '#features/own_shops/scope.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, renew, saves } from '#store/loads.ts';
import { LONGEST_WORK, once } from '#store/once.ts';
import { toPage } from '#store/page.ts';
import type { mappingOf } from './transfer';

export type Id = number | string;

export interface MemberItem {
  member_no: string;
}

export interface ManagedGuide {
  id: Id;
  name: string;
  /** To sign in with. */
  user_name: string;
  /** Staff number. */
  user_no: string;
  phone: string;
  /** A content id, or a full address. */
  avatar?: string | null;
  shop_id: Id;
  shop_name?: string;
  /** Codes of skills. */
  type_codes?: string[];
  /** Whether the guide looks after members. */
  attention_member?: boolean;
  new_members?: MemberItem[] | null;
  old_members?: MemberItem[] | null;
}

const queryGuides = endpoint<
  { shopId: Id; page: number; limit: number },
  { items: ManagedGuide[]; total: number }
>(null, 'GET /guides.json', {
  query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
  needs: ['items'],
});
const getGuide = endpoint<{ id: Id }, ManagedGuide>(null, 'GET /guides/{id}.json', {
  needs: ['id', 'shop_id'],
});
const queryAll = async (shopId: Id) =>
  toPage<ManagedGuide>(await queryGuides({ shopId, page: 1, limit: 9999 })).records;

export const guides = loadsList('Guides', queryGuides, { pageSize: 5 });
/** All of a shop. */
export const allGuides = loadsRecord('AllGuides', ({ shopId }: { shopId: Id }) => queryAll(shopId));
export const guide = loadsRecord('Guide', getGuide);
export const guideTypes = loadsRecord(
  'GuideTypes',
  endpoint<object, { code: string; name: string }[]>(null, 'GET /guides/guide_types.json', {
    needs: 'list',
  }),
  { empty: [] },
);
/** The shops to which a guide can move. */
export const targetShops = loadsRecord(
  'AllShops',
  endpoint<object, Shop[]>(null, 'GET /guides/shops.json', { needs: 'list' }),
);

export type NewGuide = Omit<ManagedGuide, 'id' | 'avatar' | 'new_members' | 'old_members'>;

const postGuide = endpoint<NewGuide, ManagedGuide>(null, 'POST /guides.json', {
  body: (guide) => ({ guide }),
  needs: ['id'],
});
const withNumber = async ({ shop_id, user_no }: NewGuide) =>
  (await queryAll(shop_id)).filter((one) => one.user_no === user_no);

const DONE_BEFORE = 'done_before';
/** An earlier try has done it, and in another way than it is asked for now. */
export const isDoneBefore = ({ code }: RequestError) => code === DONE_BEFORE;

/** What an earlier try has done can't be changed any more: where this one asks for something else, that is told. */
const onlyAsAsked =
  <Request>(body: (request: Request) => object, message: string) =>
  <Answer>(answer: Answer, earlier: Request, request: Request) => {
    if (JSON.stringify(body(earlier)) !== JSON.stringify(body(request))) {
      throw { message, code: DONE_BEFORE } satisfies RequestError;
    }
    return answer;
  };

const addGuide = once({
  name: 'new_guide',
  send: (request: NewGuide) =>
    postGuide(request).catch((cause) => {
      const error = asRequestError(cause);
      const isTaken = error.code === 'No工号已经被使用';
      throw isTaken ? { ...error, message: '工号重复，请联系后台人员处理' } : error;
    }),
  keyOf: ({ shop_id, user_no }) => [shop_id, user_no],
  before: async (request) => (await withNumber(request)).map(({ id }) => id),
  find: async ({ request, before }) =>
    (await withNumber(request)).find(({ id }) => !before.includes(id)),
  arrived: onlyAsAsked((guide) => guide, '该工号的导购在上一次提交时已经创建，请在列表中核对信息'),
  patience: LONGEST_WORK,
});
const renewGuides = (error: RequestError) => (isDoneBefore(error) ? renew(guides) : undefined);

export const createGuide = saves('createGuide', addGuide, {
  running: '正在创建...',
  success: '创建成功',
  failure: '创建失败',
  renews: [guides],
  failed: renewGuides,
});

/** Of a guide only the skills can be changed. */
export const updateGuide = saves(
  'updateGuide',
  endpoint<{ id: Id; type_codes: string[] }>(null, 'PUT /guides/{id}', {
    body: ({ type_codes }) => ({ guide: { type_codes } }),
  }),
  { running: '正在更新...', success: '更新成功', failure: '更新失败' },
);

interface Leaving {
  guide: ManagedGuide;
  mappings: ReturnType<typeof mappingOf>;
  new_member_mappings: ReturnType<typeof mappingOf>;
}
interface Moving extends Leaving {
  shop: Shop;
}

/** Members are dealt out with it, which must not happen twice. */
const leavesOnce = <Request extends Leaving>(
  name: 'change_shop' | 'turnover',
  hasLeft: (request: Request) => Promise<boolean>,
  body: (request: Request) => object,
) => {
  const put = endpoint<Request>(null, `PUT /guides/{guide.id}/${name}`, { body });
  return once({
    name: `guide_${name}`,
    send: put,
    // Who has moved can move on from there.
    keyOf: ({ guide }) => [guide.id, guide.shop_id],
    find: async ({ request }) => (await hasLeft(request)) || undefined,
    arrived: onlyAsAsked(body, '导购已按上一次提交的安排办理，请核对门店和会员'),
    patience: LONGEST_WORK,
  });
};
const members = ({ mappings, new_member_mappings }: Leaving) => ({ mappings, new_member_mappings });

export const guideChangeShop = saves(
  'guideChangeShop',
  leavesOnce(
    'change_shop',
    async ({ guide, shop }: Moving) => String((await getGuide(guide)).shop_id) === String(shop.id),
    (request) => ({
      ...members(request),
      shop_code: request.shop.code,
      shop_id: request.shop.id,
      user_no: request.guide.user_no,
    }),
  ),
  {
    running: '正在处理...',
    success: '换店成功',
    failure: '换店失败',
    renews: [guides],
    failed: renewGuides,
  },
);
export const guideTurnover = saves(
  'guideTurnover',
  leavesOnce(
    'turnover',
    async ({ guide }: Leaving) =>
      !(await queryAll(guide.shop_id)).some(({ id }) => String(id) === String(guide.id)),
    members,
  ),
  {
    running: '正在处理...',
    success: '离职成功',
    failure: '离职失败',
    renews: [guides],
    failed: renewGuides,
  },
);

export const guideManagePart: StorePart = {
  parts: [
    scopePart,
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
