/*
 * Checks how `writeSms` builds its link, and how it falls back to the clipboard and the host when
 * the phone refuses the link.
 */
import { expect, test, vi } from 'vitest';
import { Linking } from '#host/browser/react_native.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { writeSms } from './dialler';

test.each([
  ['ios', 'sms:138&body=%E4%BD%A0%E5%A5%BD'],
  ['android', 'sms:138?body=%E4%BD%A0%E5%A5%BD'],
] as const)('on %s a message opens with its phone number and text', (platform, link) => {
  playHost({ platform });
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValueOnce(undefined);
  // The link is opened before the first wait inside `writeSms`, so the spy can be checked at once.
  void writeSms({ phone: '138', text: '你好' });
  expect(openURL).toHaveBeenCalledWith(link);
});

test('if a message cannot open with its text, the text is copied and the host opens an empty message', async () => {
  const { calls } = playHost();
  vi.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such page'));
  // Not awaited here, because `writeSms` goes on only after the user has closed the alert.
  const writing = writeSms({ text: '奶粉到货了' });
  await expectText(/已为您复制/);
  expect(calls).toEqual([['copy', '奶粉到货了']]);
  await press('知道了');
  await writing;
  expect(calls.at(-1)).toEqual(['openSms']);
});

test('an empty message that the phone cannot open is opened by the host', async () => {
  const { calls } = playHost();
  vi.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such page'));
  await writeSms({ phone: '138' });
  // Without a text there is nothing to paste, so neither the clipboard nor the alert is used.
  expect(calls).toEqual([['openSms']]);
});
