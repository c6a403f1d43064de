/*
 * Shows a month's share results for all shops, with totals above a table that has a row per shop.
 * The month, the chosen shop and the table's sorting are kept as state of the screen, and a change
 * to them gives `useLoaded` a new query. The totals depend on the month but not on the filter,
 * while the rows and the export also follow the chosen shop and the sorting. The last cell of a
 * row leads on to `ShopShareDataScreen` for that shop.
 */
import { useState } from 'react';
import { shopData, statistics } from '#apps/sharing/tasks/statistics.ts';
import type { ShopFigures } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  LinkCell,
  onlineSalesColumn,
  rateColumn,
  shopColumn,
  shopSalesColumn,
  visitorsColumn,
} from './columns';
import { DataHint } from './DataHint';
import { ExportLink } from './ExportLink';
import { formatSales, monthPeriod } from './figures';
import { MonthSwitch } from './MonthSwitch';
import { OverviewCards } from './OverviewCards';
import { FilterLine, ShareDataScreen, TableTitle } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import { FilterButton, type FilterChoice, unfiltered } from './ShareSearchPicker';
import { shopShareDataScene } from './ShopShareDataScreen';

/**
 * Only the renderer of the last column is replaced, so its title stays that of the shared column.
 * The spread copies the object, which leaves `shopSalesColumn` unchanged for the other screens.
 */
const columns: DataColumn<ShopFigures>[] = [
  shopColumn('share_task_data_area_call_shop_manager'),
  rateColumn,
  visitorsColumn,
  onlineSalesColumn,
  { ...shopSalesColumn, renderColumn: (row, color) => <ShopLink row={row} color={color} /> },
];

function ShopLink({ row, color }: { row: ShopFigures; color: string }) {
  const router = useRouter();
  const text = formatSales(row.three_days_total_shopped_amount);
  // A row whose `shop` is null or undefined falls back to an empty object, which gives an empty
  // name and an undefined id, and so a cell without a press handler.
  const { name = '', id: shop_id } = row.shop ?? {};
  return (
    <LinkCell
      text={text}
      color={color}
      label={`${name}的导购数据`}
      event="share_task_data_area_shop_data"
      // The row for staff without a shop has no shop id, and can't be opened.
      onPress={
        shop_id === undefined
          ? undefined
          : () => router.open(shopShareDataScene, { shop_id, shop_name: name })
      }
    />
  );
}

/** A month's results of all share tasks: totals, and a table of the shops. */
function ShareTaskStatisticsScreen() {
  const { staff } = useLaunch();
  const [period, setPeriod] = useState(() => monthPeriod());
  const [shop, setShop] = useState<FilterChoice>(unfiltered.shop);
  const choices = useTableChoices({ share_ratio: 'asc' });
  const { sort } = choices;
  // `unfiltered.shop` has no id, so "all shops" becomes null here. The back office has the id -1
  // and passes through as a filter of its own.
  const shop_id = shop.id ?? null;
  const totals = useLoaded(statistics, { staff, date: period });
  const rows = useLoaded(shopData, { staff, date: period, shop_id, sort });
  return (
    <ShareDataScreen
      monthSwitch={<MonthSwitch setDate={setPeriod} event="share_task_data_area" />}
      totals={totals}
      rows={rows}
      tableHead={columns}
      choices={choices}
    >
      <OverviewCards result={totals.result} source="整体执行情况" />
      <DataHint title="总数与门店数据对不上？" />
      <TableTitle title="门店执行数据" topic="tableShop" source="整体执行情况-门店执行数据" />
      <FilterLine
        right={
          <ExportLink
            name="分享任务数据"
            path="staff_tasks/statistics_by_shop.xls"
            query={{ shop_id, ...period }}
            sort={sort}
          />
        }
      >
        <FilterButton selectType="shop" chosen={shop} onChoose={setShop} />
      </FilterLine>
    </ShareDataScreen>
  );
}

export const shareTaskStatisticsScene = scene({
  key: 'shareTaskStatistics',
  title: '分享任务数据',
  screen: ShareTaskStatisticsScreen,
  navBarStyle: styles.newNavBarStyle,
});
