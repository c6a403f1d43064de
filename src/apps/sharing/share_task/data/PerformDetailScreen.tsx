/*
 * Shows a table of staff for one task, filtered by shop, person and share state. The filters and
 * the table's order live in the screen's state and are combined into one query for the rows. The
 * export link gets the same filters and order, so the spreadsheet matches the table. Marked row
 * and pressed titles are kept in `choices`, which the table reads and changes.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { performDetail } from '#apps/sharing/tasks/statistics.ts';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import type { PerformRow } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { onlineSalesColumn, PersonLine, ShopName, shopSalesColumn } from './columns';
import { ExportLink } from './ExportLink';
import { formatCount, formatSales } from './figures';
import { Help } from './Help';
import { FilterLine, ShareDataScreen } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import { FilterButton, type FilterChoice, unfiltered } from './ShareSearchPicker';

/** Writes "-" instead of 0 for staff who haven't shared the task. */
const figure = (value: number | undefined, { shared }: PerformRow, format: typeof formatSales) =>
  Number(value) > 0 || shared ? format(value ?? 0) : '-';

/**
 * Defined outside the component so that the list stays the same between draws; a new one would
 * draw all rows again. The titles serve as React keys, so no two may be equal.
 */
const columns: DataColumn<PerformRow>[] = [
  {
    title: '员工',
    type: 'txt',
    flexGrow: 1.6,
    minWidth: 60,
    renderColumn: ({ staff }) => (
      <View>
        <PersonLine
          name={staff?.name}
          phone={staff?.phone}
          // The pencil only marks a missing phone number. It can't be pressed.
          icon={staff?.phone ? 'phone' : 'square-edit-outline'}
        />
        <ShopName shop={staff?.shop} />
      </View>
    ),
  },
  {
    title: '分享\n状态',
    type: 'txt',
    code: 'shared',
    sort: 'asc',
    renderColumn: ({ shared }) => (shared ? '已分享' : '未分享'),
  },
  {
    title: '访问\n人数',
    code: 'shared_num',
    sort: 'desc',
    // With no value, a person who has shared gets a formatted 0 and one who hasn't gets "-". A
    // value above 0 is shown in both cases.
    renderColumn: (row) => figure(row.shared_num, row, formatCount),
  },
  {
    ...onlineSalesColumn,
    flexGrow: 2,
    // Must come after the spread, or the shared column's own `renderColumn` would win and the "-"
    // would be lost.
    renderColumn: (row) => figure(row.total_ordered_amount, row, formatSales),
  },
  {
    ...shopSalesColumn,
    flexGrow: 2,
    renderColumn: (row) => figure(row.three_days_total_shopped_amount, row, formatSales),
  },
];

/**
 * Null stands for no filter, which leaves `false` free to mean "not shared". A check for
 * truthiness would mix up the two.
 */
const shareStates = [
  { label: '全部分享状态', value: null },
  { label: '已分享', value: true },
  { label: '未分享', value: false },
];

interface PerformDetailScreenProps {
  /** The task's name. */
  title: string;
  id: Id;
}

/** Lists for one task which staff have shared it, and with what result. */
function PerformDetailScreen({ title, id }: PerformDetailScreenProps) {
  const { staff } = useLaunch();
  const [shop, setShop] = useState<FilterChoice>(unfiltered.shop);
  const [person, setPerson] = useState<FilterChoice>(unfiltered.staff);
  const [shared, setShared] = useState<boolean | null>(null);
  // Must agree with the `sort` of the "shared" column. The title's arrow starts from the column
  // and the request from this value, so different directions would make the arrow contradict the
  // rows.
  const choices = useTableChoices({ shared: 'asc' });
  useSceneBar({
    title: `${title} 执行明细`,
    right: <Help topic="performDetail" source="任务执行明细" color="white" />,
  });
  const { sort } = choices;
  // Also passed to the staff picker, so that it knows the chosen shop.
  const shop_id = shop.id ?? null;
  // Leaves out `staff` and `sort`, because `ExportLink` reads the staff itself and takes the order
  // as a separate prop. The table's query adds both below.
  const filters = { shared, task_id: id, staff_id: person.id ?? null, shop_id };
  const query = { staff, ...filters, sort };
  const rows = useLoaded(performDetail, query);
  return (
    <ShareDataScreen rows={rows} tableHead={columns} choices={choices}>
      <FilterLine>
        <FilterButton selectType="shop" chosen={shop} onChoose={setShop} />
        <FilterButton selectType="staff" shop_id={shop_id} chosen={person} onChoose={setPerson} />
        <ChoiceButton onWhite options={shareStates} chosen={shared} onChoose={setShared} />
      </FilterLine>
      <FilterLine
        right={
          <ExportLink
            name={`${title}执行明细`}
            path="staff_tasks/statistics_by_staff.xls"
            query={filters}
            sort={sort}
          />
        }
      />
    </ShareDataScreen>
  );
}

/**
 * Has no fixed title, because the screen sets one from the task's name.
 */
export const performDetailScene = scene({
  key: 'performDetail',
  screen: PerformDetailScreen,
  navBarStyle: styles.newNavBarStyle,
});
