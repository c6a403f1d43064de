/*
 * Joins two tabs for the current shop: today's reservations, and the pools on a chosen day. The
 * shop comes from useDesk, which reads the same scopes that this screen loads, so the tabs appear
 * once a shop is known. TodayTab stays mounted when hidden, while DaysTab is removed, which is why
 * its chosen day is kept here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { useToday } from '#shell/router/use_today.ts';
import { useLoaded } from '#store/hooks.ts';
import { scopes } from '../store/swim_desk';
import { DaysTab } from './DaysTab';
import { DeskButtons } from './DeskButtons';
import { TodayTab } from './TodayTab';
import { useDesk } from './use_desk';

/** Today's reservations of a shop, and its pools on any day. */
export function SwimHomeScreen() {
  const shops = useLoaded(scopes, {});
  const { shop, isManager, title } = useDesk();
  const [tab, setTab] = useState(0);
  const today = useToday();
  // Undefined until the user picks a day. Until then DaysTab gets today, and it moves on to the
  // new day when today changes.
  const [date, setDate] = useState<string>();
  useSceneBar({ title, right: isManager ? <DeskButtons /> : null });
  return (
    <View style={[styles.fullScreen, styles.safeAreaInsetBottom]}>
      <PillTabs tabs={['当日预约', '近期预约']} selected={tab} onSelect={setTab} />
      <LoadedView store={shops} isEmpty={!shop} empty="暂无泳池信息">
        {shop && (
          <>
            {/* The key makes the tab start afresh for another shop or day. */}
            <TodayTab key={`${shop.id} ${today}`} shop={shop} isOpen={tab === 0} />
            {tab === 1 && <DaysTab shop={shop} date={date ?? today} onChange={setDate} />}
          </>
        )}
      </LoadedView>
    </View>
  );
}
