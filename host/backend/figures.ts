import type { Db } from './area.ts';
import { day } from './chance.ts';
import type { Shop } from './world.ts';

/** What was sold on the days whose "20240501" the test accepts; amounts are in yuan. */
export function figuresOf(
  { world }: Db,
  covers: (date: string) => boolean,
  who: { shops?: Shop[]; guide_id?: number } = {},
) {
  const ids = new Set((who.shops ?? world.shops).map(({ id }) => id));
  const own = (row: { shop_id: number; guide_id: number }) =>
    ids.has(row.shop_id) && (!who.guide_id || row.guide_id === who.guide_id);
  const sales = world.sales.filter((sale) => own(sale) && covers(sale.date));
  const sum = (field: 'amount' | 'profit' | 'orders') =>
    sales.reduce((total, sale) => total + sale[field], 0);
  return {
    sales: sum('amount') / 100,
    profit: sum('profit') / 100,
    /** Each order is another member's. */
    buyers: sum('orders'),
    new_customer: world.members.filter(
      (member) => own(member) && covers(member.joined.replaceAll('-', '')),
    ).length,
    days: new Set(sales.filter(({ orders }) => orders > 0).map(({ date }) => date)).size,
  };
}

/** Days of a month or day, which may be written with dashes. */
export const within = (period: string) => (date: string) =>
  date.startsWith(period.replaceAll('-', ''));

/** The month that lies `offset` months from the given one: "202405". */
export function monthFrom(yearMonth: string, offset: number): string {
  const date = new Date(Date.UTC(Number(yearMonth.slice(0, 4)), Number(yearMonth.slice(4)) - 1));
  date.setUTCMonth(date.getUTCMonth() + offset);
  return date.toISOString().slice(0, 7).replace('-', '');
}

/** The present time as back-ends write it. */
export const now = () => `${day()} ${new Date().toTimeString().slice(0, 8)}`;
