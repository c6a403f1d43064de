import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  holdRequests,
  loseAnswers,
  lost,
  openMiniApp,
  playHost,
  seen,
} from '#host/testing.tsx';

const FREE_PHONE = '13612345678';

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = page.getByPlaceholder('请输入用户完整手机号');
const popup = page.getByText('确定更改手机号为');

afterEach(() => void vi.useRealTimers());

const later = (minutes: number) =>
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * 60_000 });

/** Opens the app for a guide whose member number is 506. */
async function open(answers?: Area) {
  const host = playHost({ user: 'guide', answers });
  const { backend, requests } = host;
  const { staff } = backend.user;
  const present = staff.phone;
  await openMiniApp('GuideChangePhoneApp');
  await expect.element(field).toBeVisible();

  return {
    ...host,
    present,
    other: backend.db.world.members[0]!,
    /** The next request with this in its path never arrives. */
    breakNext: (part: string) => answerWith(backend, new RegExp(part), () => lost, 1),
    changes: () => requests.filter(({ method }) => method !== 'GET').map(({ body }) => body),
    async memberAt(phone: string) {
      const path = `/user_changes/search_user_info.json?type=phones&value=${phone}`;
      const { body }: any = await backend.request({ method: 'GET', path });
      return body.member?.member_no;
    },
  };
}

async function check(phone: string) {
  await field.fill(phone);
  await button('更改').click();
}

async function change(phone: string) {
  await check(phone);
  await button('确认').click();
}

async function dismiss(message: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(message)).toBeVisible();
  await alert.getByRole('button').click();
}

test('guide and member move to a free phone', async () => {
  const { changes, present, memberAt } = await open();
  await check(FREE_PHONE);
  await seen('修改后的会员号为：506');
  await button('确认').click();
  await expect.element(field).toHaveValue('');
  await seen('导购信息已经更换成功，修改会员信息已在后台进行啦~');
  const member = { name: '何嘉怡', phone: present, member_no: '506', display_no: 'VIPN506' };
  expect(changes()).toEqual([
    { id: 506, new_phone: FREE_PHONE },
    {
      detail: { type: 'change_phone', params: { member, old: present, new: FREE_PHONE } },
    },
  ]);
  await seen(FREE_PHONE);
  expect(await memberAt(FREE_PHONE)).toBe('506');
});

test('a phone that belongs to a member joins the two, under the guide’s number', async () => {
  const { changes, present, other, memberAt } = await open();
  await check(other.phone);
  await seen(new RegExp(`会员“${other.name}”（会员号${other.card_no}）.*不能撤销`));
  await button('确认').click();
  await seen('导购信息已经更换成功，合并会员信息已在后台进行啦~');
  const own = { name: '何嘉怡', phone: present, member_no: '506', display_no: 'VIPN506' };
  const { name, phone, id, card_no } = other;
  expect(changes()[1]).toEqual({
    detail: {
      type: 'combine',
      params: {
        members: [own, { name, phone, member_no: String(id), display_no: card_no }],
        retain: { phone, member_no: '506' },
      },
    },
  });
  expect(await memberAt(phone)).toBe('506');
});

test('who corrects his phone while the members are still being joined takes no customer’s card along', async () => {
  // Accepted, and carried out later.
  const { changes, other } = await open({
    'POST /user_changes.json': () => ({ change: { id: 1, status: 'init' } }),
  });
  await change(other.phone);
  await dismiss('已在后台进行');
  await expect.element(page.getByText(other.phone)).toBeVisible();
  await check(FREE_PHONE);
  await seen('正在再处理中，可稍后再试');
  expect(changes()).toHaveLength(2);
});

test('a card that staff are still merging follows no guide, who keeps his phone', async () => {
  const { backend, changes, present, other, memberAt } = await open();
  const { name, phone, id, card_no } = other;
  const card = { name, phone, member_no: String(id), display_no: card_no };
  const kept = { ...card, member_no: '7', display_no: 'VIP7', phone: '13612345670' };
  const detail = { type: 'combine', params: { members: [card, kept], retain: kept } };
  const created_at = dayjs().format('YYYY-MM-DD HH:mm:ss');
  backend.db
    .table('member_changes', (): object[] => [])
    .unshift({ id: 9000, change_type: 'combine', detail, created_at, created_by: '王海燕' });
  await change(phone);
  await dismiss(/另一项修改还在处理中（.*王海燕）/);
  await expect.element(field).toHaveValue(phone);
  expect(changes()).toEqual([]);
  expect(await memberAt(present)).toBe('506');
});

test('a phone that became a customer’s while the question stood there is not the guide’s either', async () => {
  const { backend, changes, other } = await open();
  await check(FREE_PHONE);
  await seen('修改后的会员号为：506');
  const customer = { ...other, id: 1, name: '新会员', phone: FREE_PHONE, card_no: 'VIP1' };
  backend.db.world.members.push(customer);
  await button('确认').click();
  await dismiss(/新手机号现在已有会员卡（新会员）.*没有提交/);
  await expect.element(field).toHaveValue(FREE_PHONE);
  expect(changes()).toEqual([]);
});

test.each([
  ['12345678901', '请输入正确的手机号码'],
  ['1361234567', '请输入正确的手机号码'],
  ['13805713542', '不能是重复的'],
])('%s is refused as it is typed', async (phone, fault) => {
  await open();
  await field.fill(phone);
  await seen(fault);
  await expect.element(button('更改')).toBeDisabled();
});

test('a phone that another guide has stops the change', async () => {
  const { backend, changes } = await open();
  await check(backend.db.world.staff[0]!.phone);
  await seen('该手机号已经有对应的导购啦~');
  await button('知道了').click();
  await expect.element(popup).not.toBeInTheDocument();
  expect(changes()).toEqual([]);
});

test('a guide without member data is stopped before anything changes', async () => {
  const { backend, changes } = await open();
  answerWith(backend, /search_user_info/, () => ({ status: 200, body: {} }));
  await check(FREE_PHONE);
  await seen('您的会员信息不存在或者正在再处理中，可稍后再试~');
  expect(changes()).toEqual([]);
});

test('what is confirmed is what was checked, whatever was typed since', async () => {
  const { backend, changes } = await open();
  const answer = holdRequests(backend, /^/);
  await check(FREE_PHONE);
  await field.fill('13612345679');
  answer();
  await seen(`确定更改手机号为：${FREE_PHONE}`);
  await button('确认').click();
  await seen('已在后台进行');
  expect(changes()[0]).toMatchObject({ new_phone: FREE_PHONE });
});

test.each([
  ['search_user_info', 0],
  ['find_guide_by_phone', 0],
  ['change_phone', 1],
])('when %s gets no answer, the next attempt does everything', async (part, refused) => {
  const { breakNext, changes, memberAt } = await open();
  breakNext(part);
  await check(FREE_PHONE);
  if (refused) {
    await button('确认').click();
    await dismiss('网络不给力');
  } else {
    await seen('网络不给力');
    await expect.element(popup).not.toBeInTheDocument();
  }
  await expect.element(field).toHaveValue(FREE_PHONE);
  expect(changes()).toHaveLength(0);
  if (refused) {
    // The back-end may still be at work: another phone would contradict the first.
    await change('13612345679');
    await dismiss('没有收到结果');
    expect(changes()).toHaveLength(0);
    later(2);
  }
  await change(FREE_PHONE);
  await seen('已在后台进行');
  expect(await memberAt(FREE_PHONE)).toBe('506');
});

test('without knowing whose the new phone is, nothing can be confirmed', async () => {
  const { breakNext, changes, other } = await open();
  await check(FREE_PHONE);
  await button('取消').click();
  await expect.element(field).toHaveValue(FREE_PHONE);

  breakNext(`value=${other.phone}`);
  await check(other.phone);
  await seen('网络不给力');
  await expect.element(button('确认')).toBeDisabled();
  await button('重新加载').click();
  await button('确认').click();
  await seen('已在后台进行');
  expect(changes()[1]).toMatchObject({ detail: { type: 'combine' } });
});

test.each([
  ['修改', []],
  ['合并', [{ id: 1, name: '新会员', phone: FREE_PHONE, card_no: 'VIP1' }]],
])(
  'a member who could not follow is sent after the guide days later (%s)',
  async (word, joined) => {
    const { backend, breakNext, present, other, memberAt } = await open();
    breakNext('POST /user_changes.json');
    await change(FREE_PHONE);
    await dismiss('网络不给力');
    closeMiniApp();
    later(3 * 24 * 60);
    // Members who have registered with the new phone since.
    backend.db.world.members.push(...joined.map((member) => ({ ...other, ...member })));
    await openMiniApp('GuideChangePhoneApp');
    await seen(`您的手机号已经更换，会员信息还没有${word}，请重新提交。`);
    expect(page.getByText(/不能撤销/).elements()).toHaveLength(joined.length);
    expect(await memberAt(present)).toBe('506');
    await button('重新提交').click();
    await seen('已在后台进行');
    await expect.element(field).toBeVisible();
    expect(await memberAt(FREE_PHONE)).toBe('506');
  },
);

test('no customer is joined whom the guide hasn’t been warned of', async () => {
  const { backend, changes, other } = await open();
  const comeRound = answerWith(backend, /^POST/, () => ({
    status: 422,
    body: { message: '正在盘点' },
  }));
  await change(FREE_PHONE);
  await dismiss('正在盘点');
  comeRound();
  await seen('您的手机号已经更换，会员信息还没有修改，请重新提交。');
  const { members } = backend.db.world;
  members.push({ ...other, id: 1, name: '新会员', phone: FREE_PHONE, card_no: 'VIP1' });
  const sent = changes().length;
  await button('重新提交').click();
  await dismiss(/新手机号现在已有会员卡（新会员）/);
  await seen(/会员“新会员”（会员号VIP1）.*不能撤销/);
  expect(changes()).toHaveLength(sent);

  members.at(-1)!.phone = '13612345670';
  members.push({ ...other, id: 2, name: '另一位', phone: FREE_PHONE, card_no: 'VIP2' });
  await button('重新提交').click();
  await dismiss(/新会员（VIP1）的会员卡与查询时不同/);
  await seen(/会员“另一位”（会员号VIP2）.*不能撤销/);
  expect(changes()).toHaveLength(sent);
});

test('a guide whose phone did change, though nobody said so, still takes the member along', async () => {
  const { backend, memberAt } = await open();
  loseAnswers(backend, /change_phone/, 1);
  await change(FREE_PHONE);
  await seen('已在后台进行');
  expect(await memberAt(FREE_PHONE)).toBe('506');
});

test('a member change that did arrive is not sent again', async () => {
  const { backend, changes } = await open();
  loseAnswers(backend, /^POST .user_changes/, 1);
  await change(FREE_PHONE);
  await seen('已在后台进行');
  await button('知道了').click();
  await seen(FREE_PHONE);
  await expect.element(field).toBeVisible();
  expect(changes()).toHaveLength(2);
});

test('a member who followed late, though nobody said so, follows to the next phone too', async () => {
  const { backend, memberAt } = await open();
  let arrive: () => unknown = () => expect.unreachable('nothing was sent');
  const comeRound = answerWith(backend, /^POST .user_changes/, (ask) => {
    arrive = ask;
    return lost;
  });
  await change(FREE_PHONE);
  await dismiss('没有收到结果');
  await expect.element(button('重新提交')).toBeVisible();
  comeRound();
  await arrive();
  later(1);
  await closeMiniApp();
  await openMiniApp('GuideChangePhoneApp');
  await seen(FREE_PHONE);
  await change('13612345679');
  await seen('已在后台进行');
  expect(await memberAt('13612345679')).toBe('506');
});

test('a guide who can’t be shown after the change can be loaded again', async () => {
  const { breakNext } = await open();
  breakNext('find_guide_by_user_id');
  await change(FREE_PHONE);
  await seen('已在后台进行');
  await button('知道了').click();
  await button('重新加载').click();
  await seen(FREE_PHONE);
});

test('without the guide the app has nothing to offer and closes', async () => {
  const { calls } = playHost({ user: 'guide', network: 'fail' });
  await openMiniApp('GuideChangePhoneApp');
  await button('确定').click();
  expect(calls.at(-1)?.[0]).toBe('back');
});

test.each([
  ['without a guide', {}],
  ['without an answer', null],
])('an answer %s is a failure, not an empty card', async (_, body) => {
  playHost({ user: 'guide', answers: { 'GET /guides/find_guide_by_user_id.json': () => body } });
  await openMiniApp('GuideChangePhoneApp');
  await expect.element(button('确定')).toBeVisible();
  await seen('重新加载');
  await expect.element(page.getByText('导购姓名')).not.toBeInTheDocument();
});

test.each([
  [null, '没有收到结果，请稍后再试，不会重复提交'],
  [{}, '没有收到结果，请稍后再试，不会重复提交'],
  [{ success: false, message: '请稍后再试' }, '请稍后再试'],
  [{ success: false }, '更换失败'],
])('a change of the guide answered with %o is no success', async (body, told) => {
  const { changes } = await open({ 'PUT /guides/:id/change_phone.json': () => body });
  await change(FREE_PHONE);
  await dismiss(told);
  await expect.element(field).toHaveValue(FREE_PHONE);
  expect(changes()).toHaveLength(1);
});

test('a change of the member answered without it is still to be sent', async () => {
  await open({ 'POST /user_changes.json': () => ({ success: false }) });
  await change(FREE_PHONE);
  await dismiss('处理失败');
  await expect.element(button('重新提交')).toBeVisible();
});

test.each([
  ['refused', () => refuse(422, '手机号格式不正确'), '手机号格式不正确'],
  ['left open', () => refuse(500, '服务繁忙'), '服务繁忙'],
])('a change that was %s says nothing to the guide who has that phone', async (_, answer, told) => {
  const { backend } = await open({ 'PUT /guides/:id/change_phone.json': answer });
  await change(FREE_PHONE);
  await dismiss(told);
  closeMiniApp();
  const owner = backend.db.world.staff.find(({ id }) => id !== backend.user.staff.id)!;
  owner.phone = FREE_PHONE;
  backend.user.staff = owner;
  await openMiniApp('GuideChangePhoneApp');
  await seen(FREE_PHONE);
  await expect.element(field).toBeVisible();
  await expect.element(field).toHaveValue('');
});

test('the old phone of a try that nobody came back to is gone from the device after a month', async () => {
  const former = '13900000000';
  const kept = JSON.stringify({ guide: 1, phone: former, member_no: '1' });
  await AsyncStorage.setItem('guide-phone-change/all/13900000001', kept);
  const { breakNext, present } = await open();
  breakNext('change_phone');
  await change(FREE_PHONE);
  await dismiss('网络不给力');
  const texts = async () =>
    JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
  expect(await texts()).toMatch(new RegExp(`${former}.*${present}|${present}.*${former}`));
  later(31 * 24 * 60);
  const restarted = new URL(`../../../store/journal.ts?${Math.random()}`, import.meta.url).href;
  const { journal } = await import(/* @vite-ignore */ restarted);
  await journal('order').remember('6', { at: Date.now() });
  await expect.poll(texts).not.toContain(present);
  expect(await texts()).not.toContain(former);
});

test.each(['{', 'null', '{"phone":""}'])(
  'a damaged memory (%s) is no hindrance',
  async (memory) => {
    await import('#index.ts');
    await AsyncStorage.setItem('guide-phone-change/all/13805713542', memory);
    const { present } = await open();
    expect(present).toBe('13805713542');
  },
);

/** A click of the test would scroll to what is cut off. */
function isReachable(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}

test('on its side the phone still offers the answers of the confirmation', async () => {
  const { innerWidth: width, innerHeight: height } = window;
  await page.viewport(667, 320);
  try {
    await open();
    await check(FREE_PHONE);
    await seen('注意线下ERP会员手机号也需要同步修改');
    for (const name of ['取消', '确认']) {
      await expect.poll(() => isReachable(button(name).element())).toBe(true);
    }
  } finally {
    await page.viewport(width, height);
  }
});

test('how a check ended concerns nobody once its screen is left', async () => {
  let answer = () => {};
  const late = async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    return {};
  };
  const { backend, requests } = await open();
  answerWith(backend, /search_user_info/, async (_, wanted) => {
    requests.push(wanted);
    return { status: 200, body: await late() };
  });
  await check(FREE_PHONE);
  await seen('正在查询您的会员信息...');
  closeMiniApp();
  answer();
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('left before the guide failed to load, it says and closes nothing', async () => {
  let answer = () => {};
  const late = async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    refuse(500, '服务繁忙');
  };
  const { calls, requests } = playHost({
    user: 'guide',
    answers: { 'GET /guides/find_guide_by_user_id.json': late },
  });
  await openMiniApp('GuideChangePhoneApp');
  await expect.poll(() => requests.length).toBe(1);
  closeMiniApp();
  answer();
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expect.element(button('确定')).not.toBeInTheDocument();
  expect(calls).toEqual([]);
});
