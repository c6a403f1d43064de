import { type Answer, figure, type Id, id, needed, or, record, rows, text } from '#store/answer.ts';

// Amounts are in fen.

const account = {
  /** 1 is the company's. */
  type: text,
  /** To be repaid now. */
  repayment_price: figure,
  deposit_amount: figure,
  last_repayment_date: text,
  /** 1 where bills come out on the 1st of a month; otherwise they do on the 16th. */
  ship_role: text,

  // Of the company.
  available_amount: figure,
  /** One entry for each legal person. */
  details: rows(record({})),
  /** "true" where customers' payments repay the loans. */
  unipay_deduct_enable: text,

  // Of a legal person.
  owner_name: text,
  phone: text,
  financial_credit_account_id: id,
  /** The account into which the person repays. */
  bank_card_no: text,
  /** "draft" while nothing is due. */
  state: text,
};
/** What an account owes: the company's or a legal person's. */
export const billAccount = record(account);
export type BillAccount = Answer<typeof billAccount>;
export const ownersAccount = record({ ...account, owner_name: needed(text) });

/** Amounts that are due, and how they stand. */
const due = {
  /** "draft", "published", "repaid" or, of plans, "min_repayment". */
  state: text,
  total_ship_amount: or(figure, 0),
  /** Still to be repaid; while it is a draft, `amount` says it. */
  left_amount: figure,
  amount: or(figure, 0),
  /** "breaching" while or after it was overdue. */
  overdue_state: text,
  overdue_days: or(figure, 0),
};

const personRepayPlan = record({ ...due, person_name: text });
export type PersonRepayPlan = Answer<typeof personRepayPlan>;

/** One day on which a bill is repaid. */
const billRepayPlan = record({
  ...due,
  id,
  /** The bill. */
  parent_id: id,
  /** "2024-05-15" */
  repay_date: text,
  title: text,
  person_repay_plans: rows(personRepayPlan),
  // Of a legal person's bill.
  financial_credit_account_id: id,
  person_name: text,
});
export type BillRepayPlan = Answer<typeof billRepayPlan>;

export const cycleBill = record({
  id: needed(id),
  bill_month: text,
  title: text,
  state: text,
  total_ship_amount: figure,
  left_amount: figure,
  repay_plans: rows(billRepayPlan),
});
export type CycleBill = Answer<typeof cycleBill>;

/** The purchase that a loan paid. */
const loanOrder = record({
  buz_type: text,
  code: text,
  /** Its number on the ordering platform. */
  source_code: text,
  real_partner: record({ company: text }),
  person_names: text,
  confirm_receipt_at: text,
  amount: or(figure, 0),
  refunded_amount: or(figure, 0),
  /** What the retailer has to pay back, and what it has paid back. */
  charge_retailer_amount: or(figure, 0),
  charged_retailer_amount: or(figure, 0),
  repayment_type: text,
  staging: figure,
  repay_plans: rows(record({ estimated_repay_date: text, amount: or(figure, 0) })),
});
export type LoanOrder = Answer<typeof loanOrder>;

/** One line of a bill: a loan, or what was repaid. */
export const cycleBillDetail = record({
  id: needed(id),
  source_id: id,
  /** "shipment", "carry_over", "autonomy_repay" or "unipay_repay" */
  type: text,
  title: text,
  description: text,
  amount: or(figure, 0),
  time: text,
  person_cycle_bill_details: rows(record({ type: text, person_name: text, amount: or(figure, 0) })),
  purchase_order: loanOrder,
});
export type CycleBillDetail = Answer<typeof cycleBillDetail>;

export const shippedGoodsLine = record({
  product_name: text,
  product_code: text,
  price: or(figure, 0),
  /** How many are due back, of which some went back to the factory. */
  qty: or(figure, 0),
  refund_qty: or(figure, 0),
  amount: or(figure, 0),
});
export type ShippedGoodsLine = Answer<typeof shippedGoodsLine>;

export const repayment = record({ repay_description: text });

export const isRepayment = ({ type }: CycleBillDetail) =>
  type === 'autonomy_repay' || type === 'unipay_repay';

/** Nothing is known of it yet, so it can't be opened. */
export const isSettling = ({ title }: BillRepayPlan) => title === '待结算还款';

export const leftOf = ({ state, amount, left_amount }: PersonRepayPlan) =>
  state === 'draft' ? amount : left_amount;

/** The plans that a bill lists. */
export const listedPlans = ({ repay_plans }: CycleBill) =>
  repay_plans.filter((plan) => plan.parent_id || plan.total_ship_amount > 0);

/** The bill and the day whose lines are shown. */
export interface BillChoice {
  billId: Id;
  planId?: Id;
  /** "2024-05" */
  month: string;
}

export const choiceOf = (bill: CycleBill, plan = listedPlans(bill)[0]): BillChoice => ({
  billId: plan?.parent_id || bill.id,
  planId: plan?.id,
  month: plan?.repay_date.slice(0, 7) || bill.bill_month,
});

/** "2024-05-05" as "5日回款" */
export const dayLabel = ({ repay_date, title }: BillRepayPlan) =>
  repay_date ? `${Number(repay_date.slice(8, 10))}日回款` : title;
