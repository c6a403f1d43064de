import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { leadsShops, useContestLaunch } from '../launch';
import { columnsOf } from '../store/columns';
import { members, type Ranking, type RankingRow, ranking } from '../store/contests';
import { nameOf } from '../store/metric';
import { RankingTable } from './RankingTable';
import { TipsButton } from './TipsScreen';

export interface RankingProps {
  id?: Id;
  /** 0 ranks the legions, 1 the shops, 2 the guides. */
  status: number;
}

/** The names of the levels, by their status. */
export const levels = ['军团', '门店', '导购'];

/** Ranks legions or shops, and below them the members of the chosen one. */
export function CrowdRanking({ id, status }: RankingProps) {
  const { role, shopId } = useContestLaunch();
  const list = useLoaded(ranking, { role, activity_id: id, status, shop_id: shopId });
  return (
    <LoadedView store={list}>
      {(answer) => (
        <ScrollView refreshControl={pullToRefresh(list)}>
          <Crowds id={id} status={status} answer={answer} />
        </ScrollView>
      )}
    </LoadedView>
  );
}

function Crowds({ id, status, answer }: RankingProps & { answer: Ranking }) {
  const launch = useContestLaunch();
  const { ranking_crowd_dto: rows, is_show_detail } = answer;
  const [pressed, choose] = useState<RankingRow>();
  // Users who lead several shops start with an overview of all.
  const isOverview = status === 0 ? launch.role === 3 : leadsShops(launch);
  const chosen = pressed ?? (isOverview ? undefined : rows[0]);
  const columns = columnsOf(answer, is_show_detail || leadsShops(launch));
  return (
    <>
      <Heading title={`${levels[status]}排名`} type={status} />
      <RankingTable columns={columns} rows={rows} chosen={chosen} onChoose={choose} />
      {chosen ? (
        <>
          <Heading title={`${nameOf(chosen.crowd_name)}的${levels[status + 1]}`} />
          <Members id={id} status={status} crowd={chosen} columns={columns} />
        </>
      ) : (
        rows.length > 0 && (
          <Text style={local.hint}>
            点击{levels[status]}名称，查看其{levels[status + 1]}排名
          </Text>
        )
      )}
    </>
  );
}

function Members({
  id,
  status,
  crowd,
  columns,
}: RankingProps & { crowd: RankingRow; columns: ReturnType<typeof columnsOf> }) {
  const list = useLoaded(members, { id, crowdId: crowd.crowd_id, status });
  return (
    <LoadedView store={list} style={local.members}>
      {(rows) => <RankingTable columns={columns} rows={rows} />}
    </LoadedView>
  );
}

export const Heading = ({ title, type }: { title: string; type?: number }) => (
  <View style={local.heading}>
    <Text accessibilityRole="header" style={local.title}>
      {title}
    </Text>
    {type !== undefined && <TipsButton type={type} />}
  </View>
);

const local = StyleSheet.create({
  heading: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: 44,
    paddingHorizontal: Theme.PADDING_MD,
  },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  hint: {
    padding: Theme.PADDING_MD,
    fontSize: 12,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  members: { minHeight: 120 },
});
