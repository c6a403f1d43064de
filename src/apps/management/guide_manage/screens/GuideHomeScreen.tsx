/*
 * Shows the guides of the current shop below a bar for switching shops and adding a guide. The
 * scope store supplies the shops and the current one; choosing another dispatches it there, and
 * the new id then makes the list load its guides. Loading and failure of the shops are left to
 * `LoadedView`, while having no shops at all gets a view of its own.
 */
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { NO_SHOPS } from '#features/own_shops/own_shops.ts';
import { ScopeAction, scope } from '#features/own_shops/scope.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { guides, guideTypes } from '../store/guides';
import { GuideCard } from './GuideCard';
import { guideCreateScene } from './GuideCreateScreen';
import { guideHelpScene } from './GuideHelpPage';

/** The guides of one shop. */
export function GuideHomeScreen() {
  const { params } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  // The shop from the launch link is passed on as it came; it may be missing or malformed.
  const ownShops = useLoaded(scope, { shop: params.shop });
  const { shops, currentShop } = ownShops;
  // The guides' forms show the names of the skills.
  useLoaded(guideTypes, {});
  // This hook and those above must stay before the early return, since React needs the same hooks
  // in the same order on each render.
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(guideHelpScene)}>
        <Glyph name="help-circle" size={20} />
      </NavBarButton>
    ),
  });
  // Having no shops arrives as an error, so it must be caught before `LoadedView` would treat it
  // as a failed load.
  if (ownShops.error === NO_SHOPS) {
    return (
      <View style={styles.fullScreen}>
        {/* Despite its name, `isQuickToggleShow` hides the arrows to the next shop. */}
        <ShopSelect shops={[]} isQuickToggleShow />
        <LoadEmptyView message="暂无导购" />
      </View>
    );
  }
  // The button for a new guide relies on a current shop, because the form takes its shop id and
  // name from it.
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={ownShops}>
        <ShopSelect
          shops={shops}
          shop={currentShop}
          isQuickToggleShow
          onShopItemTap={(shop) => dispatch(ScopeAction.setCurrentShop(shop))}
          renderButton={() => (
            <Touchable
              accessibilityLabel="新增导购"
              hitSlop={8}
              onPress={() => router.open(guideCreateScene, { shop: currentShop! })}
            >
              <Glyph name="plus-circle-outline" size={30} color={Theme.WHITE} />
            </Touchable>
          )}
        />
        {currentShop && <GuideList shopId={currentShop.id} />}
      </LoadedView>
    </View>
  );
}

/**
 * A component of its own, so that its hook runs only when there is a current shop; a hook can't be
 * called conditionally inside the screen.
 */
const GuideList = ({ shopId }: { shopId: Id }) => (
  <SimplePagedList store={useLoaded(guides, { shopId })} itemView={GuideCard} empty="暂无导购" />
);
