/*
 * Tests the month and day pickers with a fixed date for today, so that the limits of the wheels
 * are exact numbers. `open` sets the clock and shows the picker through its ref. The tests can
 * then read the rows with `optionsOf`, move a wheel with `turn` and compare what is reported on
 * confirming.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawForRef } from '../testing';
import { SelectDatePicker, SimpleDatePicker, type SimpleDatePickerRef } from './SimpleDatePicker';
import { optionsOf, turn } from './testing';

/** Opens a picker. Today is May 17, 2024. */
async function open(element: (ref: React.Ref<SimpleDatePickerRef>) => React.ReactNode) {
  // Months count from 0, so 4 is May. Only `Date` is faked, so timers and animations go on in real
  // time.
  vi.useFakeTimers({ now: new Date(2024, 4, 17), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  (await drawForRef(element)).show();
  await expect.element(page.getByText('确定')).toBeVisible();
}

test('offers nothing after today', async () => {
  await open((ref) => <SelectDatePicker ref={ref} currentDate="2024-05-02" />);
  // 2002 to 2024, both included, makes 23 years.
  expect(optionsOf('年')).toHaveLength(23);
  expect(optionsOf('年')[0]).toBe('2024年');
  expect(optionsOf('年').at(-1)).toBe('2002年');
  expect(optionsOf('月')).toEqual(['一月', '二月', '三月', '四月', '五月']);
  expect(optionsOf('日').at(-1)).toBe('17日');
  // One row down is the year before.
  turn('年', 1);
  // 2023 is over, so its twelve months are all offered, and May has its 31 days again.
  await expect.poll(() => optionsOf('月').length).toBe(12);
  expect(optionsOf('日').at(-1)).toBe('31日');
});

test('turning to the current year sets a later date back to today', async () => {
  const selectedDate = vi.fn();
  await open((ref) => (
    <SelectDatePicker ref={ref} currentDate="2023-12-31" selectedDate={selectedDate} />
  ));
  turn('年', -1);
  // Confirming while other wheels still have to follow the year would report nothing, so wait for
  // the shorter month wheel.
  await expect.poll(() => optionsOf('月').length).toBe(5);
  await page.getByText('确定').click();
  expect(selectedDate).toHaveBeenCalledWith(2024, '05', '17');
});

test('reports the month even without the month wheel', async () => {
  const selectedDate = vi.fn();
  await open((ref) => (
    <SimpleDatePicker
      ref={ref}
      currentDate="2023-11"
      currentTab="YEAR"
      selectedDate={selectedDate}
    />
  ));
  // The hidden month still belongs to the choice, so "11" from `currentDate` is reported below.
  expect(page.getByRole('slider').elements()).toHaveLength(1);
  await page.getByText('确定').click();
  expect(selectedDate).toHaveBeenCalledWith(2023, '11');
});

test('a press on "cancel" only tells the caller to hide the picker', async () => {
  const setModalVisible = vi.fn();
  await open((ref) => <SimpleDatePicker ref={ref} setModalVisible={setModalVisible} />);
  await page.getByText('取消').click();
  expect(setModalVisible).toHaveBeenCalledWith(false);
  await expect.element(page.getByText('取消')).toBeVisible();
});
