import { useLaunch } from '#shell/launch.ts';
import type { JourneyOwner } from './journey_records';

/** The signed-in guide. The journeys' back-end knows guides by their phone numbers. */
export function useJourneyOwner(): JourneyOwner {
  const { staff } = useLaunch();
  return { orgCode: staff.org.code, guideId: staff.phone };
}
