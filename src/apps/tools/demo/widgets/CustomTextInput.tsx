/*
 * Wraps a multiline `TextInput` in a grey box. The input keeps its own text: `value` only fills it
 * at the start, and changes go out through `onChangeText`.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { TextInput } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export interface CustomTextInputProps {
  /** The initial text. Later values are ignored. */
  value?: string;
  onChangeText?: (text: string) => void;
  /**
   * Serves as the accessibility label too, so it should describe the input even when text hides
   * it.
   */
  placeholder?: string;
}

/** A text input with several lines. */
export function CustomTextInput({
  value,
  onChangeText,
  placeholder = '请输入内容信息...',
}: CustomTextInputProps) {
  // With `submitBehavior` set to `newline`, the return key starts a new line and neither submits
  // the text nor ends the editing.
  return (
    <View style={local.box}>
      <TextInput
        multiline
        defaultValue={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
        accessibilityLabel={placeholder}
        submitBehavior="newline"
        clearButtonMode="while-editing"
        underlineColorAndroid={Theme.TRANSPARENT}
        style={[local.input, Platform.OS === 'ios' ? local.ios : local.android]}
      />
    </View>
  );
}

const local = StyleSheet.create({
  box: { marginLeft: 8, padding: 6, borderRadius: 4, backgroundColor: Theme.GRAY_2 },
  input: {
    padding: 0,
    paddingLeft: 4,
    borderRadius: 4,
    fontSize: 15,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  ios: { lineHeight: 33 },
  android: { lineHeight: 26, paddingTop: 6, textAlignVertical: 'top' },
});
