import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { StatusBarColor } from '../layout/StatusBarColor';
import { Text } from '../text/Text';

interface TitledPageProps {
  title?: string;
  /** A `TitleButton` at the left of the title, or a fragment of two for both sides. */
  button?: ReactNode;
  children?: ReactNode;
}

/** A page with its own title bar, for a scene that opens from below. */
export const TitledPage = ({ title, button, children }: TitledPageProps) => (
  <View style={local.page}>
    <StatusBarColor color={Theme.PRIMARY_COLOR} />
    <View style={styles.titleBarStyle}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.titleBarLabelStyle}>
        {title}
      </Text>
      {button}
    </View>
    {children}
  </View>
);

interface TitleButtonProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/** A text button in the title bar of a `TitledPage`. */
export const TitleButton = ({ text, disabled, onPress }: TitleButtonProps) => (
  <Touchable
    accessibilityState={{ disabled }}
    disabled={disabled}
    onPress={onPress}
    style={[styles.titleBarButtonStyle, disabled && local.disabled]}
  >
    <Text style={styles.titleBarButtonTextStyle}>{text}</Text>
  </Touchable>
);

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  disabled: { opacity: Theme.DISABLED_OPACITY },
});
