import { presentRetailer } from '#shell/present_launch.ts';
import { type StoreContext, storeContext } from '#store/context.ts';
import { journal } from '#store/journal.ts';
import type { Steps } from '#store/requests.ts';
import type { KeptTrade } from './payments';

/** Which store follows a trade, or has followed it, in this run of the program. */
const followers = new Map<string, StoreContext['life']>();
/** Nobody can pay a trade of yesterday: whatever the platform says of it then is its last word. */
export const LONGEST_OPEN = 24 * 3600 * 1000;

export interface OpenTrades<Trade> {
  /** To be awaited before the buyer can pay. A full phone prevents no payment. */
  keep: (trade: Trade) => Promise<void>;
  /** What is known of it by now; nothing once it is decided. */
  read: (trade: KeptTrade) => Promise<Trade | undefined>;
  /** Whether this store still follows it. Otherwise its user has signed in again, and the newer store does. */
  isFollowed: (trade: KeptTrade) => boolean;
  /** Whether somebody of the retailer is signed in whose trades they are. */
  isPresent: () => boolean;
  /** The platform has decided, and the user knows. */
  end: (trade: KeptTrade) => Promise<void>;
  /** What an earlier run or sign-in has left open, the oldest first; this store is to follow it. */
  recall: () => Promise<Trade[]>;
}

/** Earlier versions knew it by its number, and the till's had fields of their own. */
function withName<Trade extends KeptTrade>(trade: Trade, kind: string): Trade {
  if (trade.payment) return trade;
  const { totalFee, identity } = trade as { totalFee?: number; identity?: unknown };
  const till: object = { kind, scene: 'pay', amount: totalFee, order: identity };
  return { ...till, ...trade, payment: trade.tradeNo! };
}

/** The open trades of the signed-in user's retailer. Hosts end the program when they like, so they outlive it. */
export function* openTrades<Trade extends KeptTrade>(kind: string): Steps<OpenTrades<Trade>> {
  const retailer = presentRetailer();
  const kept = journal<Trade>(`open-trade/${kind}`, retailer);
  const store = yield* storeContext('life');
  return {
    isFollowed: ({ payment }) => followers.get(payment) === store,
    isPresent: () => presentRetailer() === retailer,

    async keep(trade) {
      // A colleague may have signed in before there was an answer: then his store follows it.
      if (followers.get(trade.payment)?.isOver !== false) followers.set(trade.payment, store);
      await kept.hold(trade.payment, trade);
    },

    read: ({ payment }) => kept.find(payment),

    end: ({ payment }) => kept.forget(payment),

    async recall() {
      const all = (await kept.list()).map((trade) => withName(trade, kind));
      const earlier = all.filter(({ payment }) => followers.get(payment)?.isOver !== false);
      for (const { payment } of earlier) followers.set(payment, store);
      return earlier.sort((one, other) => one.at - other.at);
    },
  };
}
