/*
 * Drives the mini app in a browser against a fake backend and checks both what the user reads and
 * which requests went out. One table answers for the server and for the smart screens, whose
 * commands are told apart by the id in `/tv/:id/`. `open` starts the app with that table, and a
 * test passes only the answers that differ.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import {
  expectText,
  holdRequests,
  leavePhoneForHours,
  openMiniApp,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { formatDuration } from './screens/TrainVideoCard';

const shops = ['甲店', '乙店'].map((nickname, id) => ({ id, code: `S${id}`, nickname }));
/**
 * Only the first video is playing, so the stop bar on the home screen belongs to it.
 */
const videos = [
  { id: 1, name: '开场', md5: 'aa', video_url: 'https://v.test/1.mp4', status: 'playing' },
  { id: 2, name: '收尾', md5: 'bb', video_url: 'https://v.test/2.mp4', status: 'finish' },
];
const screens = ['左屏', '右屏'].map((name, id) => ({
  id,
  guid: `tv-${id}`,
  name,
  local_ip: `10.0.0.${id}`,
  control_url: `http://10.0.0.${id}/tv/${id}`,
}));

/**
 * Query values arrive as text, hence the comparison with '0'. Only 甲店 has videos, and only `aa` is
 * on the screens.
 */
const defaultAnswers: Area = {
  'GET /smart_shop/shops/all_shops.json': () => shops,
  'GET /stbs/video_materials': ({ query }) => (query.shop_id === '0' ? videos : []),
  'GET /stbs/stb_devices.json': () => screens,
  'GET /stbs/material_playable_devices': ({ query }) => (query.video_md5 === 'aa' ? screens : []),
  'GET /tv/:id/getCurrentVideoMaterial': ({ params }) => ({ guid: `tv-${params.id}`, md5: 'aa' }),
  'GET /tv/:id/playVideoMaterial': () => ({}),
  'GET /tv/:id/stopVideoMaterial': () => ({}),
};

/**
 * The later spread wins, so a test's answer replaces the default under the same key. `requestsTo`
 * filters anew on each call, which lets `expect.poll` see requests that come later.
 */
async function open(answers: Area = {}) {
  const host = playHost({ answers: { ...defaultAnswers, ...answers } });
  await openMiniApp('TVideoApp');
  const requestsTo = (name: string) => host.requests.filter(({ path }) => path.includes(name));
  return { ...host, requestsTo };
}

const countDevices = () => page.getByText(/^设备名称/).elements().length;

test('a video plays on the chosen smart screen', async () => {
  const { requestsTo } = await open();
  await press('播放开场');
  await press('大屏播放');
  await expectText('设备名称:  右屏');
  // Without `exact` the name matches as a substring, and '播放' would fit labels such as '播放开场' too.
  await page.getByRole('button', { name: '播放', exact: true }).last().click();
  await press('确定');
  await expectText('视频播放成功！');
  expect(requestsTo('playVideoMaterial').map(({ path }) => path)).toEqual([
    'http://10.0.0.1/tv/1/playVideoMaterial?md5=aa',
  ]);
});

test('while a smart screen doesn’t answer, the video starts on another one', async () => {
  // The promise never settles, so the command to screen 0 stays pending for the whole test.
  const { requestsTo } = await open({
    'GET /tv/:id/playVideoMaterial': ({ params }) =>
      params.id === '0' ? new Promise(() => {}) : {},
  });
  await press('播放开场');
  await press('大屏播放');
  await expectText('设备名称:  右屏');
  const buttons = page.getByRole('button', { name: '播放', exact: true });
  await buttons.first().click();
  await press('确定');
  // Shows that the first command is under way before the second screen is tried.
  await expect.element(buttons.first()).toBeDisabled();
  await buttons.last().click();
  await press('确定');
  await expectText('视频播放成功！');
  expect(requestsTo('playVideoMaterial')).toHaveLength(2);
});

test('smart screens can’t play a video that they haven’t loaded yet', async () => {
  await open();
  await press('播放收尾');
  await press('大屏播放');
  await expectText('当前视频未下载，请稍后再试！');
  expect(countDevices()).toBe(0);
});

test('only the smart screen that was stopped leaves the list', async () => {
  const { requestsTo } = await open();
  await press('设备播放状态');
  await expectText('设备名称:  右屏');
  await page.getByRole('button', { name: '停止播放', exact: true }).last().click();
  await press('确定');
  await expectText('停止播放成功！');
  await expect.poll(countDevices).toBe(1);
  // A single request proves that the other screen got no command.
  expect(requestsTo('stopVideoMaterial')).toHaveLength(1);
});

test('a smart screen that refuses to stop stays in the list', async () => {
  // The store removes a screen only on `stopPlayDone`, which a refusal doesn't bring about.
  await open({ 'GET /tv/:id/stopVideoMaterial': () => refuse(409, '忙') });
  await press('设备播放状态');
  await expectText('设备名称:  右屏');
  await page.getByRole('button', { name: '停止播放', exact: true }).last().click();
  await press('确定');
  await expectText('停止播放失败，请稍后再试！');
  expect(countDevices()).toBe(2);
});

test('a video stops on every smart screen that plays it, without waiting for the slowest', async () => {
  const { requestsTo, backend } = await open();
  // Holds back what screen 0 plays. Screen 1 is then stopped alone, giving one request, and the
  // success notice has to wait until `answer` releases the other.
  const answer = holdRequests(backend, /tv\/0\/getCurrentVideoMaterial/);
  await press('停止播放');
  await press('确定');
  await expect.poll(() => requestsTo('stopVideoMaterial')).toHaveLength(1);
  await expect.element(page.getByText('停止播放成功！')).not.toBeInTheDocument();
  answer();
  await expectText('停止播放成功！');
  expect(requestsTo('stopVideoMaterial')).toHaveLength(2);
});

test('another shop shows its own videos', async () => {
  await open();
  // Waiting for the video first gives its absence at the end a meaning; otherwise it might just
  // not have loaded yet.
  await expectText('收尾');
  await press('甲店');
  await page.getByText('乙店').click();
  await expectText('暂无数据...');
  await expect.element(page.getByText('收尾')).not.toBeInTheDocument();
});

test('the videos stay when the shops fail to load again', async () => {
  // Read at each request, so flipping it makes only the later load fail.
  let isDown = false;
  const { requestsTo } = await open({
    'GET /smart_shop/shops/all_shops.json': () => (isDown ? refuse(500, '系统繁忙') : shops),
  });
  await expectText('收尾');
  isDown = true;
  leavePhoneForHours(1);
  await expect.poll(() => requestsTo('all_shops')).toHaveLength(2);
  // The request is counted before its refusal has reached the page, so without this wait the last
  // check could pass too early.
  await waitForLateAnswer();
  await expectText('收尾');
});

test('without smart screens only a notice shows', async () => {
  // Only shops with smart screens are listed.
  await open({ 'GET /smart_shop/shops/all_shops.json': () => [] });
  await expectText('门店内未安装智能设备');
  // The notice replaces the whole page, including the bar for switching shops.
  await expect.element(page.getByText('门店切换')).not.toBeInTheDocument();
});

// Covers all three units, a skipped middle unit, a single unit and the fallback for zero.
test.each([
  [3725, '1小时2分5秒'],
  [3605, '1小时5秒'],
  [60, '1分'],
  [0, '0'],
])('%d seconds read %s', (seconds, text) => {
  expect(formatDuration(seconds)).toBe(text);
});
