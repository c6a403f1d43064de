import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ErrorIndicator } from '../../../../components/ErrorIndicator';
import { Glyph } from '../../../../components/Glyph';
import { LoadingView } from '../../../../components/LoadingView';
import { NavBarButton } from '../../../../components/NavBarButton';
import { PillTabs } from '../../../../components/PillTabs';
import { ShopSelect } from '../../../../components/ShopSelect';
import { ScopeAction, scope } from '../../../../own_shops/scope';
import { styles } from '../../../../shell/common/styles';
import { useLaunch } from '../../../../shell/mini_app';
import { useRouter, useSceneBar } from '../../../../shell/router/hooks';
import { useLoaded } from '../../../../store/hooks';
import { OPEN } from '../store/memorandum';
import { memorandumCreateScene } from './MemorandumCreateScreen';
import { ProcessedMemorandumList, UnprocessedMemorandumList } from './MemorandumList';

export function MemorandumHomeScreen() {
  const { params } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  const [tab, setTab] = useState(OPEN);
  const { shops, currentShop, currentShopId, loaded, error, reload } = useLoaded(
    { scope },
    ScopeAction.loadShops(params.shop),
  );
  const hasShop = loaded && currentShopId != null;
  useSceneBar({
    right: hasShop ? (
      <NavBarButton
        accessibilityLabel="新建备忘项"
        onPress={() => router.open(memorandumCreateScene, { shopId: currentShopId })}
      >
        <Glyph name="plus" size={25} />
      </NavBarButton>
    ) : null,
  });

  if (error) {
    return <ErrorIndicator message={error} onRetry={reload} style={styles.fill} />;
  }
  if (!hasShop) return <LoadingView />;
  const choose = (shop: typeof currentShop) => dispatch(ScopeAction.setCurrentShop(shop!));
  const List = tab === OPEN ? UnprocessedMemorandumList : ProcessedMemorandumList;
  return (
    <View style={[styles.navBodyStyle, styles.safeAreaInsetBottom]}>
      <ShopSelect shops={shops} shop={currentShop} onShopItemTap={choose} onQuickToggle={choose} />
      <PillTabs tabs={['未处理', '已处理']} selected={tab} onSelect={setTab} fontSize={14} />
      <List key={`${currentShopId} ${tab}`} shopId={currentShopId} />
    </View>
  );
}
