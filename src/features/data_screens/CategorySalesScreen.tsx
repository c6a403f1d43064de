/*
 * Shows how sales are spread over the categories, for a district or a single shop. The scope, the
 * period and the way of grouping form the query, and the loaded records go straight into a table.
 * The column list at the end decides which fields appear and in which format.
 */
import { useState } from 'react';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { useLoaded } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { CategorySaleRow } from '../shop_data/goods_records';
import { categorySales } from '../shop_data/shop_data';
import { DataScreen, dailyCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { PeriodBar } from './PeriodBar';
import { usePeriod } from './period';
import { type DashboardProps, useScope } from './scope';

const CategoryTypeOptions = [
  { value: 0, label: '按标准品类数据' },
  { value: 1, label: '按企业品类数据' },
];

/** The sales by category. */
function CategorySalesScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  const period = usePeriod();
  // Starts with the second option, the company's own categories.
  const [categoryType, setCategoryType] = useState(1);
  const isDistrict = dashboard === 'district';
  // `scopeType` comes after the spread, so on the shop dashboard it is undefined even if the
  // scope's query has one. Without a scope query nothing is asked for.
  const sales = useLoaded(
    categorySales,
    scope.query && {
      ...scope.query,
      scopeType: isDistrict ? ShopDataConstants.GLOBAL : undefined,
      categoryType,
      dateRange: period.dateRange,
    },
  );
  return (
    <DataScreen
      scope={scope}
      title="品类销售"
      titleWithNameOf={dashboard}
      hasShopBar={isDistrict}
      bar={
        <PeriodBar period={period}>
          <ChoiceButton
            options={CategoryTypeOptions}
            chosen={categoryType}
            onChoose={setCategoryType}
            onRepeat={sales.reload}
          />
        </PeriodBar>
      }
      captions={[dailyCaption]}
    >
      <FiguresCard figures={sales} title="品类销售结构" helperId="PLXSJG">
        <DataTable columns={columns} rows={sales.records} />
      </FiguresCard>
    </DataScreen>
  );
}

export const categorySalesScenes = dashboardScenes({
  key: 'categorySales',
  title: '品类销售',
  screen: CategorySalesScreen,
});

/**
 * Kept outside the component because the table redraws its columns whenever it gets a new array.
 * The widths are minimums for the figures: an amount of eight characters at 7 points each widens
 * its column from 42 to 56.
 */
const columns: Column<CategorySaleRow>[] = [
  { title: '品类', width: 80, field: 'categoryi_name' },
  { title: '占比', width: 42, field: 'proportion', as: 'percent', isSortColumn: true },
  { title: '销售额', width: 42, field: 'amount', as: 'money' },
  { title: '毛利率', width: 42, field: 'profit_rate', as: 'percent' },
  { title: '同比', width: 46, field: 'tb_rate', as: 'percent', isChange: true },
  { title: '环比', width: 46, field: 'hb_rate', as: 'percent', isChange: true },
  { title: '销售量', width: 40, field: 'quantity', as: 'count' },
  { title: '会员数', width: 40, field: 'member_num', as: 'count' },
];
