/*
 * Draws the rows of a ranking with whatever columns it receives; each column reads its own text
 * from a row. The component holds no choice itself: with `onChoose` the names become buttons that
 * report their row, and the parent passes the chosen row back to be highlighted. Without
 * `onChoose` the table is read-only and its rows are lower.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Table } from '#components/list/Table.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { BLUE } from '../blue_bar';
import type { Column } from '../store/columns';
import type { RankingRow } from '../store/contests';

interface RankingTableProps {
  /**
   * The order matters: the names must be at index `NAME_COLUMN`. The titles serve as keys, so they
   * must differ within a table.
   */
  columns: Column[];
  rows?: RankingRow[];
  /** The legion or shop whose shops or guides are shown below the table. */
  chosen?: RankingRow;
  /** Called when a name is pressed. */
  onChoose?: (row: RankingRow) => void;
}

/** Index of the column with the names of the legions, shops or guides. */
const NAME_COLUMN = 1;

/** The table of a ranking. The names stay in place while the figures scroll. */
export function RankingTable({ columns, rows, chosen, onChoose }: RankingTableProps) {
  const { width } = useWindowDimensions();
  // One title of more than 20 characters raises the header of the whole table from 50 to 66.
  const hasLongTitle = columns.some(({ title }) => title.length > 20);
  // The row heights leave room for two lines: 2 × 17 = 34 fits into 40 for the buttons, and 2 × 13
  // = 26 into 30 for plain text. A column that can't wrap shrinks its text to one line instead.
  // The chosen row is found by `crowd_id`, so it stays marked when a reload brings new row
  // objects.
  return (
    <Table
      width={width}
      headerHeight={hasLongTitle ? 66 : 50}
      rowHeight={onChoose ? 40 : 30}
      data={rows}
      style={local.table}
    >
      {columns.map((column, index) => (
        <Table.Column<RankingRow>
          key={column.title}
          title={column.title}
          width={column.width}
          align={index === NAME_COLUMN ? 'left' : 'center'}
          sticky={index === NAME_COLUMN ? 'left' : undefined}
          renderItem={(row) =>
            index === NAME_COLUMN && onChoose ? (
              <NameButton
                name={column.read(row)}
                isChosen={row.crowd_id === chosen?.crowd_id}
                onPress={() => onChoose(row)}
              />
            ) : (
              <Text
                numberOfLines={column.canWrap ? 2 : 1}
                adjustsFontSizeToFit={!column.canWrap}
                style={local.text}
              >
                {column.read(row)}
              </Text>
            )
          }
        />
      ))}
    </Table>
  );
}

interface NameButtonProps {
  name?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * `hitSlop` extends the area for a press by 10 above and below the name. The choice shows in bold,
 * and `accessibilityState` tells it to screen readers, which don't convey the bold.
 */
const NameButton = ({ name, isChosen, onPress }: NameButtonProps) => (
  <Touchable
    accessibilityState={{ selected: isChosen }}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={onPress}
    style={styles.fill}
  >
    <Text numberOfLines={2} style={[local.link, isChosen && local.chosen]}>
      {name}
    </Text>
  </Touchable>
);

const local = StyleSheet.create({
  table: { backgroundColor: Theme.WHITE },
  text: { flexShrink: 1, fontSize: 11, lineHeight: 13, color: Theme.TEXT_COLOR },
  link: { fontSize: 13, lineHeight: 17, color: BLUE },
  chosen: { fontWeight: '600' },
});
