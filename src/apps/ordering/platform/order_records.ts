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
import { idOrBlank, pictures, quantityLimits } from './product_records';

/** A delivery address of the shop. */
export interface Consignee {
  /** Undefined until the address is saved. */
  id?: Id;
  name: string;
  phone: string;
  address: string;
  /** The codes of province, city and district; empty for an unknown region. */
  area: string[];
}

export const CreditStates = {
  REFUSED: 0,
  COLLECTING_MATERIAL: 1,
  IN_REVIEW: 2,
  GRANTED: 3,
} as const;

/** The credit that the bank gives to one legal person; amounts are in fen. */
export const creditAccount = record({
  id: required(id),
  person_name: text,
  /** One of `CreditStates`. */
  state: figure,
  credit_amount: figure,
  available_amount: figure,
  /** The part of the credit that can't be used until a deposit is paid. */
  inactive_amount: withDefault(figure, 0),
  /** The part of the credit that is already activated. */
  activation_amount: figure,
  /** The available amount once the inactive part is activated. */
  activation_available_after_amount: figure,
  /** "paying" or "pay_failed" for the deposit; otherwise empty. */
  quota_activation_state: text,
});
export type CreditAccount = Answer<typeof creditAccount>;

/** The delivery address of an order. Distributors also get the names of the regions. */
export type OrderConsignee = Pick<Consignee, 'name' | 'phone' | 'address'> & {
  area_name?: string[];
};
export const consigneeText = ({ name, address }: OrderConsignee) =>
  `收货人：${name || '-'} ${address}`.trim();

export const PaymentTypes = {
  UNIPAY: 'unipay',
  OFFLINE_PAY: 'offline',
  FINANCE_PAY: 'finance',
} as const;
type PaymentType = (typeof PaymentTypes)[keyof typeof PaymentTypes];

export interface PaymentMethod {
  type: PaymentType;
  /** Sent with the order even if it isn't paid with a loan. */
  creditAccount?: CreditAccount;
}

/** One instalment of a loan. */
const repaymentPlan = record({
  /** The number of the instalment, starting from 1. */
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
  /** Id of the line in the cart. */
  id: idOrBlank,
  product_name: text,
  spec_name: text,
  images: pictures,
  unit: optionalText,
  package_unit: optionalText,
  deal_price: figure,
  quantity: figure,
  /** Number of interest-free instalments. */
  period: withDefault(figure, 0),
  /** Whether the product can be paid with a loan. */
  is_support_finance: flag,
  /** Whether the product can be paid with a wallet. */
  is_support_unipay: flag,
  ...quantityLimits,
});
export type DraftItem = Answer<typeof draftItem>;

/** An order that isn't placed yet, made of selected lines of the cart. */
export const orderDraft = record({
  partner_code: required(text),
  partner_name: text,
  items: required(rows(draftItem)),
  total_amount: required(figure),
  repayment_plans: repaymentPlans,
});
export type OrderDraft = Answer<typeof orderDraft> & {
  /** Whether a changed quantity is still being sent. */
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
  /** The price of one piece. */
  sale_price: figure,
  /** The amount of the line, which the distributor can change. */
  deal_amount: figure,
  /** Number of interest-free instalments. */
  period: withDefault(figure, 0),
});
export type OrderItem = Answer<typeof orderItem>;

const orderPayment = record({
  amount: figure,
  order_no: text,
  /** "paying" while the bank reviews a loan. */
  state: text,
  /** Number of instalments. */
  period: withDefault(figure, 0),
});

const summaryFields = record({
  /** Counts of interest-free instalments, such as [3, 6]. Missing if the order has no loan. */
  periods: withDefault(rows(figure), undefined),
  amount: figure,
  /** Number of instalments of this loan. */
  period: withDefault(figure, 0),
  pay_at: text,
  last_repay_date: text,
  billed: flag,
  credit_account_name: text,
  /** What is still due from earlier instalments. */
  legacy_repayment_amount: withDefault(figure, 0),
  current_repayment_amount: figure,
  current_repaid_amount: withDefault(figure, 0),
  current_repay_date: text,
});
/** Adds `periodsText`, such as "3期免息,6期免息". */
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
  /** The platform reviews the order. Distributors see it only after a rejection, and can submit it again. */
  TO_BE_APPROVED: 'TBA',
  /** The distributor reviews the order, before the shop pays. */
  TO_BE_DELIVERED: 'TBD',
  TO_BE_PAID: 'TBP',
  TO_BE_RECEIVED: 'TBR',
  FINISHED: 'FO',
  CANCELED: 'CO',
  /** The shop is paying back the loan. */
  RECYCLING: 'RECYCLING',
} as const;

/** Amounts are in fen. */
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
  /** The part of the loan that pays back earlier loans. */
  defer_amount: figure,
  is_defer_order: flag,
  defer_finished: flag,
  credit_account_id: id,
  last_error: text,
  /** Whether the distributor's balances cover the order. The texts say what is missing. */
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
export type EosOrder = Answer<typeof eosOrder> & {
  /** Whether the back-end has changed the order since it was loaded. */
  isOutdated?: boolean;
};
/** A single order. An answer without its state or its lines is a failure. */
export const wholeOrder = record({
  ...orderFields,
  order_state: required(text),
  items: required(rows(orderItem)),
});
