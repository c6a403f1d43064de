/*
 * Shows what the guides of one shop earned in a month: the number of rewarded tasks, the total,
 * and the platform's and retailer's parts. The shop comes from the scene's parameters and stays
 * fixed, while month, guide and sorting are state of the screen and go into the query for
 * `rewardsByStaff`. The screen has neither totals nor an export.
 */
import { useState } from 'react';
import { formatTaskReward } from '#apps/sharing/format_task_reward.ts';
import { rewardsByStaff } from '#apps/sharing/tasks/statistics.ts';
import type { StaffReward } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { platformRewardColumn, retailerRewardColumn, staffColumn } from './columns';
import { formatCount, monthPeriod } from './figures';
import { Help } from './Help';
import { MonthSwitch } from './MonthSwitch';
import { FilterLine, ShareDataScreen } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import { FilterButton, type FilterChoice, unfiltered } from './ShareSearchPicker';

/**
 * The two shared reward columns put three figures in a cell: 5 earned with 2 withdrawn reads "5.0"
 * above "2.0/3.0". Their own `flexGrow` of 1.5 is overridden with 1.2, level with the total.
 */
const columns: DataColumn<StaffReward>[] = [
  staffColumn('导购', 'share_task_data_award_detail_call_guide'),
  {
    title: '获得奖励\n任务数',
    code: 'completed_platform_task_count',
    sort: 'desc',
    renderColumn: ({ completed_platform_task_count }) => formatCount(completed_platform_task_count),
  },
  {
    title: '总奖励金\n额(元)',
    flexGrow: 1.2,
    code: 'total_amount',
    sort: 'asc',
    renderColumn: ({ total_amount }) => formatTaskReward(total_amount),
  },
  { ...platformRewardColumn, flexGrow: 1.2 },
  { ...retailerRewardColumn, flexGrow: 1.2 },
];

/** The rewards that each guide of a shop earned in a month. */
function StaffRewardDetailScreen({ shop_id }: { shop_id: Id }) {
  const { staff } = useLaunch();
  const [period, setPeriod] = useState(() => monthPeriod());
  const [guide, setGuide] = useState<FilterChoice>(unfiltered.staff);
  // The key is the `code` of the second column, and the direction is the one which that column
  // gives as its `sort`.
  const choices = useTableChoices({ completed_platform_task_count: 'desc' });
  useSceneBar({ right: <Help topic="rewardDetail" source="导购奖励情况" color="white" /> });
  // `staff` comes from the launch data, while the guide chosen in the filter goes in as
  // `staff_id`, so the two mustn't be mixed up. Without a chosen guide `staff_id` is null.
  const query = { staff, date: period, shop_id, staff_id: guide.id ?? null, sort: choices.sort };
  const rows = useLoaded(rewardsByStaff, query);
  return (
    <ShareDataScreen
      monthSwitch={<MonthSwitch setDate={setPeriod} event="share_task_data_award_detail" />}
      rows={rows}
      tableHead={columns}
      choices={choices}
    >
      <FilterLine centred>
        <FilterButton selectType="staff" shop_id={shop_id} chosen={guide} onChoose={setGuide} />
      </FilterLine>
    </ShareDataScreen>
  );
}

export const staffRewardDetailScene = scene({
  key: 'rewardDetail',
  title: '奖励数据',
  screen: StaffRewardDetailScreen,
  navBarStyle: styles.newNavBarStyle,
});
