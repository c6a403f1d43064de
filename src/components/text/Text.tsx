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
  const isInsideText = useContext(unstable_TextAncestorContext);
  return (
    <NativeText
      allowFontScaling={false}
      {...props}
      style={[isInsideText ? local.font : local.text, style, bolder(style)]}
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
      {...withCleanDigits(useLimit(props))}
      editable={isBlocked ? false : props.editable}
      style={[local.input, style, bolder(style)]}
    />
  );
}

/** Additional length for the letters of a word that is being composed, and for the spaces of a pasted phone number. */
const ADDITIONAL_LENGTH = 60;
/**
 * Matches letters, the keys of an iPhone's nine-key keyboard, or strokes at the end of a text: input that may still
 * be composed.
 */
const UNFINISHED_INPUT = /(\s*[a-z'➋-➒㇀-㇣一丨丿丶乛])+$/;

/**
 * Limits a text to `maxLength`. The phone's own limit counts the letters from which Chinese is composed, so the
 * last characters of a name couldn't be typed. The phone therefore gets a larger limit, and this hook cuts what was
 * typed to fit into `maxLength`. Letters that may still be composed are only cut when the field loses the focus.
 */
function useLimit(input: TextInputProps): TextInputProps {
  const { value, defaultValue = '', maxLength, onChangeText, onBlur } = input;
  const [ownText, setOwnText] = useState(defaultValue);
  /** The latest text that is too long because letters are being composed, and the text before they were typed. */
  const composing = useRef({ text: '', before: '' });
  if (!maxLength) return input;
  const shown = value ?? ownText;
  const limit = (typed: string, hasLostFocus = false) => {
    const before = shown === composing.current.text ? composing.current.before : shown;
    const [head, added, tail] = diffText(typed, before);
    const room = Math.max(0, maxLength - head.length - tail.length);
    const fitsWithoutLetters = added.replace(UNFINISHED_INPUT, '').length <= room;
    const isComposing = !hasLostFocus && added.length > room && fitsWithoutLetters;
    if (isComposing) composing.current = { text: typed, before };
    const text = isComposing ? typed : head + cutText(added, room) + tail;
    setOwnText(text);
    if (!hasLostFocus || text !== shown) onChangeText?.(text);
  };
  return {
    ...input,
    defaultValue: undefined,
    value: shown,
    maxLength: maxLength + ADDITIONAL_LENGTH,
    onChangeText: (typed) => limit(typed),
    onBlur(event) {
      limit(shown, true);
      onBlur?.(event);
    },
  };
}

const digitKeyboards = ['number-pad', 'decimal-pad', 'numeric', 'phone-pad'];

/** Removes the spaces of a phone number or code that is pasted into a field for digits. */
function withCleanDigits(input: TextInputProps): TextInputProps {
  const { keyboardType = '', onChangeText } = input;
  if (!digitKeyboards.includes(keyboardType)) return input;
  return { ...input, onChangeText: (text) => onChangeText?.(Regex.formatCode(text)) };
}

/** Turns semibold into bold on Android, where a named font has only two weights and semibold would look regular. */
const bolder = (style: TextProps['style']) =>
  Platform.OS === 'android' &&
  Number(StyleSheet.flatten(style)?.fontWeight) === 600 && { fontWeight: 'bold' as const };

const font = { fontFamily: 'lucida grande' };
// Android draws a text without a colour in the host app's text colour, which is white in dark mode.
const text = { ...font, color: '#000000' };
const local = StyleSheet.create({
  font,
  text,
  // Android adds a padding of its own, which would cut off the text of a low input.
  input: { ...text, padding: 0 },
});
