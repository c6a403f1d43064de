/*
 * Runs the new-member mini app in a browser against a played back-end, and checks what the guide
 * sees and which requests go out. A test opens the app, if needed with its own answers for some
 * routes, drives it by tabs, presses and scrolling, and then reads the page or the recorded
 * requests. Where timing matters, a flag or a held promise changes the answers while the app is
 * running.
 */
import { Linking } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import {
  expectText,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';

const LIST = 'GET /api/dsi/org_code/:org/user/:user/objects';

/**
 * Must run before anything is pressed, as it starts both the host and the app. The answers given
 * here take the place of the host's for the same route.
 */
async function open(answers?: Area) {
  const host = playHost({ answers });
  await openMiniApp('MemberContributeApp');
  // Turns the recorded list requests into query objects, in the order sent. The "?" in the filter
  // keeps out the totals, whose path ends in `/object`. All values are strings, so page 1 reads as
  // '1'.
  const requestedQueries = () =>
    host.requests
      .filter(({ path }) => path.includes('/objects?'))
      .map(({ path }) => Object.fromEntries(new URLSearchParams(path.split('?')[1])));
  return { ...host, requestedQueries };
}

/**
 * Numbers start at 0 on each call, so `rows(3, '二页')` repeats member numbers of an earlier page.
 * Tests tell rows apart by name, such as 二页2.
 */
const rows = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => ({ member_no: `${index}`, name: `${name}${index}` }));

test('the chosen range stays the same in every tab', async () => {
  const { requestedQueries } = await open();
  await press('会员范围 全部');
  await press('10日内未购物');
  await page.getByRole('tab', { name: '已完成' }).click();
  await expect
    .poll(() => requestedQueries().at(-1))
    .toMatchObject({ settlement_status: '1', criteria_type: '2' });
  // Only this tab draws the range button, so the test has to come back to see the choice.
  await page.getByRole('tab', { name: '进行中' }).click();
  await expect.element(page.getByRole('button', { name: '会员范围 10日内未购物' })).toBeVisible();
});

test('the totals stay when a reload fails', async () => {
  let fails = false;
  const { requests } = await open({
    'GET /api/dsi/org_code/:org/user/:user/object': () =>
      fails ? refuse(500, '服务器忙') : { JXZ_NM: 7, GQNT_NM: 3 },
  });
  await expectText('进行中新客：7人');
  fails = true;
  await page.getByRole('tab', { name: '已过期' }).click();
  // The first request came from opening the app, the second from changing tabs. Waiting for it
  // makes sure that the failing reload was really sent before the old total of 3 is checked.
  await expect.poll(() => requests.filter(({ path }) => path.includes('/object?')).length).toBe(2);
  await pauseBetweenPresses();
  await expectText('30天内刚过期新客：3人');
});

test('a late answer does not replace the members of another tab', async () => {
  // Replaced by the real resolver when the request for state 0 comes in, which then stays open
  // until the test calls it.
  let answer = () => {};
  await open({
    [LIST]: ({ query }) =>
      query.settlement_status === '0'
        ? new Promise((done) => {
            answer = () => done({ items: rows(1, '进行') });
          })
        : { items: rows(1, '过期') },
  });
  await page.getByRole('tab', { name: '已过期' }).click();
  await expectText('会员名: 过期0');
  answer();
  await waitForLateAnswer();
  await expectText('会员名: 过期0');
  expect(page.getByText('会员名: 进行0').query()).toBeNull();
});

test('a failed next page shows no error, and is requested again by scrolling', async () => {
  let fails = true;
  const { requestedQueries } = await open({
    [LIST]: ({ query }) => {
      // `position` is the number of the page.
      if (query.position === '1') return { items: rows(20, '一页') };
      // Page 2 has 3 rows. `newMembers` takes a page shorter than its size as the last one, which
      // brings up 没有更多了 at the end.
      return fails ? refuse(500, '服务器忙') : { items: rows(3, '二页') };
    },
  });
  await expect.element(page.getByText('会员名: 一页0')).toBeVisible();
  const names = page.getByText(/^会员名/);
  const scrollDown = () => names.last().element().scrollIntoView();
  const positions = () => requestedQueries().map(({ position }) => position);
  await expect
    .poll(() => {
      // Scrolling is part of the poll, so it is repeated until the request for page 2 has gone
      // out.
      scrollDown();
      return positions();
    })
    .toContain('2');
  await pauseBetweenPresses();
  expect(page.getByText(/加载失败|服务器忙/).query()).toBeNull();
  fails = false;
  // Scrolls away from the end first. If the last row were still in view, scrolling to it would
  // move nothing and request nothing.
  names.first().element().scrollIntoView();
  await pauseBetweenPresses();
  scrollDown();
  await expect.element(page.getByText('会员名: 二页2')).toBeInTheDocument();
  // Page 2 is requested more than once, so the positions are compared as a set. It also shows that
  // no page 3 was requested.
  expect(new Set(positions())).toEqual(new Set(['1', '2']));
  await expect.element(page.getByText('没有更多了')).toBeInTheDocument();
});

test('without an amount or a date, nothing stands beside the name', async () => {
  await open({ [LIST]: () => ({ items: rows(1, '新客') }) });
  // The app starts in 进行中, so that tab comes last and each click really changes the tab.
  for (const state of ['已完成', '已过期', '进行中']) {
    await page.getByRole('tab', { name: state }).click();
    await expectText('会员名: 新客0');
    await expect.element(page.getByText(/undefined|过期时间/)).not.toBeInTheDocument();
  }
});

test('pressing a member without a number opens no profile', async () => {
  const { requests } = await open({ [LIST]: () => ({ items: [{ name: '新客' }] }) });
  await page.getByText('会员名: 新客').click({ force: true });
  await pauseBetweenPresses();
  await expectText('会员名: 新客');
  expect(requests.filter(({ path }) => path.startsWith('/members/'))).toEqual([]);
});

test('choosing the same range again reloads the list', async () => {
  const { requestedQueries } = await open();
  await expect.poll(() => requestedQueries().length).toBe(1);
  await press('会员范围 全部');
  await page.getByText('全部', { exact: true }).last().click();
  // The query is the same as before, so this second request can only come from the explicit reload
  // on a repeated choice.
  await expect.poll(() => requestedQueries().length).toBe(2);
});

test('an empty list shows a text', async () => {
  await open({ [LIST]: () => ({}) });
  await page.getByRole('tab', { name: '已过期' }).click();
  await expectText('无30天内刚过期新客');
});

test('a call goes to the mobile number, even if another number is shown', async () => {
  // Replaces the call to the platform, so the test opens no dialler and can read the link.
  const dial = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const row = { member_no: '1', name: '新客', phone: '138****0001', member_mobile: '13800000001' };
  await open({ [LIST]: () => ({ items: [row] }) });
  await expectText('手机号: 138****0001');
  await press('联系Ta');
  expect(dial.mock.calls).toEqual([['tel:13800000001']]);
  dial.mockRestore();
});
