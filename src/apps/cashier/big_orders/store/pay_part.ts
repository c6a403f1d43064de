import type { StorePart } from '#store/create_store.ts';
import { watchCollect, watchScanAuthCode, watchSwitchToUniPay } from './collect';
import { resumePayments, watchCreateTrade } from './create_trade';
import { pay } from './pay';

/** The store part for the order form and the payments. */
export const payPart: StorePart = {
  reducers: { pay },
  listeners: [
    watchCollect,
    watchScanAuthCode,
    watchCreateTrade,
    watchSwitchToUniPay,
    resumePayments,
  ],
};
