import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, Refusal } from '#host/backend/area.ts';
import { profileOf } from '#host/backend/areas/members.ts';
import type { Backend, BackendAnswer, BackendRequest } from '#host/backend/index.ts';
import { openPlus, plusCards, plusPackages } from '#host/backend/plus.ts';
import { areas } from '#host/browser/mini_apps.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  holdWaits,
  loseContact,
  lost,
  offline,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { LONGEST_WORK } from '#store/old_once.ts';
import { planList } from './store/plans';
import { LOOK_AGAIN } from './store/sent_orders';

/** What the launcher offers to try. */
const [, , hint] = areas.会员!.find(([key]) => key === 'PLusMemberOpenApp')!;
const [ONLINE, OFFLINE, PLUS] = [...new URLSearchParams(hint).values()] as [string, string, string];

const OPEN = 'open_or_renew';
const field = page.getByPlaceholder('请输入用户完整手机号');
const button = (name: string) => page.getByRole('button', { name, exact: true });
const confirm = button('代开PLUS会员');
const plan = (name: string) => page.getByRole('radio', { name });

/** Somebody else on the phone leaves the guide a new store. */
beforeEach(async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toBeVisible();
  closeMiniApp();
});

async function open(answers?: Area, platform?: 'android' | 'ios') {
  const host = playHost({ user: 'guide', answers, platform });
  const { backend, requests } = host;
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toBeVisible();
  return {
    ...host,
    member: (phone: string) => backend.db.world.members.find((one) => one.phone === phone)!,
    terms: (phone: string) =>
      plusCards(backend.db).find(({ member }) => member.phone === phone)?.terms ?? [],
    sent: () => requests.filter(({ method }) => method !== 'GET').map(({ body }) => body as any),
    /** Does something else with the next request that has this in its path. */
    next(part: string, answer: (ask: () => Promise<BackendAnswer>) => Promise<BackendAnswer>) {
      const answerNext: Parameters<typeof answerWith>[2] = (ask, wanted) => {
        requests.push(wanted);
        return answer(ask);
      };
      answerWith(backend, new RegExp(part), answerNext, 1);
    },
  };
}

async function search(phone: string) {
  await field.fill(phone);
  await press('搜索');
}

/** Finds the customer, and the plan for him. */
async function choose(phone: string, name = '禾贝PLUS-年卡') {
  await search(phone);
  await plan(name).click();
}

async function correctTo(name: string, sex: string) {
  await press('修订会员信息');
  await page.getByRole('textbox', { name: '姓名' }).fill(name);
  await page.getByRole('radio', { name: sex }).click();
  await press('确认');
}

async function dismiss(message: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(message)).toBeVisible();
  await alert.getByRole('button').click();
}

/** Confirms an order that nobody answers. It arrives once the function that this gives is called. */
async function loseOrder(next: Awaited<ReturnType<typeof open>>['next']) {
  let arrive = async (): Promise<unknown> => null;
  next(OPEN, async (ask) => {
    arrive = ask;
    return lost;
  });
  await confirm.click();
  await dismiss(/没有收到开通结果/);
  return arrive;
}

test('what stands on the screen is opened, once for however many presses', async () => {
  const { sent, terms, member, backend } = await open();
  /** What the guide's statistics say of today. */
  const opened = async () => {
    const path = '/api/rodoz_areru/statistics_page?date_type=today';
    return ((await backend.request({ method: 'GET', path })).body as { SS_PLUS: number }).SS_PLUS;
  };
  const before = await opened();
  await search(ONLINE);
  await expect.element(confirm).toBeDisabled();
  await plan('禾贝PLUS-2年卡').click();
  await expect.element(page.getByText('2年', { exact: true })).toBeVisible();
  const pressed = confirm.element() as HTMLElement;
  pressed.click();
  pressed.click();
  await seen('开通成功');
  await seen('PLUS套餐名称');
  await expect.element(confirm).not.toBeInTheDocument();
  const { staff } = backend.user;
  expect(sent()).toEqual([
    {
      plus: {
        tl_id: member(ONLINE).id + 40000,
        order_no: expect.stringMatching(/^velora_free_open_506_hebei001_\d{13}$/),
        total: 0,
        referee: staff.tl_id,
        shop: staff.shop_id,
        options: { config_id: 31, buy_plan_id: 312 },
      },
    },
  ]);
  expect(terms(ONLINE)).toHaveLength(1);
  expect(await opened()).toBe(before + 1);
});

test('a guide whose phone a colleague has taken over since he signed in is the referrer all the same', async () => {
  const { backend } = await open();
  const { staff } = backend.user;
  const colleague = backend.db.world.staff.find(({ id }) => id !== staff.id)!;
  colleague.phone = staff.phone;
  staff.phone = '13900000017';
  await choose(ONLINE);
  await expect.element(button(`推荐人 ${staff.name}`)).toBeVisible();
});

test.each([lost, { status: 500, body: {} }])(
  'an order that was carried out is no failure, whatever came in its place: %o',
  async (answer) => {
    const { next, terms } = await open();
    await choose(ONLINE);
    next(OPEN, async (ask) => {
      await ask();
      return answer;
    });
    await confirm.click();
    await seen('开通成功');
    await seen('PLUS套餐名称');
    expect(terms(ONLINE)).toHaveLength(1);
  },
);

test.each([null, {}, 'ok', { message: '处理中' }])(
  'an answer that tells of no success (%j) is none, unless the customer holds PLUS by now',
  async (body) => {
    const { next, terms } = await open();
    await choose(ONLINE);
    next(OPEN, async () => ({ status: 200, body }));
    await confirm.click();
    await dismiss(/没有收到开通结果/);
    await expect.element(page.getByText('开通成功')).not.toBeInTheDocument();
    next(OPEN, async (ask) => {
      await ask();
      return { status: 200, body };
    });
    await confirm.click();
    await seen('开通成功');
    expect(terms(ONLINE)).toHaveLength(1);
  },
);

test('a lost order may arrive after the next one, also when the program has ended between them', async () => {
  const { next, terms, sent, backend } = await open();
  await choose(ONLINE);
  const arrive = await loseOrder(next);

  // Neither is another plan opened meanwhile.
  await plan('禾贝PLUS-2年卡').click();
  await confirm.click();
  await dismiss(/还没有结果/);
  expect(sent()).toHaveLength(1);

  closeMiniApp();
  playHost({ user: 'keeper' });
  await openMiniApp('PLusMemberOpenApp');
  closeMiniApp();
  const again = playHost({ user: 'guide' });
  again.backend.request = backend.request;
  await openMiniApp('PLusMemberOpenApp');
  await choose(ONLINE);
  await confirm.click();
  await seen('开通成功');
  await arrive();
  expect(terms(ONLINE)).toHaveLength(1);
  const [first, second] = sent();
  expect(second).toEqual(first);
});

test('a lost order that arrives just before its repetition was carried out, though that is refused', async () => {
  const { next, terms } = await open();
  await choose(ONLINE);
  const arrive = await loseOrder(next);
  next(OPEN, async () => {
    await arrive();
    return { status: 409, body: { message: '该订单号已经使用' } };
  });
  await confirm.click();
  await seen('开通成功');
  expect(terms(ONLINE)).toHaveLength(1);
});

/** Who holds no PLUS yet. */
const otherCustomers = ({ db }: Backend) =>
  db.world.members
    .filter(
      (one) =>
        one.phone &&
        one.phone !== ONLINE &&
        !plusCards(db).some(({ member }) => member === one) &&
        profileOf(db, one).state === 'active',
    )
    .map(({ phone }) => phone) as [string, string];

test('a phone that is corrected after a lost answer opens no second PLUS unasked', async () => {
  const { backend, terms, sent } = await open();
  const [phone] = otherCustomers(backend);
  await choose(ONLINE);
  const comeRound = loseContact(backend, /open_or_renew/);
  await confirm.click();
  await dismiss(/没有收到开通结果/);
  comeRound();
  await choose(phone);
  const openOther = async (choice: string) => {
    await confirm.click();
    await seen(/现在查到已开通.*这次要代开的是/s);
    await press(choice);
  };
  await openOther('不用了');
  await dismiss(/没有再次代开/);
  expect(sent()).toHaveLength(1);
  await openOther('再代开一位');
  await seen('开通成功');
  expect([terms(ONLINE), terms(phone)].map(({ length }) => length)).toEqual([1, 1]);
});

test.each([
  ['waits after a time-out', [lost], 1],
  ['is opened at once where the first got no connection', [offline], 2],
  ['waits after a time-out whose repetition got no connection', [lost, offline], 2],
])('another plan for the customer %s', async (_, answers, times) => {
  const { next, sent, terms } = await open();
  await choose(ONLINE);
  for (const answer of answers) {
    next(OPEN, async () => answer);
    await confirm.click();
    await dismiss(/没有收到开通结果/);
  }
  await plan('禾贝PLUS-2年卡').click();
  await confirm.click();
  const isOpened = answers[0] === offline;
  if (isOpened) await seen('开通成功');
  else await dismiss(/还没有结果/);
  expect(sent()).toHaveLength(times);
  expect(terms(ONLINE)).toHaveLength(isOpened ? 1 : 0);
});

test.each([
  ['asked about after a time-out', lost],
  ['opened at once where the first got no connection', offline],
])('PLUS for another customer is %s', async (_, answer) => {
  const { next, backend, terms } = await open();
  const [phone] = otherCustomers(backend);
  await choose(ONLINE);
  next(OPEN, async () => answer);
  await confirm.click();
  await dismiss(/没有收到开通结果/);
  await choose(phone);
  await confirm.click();
  if (answer === lost) {
    await seen(/可能仍会开通/);
    await press('再代开一位');
  }
  await seen('开通成功');
  expect([terms(ONLINE), terms(phone)].map(({ length }) => length)).toEqual([0, 1]);
});

test.each([
  ['opened', '已开通', 1, '再代开一位'],
  ['not opened', '没有开通', 0, '不用了'],
])(
  'an opening without an answer is asked about once, and told when it turns out %s',
  async (_, outcome, count, choice) => {
    onTestFinished(() => void vi.useRealTimers());
    const lookAgain = holdWaits(LOOK_AGAIN);
    const { next, backend, terms } = await open();
    await choose(ONLINE);
    const arrive = await loseOrder(next);
    const openFor = async (phone: string) => {
      await choose(phone);
      await confirm.click();
    };
    const [second, third] = otherCustomers(backend);
    await openFor(second);
    await press(choice);
    if (count) await seen('开通成功');
    else await dismiss(/没有再次代开/);
    await openFor(third);
    await seen('开通成功');
    expect(terms(third)).toHaveLength(1);

    if (count) await arrive();
    else vi.setSystemTime(Date.now() + LONGEST_WORK);
    const told = new RegExp(`为${ONLINE.slice(0, 3)}.*没有收到结果，现在查到${outcome}`);
    await seen(told, lookAgain);
    await dismiss(told);
    expect(terms(ONLINE)).toHaveLength(count);
  },
);

test('what a colleague has opened while an answer was missing is no success of the guide', async () => {
  const { next, sent, backend, member } = await open();
  await choose(ONLINE, '禾贝PLUS-2年卡');
  await loseOrder(next);
  const customer = member(ONLINE);
  const { shop_id } = customer;
  const terms = { package: '禾贝PLUS', paid: 19900, shop_id, referee: '许文静' };
  openPlus(backend.db, customer, plusPackages[0]!.buy_plans[0]!, terms);
  await confirm.click();
  await dismiss(/推荐人许文静\s*请核对是否为刚才提交的/);
  await expect.element(page.getByText('开通成功')).not.toBeInTheDocument();
  await seen('PLUS套餐名称');
  expect(sent()).toHaveLength(1);
});

test('an opening that never left, for the customer couldn’t be read, has failed', async () => {
  const { next, sent, terms } = await open();
  await choose(ONLINE);
  next('by_phone', async () => lost);
  await confirm.click();
  await dismiss(/^网络不给力$/);
  expect(sent()).toEqual([]);
  await confirm.click();
  await seen('开通成功');
  expect(terms(ONLINE)).toHaveLength(1);
});

test.each([{ open_fee: 29900 }, { deadline: 6 }])(
  'a plan that has become another one (%o) is not opened for what the customer has paid',
  async (change) => {
    const plan = { ...plusPackages[0]!.buy_plans[0]! };
    const items = [{ ...plusPackages[0]!, buy_plans: [plan] }];
    const { sent } = await open({ 'GET /plus_member/configs.json': () => ({ items }) });
    await search(ONLINE);
    await expect.element(confirm).toBeEnabled();
    Object.assign(plan, change);
    await confirm.click();
    await dismiss(/金额或期限刚刚有变动，没有开通/);
    expect(sent()).toEqual([]);
    await expect.element(confirm).toBeEnabled();
    await confirm.click();
    await seen('开通成功');
  },
);

test('who holds PLUS by now is not renewed', async () => {
  const { sent, backend, member } = await open();
  await choose(ONLINE);
  const customer = member(ONLINE);
  const { shop_id } = customer;
  const terms = { package: '孕期PLUS', paid: 9900, shop_id, referee: '' };
  openPlus(backend.db, customer, plusPackages[1]!.buy_plans[0]!, terms);
  await confirm.click();
  await dismiss(/已经是PLUS会员/);
  await seen('孕期PLUS');
  expect(sent()).toEqual([]);
});

test('PLUS that was opened is not renewed while the customer’s record doesn’t tell of it, unless it was taken back', async () => {
  const { backend, terms } = await open();
  const path = `/plus_member/member_info/search_member_by_phone.json?phone=${ONLINE}`;
  const before = await backend.request({ method: 'GET', path });
  answerWith(backend, new RegExp(ONLINE), async () => before);
  await choose(ONLINE);
  await confirm.click();
  await seen('开通成功');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 10 * 60 * 1000 });
  onTestFinished(() => void vi.useRealTimers());
  await plan('禾贝PLUS-2年卡').click();
  await confirm.click();
  await seen(/已为该会员开通PLUS，现在查不到/);
  await press('不用了');
  await dismiss('没有再次代开');
  expect(terms(ONLINE)).toHaveLength(1);

  terms(ONLINE).pop();
  await confirm.click();
  await press('已退订，再次代开');
  await seen('开通成功');
  expect(terms(ONLINE)).toMatchObject([{ paid: 34900 }]);
});

test('who has another phone by now, and PLUS under it, is not renewed', async () => {
  const { backend, member, sent, terms } = await open();
  const customer = member(ONLINE);
  await choose(ONLINE);
  customer.phone = '13612345670';
  const { shop_id } = customer;
  const more = { package: '孕期PLUS', paid: 9900, shop_id, referee: '' };
  openPlus(backend.db, customer, plusPackages[1]!.buy_plans[0]!, more);
  await confirm.click();
  await dismiss(/该手机号的会员刚刚有变动，没有开通/);
  await seen('该手机号还不是会员，请先办理会员卡');
  expect(sent()).toEqual([]);
  expect(terms(customer.phone)).toHaveLength(1);
});

const suspended = { message: '该门店暂停开通' };
const suspend = () => {
  throw new Refusal(422, suspended);
};
test.each([
  ['android', suspend],
  ['ios', suspend],
  ['android', () => ({ success: false, ...suspended })],
] as const)(
  'on %s a refused opening is told, and the next one is a new order',
  async (platform, refusal) => {
    let refusals = 1;
    const answers: Area = {
      'POST /plus_member/member_info/open_or_renew.json': () =>
        refusals-- > 0 ? refusal() : { success: true },
    };
    const { sent } = await open(answers, platform);
    await choose(ONLINE);
    await confirm.click();
    await dismiss('该门店暂停开通');
    await confirm.click();
    await seen('开通成功');
    const [first, second] = sent();
    expect(second.plus.order_no).not.toBe(first.plus.order_no);
  },
);

test('nobody can be confirmed but the customer of the phone in the field', async () => {
  const { next, member } = await open();
  await choose(ONLINE);
  await expect.element(confirm).toBeEnabled();
  await field.fill(PLUS);
  await expect.element(confirm).not.toBeInTheDocument();

  next(PLUS, async () => ({ status: 500, body: { message: '服务繁忙' } }));
  await press('搜索');
  await seen(/服务繁忙/);
  await expect.element(confirm).not.toBeInTheDocument();

  // An answer that comes after the next search.
  let answer = () => {};
  next(PLUS, async (ask) => {
    await new Promise<void>((done) => (answer = done));
    return ask();
  });
  await press('重新加载');
  await seen('加载中...');
  await search(ONLINE);
  await seen(`姓名：${member(ONLINE).name}`);
  answer();
  await glance();
  await seen(`姓名：${member(ONLINE).name}`);
});

test('a customer of the shop is completed, upgraded and opened', async () => {
  const { sent, member, terms } = await open({
    'POST /members/upgrade_member_card.json': ({ db }) => {
      const upgraded = db.world.members.find(({ phone }) => phone === ONLINE)!;
      return { tl_id: upgraded.id + 40000 };
    },
  });
  await search(OFFLINE);
  await press('升级并代开PLUS会员');
  await seen('请填写宝宝性别');
  await press('修订会员信息');
  await page.getByRole('textbox', { name: '姓名' }).fill('');
  await expect.element(button('确认')).toBeDisabled();
  await page.getByRole('textbox', { name: '姓名' }).fill('小新');
  await page.getByRole('radio', { name: '女宝宝' }).click();
  await press('确认');
  await seen('姓名：小新');
  await plan('孕期PLUS').click();
  await press('升级并代开PLUS会员');
  await seen('升级成功');
  await seen('开通成功');
  const [{ obj }, { plus }] = sent();
  const { id, phone, baby } = member(OFFLINE);
  expect(obj).toEqual({
    name: '小新',
    sex: '2',
    birthday: baby.birthday,
    phone,
    member_no: String(id),
  });
  // The member whom the upgrade named.
  expect(plus.tl_id).toBe(member(ONLINE).id + 40000);
  expect(terms(ONLINE)).toHaveLength(1);
});

test('corrections outlive a failed upgrade', async () => {
  const { next } = await open();
  await search(OFFLINE);
  await press('修订会员信息');
  await page.getByRole('radio', { name: '男宝宝' }).click();
  await press('确认');
  await plan('禾贝PLUS-年卡').click();
  next('upgrade_member_card', async () => lost);
  await press('升级并代开PLUS会员');
  await dismiss('网络不给力');
  await seen('宝宝性别：男宝宝');
  await press('升级并代开PLUS会员');
  await seen('开通成功');
});

test('what a colleague corrects before the upgrade stays, or is told where the guide has changed it too', async () => {
  const { member, sent } = await open();
  const customer = member(OFFLINE);
  await search(OFFLINE);
  await press('修订会员信息');
  await page.getByRole('radio', { name: '男宝宝' }).click();
  await press('确认');
  await plan('禾贝PLUS-年卡').click();
  customer.name = '周小满';
  // Half of the baby from each of them would be one that neither knows.
  customer.baby.birthday = '2026-03-08';
  await press('升级并代开PLUS会员');
  await dismiss(
    '宝宝信息刚刚被他人改为暂无、2026-03-08，没有升级。再次提交将改为男宝宝、2026-03-08',
  );
  expect(sent()).toEqual([]);
  await seen('姓名：周小满');
  await seen('宝宝生日/预产期：2026-03-08');
  customer.name = '周小新';
  await press('升级并代开PLUS会员');
  await seen('开通成功');
  expect(sent()[0]).toMatchObject({ obj: { name: '周小新', sex: '1', birthday: '2026-03-08' } });
});

test('a customer whose name a colleague has taken away isn’t upgraded without one', async () => {
  const { member, sent } = await open();
  const customer = member(OFFLINE);
  await search(OFFLINE);
  await press('修订会员信息');
  await page.getByRole('radio', { name: '男宝宝' }).click();
  await press('确认');
  await plan('禾贝PLUS-年卡').click();
  customer.name = '';
  await press('升级并代开PLUS会员');
  await dismiss(/会员信息刚刚被他人修改，没有升级：\s*会员姓名未填/);
  expect(sent()).toEqual([]);
});

test('a name that a colleague has given since the guide’s correction is told, also after another search', async () => {
  const { member, sent } = await open();
  const customer = member(OFFLINE);
  await search(OFFLINE);
  await correctTo('小新', '男宝宝');
  await plan('禾贝PLUS-年卡').click();
  customer.name = '周小满';
  await press('搜索');
  await seen('姓名：小新');
  await press('升级并代开PLUS会员');
  await dismiss('姓名刚刚被他人改为周小满，没有升级。再次提交将改为小新');
  expect(sent()).toHaveLength(0);
  await press('升级并代开PLUS会员');
  await seen('开通成功');
  expect(sent()[0]).toMatchObject({ obj: { name: '小新' } });
});

test('what was corrected for a customer stays with him while another phone is searched for', async () => {
  const { member, sent } = await open();
  await search(OFFLINE);
  await correctTo('小新', '女宝宝');
  await search(ONLINE);
  await seen(`姓名：${member(ONLINE).name}`);
  member(OFFLINE).name = '周小满';
  await search(OFFLINE);
  await seen('姓名：小新');
  await seen('宝宝性别：女宝宝');
  await plan('禾贝PLUS-年卡').click();
  await press('升级并代开PLUS会员');
  await dismiss('姓名刚刚被他人改为周小满，没有升级。再次提交将改为小新');
  await press('升级并代开PLUS会员');
  await seen('开通成功');
  expect(sent()[0]).toMatchObject({ obj: { name: '小新', sex: '2' } });
});

test('what was corrected for a customer without a number shows with no other one', async () => {
  const { backend, member } = await open();
  changeAnswers(backend, /search_member_by_phone/, (customer) => {
    Object.assign(customer, { channel: 'offline', member_no: '' });
  });
  await search(OFFLINE);
  await correctTo('小新', '女宝宝');
  await search(ONLINE);
  await seen(`姓名：${member(ONLINE).name}`);
  await search(OFFLINE);
  await seen('姓名：小新');
});

test('what was corrected for a customer goes to nobody who has his phone by now', async () => {
  const { backend, member, sent } = await open();
  const customer = member(OFFLINE);
  await search(OFFLINE);
  await correctTo('小新', '男宝宝');
  await plan('禾贝PLUS-年卡').click();
  const { members } = backend.db.world;
  const other = members.find(
    (one) => one !== customer && profileOf(backend.db, one).state !== 'active',
  )!;
  Object.assign(other, { name: '周小满', phone: OFFLINE });
  customer.phone = '13612345670';
  await press('升级并代开PLUS会员');
  await dismiss('该手机号的会员刚刚有变动，没有升级，请核对后再操作');
  await seen('姓名：周小满');
  expect(sent()).toEqual([]);
});

test('what a colleague has upgraded a customer with meanwhile stays, and is shown first', async () => {
  const { backend, member } = await open();
  const { id, baby } = member(OFFLINE);
  await search(OFFLINE);
  await press('修订会员信息');
  await page.getByRole('radio', { name: '男宝宝' }).click();
  await press('确认');
  await plan('禾贝PLUS-年卡').click();
  const obj = { name: '周小满', sex: '2', birthday: baby.birthday, member_no: String(id) };
  const path = '/members/upgrade_member_card.json';
  await backend.request({ method: 'POST', path, body: { obj } } as BackendRequest);
  await press('升级并代开PLUS会员');
  await dismiss(/已经升级/);
  await seen('姓名：周小满');
  await press('代开PLUS会员');
  await seen('开通成功');
  expect(member(OFFLINE).name).toBe('周小满');
});

test('whom the guide chose refers this customer, and no other', async () => {
  const { next, member, backend } = await open();
  const { staff } = backend.user;
  let answer = () => {};
  next(staff.phone, async (ask) => {
    await new Promise<void>((done) => (answer = done));
    return ask();
  });
  await search(ONLINE);
  await press(/^推荐人/);
  await press(/^选择类别/);
  await press('会员');
  await field.last().fill(ONLINE);
  await seen('不能是自己');
  await field.last().fill(OFFLINE);
  await press('搜索');
  await seen('该会员不是PLUS');
  await expect.element(button('确认')).toBeDisabled();
  await field.last().fill(PLUS);
  await press('搜索');
  await seen('PLUS方案：禾贝PLUS');
  await press('确认');
  const referrer = (name: string) => expect.element(button(`推荐人 ${name}`)).toBeVisible();
  await referrer(member(PLUS).name);
  answer();
  await glance();
  await referrer(member(PLUS).name);
  await search(OFFLINE);
  await referrer(staff.name);
});

test('who works for no shop opens for the first that he may act for', async () => {
  const { backend } = playHost({ user: 'guide' });
  const { staff } = backend.user;
  const { shop_id } = staff;
  staff.shop_id = 0;
  await openMiniApp('PLusMemberOpenApp');
  staff.shop_id = shop_id;
  await search(ONLINE);
  await expect.element(button('门店 文新店')).toBeVisible();
});

test('the guide finds the last customer again, a colleague on the same phone nobody', async () => {
  const { member } = await open();
  await choose(ONLINE);
  closeMiniApp();
  await openMiniApp('PLusMemberOpenApp');
  await seen(`姓名：${member(ONLINE).name}`);
  await expect.element(confirm).toBeEnabled();
  closeMiniApp();
  playHost({ user: 'keeper' });
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toHaveValue('');
  await expect.element(confirm).not.toBeInTheDocument();
});

test.each([
  [1, '月卡', '1月'],
  [3, '3月卡', '3月'],
  [6, '半年卡', '半年'],
  [12, '年卡', '1年'],
  [18, '18月卡', '18月'],
  [24, '2年卡', '2年'],
])('a plan of %i months is called %s', (deadline, card, term) => {
  const buy_plans = [{ id: 1, deadline, open_fee: 0, original_fee: 0 }];
  const [only] = planList([{ id: 7, name: '禾贝', buy_plans }]);
  expect(only).toMatchObject({ config_id: 7, name: `禾贝-${card}`, deadlineName: term });
});
