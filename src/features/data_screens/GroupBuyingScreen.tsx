/*
 * Shows one table of group purchases for the shops of the chosen district. The pills choose the
 * period and the card's switch chooses between shops and guides. Both go into a single query
 * together with the joined codes of the district's shops. The columns stay the same for either
 * grouping, with the name column holding whatever the rows are grouped by.
 */
import { useState } from 'react';
import { Pills } from '#components/bars/Pills.tsx';
import { useLoaded } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import { DateRanges } from '../shop_data/date_ranges';
import type { GroupBuyingRow } from '../shop_data/records';
import { spellGroup } from '../shop_data/shop_data';
import { DistrictSelectBar } from '../shop_data/widgets/select_bars';
import { CardChoice } from './CardChoice';
import { DataScreen } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { Bar } from './PeriodBar';
import { type DashboardProps, useScope } from './scope';

/**
 * The renamed constants do two jobs: they are the `scopeType` sent with the query and the keys of
 * the switch's labels. Using the same constants keeps the two in step.
 */
const { GLOBAL: BY_SHOP, GUIDER: BY_GUIDE } = ShopDataConstants;

/** The last entry shows the user's own group purchases of all time. */
const periods = [
  { label: '今日', value: DateRanges.TODAY },
  { label: '昨日', value: DateRanges.YESTERDAY },
  { label: '近30天', value: DateRanges.RECENTLY_THIRTY_DAY },
  { label: '我的', value: DateRanges.MINE },
];

/** The group purchases, by shop or by guide. */
function GroupBuyingScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  const [dateRange, setDateRange] = useState<string>(DateRanges.TODAY);
  const [scopeType, setScopeType] = useState<typeof BY_SHOP | typeof BY_GUIDE>(BY_SHOP);
  // The entry for all shops of the district has no code.
  const shopCodes = scope.district?.shops
    .map(({ code }) => code)
    .filter((code) => code !== null)
    .join(',');
  // Entries with the codes null, "A1" and "B2" give the `shopCode` "A1,B2". Without a district the
  // whole chain stops at `?.` and `shopCode` is undefined.
  const groups = useLoaded(
    spellGroup,
    scope.query && { scopeType, dateRange, shopCode: shopCodes },
  );
  // Hides only the switch between shops and guides. `scopeType` keeps its value and is still sent,
  // so the earlier grouping is back when another period is chosen.
  const isMine = dateRange === DateRanges.MINE;
  return (
    <DataScreen
      scope={scope}
      title="社交拼团"
      switchTarget={null}
      bar={
        <>
          <DistrictSelectBar district={scope.district} />
          <Bar>
            <Pills options={periods} chosen={dateRange} onChoose={setDateRange} />
          </Bar>
        </>
      }
      refreshes={[groups]}
    >
      <FiguresCard
        figures={groups}
        title="拼团统计"
        CardHeaderComponent={
          isMine ? null : (
            <CardChoice
              labels={{ [BY_SHOP]: '按门店', [BY_GUIDE]: '按导购' }}
              chosen={scopeType}
              onChoose={setScopeType}
            />
          )
        }
        bodyStyle={{ minHeight: 190 }}
      >
        <DataTable columns={columns} rows={groups.records} />
      </FiguresCard>
    </DataScreen>
  );
}

export const { district: groupBuyingScene } = dashboardScenes({
  key: 'socialSpellGroup',
  title: '社交拼团',
  screen: GroupBuyingScreen,
});

const money = { width: 64, as: 'exactMoney' } as const;

/**
 * The columns need 330 points in all: 86 + 52 + 3 × 64.
 */
const columns: Column<GroupBuyingRow>[] = [
  { title: '名称', width: 86, field: 'name' },
  { title: '访问会员', width: 52, field: 'visit_mem_num', as: 'count' },
  { title: '销售额', field: 'sales_money', ...money },
  { title: '奖励', field: 'reward_money', ...money },
  { title: '合计', field: 'total_money', ...money },
];
