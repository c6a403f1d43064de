import type { OrderItem } from './order_records';

// Amounts are in whole fen.

/** Adds up amounts. The sum is `NaN` where one of them is missing. */
export const sum = <T>(rows: T[], amount: (row: T) => number | undefined) =>
  rows.reduce((total, row) => total + Number(amount(row)), 0);

export const amountOf = (price?: number, quantity?: number) =>
  Math.round(Number(price) * Number(quantity));

/** The difference that the distributor has agreed on for a line; 0 without one. */
export const priceChange = ({ deal_amount, sale_price, quantity }: OrderItem) =>
  Number(deal_amount) - amountOf(sale_price, quantity) || 0;

/** The deposit that activates a part of a credit. */
export const depositFor = (inactive: number) => Math.round(inactive * 0.2);
