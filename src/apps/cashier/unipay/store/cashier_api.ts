import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { type Answer, figure, record, text } from '#store/answer.ts';
import { type CashierIdentity, request } from './signed_request';

const tradeAnswer = record({
  code: text,
  sub_code: text,
  /** Why the payment was refused. */
  msg: text,
  pay_type: text,
  /** The amount in fen. */
  total_fee: figure,
  /** The number of the payment in the wallet. */
  transaction_id: text,
  trade_no: text,
});
/** The platform's answer about a trade. */
export type TradeAnswer = Answer<typeof tradeAnswer>;

/** Stands in for the platform's answer after a failed payment was cancelled. The `sub_code` makes the failure final. */
export const createRefusal = (msg: string): TradeAnswer => ({
  ...tradeAnswer.read({})!,
  code: 'FAILED',
  sub_code: 'REFUSED',
  msg,
});

interface TradeRequest {
  tradeNo: string;
  identity: CashierIdentity;
}

interface Charge {
  /** The buyer's payment code. */
  authCode: string;
  /** The amount in fen. */
  totalFee: number;
}

/** Identifies our company to the payment platform. */
export const agent = { agent_code: 'tarvelo', agent_name: '岚拓' };

async function post(path: string, body: object, identity: CashierIdentity): Promise<TradeAnswer> {
  const answer = await request(UnipayBackendApiPath(path), 'POST', { ...agent, ...body }, identity);
  return tradeAnswer.read(answer ?? {})!;
}

export const CashierApi = {
  /** Creates a trade number. This doesn't charge the buyer. */
  async getTradeNo({ authCode, totalFee, identity }: Charge & Pick<TradeRequest, 'identity'>) {
    const body = { auth_code: authCode, total_fee: totalFee };
    const answer = await post('/pay_terminals/trade_no.json', body, identity);
    if (answer.code !== 'SUCCESS' || !answer.trade_no) throw { message: answer.msg };
    return answer.trade_no;
  },

  pay: ({ tradeNo, authCode, totalFee, identity }: Charge & TradeRequest) =>
    post('/pay.json', { trade_no: tradeNo, auth_code: authCode, total_fee: totalFee }, identity),

  payQuery: ({ tradeNo, identity }: TradeRequest) =>
    post('/pay/status.json', { trade_no: tradeNo }, identity),

  async cancel({ tradeNo, identity }: TradeRequest) {
    const { code, msg } = await post('/pay/cancel.json', { trade_no: tradeNo }, identity);
    // Without a code in the answer, the result is unknown.
    if (code !== 'SUCCESS') throw { message: msg, isOutcomeUnknown: !code };
  },
};
