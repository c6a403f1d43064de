/*
 * Runs `composePictures` against a played back-end with one material for each way through it:
 * unchanged, refused, composed twice, and without a link. It checks the returned pictures first
 * and then the page targets that the poster requests carried.
 */
import { expect, test } from 'vitest';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { composePictures } from './compose_pictures';

test('pictures keep their order, and a picture that can’t be composed stays unchanged', async () => {
  const bg_image = { url: 'https://a/bg', width: 750, height: 1334 };
  // Turns up as `s_code: '7'` in both expected targets.
  const taskId = 7;
  const vote = { model_type: 'vote', model_id: '55' } as const;
  // The last material is an applet without a link. It fails before its poster request is sent,
  // which is why five materials lead to just two targets.
  const materials: ShareImageMaterial[] = [
    { type: 'image', image_url: 'https://a/1' },
    { type: 'product', image_url: 'https://a/2', product_code: 'P1' },
    { type: 'fill_image', image_url: 'https://a/bg', bg_image },
    { type: 'applet', image_url: 'https://a/bg', bg_image, link: vote },
    { type: 'applet', image_url: 'https://a/without-link', bg_image },
  ];
  const composed = { url: 'https://a/new', thumbnail: 'https://a/small' };
  const { requests } = playHost({
    answers: {
      'POST /api/pb/:org/weapp/deal_image.json': () => composed,
      'POST /api/vireon/:org/share/staff_tasks/:id/generate_product_share_image.json': () =>
        refuse(500, ''),
    },
  });
  // A picture without a code uses its full address as thumbnail too.
  const plain = (url: string) => ({ url, thumbnail: url });
  expect(await composePictures('R9', materials, taskId)).toEqual([
    plain('https://a/1'),
    { ...plain('https://a/2'), error: true },
    composed,
    composed,
    { ...plain('https://a/without-link'), error: true },
  ]);
  // Null materials give an empty list and send nothing, so the requests examined below all come
  // from the first call.
  expect(await composePictures('R9', null, taskId)).toEqual([]);
  // The refused product request has no `channel_params` in its body, and the empty array removes
  // it from the list.
  const targets = requests.flatMap(({ body }) => (body as any).channel_params ?? []);
  expect(targets).toEqual([
    {
      path: 'pages/tab/1/index',
      weapp_params: { org_code: 'R9', c_type: '16', channel: '12', c_code: 'home', s_code: '7' },
    },
    {
      path: 'pages/h5/mall/index',
      weapp_params: {
        org_code: 'R9',
        // The mini program expects the channel twice.
        url: 'vote_activities/55&c_type=48&channel=12&org_code=R9&c_code=55&channel=12&s_code=7',
      },
    },
  ]);
});
