/*
 * Drives `FinanceDataApp` with a controlled clock, because repayment hours, the current month and
 * the download ranges depend on the time. Only `Date` is faked, so real timers keep polling and
 * delayed answers going. `openForm` builds on `openInstructions`, and both expect a host that was
 * already played. A test that needs another time sets it before it opens the app.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { playUnreliableHost } from '#apps/finance/testing.ts';
import { creditOf } from '#host/backend/areas/credit.ts';
import { dueOf } from '#host/backend/areas/cycle_bills.ts';
import { recordsOf as payRecordsOf } from '#host/backend/areas/pay_backs.ts';
import type { Backend } from '#host/backend/index.ts';
import {
  changeAnswers,
  expectText,
  leavePhoneForHours,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';
import { figureAndUnit } from './screens/month_figures';

/** Sets the clock to a time of today. */
const setTime = (time: string) =>
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${dayjs().format('YYYY-MM-DD')}T${time}`) });

// Before nine o'clock nobody can repay.
beforeEach(() => void setTime('14:00:00'));
// Clock and spies are global, so without this they would leak into the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Opens the payment instructions for a legal person, and returns this person. */
async function openInstructions({ db }: Backend) {
  // The person is returned so that tests can compare requests and amounts with the same database
  // entry that was pressed.
  const owner = creditOf(db).owners[0]!;
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press(`${owner.name}去还款`);
  return owner;
}

/** Opens the form to report a transfer for a legal person, and returns this person. */
async function openForm(backend: Backend) {
  const owner = await openInstructions(backend);
  await press('提交打款记录');
  await pauseBetweenPresses();
  return owner;
}

test.each<['lost' | 'refused', message: RegExp]>([
  ['lost', /没有收到结果，请核对后再试/],
  ['refused', /银行系统维护中/],
])(
  'if the answer is %s, the form keeps the typed amount, and the next press sends it at once',
  async (fault, message) => {
    let posts = 0;
    // The counter rises only for POST requests, since `&&` stops earlier for others. Just the
    // first one fails, so the second press can succeed.
    const { backend, requests } = playUnreliableHost((request) =>
      request.startsWith('POST') && ++posts === 1 ? fault : undefined,
    );
    const owner = await openForm(backend);
    await page.getByPlaceholder('输入打款金额').fill('19.99');
    await press('确认提交');
    await expectText(message);
    await press('确认');
    await expect.element(page.getByPlaceholder('输入打款金额')).toHaveValue('19.99');
    await press('确认提交');
    await expectText('保存成功');
    await press('我知道了');
    // Exactly two: one per press. A third would mean that the app had resent the transfer by
    // itself and might have reported it twice.
    expect(posts).toBe(2);
    // The typed 19.99 must become 1999 fen. In floating point 19.99 * 100 is slightly below 1999,
    // so cutting off the decimals would send 1998.
    expect(requests.findLast(({ method }) => method === 'POST')!.body).toEqual({
      org_code: 'hebei001',
      person_name: owner.name,
      id_card_no: expect.any(String),
      amount: 1999,
      retailer_name: expect.any(String),
    });
  },
);

test('the owed amount can be filled in with one press, to the fen', async () => {
  const { backend, requests } = playHost();
  const owner = await openForm(backend);
  await press('填充需还金额');
  await press('确认提交');
  await expectText('保存成功');
  // Compared in fen with the backend's own figure, so an amount rounded for display would be
  // noticed.
  expect(requests.find(({ method }) => method === 'POST')?.body).toMatchObject({
    amount: dueOf(backend.db, owner).amount,
  });
});

test('the owed amount and the reported transfers are up to date when the user comes back some hours later', async () => {
  const { backend } = playHost();
  await openInstructions(backend);
  await expectText('最近提交记录：');
  // Changes the answers only after the screen has loaded, so the new amount of 1234 fen, shown as
  // 12.34, can come only from a second request.
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const person of details) person.need_repay_amount = 1234;
  });
  // Alters a stored transfer as well, to show that the records are loaded again and not just the
  // amount.
  payRecordsOf(backend.db)[0]!.operator = '王海燕';
  leavePhoneForHours(3);
  await expectText(/^还款金额：￥12.34$/);
  await expectText(/王海燕/);
});

test('when the user comes back, the screen checks again whether repaying is allowed at this hour', async () => {
  // Replaces the 14:00 set before each test, to start five minutes before repaying opens.
  setTime('08:55:00');
  const { backend } = playHost();
  await openInstructions(backend);
  await expectText(/请在9点之后再来此页面/);
  // One hour after 08:55 is 09:55, inside the repayment hours.
  leavePhoneForHours(1);
  await expectText(/^还款金额：/);
  // Another 22 hours lead to 07:55 on the next day, when repaying is closed again.
  leavePhoneForHours(22);
  await expectText(/请在9点之后再来此页面/);
});

test('for a person without a credit account no bank account is shown', async () => {
  const { backend } = playHost();
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const person of details) person.financial_credit_account_id = null;
  });
  await openInstructions(backend);
  // Waits for a part that appears in either case. Otherwise the missing bank account could just
  // mean that the screen is still loading.
  await expectText('最近提交记录：');
  await expect.element(page.getByText('账户银行：')).not.toBeInTheDocument();
});

// Both limits are exclusive: at 09:00:00 repaying is still closed, and 23:59:58 is the last open
// second. The faked clock stands still, so a slow test cannot slip over a limit.
test.each([
  ['09:00:00', 'hidden'],
  ['09:00:01', 'shown'],
  ['23:59:58', 'shown'],
  ['23:59:59', 'hidden'],
])('at %s the bank account for repayments is %s', async (time, expected) => {
  setTime(time);
  const { backend } = playHost();
  await openInstructions(backend);
  await expectText('最近提交记录：');
  expect(page.getByText('账户银行：').elements()).toHaveLength(expected === 'shown' ? 1 : 0);
});

// 1,234,500 fen are 12,345 yuan, or 1.2345万, shown as 1.2万. 999,999 fen are 9,999.99 yuan, just
// short of one 万, so they keep the smaller unit although they round to 10000.0.
test.each([
  [1_234_500, '1.2万元'],
  // The unit depends on the exact amount, not on the rounded one.
  [999_999, '10000.0元'],
  [undefined, '0.0元'],
])('%s fen is shown as %s', (fen, text) => {
  const { figure, unit } = figureAndUnit(fen);
  expect(figure + unit).toBe(text);
});

test('the figures of a month disappear when another month is chosen, and future months can’t be opened', async () => {
  const report = vi.spyOn(Dudod, 'uploadDudodInfo');
  const { sendLateAnswers } = playUnreliableHost((request) =>
    request.includes('month.json') ? 'late' : undefined,
  );
  await openMiniApp('FinanceDataApp', { type: 'home' });
  // Lets the current month's held answer through, so that there are figures on the screen that can
  // disappear.
  await expectText('法人总额度', sendLateAnswers);
  await press('上个月');
  // The previous month's answer is still held back here, so the old figures must go at the press
  // and not when new ones arrive.
  await expect.element(page.getByText('法人总额度')).not.toBeInTheDocument();
  await press('下个月');
  await press('下个月');
  await expectText('日期不能选择未来的日子');
  await expectText('本月');
  await page.getByRole('button', { name: '返回' }).click();
  // The month is reported for each press of an arrow, and again when the user leaves. The last event
  // tells how many months were viewed.
  const monthReports = report.mock.calls.filter(([event]) => event === 'view_fds_month_dim');
  // In order: back one month gives -1, forward again gives 0, the refused step into the future
  // gives 0, and leaving repeats that 0.
  expect(monthReports.map(([, properties]) => properties?.month_diff)).toEqual([-1, 0, 0, 0]);
  // Two months were viewed, the current and the previous one. Returning to the current month does
  // not count again.
  expect(report).toHaveBeenLastCalledWith(
    'view_fds_way',
    expect.objectContaining({ type: 'home', month_count: 2 }),
  );
});

test('the downloaded bills are those of the current month', async () => {
  // February of a leap year, so the end date must be the 29th. A fixed month length would fail
  // here.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2028-02-10T12:00:00') });
  const { calls } = playHost();
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press('下载金融铺货账单明细');
  await press('下载聚合支付账单明细');
  const getShared = () => calls.filter(([ability]) => ability === 'shareToWeChat');
  await expect.poll(() => getShared().length).toBe(2);
  // Cuts off the host name and compares paths and queries, in the order in which the buttons were
  // pressed.
  expect(
    getShared().map(([, args]) => (args as { url: string }).url.replace(/^.*\.test/, '')),
  ).toEqual([
    '/cbj/v2/ze3/retailers/hebei001/bills/summary/export.xls?month=202802',
    '/api/unipay_backend/retailers/hebei001/daily_trade_summary/historical/daily_bill.xls?begin_date=2028-02-01&end_date=2028-02-29',
  ]);
});
