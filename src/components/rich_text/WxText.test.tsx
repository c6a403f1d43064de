/*
 * Checks both forms of `WxText`: the preview, which turns emotion codes into emoji, and the
 * editor, which removes characters that cannot be shared. `Editing` plays the parent that passes
 * each reported text back as `textContent`, and `reported` holds what it last got. The platform is
 * set before each test, because it decides when the editor cleans its text.
 */
import { useState } from 'react';
import { Platform } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { WxText } from './WxText';

test.each([
  ['周岁啦[蛋糕]快来', '周岁啦🎂快来'],
  ['到店[不认识]有礼', '到店有礼'],
  ['[不认识]', ''],
  ['<b>仅限</b>今天', '仅限今天'],
  // Only a line without emotion codes loses its HTML tags.
  ['<b>仅限</b>今天[OK]', '<b>仅限</b>今天👌'],
  ['一\n\n三', '一\n\n三'],
])('%j is shown as %j', async (textContent, shown) => {
  draw(
    <Text testID="preview">
      <WxText disabled textContent={textContent} />
    </Text>,
  );
  await expect.poll(() => page.getByTestId('preview').query()?.textContent).toBe(shown);
});

const input = page.getByRole('textbox');
let reported: string;

function Editing() {
  const [text, setText] = useState('');
  reported = text;
  return <WxText textContent={text} onChangeText={setText} />;
}

beforeEach(() => void Object.assign(Platform, { OS: 'android' }));

test.each([
  ['ios', '好·“a”', '好·“a”\n'],
  // Android keeps the characters until the return key is pressed.
  ['android', '好😀é·“a”', '好·“a”\n'],
] as const)('%s removes characters that cannot be shared', async (OS, afterTyping, afterReturn) => {
  Object.assign(Platform, { OS });
  draw(<Editing />);
  await userEvent.fill(input, '好😀é·“a”');
  await expect.poll(() => reported).toBe(afterTyping);
  await userEvent.type(input, '{Enter}');
  await expect.poll(() => reported).toBe(afterReturn);
  await expect.element(input).toHaveValue(afterReturn);
});

test('a keyboard that reports one press of the return key twice starts only one line', async () => {
  draw(<Editing />);
  // The second return comes within the 200 ms of `DOUBLE_RETURN_TIME`, so the editor drops that
  // change and its value stays at one line break.
  await userEvent.type(input, '一{Enter}{Enter}二');
  await expect.element(input).toHaveValue('一\n二');
});

test('a new `textContent` replaces the typed text', async () => {
  const { redraw } = draw(<WxText textContent="旧" />);
  await userEvent.fill(input, '改过');
  // The change from 旧 to 新 makes the editor drop 改过. Drawing it again with 旧 would leave the typed
  // text.
  redraw(<WxText textContent="新" />);
  await expect.element(input).toHaveValue('新');
});
