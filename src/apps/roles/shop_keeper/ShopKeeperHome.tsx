/*
 * Builds the shop keeper's home from cards that all depend on one scope, the chosen shop. The
 * scope gives a `query` for the loads and a `shop` for the cards and the opened screens. Sales,
 * tasks and contests are loaded here, while the targets, the workbench and the month and period
 * figures come from `useHomeFigures`. `HomeFrame` receives the loaded figures for refreshing and
 * the cards as children. Presses leave through `open` for addresses and `openTask` for tasks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SalesFigures, SalesPeriodTabs } from '#apps/roles/boss_home/SalesFigures.tsx';
import type { SalesPeriod } from '#features/boss_home/SalesIndicatorPopup.tsx';
import { totalSales } from '#features/boss_home/store_sales.ts';
import { ContestCard } from '#features/contests/ContestCard.tsx';
import { Role } from '#features/contests/contest_role.ts';
import { useCommonData } from '#features/data_screens/common_data.ts';
import { FiguresCard } from '#features/data_screens/figures.tsx';
import { shopDataScenes } from '#features/data_screens/scenes.ts';
import { useScope } from '#features/data_screens/scope.ts';
import type { TaskEntry } from '#features/routine_tasks/task_record.ts';
import { pkTarge } from '#features/shop_data/shop_data.ts';
import { ShopSelectBar } from '#features/shop_data/widgets/select_bars.tsx';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { HomeProps } from '../dashboards/DashboardIndex';
import { HomeFrame } from '../dashboards/HomeFrame';
import { distinctFigures, useHomeFigures } from '../dashboards/home_figures';
import { FindingsCard, StatisticsCard } from '../dashboards/statistics_cards';
import { TargetCard } from '../dashboards/TargetCard';
import { openEntry, WorkbenchCard, type WorkbenchEntry } from '../dashboards/WorkbenchCard';
import { EntryCard } from '../EntryCard';
import { TasksCard } from '../TasksCard';
import { taskDetailScene } from './routine_tasks/TaskDetail';
import { tasks } from './routine_tasks/tasks';

/**
 * This entry isn't part of the loaded workbench. The home hands it to `WorkbenchCard` separately,
 * together with the place where it belongs.
 */
const checkIns: WorkbenchEntry = {
  label: '打卡考核',
  color: '#1FA3FF',
  icon: 'spell',
  url: 'productSharingTaskAssessment',
};

/** The home of a shop keeper: the shop's sales, tasks and data screens. */
export function ShopKeeperHome({ superRole, currentRole, isOpenedByOtherApp, source }: HomeProps) {
  const router = useRouter();
  const { contentHost } = useLaunch();
  const scope = useScope('shop', { loadsShops: true });
  // Either of the two can still be missing in early renders, as hooks run before `HomeFrame`
  // decides what to show. That is why the loads below test `query` and read the shop with `?.`.
  const { shop, query } = scope;
  // Called for its effect alone, as the home takes nothing from its result.
  useCommonData('SuperShopKeeperApp');
  const { targets, workbench, monthFigures, periodStatistics } = useHomeFigures(scope);

  // The period belongs to the sales card only. A press on a tab changes the parameters of `sales`,
  // while the other loads keep theirs.
  const [time, setTime] = useState<SalesPeriod>('today');
  // Without a query the `&&` passes the missing value on, so no parameters are made up. A
  // `shopCode` of null becomes undefined: the first load for such a query gets `{ shopCode:
  // undefined, time: 'today' }`.
  const sales = useLoaded(totalSales, query && { shopCode: query.shopCode ?? undefined, time });
  const taskList = useLoaded(tasks, query);
  // Contests are looked up by the id of the shop, unlike the sales, which use its code.
  const contests = useLoaded(pkTarge, query && { shopId: shop?.id });

  // `HomeFrame` shows the cards once the shop is loaded, so `shop` is set when a card calls these two functions.
  const open = useLatestCallback((url: string) => {
    // Picks the four fields that other screens receive, so further fields of the shop record don't
    // travel with the parameters.
    const { id, code, name, nickname } = shop!;
    // `page` tells the opened mini app that the user comes from the shop keeper's app.
    const parameters = { shop: { id, code, name, nickname }, contentHost, page: 'ZidezUvaz' };
    // Two kinds of address arrive here: paths such as `/rn.html?app=ShareTaskApp` and bare words
    // such as the one in `checkIns`. `openEntry` therefore gets the router, the data scenes and
    // the parameters together.
    openEntry(url, { router, scenes: shopDataScenes, parameters });
  });
  // The task opens inside this mini app, with the whole shop record. No role is passed, in
  // contrast to the link in `root.tsx`, which opens the same scene with the role `guide`.
  const openTask = useLatestCallback((task: TaskEntry) =>
    router.open(taskDetailScene, { task, shop: shop! }),
  );
  // A card that gets a newly loaded store needs that store in `refreshes` too, or the frame
  // doesn't know of it. The target card is left out while there are no targets, whereas the other
  // cards are drawn at once and deal with unfinished loads themselves.
  return (
    <HomeFrame
      hasBackdrop
      scope={scope}
      header={{ title: 'zedi', superRole, currentRole, isOpenedByOtherApp, source }}
      bar={<ShopSelectBar shop={shop} />}
      refreshes={distinctFigures(
        sales,
        targets,
        taskList,
        contests,
        monthFigures,
        periodStatistics.figures,
      )}
    >
      <FiguresCard
        hideTitle
        figures={sales}
        CardHeaderComponent={
          <View style={local.periods}>
            <SalesPeriodTabs time={time} onChoose={setTime} />
          </View>
        }
        bodyStyle={local.sales}
      >
        <SalesFigures time={time} sales={sales.result} />
      </FiguresCard>
      <View style={local.tools}>
        <EntryCard
          title="导购业绩放大镜"
          lines={['销售业绩不理想', '看看是谁在拖后腿！']}
          icon="magnify"
          onPress={() => router.open(shopDataScenes.performance)}
        />
        <EntryCard
          title="玩转朋友圈"
          lines={['推广是业绩动力源', '帮员工经营好朋友圈吧！']}
          icon="wechat"
          isNew
          onPress={() => open('/rn.html?app=ShareTaskApp')}
        />
      </View>
      {targets && <TargetCard targets={targets} />}
      <TasksCard
        title="典型工作场景入口"
        helperId="DXGZCJRK"
        taskList={taskList}
        onOpen={openTask}
      />
      <ContestCard contests={contests} contestRole={Role.shopManager} shopId={shop?.id} />
      <StatisticsCard {...periodStatistics} />
      <FindingsCard figures={monthFigures} emptyText="数据为隔日数据，明天可以查看" />
      <WorkbenchCard
        title="店长工作台"
        workbench={workbench}
        extraEntry={checkIns}
        // Before "订单评价" and "考核指标".
        extraEntryIndex={6}
        minHeight={176}
        onOpen={open}
      />
    </HomeFrame>
  );
}

/**
 * The tabs have no padding below and the figures only 4 above, so these styles put 4 between them
 * instead of 24. The minimum height keeps the sales body at 104 or more, even with little in it.
 */
const local = StyleSheet.create({
  periods: { flexDirection: 'row', padding: 12, paddingBottom: 0 },
  sales: { minHeight: 104, padding: 12, paddingTop: 4 },
  tools: { flexDirection: 'row', gap: 8, marginVertical: 4, marginHorizontal: 5 },
});
