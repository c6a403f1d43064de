/*
 * Checks which of the picture and its placeholders is on the page while sources change, fail or
 * are reloaded. `Content.prefetch` is replaced by promises that a test ends by hand through
 * `fetches`, which makes the order of loading certain. `Pictures.find` is replaced to supply
 * whatever `picture` holds at that moment. The state is read from the icon drawn, where no icon
 * means that the picture has loaded.
 */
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
let fetches: { src: string; end: (isFound: boolean) => void }[];
let picture: string;

// The mocks read `picture` and `fetches` when they are called, so a test can swap the picture
// halfway. Vitest runs the returned function after each test.
beforeEach(() => {
  fetches = [];
  picture = goodPicture;
  vi.spyOn(Pictures, 'find').mockImplementation(() => picture);
  vi.spyOn(Content, 'prefetch').mockImplementation(
    (src) =>
      new Promise((done, fail) => {
        // The promise stays pending until the test calls `end`; `end(false)` rejects it like a
        // failed download.
        fetches.push({ src, end: (isFound) => (isFound ? done(true) : fail(new Error('404'))) });
      }),
  );
  return () => vi.restoreAllMocks();
});

/** The icon that is shown in place of the picture. */
function placeholder(): string | undefined {
  // Takes the first path of the whole document, so this works for one picture at a time.
  const shape = document.querySelector('path')?.getAttribute('d');
  const names = ['Photo', 'PhotoFail'] as const;
  // Without the check of `shape`, a missing path would be searched for as the text "undefined".
  return names.find((name) => shape && JSON.stringify(SvgIcon.icons[name]).includes(shape));
}

const expectFetches = (count: number) => expect.poll(() => fetches).toHaveLength(count);
const expectPlaceholder = (icon?: string) => expect.poll(() => placeholder()).toBe(icon);

test('only the newest source is shown, whichever loads first', async () => {
  const { redraw } = draw(<Image src="first" style={style} />);
  await expectFetches(1);
  await expectPlaceholder('Photo');
  redraw(<Image src="second" style={style} />);
  await expectFetches(2);
  fetches[0]!.end(true);
  // Gives a wrong change time to appear. Polling for "Photo" would succeed at once and prove
  // nothing.
  await new Promise((done) => setTimeout(done, 50));
  expect(placeholder()).toBe('Photo');
  fetches[1]!.end(true);
  await expectPlaceholder(undefined);
  const addresses = vi.mocked(Pictures.find).mock.calls.flat();
  // The first source never gets past its fetch, so its address must not be asked for. The set
  // ignores repeated drawing.
  expect(new Set(addresses)).toEqual(new Set([Content.getContentUrl('second')]));
});

// `onError` isn't called for a failed fetch.
test.each([
  ['the fetch', false, 0],
  ['the picture itself', true, 1],
])('when %s fails, a placeholder shows until a reload succeeds', async (_, isFound, errors) => {
  const onError = vi.fn();
  const image = createRef<ImageRef>();
  picture = 'data:image/gif;base64,AAAA';
  draw(<Image ref={image} src="goods" style={style} onError={onError} />);
  await expectFetches(1);
  fetches[0]!.end(isFound);
  await expectPlaceholder('PhotoFail');
  expect(onError).toHaveBeenCalledTimes(errors);
  // Has to come before the reload, which loads the picture anew.
  picture = goodPicture;
  image.current!.reload();
  await expectFetches(2);
  fetches[1]!.end(true);
  await expectPlaceholder(undefined);
});

test('a picture without a handler leaves presses to the element around it', async () => {
  const onPress = vi.fn();
  draw(
    <Pressable testID="card" onPress={onPress} style={style}>
      <Image src="goods" style={style} />
    </Pressable>,
  );
  // The picture covers the whole card, so this click lands on the picture.
  await page.getByTestId('card').click();
  expect(onPress).toHaveBeenCalledTimes(1);
});
