/*
 * Lets the user pick a shop from those of the desk. The choice is dispatched to the store, where
 * useDesk reads it, so screens that use that hook follow along.
 */
import { useDispatch } from 'react-redux';
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import type { SwimShop } from '../store/records';
import { ScopeAction, sessions } from '../store/swim_desk';
import { useDesk } from './use_desk';

/** Chooses the shop that the desk shows. Choosing the current shop again reloads its sessions. */
export function SwimShopPicker() {
  const dispatch = useDispatch();
  const { shops, shop } = useDesk();
  // Shops are matched by code. The same test marks the current row and decides below whether a
  // choice reloads the sessions or switches the shop; with no current shop, choosing one switches
  // to it.
  const isCurrent = ({ code }: SwimShop) => code === shop?.code;
  return (
    <PickerScreen
      title="选择门店"
      choices={shops}
      textOf={({ nickname }) => nickname}
      isCurrent={isCurrent}
      disabledReason={({ has_pools }) => !has_pools && '无泳池'}
      onChoose={(chosen) =>
        dispatch(
          isCurrent(chosen)
            ? sessions.load({ shopId: chosen.id })
            : ScopeAction.setCurrentShop(chosen),
        )
      }
    />
  );
}

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: SwimShopPicker,
  ...fromBelow,
});
