import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ActionBarIcon } from './ActionBarIcon';

export interface ActionBarProps {
  /** Leaves room for the phone's home indicator. Set to false where the bar isn't at the lower edge of the screen. */
  safeAreaInsetBottom?: boolean;
  /** Draws a line along the upper edge. */
  border?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of actions at the bottom of a screen or a popup. The buttons share the width that the icons leave. */
export function ActionBar({
  safeAreaInsetBottom = true,
  border,
  contentContainerStyle,
  style,
  children,
}: ActionBarProps) {
  return (
    <View
      style={[
        local.bar,
        border && styles.bt,
        safeAreaInsetBottom && styles.safeAreaInsetBottom,
        style,
      ]}
    >
      <View style={[local.row, contentContainerStyle]}>{shareWidth(children)}</View>
    </View>
  );
}

/** The props that every kind of button takes. */
interface AnyButtonProps {
  /** A `Pressable` also takes a function of its state. */
  style?: StyleProp<ViewStyle> | ((state: unknown) => StyleProp<ViewStyle>);
  children?: ReactNode;
}

/** Makes all buttons equally wide, also those in fragments. */
const shareWidth = (children: ReactNode): ReactNode =>
  Children.map(children, (child) => {
    if (!isValidElement(child) || child.type === ActionBarIcon) return child;
    const button = child as ReactElement<AnyButtonProps>;
    if (button.type === Fragment) return shareWidth(button.props.children);
    const { style } = button.props;
    return cloneElement(button, {
      style:
        typeof style === 'function'
          ? (state: unknown) => [local.button, style(state)]
          : [local.button, style],
    });
  });

const local = StyleSheet.create({
  button: { flex: 1 },
  bar: { width: '100%', backgroundColor: Theme.WHITE },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 56,
    paddingVertical: 6,
    paddingHorizontal: Theme.PADDING_MD,
  },
});
