/*
 * Checks the rules behind the range calendar without drawing it: how a press changes the range,
 * and which type a cell gets. The two tables call the functions with days of March 2024. The last
 * test passes whole weeks from `weeksOf`, to cover the empty cells around a month.
 */
import { expect, test, vi } from 'vitest';
import { weeksOf } from './months';
import { type DayRange, type RangeRules, rangeAfterPress, typeOfCell } from './range';

/**
 * The padding matters because days compare as texts: "2024039" would sort after "20240310".
 */
const march = (day: number) => `202403${String(day).padStart(2, '0')}`;

// Each row has a name, the range before the press, the pressed day, the available days and the
// range expected. With 1, 2 and 4 available and the 1st chosen, a press on the 4th meets the
// missing 3rd, so the range starts anew at the 4th.
test.each<[string, DayRange, number, number[] | undefined, DayRange]>([
  ['the first day', {}, 10, undefined, { first: march(10) }],
  ['a later day', { first: march(10) }, 12, undefined, { first: march(10), last: march(12) }],
  ['an earlier day', { first: march(10) }, 5, undefined, { first: march(5) }],
  ['the same day', { first: march(10) }, 10, undefined, { first: march(10), last: march(10) }],
  [
    'a day when a range is complete',
    { first: march(1), last: march(3) },
    2,
    undefined,
    { first: march(2) },
  ],
  ['a later day after an unavailable one', { first: march(1) }, 4, [1, 2, 4], { first: march(4) }],
  [
    'a later day before an unavailable one',
    { first: march(1) },
    2,
    [1, 2, 4],
    { first: march(1), last: march(2) },
  ],
  ['an unavailable day', {}, 3, [1, 2, 4], {}],
])('pressing %s', (_, range, day, available, next) => {
  expect(rangeAfterPress(range, march(day), available?.map(march))).toEqual(next);
});

const range = { first: march(10), last: march(12) };

// Some rows fit several types, and the order of the checks decides. The 11th is before `minDate`
// but inside the range, which is checked first. Likewise "blockout" is found before "disabled".
test.each<[string, number, DayRange, RangeRules, string | undefined]>([
  ['alone', 10, { first: march(10) }, {}, 'single'],
  ['a range of one day', 10, { first: march(10), last: march(10) }, {}, 'single'],
  ['start', 10, range, {}, 'first'],
  ['middle, even before `minDate`', 11, range, { minDate: march(20) }, 'between'],
  ['end', 12, range, {}, 'last'],
  ['before `minDate`', 9, {}, { minDate: march(10) }, 'disabled'],
  [
    'the only day from `minDate` to `maxDate`',
    10,
    {},
    { minDate: march(10), maxDate: march(10) },
    undefined,
  ],
  ['after `maxDate`', 11, {}, { maxDate: march(10) }, 'disabled'],
  [
    'after `maxDate`, and not among the available days',
    11,
    {},
    { availableDates: [march(10)], maxDate: march(10) },
    'blockout',
  ],
  [
    'before `minDate`, allowed by `ignoreMinDate`',
    8,
    { first: march(10) },
    { minDate: march(20), ignoreMinDate: true },
    undefined,
  ],
  [
    'today, the 7th, as `ignoreMinDate` only allows later days',
    7,
    { first: march(10) },
    { minDate: march(20), ignoreMinDate: true },
    'disabled',
  ],
])('type of a day: %s', (_, day, chosen, rules, type) => {
  // Months count from 0, so today is 7 March 2024. `ignoreMinDate` compares with today, which lets
  // the 8th pass but not the 7th.
  vi.useFakeTimers({ now: new Date(2024, 2, 7), toFake: ['Date'] });
  expect(typeOfCell({ day: march(day) }, chosen, rules)).toBe(type);
  vi.useRealTimers();
});

test('the band of a range also fills the empty cells between two months', () => {
  const chosen = { first: '20240128', last: '20240203' };
  const band = (month: string, week: number) =>
    weeksOf(month)
      .at(week)!
      .map((cell) => typeOfCell(cell, chosen, {}));
  // 28 January 2024 is a Sunday. Its week holds the first day, three more days and three empty
  // cells whose next day, 20240201, is in the range. The first week of February mirrors this with
  // four empty cells, two days and the last day.
  const between = Array(6).fill('between');
  expect(band('202401', -1)).toEqual(['first', ...between]);
  expect(band('202402', 0)).toEqual([...between, 'last']);
  // The empty cell before 1 January stays plain, because the range begins after that day.
  expect(band('202401', 0)).toEqual(Array(7).fill(undefined));
});
