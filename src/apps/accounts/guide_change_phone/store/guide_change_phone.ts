/*
 * Holds the results that a guide's change of phone works with, each cleared by its own reset
 * action: the guide, the guide's card, and the card and guide found under the new phone. The
 * listeners in `phoneRequests` send the requests and put the actions whose outcomes these reducers
 * keep. `guide.request` also serves as the sign that the screen is open, and several listeners
 * read it before they alert or go on.
 */
import type { MemberInfo } from '#features/member_profiles/card_changes.ts';
import type { GuideRecord } from '#features/staff_records/own_guide.ts';
import type { RequestError } from '#shell/services/http.ts';
import type { StorePart } from '#store/create_store.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { clearedBy, slice } from '#store/slices.ts';
import { GuideChangePhoneAction } from './actions';
import { phoneRequests } from './phone_requests';

/** The signed-in guide. */
export const guide = clearedBy(
  GuideChangePhoneAction.resetGuide,
  recordSlice(GuideChangePhoneAction, 'Guide', {
    read: ({ result }): Partial<GuideRecord> => result,
  }),
);

/** The guide's own member card. */
export const oldMember = clearedBy(
  GuideChangePhoneAction.resetOldMember,
  recordSlice(GuideChangePhoneAction, 'OldMember', {
    read: ({ result }): Partial<MemberInfo> => result,
    initialFields: {
      /** True while `changePhone` and then `mergeMember` run. */
      isChangingPhone: false,
    },
    handlers: {
      // The success of `changePhone` has no handler here, so the flag stays true until the card
      // request ends too. A failed `changePhone` clears it at once, since `mergeMember` is then
      // never put.
      CHANGE_PHONE: () => ({ isChangingPhone: true }),
      CHANGE_PHONE_FAIL: () => ({ isChangingPhone: false }),
      MERGE_MEMBER_DONE: () => ({ isChangingPhone: false }),
      MERGE_MEMBER_FAIL: () => ({ isChangingPhone: false }),
    },
  }),
);

/** The member card that has the new phone, if there is one. */
export const newMember = clearedBy(
  GuideChangePhoneAction.resetNewMember,
  slice(
    GuideChangePhoneAction,
    {
      loaded: false,
      loading: false,
      error: null as RequestError | null,
      result: {} as Partial<MemberInfo>,
    },
    {
      // Drops the old card at once, so that a card found for an earlier phone isn't taken for the
      // one now searched.
      SEARCH_NEW_MEMBER: () => ({ loaded: false, loading: true, error: null, result: {} }),
      SEARCH_NEW_MEMBER_DONE: (_, { result }) => ({ loading: false, loaded: true, result }),
      // `loaded` stays false, so an empty result after a failure doesn't mean that no card has the
      // phone.
      SEARCH_NEW_MEMBER_FAIL: (_, { error }) => ({ loading: false, error }),
    },
  ),
);

/** The guide who has the new phone, if there is one. */
export const guideByPhone = clearedBy(
  GuideChangePhoneAction.resetGuideByPhone,
  recordSlice(GuideChangePhoneAction, 'GuideByPhone', {
    read: ({ result }): Partial<GuideRecord> => result,
  }),
);

export const guideChangePhonePart: StorePart = {
  reducers: { guide, oldMember, newMember, guideByPhone },
  listeners: phoneRequests,
};
