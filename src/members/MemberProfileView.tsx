/*
 * Shows a member's name from the `member` slice; the type makes callers check first that `record`
 * is there.
 */
import { Text } from '../components/Text';
import type { member } from './member';
import type { MemberProfile } from './member_records';

export type MemberProfileViewProps = Omit<ReturnType<typeof member>, 'record'> & {
  record: MemberProfile;
};

export function MemberProfileView({ record }: MemberProfileViewProps) {
  return <Text>会员名: {record.name}</Text>;
}
