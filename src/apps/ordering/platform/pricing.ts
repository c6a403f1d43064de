import type { OrderItem } from './records';

// Amounts are in whole fen.

/** Nobody knows it where one of the amounts wasn't told. */
export const sum = <T>(rows: T[], amount: (row: T) => number | undefined) =>
  rows.reduce((total, row) => total + Number(amount(row)), 0);

export const amountOf = (price?: number, quantity?: number) =>
  Math.round(Number(price) * Number(quantity));

/** How much a line's amount was changed by hand; 0 when it wasn't. */
export const priceChange = ({ deal_amount, sale_price, quantity }: OrderItem) =>
  Number(deal_amount) - amountOf(sale_price, quantity) || 0;

/** The deposit that activates a part of a credit. */
export const depositFor = (inactive: number) => Math.round(inactive * 0.2);
