/*
 * Loads and holds the members of a journey: a summary, a list in pages and the one member whose
 * detail is open. That member is put together from four requests. When it is loaded or saved, the
 * list handles the same action and updates the matching row, so the two slices agree without
 * another request. `journeyMembersPart` registers the slices together with the listener for
 * saving.
 */
import {
  findBrands,
  findFavorites,
  memberWithCoupons,
  withBrands,
  withFirstImage,
} from '#features/member_profiles/member.ts';
import type { BrandOptions, MemberBrands } from '#features/member_profiles/member_records.ts';
import { savingListener } from '#features/member_profiles/member_saving.ts';
import type { Paging } from '#shell/common/page.ts';
import { asReceived, id, isSameId, pageOrEmpty, record, required, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import {
  CommerceJourneyMemberAction,
  type MemberListQuery,
  type MemberQuery,
} from './journey_actions';
import {
  type JourneyMember,
  type JourneyMemberRow,
  type JourneyQuery,
  journeyMemberRow,
  journeyMemberSummary,
} from './journey_records';

/**
 * The placeholders are named after the fields of `JourneyQuery`. Their values are encoded: a
 * journey "A/B" becomes A%2FB in the path.
 */
const base =
  '/api/commerce_journey/retailers/{orgCode}/guides/{guideId}/journeys/{journeyId}' as const;
/**
 * A list of 25 members takes three requests, the last with 5 rows.
 */
const PAGE_SIZE = 10;

const findMemberSummary = endpoint<JourneyQuery>(null, `GET ${base}/members/summary.json`, {
  query: ({ orgCode }) => ({ org_code: orgCode }),
}).answers(journeyMemberSummary);

/** The query parameters for each `dateType` that isn't a period. */
const filters: Record<string, object> = {
  lack_n_to_arrive: { lack_n_to_arrive: 1 },
  lack_n_to_reward: { lack_n_to_reward: 1 },
  latest_n_days: { latest_n_days: 7 },
};

// `pagination` asks for the total in the body of the answer, beside the rows.
const findMembers = endpoint<MemberListQuery & Paging>(null, `GET ${base}/members.json`, {
  // "lack_n_to_reward" sends `lack_n_to_reward` as 1, while "today" has no entry in `filters` and
  // sends `period` as "today". A new filter therefore needs an entry there, or it is sent as a
  // period.
  query: ({ page, limit, keywords = '', dateType = '' }) => ({
    page,
    limit,
    pagination: 'body',
    keywords,
    ...(filters[dateType] ?? { period: dateType }),
  }),
}).answers(pageOrEmpty(journeyMemberRow));

/**
 * Only the two ids are required. `brands` may be missing or partial here; `loadMember` completes
 * it.
 */
const findMember = endpoint<MemberQuery>(null, `GET ${base}/members/{tlId}.json`).answers(
  asReceived<Omit<JourneyMember, 'brands'> & { brands?: Partial<MemberBrands> }>({
    tl_id: required(id),
    member_no: required(id),
  }),
);
const findCouponsAndTags = memberWithCoupons.answers(
  record({ coupons: rows(asReceived()), tags: rows(asReceived<{ label?: string }>()) }),
);

async function loadMember(query: MemberQuery) {
  // The requests run side by side, and if one of them fails the whole load fails. A member is
  // never stored without coupons or favorites.
  const [member, { coupons, tags }, products, brandOptions] = await Promise.all([
    findMember(query),
    findCouponsAndTags(query),
    findFavorites(query),
    findBrands(query),
  ]);
  // `tags` comes after the spread, so the tags of the coupons request replace those in the
  // member's own answer.
  const completeMember: JourneyMember = {
    ...withBrands(member),
    products: products.map(withFirstImage),
    coupons,
    tags,
  };
  return { member: completeMember, brandOptions };
}

/** Counts the members on the journey: all, the new ones, and those close to the next station or reward. */
export const commerceJourneyMemberSummary = loadsRecord(
  CommerceJourneyMemberAction,
  'CommerceJourneyMemberSummary',
  findMemberSummary,
  { field: 'summary', keepOnLoad: true },
);

/** Updates a member's row in the list. */
const updateRow = (records: JourneyMemberRow[], member?: Partial<JourneyMember>) => ({
  records: records.map((row) =>
    isSameId(row.tl_id, member?.tl_id) ? journeyMemberRow.read({ ...row, ...member })! : row,
  ),
});

export const commerceJourneyMembers = loadsList(
  CommerceJourneyMemberAction,
  'CommerceJourneyMembers',
  findMembers,
  {
    pageSize: PAGE_SIZE,
    handlers: {
      // Keeps the list in line with the member's detail and edit form.
      UPDATE_COMMERCE_JOURNEY_MEMBER_DONE: ({ records }, { member }) => updateRow(records, member),
      // The detail was loaded after the row, so its fields win. Fields that it lacks keep the
      // row's values.
      LOAD_COMMERCE_JOURNEY_MEMBER_DONE: ({ records }, { result }) => updateRow(records, result),
    },
  },
);

/** The member whose detail is open. Also read by the edit form and by the lists that the detail opens. */
export const commerceJourneyMember = loadsRecord(
  CommerceJourneyMemberAction,
  'CommerceJourneyMember',
  loadMember,
  {
    field: 'member',
    // Renames the loader's answer to the fields of the done action. `read` then takes the member
    // from `result`, and the handler below stores `brands` beside it.
    done: ({ member, brandOptions }) => ({ result: member, brands: brandOptions }),
    read: ({ result }): JourneyMember | null => result,
    empty: null,
    initialFields: { brands: null as BrandOptions | null },
    handlers: {
      LOAD_COMMERCE_JOURNEY_MEMBER_DONE: (_, { brands }) => ({ brands }),
      // A failed update brings no member, so the present one stays.
      UPDATE_COMMERCE_JOURNEY_MEMBER_DONE: ({ member }, { member: saved }) => ({
        member: saved ?? member,
      }),
    },
  },
);

/**
 * The slices react only to the end of an update. The listener is what gets the action that starts
 * one, so saving depends on it being registered here.
 */
export const journeyMembersPart: StorePart = {
  parts: [commerceJourneyMemberSummary, commerceJourneyMember, commerceJourneyMembers],
  listeners: [
    savingListener(
      CommerceJourneyMemberAction.updateCommerceJourneyMember,
      CommerceJourneyMemberAction.updateCommerceJourneyMemberDone,
      commerceJourneyMember,
    ),
  ],
};
