import type { Db } from './area.ts';
import { refuse } from './area.ts';
import { day, inRange, newestFirst, now } from './dates.ts';
import { salesOn } from './figures.ts';
import { seededRandom } from './random.ts';
import type { SampleUser, Shop, World } from './world.ts';

/** A customer's payment by WeChat or Alipay. */
export interface Trade {
  trade_no: string;
  /** The number that the buyer's wallet shows. */
  financial_order_no: string;
  unipay_order_no: string;
  shop_code: string;
  shop_name: string;
  retailer_name: string;
  agent_name: string;
  device_name: string;
  /** In fen. */
  amount: number;
  channel_type: 'WX' | 'ALI';
  /** S paid, U unconfirmed, C cancelled, F failed, R refunded. */
  result_status: 'S' | 'U' | 'C' | 'F' | 'R';
  result_code: string;
  body: string;
  created_at: string;
  gmt_payment: string;
  refund_status?: 'S' | 'U' | 'F';
  refund_financial_order_no?: string;
  refund_at?: string;
  /** The linked receipt of the shop, and how it was found. */
  retailer_order_no?: string;
  matched_mode?: 'auto_equal' | 'auto_unequal' | 'manual_equal' | 'manual_unequal';
}

export const receiptNumber = (tradeNo: string) => `XS${tradeNo.slice(2)}`;

/** The amount on the shop's receipt for a payment. Of twelve receipts one has another amount than its payment. */
export const receiptAmount = (tradeNo: string, paid: number) =>
  seededRandom(`receipt ${tradeNo}`).between(1, 12) === 1 ? Math.ceil(paid * 0.9) : paid;

/** The payments for three fifths of the sales of the last hundred days. */
function seedTrades(db: Db): Trade[] {
  const { shops, staff, org } = db.world;
  const present = now();
  return salesOn(db, inRange(day(-100), day()))
    .filter(({ time }) => time < present)
    .flatMap(({ shop_id, guide_id, order_no, time, received }) => {
      const random = seededRandom(`trade ${order_no}`);
      if (random.next() >= 0.6) return [];
      const shop = shops.find(({ id }) => id === shop_id)!;
      const guide = staff.find(({ id }) => id === guide_id)!;
      // Of forty payments one fails, one is cancelled and one refunded.
      const status = (['F', 'C', 'R'] as const)[random.between(0, 39)] ?? 'S';
      const isPaid = status === 'S' || status === 'R';
      const trade_no = `UP${order_no}`;
      // Of twelve payments one isn't linked to its receipt.
      const isLinked = isPaid && random.between(1, 12) > 1;
      const isEqual = receiptAmount(trade_no, received) === received;
      return newTrade(shop, org.name, {
        trade_no,
        amount: received,
        channel_type: random.pick(['WX', 'WX', 'ALI'] as const),
        result_status: status,
        device_name: guide.nick_name,
        created_at: time,
        gmt_payment: isPaid ? time : '',
        ...(status === 'R' && {
          refund_status: 'S',
          refund_financial_order_no: `RF${order_no}`,
          refund_at: time,
        }),
        ...(isLinked && {
          retailer_order_no: receiptNumber(trade_no),
          matched_mode: isEqual ? 'auto_equal' : 'auto_unequal',
        }),
      });
    })
    .sort(newestFirst('created_at'));
}

type NewTrade = Pick<
  Trade,
  'trade_no' | 'amount' | 'channel_type' | 'result_status' | 'device_name' | 'created_at'
> &
  Partial<Trade>;

export function newTrade(shop: Shop, retailer: string, fields: NewTrade): Trade {
  const number = fields.trade_no.slice(2);
  return {
    financial_order_no: `42000${number}`,
    unipay_order_no: `TL${number}`,
    shop_code: shop.code,
    shop_name: shop.name,
    retailer_name: retailer,
    agent_name: '杭州禾贝母婴用品有限公司',
    result_code: ['S', 'R'].includes(fields.result_status) ? '000000' : 'FAILED',
    body: '母婴商品',
    gmt_payment: '',
    ...fields,
  };
}

/** The payments in all shops, newest first. */
export const tradesOf = (db: Db) => db.table('unipay_trades', () => seedTrades(db));

/** The trades of a shop from the first day to the last. Days can be written as "20240501" or "2024-05-01". */
export const tradesBetween = (db: Db, shopCode: string, from: string, to: string) => {
  const covers = inRange(from, to);
  return tradesOf(db).filter(
    ({ shop_code, created_at }) => shop_code === shopCode && covers(created_at),
  );
};

/** The shops for which the signed-in user can collect payments. */
export const shopsOfUser = ({ shops }: World, { role, staff }: SampleUser) =>
  ['region_shopowner', 'shopping_consultant', 'region_cashier'].includes(role)
    ? shops.filter(({ id }) => id === staff.shop_id)
    : shops;

export const shopOf = ({ world }: Db, code?: string): Shop =>
  world.shops.find((shop) => shop.code === code) ?? refuse(404, '门店不存在');
