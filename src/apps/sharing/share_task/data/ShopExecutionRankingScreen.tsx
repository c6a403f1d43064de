/*
 * Shows a month's shops in a table that starts with their rank, without totals above it. Month,
 * shop filter and sorting are state of the screen and go into a single query for `shopData`, so a
 * change to one of them asks for new rows. Apart from the rank, the columns are the shared ones
 * with widths set for this table.
 */
import { useState } from 'react';
import { shopData } from '#apps/sharing/tasks/statistics.ts';
import type { ShopFigures } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  onlineSalesColumn,
  rateColumn,
  shopColumn,
  shopSalesColumn,
  visitorsColumn,
} from './columns';
import { formatCount, monthPeriod } from './figures';
import { MonthSwitch } from './MonthSwitch';
import { FilterLine, ShareDataScreen } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import { FilterButton, type FilterChoice, unfiltered } from './ShareSearchPicker';

/**
 * In each spread the later properties win, so `visitorsColumn`, which has no `sort` of its own,
 * gets one here and stays without it in the tables that use the shared object.
 */
const columns: DataColumn<ShopFigures>[] = [
  { title: '排名', type: 'txt', minWidth: 24, renderColumn: ({ rank }) => formatCount(rank) },
  { ...shopColumn('share_task_data_area_call_shop_manager'), flexGrow: 1.8 },
  { ...rateColumn, flexGrow: 1.5 },
  { ...visitorsColumn, flexGrow: 1.5, sort: 'desc' },
  { ...onlineSalesColumn, flexGrow: 1.5 },
  { ...shopSalesColumn, flexGrow: 1.5 },
];

/** Ranks the shops by the percentage of a month's tasks that their staff have shared. */
function ShopExecutionRankingScreen() {
  const { staff } = useLaunch();
  const [period, setPeriod] = useState(() => monthPeriod());
  const [shop, setShop] = useState<FilterChoice>(unfiltered.shop);
  // The key `share_ratio` is the `code` of `rateColumn`, so the sorting starts on the execution
  // rate of the staff.
  const choices = useTableChoices({ share_ratio: 'asc' });
  const query = {
    staff,
    date: period,
    shop_id: shop.id ?? null,
    // With the ranks, the back-end sends all shops at once instead of page by page.
    with_ranking: true,
    sort: choices.sort,
  };
  const rows = useLoaded(shopData, query);
  return (
    <ShareDataScreen
      monthSwitch={<MonthSwitch setDate={setPeriod} event="share_task_data_area" />}
      rows={rows}
      tableHead={columns}
      choices={choices}
    >
      <FilterLine>
        <FilterButton selectType="shop" chosen={shop} onChoose={setShop} />
      </FilterLine>
    </ShareDataScreen>
  );
}

export const shopExecutionRankingScene = scene({
  key: 'shopDataRank',
  title: '门店执行排名',
  screen: ShopExecutionRankingScreen,
  navBarStyle: styles.newNavBarStyle,
});
