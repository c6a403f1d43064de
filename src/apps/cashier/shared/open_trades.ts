import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';

/** Buyers can't pay a trade after a day. */
const A_DAY = 24 * 3600 * 1000;

/**
 * Stores open trades of the retailer on the phone, in case the program ends before they do. The next start reads
 * them, requests their status and announces the result. `flow` names the way to pay.
 */
export function openTrades<Trade extends { tradeNo: string }>(flow: string) {
  const keyOf = (tradeNo = '') => `open-trades/${flow}/${currentCompanyKey()}/${tradeNo}`;
  const forget = (tradeNo: string) => AsyncStorage.removeItem(keyOf(tradeNo)).catch(noop);
  return {
    // If the phone can't store anything, payments still work.
    keep: (trade: Trade) =>
      AsyncStorage.setItem(
        keyOf(trade.tradeNo),
        JSON.stringify({ ...trade, keptAt: Date.now() }),
      ).catch(noop),

    forget,

    async list(): Promise<Trade[]> {
      const all = await AsyncStorage.getAllKeys().catch(() => []);
      const own = all.filter((key) => key.startsWith(keyOf()));
      const kept = await AsyncStorage.multiGet(own).catch(() => []);
      const trades: (Trade & { keptAt: number })[] = kept.map(([, text]) => JSON.parse(text!));
      const isOver = ({ keptAt }: { keptAt: number }) => Date.now() - keptAt > A_DAY;
      for (const { tradeNo } of trades.filter(isOver)) void forget(tradeNo);
      return trades.filter((trade) => !isOver(trade));
    },
  };
}
