/*
 * Follows overlays through opening, closing, reopening, stacking and removal in a browser window.
 * Most tests draw `sheet`, a box of known height, and change its props with `redraw`, as a parent
 * component would. They read the progress of the animation from the distance between the box and
 * the upper edge of the window.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Overlay, type OverlayProps } from './Overlay';

/**
 * The sheet rests on the lower edge, so in a window 800 high its top ends at 800 - 300 = 500.
 * `props` comes last, so a test can override `visible` and `duration`.
 */
const sheet = (props: Partial<OverlayProps>, height = 300) => (
  <Overlay visible duration={200} {...props}>
    <View style={{ height, flexShrink: 1 }} testID="sheet">
      <Text>内容</Text>
    </View>
  </Overlay>
);

/**
 * `element()` throws while no sheet is drawn. `expect.poll` counts that as a failed try and
 * repeats it.
 */
const top = () => page.getByTestId('sheet').element().getBoundingClientRect().top;

test('`onClosed` runs when the content is gone', async () => {
  const onClosed = vi.fn();
  const { redraw } = draw(sheet({ onClosed }));
  await expect.poll(top).toBe(innerHeight - 300);
  redraw(sheet({ onClosed, visible: false }));
  // The closing animation has only just begun. A call at this point would mean that `onClosed`
  // follows `visible` instead of the end of the animation.
  expect(onClosed).not.toHaveBeenCalled();
  await expect.poll(() => onClosed.mock.calls.length).toBe(1);
  await expect.element(page.getByText('内容')).not.toBeInTheDocument();
});

test('an overlay that is reopened while it closes turns back from its current position', async () => {
  const onClosed = vi.fn();
  const { redraw } = draw(sheet({ onClosed }));
  await expect.poll(top).toBe(innerHeight - 300);
  // So slow that the overlay can't close during the test.
  redraw(sheet({ onClosed, duration: 60_000, visible: false }));
  // Makes sure that the sheet has moved more than a pixel down before it is reopened, or else
  // there would be nothing to turn back from.
  await expect.poll(top).toBeGreaterThan(innerHeight - 299);
  redraw(sheet({ onClosed }));
  // Samples the position once per frame on the way up. In a window 800 high, a restart from the
  // closed position would put the top near 500 + 800 = 1300, far below the limit of 800.
  let lowest = 0;
  while (top() > innerHeight - 300) {
    lowest = Math.max(lowest, top());
    await new Promise(requestAnimationFrame);
  }
  expect(lowest).toBeLessThan(innerHeight);
  expect(onClosed).not.toHaveBeenCalled();
});

// The handlers set different counts: the second layer leaves one open, the first leaves none. If
// the first press reached the first layer, both would vanish and the check for "一层" would fail.
test('the back key closes only the newest layer', async () => {
  function Page() {
    const [layers, setLayers] = useState(2);
    return (
      <>
        <Overlay visible={layers > 0} duration={50} onBackKey={() => setLayers(0)}>
          <Text>一层</Text>
        </Overlay>
        <Overlay visible={layers > 1} duration={50} onBackKey={() => setLayers(1)}>
          <Text>二层</Text>
        </Overlay>
      </>
    );
  }
  draw(<Page />);
  await expect.element(page.getByText('二层')).toBeVisible();
  pressBackKey();
  await expect.element(page.getByText('二层')).not.toBeInTheDocument();
  await expect.element(page.getByText('一层')).toBeVisible();
  pressBackKey();
  await expect.element(page.getByText('一层')).not.toBeInTheDocument();
  // Without a layer, nothing handles the key.
  expect(pressBackKey()).toBe(false);
});

test('content under the front layer can be neither read out nor pressed', async () => {
  const onPress = vi.fn();
  draw(
    <View style={{ flex: 1 }}>
      <Pressable accessibilityRole="button" style={{ height: 100 }} onPress={onPress}>
        <Text>下面</Text>
      </Pressable>
      {sheet({})}
    </View>,
  );
  await expect.element(page.getByText('内容')).toBeVisible();
  expect(page.getByRole('button', { name: '下面' }).query()).toBeNull();
  // Clicks whatever lies in front at a point inside the button, which is 100 high. The role query
  // above can't supply the element, because it skips content hidden by `aria-hidden`.
  (document.elementFromPoint(50, 50) as HTMLElement).click();
  expect(onPress).not.toHaveBeenCalled();
});

// Without shrinking, a sheet 3000 high on the lower edge of a window 800 high would start at
// -2200.
test('content higher than the window is cut to its height', async () => {
  draw(sheet({}, 3000));
  await expect.poll(top).toBe(0);
  expect(page.getByTestId('sheet').element().clientHeight).toBe(innerHeight);
});

// `visible` stays true here, so no closing animation runs. The layer has to go with the unmounted
// component.
test('an overlay disappears with the component that draws it', async () => {
  const { redraw } = draw(sheet({}));
  await expect.element(page.getByText('内容')).toBeVisible();
  redraw(null);
  await expect.element(page.getByText('内容')).not.toBeInTheDocument();
});
