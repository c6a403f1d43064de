import type { OrderItem } from './order_records';

// Amounts are in whole fen.

/** Adds up one amount of each row. The sum is `NaN` if an amount is missing. */
export const sum = <T>(rows: T[], amount: (row: T) => number | undefined) =>
  rows.reduce((total, row) => total + Number(amount(row)), 0);

/** Returns `NaN` if the price or the quantity is missing. */
export const amountOf = (price?: number, quantity?: number) =>
  Math.round(Number(price) * Number(quantity));

/** How much the distributor has added to the amount of a line, or taken off it. 0 if an amount is missing. */
export const priceChange = ({ deal_amount, sale_price, quantity }: OrderItem) =>
  Number(deal_amount) - amountOf(sale_price, quantity) || 0;

const DEPOSIT_SHARE = 0.2;

/** The deposit that has to be paid to activate a part of a credit. */
export const depositFor = (inactiveAmount: number) => Math.round(inactiveAmount * DEPOSIT_SHARE);
