import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { failureOrDefault } from '#shell/failure_text.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { PlusMemberOpenAction } from './actions';
import { findByPhone } from './find_by_phone';
import { findPlans, type PlusBuyPlan } from './plans';
import type { MemberByPhone, Referrer, ReferrerType } from './records';

/** The latest search for a member by phone. */
export interface Search {
  phone: string;
  loading: boolean;
  result: MemberByPhone | null;
  error: string | null;
}
const idle: Search = { phone: '', loading: false, result: null, error: null };

/** Returns the latest search if it was for this phone, otherwise an idle search. */
export const searchOf = (search: Search, phone: string): Search =>
  search.phone === phone ? search : { ...idle, phone };

const started = (phone: string): Search => ({ ...idle, phone, loading: true });
const finished = (result: MemberByPhone) => ({ loading: false, result });
const failed = (error: string) => ({ loading: false, error: failureOrDefault(error) });

/** The guide's choices for a customer, before anything is chosen. */
const noChoices = {
  selectedConfig: null as PlusBuyPlan | null,
  selectedShop: null as Shop | null,
  selectedType: 'guide' as ReferrerType,
  selectedGuide: null as Referrer | null,
  /** The member who referred the customer, if it wasn't a guide. */
  selectedMember: null as MemberByPhone | null,
};

/** The customer, and the choices for the new PLUS membership. */
export const plusMemberOpen = slice(
  PlusMemberOpenAction,
  { ...idle, ...noChoices },
  {
    SEARCH_PLUS_MEMBER: (state, { phone }) => ({
      // The choices were made for the previous customer.
      ...(phone !== state.phone && noChoices),
      ...started(phone),
    }),
    SEARCH_PLUS_MEMBER_DONE: (_, { result }) => ({
      // A customer who already has PLUS needs no choices.
      ...(result.channel === 'plus' && noChoices),
      ...finished(result),
    }),
    SEARCH_PLUS_MEMBER_FAIL: (_, { error }) => failed(error),
    UPDATE_MEMBER_INFO: ({ result }, { member }) => ({
      result: result && { ...result, ...member },
    }),
    SET_SELECTED_PLUS_MEMBER_CONFIG: (_, { config }) => ({ selectedConfig: config }),
    SET_PLUS_MEMBER_SELECTED_SHOP: (_, { shop }) => ({ selectedShop: shop }),
    SET_PLUS_MEMBER_SELECTED_TYPE: (_, { sType }) => ({ selectedType: sType }),
    SET_PLUS_MEMBER_SELECTED_GUIDE: (_, { guide }) => ({ selectedGuide: guide }),
    SET_PLUS_MEMBER_SELECTED_MEMBER: (_, { member }) => ({ selectedMember: member }),
  },
);

/** The search for a member as the referrer. */
export const referrerMember = slice(PlusMemberOpenAction, idle, {
  SEARCH_REFERRER_MEMBER: (_, { phone }) => started(phone),
  SEARCH_REFERRER_MEMBER_DONE: (_, { result }) => finished(result),
  SEARCH_REFERRER_MEMBER_FAIL: (_, { error }) => failed(error),
  RESET_REFERRER_MEMBER: () => idle,
});

/** The signed-in guide, who is the referrer unless another is chosen. */
export const defaultGuide = loadsRecord(PlusMemberOpenAction, 'DefaultGuide', findByPhone, {
  empty: null,
  // Only guides who are members of the online mall can refer customers.
  done: (member) => (['plus', 'online'].includes(member.channel) ? member : null),
});
export const plusMemberConfigs = loadsRecord(PlusMemberOpenAction, 'PlusMemberConfigs', findPlans, {
  empty: [],
});

export const customerPart: StorePart = {
  parts: [defaultGuide, plusMemberConfigs],
  reducers: { plusMemberOpen, referrerMember },
  listeners: [
    requestListener(PlusMemberOpenAction, 'searchPlusMember', { call: findByPhone }),
    requestListener(PlusMemberOpenAction, 'searchReferrerMember', { call: findByPhone }),
  ],
};
