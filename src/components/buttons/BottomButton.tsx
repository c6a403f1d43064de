/*
 * Draws one button from a single `button` object, whose event, properties and handler go on to
 * `TrackableTouchableOpacity`. `disabled` also chooses the styles: the caller's disabled pair
 * replaces the normal pair and isn't added to it. Without an object, an enabled button with no
 * label is drawn.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { TrackableTouchableOpacity } from './TrackableTouchableOpacity';
import type { TrackableProps } from './tracked_press';

export interface BottomButtonProps {
  button?: TrackableProps & {
    label?: string;
    disabled?: boolean;
    btnWrapStyle?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
    disabledBtnWrapStyle?: StyleProp<ViewStyle>;
    disabledLabelStyle?: StyleProp<TextStyle>;
  };
}

/** A rounded button for an `ActionBar` or another row. The buttons of a row share its width. */
export function BottomButton({ button = {} }: BottomButtonProps) {
  const { label, disabled, event, properties, onPress } = button;
  // `local.disabled` comes last in both lists, so its opacity wins over one in the caller's
  // disabled styles. It applies to the box and again to the label inside it: the text ends at 0.8
  // × 0.8 = 0.64.
  return (
    <TrackableTouchableOpacity
      event={event}
      properties={properties}
      onPress={onPress}
      disabled={disabled}
      style={[
        local.button,
        disabled ? [button.disabledBtnWrapStyle, local.disabled] : button.btnWrapStyle,
      ]}
    >
      <Text
        numberOfLines={1}
        style={[
          local.label,
          disabled ? [button.disabledLabelStyle, local.disabled] : button.labelStyle,
        ]}
      >
        {label}
      </Text>
    </TrackableTouchableOpacity>
  );
}

const local = StyleSheet.create({
  button: {
    flex: 1,
    marginLeft: 12,
    minHeight: 44,
    paddingVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  label: { fontSize: 13, lineHeight: 20, fontWeight: '500', color: Theme.WHITE },
  disabled: { opacity: 0.8 },
});
