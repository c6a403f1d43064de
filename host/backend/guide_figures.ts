import type { Call } from './area.ts';
import { membersBehind } from './areas/members.ts';
import { day, month } from './chance.ts';
import { figuresOf, within } from './figures.ts';

/** The figures that count members, and the list behind each. */
const memberFigures = {
  XSZCHY: 'registed_online',
  XSBDHY: 'bind_online',
  QQDHY: 'all',
  JRZCHY: 'registed',
  ZCYQYH: 'tag_member',
  PLUS: 'plus',
  XFHY: 'shopping',
};

/** What the signed-in guide's members did today, yesterday, this month and last month. */
export function guideFigures(call: Call): Record<string, number> {
  const periods = { SS: day(0, ''), ZR: day(-1, ''), BY: month(), SY: month(-1) };
  const figures = Object.entries(periods).flatMap(([prefix, period]) => {
    const covers = within(period);
    const { sales, buyers } = figuresOf(call.db, covers, { guide_id: call.user.staff.id });
    const counts = Object.entries(memberFigures).map(
      ([name, kind]) => [name, membersBehind(call, kind, covers).length] as const,
    );
    return [
      ['YSMDS', 1] as const,
      ['DD', buyers] as const,
      ['XSE', sales] as const,
      ['SPTCJE', Math.round(sales * 2) / 100] as const,
      ...counts,
    ].map(([name, value]) => [`${prefix}_${name}`, value]);
  });
  return Object.fromEntries(figures);
}
