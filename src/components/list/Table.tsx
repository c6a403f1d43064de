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
  const { layout, columns, fixedLeft, scrolling, fixedRight } = useMemo(
    () => arrangeColumns({ width, headerHeight, rowHeight, debug, children }),
    [width, headerHeight, rowHeight, debug, children],
  );
  const drawColumns = (part: Column[]) => (
    <>
      <View style={rowStyle(layout)}>
        {part.map((column) => drawHeaderCell({ column, layout }))}
      </View>
      {Array.from({ length: Math.ceil(count / ROWS_PER_FRAME) }, (_, group) => (
        <RowGroup
          key={group}
          columns={part}
          layout={layout}
          data={data}
          from={group * ROWS_PER_FRAME}
        />
      ))}
    </>
  );
  // Reserves the space of the rows that are not drawn yet.
  const minHeight = headerHeight + data.length * rowHeight;

  if (!layout.scrolls) {
    return (
      <View style={[local.wholeTable, { width, minHeight }, style]}>{drawColumns(columns)}</View>
    );
  }
  return (
    <View style={[local.row, { width, minHeight }, style]}>
      <View>{drawColumns(fixedLeft)}</View>
      <HorizontalColumns
        headerHeight={headerHeight}
        columnWidths={scrolling.map((column) => column.width + GUTTER)}
      >
        {drawColumns(scrolling)}
      </HorizontalColumns>
      {fixedRight.length > 0 && <View>{drawColumns(fixedRight)}</View>}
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

interface RowGroupProps {
  columns: Column[];
  layout: CellLayout;
  data: readonly unknown[];
  /** Index of the first row of the group. */
  from: number;
}

const rowsOf = ({ data, from }: RowGroupProps) => data.slice(from, from + ROWS_PER_FRAME);

/** Some rows of the table. They are drawn again only when one of them or the layout has changed. */
const RowGroup = memo(
  (group: RowGroupProps) => {
    const { columns, layout, from } = group;
    return rowsOf(group).map((record, index) => (
      <View key={index} style={rowStyle(layout)}>
        {columns.map((column) => drawCell({ column, record, row: from + index, layout }))}
      </View>
    ));
  },
  (before, after) =>
    before.columns === after.columns &&
    before.layout === after.layout &&
    isEqual(rowsOf(before), rowsOf(after)),
);

type LayoutOptions = Omit<CellLayout, 'scrolls'> & Pick<TableProps, 'width' | 'children'>;

/** Reads the columns from the children, and sorts them into those that scroll and those that stay in place. */
function arrangeColumns({ width, children, ...sizes }: LayoutOptions) {
  const columns = Children.toArray(children)
    .filter((child) => isValidElement<TableColumnProps>(child))
    .map(
      ({ props }, index): Column => ({
        ...props,
        index,
        sticky: index === 0 ? 'left' : props.sticky,
      }),
    );
  const neededWidth = columns.reduce((sum, column) => sum + column.width + GUTTER, GUTTER);
  const layout: CellLayout = { ...sizes, scrolls: neededWidth >= width };
  return {
    layout,
    columns,
    fixedLeft: columns.filter(({ sticky }) => sticky === 'left'),
    scrolling: columns.filter(({ sticky }) => !sticky),
    fixedRight: columns.filter(({ sticky }) => sticky === 'right'),
  };
}

const rowStyle = ({ scrolls }: CellLayout) => (scrolls ? local.row : local.wholeRow);

/** Describes a column. The `Table` around it reads the props and draws the cells. */
function TableColumn<Row = unknown>(_: TableColumnProps<Row>) {
  return null;
}

export const Table = Object.assign(RecordTable, { Column: TableColumn });

const local = StyleSheet.create({
  row: { flexDirection: 'row' },
  wholeRow: { ...cellBorder, flexDirection: 'row', justifyContent: 'space-between' },
  wholeTable: { flexGrow: 1 },
  empty: {
    flexGrow: 1,
    width: '100%',
    minHeight: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyText: { color: Theme.CAPTION_TEXT_COLOR },
});
