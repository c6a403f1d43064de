import { expect, test, vi } from 'vitest';
import { Linking } from '#host/browser/react_native.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { writeSms } from './dialler';

test.each([
  ['ios', 'sms:138&body=%E4%BD%A0%E5%A5%BD'],
  ['android', 'sms:138?body=%E4%BD%A0%E5%A5%BD'],
] as const)(
  'on %s a message opens with its text, and if that fails the host opens an empty one',
  async (platform, link) => {
    const { calls } = playHost({ platform });
    const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValueOnce(undefined);
    void writeSms({ phone: '138', text: '你好' });
    expect(openURL).toHaveBeenCalledWith(link);
    openURL.mockRejectedValueOnce(new Error('no such page'));
    void writeSms({ phone: '138' });
    await expect.poll(() => calls).toContainEqual(['openSms']);
  },
);

test('if a message cannot open with its text, the text is copied to the clipboard', async () => {
  const { calls } = playHost();
  vi.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such page'));
  const ending = writeSms({ text: '奶粉到货了' });
  await expectText(/已为您复制/);
  expect(calls).toEqual([['copy', '奶粉到货了']]);
  await press('知道了');
  await ending;
  expect(calls.at(-1)).toEqual(['openSms']);
});
