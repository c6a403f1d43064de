/*
 * Touches a small keypad at fixed points and compares the typed names, joined into one string,
 * with the keys that lie there. From the top of the page, key 2 covers 0 to 60, key 7 goes on to
 * 120 and key 6 to 180.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { draw, drawScenes, pressAt, touchAt } from '../testing';
import { Text } from '../text/Text';
import { Key, Keypad } from './Key';
import { Touchable } from './Touchable';

/** A keypad of three keys, one below the other. Each is 60 points high. */
const drawKeys = (typed: string[]) => (
  <Keypad>
    {['2', '7', '6'].map((name) => (
      <Key key={name} style={{ height: 60 }} onPress={() => typed.push(name)}>
        <Text>{name}</Text>
      </Key>
    ))}
  </Keypad>
);

test('a key types as soon as it is touched, however fast, and also when a mouse clicks it', async () => {
  const typed: string[] = [];
  draw(drawKeys(typed));
  await expect.element(page.getByText('6')).toBeVisible();
  await page.getByText('7').click();
  await pauseBetweenPresses();
  // The middles of the keys 2, 7, 6 and 6.
  for (const y of [30, 90, 150, 150]) touchAt(50, y);
  // The mouse gives the first 7, the touches give 2766. The last two hit the same key, and both
  // count.
  expect(typed.join('')).toBe('72766');
});

test('right after a press has opened the keypad, only a second press in the same place types nothing', async () => {
  const typed: string[] = [];
  // Without a bar and an animation both scenes start at the top and stand still, so the press at
  // 90 lies where key 7 comes up.
  const bare = { hideNavBar: true, withoutAnimation: true };
  const router = drawScenes([
    {
      key: 'history',
      screen: () => (
        <Touchable style={{ height: 180 }} onPress={() => router.open('till')}>
          <Text>返回</Text>
        </Touchable>
      ),
      ...bare,
    },
    { key: 'till', screen: () => drawKeys(typed), ...bare },
  ]);
  await expect.element(page.getByText('返回')).toBeVisible();
  await pauseBetweenPresses();
  const start = performance.now();
  pressAt(50, 90, start);
  await expect.element(page.getByText('6')).toBeVisible();
  // `touchAt` takes no time, so the clock is set to 100 ms after the press, however long the
  // drawing took. The touch at 100 is 10 points from the press and is ignored; the two at 30 type
  // 22, and the later press at 150 types 6.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(start + 100);
  for (const y of [100, 30, 30]) touchAt(50, y);
  clock.mockRestore();
  pressAt(50, 150, start + 200);
  expect(typed.join('')).toBe('226');
});
