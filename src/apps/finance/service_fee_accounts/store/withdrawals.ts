import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { fenToYuanText, formatMoney } from '#shell/common/money.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Answer, type Id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';
import { ACCOUNTS_PATH, type AccountOwner, feeAccount, getAccount } from './service_fees';

// Amounts are in fen.

const settlementCard = record({ account_name: text, bank_branch_name: text, account_no: text });
export type SettlementCard = Answer<typeof settlementCard>;

/** Loads the bank accounts for withdrawals. The first is the default. */
export const findSettlementCards = endpoint<{ id: Id }>(
  FinanceAccountApiPath,
  `GET ${ACCOUNTS_PATH}/{id}/find_default_settlement_card`,
).answers(rows(settlementCard));

interface Withdrawal extends AccountOwner {
  /** Id of the account. */
  id: Id;
  amount: number;
  /** The amount that can be withdrawn. */
  available: number;
  card: SettlementCard;
}

const postWithdrawal = endpoint<Withdrawal>(
  FinanceAccountApiPath,
  `POST ${ACCOUNTS_PATH}/withdraw/{id}/initiate.json`,
  {
    body: ({ amount, available, card }) => ({
      amount,
      // The amounts of the `bank_card` are in yuan: one as a text, the other as a number.
      properties: {
        bank_card: { ...card, amount: fenToYuanText(amount), available_amount: available / 100 },
      },
    }),
  },
);

/**
 * Sends a withdrawal. If its answer is lost, the next press checks whether at least this amount is already being
 * withdrawn. That may be a colleague's withdrawal, so the user is asked whether to send another.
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
  foundText: (pendingAmount) => `该账户正在提现${formatMoney(pendingAmount)}`,
  ownerOf: currentCompanyKey,
});

export const withdraw = saves('withdraw', withdrawOnce, {
  success: '提现申请成功',
  failure: '提现失败',
  showError: (message) => Toast.info(message),
  reloads: [feeAccount],
});
