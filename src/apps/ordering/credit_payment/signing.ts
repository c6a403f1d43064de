import { BusinessContractApi } from '#features/legal_persons/legal_persons.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import type { Id } from '#store/answer.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/old_once.ts';

interface SigningQuery {
  org_code: string;
  /** The signed-in user's. */
  phone: string;
  financial_credit_account_id?: Id | null;
}

interface Signing {
  /** Under which the user is a legal person of the retailer; null for anybody else. */
  name: string | null;
  isSigned: boolean;
}

/** Whether the signed-in user, as a legal person, has signed the finance contract. */
export const signing = loadsRecord('Signing', async (query: SigningQuery): Promise<Signing> => {
  const { org_code, phone } = query;
  const person = await BusinessContractApi.getOwnerName({ org_code, phone });
  if (!person.name) return { name: null, isSigned: false };
  const { result } = await BusinessContractApi.getHavePayedRecords({ ...query, name: person.name });
  return { name: person.name, isSigned: result };
});

interface Settlement {
  org_code: string;
  owner_name: string;
  owner_phone: string;
}

/** Asks to end the cooperation and to settle early. Where that was asked already, nothing is sent. */
export const settleEarly = once<Settlement, unknown>({
  name: 'advance_settles',
  send: BusinessContractApi.advanceSettles,
  ownerOf: presentRetailer,
  async find({ request: { org_code, owner_name: name, owner_phone: phone } }) {
    const { state } = await BusinessContractApi.getOwnerSettleState({ org_code, name, phone });
    return state ? { success: true } : undefined;
  },
});
