import type { Call } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { type DateFilter, day, inPeriod, month, newestFirst } from './dates.ts';
import { membersCountedAs } from './member_profiles.ts';
import { ownMembers, type Purchase, purchasesOf } from './members.ts';

/** The figures that count members, each with the `kind` that `membersCountedAs` takes. */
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
export const guideOrders = (call: Call, covers: DateFilter): Purchase[] =>
  ownMembers(call)
    .flatMap((member) => purchasesOf(call.db, member))
    .filter(({ time }) => covers(time))
    .sort(newestFirst('time'));

/** The guide's commission for an order, in fen. */
export const commissionOf = ({ total }: Purchase) => Math.round(total * 0.02);

/** The figures of the guide's members: for today (SS), yesterday (ZR), this month (BY) and last month (SY). */
export function guideFigures(call: Call): Record<string, number> {
  const periods = { SS: day(), ZR: day(-1), BY: month(), SY: month(-1) };
  const figures: Record<string, number> = {};
  for (const [prefix, period] of Object.entries(periods)) {
    const covers = inPeriod(period);
    const orders = guideOrders(call, covers);
    // The number of shops where the guide sells.
    figures[`${prefix}_YSMDS`] = 1;
    figures[`${prefix}_DD`] = orders.length;
    figures[`${prefix}_XSE`] = sumOf(orders, ({ total }) => total) / 100;
    figures[`${prefix}_SPTCJE`] = sumOf(orders, commissionOf) / 100;
    for (const [name, kind] of Object.entries(memberFigures)) {
      figures[`${prefix}_${name}`] = membersCountedAs(call, kind, covers).length;
    }
  }
  return figures;
}
