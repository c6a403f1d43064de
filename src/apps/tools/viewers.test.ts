import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { openMiniApp, playHost } from '#host/testing.tsx';

const sample = 'https://content.sample.test/content_node/contents/video-1/access';
const pictures = ['poster-1', 'shop-2'].map((id) => ({
  url: `https://content.sample.test/content_node/contents/${id}/access`,
}));

async function open(key: string, params: Record<string, unknown> = {}) {
  const { calls } = playHost();
  await openMiniApp(key, params);
  return () => calls.filter(([ability]) => ability === 'back').length;
}

test('the player closes once, at the end of the video', async () => {
  const closings = await open('PlayerApp', { video_url: sample });
  await expect.element(page.getByText('0:20')).toBeVisible();
  const video = document.querySelector('video')!;
  video.currentTime = 19.9;
  await expect.poll(closings).toBe(1);
  pressBackKey();
  expect(closings()).toBe(1);
});

test('the player stays open while the video is paused', async () => {
  const closings = await open('PlayerApp', { video_url: sample });
  await page.getByRole('button', { name: '暂停' }).click();
  await expect.element(page.getByRole('button', { name: '播放' })).toBeVisible();
  expect(document.querySelector('video')!.paused).toBe(true);
  expect(closings()).toBe(0);
});

test.each([
  ['no address', {}],
  ['an address without a video', { video_url: 'data:text/plain,nothing' }],
])('the player closes with %s', async (_, params) => {
  const closings = await open('PlayerApp', params);
  await expect.poll(closings).toBe(1);
});

test('the requested picture is shown first, and a tap closes the viewer', async () => {
  const closings = await open('ImageShowApp', { images: pictures, index: 1 });
  await expect.element(page.getByLabelText('第2页，共2页')).toBeInTheDocument();
  await page.getByRole('button', { name: '关闭第2张图片' }).click();
  await expect.poll(closings).toBe(1);
});

test('a single picture has a dot', async () => {
  await open('ImageShowApp', { images: pictures.slice(0, 1) });
  await expect.element(page.getByLabelText('第1页，共1页')).toBeInTheDocument();
});

test.each([['[]'], ['no list'], [undefined]])('pictures "%s" can be closed', async (images) => {
  const closings = await open('ImageShowApp', { images });
  await page.getByText('暂无数据...').click();
  await expect.poll(closings).toBe(1);
});
