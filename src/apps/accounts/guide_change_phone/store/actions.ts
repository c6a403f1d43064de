import type { MemberChangeDetail, MemberInfo } from '#features/member_profiles/card_changes.ts';
import type { GuideRecord } from '#features/staff_records/own_guide.ts';
import type { RequestError } from '#shell/services/http.ts';
import { actionGroup, failure, none, recordActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';

export interface PhoneChange {
  id: Id;
  new_phone: string;
}

const answer =
  <T>() =>
  (result?: T) => ({ result: result ?? ({} as Partial<T>) });
const errorRecord = (error: RequestError) => ({ error });

export const GuideChangePhoneAction = actionGroup({
  ...recordActions('Guide', none, answer<GuideRecord>(), errorRecord),
  resetGuide: none,

  loadGuideByPhone: (phone: string, showPopup: () => void) => ({ phone, showPopup }),
  loadGuideByPhoneDone: answer<GuideRecord>(),
  loadGuideByPhoneFail: errorRecord,
  resetGuideByPhone: none,

  loadOldMember: (phone: string) => ({ phone }),
  loadOldMemberDone: answer<MemberInfo>(),
  loadOldMemberFail: errorRecord,
  refreshOldMember: (phone: string, searchPhone: string, showPopup: () => void) => ({
    phone,
    searchPhone,
    showPopup,
  }),
  refreshOldMemberDone: answer<MemberInfo>(),
  resetOldMember: none,

  searchNewMember: (phone: string) => ({ phone }),
  searchNewMemberDone: answer<MemberInfo>(),
  searchNewMemberFail: errorRecord,
  resetNewMember: none,

  changePhone: (params: PhoneChange, detail: MemberChangeDetail) => ({ params, detail }),
  changePhoneDone: answer<object>(),
  changePhoneFail: failure,
  mergeMember: (detail: MemberChangeDetail) => ({ detail }),
  mergeMemberDone: answer<object>(),
  mergeMemberFail: failure,
});
