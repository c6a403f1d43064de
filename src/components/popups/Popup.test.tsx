/*
 * Checks the geometry, closing and input focus of `Popup`, and the width and header of
 * `SlideUpPopup`. Most cases go through `open`, which shortens the animation to 50 ms and waits
 * for the content. Positions are polled because the popup is visible before it has stopped moving.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { drawForRef } from '../testing';
import { Text, TextInput } from '../text/Text';
import { Popup, type PopupProps, type PopupRef } from './Popup';
import { SlideUpPopup } from './SlideUpPopup';

async function open(props: PopupProps) {
  const popup = await drawForRef<PopupRef>((ref) => (
    <Popup ref={ref} duration={50} {...props}>
      <Text>内容</Text>
    </Popup>
  ));
  popup.show();
  await expect.element(page.getByText('内容')).toBeVisible();
  return popup;
}

/**
 * Clicks whatever lies on top at this point, which is above a sheet of height 400 whose top is at
 * 444.
 */
const pressBesidePopup = () => userEvent.click(document.elementFromPoint(100, 100)!);
const isShown = () => page.getByText('内容').query() !== null;
/**
 * The text is a direct child of the popup's own view, so its parent has the popup's frame.
 */
const body = () => page.getByText('内容').element().parentElement!.getBoundingClientRect();

// The frames assume a window of 390 by 844. A bottom sheet of height 400 starts at 844 - 400 =
// 444; the centred box starts at (844 - 200) / 2 = 322 and (390 - 290) / 2 = 50.
test.each<[string, PopupProps, { top: number; height: number; left: number; width: number }]>([
  ['bottom', { style: { height: 400 } }, { top: 444, height: 400, left: 0, width: 390 }],
  ['the whole window without a size', {}, { top: 0, height: 844, left: 0, width: 390 }],
  [
    'centre',
    { position: 'center', style: { width: 290, height: 200 } },
    { top: 322, height: 200, left: 50, width: 290 },
  ],
  [
    'left',
    { position: 'left', style: { width: 200 } },
    { top: 0, height: 844, left: 0, width: 200 },
  ],
])('position of a popup: %s', async (_, props, frame) => {
  await open(props);
  await expect.poll(() => body().toJSON()).toMatchObject(frame);
});

test('a press beside the popup closes it, and so does `hide`', async () => {
  const popup = await open({ style: { height: 400 } });
  await pressBesidePopup();
  await expect.poll(isShown).toBe(false);
  popup.show();
  await expect.poll(isShown).toBe(true);
  popup.hide();
  await expect.poll(isShown).toBe(false);
});

test('a popup with `closeOnPressOverlay` off ignores presses beside it, and closes by its close button', async () => {
  await open({ style: { height: 400 }, closeOnPressOverlay: false, closeIcon: true });
  await expect.poll(() => body().top).toBe(444);
  await pressBesidePopup();
  // That nothing happens can't be polled for. 200 ms is well beyond the 50 ms a closing would
  // take.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(isShown()).toBe(true);
  await page.getByRole('button', { name: '关闭' }).click();
  await expect.poll(isShown).toBe(false);
});

test('typing into a controlled input of a popup keeps the focus', async () => {
  // The text is state outside the popup, so each key redraws the popup with new children. If that
  // mounted the input anew, the focus would be lost after the first character.
  function Owner({ popup }: { popup: React.Ref<PopupRef> }) {
    const [text, setText] = useState('号码');
    return (
      <Popup ref={popup} duration={50}>
        <TextInput accessibilityLabel="号码" value={text} onChangeText={setText} />
      </Popup>
    );
  }
  (await drawForRef<PopupRef>((ref) => <Owner popup={ref} />)).show();
  const input = page.getByLabelText('号码');
  await input.click();
  // Two characters typed at the start show that both the focus and the caret survive a redraw.
  await userEvent.keyboard('{Home}12');
  await expect.element(input).toHaveValue('12号码');
});

test('a panel that slides up has the given width, and shows its own header in place of the title', async () => {
  const popup = await drawForRef<PopupRef>((ref) => (
    <SlideUpPopup
      ref={ref}
      title="标题"
      renderHead={() => <Text>自己的标题</Text>}
      popupStyle={{ width: 200 }}
    >
      <Text style={{ width: '100%' }}>内容</Text>
    </SlideUpPopup>
  ));
  popup.show();
  await expect.element(page.getByText('自己的标题')).toBeVisible();
  // Needs `exact`, because the custom header contains the title as a substring.
  expect(page.getByText('标题', { exact: true }).query()).toBeNull();
  expect(page.getByText('内容').element().clientWidth).toBe(200);
});
