import dayjs from 'dayjs';
import { useClock } from '#shell/router/use_today.ts';

const isOpen = () => {
  const time = Number(dayjs().format('HHmmss'));
  return time > 90000 && time < 235959;
};

/** Whether it is the time to repay. Until nine o'clock the platform makes its bills. */
export const useRepaymentWindow = () => useClock(isOpen);
