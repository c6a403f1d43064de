/*
 * Checks that a press soon after another isn't taken for something that has just come up under the
 * finger: after a sheet closes, a step changes, a scene opens or data is loaded. Presses carry
 * times in milliseconds, chosen by the test, so a slow test machine doesn't change their distance.
 * Between them the tests poll `placeAt` until the new content lies at the point, as a press sent
 * earlier would hit the old one.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { BackButton } from '../bars/BackButton';
import { LoadingView } from '../loading/LoadingView';
import { Overlay } from '../overlay/Overlay';
import { draw, drawScenes, pressAt, runAt } from '../testing';
import { Text } from '../text/Text';
import { Press } from './Press';

/**
 * `row(60)` covers 60 to 120, so a press at 90 hits its middle; for `row(160)` that is 190.
 */
const row = (y: number) => ({ position: 'absolute', top: y, width: 200, height: 60 }) as const;
/**
 * Reads the text of the topmost element at the point, so it tells what a press would hit, not just
 * what is drawn.
 */
const placeAt = (y: number) => document.elementFromPoint(20, y)?.textContent;
const bare = { hideNavBar: true, still: true };
/** The tests go on later and later. */
let start = 1e7;
// Moves each test 10 seconds on, so that its first press isn't close to the last one of the test
// before.
beforeEach(() => {
  start += 10_000;
});

/** A busy phone hands presses over later than they were made. */
const LATE = 40;

/** Presses what lies there, and again soon and late: only the late one is for what has come up in its place. */
async function pressSlowly(y: number, first: string, next: string, onPress: () => void) {
  await expect.poll(() => placeAt(y)).toBe(first);
  // A trial click presses nothing. It waits until the button can be pressed and has stopped
  // moving, as a sheet does after sliding in.
  await page.getByText(first).click({ trial: true });
  const start = performance.now();
  pressAt(20, y, start);
  await expect.poll(() => placeAt(y)).toBe(next);
  pressAt(20, y, start + 450);
  expect(onPress).not.toHaveBeenCalled();
  // This press is 1100 after the first and 650 after the ignored one.
  pressAt(20, y, start + 1100);
  expect(onPress).toHaveBeenCalledOnce();
}

test('the second press on the button of a sheet is not for what lies under it', async () => {
  const pay = vi.fn();
  function Order() {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <Press style={row(60)} onPress={pay}>
          <Text>付款</Text>
        </Press>
        <Overlay visible={isOpen} side="top" duration={100}>
          <Press style={row(60)} onPress={() => setOpen(false)}>
            <Text>确定</Text>
          </Press>
        </Overlay>
      </>
    );
  }
  draw(<Order />);
  await pressSlowly(90, '确定', '付款', pay);
});

test('the second press on a step is not for the next one in its place', async () => {
  const send = vi.fn();
  function Steps() {
    const [step, setStep] = useState('下一步');
    // The `key` makes React put a new `Press` in the place of the old one. Without it the same
    // button would stay and just get another handler.
    return (
      <Press key={step} style={row(160)} onPress={step === '提交' ? send : () => setStep('提交')}>
        <Text>{step}</Text>
      </Press>
    );
  }
  draw(<Steps />);
  await pressSlowly(190, '下一步', '提交', send);
});

/** A button that leads to two shops, the first of them right under the finger. */
async function drawShops(onPress: () => unknown) {
  const chosen: string[] = [];
  const Form = () => (
    <Press style={row(60)} onPress={onPress}>
      <Text>门店</Text>
    </Press>
  );
  // The first shop covers 60 to 120, where the button was, and the second 120 to 180. So 90
  // chooses the first and 150 the second.
  const Shops = () =>
    ['文新店', '古墩店'].map((name, index) => (
      <Press key={name} style={row(60 + 60 * index)} onPress={() => chosen.push(name)}>
        <Text>{name}</Text>
      </Press>
    ));
  const router = drawScenes([
    { key: 'form', screen: Form, ...bare },
    { key: 'shops', screen: Shops, ...bare },
  ]);
  await expect.poll(() => router.focused() && placeAt(90)).toBe('门店');
  return { router, chosen };
}

// Times count from the press that opens the scene. A point 5 away (95) is still the same place,
// one 60 away (150) isn't. The gap between presses doesn't decide alone: 540 after the opening
// press is too soon, yet 1250 is heard though it comes 450 after the one before.
test.each([
  ['a slow double press chooses nothing', [[500 + LATE, 90]], []],
  [
    'a press made three times chooses nothing',
    [
      [350, 90],
      [700, 95],
    ],
    [],
  ],
  ['a quick press elsewhere is meant', [[350, 150]], ['古墩店']],
  [
    'who taps on and on is heard in the end',
    [
      [400, 90],
      [800, 90],
      [1250, 90],
    ],
    ['文新店'],
  ],
  [
    'who has seen it chooses what lies there',
    [
      [350, 90],
      [1000, 90],
    ],
    ['文新店'],
  ],
] as const)('after a press has opened a scene %s', async (_, presses, expected) => {
  const { router, chosen } = await drawShops(() => router.open('shops'));
  pressAt(20, 90, start);
  await expect.poll(() => placeAt(90)).toBe('文新店');
  for (const [time, y] of presses) pressAt(20, y, start + time);
  expect(chosen).toEqual(expected);
});

test('who has pressed again while the shops were loaded chooses none', async () => {
  // The promise never settles, so the handler stays unfinished and the test itself opens the
  // scene, at 1200.
  const { router, chosen } = await drawShops(() => new Promise(() => {}));
  pressAt(20, 90, start);
  pressAt(20, 90, start + 1000);
  runAt(start + 1200, () => router.open('shops'));
  await expect.poll(() => placeAt(90)).toBe('文新店');
  // 1600 after the first press, but only 600 after the second and 400 after the opening, so it is
  // ignored. At 2300 the shops have been open for 1100, and the press counts.
  pressAt(20, 90, start + 1600);
  expect(chosen).toEqual([]);
  pressAt(20, 90, start + 2300);
  expect(chosen).toEqual(['文新店']);
});

test('who knows his way goes back two scenes without waiting', async () => {
  const scenes = ['首页', '订单', '详情'].map((title) => ({
    key: title,
    title,
    screen: () => (
      <>
        <BackButton />
        <Text style={row(40)}>{title}</Text>
      </>
    ),
    ...bare,
  }));
  const router = drawScenes(scenes);
  await expect.element(page.getByText('首页')).toBeVisible();
  // Opened without a press, so the first press on the back button is the first of the test.
  router.open('订单');
  router.open('详情');
  const press = async (title: string, time: number) => {
    await expect.poll(() => placeAt(60)).toBe(title);
    pressAt(20, 20, start + time);
  };
  await press('详情', 0);
  // Same point, 350 later: a shop in the test above ignores such a press, the back button takes
  // it.
  await press('订单', 350);
  await expect.poll(() => router.focused()?.title).toBe('首页');
});

// The button is loaded at 600. In the first case it is touched at 800, with no press before. In
// the second the touch at 950 comes 350 after loading and 500 after the last tap. Both are
// ignored, and the touch at 2000 counts.
test.each([
  ['in the very moment', [], 200],
  ['by who taps on and on', [0, 450], 350],
])('what is loaded under a finger is not pressed %s', async (_, before, after) => {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(start);
  const refund = vi.fn();
  // Drawing `Order` replaces this with a function that sets its state, so the test can end the
  // loading from outside.
  let load = () => {};
  function Order() {
    const [isLoaded, setLoaded] = useState(false);
    load = () => setLoaded(true);
    return isLoaded ? (
      <Press style={row(60)} onPress={refund}>
        <Text>确认退款</Text>
      </Press>
    ) : (
      <LoadingView />
    );
  }
  draw(<Order />);
  await expect.element(page.getByText('加载中...')).toBeVisible();
  // Sends a touch and then its click to whatever lies at the point now. Both must bubble, because
  // React listens at the root and not on the element.
  const touch = (time: number) => {
    clock.mockReturnValue(start + time);
    const target = document.elementFromPoint(20, 90)!;
    const changedTouches = [new Touch({ identifier: 1, target, pageX: 20, pageY: 90 })];
    target.dispatchEvent(new TouchEvent('touchstart', { bubbles: true, changedTouches }));
    target.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: 20, clientY: 90 }));
  };
  for (const time of before) touch(time);
  // The clock is moved before `load`, so that the button appears at 600 and not at the time of the
  // last tap.
  clock.mockReturnValue(start + 600);
  load();
  await expect.poll(() => placeAt(90)).toBe('确认退款');
  touch(600 + after);
  expect(refund).not.toHaveBeenCalled();
  touch(2000);
  expect(refund).toHaveBeenCalledOnce();
});
