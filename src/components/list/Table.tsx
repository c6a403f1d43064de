import {
  Children,
  isValidElement,
  memo,
  type ReactNode,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isEqual } from '#shell/common/is_equal.ts';
import { Theme } from '#shell/common/theme.ts';
import { renderSlot, type Slot } from '../slot';
import { Text } from '../text/Text';
import { HorizontalColumns } from './HorizontalColumns';
import {
  type CellLayout,
  type Column,
  cellBorder,
  drawCell,
  drawHeaderCell,
  GUTTER,
  type TableColumnProps,
} from './table_cells';

export interface TableProps<Row = unknown> {
  /** Width of the table. Columns that don't fit scroll sideways. */
  width: number;
  headerHeight?: number;
  rowHeight?: number;
  data?: readonly Row[] | null;
  emptyText?: string;
  TableEmptyComponent?: Slot;
  /** Gives every cell a random background colour. */
  debug?: boolean;
  style?: StyleProp<ViewStyle>;
  /** `Table.Column` elements. */
  children?: ReactNode;
}

/** A table of records. When it scrolls sideways, the first column stays in place. */
function RecordTable<Row>(props: TableProps<Row>) {
  const { data, emptyText = '暂无数据', TableEmptyComponent, style } = props;
  if (data?.length) return <FilledTable {...props} data={data} />;
  if (TableEmptyComponent) return renderSlot(TableEmptyComponent);
  return (
    <View style={[local.empty, style]}>
      <Text style={local.emptyText}>{emptyText}</Text>
    </View>
  );
}

function FilledTable<Row>({
  width,
  headerHeight = Theme.TABLE_HEADER_HEIGHT,
  rowHeight = Theme.TABLE_ROW_HEIGHT,
  data,
  debug = false,
  style,
  children,
}: TableProps<Row> & { data: readonly Row[] }) {
  const count = useGrowingCount(data.length);
  const { columns, scrollingColumns, layout, drawWholeRow, drawScrollingRow, drawFixedCell } =
    useMemo(
      () => layOut({ width, headerHeight, rowHeight, debug, children }),
      [width, headerHeight, rowHeight, debug, children],
    );
  const drawRows = (drawRow: DrawRow) =>
    Array.from({ length: Math.ceil(count / ROWS_PER_FRAME) }, (_, group) => (
      <RowGroup key={group} data={data} from={group * ROWS_PER_FRAME} drawRow={drawRow} />
    ));
  // Reserves the space of the rows that are not drawn yet.
  const minHeight = headerHeight + data.length * rowHeight;

  if (!layout.scrolls) {
    return (
      <View style={[local.wholeTable, { width, minHeight }, style]}>
        <View style={[local.wholeRow, local.border]}>
          {columns.map((column) => drawHeaderCell({ column, layout }))}
        </View>
        {drawRows(drawWholeRow)}
      </View>
    );
  }
  const drawFixedColumn = (column: Column) => (
    <View key={column.index}>
      {drawHeaderCell({ column, layout, border: true, fixed: true })}
      {drawRows(drawFixedCell[column.index]!)}
    </View>
  );
  const [first, ...others] = columns;
  return (
    <View style={[local.row, { width, minHeight }, style]}>
      {first && drawFixedColumn(first)}
      {others.filter(({ sticky }) => sticky === 'left').map(drawFixedColumn)}
      <HorizontalColumns
        headerHeight={headerHeight}
        columns={scrollingColumns.map((column) => column.width + GUTTER)}
      >
        <View style={local.row}>
          {scrollingColumns.map((column) => drawHeaderCell({ column, layout, border: true }))}
        </View>
        {drawRows(drawScrollingRow)}
      </HorizontalColumns>
      {others.filter(({ sticky }) => sticky === 'right').map(drawFixedColumn)}
    </View>
  );
}

/** A long table is drawn in groups of rows, one in each frame, so that the screen stays responsive. */
const ROWS_PER_FRAME = 20;

/** Returns the number of rows to draw so far. It grows with every frame. */
function useGrowingCount(length: number): number {
  const [count, setCount] = useState(ROWS_PER_FRAME);
  useEffect(() => {
    if (count >= length) return;
    const frame = requestAnimationFrame(() => setCount(count + ROWS_PER_FRAME));
    return () => cancelAnimationFrame(frame);
  }, [count, length]);
  return Math.min(count, length);
}

type DrawRow = (record: unknown, row: number) => ReactNode;

interface RowGroupProps {
  data: readonly unknown[];
  /** Index of the first row of the group. */
  from: number;
  drawRow: DrawRow;
}

const rowsOf = ({ data, from }: RowGroupProps) => data.slice(from, from + ROWS_PER_FRAME);

/** Some rows of the table. They are drawn again only when one of them has changed. */
const RowGroup = memo(
  (group: RowGroupProps) =>
    rowsOf(group).map((record, index) => group.drawRow(record, group.from + index)),
  (before, after) => before.drawRow === after.drawRow && isEqual(rowsOf(before), rowsOf(after)),
);

type LayoutOptions = Omit<CellLayout, 'scrolls'> & Pick<TableProps, 'width' | 'children'>;

/** Reads the columns from the children, and creates the functions that draw their cells. */
function layOut({ width, children, ...sizes }: LayoutOptions) {
  const columns = Children.toArray(children)
    .filter((child) => isValidElement<TableColumnProps>(child))
    .map(({ props }, index): Column => ({ ...props, index }));
  const neededWidth = columns.reduce((sum, column) => sum + column.width + GUTTER, GUTTER);
  const layout: CellLayout = { ...sizes, scrolls: neededWidth >= width };

  const scrollingColumns = columns.filter(({ sticky, index }) => index > 0 && !sticky);
  const drawWholeRow: DrawRow = (record, row) => (
    <View key={row} style={[local.wholeRow, local.border]}>
      {columns.map((column) => drawCell({ column, record, row, layout }))}
    </View>
  );
  const drawScrollingRow: DrawRow = (record, row) => (
    <View key={row} style={local.row}>
      {scrollingColumns.map((column) => drawCell({ column, record, row, layout, border: true }))}
    </View>
  );
  const drawFixedCell = columns.map(
    (column): DrawRow =>
      (record, row) =>
        drawCell({ column, record, row, layout, border: true }),
  );
  return { columns, scrollingColumns, layout, drawWholeRow, drawScrollingRow, drawFixedCell };
}

/** Describes a column. The `Table` around it reads the props and draws the cells. */
function TableColumn<Row = unknown>(_: TableColumnProps<Row>) {
  return null;
}

export const Table = Object.assign(RecordTable, { Column: TableColumn });

const local = StyleSheet.create({
  row: { flexDirection: 'row' },
  wholeRow: { flexDirection: 'row', justifyContent: 'space-between' },
  wholeTable: { flexGrow: 1 },
  border: cellBorder,
  empty: {
    flexGrow: 1,
    width: '100%',
    minHeight: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyText: { color: Theme.CAPTION_TEXT_COLOR },
});
