import { useState } from 'react';
import { View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { MemberAction } from '#features/guide_data/guide_actions.ts';
import { MemberCard } from '#features/member_profiles/MemberCard.tsx';
import { type memberListKinds, members } from '#features/member_profiles/member_list.ts';
import type { MemberListRow } from '#features/member_profiles/member_records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuideUser } from '../guide_user';
import type { GuidePeriod } from '../periods';

interface MemberListScreenProps {
  params: { title: string; url: (typeof memberListKinds)[number]; dateType: GuidePeriod };
}

/** The members behind one figure of the guide's. */
export function MemberListScreen({
  params: { title, url, dateType },
  user,
}: MemberListScreenProps & { user: GuideUser }) {
  const [period, setPeriod] = useState(dateType || 'today');
  const query = { q: '', dateType: period };
  const list = useLoaded({ members }, MemberAction.loadMembers(url, query, user));
  useSceneBar({ title });
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SimplePagedList store={list} empty="没有找到符合条件的会员" itemView={drawMember} />
    </View>
  );
}

const drawMember = ({ item }: { item: MemberListRow }) => {
  const deadline = Formatter.formatDateTime(item.maturity_exp_date, 'YYYY-MM-DD');
  return (
    <MemberCard
      member={item}
      mark={Number(item.maturity_remained_order_num) > 0 ? '还差单' : undefined}
      birthday={item.baby_birthday}
      deadline={!!deadline && `熟化任务截止时间: ${deadline}`}
    />
  );
};

/** The mini app gives every screen its user. */
export const memberListScene: Scene<MemberListScreenProps> = {
  key: 'memberList',
  title: '会员列表',
  screen: MemberListScreen,
};
