import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface CellGroupProps {
  title?: string | ReactElement<{ style?: StyleProp<unknown> }> | (() => ReactNode);
  /** Draws a white card with rounded corners. */
  round?: boolean;
  /** Draws a white card with rounded corners and a margin to the edges of the screen. */
  inset?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Cells under one title. The cells are drawn first, other children after them, and the last cell has no border. For
 * the usual space around groups: `<ScrollView contentContainerStyle={styles.groups}>`.
 */
export function CellGroup({ title, round, inset, style, children }: CellGroupProps) {
  const parts = Children.toArray(children);
  const cells = parts.filter(isCell);
  return (
    <View style={[local.wrap, inset && local.insetWrap]}>
      <View style={[local.group, round && local.round, inset && local.inset, style]}>
        {!!title && drawTitle(title)}
        {cells.map((cell, i) =>
          i < cells.length - 1 ? cell : cloneElement(cell, { border: false }),
        )}
        {parts.filter((part) => !isCell(part))}
      </View>
    </View>
  );
}

/** Components that draw a cell have a static `isCell`. */
function isCell(part: ReactNode): part is ReactElement<{ border?: boolean }> {
  return isValidElement(part) && !!(part.type as { isCell?: boolean }).isCell;
}

function drawTitle(title: NonNullable<CellGroupProps['title']>) {
  if (typeof title === 'function') return title();
  if (typeof title !== 'string')
    return cloneElement(title, { style: [title.props.style, local.title] });
  return (
    <View style={local.title}>
      <Text style={local.titleText}>{title}</Text>
    </View>
  );
}

const card = {
  borderRadius: Theme.CELL_GROUP_INSET_BORDER_RADIUS,
  backgroundColor: Theme.WHITE,
  overflow: 'hidden',
} as const;

const local = EStyleSheet.create({
  wrap: { width: '100%' },
  insetWrap: { paddingHorizontal: Theme.CELL_GROUP_INSET_PADDING },
  group: { ...styles.layoutColumnStartStretch, width: '100%' },
  round: { ...card, paddingVertical: '10rpx' },
  inset: { ...card, paddingVertical: 0 },
  title: { paddingVertical: '8rpx', paddingHorizontal: '16rpx' },
  titleText: {
    fontSize: Theme.CELL_GROUP_TITLE_FONT_SIZE,
    lineHeight: Theme.CELL_GROUP_TITLE_LINE_HEIGHT,
    color: Theme.CELL_GROUP_TITLE_COLOR,
  },
});
