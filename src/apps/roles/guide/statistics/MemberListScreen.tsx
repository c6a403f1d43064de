/*
 * Shows the members behind a figure for a period that can be changed, and lets the guide call or
 * text them. The list's kind comes from the scene's parameters and stays fixed, while the period
 * is state, and both go into the query of `members`. All rows share one action sheet: `contact`
 * remembers the member, then opens the sheet, whose actions work on the remembered one.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { MemberCard, type MemberCardProps } from '#features/member_profiles/MemberCard.tsx';
import { callMember, phoneOf, writeToMember } from '#features/member_profiles/member_contact.ts';
import { type MemberListKind, members } from '#features/member_profiles/member_list.ts';
import type { MemberListRow } from '#features/member_profiles/member_records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuidePeriod } from '../periods';

interface MemberListScreenProps {
  params: { title: string; url: MemberListKind; dateType: GuidePeriod };
}

/** Lists the members behind a figure. */
export function MemberListScreen({
  params: { title, url: kind, dateType },
}: MemberListScreenProps) {
  const { staff } = useLaunch();
  // The period of the tapped figure is only the starting value. Choosing another in the bar
  // changes the query below, not the scene's parameters.
  const [period, setPeriod] = useState(dateType);
  const list = useLoaded(members, { url: kind, params: { q: '', dateType: period }, user: staff });
  useSceneBar({ title });
  const sheet = useRef<ActionSheetRef>(null);
  // Undefined until a member with a phone number is chosen. The sheet's actions can use `!`
  // because `contact`, the one place that opens the sheet, sets this first.
  const [memberToContact, setMemberToContact] = useState<MemberListRow>();
  const contact = (member: MemberListRow) => {
    // A member without a number gets a short notice instead of the sheet, since both actions need
    // a number.
    if (!phoneOf(member)) return Toast.info('暂无手机号', 1);
    setMemberToContact(member);
    sheet.current?.show();
  };
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SimplePagedList
        store={list}
        empty="没有找到符合条件的会员"
        itemView={({ item }) => <Member member={item} onContact={() => contact(item)} />}
      />
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        actions={[
          { name: '打电话', callback: () => callMember(memberToContact!) },
          { name: '发短信', callback: () => writeToMember(memberToContact!) },
        ]}
        cancelText="取消"
      />
    </View>
  );
}

const Member = ({ member, onContact }: Pick<MemberCardProps, 'member' | 'onContact'>) => {
  // An empty deadline becomes false instead of a label with nothing after it. The mark depends on
  // the orders still to go: with 1 left the card has it, with 0 it doesn't.
  const deadline = Formatter.formatDay(member.maturity_exp_date);
  return (
    <MemberCard
      member={member}
      onContact={onContact}
      mark={member.maturity_remained_order_num > 0 ? '还差单' : undefined}
      deadline={!!deadline && `熟化任务截止时间: ${deadline}`}
    />
  );
};

export const memberListScene: Scene<MemberListScreenProps> = {
  key: 'memberList',
  title: '会员列表',
  screen: MemberListScreen,
};
