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
export function creditOwnersScene(launch: Launch): Scene<Partial<CreditOwnerListProps>> {
  const isUser = ({ phone }: CreditOwner) => phone === launch.staff.phone;
  return {
    ...sharedScene,
    props: {
      // Here the user counts as the main legal person.
      isMain: isUser,
      authorize: (owner, orgCode) =>
        isUser(owner) ? openBankMaterial(orgCode, owner) : inviteToCreditCheck(launch, owner),
    },
  };
}
