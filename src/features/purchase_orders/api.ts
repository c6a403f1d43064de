import {
  CommerceBackendApiPath,
  CommerceBackendJavaPathV3,
  FinanceAccountApiPath,
  VeloraGlobalBackendApiPath,
} from '#shell/common/api_paths.ts';
import { type Page, toPage } from '#shell/common/page.ts';
import type { Untyped } from '#shell/common/untyped.ts';
import { countedEndpoint, type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { PurchaseOrderConstants, PurchaseOrderHelpers } from './rules';

/** A product line of an order or of a return. */
export interface OrderLine {
  product_code?: string;
  product_name?: string;
  price?: number;
  /** "free" for a gift that comes with the goods. */
  type?: string;
  /** "need_pay" for goods that the distributor advanced. */
  need_pay?: string;
  qty?: number;
  shipped_qty?: number;
  locked_qty?: number;
  locked_retailer_qty?: number;
  refunding_qty?: number;
  refunded_qty?: number;
  /** How many can be returned; `open_qty` is the same without what the edited return holds. */
  remain_qty?: number;
  open_qty?: number;
  /** How many are ordered or returned, at most `max`. */
  report_count?: number;
  max?: number;
  checked?: boolean;
  refund_detail_relations?: { purchase_order_id: number | string; qty: number }[];
}

export interface OrderEvent {
  comment?: string | null;
  created_at?: string;
  type?: string;
  properties?: {
    state?: string;
    fee_amount?: number;
    charged_retailer_amount?: number;
    pay_amount?: number;
  } | null;
}

/** Goods that a distributor places in a retailer's shops. Amounts are in fen. */
export interface PurchaseOrder {
  id: number | string;
  code: string;
  state: string;
  /** The kind of stocking, and the kind of business. */
  type: string;
  buz_type?: string;
  org_code: string;
  retailer?: { code: string; name: string; boss_name?: string };
  /** Who supplies the goods, and who collects the payments. */
  real_partner?: { real_name: string; company: string };
  tp_partner?: { real_name: string; company: string };
  tp_partner_code?: string;
  amount: number;
  fee_amount?: number;
  refunded_amount?: number;
  /** What the retailer has to pay back, and what it has paid back. */
  charge_retailer_amount?: number;
  charged_retailer_amount?: number;
  repayment_type?: 'staging_cycle' | 'real_time_settlement' | null;
  staging?: number | null;
  qty: number;
  details: OrderLine[];
  /** The orders whose goods a return takes back. */
  refund_order_relations?: { purchase_order_id: number | string }[];
  visible_events?: OrderEvent[];
  description?: string;
  /** False when a payer's credit did not suffice. */
  enough?: boolean;
  person_names?: string;
  promissory_person_name?: string;
  pay_state?: string;
  pay_type?: string;
  independent_accounting?: boolean;
  receipt_of_fee?: string;
  payment_vouchers?: { url?: string } | null;
  created_by?: string;
  created_at?: string;
  review_at?: string;
  pay_at?: string;
  confirm_receipt_at?: string;
  updated_at?: string;
  finished_at?: string;
  configuration?: {
    promise_period_name?: string;
    promise_fee_amount?: number;
    pay_back_policy?: string;
    goal_state?: 0 | 1;
  } | null;
}

/** A product that a retailer can be supplied with. */
export interface ProductRow {
  product_name: string;
  product_code: string;
  /** It already stands in the shops. */
  displayed?: boolean;
  shipping_qty?: number;
  disabled?: boolean;
}

/** One legal person's payment of an order. */
export interface PurchaseOrderPayment {
  id: number | string;
  code: string;
  user_id: number | string;
  partner_code: string;
  amount: number;
  state: 'locked' | 'pending' | 'succeed' | 'failed';
  failed_reason?: string;
  /** The person has signed the finance contract. */
  business_contract_state?: boolean;
  owner_name: string;
  owner_phone: string;
  financial_credit_account: {
    id: number | string;
    person_name: string;
    funder_name: string;
    funder_code: string;
  };
}

/** Who can pay an order, and how the system would split it. */
export interface PayerAllocation {
  total_amount: number;
  pay_type?: string;
  choose: Payer[];
  /** The proposed split. */
  acquiescence?: { owner_name: string; amount: number; lock_amount: number }[];
}

/** A legal person who can pay. */
export interface Payer {
  financial_account_id: number | string;
  owner_name: string;
  /** What the person has left to spend. */
  amount: number;
  /** What the person has been chosen to pay of the order. */
  lock_amount: number;
}

interface UsedCredit {
  used_amount: number;
  deposit_amount: number;
  waiting_payment_amount: number;
}

export interface PurchaseOrderSummary {
  total_used_amount?: number;
  total_deposit_amount?: number;
  waiting_payment_amount?: number;
  accounts?: (UsedCredit & { person_name: string })[];
  /** Balance of the platform account; below 0 the retailer is in arrears. */
  arrears_amount?: number;
}

export interface RepayPlan {
  title: string;
  estimated_repay_date?: string;
  amount: number;
  repay_amount: number;
  remaining_amount: number;
}

interface Coded {
  code: string;
}

/** Whose view of the orders is asked for: the retailer's or a distributor's. */
export interface OrderSide {
  scene?: string;
  orgCode?: string;
  partner?: Coded;
}

interface Paging {
  page?: number;
  limit?: number;
}

export interface OrderQuery extends OrderSide, Paging {
  state?: string;
  /** The employee who submitted the order. */
  handler?: { id?: number | string; name: string };
}

export interface OneOrder extends OrderSide {
  id: number | string;
}

/** What the user was asked about. */
export type AgreedTerms = Pick<PurchaseOrder, 'amount' | 'repayment_type' | 'staging'>;

export interface Operation extends OneOrder {
  /** "confirm_receipt", "approve"… */
  operate: string;
  payload?: object;
  agreed?: AgreedTerms;
}

interface PaymentQuery {
  orgCode: string;
  id: number | string;
  paymentId: number | string;
}

export interface OwnersQuery {
  partner_code: string;
  id: number | string;
  org_code: string;
}

interface ProductQuery extends Paging {
  partner: Coded;
  retailerCode: string;
  /** Kind of the order, and of the product lines that are chosen. */
  spreadType?: string;
  productType?: string;
  productCodes?: string[];
  keywords?: string;
  selectedProducts?: { type?: string; code: string }[];
  purchaseOrderId?: number | string;
  day?: number;
}

/** A business licence of the retailer. */
export interface EnterpriseInfo {
  enterprise_name: string;
  used?: boolean;
}

/** A request that the retailer and the distributors send to addresses of their own. */
export function sidedEndpoint<Params extends OrderSide, Answer = Untyped>(
  method: 'GET' | 'PUT',
  path: string,
  options?: EndpointOptions<Params>,
): (params: Params) => Promise<Answer> {
  const side = (prefix: string) =>
    countedEndpoint<Params, Answer>(CommerceBackendApiPath, `${method} ${prefix}/${path}`, options);
  const retailer = side('retailers/{orgCode}');
  const partner = side('partners/{partner.code}');
  return (params) => (params.scene === 'retailer' ? retailer(params) : partner(params));
}

type OfOrder<Field extends string, Order> = { partner: Coded } & { [F in Field]: Order };

/** What orders and returns are asked for alike. `field` holds the one that is sent. */
export function requestsOf<Order, const Field extends string>(
  name: 'purchase_order' | 'refund_order',
  field: Field,
) {
  const body = (params: Untyped) => ({ [name]: params[field] });
  return {
    query: sidedEndpoint<OrderQuery, Page<Order>>('GET', `${name}s.json`, {
      query: ({ page, limit, orgCode, state, handler }: OrderQuery) => ({
        page,
        limit,
        org_code: orgCode,
        state,
        handler: handler?.id ? handler.name : undefined,
      }),
    }),
    get: sidedEndpoint<OneOrder, Order>('GET', `${name}s/{id}.json`, { needs: ['id', 'state'] }),
    save: endpoint<OfOrder<Field, object>>(
      CommerceBackendApiPath,
      `POST partners/{partner.code}/${name}s.json`,
      { body },
    ),
    update: endpoint<OfOrder<Field, { id: number | string }>>(
      CommerceBackendApiPath,
      `PUT partners/{partner.code}/${name}s/{${field}.id}.json`,
      { body },
    ),
    memberOperate: sidedEndpoint<Operation>('PUT', `${name}s/{id}/{operate}.json`, {
      body: ({ payload }) => payload ?? {},
    }),
  };
}

const orders = requestsOf<PurchaseOrder, 'purchaseOrder'>('purchase_order', 'purchaseOrder');

const contractCheck = endpoint<OrderSide, { result?: boolean }>(
  CommerceBackendJavaPathV3,
  'GET /{partner.code}/contracts/check',
  { needs: ['result'] },
);

const retailers = endpoint<
  { partner: Coded; keywords?: string } & Paging,
  Page<Coded & { name: string; properties?: { disable_purchase?: boolean } }>
>(CommerceBackendApiPath, 'GET partners/{partner.code}/retailers.json', {
  query: ['page', 'limit', 'keywords'],
});

const products = endpoint<ProductQuery, Page<ProductRow>>(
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
);

const summary = sidedEndpoint<OrderSide, PurchaseOrderSummary>(
  'GET',
  'purchase_orders/summary.json',
  { needs: [] },
);

const balance = endpoint<{ scene: string; code: string }, { balance: number }>(
  FinanceAccountApiPath,
  'GET /corvan/service_fee_accounts/balance/{scene}/{code}',
  { needs: ['balance'] },
);

const repayPlans = endpoint<{ code: string; id: number | string }, RepayPlan[]>(
  CommerceBackendApiPath,
  'GET retailers/{code}/purchase_orders/{id}/purchase_order_repay_plans.json',
);

/** What the distributor's reviewers did is not the retailer's business. */
const INTERNAL_EVENTS = /审核不通过|审核通过|修改铺货信息/;

export const PurchaseOrderApi = {
  async query(params: OrderQuery): Promise<Page<PurchaseOrder> & { contractStatus?: boolean }> {
    // A distributor sees nothing until it has signed its contract.
    const isSigned = params.scene === 'retailer' || (await contractCheck(params)).result;
    const page = isSigned ? toPage(await orders.query(params)) : { records: [], total: 0 };
    return { contractStatus: isSigned, ...page };
  },

  async get(params: OneOrder): Promise<PurchaseOrder> {
    const answer = await orders.get(params);
    if (params.scene !== 'retailer') return answer;
    const visible_events = answer.visible_events?.filter(
      ({ comment }) => !INTERNAL_EVENTS.test(comment ?? ''),
    );
    return { ...answer, visible_events };
  },

  save: orders.save,
  update: orders.update,
  memberOperate: orders.memberOperate,

  async retailers(params: Parameters<typeof retailers>[0]) {
    const { records, total } = toPage(await retailers(params));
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
    const { records, total } = toPage(await products(params));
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

  payments: endpoint<{ retailer: Coded; id: number | string }, PurchaseOrderPayment[]>(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments.json',
    { needs: 'list' },
  ),
  payment: endpoint<
    { retailer: Coded; id: number | string; payment_id: number | string },
    PurchaseOrderPayment
  >(
    CommerceBackendApiPath,
    'GET retailers/{retailer.code}/purchase_orders/{id}/payments/{payment_id}.json',
    { needs: ['state'] },
  ),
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

  getOwners: countedEndpoint<OwnersQuery, PayerAllocation>(
    CommerceBackendApiPath,
    'GET /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'], needs: ['choose'] },
  ),
  setPayment: endpoint<OwnersQuery & { params: object }>(
    CommerceBackendApiPath,
    'POST /partners/{partner_code}/purchase_orders/{id}/owners.json',
    { query: ['org_code'], body: ({ params }) => params },
  ),

  getLicenseList: endpoint<{ org_code: string }, { records?: EnterpriseInfo[] } | null>(
    VeloraGlobalBackendApiPath,
    'GET /collect/collect_tasks/{org_code}/related/enterprise_infos',
  ),

  repayPlans: async (params: { code: string; id: number | string }) =>
    toPage(await repayPlans(params)),
};
