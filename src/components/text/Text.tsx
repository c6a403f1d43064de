import { useContext } from 'react';
import {
  Text as NativeText,
  TextInput as NativeTextInput,
  Platform,
  StyleSheet,
  type TextInputProps,
  type TextProps,
  unstable_TextAncestorContext,
} from 'react-native';

export type { TextInputProps, TextProps } from 'react-native';
export type TextInput = NativeTextInput;

// Every text of the program is drawn with these two. Layouts are made for one text size, so the
// system's enlarged text does not apply.

export function Text({ style, ...props }: TextProps & { ref?: React.Ref<NativeText> }) {
  const isPart = useContext(unstable_TextAncestorContext);
  return (
    <NativeText
      allowFontScaling={false}
      {...props}
      style={[isPart ? local.font : local.text, style, bolder(style)]}
    />
  );
}

export function TextInput({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      {...props}
      style={[local.input, style, bolder(style)]}
    />
  );
}

/** Of a named font Android draws only the regular and the bold form, and takes half bold for regular. */
const bolder = (style: TextProps['style']) =>
  Platform.OS === 'android' &&
  Number(StyleSheet.flatten(style)?.fontWeight) === 600 && { fontWeight: 'bold' as const };

const font = { fontFamily: 'lucida grande' };
// Android would take the colour of the host app, which is white while the phone is dark.
const text = { ...font, color: '#000000' };
const local = StyleSheet.create({
  font,
  text,
  // Android would add a padding of its own, in which the text of a low input is cut off.
  input: { ...text, padding: 0 },
});
