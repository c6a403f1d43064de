import { useLaunch } from '#shell/launch.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { creditAccounts } from '../store/accounts';

/** Loads a credit account, whose amounts may have changed since the previous screen showed them. */
export function useCreditAccount(account_id?: Id) {
  const { result, refresh } = useLoaded(creditAccounts, { org_code: useLaunch().staff.org.code });
  const account = result.find((one) => isSameId(one.business_credit_account_id, account_id));
  return { ...account, refresh };
}
