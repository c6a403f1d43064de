import {
  type Answer,
  figure,
  type Id,
  id,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

// Amounts are in fen.

/** The loan account of the company or of a legal person. */
export const billAccount = record({
  /** "1" for the company's account. */
  type: text,
  /** The amount to repay now. */
  repayment_price: figure,
  deposit_amount: figure,
  /** The day by which to repay. */
  last_repayment_date: text,
  /** "1" if bills are made on the 1st of each month, otherwise on the 16th. */
  ship_role: text,

  // Only in the company's account.
  available_amount: figure,
  /** One entry for each legal person. The entries are only counted. */
  details: rows(record({})),
  /** "true" if customers' payments are used to repay the loans. */
  unipay_deduct_enable: text,

  // Only in a legal person's account.
  owner_name: text,
  phone: text,
  financial_credit_account_id: id,
  /** The bank card to repay to. */
  bank_card_no: text,
  /** "draft" while nothing is due. */
  state: text,
});
export type BillAccount = Answer<typeof billAccount>;

/** The fields that a repayment day and a legal person's share of it have in common. */
const repaymentFields = {
  /** "draft", "published" or "repaid". A repayment day can also be "min_repayment": the minimum is repaid. */
  state: text,
  total_ship_amount: withDefault(figure, 0),
  /** The amount that remains to be repaid. For a draft, `amount` holds it. */
  left_amount: figure,
  amount: withDefault(figure, 0),
  /** "breaching" if the repayment is or was overdue. */
  overdue_state: text,
  overdue_days: withDefault(figure, 0),
};

/** The share of one legal person in a repayment. */
const personRepayPlan = record({ ...repaymentFields, person_name: text });
export type PersonRepayPlan = Answer<typeof personRepayPlan>;

/** One repayment day of a bill. */
const billRepayPlan = record({
  ...repaymentFields,
  id,
  /** Id of the bill. Some repayment days lack it. */
  parent_id: id,
  /** Such as "2024-05-15". */
  repay_date: text,
  title: text,
  person_repay_plans: rows(personRepayPlan),
  // Only on the bill of a legal person.
  financial_credit_account_id: id,
  person_name: text,
});
export type BillRepayPlan = Answer<typeof billRepayPlan>;

export const cycleBill = record({
  id: required(id),
  bill_month: text,
  title: text,
  state: text,
  total_ship_amount: figure,
  left_amount: figure,
  repay_plans: rows(billRepayPlan),
});
export type CycleBill = Answer<typeof cycleBill>;

/** The order that was paid with a loan. */
const loanOrder = record({
  buz_type: text,
  code: text,
  /** The order number on the ordering platform. */
  source_code: text,
  real_partner: record({ company: text }),
  person_names: text,
  confirm_receipt_at: text,
  amount: withDefault(figure, 0),
  refunded_amount: withDefault(figure, 0),
  /** The part of the loan that was billed so far. */
  charge_retailer_amount: withDefault(figure, 0),
  /** The part of the loan that was repaid so far. */
  charged_retailer_amount: withDefault(figure, 0),
  repayment_type: text,
  /** Number of instalments. */
  staging: figure,
  repay_plans: rows(record({ estimated_repay_date: text, amount: withDefault(figure, 0) })),
});
export type LoanOrder = Answer<typeof loanOrder>;

/** One line of a bill: a loan or a repayment. */
export const cycleBillDetail = record({
  id: required(id),
  /** The key of the line in the list. Requests use its `id`. */
  source_id: id,
  /**
   * "shipment", "refund_shipment" or "carry_over" for a loan, "autonomy_repay" for a repayment by the borrower,
   * "unipay_repay" for one out of customers' payments.
   */
  type: text,
  title: text,
  description: text,
  amount: withDefault(figure, 0),
  time: text,
  /** The shares of the legal persons. */
  person_cycle_bill_details: rows(
    record({ type: text, person_name: text, amount: withDefault(figure, 0) }),
  ),
  purchase_order: loanOrder,
});
export type CycleBillDetail = Answer<typeof cycleBillDetail>;

export const shippedGoodsLine = record({
  product_name: text,
  product_code: text,
  price: withDefault(figure, 0),
  qty: withDefault(figure, 0),
  /** The part of `qty` that was returned to the factory. */
  refund_qty: withDefault(figure, 0),
  amount: withDefault(figure, 0),
});
export type ShippedGoodsLine = Answer<typeof shippedGoodsLine>;

export const repaymentText = record({ repay_description: text });

export const isRepayment = ({ type }: CycleBillDetail) =>
  type === 'autonomy_repay' || type === 'unipay_repay';

/** Whether a repayment day still waits for its settlement. Until then it has no lines to open. */
export const isSettling = ({ title }: BillRepayPlan) => title === '待结算还款';

/** The amount that remains to be repaid. */
export const remainingAmount = ({ state, amount, left_amount }: PersonRepayPlan) =>
  state === 'draft' ? amount : left_amount;

/** The repayment days of a bill, without empty placeholders. */
export const listedPlans = ({ repay_plans }: CycleBill) =>
  repay_plans.filter((plan) => plan.parent_id || plan.total_ship_amount > 0);

/** The bill or the repayment day whose lines are shown. */
export interface BillChoice {
  billId: Id;
  /** Id of the repayment day. */
  planId?: Id;
  /** Such as "2024-05". */
  month: string;
}

/** Chooses a repayment day of a bill, by default the first. */
export const choiceOf = (bill: CycleBill, plan = listedPlans(bill)[0]): BillChoice => ({
  billId: plan?.parent_id || bill.id,
  planId: plan?.id,
  month: plan?.repay_date.slice(0, 7) || bill.bill_month,
});

/** Formats the repayment day "2024-05-05" as "5日回款". */
export const dayLabel = ({ repay_date, title }: BillRepayPlan) =>
  repay_date ? `${Number(repay_date.slice(8, 10))}日回款` : title;
