import { expect, test } from 'vitest';
import { month } from './chance.ts';
import { areas, createBackend } from './index.ts';

test('no two areas answer the same request', () => {
  const routes = areas.flatMap((area) => Object.keys(area).map((key) => key.replace(/:\w+/g, ':')));
  expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
});

test('a guide reads the same sales as the keeper who ranks them', async () => {
  const get = async (user: string, path: string): Promise<any> =>
    (await createBackend({ user }).request({ method: 'GET', path })).body;
  const { staff } = createBackend({ user: 'guide' }).user;
  const ranking = await get('keeper', `/super_data/global/guides_sales.json?date=${month(-1)}`);
  const { total_sales } = ranking.items.find((row: any) => row.user_no === staff.no);
  const own = await get('guide', '/api/rodoz_areru/statistics_page');
  expect(own.SY_XSE).toBeCloseTo(total_sales);
  expect(total_sales).toBeGreaterThan(0);
});
