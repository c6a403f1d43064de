import { expect, test, vi } from 'vitest';
import { Linking } from '#host/browser/react_native.ts';
import { playHost } from '#host/testing.tsx';
import { writeSms } from './dialler';

test.each([
  ['ios', 'sms:138&body=%E4%BD%A0%E5%A5%BD'],
  ['android', 'sms:138?body=%E4%BD%A0%E5%A5%BD'],
] as const)(
  'on %s a message opens with its text, and where it can’t, the phone’s own page does',
  async (platform, link) => {
    const { calls } = playHost({ platform });
    const opened = vi.spyOn(Linking, 'openURL').mockResolvedValueOnce(undefined);
    writeSms({ phone: '138', text: '你好' });
    expect(opened).toHaveBeenCalledWith(link);
    opened.mockRejectedValueOnce(new Error('no such page'));
    writeSms({ phone: '138' });
    await expect.poll(() => calls).toContainEqual(['openSms']);
  },
);
