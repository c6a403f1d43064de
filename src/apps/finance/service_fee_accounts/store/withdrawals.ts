import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, type Id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { LONGEST_WORK, once, throwUnsent, unknown } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { ACCOUNTS, type AccountOwner, getAccount, home } from './service_fees';

// Amounts are in fen.

const settlementCard = record({ account_name: text, bank_branch_name: text, account_no: text });
export type SettlementCard = Answer<typeof settlementCard>;

/** The first is the one to pay out to. */
export const findSettlementCards = endpoint<{ id: Id }>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{id}/find_default_settlement_card`,
).answers(rows(settlementCard));

interface Withdrawal extends AccountOwner {
  id: Id;
  amount: number;
  card: SettlementCard;
}

const postWithdrawal = endpoint<Withdrawal & { available: number }>(
  FinanceAccountApiPath,
  `POST ${ACCOUNTS}/withdraw/{id}/initiate.json`,
  {
    body: ({ amount, available, card }) => ({
      amount,
      properties: {
        bank_card: { ...card, amount: formatFenPlain(amount), available_amount: available / 100 },
      },
    }),
  },
);

/** What a withdrawal changes. Once it is paid out, it is no longer under way, but still not available. */
async function sumsOf({ code, role }: AccountOwner) {
  const { available_amount, withdrawing_amount } = await getAccount({ code, role });
  return { available: available_amount, withdrawing: withdrawing_amount };
}
type Sums = Partial<Awaited<ReturnType<typeof sumsOf>>>;

/** Nothing can be withdrawn from what is overdrawn. */
const withdrawable = (available: number) => Math.max(0, available);

/** What can be withdrawn now: colleagues withdraw from the same account. */
export const findAvailable = async (owner: AccountOwner) =>
  withdrawable((await sumsOf(owner)).available);

const changesOf = (before: Sums, now: Sums) =>
  [
    ['可用余额', before.available, now.available] as const,
    ['提现中的金额', before.withdrawing, now.withdrawing] as const,
  ]
    .filter(([, one, other]) => one !== other)
    .map(([name, one, other]) => `${name}由${formatMoney(one)}变为${formatMoney(other)}`)
    .join('，');

/** Money came and went, and the account doesn't tell whether the withdrawal was among it. */
async function askForOutcome(name: string) {
  const [yes, no] = ['已成功', '没有成功'];
  const answer = await Notification.choose({
    message: `之前的提现申请没有收到结果：\n${name}\n请核对对账单。那笔申请成功了吗？`,
    choices: [yes, no],
    cancelText: '稍后再说',
  });
  if (!answer) throw unknown();
  return answer === yes ? { name } : null;
}

/**
 * `known` is what the user was told can be withdrawn. It is no part of the request: the same one, pressed again, finds
 * another balance.
 */
function withdrawalKnowing(known: number) {
  /** As it stands just before. A question about an earlier one may have taken long. */
  let present: number | undefined;
  return once<Withdrawal, { name?: string }, Sums, Pick<Withdrawal, 'code' | 'role' | 'amount'>>({
    name: 'service-fee-withdrawal',
    async send(withdrawal) {
      const available = present ?? (await findAvailable(withdrawal).catch(throwUnsent));
      if (available !== known) throw { message: '可提现余额刚刚有变动', isOutdated: true };
      await postWithdrawal({ ...withdrawal, available });
      return {};
    },
    keep: ({ code, role, amount }) => ({ code, role, amount }),
    // Another one would change the sums that tell what became of the first.
    keyOf: ({ id }) => [id],
    async before(withdrawal) {
      const sums = await sumsOf(withdrawal);
      present = withdrawable(sums.available);
      return sums;
    },
    /** The account tells but sums, in which a colleague's withdrawal looks the same. */
    async find({ request, before: kept, at, isOffline }, isHis) {
      const { amount } = request;
      // Earlier versions kept only what was under way, and no role.
      const before = typeof kept === 'number' ? { withdrawing: kept } : kept;
      const now = await sumsOf({ ...request, role: request.role ?? 'retailer' });
      const changes = changesOf(before, now);
      const name = `提现${formatMoney(amount)}（${changes}）`;
      const sums = [now.withdrawing - before.withdrawing!, before.available! - now.available];
      // Without a connection it is hardly a part of what others have withdrawn.
      const isTaken = sums.some((sum) => (isOffline ? sum === amount : sum >= amount));
      if (isTaken) return (await isHis(changes, name)) ? { name } : undefined;
      // Without a connection it wasn't among what came and went.
      const isDoubtful = !isOffline && Date.now() - at >= LONGEST_WORK;
      return changes && isDoubtful ? askForOutcome(name) : undefined;
    },
    nameOf: ({ name = '' }) => name,
    nameNew: ({ amount }) => `提现${formatMoney(amount)}`,
    isNameless: true,
    ownerOf: presentRetailer,
  });
}

/** Asks for money to be paid out. Where the balance has changed, the form tells that and asks again. */
export const withdraw = saves(
  'withdraw',
  ({ known, ...withdrawal }: Withdrawal & { known: number }) =>
    withdrawalKnowing(known)(withdrawal),
  {
    running: '正在提交...',
    success: '提现申请成功',
    failure: '提现失败',
    refused: ({ isOutdated }) => !!isOutdated,
    renews: [home],
  },
);
