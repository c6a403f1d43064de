/*
 * Shows a month's results task by task, for one fixed shop or for all shops. For all shops a
 * switch splits the rows by shop, which adds a shop column and a shop filter. Month, split,
 * filters and sorting are state of the screen, from which the query for `taskStatistics` and the
 * export link are both derived, so that they stay in step. The fixed shop, if there is one, takes
 * precedence over the shop filter.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { taskStatistics } from '#apps/sharing/tasks/statistics.ts';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskFigures } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  onlineSalesColumn,
  rateColumn,
  shopColumn,
  shopSalesColumn,
  visitorsColumn,
} from './columns';
import { ExportLink } from './ExportLink';
import { monthPeriod } from './figures';
import { Help } from './Help';
import { MonthSwitch } from './MonthSwitch';
import { FilterLine, ShareDataScreen } from './ShareDataScreen';
import { CellText, type DataColumn, useTableChoices } from './ShareDataTable';
import { FilterButton, type FilterChoice, unfiltered } from './ShareSearchPicker';

const taskColumn: DataColumn<TaskFigures> = {
  title: '任务',
  type: 'txt',
  renderColumn: ({ task }, color) => (
    <CellText numberOfLines={2} style={{ color }}>
      {task?.name || '-'}
    </CellText>
  ),
};
/**
 * Both tables are built from these columns, so a change here shows with and without the shop
 * column. The title of the visitors' column is replaced for this screen alone.
 */
const figureColumns = [
  rateColumn,
  { ...visitorsColumn, title: '访问\n人数' },
  onlineSalesColumn,
  shopSalesColumn,
];
const columns = [taskColumn, ...figureColumns];
const columnsWithShop = [
  taskColumn,
  { ...shopColumn('share_task_data_area_detail_call_shop_manager'), flexGrow: 1.5 },
  ...figureColumns,
];

interface TaskExecutionDetailScreenProps {
  /** Without an id the screen covers all shops. */
  shop_id?: Id | null;
  shop_name?: string;
}

/**
 * Lists the results of a month's tasks in one shop or in all shops. The user can split the results of all shops by
 * shop.
 */
function TaskExecutionDetailScreen({
  shop_id: onlyShopId,
  shop_name = '',
}: TaskExecutionDetailScreenProps) {
  const { staff } = useLaunch();
  const [period, setPeriod] = useState(() => monthPeriod());
  // This can only become true on a screen opened without a shop, because the switch that sets it
  // is left out otherwise.
  const [isSplit, setSplit] = useState(false);
  const [shop, setShop] = useState<FilterChoice>(unfiltered.shop);
  const [task, setTask] = useState<FilterChoice>(unfiltered.task);
  const choices = useTableChoices({ share_ratio: 'asc' });
  const name = `${shop_name}执行详情`;
  useSceneBar({
    title: name,
    right: (
      <Help
        topic="tableTask"
        source={onlyShopId ? '门店任务执行情况' : '任务执行情况'}
        color="white"
      />
    ),
  });

  const { sort } = choices;
  // A fixed shop counts as split too. This value sets `spread` and the export path, whereas
  // `isSplit` alone adds the shop column and the shop filter, which would be pointless with a
  // single fixed shop.
  const isByShop = !!onlyShopId || isSplit;
  // The shop filter only applies while the results are split by shop.
  const shop_id = onlyShopId || (isSplit && shop.id) || null;
  // On a screen without a fixed shop, choosing shop 5 gives a `shop_id` of 5 while split and null
  // once the switch is off. The `shop` state keeps the choice, so it applies again when the user
  // splits again.
  const filters = { shop_id, task_id: task.id ?? null, spread: isByShop };
  const rows = useLoaded(taskStatistics, { staff, date: period, ...filters, sort });
  // The link has two possible places: with a fixed shop it sits beside the task filter, otherwise
  // the split switch takes that place and the link gets a line of its own.
  const exportLink = (
    <ExportLink
      name={name}
      path={isByShop ? 'tasks/statistics_by_shop.xls' : 'tasks/statistics.xls'}
      query={{ ...filters, ...period }}
      sort={sort}
    />
  );
  // The surrounding touchable handles the press and carries the checked state for accessibility.
  // The checkbox inside has `touchable` off and just displays the value.
  const splitSwitch = (
    <TrackableTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSplit }}
      hitSlop={12}
      event="share_task_data_area_detail_all_shop"
      onPress={() => setSplit(!isSplit)}
      style={local.split}
    >
      <Checkbox touchable={false} size={16} value={isSplit} />
      <Text style={local.splitText}>展开到门店</Text>
    </TrackableTouchableOpacity>
  );
  return (
    <ShareDataScreen
      monthSwitch={
        <MonthSwitch
          setDate={setPeriod}
          event={onlyShopId ? 'share_task_data_shop_detail' : 'share_task_data_area_detail'}
          properties={onlyShopId ? { shop_id: onlyShopId } : undefined}
        />
      }
      rows={rows}
      tableHead={isSplit ? columnsWithShop : columns}
      choices={choices}
    >
      <FilterLine right={onlyShopId ? exportLink : splitSwitch}>
        <FilterButton selectType="task" chosen={task} onChoose={setTask} />
        {isSplit && <FilterButton selectType="shop" chosen={shop} onChoose={setShop} />}
      </FilterLine>
      {!onlyShopId && <FilterLine right={exportLink} />}
    </ShareDataScreen>
  );
}

export const taskExecutionDetailScene = scene({
  key: 'taskDetail',
  title: '任务详情',
  screen: TaskExecutionDetailScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * The component can use these styles although they are defined after it, because it reads `local`
 * when it renders, by which time the module has been evaluated.
 */
const local = StyleSheet.create({
  split: { ...styles.layoutRowStartCenter, gap: 4 },
  splitText: { fontSize: 13, color: Theme.TEXT_COLOR },
});
