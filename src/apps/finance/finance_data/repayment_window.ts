import dayjs from 'dayjs';
import { useClock } from '#shell/router/use_today.ts';

const isOpen = () => {
  const time = dayjs().format('HH:mm:ss');
  return time > '09:00:00' && time < '23:59:59';
};

/**
 * Tells whether users may repay now, with a function to check the time again. From midnight to nine o'clock the
 * platform makes its bills.
 */
export const useRepaymentWindow = () => useClock(isOpen);
