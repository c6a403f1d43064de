/*
 * Shows the appraisals of one shop in two tabs, pending and replied, and opens their statistics
 * from the bar. The shop is settled at launch and can't be changed here. Its id goes to the list
 * and to the statistics scene alike.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { NO_SHOPS } from '#features/own_shops/own_shops.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { shopTitle } from '../shop_title';
import { statisticsScene } from './AppraiseStatisticsScreen';
import { PendingAppraiseList, RepliedAppraiseList } from './appraise_lists';

export function AppraiseHomeScreen() {
  const { params, staff } = useLaunch();
  const router = useRouter();
  const [tab, setTab] = useState(0);
  // A shop in the launch parameters comes before the staff member's own. For example, parameters
  // with shop 101 show shop 101, whatever shop the staff member belongs to.
  const shopId = params.shop?.id ?? staff.shop.id;
  useSceneBar({
    title: shopTitle('订单评价', params),
    right: shopId ? (
      <NavBarButton
        accessibilityLabel="评价统计"
        onPress={() => router.open(statisticsScene, { shopId })}
      >
        <Glyph name="poll" size={24} />
      </NavBarButton>
    ) : null,
  });
  // Must stay below the hooks, since returning before them would change their order between
  // renders. Past this point the lists can count on having a shop id.
  if (!shopId) {
    return <ErrorIndicator message={NO_SHOPS} showReloadButton={false} style={styles.fill} />;
  }
  // Index 0 is the pending list, so the order of the tab labels below must match.
  const List = tab === 0 ? PendingAppraiseList : RepliedAppraiseList;
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs tabs={['待回复', '已回复']} selected={tab} onSelect={setTab} />
      <List shopId={shopId} />
    </View>
  );
}
