import { useLaunch } from '#shell/launch.ts';
import type { GuideQuery } from './journey_records';

/** Names the signed-in guide in calls about journeys. Their back-end knows guides by phone number. */
export function useGuideQuery(): GuideQuery {
  const { staff } = useLaunch();
  return { orgCode: staff.org.code, guideId: staff.phone };
}
