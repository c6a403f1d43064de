import { noop } from '#shell/common/noop.ts';
import { journal } from '#store/journal.ts';

/** A trade that the buyer may still pay. */
export interface OpenTrade {
  tradeNo: string;
  at: number;
}

/** What this run of the program follows, or has followed. */
const followed = new Set<string>();
/** Nobody can pay a trade of yesterday. One that the platform says nothing of is asked after once more. */
const LONGEST_OPEN = 24 * 3600 * 1000;

/** The open trades of the signed-in user. Hosts end the program when they like, so they outlive it. */
export function openTrades<Trade extends OpenTrade>(name: string) {
  const kept = journal<Trade>(`open-trade/${name}`);
  return {
    /** To be awaited before the buyer can pay. A full phone prevents no payment. */
    async begin(trade: Trade) {
      followed.add(trade.tradeNo);
      await kept.remember(trade.tradeNo, trade).catch(noop);
    },

    /** The platform has decided, and the user knows. */
    end: ({ tradeNo }: Pick<OpenTrade, 'tradeNo'>) => kept.forget(tradeNo),

    /** What an earlier run has left open, the oldest first; this one is to follow it. */
    async recall(): Promise<Trade[]> {
      const all = await kept.list();
      const earlier = all.filter(({ tradeNo }) => !followed.has(tradeNo));
      for (const { tradeNo, at } of earlier) {
        followed.add(tradeNo);
        if (Date.now() - at > LONGEST_OPEN) void kept.forget(tradeNo);
      }
      return earlier.sort((one, other) => one.at - other.at);
    },
  };
}
