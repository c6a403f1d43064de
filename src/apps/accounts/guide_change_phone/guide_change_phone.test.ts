/*
 * Drives a guide's change of phone in a browser against a played back-end with its own staff and
 * members. The usual path is `open`, which waits for the guide, then `check`, which has a typed
 * phone checked, and then the popup, whose confirmation sends a PUT for the guide and a POST for
 * the member card. Tests look at the shown texts, at the recorded requests and, through
 * `memberNumberOf`, at what the back-end holds afterwards. Interceptions and held requests put
 * failures and delays between these steps.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  clearList,
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  playHost,
  timedOut,
  waitForLateAnswer,
} from '#host/testing.tsx';

/**
 * No guide and no member has this phone, so confirming it changes the member card without a merge.
 */
const UNUSED_PHONE = '13612345678';

/**
 * `exact` keeps a name from also matching buttons that merely contain it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Locators look for their element at each use, so they can be made before the app is open.
 */
const field = page.getByPlaceholder('请输入用户完整手机号');
const popup = page.getByText('确定更改手机号为');

/** Opens the app for a guide whose member number is 506. */
async function open(answers?: Area) {
  const host = playHost({ user: 'guide', answers });
  const { backend, requests } = host;
  const { staff } = backend.user;
  // Read before any change, because the expected requests contain the phone that the guide had at
  // first.
  const oldPhone = staff.phone;
  await openMiniApp('GuideChangePhoneApp');
  // The screen shows the field only after loading. Interceptions that a test sets after `open`
  // therefore affect the check and the change, not the first load of the guide.
  await expect.element(field).toBeVisible();

  return {
    ...host,
    oldPhone,
    otherMember: backend.db.world.members[0]!,
    /** Makes the next request with `part` in its path time out, before it reaches the back-end. */
    breakNext: (part: string) => interceptRequests(backend, new RegExp(part), () => timedOut, 1),
    /** What the back-end was asked to change. */
    changes: () => requests.filter(({ method }) => method !== 'GET').map(({ body }) => body),
    /** The number of the member card that has the phone. */
    async memberNumberOf(phone: string) {
      // Asks the back-end directly, so the result doesn't depend on what the screen shows. It is
      // undefined if the answer has no member.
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

/**
 * The confirm button is enabled only once the popup's search has loaded, so the second click
 * depends on that search. The outcome is left for the test to await.
 */
async function change(phone: string) {
  await check(phone);
  await button('确认').click();
}

/**
 * Works for any button text, but needs an alert with a single button.
 */
async function dismiss(message: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(message)).toBeVisible();
  await alert.getByRole('button').click();
}

test('an unused phone number is saved for the guide and on the member card', async () => {
  const { requests, oldPhone, memberNumberOf } = await open();
  await check(UNUSED_PHONE);
  await expectText('修改后的会员号为：506');
  // Drops the requests of the load and the check, so that the list begins with the change itself.
  clearList(requests);
  await button('确认').click();
  await expect.element(field).toHaveValue('');
  await expectText('导购信息已经更换成功，修改会员信息已在后台进行啦~');
  const member = { name: '何嘉怡', phone: oldPhone, member_no: '506', display_no: 'VIPN506' };
  const detail = { type: 'change_phone', params: { member, old: oldPhone, new: UNUSED_PHONE } };
  // The member card is changed right after the guide, without another request in between.
  expect(requests.slice(0, 2).map(({ method, body }) => [method, body])).toEqual([
    ['PUT', { id: 506, new_phone: UNUSED_PHONE }],
    ['POST', { detail }],
  ]);
  // The field is empty by now, so the phone can only come from the cell with the guide's present
  // phone, which shows that the guide was loaded again.
  await expectText(UNUSED_PHONE);
  expect(await memberNumberOf(UNUSED_PHONE)).toBe('506');
});

test('if a member has the new phone, the cards are merged under the number of the guide’s card', async () => {
  const { changes, oldPhone, otherMember, memberNumberOf } = await open();
  await check(otherMember.phone);
  await expectText(
    new RegExp(`会员“${otherMember.name}”（会员号${otherMember.card_no}）.*不能撤销`),
  );
  await button('确认').click();
  await expectText('导购信息已经更换成功，合并会员信息已在后台进行啦~');
  const own = { name: '何嘉怡', phone: oldPhone, member_no: '506', display_no: 'VIPN506' };
  const { name, phone, id, card_no } = otherMember;
  // Entry 0 is the PUT for the guide, and entry 1 the POST for the cards. `retain` mixes the two
  // cards: the phone of the other member with the number of the guide's own card.
  expect(changes()[1]).toEqual({
    detail: {
      type: 'combine',
      params: {
        members: [own, { name, phone, member_no: String(id), display_no: card_no }],
        retain: { phone, member_no: '506' },
      },
    },
  });
  expect(await memberNumberOf(phone)).toBe('506');
});

// The first phone has 11 digits but no valid beginning, and the second has only 10 digits.
test.each([
  ['12345678901', '请输入正确的手机号码'],
  ['1361234567', '请输入正确的手机号码'],
  // The guide's present phone.
  ['13805713542', '不能是重复的'],
])('%s is refused as it is typed', async (phone, fault) => {
  await open();
  await field.fill(phone);
  await expectText(fault);
  await expect.element(button('更改')).toBeDisabled();
});

test('nothing changes if another guide has the new phone', async () => {
  const { backend, changes } = await open();
  await check(backend.db.world.staff[0]!.phone);
  await expectText('该手机号已经有对应的导购啦~');
  await button('知道了').click();
  await expect.element(popup).not.toBeInTheDocument();
  expect(changes()).toEqual([]);
});

test('a guide without member data is stopped before anything changes', async () => {
  const { backend, changes } = await open();
  // An empty body has no `member`, which stands for a guide without a card.
  interceptRequests(backend, /search_user_info/, () => ({ status: 200, body: {} }));
  await check(UNUSED_PHONE);
  await expectText('您的会员信息不存在或者正在再处理中，可稍后再试~');
  expect(changes()).toEqual([]);
});

test('the confirmation names the checked phone, even if another was typed since', async () => {
  const { backend, changes } = await open();
  // The pattern matches every path, so the whole check waits while another phone is typed.
  const answer = holdRequests(backend, /^/);
  await check(UNUSED_PHONE);
  await field.fill('13612345679');
  answer();
  await expectText(`确定更改手机号为：${UNUSED_PHONE}`);
  await button('确认').click();
  await expectText('已在后台进行');
  expect(changes()[0]).toMatchObject({ new_phone: UNUSED_PHONE });
});

// The parts are in the order of the requests: the first two belong to the check, before the popup
// opens, and the third is the change after the confirmation.
test.each(['search_user_info', 'find_guide_by_phone', 'change_phone'])(
  'after %s got no answer, the next attempt makes the change',
  async (part) => {
    const { breakNext, changes, memberNumberOf } = await open();
    breakNext(part);
    await check(UNUSED_PHONE);
    if (part === 'change_phone') {
      await button('确认').click();
      await dismiss('网络不给力');
    } else {
      await expectText('网络不给力');
      await expect.element(popup).not.toBeInTheDocument();
    }
    await expect.element(field).toHaveValue(UNUSED_PHONE);
    // The request that timed out isn't counted. `breakNext` breaks a single request, so the second
    // attempt gets through.
    expect(changes()).toHaveLength(0);
    await change(UNUSED_PHONE);
    await expectText('已在后台进行');
    expect(await memberNumberOf(UNUSED_PHONE)).toBe('506');
  },
);

test('a new phone can be confirmed only after the search for its member card', async () => {
  const { breakNext, changes, otherMember } = await open();
  await check(UNUSED_PHONE);
  await button('取消').click();
  await expect.element(field).toHaveValue(UNUSED_PHONE);

  // The search for the first phone has succeeded, but doesn't count for the second one.
  breakNext(`value=${otherMember.phone}`);
  // The pattern contains the new phone, so the check of the guide's own card, which searches by
  // the old phone, still succeeds and the popup opens.
  await check(otherMember.phone);
  await expectText('网络不给力');
  await expect.element(button('确认')).toBeDisabled();
  await button('重新加载').click();
  await button('确认').click();
  await expectText('已在后台进行');
  // "combine" shows that the result for the second phone was used. The result for the first one,
  // which has no card, would have led to "change_phone".
  expect(changes()[1]).toMatchObject({ detail: { type: 'combine' } });
});

test('a guide who failed to load after the change can be loaded again', async () => {
  const { breakNext } = await open();
  // Set after the first load, so it hits the load that follows the change.
  breakNext('find_guide_by_user_id');
  await change(UNUSED_PHONE);
  await expectText('已在后台进行');
  await button('知道了').click();
  await button('重新加载').click();
  await expectText(UNUSED_PHONE);
});

test('the app closes when the guide fails to load', async () => {
  const { calls } = playHost({ user: 'guide', network: 'fail' });
  await openMiniApp('GuideChangePhoneApp');
  await button('确定').click();
  expect(calls.at(-1)?.[0]).toBe('back');
});

// Neither body describes a guide, so both must lead to the error view instead of a form with empty
// cells.
test.each([{}, null])('an answer of %j in place of the guide is a failure', async (body) => {
  playHost({ user: 'guide', answers: { 'GET /guides/find_guide_by_user_id.json': () => body } });
  await openMiniApp('GuideChangePhoneApp');
  await expect.element(button('确定')).toBeVisible();
  await expectText('重新加载');
  await expect.element(page.getByText('导购姓名')).not.toBeInTheDocument();
});

test.each([
  [{ success: false, message: '请稍后再试' }, '请稍后再试'],
  [{ success: false }, '更换失败'],
])('a change answered with %o is a failure', async (body, shown) => {
  const { changes } = await open({ 'PUT /guides/:id/change_phone.json': () => body });
  await change(UNUSED_PHONE);
  await dismiss(shown);
  await expect.element(field).toHaveValue(UNUSED_PHONE);
  // Only the PUT was sent: the member card stays untouched if the guide's own change is refused.
  expect(changes()).toHaveLength(1);
});

test('if only the member card can’t be changed, the guide first reads that their own phone was', async () => {
  await open({ 'POST /user_changes.json': () => ({ success: false }) });
  await change(UNUSED_PHONE);
  await expectText('导购信息更换成功');
  await dismiss('处理失败');
  // The guide's phone remains changed although the card's change failed, as nothing takes it back.
  await expectText(UNUSED_PHONE);
});

// An answer without `success` doesn't count as a refusal, neither for the guide nor for the card.
test('the member card follows the guide if the answers don’t describe the changes', async () => {
  const { changes } = await open({
    'PUT /guides/:id/change_phone.json': () => ({}),
    'POST /user_changes.json': () => ({}),
  });
  await change(UNUSED_PHONE);
  await expectText('导购信息已经更换成功，修改会员信息已在后台进行啦~');
  // `toMatchObject` compares the length of the array, so there are exactly two changes. The empty
  // `detail` matches any object.
  expect(changes()).toMatchObject([{ new_phone: UNUSED_PHONE }, { detail: {} }]);
});

/** Whether the user can press the element without scrolling. `click` would scroll to it by itself. */
function isReachable(element: Element) {
  // Tests the centre: a button at left 20 with a width of 100 is probed at 70. `elementFromPoint`
  // gives the topmost element, which may be a child such as the label, hence `contains`. Outside
  // the window it gives null, for which `contains` is false.
  const { left, top, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}

test('in landscape the confirmation still shows its buttons', async () => {
  const { innerWidth: width, innerHeight: height } = window;
  await page.viewport(667, 320);
  try {
    await open();
    await check(UNUSED_PHONE);
    await expectText('注意线下ERP会员手机号也需要同步修改');
    for (const name of ['取消', '确认']) {
      // Polls, as the popup may not have reached its final place at once.
      await expect.poll(() => isReachable(button(name).element())).toBe(true);
    }
  } finally {
    // Restores the size even after a failure, because later tests use the same window.
    await page.viewport(width, height);
  }
});

test('the result of a check does not show after the screen was left', async () => {
  const { backend } = await open();
  interceptRequests(backend, /search_user_info/, () => ({ status: 200, body: {} }));
  // The empty answer would raise the alert about missing member data. Holding it lets the screen
  // close first.
  const answer = holdRequests(backend, /search_user_info/);
  await check(UNUSED_PHONE);
  await expectText('正在查询您的会员信息...');
  closeMiniApp();
  answer();
  // Without this wait the next check would pass at once, before the late answer could show
  // anything.
  await waitForLateAnswer();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('a failed load does not show after the app was left', async () => {
  const { backend, calls } = playHost({ user: 'guide', network: 'fail' });
  // Set before the app opens, so that the very first load is held.
  const answer = holdRequests(backend, /^/);
  await openMiniApp('GuideChangePhoneApp');
  await expectText('加载中...');
  closeMiniApp();
  answer();
  await waitForLateAnswer();
  await expect.element(button('确定')).not.toBeInTheDocument();
  // A late `back` would close whatever the host shows after this app.
  expect(calls).toEqual([]);
});
