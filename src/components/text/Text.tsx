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
import { changedPart } from '#shell/common/changed_part.ts';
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

/** Takes no more than `maxLength`, but for letters that may be composed to characters. What it shows is what its form gets. */
export function TextInput({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      {...useLimit(useStill(props))}
      style={[local.input, style, bolder(style)]}
    />
  );
}

/** For the letters of the words that a keyboard composes at once, and for the blanks of a phone that was copied. */
const ROOM = 60;
/** Letters, an iPhone's nine keys, or strokes; the first characters of a word may stand there already. */
const COMPOSED = /(\s*[a-z'➋-➒㇀-㇣一丨丿丶乛])+$/;
const digitKeyboards = ['number-pad', 'decimal-pad', 'numeric', 'phone-pad'];

/**
 * A phone counts the letters of which Chinese is composed towards the limit: the last characters of a name
 * could not be typed. So it gets a looser one, and what is too long is cut here. Nothing tells letters that are being
 * composed from others: they stay, for the form too, until the field is left.
 */
function useLimit(input: TextInputProps): TextInputProps {
  const { value, defaultValue = '', maxLength, keyboardType = '', onChangeText, onBlur } = input;
  const [own, setOwn] = useState(defaultValue);
  /** The latest text with letters beyond the limit, and what stood there before them. */
  const open = useRef({ text: '', before: '' });
  const isForDigits = digitKeyboards.includes(keyboardType);
  const read = (text: string) => (isForDigits ? Regex.formatCode(text) : text);
  if (!maxLength) {
    return isForDigits ? { ...input, onChangeText: (text) => onChangeText?.(read(text)) } : input;
  }
  const shown = value ?? own;
  const change = (now: string, isLeft = false) => {
    const before = shown === open.current.text ? open.current.before : shown;
    const [head, part, tail] = changedPart(now, before);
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
