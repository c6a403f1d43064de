import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

// Missing values of a line stay missing, because lines are sent back as they came.

/** A product line of an order or of a return. */
export const orderLine = record({
  product_code: optionalText,
  product_name: optionalText,
  price: figure,
  /** "free" for a gift that comes with the goods. */
  type: optionalText,
  /** Despite its name, "need_pay" marks goods that the distributor has already paid for. */
  need_pay: optionalText,
  qty: figure,
  shipped_qty: figure,
  locked_qty: figure,
  locked_retailer_qty: figure,
  refunding_qty: figure,
  refunded_qty: figure,
  /** Number of pieces that can be returned. */
  remain_qty: figure,
  /** Number of pieces to order or to return. */
  report_count: figure,
  /** The orders that the goods came with, and the number of pieces from each. */
  refund_detail_relations: withDefault(
    rows(record({ purchase_order_id: required(id), qty: figure })),
    undefined,
  ),
});
export type OrderLine = Answer<typeof orderLine> & {
  /** Whether the return includes the line. */
  checked?: boolean;
  /** The `remain_qty` that the back-end sent, before the pieces of the edited return are added to it. */
  open_qty?: number;
  /** The highest number of pieces that the return can include. */
  max?: number;
};

const eventProperties = record({
  state: text,
  fee_amount: withDefault(figure, 0),
  charged_retailer_amount: withDefault(figure, 0),
  pay_amount: withDefault(figure, 0),
});
export const orderEvent = record({
  comment: text,
  created_at: text,
  type: text,
  properties: blankIfMissing(eventProperties),
});
export type OrderEvent = Answer<typeof orderEvent>;

const partner = record({ real_name: text, company: text });
const orderFields = {
  id: required(id),
  code: text,
  state: text,
  /** The kind of order, such as "display" or "gift". */
  type: optionalText,
  /** The kind of business, such as "partner_purchase" or "eos". */
  buz_type: text,
  org_code: optionalText,
  retailer: record({ code: optionalText, name: text, boss_name: text }),
  /** The supplier of the goods. */
  real_partner: partner,
  /** The partner that collects the payments. */
  tp_partner: partner,
  tp_partner_code: text,
  amount: figure,
  refunded_amount: withDefault(figure, 0),
  /** The amount that the retailer has to pay back. */
  charge_retailer_amount: figure,
  /** The amount that the retailer has paid back. */
  charged_retailer_amount: withDefault(figure, 0),
  /** "staging_cycle" or "real_time_settlement". */
  repayment_type: text,
  /** The number of instalments. */
  staging: figure,
  qty: withDefault(figure, 0),
  details: rows(orderLine),
  visible_events: rows(orderEvent),
  description: text,
  /** False if the credit of a payer was not enough. */
  enough: withDefault(flag, undefined),
  person_names: text,
  promissory_person_name: text,
  pay_state: text,
  receipt_of_fee: text,
  payment_vouchers: record({ url: optionalText }),
  created_by: text,
  created_at: optionalText,
  review_at: text,
  pay_at: text,
  confirm_receipt_at: text,
  updated_at: optionalText,
  finished_at: text,
  configuration: record({
    promise_period_name: text,
    promise_fee_amount: withDefault(figure, 0),
    pay_back_policy: text,
    /** 1 if the sales goal was reached, 0 if it was missed. */
    goal_state: figure,
  }),
};
/** Goods that a distributor places in a retailer's shops. Amounts are in fen. */
export const purchaseOrder = record(orderFields);
export type PurchaseOrder = Answer<typeof purchaseOrder> & {
  /** Whether the back-end has changed the order since it was loaded. */
  isOutdated?: boolean;
};
/** A single order. The detail screen can't show an order without its state. */
export const singlePurchaseOrder = record({ ...orderFields, state: required(text) });

/** A product that a retailer can order. */
export const productRow = record({
  product_name: text,
  product_code: optionalText,
  /** Whether the shops already display the product. */
  displayed: flag,
  shipping_qty: figure,
  disabled: flag,
});
export type ProductRow = Answer<typeof productRow>;

export const retailerRow = record({
  code: required(text),
  name: text,
  boss_name: text,
  properties: record({ disable_purchase: flag }),
});

const creditAccount = record({ id, person_name: text, funder_name: text, funder_code: text });
/** One legal person's payment of an order. */
export const payment = record({
  /** Empty if missing. The payment then can't be paid, but its amount still counts for the total. */
  id: withDefault(id, ''),
  code: optionalText,
  user_id: id,
  partner_code: optionalText,
  amount: figure,
  /** "locked" before the payment, then "pending", "succeed" or "failed". */
  state: text,
  failed_reason: text,
  /** Whether the person has signed the finance contract. */
  business_contract_state: flag,
  owner_name: text,
  owner_phone: text,
  financial_credit_account: blankIfMissing(creditAccount),
});
export type PurchaseOrderPayment = Answer<typeof payment>;
/** The state of one payment, read again from the back-end. */
export const currentPayment = record({
  state: required(text),
  amount: figure,
  financial_credit_account: creditAccount,
});

/** A legal person who can pay for an order. Chosen payers are sent back as they came. */
const payer = record({
  financial_account_id: id,
  owner_name: optionalText,
  /** The amount that the person can still spend. */
  amount: figure,
  /** The part of the order that the person pays. */
  lock_amount: figure,
});
export type Payer = Answer<typeof payer>;

/** The possible payers of an order, and a proposal for how much each of them pays. */
export const payerAllocation = record({
  total_amount: figure,
  pay_type: text,
  /** The possible payers. */
  choose: rows(payer),
  /** The proposal. */
  acquiescence: rows(payer),
});
export type PayerAllocation = Answer<typeof payerAllocation>;

const usedCredit = record({
  person_name: text,
  used_amount: figure,
  deposit_amount: figure,
  waiting_payment_amount: figure,
});
export const orderSummary = record({
  total_used_amount: withDefault(figure, 0),
  total_deposit_amount: withDefault(figure, 0),
  waiting_payment_amount: withDefault(figure, 0),
  accounts: rows(usedCredit),
});
export type PurchaseOrderSummary = Answer<typeof orderSummary> & {
  /** Balance of the platform account. Negative if the company is in arrears. */
  arrears_amount: number;
};

/** One instalment of an order, in fen. */
export const repayPlan = record({
  title: text,
  estimated_repay_date: text,
  amount: figure,
  /** The amount that has been paid back. */
  repay_amount: figure,
  remaining_amount: figure,
});
export type RepayPlan = Answer<typeof repayPlan>;

/** A business licence of the retailer. */
export const enterpriseInfo = record({ enterprise_name: text, used: flag });
export type EnterpriseInfo = Answer<typeof enterpriseInfo>;
