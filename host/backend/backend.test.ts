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

test('the figures of a shop agree with each other', async () => {
  const get = async (path: string): Promise<any> =>
    (await createBackend().request({ method: 'GET', path: `/super_data/global/${path}` })).body;
  const last = month(-1);
  const shops = await get(`${last}/shops_sales.json`);
  const bySales = [...shops].sort((one, other) => other.total_sales - one.total_sales);
  expect([...shops].sort((one, other) => other.score - one.score)).toEqual(bySales);

  const categories = await get(`${last}/category_sales_with_stock.json`);
  expect(new Set(categories.map((row: any) => row.profit_rate.toFixed(2))).size).toBeGreaterThan(3);

  const codes = (await get('standard_categories.json')).map(({ code }: any) => code);
  const all = (list: string) =>
    Promise.all(codes.map((code: string) => get(`${code}/${list}.json`)));
  const slow = (await all('slow_sales')).flat();
  const sold = new Map(
    (await all('hot_sales')).flat().map((row) => [row.code, row.total_quantity]),
  );
  expect(slow.length).toBeGreaterThan(0);
  for (const { code, ss_product_num } of slow) expect(ss_product_num).toBe(sold.get(code) ?? 0);
});
