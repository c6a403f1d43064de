import { Children, cloneElement, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

type ColouredElement = ReactElement<{ color?: string; style?: unknown }>;

export interface NavBarButtonProps {
  text?: string;
  /** Icons or texts in place of `text`. Texts are drawn white, and so are icons without a colour. */
  children?: ColouredElement | ColouredElement[];
  /** What screen readers read out. `text` by default. */
  accessibilityLabel?: string;
  /** Colour of `text`. White by default. */
  color?: string;
  onPress?: () => void;
}

/** A button at the right end of the scene router's bar. */
export function NavBarButton({
  text,
  children,
  accessibilityLabel,
  color,
  onPress,
}: NavBarButtonProps) {
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel ?? text}
      hitSlop={2}
      onPress={onPress}
      style={local.area}
    >
      {children ? (
        Children.map(children, drawWhite)
      ) : (
        <Text style={[styles.titleBarButtonTextStyle, white, !!color && { color }]}>{text}</Text>
      )}
    </Touchable>
  );
}

const white = { color: Theme.WHITE };

/** Icons take their colour as `color`, texts take it from their style. */
const drawWhite = (element: ColouredElement) =>
  cloneElement(element, {
    color: element.props.color ?? white.color,
    style: [element.props.style, white],
  });

const local = StyleSheet.create({
  area: {
    minWidth: 40,
    height: 40,
    paddingHorizontal: 4,
    marginRight: Theme.PADDING_SM,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
