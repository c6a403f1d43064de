import { expect, test } from 'vitest';
import { areas } from './index.ts';

test('no two areas answer the same request', () => {
  const routes = areas.flatMap((area) => Object.keys(area).map((key) => key.replace(/:\w+/g, ':')));
  expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
});
