import { type CashierIdentity, request } from '#apps/cashier/signed_request.ts';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';

/** What the payment platform says about a trade. */
export interface TradeAnswer {
  code?: string;
  sub_code?: string;
  /** Why the payment was refused, for the cashier. */
  msg?: string;
  pay_type?: string;
  /** In fen. */
  total_fee?: number;
  /** The payment channel's own number. */
  transaction_id?: string;
  /** When the phone got the answer. */
  toldAt?: Date;
}

interface Trade {
  tradeNo: string;
  identity: CashierIdentity;
}

interface Charge {
  authCode: string;
  /** In fen. */
  totalFee: number;
}

export const agent = { agent_code: 'tarvelo', agent_name: '岚拓' };

const post = (path: string, body: object, identity: CashierIdentity) =>
  request<(TradeAnswer & { trade_no?: string | number }) | null>(
    UnipayBackendApiPath(path),
    'POST',
    { ...agent, ...body },
    identity,
  );

export const CashierApi = {
  /** Nothing is charged yet. */
  async getTradeNo({ authCode, totalFee, identity }: Charge & Pick<Trade, 'identity'>) {
    if (!Number.isInteger(totalFee) || totalFee <= 0) throw { message: '收款金额有误' };
    const body = { auth_code: authCode, total_fee: totalFee };
    const answer = await post('/pay_terminals/trade_no.json', body, identity);
    if (answer?.code !== 'SUCCESS' || !answer.trade_no) throw { message: answer?.msg ?? '' };
    return String(answer.trade_no);
  },

  pay: ({ tradeNo, authCode, totalFee, identity }: Charge & Trade): Promise<TradeAnswer | null> =>
    post('/pay.json', { trade_no: tradeNo, auth_code: authCode, total_fee: totalFee }, identity),

  async payQuery({ tradeNo, identity }: Trade): Promise<TradeAnswer | null> {
    const answer = await post('/pay/status.json', { trade_no: tradeNo }, identity);
    // Without its reason it's the question that has failed, not the payment.
    return answer?.code === 'FAILED' && !answer.sub_code ? null : answer;
  },

  async cancel({ tradeNo, identity }: Trade) {
    const answer = await post('/pay/cancel.json', { trade_no: tradeNo }, identity);
    if (answer?.code !== 'SUCCESS') throw { message: answer?.msg ?? '' };
  },
};
