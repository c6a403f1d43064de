/*
 * A reduced desk for one shop, with brief reservation cards in the first tab and brief pool cards
 * in the second. As on the home screen, the scopes are loaded here and useDesk picks the shop from
 * them. The first tab stays mounted and is told whether it is open, whereas the second is mounted
 * only while it is selected, so its chosen day starts at today each time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { useToday } from '#shell/router/use_today.ts';
import { BackHandler } from '#shell/services/device.ts';
import { useLoaded } from '#store/hooks.ts';
import type { SwimShop } from '../store/records';
import { pools, scopes } from '../store/swim_desk';
import { DayBar } from './DayBar';
import { DeskButtons } from './DeskButtons';
import { getLabelColor } from './marks';
import { PoolCard } from './PoolCard';
import { TodayTab } from './TodayTab';
import { useDesk } from './use_desk';

/** A simpler version of the home screen. No button leads here: the host opens the scene by its key. */
export function SwimRecentScreen() {
  const ownShops = useLoaded(scopes, {});
  const { shop, title } = useDesk();
  const [tab, setTab] = useState(0);
  // The back button leaves the app through exitApp instead of going back a scene, since the host
  // opens this scene directly.
  useSceneBar({
    title,
    left: <BackButton onPress={() => BackHandler.exitApp()} />,
    right: <DeskButtons />,
  });
  return (
    <View style={[styles.fullScreen, styles.safeAreaInsetBottom]}>
      <PillTabs tabs={['当日预约', '近期预约']} selected={tab} onSelect={setTab} />
      <LoadedView store={ownShops} isEmpty={!shop} empty="暂无泳池信息">
        {shop && (
          <>
            <TodayTab key={shop.id} isBrief shop={shop} isOpen={tab === 0} />
            {tab === 1 && <AllPools shop={shop} />}
          </>
        )}
      </LoadedView>
    </View>
  );
}

/** All pools of the shop, whatever the chosen day. Choosing a day only reloads them. */
function AllPools({ shop }: { shop: SwimShop }) {
  const today = useToday();
  // Only the day bar reads this date. The request for the pools takes the shop alone.
  const [date, setDate] = useState(today);
  // The parameters don't change with the day, so a new day would not by itself cause a load.
  const allPools = useLoaded(pools, { shopId: shop.id });
  // For that reason the reload is called explicitly, and it also runs when the user picks the same
  // day again.
  const choose = (day: string) => {
    setDate(day);
    allPools.reload();
  };
  // The cards get no onOpen, which gives them the brief look, and the booked count comes from the
  // pool's own reserved field. The colour follows the place in the list.
  return (
    <View style={styles.fill}>
      <DayBar date={date} onChange={choose} placeholder="请选择日期" />
      <ScrollView refreshControl={pullToRefresh(allPools)} style={styles.fill}>
        <LoadedView store={allPools}>
          {(list) =>
            list.map((pool, index) => (
              <PoolCard
                key={pool.id}
                pool={pool}
                booked={pool.reserved}
                color={getLabelColor(index)}
              />
            ))
          }
        </LoadedView>
      </ScrollView>
    </View>
  );
}
