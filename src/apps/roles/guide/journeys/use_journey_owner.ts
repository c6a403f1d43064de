import { useLaunch } from '#shell/launch.ts';
import type { JourneyOwner } from './journey_records';

/** The signed-in guide, as the journeys' back-end names one. */
export function useJourneyOwner(): JourneyOwner {
  const { staff } = useLaunch();
  return { orgCode: staff.org.code, guideId: staff.phone };
}
