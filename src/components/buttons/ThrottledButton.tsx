import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { usePressThrottle } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { buttonFrame } from './Button';
import { Touchable, type TouchableProps } from './Touchable';

export interface ThrottledButtonProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  size?: 'large' | 'normal';
  type?: 'default' | 'primary' | 'ghost' | 'white' | 'mild';
  onPress?: (event: GestureResponderEvent) => void;
  /** Milliseconds after an accepted press during which further presses are ignored. By default, every press counts. */
  throttle?: number;
  /** Shows a spinner before the text. Presses still count; `disabled` stops them. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  children: string;
}

/** A text button that can ignore the second press of a double press. */
export function ThrottledButton({
  size = 'large',
  type = 'default',
  disabled,
  onPress,
  throttle,
  loading,
  style,
  children,
  ...props
}: ThrottledButtonProps) {
  const pressThrottle = usePressThrottle(throttle);
  return (
    <Touchable
      accessibilityState={{ disabled: !!disabled, busy: loading }}
      {...props}
      disabled={disabled}
      onPress={(event) => {
        if (!onPress) return;
        // Logged for each press, so that the log tells why a press was ignored.
        if (throttle) console.log('lastcalledat:', pressThrottle.lastPressAt.current);
        if (pressThrottle.passes()) onPress(event);
      }}
      style={[buttonFrame, size === 'large' && local.large, boxStyles[type], style]}
    >
      <View style={styles.layoutRowCenterCenter}>
        {loading && (
          <ActivityIndicator size="small" color={textStyles[type].color} style={local.spinner} />
        )}
        <Text numberOfLines={1} style={[size === 'large' && local.largeText, textStyles[type]]}>
          {children}
        </Text>
      </View>
    </Touchable>
  );
}

const boxStyles = {
  default: null,
  primary: { backgroundColor: Theme.DEPUTY_COLOR },
  ghost: { backgroundColor: '#f8f8f8' },
  white: { backgroundColor: Theme.WHITE },
  mild: { backgroundColor: '#e9f9fb' },
};

const textStyles = {
  default: { color: Theme.TEXT_COLOR },
  primary: { color: Theme.WHITE },
  ghost: { color: Theme.BLACK },
  white: { color: Theme.DEPUTY_COLOR },
  mild: { color: Theme.DEPUTY_COLOR },
};

const local = StyleSheet.create({
  large: { height: 47 },
  spinner: { marginRight: 8 },
  largeText: { fontSize: 18 },
});
