import {
  Children,
  Fragment,
  isValidElement,
  memo,
  type ReactNode,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { Theme } from '#shell/common/theme.ts';
import { drawPart, type Part } from '../part';
import { Text } from '../text/Text';
import { Sideways } from './Sideways';

export interface TableColumnProps<Row = unknown> {
  title?: string;
  /** Width of the content, without the gutters. */
  width: number;
  align?: 'left' | 'center' | 'right';
  renderItem?: (record: Row, column: number, row: number) => ReactNode;
  renderText?: (record: Row, column: number) => string | number | null | undefined;
  titleStyle?: StyleProp<TextStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  cellStyle?: StyleProp<ViewStyle>;
  /** Replaces the header cell, except in a fixed column. */
  HeaderComponent?: Part<{ style?: StyleProp<ViewStyle> }>;
  /** Fixes the column to that edge while the others scroll. */
  sticky?: 'left' | 'right';
}

export interface TableProps<Row = unknown> {
  /** Width of the table. Columns that don't fit scroll sideways. */
  width: number;
  headerHeight?: number;
  rowHeight?: number;
  data?: readonly Row[] | null;
  emptyText?: string;
  TableEmptyComponent?: Part;
  /** Gives every cell a random background colour. */
  debug?: boolean;
  style?: StyleProp<ViewStyle>;
  /** `Table.Column` elements. */
  children?: ReactNode;
}

interface Column extends TableColumnProps {
  index: number;
}

const GUTTER = Theme.TABLE_CELL_GUTTER;

/** A table of records. When it scrolls sideways, the first column stays. */
function Grid<Row>(props: TableProps<Row>) {
  const { data, emptyText = '暂无数据', TableEmptyComponent, style } = props;
  if (data?.length) return <Rows {...props} data={data} />;
  if (TableEmptyComponent) return drawPart(TableEmptyComponent);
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
  const { columns, scrolls, scrolling, headerCell, pieceOf } = useMemo(
    () => layOut({ width, headerHeight, rowHeight, debug, children }),
    [width, headerHeight, rowHeight, debug, children],
  );
  const pieces = (draw: DrawRow) =>
    Array.from({ length: Math.ceil(count / PIECE) }, (_, piece) => (
      <Piece key={piece} data={data} from={piece * PIECE} draw={draw} />
    ));
  // Reserves the space of the rows that are not drawn yet.
  const minHeight = headerHeight + data.length * rowHeight;

  if (!scrolls) {
    return (
      <View style={[local.fitted, { width, minHeight }, style]}>
        <View style={[local.spread, local.border]}>
          {columns.map((column) => headerCell(column, {}))}
        </View>
        {pieces(pieceOf.all)}
      </View>
    );
  }

  const fixed = (column: Column) => (
    <View key={column.index}>
      {headerCell(column, { border: true, fixed: true })}
      {pieces(pieceOf.fixed[column.index]!)}
    </View>
  );
  const [first, ...others] = columns;
  return (
    <View style={[local.row, { width, minHeight }, style]}>
      {first && fixed(first)}
      {others.filter(({ sticky }) => sticky === 'left').map(fixed)}
      <Sideways headerHeight={headerHeight} columns={scrolling}>
        <View style={local.row}>
          {others
            .filter(({ sticky }) => !sticky)
            .map((column) => headerCell(column, { border: true }))}
        </View>
        {pieces(pieceOf.scrolling)}
      </Sideways>
      {others.filter(({ sticky }) => sticky === 'right').map(fixed)}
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
  (before, after) => before.draw === after.draw && sameContent(rowsOf(before), rowsOf(after)),
);

/** Works out the widths and cells of all columns. The result is kept until the columns change. */
function layOut({
  width,
  headerHeight,
  rowHeight,
  debug,
  children,
}: Required<Pick<TableProps, 'width' | 'headerHeight' | 'rowHeight' | 'debug'>> & {
  children: ReactNode;
}) {
  const columns = Children.toArray(children)
    .filter((child) => isValidElement<TableColumnProps>(child))
    .map(({ props }, index): Column => ({ ...props, index }));

  const needed = columns.reduce((sum, column) => sum + column.width + GUTTER, GUTTER);
  const scrolls = needed >= width;

  const box = (column: Column, height: number): ViewStyle => {
    const { index, sticky, align = 'left' } = column;
    // Space between the scrolling columns and a column fixed to the right edge.
    const paddingLeft = index === 0 || (scrolls && sticky === 'right') ? GUTTER : 0;
    return {
      width: paddingLeft + column.width + GUTTER,
      height,
      paddingLeft,
      justifyContent: Helper.align2justify(align),
    };
  };
  const headerCell = (column: Column, { border = false, fixed = false }) => {
    const { title, headerStyle, titleStyle, HeaderComponent, index } = column;
    const cell = [
      local.cell,
      border && local.border,
      box(column, headerHeight),
      headerStyle,
      debug && randomGround(),
    ];
    if (HeaderComponent && !fixed) {
      const own = isValidElement(HeaderComponent) ? HeaderComponent.props.style : undefined;
      return <Fragment key={index}>{drawPart(HeaderComponent, { style: [cell, own] })}</Fragment>;
    }
    return (
      <View key={index} style={cell}>
        <Text
          numberOfLines={linesIn(headerHeight)}
          style={[local.text, local.title, fixed && local.fixedTitle, titleStyle]}
        >
          {title}
        </Text>
      </View>
    );
  };
  const cell = (column: Column, record: unknown, row: number, border = false) => {
    const { index, renderItem, renderText, cellStyle } = column;
    const text = renderText?.(record, index);
    const isFigure = figurePattern.test(String(text));
    return (
      <View
        key={`${row}:${index}`}
        style={[
          local.cell,
          border && local.border,
          box(column, rowHeight),
          cellStyle,
          debug && randomGround(),
        ]}
      >
        {renderItem?.(record, index, row)}
        {renderText && (
          <Text
            numberOfLines={isFigure ? 1 : linesIn(rowHeight)}
            adjustsFontSizeToFit={isFigure}
            style={local.text}
          >
            {text}
          </Text>
        )}
      </View>
    );
  };
  const scrolling = columns.filter(({ sticky, index }) => index > 0 && !sticky);
  const all: DrawRow = (record, row) => (
    <View key={row} style={[local.spread, local.border]}>
      {columns.map((column) => cell(column, record, row))}
    </View>
  );
  const moving: DrawRow = (record, row) => (
    <View key={row} style={local.row}>
      {scrolling.map((column) => cell(column, record, row, true))}
    </View>
  );
  const fixed = columns.map(
    (column): DrawRow =>
      (record, row) =>
        cell(column, record, row, true),
  );
  const widths = scrolling.map((column) => column.width + GUTTER);
  return {
    columns,
    scrolls,
    scrolling: widths,
    headerCell,
    pieceOf: { all, scrolling: moving, fixed },
  };
}

/** Describes a column of a `Table`, which reads the props and draws the cells. */
function TableColumn<Row = unknown>(_: TableColumnProps<Row>) {
  return null;
}

export const Table = Object.assign(Grid, { Column: TableColumn });

/** The number of lines that fit into a row. More would cover the next row. */
const linesIn = (height: number) => Math.max(1, Math.floor(height / Theme.LINE_HEIGHT_XS));

/** Matches numbers. They are shrunk to one line, because a cut number reads as another number. */
const figurePattern = /^[¥+-]?[\d,.]+[%元]?$/;

const debugColors = ['#ff0000', '#ffff00', '#ff00ff', '#ffaa00', '#aa00ff', '#00aaff', '#ff00aa'];
const randomGround = () => ({
  backgroundColor: debugColors[Math.floor(Math.random() * debugColors.length)],
});

const local = StyleSheet.create({
  row: { flexDirection: 'row' },
  spread: { flexDirection: 'row', justifyContent: 'space-between' },
  fitted: { flexGrow: 1 },
  cell: { flexDirection: 'row', alignItems: 'center', paddingRight: GUTTER },
  border: { borderBottomWidth: Theme.TABLE_BORDER_WIDTH, borderColor: Theme.TABLE_BORDER_COLOR },
  text: {
    flexShrink: 1,
    fontSize: Theme.TABLE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.TEXT_COLOR,
  },
  title: { color: Theme.CAPTION_TEXT_COLOR },
  fixedTitle: { fontSize: 13 },
  empty: {
    flexGrow: 1,
    width: '100%',
    minHeight: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyText: { color: Theme.CAPTION_TEXT_COLOR },
});
