import {
  type CreditOwnerListProps,
  creditOwnersScene as sharedScene,
} from '#features/credit_owners/CreditOwnerList.tsx';
import type { CreditOwner } from '#features/credit_owners/credit_owners.ts';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { invite, openBankMaterial } from '../bank_links';

/** The persons whose credit the bank is to check. The user goes on to the bank's page, others get an invitation. */
export const creditOwnersScene = (launch: Launch): Scene<Partial<CreditOwnerListProps>> => ({
  ...sharedScene,
  props: {
    isMain: (owner: CreditOwner, phone: string) => owner.phone === phone,
    authorize: (owner: CreditOwner, code: string) =>
      owner.phone === launch.staff.phone ? openBankMaterial(code, owner) : invite(launch, owner),
  },
});
