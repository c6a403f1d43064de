import dayjs from 'dayjs';
import { type PurchaseOrder, PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/rules.ts';
import { CommerceBackendApiPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { urlAppend } from '#shell/common/url.ts';
import { presentLaunch, presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Answer, type Id, id, isSameId, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { LONGEST_BOOKING, once, throwUnsent } from '#store/old_once.ts';
import { readPages } from '#store/read_pages.ts';
import { saves } from '#store/saves.ts';
import { depositFor } from '../pricing';
import { type CreditAccount, creditAccount } from '../records';

const ownCode = () => presentLaunch()?.staff.org.code;

const askAccounts = endpoint<{ code?: string }>(
  VeloraFinanceAccountApiPath,
  'POST /financial_data/retailer/credit_quota/list',
  { body: ({ code }) => ({ org_codes: [code] }) },
).answers(rows(record({ credit_accounts: rows(creditAccount) })));

/** A shop that never asked for credit has no entry. */
export async function queryAccounts(_: object): Promise<CreditAccount[]> {
  const [own] = await askAccounts({ code: ownCode() });
  return own?.credit_accounts ?? [];
}

export const creditAccounts = loadsRecord('CreditAccounts', queryAccounts, {
  empty: [],
  // They show which credit is being activated.
  after: () => void orderDeposit.settle(),
});

interface QuotaActivation {
  accountId: Id;
  /** What is to be activated, in fen. */
  amount: number;
}
const activationOrder = record({ id, tp_partner_name: text });
type ActivationOrder = Answer<typeof activationOrder>;

const postDeposit = endpoint<QuotaActivation>(
  CommerceBackendApiPath,
  'POST /retailers/:orgCode/purchase_orders/auto_create_mortgage_order.json',
  {
    body: ({ accountId, amount }: QuotaActivation) => ({
      org_code: ownCode() ?? '',
      credit_account_id: accountId,
      credit_amount: amount,
      auto_approve: true,
    }),
  },
).answers(activationOrder);

const accountOf = async ({ accountId }: QuotaActivation) =>
  (await queryAccounts({})).find(({ id }) => isSameId(id, accountId));

/** The retailer's orders, the newest first. */
const queryOrders = (state: string) => (paging: Paging) =>
  PurchaseOrderApi.query({ scene: 'retailer', state, orgCode: ownCode(), ...paging });
const isActivation = ({ buz_type }: PurchaseOrder) => buz_type === 'quota_activation';
/** What was ordered since a day before. A chain has many other orders a day. */
async function activationsBy(time: number) {
  const isOld = ({ created_at }: PurchaseOrder) =>
    dayjs(created_at).valueOf() < time - LONGEST_BOOKING;
  const orders = await readPages(queryOrders('overall'), { isEnough: isOld });
  return orders.filter((order) => isActivation(order) && !isOld(order));
}
/** What the retailer still has to deal with, however old: a few among all that a chain has ordered. */
const openActivations = async () =>
  (await readPages(queryOrders('retailer_ongoing'))).filter(isActivation);

const toAnswer = ({ id, tp_partner }: PurchaseOrder): ActivationOrder => ({
  id,
  tp_partner_name: tp_partner?.company ?? '',
});

/** What an account pays of an order. */
async function paymentsBy(accountId: Id, { id }: PurchaseOrder) {
  const payments = await PurchaseOrderApi.payments({
    id,
    retailer: { code: ownCode() ?? '' },
  });
  return payments.filter(({ financial_credit_account: payer }) => isSameId(payer.id, accountId));
}

const isOpen = ({ state }: PurchaseOrder) =>
  state !== PurchaseOrderConstants.CLOSED && state !== PurchaseOrderConstants.REJECTED;

const isPaidLately = ({ pay_at, created_at }: PurchaseOrder) =>
  Date.now() - dayjs(pay_at || created_at || 0).valueOf() < LONGEST_BOOKING;
const ACTIVATING = { message: '该额度正在激活中，请稍后再试' };

/** What was ordered for an account and isn't paid yet: that is paid, and no other is ordered. */
async function findUnpaid(request: QuotaActivation): Promise<ActivationOrder | undefined> {
  const account = await accountOf(request);
  const isPaying = account?.quota_activation_state === 'paying';
  // A colleague may have activated it since the user looked.
  if (!isPaying && account?.inactive_amount !== request.amount) {
    throw { message: '待激活的额度刚刚有变动，请核对后再缴纳', isOutdated: true };
  }
  // What was ordered just now the account doesn't tell yet.
  const isMeant = (order: PurchaseOrder) =>
    isOpen(order) && (isPaying || order.amount === depositFor(request.amount));
  // It may have been left unpaid weeks ago. One of today stands in both lists.
  const found = (await Promise.all([activationsBy(Date.now()), openActivations()])).flat();
  const orders = new Map(found.map((order) => [String(order.id), order]));
  for (const order of [...orders.values()].filter(isMeant)) {
    const states = (await paymentsBy(request.accountId, order)).map(({ state }) => state);
    if (states.includes('locked') || states.includes('pending')) return toAnswer(order);
    if (states.includes('succeed') && isPaidLately(order)) throw ACTIVATING;
  }
  if (!isPaying) return undefined;
  throw ACTIVATING;
}

/** One deposit for one credit, however often its answer is lost. */
const orderDeposit = once<QuotaActivation, ActivationOrder, Id[]>({
  name: 'eos-deposit',
  async send(request) {
    const unpaid = await findUnpaid(request).catch(throwUnsent);
    return unpaid ?? postDeposit(request);
  },
  keyOf: ({ accountId }) => String(accountId),
  ownerOf: presentRetailer,
  before: async () => (await activationsBy(Date.now())).map(({ id }) => id),
  async find({ request, before, at }) {
    for (const order of await activationsBy(at)) {
      if (before.includes(order.id)) continue;
      // Two legal persons may have one name.
      if ((await paymentsBy(request.accountId, order)).length) return toAnswer(order);
    }
    return undefined;
  },
});

export const createDeposit = saves('createDeposit', orderDeposit, {
  running: '正在提交...',
  tell: Toast.fail,
  renews: [creditAccounts],
  after({ id, tp_partner_name }, _, router) {
    if (!id || !tp_partner_name) return void Notification.alert('额度激活单创建失败');
    if (router.isHere()) {
      Page.jump(urlAppend('/rn.html?app=EosDepositApp', { id, tp_partner_name }));
    }
  },
});

export const creditPart: StorePart = { parts: [creditAccounts, createDeposit] };
