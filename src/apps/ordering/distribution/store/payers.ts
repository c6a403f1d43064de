import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { sentLoans } from '#apps/ordering/credit_payment/sent_loans.ts';
import {
  type OwnersQuery,
  type Payer,
  type PayerAllocation,
  PurchaseOrderApi,
} from '#features/purchase_orders/api.ts';
import { formatLedger } from '#shell/common/money.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import type { Id } from '#store/answer.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/old_merged.ts';
import { once } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { attempts } from '#store/slices.ts';
import { chosenPayers, type KnownPayment, knownPayment } from './payer_choice';

/** Who can pay an order. */
export const owners = loadsRecord(
  'Owners',
  PurchaseOrderApi.getOwners,
  attempts({ CREATE_PAYMENT: ['creating', 'created', 'createError'] }),
);

interface NewPayments extends OwnersQuery {
  params: { id: Id; total_amount?: number; choose?: Payer[] };
}

interface SeenPayments extends NewPayments {
  /** What stood there when they were chosen. */
  known: KnownPayment;
}

/** Two legal persons may have one name. */
const accountsOf = ({ params }: NewPayments) =>
  (params.choose ?? []).map(({ financial_account_id }) => financial_account_id);

const askPayers = async (order: OwnersQuery) =>
  knownPayment(await PurchaseOrderApi.getOwners(order)).payers;

const setPayers = once({
  name: 'order_payers',
  send: (request: NewPayments) => PurchaseOrderApi.setPayment(request),
  keep: (request) => {
    const { id, org_code, partner_code } = request;
    return { id, org_code, partner_code, payers: accountsOf(request) };
  },
  ownerOf: presentRetailer,
  before: askPayers,
  async find({ request: { payers, ...order }, before }) {
    const present = await askPayers(order);
    if (sameContent(present, payers)) return { success: true };
    // Others were chosen since: it has to be said again.
    return sameContent(present, before) ? undefined : null;
  },
});

/** What a colleague or the distributor has changed since the user looked. */
function changeText(present: PayerAllocation) {
  const payers = chosenPayers(present).map(({ owner_name }) => owner_name);
  return `订单刚刚有变动，您的选择没有提交，请核对：\n付款人${payers.join('、') || '由系统推荐'}，总金额${formatLedger(present.total_amount, '￥')}`;
}

async function sendPayers({ known, ...request }: SeenPayments) {
  const { org_code, id, params } = request;
  await sentLoans(org_code, id).refuseOtherPayers();
  let present: PayerAllocation;
  return sendMerged({
    before: known,
    mine: {
      total_amount: params.total_amount,
      payers: accountsOf(request),
    },
    isWhole: true,
    async read() {
      present = await PurchaseOrderApi.getOwners(request);
      return knownPayment(present);
    },
    send: () => setPayers(request),
  }).catch((error) => {
    throw error.isOutdated ? { ...error, message: changeText(present) } : error;
  });
}

/** Tells the back-end who pays, and goes on to the payments that it makes of it. */
export const createPayment = saves('createPayment', sendPayers, {
  running: '正在支付...',
  failure: '支付失败',
  renews: [owners],
  after: (_, { id }, router) => router.open(smartPaymentScene, { id }),
});
