import { noop } from '#shell/common/noop.ts';
import { presentOwner } from '#shell/owner.ts';
import { type StoreContext, storeContext } from '#store/context.ts';
import { journal } from '#store/journal.ts';
import type { Steps } from '#store/requests.ts';

/** A trade that the buyer may still pay. */
export interface OpenTrade {
  tradeNo: string;
  at: number;
}

/** Which store follows a trade, or has followed it, in this run of the program. */
const followers = new Map<string, StoreContext['life']>();
/** Nobody can pay a trade of yesterday. One that the platform says nothing of is asked after once more. */
const LONGEST_OPEN = 24 * 3600 * 1000;

export interface OpenTrades<Trade> {
  /** To be awaited before the buyer can pay. A full phone prevents no payment. */
  begin: (trade: Trade) => Promise<void>;
  /** Whether this store still follows it. Otherwise its user has signed in again, and the newer store does. */
  isFollowed: (trade: Pick<OpenTrade, 'tradeNo'>) => boolean;
  /** Whether the user is signed in whose trades they are. */
  isPresent: () => boolean;
  /** The platform has decided, and the user knows. */
  end: (trade: Pick<OpenTrade, 'tradeNo'>) => Promise<void>;
  /** What an earlier run or sign-in has left open, the oldest first; this store is to follow it. */
  recall: () => Promise<Trade[]>;
}

/** The open trades of the signed-in user. Hosts end the program when they like, so they outlive it. */
export function* openTrades<Trade extends OpenTrade>(name: string): Steps<OpenTrades<Trade>> {
  const owner = presentOwner();
  const kept = journal<Trade>(`open-trade/${name}`, owner);
  const store = yield* storeContext('life');
  const isFollowed = ({ tradeNo }: Pick<OpenTrade, 'tradeNo'>) => followers.get(tradeNo) === store;
  return {
    isFollowed,
    isPresent: () => presentOwner() === owner,

    async begin(trade) {
      followers.set(trade.tradeNo, store);
      await kept.remember(trade.tradeNo, trade).catch(noop);
    },

    end: ({ tradeNo }) => kept.forget(tradeNo),

    async recall() {
      const all = await kept.list();
      const earlier = all.filter(({ tradeNo }) => followers.get(tradeNo)?.isOver !== false);
      for (const { tradeNo, at } of earlier) {
        followers.set(tradeNo, store);
        if (Date.now() - at > LONGEST_OPEN) void kept.forget(tradeNo);
      }
      return earlier.sort((one, other) => one.at - other.at);
    },
  };
}
