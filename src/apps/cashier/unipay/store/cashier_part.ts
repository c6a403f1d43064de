import type { StorePart } from '#store/create_store.ts';
import { cashier } from './cashier';
import { resumePayments, watchPay } from './pay';
import { watchPayResult } from './pay_result';
import { watchScanAuthCode } from './scan_auth_code';

/** The store part for payments that the cashier collects by scanning the buyer's code. */
export const cashierPart: StorePart = {
  reducers: { cashier },
  listeners: [watchScanAuthCode, watchPay, resumePayments, ...watchPayResult],
};
