import { useLaunch } from '#shell/launch.ts';
import type { JourneyOwner } from './journey_records';

/** The signed-in guide, in the form that the journeys' back-end takes. */
export function useJourneyOwner(): JourneyOwner {
  const { staff } = useLaunch();
  return { orgCode: staff.org.code, guideId: staff.phone };
}
