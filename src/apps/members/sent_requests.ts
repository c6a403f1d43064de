import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';

/** How long the back-end may still work on a request that it hasn't answered. */
export const LONGEST_WORK = 2 * 60 * 1000;

/**
 * What was sent for members and must not be carried out twice, until its outcome is known. It outlives the
 * program, which hosts end when they like, and holds for whoever takes over the phone.
 */
export function sentRequests<Member, Sent extends object>(
  name: string,
  idOf: (member: Member) => string | string[],
) {
  const keyOf = (member: Member) => `${name}/${JSON.stringify(idOf(member))}`;
  return {
    async find(member: Member): Promise<Sent | null> {
      try {
        return JSON.parse((await AsyncStorage.getItem(keyOf(member))) ?? 'null');
      } catch {
        return null;
      }
    },

    /** To be awaited before the request: without it nothing is sent. */
    async remember(member: Member, sent: Sent) {
      try {
        await AsyncStorage.setItem(keyOf(member), JSON.stringify(sent));
      } catch {
        throw { message: '手机存储空间不足，请清理后再试' };
      }
    },

    forget: (member: Member) => AsyncStorage.removeItem(keyOf(member)).catch(noop),
  };
}
