import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { ShopCart } from '../product_records';
import { changeCart } from '../store/cart';
import { SelectBox } from './SelectBox';

interface ShopCartHeadProps {
  shopCart: ShopCart;
  /** While editing, goods are selected for removal, even those that can't be ordered. */
  isEditing: boolean;
}

/** The name of a distributor above the lines of its goods. The check box selects all of them. */
export function ShopCartHead({ shopCart, isEditing }: ShopCartHeadProps) {
  const dispatch = useDispatch();
  const { partner_code: partnerCode, partner_name, selected, forbidden } = shopCart;
  return (
    <View style={local.head}>
      <SelectBox
        selected={selected}
        forbidden={forbidden && !isEditing}
        onChange={(next) => dispatch(changeCart({ partnerCode, selected: next }))}
      />
      <SvgIcon.Store size={18} />
      <Text numberOfLines={1} style={local.name}>
        {partner_name}
      </Text>
    </View>
  );
}

const local = StyleSheet.create({
  head: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    height: 48,
    marginTop: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  name: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
});
