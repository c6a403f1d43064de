import type { Payer, PayerAllocation } from '#features/purchase_orders/records.ts';

const isChosen = ({ lock_amount = 0 }: Payer) => lock_amount > 0;

/** What the user has chosen on this screen. What is undefined holds as it was saved. */
export interface PayerChoice {
  /** The proposed split is taken. */
  takesProposal?: boolean;
  /** The account of the payer who was picked last. */
  picked?: Payer['financial_account_id'] | null;
  /** A payer was picked before: the choice has to be sent. */
  hasPicked?: boolean;
}

export const takeProposal = ({ hasPicked }: PayerChoice): PayerChoice => ({
  hasPicked,
  takesProposal: true,
  picked: null,
});

export const pick = ({ financial_account_id }: Payer): PayerChoice => ({
  takesProposal: false,
  picked: financial_account_id,
  hasPicked: true,
});

/** Puts the saved choice and the user's own together. */
export function readChoice(allocation: PayerAllocation, choice: PayerChoice) {
  const { choose, total_amount } = allocation;
  const isProposal = !choose.some(isChosen);
  const takesProposal = choice.takesProposal ?? isProposal;
  const selected = choose.filter((payer) =>
    choice.picked === undefined ? isChosen(payer) : payer.financial_account_id === choice.picked,
  );
  return {
    takesProposal,
    selected,
    /** The saved choice holds: nothing has to be sent. */
    isUnchanged: !choice.hasPicked && takesProposal === isProposal,
    canPay: takesProposal || (selected[0]?.amount ?? 0) > Number(total_amount),
  };
}
