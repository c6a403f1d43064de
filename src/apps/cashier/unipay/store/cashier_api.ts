import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { type Answer, figure, record, text } from '#store/answer.ts';
import { type CashierIdentity, request } from './signed_request';

const tradeAnswer = record({
  code: text,
  sub_code: text,
  /** A reason for the cashier, if the payment was refused. */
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

/** An answer of the platform that refuses the payment, with the reason. */
export const refusal = (msg: string): TradeAnswer => ({
  ...tradeAnswer.read({})!,
  code: 'FAILED',
  sub_code: 'REFUSED',
  msg,
});

interface Trade {
  tradeNo: string;
  identity: CashierIdentity;
}

interface Charge {
  authCode: string;
  /** The amount in fen. */
  totalFee: number;
}

export const agent = { agent_code: 'tarvelo', agent_name: '岚拓' };

async function post(path: string, body: object, identity: CashierIdentity): Promise<TradeAnswer> {
  const answer = await request(UnipayBackendApiPath(path), 'POST', { ...agent, ...body }, identity);
  return tradeAnswer.read(answer ?? {})!;
}

export const CashierApi = {
  /** Creates a trade number. This doesn't charge the buyer. */
  async getTradeNo({ authCode, totalFee, identity }: Charge & Pick<Trade, 'identity'>) {
    const body = { auth_code: authCode, total_fee: totalFee };
    const answer = await post('/pay_terminals/trade_no.json', body, identity);
    if (answer.code !== 'SUCCESS' || !answer.trade_no) throw { message: answer.msg };
    return answer.trade_no;
  },

  pay: ({ tradeNo, authCode, totalFee, identity }: Charge & Trade) =>
    post('/pay.json', { trade_no: tradeNo, auth_code: authCode, total_fee: totalFee }, identity),

  payQuery: ({ tradeNo, identity }: Trade) =>
    post('/pay/status.json', { trade_no: tradeNo }, identity),

  async cancel({ tradeNo, identity }: Trade) {
    const { code, msg } = await post('/pay/cancel.json', { trade_no: tradeNo }, identity);
    // Without a code in the answer, the result is unknown.
    if (code !== 'SUCCESS') throw { message: msg, isUnknown: !code };
  },
};
