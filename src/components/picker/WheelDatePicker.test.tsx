/*
 * Checks in the browser which dates the wheels offer, where they start and what they report. The
 * picker is opened through its ref, then its wheels are found by their accessible names 年, 月 and
 * 日. Limits and values go in as props, and the texts read back from the page show how `dateChoice`
 * has narrowed and corrected them. The last test goes through `DateField`, from a text to the
 * wheels and back.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { DateField } from '../form/DateField';
import { draw, drawForRef } from '../testing';
import type { PickerRef } from './Picker';
import { chosenTexts, optionsOf, turn } from './testing';
import { WheelDatePicker, type WheelDatePickerProps } from './WheelDatePicker';

/**
 * Waits for the confirm button, because `optionsOf` and `chosenTexts` read the page once and don't
 * retry.
 */
async function open(props: WheelDatePickerProps) {
  const picker = await drawForRef<PickerRef>((ref) => <WheelDatePicker ref={ref} {...props} />);
  picker.show();
  await expect.element(page.getByText('确认')).toBeVisible();
}

const firstAndLast = (name: string) => [optionsOf(name)[0], optionsOf(name).at(-1)].map(Number);

/**
 * `Date` counts months from 0 but the picker's values count from 1, so this first date is [2021,
 * 3, 15] on the wheels.
 */
const limits = { minDate: new Date(2021, 2, 15), maxDate: new Date(2022, 1, 10) };
const oneMonth = { minDate: new Date(2021, 2, 15), maxDate: new Date(2021, 2, 20) };

// A limit applies to a column only while the columns before it are at that limit. In April 2021
// the months still start at 3, but the days run from 1 to 30.
test.each<[string, WheelDatePickerProps, object]>([
  [
    'first month',
    { ...limits, value: [2021, 3, 20] },
    { 年: [2021, 2022], 月: [3, 12], 日: [15, 31] },
  ],
  ['first year', { ...limits, value: [2021, 4, 20] }, { 月: [3, 12], 日: [1, 30] }],
  ['last month', { ...limits, value: [2022, 2, 1] }, { 月: [1, 2], 日: [1, 10] }],
  ['one month', { ...oneMonth, value: [] }, { 年: [2021, 2021], 月: [3, 3], 日: [15, 20] }],
  ['leap year', { value: [2024, 2, 1] }, { 月: [1, 12], 日: [1, 29] }],
])('offers the dates between its limits: %s', async (_, props, offered) => {
  await open(props);
  for (const [name, range] of Object.entries(offered)) expect(firstAndLast(name)).toEqual(range);
});

// Values are corrected from year to day. For 2023-5-20 the nearest year is 2022, the last one, so
// month 5 becomes 2 and then day 20 becomes 10.
test.each<[string, string, WheelDatePickerProps, number[]]>([
  [
    'a day that the month does not have',
    'the last day of the month',
    { value: [2023, 2, 31] },
    [2023, 2, 28],
  ],
  ['a date after the last', 'the last date', { ...limits, value: [2023, 5, 20] }, [2022, 2, 10]],
  ['no date', 'the first date', { ...limits, value: [] }, [2021, 3, 15]],
  ['no date but a default', 'the default', { value: [], defaultValue: [2022, 3, 7] }, [2022, 3, 7]],
])('opened with %s it starts at %s', async (_, __, props, date) => {
  await open(props);
  expect(chosenTexts().map(Number)).toEqual(date);
});

test('turning to a shorter month adjusts the day', async () => {
  const onChange = vi.fn();
  const onConfirm = vi.fn();
  await open({
    value: [2023, 1, 31],
    onChange,
    onConfirm,
    // Changes only the text: the selected values stay numbers, 2023 and not "2023年".
    formatter: (type, option) =>
      type === 'year' ? { ...option, text: `${option.text}年` } : option,
  });
  expect(chosenTexts()).toEqual(['2023年', '1', '31']);
  turn('月', 1);
  // A wheel reports its value only when its turning animation has finished, so the call has to be
  // awaited.
  await expect
    .poll(() => onChange.mock.lastCall?.[0])
    .toMatchObject({
      selectedValues: [2023, 2, 28],
      columnType: 'month',
    });
  await page.getByText('确认').click();
  expect(onConfirm.mock.lastCall![0].selectedValues).toEqual([2023, 2, 28]);
});

// The text finds the field to press and is also the expected result, so a month must come back
// without a day.
test.each<[string, Parameters<typeof DateField>[0], number[], string]>([
  ['a month', { value: '2022-05', columnsType: ['year', 'month'] }, [2022, 5], '2022-05'],
  ['a day', { value: '2022-03-07' }, [2022, 3, 7], '2022-03-07'],
])('a field opens at its date and writes it the same way: %s', async (_, props, date, text) => {
  const onChange = vi.fn();
  draw(<DateField label="日期" onChange={onChange} {...props} />);
  await page.getByText(text).click();
  await expect.element(page.getByText('确认')).toBeVisible();
  expect(chosenTexts().map(Number)).toEqual(date);
  await page.getByText('确认').click();
  expect(onChange).toHaveBeenCalledWith(text);
});
