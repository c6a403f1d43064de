import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { type OrderLine, orderLine } from '#features/purchase_orders/records.ts';
import { PurchaseOrderHelpers, type RefundGroup } from '#features/purchase_orders/rules.ts';
import { type OrderSide, sidedEndpoint } from '#features/purchase_orders/sided_requests.ts';
import { actionGroup, allFields, recordActions } from '#store/actions.ts';
import { type Id, page } from '#store/answer.ts';
import { loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import type { RefundOrder } from './refund_orders';

const { CalRefundTotalAmount, CheckedProducts, PackProducts } = PurchaseOrderHelpers;

interface RefundProductsQuery extends OrderSide {
  purchaseOrderId?: Id;
  /** The kind of return: one of `REFUND_TYPES`. */
  spreadType?: string;
  /** The return that is being edited, if it isn't a new one. */
  order?: Pick<RefundOrder, 'details' | 'refund_order_relations'> | null;
}

const getProducts = sidedEndpoint<RefundProductsQuery>('GET', 'purchase_orders/products.json', {
  query: ({ orgCode, purchaseOrderId }: RefundProductsQuery) => ({
    org_code: orgCode,
    purchase_order_id: purchaseOrderId,
  }),
}).answers(page(orderLine));

const withTotals = (productGroup: RefundGroup[]) => ({
  productGroup,
  ...CalRefundTotalAmount(productGroup),
});

async function queryProducts(query: RefundProductsQuery) {
  const { spreadType, order: editedReturn } = query;
  // A batch return that is being edited has the id of its purchase order in its relations.
  const isEditedBatch = !!editedReturn && spreadType === PurchaseOrderConstants.REFUND_BATCH;
  const purchaseOrderId = isEditedBatch
    ? editedReturn.refund_order_relations?.[0]?.purchase_order_id
    : query.purchaseOrderId;
  const { records } = await getProducts({ ...query, purchaseOrderId });
  const preparedLines = CheckedProducts(records, spreadType, editedReturn);
  return withTotals(PackProducts(preparedLines));
}

type RefundProducts = ReturnType<typeof withTotals>;

export const RefundProductsAction = actionGroup({
  ...recordActions('RefundProducts', {
    query: allFields<RefundProductsQuery>(),
    done: allFields<RefundProducts>(),
  }),
  checkProductGroup: allFields<{ group: RefundGroup }>(),
  checkProducts: allFields<{ products: OrderLine[] }>(),
  /** Sets the quantity to return. `spreadType` has no effect. */
  changeProduct: allFields<{ product: OrderLine; num: number; spreadType?: string }>(),
});

const totalsOf = (_: unknown, { refundTotal, needPayRefundTotal }: RefundProducts) => ({
  refundTotal,
  needPayRefundTotal,
});

/**
 * The goods of an order that can be returned, in groups. Those marked `need_pay` come first: despite that name, the
 * distributor has already paid for them. Checking a product changes its row in place, because a screen may hold on to
 * the row.
 */
export const refundProducts = loadsRecord(RefundProductsAction, 'RefundProducts', queryProducts, {
  done: wholeAnswer,
  field: 'productGroup',
  empty: [],
  initialFields: { refundTotal: 0, needPayRefundTotal: 0 },
  handlers: {
    LOAD_REFUND_PRODUCTS_DONE: totalsOf,
    REFRESH_REFUND_PRODUCTS_DONE: totalsOf,
    CHECK_PRODUCT_GROUP({ productGroup }, { group }) {
      group.checked = !group.checked;
      for (const product of group.products) product.checked = group.checked;
      return withTotals([...productGroup]);
    },
    CHECK_PRODUCTS({ productGroup }, { products }) {
      for (const product of products) product.checked = !product.checked;
      for (const group of productGroup) {
        group.checked = group.products.every(({ checked }) => checked);
      }
      return withTotals([...productGroup]);
    },
    CHANGE_PRODUCT({ productGroup }, { product, num }) {
      product.report_count = num;
      return withTotals([...productGroup]);
    },
  },
});
