/*
 * Shows a shop's guides as radio-style cards in a list that loads page by page, and reports the
 * tapped one to the parent. The component keeps no choice of its own: `guide` comes in as a prop,
 * decides which card is checked, and changes only when the parent reacts to `onGuiderItemTap`. The
 * records come from the `guides` store, queried by the id of the shop.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { guides } from '../store/guides';
import { isSameGuide, type PlusLogoGuide, type Referrer } from '../store/records';
import { Blank } from './Blank';

interface ReferrerGuideListProps {
  /**
   * Needs an `id`, which the query for the list uses. Its `nickname` heads each card, or its
   * `name` if the nickname is missing or empty.
   */
  shop: Shop;
  /** The chosen guide. */
  guide?: Referrer | null;
  /**
   * Not called for the guide who is already chosen, because that card is disabled. A choice can be
   * replaced here but not cleared.
   */
  onGuiderItemTap: (guide: PlusLogoGuide) => void;
}

/** Lists the guides of a shop, to choose the referrer. */
export function ReferrerGuideList({ shop, guide, onGuiderItemTap }: ReferrerGuideListProps) {
  // `guide` has to stay among the dependencies, or the cards would go on showing the previous
  // choice.
  const drawGuide = useCallback(
    ({ item }: { item: PlusLogoGuide }) => {
      // `guide` may have been found by phone and then carries no `id`, so comparing `item.id`
      // directly would miss it. With no guide chosen this is false for every card.
      const isChosen = isSameGuide(item, guide);
      return (
        <Touchable
          accessibilityRole="radio"
          accessibilityState={{ checked: isChosen }}
          disabled={isChosen}
          onPress={() => onGuiderItemTap(item)}
          style={local.card}
        >
          <View style={local.texts}>
            <Text style={local.shop}>{shop.nickname || shop.name}</Text>
            <View style={local.name}>
              <Text style={local.text}>导购姓名：{item.name}</Text>
              {item.is_plus && <Text style={local.plus}>PLUS</Text>}
            </View>
            <Text style={local.text}>导购手机号：{item.phone}</Text>
          </View>
          <Checkbox touchable={false} value={isChosen} checkedColor={Theme.DEPUTY_COLOR} />
        </Touchable>
      );
    },
    [guide, shop, onGuiderItemTap],
  );
  return (
    <SimplePagedList
      store={useLoaded(guides, { shopId: shop.id! })}
      empty={<Blank text="暂无导购" color="#517EFF" />}
      itemView={drawGuide}
    />
  );
}

/**
 * `texts` takes the width that is left, which keeps the checkbox at the end of the card.
 */
const local = StyleSheet.create({
  card: {
    ...styles.layoutRowStartCenter,
    gap: 12,
    marginTop: 12,
    marginHorizontal: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1, gap: 4 },
  shop: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: Theme.TEXT_COLOR },
  name: { ...styles.layoutRowStartCenter, gap: 8 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  plus: {
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: '#27C5DA',
    fontSize: 11,
    lineHeight: 15,
    color: '#27C5DA',
  },
});
