import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { presentRetailer } from '#shell/present_launch.ts';

/** By then no buyer can pay a trade any more. */
const A_DAY = 24 * 3600 * 1000;

/**
 * Keeps open trades on the phone, for the retailer: their numbers and amounts. The program may end before they are decided: the next
 * run lists them, asks for them and tells how they have ended. `flow` names the way of paying.
 */
export function openTrades<Trade extends { tradeNo: string }>(flow: string) {
  const keyOf = (tradeNo = '') => `open-trades/${flow}/${presentRetailer()}/${tradeNo}`;
  const forget = (tradeNo: string) => AsyncStorage.removeItem(keyOf(tradeNo)).catch(noop);
  return {
    // A phone that can't store anything still collects.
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
