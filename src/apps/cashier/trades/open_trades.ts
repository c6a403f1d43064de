import { presentRetailer } from '#shell/present_launch.ts';
import { type StoreContext, storeContext } from '#store/context.ts';
import { journal } from '#store/journal.ts';
import type { Steps } from '#store/requests.ts';
import type { KeptTrade } from './payments';

type Store = StoreContext['life'];
/**
 * Each cashier app has a store of its own, and follows what the others have begun as well. This is the one of them that
 * tells what has become of a trade.
 */
const tellers = new Map<string, Store>();
/** The trades that a store follows, or has followed. */
const followed = new WeakMap<Store, Set<string>>();
/** Nobody can pay a trade of yesterday: whatever the platform says of it then is its last word. */
export const LONGEST_OPEN = 24 * 3600 * 1000;

export interface OpenTrades<Trade> {
  /** To be awaited before the buyer can pay. A full phone prevents no payment. */
  keep: (trade: Trade) => Promise<void>;
  /** What is known of it by now; nothing once it is decided. */
  read: (trade: KeptTrade) => Promise<Trade | undefined>;
  /** Whether this store still follows it. Otherwise its user has signed in again, and the newer store does. */
  isFollowed: (trade: KeptTrade) => boolean;
  /** Whether the user hears of it from this store. */
  isTold: (trade: KeptTrade) => boolean;
  /** He looks at it here. */
  claim: (payment: string) => void;
  /** Whether somebody of the retailer is signed in whose trades they are. */
  isPresent: () => boolean;
  /** The platform has decided, and the user knows. */
  end: (trade: Pick<KeptTrade, 'payment'>) => Promise<void>;
  /** What an earlier run, sign-in or another cashier app has left open, the oldest first; this store is to follow it. */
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
  const own = followed.get(store) ?? new Set();
  followed.set(store, own);
  const isTold = ({ payment }: KeptTrade) => tellers.get(payment) === store;
  function follow({ payment }: KeptTrade) {
    own.add(payment);
    if (tellers.get(payment)?.isOver !== false) tellers.set(payment, store);
  }
  return {
    isFollowed: (trade) => isTold(trade) || !store.isOver,
    isTold,
    claim(payment) {
      if (!store.isOver) tellers.set(payment, store);
    },
    isPresent: () => presentRetailer() === retailer,

    async keep(trade) {
      // A colleague may have signed in before there was an answer: then his store tells of it.
      follow(trade);
      await kept.hold(trade.payment, trade);
    },

    read: ({ payment }) => kept.find(payment),

    end: ({ payment }) => kept.forget(payment),

    async recall() {
      const all = (await kept.list()).map((trade) => withName(trade, kind));
      const earlier = all.filter(({ payment }) => !own.has(payment));
      earlier.forEach(follow);
      return earlier.sort((one, other) => one.at - other.at);
    },
  };
}
