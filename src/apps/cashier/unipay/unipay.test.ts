import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { PAY_QUERY_INTERVAL } from '#apps/cashier/trades/follow_trade.ts';
import { GLANCE } from '#apps/cashier/trades/TradePaymentPage.tsx';
import { tapOn, wait } from '#apps/cashier/trades/testing.ts';
import { tradesOf } from '#host/backend/areas/unipay.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  holdRequests,
  holdWaits,
  offline,
  openMiniApp,
  passHours,
  playHost,
  press,
  pressInVain,
  putAway,
  seen,
} from '#host/testing.tsx';
import { Settings } from '#settings.ts';

/** A host whose scanner reads these codes, one after the other. */
const playScanner = (...codes: string[]) => playScannerOf(undefined, ...codes);

function playScannerOf(user: string | undefined, ...codes: string[]) {
  const scan = async () => ({ cancelled: false, text: codes.shift()! });
  return playHost({ user, screen: { scan } });
}

let askAgain: () => void;
beforeEach(() => {
  askAgain = holdWaits(PAY_QUERY_INTERVAL);
});

const sent = (requests: { method: string; path: string }[], path: RegExp) =>
  requests.filter((request) => path.test(`${request.method} ${request.path}`));

test('an amount is typed, the code scanned, and the money is there', async () => {
  const { requests, backend } = playScanner('134567890123456783');
  await openMiniApp('UniPayApp');
  for (const key of ['1', '2', '.', '5']) await press(key);
  await press('扫码支付');
  await seen('收款成功');
  await seen('微信支付');
  await press('返回');
  await press('交易历史');
  await seen('￥12.50');
  // The answer to the payment got lost, and nothing was sent twice.
  expect(sent(requests, /POST .*\/pay\.json/)).toHaveLength(1);
  expect(tradesOf(backend.db)[0]).toMatchObject({ amount: 1250, result_status: 'S' });
});

test('the till goes on collecting for the shop that was chosen, also when it is opened again', async () => {
  const { requests, backend } = playScanner('134567890123456783');
  await openMiniApp('UniPayApp');
  const name = '禾贝古墩店';
  await page.getByRole('button', { name: /店$/ }).click();
  await page.getByRole('radio', { name }).click();
  await glance();
  closeMiniApp();
  changeAnswers(backend, /GET \/shops/, ({ records }) => {
    records.unshift(
      ...Array.from({ length: 40 }, (_, id) => ({ id, code: `S${id}`, name: '新店' })),
    );
  });
  await openMiniApp('UniPayApp');
  // The list opens where it stands.
  await press(name);
  await expect.element(page.getByRole('radio', { checked: true })).toBeInViewport();
  await press('取消');
  await press('8');
  await press('扫码支付');
  await seen('收款成功');
  expect(sent(requests, /POST .*\/pay\.json/)).toMatchObject([{ body: { shop_name: name } }]);
});

test('an amount that was left stands there again, and the next buyer’s isn’t typed behind it', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  for (const key of ['4', '7', '3']) await press(key);
  closeMiniApp();
  await openMiniApp('UniPayApp');
  await seen('473');
  for (const key of ['2', '1']) await press(key);
  await seen('21');
});

test.each([
  ['the next buyer’s amount isn’t typed behind one', '扫码支付', ['1', '2'], /^12$/],
  ['nor is it after a refund’s code', '智慧收银扫码退', ['1', '2'], /^12$/],
  ['the rest of an amount is typed behind one', '扫码支付', ['.', '8'], /^5\.8$/],
])('%s whose scan was given up', async (_, scan, keys, amount) => {
  playHost({ screen: { scan: async () => ({ cancelled: true, text: '' }) } });
  await openMiniApp('UniPayApp', { instalment_pay: 1 });
  for (const key of ['清空', '5', scan, ...keys]) await press(key);
  await seen(amount);
});

test('the next buyer’s amount isn’t typed behind one that the history was opened over', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '5', '交易历史']) await press(key);
  await seen('收银历史');
  await press('返回');
  await glance();
  for (const key of ['1', '2']) await press(key);
  await seen(/^12$/);
});

test('nor is it typed behind one with which the phone was put away for long', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '5']) await press(key);
  putAway(1);
  for (const key of ['1', '2']) await press(key);
  await seen(/^12$/);
});

test('who taps on and on until the shops are loaded types nothing on the keypad that comes up there', async () => {
  const { backend } = playHost();
  answerWith(backend, /GET \/shops/, () => offline, 1);
  await openMiniApp('UniPayApp');
  await seen('重新加载');
  answerWith(backend, /GET \/shops/, async (ask) => {
    await wait(0.6);
    return ask();
  });
  await tapOn('重新加载', 1.8);
  for (const key of ['1', '2']) await press(key);
  await seen(/^12$/);
});

test('a refused payment is collected with another code, for the same amount', async () => {
  const { requests, calls } = playScanner('134567890123456782', '134567890123456789');
  await openMiniApp('UniPayApp');
  await press('8');
  await press('扫码支付');
  await press('重新扫码');
  await seen('收款成功');
  const charges = sent(requests, /POST .*\/pay\.json/).map(({ body }: any) => body.total_fee);
  expect(charges).toEqual([800, 800]);
  // It is told as the payment in front of the cashier, not as an earlier one.
  expect(calls.findLast(([ability]) => ability === 'speak')?.[1]).toBe('微信收款, 8元');
});

test('a buyer whose code was charged without network for a second shows it again at once', async () => {
  const { requests, backend } = playScanner('134567890123456789', '134567890123456789');
  answerWith(backend, /POST .*\/pay\.json/, () => offline, 1);
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '9', '扫码支付']) await press(key);
  await seen('网络刚刚断开，没有收款');
  await press('重新扫码');
  await seen('￥9.00');
  expect(sent(requests, /POST .*\/pay\.json/)).toMatchObject([{ body: { total_fee: 900 } }]);
  await press('返回');
});

test('nobody goes back from a charge before it can be cancelled', async () => {
  const { backend } = playScanner('134567890123456784');
  const arrive = holdRequests(backend, /trade_no/);
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '6', '扫码支付']) await press(key);
  await seen('支付中, 请稍后');
  pressBackKey();
  await glance();
  await seen('支付中, 请稍后');
  arrive();
  // The phone's clock was wrong, and is put right.
  passHours(-12);
  await seen(/倒计时4\d秒/);
  await seen(/倒计时3\d秒/);
  await seen('取消交易');
  await press('取消交易');
  await seen('交易已取消');
});

let secondsAhead = 0;
const now = performance.now.bind(performance);
performance.now = () => now() + secondsAhead * 1000;

/** Goes back to the keypad, whose key for the scanner takes one press a second. */
function leave() {
  pressBackKey();
  secondsAhead++;
}

/** Whoever signs in anew finds no payment that an earlier test has left open. */
const cashiers = ['manager', 'staff'];

/** Types an amount and scans the code of a buyer who never confirms. */
async function leaveUnpaid(amount: string, user = cashiers.reverse()[0]) {
  const { requests } = playScannerOf(user, '134567890123456784');
  await openMiniApp('UniPayApp');
  for (const key of ['清空', ...amount, '扫码支付']) await press(key);
  await seen('等待用户确认支付');
  leave();
  return () => sent(requests, /POST .*\/trade_no\.json/);
}

test('what is still being collected is asked about before the same or a corrected amount is', async () => {
  const created = await leaveUnpaid('12.5');
  await press('扫码支付');
  await press('查看之前的');
  await seen('等待用户确认支付');
  expect(created()).toHaveLength(1);
  leave();
  for (const key of ['1', '2', '5', '扫码支付']) await press(key);
  await seen(/之前的¥12.50还在收款中/);
  const { requests } = playScanner('134567890123456789', '134567890123456789');
  await press('再收一笔');
  await seen('收款成功');
  await press('返回');
  // The next buyer isn't held up.
  for (const key of ['8', '扫码支付']) await press(key);
  await seen('￥8.00');
  const amounts = sent(requests, /trade_no/).map(({ body }: any) => body.total_fee);
  expect(amounts).toEqual([12500, 800]);
  await press('返回');
  // Who comes with the same amount may be the first one again.
  for (const key of ['1', '2', '.', '5', '扫码支付']) await press(key);
  await seen(/之前的¥12.50还在收款中/);
  await press('查看之前的');
});

test('the buyer is charged what shows, however long an earlier payment is asked about', async () => {
  await leaveUnpaid('14.5');
  const { requests } = playHost({
    answers: { 'POST /api/unipay_backend/pay/status.json': () => new Promise(() => {}) },
    screen: { scan: async () => ({ cancelled: false, text: '134567890123456789' }) },
  });
  await press('扫码支付');
  await press('再收一笔');
  await seen('正在核对...');
  await pressInVain('清空');
  await pressInVain('8');
  await expect.element(page.getByText('14.5', { exact: true })).toBeVisible();
  await seen('收款成功');
  expect(sent(requests, /trade_no/)).toMatchObject([{ body: { total_fee: 1450 } }]);
  await press('返回');
});

test('before another code is scanned after a refusal, what is still being collected is asked about again', async () => {
  await leaveUnpaid('15.5');
  const { requests } = playScanner('134567890123456782', '134567890123456789');
  await press('扫码支付');
  await press('再收一笔');
  await press('重新扫码');
  await seen(/之前的¥15.50还在收款中/);
  expect(sent(requests, /trade_no/)).toHaveLength(1);
  await press('再收一笔');
  await seen('收款成功');
  await press('返回');
});

test('who looks at an earlier payment before scanning again comes back to the keypad, not to the refusal', async () => {
  await leaveUnpaid('20.5');
  const { backend } = playScanner('134567890123456782');
  await press('扫码支付');
  await press('再收一笔');
  await press('重新扫码');
  await press('查看之前的');
  await seen('等待用户确认支付');
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 2050 },
  }));
  askAgain();
  await seen('收款成功');
  await press('返回');
  await seen('收银门店');
  await expect.element(page.getByText('收款失败')).not.toBeInTheDocument();
});

test('an earlier payment that was refused is collected again for the shop that is chosen by now', async () => {
  await leaveUnpaid('21.5', 'admin');
  const name = '禾贝古墩店';
  await page.getByRole('button', { name: /店$/ }).click();
  await page.getByRole('radio', { name }).click();
  const { backend, requests } = playScanner('134567890123456789');
  await press('扫码支付');
  await press('查看之前的');
  await seen('等待用户确认支付');
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'FAILED', sub_code: 'CLOSED' },
  }));
  askAgain();
  await press('重新扫码');
  await seen('收款成功');
  expect(sent(requests, /trade_no/)).toMatchObject([{ body: { shop_name: name } }]);
  await press('返回');
});

test('of two payments that cost the same, one question names both, and both can be looked at', async () => {
  await leaveUnpaid('16.5');
  const { backend } = playScanner('134567890123456784');
  await press('扫码支付');
  await press('再收一笔');
  await seen('等待用户确认支付');
  leave();
  await press('扫码支付');
  const one = String.raw`.*微信 订单尾号\d{4}`;
  const question = page.getByText(
    new RegExp(`^${one}\\s之前的¥16.50还在收款中.*\\s${one}\\s之前的¥16.50还在收款中`),
  );
  await expect.element(question).toBeVisible();
  const [first, second] = question.element().textContent.match(/.*订单尾号\d{4}/g)!;
  expect(first).not.toBe(second);
  // One of them is paid while the question stands there.
  answerWith(backend, /pay\/status/, (ask, { body }) =>
    first!.endsWith((body as { trade_no: string }).trade_no.slice(-4))
      ? { status: 200, body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 1650 } }
      : ask(),
  );
  await seen(
    new RegExp(`^${first}\\s.*已收款成功。\\s${second}\\s之前的¥16.50还在收款中`),
    askAgain,
  );
  await press('查看之前的');
  await page.getByText(second!, { exact: true }).click();
  await seen('等待用户确认支付');
});

test('who closes the camera and opens it again isn’t asked the same at once, but what has changed', async () => {
  await leaveUnpaid('22.5');
  const { backend, calls } = playHost({
    screen: { scan: async () => ({ cancelled: true, text: '' }) },
  });
  const collect = () => {
    secondsAhead++;
    return press('扫码支付');
  };
  const scans = () => calls.filter(([ability]) => ability === 'scan').length;
  await collect();
  await press('再收一笔');
  await expect.poll(scans).toBe(1);
  await collect();
  await expect.poll(scans).toBe(2);
  passHours(0.1);
  await collect();
  await press('再收一笔');
  await expect.poll(scans).toBe(3);
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 2250 },
  }));
  await seen(/之前的¥22.50收款成功/, askAgain);
  for (const key of '22.5') await press(key);
  await collect();
  await seen(/之前的¥22.50已收款成功/);
  expect(scans()).toBe(3);
  await press('查看之前的');
});

test('an amount that was paid after its page was left is asked about before it is collected again', async () => {
  const created = await leaveUnpaid('17.5');
  const { backend } = playScanner('134567890123456789');
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 1750 },
  }));
  askAgain();
  await seen(/之前的¥17.50收款成功/);
  for (const key of ['1', '7', '.', '5', '扫码支付']) await press(key);
  await seen(/之前的¥17.50已收款成功/);
  await press('查看之前的');
  await seen('收款成功');
  await press('返回');
  expect(created()).toHaveLength(1);
  // Who has looked at it knows: this is another buyer's.
  for (const key of ['1', '7', '.', '5', '扫码支付']) await press(key);
  await seen('收款成功');
  await press('返回');
});

test('what a colleague has given back meanwhile doesn’t read as paid: the buyer pays anew', async () => {
  const { backend } = playScannerOf('guide', '134567890123456784', '134567890123456789');
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '1', '6', '.', '5', '扫码支付']) await press(key);
  await seen('等待用户确认支付');
  leave();
  const [trade] = tradesOf(backend.db);
  trade!.result_status = 'S';
  await seen(/之前的¥16.50收款成功/, askAgain);
  Object.assign(trade!, { result_status: 'R', refund_status: 'S' });
  for (const key of ['1', '6', '.', '5', '扫码支付']) await press(key);
  await seen('￥16.50');
});

test('a wrong amount that was paid while it was corrected is asked about before the right one is collected', async () => {
  const created = await leaveUnpaid('19.5');
  const { backend, requests } = playScanner('134567890123456789', '134567890123456789');
  const answerAsBefore = answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 1950 },
  }));
  askAgain();
  await seen(/之前的¥19.50收款成功/);
  answerAsBefore();
  for (const key of ['1', '5', '.', '9', '扫码支付']) await press(key);
  await seen(/之前的¥19.50已收款成功/);
  expect(created()).toHaveLength(1);
  await press('再收一笔');
  await seen('￥15.90');
  await press('返回');
  // The next buyer isn't held up.
  for (const key of ['8', '扫码支付']) await press(key);
  await seen('￥8.00');
  await press('返回');
  expect(sent(requests, /trade_no/)).toHaveLength(2);
});

test('of two payments that only a notice has told of, both are named before the same is collected again', async () => {
  await leaveUnpaid('18.5');
  const { backend, requests } = playScanner('134567890123456784', '134567890123456789');
  await press('扫码支付');
  await press('再收一笔');
  await seen('等待用户确认支付');
  leave();
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 1850 },
  }));
  askAgain();
  await seen(/之前的¥18.50收款成功\s.*\s之前的¥18.50收款成功/);
  for (const key of ['1', '8', '.', '5', '扫码支付']) await press(key);
  await seen(/订单尾号\d{4}\s之前的¥18.50已收款成功.*\s.*订单尾号\d{4}\s之前的¥18.50已收款成功/);
  await press('查看之前的');
  await page.getByText('¥18.50已收款成功', { exact: true }).last().click();
  await seen(/^收款成功$/);
  await press('返回');
  expect(sent(requests, /trade_no/)).toHaveLength(1);
});

test('who goes back at the very moment when a payment is refused still reads it', async () => {
  const { backend } = playScanner('134567890123456784');
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '6', '扫码支付']) await press(key);
  await seen('等待用户确认支付');
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'FAILED', sub_code: 'CLOSED' },
  }));
  const endGlance = holdWaits(GLANCE);
  await seen('重新扫码', askAgain);
  pressBackKey();
  await glance();
  await expect.element(page.getByText('收款失败')).toBeVisible();
  endGlance();
  await press('返回');
  await seen('收银门店');
});

test('a payment that is refused after its page was left is told until it is read: its buyer may be about to go', async () => {
  await leaveUnpaid('22.5');
  const { backend } = playHost();
  await press('扫码支付');
  await press('再收一笔');
  answerWith(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'FAILED', sub_code: 'CLOSED' },
  }));
  askAgain();
  const news = page.getByRole('alertdialog');
  await expect.element(news).toHaveTextContent(/之前的¥22.50收款失败/);
  await press('知道了');
});

test('what is typed while the camera comes up is the next amount: the buyer is charged what was pressed for', async () => {
  const scan = Promise.withResolvers<{ cancelled: boolean; text: string }>();
  const { requests } = playHost({ screen: { scan: () => scan.promise } });
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '7', '扫码支付', '1', '2', '8']) await press(key);
  await seen(/^128$/);
  scan.resolve({ cancelled: false, text: '134567890123456789' });
  await seen('￥7.00');
  expect(sent(requests, /trade_no/)).toMatchObject([{ body: { total_fee: 700 } }]);
});

test('a camera that was left open charges no later buyer the amount of an earlier one', async () => {
  const scan = Promise.withResolvers<{ cancelled: boolean; text: string }>();
  const { requests } = playHost({ screen: { scan: () => scan.promise } });
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '7', '扫码支付']) await press(key);
  await glance();
  passHours(0.5);
  scan.resolve({ cancelled: false, text: '134567890123456789' });
  await seen(/¥7.00没有收款/);
  await press('知道了');
  await glance();
  expect(sent(requests, /trade_no/)).toEqual([]);
});

test('nor does a question that is answered the next morning', async () => {
  await leaveUnpaid('17.5');
  const { calls } = playScanner('134567890123456789');
  await press('扫码支付');
  await seen(/之前的¥17.50还在收款中/);
  passHours(13);
  await press('再收一笔');
  await seen(/¥17.50没有收款/);
  await press('知道了');
  await glance();
  expect(calls.filter(([ability]) => ability === 'scan')).toEqual([]);
});

test('a colleague on the same phone sees the open payment before he collects anything', async () => {
  await leaveUnpaid('13.5');
  closeMiniApp();
  const { requests } = playHost({ user: 'admin' });
  await openMiniApp('UniPayApp');
  await press('9');
  await press('扫码支付');
  await seen(/之前的¥13.50还在收款中/);
  await press('查看之前的');
  await press('取消交易');
  expect(sent(requests, /trade_no/)).toEqual([]);
});

test('without its signing key the till charges nothing and says why', async () => {
  const { requests } = playScanner('134567890123456789');
  Settings.cashierKey = '';
  await openMiniApp('UniPayApp');
  await press('8');
  await press('扫码支付');
  await seen('收款失败');
  await seen(/密钥/);
  expect(sent(requests, /POST/)).toEqual([]);
});

test('a camera that opens slowly opens once, however often it is asked for', async () => {
  const cameras: ((text: string) => void)[] = [];
  const scan = () =>
    new Promise<{ cancelled: boolean; text: string }>((answer) =>
      cameras.push((text) => answer({ cancelled: false, text })),
    );
  const { backend } = playHost({ screen: { scan } });
  const [one, other] = tradesOf(backend.db);
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  for (const _ of [1, 2]) await press('智慧收银扫码退');
  expect(cameras).toHaveLength(1);
  cameras[0]!(one!.financial_order_no);
  await seen(one!.financial_order_no);
  for (const _ of [1, 2]) await press('扫一扫');
  expect(cameras).toHaveLength(2);
  cameras[1]!(other!.financial_order_no);
  await seen(other!.financial_order_no);
  // One page was opened.
  pressBackKey();
  await seen('扫码支付');
});

test('a plan is chosen and paid by the code on the screen', async () => {
  const { requests } = playScanner('no such code', '6901234500000');
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await seen('分期商品码无效，请重新扫码');
  await press('重新扫码');
  await page.getByText(/花呗分6期支付/).click();
  await press('提交订单');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('取消交易');
  await seen('交易已取消');
  expect(sent(requests, /POST .*instalment/)).toMatchObject([{ body: { stage: 6, price: 1548 } }]);
});

test('a plan whose price was not told is no plan of 0 yuan', async () => {
  const { backend } = playScanner('6901234500000', '6901234500000');
  let untold = 'plan';
  changeAnswers(backend, /schemas\.json/, (schemas: any[]) => {
    if (untold === 'product') for (const one of schemas) one.instalment_product.price = null;
    else schemas.find(({ stage }) => stage === 6).instalment_schema_items[0].price = null;
  });
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await seen(/花呗分3期支付/);
  await expect.element(page.getByText(/花呗分6期支付/)).not.toBeInTheDocument();
  untold = 'product';
  await press('扫描商品码');
  await seen('没有查到商品价格，请稍后再试');
});

test('a plan whose price has changed while it stood on the screen is told before it is paid', async () => {
  const { backend, requests } = playScanner('6901234500000');
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await page.getByText(/花呗分3期支付/).click();
  changeAnswers(backend, /schemas\.json/, (schemas) => {
    for (const schema of schemas) schema.instalment_schema_items[0].price = 1200;
  });
  await press('提交订单');
  await seen(/的价格或分期刚刚有变动，请核对后再提交/);
  await press('知道了');
  expect(sent(requests, /POST .*instalment/)).toEqual([]);
  await seen(/花呗分3期支付￥1,200.00/);
  await press('提交订单');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('取消交易');
  await seen('交易已取消');
  expect(sent(requests, /POST .*instalment/)).toMatchObject([{ body: { stage: 3, price: 1200 } }]);
});

test.each([
  ['the till was closed', closeMiniApp],
  ['the phone was put away', () => changeAppState('background')],
])('what a buyer pays after %s is told until somebody has read it', async (_, leaveIt) => {
  const { backend } = playScanner('6901234500000');
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await press('提交订单');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await glance();
  leaveIt();
  let isPaid = false;
  answerWith(backend, /\/query$/, async (ask) => {
    for (let times = 0; times < 5; times++) await ask();
    isPaid = true;
    return ask();
  });
  await expect
    .poll(() => {
      askAgain();
      return isPaid;
    })
    .toBe(true);
  await glance();
  changeAppState('active');
  await seen(/12期 需补差价¥120.00 订单尾号\d{4}\s之前的分期付¥1,488.00收款成功/);
  await press('知道了');
});

test('trades of other shops, which the history lists as well, say whose they are', async () => {
  const { backend } = playHost();
  const [own, other] = backend.db.world.shops;
  answerWith(backend, /details\.json/, () => {
    const trade = { trade_status: 'TRADE_SUCCESS', price: 150000, cash: 0, stage: 3 };
    const rows = [own, other].map((shop) => ({
      ...trade,
      ...{ unipay_order_no: shop!.code, shop_name: shop!.name },
    }));
    return { status: 200, body: { items: rows, total: rows.length } };
  });
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('历史订单');
  await seen(`收款门店: ${other!.name}`);
  expect(page.getByText(/^收款门店: /).elements()).toHaveLength(1);
});

test('a code that was left is asked about before the buyer gets a second one', async () => {
  const { requests } = playScanner('6901234500000');
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await press('提交订单');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await press('提交订单');
  await seen(/还在收款中，顾客仍可付款/);
  await press('查看之前的');
  await seen('请顾客用支付宝扫描二维码付款');
  expect(sent(requests, /POST .*instalment/)).toHaveLength(1);
});

test('who may have paid for the same is asked about, though it costs something else by now', async () => {
  const [own, other] = playHost().backend.db.world.goods.filter(
    ({ category }) => category === '奶粉',
  );
  const { backend, requests } = playScannerOf(
    cashiers.reverse()[0],
    ...[own, other, own].map((one) => one!.barcode),
  );
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await press('提交订单');
  await seen(new RegExp(`^${own!.name} × 6 分12期 需补差价¥120.00$`));
  await press('返回');
  await press('扫描商品码');
  await press('提交订单');
  await press('再收一笔');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  changeAnswers(backend, /schemas\.json/, (schemas) => {
    for (const schema of schemas) schema.instalment_schema_items[0].price += 100;
  });
  await press('扫描商品码');
  await press('提交订单');
  await seen(new RegExp(`${own!.name}.*\\s.*还在收款中.*\\s.*${other!.name}.*\\s.*还在收款中`));
  await press('查看之前的');
  await page.getByText(new RegExp(`^.*${own!.name} × 6 分12期 .*订单尾号`)).click();
  await seen(new RegExp(`${own!.name} × 6 分12期 需补差价¥120.00 订单尾号`));
  expect(sent(requests, /POST .*instalment/)).toHaveLength(2);
});
