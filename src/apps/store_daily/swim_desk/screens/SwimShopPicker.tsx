import { useDispatch } from 'react-redux';
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { ScopeAction } from '../store/swim_desk';
import { useDesk } from './use_desk';

/** Chooses the shop at whose desk the user stands. Those without pools have none. */
export function SwimShopPicker() {
  const dispatch = useDispatch();
  const { shops, shop } = useDesk();
  return (
    <PickerScreen
      title="选择门店"
      choices={shops}
      textOf={({ nickname }) => nickname}
      isCurrent={({ code }) => code === shop?.code}
      isDead={({ has_pools }) => !has_pools && '无泳池'}
      onChoose={(chosen) => dispatch(ScopeAction.setCurrentShop(chosen))}
    />
  );
}

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: SwimShopPicker,
  ...fromBelow,
});
