import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder, PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Id } from '#store/answer.ts';

const { QUOTA_ACTIVATION, DWM_BANK_CODE } = PurchaseOrderConstants;

/** The goods of a payment and their supplier. */
export interface Purchase {
  buz_type?: string;
  /** Who collects the money, and who supplies the goods. */
  tp_partner_name?: string;
  real_partner_name?: string;
  /** The payment is the deposit that activates a credit line. */
  isDeposit?: boolean;
}

export const purchaseOf = ({ buz_type, tp_partner, real_partner }: PurchaseOrder): Purchase => ({
  buz_type,
  tp_partner_name: tp_partner?.company,
  real_partner_name: real_partner?.company,
});

const interestWords: Record<string, string> = { [QUOTA_ACTIVATION]: '免息', retailer_sales: '' };

/** The question before the bank's page opens. */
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

/** The page for the loan: the bank's own, or the platform's payment page. */
export function loanPage({ orgCode, orderId, payment }: LoanPage): string {
  const { id, code, user_id, amount, partner_code, financial_credit_account: account } = payment;
  const bare = { showNavBar: true, banCrossWalk: true };
  if (account.funder_code === DWM_BANK_CODE) {
    const [org, order, own] = [orgCode, orderId, id].map(encodeURIComponent);
    const path = `/retailers/${org}/purchase_orders/${order}/payments/${own}/loan.json`;
    return urlAppend(CommerceBackendApiPath(path), { ...bare, keepDefaultUA: true });
  }
  const fields = {
    code,
    user_id,
    type: 'retailer',
    payment_id: id,
    amount,
    id: account.id,
    partner_code,
    ...bare,
  };
  return `/h5-vue-redirect/payment.html#${urlAppend('/home/', fields)}`;
}
