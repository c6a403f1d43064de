/*
 * Tests the pickers with wheels in a browser: what they show at opening, what a moved wheel
 * reports, and when the sheet closes. The drawn pickers are opened through `drawAndOpen`. Wheels
 * are then moved with `turn`, or with mouse events from `dragUp`, and the outcome is read from the
 * callbacks or from `chosenTexts`. A wheel needs time to stop, so most outcomes are polled, except
 * where a test confirms during the turn on purpose.
 */
import { describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { drawForRef } from '../testing';
import {
  CascadePicker,
  MultiPicker,
  type MultiPickerProps,
  Picker,
  type PickerRef,
} from './Picker';
import { chosenTexts, turn, wheel } from './testing';

const week = ['Mon', 'Tues', 'Wed', 'Thur', 'Fri'].map((value) => ({ text: `周${value}`, value }));
const half = [
  { text: '上午', value: 'am' },
  { text: '下午', value: 'pm' },
];
/**
 * Without further arguments `children` is an empty array, which ends the cascade: after `zj` and
 * `wz` there is no third wheel.
 */
const area = (value: string, ...children: object[]) => ({ text: `${value}地`, value, children });
const areas = [
  area('zj', area('hz', area('xh'), area('other')), area('wz')),
  area('fj', area('fz', area('gl'), area('other')), area('xm')),
];

async function drawAndOpen(element: (ref: React.Ref<PickerRef>) => React.ReactNode) {
  const picker = await drawForRef(element);
  picker.show();
  await expect.element(page.getByText('确认')).toBeVisible();
  await pauseBetweenPresses();
  return picker;
}

const confirm = () => page.getByText('确认').click();
/** Clicks without waiting, while a wheel still turns. */
const confirmAtOnce = () => (page.getByText('确认').element() as HTMLElement).click();
const isOpen = () => page.getByText('确认').query() !== null;
/**
 * Follows from `PickerSheet`: wheels 220 high with 5 visible rows by default give 220 / 5 = 44. It
 * doesn't hold for another `visibleItemCount`.
 */
const ROW_HEIGHT = 44;
/** Drags a wheel upwards with the mouse, and holds it still for `rest` milliseconds before the release. */
async function dragUp(element: Element, rows: number, rest: number) {
  const { left, top, width, height } = element.getBoundingClientRect();
  // `movedRows` counts from the start of the drag, not from the last event. Upwards means a
  // smaller `clientY`: 2.3 rows put the pointer 101.2 pixels above the middle.
  const send = (type: string, movedRows: number) =>
    element.dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        buttons: 1,
        clientX: left + width / 2,
        clientY: top + height / 2 - movedRows * ROW_HEIGHT,
      }),
    );
  const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  send('mousedown', 0);
  for (const part of [0.25, 0.5, 0.75, 1]) {
    await pause(1);
    send('mousemove', rows * part);
  }
  await pause(rest);
  send('mouseup', rows);
}

describe('MultiPicker', () => {
  const onConfirm = vi.fn();
  const open = (props: MultiPickerProps) =>
    drawAndOpen((ref) => (
      <MultiPicker ref={ref} columns={[week, half]} onConfirm={onConfirm} {...props} />
    ));

  // Each wheel is settled by itself. `Sun` is filled but matches no option, so the first wheel
  // falls back to `Mon` while the second keeps `pm`. A default only steps in where `value` has no
  // entry, as for the second wheel of `['Fri']`.
  test.each<[string, MultiPickerProps, string[]]>([
    ['only a default', { defaultValue: ['Wed', 'pm'] }, ['Wed', 'pm']],
    ['a value for one wheel', { value: ['Fri'], defaultValue: ['Wed', 'pm'] }, ['Fri', 'pm']],
    ['neither value nor default', {}, ['Mon', 'am']],
    ['a day that is not among the options', { value: ['Sun', 'pm'] }, ['Mon', 'pm']],
  ])('opened with %s it confirms what its wheels show', async (_, props, values) => {
    await open(props);
    await confirm();
    expect(onConfirm).toHaveBeenLastCalledWith({
      selectedValues: values,
      selectedOptions: [
        week.find((option) => option.value === values[0]),
        half.find((option) => option.value === values[1]),
      ],
    });
    await expect.poll(isOpen).toBe(false);
  });

  test('a dragged wheel stops on a row and reports its value', async () => {
    const onChange = vi.fn();
    await open({ onChange });
    // The rest before the release takes away the speed, so the wheel settles on the nearest row:
    // 2.3 becomes row 2, `Wed`.
    await dragUp(wheel('第1列'), 2.3, 100);
    await expect.poll(() => onChange.mock.calls.length).toBe(1);
    expect(onChange.mock.lastCall![0]).toMatchObject({
      selectedValues: ['Wed', 'am'],
      columnIndex: 0,
    });
  });

  test('a flung wheel keeps turning, but not beyond its end', async () => {
    const onChange = vi.fn();
    await open({ onChange });
    // Released without a rest. The distance alone would end at row 3, `Thur`, so `Fri` in row 4
    // shows that the speed carried the wheel on to its last row.
    await dragUp(wheel('第1列'), 2.7, 0);
    await expect.poll(() => onChange.mock.lastCall?.[0].selectedValues).toEqual(['Fri', 'am']);
  });

  test('keeps both choices when two wheels stop together', async () => {
    await open({});
    turn('第1列', 1);
    // Starts before the first wheel has stopped. If the second result were built on the values
    // from before both turns, the first wheel would fall back to `周Mon`.
    turn('第2列', 1);
    await expect.poll(chosenTexts).toEqual(['周Tues', '下午']);
  });

  test('confirms the row at which a turning wheel will stop', async () => {
    await open({});
    turn('第1列', 2);
    confirmAtOnce();
    // Not polled, because the choice has to be there as soon as the click returns, before the
    // wheel comes to rest.
    expect(onConfirm.mock.lastCall![0].selectedValues).toEqual(['Wed', 'am']);
  });

  test('stays open when `onConfirm` returns false', async () => {
    await open({ onConfirm: () => false });
    await confirm();
    // A sheet that closes can stay in the page for a moment, so a check right after the click
    // would prove nothing.
    await new Promise((resolve) => setTimeout(resolve, 500));
    expect(isOpen()).toBe(true);
  });

  test('only the cancel button cancels', async () => {
    const onCancel = vi.fn();
    const onClosed = vi.fn();
    const picker = await open({ onCancel, onClosed });
    await page.getByRole('button', { name: '关闭弹层' }).click({ position: { x: 50, y: 50 } });
    await expect.poll(isOpen).toBe(false);
    expect(onCancel).not.toHaveBeenCalled();
    expect(onClosed).toHaveBeenCalledOnce();
    picker.show();
    await page.getByText('取消').click();
    expect(onCancel).toHaveBeenCalledOnce();
    await expect.poll(isOpen).toBe(false);
  });
});

describe('CascadePicker', () => {
  const open = (value?: string[], onConfirm = vi.fn()) =>
    drawAndOpen((ref) => (
      <CascadePicker ref={ref} columns={areas} value={value} onConfirm={onConfirm} />
    ));

  // An unknown value ends the path: `nowhere` isn't below `fj`, so the wheels from there on take
  // their first options, and `other` is ignored although `fz` has such a child.
  test.each([
    [undefined, ['zj地', 'hz地', 'xh地']],
    [
      ['fj', 'fz', 'other'],
      ['fj地', 'fz地', 'other地'],
    ],
    [
      ['fj', 'nowhere', 'other'],
      ['fj地', 'fz地', 'gl地'],
    ],
    [
      ['zj', 'wz'],
      ['zj地', 'wz地'],
    ],
  ])('opened with %j it shows %j', async (value, texts) => {
    await open(value);
    expect(chosenTexts()).toEqual(texts);
  });

  test('turning a wheel resets the wheels to its right', async () => {
    await open(['zj', 'hz', 'other']);
    turn('第1列', 1);
    // `fz` has an `other` too, but values to the right of the turned wheel are dropped, so the
    // last wheel shows `gl`.
    await expect.poll(chosenTexts).toEqual(['fj地', 'fz地', 'gl地']);
  });

  test('while a wheel turns, the first press on the confirm button only updates the other wheels, and the next one confirms', async () => {
    const onConfirm = vi.fn();
    await open(undefined, onConfirm);
    turn('第1列', 1);
    // Unlike in `MultiPicker`, the turn to `fj` replaces the options of the other wheels, so
    // confirming now would accept values that the user hasn't seen.
    confirmAtOnce();
    expect(onConfirm).not.toHaveBeenCalled();
    await expect.poll(chosenTexts).toEqual(['fj地', 'fz地', 'gl地']);
    await confirm();
    expect(onConfirm.mock.lastCall![0].selectedValues).toEqual(['fj', 'fz', 'gl']);
  });
});

test('formats values as texts for fields', () => {
  expect(Picker.format('pm', half)).toBe('下午');
  expect(Picker.format(undefined, half)).toBe('');
  // `Sun` has no option and `x` has no column, so both are left out. The cascade instead stops at
  // the first unknown value, which drops `gl` as well.
  expect(MultiPicker.format(['Sun', 'pm', 'x'], [week, half])).toEqual(['下午']);
  expect(CascadePicker.format(['fj', 'nowhere', 'gl'], areas)).toEqual(['fj地']);
});
