import type { StaffRecord } from '#shell/launch.ts';

/** The signed-in guide, as every scene gets one. */
export interface GuideUser
  extends Pick<StaffRecord, 'id' | 'tl_id' | 'phone' | 'name' | 'nick_name' | 'no'> {
  /** The organisation's code. */
  org: string;
}

export const guideUser = ({
  id,
  tl_id,
  phone,
  name,
  nick_name,
  no,
  org,
}: StaffRecord): GuideUser => ({
  id,
  tl_id,
  phone,
  name,
  nick_name,
  no,
  org: org.code,
});
