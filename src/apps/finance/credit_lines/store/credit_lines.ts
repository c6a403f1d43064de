import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import type { StorePart } from '#store/create_store.ts';
import { account, creditAccounts, history, loadCreditState, quotaSummary } from './accounts';
import {
  accountDetailsAll,
  accountDetailsBack,
  accountDetailsUse,
  flowMonths,
  ownerUsed,
} from './flows';
import { amount, amountUsedDetailed, borrowDetails, depositPaid, historyOrder } from './loans';

export const creditLinesPart: StorePart = {
  parts: [
    quotaSummary,
    creditAccounts,
    loadCreditState,
    account,
    ownerUsed,
    flowMonths,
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
