import type { StaffRecord } from '#shell/launch.ts';

/** The signed-in guide, as every scene gets one. */
export interface GuideUser extends Pick<StaffRecord, 'id' | 'phone' | 'name' | 'no'> {
  /** The organisation's code. */
  org: string;
}

export const guideUser = ({ id, phone, name, no, org }: StaffRecord): GuideUser => ({
  id,
  phone,
  name,
  no,
  org: org.code,
});
