import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { QRCode } from './QRCode';

test('each text has a code of its own, even an empty one, and codes are drawn without a request', async () => {
  performance.clearResourceTimings();
  // "中" is U+4E2D, and "-" is U+002D: if only their last bytes were encoded, the first two codes would be the same.
  const values = ['pay:1-', 'pay:1中', ''];
  draw(values.map((value) => <QRCode key={value} value={value} size={150} />));
  const codes = page.getByLabelText('二维码');
  await expect.poll(() => codes.elements().length).toBe(3);
  expect(new Set(codes.elements().map(({ innerHTML }) => innerHTML)).size).toBe(3);
  expect(performance.getEntriesByType('resource').map(({ name }) => name)).toEqual([]);
});
