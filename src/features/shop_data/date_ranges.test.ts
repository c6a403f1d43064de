/*
 * Checks the date arithmetic of `parseDateRange` and `monthOf` against a frozen clock, which goes
 * back to real time after each test so that no faked day leaks into the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { monthOf, parseDateRange } from './date_ranges';

afterEach(() => void vi.useRealTimers());

/**
 * Without a zone the time is read as local, so the local day is `today` wherever the tests run.
 */
const on = (today: string) => vi.useFakeTimers({ now: new Date(`${today}T09:00:00`) });

// On a Sunday `day()` is 0, so Monday lies (0 + 6) % 7 = 6 days back: the 14th for 2026-12-20. A
// month before 2024-03-31 is clamped to 02-29, which keeps it in February.
test.each([
  ['a Tuesday in January', '2027-01-05', 'CURRENT_MONTH', '2027-01-01', '2027-01-05'],
  ['a Tuesday in January', '2027-01-05', 'CURRENT_WEEK', '2027-01-04', '2027-01-05'],
  ['a Tuesday in January', '2027-01-05', 'LAST_MONTH', '2026-12-01', '2026-12-31'],
  ['a Tuesday in January', '2027-01-05', 'LAST_WEEK', '2026-12-28', '2027-01-03'],
  ['a Sunday', '2026-12-20', 'CURRENT_WEEK', '2026-12-14', '2026-12-20'],
  ['a Sunday', '2026-12-20', 'LAST_WEEK', '2026-12-07', '2026-12-13'],
  ['the 31st after a short month', '2024-03-31', 'LAST_MONTH', '2024-02-01', '2024-02-29'],
])('on %s (%s) %s goes from %s to %s', (_, today, range, startDate, endDate) => {
  on(today);
  expect(parseDateRange(range)).toEqual({ startDate, endDate });
});

test.each(['TODAY', 'CUSTOM', '', null])('%j is neither a month nor a week', (range) => {
  expect(parseDateRange(range)).toBeUndefined();
});

test('`monthOf` returns the current month by default, and undefined for a week', () => {
  on('2027-01-05');
  expect(['LAST_MONTH', undefined, 'LAST_WEEK'].map(monthOf)).toEqual([
    '202612',
    '202701',
    undefined,
  ]);
});
