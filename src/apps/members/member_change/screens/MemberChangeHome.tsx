/*
 * Shows two tabs and, below them, the list that belongs to the selected one. The home scene wraps
 * this screen and puts the help button at its right.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { styles } from '#shell/common/styles.ts';
import { scene } from '#shell/router/router.ts';
import { HelpButton } from './HelpButton';
import { MemberChangeHistoryList } from './MemberChangeHistoryList';
import { NeedMergeMemberList } from './NeedMergeMemberList';

const tabs = ['修改历史', '推荐合并列表'];
/**
 * Matched with `tabs` by position, so both arrays need the same order and length.
 */
const lists = [MemberChangeHistoryList, NeedMergeMemberList];

export function MemberChangeHome() {
  const [tab, setTab] = useState(0);
  const List = lists[tab]!;
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs tabs={tabs} selected={tab} onSelect={setTab} fontSize={14} />
      <List />
    </View>
  );
}

export const memberChangeHomeScene = scene({
  key: 'home',
  title: '会员卡修改与合并',
  screen: MemberChangeHome,
  right: <HelpButton />,
});
