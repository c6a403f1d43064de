import dayjs from 'dayjs';
import { useClock } from '#shell/router/use_today.ts';

const isOpen = () => {
  const time = Number(dayjs().format('HHmmss'));
  return time > 9_00_00 && time < 23_59_59;
};

/**
 * Tells whether users may repay now, with a function to check the time again. From midnight to nine o'clock the
 * platform makes its bills.
 */
export const useRepaymentWindow = () => useClock(isOpen);
