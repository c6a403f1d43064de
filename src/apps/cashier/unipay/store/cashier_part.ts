import type { StorePart } from '#store/create_store.ts';
import { cashier } from './cashier';
import { resumePayments, watchPay } from './pay';
import { watchPayResult } from './pay_result';
import { watchScanAuthCode } from './scan_auth_code';

/** The till: the amount on the display, and the payments that are collected by scanning a code. */
export const cashierPart: StorePart = {
  reducers: { cashier },
  listeners: [watchScanAuthCode, watchPay, resumePayments, ...watchPayResult],
};
