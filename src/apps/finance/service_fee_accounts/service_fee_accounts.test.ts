import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { playMoody } from '#apps/finance/testing.ts';
import type { Area } from '#host/backend/area.ts';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  glance,
  loseContact,
  offline,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import {
  bill,
  detail,
  findOverdraft,
  home,
  overview,
  rememberPaid,
  serviceFeesPart,
} from './store/service_fees';

afterEach(() => vi.useRealTimers());

const ACCOUNTS = '/api/finance_account/api/corvan/service_fee_accounts';

test('what is overdrawn is paid, and then the account is even', async () => {
  const { requests } = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('RetailerServiceFeeAccounts');
  await seen(/^-￥/);
  const overdraft = page.getByText(/^-￥/).element().textContent!.replace(/[-￥]/g, '');
  await press('充值');
  await press('微信支付');
  await press('已支付');
  await seen('￥0.00');
  const [created, paid] = requests.filter(({ method }) => method === 'POST');
  expect(created?.body).toEqual({ amount: Math.round(Number(overdraft) * 100) });
  expect(paid?.body).toMatchObject({
    amount: overdraft,
    source: 'velora',
    account_code: 'hebei001',
    account_type: 'retailer',
  });
});

test('an overdraft that was paid is not paid again while the account has not booked it', async () => {
  const account = { id: 7, balance: 0, available_amount: -12_345 };
  const lines: object[] = [];
  const { requests } = playHost({
    screen: { pay: async () => 'paid' } as object,
    answers: {
      [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account,
      [`GET ${ACCOUNTS}/paginate/details`]: () => ({ records: lines, total: lines.length }),
    },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('充值');
  await press('微信支付');
  await press('出现问题？');
  await seen('如何线下充值？');
  await page.getByRole('button', { name: '返回' }).last().click();
  // A guarantee is paid in meanwhile, and locked.
  lines.push({ amount: 800_000, created_at: dayjs().format() });
  await press('充值');
  await seen(/已支付的¥123.45正在入账/);
  await press('取消');
  account.available_amount = -500;
  await press('充值');
  await press('再充值');
  await expect.element(page.getByRole('textbox', { name: '充值金额' })).toHaveValue('');
  expect(requests.filter(({ path }) => path.endsWith('/recharge/pay'))).toHaveLength(1);

  // It is booked, and fees have gone off since: the balance alone doesn't tell.
  lines.push({ amount: 12_345, created_at: dayjs().format('YYYY-MM-DD HH:mm:ss') });
  closeMiniApp();
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('充值');
  await expect.element(page.getByRole('textbox', { name: '充值金额' })).toHaveValue('5');
});

test('an overdraft that a colleague has paid meanwhile is paid again only by who wants it', async () => {
  const account = { id: 7, balance: 0, available_amount: -12_345 };
  const { requests } = playHost({
    answers: { [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('充值');
  await glance();
  await glance();
  account.available_amount = 0;
  await press('微信支付');
  await seen('欠费刚刚由¥123.45变为¥0.00，是否仍要充值？');
  await press('取消');
  await glance();
  const payments = () => requests.filter(({ path }) => path.endsWith('/recharge/pay'));
  expect(payments()).toEqual([]);
  await press('微信支付');
  await press('仍要充值');
  await expect.poll(() => payments().length).toBe(1);
});

/** Pays an overdraft; the program ends before anybody hears of that. */
async function payUnheard() {
  const account = { id: 7, balance: 0, available_amount: -12_345 };
  const lines: object[] = [];
  const { requests } = playHost({
    answers: {
      [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account,
      [`GET ${ACCOUNTS}/paginate/details`]: () => ({ records: lines, total: lines.length }),
      'GET /api/finance_account/api/recharge/pay/query/:orderNo': () => ({
        state: 3,
        amount: 12_345,
        channel: 'wxpay',
      }),
    },
  });
  const pay = async () => {
    await press('充值');
    await press('微信支付');
  };
  await openMiniApp('RetailerServiceFeeAccounts');
  await pay();
  await expect.poll(async () => (await AsyncStorage.getAllKeys()).join()).toContain('started-pay');
  closeMiniApp();
  return { account, lines, requests, pay };
}

test('an overdraft that was paid while the program ended is not offered again', async () => {
  const { account, pay } = await payUnheard();
  await openMiniApp('RetailerServiceFeeAccounts');
  await pay();
  await seen(/之前的¥123.45已支付成功/);
  await press('确定');
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('已支付');
  await press('充值');
  await seen(/已支付的¥123.45正在入账/);
  await press('取消');

  // Once it was seen booked, a new debt is one.
  account.available_amount = 100;
  closeMiniApp();
  await openMiniApp('RetailerServiceFeeAccounts');
  await seen('￥1.00');
  account.available_amount = -500;
  await press('充值');
  await expect.element(page.getByRole('textbox', { name: '充值金额' })).toHaveValue('5');
});

test('an overdraft whose payment was first heard of while other things were paid is not paid again', async () => {
  const { requests, pay } = await payUnheard();
  await openMiniApp('NoteRechargeApp');
  await press(/^5000条/);
  await press('微信支付');
  await seen(/之前的¥123.45已支付成功/);
  await press('确定');
  closeMiniApp();

  await openMiniApp('RetailerServiceFeeAccounts');
  await pay();
  await seen(/之前的¥123.45已支付成功/);
  await press('确定');
  await press('微信支付');
  await seen('欠费刚刚由¥123.45变为¥0.00，是否仍要充值？');
  await press('取消');
  expect(requests.filter(({ path }) => path.endsWith('/recharge/pay'))).toHaveLength(1);
});

test('a payment of which nothing was heard is not on its way once the account has booked it', async () => {
  const { lines, pay } = await payUnheard();
  // It was booked, and the account owes again.
  lines.push({ amount: 12_345, created_at: dayjs().format('YYYY-MM-DD HH:mm:ss') });
  await openMiniApp('RetailerServiceFeeAccounts');
  await pay();
  await seen(/之前的¥123.45已支付成功/);
  await press('确定');
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('已支付');
  await press('充值');
  await expect.element(page.getByRole('textbox', { name: '充值金额' })).toHaveValue('123.45');
});

/** An account with 1000 yuan, and what is asked of it. */
function fullAccount() {
  const asked: number[] = [];
  const answers: Area = {
    [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => ({
      id: 7,
      balance: 100_000,
      available_amount: 100_000,
      withdrawing_amount: asked.reduce((total, amount) => total + amount, 0),
    }),
    [`POST ${ACCOUNTS}/withdraw/:id/initiate.json`]: ({ body }) => {
      if (body.amount > 100_000) refuse(422, '可用余额不足');
      asked.push(body.amount);
      return {};
    },
  };
  return { asked, answers };
}

async function openForm() {
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('提现');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('1000');
  await glance();
  await glance();
}

async function send() {
  await press('确定');
  await press('确定提现');
}

async function sendUnheard() {
  await send();
  await seen(/不会重复提交/);
  await press('确认');
}

test('a payment that the back-end has booked just before midnight is not on its way after it', async () => {
  const midnight = dayjs().startOf('day');
  const line = { amount: 500, created_at: midnight.subtract(5, 'second').toISOString() };
  playHost({
    answers: {
      [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => ({
        id: 7,
        balance: 0,
        available_amount: -9,
      }),
      [`GET ${ACCOUNTS}/paginate/details`]: ({ query }) => ({
        records: query.begin_date! < midnight.format('YYYY-MM-DD') ? [line] : [],
        total: 1,
      }),
    },
  });
  const owner = { code: 'hebei001', role: 'retailer' } as const;
  await rememberPaid(owner, 500, -9, midnight.add(5, 'second').valueOf());
  expect(await findOverdraft(owner)).toMatchObject({ onItsWay: 0, overdraft: 9 });
});

test('a withdrawal whose answer is lost is not asked for twice', async () => {
  const { asked, answers } = fullAccount();
  let posts = 0;
  playMoody((wanted) => (wanted.startsWith('POST') && !posts++ ? 'lost' : undefined), { answers });
  await openForm();
  await page.getByPlaceholder('请输入提现金额').fill('19.99');
  await send();
  // A colleague may have asked for it: the account tells nothing but a sum.
  await seen(/提现¥19.99（提现中的金额由¥0.00变为¥19.99）\s*这是之前提交的吗/);
  await press('是');
  // The form is gone.
  await expect.element(page.getByPlaceholder('请输入提现金额')).not.toBeInTheDocument();
  expect(asked).toEqual([1999]);
  await seen('（提现中￥19.99）');
});

test('a withdrawal never passes for an earlier one of which nothing was heard', async () => {
  const { asked, answers } = fullAccount();
  const regainContact = loseContact(playHost({ answers }).backend, /^POST/);
  const amount = page.getByPlaceholder('请输入提现金额');
  await openForm();
  await amount.fill('100');
  await sendUnheard();
  regainContact();
  asked.push(0);
  await amount.fill('200');
  await send();
  await seen(/提现¥100.00（提现中的金额由¥0.00变为¥100.00）\s*这是之前提交的吗/);
  await press('是');
  await seen(
    /提现¥100.00（提现中的金额由¥0.00变为¥100.00）\s*这次要提交的是：\s*提现¥200.00\s*还要再提交一份吗/,
  );
  expect(asked).toEqual([10_000, 0]);
  await press('再提交一份');
  await expect.poll(() => asked).toEqual([10_000, 0, 20_000]);
});

test('who wants no second withdrawal isn’t told that he has asked for one', async () => {
  const { asked, answers } = fullAccount();
  const regainContact = loseContact(playHost({ answers }).backend, /^POST/);
  await openForm();
  await sendUnheard();
  await press('取消');
  regainContact();
  await press('提现');
  await send();
  await press('是');
  await press('不用了');
  await seen('没有再次提交');
  expect(asked).toHaveLength(1);
});

test('another form doesn’t claim that a colleague’s withdrawals are the one that got lost', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { asked, answers } = fullAccount();
  const regainContact = loseContact(playHost({ answers }).backend, /^POST/);
  const amount = page.getByPlaceholder('请输入提现金额');
  await openForm();
  await amount.fill('100');
  await sendUnheard();
  await press('取消');
  // It has never arrived, and a colleague has withdrawn as much.
  asked.splice(0, 1, 4000, 6000);
  regainContact();
  vi.setSystemTime(Date.now() + 3 * 60 * 1000);
  await press('提现');
  await amount.fill('100');
  await send();
  await seen(/由¥0.00变为¥100.00）\s*这是之前提交的吗/);
  await press('不是');
  await seen('提现申请成功');
  expect(asked).toEqual([4000, 6000, 10_000]);
});

test.each([
  [
    'its sum is not available any more',
    90_000,
    /提现¥100.00（可用余额由¥1,000.00变为¥900.00）\s*这是之前提交的吗/,
    '是',
    1,
  ],
  [
    'money came in as well, and he says so',
    95_000,
    /（可用余额由¥1,000.00变为¥950.00）\s*请核对对账单。那笔申请成功了吗/,
    '已成功',
    1,
  ],
  ['nobody has seen it', 110_000, /那笔申请成功了吗/, '没有成功', 2],
])(
  'a withdrawal that is paid out before it is looked for is not asked for again unasked: %s',
  async (_, available_amount, question, answer, posts) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const account = { id: 7, balance: 100_000, available_amount: 100_000, withdrawing_amount: 0 };
    const { backend, requests } = playHost({
      answers: {
        ...fullAccount().answers,
        [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account,
      },
    });
    const regainContact = loseContact(backend, /^POST/);
    await openForm();
    await page.getByPlaceholder('请输入提现金额').fill('100');
    await sendUnheard();
    account.available_amount = available_amount;
    regainContact();
    vi.setSystemTime(Date.now() + 24 * 3600 * 1000);
    await send();
    await seen(question);
    await press(answer);
    await seen('提现申请成功');
    expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(posts);
  },
);

test.each([
  ['money came and went', 95_000, 0],
  ['a colleague has withdrawn more', 80_000, 20_000],
])(
  'nobody is asked what became of a withdrawal that got no connection, though %s',
  async (_, available_amount, withdrawing_amount) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const account = { id: 7, balance: 100_000, available_amount: 100_000, withdrawing_amount: 0 };
    const { asked, answers } = fullAccount();
    const { backend } = playHost({
      answers: { ...answers, [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account },
    });
    answerWith(backend, /^POST/, () => offline, 1);
    await openForm();
    await page.getByPlaceholder('请输入提现金额').fill('100');
    await sendUnheard();
    Object.assign(account, { available_amount, withdrawing_amount });
    vi.setSystemTime(Date.now() + 3 * 60 * 1000);
    await send();
    await seen('提现申请成功');
    expect(asked).toEqual([10_000]);
  },
);

test('a withdrawal that an earlier version has left open with a colleague is asked about', async () => {
  const request = { code: 'hebei001', id: 7, amount: 10_000 };
  await AsyncStorage.setItem(
    'service-fee-withdrawal/["velora","hebei001",1]/[7]',
    JSON.stringify({ request, before: 0, at: Date.now() - 3600 * 1000 }),
  );
  const { asked, answers } = fullAccount();
  playHost({ answers });
  await openForm();
  await send();
  await seen(/提现¥100.00.*\s*请核对对账单。那笔申请成功了吗/);
  expect(asked).toEqual([]);
  await press('没有成功');
  await expect.poll(() => asked).toEqual([100_000]);
});

test.each<[field: string, text: string, told: string]>([
  ['请输入账户名', '', '请输入收款账户名'],
  ['请输入账户名', '小店铺子', '收款账户要求为对公账户'],
  ['请输入账号', '', '请输入收款账号'],
  ['请输入开户行', '', '请输入开户行'],
  ['请输入提现金额', '0', '请输入提现金额'],
])('a withdrawal with %s "%s" is not sent', async (field, text, told) => {
  const { asked, answers } = fullAccount();
  playHost({ answers });
  await openForm();
  await page.getByPlaceholder(field).fill(text);
  await press('确定');
  await seen(told);
  expect(asked).toEqual([]);
});

test('a card that was typed outlives a cancelled form, and the last question names it', async () => {
  playHost({ answers: fullAccount().answers });
  await openForm();
  await page.getByPlaceholder('请输入账户名').fill('石家庄贝乐母婴用品有限公司');
  await page.getByPlaceholder('请输入账号').fill('3328580300003967419');
  await press('取消');
  await expect.element(page.getByPlaceholder('请输入账户名')).not.toBeInTheDocument();
  await press('提现');
  await expect
    .element(page.getByPlaceholder('请输入账户名'))
    .toHaveValue('石家庄贝乐母婴用品有限公司');
  await press('确定');
  await seen(/确定提现吗？\s*收款账户：石家庄贝乐母婴用品有限公司，账号尾号7419/);
});

test('a company’s account arrives whole: its long names, and a number that was copied in groups', async () => {
  const { requests } = playHost({ answers: fullAccount().answers });
  await openForm();
  const bank_card = {
    account_name: '石家庄贝乐母婴用品有限公司',
    bank_branch_name: '澄川银行股份有限公司石家庄建华支行',
    account_no: '3328580300003967419',
  };
  const type = async (field: string, text: string) => {
    await userEvent.clear(page.getByPlaceholder(field));
    await userEvent.type(page.getByPlaceholder(field), text);
  };
  await type('请输入账户名', bank_card.account_name);
  await type('请输入开户行', bank_card.bank_branch_name);
  await page.getByPlaceholder('请输入账号').fill('3328 5803 0000 3967 419 ');
  await send();
  await expect
    .poll(() => requests.find(({ method }) => method === 'POST')?.body)
    .toMatchObject({ properties: { bank_card } });
});

test('the form for a withdrawal opens for nobody who has gone on meanwhile', async () => {
  const answer = Promise.withResolvers<object[]>();
  const { answers } = fullAccount();
  const { requests } = playHost({
    answers: {
      ...answers,
      [`GET ${ACCOUNTS}/:id/find_default_settlement_card`]: () => answer.promise as any,
    },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('提现');
  await expect.poll(() => requests.at(-1)?.path).toMatch(/settlement_card/);
  await press('常见问题');
  await glance();
  answer.resolve([]);
  await press('返回');
  await glance();
  await expect.element(page.getByPlaceholder('请输入提现金额')).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: '提现' })).toBeVisible();
});

test('nobody can withdraw more than there is', async () => {
  playHost({ answers: fullAccount().answers });
  await openForm();
  await page.getByPlaceholder('请输入提现金额').fill('1000.01');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('1000');
});

test('after a refusal the form offers what a colleague has left, and keeps what was typed', async () => {
  const account = { id: 7, balance: 100_000, available_amount: 100_000 };
  playHost({
    answers: {
      [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account,
      [`POST ${ACCOUNTS}/withdraw/:id/initiate.json`]: () => {
        account.available_amount = 60_000;
        refuse(422, '可用余额不足');
      },
    },
  });
  await openForm();
  await page.getByPlaceholder('请输入提现金额').fill('700');
  await send();
  await seen('可用余额不足');
  await press('确认');
  await seen('当前可提现余额为600.00元');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('700');
  await press('确定');
  await seen('余额不足');
  await press('取消');
  await seen('￥600.00');
  await press('提现');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('600');
});

test('who withdraws hears first of what a colleague has withdrawn since the form was opened', async () => {
  const account = { id: 7, balance: 100_000, available_amount: 100_000 };
  const { requests } = playHost({
    answers: { ...fullAccount().answers, [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => account },
  });
  const sent = () => requests.filter(({ method }) => method === 'POST');
  const amount = page.getByPlaceholder('请输入提现金额');
  await openForm();
  account.available_amount = 60_000;
  await press('确定');
  await seen(/可提现余额刚刚由¥1,000.00变为¥600.00。\s*余额不足，请修改提现金额/);
  await press('确认');
  // The account behind the form shows it too, and what was told once is known.
  await seen('￥600.00');
  await amount.fill('100');
  await press('确定');
  await seen(/^提现¥100.00后，可提现余额还剩¥500.00/);
  // And of what he withdraws while the question stands.
  account.available_amount = 50_000;
  await press('确定提现');
  await seen(/由¥600.00变为¥500.00。\s*提现¥100.00后，可提现余额还剩¥400.00/);
  expect(sent()).toEqual([]);
  await press('确定提现');
  await seen('提现申请成功');
  expect(sent()).toMatchObject([{ body: { amount: 10_000 } }]);
});

test('a withdrawal asks for the balance once before the question, and once just before it is sent', async () => {
  const { requests } = playHost({ answers: fullAccount().answers });
  await openForm();
  const opened = requests.length;
  await send();
  await seen('提现申请成功');
  const asked = requests.slice(opened).map(({ method }) => method);
  expect(asked.slice(0, 3)).toEqual(['GET', 'GET', 'POST']);
});

test('an account that failed to load can be asked for again, and offers nothing before', async () => {
  let isFirst = true;
  playMoody((asked) => {
    if (!asked.endsWith('/balance') || !isFirst) return undefined;
    isFirst = false;
    return 'refused';
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await seen(/银行系统维护中/);
  expect(page.getByRole('button', { name: '提现' }).elements()).toHaveLength(0);
  await press('重新加载');
  await seen('循环支用');
});

test('in his own host app a distributor sees his account, with what it is for', async () => {
  const { requests } = playHost({
    hostApp: 'corvan',
    answers: {
      [`GET ${ACCOUNTS}/:code/partner/balance`]: () => ({
        ...{ id: 7, balance: 0, available_amount: -12_345 },
      }),
      [`POST ${ACCOUNTS.replace('accounts', 'transfer_records')}/:code/online`]: () => ({}),
    },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await seen(/直收模式/);
  await press('充值');
  await press('微信支付');
  await expect
    .poll(() => requests.findLast(({ method }) => method === 'POST')?.body)
    .toMatchObject({ source: 'corvan', account_type: 'partner' });
});

test('a distributor’s account is asked for as such', async () => {
  const store = createMiniAppStore({ parts: [serviceFeesPart] });
  const { requests } = playHost();
  const owner = { code: 'P1', role: 'partner' } as const;
  const period = { operate_type: 'paid', begin_date: '2026-12-01', end_date: '2026-12-24' };
  store.dispatch(home.load(owner));
  store.dispatch(bill.load(owner));
  store.dispatch(detail.load({ ...owner, ...period }));
  store.dispatch(overview.load({ ...owner, date: '2026-12' }));
  await expect.poll(() => requests.length).toBe(4);
  const asked = requests.map(({ path }) => path.replace(/.*service_fee_/, ''));
  expect(asked[0]).toBe('accounts/P1/partner/balance');
  expect(asked[1]).toMatch(/^bills\/list\?.*type=partner/);
  expect(asked[2]).toMatch(/^accounts\/paginate\/details\?.*type=partner/);
  expect(asked[3]).toBe('accounts/P1/partner/balance_of_month?date=2026-12');
});
