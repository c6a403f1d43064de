import { useContext, useEffect } from 'react';
import { useDispatch } from 'react-redux';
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

/** For where money is collected: who comes from a history with another shop may only have looked something up. */
export function useCollectingShop() {
  const { before } = useSlice({ lookUp });
  const { currentShop, shops: all } = useSlice(shops);
  const dispatch = useDispatch();
  const isShown = useContext(ShownContext);
  useEffect(() => {
    if (!isShown || !before || !currentShop || !all.length) return;
    dispatch(LookUpAction.endLookUp());
    const isOffered = all.some(({ id }) => isSameId(id, before.id));
    if (!isOffered || isSameId(before.id, currentShop.id)) return;
    void Notification.confirm({
      message: `收款门店已从${before.name}换成${currentShop.name}`,
      okText: '为新门店收款',
      cancelText: '换回原门店',
    }).then((stays) => {
      if (!stays) dispatch(ShopAction.setCurrentShop(before));
    });
  }, [isShown, before, currentShop, all]);
}
