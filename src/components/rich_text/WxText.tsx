import { useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { usePressThrottle } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { ScrollView } from '../list/ScrollView';
import { Text, TextInput } from '../text/Text';
import { EMOTIONS_DATA, EMOTIONS_ZHCN, invertKeyValues } from './emotions';
import { removeUnsupported, withoutTags } from './share_text';

export interface WxTextProps {
  textContent?: string | null;
  /** Shows the text with emotions, without an input. */
  disabled?: boolean;
  placeholder?: string;
  onChangeText?: (text: string) => void;
  /** Style of the text when `disabled`. */
  style?: StyleProp<TextStyle>;
}

/** Edits or shows a share text, which may have emotion codes such as "[微笑]". */
export function WxText({ textContent, disabled, style, ...input }: WxTextProps) {
  const text = textContent ?? '';
  if (!disabled) return <Editor {...input} textContent={text} />;
  return (
    <ScrollView contentContainerStyle={local.preview}>
      <Text style={[local.text, style]}>{emotionText(text)}</Text>
    </ScrollView>
  );
}

const MAX_LENGTH = 500;
/** Some keyboards report one press of the return key twice within this time, in milliseconds. */
const DOUBLE_RETURN_TIME = 200;

function Editor({
  textContent,
  placeholder,
  onChangeText,
}: Pick<WxTextProps, 'placeholder' | 'onChangeText'> & { textContent: string }) {
  const [text, setText] = useState(textContent);
  const [lastContent, setLastContent] = useState(textContent);
  // The typed text stays until `textContent` changes.
  if (textContent !== lastContent) {
    setLastContent(textContent);
    setText(textContent);
  }
  const returnThrottle = usePressThrottle(DOUBLE_RETURN_TIME);

  function change(typed: string) {
    const isReturn = typed.length === text.length + 1 && lineCount(typed) > lineCount(text);
    if (isReturn && !returnThrottle.passes()) return;
    // Android keyboards lose their position if the app changes the text of an unfinished word.
    const next = isReturn || Platform.OS === 'ios' ? removeUnsupported(typed) : typed;
    setText(next);
    onChangeText?.(next);
  }

  return (
    <TextInput
      multiline
      value={text}
      onChangeText={change}
      maxLength={MAX_LENGTH}
      placeholder={placeholder}
      placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
      accessibilityLabel={placeholder || '分享文本'}
      clearButtonMode="while-editing"
      underlineColorAndroid={Theme.TRANSPARENT}
      style={[local.text, local.input]}
    />
  );
}

const lineCount = (text: string) => text.split('\n').length;

const emotionCodes = /\[[A-Za-z_\u4e00-\u9fa5]{1,14}\]/g;
const emotionKeys = invertKeyValues(EMOTIONS_ZHCN);

/** Replaces the emotion codes in a share text by emoji. */
export const emotionText = (text: string) => text.split('\n').map(withEmoji).join('\n');

/** Replaces known codes and removes unknown ones. Only a line without codes loses its HTML tags. */
function withEmoji(line: string): string {
  const replaced = line.replace(
    emotionCodes,
    (code) => EMOTIONS_DATA[emotionKeys[code] ?? ''] ?? '',
  );
  return replaced === line ? withoutTags(line) : replaced;
}

const local = StyleSheet.create({
  preview: { paddingVertical: 10 },
  text: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 20, color: Theme.TEXT_COLOR },
  input: { height: 130, padding: 0, textAlignVertical: 'top' },
});
