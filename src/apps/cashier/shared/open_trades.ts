import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';

/** Buyers can't pay a trade after a day. */
const A_DAY = 24 * 3600 * 1000;

/**
 * Keeps the retailer's open trades on the phone, in case the program ends before the buyers have paid. After the next
 * start the mini app requests the status of these trades again. `flow` separates the trades of the payment flows.
 */
export function openTradeStorage<Trade extends { tradeNo: string }>(flow: string) {
  const keyPrefix = () => `open-trades/${flow}/${currentCompanyKey()}/`;
  const keyOf = (tradeNo: string) => keyPrefix() + tradeNo;

  // If the phone can't store anything, payments still work.
  const save = (trade: Trade) =>
    AsyncStorage.setItem(
      keyOf(trade.tradeNo),
      JSON.stringify({ ...trade, keptAt: Date.now() }),
    ).catch(noop);

  const remove = (tradeNo: string) => AsyncStorage.removeItem(keyOf(tradeNo)).catch(noop);

  /** Returns the trades that can still be paid, and removes the others. */
  async function list(): Promise<Trade[]> {
    const allKeys = await AsyncStorage.getAllKeys().catch(() => []);
    const keys = allKeys.filter((key) => key.startsWith(keyPrefix()));
    const entries = await AsyncStorage.multiGet(keys).catch(() => []);
    const trades: (Trade & { keptAt: number })[] = entries.map(([, text]) => JSON.parse(text!));
    const isExpired = ({ keptAt }: { keptAt: number }) => Date.now() - keptAt > A_DAY;
    for (const { tradeNo } of trades.filter(isExpired)) void remove(tradeNo);
    return trades.filter((trade) => !isExpired(trade));
  }

  return { save, remove, list };
}
