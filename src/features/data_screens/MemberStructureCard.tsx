/*
 * Draws the make-up of the members as a pie with a legend or as a bar chart, and lets the user
 * switch between the two in the header of the card. Both groupings arrive in the same figures, so
 * switching changes local state and needs no other query. PhaseChart turns counts into shares,
 * while the bar chart gets the plain counts.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PieChart } from '#components/charts/PieChart.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import type { MemberStructureGroup } from '../shop_data/people_records';
import { groupColor, MemberStructureBarChart } from '../shop_data/widgets/MemberStructureBarChart';
import { NoData } from '../shop_data/widgets/NoData';
import { CardChoice } from './CardChoice';
import { type Figures, FiguresCard } from './figures';

/** The space beside the content of the card, left and right together. */
const MARGINS = 30;

interface MemberStructureCardProps {
  /** "门店" or "企业". */
  owner: string;
  helperId: string;
  /**
   * Both lists must be arrays from the first render on, because the age groups are mapped before
   * anything here looks at whether the figures have loaded.
   */
  structure: Figures<{
    structureGroupByPhase: MemberStructureGroup[];
    structureGroupByWeekAge: MemberStructureGroup[];
  }>;
}

/** The members, grouped by phase of life or by the age of their babies. */
export function MemberStructureCard({ owner, helperId, structure }: MemberStructureCardProps) {
  // The hook renders the card again when the window changes size, for instance on rotation. In a
  // window 390 wide the bar chart gets 390 - 30 = 360.
  const { width } = useWindowDimensions();
  const [groupBy, setGroupBy] = useState<'phase' | 'age'>('phase');
  const ages = structure.structureGroupByWeekAge.map((group) => ({
    name: group.group_name,
    value: group.member_num,
  }));
  return (
    <FiguresCard
      figures={structure}
      title={`${owner}会员构成`}
      helperId={helperId}
      CardHeaderComponent={
        <CardChoice
          labels={{ phase: `${owner}会员生命期结构`, age: `${owner}会员月龄结构` }}
          chosen={groupBy}
          onChoose={setGroupBy}
        />
      }
    >
      <View style={local.body}>
        {groupBy === 'phase' ? (
          <PhaseChart groups={structure.structureGroupByPhase} />
        ) : (
          <MemberStructureBarChart data={ages} width={width - MARGINS} />
        )}
      </View>
    </FiguresCard>
  );
}

/**
 * Adds up the groups first, since each slice is labelled with its share: counts of 30, 50 and 20
 * give a total of 100, and the first slice formats 30 / 100 = 0.3. With no groups or only zero
 * counts the total is 0, so the pie gives way to NoData and nothing is divided by 0. Slices and
 * legend both take their colour from the index, so they must keep the same order.
 */
function PhaseChart({ groups }: { groups: MemberStructureGroup[] }) {
  const total = groups.reduce((sum, group) => sum + group.member_num, 0);
  return (
    <>
      {total > 0 ? (
        <PieChart
          size={180}
          slices={groups.map((group, index) => ({
            value: group.member_num,
            color: groupColor(index),
            text: Formatter.formatPercent(group.member_num / total, 1),
          }))}
        />
      ) : (
        <NoData style={local.noPie} />
      )}
      <View style={local.legend}>
        {groups.map((group, index) => (
          <View key={index} style={local.group}>
            <View style={[local.square, { backgroundColor: groupColor(index) }]} />
            <Text numberOfLines={1} style={local.name}>
              {group.group_name}
            </Text>
            <Text style={local.count}>{group.member_num}人</Text>
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * The placeholder of 185 by 185 takes about the room of the 180 pie, so the legend hardly moves
 * when there is nothing to draw.
 */
const local = StyleSheet.create({
  body: { ...styles.layoutRowCenterCenter, height: 225, paddingHorizontal: 8 },
  noPie: { width: 185, height: 185, flexGrow: 0 },
  legend: { flex: 1, marginLeft: 16, gap: 8 },
  group: { ...styles.layoutRowStartCenter },
  square: { width: 12, height: 12, marginRight: 6 },
  name: { flex: 1, fontSize: 12, color: '#4d4d4d' },
  count: { fontSize: 12, color: '#4d4d4d' },
});
