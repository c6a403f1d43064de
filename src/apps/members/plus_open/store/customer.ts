import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { findOwnGuide } from '#features/staff_records/own_guide.ts';
import { failureText } from '#shell/failure_text.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { isSame } from '#store/old_merged.ts';
import { requestWorker } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { PlusMemberOpenAction } from './actions';
import { findByPhone } from './find_by_phone';
import { findPlans, type PlusBuyPlan } from './plans';
import {
  type BabyDetails,
  isOtherCustomer,
  type MemberByPhone,
  type Referrer,
  type ReferrerType,
} from './records';
import { settleOrder } from './sent_orders';

/** How the last search for a phone stands. */
export interface Search {
  phone: string;
  loading: boolean;
  result: MemberByPhone | null;
  error: string | null;
}
const idle: Search = { phone: '', loading: false, result: null, error: null };

/** Nothing of a search stands under another phone than its own. */
export const searchOf = (search: Search, phone: string): Search =>
  search.phone === phone ? search : { ...idle, phone };

const asked = (phone: string): Search => ({ ...idle, phone, loading: true });
const failed = (error: string) => ({ loading: false, error: failureText(error) });

/** What was chosen for one customer. */
const untouched = {
  selectedConfig: null as PlusBuyPlan | null,
  selectedShop: null as Shop | null,
  selectedType: 'guide' as ReferrerType,
  selectedGuide: null as Referrer | null,
  selectedMember: null as MemberByPhone | null,
};

/** What the guide has corrected for a customer, also while he searches for others. */
interface Correction {
  corrected: Partial<BabyDetails>;
  /** What stood in its place when the guide made it, or has read since. */
  replaced: Partial<BabyDetails>;
}

interface Corrected {
  /** As the back-end knows the customer. */
  found: MemberByPhone | null;
  /** By customer, for a phone may go to another one. */
  corrections: Record<string, Correction>;
}
const uncorrected: Corrected = { found: null, corrections: {} };

const keyOf = (found: MemberByPhone | null) => String(found?.member_no || found?.phone);

export const correctionOf = ({ found, corrections }: Corrected): Correction =>
  corrections[keyOf(found)] ?? { corrected: {}, replaced: {} };

const correct = (state: Corrected, change: Partial<Correction>) => ({
  corrections: {
    ...state.corrections,
    [keyOf(state.found)]: { ...correctionOf(state), ...change },
  },
});

/** What the guide has changed: a colleague may correct the rest meanwhile. */
const changesOf = (found: MemberByPhone | null, member: BabyDetails): Partial<BabyDetails> =>
  Object.fromEntries(
    Object.entries(member).filter(([field, value]) => !isSame(found?.[field as 'name'], value)),
  );

/** The customer, and what was chosen for the opening. */
export const plusMemberOpen = slice(
  PlusMemberOpenAction,
  { ...idle, ...untouched, ...uncorrected },
  {
    SEARCH_PLUS_MEMBER: (state, { phone }) => ({
      ...(state.phone !== phone && untouched),
      ...asked(phone),
    }),
    SEARCH_PLUS_MEMBER_DONE({ found, corrections }, { result }) {
      const { corrected } = correctionOf({ found: result, corrections });
      return {
        // What was chosen has served, or isn't wanted any more.
        ...((isOtherCustomer(found, result) || result.channel === 'plus') && untouched),
        loading: false,
        found: result,
        // Before the upgrade the back-end doesn't know the corrections.
        result: result.channel === 'offline' ? { ...result, ...corrected } : result,
      };
    },
    SEARCH_PLUS_MEMBER_FAIL: (_, { error }) => failed(error),
    UPDATE_MEMBER_INFO(state, { member }) {
      const { found, result } = state;
      const { replaced } = correctionOf(state);
      const corrected = changesOf(found, member);
      const fields = Object.keys(corrected) as (keyof BabyDetails)[];
      const before = fields.map((field) => [
        field,
        (field in replaced ? replaced : found)?.[field],
      ]);
      return {
        ...correct(state, { corrected, replaced: Object.fromEntries(before) }),
        result: result && { ...result, ...member },
      };
    },
    READ_MEMBER_INFO: (state, { member }) =>
      correct(state, { replaced: { ...correctionOf(state).replaced, ...member } }),
    SET_SELECTED_PLUS_MEMBER_CONFIG: (_, { config }) => ({ selectedConfig: config }),
    SET_PLUS_MEMBER_SELECTED_SHOP: (_, { shop }) => ({ selectedShop: shop }),
    SET_PLUS_MEMBER_SELECTED_TYPE: (_, { sType }) => ({ selectedType: sType }),
    SET_PLUS_MEMBER_SELECTED_GUIDE: (_, { guide }) => ({ selectedGuide: guide }),
    SET_PLUS_MEMBER_SELECTED_MEMBER: (_, { member }) => ({ selectedMember: member }),
  },
);

/** The member whom the guide looks for as referrer. */
export const referrerMember = slice(PlusMemberOpenAction, idle, {
  SEARCH_REFERRER_MEMBER: (_, { phone }) => asked(phone),
  SEARCH_REFERRER_MEMBER_DONE: (_, { result }) => ({ loading: false, result }),
  SEARCH_REFERRER_MEMBER_FAIL: (_, { error }) => failed(error),
  RESET_REFERRER_MEMBER: () => idle,
});

/** A guide may have another phone than the one that he signed in with, and a colleague that one. */
const findUser = async (signedIn: { phone: string }) =>
  findByPhone(await findOwnGuide().catch(() => signedIn));

/** The user himself, as the referrer who is chosen first. */
export const defaultGuide = loadsRecord(PlusMemberOpenAction, 'DefaultGuide', findUser, {
  empty: null,
  done: (member) => (['plus', 'online'].includes(member.channel) ? member : null),
});
export const plusMemberConfigs = loadsRecord(PlusMemberOpenAction, 'PlusMemberConfigs', findPlans, {
  empty: [],
});

export const customerPart: StorePart = {
  parts: [defaultGuide, plusMemberConfigs],
  reducers: { plusMemberOpen, referrerMember },
  listeners: [
    requestWorker(PlusMemberOpenAction, 'searchPlusMember', {
      call: findByPhone,
      after: settleOrder,
    }),
    requestWorker(PlusMemberOpenAction, 'searchReferrerMember', { call: findByPhone }),
  ],
};
