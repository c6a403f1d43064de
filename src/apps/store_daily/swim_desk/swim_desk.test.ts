/*
 * Drives the swim desk in a browser: a test plays the backend, opens the mini app, presses buttons
 * by their labels, and then checks the texts on screen and the requests that were sent. Most tests
 * get their backend from `playDesk`, whose answers they can replace one by one, while those that
 * need a stored desk call `playHost` directly. Emptying the request list just before a press
 * leaves only what that press causes. The chosen shop outlives a test, so the order of the tests
 * matters.
 */
import dayjs from 'dayjs';
import { createElement } from 'react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { deskOf } from '#host/backend/areas/swimming.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { Linking } from '#host/browser/react_native.ts';
import { launchProps } from '#host/modules/launch.ts';
import {
  clearList,
  expectText,
  type HostSettings,
  holdRequests,
  interceptRequests,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { SwimRecentScreen } from './screens/SwimRecentScreen';
import { swimDeskPart } from './store/swim_desk';

/**
 * Shop 1 has no pools, so `findCurrentShop` passes over it and the desk opens with shop 2. That is
 * why the expected paths contain `/shops/2/`.
 */
const shops = [
  { id: 1, code: 'S1', nickname: '无池店', has_pools: false },
  { id: 2, code: 'S2', nickname: '文新店', has_pools: true, holidays: [1] },
  { id: 3, code: 'S3', nickname: '古墩店', has_pools: true },
];
const RESERVATIONS = '/swim_reservation/shops/:shop/sessions/:session/reservations';
/**
 * Session 21 is the one that `playDesk` answers for shop 2. Values in `more` replace the defaults,
 * as they are spread last.
 */
const booking = (id: number, name: string, more = {}) => ({
  id,
  state: 'reserved',
  member: { name, phone: '13800138000' },
  session: { begin_time: '23:58', end_time: '23:59' },
  session_id: 21,
  pool: { seq: 1 },
  contacted_by: null,
  ...more,
});

/** Plays a desk with the reservations of two customers. */
function playDesk(answers: Area = {}, settings: HostSettings = {}) {
  // Built anew on each call, so a state changed by `settle` doesn't reach the next test. Only the
  // first customer has a deposit to lose.
  const records = [booking(1, '陈女士', { reservation_type: 'deposit' }), booking(2, '林女士')];
  // Changes the stored record, so that a list loaded afterwards agrees with the answer. Ids in a
  // path are text, hence the `String`.
  const settle = (id: string, state: string) => {
    records.find((record) => String(record.id) === id)!.state = state;
    return {};
  };
  // The test's own `answers` come last and replace single defaults under the same key. An
  // `answers` inside `settings` would be overwritten as a whole.
  return playHost({
    ...settings,
    answers: {
      'GET /swim_reservation/configuration.json': () => ({ is_manager: true, shops }),
      'GET /swim_reservation/shops/:shop/sessions.json': ({ params }) => [
        { id: Number(`${params.shop}1`), begin_time: '23:58', end_time: '23:59' },
      ],
      'GET /swim_reservation/shops/:shop/pools/by_date.json': () => [],
      // Other shops get an empty list, on which the test for a change of shop relies.
      [`GET ${RESERVATIONS}.json`]: ({ params }) => (params.shop === '2' ? records : []),
      [`PUT ${RESERVATIONS}/:id/finish.json`]: ({ params }) => settle(params.id!, 'finished'),
      [`PUT ${RESERVATIONS}/:id/cancel.json`]: ({ params }) => settle(params.id!, 'canceled'),
      ...answers,
    },
  });
}

/**
 * Without `exact`, "确认" would also match "确认到店". The index counts from 0, so 1 is the second
 * customer's button.
 */
const button = (name: string, index = 0) =>
  page.getByRole('button', { name, exact: true }).nth(index);

// Takes back the spy on `Linking.openURL`. Faked dates are reset by the tests that set them.
afterEach(() => vi.restoreAllMocks());

test('an arrival is recorded once, and the question before a no-show names the lost deposit', async () => {
  const { requests } = playDesk();
  await openMiniApp('SwimReservationApp');
  await expectText('会员名:陈女士');
  await button('确认不来').click();
  await expectText(/押金不会返还/);
  await press('取消');
  await button('确认到店', 1).click();
  // Drops the requests made while opening, so the list below proves both a single send and no
  // reload.
  clearList(requests);
  await press('确认');
  await expectText('已确认到店');
  await press('确定');
  // `finishReservationDone` has set the state of reservation 2 to "finished" in the loaded list.
  await expect.element(button('确认到店', 1)).toBeDisabled();
  // The card shows the answer, so the list isn't loaded again.
  expect(requests.map(({ path }) => path)).toEqual([
    '/swim_reservation/shops/2/sessions/21/reservations/2/finish.json',
  ]);
});

test('a pool’s page and its card on the home screen follow each arrival, no-show and call without loading', async () => {
  // `settle` changes the records of `playDesk`, not these. Loading the pools again would therefore
  // bring back three open reservations, and the count of 2 at the end can only come from the
  // store's handlers.
  const booked = [booking(1, '陈女士'), booking(2, '林女士'), booking(3, '吴女士')];
  // Gives sessions 21, 22 and 23, which begin at 11:00, 12:00 and 13:00.
  const sessions = booked.map((reservation) => ({
    id: 20 + reservation.id,
    begin_time: `1${reservation.id}:00`,
    state: 'reserved',
    reservation,
  }));
  const { requests } = playDesk({
    'GET /swim_reservation/shops/:shop/pools/by_date.json': () => [
      { id: 7, name: '1号池', seq: 1, total: 6, sessions },
    ],
    [`GET ${RESERVATIONS}/:id/check_contacted.json`]: () => ({ contacted_by: null }),
    // The answer must name the caller. Without one, `contact` loads the lists again and the
    // expected requests no longer match.
    [`POST ${RESERVATIONS}/:id/contacted.json`]: () =>
      booking(3, '吴女士', { contacted_by: { name: '小周', time: '2024-05-01 10:00:00' } }),
  });
  await openMiniApp('SwimReservationApp');
  await page.getByRole('tab', { name: '近期预约' }).click();
  await expectText('已预约时段: 3 / 6');
  clearList(requests);
  await press('查看详情');
  await button('联系他', 2).click();
  await press('已联系');
  await expectText(/小周在2024-05-01 10:00/);
  await button('确认到店').click();
  await press('确认');
  await press('确定');
  await expect.element(button('确认到店')).toBeDisabled();
  await button('确认不来', 1).click();
  await press('确认');
  await press('确定');
  // A no-show removes the reservation from its session, whereas an arrival keeps it with the state
  // "finished".
  await expect.element(page.getByText('会员名:林女士')).not.toBeInTheDocument();
  await press('返回');
  // Of three booked sessions, the one with the arrival still counts and the cancelled one is idle
  // again: 3 - 1 = 2.
  await expectText('已预约时段: 2 / 6');
  // One stands in the legend, the other at the session.
  await expect.poll(() => page.getByLabelText('已到店').elements().length).toBe(2);
  expect(requests.map(({ path }) => path.split('/').at(-1))).toEqual([
    'check_contacted.json',
    'contacted.json',
    'finish.json',
    'cancel.json',
  ]);
});

test('an arrival that could not be recorded is recorded by the next press', async () => {
  const { backend, requests } = playDesk();
  // Only the first PUT fails; the second attempt gets the normal answer of `playDesk`.
  interceptRequests(backend, /^PUT/, () => ({ status: 500, body: { message: '系统繁忙' } }), 1);
  await openMiniApp('SwimReservationApp');
  // The list is emptied between opening the question and confirming it, so `requests[0]` is the
  // first request after the latest confirmation.
  const arrive = async () => {
    await button('确认到店', 1).click();
    clearList(requests);
    await press('确认');
  };
  await arrive();
  await expectText(/系统繁忙/);
  await press('确定');
  await arrive();
  await expectText('已确认到店');
  // The press sends at once, without loading anything before.
  expect(requests[0]?.method).toBe('PUT');
});

test('the chosen session stays chosen after a look at the other tab', async () => {
  playHost();
  await openMiniApp('SwimReservationApp');
  await press(/~/);
  // `last` picks one button if several show the same times; a click on several matches would
  // throw.
  await page.getByRole('button', { name: '09:00~09:45' }).last().click();
  await page.getByRole('tab', { name: '近期预约' }).click();
  await expectText('小海豚婴儿泳池');
  await page.getByRole('tab', { name: '当日预约' }).click();
  await expectText('09:00~09:45');
});

test('the question for a reservation on another day names that day', async () => {
  // The session in this reservation has times but no date, and the pools are the same for every
  // requested date. The day in the question must therefore come from the chosen tab.
  const reservation = booking(1, '陈女士');
  playDesk({
    'GET /swim_reservation/shops/:shop/pools/by_date.json': () => [
      { id: 7, name: '1号池', seq: 1, total: 1, sessions: [{ id: 21, reservation }] },
    ],
  });
  await openMiniApp('SwimReservationApp');
  await page.getByRole('tab', { name: '近期预约' }).click();
  await page.getByRole('tab', { name: '明日' }).click();
  await press('查看详情');
  await button('确认到店').click();
  // With 30 April as today, this gives "05月01日".
  const tomorrow = dayjs().add(1, 'day').format('MM月DD日');
  await expectText(new RegExp(`陈女士（${tomorrow} 23:58-23:59）已到店`));
});

test.each(['home screen', 'page of a pool'])(
  'on the %s a reservation that a colleague has settled can’t be settled again',
  async (place) => {
    // Read anew for each answer, so assigning it later plays the colleague's change on the server.
    let state = 'reserved';
    const reservation = () => booking(1, '陈女士', { state });
    playDesk({
      [`GET ${RESERVATIONS}.json`]: () => [reservation()],
      'GET /swim_reservation/shops/:shop/pools/by_date.json': () => [
        { id: 7, name: '1号池', sessions: [{ id: 21, reservation: reservation() }] },
      ],
      // The refusal makes `cancelReservation` run `reloadReservations`, which fetches the new
      // state.
      [`PUT ${RESERVATIONS}/:id/cancel.json`]: () => refuse(422, '该预约的状态已变更'),
    });
    await openMiniApp('SwimReservationApp');
    if (place === 'page of a pool') {
      await page.getByRole('tab', { name: '近期预约' }).click();
      await press('查看详情');
    }
    // Waits until the open reservation is loaded. If `state` changed earlier, the first load could
    // already show it as settled.
    await expect.element(button('确认不来')).toBeEnabled();
    state = 'finished';
    await button('确认不来').click();
    await press('确认');
    await expectText('该预约的状态已变更');
    await press('确定');
    // The refused request changes nothing in the store by itself, so the button is disabled by the
    // reloaded state.
    await expect.element(button('确认不来')).toBeDisabled();
  },
);

test.each(['android', 'ios'] as const)(
  'on %s a call is recorded after the customer was reached, and calling a customer again needs a confirmation',
  async (platform) => {
    const caller = { name: '小周', time: '2024-05-01 10:00:00' };
    const { requests } = playDesk(
      {
        // Reservation 1 was called before, reservation 2 was not, so only the first press leads to
        // the extra question.
        [`GET ${RESERVATIONS}/:id/check_contacted.json`]: ({ params }) => ({
          contacted_by: params.id === '1' ? caller : null,
        }),
        [`POST ${RESERVATIONS}/:id/contacted.json`]: () =>
          booking(2, '林女士', { contacted_by: caller }),
      },
      { platform },
    );
    await openMiniApp('SwimReservationApp');
    await button('联系他').click();
    await expectText(/已经联系过该顾客/);
    await press('取消');
    await button('联系他', 1).click();
    await press('已联系');
    // The exact list also shows that the call cancelled at the first customer recorded nothing.
    await expect
      .poll(() => requests.filter(({ method }) => method === 'POST').map(({ path }) => path))
      .toEqual(['/swim_reservation/shops/2/sessions/21/reservations/2/contacted.json']);
  },
);

test('an arrival can be recorded while a call is still being recorded', async () => {
  const { backend, requests } = playDesk({
    [`GET ${RESERVATIONS}/:id/check_contacted.json`]: () => ({ contacted_by: null }),
  });
  await openMiniApp('SwimReservationApp');
  // Held only once the desk is open. The call stays unanswered to the end of the test, while the
  // PUT passes.
  holdRequests(backend, /^POST/);
  await button('联系他').click();
  await press('已联系');
  await button('确认到店', 1).click();
  await press('确认');
  await expectText('已确认到店');
  await expect.element(button('联系他')).toBeDisabled();
  expect(requests.at(-1)?.path).toMatch(/2\/finish\.json$/);
});

test('a session that has begun stays in view while its customers arrive', async () => {
  // Only `Date` is faked, so waiting and polling still run on real timers. Months count from 0,
  // which makes 4 May. At 09:59 `nextSession` picks 10:00.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 1, 9, 59) });
  onTestFinished(() => void vi.useRealTimers());
  playDesk({
    'GET /swim_reservation/shops/:shop/sessions.json': () => [
      { id: 21, begin_time: '10:00', end_time: '10:45' },
      { id: 22, begin_time: '11:00', end_time: '11:45' },
    ],
  });
  await openMiniApp('SwimReservationApp');
  await expectText('会员名:陈女士');
  // From now on `nextSession` would return the 11:00 session, so a view that chose again would
  // jump there.
  vi.setSystemTime(new Date(2026, 4, 1, 10, 1));
  await button('确认到店', 1).click();
  await press('确认');
  await press('确定');
  await expect.element(button('确认到店', 1)).toBeDisabled();
  await expect.element(page.getByText('10:00~10:45')).toBeVisible();
});

test('a desk that stood open overnight shows the first session of the new day', async () => {
  const sessions = [
    { id: 21, begin_time: '09:00', end_time: '09:45' },
    { id: 22, begin_time: '18:00', end_time: '18:45' },
  ];
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 1, 17) });
  onTestFinished(() => void vi.useRealTimers());
  playDesk({
    'GET /swim_reservation/shops/:shop/sessions.json': () => sessions,
    // Puts the day and the session id into the name: "1日22" is session 22 loaded on the 1st. The
    // text thus proves both a new load and a new choice.
    [`GET ${RESERVATIONS}.json`]: ({ params }) => [
      booking(1, `${new Date().getDate()}日${params.session}`),
    ],
  });
  await openMiniApp('SwimReservationApp');
  await expectText('会员名:1日22');
  changeAppState('background');
  // At 08:00 the next session is the one at 09:00, with id 21.
  vi.setSystemTime(new Date(2026, 4, 2, 8));
  changeAppState('active');
  await expectText('会员名:2日21');
});

test('rest days and the sessions kept for walk-in customers are sent as two texts', async () => {
  // Pool 1 gets session 91 at 11:00, pool 2 session 92 at 12:00. An `active` of false marks a
  // session kept for walk-in customers.
  const pool = (id: number, active: boolean) => ({
    id,
    name: `${id}号池`,
    seq: id,
    total: 1,
    sessions: [{ id: 90 + id, begin_time: `1${id}:00`, active }],
  });
  const { requests } = playDesk({
    'GET /swim_reservation/shops/:shop/pools.json': () => [pool(1, false), pool(2, true)],
    'PUT /swim_reservation/shops/:shop.json': () => ({ success: true }),
  });
  await openMiniApp('SwimReservationApp');
  await press('设置');
  await page.getByRole('checkbox', { name: '周日' }).click();
  await page.getByRole('checkbox', { name: '12:00' }).click();
  await press('确认选择');
  await press('确认');
  await expectText('修改成功');
  // Shop 2 rests on Monday (1), and the added Sunday (0) follows it. Session 91 was already kept,
  // and ticking 12:00 adds 92.
  expect(requests.find(({ method }) => method === 'PUT')?.body).toEqual({
    shop: { holidays: '1,0', inactive_session_ids: '91,92' },
  });
});

test('saving keeps a rest day that a colleague has just added', async () => {
  const { backend } = playHost();
  await openMiniApp('SwimReservationApp');
  await press('设置');
  const day = (name: string) => page.getByRole('checkbox', { name });
  // The settings must be loaded before the colleague's change, or the screen would already know
  // about Saturday.
  await expect.element(day('周一')).toBeChecked();
  const { holidays } = deskOf(backend.db);
  const [shop] = backend.db.world.shops;
  // The colleague adds Saturday.
  holidays[shop!.id] = [1, 6];
  await day('周日').click();
  await press('确认选择');
  await press('确认');
  await expectText('修改成功');
  // The user only switched Sunday. `changeSettings` reads the latest days [1, 6] before it sends,
  // so Saturday survives.
  expect(holidays[shop!.id]!.toSorted()).toEqual([0, 1, 6]);
  await press('确认');
  // `changeSessionsState` reloads `scopes` after saving, which brings the colleague's day onto the
  // screen.
  await expect.element(day('周六')).toBeChecked();
  await day('周六').click();
  await press('确认选择');
  await press('确认');
  await expectText('修改成功');
  expect(holidays[shop!.id]!.toSorted()).toEqual([0, 1]);
});

test('the settings open again with the rest days that were just saved', async () => {
  playHost();
  await openMiniApp('SwimReservationApp');
  await press('设置');
  // A locator searches again at each use, so it also finds the checkbox after the settings were
  // closed and reopened.
  const monday = page.getByRole('checkbox', { name: '周一' });
  await monday.click();
  await press('确认选择');
  await press('确认');
  await expectText('修改成功');
  await press('确认');
  await press('返回');
  await press('设置');
  await expect.element(monday).not.toBeChecked();
});

test('no call starts after the user has switched to another shop', async () => {
  // Lets the test decide when the check is answered, here after the change of shop.
  const answer = Promise.withResolvers<object>();
  const { requests } = playDesk({
    [`GET ${RESERVATIONS}/:id/check_contacted.json`]: () => answer.promise,
  });
  const dialled = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openMiniApp('SwimReservationApp');
  await button('联系他').click();
  // The check must be under way before the shop changes, otherwise there is no late answer to
  // test.
  await expect.poll(() => requests.at(-1)?.path).toMatch(/check_contacted/);
  await press('选择门店');
  await page.getByText('古墩店').click();
  await pauseBetweenPresses();
  // Nobody has called this customer, so nothing in the answer itself holds the call back.
  answer.resolve({ contacted_by: null });
  // Checking at once would pass before the answer had any effect.
  await waitForLateAnswer();
  expect(dialled).not.toHaveBeenCalled();
});

test('after a change of shop the customers of the previous shop are gone', async () => {
  // The desk keeps the shop that the previous test has chosen, until another user opens it.
  playDesk({}, { user: 'keeper' });
  await openMiniApp('SwimReservationApp');
  await expectText('会员名:陈女士');
  await press('选择门店');
  // Shop 1 has no pools and can't be chosen.
  await expect.element(page.getByRole('radio', { name: /无池店/ })).toBeDisabled();
  await page.getByText('古墩店').click();
  await expectText('该时段暂无预约');
  await expect.element(page.getByText('会员名:陈女士')).not.toBeInTheDocument();
});

test('`SwimRecentScreen` counts the booked sessions of each pool, and offers the settings also to users who aren’t managers', async () => {
  // The pool has no sessions here, so the 3 in "3 / 6" must come from its `reserved` figure.
  playDesk({
    'GET /swim_reservation/configuration.json': () => ({ is_manager: false, shops }),
    'GET /swim_reservation/shops/:shop/pools.json': () => [
      { id: 7, name: '1号池', seq: 1, reserved: 3, total: 6, sessions: [] },
    ],
  });
  // Builds a small app around this one screen, with `swimDeskPart` as its store, instead of
  // opening the registered mini app.
  const scenes = [{ key: 'recent', title: '', screen: SwimRecentScreen }];
  const App = miniApp({ parts: [swimDeskPart], scenes });
  draw(createElement(App, launchProps({ platform: 'android', hostApp: 'velora' })));
  await expectText('会员名:陈女士');
  await expect.element(button('设置')).toBeVisible();
  await page.getByRole('tab', { name: '近期预约' }).click();
  await expectText('已预约时段: 3 / 6');
  await expectText('待预约');
  await expectText('请选择日期');
});
