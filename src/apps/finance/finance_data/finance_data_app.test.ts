import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { playMoody } from '#apps/finance/testing.ts';
import { creditOf } from '#host/backend/areas/credit.ts';
import { dueOf } from '#host/backend/areas/cycle_bills.ts';
import { recordsOf as payRecordsOf } from '#host/backend/areas/pay_backs.ts';
import type { BackendRequest } from '#host/backend/index.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';
import { tenThousands } from './screens/FinanceOverviewScreen';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const at = (time: string) =>
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${dayjs().format('YYYY-MM-DD')}T${time}`) });

const transfersIn = (requests: BackendRequest[]) =>
  requests.filter(({ method }) => method === 'POST');

async function openForm(name: string) {
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await press('提交打款记录');
  await glance();
  await glance();
}

test.each<['lost' | 'refused', times: number]>([
  ['lost', 1],
  ['refused', 2],
])(
  'a transfer is taken down once, in whole fen, when the first answer is %s',
  async (mood, times) => {
    at('14:00:00');
    let posts = 0;
    const { backend, requests } = playMoody((asked) =>
      asked.startsWith('POST') && !posts++ ? mood : undefined,
    );
    const owner = creditOf(backend.db).owners[0]!;
    await openForm(owner.name);
    await page.getByPlaceholder('输入打款金额').fill('19.99');
    await press('确认提交');
    if (mood === 'refused') {
      await seen('银行系统维护中');
      await press('确认');
      await expect.element(page.getByPlaceholder('输入打款金额')).toHaveValue('19.99');
      await press('确认提交');
    }
    await seen('保存成功');
    const sent = transfersIn(requests);
    expect([posts, sent.at(-1)?.body]).toEqual([
      times,
      expect.objectContaining({ amount: 1999, person_name: owner.name }),
    ]);
    await press('我知道了');
    expect(page.getByText('打款金额：¥19.99').elements()).toHaveLength(1);
  },
);

test('a second transfer of the same amount is told apart from one that had no answer', async () => {
  at('14:00:00');
  const { backend, requests } = playHost();
  const comeRound = loseContact(backend, /^POST/);
  await openForm(creditOf(backend.db).owners[0]!.name);
  const submit = async () => {
    await page.getByPlaceholder('输入打款金额').fill('5000');
    await press('确认提交');
  };
  await submit();
  await seen(/不会重复提交/);
  await press('确认');
  comeRound();
  at('14:30:00');
  await submit();
  await seen('保存成功');
  expect(transfersIn(requests)).toHaveLength(1);
  await press('我知道了');
  // The form goes as time does.
  at('14:31:00');
  await press('提交打款记录');
  await glance();
  await glance();
  await submit();
  await seen('保存成功');
  expect(transfersIn(requests)).toHaveLength(2);
});

test.each(['5000', '5500'])(
  'the next transfer, of %s in the form that was opened again, is made only by who wants it',
  async (yuan) => {
    at('14:00:00');
    const { backend, requests } = playHost();
    const comeRound = loseContact(backend, /^POST/);
    await openForm(creditOf(backend.db).owners[0]!.name);
    await page.getByPlaceholder('输入打款金额').fill('5000');
    await press('确认提交');
    await seen(/不会重复提交/);
    await press('确认');
    await press('取消');
    comeRound();
    // The form goes as time does.
    at('14:30:00');
    await press('提交打款记录');
    await page.getByPlaceholder('输入打款金额').fill(yuan);
    await press('确认提交');
    await press('再提交一份');
    await seen('保存成功');
    expect(transfersIn(requests)).toHaveLength(2);
  },
);

test('who wants no second record isn’t told that there is one', async () => {
  at('14:00:00');
  const { backend, requests } = playHost();
  const comeRound = loseContact(backend, /^POST/);
  const submit = async () => {
    await openForm(creditOf(backend.db).owners[0]!.name);
    await page.getByPlaceholder('输入打款金额').fill('5000');
    await press('确认提交');
  };
  await submit();
  await seen(/不会重复提交/);
  await press('确认');
  closeMiniApp();
  comeRound();
  await submit();
  await press('不用了');
  await seen('没有再次提交');
  expect(transfersIn(requests)).toHaveLength(1);
});

test('a colleague’s record of the same transfer doesn’t pass for one that never arrived', async () => {
  at('14:00:00');
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  let posts = 0;
  answerWith(backend, /^POST/, async (ask) => {
    if (posts++) return ask();
    await ask();
    // It is his, and of ours nothing has arrived.
    payRecordsOf(backend.db)[0]!.operator = '王海燕';
    return lost;
  });
  await openForm(name);
  await page.getByPlaceholder('输入打款金额').fill('5000');
  await press('确认提交');
  await seen(/王海燕提交的.*打款¥5,000.00/);
  await press('不是');
  await seen(/不会重复提交/);
  await press('确认');
  at('14:03:00');
  await press('确认提交');
  await seen('保存成功');
  expect(posts).toBe(2);
});

test('a transfer for somebody of the same name doesn’t pass for one that never arrived', async () => {
  at('14:00:00');
  const { backend } = playHost();
  const [first, second] = creditOf(backend.db).owners;
  second!.name = first!.name;
  const sent: string[] = [];
  answerWith(backend, /^POST/, (ask, wanted) => {
    sent.push((wanted.body as { id_card_no: string }).id_card_no);
    return sent.length === 1 ? lost : ask();
  });
  const submit = async (index: number) => {
    await openMiniApp('FinanceDataApp', { type: 'home' });
    await press('未及时回款明细');
    await page
      .getByRole('button', { name: `${first!.name}去还款` })
      .nth(index)
      .click();
    await press('提交打款记录');
    await page.getByPlaceholder('输入打款金额').fill('5000');
    await press('确认提交');
  };
  await submit(0);
  await seen(/不会重复提交/);
  await press('确认');
  closeMiniApp();
  await submit(1);
  await seen('保存成功');
  await press('我知道了');
  closeMiniApp();
  at('14:03:00');
  await submit(0);
  await seen('保存成功');
  expect(sent).toEqual([sent[0], expect.not.stringMatching(sent[0]!), sent[0]]);
});

test('what is to be repaid is filled in to the fen', async () => {
  at('14:00:00');
  const { backend, requests } = playHost();
  const owner = creditOf(backend.db).owners[2]!;
  await openForm(owner.name);
  await press('填充需还金额');
  await press('确认提交');
  await seen('保存成功');
  expect(requests.find(({ method }) => method === 'POST')?.body).toMatchObject({
    amount: dueOf(backend.db, owner).amount,
  });
});

test('who comes back to the page reads what is left after the transfer of a colleague, and that record', async () => {
  at('14:00:00');
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await seen('最近提交记录：');
  await press('提交打款记录');
  changeAppState('background');
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const one of details) one.need_repay_amount = 1234;
  });
  payRecordsOf(backend.db)[0]!.operator = '王海燕';
  at('17:00:00');
  changeAppState('active');
  await seen(/^还款金额：￥12.34$/);
  await seen(/王海燕/);
  await press('填充需还金额');
  await expect.element(page.getByLabelText('打款金额')).toHaveValue('12.34');
});

test('whether it is the time to repay is as it is now, however long ago the page was opened', async () => {
  at('08:55:00');
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await seen(/请在9点之后再来此页面/);
  changeAppState('background');
  at('09:01:00');
  changeAppState('active');
  await seen(/^还款金额：/);
  changeAppState('background');
  at('08:00:00');
  changeAppState('active');
  await seen(/请在9点之后再来此页面/);
});

test('nobody is led to the account of somebody else where his own was not told', async () => {
  at('14:00:00');
  const { backend } = playHost();
  changeAnswers(backend, /need_repay_amount/, ({ details }) => {
    for (const one of details) one.financial_credit_account_id = null;
  });
  const { name } = creditOf(backend.db).owners[1]!;
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await seen('最近提交记录：');
  await expect.element(page.getByText('账户银行：')).not.toBeInTheDocument();
});

test.each([
  ['09:00:00', false],
  ['09:00:01', true],
  ['23:59:58', true],
  ['23:59:59', false],
])('at %s an account to repay into shows: %s', async (time, isShown) => {
  at(time);
  const { backend } = playHost();
  const { name } = creditOf(backend.db).owners[0]!;
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press(`${name}去还款`);
  await seen('最近提交记录：');
  expect(page.getByText('账户银行：').elements()).toHaveLength(isShown ? 1 : 0);
});

test('who sits on the page past midnight repays nothing in the closed hours', async () => {
  at('23:50:00');
  const { backend, requests } = playHost();
  await openForm(creditOf(backend.db).owners[0]!.name);
  await page.getByPlaceholder('输入打款金额').fill('5000');
  at('00:01:00');
  await press('确认提交');
  await seen(/请在9点之后再提交/);
  await press('知道了');
  await expect.element(page.getByPlaceholder('输入打款金额')).toHaveValue('5000');
  expect(transfersIn(requests)).toEqual([]);
  await press('取消');
  await seen('请在9点之后再来此页面查看法人需还信息');
  await expect.element(page.getByText('账户银行：')).not.toBeInTheDocument();
});

test.each([
  [1_234_500, '1.2万元'],
  [999_999, '10000.0元'],
  [undefined, '0.0元'],
])('%s fen read %s', (fen, text) => {
  const { figure, unit } = tenThousands(fen);
  expect(figure + unit).toBe(text);
});

test('figures stand under their own month; nobody gets beyond the present one', async () => {
  const count = vi.spyOn(Dudod, 'uploadDudodInfo');
  const { arrive } = playMoody((asked) => (asked.includes('month.json') ? 'late' : undefined));
  await openMiniApp('FinanceDataApp', { type: 'home' });
  await seen('法人总额度', arrive);
  await press('上个月');
  await expect.element(page.getByText('法人总额度')).not.toBeInTheDocument();
  await press('下个月');
  await press('下个月');
  await seen('日期不能选择未来的日子');
  await seen('本月');
  await page.getByRole('button', { name: '返回' }).click();
  const months = count.mock.calls.filter(([event]) => event === 'view_fds_month_dim');
  expect(months.map(([, visit]) => visit?.month_diff)).toEqual([-1, 0, 0, 0]);
  expect(count).toHaveBeenLastCalledWith(
    'view_fds_way',
    expect.objectContaining({ type: 'home', month_count: 2 }),
  );
});

test('both spreadsheets are those of this month', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2028-02-10T12:00:00') });
  const { calls } = playHost();
  await openMiniApp('FinanceDataApp');
  await press('未及时回款明细');
  await press('下载金融铺货账单明细');
  await press('下载聚合支付账单明细');
  const shared = () => calls.filter(([ability]) => ability === 'shareToWeChat');
  await expect.poll(() => shared().length).toBe(2);
  expect(
    shared().map(([, args]) => (args as { url: string }).url.replace(/^.*\.test/, '')),
  ).toEqual([
    '/cbj/v2/ze3/retailers/hebei001/bills/summary/export.xls?month=202802',
    '/api/unipay_backend/retailers/hebei001/daily_trade_summary/historical/daily_bill.xls?begin_date=2028-02-01&end_date=2028-02-29',
  ]);
});
