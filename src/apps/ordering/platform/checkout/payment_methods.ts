import { isSameId } from '#store/answer.ts';
import {
  type CreditAccount,
  CreditStates,
  type OrderDraft,
  type PaymentMethod,
  PaymentTypes,
} from '../order_records';

/** A credit account, with whether it can pay the order. */
export interface CheckoutAccount extends CreditAccount {
  /** Whether the bank has refused the credit, or the credit is too small even after a deposit. */
  disabled: boolean;
  /** Whether the order can only be paid after a deposit, which activates the rest of the credit. */
  needsDeposit: boolean;
}

function checkoutAccount(account: CreditAccount, total: number): CheckoutAccount {
  const { state, available_amount, inactive_amount, activation_available_after_amount } = account;
  const isEnough = (amount?: number) => amount !== undefined && amount >= total;
  const isShort = state === CreditStates.GRANTED && !isEnough(available_amount);
  const canActivateEnough = inactive_amount > 0 && isEnough(activation_available_after_amount);
  return {
    ...account,
    disabled: state === CreditStates.REFUSED || (isShort && !canActivateEnough),
    needsDeposit: isShort && canActivateEnough,
  };
}

/** Whether the account can pay the order now. */
export const isUsable = ({ state, disabled, needsDeposit }: CheckoutAccount) =>
  state === CreditStates.GRANTED && !disabled && !needsDeposit;

export interface CheckoutInfo {
  accounts: CheckoutAccount[];
  /** Whether all goods can be paid with a loan. */
  supportFinance: boolean;
  /** Whether all goods can be paid with a wallet. */
  supportUnipay: boolean;
  /** The payment method until the buyer chooses another one. */
  defaultMethod: PaymentMethod;
}

/**
 * Finds out which payment methods and credit accounts can pay an order. With `offersDeferral` the order is always paid
 * with a loan.
 */
export function checkoutInfo(
  { items, total_amount }: OrderDraft,
  creditAccounts: CreditAccount[],
  offersDeferral: boolean,
): CheckoutInfo {
  const accounts = creditAccounts
    .map((account) => checkoutAccount(account, total_amount))
    .sort((one, other) => (other.available_amount ?? 0) - (one.available_amount ?? 0));
  const supportFinance = items.every((item) => item.is_support_finance);
  const supportUnipay = items.every((item) => item.is_support_unipay);
  const creditAccount = accounts.find(isUsable);
  const isLoan = offersDeferral || (supportFinance && creditAccount);
  const typeWithoutLoan = supportUnipay ? PaymentTypes.UNIPAY : PaymentTypes.OFFLINE_PAY;
  const defaultMethod = {
    type: isLoan ? PaymentTypes.FINANCE_PAY : typeWithoutLoan,
    // Sent with the order, even if it isn't paid with a loan.
    creditAccount,
  };
  return { accounts, supportFinance, supportUnipay, defaultMethod };
}

/** Returns the chosen payment method, or the default one if the chosen credit account can no longer pay the order. */
export function methodOf(
  chosen: PaymentMethod | undefined,
  { accounts, defaultMethod }: CheckoutInfo,
): PaymentMethod {
  if (!chosen) return defaultMethod;
  if (chosen.type !== PaymentTypes.FINANCE_PAY) return chosen;
  const creditAccount = accounts.find(({ id }) => isSameId(id, chosen.creditAccount?.id));
  return creditAccount && isUsable(creditAccount) ? { ...chosen, creditAccount } : defaultMethod;
}

/** The number of instalments. 0 if the order isn't paid with a loan. */
export const instalmentsOf = ({ items }: OrderDraft, { type }: PaymentMethod): number =>
  type === PaymentTypes.FINANCE_PAY ? Math.max(0, ...items.map(({ period }) => period)) : 0;
