/*
 * Looks up the product of a sales activity by its code and tells the store the outcome. A scan
 * gives two actions, the second of which starts the request; the rows that come back are made into
 * one product with a list of stages. The code goes along with the result and with the error.
 */
import { scanListener } from '#apps/cashier/shared/scan_listener.ts';
import { UnipayApiPath } from '#shell/common/api_paths.ts';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { figure, record, rows, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestListener } from '#store/requests.ts';
import { ProductAction } from './actions';
import { instalmentProduct } from './records';

const querySchemas = endpoint<{ productCode: string }>(
  UnipayApiPath,
  'GET /instalment/schemas.json',
  {
    query: ({ productCode }) => ({ product_code: productCode }),
  },
).answers(
  rows(
    record({
      /** Number of instalments. 0 to pay at once. */
      stage: withDefault(figure, 0),
      instalment_product: instalmentProduct,
    }),
  ),
);

/** Loads the product with this code, and its numbers of instalments, the highest number first. */
export async function findProduct(query: { productCode: string }) {
  const schemas = await querySchemas(query);
  // The product of the first row stands for all rows. An empty list gives undefined here, and
  // counts as not found.
  const product = schemas[0]?.instalment_product;
  if (!product) throw ERROR_WITHOUT_MESSAGE;
  // 12, 3, 6 and 0 become 12, 6, 3, since 0 means paying at once. Without the comparison, sort
  // would order the numbers as text.
  const stages = schemas
    .map(({ stage }) => stage)
    .filter((stage) => stage > 0)
    .sort((one, other) => other - one);
  return { ...product, stages };
}

export const productByCodePart: StorePart = {
  listeners: [
    scanListener(ProductAction.scanProductCode, {
      prompt: '请扫描活动码',
      done: (productCode) => [
        ProductAction.scanProductCodeDone({ productCode }),
        ProductAction.loadProduct({ productCode }),
      ],
      fail: ProductAction.scanProductCodeFail,
    }),
    requestListener(ProductAction, 'loadProduct', {
      call: findProduct,
      done: (product, { productCode }) => ({ productCode, product }),
      // Whatever went wrong, the cashier reads the same sentence, for the error itself is dropped.
      fail: (_, { productCode }) => ({
        productCode,
        error: `找不到商品码为${productCode}的商品`,
      }),
    }),
  ],
};
