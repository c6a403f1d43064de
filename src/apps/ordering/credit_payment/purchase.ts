import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder, PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Id } from '#store/answer.ts';

const { QUOTA_ACTIVATION, DWM_BANK_CODE } = PurchaseOrderConstants;

/** What a payment buys, and from whom. */
export interface Purchase {
  buz_type?: string;
  /** The partner that collects the money. */
  tp_partner_name?: string;
  /** The supplier of the goods. */
  real_partner_name?: string;
  /** Whether the user pays a deposit. The question then names no goods. */
  isDeposit?: boolean;
}

export const purchaseOf = ({ buz_type, tp_partner, real_partner }: PurchaseOrder): Purchase => ({
  buz_type,
  tp_partner_name: tp_partner?.company,
  real_partner_name: real_partner?.company,
});

/** The word for the interest. By default it is "贴息", as the distributor pays it. */
const interestWords: Record<string, string> = {
  // The platform pays it.
  [QUOTA_ACTIVATION]: '免息',
  // The retailer pays it.
  retailer_sales: '',
};

/** The question before the page for the loan opens. */
export function paymentQuestion(purchase: Purchase, fen?: number): string {
  const { buz_type = '', tp_partner_name: collector = '', real_partner_name: supplier } = purchase;
  const amount = formatPlainMoney(fen);
  if (purchase.isDeposit) return `您确定要缴纳${amount}元平台保证金？由${collector}代收`;
  const goods = `${interestWords[buz_type] ?? '贴息'}采购${amount}元货品`;
  return supplier && supplier !== collector
    ? `您确认要通过 ${collector} 向供货商(${supplier})${goods}`
    : `您确认要向供货商(${collector})${goods}`;
}

interface LoanPage {
  orgCode: string;
  orderId: Id;
  payment: PurchaseOrderPayment;
}

/** The address of the page where the loan is taken. It depends on the bank. */
export function loanPageUrl({ orgCode, orderId, payment }: LoanPage): string {
  const { id, code, user_id, amount, partner_code, financial_credit_account: account } = payment;
  const pageOptions = { showNavBar: true, banCrossWalk: true };
  if (account.funder_code === DWM_BANK_CODE) {
    const [org, order, paymentId] = [orgCode, orderId, id].map(encodeURIComponent);
    const path = `/retailers/${org}/purchase_orders/${order}/payments/${paymentId}/loan.json`;
    return urlAppend(CommerceBackendApiPath(path), { ...pageOptions, keepDefaultUA: true });
  }
  const fields = {
    code,
    user_id,
    type: 'retailer',
    payment_id: id,
    amount,
    id: account.id,
    partner_code,
    ...pageOptions,
  };
  return `/h5-vue-redirect/payment.html#${urlAppend('/home/', fields)}`;
}
