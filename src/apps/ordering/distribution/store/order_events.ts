import type { OrderEvent } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';

/** Leaves out overdue payments, which are told elsewhere. */
export const shownEvents = (events: OrderEvent[]) =>
  events.filter(({ comment }) => !comment.includes('逾期'));

type Amounts = Record<'fee' | 'charged' | 'paid', string>;

/** What a distributor reads of an event: the first entry whose text occurs in the comment counts. */
const withAmounts: [part: string, text: (comment: string, amounts: Amounts) => string][] = [
  ['发起铺货', (comment, { fee }) => `${comment}服务费${fee}`],
  ['修改铺货', (comment, { fee }) => `${comment}服务费${fee}`],
  ['转为不垫资铺货', (comment, { fee }) => `${comment}解锁服务费${fee}，开始出货`],
  ['活动达标', (_, { charged, fee }) => `回款金额${charged}，活动达标 返还服务费${fee}`],
  ['活动未达标', (_, { charged }) => `回款金额${charged}，活动未达标`],
  ['确认支付', (comment, { paid }) => `${comment}支付金额${paid}`],
];

/** An event with the amounts that it moved. */
export function eventText({ comment, properties }: OrderEvent): string {
  const { fee_amount, charged_retailer_amount, pay_amount } = properties;
  const text = withAmounts.find(([part]) => comment.includes(part))?.[1];
  const amounts = {
    fee: formatPlainMoney(fee_amount, '¥'),
    charged: formatPlainMoney(charged_retailer_amount, '¥'),
    paid: formatPlainMoney(pay_amount, '¥'),
  };
  return text ? text(comment, amounts) : comment;
}
