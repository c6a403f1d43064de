/*
 * Checks the stock text over a product picture, and the carousel's automatic turning, with an
 * inline picture in place of the real ones.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Pictures } from '#host/browser/pictures.tsx';
import { draw } from '../testing';
import { ProductImage } from './ProductImage';

beforeEach(() => {
  vi.spyOn(Pictures, 'find').mockReturnValue(
    'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=',
  );
  return () => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  };
});

// Only a picture with `forbidden` has a text.
test.each([
  [{ forbidden: true, stock: 5 }, '仅剩5个'],
  [{ forbidden: true, stock: 5, unit: '罐' }, '仅剩5罐'],
  [{ forbidden: true, noStock: true, stock: 0 }, '无货'],
  [{ noStock: true }, ''],
])('with %j the picture says "%s"', async (props, text) => {
  draw(<ProductImage size="small" images={[{ url: 'http://goods/1' }]} {...props} />);
  // Waits until the picture is requested. Otherwise the case with an empty text could pass before
  // anything is drawn.
  await expect.poll(() => Pictures.find).toHaveBeenCalledWith('http://goods/1');
  expect(document.body.textContent.trim()).toBe(text);
});

test('the carousel turns by itself and starts again after the last picture', async () => {
  // Replaces the interval functions alone, so timeouts stay real. The fake clock also moves on
  // with real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'], shouldAdvanceTime: true });
  const images = [1, 2, 3].map((index) => ({ image: `http://goods/${index}` }));
  draw(<ProductImage loop images={images} />);
  // Five pages from a list of three, to pass the end once and see the second page again.
  for (const index of [1, 2, 3, 1, 2]) {
    await expect.element(page.getByLabelText(`第${index}页，共3页`)).toBeVisible();
    // Skips most of the two seconds between pictures. The rest passes as usual, so that the animation can end.
    vi.advanceTimersByTime(1500);
  }
});
