/*
 * Plays the ordering mini app in a browser against a simulated host and back-end, and checks both
 * what is shown and which requests got through. A test calls `playHost`, opens the mini app and
 * then presses buttons as a shop or, with the host app `corvan`, as a distributor. Colleagues are
 * played by changing the tables directly or by sending requests past the screen. Lost, late and
 * refused answers come from wrapping `backend.request`, which must happen after `playHost` and
 * affects only later requests. Tables keep amounts in fen, while the screens show yuan.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Refusal } from '#host/backend/area.ts';
import { creditOf } from '#host/backend/areas/credit.ts';
import type { EosOrder } from '#host/backend/areas/ordering.ts';
import type { BackendAnswer } from '#host/backend/index.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import { glance, openMiniApp, playHost, press, seen } from '#host/testing.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { Toast } from '#shell/services/toast.ts';
import { LONGEST_WORK } from '#store/once.ts';
import type { Consignee } from './records';

// Orders that got no answer are kept in this storage, under keys that start with `eos-order/`. One
// left behind by another test could raise questions about an order that the next test never sent.
beforeEach(() => AsyncStorage.clear());
afterEach(() => vi.restoreAllMocks());

const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
const button = (name: string | RegExp) => page.getByRole('button', { name });

type Played = ReturnType<typeof playHost>;

/** Stands before the back-end: what it gives for a request is the answer. */
function answerWith(
  { backend }: Played,
  pattern: RegExp,
  answer: (ask: () => Promise<BackendAnswer>) => Promise<BackendAnswer> | BackendAnswer,
) {
  // The request function in place at this moment is kept, so wrappers can be nested, and a later
  // one gets the answer of an earlier one through `ask`. Undoing puts this very function back, so
  // nested wrappers have to be undone in reverse order.
  const { request } = backend;
  // The pattern sees the method and the path, such as `PUT /velora/…`. An answer that calls `ask`
  // lets the back-end do its work even if the result is then thrown away; one that doesn't call it
  // plays a request that never arrived.
  backend.request = async (wanted) =>
    pattern.test(`${wanted.method} ${wanted.path}`)
      ? answer(() => request(wanted))
      : request(wanted);
  return () => {
    backend.request = request;
  };
}

/** A colleague's request gets through in the place of the first one, which never arrives. */
function letColleagueDo({ backend }: Played, pattern: RegExp, instead: object) {
  const { request } = backend;
  // Only the first match is replaced. Later ones go through unchanged, so that a second try or a
  // look-up gets a true answer.
  let isFirst = true;
  backend.request = async (wanted) => {
    if (!isFirst || !pattern.test(`${wanted.method} ${wanted.path}`)) return request(wanted);
    isFirst = false;
    // The colleague's request takes over the body of the first one, except for the fields in
    // `instead`. It is awaited, so its effect is in the tables before the screen hears of the
    // timeout.
    await request({ ...wanted, body: { ...(wanted.body as object), ...instead } });
    return { status: 0, body: 'timeout' };
  };
}

/** What is asked for again now and then waits until the test lets the time pass. */
function holdIntervals() {
  // Only intervals are faked; timeouts and the clock run on, so the waiting steps of a test still
  // work. It has to be called before the mini app opens, since an interval that has already
  // started would stay real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
}

/**
 * This lists what reached the back-end, including a colleague's requests. One that a wrapper
 * answers without `ask` isn't among them.
 */
const sentTo = ({ requests }: Played, pattern: RegExp) =>
  requests.filter(({ method, path }) => pattern.test(`${method} ${path}`)).map(({ body }) => body);

/** A cart of one distributor with so many lines. */
function cartOf(count: number) {
  // A hundred selected lines at 1000 fen make 100,000 fen, the ¥1,000.00 that the first test
  // expects.
  const lines = Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    product_id: index,
    product_code: `P${index}`,
    stock_id: index,
    product_name: `商品${index + 1}号`,
    sale_price: 1000,
    quantity: 1,
    deal_amount: 1000,
    selected: true,
    stock: 99,
  }));
  return [{ partner_code: 'TP701', partner_name: '安朵商贸', selected: true, items: lines }];
}

/**
 * It returns only when the lines are drawn, so a caller can press their buttons at once.
 */
async function openCart(played: Played) {
  await openMiniApp('OrderPlatformApp');
  await tab('购物车');
  await expect.element(button('增加').first()).toBeVisible();
  return played;
}

test('a cart of a hundred lines answers at once to quick taps, and agrees with the back-end afterwards', async () => {
  const shops = cartOf(100);
  const line = shops[0]!.items[0]!;
  // The empty function is a placeholder: a promise runs its callback at once, so `answer` is the
  // real one before anything can call it.
  let answer = () => {};
  const answered = new Promise<void>((done) => {
    answer = done;
  });
  const played = playHost({
    answers: {
      'GET /velora/:org/eos/cart': () => ({ items: shops }),
      // No change is answered before the test calls `answer`, so the taps fall into the time in
      // which the first request is still open.
      async 'PUT /velora/:org/eos/cart/items/:id/quantity'({ body }) {
        await answered;
        line.quantity = body.quantity;
        // A price that the screen can't know.
        line.deal_amount = body.quantity * 900;
        return {};
      },
    },
  });
  await openCart(played);
  await seen('¥1,000.00');
  // The element is looked up once and clicked directly, so the eight taps follow each other with
  // no waiting in between.
  const plus = button('增加').first().element() as HTMLElement;
  for (let tap = 0; tap < 8; tap++) plus.click();
  // The screen reckons by itself here: 99 lines at 1000 fen and 9 pieces at 1000 make 108,000 fen.
  await seen('¥1,080.00');
  answer();
  // The first goes out at once, and of those that follow only the last.
  await expect.poll(() => sentTo(played, /quantity$/)).toEqual([{ quantity: 2 }, { quantity: 9 }]);
  // The back-end's price of 900 replaces the guess: 9 × 900 + 99,000 = 107,100 fen.
  await seen('¥1,071.00');
  await expect.element(button('数量9')).toBeVisible();
});

test('a quantity that is refused is told and taken back, and the others stay', async () => {
  const played = playHost();
  const refusal = { status: 422, body: { status: 422, message: '库存不足' } };
  // Only the first line's path matches, so a press on another line is answered normally.
  answerWith(played, /items\/100\/quantity/, () => refusal);
  // It shows for two seconds, which a busy machine may miss.
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  await button('增加').first().click();
  await button('增加').nth(2).click();
  await expect.poll(() => tell.mock.calls).toEqual([['库存不足']]);
  await expect.element(button('数量5')).toBeVisible();
  // One press takes the first line from 12 to 18, so an 18 on the screen would be the refused
  // quantity.
  await expect.element(button('数量18')).not.toBeInTheDocument();
});

test('a quantity that a colleague has changed meanwhile stays, and is told', async () => {
  const played = playHost();
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  // The request goes past the screen, which still shows 12. The first press would therefore send
  // 18 and undo the colleague's 60.
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  await button('增加').first().click();
  await expect.poll(() => tell.mock.calls).toEqual([[expect.stringContaining('他人改为60')]]);
  await expect.element(button('数量60')).toBeVisible();
  // The second press starts from the 60 that is now shown and adds a pack of 6.
  await button('增加').first().click();
  await expect.element(button('数量66')).toBeVisible();
  // The colleague's, and the second press.
  await expect
    .poll(() => sentTo(played, /quantity$/))
    .toEqual([{ quantity: 60 }, { quantity: 66 }]);
});

async function openCheckout(played: Played) {
  await openCart(played);
  await press('正常结算');
  await seen('禾信金支付');
}
/**
 * A button carries its ticked state in its accessible name. The title goes into the pattern
 * unescaped, so it must not contain signs with a meaning there.
 */
const isTicked = (title: string) =>
  expect.element(button(new RegExp(`^${title}.*已选中`))).toBeVisible();

test('lines of which a colleague has just ordered more stay in the cart, and are told', async () => {
  const played = playHost();
  await openCart(played);
  await press('编辑');
  await press('删除');
  await seen('确认要删除这3种商品吗?');
  // The change falls between the question and its confirmation, so the buyer has agreed to remove
  // a quantity that is no longer true.
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  await press('确认');
  await seen(/数量刚刚被他人改为60，没有删除/);
  await press('确认');
  // The removal is dropped as a whole: the lines that nobody touched aren't removed either.
  expect(sentTo(played, /cart.remove$/)).toEqual([]);
  await expect.element(button('数量60')).toBeVisible();
  // Now the question is asked with the 60 in sight, so the same two presses go through.
  await press('删除');
  await press('确认');
  await expect.element(button('数量60')).not.toBeInTheDocument();
});

/** Opens the list of addresses and comes back: the checkout is then asked for anew. */
async function comeBack(played: Played) {
  // The requests are counted before leaving, because the checkout has already asked once when it
  // opened. Waiting for a higher count makes sure that the caller sees the new answer and not the
  // former one.
  const count = () => sentTo(played, /pre_generate/).length;
  const before = count();
  await button(/文新路/).click();
  await glance();
  await button('返回').last().click();
  await expect.poll(count).toBeGreaterThan(before);
  await glance();
}

test('a typed quantity does not undo what a colleague has changed while the keypad stood open', async () => {
  holdIntervals();
  const played = playHost();
  const tell = vi.spyOn(Toast, 'fail');
  await openCheckout(played);
  // The keypad opens on 12, and what is typed in it rests on that number.
  await button('数量12').first().click();
  await glance();
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  // The checkout is asked for anew.
  vi.advanceTimersByTime(30_000);
  // The new quantity has to be on the screen before the keypad is used, otherwise the test would
  // only repeat the case of an outdated cart.
  await expect.element(page.getByText('60', { exact: true })).toBeVisible();
  await press('加1箱');
  await press('完成');
  await expect.poll(() => tell.mock.calls).toEqual([[expect.stringContaining('他人改为60')]]);
  await expect.element(button('数量60')).toBeVisible();
  // The one request is the colleague's: the typed quantity isn't sent at all.
  expect(sentTo(played, /quantity$/)).toEqual([{ quantity: 60 }]);
});

test('what the buyer has chosen outlives a reload; who can no longer borrow has no successor', async () => {
  const played = playHost();
  await openCheckout(played);
  await isTicked('何丽娟');
  await button(/^线下支付/).click();
  // Coming back loads the checkout again, and the choice of the buyer must win over the default
  // that was ticked at first.
  await comeBack(played);
  await isTicked('线下支付');

  await button(/^陈国栋/).click();
  const { world } = played.backend.db;
  const borrower = world.staff.find(({ name }) => name === '陈国栋')!;
  // The real answer is changed on its way: one fen of credit can't cover the order, so the chosen
  // borrower drops out.
  answerWith(played, /credit_quota/, async (ask) => {
    const answer = await ask();
    const [{ credit_accounts }] = answer.body as any;
    Object.assign(
      credit_accounts.find(({ id }: any) => id === borrower.id),
      { available_amount: 1 },
    );
    return answer;
  });
  await comeBack(played);
  // No other way of paying may be ticked in its place, since the buyer would then pay in a way
  // that he hasn't chosen.
  await expect.element(button(/已选中/)).not.toBeInTheDocument();
  await press('提交订单');
  await seen('所选支付方式不可用，请重新选择');
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
});

test('an order whose answers are lost is made once, and found at the next press', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const lost = { status: 0, body: 'timeout' };
  // The order does reach the back-end, since `ask` comes first. From then on its own answer and
  // the lists in which it could be found are lost, while lists asked for earlier still work.
  const works = answerWith(played, /POST .*eos\/orders$|GET .*eos\/orders\?/, async (ask) => {
    const answer = await ask();
    return sentTo(played, /POST .*eos\/orders$/).length ? lost : answer;
  });
  // Two direct clicks follow each other before the screen can disable the button. The single
  // request at the end shows that the second one is ignored.
  const submit = button('提交订单').element() as HTMLElement;
  submit.click();
  submit.click();
  await seen(/没有收到结果/);
  works();
  await press('确认');
  // Another way of paying is chosen before the next try. The former order must be found all the
  // same, so only the offline one exists at the end.
  await button(/^手机微信/).click();
  await press('提交订单');
  await seen(/此前已下单成功，请核对/);
  await press('知道了');
  await seen('待审核');
  expect(sentTo(played, /POST .*eos\/orders$/)).toMatchObject([{ payment_type: 'offline' }]);
});

test('an order that arrives after its quantity was corrected is found, and not made again', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  // The first request is kept back here instead of being sent. Calling `arrive` before it was made
  // fails the test.
  let arrive = (): unknown => expect.unreachable();
  const isOver = answerWith(played, /POST .*eos\/orders$/, (ask) => {
    arrive = ask;
    return { status: 0, body: 'timeout' };
  });
  await press('提交订单');
  await seen(/不会重复提交/);
  isOver();
  await press('确认');
  await button('增加').first().click();
  await seen('¥4,502.40');
  await expect.element(button('提交订单')).toBeEnabled();
  // The first request arrives only now, after the correction. Its order is expected with
  // ¥4,502.40, the amount of the corrected cart.
  await arrive();
  await press('提交订单');
  await seen(/¥4,502.40的订单.*\s*这是之前提交的吗/);
  await press('是');
  await seen('待审核');
  // Just the late request has got through; the second press must only look for it.
  expect(sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
});

test('a colleague’s order of the same goods for another shop doesn’t open as one’s own', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const consignee = { name: '王海燕', phone: '13800000000', address: '滨江路1号' };
  // An order with the same goods appears, but with another receiver. The goods alone can't prove
  // whose it is, so the buyer is asked, with the receiver named.
  letColleagueDo(played, /POST .*eos\/orders$/, { consignee });
  await press('提交订单');
  await seen(/收货人：王海燕 滨江路1号\s*这是之前提交的吗/);
  await press('不是');
  await seen(/不会重复提交/);
  await press('确认');
  await expect.element(button('提交订单')).toBeVisible();
});

test('what a colleague changed in the cart meanwhile is shown before it is ordered', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  const change = await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  // A refused change would leave nothing for the checkout to notice, so its success is checked
  // first.
  expect(change.status).toBe(200);
  await press('提交订单');
  await seen(/数量或价格有变动/);
  await press('确认');
  await seen('¥4,502.40');
  // The first press only tells of the change and shows the new total. The order goes out with the
  // second press, when the buyer has seen the amount.
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
  await press('提交订单');
  await expect.poll(() => sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
  await seen('¥4,502.40');
});

test('an order that never arrived is compared with the cart again when it is sent anew', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  // `ask` isn't called, so the back-end never hears of this order.
  const comeRound = answerWith(played, /POST .*eos\/orders$/, () => ({
    status: 0,
    body: 'timeout',
  }));
  await press('提交订单');
  await seen(/不会重复提交/);
  await press('确认');
  comeRound();
  const [[key, sent]] = (await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())).filter(
    ([name]) => name.startsWith('eos-order/'),
  ) as [[string, string]];
  const { at, ...open } = JSON.parse(sent);
  // The stored time is moved back by five minutes, which spares the test the wait. The order then
  // counts as one sent long ago, and the next press may send it anew.
  await AsyncStorage.setItem(key, JSON.stringify({ ...open, at: at - 5 * 60_000 }));
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  await glance();
  await press('提交订单');
  // The retry must not rely on the comparison made before the first try, since the cart has
  // changed after it.
  await seen(/数量或价格有变动/);
  await press('确认');
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
});

test('what is ordered stays in sight until the order is answered', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  // Two gates let the test choose the order of events: the prices are answered while the order is
  // still on its way.
  const prices = Promise.withResolvers<void>();
  const order = Promise.withResolvers<void>();
  const isAnswered = vi.fn();
  let asked = 0;
  // The order asks for them as well.
  answerWith(played, /pre_generate/, async (ask) => {
    // Only the first request after this point is held, the one for coming back to the checkout.
    // The order's own request for prices passes, or the order would never be sent.
    if (asked++) return ask();
    await prices.promise;
    // The back-end is asked only after the gate opens, so this answer already holds the
    // colleague's 18. `isAnswered` tells when it is there; without it, the check that the new
    // total isn't shown could pass too early.
    return ask().finally(isAnswered);
  });
  const isSent = vi.fn();
  answerWith(played, /POST .*eos\/orders$/, async () => {
    isSent();
    await order.promise;
    return { status: 422, body: { status: 422, message: '库存不足' } };
  });
  await button(/文新路/).click();
  await glance();
  await button('返回').last().click();
  await glance();
  await press('提交订单');
  await expect.poll(() => isSent.mock.calls.length).toBe(1);
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  prices.resolve();
  await expect.poll(() => isAnswered.mock.calls.length).toBe(1);
  await glance();
  await expect.element(page.getByText('¥4,502.40')).not.toBeInTheDocument();
  // The refusal ends the order, and only now may the total that was held back appear.
  order.resolve();
  await seen('库存不足');
  await expect.element(page.getByText('¥4,502.40').first()).toBeInTheDocument();
});

test('an order waits until it is known whether a changed quantity has arrived', async () => {
  const played = playHost();
  await openCheckout(played);
  // The new quantity is stored, but the screen can't know that.
  answerWith(played, /items\/100\/quantity/, async (ask) => {
    await ask();
    return { status: 0, body: 'timeout' };
  });
  let tell = () => {};
  const told = new Promise<void>((done) => {
    tell = done;
  });
  // The fresh checkout would settle the question, so it is held until `told` resolves. Meanwhile
  // the total on the screen may be wrong and must not be ordered.
  answerWith(played, /pre_generate/, async (ask) => {
    await told;
    return ask();
  });
  await button('增加').first().click();
  await seen(/没有收到结果/);
  await expect.element(button('提交订单')).toBeDisabled();
  // It would pay back the former total.
  await expect.element(button('查看还款计划')).toBeDisabled();
  tell();
  await expect.element(button('提交订单')).toBeEnabled();
  await expect.element(button('查看还款计划')).toBeEnabled();
  await seen('¥4,502.40');
});

test('addresses that could not be loaded are not taken for missing ones', async () => {
  const played = playHost();
  const comesRound = answerWith(played, /GET .*consignees/, () => ({ status: 500, body: {} }));
  await openCheckout(played);
  await seen('收货地址加载失败，点此重新加载');
  await press('提交订单');
  // The anchors tell this message from the longer line on the checkout, which starts with the same
  // words.
  await seen(/^收货地址加载失败$/);
  await press('知道了');
  comesRound();
  await press('收货地址加载失败，点此重新加载');
  await seen(/文新路/);
});

test('an address that was removed has no successor', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  await press('删除');
  await press('确认');
  await expect.element(button('保存地址')).not.toBeInTheDocument();
  await glance();
  await button('返回').last().click();
  // The checkout asks for a choice instead of ticking an address by itself, so nothing is sent to
  // a place that the buyer didn't pick.
  await seen('请选择收货地址');
  await press('提交订单');
  await seen('请先选择收货地址');
});

test('an address that a colleague has just moved is not removed with its old place', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  // The second argument would supply the table if there were none. Here it fails the test, so a
  // wrong name can't pass for an empty table.
  const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
    expect.unreachable(),
  );
  const address = addresses.find((one) => one.address.includes('文新路'))!;
  // The row is changed in place and without a request, so the open form still holds the old
  // address.
  address.address = '桥弄街 8 号';
  await press('删除');
  await seen(/是否确认删除该收货地址[\s\S]*文新路/);
  await press('确认');
  await seen(/刚刚被他人修改/);
  await press('确认');
  expect(addresses).toContain(address);
  // The second question names the new place, and with that in sight the removal is carried out.
  await press('删除');
  await seen(/是否确认删除该收货地址[\s\S]*桥弄街/);
  await press('确认');
  await expect.poll(() => addresses).not.toContain(address);
});

test('nothing is sent unseen to the place where a colleague has moved the address', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
    expect.unreachable(),
  );
  addresses.find((one) => one.address.includes('文新路'))!.address = '桥弄街 8 号';
  // The checkout asks again after thirty seconds and shows the new place. That alone isn't enough:
  // the buyer may have looked elsewhere, so the first press only tells of it.
  vi.advanceTimersByTime(30_000);
  await seen('桥弄街 8 号');
  await press('提交订单');
  await seen('收货地址刚刚被他人修改，请核对后再提交');
  await press('知道了');
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(orders).toMatchObject([{ consignee: { address: '桥弄街 8 号' } }]);
});

test('a quantity that a colleague has changed while the buyer looked elsewhere is told first', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  vi.advanceTimersByTime(30_000);
  // The 60 must be drawn before the press. Otherwise the order would find the change by its own
  // comparison and show another message.
  await expect.element(button('数量60')).toBeVisible();
  await press('提交订单');
  await seen('商品数量有变动，请核对后再提交');
  await press('知道了');
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('a price that was raised while the buyer looked elsewhere is told first', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  answerWith(played, /pre_generate/, async (ask) => {
    const answer = await ask();
    const draft = answer.body as any;
    // Price and total are raised together: 100 fen for each piece of the first line. The draft
    // stays consistent, and only the price differs from before.
    draft.items[0].deal_price += 100;
    draft.total_amount += 100 * draft.items[0].quantity;
    return answer;
  });
  const total = page.getByText('合计：').last();
  const before = total.element().textContent!;
  vi.advanceTimersByTime(30_000);
  // The press has to come after the new total is drawn, as this test is about a change that was in
  // sight but not noticed.
  await expect.element(total).not.toHaveTextContent(before);
  await press('提交订单');
  await seen('商品价格有变动，请核对后再提交');
  await press('知道了');
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('instalments that have changed while the buyer looked on are told before he borrows', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  // Wrappers pile up here: after the second call, the answer first gets 9 from the inner one and
  // then 2 from the outer one.
  const offer = (period: number) =>
    answerWith(played, /pre_generate/, async (ask) => {
      const answer = await ask();
      for (const item of (answer.body as any).items) item.period = period;
      return answer;
    });
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  offer(9);
  const drafts = () => sentTo(played, /pre_generate/).length;
  const before = drafts();
  vi.advanceTimersByTime(30_000);
  await expect.poll(drafts).toBeGreaterThan(before);
  await expect.element(page.getByText('9期免息').last()).toBeVisible();
  await press('提交订单');
  // The 9 instalments were already drawn, so the message is the one for a change in sight.
  await seen('分期期数有变动，请核对后再提交');
  await press('知道了');
  // Nobody has drawn this one yet.
  offer(2);
  await press('提交订单');
  // The 2 instalments come to light only through the order's own request for the checkout, hence
  // the other message and a further press.
  await seen('分期期数或还款金额有变动，请核对后再提交');
  await press('确认');
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('who is asked about a changed address can go on with it', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  const phone = page.getByLabelText('手机号');
  await phone.fill('13600001111');
  pressBackKey();
  await seen('是否保存本次修改的信息？');
  // Cancelling this question closes nothing: the form stays open with what was typed. Only the
  // refusal to save, further below, gives it up.
  await press('取消');
  await expect.element(phone).toHaveValue('13600001111');
  await glance();
  pressBackKey();
  await press('不保存');
  await expect.element(phone).not.toBeInTheDocument();
});

test('a corrected number does not go to the place where a colleague has moved the address', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  await page.getByLabelText('手机号').fill('13600001111');
  const addresses = played.backend.db.table<Consignee[]>('eos_consignees', () =>
    expect.unreachable(),
  );
  const address = addresses.find((one) => one.address.includes('文新路'))!;
  address.address = '桥弄街 8 号';
  await press('保存地址');
  await seen(/刚刚被他人修改/);
  await press('确认');
  // The whole change is dropped. Storing just the phone number would pair it with a place that the
  // buyer hasn't seen.
  expect(address.phone).not.toBe('13600001111');
});

test('a shop without credit can order all the same', async () => {
  const played = playHost();
  // A shop without credit is played by an empty list. The wallets are then expected to be ticked
  // instead of a loan.
  answerWith(played, /credit_quota/, () => ({ status: 200, body: [] }));
  await openCheckout(played);
  await seen('尚未获得金融额度');
  await isTicked('手机微信/支付宝支付');
});

test('a credit is activated by one deposit, of the amount that its account tells, and that can be paid later', async () => {
  const played = playHost();
  // The link tells a wrong amount of 1 fen on purpose. The request is expected to carry the
  // 5,000,000 fen of the account instead.
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: creditOf(played.backend.db).owners[1]!.id,
    quotaAmount: 1,
  });
  await seen('缴纳平台保证金引导');
  await press('缴纳平台保证金');
  await seen('￥10000.00');
  await glance();
  // A double press must lead to one deposit and one opened payment.
  await button('缴纳保证金').dblClick();
  const opened = () =>
    played.calls.filter(([ability]) => ability === 'jump').map(([, link]) => link);
  const payment = expect.stringMatching(/app=EosDepositApp&id=\d+&tp_/);
  await expect.poll(opened).toEqual([payment]);
  await glance();
  await glance();
  // More is ordered meanwhile than a page shows.
  const orders = played.backend.db.table('purchase_orders', (): any[] => []);
  // The copies are made of an order for goods. Copies of a deposit could be taken for the one that
  // the test looks for.
  const goods = orders.find(({ buz_type }) => buz_type !== 'quota_activation');
  orders.unshift(...Array.from({ length: 25 }, (_, index) => ({ ...goods, id: 9000 + index })));
  await press('缴纳保证金');
  // The same link is opened again, so the deposit was found behind the 25 newer orders and not
  // made anew.
  await expect.poll(opened).toEqual([payment, opened()[0]]);
  expect(sentTo(played, /auto_create/)).toMatchObject([{ credit_amount: 5_000_000 }]);
});

test('a deposit is ordered once, also while its account does not tell of it yet', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  answerWith(played, /credit_quota/, async (ask) => {
    const answer = await ask();
    const [{ credit_accounts }] = answer.body as any;
    // The account is kept from telling that a deposit is under way, so the screen has to find this
    // out from the orders.
    credit_accounts.find((one: any) => one.id === id).quota_activation_state = null;
    return answer;
  });
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: id,
  });
  await press('缴纳平台保证金');
  await seen('￥10000.00');
  const opened = () =>
    played.calls.filter(([ability]) => ability === 'jump').map(([, link]) => link);
  for (const times of [1, 2]) {
    await glance();
    await glance();
    await press('缴纳保证金');
    await expect.poll(opened).toHaveLength(times);
  }
  // Both presses must lead to the same payment, hence one distinct link.
  expect(new Set(opened()).size).toBe(1);

  const [order] = played.backend.db.table('purchase_orders', (): any[] => []);
  // Once the deposit is paid, a press must neither open the payment again nor order another one.
  // It only tells that the activation is under way.
  order.payments[0].state = 'succeed';
  await glance();
  await glance();
  await press('缴纳保证金');
  await seen(/该额度正在激活中/);
  expect(sentTo(played, /auto_create/)).toHaveLength(1);
});

test('no deposit is ordered for a credit that a colleague has activated meanwhile', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: id,
  });
  await press('缴纳平台保证金');
  await seen('￥10000.00');
  // The wrapper is added after the amount was shown, so the change can only be noticed by asking
  // again at the press.
  answerWith(played, /credit_quota/, async (ask) => {
    const answer = await ask();
    const [{ credit_accounts }] = answer.body as any;
    credit_accounts.find((one: any) => one.id === id).inactive_amount = 0;
    return answer;
  });
  await glance();
  await press('缴纳保证金');
  await seen(/待激活的额度刚刚有变动/);
  await press('确认');
  // Nothing is left to activate after the new answer, so the button stays disabled.
  await expect.element(button('缴纳保证金')).toBeDisabled();
  expect(sentTo(played, /auto_create/)).toEqual([]);
});

test('a deposit without an answer never opens that for another legal person', async () => {
  const played = playHost();
  const [other, own] = creditOf(played.backend.db).owners;
  // Both accounts get the same name, so that only the id can tell whose deposit was found.
  other!.name = own!.name;
  letColleagueDo(played, /auto_create/, { credit_account_id: other!.id });
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: own!.id,
    quotaAmount: 5_000_000,
  });
  await press('缴纳平台保证金');
  await seen('￥10000.00');
  await glance();
  // The first press gets a timeout and the second has to look for the deposit. Both may find only
  // that of the other person, which must not be opened.
  for (const _ of ['lost', 'looked for']) {
    const before = played.requests.length;
    await press('缴纳保证金');
    // A press counts as handled when something was asked and the button is enabled again. Without
    // these waits the empty list of opened links would prove nothing.
    await expect.poll(() => played.requests.length).toBeGreaterThan(before);
    await expect.element(button('缴纳保证金')).toBeEnabled();
    await glance();
  }
  expect(sentTo(played, /auto_create/)).toHaveLength(1);
  expect(played.calls.filter(([ability]) => ability === 'jump')).toEqual([]);
});

test('goods are in the cart where the buyer says so, not where a colleague has filled it', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  // The colleague sends the very same request, so the cart changes just as the buyer's own would
  // have changed it. Only the buyer can say whose it was.
  letColleagueDo(played, /again.json$/, {});
  await button('再来一单').first().click();
  await seen(/购物车中商品的数量由\d+变为\d+\s*这是之前提交的吗/);
  await press('不是');
  await seen(/不会重复提交/);
});

test('goods ordered again without an answer are asked about, also once their order has gone on', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  const comeRound = answerWith(played, /again.json$/, async (ask) => {
    // The goods do get into the cart; just the answer is lost.
    await ask();
    return { status: 0, body: 'timeout' };
  });
  await button('再来一单').first().click();
  await seen(/这是之前提交的吗/);
  await press('稍后再说');
  await seen(/不会重复提交/);
  comeRound();
  const [order] = played.backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  // The order moves to another state and therefore to another tab. The open question must still be
  // remembered for it there.
  order!.order_state = 'TBD';
  await tab('待审核');
  await button('再来一单').first().click();
  await seen(/还要再提交一份吗/);
  await press('不用了');
  expect(played.requests.filter(({ path }) => path.endsWith('again.json'))).toHaveLength(1);
});

test('an order that a wallet has paid goes on', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  await press('支付宝');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  const [sent] = sentTo(played, /recharge\/pay$/);
  expect(sent).toMatchObject({ busi_type: 'eos', source: 'velora', channel: 'alipay' });
  const paid = played.backend.db
    .table('eos_orders', (): any[] => [])
    .find(({ payments }) => payments[0].order_no === (sent as any).business_order_no);
  // The wallet gets the amount in yuan with two decimals, while the order keeps it in fen.
  expect((sent as any).amount).toBe((paid.real_amount / 100).toFixed(2));
  await expect.poll(() => paid.order_state).toBe('TBR');
});

test('a wallet pays nothing that a colleague has paid meanwhile, and no unknown amount', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  const orders = () => played.backend.db.table('eos_orders', (): any[] => []);
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  const unpaid = orders().filter(({ order_state }) => order_state === 'TBP');
  // The sheet was opened for an unpaid order, so it has to look the order up again before it opens
  // the wallet.
  for (const order of unpaid) order.order_state = 'TBR';
  await press('支付宝');
  await seen('订单状态已变化，无需再支付');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  // The orders are unpaid again, but their payment has no amount. This must stop the payment and
  // not be taken for 0.
  for (const order of unpaid) Object.assign(order, { order_state: 'TBP', payments: [{}] });
  await tab('全部');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('没有查到需支付的金额，请稍后再试');
  expect(sentTo(played, /recharge\/pay$/)).toEqual([]);
});

test('what a colleague has paid while a question about the first try stood there is not paid again', async () => {
  // The wallet never reports back, so the outcome of the first try stays open and the second has
  // to ask about it.
  const played = playHost({ screen: { pay: () => new Promise(() => {}) } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  await press('支付宝');
  await expect.poll(() => sentTo(played, /recharge\/pay$/)).toHaveLength(1);
  await expect.element(page.getByText('支付中')).not.toBeInTheDocument();
  await press('微信支付');
  await seen(/暂未查到.*的支付结果/);
  // The payment comes in while the question is open. The buyer's answer that nothing was paid is
  // true for his own try but outdated for the order, which must be looked up after it.
  for (const order of played.backend.db.table('eos_orders', (): any[] => [])) {
    if (order.order_state === 'TBP') order.order_state = 'TBR';
  }
  await press('未支付');
  await seen('订单状态已变化，无需再支付');
  expect(sentTo(played, /recharge\/pay$/)).toHaveLength(1);
});

test('a payment that the order was given anew while its sheet stood open is told as paid', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  for (const { payments } of played.backend.db.table('eos_orders', (): any[] => [])) {
    // The payment gets a new number behind the open sheet. The wallet has to be opened with the
    // new one, and its success must be recognised under that number too.
    if (payments?.[0]) payments[0].order_no += '-2';
  }
  await press('支付宝');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  expect(sentTo(played, /recharge\/pay$/)).toMatchObject([
    { business_order_no: expect.stringMatching(/-2$/) },
  ]);
});

test('no wallet opens for who has closed its sheet before the order was looked up', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  const answer = Promise.withResolvers<void>();
  const isAnswered = vi.fn();
  // The look-up is held, so that the sheet can be closed between the press and the answer.
  answerWith(played, /GET .*orders.\d+$/, async (ask) => {
    await answer.promise;
    return ask().finally(isAnswered);
  });
  await press('支付宝');
  await button('返回').last().click();
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  answer.resolve();
  // The answer must have arrived before the check for an empty list, which would otherwise pass
  // simply because nothing had happened yet.
  await expect.poll(() => isAnswered.mock.calls.length).toBe(1);
  await glance();
  expect(sentTo(played, /recharge\/pay$/)).toEqual([]);
});

test('an order is not lent for twice while the bank decides', async () => {
  const played = playHost();
  // The collecting partner is added only to the answer for a single order, so the question below
  // can name it only after that look-up.
  answerWith(played, /GET .*orders.\d+$/, async (ask) => {
    const { body, ...answer } = await ask();
    const collector = { tp_partner_code: 'TP702', tp_partner_name: '晨芽' };
    return { ...answer, body: { ...(body as object), ...collector } };
  });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').nth(2).click();
  const orders = played.backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  const amount = formatMoney(
    orders.find((one) => one.order_state === 'TBP' && one.payment_type === 'finance')!.real_amount,
  );
  // Loans are explained in three steps before the question about the amount comes.
  for (const _ of '123') await press('点击继续');
  await seen(new RegExp(`^通过晨芽向.*采购\\s${amount}$`));
  await press('确认');
  await press('已完成');
  await glance();
  await button('立即付款').nth(2).click();
  await seen(/还没有收到银行的结果/);
  // Only the clock is moved on, past the time that the bank may take. A new loan is then possible
  // again, but just after a warning that it may be the second one.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  onTestFinished(() => void vi.useRealTimers());
  await glance();
  await button('立即付款').nth(2).click();
  await seen(/可能重复借款。\s通过晨芽向/);
  await press('取消');
  // The second and third press have opened nothing at the bank.
  expect(played.calls.filter(([, link]) => /pay_url/.test(String(link)))).toHaveLength(1);
});

test.each([
  ['a colleague has closed', (order: any) => Object.assign(order, { order_state: 'CO' })],
  [
    'is to be paid back otherwise',
    (order: any) => {
      for (const payment of order.payments) payment.period = 9;
    },
  ],
])('an order that %s while loans were explained is not lent for', async (_, change) => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').nth(2).click();
  await press('点击继续');
  // The change falls between the first and the second step of the explanation, so the order has to
  // be compared again at its end. The buttons themselves showed nothing wrong.
  for (const order of played.backend.db.table('eos_orders', (): any[] => [])) change(order);
  await press('点击继续');
  await press('点击继续');
  await seen('订单已变化，请核对后再支付');
  expect(played.calls.filter(([, link]) => /pay_url/.test(String(link)))).toEqual([]);
});

test.each([
  ['amount', { real_amount: null }],
  ['deferral', { is_defer_order: true, defer_amount: null }],
])('nothing is lent for an order whose %s was not told', async (_, untold) => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').nth(2)).toBeVisible();
  // The amounts are taken away only after the list is drawn, so the button is still there and the
  // press has to notice it. A null must stop the loan before its explanation starts.
  for (const order of played.backend.db.table('eos_orders', (): any[] => []))
    Object.assign(order, untold);
  await button('立即付款').nth(2).click();
  await seen('没有查到需支付的金额，请稍后再试');
  await expect.element(page.getByText('点击继续')).not.toBeInTheDocument();
});

test('nothing is lent for another amount than stood beside the button', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').nth(2)).toBeVisible();
  // The list still shows the former amount. The look-up at the press finds 123,456 fen, and the
  // loan is stopped until the buyer has seen ¥1,234.56.
  for (const order of played.backend.db.table('eos_orders', (): any[] => []))
    order.real_amount = 123_456;
  await button('立即付款').nth(2).click();
  await seen('订单金额已变化，请核对后再支付');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  await expect.element(page.getByText('点击继续')).not.toBeInTheDocument();
});

test('an order that a colleague has closed meanwhile is not paid', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').first()).toBeVisible();
  for (const order of played.backend.db.table('eos_orders', (): any[] => []))
    order.order_state = 'CO';
  await button('立即付款').first().click();
  await seen('订单状态已变化');
  // Finding the closed order also refreshes the list, so the button goes as well.
  await expect.element(button('立即付款')).not.toBeInTheDocument();
});

test('what was chosen stays until it is in the cart', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  const refused = { status: 422, body: { message: '库存不足' } };
  const comeRound = answerWith(played, /^POST .*cart/, () => refused);
  await button(/^加入购物车/)
    .first()
    .click();
  await glance();
  await press('确定');
  await seen('库存不足');
  // The refusal leaves the sheet open, so the same choice can be confirmed again without being
  // made anew.
  await expect.element(button('确定')).toBeVisible();
  comeRound();
  await press('确定');
  await seen('添加购物车成功');
  await expect.element(button('确定')).not.toBeInTheDocument();
});

test('a distributor tries its goods in a cart that ends with the visit', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  const add = async () => {
    await button(/^加入购物车/)
      .first()
      .click();
    await glance();
    await press('确定');
    await seen('添加购物车成功');
    await glance();
  };
  await add();
  await add();
  await tab('购物车');
  // The two additions end up in one line with their quantities summed.
  await expect.element(button('数量12')).toBeVisible();
  await expect.element(button('去结算 (12)')).toBeDisabled();
  await button('返回').first().click();
  await expect.poll(() => played.calls).toContainEqual(['back']);

  // Opening the mini app again must start with an empty cart. The check below shows that no
  // request about a cart was ever sent, so it lived on the screen only.
  await openMiniApp('OrderPlatformApp');
  await tab('购物车');
  await seen('购物车空空如也');
  expect(sentTo(played, /cart/)).toEqual([]);
});

test('the detail of an order also says why its distributor cannot go on with it', async () => {
  playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  const reasons = page.getByText(/^驳回原因：/);
  await expect.poll(() => reasons.elements().length).toBe(1);
  await button(/审核未通过/).click();
  await seen('买家下单');
  // The list stays in the document beneath the detail, so the second reason is the one in the
  // detail.
  expect(reasons.elements()).toHaveLength(2);
});

test('a deferral that a colleague has just agreed on is not set back with another price', async () => {
  const { backend } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  const orders = backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  const order = orders.find(({ order_state }) => order_state === 'TBD')!;
  // The colleague changes the deferral after the form was opened. The form changes only a price,
  // so the 100 fen must survive, while 12 yuan become 1200 fen.
  order.defer_amount = 100;
  await press('确认调整');
  await seen('修改成功');
  expect([order.defer_amount, order.items[0]!.deal_amount]).toEqual([100, 1200]);

  await button('调整订单').first().click();
  await amount.fill('13');
  await page.getByLabelText('改价原因').fill('老客户');
  // This time both have changed the same field. The form must not overwrite the 1100 fen with its
  // own 13 yuan.
  order.items[0]!.deal_amount = 1100;
  await press('确认调整');
  await seen(/“金额”刚刚被他人修改/);
  await press('确认');
  expect(order.items[0]!.deal_amount).toBe(1100);
});

test('a price is not lowered again where a colleague has just lowered that of other goods', async () => {
  const { backend, requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  const orders = backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  const order = orders.find(({ order_state }) => order_state === 'TBD')!;
  // The second line falls to ¥1.00. Together with the ¥12.00 in the form the order would come to
  // ¥13.00, a total that nobody has agreed to.
  order.items[1]!.deal_amount = 100;
  await press('确认调整');
  await seen(/刚刚被他人修改.*订单合计会变为¥13.00/s);
  await press('确认');
  await expect.element(amount).toHaveValue('12');
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a price is not lowered below the deferral that a colleague has just agreed on', async () => {
  const { backend, requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('0.01');
  await page.getByLabelText('改价原因').fill('老客户');
  const orders = backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  const order = orders.find(({ order_state }) => order_state === 'TBD')!;
  // The deferral is set to the whole present total. Lowering a line to 0.01 yuan would bring the
  // total below it.
  order.defer_amount = order.items.reduce((sum, { deal_amount }) => sum + deal_amount, 0);
  await press('确认调整');
  await seen(/刚刚被他人修改.*贴息展期金额不能大于订单总金额/s);
  await press('确认');
  await expect.element(amount).toHaveValue('0.01');
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test.each([
  ['is not made again', '3', [300]],
  ['is put right in the same form', '4', [300, 400]],
])('a deferral alone that was changed without an answer %s', async (_, corrected, sent) => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('调整订单').first()).toBeVisible();
  const orders = played.backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  const order = orders.find(({ order_state }) => order_state === 'TBD')!;
  // The order is made a deferred one, so that the form has a field for the deferral.
  order.is_defer_order = true;
  const price = order.items[0]!.deal_amount;
  await tab('待审核');
  await button('调整订单').first().click();
  await page.getByLabelText('贴息展期金额').fill('3');
  await page.getByLabelText('改价原因').fill('老客户');
  const answerAgain = answerWith(played, /change_amount/, async (ask) => {
    await ask();
    return { status: 0, body: 'timeout' };
  });
  // The look-ups fail as well once the change was sent, so the form can't find out by itself that
  // the change was carried out.
  const answerOrders = answerWith(played, /^GET .*orders.\d+$/, async (ask) =>
    sentTo(played, /change_amount/).length ? { status: 0, body: 'timeout' } : ask(),
  );
  await press('确认调整');
  await seen(/没有收到结果/);
  await press('确认');
  // The wrappers are undone in reverse order. The other way round, the second call would put the
  // first wrapper back.
  answerOrders();
  answerAgain();
  expect([order.defer_amount, order.items[0]!.deal_amount]).toEqual([300, price]);
  await glance();
  await page.getByLabelText('贴息展期金额').fill(corrected);
  await press('确认调整');
  await seen('修改成功');
  const changes = sentTo(played, /change_amount/) as { defer_amount: number }[];
  // The back-end already has 300, so the same value needs no further request, while a corrected 4
  // yuan is sent as 400.
  expect(changes.map(({ defer_amount }) => defer_amount)).toEqual(sent);
});

test('no price is changed where nobody knows which line it is of', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('调整订单').first()).toBeVisible();
  const orders = played.backend.db.table('eos_orders', (): any[] => []);
  const order = orders.find(({ order_state }) => order_state === 'TBD');
  // Without their ids the lines can't be told apart, and a price could land on the wrong goods.
  for (const item of order.items) item.id = null;
  await tab('待审核');
  await button('调整订单').first().click();
  await page.getByLabelText('金额(元)').first().fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  await press('确认调整');
  await seen('没有查到全部商品的信息，暂时不能改价');
  expect(sentTo(played, /change_amount/)).toEqual([]);
});

test('a deferral that was not told is no deferral of 0', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('调整订单').first()).toBeVisible();
  const orders = played.backend.db.table('eos_orders', (): any[] => []);
  const order = orders.find(({ order_state }) => order_state === 'TBD');
  // An unknown deferral has to be asked for. Sending it as 0 would wipe out one that may have been
  // agreed on.
  Object.assign(order, { is_defer_order: true, defer_amount: null });
  await tab('待审核');
  await button('调整订单').first().click();
  await page.getByLabelText('金额(元)').first().fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  await press('确认调整');
  await seen('请填写贴息展期金额');
  await press('知道了');
  expect(sentTo(played, /change_amount/)).toEqual([]);
  await page.getByLabelText('贴息展期金额').fill('3');
  await press('确认调整');
  await seen('修改成功');
  expect(sentTo(played, /change_amount/)).toMatchObject([{ defer_amount: 300 }]);
});

test('an order goes out for the amount that its distributor has agreed to', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('审核发货').first()).toBeVisible();
  const orders = played.backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  // The results of the balance check are removed, since a low balance would disable the button.
  for (const order of orders) order.check_result = undefined;
  await tab('待审核');
  await button('审核发货').first().click();
  await expect.element(page.getByText(/是否确认审核发货|会支付到贵单位/)).toBeVisible();
  // The amount changes while the question is open. Confirming must show the new amount instead of
  // delivering for it.
  for (const order of orders) order.real_amount = 123_456;
  await press(/^确认/);
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /deliver.json$/)).toEqual([]);
});

test('goods are received for the amount that the shop has agreed to', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('再来一单').first()).toBeVisible();
  const orders = played.backend.db.table<EosOrder[]>('eos_orders', () => expect.unreachable());
  orders[0]!.order_state = 'TBR';
  // Changing the tab and going back loads the list again, so that it shows the new state with its
  // button.
  await tab('待付款');
  await tab('全部');
  await button('确认收货').first().click();
  await seen(/您是否已收到该订单商品/);
  orders[0]!.real_amount = 123_456;
  await press('确认');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /receive.json$/)).toEqual([]);
});

test('an order isn’t called off for a price that its distributor has just changed', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('取消订单').first()).toBeVisible();
  await button('取消订单').first().click();
  await seen(/您确认取消该订单吗/);
  // The price changes after the question was asked. The buyer might keep the order at the new
  // price, so the cancellation is dropped and the amount is shown.
  for (const order of played.backend.db.table('eos_orders', (): any[] => []))
    order.real_amount = 123_456;
  await press('确认');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /close.json$/)).toEqual([]);
});

test('nobody leaves before an order has answered: a refusal would be told nowhere', async () => {
  let refuseIt = () => {};
  const played = playHost({
    hostApp: 'corvan',
    answers: {
      'PUT /velora/:org/eos/orders/:id/approve.json': () =>
        new Promise((_, refused) => {
          // The request stays open until the test refuses it. `refuseIt` does nothing before the
          // request has arrived, which is why the test waits for it first.
          refuseIt = () => refused(new Refusal(422, { message: '审核通道维护中' }));
        }),
    },
  });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('提交审核').click();
  await expect.poll(() => sentTo(played, /approve/).length).toBe(1);
  // Going back is tried while the answer is still due. The refusal must appear on the screen
  // afterwards, and only then does the same key leave the mini app.
  pressBackKey();
  refuseIt();
  await seen('审核通道维护中');
  await glance();
  pressBackKey();
  await expect.poll(() => played.calls.map(([ability]) => ability)).toContain('back');
});
