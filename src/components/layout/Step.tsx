/*
 * Draws one step of a process: a dot or icon with a line towards the next step, and a title with a
 * description. The status selects the colours, the spoken name and the icon, while the direction
 * selects one of two style sheets with the same keys. `Steps` normally fills in both, but a step
 * also works alone with its defaults. The line runs beneath the marks of this step and the next,
 * and the padded background around each mark makes the gap in it.
 */
import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

/**
 * The values are also the keys of `statusStyles` and the first part of the icon props, so a new
 * status needs an entry in both.
 */
export const StepStatus = {
  WAIT: 'wait',
  ACTIVE: 'active',
  FINISH: 'finish',
  ERROR: 'error',
} as const;

export type StepStatus = (typeof StepStatus)[keyof typeof StepStatus];

/**
 * An element or a function that returns one. Either way `drawMark` sets its size and colour.
 */
type StepIcon = ReactElement | (() => ReactElement);

/** Icons that replace the dots, by status. */
export interface StepIcons {
  activeIcon?: StepIcon;
  waitIcon?: StepIcon;
  finishIcon?: StepIcon;
  errorIcon?: StepIcon;
}

export interface StepProps extends StepIcons {
  /** Without a title the description isn't drawn either. */
  title?: ReactNode;
  /**
   * A string gets the default styles, an element gets them beneath its own, and the result of a
   * function is drawn unchanged.
   */
  description?: string | ReactElement<{ style?: StyleProp<unknown> }> | (() => ReactNode);
  /** By default `Steps` sets the status from the position of the step. */
  status?: StepStatus;
  direction?: 'horizontal' | 'vertical';
  /** Colour of the gap between the dot or icon and the line. */
  backgroundColor?: string;
  /** Draws no line to a next step. */
  last?: boolean;
  onPress?: () => void;
  /**
   * Applies to the box around both title and description, not to the text.
   */
  titleStyle?: StyleProp<ViewStyle>;
  /**
   * Has no effect on a title that is an element, which is drawn as it is.
   */
  titleTextStyle?: StyleProp<TextStyle>;
  descriptionTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Drawn under the title. */
  children?: ReactNode;
}

/**
 * `name` is what screen readers say for the mark. `line` colours the line that leaves the step, so
 * only a finished step has a coloured line to the next one.
 */
const statusStyles = {
  wait: { name: '未开始', dot: Theme.GRAY_4, line: Theme.GRAY_4, title: Theme.STEP_WAIT_COLOR },
  active: {
    name: '进行中',
    dot: Theme.PRIMARY_COLOR,
    line: Theme.GRAY_4,
    title: Theme.STEP_ACTIVE_COLOR,
  },
  finish: {
    name: '已完成',
    dot: Theme.PRIMARY_COLOR,
    line: Theme.PRIMARY_COLOR,
    title: Theme.TEXT_COLOR,
  },
  error: { name: '出错', dot: Theme.DANGER_COLOR, line: Theme.GRAY_4, title: Theme.TEXT_COLOR },
};

export function Step({
  title,
  description,
  status = StepStatus.WAIT,
  direction = 'horizontal',
  backgroundColor = Theme.WHITE,
  last = false,
  onPress,
  titleStyle,
  titleTextStyle,
  descriptionTextStyle,
  style,
  children,
  ...icons
}: StepProps) {
  const statusStyle = statusStyles[status];
  const directionStyles = direction === 'vertical' ? vertical : horizontal;
  // `icons` holds the props left over above, so the status "error" reads `errorIcon`. Without that
  // icon `drawMark` draws a dot.
  const icon = icons[`${status}Icon`];
  return (
    // The step itself is no button, so that screen readers reach its content.
    <Touchable
      accessibilityRole="none"
      accessible={false}
      focusable={false}
      style={[directionStyles.step, style]}
      pressedStyle={local.pressed}
      onPress={onPress}
    >
      <View style={directionStyles.indicator}>
        {!last && <View style={[directionStyles.line, { backgroundColor: statusStyle.line }]} />}
        <View style={local.mark} accessible accessibilityLabel={statusStyle.name}>
          <View style={[local.background, { backgroundColor }]}>
            {drawMark(icon, statusStyle.dot)}
          </View>
        </View>
      </View>
      <View style={directionStyles.content}>
        {!!title && (
          <View style={titleStyle}>
            {isValidElement(title) ? (
              title
            ) : (
              <Text style={[directionStyles.title, { color: statusStyle.title }, titleTextStyle]}>
                {title}
              </Text>
            )}
            {drawDescription(description, [
              local.description,
              directionStyles.description,
              descriptionTextStyle,
            ])}
          </View>
        )}
        {children}
      </View>
    </Touchable>
  );
}

/**
 * Draws a dot without an icon. Otherwise the clone replaces any `size` and `color` that the icon
 * already has, so that icons match the status.
 */
function drawMark(icon: StepIcon | undefined, color: string) {
  if (!icon) return <View style={[local.dot, { backgroundColor: color }]} />;
  const drawn = typeof icon === 'function' ? icon() : icon;
  return cloneElement(drawn as ReactElement<{ size?: number; color?: string }>, {
    size: Theme.STEP_ICON_SIZE,
    color,
  });
}

/**
 * The order of the checks matters: an empty string has to end at null, and only an element may
 * reach `cloneElement`.
 */
function drawDescription(description: StepProps['description'], style: StyleProp<TextStyle>) {
  if (typeof description === 'function') return description();
  if (!description) return null;
  if (typeof description === 'string') return <Text style={style}>{description}</Text>;
  // The element's own style comes last and so wins over the defaults, even over
  // `descriptionTextStyle`.
  return cloneElement(description, { style: [style, description.props.style] });
}

/** Each dot or icon is centred in a box of this height, which puts it level with the title in a vertical list. */
const TITLE_LINE_HEIGHT = Theme.STEP_VERTICAL_TITLE_LINE_HEIGHT;

const local = StyleSheet.create({
  pressed: { opacity: 0.9 },
  mark: { height: TITLE_LINE_HEIGHT, justifyContent: 'center' },
  background: { padding: 2 },
  dot: { width: Theme.STEP_DOT_SIZE, height: Theme.STEP_DOT_SIZE, borderRadius: 100 },
  description: {
    fontSize: Theme.STEP_DESCRIPTION_FONT_SIZE,
    lineHeight: Theme.STEP_DESCRIPTION_LINE_HEIGHT,
    color: Theme.STEP_DESCRIPTION_COLOR,
  },
});

const horizontal = StyleSheet.create({
  step: { flex: 1 },
  indicator: { alignItems: 'center' },
  line: {
    position: 'absolute',
    left: '50%',
    top: (TITLE_LINE_HEIGHT - Theme.STEP_LINE_WIDTH) / 2,
    width: '100%',
    height: Theme.STEP_LINE_WIDTH,
  },
  content: {},
  title: {
    fontSize: Theme.STEP_HORIZONTAL_TITLE_FONT_SIZE,
    lineHeight: TITLE_LINE_HEIGHT,
    textAlign: 'center',
  },
  description: { textAlign: 'center' },
});

/**
 * The indicator stretches to the height of the row, so a line of 100% that starts half a title
 * line down ends at the middle of the next mark. The bottom padding of the content lies within
 * that height, which keeps the line unbroken between steps. The 24 in `left` is the indicator's
 * width, and the two must change together.
 */
const vertical = StyleSheet.create({
  step: { flexDirection: 'row' },
  indicator: { width: 24, marginRight: 12, alignItems: 'center' },
  line: {
    position: 'absolute',
    left: (24 - Theme.STEP_LINE_WIDTH) / 2,
    top: TITLE_LINE_HEIGHT / 2,
    width: Theme.STEP_LINE_WIDTH,
    height: '100%',
  },
  content: { flex: 1, paddingBottom: 24 },
  title: {
    fontSize: Theme.STEP_VERTICAL_TITLE_FONT_SIZE,
    lineHeight: TITLE_LINE_HEIGHT,
  },
  description: {},
});
