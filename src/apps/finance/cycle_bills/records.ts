import type { PurchaseOrder } from '#features/purchase_orders/api.ts';

export type Id = string | number;

// Amounts are in fen.

/** What an account owes: the company's (`type` 1) or a legal person's. */
export interface BillAccount {
  type?: Id;
  /** To be repaid now. */
  repayment_price?: number;
  deposit_amount?: number;
  last_repayment_date?: string;
  /** 1 where bills come out on the 1st of a month; otherwise they do on the 16th. */
  ship_role?: Id;

  // Of the company.
  available_amount?: number;
  /** One entry for each legal person. */
  details?: unknown[];
  /** "true" where customers' payments repay the loans. */
  unipay_deduct_enable?: string;

  // Of a legal person.
  owner_name?: string;
  phone?: string;
  financial_credit_account_id?: Id;
  /** The account into which the person repays. */
  bank_card_no?: string;
  /** "draft" while nothing is due. */
  state?: string;
}

/** Amounts that are due, and how they stand. */
interface Due {
  /** "draft", "published", "repaid" or, of plans, "min_repayment". */
  state?: string;
  total_ship_amount?: number;
  /** Still to be repaid; while it is a draft, `amount` says it. */
  left_amount?: number;
  amount?: number;
  /** "breaching" while or after it was overdue. */
  overdue_state?: string;
  overdue_days?: number;
}

export interface PersonRepayPlan extends Due {
  person_name?: string;
}

/** One day on which a bill is repaid. */
export interface BillRepayPlan extends Due {
  id: Id;
  /** The bill. */
  parent_id?: Id;
  /** "2024-05-15" */
  repay_date?: string;
  title?: string;
  person_repay_plans?: PersonRepayPlan[];
  // Of a legal person's bill.
  financial_credit_account_id?: Id;
  person_name?: string;
}

export interface CycleBill {
  id: Id;
  bill_month: string;
  title?: string;
  state?: string;
  total_ship_amount?: number;
  left_amount?: number;
  repay_plans?: BillRepayPlan[];
}

/** One line of a bill: a loan, or what was repaid. */
export interface CycleBillDetail {
  id: Id;
  source_id: Id;
  /** "shipment", "carry_over", "autonomy_repay" or "unipay_repay" */
  type: string;
  title?: string;
  description?: string;
  amount?: number;
  time?: string;
  person_cycle_bill_details?: { type?: string; person_name?: string; amount?: number }[];
  purchase_order?: LoanOrder | null;
}

/** The purchase that a loan paid. */
export type LoanOrder = Partial<Omit<PurchaseOrder, 'repayment_type'>> & {
  title?: string;
  repayment_type?: string | null;
  /** Its number on the ordering platform. */
  source_code?: string;
  repay_plans?: { estimated_repay_date?: string; amount?: number }[];
};

export interface ShippedGoodsLine {
  product_name?: string;
  product_code?: string;
  price?: number;
  /** How many are due back, of which some went back to the factory. */
  qty?: number;
  refund_qty?: number;
  amount?: number;
}

export const isRepayment = ({ type }: { type?: string }) =>
  type === 'autonomy_repay' || type === 'unipay_repay';

/** Nothing is known of it yet, so it can't be opened. */
export const isSettling = ({ title }: BillRepayPlan) => title === '待结算还款';

/** Null where it isn't told: a debt is never taken for none. */
export const leftOf = ({ state, amount, left_amount }: Due) =>
  state === 'draft' ? (amount ?? 0) : (left_amount ?? null);

/** The plans that a bill lists. */
export const listedPlans = ({ repay_plans = [] }: CycleBill) =>
  repay_plans.filter((plan) => plan.parent_id || (plan.total_ship_amount ?? 0) > 0);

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
  month: plan?.repay_date?.slice(0, 7) ?? bill.bill_month,
});

/** "2024-05-05" as "5日回款" */
export const dayLabel = ({ repay_date, title = '' }: BillRepayPlan) =>
  repay_date ? `${Number(repay_date.slice(8, 10))}日回款` : title;
