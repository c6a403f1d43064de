/*
 * Runs the mini app against a played host whose answers each test sets, and checks what the user
 * sees, the alerts and the jumps to other pages. Both tests change an answer midway, to see how
 * the stores behave on a later load.
 */
import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import {
  answerAlerts,
  coverMiniApp,
  expectText,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';

const CREDIT = 'GET /api/finance_account/api/velora/retailers/:org/credit_accounts';
const SUMMARY = `${CREDIT}/summary.json`;
const ACCOUNTS = `${CREDIT}/quota_management.json`;

test('the quota can be raised even if the summary fails, and the last amounts stay', async () => {
  const messages = answerAlerts(() => undefined);
  let answer = (): unknown => refuse(503, '银行系统维护中');
  // The arrow function looks up `answer` at each request, so the assignments further down take
  // effect.
  playHost({ answers: { [SUMMARY]: () => answer() } });
  await openMiniApp('FinanceLqv');
  await expect.poll(() => messages).toEqual(['银行系统维护中']);
  await press('去提额');
  await expectText('额度管理');
  await press('返回');
  await press('返回');

  // The available amount is missing.
  answer = () => ({ total_amount: 12345 });
  // 12345 fen read "123.45", and the missing amount reads "0.00".
  await openMiniApp('FinanceLqv');
  await expectText('123.45');
  await expectText('0.00');
  await press('返回');

  answer = () => refuse(503, '银行系统维护中');
  await openMiniApp('FinanceLqv');
  // A second message proves that the new load has failed before the amounts are checked.
  await expect.poll(() => messages).toHaveLength(2);
  await expectText('123.45');
});

test('a legal person applies for a quota on the page of the bank', async () => {
  // The "&" tests the encoding of the name in the link.
  const person = { cust_name: '何&佳', apply_state: 0 };
  const { calls } = playHost({ answers: { [ACCOUNTS]: () => [person] } });
  await openMiniApp('FinanceLqv');
  await press('去提额');
  await press('申请额度');
  const link =
    '/api/finance_account_dwm/api/dwm/dwm_credit?org_code=hebei001&owner_name=何%26佳&showNavBar=true&banCrossWalk=true';
  await expect.poll(() => calls.at(-1)).toEqual(['jump', link]);

  const returnToApp = coverMiniApp();
  // The host answers with this same object, so the load on return finds the new state.
  person.apply_state = 1;
  returnToApp();
  await expectText('查看银行账户');
});
