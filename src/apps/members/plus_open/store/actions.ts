import type { Shop } from '../../../../components/ShopPickerModal';
import { actionGroup } from '../../../../store/actions';
import type { PlusBuyPlan } from './plans';
import type {
  BabyDetails,
  MemberByPhone,
  MemberUpgradeData,
  OpenPlusRequest,
  Referrer,
  ReferrerType,
} from './records';

export const PlusMemberOpenAction = actionGroup({
  searchPlusMember: (phone: string) => ({ phone }),
  searchPlusMemberDone: (result: MemberByPhone) => ({ result }),
  searchPlusMemberFail: (error: string) => ({ error }),
  updateMemberInfo: (member: BabyDetails) => ({ member }),

  setSelectedPlusMemberConfig: (config: PlusBuyPlan) => ({ config }),
  setPlusMemberSelectedShop: (shop: Shop) => ({ shop }),
  setPlusMemberSelectedType: (sType: ReferrerType) => ({ sType }),
  setPlusMemberSelectedGuide: (guide: Referrer | null) => ({ guide }),
  setPlusMemberSelectedMember: (member: MemberByPhone | null) => ({ member }),

  searchReferrerMember: (phone: string) => ({ phone }),
  searchReferrerMemberDone: (result: MemberByPhone) => ({ result }),
  searchReferrerMemberFail: (error: string) => ({ error }),
  resetReferrerMember: () => ({}),

  /** Who opens PLUS refers the customer, unless somebody else is chosen. */
  loadDefaultGuide: (phone: string) => ({ phone }),
  loadDefaultGuideDone: (result: MemberByPhone | null) => ({ result }),
  loadDefaultGuideFail: (error: string) => ({ error }),

  loadPlusMemberConfigs: () => ({}),
  loadPlusMemberConfigsDone: (result: PlusBuyPlan[]) => ({ result }),
  loadPlusMemberConfigsFail: (error: string) => ({ error }),

  /** Makes the customer a member of the mall, then opens PLUS. */
  updateMember: (memberData: MemberUpgradeData, plusData: OpenPlusRequest, phone: string) => ({
    memberData,
    plusData,
    phone,
  }),
  updateMemberDone: () => ({}),
  updateMemberFail: (error: string) => ({ error }),
  openPlus: (plusData: OpenPlusRequest, phone: string) => ({ plusData, phone }),
  openPlusDone: () => ({}),
  openPlusFail: (error: string) => ({ error }),
});
