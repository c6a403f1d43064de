/*
 * Lists the shops of the store and makes the chosen one the current shop. The choice goes to the
 * store as an action, so there is no callback for the opener, and the mark in the list follows the
 * store too.
 */
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { ShopAction, shops } from './current_shop';
import { SelectPage } from './SelectPage';

interface ShopSelectScreenProps {
  /** `required`: only shops that have a code. */
  params?: { required?: boolean };
  /** Of the current shop's name. */
  color?: string;
}

export function ShopSelectScreen({ params, color = Theme.DEPUTY_COLOR }: ShopSelectScreenProps) {
  const { shops: all, currentShop } = useSlice(shops);
  const dispatch = useDispatch();
  // `required` leaves out shops with an empty code as well as those with none. The code stands in
  // as the key of a shop whose `id` is null or undefined.
  return (
    <SelectPage
      title="选择门店"
      rows={params?.required ? all.filter(({ code }) => code) : all}
      keyOf={({ id, code }) => String(id ?? code)}
      isCurrent={({ code }) => code === currentShop?.code}
      onSelect={(shop) => dispatch(ShopAction.setCurrentShop(shop))}
      color={color}
      draw={({ name }, isCurrent) => (
        <Text style={[local.name, isCurrent && { color }]}>{name}</Text>
      )}
    />
  );
}

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: ShopSelectScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  name: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
