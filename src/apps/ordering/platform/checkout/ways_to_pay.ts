import { isSameId } from '#store/answer.ts';
import { amountOf } from '../pricing';
import { type QuantityChange, withQuantity } from '../quantity/quantity_change';
import { type CreditAccount, type OrderDraft, type PaymentMethod, PaymentTypes } from '../records';

/** The order as it will be. */
export function changedDraft(draft: OrderDraft, changes: QuantityChange[]): OrderDraft {
  if (!changes.length) return draft;
  let { total_amount } = draft;
  const items = draft.items.map((item) => {
    const change = changes.findLast(({ id }) => isSameId(id, item.id));
    if (!change) return item;
    const { quantity } = change;
    total_amount += amountOf(item.deal_price, quantity) - amountOf(item.deal_price, item.quantity);
    return withQuantity(item, change);
  });
  return { ...draft, items, total_amount };
}

export interface CheckoutAccount extends CreditAccount {
  /** It can't pay this order. */
  disabled: boolean;
  /** It can, once a deposit has activated the rest of it. */
  margin: boolean;
}

const GRANTED = 3;

function marked(account: CreditAccount, total: number): CheckoutAccount {
  const { state, available_amount, inactive_amount, activation_available_after_amount } = account;
  // A credit of which nobody knows what is left pays nothing.
  const pays = (amount?: number) => amount !== undefined && amount >= total;
  const isShort = state === GRANTED && !pays(available_amount);
  const canGrow = inactive_amount > 0 && pays(activation_available_after_amount);
  return {
    ...account,
    disabled: state === 0 || (isShort && !canGrow),
    margin: isShort && canGrow,
  };
}

/** Whether a press on the account makes it the borrower. */
export const isUsable = ({ state, disabled, margin, quota_activation_state }: CheckoutAccount) =>
  state === GRANTED && !disabled && !margin && !quota_activation_state;

export interface CheckoutInfo {
  accounts: CheckoutAccount[];
  supportFinance: boolean;
  supportUnipay: boolean;
  /** What stands there until the buyer chooses. */
  defaultMethod: PaymentMethod;
}

/** With what an order can be paid. */
export function checkoutInfo(
  { items, total_amount }: OrderDraft,
  credit: CreditAccount[],
  isDefer: boolean,
): CheckoutInfo {
  const accounts = credit
    .map((account) => marked(account, total_amount))
    .sort((one, other) => (other.available_amount ?? 0) - (one.available_amount ?? 0));
  const supportFinance = items.every((item) => item.is_support_finance);
  const supportUnipay = items.every((item) => item.is_support_unipay);
  const creditAccount = accounts.find(isUsable);
  const isLoan = isDefer || (supportFinance && creditAccount);
  const atOnce = supportUnipay ? PaymentTypes.UNIPAY : PaymentTypes.OFFLINE_PAY;
  // The order names the account also where it isn't paid by a loan.
  const defaultMethod = { type: isLoan ? PaymentTypes.FINANCE_PAY : atOnce, creditAccount };
  return { accounts, supportFinance, supportUnipay, defaultMethod };
}

/**
 * The buyer's way of paying under what holds by now. Where it isn't possible any more there is none: nobody else
 * becomes the borrower, and nothing else the way of paying, without the buyer's hand.
 */
export function keptMethod(
  chosen: PaymentMethod,
  { accounts, supportFinance, supportUnipay }: CheckoutInfo,
): PaymentMethod | null {
  if (chosen.type === PaymentTypes.OFFLINE_PAY) return chosen;
  if (chosen.type === PaymentTypes.UNIPAY) return supportUnipay ? chosen : null;
  const account = accounts.find(({ id }) => isSameId(id, chosen.creditAccount?.id));
  return supportFinance && account && isUsable(account)
    ? { ...chosen, creditAccount: account }
    : null;
}

/** Over how many instalments the order is paid; 0 when at once. */
export const instalmentsOf = ({ items }: OrderDraft, method: PaymentMethod | null): number =>
  method?.type === PaymentTypes.FINANCE_PAY ? Math.max(0, ...items.map(({ period }) => period)) : 0;
