/*
 * Puts together the district manager's home: the scope picked by `useScope` feeds the figures, the
 * contests and the request for the last sales time, and `HomeFrame` gets their reloads as one
 * list. Announcements take turns. First the reminder must be over, then `ShareTaskMask` introduces
 * the share tasks where the app has them, and only after that has been read may `LastSalesTime`
 * open its update notes. The share entry's ref and the scroll function link the workbench card to
 * the mask, which measures the entry while it is scrolled into view.
 */
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScrollView } from '#components/list/ScrollView.tsx';
import { ContestCard } from '#features/contests/ContestCard.tsx';
import { helpScene } from '#features/contests/ContestHelpScreen.tsx';
import { Role } from '#features/contests/contest_role.ts';
import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes } from '#features/data_screens/scenes.ts';
import { useScope } from '#features/data_screens/scope.ts';
import { monthTargetScene } from '#features/month_target/MonthTargetScreen.tsx';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { scopes } from '#features/shop_data/scopes.ts';
import { leaderPkTarget } from '#features/shop_data/shop_data.ts';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { DistrictSelectBar } from '#features/shop_data/widgets/select_bars.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import { Dudod } from '#shell/services/device.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import type { HomeProps } from '../dashboards/DashboardIndex';
import { HomeFrame } from '../dashboards/HomeFrame';
import { distinctFigures, useHomeFigures } from '../dashboards/home_figures';
import { FindingsCard, StatisticsCard } from '../dashboards/statistics_cards';
import { TargetCard } from '../dashboards/TargetCard';
import { openEntry, WorkbenchCard, type WorkbenchEntry } from '../dashboards/WorkbenchCard';
import { hasShareTasks } from '../host_version';
import { useReadMark } from '../read_mark';
import { LastSalesTime } from './LastSalesTime';
import { ShareTaskMask } from './ShareTaskMask';

const { ScopeAction } = ShopDataActions;

/**
 * Takes the extra place in the workbench when `hasShareTasks` holds; otherwise `checkIns` stands
 * there. The two are never shown together.
 */
const shareTasks: WorkbenchEntry = {
  isNew: true,
  label: '分享任务',
  color: '#1FA3FF',
  icon: 'share',
  url: '/rn.html?app=ShareTaskApp',
};
const checkIns: WorkbenchEntry = {
  label: '打卡考核',
  color: '#1FA3FF',
  icon: 'spell',
  url: 'productSharingTaskAssessment',
};

/** The analytics events of some workbench entries, by their `url`. The others are reported without a name. */
const visitEvents = new Map([
  ['shopEffort', 'visit_shop_performance_list'],
  ['guiderPerformance', 'visit_guide_performance_list'],
]);

/** The home of a district manager. */
export function ManagerHome({
  superRole,
  currentRole,
  isOpenedByOtherApp,
  isReminderOver,
}: HomeProps) {
  const router = useRouter();
  const dispatch = useDispatch();
  const { appInfo, staff } = useLaunch();
  const list = useRef<ScrollView>(null);
  // Shared by two components: `WorkbenchCard` receives it for the extra entry, and `ShareTaskMask`
  // measures the view behind it to draw the copy in the same place.
  const shareEntry = useRef<View>(null);
  // Must keep its identity between renders, because the effect in `ShareTaskMask` depends on it
  // and would restart its timer with each new function. The mask calls it every 150 ms, so it
  // jumps without animation. Scrolling to the end is enough, as the workbench is the last card.
  const scrollToWorkbench = useCallback(() => list.current?.scrollToEnd({ animated: false }), []);
  const scope = useScope('district', { loadsShops: true });
  const { district, loaded: isScopeLoaded } = scope;
  const { lastSalesTime } = useSlice({ scopes });
  useCommonData('VovavIdorereApp');
  const { targets, workbench, monthFigures, periodStatistics } = useHomeFigures(scope);
  // Passes `false` in place of the parameters until the scope has loaded.
  const contests = useLoaded(leaderPkTarget, isScopeLoaded && {});

  const districtCode = district?.code;
  // Serves the first load, the return to this scene and the refresh list alike. The check is
  // needed because the latter two can call it before the scope is known, when `districtCode` may
  // still be undefined.
  const loadLastSalesTime = () => {
    if (!isScopeLoaded) return;
    const scopeType = ShopDataConstants.GLOBAL;
    dispatch(ScopeAction.loadLastSalesTime({ scopeType, districtCode }));
  };
  useLoad(loadLastSalesTime, [isScopeLoaded, districtCode]);
  useRefreshOnReturn(loadLastSalesTime);

  // A ref and not a state, since nothing on the screen depends on it. It records that the manager
  // left for the target settings, so that coming back from another scene doesn't reload the
  // targets.
  const isSettingTargets = useRef(false);
  const openTargetSettings = () => {
    isSettingTargets.current = true;
    router.open(monthTargetScene);
  };
  // Clears the flag before reloading, so one visit to the settings causes one reload. For example,
  // settings and back reloads; a later visit to a shop list and back doesn't.
  useSceneReturn(() => {
    if (!isSettingTargets.current) return;
    isSettingTargets.current = false;
    // The new targets change these figures.
    targets?.reload();
    monthFigures.reload();
  });

  // Opens both the workbench's own entries and the extra one. A `url` missing from `visitEvents`
  // is still reported, with an empty name; without a chosen district, an empty code is passed on.
  const open = (url: string) => {
    const parameters = { page: 'VovavIdorere', district: districtCode ?? '' };
    openEntry(url, { router, scenes: districtDataScenes, parameters });
    Dudod.uploadDudodInfo(visitEvents.get(url) ?? '', { from_page: '超级营销销首页' });
  };
  // Decides three things together: which extra entry is shown, whether the mask may appear, and
  // whether the update notes have to wait for it. Without share tasks the notes wait only for the
  // reminder, as the mask would never mark its introduction as read.
  const usesShareTasks = hasShareTasks(appInfo);
  // The share tasks are introduced once, after the reminder about them.
  const introduction = useReadMark('vovavIdorereAppVisible');
  return (
    <View style={styles.fullScreen}>
      <HomeFrame
        ref={list}
        scope={scope}
        header={{ title: 'roraz', superRole, currentRole, isOpenedByOtherApp }}
        bar={
          <>
            <DistrictSelectBar district={district} />
            <LastSalesTime
              time={lastSalesTime}
              userName={staff.name}
              canShowNotes={isReminderOver && (!usesShareTasks || !!introduction.isRead)}
            />
          </>
        }
        refreshes={[
          ...distinctFigures(targets, contests, monthFigures, periodStatistics.figures),
          { refreshing: false, reload: loadLastSalesTime },
        ]}
      >
        {targets && <TargetCard targets={targets} openSettings={openTargetSettings} />}
        <ContestCard
          contests={contests}
          contestRole={Role.districtManager}
          help={{ helperId: 'CJDG', helperScene: helpScene }}
        />
        <StatisticsCard {...periodStatistics} />
        <FindingsCard figures={monthFigures} emptyText="暂无数据" />
        <WorkbenchCard
          title="营运工作台"
          // Hides a failure: the extra entry can still be used.
          workbench={{ ...workbench, error: null }}
          extraEntry={usesShareTasks ? shareTasks : checkIns}
          extraEntryRef={shareEntry}
          onOpen={open}
        />
      </HomeFrame>
      {usesShareTasks && isScopeLoaded && isReminderOver && introduction.isRead === false && (
        <ShareTaskMask
          entry={shareEntry}
          showEntry={scrollToWorkbench}
          onClose={introduction.markRead}
        />
      )}
    </View>
  );
}
