import type { StorePart } from '#store/create_store.ts';
import { watchCollect, watchScanAuthCode, watchSwitchToUniPay } from './collect';
import { resumePayments, watchCreateTrade } from './create_trade';
import { pay } from './pay';

/** The order that is being prepared, and its payment. */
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
