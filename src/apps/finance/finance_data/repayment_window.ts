import dayjs from 'dayjs';
import { useState } from 'react';

/** The platform makes its bills until nine o'clock; nobody is to repay meanwhile. */
const isOpen = () => {
  const time = Number(dayjs().format('HHmmss'));
  return time > 90000 && time < 235959;
};

/** Whether it was open when the screen opened, or at the last `check`, which tells it at once. */
export function useRepaymentWindow(): [canPay: boolean, check: () => boolean] {
  const [canPay, setCanPay] = useState(isOpen);
  const check = () => {
    const isNow = isOpen();
    setCanPay(isNow);
    return isNow;
  };
  return [canPay, check];
}
