import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { type Id, isSameId } from '#store/answer.ts';
import type { StateOf } from '#store/loads.ts';
import { ScopeAction, type scope } from './scope';

/**
 * Opens a screen at the shop for which something was being typed when the phone ended the program, which `find` tells.
 * At the first shop it would seem lost, and be typed anew for the wrong one.
 */
export function useInterruptedShop(
  { loaded, shops }: StateOf<typeof scope>,
  find: (shopIds: Id[]) => Promise<Id | undefined>,
) {
  const dispatch = useDispatch();
  const goOn = useEffectEvent(async () => {
    const id = await find(shops.map((shop) => shop.id));
    const shop = shops.find((one) => isSameId(one.id, id));
    if (shop) dispatch(ScopeAction.setCurrentShop(shop));
  });
  useEffect(() => {
    if (loaded) void goOn();
  }, [loaded]);
}
