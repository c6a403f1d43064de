import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { sendMerged } from '#store/old_merged.ts';
import { once } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { sum } from '../pricing';
import { deferralOf, type EosOrder } from '../records';
import { askOrder, order, orders, ordersPath } from './orders';

/** What a distributor can agree with the shop. */
interface Amounts {
  defer_amount?: number;
  items: { id?: Id; deal_amount?: number }[];
}
export const amountsOf = (order: EosOrder): Amounts => ({
  defer_amount: deferralOf(order),
  items: order.items.map(({ id, deal_amount }) => ({ id, deal_amount })),
});
export const totalOf = ({ items }: Amounts) => sum(items, ({ deal_amount }) => deal_amount);
/** What keeps amounts from being agreed on. */
export function amountFault(amounts: Amounts) {
  const { defer_amount, items } = amounts;
  // Another line's price could be changed in its place.
  if (items.some(({ id }) => id === undefined)) return '没有查到全部商品的信息，暂时不能改价';
  if (defer_amount === undefined) return '请填写贴息展期金额';
  return defer_amount > totalOf(amounts) ? '贴息展期金额不能大于订单总金额' : undefined;
}
interface AmountChange {
  id: Id;
  change_reason: string;
}
const putAmounts = endpoint<AmountChange & Amounts>(
  CommerceBackendJavaPathV3,
  `PUT ${ordersPath}/{id}/change_amount`,
  {
    body: ['defer_amount', 'items', 'change_reason'],
  },
);
interface Repricing extends AmountChange {
  /** What the form opened with, and what stands in it now. */
  before: Amounts;
  amounts: Amounts;
}

/** What of `wanted` differs from `present`. */
function changedAmounts(present: Amounts, { defer_amount, items }: Amounts) {
  const amountOf = (line: Amounts['items'][0]) =>
    present.items.find(({ id }) => isSameId(id, line.id))?.deal_amount;
  return {
    defer_amount: defer_amount === present.defer_amount ? undefined : defer_amount,
    items: items.filter((line) => amountOf(line) !== line.deal_amount),
  };
}
const isNothing = ({ defer_amount, items }: ReturnType<typeof changedAmounts>) =>
  defer_amount === undefined && !items.length;

function sendAmounts({ before, amounts, ...change }: Repricing) {
  let present: Amounts;
  return sendMerged({
    before,
    mine: amounts,
    async read() {
      present = amountsOf(await askOrder(change));
      return present;
    },
    async send(wanted) {
      const changed = changedAmounts(present, wanted);
      if (isNothing(changed)) throw { message: '订单已是这些金额，请核对', isOutdated: true };
      // The back-end takes no change without a line, not even where only the deferral is another.
      const items = changed.items.length ? changed.items : wanted.items;
      return putAmounts({ ...change, defer_amount: wanted.defer_amount, items });
    },
    names: { defer_amount: '贴息展期金额', items: '金额' },
    // He has agreed with the shop on the total that the form shows.
    faultOf: (merged) =>
      amountFault(merged) ??
      (totalOf(merged) === totalOf(amounts)
        ? undefined
        : `订单合计会变为${formatMoney(totalOf(merged))}`),
  }).catch((error) => {
    const isUnchanged = error?.message === '请传入要改价的商品!';
    throw isUnchanged ? { ...error, message: '您没有对商品进行改价' } : error;
  });
}

const repriceOnce = once({
  name: 'eos-amounts',
  send: sendAmounts,
  keyOf: ({ id }) => id,
  // All of them: what a correction takes back was in an earlier one.
  keep: ({ id, amounts }) => ({ id, wanted: amounts }),
  ownerOf: presentRetailer,
  async find({ request: { id, wanted } }) {
    const present = amountsOf(await askOrder({ id }));
    const { defer_amount = present.defer_amount, items } = wanted;
    return isNothing(changedAmounts(present, { defer_amount, items })) ? present : undefined;
  },
  isSetting: true,
});

export const changeAmount = saves('changeAmount', repriceOnce, {
  running: '正在提交...',
  success: '修改成功',
  renews: [orders, order],
});
