import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Text as NativeText,
  TextInput as NativeTextInput,
  Platform,
  StyleSheet,
  type TextInputProps,
  type TextProps,
  unstable_TextAncestorContext,
} from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { SceneContext, ShownContext, useIsResting } from '#shell/router/hooks.tsx';
import { cutText } from './cut_text';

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

/** Nobody gets a longer text than `maxLength` from it, though the field itself may show one until it is left. */
export function TextInput({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      {...useStill(useRoomToCompose(withDigits(props)))}
      style={[local.input, style, bolder(style)]}
    />
  );
}

/** Letters of the words that a keyboard composes at once. */
const COMPOSED = 60;
const digitKeyboards = ['number-pad', 'decimal-pad', 'numeric', 'phone-pad'];

/** What was copied into a field for digits may hold more than them. */
function withDigits(input: TextInputProps): TextInputProps {
  const { keyboardType = '', onChangeText } = input;
  if (!digitKeyboards.includes(keyboardType)) return input;
  return { ...input, onChangeText: (text) => onChangeText?.(Regex.formatCode(text)) };
}

/**
 * A phone counts the letters of which Chinese is composed towards the limit: the last characters of a name
 * could not be typed. So it gets a looser one, and the text is cut here.
 */
function useRoomToCompose(input: TextInputProps): TextInputProps {
  const { value, defaultValue = '', maxLength, keyboardType = '', onChangeText, onBlur } = input;
  const [typed, setTyped] = useState(defaultValue);
  if (!maxLength || digitKeyboards.includes(keyboardType)) return input;
  const isOwn = value === undefined || value === cutText(typed, maxLength);
  return {
    ...input,
    defaultValue: undefined,
    value: isOwn ? typed : value,
    maxLength: maxLength + COMPOSED,
    onChangeText(text) {
      setTyped(text);
      onChangeText?.(cutText(text, maxLength));
    },
    onBlur(event) {
      setTyped((last) => cutText(last, maxLength));
      onBlur?.(event);
    },
  };
}

/**
 * While a form is sent, its texts stay as they are. What the keyboard had not finished composing by then arrives once
 * the form answers again.
 */
function useStill(input: TextInputProps): TextInputProps {
  const { editable, onChangeText } = input;
  const scene = useContext(SceneContext);
  const isShown = useContext(ShownContext);
  const isResting = useIsResting();
  const late = useRef<string | null>(null);
  const catchUp = useEffectEvent(() => {
    // One that was saved is leaving.
    if (isShown && late.current !== null) onChangeText?.(late.current);
    late.current = null;
  });
  useEffect(() => {
    if (!isResting) catchUp();
  }, [isResting]);
  return {
    ...input,
    editable: isResting ? false : editable,
    onChangeText(text) {
      if (scene?.isResting()) late.current = text;
      else onChangeText?.(text);
    },
  };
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
