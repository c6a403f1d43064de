import type { Payer, PayerAllocation } from '#features/purchase_orders/api.ts';

const isChosen = ({ lock_amount = 0 }: Payer) => lock_amount > 0;

/** What the user has chosen, on top of what the back-end knows. */
export interface PayerChoice {
  /** The proposed split; undefined until the user has said so. */
  takesProposal?: boolean;
  /** The account of the payer who was picked last. */
  picked?: Payer['financial_account_id'] | null;
  /** A payer was picked at some time: the back-end has to hear of the choice. */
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

/** Who pays an order, as far as it is chosen. */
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
    /** Nothing has to be sent before the payment. */
    isUnchanged: !choice.hasPicked && takesProposal === isProposal,
    canPay: takesProposal || (selected[0]?.amount ?? 0) > Number(total_amount),
  };
}
