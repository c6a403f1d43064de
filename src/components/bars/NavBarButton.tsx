import { Children, cloneElement, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

type Part = ReactElement<{ color?: string; style?: unknown }>;

export interface NavBarButtonProps {
  text?: string;
  /** Pictures, icons or texts in place of `text`; they are drawn in white. */
  children?: Part | Part[];
  /** Names a button without text for screen readers. */
  accessibilityLabel?: string;
  /** Colour of the text. White by default. */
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
      {children
        ? Children.map(children, (part) =>
            cloneElement(part, {
              color: part.props.color ?? white.color,
              style: [part.props.style, white],
            }),
          )
        : !!text && (
            <Text style={[styles.titleBarButtonTextStyle, white, !!color && { color }]}>
              {text}
            </Text>
          )}
    </Touchable>
  );
}

const white = { color: Theme.PRIMARY_TEXT_COLOR };

const local = StyleSheet.create({
  // A text may be wider than the area of an icon.
  area: {
    minWidth: 40,
    height: 40,
    paddingHorizontal: 4,
    marginRight: Theme.PADDING_SM,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
