import {
  Text as NativeText,
  TextInput as NativeTextInput,
  StyleSheet,
  type TextInputProps,
  type TextProps,
} from 'react-native';

export type { TextInputProps, TextProps } from 'react-native';
export type TextInput = NativeTextInput;

// Every text of the program is drawn with these two. Layouts are made for one text size, so the
// system's enlarged text does not apply.

export function Text({ style, ...props }: TextProps & { ref?: React.Ref<NativeText> }) {
  return <NativeText allowFontScaling={false} {...props} style={[local.font, style]} />;
}

export function TextInput({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  return <NativeTextInput allowFontScaling={false} {...props} style={[local.font, style]} />;
}

const local = StyleSheet.create({ font: { fontFamily: 'lucida grande' } });
