/*
 * Plays the guide's mini app in a browser against a simulated host and back-end, and checks what
 * is on screen, which requests go out and which host abilities are called. The tests mostly start
 * with `openGuide`, which signs in the user "guide" unless the settings name another. They replace
 * single answers through `answers` and then poll, because requests and rendering finish later than
 * the press that starts them. The last table needs no screen and calls `withValue` directly.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  expectText,
  type HostSettings,
  holdRequests,
  moveClockByMinutes,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';
import { urlAppend } from '#shell/common/url.ts';
import { guideFigures, withValue } from './figures';
import { MemberTagGroups } from './members/tag_groups';

/**
 * The settings are spread after the default user, so a test that passes `user` replaces "guide".
 */
const openGuide = (hostSettings?: HostSettings, params?: Record<string, unknown>) =>
  openRoleApp('ZurUzeraZovarApp', { user: 'guide', ...hostSettings }, params);

// Fake intervals and spies would otherwise carry over into the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('the pay code is renewed while it is on screen, and stays when a renewal fails', async () => {
  // Only the interval functions are faked, so that the test decides when a renewal is due while
  // timeouts go on in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const url = '/members/qrcodes/pay.json';
  let answerCount = 0;
  const { requests } = await openGuide({
    answers: {
      // The second request is refused. The first gives "code 1" and the third "code 3", so a
      // successful renewal changes the picture.
      [`GET ${url}`]: () =>
        ++answerCount === 2 ? refuse(500, '') : { url: `code ${answerCount}` },
    },
  });
  await expectText('销售订单');
  const requestCount = () => requests.filter(({ path }) => path === url).length;
  const shownCode = () => page.getByLabelText('二维码').last().element().outerHTML;
  await press('二维码');
  await press('会员付款码');
  await expect.poll(shownCode).toContain('<path');
  const firstCode = shownCode();
  // Ten seconds bring the second request, which fails. The count is awaited first, because an
  // unchanged picture proves nothing before the request has gone out.
  vi.advanceTimersByTime(10_000);
  await expect.poll(requestCount).toBe(2);
  expect(shownCode()).toBe(firstCode);
  vi.advanceTimersByTime(10_000);
  await expect.poll(shownCode).not.toBe(firstCode);
  await press('关闭');
  await expect.element(page.getByText('会员付款码')).not.toBeInTheDocument();
  // A minute would be enough for six more renewals. The count stays at 3, so closing the code has
  // stopped the interval.
  vi.advanceTimersByTime(60_000);
  expect(requestCount()).toBe(3);
});

test('after a failed load of the codes a press shows the error and loads them again', async () => {
  let isDown = true;
  await openGuide({
    // Not the user of the test above, whose codes the mini app still holds.
    user: 'keeper',
    answers: {
      'GET /members/qrcodes.json': () =>
        isDown ? refuse(500, '二维码维护中') : [{ label: '微商城', url: 'mall' }],
    },
  });
  await expectText('销售订单');
  // The back-end works from here on, so the error shown after the press can only come from a
  // request that was refused earlier.
  isDown = false;
  await press('二维码');
  await expectText('二维码维护中');
  await press('知道了');
  // Nothing happens on a press while the codes are loading.
  await expect
    .poll(async () => {
      // Each attempt presses again, since an earlier press may have come too soon. `query` gives
      // null while the label is absent, which makes the poll try again.
      await press('二维码');
      return page.getByText('微商城').query();
    })
    .toBeTruthy();
});

test('each tag shows how many members are in the list that it opens', async () => {
  const { backend } = playHost({ user: 'guide' });
  const ask = async (path: string): Promise<any> =>
    (await backend.request({ method: 'GET', path })).body;
  // One answer holds the counts of all tags by key. The loop then asks for the list behind each
  // tag and compares its total with that count.
  const counts = await ask('/api/rodoz_areru/member_tags_page');
  const owner = { org_code: backend.db.world.org.code, user_id: backend.user.staff.id };
  for (const { key, url } of MemberTagGroups.flatMap(({ items }) => items)) {
    // The key is part of both sides so that a failure names the tag.
    expect([key, (await ask(urlAppend(url, owner))).data?.total]).toEqual([key, counts[key]]);
  }
});

test("the progress of a shop's task is updated after a visit to another mini app", async () => {
  // The task list is built anew for each request from this variable, so a later change shows up
  // only if the mini app asks again.
  let item_done = 2;
  const task = { id: 1, name: '早班开店准备', state: 'executing', item_total: 6 };
  const tasks = () => [{ ...task, item_done }];
  await openGuide({ answers: { 'GET /normalization/tasks/replaced.json': tasks } });
  await expectText('2/6');
  await openMiniApp('PLusMemberOpenApp');
  await expectText('输入顾客的手机号，搜索后即可代开PLUS会员');
  item_done = 3;
  closeMiniApp();
  await expectText('3/6');
});

test('a search uses the typed text and the filter, and both are cleared when the tab opens again', async () => {
  const { requests } = await openGuide({}, { initial_tab: 'MEMBER_LIST' });
  // Looks at the newest request. Its path is decoded so that the patterns can be written as plain
  // text.
  const last = () => decodeURIComponent(requests.at(-1)!.path);
  const field = page.getByPlaceholder('输入会员姓名或手机号进行搜索');
  const open = (name: string) => page.getByRole('tab', { name }).click();
  await open('会员搜索');
  await field.fill('139');
  await press('筛选');
  await page.getByText('奶粉', { exact: true }).click();
  await press('搜索');
  // At least one key has to follow `keys=`, which shows that the chosen filter is sent along with
  // the typed text.
  await expect.poll(last).toMatch(/members_with_tags.json\?q=139&keys=\w+&/);
  await expectText(/^搜索到\d+条记录$/);
  await open('会员标签');
  await open('会员搜索');
  await expect.element(field).toHaveValue('');
  await expect.element(page.getByText(/^会员名/)).not.toBeInTheDocument();
  await press('筛选');
  await press('搜索');
  await expect.poll(last).toContain('members_with_tags.json?q=&keys=');
});

test('choosing a period of the statistics sends no request, and a pull loads the chosen period', async () => {
  const { requests } = await openGuide({}, { initial_tab: 'STATISTICS_LIST' });
  // Lists the periods asked for, in order. A path without `date_type` gives an empty array, which
  // `flatMap` drops, so other requests leave no gaps.
  const periods = () =>
    requests.flatMap(({ path }) => path.match(/statistics_page\?date_type=(\w+)/)?.[1] ?? []);
  const link = page.getByText('我要找机会');
  await expect.element(link).toBeVisible();
  await page.getByText('本月', { exact: true }).click();
  // The click on 本月 has added nothing; the one entry comes from opening the tab.
  expect(periods()).toEqual(['today']);
  // Scrolling up by wheel stands in for the pull. The event has to bubble, because it is sent to
  // the link and is handled further up.
  const pull = new WheelEvent('wheel', { deltaY: -200, bubbles: true });
  link.element().dispatchEvent(pull);
  await expect.poll(periods).toEqual(['today', 'this_month']);
  await expect.element(link).toBeVisible();
});

test('the home shows at once when the mini app opens again', async () => {
  const { backend } = await openGuide();
  const expectHome = async () => {
    for (const text of ['销售订单', '安朵成长旅程', '店长工作代班入口', '生意课堂']) {
      await expect.element(page.getByText(text).first()).toBeVisible();
    }
  };
  await expectHome();
  closeMiniApp();
  // GET requests are held from here on, so the home can only appear from data that the mini app
  // kept after it was closed.
  holdRequests(backend, /^GET/);
  await openMiniApp('ZurUzeraZovarApp');
  await expectHome();
  await press('二维码');
  await expectText('会员付款码');
});

test.each([
  ['首页', 'first_page', { SS_XFHY: 123 }],
  ['会员', 'member_tags_page', { HYJG_XKRS: 123 }],
  ['统计', 'statistics_page', { SS_XFHY: 123 }],
])(
  'the figures of %s show at once when the tab opens again, but not on the next day',
  async (name, path, figures) => {
    // The same figure of 123 is served under the path of the tab in question, and shows as "123人".
    const answers = { [`GET /api/rodoz_areru/${path}`]: () => figures };
    const { backend, requests } = await openGuide({ answers }, { initial_tab: 'MINE' });
    const open = (tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();
    const unreadRequests = () => requests.filter((request) => request.path.includes('unread'));
    const figure = page.getByText('123人', { exact: true });
    await open(name);
    await expect.element(figure).toBeVisible();
    await open('我的');
    // The count is taken before the tab opens again. Exactly one more request for unread messages
    // is expected afterwards, although the figures come from what was kept.
    const { length: countBefore } = unreadRequests();
    holdRequests(backend, new RegExp(path));
    await open(name);
    await expect.element(figure).toBeVisible();
    await expect.element(page.getByText('加载中...')).not.toBeInTheDocument();
    expect(unreadRequests()).toHaveLength(countBefore + 1);

    await open('我的');
    // A full day of 1440 minutes always leads to another date. The request for the figures is
    // still held, so the loading text stays and yesterday's 123 must be gone.
    moveClockByMinutes(24 * 60);
    await open(name);
    await expect.element(page.getByText('加载中...').first()).toBeVisible();
    await expect.element(figure).not.toBeInTheDocument();
  },
);

// The second link stops after the shop's id, because it is compared as a part of the address and
// more may follow.
test.each([
  ['android', '2.30.2', '分享中心', '/webapps/h5/share_center_v2/app.html'],
  ['ios', '3.18.2', '分享任务', '/rn.html?app=ShareTaskApp&shop={"id":101'],
] as const)('on %s the host app %s offers %s', async (platform, version, entry, link) => {
  const { calls } = await openGuide({ platform, version });
  await press(new RegExp(`^${entry}`));
  await expect.poll(() => decodeURIComponent(String(calls.at(-1)?.[1]))).toContain(link);
});

test('an unknown first tab opens the home tab, and a link to a member opens only that member', async () => {
  await openGuide({}, { initial_tab: 'STUDY' });
  await expectText('育婴专家');
  // Opened straight at a member, the mini app has no scene to return to, so 返回 ends in the host's
  // `back`.
  const { calls } = await openGuide({}, { memberNo: 9066 });
  await expectText('会员详情');
  await press('返回');
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

// The columns are the name of the case, the two counts, the expected value and the expected list.
// With 15 and 12 the total stands; with 10 and 12 the online count wins, since 12 >= 10. Without a
// total the value is 0, and the online count isn't used even though it is higher.
test.each<[string, { total?: number; online: number }, number, string]>([
  ['the total', { total: 15, online: 12 }, 15, 'registed'],
  [
    'the online registrations if they exceed the total',
    { total: 10, online: 12 },
    12,
    'registed_online',
  ],
  ['0 without a total', { online: 12 }, 0, 'registed'],
])('the figure of all registrations shows %s', (_, { total, online }, value, members) => {
  const record = { SS_JRZCHY: total, SS_XSZCHY: online };
  expect(withValue(record, 'today', guideFigures.registered)).toMatchObject({
    value,
    list: { members },
  });
});
