/*
 * Checks the single-day and the range calendar in a browser, through the texts and buttons that a
 * user sees. Each test draws a picker, opens it through its ref as a parent would, and reads or
 * presses what is on the page. Opening and closing take time, so most results are polled; a plain
 * `expect` stands where the exact moment matters.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { DatePicker } from '../picker/DatePicker';
import { drawForRef } from '../testing';
import type { CalendarPickerRef } from './CalendarPicker';
import { DateRangePicker, type DateRangePickerRef } from './DateRangePicker';

const day = (name: string) => page.getByRole('button', { name, exact: true });
const confirmButton = () => page.getByRole('button', { name: '确认' });
/**
 * `query()` gives null when nothing matches, where `element()` would throw, so this can be polled
 * until the calendar is gone.
 */
const isOpen = () => confirmButton().query() !== null;
/** The first month below the row of weekdays. */
const topMonth = () => {
  // The pattern ends at 月, so it finds "2024年3月" but not "2024年3月8日". Months scrolled past lie
  // above the row of weekdays, which is why positions are compared below.
  const titles = page.getByText(/年\d+月$/).elements();
  const saturday = page.getByText('六', { exact: true }).element().getBoundingClientRect();
  return titles.find((title) => title.getBoundingClientRect().top > saturday.bottom)?.textContent;
};

test.each([
  ['the month of the chosen day', '2024-03-08', '2024年3月'],
  ['the first month for an earlier day', '2010-03-08', '2016年5月'],
  ['the last month for a later day', '2030-03-08', '2024年12月'],
])('the calendar opens at %s', async (_, date, month) => {
  const calendar = await drawForRef<CalendarPickerRef>((ref) => (
    <DatePicker ref={ref} date={date} minMonth="201605" maxMonth="202412" />
  ));
  // The same as `open()`.
  calendar.show();
  await expect.poll(topMonth).toBe(month);
});

test('a chosen day stays chosen after cancelling, and is reported only after the calendar has closed', async () => {
  const onConfirm = vi.fn();
  const calendar = await drawForRef<CalendarPickerRef>((ref) => (
    <DatePicker ref={ref} minMonth="202402" maxMonth="202403" onConfirm={onConfirm} />
  ));
  calendar.open();
  await expect.element(page.getByText('选择日期')).toBeVisible();
  await expect.element(confirmButton()).toBeDisabled();
  await day('2024年3月8日').click();
  pressBackKey();
  await expect.poll(isOpen).toBe(false);
  expect(onConfirm).not.toHaveBeenCalled();

  calendar.open();
  // No `date` is given, so this text can only come from the day pressed before the back key.
  await expect.element(page.getByText('3月8日', { exact: true })).toBeVisible();
  await pauseBetweenPresses();
  // Unlike a click of `page`, this one returns before the calendar has closed.
  (confirmButton().element() as HTMLElement).click();
  // Runs without waiting, so a report made during the click itself would fail here. The poll below
  // then expects exactly one call.
  expect(onConfirm).not.toHaveBeenCalled();
  await expect.poll(() => onConfirm.mock.calls).toEqual([['2024-03-08']]);
});

test('each opening starts with the given range, and a single chosen day is a range of one day', async () => {
  const onConfirm = vi.fn();
  const calendar = await drawForRef<DateRangePickerRef>((ref) => (
    <DateRangePicker
      ref={ref}
      startDate="2024-03-04"
      untilDate="2024-03-06"
      minMonth="202402"
      maxMonth="202403"
      onConfirm={onConfirm}
    />
  ));
  calendar.open();
  // 4 March is a Monday and 6 March a Wednesday, so 星期二 can only come from the pressed day.
  await day('2024年3月12日').click();
  // This Tuesday starts a new range, which has no end yet.
  await expect.element(page.getByText('星期二')).toBeVisible();
  // The placeholder shows only if the old end, 6 March, has been dropped.
  await expect.element(page.getByText('结 束')).toBeVisible();
  calendar.cancel();
  await expect.poll(isOpen).toBe(false);

  // Reads the props again, so the 12th from the cancelled opening is forgotten.
  calendar.open();
  await expect.element(page.getByText('3月4日')).toBeVisible();
  await day('2024年3月12日').click();
  await confirmButton().click();
  await expect
    .poll(() => onConfirm.mock.calls)
    .toEqual([[{ startDate: '2024-03-12', untilDate: '2024-03-12' }]]);
});
