/*
 * Builds a row and a column container from one function. The direction and the two words of
 * `align` are joined to the name of a shared style, and the other props go to the `View`.
 */
import { View, type ViewProps, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';

const mainAxis = {
  start: 'Start',
  end: 'End',
  center: 'Center',
  between: 'SpaceBetween',
  around: 'SpaceAround',
} as const;
const crossAxis = { start: 'Start', end: 'End', center: 'Center', stretch: 'Stretch' } as const;

type Align = `${keyof typeof mainAxis} ${keyof typeof crossAxis}`;

export interface FlexProps extends ViewProps {
  /** Alignment along the main axis, then across it. */
  align?: Align;
  /** Wraps the children onto further lines. */
  wrap?: boolean;
  /** Takes the free space of the parent. */
  flex?: boolean;
  /** Space between the children. */
  gap?: number;
}

function layout(direction: 'Row' | 'Column', align?: Align): ViewStyle {
  if (!align) return styles[`layout${direction}`];
  const [main, cross] = align.split(' ') as [keyof typeof mainAxis, keyof typeof crossAxis];
  // In a row, "between center" gives `layoutRowSpaceBetweenCenter`. Each pair of words needs a
  // style of that name in `styles`.
  return styles[`layout${direction}${mainAxis[main]}${crossAxis[cross]}`];
}

/**
 * Later styles win, so `style` can override the alignment, wrapping, flex and gap set by the
 * props.
 */
const container =
  (direction: 'Row' | 'Column') =>
  ({ align, wrap, flex, gap, style, ...props }: FlexProps) => (
    <View
      {...props}
      style={[
        layout(direction, align),
        wrap && { flexWrap: 'wrap' },
        flex && { flex: 1 },
        { gap },
        style,
      ]}
    />
  );

export const Flex = { Row: container('Row'), Column: container('Column') };
