import { expect, test } from 'vitest';
import { withoutTags } from './share_text';

// All tags are removed, except those of pictures. A bare `<img>` only stays if another tag follows on its line.
test.each([
  ['<p>Hi<br/>there</p><img src=x>', 'Hithere<img src=x>'],
  ['<b>Hi</b><img>', 'Hi'],
  ['<img><b>Hi</b>', '<img>Hi'],
  ['<img>\n<b>Hi</b>', '\nHi'],
])('the text %j is shared as %j', (text, plainText) => {
  expect(withoutTags(text)).toBe(plainText);
});
