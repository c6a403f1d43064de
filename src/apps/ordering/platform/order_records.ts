import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { boughtId, limits, pictures } from './product_records';

/** A delivery address. */
export interface Consignee {
  /** Missing until it is saved. */
  id?: Id;
  name: string;
  phone: string;
  address: string;
  /** The codes of province, city and district; empty for an unknown region. */
  area: string[];
}

/** The credit of one legal person; amounts are in fen. */
export const creditAccount = record({
  id: required(id),
  person_name: text,
  /** 0 refused by the bank, 1 collecting material, 2 with the bank, 3 usable. */
  state: figure,
  credit_amount: figure,
  available_amount: figure,
  inactive_amount: withDefault(figure, 0),
  activation_amount: figure,
  activation_available_after_amount: figure,
  /** The state of the deposit that activates the rest: "paying", "pay_failed" or none. */
  quota_activation_state: text,
});
export type CreditAccount = Answer<typeof creditAccount>;

/** The delivery address of an order. Distributors also get the names of the regions. */
export type Place = Pick<Consignee, 'name' | 'phone' | 'address'> & { area_name?: string[] };
export const receiverText = (place?: Place) =>
  `收货人：${place?.name || '-'} ${place?.address ?? ''}`.trim();

export const PaymentTypes = {
  UNIPAY: 'unipay',
  OFFLINE_PAY: 'offline',
  FINANCE_PAY: 'finance',
} as const;
type PaymentType = (typeof PaymentTypes)[keyof typeof PaymentTypes];

export interface PaymentMethod {
  type: PaymentType;
  /** The account of the loan. The proposed way of paying names one whatever its type. */
  creditAccount?: CreditAccount;
}

const repaymentPlan = record({
  /** The number of the instalment. */
  id,
  amount: figure,
  last_repay_date: text,
  billed: flag,
  expired: flag,
  /** "repaid", "billed", "draft" or "expired". */
  state: text,
});
export type RepaymentPlan = Answer<typeof repaymentPlan>;
export const repaymentPlans = rows(repaymentPlan);

const draftItem = record({
  /** Of the line in the cart. */
  id: boughtId,
  product_name: text,
  spec_name: text,
  images: pictures,
  unit: optionalText,
  package_unit: optionalText,
  deal_price: figure,
  quantity: figure,
  period: withDefault(figure, 0),
  is_support_finance: flag,
  is_support_unipay: flag,
  ...limits,
});
export type DraftItem = Answer<typeof draftItem>;

/** The chosen lines of the cart as an order that isn't placed yet. */
export const orderDraft = record({
  partner_code: required(text),
  partner_name: text,
  items: required(rows(draftItem)),
  total_amount: required(figure),
  repayment_plans: repaymentPlans,
});
export type OrderDraft = Answer<typeof orderDraft> & {
  /** A changed quantity is still on its way to the back-end. */
  isChanging?: boolean;
};

const snapshot = record({
  images: pictures,
  spec_name: text,
  package_size: figure,
  package_unit: text,
  unit: text,
});
const orderItem = record({
  id,
  product_name: text,
  product_snapshot: blankIfMissing(snapshot),
  quantity: figure,
  sale_price: figure,
  deal_amount: figure,
  period: withDefault(figure, 0),
});
export type OrderItem = Answer<typeof orderItem>;

const orderPayment = record({
  amount: figure,
  order_no: text,
  /** "paying" while the bank decides on a loan. */
  state: text,
  period: withDefault(figure, 0),
});
export type OrderPayment = Answer<typeof orderPayment>;

const summaryFields = record({
  /** In how many interest-free instalments it is paid back. */
  periods: withDefault(rows(figure), undefined),
  amount: figure,
  period: withDefault(figure, 0),
  pay_at: text,
  last_repay_date: text,
  billed: flag,
  credit_account_name: text,
  /** Still due of earlier instalments. */
  legacy_repayment_amount: withDefault(figure, 0),
  current_repayment_amount: figure,
  current_repaid_amount: withDefault(figure, 0),
  current_repay_date: text,
});
/** With `periodsText`, such as "3期免息,6期免息". */
const paymentSummary = {
  ...summaryFields,
  read(value: unknown) {
    const summary = summaryFields.read(value);
    const periodsText = summary?.periods?.map((count) => `${count}期免息`).join(',');
    return summary && { ...summary, periodsText };
  },
};
export type PaymentSummary = Answer<typeof paymentSummary>;

export const OrderStates = {
  TO_BE_APPROVED: 'TBA',
  TO_BE_PAID: 'TBP',
  TO_BE_DELIVERED: 'TBD',
  TO_BE_RECEIVED: 'TBR',
  FINISHED: 'FO',
  CANCELED: 'CO',
  RECYCLING: 'RECYCLING',
} as const;

/** An order of the platform; amounts are in fen. */
const orderFields = {
  id: required(id),
  order_state: text,
  payment_type: text,
  payments: rows(orderPayment),
  partner_code: text,
  partner_name: text,
  retailer_name: text,
  /** The partner that collects the payments for the distributor. */
  tp_partner_code: text,
  tp_partner_name: text,
  order_time: text,
  real_amount: figure,
  /** The part of the loan that pays back earlier ones. */
  defer_amount: figure,
  is_defer_order: flag,
  defer_finished: flag,
  credit_account_id: id,
  last_error: text,
  /** Whether the distributor's own accounts cover the order. */
  check_result: record({
    service_fee_enough: flag,
    service_fee_text: text,
    deposit_enough: flag,
    deposit_text: text,
  }),
  consignee: record({ name: text, phone: text, address: text, area_name: rows(text) }),
  items: rows(orderItem),
  payment_summary: paymentSummary,
  repayment_plans: repaymentPlans,
};
export const eosOrder = record(orderFields);
export type EosOrder = Answer<typeof eosOrder>;
/** An order that can be dealt with: it has its state and its lines. */
export const wholeOrder = record({
  ...orderFields,
  order_state: required(text),
  items: required(rows(orderItem)),
});
