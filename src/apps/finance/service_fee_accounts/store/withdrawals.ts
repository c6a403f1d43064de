import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { fenToYuanText, formatMoney } from '#shell/common/money.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Answer, type Id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';
import { ACCOUNTS, type AccountOwner, feeAccount, getAccount } from './service_fees';

// Amounts are in fen.

const settlementCard = record({ account_name: text, bank_branch_name: text, account_no: text });
export type SettlementCard = Answer<typeof settlementCard>;

/** The bank accounts for withdrawals. The first is the usual one. */
export const findSettlementCards = endpoint<{ id: Id }>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS}/{id}/find_default_settlement_card`,
).answers(rows(settlementCard));

interface Withdrawal extends AccountOwner {
  /** The account. */
  id: Id;
  amount: number;
  available: number;
  card: SettlementCard;
}

const postWithdrawal = endpoint<Withdrawal>(
  FinanceAccountApiPath,
  `POST ${ACCOUNTS}/withdraw/{id}/initiate.json`,
  {
    body: ({ amount, available, card }) => ({
      amount,
      properties: {
        bank_card: { ...card, amount: fenToYuanText(amount), available_amount: available / 100 },
      },
    }),
  },
);

/**
 * After a lost answer the next press looks at the account. It tells how much is being withdrawn, but not who has asked
 * for that, so the user decides.
 */
const withdrawOnce = once({
  name: 'withdrawal',
  async send(withdrawal: Withdrawal) {
    await postWithdrawal(withdrawal);
    return withdrawal.amount;
  },
  keep: ({ code, role, amount }) => ({ code, role, amount }),
  async find({ code, role, amount }) {
    const { withdrawing_amount } = await getAccount({ code, role });
    return withdrawing_amount >= amount ? withdrawing_amount : undefined;
  },
  nameOf: (withdrawing) => `该账户正在提现${formatMoney(withdrawing)}`,
  ownerOf: currentCompanyKey,
});

export const withdraw = saves('withdraw', withdrawOnce, {
  success: '提现申请成功',
  failure: '提现失败',
  showError: (message) => Toast.info(message),
  reloads: [feeAccount],
});
