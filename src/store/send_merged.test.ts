import { expect, test, vi } from 'vitest';
import { sendMerged, withSwitched } from './send_merged';

test('a colleague’s change made since the form was opened stays', async () => {
  // The form was opened with day 6. Since then a colleague has added the days 1 and 2.
  const server = { holidays: [1, 2, 6] };
  await sendMerged({
    read: async () => [...server.holidays],
    change: (days) =>
      withSwitched(
        days,
        // The user takes out day 6, and adds the days 0 and 1.
        new Map([
          [6, false],
          [0, true],
          [1, true],
        ]),
      ),
    send: async (holidays) => {
      server.holidays = holidays;
    },
  });
  expect(server.holidays).toEqual([1, 2, 0]);
});

test('if the record cannot be read, nothing is sent, and the error is not a lost answer', async () => {
  const send = vi.fn();
  const read = () => Promise.reject({ message: '网络不给力', isOutcomeUnknown: true });
  await expect(sendMerged({ read, change: (current) => current, send })).rejects.toEqual({
    message: '网络不给力',
    isOutcomeUnknown: false,
  });
  expect(send).not.toHaveBeenCalled();
});
