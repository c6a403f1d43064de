/*
 * Lists the user's shops in a picker, and stores the chosen one as the current shop in the shared
 * `shops` slice. Components that read the slice, such as `ShopHeader`, then show the new shop
 * without a result being passed back.
 */
import { useDispatch } from 'react-redux';
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { ShopAction, shops } from './current_shop';

interface ShopSelectScreenProps {
  /** With `required` only shops with a code are listed. */
  params?: { required?: boolean };
  /** Colour that marks the current shop. */
  color?: string;
}

function ShopSelectScreen({ params, color }: ShopSelectScreenProps) {
  const { shops: all, currentShop } = useSlice(shops);
  const dispatch = useDispatch();
  // The filter tests for a truthy `code`, so an empty one counts as missing.
  return (
    <PickerScreen
      title="选择门店"
      choices={params?.required ? all.filter(({ code }) => code) : all}
      textOf={({ name }) => name}
      isCurrent={({ code }) => code === currentShop?.code}
      onChoose={(shop) => dispatch(ShopAction.setCurrentShop(shop))}
      color={color}
    />
  );
}

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: ShopSelectScreen,
  ...fromBelow,
});
