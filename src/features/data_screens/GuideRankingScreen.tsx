/*
 * Shows a shop's guides ranked by sales, with a filter for period, date and order above the list.
 * The filter hook supplies a query, the shop's code is added to it, and the result fills a paged
 * list. At first the list cannot load further pages by scrolling. The footer button unlocks that
 * and fetches the next page at once. A row with the time of the sales leads on to the guides'
 * performance screen of the same dashboard.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { LeaderboardFilter } from '../boss_home/leaderboard/LeaderboardFilter';
import { LeaderboardRowCard } from '../boss_home/leaderboard/LeaderboardRowCard';
import { SalesTimeRow } from '../boss_home/leaderboard/SalesTimeRow';
import { useLeaderboardFilter } from '../boss_home/leaderboard/use_leaderboard_filter';
import { performance } from '../boss_home/performance';
import { type LeaderboardRow, totalSales } from '../boss_home/store_sales';
import { DataScreen } from './DataScreen';
import { dashboardScenes } from './dashboard_scenes';
import { guiderPerformanceScenes } from './GuiderPerformanceScreen';
import { type DashboardProps, useScope } from './scope';

/** The names under which the phone remembers the chosen order. */
const orderKeys = {
  daySort: 'shopownerDaySort',
  monthSort: 'shopownerMonthSort',
  monthType: 'shopownerMonthType',
};

/** A ranking of up to two guides has no button "查看全部员工排行". */
const SHORT_RANKING = 2;

/** Ranks the guides of a shop by their sales of a day or a month. */
function GuideRankingScreen({ dashboard }: DashboardProps) {
  const router = useRouter();
  const scope = useScope(dashboard);
  const { filter, query, choosePeriod, chooseDate, sort } = useLeaderboardFilter(
    'staff',
    orderKeys,
  );
  // The load gets a query only when both the scope and the filter have one. Otherwise the
  // expression gives a falsy value in its place.
  const board = useLoaded(
    performance,
    !!scope.query && query && { ...query, shop_codes: scope.query.shopCode ?? '' },
  );
  // Nothing sets this back to false, so once the button was pressed, paging stays on for later
  // filters too, until the screen is unmounted.
  const [allowsPaging, setAllowsPaging] = useState(false);
  // The home screen has loaded these sales.
  const { updated_at } = useSlice(totalSales).result;

  // Loads a page itself, so the press has a visible effect before any scrolling. With 20 of 35
  // guides present it asks for more, with 20 of 20 it only removes the button.
  const startPaging = () => {
    setAllowsPaging(true);
    if (board.records.length < board.total) board.loadMore();
  };
  // Uses nothing from the component, so the empty dependency list is right and the function never
  // changes. The row is copied before the field is replaced, which leaves the record in the store
  // untouched.
  const drawRow = useCallback(
    ({ item }: { item: LeaderboardRow }) => (
      // For a guide, `trade_member_num` holds the days with sales. The card shows "-" in place of 0 days.
      <LeaderboardRowCard
        row={{ ...item, trade_member_num: item.trade_member_num || undefined }}
        tab="staff"
      />
    ),
    [],
  );
  // The button needs more than two guides: a total of 2 shows none, a total of 3 does. Until it is
  // pressed the list gets `noop`, so reaching the end loads nothing. Without a time of the last
  // update, the row above the list shows the current time.
  return (
    <DataScreen
      scope={scope}
      title="业绩放大镜"
      titleWithNameOf="shop"
      hasList
      bar={
        <>
          <LeaderboardFilter
            filter={filter}
            choosePeriod={choosePeriod}
            chooseDate={chooseDate}
            sort={sort}
          />
          <SalesTimeRow
            time={updated_at || new Date()}
            onMore={() => router.open(guiderPerformanceScenes[dashboard])}
          />
        </>
      }
    >
      <SimplePagedList
        store={board}
        itemView={drawRow}
        loadMore={allowsPaging ? board.loadMore : noop}
        empty="暂无数据..."
        ListFooterComponent={
          board.total > SHORT_RANKING && !allowsPaging ? (
            <Button
              link
              text="查看全部员工排行"
              textStyle={{ color: Theme.CORVAN_DEPUTY_COLOR }}
              onPress={startPaging}
            />
          ) : undefined
        }
        contentContainerStyle={local.rows}
      />
    </DataScreen>
  );
}

export const { shop: guideRankingScene } = dashboardScenes({
  key: 'performance',
  title: '业绩放大镜',
  screen: GuideRankingScreen,
});

const local = StyleSheet.create({
  rows: { paddingHorizontal: Theme.PADDING_MD },
});
