/*
 * Shows one table of guides with their sales, their talks with members and the members' returns,
 * for a chosen month. The same component serves the shop and the district dashboard. The dashboard
 * decides on the title, the shop bar and the set of columns, while the scope and the period
 * together form the query.
 */
import { useLoaded } from '#store/hooks.ts';
import type { GuiderManagementRow } from '../shop_data/people_records';
import { guiderManagement } from '../shop_data/shop_data';
import { DataScreen, dailyCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { PeriodBar } from './PeriodBar';
import { type MonthRange, usePeriod } from './period';
import { type Dashboard, type DashboardProps, useScope } from './scope';

interface MonthProps {
  /** `dateRange` is the month to start with: "CURRENT_MONTH" or "LAST_MONTH". */
  params?: { dateRange?: string };
}

/** How often guides talk with members, and how many members come back. */
function GuiderManagementScreen({ dashboard, params }: DashboardProps & MonthProps) {
  const scope = useScope(dashboard);
  // The cast tells only the compiler that the text is a `MonthRange`. Nothing checks it at run
  // time, so whoever opens the screen must pass one of the two names or leave it out.
  const period = usePeriod(params?.dateRange as MonthRange | undefined);
  const isDistrict = dashboard === 'district';
  // The period's range is spread last and so wins over a `dateRange` in the scope's query.
  const guides = useLoaded(
    guiderManagement,
    scope.query && { ...scope.query, dateRange: period.dateRange },
  );
  return (
    <DataScreen
      scope={scope}
      title="会员经营"
      titleWithNameOf={isDistrict ? undefined : 'shop'}
      hasShopBar={isDistrict}
      bar={<PeriodBar period={period} />}
      captions={[dailyCaption]}
    >
      {/* If nothing could be loaded, the card is hidden until another month or shop is chosen. */}
      {(guides.loading || guides.loaded) && (
        <FiguresCard figures={guides} title="沟通返店情况" helperId="GTFDQK">
          <DataTable columns={columns[dashboard]} rows={guides.records} />
        </FiguresCard>
      )}
    </DataScreen>
  );
}

export const guiderManagementScenes = dashboardScenes<MonthProps>({
  key: 'guiderManagement',
  title: '会员经营',
  screen: GuiderManagementScreen,
});

type GuideColumn = Column<GuiderManagementRow>;
const guide: GuideColumn = { title: '导购', width: 76, field: 'guider_name' };
/**
 * Has no title, since each dashboard words it differently. Both tables mark this same column as
 * their sort column.
 */
const sales = { width: 76, field: 'amount', as: 'money', isSortColumn: true } as const;
const talkColumns: GuideColumn[] = [
  { title: '均返店时间', width: 74, field: 'return_date', as: 'days' },
  { title: '返店客', width: 42, field: 'return_num', as: 'count' },
  { title: '任务沟通', width: 58, field: 'task_num', as: 'count' },
  { title: '自助沟通', width: 58, field: 'self_num', as: 'count' },
];

/**
 * Typed by `Dashboard`, so the compiler asks for columns for each dashboard. The widths add up to
 * 384 points for a shop and to 464 for a district, which has the extra shop column of 80.
 */
const columns: Record<Dashboard, GuideColumn[]> = {
  shop: [guide, { title: '总销售(元)', ...sales }, ...talkColumns],
  district: [
    guide,
    { title: '门店', width: 80, field: 'shop_name' },
    { title: '总销售额', ...sales },
    ...talkColumns,
  ],
};
