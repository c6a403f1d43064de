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
  /** A text of one or more lines. */
  title: string;
  /** Texts are aligned left, figures right. */
  type?: 'txt' | 'num';
  /** The column's part of the remaining width. */
  flexGrow?: number;
  minWidth?: number;
  /** The column's name for the back-end, which sorts the rows. `sort` is the direction of the first press. */
  code?: string;
  sort?: Direction;
  renderColumn: (row: Row, color: string) => string | ReactElement;
}

/** The order of a table and its marked row. The screen keeps them while the table loads. */
export function useTableChoices(first: SortChoice) {
  const [sort, setSort] = useState(first);
  const [directions, setDirections] = useState<SortChoice>({});
  const [marked, mark] = useState<number | null>(null);
  return {
    sort,
    /** The last direction of each column that was pressed. */
    directions,
    setSort: (choice: SortChoice) => {
      setSort(choice);
      setDirections({ ...directions, ...choice });
    },
    marked,
    mark,
  };
}
export type TableChoices = ReturnType<typeof useTableChoices>;

export interface ShareDataTableProps<Row> {
  /** A constant: a new list at each draw would draw all rows again. */
  tableHead: readonly DataColumn<Row>[];
  datas: ListSlice<Row> & Reloads;
  choices: TableChoices;
  /** Drawn above the rows. It scrolls with them. */
  above?: ReactNode;
  /** Drawn below the last row. */
  below?: ReactNode;
}

/** A table of figures, which the back-end sorts and sends page by page. */
export function ShareDataTable<Row>({
  tableHead,
  datas,
  choices: { directions, setSort, marked, mark },
  above,
  below,
}: ShareDataTableProps<Row>) {
  const headTop = useRef(0);
  const [isHeadAway, setHeadAway] = useState(false);
  const drawRow = useCallback(
    ({ item, index }: { item: Row; index: number }) => {
      const isMarked = index === marked;
      const color = isMarked ? '#3A66E4' : '#24282E';
      const backgroundColor = isMarked ? '#EDF2FF' : index % 2 ? Theme.WHITE : '#FAFAFA';
      return (
        <Touchable
          accessibilityRole="none"
          onPress={() => mark(index)}
          style={[local.row, { backgroundColor }]}
        >
          {tableHead.map((column) => {
            const cell = column.renderColumn(item, color);
            return (
              <View key={column.title} style={boxOf(column)}>
                {typeof cell === 'string' ? (
                  <FigureText style={[alignOf(column), { color }]}>{cell}</FigureText>
                ) : (
                  cell
                )}
              </View>
            );
          })}
        </Touchable>
      );
    },
    [tableHead, marked, mark],
  );
  const drawHead = (column: DataColumn<Row>) => {
    const { title, code, sort } = column;
    const text = (
      <Text style={[local.title, { fontSize: sizes().title }, alignOf(column)]}>{title}</Text>
    );
    if (!code || !sort) {
      return (
        <View key={title} style={boxOf(column)}>
          {text}
        </View>
      );
    }
    const isRising = (directions[code] ?? sort) === 'asc';
    return (
      <Touchable
        key={title}
        accessibilityLabel={`${title.replaceAll('\n', '')}，${isRising ? '升序' : '降序'}`}
        onPress={() => setSort({ [code]: isRising ? 'desc' : 'asc' })}
        style={[
          boxOf(column),
          column.type === 'txt' ? styles.layoutRowStartCenter : styles.layoutRowEndCenter,
        ]}
      >
        {text}
        <Glyph name={isRising ? 'arrow-up' : 'arrow-down'} size={ARROW_SIZE} color={GRAY} />
      </Touchable>
    );
  };
  const head = <View style={[local.row, local.head]}>{tableHead.map(drawHead)}</View>;
  return (
    <View style={local.table}>
      <SimplePagedList
        store={datas}
        itemView={drawRow}
        empty="暂无数据..."
        onEndReachedThreshold={2}
        style={local.list}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setHeadAway(nativeEvent.contentOffset.y > headTop.current)}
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
      {/* The list itself could pin only its whole header, with everything above the table. */}
      {isHeadAway && <View style={local.pinned}>{head}</View>}
    </View>
  );
}

/** Smaller texts on narrow phones, where six columns must fit. */
const sizes = () => (Screen.width < 380 ? { title: 11, text: 12 } : { title: 12, text: 14 });

/** The width of three characters and the phone icon. */
const nameWidth = () => 3 * sizes().text + 16;

/** The style of a column's cells. No column is narrower than its title. */
function boxOf({
  title,
  type,
  sort,
  flexGrow = 1,
  minWidth = type === 'txt' ? nameWidth() : 46,
}: Omit<DataColumn<unknown>, 'renderColumn'>) {
  const longest = Math.max(...title.split('\n').map(({ length }) => length));
  const flexBasis = Math.max(minWidth, longest * sizes().title + (sort ? ARROW_SIZE : 0));
  return [local.cell, { flexGrow, flexBasis }];
}
const alignOf = ({ type }: Pick<DataColumn<unknown>, 'type'>) => type !== 'txt' && local.right;

export const CellText = ({ style, ...text }: TextProps) => (
  <Text {...text} style={[local.text, { fontSize: sizes().text }, style]} />
);

interface FigureTextProps extends TextProps {
  children: string;
}

/** Shrinks a figure that is too wide: broken into two lines it would read as two figures. */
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
