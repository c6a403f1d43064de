import { allowEmpty, asReceived, blankIfMissing, id, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

export interface MemberInfo {
  name: string;
  phone: string;
  member_no: string;
  /** The member number that people see and type. */
  display_no: string;
}

/** A member's card. */
export interface ChangeCard extends MemberInfo {
  /** Set by the back-end on the card to keep, if a phone number has several cards. */
  retain?: boolean;
}
/** Keeps every field, because a change of the member number sends whole cards back. */
export const receivedCard = asReceived<ChangeCard>();

/** A change of member cards, as the back-end's queue takes it. */
export type MemberChangeDetail =
  | {
      type: 'combine';
      params: {
        members: [MemberInfo, ...MemberInfo[]];
        /** The phone number and the member number to keep. */
        retain: Pick<MemberInfo, 'phone' | 'member_no'>;
      };
    }
  | { type: 'change_phone'; params: { member: MemberInfo; old: string; new: string } }
  | {
      type: 'change_member_no';
      params: {
        member: MemberInfo;
        /** First the card to give up, then the card to keep. */
        members: [ChangeCard, ChangeCard];
        old: string;
        new: string;
      };
    };

/** A card with only these four fields. */
export const infoOf = ({ name, phone, member_no, display_no }: MemberInfo): MemberInfo => ({
  name,
  phone,
  member_no,
  display_no,
});

/** Finds a card. Without a match, `member` is missing or empty. */
export const findCard = endpoint<{ type: 'phones' | 'member_nos'; value: string }>(
  null,
  'GET /user_changes/search_user_info.json',
  { query: ['type', 'value'] },
).answers(record({ member: receivedCard }));

export const queueMemberChange = endpoint<{ detail: MemberChangeDetail }>(
  null,
  'POST /user_changes.json',
  { body: ['detail'] },
).answers(allowEmpty(record({ change: blankIfMissing(record({ id })) }), {}));
