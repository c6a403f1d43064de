import { CommerceBackendApiPath, VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, id, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { type CreditAccount, creditAccount } from '../order_records';

const orgCode = () => currentLaunch()?.staff.org.code;

const getAccounts = endpoint<object>(
  VeloraFinanceAccountApiPath,
  'POST /financial_data/retailer/credit_quota/list',
  { body: () => ({ org_codes: [orgCode()] }) },
).answers(rows(record({ credit_accounts: rows(creditAccount) })));

/** Returns the credit accounts of the retailer. A retailer that never applied for credit has none. */
export async function queryAccounts(): Promise<CreditAccount[]> {
  const [ownCredit] = await getAccounts({});
  return ownCredit?.credit_accounts ?? [];
}

export const creditAccounts = loadsRecord('CreditAccounts', queryAccounts, { empty: [] });

interface QuotaActivation {
  accountId: Id;
  /** The credit to activate, in fen. */
  amount: number;
}

// `:orgCode` stands for the code of the user's organisation.
const postDeposit = endpoint<QuotaActivation>(
  CommerceBackendApiPath,
  'POST /retailers/:orgCode/purchase_orders/auto_create_mortgage_order.json',
  {
    body: ({ accountId, amount }) => ({
      org_code: orgCode() ?? '',
      credit_account_id: accountId,
      credit_amount: amount,
      auto_approve: true,
    }),
  },
).answers(record({ id, tp_partner_name: text }));

/** Orders the deposit that activates the given amount of a credit, and opens its payment. */
export const createDeposit = saves('createDeposit', postDeposit, {
  running: '正在提交...',
  showError: Toast.fail,
  reloads: [creditAccounts],
  onSuccess({ id, tp_partner_name }, _, router) {
    if (!id || !tp_partner_name) return void Notification.alert('额度激活单创建失败');
    if (router.isShown()) {
      Page.jump(urlAppend('/rn.html?app=EosDepositApp', { id, tp_partner_name }));
    }
  },
});

export const creditPart: StorePart = { parts: [creditAccounts, createDeposit] };
