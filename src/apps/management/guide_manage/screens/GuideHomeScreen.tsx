import { useContext, useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { ScopeAction, scope } from '#features/own_shops/scope.ts';
import { useInterruptedShop } from '#features/own_shops/use_interrupted_shop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { ShownContext, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { guides, settleGuides } from '../store/guides';
import { GuideCard } from './GuideCard';
import { guideCreateScene, interruptedShop } from './GuideCreateScreen';
import { guideHelpScene } from './GuideHelpPage';

/** The guides of one shop. */
export function GuideHomeScreen() {
  const { params } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  const own = useLoaded(scope, { shop: params.shop });
  useInterruptedShop(own, interruptedShop);
  const { shops, currentShop } = own;
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(guideHelpScene)}>
        <Glyph name="help-circle" size={20} />
      </NavBarButton>
    ),
  });
  const shopId = currentShop?.id;
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={own}>
        <ShopSelect
          shops={shops}
          shop={currentShop}
          isQuickToggleShow
          onShopItemTap={(shop) => dispatch(ScopeAction.setCurrentShop(shop))}
          renderButton={() => (
            <Press
              accessibilityLabel="新增导购"
              hitSlop={8}
              onPress={() => router.open(guideCreateScene, { shop: currentShop! })}
            >
              <Glyph name="ios-add-circle-outline" size={30} color={Theme.WHITE} />
            </Press>
          )}
        />
        <GuideList shopId={shopId!} />
      </LoadedView>
    </View>
  );
}

function GuideList({ shopId }: { shopId: Id }) {
  const store = useLoaded(guides, { shopId });
  // Not while a form lies over it, whose outcome nobody has read yet.
  const isSeen = useContext(ShownContext) && store.loaded && !store.refreshing && !store.error;
  useEffect(() => {
    if (isSeen) settleGuides();
  }, [isSeen]);
  return <SimplePagedList store={store} itemView={GuideCard} empty="暂无导购" />;
}
