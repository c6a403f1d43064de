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
  columns: Column[];
  rows?: RankingRow[];
  /** The row whose members are shown. */
  chosen?: RankingRow;
  /** Called when a name is pressed. */
  onChoose?: (row: RankingRow) => void;
}

/** Index of the column with the names of the legions, shops or guides. */
const NAME_COLUMN = 1;

/** The table of a ranking. The names stay in place while the figures scroll. */
export function RankingTable({ columns, rows, chosen, onChoose }: RankingTableProps) {
  const { width } = useWindowDimensions();
  return (
    <Table
      width={width}
      headerHeight={columns.some(({ title }) => title.length > 20) ? 66 : 50}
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
              <Touchable
                accessibilityState={{ selected: row.crowd_id === chosen?.crowd_id }}
                hitSlop={{ top: 10, bottom: 10 }}
                onPress={() => onChoose(row)}
                style={styles.fill}
              >
                <Text
                  numberOfLines={2}
                  style={[local.link, row.crowd_id === chosen?.crowd_id && local.chosen]}
                >
                  {column.read(row)}
                </Text>
              </Touchable>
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

const local = StyleSheet.create({
  table: { backgroundColor: Theme.WHITE },
  text: { flexShrink: 1, fontSize: 11, lineHeight: 13, color: Theme.TEXT_COLOR },
  link: { fontSize: 13, lineHeight: 17, color: BLUE },
  chosen: { fontWeight: '600' },
});
