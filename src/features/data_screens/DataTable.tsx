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
  /** Writes 12345 yuan as "1.2万", and amounts below 10,000 in full. */
  shortMoney(value: Figure) {
    if (value == null) return '-';
    return Number(value) >= 10_000
      ? Formatter.formatNumberWithUnit(Number(value) / 10_000, 1, '万')
      : fenToYuanText(yuanToFen(value));
  },
  percent: (value: Figure) => Formatter.formatPercent(value, 1),
  exactPercent: (value: Figure) => Formatter.formatPercent(value, 2),
  /** Drops the year of "2026-03-15". */
  monthDay: (value: Figure) => String(value ?? '').slice(5),
  days: (value: Figure) => Formatter.formatNumberWithUnit(value, 1, '天'),
};

export interface Column<Row> {
  title: string;
  /** The minimum width. Columns of figures grow with their longest figure. */
  width: number;
  /** Gives the column the width that the others leave free. */
  takesFreeWidth?: boolean;
  field: keyof Row;
  /** The format of the value, by default text. */
  as?: keyof typeof formats;
  /** Marks the column by which the rows are sorted. */
  isSortColumn?: boolean;
  /** Draws figures below 0 in red, all others in green. */
  isChange?: boolean;
  /** Draws the cell instead of the formatted value. */
  draw?: (row: Row, index: number) => ReactNode;
  /** By default texts are aligned left, and figures right. */
  align?: 'left' | 'center' | 'right';
}

interface DataTableProps<Row> {
  columns: Column<Row>[];
  rows: readonly Row[];
}

/** A table with the columns that a screen describes. */
export function DataTable<Row>({ columns, rows }: DataTableProps<Row>) {
  const tableWidth = useWindowDimensions().width - CARD_EDGES;
  const minWidths = columns.map((column) => minWidthOf(column, rows));
  const usedWidth = minWidths.reduce((sum, width) => sum + width + GUTTER, GUTTER);
  // One point less, as a table that fills the whole width would scroll.
  const freeWidth = Math.max(0, Math.ceil(tableWidth - usedWidth) - 1);
  // Joined into a text, so that `useMemo` redraws the columns only when a width has changed.
  const widths = minWidths
    .map((width, index) => (columns[index]!.takesFreeWidth ? width + freeWidth : width))
    .join();
  const tableColumns = useMemo(
    () => widths.split(',').map((width, index) => drawColumn(columns[index]!, Number(width))),
    [columns, widths],
  );
  return (
    <Table width={tableWidth} data={rows}>
      {tableColumns}
    </Table>
  );
}

const isText = (as: keyof typeof formats) => as === 'text' || as === 'monthDay';

/** The width that shows the longest figure on one line. Texts can break into lines. */
function minWidthOf<Row>({ width, field, as = 'text' }: Column<Row>, rows: readonly Row[]) {
  if (isText(as)) return width;
  const maxLength = Math.max(0, ...rows.map((row) => formats[as](row[field] as Figure).length));
  return Math.max(width, Math.ceil(maxLength * DIGIT_WIDTH));
}

function drawColumn<Row>(column: Column<Row>, width: number) {
  const { title, field, as = 'text', isSortColumn, isChange, draw } = column;
  const { align = isText(as) ? 'left' : 'right' } = column;
  return (
    <Table.Column<Row>
      key={title}
      title={title}
      width={width}
      align={align}
      HeaderComponent={
        isSortColumn ? (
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
/** The width of a digit in a cell on an iPhone, where digits are widest. */
const DIGIT_WIDTH = 7;
export const GREEN = '#4C8A22';
export const RED = '#F96666';
/** The margins and borders of a card. */
const CARD_EDGES = 10 + 2 * StyleSheet.hairlineWidth;

const local = StyleSheet.create({
  title: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: '#636363' },
  cell: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
});
