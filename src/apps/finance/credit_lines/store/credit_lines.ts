/*
 * Gathers the slices for accounts, flows and loans, together with the part for credit owners, into
 * one part from which a store can be created.
 */
import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import type { StorePart } from '#store/create_store.ts';
import { account, creditAccounts, loadCreditState, quotaChanges, quotaSummary } from './accounts';
import { accountFlows, flowMonths, personTotals, repaymentFlows, usageFlows } from './flows';
import {
  amountUsedDetailed,
  loanDetail,
  paidDeposits,
  settledLoans,
  unsettledLoans,
} from './loans';

/**
 * `creditAccounts` records the progress and result of `loadCreditState`, so keep these two
 * together.
 */
export const creditLinesPart: StorePart = {
  parts: [
    quotaSummary,
    creditAccounts,
    loadCreditState,
    account,
    personTotals,
    flowMonths,
    accountFlows,
    repaymentFlows,
    usageFlows,
    unsettledLoans,
    settledLoans,
    amountUsedDetailed,
    loanDetail,
    paidDeposits,
    quotaChanges,
    creditOwnersPart,
  ],
};
