import { callNative, quietly } from './plugin';

const call = (operation: string, ...args: string[]) =>
  quietly(callNative('XiaoNengPlugin', operation, ...args));

/** The host's customer-service chat. Hosts without it do nothing. */
export const CustomerService = {
  openCustomerServiceWithMessage: (message: string) =>
    call('openCustomerServiceWithMessage', message),
  /** Shows the floating entry of the chat. */
  openXN: () => call('openXN'),
  /** Hides it. */
  closeXN: () => call('closeXN'),
};
