/*
 * Tests the boss's mini app from the outside: the contest card, the texts and taps of dashboard
 * tiles, the SMS form and a failed dashboard. Some tests open the whole app on a played host,
 * while others draw only the scenes they need. Failures are staged through the network switch,
 * refused answers or mocks that reject once.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '#components/testing.tsx';
import { smsScene } from '#features/member_profiles/SmsScreen.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { Linking } from '#host/browser/react_native.ts';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';
import { Clipboard } from '#shell/services/device.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { BossHome } from './screens/BossHome';
import { DashboardSectionCard, metricText } from './screens/dashboard_cards';
import { contestSummary } from './store/contest_summary';
import { dashboard, dashboardPart } from './store/dashboard';

test('the contest card opens the contest app, and is missing while the contests can’t be loaded', async () => {
  const { backend, calls, requests } = playHost({ user: 'boss' });
  backend.network = 'fail';
  await openMiniApp('SuperBossApp');
  // Without this wait, the check for the missing card could pass before the app had asked for
  // anything. The pattern below also matches 加载, so a loading text left on the screen fails the
  // test too.
  await expect.poll(() => requests.length).toBeGreaterThan(0);
  await expect.element(page.getByText(/PK赛已结算|加载/)).not.toBeInTheDocument();
  closeMiniApp();
  backend.network = 'ok';
  await openMiniApp('SuperBossApp');
  await press('点击查看详情');
  expect(calls).toContainEqual([
    'jump',
    '/rn.html?app=PKMessageCenter&id=0&role=3&splitStatus=5&ourApp=false',
  ]);
});

// The figures are `{ sold: 12 }`, so "missing" has no value: it counts as 0 for a number or a
// rank. An unknown unit adds nothing to the figure, and a tile without a `format` has no text at
// all.
test.each([
  [{ name: 'sold', format: 'number', unit: 'jian' }, '12件'],
  [{ name: 'sold', format: 'number', unit: 'unknown' }, '12'],
  [{ name: 'missing', format: 'number', unit: 'yuan' }, '0元'],
  [{ name: 'missing', format: 'rank' }, '第0名'],
  // A missing percentage leaves only the percent sign.
  [{ name: 'missing', format: 'percent' }, '%'],
  [{ name: 'sold' }, undefined],
])('a tile of %j shows %s', (entry, text) => {
  expect(metricText(entry, { sold: 12 })).toBe(text);
});

test('a tile opens its scene, and does nothing if the scene doesn’t exist', async () => {
  const items = [
    { desc: '发短信', url: 'sms' },
    { desc: '奖励', url: 'award' },
  ];
  const section = { title: '经营', items: [{ type: 'group-col-2', items }] };
  drawScenes([
    { key: 'home', screen: () => <DashboardSectionCard section={section} data={{}} /> },
    smsScene,
  ]);
  // The order matters. No "award" scene is registered, so this tap must leave the home scene in
  // place for the next tile to be found.
  await press('奖励');
  await press('发短信');
  await expectText('当前字数: 0');
});

test('a message opens in the phone’s message app, and stays in the form if it can’t be opened or copied', async () => {
  playHost();
  // Each mock rejects only once. The first tap on send therefore fails both to open the message
  // app and to copy, and the copy's rejection is the text expected on the screen.
  const opened = vi.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such page'));
  vi.spyOn(Clipboard, 'copy').mockRejectedValueOnce('复制失败');
  drawScenes([{ key: 'home', screen: () => null }, smsScene]).open('sms');
  const text = page.getByPlaceholder('请输入短信内容');
  await text.fill('你好');
  await expectText('当前字数: 2');
  await press('发送');
  await expectText('复制失败');
  await expect.element(text).toHaveValue('你好');
  // The second tap succeeds, and only then does the form close. The message travels
  // percent-encoded in the address, hence the encoded text in the last check.
  opened.mockResolvedValueOnce(undefined);
  await press('发送');
  await expect.element(text).not.toBeInTheDocument();
  expect(opened).toHaveBeenLastCalledWith(expect.stringContaining(encodeURIComponent('你好')));
});

test('the reason shows in place of a dashboard that can’t be loaded', async () => {
  playHost({
    user: 'boss',
    answers: {
      'GET /rodoz_areru/dashboard_template.json': () => refuse(422, '看板正在维护'),
      'GET /rodoz_areru/member_totals.json': () => ({}),
    },
  });
  // The refused template fails the whole load, although the totals arrive, because both are
  // awaited together. The load starts before anything is drawn, so the dialog can be closed first.
  // The text found at the end is then the one on the home screen.
  const store = createMiniAppStore({ parts: [contestSummary, dashboardPart] });
  store.dispatch(dashboard.load({}));
  // Closes the dialog that also tells the reason.
  await press('知道了');
  drawMiniApp(store, [{ key: 'home', screen: BossHome }]);
  await expectText('看板正在维护');
});
