import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScrollView } from '#components/list/ScrollView.tsx';
import { ContestCard } from '#features/contests/ContestCard.tsx';
import { helpScene } from '#features/contests/ContestHelpScreen.tsx';
import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes } from '#features/data_screens/scenes.ts';
import { useScope } from '#features/data_screens/scope.ts';
import { monthTargetScene } from '#features/month_target/MonthTargetScreen.tsx';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import type { DashboardAppEntry } from '#features/shop_data/records.ts';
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
import { loadable, useHomeFigures } from '../dashboards/home_figures';
import { FindingsCard, StatisticsCard } from '../dashboards/statistics_cards';
import { TargetCard } from '../dashboards/TargetCard';
import { openEntry, WorkbenchCard } from '../dashboards/WorkbenchCard';
import { hasShareTasks } from '../host_version';
import { useReadMark } from '../read_mark';
import { LastSalesTime } from './LastSalesTime';
import { ShareTaskMask } from './ShareTaskMask';

const { ScopeAction } = ShopDataActions;

const shareTasks: Omit<DashboardAppEntry, 'disabled'> = {
  isNew: true,
  label: '分享任务',
  color: '#1FA3FF',
  icon: 'share',
  url: '/rn.html?app=ShareTaskApp',
};
const checkIns: typeof shareTasks = {
  label: '打卡考核',
  color: '#1FA3FF',
  icon: 'spell',
  url: 'productSharingTaskAssessment',
};

/** The names under which visits of these entries are counted. */
const visits = new Map([
  ['shopEffort', 'visit_shop_performance_list'],
  ['guiderPerformance', 'visit_guide_performance_list'],
]);

/** The home of a district manager. */
export function ManagerHome({ superRole, currentRole, isGuest, isReminded }: HomeProps) {
  const router = useRouter();
  const dispatch = useDispatch();
  const { appInfo, staff } = useLaunch();
  const list = useRef<ScrollView>(null);
  const shareEntry = useRef<View>(null);
  const showLast = useCallback(() => list.current?.scrollToEnd({ animated: false }), []);
  const scope = useScope('district', { loadsShops: true });
  const { district, query } = scope;
  const { lastSalesTime } = useSlice({ scopes });
  useCommonData('VovavIdorereApp');
  const { targets, workbench, month, period } = useHomeFigures(scope);
  const contests = useLoaded(leaderPkTarget, query && {});

  const districtCode = district?.code;
  const loadTime = () => {
    if (!query) return;
    const scopeType = ShopDataConstants.GLOBAL;
    dispatch(ScopeAction.loadLastSalesTime({ scopeType, districtCode }));
  };
  useLoad(loadTime, [!query, districtCode]);
  useRefreshOnReturn(loadTime);

  const isSetting = useRef(false);
  const setTargets = () => {
    isSetting.current = true;
    router.open(monthTargetScene);
  };
  useSceneReturn(() => {
    if (!isSetting.current) return;
    isSetting.current = false;
    // These two cards compare the sales with the targets.
    for (const { reload } of loadable(targets, month)) reload();
  });

  const open = (url: string) => {
    const parameters = { page: 'VovavIdorere', district: districtCode ?? '' };
    openEntry(url, { router, scenes: districtDataScenes, parameters });
    Dudod.uploadDudodInfo(visits.get(url) ?? '', { from_page: '超级营销销首页' });
  };
  const isNewHost = hasShareTasks(appInfo);
  const introduction = useReadMark('vovavIdorereAppVisible');
  return (
    <View style={styles.fullScreen}>
      <HomeFrame
        ref={list}
        scope={scope}
        header={{ title: 'roraz', superRole, currentRole, isGuest }}
        bar={
          <>
            <DistrictSelectBar district={district} />
            <LastSalesTime
              time={lastSalesTime}
              userName={staff.name}
              isWaiting={!isReminded || (isNewHost && !introduction.isRead)}
            />
          </>
        }
        refreshes={[
          ...loadable(targets, contests, month, period.figures),
          { refreshing: false, reload: loadTime },
        ]}
      >
        {targets && <TargetCard targets={targets} onSet={setTargets} />}
        <ContestCard
          contests={contests}
          level={0}
          help={{ helperId: 'CJDG', helperScene: helpScene }}
        />
        <StatisticsCard {...period} />
        <FindingsCard month={month} empty="暂无数据" />
        <WorkbenchCard
          title="营运工作台"
          // After a failure the card stays empty.
          workbench={{ ...workbench, error: null }}
          own={isNewHost ? shareTasks : checkIns}
          ownRef={shareEntry}
          onOpen={open}
        />
      </HomeFrame>
      {isNewHost && query && isReminded && introduction.isRead === false && (
        <ShareTaskMask entry={shareEntry} showEntry={showLast} onClose={introduction.markRead} />
      )}
    </View>
  );
}
