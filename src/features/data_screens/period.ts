/*
 * Keeps the chosen days of a screen in local state, together with the kind of range they came
 * from. Each choice replaces the whole period, so the kind and the days can't disagree.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { DateRanges, type Period, parseDateRange } from '../shop_data/date_ranges';

export type MonthRange = typeof DateRanges.CURRENT_MONTH | typeof DateRanges.LAST_MONTH;

interface ChosenPeriod extends Period {
  dateRange: MonthRange | typeof DateRanges.CUSTOM;
}

const monthPeriod = (dateRange: MonthRange): ChosenPeriod => ({
  dateRange,
  ...parseDateRange(dateRange)!,
});

/** This month or the last one, or days picked in the calendar. */
export function usePeriod(initialRange: MonthRange = DateRanges.CURRENT_MONTH) {
  // The function runs only on the first render, so a later change of `initialRange` has no effect.
  const [period, setPeriod] = useState(() => monthPeriod(initialRange));
  return {
    ...period,
    chooseMonth: (range: MonthRange) => setPeriod(monthPeriod(range)),
    chooseDays: (days: Period) => setPeriod({ dateRange: DateRanges.CUSTOM, ...days }),
  };
}
export type PeriodChoice = ReturnType<typeof usePeriod>;

/** The months that the calendar offers. */
export const calendarMonths = () => ({
  minMonth: dayjs().subtract(2, 'month').format('YYYYMM'),
  maxMonth: dayjs().format('YYYYMM'),
});
