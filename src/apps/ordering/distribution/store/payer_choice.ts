import type { Payer, PayerAllocation } from '#features/purchase_orders/records.ts';

/** Among the payers to choose from, only one who was picked and saved before has a locked amount. */
const isSavedPayer = ({ lock_amount = 0 }: Payer) => lock_amount > 0;

/** The user's changes to the saved choice. A missing field means no change. */
export interface PayerChoice {
  /** Whether the order is split as proposed. Otherwise a single payer pays it. */
  takesProposal?: boolean;
  /** The account of the picked payer. Null after the user has chosen the proposal. */
  picked?: Payer['financial_account_id'] | null;
  /** Whether the user has ever picked a payer. Stays true when the user returns to the proposal. */
  hasPicked?: boolean;
}

export const takeProposal = ({ hasPicked }: PayerChoice): PayerChoice => ({
  hasPicked,
  takesProposal: true,
  picked: null,
});

export const pickPayer = ({ financial_account_id }: Payer): PayerChoice => ({
  takesProposal: false,
  picked: financial_account_id,
  hasPicked: true,
});

/** Applies the user's changes to the saved choice. */
export function readChoice(allocation: PayerAllocation, choice: PayerChoice) {
  const { choose: payers, total_amount } = allocation;
  // As long as no payer is saved, the order is split as proposed.
  const startsWithProposal = !payers.some(isSavedPayer);
  const takesProposal = choice.takesProposal ?? startsWithProposal;
  const selected =
    choice.picked === undefined
      ? payers.filter(isSavedPayer)
      : payers.filter((payer) => payer.financial_account_id === choice.picked);
  return {
    takesProposal,
    selected,
    /** Whether there is nothing to save before paying. */
    isUnchanged: !choice.hasPicked && takesProposal === startsWithProposal,
    // A payer whose credit only equals the total can't pay.
    canPay: takesProposal || (selected[0]?.amount ?? 0) > Number(total_amount),
  };
}
