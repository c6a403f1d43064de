import type { OrderEvent } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';

/** Leaves out the events about overdue payments. */
export const withoutOverdue = (events: OrderEvent[]) =>
  events.filter(({ comment }) => !comment.includes('逾期'));

type Amounts = Record<'fee' | 'charged' | 'paid', string>;

/** The texts of events with amounts. The first entry whose `part` occurs in the comment applies. */
const textsWithAmounts: [part: string, textOf: (comment: string, amounts: Amounts) => string][] = [
  ['发起铺货', (comment, { fee }) => `${comment}服务费${fee}`],
  ['修改铺货', (comment, { fee }) => `${comment}服务费${fee}`],
  ['转为不垫资铺货', (comment, { fee }) => `${comment}解锁服务费${fee}，开始出货`],
  ['活动达标', (_, { charged, fee }) => `回款金额${charged}，活动达标 返还服务费${fee}`],
  ['活动未达标', (_, { charged }) => `回款金额${charged}，活动未达标`],
  ['确认支付', (comment, { paid }) => `${comment}支付金额${paid}`],
];

/** The text of an event, with its amounts if it is about a payment or a fee. */
export function eventText({ comment, properties }: OrderEvent): string {
  const { fee_amount, charged_retailer_amount, pay_amount } = properties;
  const amounts = {
    fee: formatPlainMoney(fee_amount, '¥'),
    charged: formatPlainMoney(charged_retailer_amount, '¥'),
    paid: formatPlainMoney(pay_amount, '¥'),
  };
  const [, textOf] = textsWithAmounts.find(([part]) => comment.includes(part)) ?? [];
  return textOf ? textOf(comment, amounts) : comment;
}
