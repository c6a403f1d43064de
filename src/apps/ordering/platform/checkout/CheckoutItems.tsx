/*
 * Shows the distributor and the lines of an order draft in a card, and dispatches changed
 * quantities to the checkout store. Only the expanded state lives here; the lines themselves come
 * from the draft.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { OrderDraft } from '../order_records';
import { changeQuantity } from '../store/checkout';
import { CheckoutItemRow } from './CheckoutItemRow';

/**
 * The button to expand appears only above this count: three lines show two and the button, while
 * two lines show both without it.
 */
const COLLAPSED_COUNT = 2;

/** The lines of the order. Only the first two are shown until the user expands the list. */
export function CheckoutItems({ draft: { items, partner_name } }: { draft: OrderDraft }) {
  // The ids sent with a change come from all `items`, not from `shown`. Otherwise a change in the
  // collapsed list would leave the hidden lines out of the new calculation.
  const dispatch = useDispatch();
  const [showsAll, setShowsAll] = useState(false);
  const shown = showsAll ? items : items.slice(0, COLLAPSED_COUNT);
  // When a quantity changes, the whole order is calculated again from these lines.
  const cartItemIds = items.map(({ id }) => id).join();
  return (
    <View style={local.card}>
      <View style={local.head}>
        <SvgIcon.Store size={18} />
        <Text numberOfLines={1} style={local.partner}>
          {partner_name}
        </Text>
      </View>
      {shown.map((item, index) => (
        <CheckoutItemRow
          key={item.id}
          item={item}
          border={index < shown.length - 1}
          onQuantityChange={(quantity) =>
            dispatch(changeQuantity({ cartItemIds, id: item.id, quantity }))
          }
        />
      ))}
      {items.length > COLLAPSED_COUNT && (
        <Button
          link
          size="small"
          type="primary"
          text={`点击${showsAll ? '收起' : '展开'}所有商品`}
          onPress={() => setShowsAll(!showsAll)}
        />
      )}
    </View>
  );
}

/**
 * Hiding the overflow clips the rows to the card's rounded corners.
 */
const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.CELL_GROUP_INSET_PADDING,
    borderRadius: Theme.CELL_GROUP_INSET_BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  head: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_XS,
    paddingTop: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_MD,
  },
  partner: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
});
