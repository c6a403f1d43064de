/*
 * Shows a month's rewards as totals above a table with one row per shop. The month switch changes
 * `period`, which both requests use, so totals and rows cover the same month. The table's order
 * goes only into the request for the rows. From a shop's row, the retailer's reward opens the
 * details of its staff.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatTaskReward } from '#apps/sharing/format_task_reward.ts';
import { reward, rewardTable } from '#apps/sharing/tasks/statistics.ts';
import type { RewardFigures, ShopReward } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { LinkCell, platformRewardColumn, retailerRewardColumn, shopColumn } from './columns';
import { monthPeriod } from './figures';
import { Help } from './Help';
import { MonthSwitch } from './MonthSwitch';
import { Figure } from './OverviewCards';
import { ShareDataScreen, TableTitle } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import { staffRewardDetailScene } from './StaffRewardDetailScreen';

/**
 * Kept outside the component, so that a redraw of the screen passes the same list and doesn't draw
 * all rows again.
 */
const columns: DataColumn<ShopReward>[] = [
  shopColumn('share_task_data_award_call_shop_manager'),
  {
    title: '总奖励金额\n(元)',
    flexGrow: 1.8,
    code: 'total_amount',
    sort: 'asc',
    renderColumn: ({ total_amount }) => formatTaskReward(total_amount),
  },
  platformRewardColumn,
  {
    ...retailerRewardColumn,
    // Replaces the shared column's plain text with a link. The row's colour is passed on, because
    // the table colours only cells that are strings.
    renderColumn: (row, color) => <RetailerReward row={row} color={color} />,
  },
];

/**
 * A component of its own because it needs the router hook, and `renderColumn` is a plain function
 * called in a loop, where React's rules allow no hooks. The amount still comes from the shared
 * column's `renderColumn`, so its format stays the same as elsewhere.
 */
function RetailerReward({ row, color }: { row: ShopReward; color: string }) {
  const router = useRouter();
  // The empty object covers a row without a shop, where reading `name` or `id` directly would
  // throw.
  const { name = '', id: shop_id } = row.shop ?? {};
  return (
    <LinkCell
      text={retailerRewardColumn.renderColumn(row)}
      color={color}
      label={`${name}的导购奖励`}
      event="share_task_data_award_shop_data"
      // The row for staff without a shop has no shop id, and can't be opened.
      onPress={
        shop_id === undefined ? undefined : () => router.open(staffRewardDetailScene, { shop_id })
      }
    />
  );
}

/** The rewards that the staff of all shops earned in a month. */
function RewardDataScreen() {
  const { staff } = useLaunch();
  // Has to be the current month, because `MonthSwitch` starts on that tab without calling
  // `setDate`.
  const [period, setPeriod] = useState(() => monthPeriod());
  // The same direction as the `sort` of the total column, so that the arrow fits the first rows.
  // The first press on that title then asks for "desc".
  const choices = useTableChoices({ total_amount: 'asc' });
  // Passed to the layout as `totals`, so the table waits until these are loaded, although the rows
  // are requested separately.
  const totals = useLoaded(reward, { staff, date: period });
  const query = { staff, date: period, sort: choices.sort };
  const rows = useLoaded(rewardTable, query);
  return (
    <ShareDataScreen
      monthSwitch={<MonthSwitch setDate={setPeriod} event="share_task_data_award" />}
      totals={totals}
      rows={rows}
      tableHead={columns}
      choices={choices}
    >
      <Totals {...totals.result} />
      <TableTitle title="门店奖励数据" topic="tableReward" source="奖励情况-门店奖励数据" />
    </ShareDataScreen>
  );
}

function Totals(totals: RewardFigures) {
  const { platform_amount, platform_withdrawn_amount } = totals;
  const { retailer_amount, retailer_withdrawn_amount } = totals;
  // Each entry holds a name, the amount earned and the amount withdrawn, in that order. The third
  // figure of a line is the difference: with 80 earned and 30 withdrawn, 50 goes to
  // `formatTaskReward`. `as const` keeps the positions typed, so that the name isn't mixed up with
  // the amounts.
  const parts = [
    ['平台', platform_amount, platform_withdrawn_amount],
    ['商户', retailer_amount, retailer_withdrawn_amount],
  ] as const;
  return (
    <View style={local.card}>
      <View style={local.line}>
        <Figure
          isLarge
          label="总奖励金额"
          value={formatTaskReward(totals.total_amount)}
          unit="元"
        />
        <Help topic="rewardStatistics" source="奖励情况-数据概览" />
      </View>
      {parts.map(([who, amount, withdrawn]) => (
        <View key={who} style={local.line}>
          <Figure label={`${who}奖励金额`} value={formatTaskReward(amount)} unit="元" />
          <Figure label={`${who}已提金额`} value={formatTaskReward(withdrawn)} unit="元" />
          <Figure
            label={`${who}未提金额`}
            value={formatTaskReward(Number(amount) - Number(withdrawn))}
            unit="元"
          />
        </View>
      ))}
    </View>
  );
}

export const rewardDataScene = scene({
  key: 'reward',
  title: '奖励数据',
  screen: RewardDataScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `line` is used for the grand total and for both parts. Its figures stretch, which pushes the
 * help button to the right edge of the first line.
 */
const local = StyleSheet.create({
  card: { gap: 14, margin: 8, padding: 12, borderRadius: 8, backgroundColor: Theme.GRAY_1 },
  line: { flexDirection: 'row', gap: 8 },
});
