import { expect, test } from 'vitest';
import { withoutTags } from './share_text';

test.each([
  ['<p>Hi<br/>there</p><img src=x>', 'Hithere<img src=x>'],
  ['<b>Hi</b><img>', 'Hi'],
  // An `<img>` without attributes only stays if another tag follows in the same line.
  ['<img><b>Hi</b>', '<img>Hi'],
  ['<img>\n<b>Hi</b>', '\nHi'],
])('the text %j is shared as %j', (text, plainText) => {
  expect(withoutTags(text)).toBe(plainText);
});
