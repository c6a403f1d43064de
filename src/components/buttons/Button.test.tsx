/*
 * Draws the buttons in a real browser and checks which presses reach the handler, and which
 * colours and sizes come out. The throttle test sets the clock by hand, while the double press
 * test waits in real time. The mock `pressed` is shared, so it is cleared before each test. The
 * pause after opening a page is shared too, and the test that causes it has to wait for its end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { DOUBLE_PRESS } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import { simulatePlugins } from '#shell/services/testing.ts';
import { SvgIcon } from '../icon/SvgIcon';
import { draw } from '../testing';
import { Button, type ButtonProps } from './Button';
import { ThrottledButton } from './ThrottledButton';

/**
 * Looks the button up anew at each call. A click on the element itself is sent at once, whereas
 * the `click` of a locator first waits until the button is enabled, and so would hang on a
 * disabled one.
 */
const button = () => page.getByRole('button').element() as HTMLElement;
const PAY = '付款';
/**
 * Without a time it waits for one timer task, which lets promise callbacks that are already queued
 * run first.
 */
const pause = (time?: number) => new Promise((done) => setTimeout(done, time));
const pressed = vi.fn();
beforeEach(() => pressed.mockClear());

/**
 * Both handlers record the time on the clock, so the calls of `pressed` are the list of presses
 * that passed. Each call makes a new handler.
 */
const buttons = {
  Button: (throttle?: number) => (
    <Button text={PAY} throttle={throttle} onPress={() => pressed(performance.now())} />
  ),
  ThrottledButton: (throttle?: number) => (
    <ThrottledButton throttle={throttle} onPress={() => pressed(performance.now())}>
      {PAY}
    </ThrottledButton>
  ),
};

// With 1000, the press at 0 passes, those at 400 and 999 come too early, 1000 is just late enough,
// and 1500 is only 500 after the last one that passed. Without a throttle all five pass.
test.each([
  ['Button', 1000, [0, 1000]],
  ['ThrottledButton', 1000, [0, 1000]],
  ['Button', undefined, [0, 400, 999, 1000, 1500]],
  ['ThrottledButton', undefined, [0, 400, 999, 1000, 1500]],
] as const)('%s with a throttle of %s passes the presses at %j', async (name, throttle, passed) => {
  const { redraw } = draw(buttons[name](throttle));
  await expect.element(page.getByText(PAY)).toBeVisible();
  const clock = vi.spyOn(performance, 'now');
  for (const time of [0, 400, 999, 1000, 1500]) {
    clock.mockReturnValue(time);
    button().click();
    // A new handler doesn't restart the throttle.
    redraw(buttons[name](throttle));
  }
  clock.mockRestore();
  expect(pressed.mock.calls.flat()).toEqual(passed);
});

test('a double press that opens a page is counted once', async () => {
  simulatePlugins('android');
  const order = vi.fn(async () => Page.jump('/deposit'));
  draw(<Button text={PAY} onPress={order} />);
  await expect.element(page.getByText(PAY)).toBeVisible();
  button().click();
  // The button is busy until this promise settles. Waiting for it, and for one task more, makes
  // sure that the next click is ignored because a page was opened, not because the button is still
  // busy.
  await order.mock.results[0]!.value;
  await pause();
  button().click();
  expect(order).toHaveBeenCalledOnce();
  await pause(DOUBLE_PRESS);
  button().click();
  expect(order).toHaveBeenCalledTimes(2);
  // Opening a page pauses all presses, also those of the next test.
  await pause(DOUBLE_PRESS);
});

test('a loading button takes no presses and shows its loading text', async () => {
  const { redraw } = draw(<Button text="提交" loading loadingText="提交中" onPress={pressed} />);
  await expect.element(page.getByText('提交中')).toBeVisible();
  await expect.element(page.getByRole('progressbar')).toBeInTheDocument();
  await expect.element(page.getByRole('button')).toBeDisabled();
  button().click();
  redraw(<Button text="提交" loading onPress={pressed} />);
  // `exact` is needed because 提交 is also a part of the loading text 提交中. Without a `loadingText`,
  // a loading button keeps its own label.
  await expect.element(page.getByText('提交', { exact: true })).toBeVisible();
  button().click();
  expect(pressed).not.toHaveBeenCalled();
});

test('a loading throttled button still takes presses, a disabled one none', async () => {
  const { redraw } = draw(
    <ThrottledButton loading onPress={pressed}>
      {PAY}
    </ThrottledButton>,
  );
  await expect.element(page.getByText(PAY)).toBeVisible();
  button().click();
  expect(pressed).toHaveBeenCalledOnce();
  redraw(
    <ThrottledButton disabled onPress={pressed}>
      {PAY}
    </ThrottledButton>,
  );
  await expect.element(page.getByRole('button')).toBeDisabled();
  button().click();
  // Still the one call from the loading state: the click on the disabled button has added none.
  expect(pressed).toHaveBeenCalledOnce();
});

const red = 'rgb(255, 0, 0)';
const white = 'rgb(255, 255, 255)';
const transparent = 'rgba(0, 0, 0, 0)';

// The later style wins. `color` hides the border of a filled button, but becomes the border and
// text of a plain or ghost one. With both `plain` and `ghost`, the white background is set first
// and then made transparent. A filled danger button keeps the grey border of the frame, since its
// type sets only background and text. `style` comes last, so its background replaces even that of
// the type.
test.each<[ButtonProps, background: string, border: string, text: string]>([
  [{}, white, 'rgba(5, 5, 5, 0.1)', 'rgb(31, 41, 55)'],
  [{ color: red }, red, transparent, white],
  [{ color: red, textColor: 'rgb(0, 0, 1)' }, red, transparent, 'rgb(0, 0, 1)'],
  [{ color: red, plain: true }, white, red, red],
  [{ color: red, ghost: true }, transparent, red, red],
  [{ color: red, type: 'primary', plain: true, ghost: true }, transparent, red, red],
  [{ type: 'danger' }, 'rgb(208, 43, 31)', 'rgba(5, 5, 5, 0.1)', white],
  [{ type: 'danger', plain: true }, white, 'rgb(208, 43, 31)', 'rgb(208, 43, 31)'],
  [{ type: 'danger', ghost: true }, transparent, 'rgb(208, 43, 31)', 'rgb(208, 43, 31)'],
  [{ type: 'danger', style: { backgroundColor: red } }, red, 'rgba(5, 5, 5, 0.1)', white],
])('%j is drawn on %s, with border %s and text %s', async (props, background, border, text) => {
  draw(<Button {...props} text="按钮" />);
  const label = page.getByText('按钮');
  await expect.element(label).toHaveStyle({ color: text });
  // The style is read once, without retries, so the wait for the label above has to come first.
  // The top border stands for all four.
  expect(getComputedStyle(button())).toMatchObject({
    backgroundColor: background,
    borderTopColor: border,
  });
});

test('a round icon button is as wide as high, and sizes its icon by its height', async () => {
  draw(<Button circle size="small" icon="Search" accessibilityLabel="搜索" />);
  await expect.element(page.getByRole('button', { name: '搜索' })).toBeVisible();
  const { width, height } = button().getBoundingClientRect();
  expect([width, height]).toEqual([Theme.BUTTON_HEIGHT_SM, Theme.BUTTON_HEIGHT_SM]);
  expect(button().querySelector('svg')!.getBoundingClientRect().width).toBe(
    Math.round(0.7 * Theme.BUTTON_HEIGHT_SM),
  );
});

// The element has a colour but no size, so only the size is filled in: 1.2 times the font size of
// the label, rounded.
test('an icon given as an element keeps its own colour and takes the size from the label', async () => {
  draw(<Button type="primary" text="分享" icon={<SvgIcon.Wechat color={red} />} />);
  await expect.element(page.getByText('分享')).toBeVisible();
  const icon = button().querySelector('svg')!;
  expect(icon.getBoundingClientRect().width).toBe(Math.round(1.2 * Theme.BUTTON_FONT_SIZE));
  expect(icon.querySelector('path')!.getAttribute('fill')).toBe(red);
});

test('a failed press shows the error, and the next press counts', async () => {
  const start = vi.fn().mockRejectedValue({ message: '库存不足' });
  draw(<Button text={PAY} onPress={() => start()} />);
  await page.getByRole('button').click();
  // The toast appears after the promise was rejected, so the second press comes when the first one
  // is over.
  await expect.element(page.getByText('库存不足')).toBeVisible();
  await page.getByRole('button').click();
  await expect.poll(() => start.mock.calls.length).toBe(2);
});
