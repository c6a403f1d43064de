import { expect, test } from 'vitest';
import { withoutTags } from './share_text';

// Only pictures keep their tags. A bare `<img>` loses its tag too if no other tag follows on its line.
test.each([
  ['<p>Hi<br/>there</p><img src=x>', 'Hithere<img src=x>'],
  ['<b>Hi</b><img>', 'Hi'],
  ['<img><b>Hi</b>', '<img>Hi'],
  ['<img>\n<b>Hi</b>', '\nHi'],
])('the text %j is shared as %j', (text, plainText) => {
  expect(withoutTags(text)).toBe(plainText);
});
