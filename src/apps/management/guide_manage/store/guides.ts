/*
 * Describes the guide data that the server sends, and defines the loads and saves that the guide
 * screens use. Records check the answers, endpoints tie a request to its answer, and `loadsList`,
 * `loadsRecord` and `saves` make store entries from them. `guideManagePart` gathers these entries
 * at the end, so a new load or save belongs in that list too. The import from `transfer` is for
 * types only, which keeps the two modules from needing each other at run time.
 */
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
  optionalText,
  page,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import type { MemberMapping } from './transfer';

/**
 * A member is known here by number alone. `assignMembers` uses that number as the key of its
 * mapping, hence `required`.
 */
const member = record({ member_no: required(id) });
export type MemberItem = Answer<typeof member>;

const managedGuide = record({
  id: required(id),
  name: text,
  /** Login name. */
  user_name: text,
  /** Staff number. */
  user_no: text,
  phone: text,
  /** A content id, or a full address. */
  avatar: text,
  shop_id: id,
  shop_name: text,
  /** Codes of the guide's skills. */
  type_codes: rows(text),
  /** Whether the guide looks after members. */
  attention_member: flag,
  /** The guide's new customers. */
  new_members: rows(member),
  /** The guide's regular customers. */
  old_members: rows(member),
});
export type ManagedGuide = Answer<typeof managedGuide>;

/**
 * Serves two stores: `guides` loads pages of 5, while `allGuides` asks for page 1 with a limit of
 * 9999 and keeps just the records.
 */
const queryGuides = endpoint<{ shopId?: Id } & Paging>(null, 'GET /guides.json', {
  query: ({ limit, page, shopId }) => ({ limit, page, shop_id: shopId }),
}).answers(page(managedGuide));
const getGuide = endpoint<{ id: Id }>(null, 'GET /guides/{id}.json').answers(managedGuide);

export const guides = loadsList('Guides', queryGuides, { pageSize: 5 });
/** All guides of a shop. */
export const allGuides = loadsRecord(
  'AllGuides',
  async ({ shopId }: { shopId?: Id }) =>
    (await queryGuides({ shopId, page: 1, limit: 9999 })).records,
  { toast: '数据加载中...' },
);
/**
 * The fallback text also covers an empty message, because `||` is used and not `??`.
 */
const alertFailure = ({ message }: RequestError) =>
  void Notification.alert({ message: message || '数据加载失败', okText: '确认' });
export const guide = loadsRecord('Guide', getGuide, {
  toast: '数据加载中...',
  onFailure: alertFailure,
});
/** The skills that guides can have. */
export const guideTypes = loadsRecord(
  'GuideTypes',
  endpoint<object>(null, 'GET /guides/guide_types.json').answers(
    rows(record({ code: required(text), name: text })),
  ),
  { empty: [] },
);
/** The shops to which a guide can move. */
export const targetShops = loadsRecord(
  'AllShops',
  endpoint<object>(null, 'GET /guides/shops.json').answers(
    rows(record({ id, code: optionalText, name: text, nickname: text })),
  ),
  { onFailure: alertFailure },
);

/**
 * Leaves out the id, the avatar and both groups of members, so the form for a new guide need not
 * supply them.
 */
export type NewGuide = Omit<ManagedGuide, 'id' | 'avatar' | 'new_members' | 'old_members'>;

const postGuide = endpoint<NewGuide>(null, 'POST /guides.json', {
  body: (guide) => ({ guide }),
});

export const createGuide = saves(
  'createGuide',
  (request: NewGuide) =>
    postGuide(request).catch((cause) => {
      // Anything can be thrown, so the cause is first brought into one shape that has a `code` and
      // a `message`.
      const error = asRequestError(cause);
      // The comparison is exact. If the server words this code differently, the user gets the
      // error's own message instead.
      const isNumberTaken = error.code === 'No工号已经被使用';
      // Throws in both cases. Returning the error would turn the failed request into a success.
      // The copy replaces just the message and keeps the other fields.
      throw isNumberTaken ? { ...error, message: '工号重复，请联系后台人员处理' } : error;
    }),
  { running: '正在创建...', success: '创建成功', failure: '创建失败', reloads: [guides] },
);

/** Changes a guide's skills. */
export const updateGuide = saves(
  'updateGuide',
  endpoint<Pick<ManagedGuide, 'id' | 'type_codes'>>(null, 'PUT /guides/{id}', {
    // Only the codes go into the body. The id is there to fill in the path.
    body: ({ type_codes }) => ({ guide: { type_codes } }),
  }),
  { running: '正在更新...', success: '更新成功', failure: '更新失败' },
);

/**
 * Each mapping goes from a member's number to the guide who takes over. An empty mapping names
 * nobody, as with "discard" or a group without members.
 */
interface MemberHandover {
  guide: ManagedGuide;
  /** Who takes over the regular customers. */
  mappings: MemberMapping;
  /** Who takes over the new customers. */
  new_member_mappings: MemberMapping;
}

export const guideChangeShop = saves(
  'guideChangeShop',
  endpoint<MemberHandover & { shop: Shop }>(null, 'PUT /guides/{guide.id}/change_shop', {
    // The shop is sent as both code and id. An empty staff number becomes undefined, which JSON
    // leaves out, so the server gets no `user_no` rather than an empty one.
    body: ({ guide, shop, mappings, new_member_mappings }) => ({
      mappings,
      new_member_mappings,
      shop_code: shop.code,
      shop_id: shop.id,
      user_no: guide.user_no || undefined,
    }),
  }),
  { running: '正在处理...', success: '换店成功', failure: '换店失败', reloads: [guides] },
);
/** Ends a guide's employment. */
export const guideTurnover = saves(
  'guideTurnover',
  endpoint<MemberHandover>(null, 'PUT /guides/{guide.id}/turnover', {
    body: ['mappings', 'new_member_mappings'],
  }),
  { running: '正在处理...', success: '离职成功', failure: '离职失败', reloads: [guides] },
);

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
