/*
 * Gathers the requests of purchase orders in one object. Many entries are plain endpoints that
 * fill a path from their parameters and parse the answer. The async methods add rules on top: they
 * hold back orders until a contract is signed, hide events from retailers, mark choices as
 * disabled, or join two answers into one. Where both sides share a request, `scene` picks the
 * side, and any value other than "retailer" is treated as the distributor.
 */
import {
  CommerceBackendApiPath,
  CommerceBackendJavaPathV3,
  FinanceAccountApiPath,
  VeloraGlobalBackendApiPath,
} from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { figure, flag, type Id, page, record, required, rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { PurchaseOrderConstants } from './constants';
import {
  currentPayment,
  enterpriseInfo,
  orderSummary,
  type PurchaseOrder,
  payerAllocation,
  payment,
  productRow,
  purchaseOrder,
  repayPlan,
  retailerRow,
  singlePurchaseOrder,
} from './records';
import {
  type Company,
  type OneOrder,
  type OrderQuery,
  type OrderSide,
  requestsOf,
  sidedEndpoint,
} from './sided_requests';

interface PaymentQuery {
  orgCode: string;
  id: Id;
  paymentId: Id;
}

/**
 * The names are in snake case because they go into the path and the query string as they are.
 */
export interface OwnersQuery {
  partner_code: string;
  id: Id;
  org_code?: string;
}

/**
 * Only part of this reaches the server. `spreadType`, `productType` and `selectedProducts` stay
 * here and are used by `products` to mark the rows of the answer.
 */
interface ProductQuery extends Partial<Paging> {
  partner: Company;
  retailerCode: string;
  /** Kind of the order. */
  spreadType?: string;
  /** Kind of the product lines that the user chooses. */
  productType?: string;
  productCodes?: string[];
  keywords?: string;
  selectedProducts?: { type?: string; code: string }[];
  purchaseOrderId?: Id;
}

const orders = requestsOf('purchase_order', 'purchaseOrder', purchaseOrder, singlePurchaseOrder);

/**
 * Needs `partner`, whose code is part of the path. An answer without `result` counts as not
 * signed.
 */
const checkContract = endpoint<OrderSide>(
  CommerceBackendJavaPathV3,
  'GET /{partner.code}/contracts/check',
).answers(record({ result: flag }));

const getRetailers = endpoint<{ partner: Company; keywords?: string } & Partial<Paging>>(
  CommerceBackendApiPath,
  'GET partners/{partner.code}/retailers.json',
  { query: ['page', 'limit', 'keywords'] },
).answers(page(retailerRow));

const getProducts = endpoint<ProductQuery>(
  CommerceBackendApiPath,
  'GET partners/{partner.code}/retailers/{retailerCode}/products.json',
  {
    // `['A', 'B']` is sent as "A,B". An empty list joins to an empty text, which `||` turns into
    // undefined so that the parameter is left out.
    query: ({ page, limit, keywords, productCodes, purchaseOrderId }) => ({
      page,
      limit,
      keywords,
      product_codes: productCodes?.join(',') || undefined,
      shipping: true,
      displaying: true,
      purchase_order_id: purchaseOrderId,
    }),
  },
).answers(page(productRow));

const getSummary = sidedEndpoint<OrderSide>('GET', 'purchase_orders/summary.json').answers(
  orderSummary,
);

const getBalance = endpoint<{ scene: string; code: string }>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/{scene}/{code}',
).answers(record({ balance: required(figure) }));

/** Events that only the distributor sees. */
const INTERNAL_EVENTS = /审核不通过|审核通过|修改铺货信息/;

export const PurchaseOrderApi = {
  // For a retailer `contractStatus` is true although no contract was checked, so it means "may see
  // the orders" rather than "has signed".
  async query(params: OrderQuery): Promise<Page<PurchaseOrder> & { contractStatus: boolean }> {
    // A distributor sees nothing until it has signed its contract.
    const seesOrders = params.scene === 'retailer' || (await checkContract(params)).result;
    // The check must finish first, because its result decides whether the list is requested at
    // all. An unsigned distributor gets an empty page and no error. If the check itself fails, the
    // whole query fails.
    const page = seesOrders ? await orders.query(params) : { records: [], total: 0 };
    return { contractStatus: seesOrders, ...page };
  },

  async get(params: OneOrder): Promise<PurchaseOrder> {
    const answer = await orders.get(params);
    if (params.scene !== 'retailer') return answer;
    // The pattern matches anywhere in a comment, so "修改铺货信息：数量" is hidden too, while "商户确认收货"
    // stays. It has no `g` flag, so `test` keeps no position between events and can be reused.
    const visible_events = answer.visible_events.filter(
      ({ comment }) => !INTERNAL_EVENTS.test(comment),
    );
    return { ...answer, visible_events };
  },

  save: orders.save,
  update: orders.update,
  memberOperate: orders.memberOperate,

  // Copies the flag out of the nested `properties` to `disabled`, the same field that `products`
  // sets. It is undefined for a retailer without `properties`.
  async retailers(params: Parameters<typeof getRetailers>[0]) {
    const { records, total } = await getRetailers(params);
    return {
      records: records.map((retailer) => ({
        ...retailer,
        disabled: retailer.properties?.disable_purchase,
      })),
      total,
    };
  },

  async products(params: ProductQuery) {
    const { spreadType, productType, selectedProducts = [] } = params;
    const { records, total } = await getProducts(params);
    const choices = records.map((product) => {
      const { product_name, product_code: code } = product;
      // A product that is already displayed is blocked only in an order for display. In other
      // kinds of orders it can still be chosen.
      const isDisplayed = spreadType === PurchaseOrderConstants.DISPLAY && product.displayed;
      // Type and code must both match. A product chosen as "free" can therefore be chosen once
      // more as "normal".
      const isSelected = selectedProducts.some(
        (selected) => selected.type === productType && selected.code === code,
      );
      // Both marks can apply at once: a displayed and chosen product "B" becomes "B（已铺过）（已选择）".
      const name = `${product_name}${isDisplayed ? '（已铺过）' : ''}${isSelected ? '（已选择）' : ''}`;
      // The server's own `disabled` still counts when neither mark applies, but then the name
      // gives no reason.
      const disabled = isDisplayed || isSelected || product.disabled;
      return { ...product, name, code, disabled };
    });
    // Rows are marked and not removed, so the server's total still fits the list and paging stays
    // correct.
    return { records: choices, total };
  },

  /** `id` is the id of a line of the order. */
  refundDetails: sidedEndpoint<OneOrder>('GET', 'purchase_order_details/{id}/refund_details.json'),

  payments: endpoint<{ retailer: Company; id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments.json',
  ).answers(rows(payment)),
  payment: endpoint<{ retailer: Company; id: Id; payment_id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments/{payment_id}.json',
  ).answers(currentPayment),
  /** Takes the loan for a payment. */
  loan: endpoint<PaymentQuery>(
    CommerceBackendApiPath,
    'PUT retailers/{orgCode}/purchase_orders/{id}/payments/{paymentId}/loan.json',
  ),
  apply: endpoint<PaymentQuery>(
    CommerceBackendApiPath,
    'PUT retailers/{orgCode}/purchase_orders/{id}/payments/{paymentId}/applied.json',
  ),
  sign: endpoint<{ params?: object }>(null, 'GET /api/jmp/business_contract/sign', {
    query: ({ params }) => params ?? {},
  }),

  /**
   * Loads the summary of a company: of a retailer in the scene "retailer", otherwise of a distributor. `arrears_amount`
   * is the balance of its platform account, which is negative while the company owes money.
   */
  async summary({ retailer: company, scene }: { retailer: Company; scene: string }) {
    const { code } = company;
    // The code is passed both as `orgCode` and as `partner`, because the scene decides which of
    // them the request uses.
    const answer = await getSummary({ scene, orgCode: code, partner: company });
    // Requested only after the summary has arrived. If either request fails, the caller gets no
    // summary at all.
    const { balance } = await getBalance({ scene, code });
    // The balance keeps its sign and replaces any `arrears_amount` of the first answer: a balance
    // of -500 gives -500, not 500.
    return { ...answer, arrears_amount: balance };
  },

  /** Loads who pays an order. The back-end calls the payers "owners". */
  getOwners: endpoint<OwnersQuery>(
    CommerceBackendApiPath,
    'GET /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'] },
  ).answers(payerAllocation),
  /** Saves who pays an order. */
  setPayment: endpoint<OwnersQuery & { params: object }>(
    CommerceBackendApiPath,
    'POST /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'], body: ({ params }) => params },
  ),

  getLicenseList: endpoint<{ org_code: string }>(
    VeloraGlobalBackendApiPath,
    'GET /collect/collect_tasks/{org_code}/related/enterprise_infos',
  ).answers(record({ records: required(rows(enterpriseInfo)) })),

  repayPlans: endpoint<{ code: string; id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{code}/purchase_orders/{id}/purchase_order_repay_plans.json',
  ).answers(page(repayPlan)),
};
