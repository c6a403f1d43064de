import {
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { SvgIcon } from '../icon/SvgIcon';
import { Text } from '../text/Text';

type StyledElement = ReactElement<{ style?: StyleProp<unknown> }>;

export interface CellRef<Extra = unknown> {
  /** The mounted `extra` element, for instance a picker to `show()`. */
  readonly extra: Extra | null;
}

export interface CellProps {
  ref?: Ref<CellRef>;
  title?: string | number | ReactElement;
  value?: string | number | ReactElement | (() => ReactNode) | null;
  /** A second line under the title. */
  label?: string | StyledElement | (() => ReactNode);
  icon?: StyledElement | (() => StyledElement);
  rightIcon?: ReactElement | (() => ReactNode);
  size?: 'normal' | 'small' | 'large';
  /** Draws an arrow at the right end. */
  isLink?: boolean;
  border?: boolean;
  /** False turns `onPress` off. */
  touchable?: boolean;
  /** Centres the items of the row vertically. */
  center?: boolean;
  onPress?: () => void;
  /** Drawn after the row, for instance a popup that the cell opens. */
  extra?: ReactElement<{ ref?: Ref<unknown> }>;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<ViewStyle>;
  valueTextStyle?: StyleProp<TextStyle>;
}

function BaseCell({
  ref,
  title,
  value,
  label,
  icon,
  rightIcon,
  size = 'normal',
  isLink,
  border = true,
  touchable = true,
  center,
  onPress,
  extra,
  style,
  titleStyle,
  titleTextStyle,
  labelTextStyle,
  valueStyle,
  valueTextStyle,
}: CellProps) {
  // The element in `extra` may have a `ref` of its own, which is set as well.
  const extraRef = useRef<unknown>(null);
  useImperativeHandle(extra?.props.ref, () => extraRef.current);
  useImperativeHandle(ref, () => ({
    get extra() {
      return extraRef.current;
    },
  }));
  const leftIcon = draw(icon);
  // The border is as long as the content between the paddings.
  const borderInset = StyleSheet.flatten(style)?.paddingHorizontal ?? Theme.CELL_HORIZONTAL_PADDING;
  const content = (
    <>
      <View style={[local.cell, paddings[size], center && styles.layoutRowStartCenter, style]}>
        {isValidElement(leftIcon) &&
          cloneElement(leftIcon, { style: [local.icon, leftIcon.props.style] })}
        {!!title && (
          <View style={[local.title, titleStyle]}>
            {isValidElement(title) ? (
              title
            ) : (
              <Text style={[local.titleText, texts[size], titleTextStyle]}>{title}</Text>
            )}
            {!!label && drawLabel(label, [local.label, labelTexts[size]], labelTextStyle)}
          </View>
        )}
        {typeof value === 'string' || typeof value === 'number' ? (
          <View style={[local.value, valueStyle]}>
            <Text
              style={[local.valueText, texts[size], !title && local.valueAlone, valueTextStyle]}
            >
              {value}
            </Text>
          </View>
        ) : (
          draw(value)
        )}
        {draw(rightIcon)}
        {isLink && (
          <SvgIcon.ArrowRight color="#D7D7D7" size={Theme.CELL_ICON_SIZE} style={local.arrow} />
        )}
        {border && <View style={[local.border, { left: borderInset, right: borderInset }]} />}
      </View>
      {extra && cloneElement(extra, { ref: extraRef })}
    </>
  );
  // Without a handler, presses reach the elements inside the cell.
  if (!touchable || !onPress) return <View style={local.area}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={local.area} pressedStyle={local.pressed}>
      {content}
    </Touchable>
  );
}

/** Returns a part of the cell, which may be given as a function that draws it. */
const draw = <T,>(part: T | (() => T)): T =>
  typeof part === 'function' ? (part as () => T)() : part;

function drawLabel(
  label: NonNullable<CellProps['label']>,
  labelStyle: StyleProp<TextStyle>,
  textStyle: StyleProp<TextStyle>,
) {
  if (typeof label === 'function') return label();
  if (typeof label === 'string') return <Text style={[labelStyle, textStyle]}>{label}</Text>;
  return cloneElement(label, { style: [label.props.style, labelStyle] });
}

/**
 * A list row with the title on the left and the value on the right, half of the width each. For a long `label`
 * beside a short value, pass `titleStyle={{ flexGrow: 2 }}`. Groups recognise cells by `isCell`.
 */
export const Cell = Object.assign(BaseCell, { isCell: true });

const paddings = {
  normal: null,
  small: { paddingVertical: Theme.CELL_SMALL_VERTICAL_PADDING },
  large: { paddingVertical: Theme.CELL_LARGE_VERTICAL_PADDING },
};

const texts = {
  normal: null,
  small: { fontSize: Theme.CELL_SMALL_FONT_SIZE },
  large: { fontSize: Theme.CELL_LARGE_FONT_SIZE },
};

const labelTexts = {
  normal: null,
  small: {
    fontSize: Theme.CELL_SMALL_LABEL_FONT_SIZE,
    lineHeight: Theme.CELL_SMALL_LABEL_LINE_HEIGHT,
  },
  large: {
    fontSize: Theme.CELL_LARGE_LABEL_FONT_SIZE,
    lineHeight: Theme.CELL_LARGE_LABEL_LINE_HEIGHT,
  },
};

const textLine = { fontSize: Theme.CELL_FONT_SIZE, lineHeight: Theme.CELL_LINE_HEIGHT };

const local = EStyleSheet.create({
  area: { alignSelf: 'stretch' },
  pressed: { opacity: 0.9 },
  cell: {
    ...styles.layoutRowStartStart,
    width: '100%',
    paddingVertical: Theme.CELL_VERTICAL_PADDING,
    paddingHorizontal: Theme.CELL_HORIZONTAL_PADDING,
    backgroundColor: Theme.WHITE,
  },
  icon: { width: '16rpx', height: Theme.CELL_LINE_HEIGHT, marginRight: '4rpx' },
  // With the short form `flex`, phones would ignore the `flexBasis` that `Field` sets in `titleStyle`.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 0, justifyContent: 'center' },
  titleText: {
    ...textLine,
    color: Theme.CELL_TEXT_COLOR,
    includeFontPadding: false,
    textAlignVertical: 'center',
  },
  label: {
    marginTop: Theme.CELL_LABEL_MARGIN_TOP,
    fontSize: Theme.CELL_LABEL_FONT_SIZE,
    lineHeight: Theme.CELL_LABEL_LINE_HEIHGT,
    color: Theme.CELL_LABEL_COLOR,
  },
  value: { ...styles.layoutRowEndCenter, flex: 1 },
  valueText: { ...textLine, width: '100%', color: Theme.CELL_VALUE_COLOR, textAlign: 'right' },
  valueAlone: { color: Theme.CELL_TEXT_COLOR, textAlign: 'left' },
  // Lines up the tip of the arrow with the values of cells without an arrow.
  arrow: { height: Theme.CELL_LINE_HEIGHT, alignSelf: 'center', marginRight: -5 },
  border: {
    position: 'absolute',
    bottom: 0,
    borderTopWidth: 1,
    borderTopColor: Theme.CELL_BORDER_COLOR,
  },
});
