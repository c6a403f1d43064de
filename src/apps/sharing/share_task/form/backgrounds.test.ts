import { expect, test } from 'vitest';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { playHost } from '#host/testing.tsx';
import { usualSize, withBackground, withPage } from './backgrounds';

const home = { model_type: 'applet_home', model_id: '', title: '首页' } as const;
const dragged = { width: 200, left: 400, top: 500 };

test.each([
  ['stays where it was dragged on a background of the same size', usualSize, dragged],
  [
    'comes back from outside the picture',
    { width: 1500, height: 2668 },
    { width: 210, left: 30, top: 1050 },
  ],
])('with the background of a chosen page, the code %s', (_, size, place) => {
  playHost();
  const uploaded = withBackground({ type: 'applet' }, { url: 'mine', ...size });
  const poster: ShareImageMaterial = { ...uploaded, applet_code: dragged };
  expect(withPage(poster, home)).toMatchObject({ bg_image: usualSize, applet_code: place });
});

test('a page whose kind has no background leaves the poster without one', () => {
  const uploaded = withBackground({ type: 'applet' }, { url: 'mine', ...usualSize });
  const { image_url, bg_image } = withPage(uploaded, { ...home, model_type: 'vote' });
  expect([image_url, bg_image]).toEqual([undefined, undefined]);
});
