import { expect, test } from 'vitest';
import { Settings } from '#settings.ts';
import { draw } from '../testing';
import { QRCode } from './QRCode';

test.each(['a b&c=中#1', ''])('%j arrives whole at the picture service', async (value) => {
  Object.assign(Settings, { wechatSite: location.origin });
  performance.clearResourceTimings();
  draw(<QRCode value={value} size={150} />);
  const asked = () =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => new URL(name))
      .filter(({ pathname }) => pathname === '/org/demo/qrcode.png')
      .map(({ searchParams }) => [...searchParams]);
  await expect.poll(asked).toContainEqual([['text', value]]);
});
