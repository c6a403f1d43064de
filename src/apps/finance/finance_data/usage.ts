import dayjs from 'dayjs';
import { useState } from 'react';
import { Platform } from 'react-native';
import { currentUserKey } from '#shell/current_launch.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';

/** The months that each user has viewed since the program started, each as "user month". */
const viewedMonths = new Set<string>();

export const rememberMonth = (month: string) => viewedMonths.add(`${currentUserKey()} ${month}`);

/** Counts the months that the current user has viewed. */
export const countMonths = () =>
  [...viewedMonths].filter((entry) => entry.startsWith(`${currentUserKey()} `)).length;

const userDetails = ({ staff }: Launch) => ({
  retailer_code: staff.org.code,
  retailer_name: staff.org.name,
  phone: staff.phone,
  platform: Platform.OS,
});

/** Returns a function that reports a user event, with the seconds since the screen was opened. */
export function useReport() {
  const launch = useLaunch();
  const [openedAt] = useState(() => Date.now());
  return (event: string, properties?: object) =>
    Dudod.uploadDudodInfo(event, {
      ...properties,
      ...userDetails(launch),
      time: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      duration: (Date.now() - openedAt) / 1000,
    });
}
