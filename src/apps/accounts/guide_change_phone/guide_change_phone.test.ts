import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  playHost,
  timedOut,
} from '#host/testing.tsx';

const FREE_PHONE = '13612345678';

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = page.getByPlaceholder('请输入用户完整手机号');
const popup = page.getByText('确定更改手机号为');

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
    breakNext: (part: string) => interceptRequests(backend, new RegExp(part), () => timedOut, 1),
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

test('a free phone becomes that of the guide and of the member card', async () => {
  const { requests, changes, present, memberAt } = await open();
  await check(FREE_PHONE);
  await expectText('修改后的会员号为：506');
  requests.length = 0;
  await button('确认').click();
  await expect.element(field).toHaveValue('');
  await expectText('导购信息已经更换成功，修改会员信息已在后台进行啦~');
  // Nothing else is asked for in between.
  expect(requests.slice(0, 2).map(({ method }) => method)).toEqual(['PUT', 'POST']);
  const member = { name: '何嘉怡', phone: present, member_no: '506', display_no: 'VIPN506' };
  expect(changes()).toEqual([
    { id: 506, new_phone: FREE_PHONE },
    {
      detail: { type: 'change_phone', params: { member, old: present, new: FREE_PHONE } },
    },
  ]);
  await expectText(FREE_PHONE);
  expect(await memberAt(FREE_PHONE)).toBe('506');
});

test('a change to the phone of a member merges the two cards, under the guide’s number', async () => {
  const { changes, present, other, memberAt } = await open();
  await check(other.phone);
  await expectText(new RegExp(`会员“${other.name}”（会员号${other.card_no}）.*不能撤销`));
  await button('确认').click();
  await expectText('导购信息已经更换成功，合并会员信息已在后台进行啦~');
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

test.each([
  ['12345678901', '请输入正确的手机号码'],
  ['1361234567', '请输入正确的手机号码'],
  ['13805713542', '不能是重复的'],
])('%s is refused as it is typed', async (phone, fault) => {
  await open();
  await field.fill(phone);
  await expectText(fault);
  await expect.element(button('更改')).toBeDisabled();
});

test('a phone that another guide has stops the change', async () => {
  const { backend, changes } = await open();
  await check(backend.db.world.staff[0]!.phone);
  await expectText('该手机号已经有对应的导购啦~');
  await button('知道了').click();
  await expect.element(popup).not.toBeInTheDocument();
  expect(changes()).toEqual([]);
});

test('a guide without member data is stopped before anything changes', async () => {
  const { backend, changes } = await open();
  interceptRequests(backend, /search_user_info/, () => ({ status: 200, body: {} }));
  await check(FREE_PHONE);
  await expectText('您的会员信息不存在或者正在再处理中，可稍后再试~');
  expect(changes()).toEqual([]);
});

test('the confirmation names the phone that was checked, whatever was typed since', async () => {
  const { backend, changes } = await open();
  const answer = holdRequests(backend, /^/);
  await check(FREE_PHONE);
  await field.fill('13612345679');
  answer();
  await expectText(`确定更改手机号为：${FREE_PHONE}`);
  await button('确认').click();
  await expectText('已在后台进行');
  expect(changes()[0]).toMatchObject({ new_phone: FREE_PHONE });
});

test.each([
  ['search_user_info', false],
  ['find_guide_by_phone', false],
  ['change_phone', true],
])(
  'after %s got no answer, the change can be made by the next press',
  async (part, isConfirmed) => {
    const { breakNext, changes, memberAt } = await open();
    breakNext(part);
    await check(FREE_PHONE);
    if (isConfirmed) {
      await button('确认').click();
      await dismiss('网络不给力');
    } else {
      await expectText('网络不给力');
      await expect.element(popup).not.toBeInTheDocument();
    }
    await expect.element(field).toHaveValue(FREE_PHONE);
    expect(changes()).toHaveLength(0);
    await change(FREE_PHONE);
    await expectText('已在后台进行');
    expect(await memberAt(FREE_PHONE)).toBe('506');
  },
);

test('a new phone can be confirmed only once its member was looked up', async () => {
  const { breakNext, changes, other } = await open();
  await check(FREE_PHONE);
  await button('取消').click();
  await expect.element(field).toHaveValue(FREE_PHONE);

  breakNext(`value=${other.phone}`);
  await check(other.phone);
  await expectText('网络不给力');
  await expect.element(button('确认')).toBeDisabled();
  await button('重新加载').click();
  await button('确认').click();
  await expectText('已在后台进行');
  expect(changes()[1]).toMatchObject({ detail: { type: 'combine' } });
});

test('a guide who failed to load after the change can be loaded again', async () => {
  const { breakNext } = await open();
  breakNext('find_guide_by_user_id');
  await change(FREE_PHONE);
  await expectText('已在后台进行');
  await button('知道了').click();
  await button('重新加载').click();
  await expectText(FREE_PHONE);
});

test('the app closes when the guide fails to load', async () => {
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
  await expectText('重新加载');
  await expect.element(page.getByText('导购姓名')).not.toBeInTheDocument();
});

test.each([
  [{}, '没有收到结果，请核对后再试'],
  [{ success: false, message: '请稍后再试' }, '请稍后再试'],
  [{ success: false }, '更换失败'],
])('a change of the guide answered with %o is no success', async (body, told) => {
  const { changes } = await open({ 'PUT /guides/:id/change_phone.json': () => body });
  await change(FREE_PHONE);
  await dismiss(told);
  await expect.element(field).toHaveValue(FREE_PHONE);
  expect(changes()).toHaveLength(1);
});

/** A click of the test would scroll to what is cut off. */
function isReachable(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}

test('in landscape the confirmation still shows its buttons', async () => {
  const { innerWidth: width, innerHeight: height } = window;
  await page.viewport(667, 320);
  try {
    await open();
    await check(FREE_PHONE);
    await expectText('注意线下ERP会员手机号也需要同步修改');
    for (const name of ['取消', '确认']) {
      await expect.poll(() => isReachable(button(name).element())).toBe(true);
    }
  } finally {
    await page.viewport(width, height);
  }
});

test('the result of a check does not show once its screen was left', async () => {
  let answer = () => {};
  const late = async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    return {};
  };
  const { backend, requests } = await open();
  interceptRequests(backend, /search_user_info/, async (_, wanted) => {
    requests.push(wanted);
    return { status: 200, body: await late() };
  });
  await check(FREE_PHONE);
  await expectText('正在查询您的会员信息...');
  closeMiniApp();
  answer();
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('a failed load does not show once the app was left', async () => {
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
