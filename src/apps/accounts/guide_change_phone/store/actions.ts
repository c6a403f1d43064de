import type { MemberChangeDetail, MemberInfo } from '#features/member_profiles/card_changes.ts';
import type { GuideRecord } from '#features/staff_records/own_guide.ts';
import type { RequestError } from '#shell/services/http.ts';
import { actionGroup, failure, noFields, recordActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';

export interface PhoneChange {
  id: Id;
  new_phone: string;
}

/** The payload of a Done action. A missing answer becomes an empty record. */
const answer =
  <T>() =>
  (result?: T) => ({ result: result ?? ({} as Partial<T>) });

/** For failed loads, which keep the whole error. `failure` keeps only its message. */
const wholeError = (error: RequestError) => ({ error });

export const GuideChangePhoneAction = actionGroup({
  /** The signed-in guide. */
  ...recordActions('Guide', { query: noFields, done: answer<GuideRecord>(), fail: wholeError }),
  resetGuide: noFields,

  /** Checks that no guide has the new phone, and then calls `showPopup`. */
  loadGuideByPhone: (phone: string, showPopup: () => void) => ({ phone, showPopup }),
  loadGuideByPhoneDone: answer<GuideRecord>(),
  loadGuideByPhoneFail: wholeError,
  resetGuideByPhone: noFields,

  /** Loads the guide's own member card. */
  loadOldMember: (phone: string) => ({ phone }),
  loadOldMemberDone: answer<MemberInfo>(),
  loadOldMemberFail: wholeError,
  /** Checks that the guide has a member card, and then the new phone (`searchPhone`) by `loadGuideByPhone`. */
  refreshOldMember: (phone: string, searchPhone: string, showPopup: () => void) => ({
    phone,
    searchPhone,
    showPopup,
  }),
  refreshOldMemberDone: answer<MemberInfo>(),
  resetOldMember: noFields,

  /** Finds the member card that has the new phone. */
  searchNewMember: (phone: string) => ({ phone }),
  searchNewMemberDone: answer<MemberInfo>(),
  searchNewMemberFail: wholeError,
  resetNewMember: noFields,

  /** Changes the phone of the guide, and then that of the member card by `mergeMember`. */
  changePhone: (params: PhoneChange, detail: MemberChangeDetail) => ({ params, detail }),
  changePhoneDone: answer<object>(),
  changePhoneFail: failure,
  mergeMember: (detail: MemberChangeDetail) => ({ detail }),
  mergeMemberDone: answer<object>(),
  mergeMemberFail: failure,
});
