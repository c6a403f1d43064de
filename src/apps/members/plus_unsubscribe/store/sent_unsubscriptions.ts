import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '../../../../shell/common/noop';
import type { Id, RecededMember } from './endpoints';

/** What an unsubscription is found by while nobody knows what became of it. */
export interface SentUnsubscription
  extends Pick<RecededMember, 'member_no' | 'phone' | 'end_date' | 'recede_time'> {
  sentAt: number;
}

/**
 * It is the member's, whoever sent it: a colleague who takes over the phone must not take back a
 * further year either. So it holds nothing that the clerk has typed.
 */
export interface MemberOfOrg {
  orgCode: string;
  memberId: Id;
}

const keyOf = ({ orgCode, memberId }: MemberOfOrg) =>
  `sent-unsubscription/${JSON.stringify([orgCode, String(memberId)])}`;

export const sentUnsubscriptions = {
  async find(member: MemberOfOrg): Promise<SentUnsubscription | null> {
    try {
      return JSON.parse((await AsyncStorage.getItem(keyOf(member))) ?? 'null');
    } catch {
      return null;
    }
  },

  /** Comes before the request, for hosts end the program when they like: without it nothing is sent. */
  async remember(member: MemberOfOrg, sent: SentUnsubscription) {
    try {
      await AsyncStorage.setItem(keyOf(member), JSON.stringify(sent));
    } catch {
      throw { message: '手机存储空间不足，请清理后再退订' };
    }
  },

  forget: (member: MemberOfOrg) => AsyncStorage.removeItem(keyOf(member)).catch(noop),
};
