/*
 * Checks which presses reach the handler of a `Touchable`, using real hit testing in a browser.
 * Buttons are drawn over one fixed point, and presses are sent there with made-up times, so a
 * double press of any length can be played without waiting for it. Each test first lets the pause
 * after earlier presses run out, since that pause is shared between buttons.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { Overlay } from '../overlay/Overlay';
import { draw, drawScenes, pressAt } from '../testing';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

/** A button in this place covers the point that is pressed. */
const place = { position: 'absolute', top: 60, width: 200, height: 60 } as const;
/**
 * Half-way down the button, which spans 60 to 120 from the top.
 */
const [x, y] = [20, 90];
/** Presses at once, as if the clock showed `time`. */
const pressWithTime = (time: number) => pressAt(x, y, time);
/**
 * `elementFromPoint` gives the topmost element, so this waits until the button really covers the
 * point, not just until it is mounted.
 */
const expectButton = (text: string) =>
  expect.poll(() => document.elementFromPoint(x, y)?.textContent).toBe(text);

/** Presses a button, and then the button `next` that is drawn in its place, as if `delay` ms later. */
async function pressTwice(next: string, delay: number) {
  await pauseBetweenPresses();
  const start = performance.now();
  pressWithTime(start);
  await expectButton(next);
  // Sent as soon as the next button is there; only the time it carries says that `delay` ms have
  // passed.
  pressWithTime(start + delay);
}

test('every press counts when the handler returns no promise', async () => {
  const add = vi.fn();
  draw(
    <Touchable style={place} onPress={add}>
      <Text>加</Text>
    </Touchable>,
  );
  await expectButton('加');
  await pauseBetweenPresses();
  for (const time of [0, 60, 120]) pressWithTime(performance.now() + time);
  expect(add).toHaveBeenCalledTimes(3);
});

test('a button is busy until its promise settles, and a moment longer', async () => {
  let end = () => {};
  // `end` settles the promise of the latest call.
  const send = vi.fn(() => new Promise<void>((done) => (end = done)));
  draw(
    <Touchable style={place} onPress={send}>
      <Text>提交</Text>
    </Touchable>,
  );
  await expectButton('提交');
  const pressAndCount = () => {
    pressWithTime(performance.now());
    return send.mock.calls.length;
  };
  await pauseBetweenPresses();
  expect(pressAndCount()).toBe(1);
  // With this pause over, only the open promise can still hold back the next press.
  await pauseBetweenPresses();
  expect(pressAndCount()).toBe(1);
  end();
  // Lets the button see the success, so the next press falls into the moment after it.
  await Promise.resolve();
  expect(pressAndCount()).toBe(1);
  await pauseBetweenPresses();
  expect(pressAndCount()).toBe(2);
});

// The limit lies between the two times: a press after 200 ms is dropped, one after 300 ms counts.
test.each([
  [200, 0],
  [300, 1],
])('%i ms after a press has opened a scene, its buttons take %i presses', async (time, presses) => {
  const choose = vi.fn();
  const bare = { hideNavBar: true, withoutAnimation: true };
  const router = drawScenes([
    {
      key: 'form',
      screen: () => (
        <Touchable style={place} onPress={() => router.open('shops')}>
          <Text>门店</Text>
        </Touchable>
      ),
      ...bare,
    },
    {
      key: 'shops',
      screen: () => (
        <Touchable style={place} onPress={choose}>
          <Text>文新店</Text>
        </Touchable>
      ),
      ...bare,
    },
  ]);
  await expectButton('门店');
  await pressTwice('文新店', time);
  expect(choose).toHaveBeenCalledTimes(presses);
});

test('the second press of a double press does not reach the sheet that the first one opened', async () => {
  const choose = vi.fn();
  function Order() {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <Touchable style={place} onPress={() => setOpen(true)}>
          <Text>支付方式</Text>
        </Touchable>
        <Overlay visible={isOpen} side="center" duration={10}>
          <Touchable style={{ width: innerWidth, height: innerHeight }} onPress={choose}>
            <Text>余额</Text>
          </Touchable>
        </Overlay>
      </>
    );
  }
  draw(<Order />);
  await expectButton('支付方式');
  await pressTwice('余额', 200);
  expect(choose).not.toHaveBeenCalled();
  // An ordinary click gets through, so the sheet's button does work and only the timing stopped
  // the earlier press.
  await page.getByText('余额').click();
  expect(choose).toHaveBeenCalledOnce();
});
