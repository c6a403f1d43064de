/*
 * Lets the user switch between this month and last month. It keeps the chosen tab itself and gives
 * the parent only the resulting period, from the tab's handler and not on the first draw, so the
 * parent must start with this month's period.
 */
import { useState } from 'react';
import type { DateSpan } from '#apps/sharing/tasks/actions.ts';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { monthPeriod } from './figures';

/**
 * `index` is also the number of months to go back, so it can be passed to `monthPeriod` unchanged.
 */
const tabs = [
  { label: '本月', index: 0, suffix: 'current_month' },
  { label: '上月', index: 1, suffix: 'last_month' },
];

interface MonthSwitchProps {
  setDate: (period: DateSpan) => void;
  /** The usage event of both tabs, without its end `_current_month` or `_last_month`. */
  event: string;
  properties?: Record<string, unknown>;
}

export function MonthSwitch({ setDate, event, properties }: MonthSwitchProps) {
  const [monthsAgo, setMonthsAgo] = useState(0);
  return (
    <NavigationTabs
      tabs={tabs.map(({ suffix, ...tab }) => ({ ...tab, event: `${event}_${suffix}`, properties }))}
      currentTab={monthsAgo}
      toggleTab={(index) => {
        setMonthsAgo(index);
        setDate(monthPeriod(index));
      }}
    />
  );
}
