/*
 * Checks what happens to the background and the places on a poster when it is linked to a page.
 * The functions are called directly, each time on a poster with an uploaded picture.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { playHost } from '#host/testing.tsx';
import { defaultSize, withBackground, withPage } from './backgrounds';

const home = { model_type: 'applet_home', model_id: '', title: '首页' } as const;
/**
 * Differs from the usual place in every number, so keeping it cannot be confused with a reset.
 */
const dragged = { width: 200, left: 400, top: 500 };

// The host's settings name the backgrounds for pages.
beforeEach(() => void playHost());

test.each([
  ['keeps its place if the old background had the same size', defaultSize, dragged],
  [
    'returns to its usual place if the old background was larger',
    { width: 1500, height: 2668 },
    { width: 210, left: 30, top: 1050 },
  ],
])('when a page brings its own background, the mini program code %s', (_, size, place) => {
  const uploaded = withBackground({ type: 'applet' }, { url: 'mine', ...size });
  // The dragged place is added after `withBackground`, which sets the usual places and would
  // overwrite it.
  const poster: ShareImageMaterial = { ...uploaded, applet_code: dragged };
  expect(withPage(poster, home)).toMatchObject({ bg_image: defaultSize, applet_code: place });
});

test('a page whose kind has no background leaves the poster without one', () => {
  // Starts with a picture, so that the test proves its removal.
  const uploaded = withBackground({ type: 'applet' }, { url: 'mine', ...defaultSize });
  const { image_url, bg_image } = withPage(uploaded, { ...home, model_type: 'vote' });
  expect([image_url, bg_image]).toEqual([undefined, undefined]);
});
