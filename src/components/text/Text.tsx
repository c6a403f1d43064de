import { useContext, useRef, useState } from 'react';
import {
  Text as NativeText,
  TextInput as NativeTextInput,
  Platform,
  StyleSheet,
  type TextInputProps,
  type TextProps,
  unstable_TextAncestorContext,
} from 'react-native';
import { diffText } from '#shell/common/diff_text.ts';
import { Regex } from '#shell/common/regex.ts';
import { useIsBlocked } from '#shell/router/hooks.tsx';
import { cutText } from './cut_text';

export type { TextInputProps, TextProps } from 'react-native';
export type TextInput = NativeTextInput;

// All texts of the app use `Text` and `TextInput` of this file. They ignore the phone's text size, because the
// layouts are made for one size.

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

/**
 * A text input that limits its text to `maxLength`, but leaves room for letters that a keyboard turns into Chinese
 * characters.
 */
export function TextInput({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  const isBlocked = useIsBlocked();
  return (
    <NativeTextInput
      allowFontScaling={false}
      {...useLimit(props)}
      editable={isBlocked ? false : props.editable}
      style={[local.input, style, bolder(style)]}
    />
  );
}

/** Additional length for the letters of a word that is being composed, and for the spaces of a pasted phone number. */
const ROOM = 60;
/**
 * Matches letters, the keys of an iPhone's nine-key keyboard, or strokes at the end of a text: input that may still
 * be composed.
 */
const COMPOSED = /(\s*[a-z'➋-➒㇀-㇣一丨丿丶乛])+$/;
const digitKeyboards = ['number-pad', 'decimal-pad', 'numeric', 'phone-pad'];

/**
 * Limits a text to `maxLength`. The phone's own limit counts the letters from which Chinese is composed, so the
 * last characters of a name couldn't be typed. The phone therefore gets a larger limit, and longer texts are cut
 * here. Letters at the end may still be composed, so they stay until the field loses the focus.
 */
function useLimit(input: TextInputProps): TextInputProps {
  const { value, defaultValue = '', maxLength, keyboardType = '', onChangeText, onBlur } = input;
  const [own, setOwn] = useState(defaultValue);
  /** The latest text with letters beyond the limit, and the text before them. */
  const open = useRef({ text: '', before: '' });
  const isForDigits = digitKeyboards.includes(keyboardType);
  const read = (text: string) => (isForDigits ? Regex.formatCode(text) : text);
  if (!maxLength) {
    return isForDigits ? { ...input, onChangeText: (text) => onChangeText?.(read(text)) } : input;
  }
  const shown = value ?? own;
  const change = (now: string, isLeft = false) => {
    const before = shown === open.current.text ? open.current.before : shown;
    const [head, part, tail] = diffText(now, before);
    const room = Math.max(0, maxLength - head.length - tail.length);
    const isOpen = !isLeft && part.length > room && part.replace(COMPOSED, '').length <= room;
    if (isOpen) open.current = { text: now, before };
    const text = isOpen ? now : head + cutText(part, room) + tail;
    setOwn(text);
    if (!isLeft || text !== shown) onChangeText?.(text);
  };
  return {
    ...input,
    defaultValue: undefined,
    value: shown,
    maxLength: maxLength + ROOM,
    onChangeText: (typed) => change(read(typed)),
    onBlur(event) {
      change(shown, true);
      onBlur?.(event);
    },
  };
}

/** Uses bold for semibold: Android has only regular and bold for a font with a name, and would draw regular. */
const bolder = (style: TextProps['style']) =>
  Platform.OS === 'android' &&
  Number(StyleSheet.flatten(style)?.fontWeight) === 600 && { fontWeight: 'bold' as const };

const font = { fontFamily: 'lucida grande' };
// Without a colour Android uses that of the host app, which is white in dark mode.
const text = { ...font, color: '#000000' };
const local = StyleSheet.create({
  font,
  text,
  // Android adds a padding of its own, which would cut off the text of a low input.
  input: { ...text, padding: 0 },
});
