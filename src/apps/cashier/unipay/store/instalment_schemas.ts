import { scanListener } from '#apps/cashier/shared/scan_listener.ts';
import { UnipayApiPath } from '#shell/common/api_paths.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { actionGroup, fields, noFields } from '#store/actions.ts';
import {
  type Answer,
  figure,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestListener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';

/** A product that can be paid by instalments. Prices are in yuan. */
const instalmentProduct = record({
  id,
  code: optionalText,
  product_name: text,
  price: figure,
});
export type InstalmentProduct = Answer<typeof instalmentProduct>;

/** A plan, as received. */
const schemaItem = record({
  id: required(id),
  instalment_schema_id: id,
  /** The part in yuan that the buyer pays through the wallet. */
  price: required(figure),
});
export interface InstalmentPlan extends Answer<typeof schemaItem> {
  /** Number of instalments. 0 to pay at once. */
  stage: number;
  /** The part in yuan that the buyer pays in cash. */
  cash: number;
}

const schema = record({
  stage: withDefault(figure, 0),
  instalment_product: instalmentProduct,
  instalment_schema_items: rows(schemaItem),
});

export const InstalmentSchemaAction = actionGroup({
  /** Scans a product code. With `manual` the user types the code. */
  scanInstalmentCode: (manual: boolean) => ({ manual }),
  scanInstalmentCodeDone: (instalmentCode: string) => ({ instalmentCode }),
  scanInstalmentCodeFail: noFields,
  loadInstalmentSchemas: (instalmentCode: string) => ({ instalmentCode }),
  loadInstalmentSchemasDone: fields<{
    instalmentCode: string;
    product: InstalmentProduct;
    plans: InstalmentPlan[];
  }>('instalmentCode', 'product', 'plans'),
  loadInstalmentSchemasFail: fields<{ instalmentCode: string; error: string }>(
    'instalmentCode',
    'error',
  ),
  selectInstalmentSchemaItem: (schemaItem: InstalmentPlan) => ({ schemaItem }),
  clearInstalmentSchemas: noFields,
});

const getSchemas = endpoint<{ instalmentCode: string }>(
  UnipayApiPath,
  'GET /instalment/schemas.json',
  {
    query: ({ instalmentCode }) => ({
      product_type: 'HotcakesProduct',
      product_code: instalmentCode,
    }),
  },
).answers(rows(schema));

export const InstalmentSchemaApi = {
  /** Loads the product of a code with its plans. The plan with the most instalments comes first. */
  async query({ instalmentCode }: { instalmentCode: string }) {
    const schemas = await getSchemas({ instalmentCode });
    const product = schemas[0]?.instalment_product;
    if (!product) throw { message: '分期商品码无效，请重新扫码' };
    // Without a price the cash part of the plans would be wrong.
    if (product.price == null) throw { message: '没有查到商品价格，请稍后再试' };
    // Of schemas with the same number of instalments, the last one comes first.
    const plans = [...schemas]
      .sort((one, other) => one.stage - other.stage)
      .reverse()
      .flatMap(({ stage, instalment_schema_items }) =>
        instalment_schema_items.map(
          (item): InstalmentPlan => ({
            ...item,
            stage,
            cash: (yuanToFen(product.price) - yuanToFen(item.price)) / 100,
          }),
        ),
      );
    return { product, plans };
  },
};

export const watchScanInstalmentCode = scanListener(InstalmentSchemaAction.scanInstalmentCode, {
  prompt: '请扫描商品分期码',
  done: (code) => [
    InstalmentSchemaAction.scanInstalmentCodeDone(code),
    InstalmentSchemaAction.loadInstalmentSchemas(code),
  ],
  fail: InstalmentSchemaAction.scanInstalmentCodeFail,
});

export const watchLoadInstalmentSchemas = requestListener(
  InstalmentSchemaAction,
  'loadInstalmentSchemas',
  {
    call: InstalmentSchemaApi.query,
    done: (answer, { instalmentCode }) => ({ ...answer, instalmentCode }),
    fail: ({ message }, { instalmentCode }) => ({ error: message, instalmentCode }),
  },
);

const initial = {
  loading: false,
  loaded: false,
  error: null as string | null,
  instalmentCode: null as string | null,
  product: null as InstalmentProduct | null,
  plans: [] as InstalmentPlan[],
  selectedSchemaItem: null as InstalmentPlan | null,
};

/**
 * The scanned product with its plans. Ignores the answer for an earlier code, and an answer that comes after the form
 * was left.
 */
export const instalmentSchemas = slice(InstalmentSchemaAction, initial, {
  LOAD_INSTALMENT_SCHEMAS: (_, { instalmentCode }) => ({
    ...initial,
    instalmentCode,
    loading: true,
  }),
  LOAD_INSTALMENT_SCHEMAS_DONE: (state, { instalmentCode, product, plans }) =>
    instalmentCode === state.instalmentCode
      ? { loading: false, loaded: true, product, plans, selectedSchemaItem: plans[0] ?? null }
      : {},
  LOAD_INSTALMENT_SCHEMAS_FAIL: (state, { instalmentCode, error }) =>
    instalmentCode === state.instalmentCode
      ? { loading: false, error: error || '分期付商品码无效' }
      : {},
  SELECT_INSTALMENT_SCHEMA_ITEM: (_, { schemaItem }) => ({ selectedSchemaItem: schemaItem }),
  CLEAR_INSTALMENT_SCHEMAS: () => initial,
});

export const instalmentSchemasPart: StorePart = {
  reducers: { instalmentSchemas },
  listeners: [watchScanInstalmentCode, watchLoadInstalmentSchemas],
};
