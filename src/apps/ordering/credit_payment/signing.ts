import { BusinessContractApi } from '#features/legal_persons/legal_persons.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';

interface ContractQuery {
  org_code: string;
  /** Phone number of the signed-in user. */
  phone: string;
  financial_credit_account_id?: Id | null;
}

/** Whether the signed-in user, as a legal person, has signed the finance contract. */
export const ownContract = loadsRecord('OwnContract', async (query: ContractQuery) => {
  const { org_code, phone } = query;
  const { name } = await BusinessContractApi.getOwnerName({ org_code, phone });
  // `getOwnerName` finds only legal persons. Nobody else can have signed the contract.
  if (!name) return { name, isSigned: false };
  // Despite its name, this call tells whether the contract is signed.
  const { result: isSigned } = await BusinessContractApi.getHavePayedRecords({ ...query, name });
  return { name, isSigned };
});

interface Settlement {
  org_code: string;
  owner_name: string;
  owner_phone: string;
}

const postSettlement = once({
  name: 'early_settlement',
  send: BusinessContractApi.advanceSettles,
  keep: ({ org_code, owner_name: name, owner_phone: phone }: Settlement) => ({
    org_code,
    name,
    phone,
  }),
  ownerOf: currentCompanyKey,
  async find(legalPerson) {
    const { state } = await BusinessContractApi.getOwnerSettleState(legalPerson);
    return state ? { success: true } : undefined;
  },
});

/** Asks for an early settlement: all loans are paid back, and the cooperation ends. */
export const settleEarly = saves('settleEarly', postSettlement, {
  running: '正在提交...',
  failure: '操作失败，请稍后重试',
  showError: Toast.fail,
});
