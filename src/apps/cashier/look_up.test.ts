/*
 * Checks in a browser, against a played host, when the cashier is asked which shop he collects for
 * and which shop holds afterwards. The tests open a mini app, change the shop at the till or in a
 * history, and come back by the back key, by opening the app again or on another day.
 * `lookUpOther` does the part in the history and returns the shop that the till showed before,
 * `asked` waits for the question and `choose` answers it. Where a payment goes through, the
 * recorded requests tell which shop was charged for.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import { glance, openMiniApp, playHost, press, seen } from '#host/testing.tsx';
import { noop } from '#shell/common/noop.ts';

const other = '禾贝古墩店';
const shop = () => page.getByRole('button', { name: /店$/ });
const question = '现在为哪家门店收款？';
/**
 * Searches only inside the dialog, because the page behind it can show the same shop name.
 */
const choose = (name: string) => page.getByRole('alertdialog').getByText(name).click();

/** At the till, where amounts are typed blind, he is asked as he collects. */
async function asked(isTill = true) {
  // Clearing first makes the amount 1 whatever an earlier call has typed. Other apps ask at once
  // on the return, so there nothing is pressed.
  if (isTill) for (const key of ['清空', '1', '扫码支付']) await press(key);
  await seen(question);
}

/** Opens a history and chooses another shop there. */
async function lookUpOther(history: string) {
  await expect.element(shop()).toBeVisible();
  // The greedy pattern runs to the last 店 and drops any text after it, so the result can be found
  // again as a button of the dialog.
  const [own] = /.*店/.exec(shop().element().textContent)!;
  await press(history);
  await expect.element(page.getByRole('heading', { name: /历史/ })).toBeVisible();
  await shop().click();
  await page.getByRole('radio', { name: other }).click();
  await expect.element(shop()).toHaveTextContent(other);
  await glance();
  return own;
}

test.each([
  ['UniPayApp', '交易历史'],
  ['CustomerRetainApp', '历史订单'],
])(
  '%s: who has looked up another shop is asked which one he collects for',
  async (key, history) => {
    playHost({ screen: { scan: async () => ({ cancelled: true, text: '' }) } });
    await openMiniApp(key);
    const own = await lookUpOther(history);
    pressBackKey();
    await asked(key === 'UniPayApp');
    // The till now stands on `other`, so the dialog offers `other` as its OK and `own` as its
    // cancel button. This round takes cancel, which sets the shop back; the next round takes OK,
    // which keeps it.
    await choose(own);
    await expect.element(shop()).toHaveTextContent(own);

    await lookUpOther(history);
    pressBackKey();
    await asked(key === 'UniPayApp');
    await choose(other);
    await expect.element(shop()).toHaveTextContent(other);
    // Nobody is asked about what he has looked at alone, nor about a choice that is made here.
    await press(history);
    await expect.element(page.getByRole('heading', { name: /历史/ })).toBeVisible();
    pressBackKey();
    await shop().click();
    await page.getByRole('radio', { name: own }).click();
    await glance();
    await expect.element(shop()).toHaveTextContent(own);
    await expect.element(page.getByText(question)).not.toBeInTheDocument();
  },
);

test('he is asked also after the till was closed meanwhile, and collects for the one that he names', async () => {
  const scan = async () => ({ cancelled: false, text: '134567890123456783' });
  const { requests } = playHost({ screen: { scan } });
  await openMiniApp('UniPayApp');
  const own = await lookUpOther('交易历史');
  // The app is closed from within the history, without a return to the till, so the question has
  // to outlast the closing.
  closeMiniApp();
  await openMiniApp('UniPayApp');
  await asked();
  await choose(own);
  await seen('收款成功');
  const charge = requests.find(({ path }) => path.endsWith('/pay.json'));
  // The typed 1 is in yuan and the charge in fen, hence 100.
  expect(charge).toMatchObject({ body: { shop_name: own, total_fee: 100 } });
});

test.each([
  ['goes on with the shop of the day', 'manager', true],
  ['asks on another day', 'boss', false],
])('another cashier app, or the next run of the program, %s', async (_, user, isSameDay) => {
  playHost({ user });
  await openMiniApp('UniPayApp');
  await shop().click();
  await page.getByRole('radio', { name: other }).click();
  await expect.element(shop()).toHaveTextContent(other);
  closeMiniApp();
  if (!isSameDay) {
    const kept = await AsyncStorage.getAllKeys();
    // The remembered values outlast the closing of the app. Only the day is replaced, so the shop
    // is still known but no longer counts as today's.
    const day = kept.find((key) => key.startsWith('collecting-day'))!;
    await AsyncStorage.setItem(day, JSON.stringify('2024-05-01'));
  }

  await openMiniApp('CustomerRetainApp');
  if (isSameDay) {
    await expect.element(shop()).toHaveTextContent(other);
    await glance();
    await expect.element(page.getByText(question)).not.toBeInTheDocument();
  } else {
    await seen(question);
    await choose(other);
  }
  await expect.element(shop()).toHaveTextContent(other);
});

test.each([
  ['was closed', closeMiniApp, () => openMiniApp('UniPayApp')],
  ['stood open', () => changeAppState('background'), async () => changeAppState('active')],
  ['stood open and nobody looked at it', noop, noop],
])(
  'he is asked on another day also where the program ran on, and the till %s',
  async (_, leave, comeBack) => {
    // In the last case neither the app nor the program reports a change, so only the comparison of
    // days in `choose` can notice the new one.
    playHost({ user: 'admin' });
    await openMiniApp('UniPayApp');
    await shop().click();
    await page.getByRole('radio', { name: other }).click();
    await expect.element(shop()).toHaveTextContent(other);
    await glance();

    // The till is left on the old day and entered again on the new one, so the clock must move
    // between the two calls.
    leave();
    // Only `Date` is faked: timers keep running, which the waiting assertions need. The clock
    // moves on by 86,400,000 ms, one day.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3600 * 1000 });
    // Registered as a hook, so that the real clock comes back even if an assertion below fails.
    onTestFinished(() => void vi.useRealTimers());
    await comeBack();
    await asked();
    // On the new day the till has gone back to the first shop, and yesterday's is offered as the
    // other one. This answer therefore has to set it again.
    await choose(other);
    await expect.element(shop()).toHaveTextContent(other);
    await glance();
    await expect.element(page.getByText(question)).not.toBeInTheDocument();
  },
);

test('who chooses the shop himself in the morning isn’t asked', async () => {
  const scan = async () => ({ cancelled: false, text: '134567890123456783' });
  const { requests } = playHost({ screen: { scan } });
  await openMiniApp('UniPayApp');
  await lookUpOther('交易历史');
  pressBackKey();
  await shop().click();
  await page.getByRole('radio', { name: '禾贝翠苑店' }).click();
  await expect.element(shop()).toHaveTextContent('禾贝翠苑店');
  for (const key of ['清空', '1', '扫码支付']) await press(key);
  // `choose` would wait for an answer to the question. Nobody answers here, so the payment can
  // only succeed if he isn't asked.
  await seen('收款成功');
  const charge = requests.find(({ path }) => path.endsWith('/pay.json'));
  expect(charge).toMatchObject({ body: { shop_name: '禾贝翠苑店' } });
});

test('a till that lay under another cashier app goes on with the shop that was chosen there', async () => {
  playHost({ user: 'manager' });
  await openMiniApp('UniPayApp');
  await expect.element(shop()).toBeVisible();
  await openMiniApp('CustomerRetainApp');
  await seen('活动商品');
  // The covered till stays mounted with a shop button of its own, and a click needs a single
  // match. The last button belongs to the app on top.
  await shop().last().click();
  await page.getByRole('radio', { name: '禾贝江南店' }).click();
  await glance();
  // On the return the lower till recalls the shop that the phone remembers, so the choice must be
  // stored by now.
  closeMiniApp();
  await expect.element(shop()).toHaveTextContent('禾贝江南店');
});

test('a history that stood open overnight leads on to today', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await press('交易历史');
  await expect.element(page.getByText('后一天')).toBeVisible();
  changeAppState('background');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3600 * 1000 });
  onTestFinished(() => void vi.useRealTimers());
  changeAppState('active');
  await press('后一天');
  // `dayjs` reads the faked clock, so this is the new day and not the one on which the test began.
  await seen(dayjs().format('YYYY-MM-DD'));
});
