import { type Answer, figure, id, needed, or, record, text } from '#store/answer.ts';

export type Id = string | number;

interface Coded {
  code: string;
  name: string;
}
export type Category = Coded;
export type Brand = Coded;

/** A distributor who supplies the shop. */
export interface Partner {
  code: string;
  real_name: string;
  /** With commas between them. */
  city_full_names?: string;
}

export interface Picture {
  image?: string;
  url?: string;
}

/** What decides in which quantities something is sold. */
export interface Limits {
  is_limit_minimum_quantity?: boolean;
  /** Where it is limited, it is sold in multiples of this. */
  minimum_quantity?: number | null;
  stock?: number | null;
}

export interface Spec {
  id: Id;
  name: string;
  options: { id: Id; name: string }[];
}

/** One combination of options that can be bought. */
export interface Stock {
  id: Id;
  /** In fen. */
  price: number;
  /** The option of each spec, in their order, with blanks between them. */
  option_ids: Id;
  options?: { name: string }[];
}

export const PricePolicies = {
  UNIFIED: 'unified',
  BRAND_GRADE: 'brand_grade',
  MIXED: 'mixed',
} as const;

/** Prices are in fen. */
export interface EosProduct extends Limits {
  id: Id;
  code: string;
  name: string;
  images?: Picture[];
  min_price: number;
  max_price: number;
  unit?: string;
  package_unit?: string;
  serial_name?: string;
  is_support_finance?: boolean;
  /** Interest-free instalments. */
  period?: number;
  partner?: Partner;
  partner_code?: string;
  price_policy?: string;
  specs?: Spec[];
  stocks?: Stock[];
}

/** A line of the cart; amounts are in fen. */
export interface CartItem extends Limits {
  id: Id;
  product_id: Id;
  product_code: string;
  stock_id: Id;
  product_name: string;
  spec_name?: string | null;
  images?: Picture[];
  unit?: string;
  package_unit?: string;
  sale_price: number;
  deal_price?: number;
  quantity: number;
  deal_amount: number;
  selected?: boolean;
  /** It can't be ordered now. */
  forbidden?: boolean;
  noStock?: boolean;
  is_support_finance?: boolean;
  period?: number;
}

/** What the cart holds of one distributor. */
export interface ShopCart {
  partner_code: string;
  partner_name: string;
  selected?: boolean;
  forbidden?: boolean;
  items: CartItem[];
}

export interface PartnerSetting {
  partner_code: string;
  proxy_enabled?: boolean;
  defer_enabled?: boolean;
}

export interface Cart {
  items: ShopCart[];
  /** Who of the distributors lets goods of earlier orders be deferred. */
  settings: PartnerSetting[];
}

/** A delivery address. */
export interface Consignee {
  /** Missing until it is saved. */
  id?: Id;
  name: string;
  phone: string;
  address: string;
  /** Codes of province, city and district; empty where the back-end named one that we don't know. */
  area: string[];
}

/** The credit of one legal person; amounts are in fen. */
export const creditAccount = record({
  id: needed(id),
  person_name: text,
  /** 0 refused by the bank, 1 collecting material, 2 with the bank, 3 usable. */
  state: figure,
  credit_amount: figure,
  available_amount: figure,
  inactive_amount: or(figure, 0),
  activation_amount: figure,
  activation_available_after_amount: figure,
  /** Of the deposit that activates the rest: "paying", "pay_failed" or none. */
  quota_activation_state: text,
});
export type CreditAccount = Answer<typeof creditAccount>;

export const PaymentTypes = {
  UNIPAY: 'unipay',
  OFFLINE_PAY: 'offline',
  FINANCE_PAY: 'finance',
} as const;
type PaymentType = (typeof PaymentTypes)[keyof typeof PaymentTypes];

export interface PaymentMethod {
  type: PaymentType;
  /** Who borrows, or could have: the way of paying that is proposed names one whatever its type. */
  creditAccount?: CreditAccount;
}

export interface RepaymentPlan {
  /** The number of the instalment. */
  id: Id;
  amount: number;
  last_repay_date: string;
  billed?: boolean;
  expired?: boolean;
  state?: 'repaid' | 'billed' | 'draft' | 'expired';
}

export interface DraftItem extends Limits {
  /** Of the line in the cart. */
  id: Id;
  product_name: string;
  spec_name?: string | null;
  images?: Picture[];
  unit?: string;
  package_unit?: string;
  deal_price: number;
  quantity: number;
  period?: number;
  is_support_finance?: boolean;
  is_support_unipay?: boolean;
}

/** What the back-end makes of the chosen lines before they are ordered. */
export interface OrderDraft {
  partner_code: string;
  partner_name: string;
  items: DraftItem[];
  total_amount: number;
  repayment_plans?: RepaymentPlan[];
}

export interface OrderItem {
  id?: Id;
  product_name: string;
  product_snapshot?: {
    images?: Picture[];
    spec_name?: string | null;
    package_size?: number | null;
    package_unit?: string | null;
    unit?: string | null;
  };
  quantity: number;
  sale_price: number;
  deal_amount: number;
  period?: number;
}

export interface OrderPayment {
  amount: number;
  order_no: string;
  /** "paying" while the bank decides on a loan. */
  state?: string;
  period?: number;
}

export interface PaymentSummary {
  credit_account_name?: string;
  pay_at?: string;
  last_repay_date?: string;
  amount: number;
  period?: number;
  billed?: boolean;
  current_repayment_amount?: number;
  current_repaid_amount?: number;
  current_repay_date?: string;
  /** Still due of earlier instalments. */
  legacy_repayment_amount?: number;
  periods?: number[];
}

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
export interface EosOrder {
  id: Id;
  order_state: string;
  payment_type: PaymentType;
  payments?: OrderPayment[];
  partner_code?: string;
  partner_name?: string;
  retailer_name?: string;
  /** Who collects for the distributor. */
  tp_partner_code?: string;
  tp_partner_name?: string;
  order_time?: string;
  real_amount: number;
  is_defer_order?: boolean;
  /** The part of the loan that pays back earlier ones. */
  defer_amount?: number;
  defer_finished?: boolean;
  credit_account_id?: Id;
  last_error?: string;
  /** Whether the distributor's own accounts cover the order. */
  check_result?: {
    service_fee_enough?: boolean;
    service_fee_text?: string;
    deposit_enough?: boolean;
    deposit_text?: string;
  } | null;
  consignee?: Partial<Consignee> & { area_name?: string[] };
  items: OrderItem[];
  payment_summary?: PaymentSummary | null;
  repayment_plans?: RepaymentPlan[];
}

export interface HelpDocument {
  title?: string;
  content?: string;
  video?: { source_url: string; snapshot_url?: string } | null;
}

export interface Bulletin {
  id: Id;
  title: string;
  banner?: { content_id: number; color?: string } | null;
  content?: string;
  begin_date?: string;
  end_date?: string;
  state?: string;
}
