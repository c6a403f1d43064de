import { type Id, isSameId } from '#store/answer.ts';
import {
  type CreditAccount,
  type OrderDraft,
  type PaymentMethod,
  PaymentTypes,
} from '../order_records';
import { amountOf } from '../pricing';

interface QuantityChange {
  /** The line in the cart. */
  id: Id;
  quantity: number;
}

/** The order with a changed quantity, until the back-end answers with it. */
export function changedDraft(draft: OrderDraft, { id, quantity }: QuantityChange): OrderDraft {
  let { total_amount } = draft;
  const items = draft.items.map((item) => {
    if (!isSameId(item.id, id)) return item;
    total_amount += amountOf(item.deal_price, quantity) - amountOf(item.deal_price, item.quantity);
    return { ...item, quantity };
  });
  return { ...draft, items, total_amount, isChanging: true };
}

export interface CheckoutAccount extends CreditAccount {
  /** The account can't pay this order. */
  disabled: boolean;
  /** The account can pay it once a deposit has activated the rest of its credit. */
  margin: boolean;
}

const GRANTED = 3;

function marked(account: CreditAccount, total: number): CheckoutAccount {
  const { state, available_amount, inactive_amount, activation_available_after_amount } = account;
  // An unknown amount pays nothing.
  const pays = (amount?: number) => amount !== undefined && amount >= total;
  const isShort = state === GRANTED && !pays(available_amount);
  const canGrow = inactive_amount > 0 && pays(activation_available_after_amount);
  return {
    ...account,
    disabled: state === 0 || (isShort && !canGrow),
    margin: isShort && canGrow,
  };
}

/** Whether the account can pay this order. */
export const isUsable = ({ state, disabled, margin }: CheckoutAccount) =>
  state === GRANTED && !disabled && !margin;

export interface CheckoutInfo {
  accounts: CheckoutAccount[];
  supportFinance: boolean;
  supportUnipay: boolean;
  /** Used until the buyer chooses another. */
  defaultMethod: PaymentMethod;
}

/** The ways in which an order can be paid. */
export function checkoutInfo(
  { items, total_amount }: OrderDraft,
  credit: CreditAccount[],
  isDeferred: boolean,
): CheckoutInfo {
  const accounts = credit
    .map((account) => marked(account, total_amount))
    .sort((one, other) => (other.available_amount ?? 0) - (one.available_amount ?? 0));
  const supportFinance = items.every((item) => item.is_support_finance);
  const supportUnipay = items.every((item) => item.is_support_unipay);
  const creditAccount = accounts.find(isUsable);
  const isLoan = isDeferred || (supportFinance && creditAccount);
  const atOnce = supportUnipay ? PaymentTypes.UNIPAY : PaymentTypes.OFFLINE_PAY;
  // The order names this account also where a wallet pays it.
  const defaultMethod = { type: isLoan ? PaymentTypes.FINANCE_PAY : atOnce, creditAccount };
  return { accounts, supportFinance, supportUnipay, defaultMethod };
}

/** The way of paying that the buyer has chosen. If its account can't pay the order any more, the default one. */
export function methodOf(
  chosen: PaymentMethod | undefined,
  { accounts, defaultMethod }: CheckoutInfo,
): PaymentMethod {
  if (!chosen) return defaultMethod;
  if (chosen.type !== PaymentTypes.FINANCE_PAY) return chosen;
  const creditAccount = accounts.find(({ id }) => isSameId(id, chosen.creditAccount?.id));
  return creditAccount && isUsable(creditAccount) ? { ...chosen, creditAccount } : defaultMethod;
}

/** The number of instalments; 0 where the order is paid at once. */
export const instalmentsOf = ({ items }: OrderDraft, { type }: PaymentMethod): number =>
  type === PaymentTypes.FINANCE_PAY ? Math.max(0, ...items.map(({ period }) => period)) : 0;
