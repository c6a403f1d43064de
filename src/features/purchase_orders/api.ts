import {
  CommerceBackendApiPath,
  CommerceBackendJavaPathV3,
  FinanceAccountApiPath,
  VeloraGlobalBackendApiPath,
} from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import {
  type Answer,
  always,
  figure,
  flag,
  type Id,
  id,
  ifTold,
  needed,
  or,
  page,
  record,
  rows,
  text,
  type Word,
} from '#store/answer.ts';
import { type Endpoint, type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { PurchaseOrderConstants, PurchaseOrderHelpers } from './rules';

// Missing values stay missing: lines are sent back as they came.

/** A product line of an order or of a return. */
export const orderLine = record({
  product_code: ifTold,
  product_name: ifTold,
  price: figure,
  /** "free" for a gift that comes with the goods. */
  type: ifTold,
  /** "need_pay" for goods that the distributor advanced. */
  need_pay: ifTold,
  qty: figure,
  shipped_qty: figure,
  locked_qty: figure,
  locked_retailer_qty: figure,
  refunding_qty: figure,
  refunded_qty: figure,
  /** How many can be returned; `open_qty` is the same without what the edited return holds. */
  remain_qty: figure,
  open_qty: figure,
  /** How many are ordered or returned. */
  report_count: figure,
  refund_detail_relations: or(
    rows(record({ purchase_order_id: needed(id), qty: figure })),
    undefined,
  ),
});
export type OrderLine = Answer<typeof orderLine> & {
  /** The return takes it back, at most `max` of it. */
  checked?: boolean;
  max?: number;
};

const moved = record({
  state: text,
  fee_amount: or(figure, 0),
  charged_retailer_amount: or(figure, 0),
  pay_amount: or(figure, 0),
});
export const orderEvent = record({
  comment: text,
  created_at: text,
  type: text,
  properties: always(moved),
});
export type OrderEvent = Answer<typeof orderEvent>;

const supplier = record({ real_name: text, company: text });
const orderFields = {
  id: needed(id),
  code: text,
  state: text,
  /** The kind of stocking, and the kind of business. */
  type: ifTold,
  buz_type: text,
  org_code: ifTold,
  retailer: record({ code: ifTold, name: text, boss_name: text }),
  /** Who supplies the goods, and who collects the payments. */
  real_partner: supplier,
  tp_partner: supplier,
  tp_partner_code: text,
  amount: figure,
  refunded_amount: or(figure, 0),
  /** What the retailer has to pay back, and what it has paid back. */
  charge_retailer_amount: figure,
  charged_retailer_amount: or(figure, 0),
  /** "staging_cycle" or "real_time_settlement". */
  repayment_type: text,
  staging: figure,
  qty: or(figure, 0),
  details: rows(orderLine),
  visible_events: rows(orderEvent),
  description: text,
  /** False when a payer's credit did not suffice. */
  enough: or(flag, undefined),
  person_names: text,
  promissory_person_name: text,
  pay_state: text,
  receipt_of_fee: text,
  payment_vouchers: record({ url: ifTold }),
  created_by: text,
  created_at: ifTold,
  review_at: text,
  pay_at: text,
  confirm_receipt_at: text,
  updated_at: ifTold,
  finished_at: text,
  configuration: record({
    promise_period_name: text,
    promise_fee_amount: or(figure, 0),
    pay_back_policy: text,
    /** 0 or 1. */
    goal_state: figure,
  }),
};
/** Goods that a distributor places in a retailer's shops. Amounts are in fen. */
export const purchaseOrder = record(orderFields);
export type PurchaseOrder = Answer<typeof purchaseOrder>;

/** A product that a retailer can be supplied with. */
const productRow = record({
  product_name: text,
  product_code: ifTold,
  /** It already stands in the shops. */
  displayed: flag,
  shipping_qty: figure,
  disabled: flag,
});
export type ProductRow = Answer<typeof productRow>;

const retailerRow = record({
  code: needed(text),
  name: text,
  boss_name: text,
  properties: record({ disable_purchase: flag }),
});

const creditAccount = record({ id, person_name: text, funder_name: text, funder_code: text });
/** One legal person's payment of an order. */
const payment = record({
  /** A payment without an id can't be paid, but counts for the sum. */
  id: or(id, ''),
  code: ifTold,
  user_id: id,
  partner_code: ifTold,
  amount: figure,
  /** "locked" until it is paid, "pending", "succeed" or "failed". */
  state: text,
  failed_reason: text,
  /** The person has signed the finance contract. */
  business_contract_state: flag,
  owner_name: text,
  owner_phone: text,
  financial_credit_account: always(creditAccount),
});
export type PurchaseOrderPayment = Answer<typeof payment>;
/** The present state of one payment. */
const presentPayment = record({
  state: needed(text),
  amount: figure,
  financial_credit_account: creditAccount,
});

/** A legal person who can pay. The chosen ones are sent back as they came. */
const payer = record({
  financial_account_id: id,
  owner_name: ifTold,
  /** What the person has left to spend. */
  amount: figure,
  /** What the person has been chosen to pay of the order. */
  lock_amount: figure,
});
export type Payer = Answer<typeof payer>;

/** The possible payers of an order, and the proposed split. */
const payerAllocation = record({
  total_amount: figure,
  pay_type: text,
  choose: rows(payer),
  /** The proposed split. */
  acquiescence: rows(payer),
});
export type PayerAllocation = Answer<typeof payerAllocation>;

const usedCredit = record({
  person_name: text,
  used_amount: figure,
  deposit_amount: figure,
  waiting_payment_amount: figure,
});
const orderSummary = record({
  total_used_amount: or(figure, 0),
  total_deposit_amount: or(figure, 0),
  waiting_payment_amount: or(figure, 0),
  accounts: rows(usedCredit),
});
export type PurchaseOrderSummary = Answer<typeof orderSummary> & {
  /** Balance of the platform account; below 0 the retailer is in arrears. */
  arrears_amount: number;
};

/** One instalment of an order, in fen. */
const repayPlan = record({
  title: text,
  estimated_repay_date: text,
  amount: figure,
  repay_amount: figure,
  remaining_amount: figure,
});
export type RepayPlan = Answer<typeof repayPlan>;

interface Coded {
  code: string;
}

/** Whose view of the orders is asked for: the retailer's or a distributor's. */
export interface OrderSide {
  scene?: string;
  orgCode?: string;
  partner?: Coded;
}

export interface OrderQuery extends OrderSide, Partial<Paging> {
  state?: string;
  /** The employee who submitted the order. */
  handler?: { id?: Id; name: string };
}

export interface OneOrder extends OrderSide {
  id: Id;
}

export interface Operation extends OneOrder {
  /** "confirm_receipt", "approve"… */
  operate: string;
  payload?: object;
  /** The amount that the user has read before he approves the order. */
  agreedAmount?: number;
}

interface PaymentQuery {
  orgCode: string;
  id: Id;
  paymentId: Id;
}

export interface OwnersQuery {
  partner_code: string;
  id: Id;
  org_code: string;
}

interface ProductQuery extends Partial<Paging> {
  partner: Coded;
  retailerCode: string;
  /** Kind of the order, and of the product lines that are chosen. */
  spreadType?: string;
  productType?: string;
  productCodes?: string[];
  keywords?: string;
  selectedProducts?: { type?: string; code: string }[];
  purchaseOrderId?: Id;
  day?: number;
}

/** A business licence of the retailer. */
const enterpriseInfo = record({ enterprise_name: text, used: flag });
export type EnterpriseInfo = Answer<typeof enterpriseInfo>;

/** A request that the retailer and the distributors send to addresses of their own. */
export function sidedEndpoint<Params extends OrderSide>(
  method: 'GET' | 'PUT',
  path: string,
  options?: EndpointOptions<Params>,
): Endpoint<Params> {
  const side = (prefix: string) =>
    endpoint<Params>(CommerceBackendApiPath, `${method} ${prefix}/${path}`, options);
  const retailer = side('retailers/{orgCode}');
  const partner = side('partners/{partner.code}');
  const isRetailers = ({ scene }: Params) => scene === 'retailer';
  return Object.assign((params: Params) => (isRetailers(params) ? retailer : partner)(params), {
    answers<Described extends Word>(answer: Described) {
      const [ofRetailer, ofPartner] = [retailer.answers(answer), partner.answers(answer)];
      return (params: Params) => (isRetailers(params) ? ofRetailer : ofPartner)(params);
    },
  });
}

type OfOrder<Field extends string, Order> = { partner: Coded } & { [F in Field]: Order };

/**
 * What orders and returns are asked for alike. `field` holds the one that is sent; `listed` describes those of a list,
 * `whole` the one that is asked for alone.
 */
export function requestsOf<Order, const Field extends string>(
  name: 'purchase_order' | 'refund_order',
  field: Field,
  listed: Word<Order>,
  whole = listed,
) {
  const body = (params: OfOrder<Field, unknown>) => ({ [name]: params[field] });
  return {
    query: sidedEndpoint<OrderQuery>('GET', `${name}s.json`, {
      query: ({ page, limit, orgCode, state, handler }: OrderQuery) => ({
        page,
        limit,
        org_code: orgCode,
        state,
        handler: handler?.id ? handler.name : undefined,
      }),
    }).answers(page(listed)),
    get: sidedEndpoint<OneOrder>('GET', `${name}s/{id}.json`).answers(whole),
    save: endpoint<OfOrder<Field, object>>(
      CommerceBackendApiPath,
      `POST partners/{partner.code}/${name}s.json`,
      { body },
    ),
    update: endpoint<OfOrder<Field, { id: Id }>>(
      CommerceBackendApiPath,
      `PUT partners/{partner.code}/${name}s/{${field}.id}.json`,
      { body },
    ),
    memberOperate: sidedEndpoint<Operation>('PUT', `${name}s/{id}/{operate}.json`, {
      body: ({ payload }) => payload ?? {},
    }),
  };
}

const orders = requestsOf(
  'purchase_order',
  'purchaseOrder',
  purchaseOrder,
  record({ ...orderFields, state: needed(text) }),
);

const contractCheck = endpoint<OrderSide>(
  CommerceBackendJavaPathV3,
  'GET /{partner.code}/contracts/check',
).answers(record({ result: needed(flag) }));

const retailers = endpoint<{ partner: Coded; keywords?: string } & Partial<Paging>>(
  CommerceBackendApiPath,
  'GET partners/{partner.code}/retailers.json',
  { query: ['page', 'limit', 'keywords'] },
).answers(page(retailerRow));

const products = endpoint<ProductQuery>(
  CommerceBackendApiPath,
  'GET partners/{partner.code}/retailers/{retailerCode}/products.json',
  {
    query: ({ page, limit, keywords, productCodes, purchaseOrderId }: ProductQuery) => ({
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

const summary = sidedEndpoint<OrderSide>('GET', 'purchase_orders/summary.json').answers(
  orderSummary,
);

const balance = endpoint<{ scene: string; code: string }>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/{scene}/{code}',
).answers(record({ balance: needed(figure) }));

/** Events that only the distributor sees. */
const INTERNAL_EVENTS = /审核不通过|审核通过|修改铺货信息/;

export const PurchaseOrderApi = {
  async query(params: OrderQuery): Promise<Page<PurchaseOrder> & { contractStatus?: boolean }> {
    // A distributor sees nothing until it has signed its contract.
    const isSigned = params.scene === 'retailer' || (await contractCheck(params)).result;
    const shown = isSigned ? await orders.query(params) : { records: [], total: 0 };
    return { contractStatus: isSigned, ...shown };
  },

  async get(params: OneOrder): Promise<PurchaseOrder> {
    const answer = await orders.get(params);
    if (params.scene !== 'retailer') return answer;
    const visible_events = answer.visible_events.filter(
      ({ comment }) => !INTERNAL_EVENTS.test(comment),
    );
    return { ...answer, visible_events };
  },

  save: orders.save,
  update: orders.update,
  memberOperate: orders.memberOperate,

  async retailers(params: Parameters<typeof retailers>[0]) {
    const { records, total } = await retailers(params);
    return {
      records: records.map((retailer) => ({
        ...retailer,
        disabled: retailer.properties?.disable_purchase,
      })),
      total,
    };
  },

  async products(params: ProductQuery) {
    const { spreadType, productType, selectedProducts = [], day } = params;
    const { records, total } = await products(params);
    const marked = records.map((product) => {
      const { product_name, product_code: code } = product;
      const { min, max } = PurchaseOrderHelpers.CalProductDistributeLimit(spreadType, product, day);
      const isDisplayed = spreadType === PurchaseOrderConstants.DISPLAY && product.displayed;
      const isSelected = selectedProducts.some(
        (selected) => selected.type === productType && selected.code === code,
      );
      const name = `${product_name}${isDisplayed ? '（已铺过）' : ''}${isSelected ? '（已选择）' : ''}`;
      const disabled = isDisplayed || isSelected || min >= max || product.disabled;
      return { ...product, name, code, disabled };
    });
    return { records: marked, total };
  },

  /** `id` is that of the order's line. */
  refundDetails: sidedEndpoint<OneOrder>('GET', 'purchase_order_details/{id}/refund_details.json'),

  payments: endpoint<{ retailer: Coded; id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments.json',
  ).answers(rows(payment)),
  payment: endpoint<{ retailer: Coded; id: Id; payment_id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments/{payment_id}.json',
  ).answers(presentPayment),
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

  async summary({ retailer, scene }: { retailer: Coded; scene: string }) {
    const { code } = retailer;
    const answer = await summary({ scene, orgCode: code, partner: retailer });
    return { ...answer, arrears_amount: (await balance({ scene, code })).balance };
  },

  getOwners: endpoint<Omit<OwnersQuery, 'org_code'> & Partial<OwnersQuery>>(
    CommerceBackendApiPath,
    'GET /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'] },
  ).answers(payerAllocation),
  setPayment: endpoint<OwnersQuery & { params: object }>(
    CommerceBackendApiPath,
    'POST /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'], body: ({ params }) => params },
  ),

  getLicenseList: endpoint<{ org_code: string }>(
    VeloraGlobalBackendApiPath,
    'GET /collect/collect_tasks/{org_code}/related/enterprise_infos',
  ).answers(record({ records: needed(rows(enterpriseInfo)) })),

  repayPlans: endpoint<{ code: string; id: Id }>(
    CommerceBackendApiPath,
    'GET retailers/{code}/purchase_orders/{id}/purchase_order_repay_plans.json',
  ).answers(page(repayPlan)),
};
