import { useState } from 'react';
import { View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useToday } from '#shell/router/use_today.ts';
import { useLoaded } from '#store/hooks.ts';
import { scopes } from '../store/swim_desk';
import { DaysTab } from './DaysTab';
import { settingPoolScene } from './SwimPoolSettingsScreen';
import { shopSelectScene } from './SwimShopPicker';
import { TodayTab } from './TodayTab';
import { useDesk } from './use_desk';

/** The desk of a shop with baby pools: who comes today, and how full the next days are. */
export function SwimHomeScreen() {
  const router = useRouter();
  const desk = useLoaded(scopes, {});
  const { shop, isManager } = useDesk();
  const [tab, setTab] = useState(0);
  const today = useToday();
  const [date, setDate] = useState<string>();
  useSceneBar({
    title: shop?.nickname ? `游泳馆预约-${shop.nickname}` : '游泳馆预约',
    right: isManager ? (
      <View style={styles.layoutRow}>
        <NavBarButton accessibilityLabel="选择门店" onPress={() => router.open(shopSelectScene)}>
          <Glyph name="storefront-outline" size={24} />
        </NavBarButton>
        <NavBarButton accessibilityLabel="设置" onPress={() => router.open(settingPoolScene)}>
          <Glyph name="cog" size={24} />
        </NavBarButton>
      </View>
    ) : null,
  });
  return (
    <View style={[styles.fullScreen, styles.safeAreaInsetBottom]}>
      <PillTabs tabs={['当日预约', '近期预约']} selected={tab} onSelect={setTab} />
      <LoadedView store={desk} isEmpty={!shop} empty="暂无泳池信息">
        {shop &&
          (tab === 0 ? (
            <TodayTab key={`${shop.id} ${today}`} shop={shop} />
          ) : (
            <DaysTab shop={shop} date={date ?? today} onChange={setDate} />
          ))}
      </LoadedView>
    </View>
  );
}
