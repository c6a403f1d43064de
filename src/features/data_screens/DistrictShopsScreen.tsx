/*
 * Draws a chart of a district's days and a ranking of its shops over one shared period. Each card
 * has its own switch between sales and new members, and each switch feeds only its own query, so
 * the chart can show sales while the ranking shows new members. The ranking's switch also picks
 * the columns of the table. Nothing is queried until the scope has a query.
 */
import { useState } from 'react';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { ShopSaleRow } from '../shop_data/records';
import { dailySales, shopSales } from '../shop_data/shop_data';
import { CardChoice } from './CardChoice';
import { DataScreen, timeCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes, type FirstScreenProps } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { PeriodBar } from './PeriodBar';
import { usePeriod } from './period';
import { SalesChartCard } from './SalesChartCard';
import { type DashboardProps, useScope } from './scope';

/**
 * The value is sent with the query and also serves as the key of the labels and columns. A new
 * source needs an entry in each of them.
 */
type Source = 'sales' | 'customer';

/** The sales or new members of a district: by day, and by shop. */
function DistrictShopsScreen({ dashboard, params }: DashboardProps & FirstScreenProps) {
  // True when the screen was opened with a `page` parameter. The scope is then told to load the
  // shops as well.
  const isFirstScreen = !!params?.page;
  const scope = useScope(dashboard, { loadsShops: isFirstScreen });
  const period = usePeriod();
  const { dateRange } = period;
  const [chartSource, setChartSource] = useState<Source>('sales');
  const [rankingSource, setRankingSource] = useState<Source>('sales');
  // Takes just the district code from the scope's query and leaves out its other fields. A missing
  // scope query passes through as it is, and both loads below receive it in place of a query.
  const query = scope.query && { districtCode: scope.query.districtCode, dateRange };
  const days = useLoaded(
    dailySales,
    query && { ...query, scopeType: ShopDataConstants.GLOBAL, source: chartSource },
  );
  // Depends on `rankingSource` and not on `chartSource`, so switching the chart leaves the values
  // of this query unchanged. The time in the screen's caption comes from this load too.
  const shops = useLoaded(shopSales, query && { ...query, source: rankingSource });
  return (
    <DataScreen
      scope={scope}
      title="门店效能"
      titleWithNameOf="district"
      bar={<PeriodBar period={period} />}
      captions={[timeCaption(shops.lastSalesTime)]}
      refreshes={[days, shops]}
    >
      <SalesChartCard title="门店效能图" days={days} source={chartSource}>
        <CardChoice
          color={Theme.CORVAN_PRIMARY_COLOR}
          labels={{ sales: '销售图', customer: '新客图' }}
          chosen={chartSource}
          onChoose={setChartSource}
          onRepeat={days.reload}
        />
      </SalesChartCard>
      <FiguresCard
        figures={shops}
        title="门店排行"
        helperId="MDXSQK"
        CardHeaderComponent={
          <CardChoice
            color={Theme.CORVAN_PRIMARY_COLOR}
            labels={{ sales: '销售榜', customer: '新客榜' }}
            chosen={rankingSource}
            onChoose={setRankingSource}
            onRepeat={shops.reload}
          />
        }
        bodyStyle={{ minHeight: 190 }}
      >
        <DataTable columns={columns[rankingSource]} rows={shops.records} />
      </FiguresCard>
    </DataScreen>
  );
}

export const { district: districtShopsScene } = dashboardScenes<FirstScreenProps>({
  key: 'shopEffort',
  title: '门店效能',
  screen: DistrictShopsScreen,
});

/**
 * These shared parts are spread into the columns below. `as const` keeps words such as "percent"
 * as literal types, since a plain `string` would not fit a column's `as` or `field`.
 */
const shop = { title: '门店', width: 86, field: 'shop_name' } as const;
const money = { width: 72, as: 'exactMoney' } as const;
const change = { width: 58, as: 'percent', isChange: true } as const;

/**
 * The sales columns add up to 462 points (86 + 2 × 72 + 4 × 58), the new-member columns to 266 (86
 * + 3 × 60).
 */
const columns: Record<Source, Column<ShopSaleRow>[]> = {
  sales: [
    shop,
    { title: '销售额', field: 'total_sales', ...money },
    { title: '销售环比', field: 'hb_sales_rate', ...change },
    { title: '销售同比', field: 'tb_sales_rate', ...change },
    { title: '实收额', field: 'real_amount', ...money },
    { title: '实收环比', field: 'hb_real_amount_rate', ...change },
    { title: '实收同比', field: 'tb_real_amount_rate', ...change },
  ],
  customer: [
    shop,
    { title: '新客数', width: 60, field: 'create_member_num', as: 'count' },
    { title: '目标', width: 60, field: 'target', as: 'count' },
    { title: '达成率', width: 60, field: 'create_member_rate', as: 'percent' },
  ],
};
