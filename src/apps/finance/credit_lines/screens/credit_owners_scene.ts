import {
  type CreditOwnerListProps,
  creditOwnersScene as sharedScene,
} from '#features/credit_owners/CreditOwnerList.tsx';
import type { CreditOwner } from '#features/credit_owners/credit_owners.ts';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { inviteToCreditCheck, openBankMaterial } from '../bank_links';

/**
 * Lists the legal persons whose credit the bank checks. Users start their own check on the bank's page, and invite
 * other persons to theirs.
 */
export const creditOwnersScene = (launch: Launch): Scene<Partial<CreditOwnerListProps>> => ({
  ...sharedScene,
  props: {
    isMain: (owner: CreditOwner, phone: string) => owner.phone === phone,
    authorize: (owner: CreditOwner, orgCode: string) =>
      owner.phone === launch.staff.phone
        ? openBankMaterial(orgCode, owner)
        : inviteToCreditCheck(launch, owner),
  },
});
