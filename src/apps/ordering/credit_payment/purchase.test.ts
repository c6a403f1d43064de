/*
 * Compares the question before a payment and the address of the loan page with complete expected
 * strings, so a change in wording, parameter order or encoding fails here. Both functions only
 * compute strings, so no host or store is needed.
 */
import { expect, test } from 'vitest';
import type { PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { loanPageUrl, type Purchase, paymentQuestion } from './purchase';

const [collector, supplier] = ['安朵商贸', '晨芽供应链'];

// The supplier is named apart from the collector only if the two differ: the third case has the
// same name twice and drops the "通过" part.
test.each<[Purchase, string]>([
  [
    { isDeposit: true, tp_partner_name: collector },
    '您确定要缴纳1234.50元平台保证金？由安朵商贸代收',
  ],
  [
    { buz_type: 'partner_purchase', tp_partner_name: collector, real_partner_name: supplier },
    '您确认要通过 安朵商贸 向供货商(晨芽供应链)贴息采购1234.50元货品',
  ],
  [
    { buz_type: 'retailer_sales', tp_partner_name: collector, real_partner_name: collector },
    '您确认要向供货商(安朵商贸)采购1234.50元货品',
  ],
  [
    { buz_type: 'quota_activation', tp_partner_name: collector },
    '您确认要向供货商(安朵商贸)免息采购1234.50元货品',
  ],
])(
  'the question before a payment says what is paid for, and who gets the money: %o',
  (purchase, question) => {
    expect(paymentQuestion(purchase, 123_450)).toBe(question);
  },
);

/**
 * The slash and the ampersand would break a path or query if left unencoded. The cast allows
 * leaving out fields that `loanPageUrl` doesn't read.
 */
const payment = (funder_code: string) =>
  ({
    id: 'a/b',
    code: 'FK&1',
    user_id: 7,
    partner_code: 'TP1',
    amount: 123_450,
    financial_credit_account: { id: 9, funder_code },
  }) as PurchaseOrderPayment;

test.each([
  [
    'dwm',
    '/cbj/api/commerce_backend/retailers/R9/purchase_orders/1%3F/payments/a%2Fb/loan.json?showNavBar=true&banCrossWalk=true&keepDefaultUA=true',
  ],
  [
    'xib',
    '/h5-vue-redirect/payment.html#/home/?code=FK%261&user_id=7&type=retailer&payment_id=a%2Fb&amount=123450&id=9&partner_code=TP1&showNavBar=true&banCrossWalk=true',
  ],
])('the loan is taken at the page for the bank %s', (bank, address) => {
  expect(loanPageUrl({ orgCode: 'R9', orderId: '1?', payment: payment(bank) })).toBe(address);
});
