/*
 * Shows the memos of one shop in two tabs, with a button in the bar to write a new one. The shared
 * scope supplies the shops and the current one, starting from the shop in the launch parameters if
 * there is one. A choice in the picker is dispatched to that scope, and the new shop's id then
 * reaches both the list and the creation form.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { ScopeAction, scope } from '#features/own_shops/scope.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { UNPROCESSED } from '../store/memorandum';
import { memorandumCreateScene } from './MemorandumCreateScreen';
import { ProcessedMemorandumList, UnprocessedMemorandumList } from './memorandum_lists';

export function MemorandumHomeScreen() {
  const { params } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  // Holds a tab index that is also compared with UNPROCESSED, which is 0. The labels given to
  // PillTabs must therefore stay in the order of the store's constants.
  const [tab, setTab] = useState(UNPROCESSED);
  const ownShops = useLoaded(scope, { shop: params.shop });
  const { shops, currentShop } = ownShops;
  // Undefined while there is no current shop. The bar then has no creation button, so the form
  // can't be opened without a shop.
  const shopId = currentShop?.id;
  useSceneBar({
    right:
      shopId != null ? (
        <NavBarButton
          accessibilityLabel="新建备忘项"
          onPress={() => router.open(memorandumCreateScene, { shopId })}
        >
          <Glyph name="plus" size={25} />
        </NavBarButton>
      ) : null,
  });

  const choose = (shop: (typeof shops)[number]) => dispatch(ScopeAction.setCurrentShop(shop));
  const List = tab === UNPROCESSED ? UnprocessedMemorandumList : ProcessedMemorandumList;
  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={ownShops}>
        <ShopSelect
          shops={shops}
          shop={currentShop}
          onShopItemTap={choose}
          onQuickToggle={choose}
        />
        <PillTabs tabs={['未处理', '已处理']} selected={tab} onSelect={setTab} fontSize={14} />
        <List shopId={shopId!} />
      </LoadedView>
    </View>
  );
}
