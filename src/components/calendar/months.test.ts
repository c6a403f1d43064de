/*
 * Checks how a span of months is listed, even with bad limits, and how a month is laid out in
 * weeks.
 */
import { expect, test } from 'vitest';
import { monthsBetween, weeksOf } from './months';

test.each([
  ['202311', '202402', ['202311', '202312', '202401', '202402']],
  ['202402', '202402', ['202402']],
  // If the last month is too early, missing or malformed, only the first one is shown.
  ['202402', '202401', ['202402']],
  ['202402', undefined, ['202402']],
  ['202402', '2024-05', ['202402']],
])('the calendar from %s to %s has the months %o', (min, max, months) => {
  expect(monthsBetween(min, max)).toEqual(months);
});

// February 2015 starts on a Sunday and has 28 days, so 4 rows are enough. March 2024 starts on a
// Friday: 5 empty cells and 31 days make 36, which needs 6.
test.each([
  ['201502', 4],
  ['202402', 5],
  ['202403', 6],
])('the month %s has %i weeks', (month, count) => {
  const weeks = weeksOf(month);
  expect(weeks).toHaveLength(count);
  expect(weeks.every((week) => week.length === 7)).toBe(true);
});

test('days stand under their weekday', () => {
  expect(weeksOf('202403')[0]!.map(({ day }) => day)).toEqual([
    ...Array(5).fill(undefined),
    '20240301',
    '20240302',
  ]);
});
