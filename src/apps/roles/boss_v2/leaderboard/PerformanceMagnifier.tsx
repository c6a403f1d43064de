import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { StoreAction } from '#features/boss_home/home_actions.ts';
import type { Filter, LeaderboardTab, SortKey } from '#features/boss_home/leaderboard/filter.ts';
import { LeaderboardFilter } from '#features/boss_home/leaderboard/LeaderboardFilter.tsx';
import { LeaderboardRowCard } from '#features/boss_home/leaderboard/LeaderboardRowCard.tsx';
import { SalesTimeRow } from '#features/boss_home/leaderboard/SalesTimeRow.tsx';
import { useLeaderboardFilter } from '#features/boss_home/leaderboard/use_leaderboard_filter.ts';
import { performance } from '#features/boss_home/performance.ts';
import { type LeaderboardRow, totalSales } from '#features/boss_home/store_sales.ts';
import { monthOperate } from '#features/month_target/month_target.ts';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { scene } from '#shell/router/router.ts';
import { Dudod } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { SalesReachPopup } from './SalesReachPopup';
import { TargetComingSoonPopup } from './TargetComingSoonPopup';

const tabs: { label: string; index: LeaderboardTab; moreEvent: string; page: string }[] = [
  {
    label: '门店业绩排行',
    index: 'store',
    moreEvent: 'visit_shop_performance_list',
    page: 'ShopEffort',
  },
  {
    label: '员工业绩排行',
    index: 'staff',
    moreEvent: 'visit_guide_performance_list',
    page: 'GuiderPerformance',
  },
];

/** The storage keys under which the phone remembers the order of the rows. */
const storageKeys = { daySort: 'daySort', monthSort: 'monthSort', monthType: 'monthType' };

/** Ranks the shops or the guides by their sales in a day or a month. */
export function PerformanceMagnifier() {
  const dispatch = useDispatch();
  const { filter, query, chooseTab, sort, ...choices } = useLeaderboardFilter('store', storageKeys);
  // An empty code stands for all shops.
  const board = useLoaded(performance, query && { ...query, shop_codes: '' });
  const [isWholeList, setWholeList] = useState(false);
  const [selectedItem, setSelectedItem] = useState<LeaderboardRow>();
  const reachPopup = useRef<PopupRef>(null);
  const comingSoonPopup = useRef<PopupRef>(null);
  const { currentTab } = filter;
  const isMonth = filter.period === 'month';

  // Only `updated_at` of these sales is shown here. The home shows their figures, so their period stays the one chosen
  // there.
  const sales = useSlice(totalSales);
  const loadSales = () =>
    void dispatch(StoreAction.refreshStore({ time: 'today', ...sales.request }));
  useLoad(loadSales);
  const refresh = () => {
    loadSales();
    board.refresh();
  };
  // The rows show how much of its target a shop has reached.
  useAfterTargetsSaved(refresh);

  const toggleTab = (next: LeaderboardTab) => {
    chooseTab(next);
    const to_tab = tabs.find(({ index }) => index === next)!.label;
    Dudod.uploadDudodInfo('switch_kpi_lens_tab', { to_tab });
  };

  const sortAndReport = (sortKey: SortKey) => {
    sort(sortKey);
    reportSort(filter, sortKey);
  };

  const reportStep = (date: string) =>
    Dudod.uploadDudodInfo('select_shop_kpi_time', {
      mode: isMonth ? '月' : '日',
      time: date.replaceAll('-', ''),
    });

  const openMoreIndicators = () => {
    const { page, moreEvent } = tabs.find(({ index }) => index === currentTab)!;
    Page.jump(urlAppend('/rn.html?app=VovavIdorereApp', { page }));
    Dudod.uploadDudodInfo(moreEvent, { from_page: '业绩放大镜' });
  };

  const showWholeList = () => {
    setWholeList(true);
    if (board.records.length < board.total) board.loadMore();
  };

  const showSalesAchievement = useCallback((row: LeaderboardRow) => {
    setSelectedItem(row);
    reachPopup.current?.show();
  }, []);
  const drawRow = useCallback(
    ({ item }: { item: LeaderboardRow }) => (
      <LeaderboardRowCard
        row={item}
        tab={currentTab}
        onPressReach={isMonth && currentTab === 'store' ? showSalesAchievement : undefined}
      />
    ),
    [currentTab, isMonth, showSalesAchievement],
  );

  return (
    <View style={styles.fullScreen}>
      <NavigationTabs tabs={tabs} currentTab={currentTab} toggleTab={toggleTab} />
      <LeaderboardFilter {...choices} filter={filter} sort={sortAndReport} onStep={reportStep} />
      <SalesTimeRow time={sales.result.updated_at} onMore={openMoreIndicators} />
      <SimplePagedList
        store={board}
        itemView={drawRow}
        empty="暂无数据..."
        refresh={refresh}
        loadMore={isWholeList ? board.loadMore : noop}
        ListFooterComponent={
          // One or two rows need no button. More rows have one, even if they are all on the first page.
          board.total > 2 && !isWholeList ? (
            <Button
              link
              text={`查看全部${currentTab === 'store' ? '门店' : '员工'}排行`}
              textStyle={local.allText}
              onPress={showWholeList}
            />
          ) : undefined
        }
        contentContainerStyle={local.rows}
      />
      <SalesReachPopup
        ref={reachPopup}
        selectedItem={selectedItem}
        month={filter.currentMonth}
        showStoresIndicatorsPopup={() => comingSoonPopup.current?.show()}
      />
      <TargetComingSoonPopup ref={comingSoonPopup} />
    </View>
  );
}

/** Reports a press on a sort button to the analytics, with the sort direction before the press. */
function reportSort(before: Filter, sortKey: SortKey) {
  const isMonth = before.period === 'month';
  const order = isMonth ? before.monthSort : before.daySort;
  const direction = order === 'asc' ? '升序' : '降序';
  const subject = before.currentTab === 'store' ? 'shop' : 'staff';
  const details =
    sortKey === 'sales_progress'
      ? { mode: '', order_by: `销售达成${direction}` }
      : { mode: isMonth ? '月' : '日', order_by: `销售额${direction}` };
  Dudod.uploadDudodInfo(`reorder_${subject}_kpi_leaderboard`, details);
}

/** Runs after each successful save of month targets. */
function useAfterTargetsSaved(run: () => void) {
  const { loading, loaded } = useSlice({ monthOperate });
  const wasSaving = useRef(loading);
  const runIfSaved = useLatestCallback(() => loaded && run());
  useEffect(() => {
    if (wasSaving.current && !loading) runIfSaved();
    wasSaving.current = loading;
  }, [loading]);
}

export const leaderboardScene = scene({
  key: 'bossPerformance',
  title: '业绩放大镜',
  screen: PerformanceMagnifier,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  rows: { paddingHorizontal: Theme.PADDING_MD },
  allText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CORVAN_DEPUTY_COLOR },
});
