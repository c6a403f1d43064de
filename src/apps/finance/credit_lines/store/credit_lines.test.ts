/*
 * Runs the store part of the credit lines against a played host and checks both the requests sent
 * and the state that results. Each test puts a replaceable `respond` function behind a route,
 * dispatches an action and polls until the store has the answer. It then swaps in a refusal and
 * dispatches the same action again. Every run creates its own store, so no state passes from one
 * case to the next.
 */
import { expect, test, vi } from 'vitest';
import { type Area, refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { account, loadCreditState } from './accounts';
import { creditLinesPart } from './credit_lines';
import { repaymentFlows, usageFlows } from './flows';
import { amountUsedDetailed } from './loans';

const org_code = 'hebei001';
const ACCOUNTS = `/api/finance_account/api/velora/retailers/${org_code}/credit_accounts`;

const flow = { amount: 100, trade_at: '2026-12-01' };
/** The store adds the id of the credit account, which the back-end leaves out. */
const loadedFlow = { ...flow, account: 7 };
/**
 * The two empty filters still appear in the expected query, as `business_type=&operate_type=`.
 */
const flowFilter = { financial_credit_account_id: 7, business_type: '', operate_type: '' };
/**
 * Compared as one string, so the order counts: the filter fields come first, then `owner_code`,
 * the paging and the sorting, as `getFlows` returns them. `org_code` is sent under the name
 * `owner_code`.
 */
const flowsPath = `/flows.json?financial_credit_account_id=7&business_type=&operate_type=&owner_code=${org_code}&page=1&limit=10&sort[trade_at]=desc`;
const loan = { id: 3, amount: 100 };

// The `account` case asks for the id '7' as a string while the answer holds the number 7, so it
// also covers matching across types. The other account in that answer shows that the first row is
// not simply taken.
test.each<[slice: string, load: object, path: string, answer: unknown, expected: object]>([
  [
    'account',
    account.load({ ownerCode: org_code, id: '7' }),
    '/quota_management.json',
    [{ business_credit_account_id: 6 }, { business_credit_account_id: 7 }],
    { result: { business_credit_account_id: 7 } },
  ],
  [
    'accountDetailsBack',
    repaymentFlows.load({ org_code, ...flowFilter }),
    flowsPath,
    { records: [flow], total: 1 },
    { records: [loadedFlow], total: 1 },
  ],
  [
    'accountDetailsUse',
    usageFlows.load({ org_code, ...flowFilter }),
    flowsPath,
    { records: [flow], total: 1 },
    { records: [loadedFlow], total: 1 },
  ],
  [
    'amountUsedDetailed',
    amountUsedDetailed.load({ org_code, account_id: 7 }),
    '/7/loans.json?page=1&limit=10&state=unsettled',
    { records: [loan], total: 1 },
    { records: [loan], total: 1 },
  ],
])(
  'the slice %s is loaded, and keeps the message of a failure',
  async (name, load, path, answer, expected) => {
    let respond = (): unknown => answer;
    // The route is registered without its query. The inner arrow looks up `respond` at each
    // request, so that reassigning it changes the next answer.
    const answers: Area = { [`GET ${ACCOUNTS}${path.split('?')[0]}`]: () => respond() };
    const { requests } = playHost({ answers });
    const store = createMiniAppStore(creditLinesPart);
    const slice = () => (store.getState() as any)[name];
    store.dispatch(load as any);
    await expect.poll(slice).toMatchObject({ loaded: true, ...expected });
    // Read only after the poll, when the request has surely been made.
    expect(decodeURIComponent(requests[0]!.path)).toBe(ACCOUNTS + path);
    respond = () => refuse(422, '银行系统维护中');
    store.dispatch(load as any);
    // Some slices keep only the message, others the whole error.
    await expect.poll(() => JSON.stringify(slice().error)).toContain('银行系统维护中');
  },
);

test('the bank’s answer about a person goes to the callback and into the store', async () => {
  const creditState = { pre_credit: 'passed' };
  let respond = (): unknown => creditState;
  const answers: Area = { [`GET ${ACCOUNTS}/dwm_pre_credit.json`]: () => respond() };
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(creditLinesPart);
  const slice = () => (store.getState() as any).manage;
  const callbackFn = vi.fn();
  const load = loadCreditState.send({ org_code, owner_name: '何佳', callbackFn });
  store.dispatch(load);
  // Checked without polling: the flags must change on dispatch itself, before the bank answers.
  expect(slice()).toMatchObject({ creating: true, created: false });
  await expect.poll(() => callbackFn.mock.calls).toEqual([[creditState]]);
  expect(slice()).toMatchObject({ creating: false, loadCreditStateResult: creditState });
  // The `$` proves that nothing follows the name, so `callbackFn` stays out of the query.
  expect(decodeURIComponent(requests[0]!.path)).toMatch(/\?org_code=hebei001&owner_name=何佳$/);
  respond = () => refuse(422, '银行系统维护中');
  store.dispatch(load);
  await expect.poll(slice).toMatchObject({ creating: false, saveError: '银行系统维护中' });
  // Still one call after the second dispatch, so a failure does not reach the callback.
  expect(callbackFn).toHaveBeenCalledOnce();
});
