import type { Call } from './area.ts';
import { type Covers, day, inPeriod, month } from './dates.ts';
import { membersBehind } from './member_profiles.ts';
import { ownMembers, type Purchase, purchasesOf } from './members.ts';

/** The figures that count members, and the kind of member of each. */
const memberFigures = {
  XSZCHY: 'registed_online',
  XSBDHY: 'bind_online',
  QQDHY: 'all',
  JRZCHY: 'registed',
  ZCYQYH: 'tag_member',
  PLUS: 'plus',
  XFHY: 'shopping',
};

/** The purchases of the guide's members on the days that `covers` accepts, newest first. */
export const guideOrders = (call: Call, covers: Covers): Purchase[] =>
  ownMembers(call)
    .flatMap((member) => purchasesOf(call.db, member))
    .filter(({ time }) => covers(time))
    .sort((one, other) => other.time.localeCompare(one.time));

/** The guide's commission for an order, in fen. */
export const commissionOf = ({ total }: Purchase) => Math.round(total * 0.02);

/** The figures of the guide's members for today, yesterday, this month and last month. */
export function guideFigures(call: Call): Record<string, number> {
  const periods = { SS: day(0, ''), ZR: day(-1, ''), BY: month(), SY: month(-1) };
  const figures = Object.entries(periods).flatMap(([prefix, period]) => {
    const covers = inPeriod(period);
    const orders = guideOrders(call, covers);
    const sales = orders.reduce((sum, { total }) => sum + total, 0) / 100;
    const counts = Object.entries(memberFigures).map(
      ([name, kind]) => [name, membersBehind(call, kind, covers).length] as const,
    );
    return [
      ['YSMDS', 1] as const,
      ['DD', orders.length] as const,
      ['XSE', sales] as const,
      ['SPTCJE', orders.reduce((sum, order) => sum + commissionOf(order), 0) / 100] as const,
      ...counts,
    ].map(([name, value]) => [`${prefix}_${name}`, value]);
  });
  return Object.fromEntries(figures);
}
