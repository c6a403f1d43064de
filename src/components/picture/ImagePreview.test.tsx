/*
 * Drives the preview with simulated touches in a browser and reads the outcome from the page
 * counter and from the rectangles of the drawn pictures. A test first calls `open`, because
 * `touch` needs the viewer to be on the page. Gestures then go through `touch`, directly or by way
 * of `tap` and `swipe`, and a pause lets the animation settle before anything is measured.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Pictures } from '#host/browser/pictures.tsx';
import { Button } from '../buttons/Button';
import { draw } from '../testing';
import { ImagePreview } from './ImagePreview';

type Point = [x: number, y: number];

const WINDOW_WIDTH = 390;
/** The middle of the window. */
const [middleX, middleY]: Point = [195, 422];

const viewer = page.getByLabelText('图片', { exact: true });
const expectCounter = (text: string) => expect.element(page.getByText(text)).toBeVisible();
/**
 * Longer than the duration of 250 that `PictureViewer` gives its overlay.
 */
const waitForAnimation = () => new Promise((done) => setTimeout(done, 300));

/** Simulates fingers. Each step gives their positions. */
function touch(...steps: Point[][]) {
  const target = viewer.element();
  const send = (type: string, points: Point[]) => {
    // The place of a point in its step becomes the finger's identifier, so a finger must keep the
    // same place in all steps.
    const changedTouches = points.map(([x, y], identifier) => {
      return new Touch({ identifier, target, pageX: x, pageY: y, clientX: x, clientY: y });
    });
    // Lifted fingers are no longer on the screen: a `touchend` names them in `changedTouches`
    // alone.
    const touches = type === 'touchend' ? [] : changedTouches;
    target.dispatchEvent(new TouchEvent(type, { touches, changedTouches, bubbles: true }));
  };
  send('touchstart', steps[0]!);
  for (const step of steps.slice(1)) send('touchmove', step);
  send('touchend', steps.at(-1)!);
}

/**
 * With a single step the start and the end fall on the same point, and no `touchmove` is sent.
 */
const tap = () => touch([[middleX, middleY]]);
const swipe = async (...xs: number[]) => {
  touch(...xs.map((x): Point[] => [[x, middleY]]));
  await waitForAnimation();
};

/** Position and size of the picture in the middle of the window. */
function shownPicture() {
  // The pager draws the neighbours of the current page too, so the picture is chosen by its
  // position: it has to span the middle of the window.
  const places = [...viewer.element().querySelectorAll('img')].map((image) =>
    image.getBoundingClientRect(),
  );
  return places.find(({ left, right }) => left <= middleX && right >= middleX)!;
}

/**
 * Follows the contract of `onClose`: the owner sets `show` back to false, so that the next press
 * is a change to true again.
 */
function PreviewWithButton({ onClose }: { onClose?: () => void }) {
  const [show, setShow] = useState(false);
  return (
    <>
      <Button text="预览" onPress={() => setShow(true)} />
      <ImagePreview
        show={show}
        images={['http://pictures/1', 'http://pictures/2', 'http://pictures/3']}
        startPosition={1}
        onClose={() => {
          setShow(false);
          onClose?.();
        }}
      />
    </>
  );
}

async function open(onClose?: () => void) {
  draw(<PreviewWithButton onClose={onClose} />);
  await page.getByRole('button', { name: '预览' }).click();
  await expectCounter('2 / 3');
  await waitForAnimation();
}

beforeEach(() => {
  // A square picture, so that it is as wide as the window.
  const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 40 });
  // All addresses give the same picture, so the tests tell the pages apart by the counter.
  vi.spyOn(Pictures, 'find').mockReturnValue(canvas.toDataURL());
  // Phones have more pixels per point than the browser of the tests.
  vi.stubGlobal('devicePixelRatio', 3);
  // Sent after the ratio is replaced, so that listeners for the window size can read the new
  // value.
  dispatchEvent(new Event('resize'));
  return () => {
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  };
});

test('a tap closes the preview once, and it can be opened again', async () => {
  const onClose = vi.fn();
  await open(onClose);
  tap();
  await expect.element(viewer).not.toBeInTheDocument();
  expect(onClose).toHaveBeenCalledTimes(1);
  await page.getByRole('button', { name: '预览' }).click();
  await expectCounter('2 / 3');
});

test('swiping turns the pages and stops at the last', async () => {
  await open();
  await swipe(300, 250, 60);
  await expectCounter('3 / 3');
  await swipe(300, 250, 60);
  await expectCounter('3 / 3');
  // The last page is back in its place, not left halfway through the swipe.
  expect(shownPicture().left).toBeCloseTo(0);
  await swipe(60, 100, 300);
  await swipe(60, 100, 300);
  await expectCounter('1 / 3');
});

test('spreading two fingers enlarges the picture, and a drag stops at its edge', async () => {
  await open();
  const fingers = (distance: number): Point[] => [
    [middleX - distance / 2, middleY],
    [middleX + distance / 2, middleY],
  ];
  // The distance grows from 100 to 300 points, which enlarges the picture three times, from 390 to
  // 1170 points.
  touch(fingers(100), fingers(150), fingers(300));
  await waitForAnimation();
  expect(shownPicture().width).toBeCloseTo(3 * WINDOW_WIDTH);
  await swipe(100, 130, 200);
  // Centred, the enlarged picture starts at (390 - 1170) / 2 = -390. The drag from 100 to 200
  // moves it to -290.
  expect(shownPicture().left).toBeCloseTo(-WINDOW_WIDTH + 100);
  await expectCounter('2 / 3');
  // The edge is 290 points away. This drag goes a little further, and the next one turns the page.
  await swipe(20, 60, 330);
  await expect.poll(() => shownPicture().right).toBeCloseTo(3 * WINDOW_WIDTH);
  await swipe(20, 60, 380);
  await expectCounter('1 / 3');
  expect(shownPicture().width).toBeCloseTo(WINDOW_WIDTH);
});

test('a double tap enlarges the picture and fits it again, without closing', async () => {
  const onClose = vi.fn();
  await open(onClose);
  tap();
  tap();
  await waitForAnimation();
  expect(shownPicture().width).toBeCloseTo(2 * WINDOW_WIDTH);
  tap();
  tap();
  await waitForAnimation();
  expect(shownPicture().width).toBeCloseTo(WINDOW_WIDTH);
  // Checked after both pauses, so that a close that comes late from one of the taps would be
  // noticed as well.
  expect(onClose).not.toHaveBeenCalled();
});

// `lastShow` starts with the value of `show`, so mounting is no change. The preview has to see
// false before true can open it.
test('a preview that is mounted with `show` opens only after a change', async () => {
  const { redraw } = draw(<ImagePreview show images={['http://pictures/1']} />);
  await waitForAnimation();
  expect(viewer.query()).toBeNull();
  redraw(<ImagePreview show={false} images={['http://pictures/1']} />);
  await waitForAnimation();
  redraw(<ImagePreview show images={['http://pictures/1']} />);
  await expect.element(viewer).toBeVisible();
});
