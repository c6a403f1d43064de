import { expect, test } from 'vitest';
import type { Area } from '#host/backend/area.ts';
import { launchProps } from '#host/modules/launch.ts';
import { playHost } from '#host/testing.tsx';
import { readLaunch } from '#shell/launch.ts';
import type { AppletPageType } from './constants';
import { jointMiniProgramPath } from './mini_program';
import type { StaffShareTask } from './records';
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

const task = (type: string, share_params: object) =>
  ({
    id: 7,
    share_text: '<p>来吧</p>',
    share_params_type: type,
    share_params,
    micro_share_url: 'https://a/7',
  }) as StaffShareTask;

const pictureAnswer = (length: number): Area => ({
  'POST /api/vireon/api/open/transfer_to_base64.json': () => ({ data: 'x'.repeat(length) }),
});

test('a picture is shared with its text on the clipboard; one that is too large is refused', async () => {
  const largest = 4_194_304;
  const picture = task('image', { images: [{ type: 'image', image_url: 'https://a/1' }] });
  const { calls } = playHost({ answers: pictureAnswer(largest) });
  expect(await getShareParams(picture, staff)).toMatchObject({ type: 'Image', title: '来吧' });
  expect(calls).toContainEqual(['copy', '来吧']);
  playHost({ answers: pictureAnswer(largest + 1) });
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
  expect(calls).toContainEqual(['copy', '来吧']);
  playHost({ answers: { 'POST /api/pb/:org/weapp/url_link.json': () => ({}) } });
  await expect(getShareParams(task('activity', { activity }), staff)).rejects.toBeTruthy();
});
