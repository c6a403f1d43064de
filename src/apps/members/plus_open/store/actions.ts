import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { actionGroup, failure, noFields } from '#store/actions.ts';
import type { PlusBuyPlan } from './plans';
import type { CustomerDetails, MemberByPhone, Referrer, ReferrerType } from './records';

export const PlusMemberOpenAction = actionGroup({
  /** Searches for the customer, who may not have PLUS yet. */
  searchPlusMember: (phone: string) => ({ phone }),
  searchPlusMemberDone: (result: MemberByPhone) => ({ result }),
  searchPlusMemberFail: failure,
  /** Keeps the corrected details until `updateMember` sends them. */
  updateMemberInfo: (member: CustomerDetails) => ({ member }),

  setSelectedPlusMemberConfig: (config: PlusBuyPlan) => ({ config }),
  setPlusMemberSelectedShop: (shop: Shop) => ({ shop }),
  /** Whether a guide or a member has referred the customer. The next two actions tell who it was. */
  setPlusMemberSelectedType: (sType: ReferrerType) => ({ sType }),
  setPlusMemberSelectedGuide: (guide: Referrer | null) => ({ guide }),
  setPlusMemberSelectedMember: (member: MemberByPhone | null) => ({ member }),

  searchReferrerMember: (phone: string) => ({ phone }),
  searchReferrerMemberDone: (result: MemberByPhone) => ({ result }),
  searchReferrerMemberFail: failure,
  resetReferrerMember: noFields,

  /** Loads the signed-in guide, who is the referrer unless another is chosen. */
  loadDefaultGuide: (phone: string) => ({ phone }),
  loadDefaultGuideDone: (result: MemberByPhone | null) => ({ result }),
  loadDefaultGuideFail: failure,

  loadPlusMemberConfigs: noFields,
  loadPlusMemberConfigsDone: (result: PlusBuyPlan[]) => ({ result }),
  loadPlusMemberConfigsFail: failure,
});
