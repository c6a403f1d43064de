/*
 * Checks what `WeChatShare` sends to the host and what it returns. The simulated host records each
 * call with its arguments parsed from JSON, so fields that were left undefined don't appear in the
 * expected calls.
 */
import { expect, test } from 'vitest';
import { simulatePlugins } from './testing';
import { WeChatShare } from './wechat_share';

const envelope = { message_type: 1, message: 'ok' };

test('a share is sent with default values', async () => {
  const calls = simulatePlugins('android', () => envelope);
  const payload = { title: 't', thumb_image: 'data', url: 'u', path: 'p', fileExtension: 'xls' };
  expect(await WeChatShare.share('session', payload)).toBe('ok');
  // The thumbnail goes out under two names, `thumb_image` and `image`. The missing type and
  // description become "Link" and an empty string.
  const args = { ...payload, type: 'Link', description: '', image: 'data', scene: 'session' };
  expect(calls).toEqual([['Page', 'processAction', [{ action: 'WechatShare', args }]]]);
});

test('the last argument is the type, unless the payload has its own', async () => {
  const calls = simulatePlugins('ios');
  await WeChatShare.share('timeline', { text: 'x' }, 'Text');
  await WeChatShare.share('timeline', { type: 'file', description: 'd' }, 'Text');
  // Keeps only the `args` of each call, since plugin and action are the same for both.
  expect(calls.map(([, , [action]]) => (action as { args: object }).args)).toEqual([
    { type: 'Text', text: 'x', description: '', scene: 'timeline' },
    { type: 'file', description: 'd', scene: 'timeline' },
  ]);
});

test("opens WeChat, or reports why it can't", async () => {
  const calls = simulatePlugins('ios', () => {
    throw new Error('未安装微信');
  });
  // The caller gets the bare text of the host's error, not an Error object.
  await expect(WeChatShare.openWechat('open')).rejects.toBe('未安装微信');
  expect(calls).toEqual([
    [
      'ApplicationStack',
      'processResultAction',
      [{ action: 'WechatShare', args: { type: 'open' } }],
    ],
  ]);
});
