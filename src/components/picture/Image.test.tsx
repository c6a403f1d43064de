import { createRef } from 'react';
import { Pressable } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Pictures } from '#host/browser/pictures.tsx';
import { Content } from '#shell/services/content.ts';
import { SvgIcon } from '../icon/SvgIcon';
import { draw } from '../testing';
import { Image, type ImageRef } from './Image';

const goodPicture = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';
const style = { width: 80, height: 80 };
let fetches: { src: string; end: (isThere: boolean) => void }[];
let picture: string;

beforeEach(() => {
  fetches = [];
  picture = goodPicture;
  vi.spyOn(Pictures, 'find').mockImplementation(() => picture);
  vi.spyOn(Content, 'prefetch').mockImplementation(
    (src) =>
      new Promise((done, fail) => {
        fetches.push({ src, end: (isThere) => (isThere ? done(true) : fail(new Error('404'))) });
      }),
  );
  return () => vi.restoreAllMocks();
});

/** The icon that is shown in place of the picture. */
function placeholder(): string | undefined {
  const shape = document.querySelector('path')?.getAttribute('d');
  const names = ['Photo', 'PhotoFail'] as const;
  return names.find((name) => shape && JSON.stringify(SvgIcon.icons[name]).includes(shape));
}

const fetched = (count: number) => expect.poll(() => fetches).toHaveLength(count);
const shows = (icon?: string) => expect.poll(() => placeholder()).toBe(icon);

test('only the newest source is shown, whichever loads first', async () => {
  const { redraw } = draw(<Image src="first" style={style} />);
  await fetched(1);
  await shows('Photo');
  redraw(<Image src="second" style={style} />);
  await fetched(2);
  fetches[0]!.end(true);
  await new Promise((done) => setTimeout(done, 50));
  expect(placeholder()).toBe('Photo');
  fetches[1]!.end(true);
  await shows(undefined);
  const addresses = vi.mocked(Pictures.find).mock.calls.flat();
  expect(new Set(addresses)).toEqual(new Set([Content.getContentUrl('second')]));
});

test.each([
  ['the fetch', false, 0],
  ['the picture itself', true, 1],
])('when %s fails, a broken picture shows until it is loaded again', async (_, isThere, told) => {
  const onError = vi.fn();
  const image = createRef<ImageRef>();
  picture = 'data:image/gif;base64,AAAA';
  draw(<Image ref={image} src="goods" style={style} onError={onError} />);
  await fetched(1);
  fetches[0]!.end(isThere);
  await shows('PhotoFail');
  expect(onError).toHaveBeenCalledTimes(told);
  picture = goodPicture;
  image.current!.reload();
  await fetched(2);
  fetches[1]!.end(true);
  await shows(undefined);
});

test('a picture without a handler leaves presses to the element around it', async () => {
  const onPress = vi.fn();
  draw(
    <Pressable testID="card" onPress={onPress} style={style}>
      <Image src="goods" style={style} />
    </Pressable>,
  );
  await page.getByTestId('card').click();
  expect(onPress).toHaveBeenCalledTimes(1);
});
