import { type ReactNode, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Table } from '#components/list/Table.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';

type Figure = string | number | null | undefined;

const formats = {
  text: (value: Figure) => String(value || '-'),
  count: (value: Figure) => Formatter.formatNumberWithUnit(value, 0),
  money: (value: Figure) => Formatter.formatCurrency(value, 1),
  wholeMoney: (value: Figure) => Formatter.formatCurrency(value, 0),
  exactMoney: (value: Figure) => Formatter.formatCurrency(value, 2),
  /** 12345 yuan as "1.2万", 9999 as they are. */
  shortMoney: (value: Figure) =>
    Number(value) >= 10_000
      ? Formatter.formatNumberWithUnit(Number(value) / 10_000, 1, '万')
      : value == null
        ? '-'
        : fenToYuanText(yuanToFen(value)),
  percent: (value: Figure) => Formatter.formatPercent(value, 1),
  exactPercent: (value: Figure) => Formatter.formatPercent(value, 2),
  monthDay: (value: Figure) => String(value ?? '').slice(5),
  days: (value: Figure) => Formatter.formatNumberWithUnit(value, 1, '天'),
};

export interface Column<Row> {
  title: string;
  width: number;
  /** The column also takes the remaining width. */
  isWide?: boolean;
  field: keyof Row;
  /** The format. Texts are aligned left, figures right. */
  as?: keyof typeof formats;
  /** The back-end sorts the rows by this column. */
  isOrder?: boolean;
  /** Drawn in green, and in red below 0. */
  isChange?: boolean;
  /** Draws the cell instead of the formatted value. */
  draw?: (row: Row, index: number) => ReactNode;
  align?: 'left' | 'center' | 'right';
}

interface DataTableProps<Row> {
  columns: Column<Row>[];
  rows: readonly Row[];
}

/** A table with the columns that a screen describes. */
export function DataTable<Row>({ columns, rows }: DataTableProps<Row>) {
  const width = useWindowDimensions().width - CARD_EDGES;
  const least = columns.map((column) => widthOf(column, rows));
  const taken = least.reduce((sum, one) => sum + one + GUTTER, GUTTER);
  // One point less: a table that fills the whole width would scroll.
  const left = Math.max(0, Math.ceil(width - taken) - 1);
  const widths = least.map((one, index) => (columns[index]!.isWide ? one + left : one)).join();
  // Memoized, so that only new rows are drawn.
  const drawn = useMemo(
    () => widths.split(',').map((width, index) => drawColumn(columns[index]!, Number(width))),
    [columns, widths],
  );
  return (
    <Table width={width} data={rows}>
      {drawn}
    </Table>
  );
}

const isText = (as?: string) => !as || as === 'text' || as === 'monthDay';

/** Wide enough for the longest figure on one line. */
function widthOf<Row>({ width, field, as = 'text' }: Column<Row>, rows: readonly Row[]) {
  if (isText(as)) return width;
  const longest = Math.max(0, ...rows.map((row) => formats[as](row[field] as Figure).length));
  return Math.max(width, Math.ceil(longest * DIGIT));
}

function drawColumn<Row>(column: Column<Row>, width: number) {
  const { title, field, as = 'text', isOrder, isChange, draw } = column;
  const { align = isText(as) ? 'left' : 'right' } = column;
  return (
    <Table.Column<Row>
      key={title}
      title={title}
      width={width}
      align={align}
      HeaderComponent={
        isOrder ? (
          <View>
            <Text style={local.title}>{title}</Text>
            <Glyph name="arrow-down" size={12} color="#636363" />
          </View>
        ) : undefined
      }
      renderItem={(row, _, index) => {
        if (draw) return draw(row, index);
        const value = row[field] as Figure;
        return (
          <Text
            numberOfLines={isText(as) ? 2 : 1}
            style={[local.cell, isChange && { color: Number(value) < 0 ? RED : GREEN }]}
          >
            {formats[as](value)}
          </Text>
        );
      }}
    />
  );
}

const GUTTER = Theme.TABLE_CELL_GUTTER;
/** The width of a digit in a cell; iPhones have the widest. */
const DIGIT = 7;
export const GREEN = '#4C8A22';
export const RED = '#F96666';
/** The margins and borders of a card. */
const CARD_EDGES = 10 + 2 * StyleSheet.hairlineWidth;

const local = StyleSheet.create({
  title: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: '#636363' },
  cell: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
});
