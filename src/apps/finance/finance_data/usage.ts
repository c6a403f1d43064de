import dayjs from 'dayjs';
import { useState } from 'react';
import { Platform } from 'react-native';
import { currentUserKey } from '#shell/current_launch.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';

/** The months that each user has looked at since the program started. */
const seenMonths = new Set<string>();

export const rememberMonth = (month: string) => seenMonths.add(`${currentUserKey()} ${month}`);

export const countMonths = () =>
  [...seenMonths].filter((seen) => seen.startsWith(`${currentUserKey()} `)).length;

const common = ({ staff }: Launch) => ({
  retailer_code: staff.org.code,
  retailer_name: staff.org.name,
  phone: staff.phone,
  platform: Platform.OS,
});

/** Gives a function that reports what the user does, with the seconds since the screen was opened. */
export function useReport() {
  const launch = useLaunch();
  const [begin] = useState(() => Date.now());
  return (event: string, properties?: object) =>
    Dudod.uploadDudodInfo(event, {
      ...properties,
      ...common(launch),
      time: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      duration: (Date.now() - begin) / 1000,
    });
}
