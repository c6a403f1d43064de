/*
 * Checks which texts `Content.getContentUrl` turns into addresses, and which server it prefers.
 */
import { expect, test } from 'vitest';
import { Settings } from '#settings.ts';
import { Context } from '../context';
import { Content } from './content';

test('content ids become addresses, and other texts are unchanged', () => {
  Settings.imageSite = 'https://images';
  expect(Content.getContentUrl('a/1')).toBe('https://images/content_node/contents/a%2F1/access');
  for (const source of ['http://x/1.jpg', 'https://x/1.jpg', '', null, undefined]) {
    expect(Content.getContentUrl(source)).toBe(source);
  }
  // The content host of a launch comes before the setting.
  Context.updateContext({ content_host: 'https://content' });
  // This check comes last because the launch value stays in `Context` and would win over
  // `imageSite` in the checks above.
  expect(Content.getContentUrl('a1')).toBe('https://content/content_node/contents/a1/access');
});
