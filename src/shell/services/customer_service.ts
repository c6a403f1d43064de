import { callNative, ignoreFailure } from './plugin';

const call = (operation: string, ...args: string[]) =>
  ignoreFailure(callNative('XiaoNengPlugin', operation, ...args));

/** The customer-service chat of the host. Calls have no effect in hosts without it. */
export const CustomerService = {
  openCustomerServiceWithMessage: (message: string) =>
    call('openCustomerServiceWithMessage', message),
  /** Shows the floating chat button. */
  openXN: () => call('openXN'),
  /** Hides the floating chat button. */
  closeXN: () => call('closeXN'),
};
