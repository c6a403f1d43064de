/*
 * Opens the video player and the picture viewer as whole mini apps against a played host, and
 * checks what they show and how often they close. `open` returns a counter of the host's `back`
 * calls, which the tests poll because closing happens after a delay or an event.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { openMiniApp, playHost } from '#host/testing.tsx';

const videoUrl = 'https://content.sample.test/content_node/contents/video-1/access';
const pictures = ['poster-1', 'shop-2'].map((id) => ({
  url: `https://content.sample.test/content_node/contents/${id}/access`,
}));

afterEach(() => void vi.useRealTimers());

/** Opens a mini app. Returns a function that counts how often the mini app has closed itself. */
async function open(key: string, params: Record<string, unknown> = {}) {
  const { calls } = playHost();
  await openMiniApp(key, params);
  return () => calls.filter(([ability]) => ability === 'back').length;
}

test('the player closes once, at the end of the video', async () => {
  const countClosings = await open('PlayerApp', { video_url: videoUrl });
  // The length appears once the video has loaded. Waiting for it makes sure that the jump below
  // acts on a loaded video.
  await expect.element(page.getByText('0:20')).toBeVisible();
  const video = document.querySelector('video')!;
  // Leaves a tenth of a second to play, so the video reaches its end by itself.
  video.currentTime = 19.9;
  await expect.poll(countClosings).toBe(1);
  // The mini app has already closed, so the back key must not add a second call.
  pressBackKey();
  expect(countClosings()).toBe(1);
});

test('the player stays open while the video is paused', async () => {
  const countClosings = await open('PlayerApp', { video_url: videoUrl });
  await page.getByRole('button', { name: '暂停' }).click();
  await expect.element(page.getByRole('button', { name: '播放' })).toBeVisible();
  expect(document.querySelector('video')!.paused).toBe(true);
  expect(countClosings()).toBe(0);
});

test('the controls stay for 15 seconds after a touch', async () => {
  // `Date` is faked as well, because the controls restart their timer when the time of the last
  // touch changes. `shouldAdvanceTime` keeps the fake clock running, so code that waits on timers
  // still proceeds.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true });
  await open('PlayerApp', { video_url: videoUrl });
  const volume = page.getByRole('slider', { name: '音量' });
  await expect.element(volume).toBeVisible();
  // Three rounds take 30 seconds, twice the time limit. The slider is still there to click only
  // because each touch restarts the 15 seconds.
  for (let touches = 0; touches < 3; touches++) {
    vi.advanceTimersByTime(10_000);
    await volume.click();
  }
  vi.advanceTimersByTime(15_000);
  await expect.element(volume).not.toBeInTheDocument();
});

test.each([
  ['no address', {}],
  ['an address without a video', { video_url: 'data:text/plain,nothing' }],
])('the player closes at once with %s', async (_, params) => {
  // The cases close in different ways: without an address `PlayerApp` sets a timer, and with a bad
  // one the video reports an error.
  const countClosings = await open('PlayerApp', params);
  await expect.poll(countClosings).toBe(1);
});

test('the requested picture is shown first, and a tap closes the viewer', async () => {
  const countClosings = await open('ImageShowApp', { images: pictures, index: 1 });
  // `index` counts from 0 and the label from 1, so index 1 is page 2.
  await expect.element(page.getByLabelText('第2页，共2页')).toBeInTheDocument();
  await page.getByRole('button', { name: '关闭第2张图片' }).click();
  await expect.poll(countClosings).toBe(1);
});

test('a single picture has a page dot', async () => {
  await open('ImageShowApp', { images: pictures.slice(0, 1) });
  await expect.element(page.getByLabelText('第1页，共1页')).toBeInTheDocument();
});

test.each([['[]'], ['no list'], [undefined]])(
  'a viewer that gets the pictures "%s" is empty, and can be closed',
  async (images) => {
    // An empty array has no pictures, and the other two values can't be parsed as JSON. All three
    // lead to the empty view.
    const countClosings = await open('ImageShowApp', { images });
    await page.getByText('暂无数据...').click();
    await expect.poll(countClosings).toBe(1);
  },
);
