import { useContext, useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { useSteady } from '#shell/common/use_steady.ts';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import { RouterContext, ShownContext } from '#shell/router/hooks.tsx';
import { formatToday, useToday } from '#shell/router/use_today.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, none } from '#store/actions.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import type { StateOf } from '#store/loads.ts';
import { slice } from '#store/slices.ts';
import { type CashierShop, ShopAction, shops } from './current_shop';

export const LookUpAction = actionGroup({
  lookUp: (shop: CashierShop) => ({ shop }),
  endLookUp: none,
});

interface LookUp {
  /** The shop that was collected for when a history was opened. */
  before: CashierShop | null;
}

export const lookUp = slice(LookUpAction, { before: null } as LookUp, {
  LOOK_UP: ({ before }, { shop }) => ({ before: before ?? shop }),
  END_LOOK_UP: () => ({ before: null }),
});

/** For a history: the shop that is chosen there is also the one that is collected for. */
export function useLookUp() {
  const { currentShop } = useSlice(shops);
  const dispatch = useDispatch();
  useEffect(() => {
    if (currentShop) dispatch(LookUpAction.lookUp(currentShop));
  }, [currentShop]);
}

/** Under these names the phone remembers the shop that the user collects for, and the day when he last did. */
const COLLECTS_FOR = 'collecting-shop';
const COLLECTED_ON = 'collecting-day';

const labelOf = ({ name, code }: CashierShop) => name || code;

interface State {
  lookUp: LookUp;
  shops: Pick<StateOf<typeof shops>, 'currentShop' | 'shops'>;
}

/** The shop that the user may mean instead of the present one. */
function otherShop({ lookUp: { before }, shops: { currentShop, shops: all } }: State) {
  const isOffered = all.some(({ id }) => isSameId(id, before?.id));
  return isOffered && !isSameId(before?.id, currentShop?.id) ? before : null;
}

/**
 * For where money is collected. Each run of the program and each cashier app begins with the first shop: it goes on with
 * the one that the user has collected for today. On another day he may work elsewhere, and who comes from a history with
 * another shop may only have looked something up: he is asked at once, or where amounts are typed blind, only as he
 * collects, with the `choose` that this gives.
 */
export function useCollectingShop({ isTypedBlind = false } = {}): () => Promise<void> {
  const { before } = useSlice({ lookUp });
  const { currentShop, shops: all } = useSlice(shops);
  const store = useStore<State>();
  const dispatch = useDispatch();
  const isShown = useContext(ShownContext);
  const { recall, remember } = useRememberedChoices();
  const today = useToday();
  const [recalledOn, setRecalledOn] = useState('');
  const recallShop = useSteady(async (today: string) => {
    const [last, day] = await Promise.all([
      recall(COLLECTS_FOR, '', ...all.map(({ id }) => String(id))),
      recall(COLLECTED_ON, '', today),
    ]);
    const shop = all.find(({ id }) => isSameId(id, last));
    if (shop && day && !before) dispatch(ShopAction.setCurrentShop(shop));
    else if (shop) {
      // The program has run on since then.
      if (!day && isSameId(shop.id, currentShop?.id)) dispatch(ShopAction.setCurrentShop(all[0]!));
      dispatch(LookUpAction.lookUp(shop));
    }
    setRecalledOn(today);
  });
  const hasShops = all.length > 0;
  const stack = useContext(RouterContext);
  const recalling = useRef(Promise.resolve());
  useEffect(() => {
    if (!hasShops) return;
    const recall = () => {
      recalling.current = recallShop(today);
    };
    recall();
    // Another cashier app may have lain over this one, and collected for another shop.
    return stack?.onReturn(recall);
  }, [hasShops, today, stack]);

  const asking = useRef<Promise<void>>(undefined);
  const ask = async (other: CashierShop) => {
    const stays = await Notification.confirm({
      message: '现在为哪家门店收款？',
      okText: labelOf(store.getState().shops.currentShop!),
      cancelText: labelOf(other),
    });
    asking.current = undefined;
    dispatch(stays ? LookUpAction.endLookUp() : ShopAction.setCurrentShop(other));
  };
  const choose = useSteady(async () => {
    // The till may have stood there since yesterday, with nobody to look at the clock.
    if (recalledOn !== formatToday()) recalling.current = recallShop(formatToday());
    await recalling.current;
    const other = otherShop(store.getState());
    if (other) asking.current ??= ask(other);
    await asking.current;
  });
  const isDoubtful = !!otherShop({ lookUp: { before }, shops: { currentShop, shops: all } });
  useEffect(() => {
    if (recalledOn !== formatToday() || !isShown || !currentShop || !hasShops) return;
    if (asking.current) return;
    if (!isDoubtful) {
      if (before) dispatch(LookUpAction.endLookUp());
      remember(COLLECTS_FOR, String(currentShop.id));
      remember(COLLECTED_ON, formatToday());
    } else if (!isTypedBlind) void choose();
  }, [recalledOn, isShown, before, currentShop, hasShops, isDoubtful, isTypedBlind, remember]);
  return choose;
}
