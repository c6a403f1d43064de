/*
 * Shows a table of the guides' sales for the period, for a shop or for a district. Two loads feed
 * it: the sales, which depend on scope and dates, and the settings, which decide whether the
 * profit column appears. The settings wrap the card, so the table waits for them and never has to
 * add the column afterwards. Further pages of guides come through the button in the card's footer.
 */
import { useMemo } from 'react';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { useLoaded } from '#store/hooks.ts';
import { guiderSales } from '../shop_data/paged_lists';
import type { GuiderSaleRow } from '../shop_data/people_records';
import type { OrgConfig } from '../shop_data/records';
import { config } from '../shop_data/shop_data';
import { DataScreen, daysCaption, timeCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes, type FirstScreenProps } from './dashboard_scenes';
import { FiguresCard, MoreButton } from './figures';
import { RankedName } from './medals';
import { PeriodBar } from './PeriodBar';
import { usePeriod } from './period';
import { type Dashboard, type DashboardProps, useScope } from './scope';

/** The sales of each guide. */
function GuiderPerformanceScreen({ dashboard, params }: DashboardProps & FirstScreenProps) {
  const isFirstScreen = !!params?.page;
  const scope = useScope(dashboard, { loadsShops: isFirstScreen });
  const period = usePeriod();
  const { startDate, endDate } = period;
  const isDistrict = dashboard === 'district';
  const query = scope.query && { ...scope.query, startDate, endDate };
  const sales = useLoaded(guiderSales, query);
  // Needs neither scope nor period, so the settings can load alongside the sales and do not depend
  // on the shop or the dates.
  const settings = useLoaded(config, {});
  // A failure of the settings hides the sales too, so one retry has to load whatever failed.
  const reloadFailed = () => {
    // Each load is repeated only if it failed. If the settings failed and the sales arrived, the
    // sales are kept and only the settings are requested again.
    if (settings.error) settings.reload();
    if (sales.error) sales.reload();
  };
  // On the shop dashboard this reads `orgConfig.super_shop.guide_profit`. A missing section or
  // flag counts as no, so the profit stays hidden unless the settings allow it. `orgConfig` itself
  // is not guarded and has to be an object from the first render, before the settings have loaded.
  const hasProfit = !!settings.orgConfig[sections[dashboard]]?.guide_profit;
  // Keeps the same array between renders. `columnsOf` would otherwise hand the table a new one
  // each time.
  const columns = useMemo(() => columnsOf(dashboard, hasProfit), [dashboard, hasProfit]);
  return (
    <DataScreen
      scope={scope}
      title="导购业绩"
      titleWithNameOf={isDistrict ? undefined : 'shop'}
      hasShopBar={isDistrict}
      bar={<PeriodBar period={period} calendar />}
      captions={[timeCaption(sales.lastSalesTime), daysCaption(period)]}
      refreshes={settings.error ? [settings, sales] : [sales]}
    >
      <LoadedView store={{ ...settings, reload: reloadFailed }}>
        <FiguresCard
          figures={sales}
          title="导购销售业绩"
          helperId={isDistrict ? 'DGXSYJ' : 'MDXSYJ'}
          CardFooterComponent={<MoreButton pages={sales} />}
        >
          <DataTable columns={columns} rows={sales.records} />
        </FiguresCard>
      </LoadedView>
    </DataScreen>
  );
}

export const guiderPerformanceScenes = dashboardScenes<FirstScreenProps>({
  key: 'guiderPerformance',
  title: '导购业绩',
  screen: GuiderPerformanceScreen,
});

/** The section of the settings that allows to show the gross profit. */
const sections: Record<Dashboard, keyof OrgConfig> = {
  shop: 'super_shop',
  district: 'super_retailer',
};

type GuideColumn = Column<GuiderSaleRow>;
const guide: GuideColumn = {
  title: '导购',
  width: 76,
  field: 'guider_name',
  // A guide without a name is shown by `user_no` instead, so the row can still be told apart.
  draw: ({ guider_name, user_no }, place) => (
    <RankedName name={guider_name || user_no} place={place} />
  ),
};
const perDay: GuideColumn = {
  title: '日人效',
  width: 50,
  field: 'daily_sales_amount',
  as: 'money',
  isSortColumn: true,
};
const days: GuideColumn = { title: '销售天数', width: 56, field: 'date_num', as: 'count' };
const profit: GuideColumn = { title: '毛利额', width: 72, field: 'profit', as: 'money' };

/**
 * The profit column is spread in from a list of one or none, so leaving it out makes no gap. A
 * shop's columns take 318 points without it and 390 with it, a district's 568 and 640. In a
 * district it stands between the real amount and that amount's share.
 */
const columnsOf = (dashboard: Dashboard, hasProfit: boolean): GuideColumn[] =>
  dashboard === 'shop'
    ? [
        guide,
        perDay,
        days,
        { title: '销售额', width: 64, field: 'total_amount', as: 'money' },
        { title: '实收额', width: 72, field: 'real_amount', as: 'money' },
        ...(hasProfit ? [profit] : []),
      ]
    : [
        guide,
        { title: '门店', width: 80, field: 'shop_name' },
        perDay,
        days,
        { title: '销售额(元)', width: 64, field: 'total_amount', as: 'money' },
        { title: '销售占比', width: 56, field: 'shop_sales_rate', as: 'percent' },
        { title: '实收额(元)', width: 84, field: 'real_amount', as: 'money' },
        ...(hasProfit ? [profit] : []),
        { title: '实收占比', width: 56, field: 'shop_real_amount_rate', as: 'percent' },
        { title: '客单价', width: 46, field: 'per_customer_transaction', as: 'money' },
      ];
