import { type ReactElement, type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SortChoice } from '#apps/sharing/tasks/actions.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadMore } from '#components/list/LoadMore.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text, type TextProps } from '#components/text/Text.tsx';
import { Screen } from '#shell/common/screen.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Reloads } from '#store/hooks.ts';
import type { ListSlice } from '#store/loaded_slices.ts';

type Direction = SortChoice[string];

export interface DataColumn<Row> {
  /** Line breaks split a long title. */
  title: string;
  /** Texts are aligned left, figures right. By default "num". */
  type?: 'txt' | 'num';
  /** The column's share of the free width. By default 1. */
  flexGrow?: number;
  /** By default enough for a short name or figure. */
  minWidth?: number;
  /** The name of the column in a request for sorted rows. */
  code?: string;
  /** The direction that the title shows at first. The first press reverses it. */
  sort?: Direction;
  /** Draws a cell. `color` is the text colour of the row. */
  renderColumn: (row: Row, color: string) => string | ReactElement;
}

/** Keeps the order of a table and the row that the user has marked. */
export function useTableChoices(firstSort: SortChoice) {
  const [sort, setSort] = useState(firstSort);
  const [directions, setDirections] = useState<SortChoice>({});
  const [markedRow, markRow] = useState<number | null>(null);
  return {
    sort,
    /** The direction that each pressed title shows. The rows follow only the last one, which is `sort`. */
    directions,
    setSort: (choice: SortChoice) => {
      setSort(choice);
      setDirections({ ...directions, ...choice });
    },
    markedRow,
    markRow,
  };
}
export type TableChoices = ReturnType<typeof useTableChoices>;

export interface ShareDataTableProps<Row> {
  /** Pass the same list each time. A new list draws all rows again. */
  tableHead: readonly DataColumn<Row>[];
  datas: ListSlice<Row> & Reloads;
  choices: TableChoices;
  /** Stands above the table, and scrolls with the rows. */
  above?: ReactNode;
  /** Stands below the last row. */
  below?: ReactNode;
}

/** A table of figures, which the back-end sorts and sends page by page. */
export function ShareDataTable<Row>({
  tableHead,
  datas,
  choices: { directions, setSort, markedRow, markRow },
  above,
  below,
}: ShareDataTableProps<Row>) {
  const headTop = useRef(0);
  const [isHeadHidden, setHeadHidden] = useState(false);
  const drawRow = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      <TableRow
        columns={tableHead}
        row={item}
        isEven={index % 2 === 0}
        isMarked={index === markedRow}
        onPress={() => markRow(index)}
      />
    ),
    [tableHead, markedRow, markRow],
  );
  const head = (
    <View style={[local.row, local.head]}>
      {tableHead.map((column) => (
        <HeadCell key={column.title} column={column} directions={directions} setSort={setSort} />
      ))}
    </View>
  );
  return (
    <View style={local.table}>
      <SimplePagedList
        store={datas}
        itemView={drawRow}
        empty="暂无数据..."
        onEndReachedThreshold={2}
        style={local.list}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setHeadHidden(nativeEvent.contentOffset.y > headTop.current)}
        ListHeaderComponent={
          <>
            {above}
            <View
              onLayout={({ nativeEvent }) => {
                headTop.current = nativeEvent.layout.y;
              }}
            >
              {head}
            </View>
          </>
        }
        ListFooterComponent={
          <>
            <LoadMore isLoadAll={datas.records.length >= datas.total} />
            {below}
          </>
        }
      />
      {/* Keeps the column titles visible. The list could only pin its whole header, together with `above`. */}
      {isHeadHidden && <View style={local.pinned}>{head}</View>}
    </View>
  );
}

interface HeadCellProps<Row> extends Pick<TableChoices, 'directions' | 'setSort'> {
  column: DataColumn<Row>;
}

/** A column's title. If the column has a `code` and a `sort`, a press reverses the direction. */
function HeadCell<Row>({ column, directions, setSort }: HeadCellProps<Row>) {
  const { title, code, sort, type } = column;
  const text = (
    <Text style={[local.title, { fontSize: fontSizes().title }, alignmentOf(column)]}>{title}</Text>
  );
  if (!code || !sort) return <View style={cellStyle(column)}>{text}</View>;

  const isAscending = (directions[code] ?? sort) === 'asc';
  return (
    <Touchable
      accessibilityLabel={`${title.replaceAll('\n', '')}，${isAscending ? '升序' : '降序'}`}
      onPress={() => setSort({ [code]: isAscending ? 'desc' : 'asc' })}
      style={[
        cellStyle(column),
        type === 'txt' ? styles.layoutRowStartCenter : styles.layoutRowEndCenter,
      ]}
    >
      {text}
      <Glyph name={isAscending ? 'arrow-up' : 'arrow-down'} size={ARROW_SIZE} color={GRAY} />
    </Touchable>
  );
}

interface TableRowProps<Row> {
  columns: readonly DataColumn<Row>[];
  row: Row;
  isEven: boolean;
  isMarked: boolean;
  onPress: () => void;
}

function TableRow<Row>({ columns, row, isEven, isMarked, onPress }: TableRowProps<Row>) {
  const color = isMarked ? '#3A66E4' : '#24282E';
  const stripe = isEven ? '#FAFAFA' : Theme.WHITE;
  return (
    <Touchable
      accessibilityRole="none"
      onPress={onPress}
      style={[local.row, { backgroundColor: isMarked ? '#EDF2FF' : stripe }]}
    >
      {columns.map((column) => {
        const cell = column.renderColumn(row, color);
        return (
          <View key={column.title} style={cellStyle(column)}>
            {typeof cell === 'string' ? (
              <FigureText style={[alignmentOf(column), { color }]}>{cell}</FigureText>
            ) : (
              cell
            )}
          </View>
        );
      })}
    </Touchable>
  );
}

/** Smaller texts on narrow phones, where six columns must fit. */
const fontSizes = () => (Screen.width < 380 ? { title: 11, text: 12 } : { title: 12, text: 14 });

/** The width of a name with three characters and the phone icon beside the name. */
const nameWidth = () => 3 * fontSizes().text + 16;

/** The style of a column's cells. No column is narrower than its title. */
function cellStyle({
  title,
  type,
  sort,
  flexGrow = 1,
  minWidth = type === 'txt' ? nameWidth() : 46,
}: Omit<DataColumn<unknown>, 'renderColumn'>) {
  const longestLine = Math.max(...title.split('\n').map(({ length }) => length));
  const flexBasis = Math.max(minWidth, longestLine * fontSizes().title + (sort ? ARROW_SIZE : 0));
  return [local.cell, { flexGrow, flexBasis }];
}
const alignmentOf = ({ type }: Pick<DataColumn<unknown>, 'type'>) => type !== 'txt' && local.right;

/** A text in the font size of the table. */
export const CellText = ({ style, ...text }: TextProps) => (
  <Text {...text} style={[local.text, { fontSize: fontSizes().text }, style]} />
);

interface FigureTextProps extends TextProps {
  children: string;
}

/** Shrinks a figure that is too wide. Broken into two lines, a figure would read as two figures. */
export const FigureText = (text: FigureTextProps) => (
  <CellText adjustsFontSizeToFit numberOfLines={text.children.split('\n').length} {...text} />
);

const GRAY = '#707D90';
const ARROW_SIZE = 11;

const local = StyleSheet.create({
  table: { flex: 1 },
  list: { backgroundColor: Theme.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 8,
  },
  head: { backgroundColor: Theme.WHITE, ...styles.bt },
  pinned: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  cell: { flexShrink: 1 },
  title: { flexShrink: 1, lineHeight: 15, color: GRAY },
  text: { lineHeight: 18, fontVariant: ['tabular-nums'] },
  right: { textAlign: 'right' },
});
