import { Fragment, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { Theme } from '#shell/common/theme.ts';
import { renderSlot, type Slot } from '../slot';
import { Text } from '../text/Text';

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
  HeaderComponent?: Slot<{ style?: StyleProp<ViewStyle> }>;
  /** Keeps the column at this edge while the others scroll. */
  sticky?: 'left' | 'right';
}

export interface Column extends TableColumnProps {
  index: number;
}

/** The settings that all cells of a table share. */
export interface CellLayout {
  headerHeight: number;
  rowHeight: number;
  /** Gives every cell a random background colour. */
  debug: boolean;
  /** Whether the columns don't fit into the table, and scroll sideways. */
  scrolls: boolean;
}

interface HeaderCell {
  column: Column;
  layout: CellLayout;
}

export function drawHeaderCell({ column, layout }: HeaderCell) {
  const { title, headerStyle, titleStyle, HeaderComponent, index, sticky } = column;
  const isFixed = layout.scrolls && !!sticky;
  const style = [
    local.cell,
    layout.scrolls && cellBorder,
    boxOf(column, layout.headerHeight, layout.scrolls),
    headerStyle,
    layout.debug && randomBackground(),
  ];
  if (HeaderComponent && !isFixed) {
    const ownStyle = isValidElement(HeaderComponent) ? HeaderComponent.props.style : undefined;
    const header = renderSlot(HeaderComponent, { style: [style, ownStyle] });
    return <Fragment key={index}>{header}</Fragment>;
  }
  return (
    <View key={index} style={style}>
      <Text
        numberOfLines={linesIn(layout.headerHeight)}
        style={[local.text, local.title, isFixed && local.fixedTitle, titleStyle]}
      >
        {title}
      </Text>
    </View>
  );
}

interface RecordCell {
  column: Column;
  record: unknown;
  row: number;
  layout: CellLayout;
}

export function drawCell({ column, record, row, layout }: RecordCell) {
  const { index, renderItem, renderText, cellStyle } = column;
  const text = renderText?.(record, index);
  const isNumber = numberPattern.test(String(text));
  return (
    <View
      key={index}
      style={[
        local.cell,
        layout.scrolls && cellBorder,
        boxOf(column, layout.rowHeight, layout.scrolls),
        cellStyle,
        layout.debug && randomBackground(),
      ]}
    >
      {renderItem?.(record, index, row)}
      {renderText && (
        <Text
          numberOfLines={isNumber ? 1 : linesIn(layout.rowHeight)}
          adjustsFontSizeToFit={isNumber}
          style={local.text}
        >
          {text}
        </Text>
      )}
    </View>
  );
}

export const GUTTER = Theme.TABLE_CELL_GUTTER;

function boxOf(column: Column, height: number, scrolls: boolean): ViewStyle {
  const { index, sticky, align = 'left' } = column;
  // Every column has a gutter at its right. The first column, and one that is fixed to the right edge, also need one at
  // their left.
  const paddingLeft = index === 0 || (scrolls && sticky === 'right') ? GUTTER : 0;
  return {
    width: paddingLeft + column.width + GUTTER,
    height,
    paddingLeft,
    paddingRight: GUTTER,
    justifyContent: Helper.align2justify(align),
  };
}

/** The number of lines that fit into a row. */
const linesIn = (height: number) => Math.max(1, Math.floor(height / Theme.LINE_HEIGHT_XS));

/** Matches numbers. A long number is drawn smaller, because a cut number would read as another one. */
const numberPattern = /^[¥+-]?[\d,.]+[%元]?$/;

const debugColors = ['#ff0000', '#ffff00', '#ff00ff', '#ffaa00', '#aa00ff', '#00aaff', '#ff00aa'];
const randomBackground = () => ({
  backgroundColor: debugColors[Math.floor(Math.random() * debugColors.length)],
});

/** The line below a row. In a table that scrolls, each cell draws its part of it. */
export const cellBorder = {
  borderBottomWidth: Theme.TABLE_BORDER_WIDTH,
  borderColor: Theme.TABLE_BORDER_COLOR,
};

const local = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center' },
  text: {
    flexShrink: 1,
    fontSize: Theme.TABLE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.TEXT_COLOR,
  },
  title: { color: Theme.CAPTION_TEXT_COLOR },
  fixedTitle: { fontSize: 13 },
});
