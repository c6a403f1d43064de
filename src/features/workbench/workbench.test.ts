/*
 * Opens whole role apps in a browser against a played host and back-end, and works them as a user
 * would, by pressing buttons and tabs. Answers are given per request, so a test can refuse, hold
 * or change them midway. What reaches the outside is read from `calls`, the host functions called,
 * and from `requests`, those sent to the back-end. Most steps wait by polling, since loads and
 * renders finish at their own time.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { openLink } from '#host/browser/play_host.ts';
import {
  expectText,
  type HostSettings,
  holdRequests,
  leavePhoneForHours,
  press,
} from '#host/testing.tsx';
import { openRoleApp } from './testing';

/**
 * Keys for the answers of the played back-end: the applications in groups, the shops that the user
 * may enter, and the count of unread messages.
 */
const GROUPS = 'GET /velora_mobile/workbench.json';
const SHOPS = 'GET /super_data/shops/accessibles.json';
const UNREAD = 'GET /messaging/topics/personal/unread_messages_count.json';

/** The data of the last user stays. A test that loads it for the first time needs a `user` of its own. */
const open = (answers: Area, options: HostSettings = {}) =>
  openRoleApp('SuperAdminApp', { answers, ...options });

/** An application that needs a shop, as the mark ":shopId" in its link tells. */
const withShop = {
  // The mark stands before the fragment and directly after a value, so the tests also show that
  // 'from=a' and '#day' survive its removal.
  [GROUPS]: () => [
    {
      label: '门店',
      children: [{ id: 7, label: '盘点', url: '/rn.html?app=Stock&from=a:shopId#day' }],
    },
  ],
};

test('an application without a picture has the icon that the back-end names', async () => {
  const icons = ['shopping_basket', 'insert_chart', 'assignment', ''];
  const children = icons.map((icon, id) => ({ id, label: `应用${id}`, url: '/', icon }));
  await open({ [GROUPS]: () => [{ label: '门店', children }] });
  // Waits for the last application first, because `element()` below reads the page at once and
  // doesn't wait.
  await expectText('应用3');
  const [basket, chart, assignment, unnamed] = icons.map((_, id) =>
    page
      .getByRole('button', { name: `应用${id}` })
      .element()
      .querySelector('path')!
      .getAttribute('d'),
  );
  // The glyphs have no names in the page, so they are told apart by the outline of their first
  // path.
  expect(new Set([basket, chart, assignment]).size).toBe(3);
  // The default icon.
  expect(unnamed).toBe(assignment);
});

test('a user with a single shop need not pick it', async () => {
  // The link loses ':shopId' and gains the application's id and the shop before the fragment:
  // 'from=a:shopId#day' becomes 'from=a&id=7&shop_id=3#day'.
  const { calls } = await open({ ...withShop, [SHOPS]: () => [{ id: 3, name: '文新店' }] });
  await press('盘点');
  await expect
    .poll(() => calls.at(-1))
    .toEqual(['jump', '/rn.html?app=Stock&from=a&id=7&shop_id=3#day']);
});

test('a user with several shops picks one, and the last choice is marked', async () => {
  const { calls } = await open({
    ...withShop,
    [SHOPS]: () => [
      { id: 3, name: '文新店' },
      { id: 4, name: '古墩店' },
    ],
  });
  await press('盘点');
  // Before any choice, the first shop is marked.
  await expect.element(page.getByRole('radio', { name: '文新店' })).toBeChecked();
  // The second shop is chosen because the first is marked anyway, so the mark after the next press
  // can come only from this choice.
  await page.getByRole('radio', { name: '古墩店' }).click();
  await expect
    .poll(() => calls.at(-1))
    .toEqual(['jump', '/rn.html?app=Stock&from=a&id=7&shop_id=4#day']);
  await press('盘点');
  await expect.element(page.getByRole('radio', { name: '古墩店' })).toBeChecked();
});

test.each([
  ['https://velora.sample.test/stock?a=1', '陈国栋'],
  ['https://partner.test/stock?a=1', undefined],
])('the owner workbench passes the user only to our own hosts: %s', async (url, userName) => {
  const apps = [{ label: '门店', children: [{ id: 7, label: '盘点', url }] }];
  const { calls } = await openRoleApp('RetailerOwnerPreparations', {
    answers: { [GROUPS]: () => apps },
  });
  await press('盘点');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('jump');
  const { searchParams } = new URL(String(calls.at(-1)![1]));
  // Both hosts get the application's `id` next to the link's own 'a'. The `retailer` parameter,
  // which holds the user as JSON, is added for the first host alone.
  expect([...searchParams.keys()]).toEqual(userName ? ['a', 'id', 'retailer'] : ['a', 'id']);
  // Without the parameter the fallback '{}' has no name, which gives the undefined that the second
  // case expects.
  expect(JSON.parse(searchParams.get('retailer') ?? '{}').name).toBe(userName);
});

test('shops that failed to load are loaded again by a press, and a later press opens the application', async () => {
  // Read at each request, so flipping it changes the next answer without opening the app anew.
  let isDown = true;
  const shops = () => (isDown ? refuse(500, '服务繁忙') : [{ id: 3, name: '文新店' }]);
  const { calls } = await open({ ...withShop, [SHOPS]: shops }, { user: 'admin' });
  // The applications must show even though the shops were refused, as the two are loaded by
  // separate requests.
  await expect.element(page.getByRole('button', { name: '盘点' })).toBeVisible();
  isDown = false;
  await expect
    .poll(async () => {
      // The press is inside the poll because the one that starts the new load opens nothing. It is
      // repeated until a link with the shop goes out.
      await press('盘点');
      return calls.at(-1)?.[1];
    })
    .toContain('shop_id=3');
});

test.each([
  ['on the same day', 0, 'keeper', '导购'],
  ['in the morning, before the shops are loaded', 24, 'boss', '店长'],
] as const)(
  'after a change of role %s, an application opens for a shop of the new role',
  async (_, hours, user, role) => {
    // The answer reads this variable when a request arrives, so assigning it later gives the new
    // role another shop.
    let shop = { id: 3, name: '文新店' };
    const { backend, calls } = await open({ ...withShop, [SHOPS]: () => [shop] }, { user });
    await press('盘点');
    await expect.poll(() => calls.at(-1)?.[1]).toContain('shop_id=3');
    // From here on the shops' answers are held back, which leaves a stretch in which the new role
    // has no shops yet.
    const answerShops = holdRequests(backend, /accessibles/);
    leavePhoneForHours(hours);
    shop = { id: 4, name: '古墩店' };
    await press('切换岗位');
    await press(role);
    // Waits until the change of role has reached the host. Until then the last call is still the
    // jump to shop 3.
    await expect.poll(() => calls.at(-1)?.[0]).not.toBe('jump');
    answerShops();
    await expect
      .poll(async () => {
        // Pressed repeatedly, since a press before the new shops arrive must not open anything.
        await press('盘点');
        return calls.at(-1)?.[1];
      })
      .toContain('shop_id=4');
    // One jump for shop 3 and one for shop 4. A third would mean that a press in between had
    // opened the application with the former role's shop.
    expect(calls.filter(([name]) => name === 'jump')).toHaveLength(2);
  },
);

test.each(['android', 'ios'] as const)(
  'on %s a missing application leads back to the workbench',
  async (platform) => {
    const apps = [{ id: 1, label: '新应用', url: '/rn.html?app=NotBuiltYet' }];
    // With `openLink` as the host's `jump` the link is really opened, which a recorded call alone
    // wouldn't do, so the message about the missing application can appear.
    const { calls } = await open(
      { [GROUPS]: () => [{ label: '门店', children: apps }] },
      { platform, functions: { jump: openLink } },
    );
    await press('新应用');
    await expectText('无法打开应用, 请尝试杀掉应用后重新打开！');
    await press('知道了');
    await expect.element(page.getByRole('button', { name: '新应用' })).toBeVisible();
    await expect.element(page.getByText('无法打开应用')).not.toBeInTheDocument();
    // Closing the message has to call the host's `back`, besides removing the text from the page.
    await expect.poll(() => calls.at(-1)).toEqual(['back']);
  },
);

test('a workbench that failed to load can be loaded again', async () => {
  // The network is down from the start, so the first load of the applications fails.
  const { backend } = await open({}, { user: 'keeper', network: 'fail' });
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  backend.network = 'ok';
  await press('重新加载');
  await expect.element(page.getByRole('button', { name: '门店管理' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: '切换岗位' })).toBeVisible();
});

test('roles that failed to load are loaded again when the user comes back to the tab', async () => {
  // Two roles, so that there is another one to switch to once they are loaded.
  const roles = [
    { role_code: 'region_operation', role_name: '超级管理员' },
    { role_code: 'region_shopowner', role_name: '店长' },
  ];
  let isDown = true;
  const loadRoles = () => (isDown ? refuse(500, '服务繁忙') : roles);
  await open({ 'GET /velora_mobile/roles_list.json': loadRoles }, { user: 'admin' });
  await expect.element(page.getByRole('button', { name: '门店管理' })).toBeVisible();
  // The roles are loaded apart from the applications, so their failure hides just this button and
  // not the workbench.
  await expect.element(page.getByRole('button', { name: '切换岗位' })).not.toBeInTheDocument();
  isDown = false;
  // Leaving the tab and coming back is what triggers the second load. Nothing on the page is
  // pressed to retry.
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '工作台' }).click();
  await expect.element(page.getByRole('button', { name: '切换岗位' })).toBeVisible();
});

test('the user can switch roles while the applications are loading', async () => {
  // Placeholders until the requests arrive, when each is replaced by the `resolve` of its promise.
  // Calling one earlier would answer nothing, so the test first waits for the text that shows the
  // request is running.
  let answerGroups = (_: object[]) => {};
  let answerRole = (_: object) => {};
  const answers = {
    [GROUPS]: () => new Promise<object[]>((resolve) => (answerGroups = resolve)),
    'POST /velora_mobile/choose_role.json': () => new Promise((resolve) => (answerRole = resolve)),
  };
  await open(answers, { user: 'keeper' });
  await expectText('加载中...');
  await press('切换岗位');
  await press('导购');
  await expectText('切换中...');
  // The applications finish first, while the change of role is still open. Its notice must outlast
  // the end of the other load.
  answerGroups([]);
  await expectText('暂无应用');
  await expectText('切换中...');
  answerRole({ action: 'EnterApp' });
  await expect.element(page.getByText('切换中...')).not.toBeInTheDocument();
});

test('the mail icon shows at most 99+, and keeps its number when the next load fails', async () => {
  const counts = [99, 100];
  const { requests } = await open({
    // Answers 99, then 100. The third request finds the array empty, so `shift` gives undefined
    // and the refusal takes over.
    [UNREAD]: () => counts.shift() ?? refuse(500, '服务繁忙'),
  });
  await expectText('99+');
  // Each new number leads to another request. The third one fails.
  await expect
    .poll(() => requests.filter(({ path }) => path.includes('unread_messages')).length)
    .toBe(3);
  // LOAD_UNREAD_COUNT_FAIL sets `unreadCount` to null in the slice, yet the icon must go on
  // showing the last number.
  await expectText('99+');
});

test('the mail icon has no number when everything is read', async () => {
  const counts = [5, 0];
  await open({ [UNREAD]: () => counts.shift() ?? 0 });
  // An empty array means that both answers have been asked for, so the check below comes after the
  // 5 has been followed by 0.
  await expect.poll(() => counts).toEqual([]);
  // The exact name matters: a button that also contained a number would have a longer name and
  // wouldn't match.
  await expect.element(page.getByRole('button', { name: '消息', exact: true })).toBeVisible();
});

test('the host opens the app of the chosen role', async () => {
  const action = { action: 'EnterApp', url: '/rn.html?app=SuperShopKeeperApp' };
  const { requests, calls } = await open({ 'POST /velora_mobile/choose_role.json': () => action });
  // The bodies of all POST requests so far, which here are the changes of role.
  const sent = () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  await press('切换岗位');
  // The user already has this role.
  await press('店老板');
  expect(sent()).toEqual([]);
  await press('切换岗位');
  await press('店长');
  await expect.poll(() => calls.at(-1)).toEqual(['processAction', action]);
  // The whole list is compared, so a late request from the first press, on the role the user
  // already had, would show up here too.
  expect(sent()).toEqual([{ role: 'region_shopowner', initial_tab: 'WORKBENCH' }]);
});

// Three ways to fail: an error status, no answer at all, and status 200 with `success: false`. The
// back-end's own message is shown where there is one.
test.each([
  ['a refusal', () => refuse(422, '您没有该岗位'), '您没有该岗位'],
  ['an empty answer', () => null, '没有收到结果，请核对后再试'],
  ['a refusal with status 200', () => ({ success: false, message: '已停用' }), '已停用'],
])('a change of role that ends with %s shows a message', async (_, answer, message) => {
  const { calls } = await open({ 'POST /velora_mobile/choose_role.json': answer });
  await press('切换岗位');
  await press('店长');
  await expectText(message);
  // Filtered by name because the host may have been called for other things. No action may be
  // passed on after a failed change.
  expect(calls.filter(([name]) => name === 'processAction')).toEqual([]);
});

test('the other tabs can be opened while the applications are loading', async () => {
  // This promise never settles, so the applications stay loading for the whole test.
  await open({ [GROUPS]: () => new Promise(() => {}) }, { user: 'admin' });
  await expectText('加载中...');
  await page.getByRole('tab', { name: '我的' }).click();
  await expectText('帮助中心');
  // The notice belongs to the workbench tab and must not cover the personal page.
  await expect.element(page.getByText('加载中...')).not.toBeInTheDocument();
});

test('the personal page of staff stays when the avatar fails to load', async () => {
  await open({
    'GET /staffs/query_member_and_retailer.json': () => refuse(500, '服务繁忙'),
  });
  await page.getByRole('tab', { name: '我的' }).click();
  // The failure is shown as a button to load again, next to the menu and not in place of it.
  await expect.element(page.getByRole('button', { name: '加载失败，点击重新加载' })).toBeVisible();
  await expectText('帮助中心');
});

test('groups and applications that are null are left out', async () => {
  const apps = [null, { id: 1, label: '盘点', url: '/rn.html?app=Stock' }];
  await open({
    // Null occurs at each level: as a group, as the children of a group, and as an application
    // beside a valid one. The valid one must still appear.
    [GROUPS]: () => [null, { label: '空的', children: null }, { label: '门店', children: apps }],
  });
  await expectText('盘点');
});
