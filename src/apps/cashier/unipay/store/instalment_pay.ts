import { createdTrades, endOf } from '#apps/cashier/trades/created_trades.ts';
import { UnipayApiPath } from '#shell/common/api_paths.ts';
import { formatYuan } from '#shell/common/money.ts';
import { needed, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import type { InstalmentPlan, InstalmentProduct } from './instalment_schemas';
import { InstalmentTradeApi, type InstalmentTradeRecord } from './instalment_trades';
import type { CashierIdentity } from './signed_request';

/** What the back-end needs for a trade of the chosen plan. */
export const tradeOf = (
  identity: CashierIdentity,
  product: InstalmentProduct,
  plan: InstalmentPlan,
  instalmentCode: string,
) => ({
  retailer_code: identity.retailer_code,
  shop_code: identity.shop_code,
  shop_name: identity.shop_name,
  device_no: identity.device_no,
  device_name: identity.device_name,
  guider_name: identity.device_name,
  product_id: product.id,
  product_code: product.code,
  product_name: product.product_name,
  hotcakes_code: instalmentCode,
  instalment_schema_id: plan.instalment_schema_id,
  instalment_schema_item_id: plan.id,
  stage: plan.stage,
  price: plan.price,
  cash: plan.cash,
});

export type InstalmentOrder = ReturnType<typeof tradeOf>;

/** Nothing tells who the buyer is, but what he buys, and what he pays on top of the trade. */
export const marksOf = ({ product_name, stage, cash }: InstalmentOrder) =>
  [product_name, stage > 0 && `分${stage}期`, cash > 0 && `需补差价${formatYuan(cash)}`]
    .filter(Boolean)
    .join(' ');

const create = endpoint<InstalmentOrder>(UnipayApiPath, 'POST /instalment/pay.json', {
  body: (order) => order,
}).answers(record({ trade_no: needed(text), qr_code: needed(text) }));

/** Names the trades that are paid by instalments. */
export const INSTALMENT = 'instalment';

export const instalmentPayPart = createdTrades<InstalmentOrder, InstalmentTradeRecord>({
  name: INSTALMENT,
  title: '分期付',
  marksOf: ({ order, tradeNo }) => [marksOf(order), endOf(tradeNo)].filter(Boolean).join(' '),
  async create({ order }) {
    const { trade_no, qr_code } = await create(order);
    return { tradeNo: trade_no, qrCode: qr_code };
  },
  ask: InstalmentTradeApi.get,
  cancel: endpoint<{ tradeNo: string }>(UnipayApiPath, 'PUT /instalment/pay/{tradeNo}/cancel'),
  stateOf: ({ trade_status }) => trade_status,
});
