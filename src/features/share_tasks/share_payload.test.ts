import { expect, test } from 'vitest';
import { composePictures } from '#apps/sharing/share_screen/compose_pictures.ts';
import { withoutTags } from '#components/rich_text/share_text.ts';
import type { Area } from '#host/backend/area.ts';
import { refuse } from '#host/backend/area.ts';
import { launchProps } from '#host/modules/launch.ts';
import { playHost } from '#host/testing.tsx';
import { readLaunch } from '#shell/launch.ts';
import type { AppletPageType } from './constants';
import { jointMiniProgramPath } from './mini_program';
import type { ShareImageMaterial, StaffShareTask } from './records';
import { getShareParams } from './share_payload';

const { staff } = readLaunch(launchProps({ platform: 'android', hostApp: 'velora' }));
/** The end of each path. The mini program expects the channel twice. */
const pathEnd = (id: string) => `&channel=12&org_code=R9&c_code=${id}&channel=12&s_code=7`;

test.each<[type: AppletPageType, id: string, path: string]>([
  ['product', 'A1', `/pages/product/detail/index?sku=A1&c_type=15${pathEnd('A1')}`],
  ['applet_home', '', `/pages/tab/1/index?c_type=16${pathEnd('home')}`],
  ['sales_promotion', 'P', `/pages/promotion-item/list/index?code=P&c_type=12${pathEnd('P')}`],
  ['prize_event', '5', `/pages/h5/mall/index?url=prize_events/5/play&c_type=13${pathEnd('5')}`],
])('the path of a %s page in the mini program', (model_type, model_id, path) => {
  expect(jointMiniProgramPath({ model_type, model_id }, 'R9', 7)).toBe(path);
});

test.each([
  ['<p>Hi<br/>there</p><img src=x>', 'Hithere<img src=x>'],
  ['<b>Hi</b><img>', 'Hi'],
  // An `<img>` without attributes only stays if another tag follows in the same line.
  ['<img><b>Hi</b>', '<img>Hi'],
  ['<img>\n<b>Hi</b>', '\nHi'],
])('the text %j is shared as %j', (text, plainText) => {
  expect(withoutTags(text)).toBe(plainText);
});

const task = (type: string, share_params: object) =>
  ({
    id: 7,
    share_text: '<p>Hi<br/>there</p><img src=x>',
    share_params_type: type,
    share_params,
    micro_share_url: 'https://a/7',
  }) as StaffShareTask;

const pictureOf = (length: number): Area => ({
  'POST /api/vireon/api/open/transfer_to_base64.json': () => ({ data: 'x'.repeat(length) }),
});

test('a picture is shared with its text on the clipboard; one that is too large is refused', async () => {
  const largest = 4_194_304;
  const picture = task('image', { images: [{ type: 'image', image_url: 'https://a/1' }] });
  const { calls } = playHost({ answers: pictureOf(largest) });
  const text = 'Hithere<img src=x>';
  expect(await getShareParams(picture, staff)).toMatchObject({ type: 'Image', title: text });
  expect(calls).toContainEqual(['copy', text]);
  playHost({ answers: pictureOf(largest + 1) });
  await expect(getShareParams(picture, staff)).rejects.toEqual({ message: '图片过大' });
});

test('a page of the mall is shared as a link; sharing fails if the back-end gives no link', async () => {
  const activity = { model_type: 'vote', model_id: '55', share_params: { title: '萌宝' } };
  const { requests, calls } = playHost();
  expect(await getShareParams(task('activity', { activity }), staff)).toMatchObject({
    type: 'Link',
    title: '萌宝',
    url: expect.stringContaining('https://'),
  });
  expect(requests[0]!.body).toMatchObject({ path: '/pages/h5/mall/index' });
  // The user pastes the text into the chat.
  expect(calls).toContainEqual(['copy', 'Hithere<img src=x>']);
  playHost({ answers: { 'POST /api/pb/:org/weapp/url_link.json': () => ({}) } });
  await expect(getShareParams(task('activity', { activity }), staff)).rejects.toBeTruthy();
});

test('pictures keep their order, and a picture that can’t be composed stays unchanged', async () => {
  const bg_image = { url: 'https://a/bg', width: 750, height: 1334 };
  const vote = { model_type: 'vote', model_id: '55' } as const;
  const materials: ShareImageMaterial[] = [
    { type: 'image', image_url: 'https://a/1' },
    { type: 'product', image_url: 'https://a/2', product_code: 'P1' },
    { type: 'fill_image', image_url: 'https://a/bg', bg_image },
    { type: 'applet', image_url: 'https://a/bg', bg_image, link: vote },
    { type: 'applet', image_url: 'https://a/lost', bg_image },
  ];
  const composed = { url: 'https://a/new', thumbnail: 'https://a/small' };
  const { requests } = playHost({
    answers: {
      'POST /api/pb/:org/weapp/deal_image.json': () => composed,
      'POST /api/vireon/:org/share/staff_tasks/:id/generate_product_share_image.json': () =>
        refuse(500, ''),
    },
  });
  const plain = (url: string) => ({ url, thumbnail: url });
  expect(await composePictures('R9', materials, 7)).toEqual([
    plain('https://a/1'),
    { ...plain('https://a/2'), error: true },
    composed,
    composed,
    { ...plain('https://a/lost'), error: true },
  ]);
  expect(await composePictures('R9', null, 7)).toEqual([]);
  const targets = requests.flatMap(({ body }) => (body as any).channel_params ?? []);
  expect(targets).toEqual([
    {
      path: 'pages/tab/1/index',
      weapp_params: { org_code: 'R9', c_type: '16', channel: '12', c_code: 'home', s_code: '7' },
    },
    {
      path: 'pages/h5/mall/index',
      weapp_params: { org_code: 'R9', url: `vote_activities/55&c_type=48${pathEnd('55')}` },
    },
  ]);
});
