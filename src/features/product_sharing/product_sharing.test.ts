/*
 * Drives the mini app in a browser against a played host, and checks what reaches the phone when
 * the files of a sharing task are saved. Each test passes its own images to `open`, which scripts
 * the back-end and goes to the task's screen. The test then presses buttons there and compares the
 * host's recorded calls and requests with what it expects. The default picture answers echo the
 * request, so a saved file shows which endpoint it came from.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import {
  expectText,
  type HostSettings,
  openMiniApp,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { closingPicture, openingPicture } from './album_frames';

const recordsPath = '/api/group_buying/product_sharing_task_records';
const SAVE = '保存图片并复制分享文本';

/**
 * The plan ended in 2020 and the 12 visitors exceed the target of 10, so both remaining figures on
 * the screen must stop at zero. The last test relies on this.
 */
const taskWith = (images: object[]) => ({
  id: 7,
  entry_url: 'https://s.test/7',
  org_code: 'R9',
  tl_id: 70,
  direct_visitors_count: 12,
  target: {
    task: {
      speech: '来看看',
      reward_amount: 5,
      target_visitor_count: 10,
      plan: { name: '新品分享', start_at: '2020-01-01 09:00:00', end_at: '2020-01-08 22:00:00' },
      images,
    },
  },
});
/**
 * The address ends in "/file" because saving appends "_base64.json" to it. So `plain('a')` is
 * requested as "/a/file_base64.json", and the default answer gives back "a".
 */
const plain = (name: string) => ({
  img_type: 'image',
  url: `https://content.sample.test/${name}/file`,
});
const product = { img_type: 'product', product_code: 'P/1', url: plain('goods').url };
const custom = { img_type: 'custom', link: 'L', id: 3, url: plain('own').url };
const video = {
  img_type: 'video',
  url: plain('film').url,
  img_location: { source_url: 'https://v.test/1.mp4', duration: 65 },
};

/**
 * `answers` is taken out of the settings and spread after the defaults, so a test replaces a
 * default answer by using exactly the same key.
 */
async function open(images: object[], { answers, ...hostSettings }: HostSettings = {}) {
  const task = taskWith(images);
  const host = playHost({
    ...hostSettings,
    answers: {
      // A task without content doesn't break the list.
      [`GET ${recordsPath}.json`]: () => ({ items: [{ id: 6 }, task], total: 2 }),
      [`GET ${recordsPath}/7.json`]: () => task,
      [`PUT ${recordsPath}/7/start.json`]: () => null,
      // The data of each picture tells how it was requested.
      'GET /:name/file_base64.json': ({ params }) => ({ data: params.name }),
      'GET /api/group_statistics/product_sharing_task_images/:code.json': ({ params }) => ({
        success: true,
        data: params.code,
      }),
      [`POST ${recordsPath}/get_custom_img_url.json`]: ({ body }) => ({
        success: true,
        data: JSON.stringify(body),
      }),
      ...answers,
    } as Area,
  });
  await openMiniApp('ProductSharingTaskApp');
  await press(/^新品分享/);
  const countCheckIns = () => host.requests.filter(({ method }) => method === 'PUT').length;
  /** The data of the saved pictures, and the addresses of the saved videos. */
  const saved = () =>
    host.calls.flatMap(([name, , file]) =>
      name === 'saveToAlbum' ? [Object.values(file as object)[0]] : [],
    );
  return { ...host, countCheckIns, saved };
}

const pressInDialog = (button: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: button, exact: true }).click();

/** Closes a notice. All tests share one store, so an open notice would cover the screen of the next test. */
async function closeNotice(notice: string) {
  await expectText(notice);
  await press('知道了');
  await expect.element(page.getByText(notice)).not.toBeInTheDocument();
}

/**
 * Compared as text, so the order of the keys matters. The first two values come from the task and
 * the last two from the picture.
 */
const customRequest = JSON.stringify({ org_code: 'R9', tl_id: 70, link: 'L', id: 3 });
test.each([
  ['ios', [openingPicture, 'a', 'P/1', customRequest, closingPicture]],
  ['android', [closingPicture, customRequest, 'P/1', 'a', openingPicture]],
] as const)(
  'pictures are saved in the order that suits the album of %s',
  async (platform, files) => {
    const { countCheckIns, saved, calls } = await open([plain('a'), product, custom], { platform });
    // The second click arrives while the first save is running and must be ignored. Otherwise the
    // album would get ten files instead of five, and two check-ins would be counted.
    await page.getByRole('button', { name: SAVE }).first().dblClick();
    await closeNotice('推广文案已复制，图片已保存到手机相册');
    expect(saved()).toEqual(files);
    // The text is copied after each task picture and once more at the end, so only the last copy
    // is compared.
    expect(calls.findLast(([name]) => name === 'copy')).toEqual(['copy', '来看看https://s.test/7']);
    expect(countCheckIns()).toBe(1);
  },
);

test('a video is saved from its source, and pictures without data are left out', async () => {
  const { countCheckIns, saved } = await open([video, plain('a'), plain('b'), plain('c')], {
    answers: {
      'GET /a/file_base64.json': () => ({ data: '' }),
      'GET /b/file_base64.json': () => ({}),
    },
  });
  await expectText('1:05');
  await press('下载视频并复制分享文本');
  await closeNotice('推广文案已复制，视频已保存到手机相册');
  // One video makes the whole task a video task, so the opening and closing pictures are not
  // added. Of the three pictures, "a" has empty data and "b" has none, which leaves "c".
  expect(saved()).toEqual([video.img_location.source_url, 'c']);
  expect(countCheckIns()).toBe(1);
});

test('a picture without its address leaves the task readable', async () => {
  await open([{ id: 3 }]);
  await expectText('只复制分享文本');
});

test('a picture that can not be saved is reported, and no check-in is registered', async () => {
  // Read anew at each request, so the same host first refuses the picture and then delivers it.
  // The refusal carries data too, which shows that `success` decides and not the data.
  let isDown = true;
  const { countCheckIns } = await open([product], {
    answers: {
      'GET /api/group_statistics/product_sharing_task_images/:code.json': () =>
        isDown ? { success: false, data: 'x' } : { success: true, data: 'x' },
    },
  });
  await page.getByRole('button', { name: SAVE }).first().click();
  await expectText('保存图片失败');
  await pressInDialog('确认');
  expect(countCheckIns()).toBe(0);
  isDown = false;
  await page.getByRole('button', { name: SAVE }).first().click();
  await closeNotice('推广文案已复制，图片已保存到手机相册');
  expect(countCheckIns()).toBe(1);
});

test('saved pictures are a success even if the check-in was not registered', async () => {
  const { countCheckIns } = await open([plain('a')], {
    answers: { [`PUT ${recordsPath}/7/start.json`]: () => refuse(500, '') },
  });
  await page.getByRole('button', { name: SAVE }).first().click();
  await closeNotice('推广文案已复制，图片已保存到手机相册');
  // The check-in is sent without being awaited, so the notice may appear before the request is
  // recorded.
  await expect.poll(countCheckIns).toBe(1);
  // Gives the refusal time to arrive. Without this wait, the check for an alert could pass too
  // early.
  await waitForLateAnswer();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('the back button does nothing while files are saved', async () => {
  // Replaced as soon as the picture is requested. Until the test calls it, the save stays
  // unfinished.
  let answerPicture = (_: object) => {};
  await open([plain('a')], {
    answers: {
      'GET /a/file_base64.json': () =>
        new Promise((done) => {
          answerPicture = done;
        }),
    },
  });
  await page.getByRole('button', { name: SAVE }).first().click();
  // The total counts only the task's own pictures, so the opening and closing pictures don't make
  // this 1/3.
  await expectText('下载中 1/1');
  await page.getByRole('button', { name: '返回' }).last().click();
  await expectText('下载中 1/1');
  answerPicture({ data: 'a' });
  await closeNotice('推广文案已复制，图片已保存到手机相册');
  await page.getByRole('button', { name: '返回' }).last().click();
  await expectText('剩余0天');
  // 12 visitors have come, and the target was 10.
  await expectText('还差0人');
});
