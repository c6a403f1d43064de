import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { memberListKinds } from '../../../../members/member_list';
import type { Scene } from '../../../../shell/router/router';
import type { GuidePeriod } from '../periods';

interface MemberListScreenProps {
  params: { title: string; url: (typeof memberListKinds)[number]; dateType: GuidePeriod };
}

export function MemberListScreen(_: MemberListScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const memberListScene: Scene<MemberListScreenProps> = {
  key: 'memberList',
  title: '会员列表',
  screen: MemberListScreen,
};
