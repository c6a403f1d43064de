/*
 * Tries a version on each side of the first with videos, per platform: the kinds grow from three
 * to four.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { offeredParamsTypes } from './constants';

test.each([
  ['android', '2.31.9', 3],
  ['android', '2.32', 4],
  ['ios', '3.19', 3],
  ['ios', '3.20', 4],
] as const)('on %s, host app %s offers %s kinds of content', (platform, version, count) => {
  playHost({ platform });
  expect(offeredParamsTypes(version)).toHaveLength(count);
});
