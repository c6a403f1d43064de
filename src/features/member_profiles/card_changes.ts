import { asIs, id, needed, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

export interface MemberInfo {
  name: string;
  phone: string;
  member_no: string;
  /** The member number as people read it. */
  display_no: string;
}

/** A member's card; where a phone has several, one may be marked as the one to keep. */
export interface ChangeCard extends MemberInfo {
  retain?: boolean;
}
/** Cards are sent back as they came. */
export const changeCard = asIs<ChangeCard>();

/** What the back-end's queue of member changes takes. */
export type MemberChangeDetail =
  | {
      type: 'combine';
      params: {
        members: [MemberInfo, ...MemberInfo[]];
        /** The phone and the number that stay. */
        retain: Pick<MemberInfo, 'phone' | 'member_no'>;
      };
    }
  | { type: 'change_phone'; params: { member: MemberInfo; old: string; new: string } }
  | {
      type: 'change_member_no';
      params: {
        member: MemberInfo;
        /** The card that is given up, then the one that stays. */
        members: [ChangeCard, ChangeCard];
        old: string;
        new: string;
      };
    };

export const infoOf = ({ name, phone, member_no, display_no }: MemberInfo): MemberInfo => ({
  name,
  phone,
  member_no,
  display_no,
});

/** Answers without a member, or with an empty one, where there is none. */
export const findCard = endpoint<{ type: 'phones' | 'member_nos'; value: string }>(
  null,
  'GET /user_changes/search_user_info.json',
  { query: ['type', 'value'] },
).answers(record({ member: changeCard }));

export const queueMemberChange = endpoint<{ detail: MemberChangeDetail }>(
  null,
  'POST /user_changes.json',
  { body: ['detail'] },
).answers(record({ change: needed(record({ id })) }));
