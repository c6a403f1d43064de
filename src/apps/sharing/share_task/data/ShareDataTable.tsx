import { type ReactElement, type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SortChoice } from '#apps/sharing/tasks/actions.ts';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadMore } from '#components/list/LoadMore.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text, type TextProps } from '#components/text/Text.tsx';
import { Screen } from '#shell/common/screen.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Asking } from '#store/hooks.ts';
import type { ListSlice } from '#store/slices.ts';

type Direction = SortChoice[string];

export interface DataColumn<Row> {
  /** A text of one or more lines. */
  title: string;
  /** Texts stand at the left, figures at the right. */
  type?: 'txt' | 'num';
  /** Its part of the width that is left beyond what every column gets. */
  flexGrow?: number;
  /** What its cells need at least. */
  minWidth?: number;
  /** The back-end sorts by this column; `sort` is the direction of the first press. */
  code?: string;
  sort?: Direction;
  renderColumn: (row: Row, color: string) => string | ReactElement;
}

/** How a table is sorted and which row is marked, for as long as its screen is open. */
export function useTableChoices(first: SortChoice) {
  const [sort, setSort] = useState(first);
  const [directions, setDirections] = useState<SortChoice>({});
  const [marked, mark] = useState<number | null>(null);
  return {
    sort,
    /** Of the columns that were pressed. */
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
  /** The same list each time. */
  tableHead: readonly DataColumn<Row>[];
  datas: ListSlice<Row> & Asking;
  choices: TableChoices;
  /** Scrolls with the rows, above them. */
  above?: ReactNode;
  /** The same, below the last one. */
  below?: ReactNode;
}

/** Figures that the back-end sorts and hands over page by page. */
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
        <Press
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
        </Press>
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
      <Press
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
      </Press>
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
      {/* The list can pin only all that stands above its rows. */}
      {isHeadAway && <View style={local.pinned}>{head}</View>}
    </View>
  );
}

/** Six columns leave a narrow phone no room for larger texts. */
const sizes = () => (Screen.width < 380 ? { title: 11, text: 12 } : { title: 12, text: 14 });

/** A name of three characters, and the sign that its number can be called. */
const nameWidth = () => 3 * sizes().text + 16;

/** No column is narrower than the lines of its title. */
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

/** A figure that went on in a second line would read as another one. */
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
