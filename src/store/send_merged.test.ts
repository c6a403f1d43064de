import { expect, test, vi } from 'vitest';
import { sendMerged, withSwitched } from './send_merged';

test('a colleague’s change made since the form was opened stays', async () => {
  const server = { holidays: [1, 6] };
  await sendMerged({
    read: async () => [...server.holidays],
    change: (days) =>
      withSwitched(
        days,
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
  expect(server.holidays).toEqual([1, 0]);
});

test('a failed read counts as a failure, because nothing was sent', async () => {
  const send = vi.fn();
  const read = () => Promise.reject({ message: '网络不给力', isUnknown: true });
  await expect(sendMerged({ read, change: (current) => current, send })).rejects.toEqual({
    message: '网络不给力',
    isUnknown: false,
  });
  expect(send).not.toHaveBeenCalled();
});
