import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface ChoiceTextProps {
  text: string;
  /** The name of the field, for screen readers. */
  label?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Shows the chosen value. A press opens the options. */
export const ChoiceText = ({ text, label, onPress, style, textStyle }: ChoiceTextProps) => (
  <Touchable
    accessibilityLabel={label && `${label} ${text}`}
    hitSlop={6}
    onPress={onPress}
    style={[local.line, style]}
  >
    <Text numberOfLines={1} adjustsFontSizeToFit style={[local.text, textStyle]}>
      {text}
    </Text>
  </Touchable>
);

const local = StyleSheet.create({
  line: { height: 33, justifyContent: 'center' },
  text: { fontSize: 14, textAlign: 'center', color: Theme.DEPUTY_COLOR },
});

/** The style of a rounded box around the value. The border changes its colour while the options are open. */
export const boxStyle = (isOpen: boolean, color: string): ViewStyle => ({
  paddingHorizontal: 12,
  borderWidth: StyleSheet.hairlineWidth,
  borderRadius: 17,
  borderColor: isOpen ? '#2BB2FF' : color,
});
