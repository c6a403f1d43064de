/*
 * Checks how `askPlugin` turns the answers and errors of a simulated host into values. On Android
 * both arrive in an envelope that has to be opened, while on iOS both pass through untouched.
 */
import { expect, test } from 'vitest';
import { askPlugin } from './plugin';
import { simulateModules, simulatePlugins } from './testing';

const ask = () => askPlugin('Any', 'do', [1, { a: 'b' }]);

// A message of type 2 is JSON, one of type 5 is empty.
test.each([
  [{ message_type: 2, message: '{"a":1}' }, { a: 1 }],
  [{ message_type: 2, message: { a: 1 } }, { a: 1 }],
  ['{"message_type":2,"message":"[1]"}', [1]],
  [{ message_type: 5, message: 'ignored' }, null],
  [{ message_type: 1, message: '{"a":1}' }, '{"a":1}'],
  ['', undefined],
  [null, undefined],
])('Android: the answer %j is read as %j', async (envelope, value) => {
  // An empty text is read as `{}` and null as an empty record. Neither has a message, so both give
  // undefined, while type 5 gives null.
  const calls = simulatePlugins('android', () => envelope);
  expect(await ask()).toEqual(value);
  expect(calls).toEqual([['Any', 'do', [1, { a: 'b' }]]]);

  // A failure brings the same envelope as JSON in the message of the error.
  if (typeof envelope === 'object') {
    // Null comes here too, as its `typeof` is `object`. Its JSON is read back as null, and the
    // call rejects with undefined.
    simulatePlugins('android', () => {
      throw new Error(JSON.stringify(envelope));
    });
    await expect(ask()).rejects.toEqual(value);
  }
});

// "502" could also be read as JSON.
test.each(['no camera', '502'])('Android: the plain failure "%s" is unchanged', async (text) => {
  simulatePlugins('android', () => {
    throw new Error(text);
  });
  await expect(ask()).rejects.toBe(text);
});

test('iOS: values and error messages stay unchanged', async () => {
  // This looks like an Android envelope of type 5, which would be read as null if iOS answers were
  // opened too.
  const value = { message_type: 5, message: 'mine' };
  simulatePlugins('ios', () => value);
  expect(await ask()).toBe(value);
  simulatePlugins('ios', () => {
    throw new Error('{"message":"text"}');
  });
  await expect(ask()).rejects.toBe('{"message":"text"}');
});

test.each(['android', 'ios'] as const)('a host without plugins rejects on %s', async (os) => {
  simulateModules(os, {});
  await expect(ask()).rejects.toContain('当前版本暂不支持');
});
