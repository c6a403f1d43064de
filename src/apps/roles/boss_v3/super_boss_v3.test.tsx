/*
 * Runs the whole app against a simulated backend and checks what the boss sees, which host calls
 * are made and which requests are sent. Each test replaces single answers by their route and
 * leaves the others at their defaults. Answers are functions, so a test can change a variable
 * midway and the next request gets the new result.
 */
import { expect, test } from 'vitest';
import { openRoleApp } from '#features/workbench/testing.ts';
import { refuse } from '#host/backend/area.ts';
import { expectText, press } from '#host/testing.tsx';
import type { FinancialSummary } from './store/credit_summary';

const credit = 'GET /velora/:org/financial/summary';
const logOut = 'POST /velora_mobile/logout';

const ordering = '/rn.html?app=OrderPlatformApp';
/**
 * Ends in an open `code=`, to which the cases add the code and any further parameters.
 */
const guide = `${ordering}&initialScene=guide&code=`;

// Each case gives a summary, the link of the credit card and the link of the card for orders. The
// two unactivated cases differ only in the amount: with 0 the credit card still opens the
// activation guide, but the card for orders opens the ordering platform.
test.each<[summary: Partial<FinancialSummary>, quotaLink: string, ordersLink: string | null]>([
  [{ quota_state: 'activated' }, ordering, ordering],
  [{ quota_state: 'init' }, `${guide}edushenqing`, `${guide}edushenqing`],
  [
    { quota_state: 'unactivated', financial_credit_account_id: 5, quota_amount: 900 },
    `${guide}edujihuo&financialCreditAccountId=5&quotaAmount=900`,
    `${guide}edujihuo&financialCreditAccountId=5&quotaAmount=900`,
  ],
  [
    { quota_state: 'unactivated', financial_credit_account_id: 5, quota_amount: 0 },
    `${guide}edujihuo&financialCreditAccountId=5&quotaAmount=0`,
    ordering,
  ],
  // During the review there is no card for orders.
  [{ quota_state: 'audit' }, '/rn.html?app=Finance', null],
])('with credit %o the cards open the next step', async (summary, quotaLink, ordersLink) => {
  const { calls } = await openRoleApp('SuperBossV3', { answers: { [credit]: () => summary } });
  // The stamp appears only once the state is known, so the press below acts on the loaded summary.
  await expectText(/^(已激活|待申请|未激活|审核中)$/);
  await press(/^我的额度/);
  await expect.poll(() => calls.at(-1)).toEqual(['jump', quotaLink]);
  // Null means that there is no card for orders to press.
  if (!ordersLink) return;
  await press('订货用款');
  // Both links can be equal, as for 'activated'. Waiting for the second jump keeps the first one
  // from satisfying the check below.
  await expect.poll(() => calls.filter(([name]) => name === 'jump').length).toBe(2);
  expect(calls.at(-1)).toEqual(['jump', ordersLink]);
});

test('after a failure the credit summary is loaded again, but not the to-dos', async () => {
  let isDown = true;
  const { requests } = await openRoleApp('SuperBossV3', {
    answers: {
      [credit]: () =>
        isDown ? refuse(500, '服务繁忙') : { quota_state: 'activated', quota_amount: 12345 },
    },
  });
  // The to-do is shown although the credit was refused, so the two loads don't depend on each
  // other.
  await expectText(/申请金融额度，请审核$/);
  isDown = false;
  await press('加载失败，点击重新加载');
  await expectText('123.45');
  // Still the one request from the start: the retry in the credit card reloads the summary alone.
  expect(requests.filter(({ path }) => path.includes('/todos?'))).toHaveLength(1);
});

test('a to-do that was settled elsewhere is gone when the boss returns to the list', async () => {
  const todo = { id: 1, content: '文新店申请补货', catalog: 'system', properties: {} };
  // Read anew by each request, so emptying it later stands for a to-do settled elsewhere.
  let items = [todo];
  await openRoleApp(
    'SuperBossV3',
    {
      answers: {
        'GET /api/rbj/v2/retailers/:org/staffs/:staff/todos': () => ({
          items,
          total: items.length,
        }),
      },
    },
    { state: 'AGENCY' },
  );
  await expectText('文新店申请补货');
  await press('历史待办');
  // Has to happen before the return, which triggers the new load.
  items = [];
  await press('返回');
  await expectText('当前无任何待办');
});

test('the repayment date opens the bills', async () => {
  // The date is shown only for an activated credit with an amount to repay, and the press needs
  // the date and a positive amount.
  const summary = { quota_state: 'activated', wait_repay_amount: 5000, repay_date: '2024-05-20' };
  const { calls } = await openRoleApp('SuperBossV3', { answers: { [credit]: () => summary } });
  await press('应还款日 2024-05-20');
  await expect.poll(() => calls.at(-1)).toEqual(['jump', '/rn.html?app=OwnerBillApp']);
});

test('a failed log-out shows an error and can be repeated', async () => {
  let isDown = true;
  const { requests, calls } = await openRoleApp(
    'SuperBossV3',
    { answers: { [logOut]: () => (isDown ? refuse(500, '') : { action: 'Logout' }) } },
    { state: 'MINE' },
  );
  await press('退出登录');
  await expectText('网络连接异常');
  // The callback that talks to the host runs only after a successful log-out.
  expect(calls.filter(([name]) => name === 'processAction')).toEqual([]);
  await press('取消');
  isDown = false;
  await press('退出登录');
  await expect.poll(() => calls.at(-1)).toEqual(['processAction', { action: 'Logout' }]);
  // One refused request and one that succeeded. The second press works because the failure enabled
  // the button again.
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(2);
});

test('a boss can log out even if the counters fail to load', async () => {
  const counters = 'GET /gbj/api/global_backend/velora/statistic.json';
  const answers = { [counters]: () => refuse(401, '登录已过期') };
  // The store still has the counters from the earlier tests. Another user gets a new store.
  const { calls } = await openRoleApp('SuperBossV3', { answers, user: 'admin' }, { state: 'MINE' });
  // Waits until the counters have failed, so that the log-out is tried in that state.
  await expectText(/登录已过期/);
  await press('退出登录');
  await expect.poll(() => calls.at(-1)).toEqual(['processAction', { action: 'Logout' }]);
});
