/*
 * Shows how many members a guide has on a journey and offers groups of them worth contacting. Each
 * entry of `shortcuts` ties a count in the summary to the filter that lists the same group, and
 * its title serves both as the tile's text and as the title of the opened list. A new group
 * therefore needs an entry there, a field in the summary and a filter that the list's query
 * understands.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Card } from '#components/layout/Card.tsx';
import { CardHead } from '#components/layout/CardHead.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Figures } from '#features/data_screens/figures.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { StateOf } from '#store/load_types.ts';
import { journeyMemberListScene } from './CommerceJourneyMemberList';
import type { commerceJourneyMemberSummary } from './journey_members';
import { journeyStyles } from './journey_pieces';

/** Groups of members to open from the card. `dateType` is the filter of the list that opens. */
const shortcuts = [
  {
    countField: 'lack_one_phase_members',
    dateType: 'lack_n_to_arrive',
    title: '距离到达站点差1听',
    description: '会员到达站点有奖励，易说服',
  },
  {
    countField: 'lack_one_reward_members',
    dateType: 'lack_n_to_reward',
    title: '距离旅程提成差1听',
    description: '差1听就能拿到旅程提成',
  },
  {
    countField: 'latest_7_days_new_members',
    dateType: 'latest_n_days',
    title: '近7日新加入旅程',
    description: '最近新加入旅程的会员，需巩固',
  },
] as const;

interface JourneyMembersCardProps {
  journeyId: string;
  /**
   * The type follows the state of the summary slice. Together with `as const` on `shortcuts`, it
   * lets the compiler check that each `countField` exists there.
   */
  members: Figures<StateOf<typeof commerceJourneyMemberSummary>>;
}

/** Counts the guide's members on a journey, the new ones, and those close to a reward. */
export function JourneyMembersCard({ journeyId, members }: JourneyMembersCardProps) {
  const router = useRouter();
  // Without a `dateType` the list opens unfiltered, which is what the link in the card's head
  // does.
  const openMembers = (title: string, dateType?: string) =>
    router.open(journeyMemberListScene, { params: { title, journeyId, dateType } });
  // The total waits for `loaded`, so no 0 appears in the head before the figures are known. A tile
  // shows 0 for a count that is missing.
  return (
    <Card
      store={members}
      color={Theme.DEPUTY_COLOR}
      onReload={members.reload}
      CardTitleComponent={
        <CardHead
          title="我的旅程会员"
          link="查看全部"
          onPress={() => openMembers('我的旅程会员')}
          topic="TONGJI12"
        >
          {members.loaded && (
            <Text style={local.total}>
              <Text style={journeyStyles.red}>{members.summary.total_members ?? 0}</Text>人
            </Text>
          )}
        </CardHead>
      }
      bodyStyle={local.tiles}
    >
      {shortcuts.map(({ countField, dateType, title, description }) => (
        <Touchable key={dateType} onPress={() => openMembers(title, dateType)} style={local.tile}>
          <Text style={[styles.number, local.count]}>
            {members.summary[countField] ?? 0}
            <Text style={local.unit}>人</Text>
          </Text>
          <Text style={journeyStyles.text}>{title}</Text>
          <Text style={local.description}>{description}</Text>
        </Touchable>
      ))}
    </Card>
  );
}

/**
 * Tiles are half as wide as the card and wrap, so the three shortcuts fill one row of two and
 * start a second.
 */
const local = StyleSheet.create({
  total: { marginLeft: 8, fontSize: 14, color: Theme.TEXT_COLOR },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '50%', paddingVertical: 12, paddingHorizontal: 8 },
  // Fits into the tile on a narrow phone.
  description: { fontSize: 11, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontSize: 20, lineHeight: 26, color: Theme.DEPUTY_COLOR },
  unit: { fontSize: 12, fontWeight: 'normal' },
});
