import { type ReactElement, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { ActionSheet, type ActionSheetRef } from '../popups/ActionSheet';
import { Text } from '../text/Text';

interface FieldLook
  extends Pick<TouchableProps, 'accessibilityHint' | 'accessibilityLabel' | 'style'> {
  /** Draws the field for a white page. By default it suits a bar in the primary colour. */
  onWhite?: boolean;
  /** Draws only the text and the caret, without a background. */
  plain?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Replaces the usual caret. */
  caret?: ReactElement;
}

interface PickerFieldProps extends FieldLook {
  text?: string;
  /** Read out by screen readers while there is no text. */
  label?: string;
  onPress: () => void;
}

/** A button that looks like a field: it shows the current choice and a caret. The caller opens the picker. */
export const PickerField = ({
  text,
  label,
  onWhite,
  plain,
  textStyle,
  caret,
  style,
  ...touchableProps
}: PickerFieldProps) => (
  <Touchable
    accessibilityLabel={text ?? label}
    hitSlop={{ top: 6, bottom: 6 }}
    {...touchableProps}
    style={[
      local.field,
      !plain && [
        local.background,
        { backgroundColor: onWhite ? Theme.GRAY_2 : Theme.OPACITY_DEPUTY_COLOR() },
      ],
      style,
    ]}
  >
    <Text
      numberOfLines={2}
      style={[plain ? local.plainText : [local.text, onWhite && local.textOnWhite], textStyle]}
    >
      {text}
    </Text>
    {caret ??
      (plain ? (
        <Glyph name="chevron-down" size={18} color={Theme.CAPTION_TEXT_COLOR} />
      ) : (
        <Glyph name="menu-down" size={18} color={onWhite ? Theme.GRAY_6 : Theme.WHITE} />
      ))}
  </Touchable>
);

interface ChoiceButtonProps<Value> extends FieldLook {
  options: readonly { label: string; value: Value }[];
  chosen?: Value;
  /** Shown when none of the options is chosen. */
  placeholder?: string;
  onChoose: (value: Value) => void;
  /** Called when the chosen option is chosen again, for instance to load its data again. */
  onRepeat?: () => void;
}

/** A field that shows the chosen option. A press offers all options in a sheet. */
export function ChoiceButton<Value>({
  options,
  chosen,
  placeholder,
  onChoose,
  onRepeat,
  ...look
}: ChoiceButtonProps<Value>) {
  const sheet = useRef<ActionSheetRef>(null);
  const text = options.find(({ value }) => value === chosen)?.label ?? placeholder;
  return (
    <>
      <PickerField {...look} text={text} onPress={() => sheet.current?.show()} />
      <ActionSheet
        ref={sheet}
        actions={options.map(({ label, value }) => ({
          name: label,
          callback: () => (value === chosen ? onRepeat?.() : onChoose(value)),
        }))}
        cancelText="取消"
        closeOnPressAction
      />
    </>
  );
}

const local = StyleSheet.create({
  field: { ...styles.layoutRowStartCenter, flexShrink: 1 },
  background: { minHeight: 32, paddingLeft: 10, paddingRight: 4, borderRadius: 4 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 16, color: Theme.WHITE },
  textOnWhite: { color: Theme.TEXT_COLOR },
  plainText: { flexShrink: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
