/*
 * Puts a right-aligned text input into a form row. The parent holds the value, and each edit
 * reaches it as text through `setValueFn`, passed through `Regex.formatAmount` first for amounts.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { TextInput, type TextInputProps } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import type { FieldProps } from './field';
import { InputContainer } from './InputContainer';

export interface InputProps
  extends Omit<FieldProps<string | number>, 'setValueFn'>,
    Omit<TextInputProps, 'value' | 'style'> {
  ref?: Ref<TextInput>;
  /**
   * Receives text even if `value` was given as a number, so a parent that stores numbers has to
   * convert it.
   */
  setValueFn?: (text: string) => void;
  /** Only lets the user type an amount in yuan. */
  money?: boolean;
  inputStyle?: StyleProp<TextStyle>;
}

/** One line of text. */
export function Input({
  ref,
  label,
  value,
  setValueFn,
  disabled,
  money,
  inputStyle,
  ...input
}: InputProps) {
  // The order of the props matters. Those before the spread, such as `editable`, are defaults that
  // a caller can override. Those after it, `value`, `onChangeText` and `style`, are fixed here.
  return (
    <InputContainer label={label}>
      <TextInput
        ref={ref}
        accessibilityLabel={label}
        placeholderTextColor={Theme.GRAY_5}
        clearButtonMode="while-editing"
        underlineColorAndroid={Theme.TRANSPARENT}
        editable={!disabled}
        {...input}
        // The number 0 leaves the field empty. A typed "0" is shown.
        value={value ? String(value) : ''}
        onChangeText={(text) => setValueFn?.(money ? Regex.formatAmount(text) : text)}
        style={[local.input, disabled && local.disabled, inputStyle]}
      />
    </InputContainer>
  );
}

const local = StyleSheet.create({
  input: {
    flex: 1,
    minHeight: 44,
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'right',
    color: Theme.TEXT_COLOR,
  },
  disabled: { color: Theme.CAPTION_TEXT_COLOR },
});
