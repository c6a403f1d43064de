/*
 * Loads one member's profile in two steps and keeps it in the store. `loadProfile` waits for four
 * answers and merges them into a record; the action that delivers this record then starts
 * `detailListener`, which fetches the lists kept in `detail`. `loadingDetail` is set when the
 * first step begins and cleared when the lists arrive, or earlier if there is no record. A
 * successful save replaces the record directly, without another load.
 */
import { asReceived, flag, page, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { StateOf } from '#store/load_types.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestListener, wholeAnswer } from '#store/requests.ts';
import { MemberAction } from './member_actions';
import {
  type BrandOptions,
  communicationTask,
  type EditableMember,
  type FavoriteProduct,
  insuranceOrder,
  type MemberBrands,
  type MemberProfile,
  type MemberProfileDetail,
  type MemberViewConfig,
  memberOrder,
} from './member_records';
import { savingListener } from './member_saving';

type MemberQuery = { memberNo: string };
const memberNoQuery = ({ memberNo }: MemberQuery) => ({ member_no: memberNo });

/**
 * The request is kept apart from the reading of its answer, so other code can attach its own
 * `answers` to it.
 */
export const memberWithCoupons = endpoint<MemberQuery>(
  null,
  'GET /members/member_with_coupons.json',
  { query: memberNoQuery },
);
const findCoupons = memberWithCoupons.answers(
  asReceived<Partial<MemberProfile> & { result?: unknown }>(),
);
/**
 * The number goes into the path and the query: '9002' gives `/members/9002.json?member_no=9002`.
 */
const findMember = endpoint<MemberQuery>(null, 'GET /members/{memberNo}.json', {
  query: memberNoQuery,
}).answers(asReceived<Partial<MemberProfile> & { brands?: Partial<MemberBrands> }>());

const brandRows = rows(record({ std_brand_name: required(text) }));
const findBrandRows = endpoint<MemberQuery>(null, 'GET /members/brands.json', {
  // The codes asked for here are the keys of the answer. `findBrands` reads '01' as milk powder
  // and '03' as diapers, so another category needs a change in the query, the answer's shape and
  // that function.
  query: (member) => ({ category_codes: '01,03', ...memberNoQuery(member) }),
}).answers(record({ '01': brandRows, '03': brandRows }));

/** Loads the brands that the edit form offers. */
export async function findBrands(member: MemberQuery): Promise<BrandOptions> {
  const { '01': milkPowder, '03': diaper } = await findBrandRows(member);
  // A brand has no code of its own here: its name is both what the form shows and the value of the
  // option.
  const options = (found: typeof diaper) =>
    found.map(({ std_brand_name: name }) => ({ label: name, value: name }));
  return { milk_powder: options(milkPowder), diaper: options(diaper) };
}

const findViewConfig = endpoint<MemberQuery>(null, 'GET /members/list_style_config.json', {
  query: memberNoQuery,
}).answers(record({ show_member_order_detail: flag, show_member_insurance_orders: flag }));

/**
 * `withBrands` copies the object but not its two arrays, so members without brands share them.
 * They must not be changed in place.
 */
const noBrands: MemberBrands = { milk_powder: [], diaper: [] };
/** Adds empty lists for kinds of brands that the back-end leaves out. */
export const withBrands = <Member extends { brands?: Partial<MemberBrands> }>(member: Member) => ({
  ...member,
  brands: { ...noBrands, ...member.brands },
});

/** Loads a profile. `record` is null if the person isn't an omni-channel member (全渠道会员). */
async function loadProfile(query: MemberQuery) {
  // The four requests run at the same time, and if one fails the whole profile fails. The lists in
  // `loadDetail` are more lenient.
  const [coupons, member, brands, config] = await Promise.all([
    findCoupons(query),
    findMember(query),
    findBrands(query),
    findViewConfig(query),
  ]);
  const viewConfig: MemberViewConfig = {
    showMemberOrderDetail: config.show_member_order_detail,
    showInsuranceOrders: config.show_member_insurance_orders,
  };
  // The brands and the view settings are still passed on, but the null record keeps
  // `detailListener` from sending requests.
  if (!member.member_no) return { record: null, brands, viewConfig };
  // An answer with a `result` holds no coupons.
  const couponFields = 'result' in coupons ? {} : coupons;
  // The member's own answer is spread last, so where both answers have a field, its value wins
  // over that of the coupon answer. The cast is needed because both answers are typed as partial.
  const profile = { ...couponFields, ...withBrands(member) } as MemberProfile;
  return { record: profile, brands, viewConfig };
}

const findOrders = endpoint<MemberQuery>(null, 'GET /members/member_with_order_details.json', {
  // One page of ten is all that is requested, so an expanded order list in the profile ends at
  // ten.
  query: (member) => ({ ...memberNoQuery(member), page: 1, limit: 10 }),
}).answers(page(memberOrder));
/**
 * Insurance orders are found by `tl_id`, not by the member number. They come as a single page of
 * up to 999, and no further page is requested.
 */
const findInsuranceOrders = endpoint<Pick<EditableMember, 'tl_id'>>(
  null,
  'GET /insurance/records/by_member.json',
  { query: ({ tl_id }) => ({ tl_id, page: 1, limit: 999 }) },
).answers(page(insuranceOrder));
const findTasks = endpoint<MemberQuery & { limit: number }>(
  null,
  'GET /rodoz_areru/member_tasks.json',
  { query: ({ limit, ...member }) => ({ page: 1, limit, ...memberNoQuery(member) }) },
).answers(rows(communicationTask));
export const findFavorites = endpoint<MemberQuery>(null, 'GET /members/favorite_products.json', {
  query: memberNoQuery,
}).answers(rows(asReceived<FavoriteProduct & { images?: string }>()));

/** Adds the first picture of a product as `image`. `images` holds content ids with commas between them. */
export const withFirstImage = <Row extends { images?: string }>(row: Row) =>
  row.images ? { ...row, image: row.images.split(',')[0] } : row;

/** Replaces a list that failed to load by null. */
const orNull = <Rows>(rows: Promise<Rows>): Promise<Rows | null> => rows.catch(() => null);

/**
 * Each list tells its own outcome: undefined if the view settings turn it off, null if its request
 * failed, and otherwise the rows, which may be empty. Since `orNull` catches each failure, one
 * broken list doesn't take the others with it. Keep null and undefined apart when changing this.
 */
async function loadDetail(
  { member_no: memberNo, tl_id }: MemberProfile,
  { showMemberOrderDetail, showInsuranceOrders }: Partial<MemberViewConfig>,
  taskCount: number,
): Promise<MemberProfileDetail> {
  const orders = showMemberOrderDetail
    ? await orNull(findOrders({ memberNo }).then(({ records }) => records))
    : undefined;
  const insuranceOrders = showInsuranceOrders
    ? await orNull(findInsuranceOrders({ tl_id }).then(({ records }) => records))
    : undefined;
  // Tasks and favorites don't depend on the view settings. They are requested together, after the
  // lists above have settled.
  const [communicationTasks, favoriteProducts] = await Promise.all([
    orNull(findTasks({ memberNo, limit: taskCount })),
    orNull(findFavorites({ memberNo }).then((rows) => rows.map(withFirstImage))),
  ]);
  return { orders, insuranceOrders, communicationTasks, favoriteProducts };
}

/** Loads a member's orders, tasks and favorite products once the profile is loaded. */
const detailListener = (taskCount: number) =>
  requestListener({
    on: MemberAction.loadMemberDone,
    // Without a record the result is an empty detail and no request is sent. Without view
    // settings, orders and insurance orders count as turned off.
    call: async ({ record, viewConfig }) =>
      record ? loadDetail(record, viewConfig ?? {}, taskCount) : {},
    done: (detail) => MemberAction.loadMemberDetailDone(detail),
    fail: ({ message }) => MemberAction.loadMemberDetailFail(message),
  });

/** The member whose profile is open. */
export const member = loadsRecord(MemberAction, 'Member', loadProfile, {
  clearedBy: MemberAction.clearMember,
  done: wholeAnswer,
  field: 'record',
  empty: null,
  initialFields: {
    brands: null as BrandOptions | null,
    viewConfig: null as MemberViewConfig | null,
    loadingDetail: false,
    detail: {} as MemberProfileDetail,
  },
  handlers: {
    // Emptying `detail` at once keeps the lists of the member opened before from showing under the
    // new one.
    LOAD_MEMBER: () => ({ loadingDetail: true, detail: {} }),
    // The flag stays true if there is a record, because the lists are requested next. For a null
    // record nothing more is to come, so it becomes false.
    LOAD_MEMBER_DONE: (_, { record, brands, viewConfig }) => ({
      brands,
      viewConfig,
      loadingDetail: !!record,
      detail: {},
    }),
    LOAD_MEMBER_DETAIL_DONE: (_, { detail }) => ({ loadingDetail: false, detail }),
    // The saved member replaces the whole record and isn't merged into the old one, so the action
    // must carry a full profile.
    UPDATE_MEMBER_DONE: (_, { member: saved }) => {
      // A failed save ends with this action too, but without a member.
      if (!saved) return {};
      // The form changes `birthday`, but the profile shows `baby_birthday`.
      return { record: { ...saved, baby_birthday: saved.birthday ?? saved.baby_birthday } };
    },
  },
});

const watchUpdateMember = savingListener(
  MemberAction.updateMember,
  MemberAction.updateMemberDone,
  member,
);

/** The state of the open member, once the profile is loaded. */
export type LoadedMember = Omit<StateOf<typeof member>, 'record'> & { record: MemberProfile };

/** `taskCount` is the number of communication tasks that are loaded with a profile. */
export const memberPartWith = ({ taskCount }: { taskCount: number }): StorePart => ({
  parts: [member],
  listeners: [detailListener(taskCount), watchUpdateMember],
});

export const memberPart = memberPartWith({ taskCount: 10 });
