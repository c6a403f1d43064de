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
  /** Of the content, without the gutters. */
  width: number;
  align?: 'left' | 'center' | 'right';
  renderItem?: (record: Row, column: number, row: number) => ReactNode;
  renderText?: (record: Row, column: number) => string | number | null | undefined;
  titleStyle?: StyleProp<TextStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  cellStyle?: StyleProp<ViewStyle>;
  /** Drawn in place of the header cell, except in a fixed column. */
  HeaderComponent?: Part<{ style?: StyleProp<ViewStyle> }>;
  /** Keeps the column at that edge while the others scroll. */
  sticky?: 'left' | 'right';
}

export interface TableProps<Row = unknown> {
  /** What the table may take; columns that need more scroll sideways. */
  width: number;
  headerHeight?: number;
  rowHeight?: number;
  data?: readonly Row[] | null;
  emptyText?: string;
  TableEmptyComponent?: Part;
  /** Paints every cell in a colour of its own. */
  debug?: boolean;
  style?: StyleProp<ViewStyle>;
  /** `Table.Column` elements. */
  children?: ReactNode;
}

interface Column extends TableColumnProps {
  index: number;
}

const GUTTER = Theme.TABLE_CELL_GUTTER;

/** Records as rows under a header. The first column stays in place when the table scrolls sideways. */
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
    Array.from({ length: Math.ceil(count / PIECE) }, (_, place) => (
      <Piece key={place} data={data} from={place * PIECE} draw={draw} />
    ));
  // What is still to be drawn has its place already.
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

/** A long table is drawn piece by piece, so that the screen answers meanwhile. */
const PIECE = 20;

/** How many rows to draw by now. */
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

/** Stays as it is while its rows do, also when more are added to the table. */
const Piece = memo(
  (piece: PieceProps) => rowsOf(piece).map((record, row) => piece.draw(record, piece.from + row)),
  (before, after) => before.draw === after.draw && sameContent(rowsOf(before), rowsOf(after)),
);

/** What the columns say, for as long as they stay the same. */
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
    // What scrolls keeps clear of a column at the right edge.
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

/** Describes a column; the table reads it and draws the cells itself. */
function TableColumn<Row = unknown>(_: TableColumnProps<Row>) {
  return null;
}

export const Table = Object.assign(Grid, { Column: TableColumn });

/** A longer text would run over the next row. */
const linesIn = (height: number) => Math.max(1, Math.floor(height / Theme.LINE_HEIGHT_XS));

/** One that is cut, or goes on in a second line, reads as another one. */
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
