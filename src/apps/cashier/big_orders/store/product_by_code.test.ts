/*
 * Checks how a product code becomes a product with its numbers of instalments. The loading
 * function is called by itself first; then the store part runs in a small store, where a scan or a
 * load action sets it off. The played host gives the schemas, so a test decides what the back-end
 * answers.
 */
import { expect, test } from 'vitest';
import { type Area, refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { ProductAction } from './actions';
import { pay } from './pay';
import { findProduct, productByCodePart } from './product_by_code';

const querySchemas = 'GET /api/unipay/instalment/schemas.json';
const product = { product_code: 'HD1', product_name: '奶粉', price: 100, description: '' };
// Out of order, one as a text, and one without instalments.
const schemas = [12, '3', 6, 0].map((stage) => ({ stage, instalment_product: product }));

const answers: Area = { [querySchemas]: () => schemas };

test('a product offers its numbers of instalments, the highest first', async () => {
  playHost({ answers });
  expect((await findProduct({ productCode: 'HD1' })).stages).toEqual([12, 6, 3]);
});

// The & in the scanned code shows that it is escaped on its way into the query: it must arrive as
// %26. The product selected before has other stages, [24], so a loaded product in its place would
// be noticed.
test('a scanned product code sets the highest number of instalments, and leaves the selected product as it is', async () => {
  const scan = async () => ({ cancelled: false, text: 'HD&1' });
  const { requests, calls } = playHost({ answers, functions: { scan } });
  const store = createMiniAppStore({ reducers: { pay }, parts: [productByCodePart] });
  const selectedProduct = { ...product, stages: [24] };
  store.dispatch(ProductAction.selectProduct(selectedProduct));
  store.dispatch(ProductAction.scanProductCode());
  await expect
    .poll(() => store.getState().pay)
    .toMatchObject({ stage: 12, product: selectedProduct });
  expect(requests.map(({ path }) => path)).toEqual([
    '/api/unipay/instalment/schemas.json?product_code=HD%261',
  ]);
  expect(calls).toContainEqual(['speak', '请扫描活动码']);
});

// An empty list, a row without its product and a refusal end alike: the back-end's own message
// 系统维护中 must not come through, as the cashier is told which code failed.
test.each<[string, () => unknown]>([
  ['no schemas', () => []],
  ['a schema without a product', () => [{ stage: 3 }]],
  ['a refused request', () => refuse(500, '系统维护中')],
])('if no product is found, the error names the code: %s', async (_, answer) => {
  playHost({ answers: { [querySchemas]: answer } });
  const store = createMiniAppStore({
    reducers: { lastAction: (_: unknown = null, action: { type: string }) => action },
    parts: [productByCodePart],
  });
  store.dispatch(ProductAction.loadProduct({ productCode: 'HD1' }));
  await expect
    .poll(() => store.getState().lastAction)
    .toEqual({
      type: 'LOAD_PRODUCT_FAIL',
      productCode: 'HD1',
      error: '找不到商品码为HD1的商品',
    });
});
