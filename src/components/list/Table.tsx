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

/** A table of records. When it scrolls sideways, the first column stays. */
function Grid<Row>(props: TableProps<Row>) {
  const { data, emptyText = '暂无数据', TableEmptyComponent, style } = props;
  if (data?.length) return <Rows {...props} data={data} />;
  if (TableEmptyComponent) return renderSlot(TableEmptyComponent);
  return (
    <View style={[local.empty, style]}>
      <Text style={local.emptyText}>{emptyText}</Text>
    </View>
  );
}

function Rows<Row>({
  width,
  headerHeight = Theme.TABLE_HEADER_HEIGHT,
  rowHeight = Theme.TABLE_ROW_HEIGHT,
  data,
  debug = false,
  style,
  children,
}: TableProps<Row> & { data: readonly Row[] }) {
  const count = useGrowing(data.length);
  const { columns, layout, scrollingWidths, ...draw } = useMemo(
    () => layOut({ width, headerHeight, rowHeight, debug, children }),
    [width, headerHeight, rowHeight, debug, children],
  );
  const drawPieces = (drawRow: DrawRow) =>
    Array.from({ length: Math.ceil(count / PIECE) }, (_, piece) => (
      <Piece key={piece} data={data} from={piece * PIECE} draw={drawRow} />
    ));
  // Reserves the space of the rows that are not drawn yet.
  const minHeight = headerHeight + data.length * rowHeight;

  if (!layout.scrolls) {
    return (
      <View style={[local.fitted, { width, minHeight }, style]}>
        <View style={[local.spread, local.border]}>
          {columns.map((column) => drawHeaderCell({ column, layout }))}
        </View>
        {drawPieces(draw.drawWholeRow)}
      </View>
    );
  }
  const drawFixedColumn = (column: Column) => (
    <View key={column.index}>
      {drawHeaderCell({ column, layout, border: true, fixed: true })}
      {drawPieces(draw.drawFixedCell[column.index]!)}
    </View>
  );
  const [first, ...others] = columns;
  return (
    <View style={[local.row, { width, minHeight }, style]}>
      {first && drawFixedColumn(first)}
      {others.filter(({ sticky }) => sticky === 'left').map(drawFixedColumn)}
      <HorizontalColumns headerHeight={headerHeight} columns={scrollingWidths}>
        <View style={local.row}>
          {others
            .filter(({ sticky }) => !sticky)
            .map((column) => drawHeaderCell({ column, layout, border: true }))}
        </View>
        {drawPieces(draw.drawScrollingRow)}
      </HorizontalColumns>
      {others.filter(({ sticky }) => sticky === 'right').map(drawFixedColumn)}
    </View>
  );
}

/** Rows per frame: a long table is drawn in pieces, so that the screen stays responsive. */
const PIECE = 20;

/** The number of rows to draw so far. It grows with every frame. */
function useGrowing(length: number): number {
  const [count, setCount] = useState(PIECE);
  useEffect(() => {
    if (count >= length) return;
    const frame = requestAnimationFrame(() => setCount(count + PIECE));
    return () => cancelAnimationFrame(frame);
  }, [count, length]);
  return Math.min(count, length);
}

type DrawRow = (record: unknown, row: number) => ReactNode;

interface PieceProps {
  data: readonly unknown[];
  from: number;
  draw: DrawRow;
}

const rowsOf = ({ data, from }: PieceProps) => data.slice(from, from + PIECE);

/** Some rows of the table. They are not drawn again when rows are added behind them. */
const Piece = memo(
  (piece: PieceProps) => rowsOf(piece).map((record, row) => piece.draw(record, piece.from + row)),
  (before, after) => before.draw === after.draw && isEqual(rowsOf(before), rowsOf(after)),
);

type LayoutOptions = Omit<CellLayout, 'scrolls'> & Pick<TableProps, 'width' | 'children'>;

/** Works out the columns, and the functions that draw their rows. The result is kept until the columns change. */
function layOut({ width, children, ...sizes }: LayoutOptions) {
  const columns = Children.toArray(children)
    .filter((child) => isValidElement<TableColumnProps>(child))
    .map(({ props }, index): Column => ({ ...props, index }));
  const needed = columns.reduce((sum, column) => sum + column.width + GUTTER, GUTTER);
  const layout: CellLayout = { ...sizes, scrolls: needed >= width };

  const scrolling = columns.filter(({ sticky, index }) => index > 0 && !sticky);
  const drawWholeRow: DrawRow = (record, row) => (
    <View key={row} style={[local.spread, local.border]}>
      {columns.map((column) => drawCell({ column, record, row, layout }))}
    </View>
  );
  const drawScrollingRow: DrawRow = (record, row) => (
    <View key={row} style={local.row}>
      {scrolling.map((column) => drawCell({ column, record, row, layout, border: true }))}
    </View>
  );
  const drawFixedCell = columns.map(
    (column): DrawRow =>
      (record, row) =>
        drawCell({ column, record, row, layout, border: true }),
  );
  return {
    columns,
    layout,
    scrollingWidths: scrolling.map((column) => column.width + GUTTER),
    drawWholeRow,
    drawScrollingRow,
    drawFixedCell,
  };
}

/** Describes a column of a `Table`, which reads the props and draws the cells. */
function TableColumn<Row = unknown>(_: TableColumnProps<Row>) {
  return null;
}

export const Table = Object.assign(Grid, { Column: TableColumn });

const local = StyleSheet.create({
  row: { flexDirection: 'row' },
  spread: { flexDirection: 'row', justifyContent: 'space-between' },
  fitted: { flexGrow: 1 },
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
