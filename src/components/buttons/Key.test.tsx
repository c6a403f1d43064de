import { useState } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { holdWaits } from '#host/testing.tsx';
import { dialogAnswered, noteTouch, UNSEEN, viewChanges } from '#shell/common/touches.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { draw, drawScenes, pressAt, runAt, touchAt } from '../testing';
import { Text } from '../text/Text';
import { Key, Keys } from './Key';
import { Press } from './Press';

const top = (y: number) => ({ position: 'absolute', top: y, width: 200, height: 60 }) as const;

/** Presses a way back that lies where the key 5 comes up, and gives what is typed from then on. */
async function leaveForKeys(beforeSlowMove?: () => void) {
  const typed: string[] = [];
  const drawKey = (name: string, y: number) => (
    <Key style={top(y)} onPress={() => typed.push(name)}>
      <Text>{name}</Text>
    </Key>
  );
  const Till = () => (
    <Keys>
      {drawKey('2', 100)}
      {drawKey('5', 160)}
    </Keys>
  );
  const Paid = () => (
    <Press style={top(160)} onPress={useRouter().back}>
      <Text>返回</Text>
    </Press>
  );
  const bare = { hideNavBar: true, still: !beforeSlowMove, fromBelow: true };
  const router = drawScenes([
    { key: 'till', screen: Till, ...bare },
    { key: 'paid', screen: Paid, ...bare },
  ]);
  await expect.element(page.getByText('5')).toBeVisible();
  // It has come to rest.
  await new Promise((done) => setTimeout(done, 1100));
  router.open('paid');
  await expect.poll(() => placeAt(190).textContent).toBe('返回');
  beforeSlowMove?.();
  start += 10_000;
  pressAt(50, 190, start);
  return typed;
}

async function goBackToKeys() {
  const typed = await leaveForKeys();
  await expect.poll(() => placeAt(190).textContent).toBe('5');
  return typed;
}

const placeAt = (y: number) => document.elementFromPoint(50, y)!;

/** The tests after the first one go on later and later. */
const LATER = 1e7;
let start = LATER;

/** So many milliseconds after the way back. */
const runAfter = (time: number, run: () => void) => runAt(start + time, run);

const touchAfter = (time: number, pageY: number, pageX = 50) => touchAt(pageX, pageY, start + time);

test('who taps on and on until the keypad is loaded types nothing that comes up there', async () => {
  const typed: string[] = [];
  function Till() {
    const [isLoaded, setLoaded] = useState(false);
    return isLoaded ? (
      <Keys>
        <Key style={top(160)} onPress={() => typed.push('5')}>
          <Text>5</Text>
        </Key>
      </Keys>
    ) : (
      <Press style={top(160)} onPress={() => setLoaded(true)}>
        <Text>重新加载</Text>
      </Press>
    );
  }
  draw(<Till />);
  await expect.poll(() => placeAt(190).textContent).toBe('重新加载');
  // He has seen the button.
  await new Promise((done) => setTimeout(done, 300));
  start = performance.now();
  pressAt(50, 190, start);
  await expect.poll(() => placeAt(190).textContent).toBe('5');
  touchAfter(450, 190);
  expect(typed).toEqual([]);
  touchAfter(1100, 190);
  expect(typed).toEqual(['5']);
  start = LATER;
});

test.each([
  ['a slow double press types nothing', [[350, 196]], ''],
  [
    'a press made three times types nothing',
    [
      [200, 196],
      [400, 190],
    ],
    '',
  ],
  [
    'the digit where the button was is typed after a double press',
    [
      [350, 196],
      [1000, 190],
    ],
    '5',
  ],
  ['a quick first digit is typed', [[250, 130]], '2'],
  [
    'the digit where the button was is typed after another one',
    [
      [250, 130],
      [400, 190],
    ],
    '25',
  ],
  ['the digit where the button was is typed by who has seen it', [[650, 190]], '5'],
] as const)('after a way back to a keypad %s', async (_, presses, expected) => {
  const typed = await goBackToKeys();
  for (const [time, y] of presses) pressAt(50, y, start + time);
  expect(typed.join('')).toBe(expected);
});

test('a digit is typed as soon as the keypad comes up, also where the finger was long ago', async () => {
  const typed = await goBackToKeys();
  start += 12_000;
  runAfter(0, viewChanges);
  touchAfter(300, 190);
  expect(typed).toEqual(['5']);
});

test('a digit is typed again though the first one still fell on the page that was left', async () => {
  const typed = await goBackToKeys();
  runAfter(100, () => noteTouch({ pageX: 50, pageY: 130 }));
  runAfter(150, viewChanges);
  touchAfter(250, 130);
  expect(typed).toEqual(['2']);
});

test('a digit is typed however soon it follows the answer to a dialog', async () => {
  const typed = await goBackToKeys();
  runAfter(1000, dialogAnswered);
  touchAfter(1010, 130);
  expect(typed).toEqual(['2']);
});

test('the second press of a double one on a dialog types nothing that lies under its buttons', async () => {
  const typed: string[] = [];
  draw(
    <Keys>
      <Key style={{ flex: 1 }} onPress={() => typed.push('3')}>
        <Text>3</Text>
      </Key>
    </Keys>,
  );
  await expect.element(page.getByText('3')).toBeVisible();
  const y = innerHeight * 0.56;
  runAfter(1000, dialogAnswered);
  for (const x of [0.32, 0.7]) touchAfter(1150, y, innerWidth * x);
  expect(typed).toEqual([]);
  touchAfter(1500, y, innerWidth * 0.7);
  expect(typed).toEqual(['3']);
});

test('a digit is typed before the scene above has moved away, but not by a double press on what led back', async () => {
  const typed = await leaveForKeys();
  expect(placeAt(130).textContent).toBe('');
  touchAfter(120, 190);
  touchAfter(180, 130);
  // At once: the next digit may fall on its key already.
  expect(typed).toEqual(['2']);
});

test('a digit is typed on a slow phone too, where the page above still moves away when it has long been left', async () => {
  let endWait = () => {};
  const typed = await leaveForKeys(() => {
    endWait = holdWaits(UNSEEN);
  });
  for (const time of [400, 600, 800]) {
    await new Promise(requestAnimationFrame);
    endWait();
    await new Promise(requestAnimationFrame);
    touchAfter(time, 130);
  }
  expect(typed).toEqual(['2', '2', '2']);
});
