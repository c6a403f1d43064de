import { useEffect, useRef, useState } from 'react';
import { FinanceAccountApiPath } from '../../shell/common/api_paths';
import { Utils } from '../../shell/common/utils';
import { onNativeEvent } from '../../shell/services/native_events';
import { UMSPay } from '../../shell/services/payment';
import { endpoint } from '../../store/endpoint';

export type PayChannel = 'wxpay' | 'alipay';

/** What a payment order is made of, besides its channel. */
export interface PayFields {
  /** In yuan. */
  amount?: string | number;
  busi_type?: string;
  [field: string]: any;
}

interface PayOrder {
  tarvelo_order_no: string;
  /** For Alipay; goes to the host as it is. */
  app_pay_request?: object;
}

export interface Payment {
  state: number;
  /** In fen. */
  amount: number;
  channel: PayChannel;
}

const PAID = 3;
const FAILED = 4;

/** Creates the payment order of the platform. */
export const getPayParams = endpoint<PayFields & { channel: PayChannel }, PayOrder>(
  FinanceAccountApiPath,
  'POST /recharge/pay',
  { body: (request) => request },
);
const askPayment = endpoint<{ orderNo: string }, Payment>(
  FinanceAccountApiPath,
  'GET /recharge/pay/query/{orderNo}',
);

interface Outcome extends Payment {
  orderNo: string;
}

const askOutcome = async (orderNo: string): Promise<Outcome> => ({
  ...(await askPayment({ orderNo })),
  orderNo,
});

/** Pauses before the outcome is asked for again. */
const PAUSES = [1000, 1500, 2000];
/** A wallet takes a moment to come up; a press in between would start a second payment. */
const WALLET_START = 3000;

interface WalletPaymentOptions {
  /** The host app that the wallet returns to. */
  source: 'velora' | 'corvan';
  onPaid: (payment: Payment) => void;
  onFailed: (payment: Payment) => void;
  /** The wallet has closed, and the platform can't say yet whether the money came. */
  onUnknown: () => void;
  /** The payment could not start. */
  onError: (error: unknown) => void;
}

/**
 * Payments through the wallets on the phone: the platform's order, the wallet, and the question how it
 * ended, since the host only tells that a wallet has closed.
 */
export function useWalletPayment(options: WalletPaymentOptions) {
  const latest = useRef(options);
  latest.current = options;
  /** Orders started here whose outcome isn't known yet; null before the first. */
  const openOrders = useRef<Set<string> | null>(null);
  const walletStart = useRef(Number.NEGATIVE_INFINITY);
  /** What runs now; a new task puts an end to the one before. */
  const task = useRef<{ opensWallet: boolean } | null>(null);
  const [isBusy, setBusy] = useState(false);

  function begin(opensWallet: boolean) {
    const mine = { opensWallet };
    task.current = mine;
    setBusy(true);
    return () => task.current === mine;
  }

  function end() {
    task.current = null;
    setBusy(false);
  }

  async function pay(channel: PayChannel, fields: PayFields) {
    if (task.current || performance.now() - walletStart.current < WALLET_START) return;
    const isOn = begin(true);
    let order: PayOrder;
    try {
      // The money may have left with an earlier try.
      const earlier = await Promise.all([...(openOrders.current ?? [])].map(askOutcome));
      if (!isOn()) return;
      const paid = earlier.find(({ state }) => state === PAID);
      if (paid) return settle(paid);
      order = await getPayParams({ channel, ...fields });
      if (!order?.tarvelo_order_no) throw new Error();
    } catch (error) {
      if (!isOn()) return;
      end();
      latest.current.onError(error);
      return;
    }
    if (!isOn()) return;
    openOrders.current ??= new Set();
    openOrders.current.add(String(order.tarvelo_order_no));
    walletStart.current = performance.now();
    end();
    try {
      const { source } = latest.current;
      const { tarvelo_order_no, app_pay_request } = order;
      if (channel === 'wxpay') {
        await UMSPay.wechatPay({}, { tarvelo_order_no, busi_type: fields.busi_type, source });
      } else {
        const appPayRequest = { ...app_pay_request };
        await UMSPay.aliPay({ appPayRequest, tarveloOrderNo: tarvelo_order_no, source });
      }
    } catch (error) {
      walletStart.current = Number.NEGATIVE_INFINITY;
      latest.current.onError(error);
    }
  }

  async function findOutcome(orderNo: string) {
    const isOn = begin(false);
    for (const pause of [0, ...PAUSES]) {
      await Utils.delay(pause);
      if (!isOn()) return;
      const payment = await askOutcome(orderNo).catch(() => null);
      if (!isOn()) return;
      if (payment?.state === PAID || payment?.state === FAILED) return settle(payment);
    }
    end();
    latest.current.onUnknown();
  }

  function settle(payment: Outcome) {
    openOrders.current?.delete(payment.orderNo);
    end();
    if (payment.state === PAID) latest.current.onPaid(payment);
    else latest.current.onFailed(payment);
  }

  useEffect(() => {
    const unsubscribe = onNativeEvent('usmpayFinish', ({ tarveloOrderNo }) => {
      const orderNo = String(tarveloOrderNo);
      // Other screens pay through the same wallets. A sheet that was drawn anew has no order to compare.
      if (openOrders.current && !openOrders.current.has(orderNo)) return;
      walletStart.current = Number.NEGATIVE_INFINITY;
      void findOutcome(orderNo);
    });
    return () => {
      unsubscribe();
      task.current = null;
    };
  }, []);

  return {
    isBusy,
    pay,
    /** Stops a payment whose wallet hasn't opened yet. */
    callOff() {
      if (task.current?.opensWallet) end();
    },
  };
}
