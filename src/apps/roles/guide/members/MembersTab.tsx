/*
 * Switches between two views of the members with a row of pills. Only the selected view is
 * mounted, so a switch drops the local state of the other, such as a typed search text.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { MemberSearchTab } from './MemberSearchTab';
import { MemberStructureTab } from './MemberStructureTab';

const tabs = [
  { label: '会员标签', Content: MemberStructureTab },
  { label: '会员搜索', Content: MemberSearchTab },
];

/** The guide's members: counted by tag, or found by a search. */
export function MembersTab() {
  const [selected, select] = useState(0);
  // The index starts at 0 and then comes from pills made from this same array, so an entry is
  // there.
  const { Content } = tabs[selected]!;
  return (
    <View style={styles.fill}>
      <PillTabs
        tabs={tabs.map(({ label }) => label)}
        selected={selected}
        onSelect={select}
        fontSize={15}
        color={Theme.CORVAN_PRIMARY_COLOR}
      />
      <Content />
    </View>
  );
}
