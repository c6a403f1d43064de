/*
 * Pins down the desk's rules for the next session, the current shop and named date ranges, with
 * fixed times passed in so that the results don't depend on the clock.
 */
import { expect, test } from 'vitest';
import { findCurrentShop, nextSession, parseDateRange } from './desk_rules';

const sessions = ['09:45', '10:15', '10:45'].map((begin_time, id) => ({
  id,
  begin_time,
  end_time: '',
}));

// A session that begins exactly now no longer counts as the next one: at 10:15 the answer is
// 10:45.
test.each([
  ['08:00', '09:45'],
  ['10:15', '10:45'],
  // After the last session of the day, the desk still shows that session.
  ['11:00', '10:45'],
])('at %s the desk shows the session of %s', (time, begin) => {
  expect(nextSession(sessions, new Date(`2024-06-12T${time}:00`))?.begin_time).toBe(begin);
});

test('the desk shows the chosen shop, and before a choice the first shop with pools', () => {
  const shops = [false, true, true].map((has_pools, id) => ({
    id,
    code: '',
    nickname: '',
    has_pools,
    holidays: [],
  }));
  expect(findCurrentShop(shops, null)?.id).toBe(1);
  expect(findCurrentShop(shops, 2)?.id).toBe(2);
});

// Weeks start on Monday, so Sunday 2024-06-16 still belongs to the week of the 10th. Current
// ranges end today, not at the end of the period, while past ones are whole: from 31 March, last
// month is 1 to 29 February.
test.each([
  ['CURRENT_WEEK', '2024-06-16', '2024-06-10', '2024-06-16'],
  ['CURRENT_WEEK', '2024-06-10', '2024-06-10', '2024-06-10'],
  ['LAST_WEEK', '2024-06-16', '2024-06-03', '2024-06-09'],
  ['LAST_MONTH', '2024-03-31', '2024-02-01', '2024-02-29'],
  ['CURRENT_MONTH', '2024-06-01', '2024-06-01', '2024-06-01'],
])('%s on %s is %s to %s', (key, today, startDate, endDate) => {
  expect(parseDateRange(key, new Date(`${today}T12:00:00`))).toEqual({ startDate, endDate });
});
