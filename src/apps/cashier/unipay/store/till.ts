/*
 * Describes to `createdTrades` how a trade runs that is paid with the buyer's scanned code.
 * `create` gets a trade number, `charge` sends the code under that number, and `ask` and `cancel`
 * later need only the number and the identity. Answers to `charge` and `ask` both pass through
 * `told`, and `stateOf` turns their codes into trade states.
 */
import { createdTrades, endOf } from '#apps/cashier/trades/created_trades.ts';
import { formatFenPlain } from '#shell/common/money.ts';
import { CashierApi, type TradeAnswer } from './cashier_api';
import type { CashierIdentity } from './signed_request';

export interface ToldTrade extends TradeAnswer {
  /** When the phone got the answer. */
  toldAt: Date;
}

/** Names the trades that are collected by scanning the buyer's code. */
export const TILL = 'till';

const channels: Record<string, string> = { WX: '微信', ALI: '支付宝' };

/**
 * FAILED with the sub-code PAYING means that the buyer still has to confirm. A code other than
 * SUCCESS and FAILED gives undefined, so it counts neither as paid nor as failed.
 */
function stateOf({ code, sub_code }: TradeAnswer) {
  if (code === 'SUCCESS') return 'TRADE_SUCCESS';
  if (code !== 'FAILED') return undefined;
  return sub_code === 'PAYING' ? 'WAIT_BUYER_PAY' : 'TRADE_FAILED';
}

export const tillPart = createdTrades<CashierIdentity, ToldTrade>({
  name: TILL,
  marksOf: ({ trade, tradeNo }) =>
    [channels[trade?.pay_type ?? ''], endOf(tradeNo)].filter(Boolean).join(' '),
  // Nothing is charged yet.
  async create({ order: identity, amount, authCode = '' }) {
    return { tradeNo: await CashierApi.getTradeNo({ authCode, totalFee: amount, identity }) };
  },
  async charge({ tradeNo, order: identity, amount }, authCode) {
    const answer = await CashierApi.pay({ tradeNo, authCode, totalFee: amount, identity });
    // It may come from before the payment platform, which collects all the same: the trade itself decides.
    if (stateOf(answer) === 'TRADE_FAILED') throw { message: answer.msg };
    // Waiting and unrecognised answers get here too, so a normal return does not prove that the
    // money was collected.
    return told(answer, amount);
  },
  ask: async ({ tradeNo, order: identity, amount }) =>
    told(await CashierApi.payQuery({ tradeNo, identity }), amount),
  cancel: ({ tradeNo, order: identity }) => CashierApi.cancel({ tradeNo, identity }),
  stateOf,
  reasonOf: ({ msg }) => msg,
  refundCodeOf: ({ transaction_id }) => transaction_id,
  say: (ending, answer) =>
    ({
      paid: `${channels[answer?.pay_type ?? ''] ?? ''}收款, ${formatFenPlain(answer?.total_fee)}元`,
      failed: '收款失败',
      closed: '收款失败',
      cancelled: '交易已取消',
      cancelFailed: '取消交易失败',
      cancelUnknown: '没有收到取消结果',
    })[ending],
});

/**
 * An amount that is missing or 0 is replaced by the requested one: without `total_fee`, a trade of
 * 1250 fen is still told as 1250.
 */
const told = (answer: TradeAnswer, amount: number): ToldTrade => ({
  ...answer,
  total_fee: answer.total_fee || amount,
  toldAt: new Date(),
});
