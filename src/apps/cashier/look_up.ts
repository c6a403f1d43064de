import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import { ShownContext } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, none } from '#store/actions.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { slice } from '#store/slices.ts';
import { type CashierShop, ShopAction, shops } from './current_shop';

const LookUpAction = actionGroup({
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

/** Under this name the phone remembers the shop that the user collects for. */
const COLLECTS_FOR = 'collecting-shop';

/**
 * For where money is collected. Who comes from a history with another shop may only have looked something up, and each
 * run of the program and each cashier app begins with the first shop: he is asked before he collects for another one.
 */
export function useCollectingShop() {
  const { before } = useSlice({ lookUp });
  const { currentShop, shops: all } = useSlice(shops);
  const dispatch = useDispatch();
  const isShown = useContext(ShownContext);
  const { recall, remember } = useRememberedChoices();
  const [isRecalled, setRecalled] = useState(false);
  const recallShop = useEffectEvent(async () => {
    const last = await recall(COLLECTS_FOR, '', ...all.map(({ id }) => String(id)));
    const shop = all.find(({ id }) => isSameId(id, last));
    if (shop) dispatch(LookUpAction.lookUp(shop));
    setRecalled(true);
  });
  const hasShops = all.length > 0;
  useEffect(() => {
    if (hasShops) void recallShop();
  }, [hasShops]);

  const isAsking = useRef(false);
  useEffect(() => {
    if (!isRecalled || !isShown || !currentShop || !all.length || isAsking.current) return;
    const isOffered = all.some(({ id }) => isSameId(id, before?.id));
    if (!before || !isOffered || isSameId(before.id, currentShop.id)) {
      if (before) dispatch(LookUpAction.endLookUp());
      remember(COLLECTS_FOR, String(currentShop.id));
      return;
    }
    isAsking.current = true;
    void Notification.confirm({
      message: `收款门店已从${before.name}换成${currentShop.name}`,
      okText: '为新门店收款',
      cancelText: '换回原门店',
    }).then((stays) => {
      isAsking.current = false;
      dispatch(stays ? LookUpAction.endLookUp() : ShopAction.setCurrentShop(before));
    });
  }, [isRecalled, isShown, before, currentShop, all, remember]);
}
