import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import type { StorePart } from '#store/create_store.ts';
import { account, history, home, loadCreditState, manage } from './accounts';
import {
  accountDetailsAll,
  accountDetailsBack,
  accountDetailsUse,
  month,
  ownerUsed,
} from './flows';
import { amount, amountUsedDetailed, borrowDetails, depositPaid, historyOrder } from './loans';

export const creditLinesPart: StorePart = {
  parts: [
    home,
    manage,
    loadCreditState,
    account,
    ownerUsed,
    month,
    accountDetailsAll,
    accountDetailsBack,
    accountDetailsUse,
    amount,
    historyOrder,
    amountUsedDetailed,
    borrowDetails,
    depositPaid,
    history,
    creditOwnersPart,
  ],
};
