import dayjs from 'dayjs';
import { useClock } from '#shell/router/use_today.ts';

const isOpen = () => {
  const time = Number(dayjs().format('HHmmss'));
  return time > 90000 && time < 235959;
};

/** The platform makes its bills until nine o'clock; nobody is to repay meanwhile. */
export const useRepaymentWindow = () => useClock(isOpen);
