/*
 * Reads afresh how a payment and a receipt are matched, and puts into words which other matches a
 * new one would replace. `readStanding` looks for the payment through the paged list query and
 * fetches the receipt by its number. Nothing is saved here.
 */
import { formatCollected } from '#apps/cashier/trades/amounts.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { readPages } from '#store/read_pages.ts';
import { ReceiptApi, type ShopReceipt, type TradeLogRecord } from './receipts';

export interface Pair {
  trade: TradeLogRecord;
  receipt: ShopReceipt;
  shopCode: string;
}

/** A payment and a receipt as they stand at this moment. */
export interface Standing extends Pair {
  /** What they are matched with, in words: matching these two undoes it. */
  undone: string[];
}

async function findTrade(
  asked: { shopCode: string; keywords: string; days: string[] },
  isWanted: (trade: TradeLogRecord) => boolean,
): Promise<TradeLogRecord | undefined> {
  const { shopCode, keywords } = asked;
  // `filter` makes a copy, so sorting leaves the caller's array alone.
  const days = asked.days.filter(Boolean).sort();
  const [beginDate = '', endDate = ''] = [days[0], days.at(-1)];
  const query = { shopCode, keywords, beginDate, endDate, receiptType: 'normal' } as const;
  const trades = await readPages((paging) => ReceiptApi.query({ ...query, ...paging }), {
    limit: 100,
    isEnough: isWanted,
  });
  return trades.find(isWanted);
}

/** Colleagues match payments too, and what they have matched is undone only knowingly. */
export async function readStanding({ trade, receipt, shopCode }: Pair): Promise<Standing> {
  const { trade_no: tradeNo, created_at, gmt_payment } = trade;
  const { order_no: orderNo, sales_time } = receipt;
  const paidOn = [Formatter.formatDay(created_at), Formatter.formatDay(gmt_payment)];
  // Neither request needs the other's result, so they run together, and if one fails the whole
  // call fails.
  const [present, presentReceipt] = await Promise.all([
    findTrade({ shopCode, keywords: '', days: paidOn }, ({ trade_no }) => trade_no === tradeNo),
    ReceiptApi.get({ orderNo, shopCode }),
  ]);
  if (!present) throw { message: '没有查到这笔付款的最新状态，请刷新列表后再试' };

  const undone: string[] = [];
  // If the two already belong together, nothing is undone and both checks below are skipped.
  const isMatched = present.retailer_order_no === orderNo;
  if (presentReceipt.matched && !isMatched) {
    // The other payment may be from another day, so the range also takes in the day of sale and
    // today.
    const days = [...paidOn, Formatter.formatDay(sales_time), Formatter.formatDay(new Date())];
    const other = await findTrade(
      { shopCode, keywords: orderNo, days },
      ({ retailer_order_no }) => retailer_order_no === orderNo,
    );
    // If no payment is found, `name` stays undefined and the sentence speaks of another payment in
    // general.
    const time = Formatter.formatDateTime(other?.gmt_payment || other?.created_at, 'MM-DD HH:mm');
    const name = other && ` ${time} 的付款（${formatCollected(other.amount)}）`;
    undone.push(`该小票已匹配给${name ?? '其他付款'}，继续将改为本次付款`);
  }
  if (present.retailer_order_no && !isMatched) {
    undone.push(`本次付款已匹配小票 ${present.retailer_order_no}，继续将改为该小票`);
  }
  return { trade: present, receipt: presentReceipt, shopCode, undone };
}
