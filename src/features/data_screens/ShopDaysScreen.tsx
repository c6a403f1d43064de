/*
 * Shows a shop's sales for a chosen period, as a bar chart and as a table. Both draw on one load
 * of `dailySales`, whose query joins the scope with the dates from the period bar. The chart takes
 * the records in the order they came, the table in reverse.
 */
import { useMemo } from 'react';
import { useLoaded } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { DailySaleRow } from '../shop_data/records';
import { dailySales } from '../shop_data/shop_data';
import { DataScreen, timeCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { PeriodBar } from './PeriodBar';
import { usePeriod } from './period';
import { SalesChartCard } from './SalesChartCard';
import { type DashboardProps, useScope } from './scope';

/** The sales of a shop by day. */
function ShopDaysScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  const period = usePeriod();
  // `scopeType` comes after the spread, so it replaces one that the scope's query may carry: this
  // screen is about a shop. Without a scope query there is no request to describe yet.
  const days = useLoaded(
    dailySales,
    scope.query && {
      ...scope.query,
      scopeType: ShopDataConstants.SHOP,
      dateRange: period.dateRange,
      source: 'sales',
    },
  );
  // `reverse` works in place, so it gets a copy. Reversing `days.records` itself would also turn
  // round the chart, which reads the same array, and change the loaded data.
  const latestFirst = useMemo(() => [...days.records].reverse(), [days.records]);
  return (
    <DataScreen
      scope={scope}
      title="门店详情"
      titleWithNameOf="shop"
      bar={<PeriodBar period={period} />}
      captions={[timeCaption(days.lastSalesTime)]}
      refreshes={[days]}
    >
      <SalesChartCard title="门店销售图" days={days} source="sales" />
      <FiguresCard
        figures={days}
        title="门店销售情况"
        helperId="MDXSQK"
        bodyStyle={{ minHeight: 190 }}
      >
        <DataTable columns={columns} rows={latestFirst} />
      </FiguresCard>
    </DataScreen>
  );
}

/**
 * Just the shop scene is exported.
 */
export const { shop: shopDaysScene } = dashboardScenes({
  key: 'shopEffort',
  title: '门店效能',
  screen: ShopDaysScreen,
});

/**
 * `as const` keeps 'exactMoney' a literal type; as a plain string it wouldn't fit the `as` of a
 * column.
 */
const money = { width: 66, as: 'exactMoney' } as const;
const change = { width: 66, as: 'percent', isChange: true } as const;

/**
 * The list is read when the screen renders, after the module has loaded, so it may stand below the
 * component.
 */
const columns: Column<DailySaleRow>[] = [
  { title: '日期', width: 42, field: 'date', as: 'monthDay' },
  { title: '销售额', field: 'amount', ...money },
  { title: '实收额', field: 'real_amount', ...money },
  { title: '累计销售', field: 'sum_amount', ...money },
  { title: '销售环比', field: 'hb_rate', ...change },
  { title: '销售同比', field: 'tb_rate', ...change },
  { title: '累计实收', field: 'sum_real_amount', ...money },
  { title: '实收环比', field: 'hb_real_rate', ...change },
  { title: '实收同比', field: 'tb_real_rate', ...change },
];
