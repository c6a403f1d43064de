import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { type Launch, ownerOf } from '#shell/mini_app.tsx';

export interface StartedPayment {
  /** The platform's number of the payment order. */
  orderNo: string;
  /** What is paid for: one text for one thing that may be paid once. */
  purchase: string;
  /** In fen. */
  amount: number;
  channel: 'wxpay' | 'alipay';
  startedAt: number;
  /** `denied`: the user, or the host, says that no money has left. `paid`: the user knows it. */
  mark?: 'denied' | 'paid';
}

/** A wallet closes an order that nobody pays within hours. */
const KEPT_FOR = 24 * 3600 * 1000;

/** What this runtime has started, should the phone's storage fail. */
const memory = new Map<string, StartedPayment>();

/**
 * The payments that the signed-in user has started for the present organisation. Phones close the host
 * app while a wallet is in front, so they outlive the runtime.
 */
export function startedPayments(launch: Launch) {
  const prefix = `started-payment/${ownerOf(launch)}/`;

  const payments = {
    async list(): Promise<StartedPayment[]> {
      const stored = await read(prefix).catch(() => []);
      const own = [...memory].filter(([key]) => key.startsWith(prefix));
      const all = [...new Map([...stored, ...own]).values()];
      const isKept = ({ startedAt }: StartedPayment) => Date.now() - startedAt < KEPT_FOR;
      await Promise.all(all.filter((one) => !isKept(one)).map(payments.forget));
      return all.filter(isKept);
    },

    /** Also takes a changed mark. To be awaited before a wallet opens. */
    async remember(payment: StartedPayment) {
      const key = prefix + payment.orderNo;
      memory.set(key, payment);
      await AsyncStorage.setItem(key, JSON.stringify(payment)).catch(noop);
    },

    async forget({ orderNo }: StartedPayment) {
      memory.delete(prefix + orderNo);
      await AsyncStorage.removeItem(prefix + orderNo).catch(noop);
    },
  };
  return payments;
}

async function read(prefix: string): Promise<[key: string, payment: StartedPayment][]> {
  const keys = (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(prefix));
  return (await AsyncStorage.multiGet(keys)).flatMap(([key, text]) => {
    try {
      const payment: StartedPayment = JSON.parse(text!);
      return payment.orderNo ? [[key, payment]] : [];
    } catch {
      return [];
    }
  });
}
