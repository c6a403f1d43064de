/*
 * Shows two rankings below each other: the crowds of one level, and the members of the crowd
 * chosen among them. The first request brings the upper table; its answer also decides the
 * columns, which both tables share. The chosen row is state of `Crowds`, and its id drives the
 * second request in `Members`. Depending on the role, a row is chosen from the start or a hint
 * asks for a press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { leadsSeveralShops, Role } from '#features/contests/contest_role.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useContestLaunch } from '../launch';
import { type Column, crowdColumns } from '../store/columns';
import { members, type Ranking, type RankingRow, ranking } from '../store/contests';
import { nameOrDashes } from '../store/metric';
import { RankingTable } from './RankingTable';
import { TipsButton } from './TipsScreen';

export interface RankingProps {
  id?: Id;
  /** 0 ranks the legions, 1 the shops, 2 the guides. */
  level: number;
}

/**
 * Indexed by `level`, and also used as the tabs of `RankingScreen`, so the order must match the
 * levels. `level + 1` names the members: at level 1 these are 导购. Level 2 has no next name, which
 * is why guides are ranked by `GuideRanking` instead.
 */
export const levelNames = ['军团', '门店', '导购'];

/** Ranks the legions or shops. Below follow the shops of the chosen legion, or the guides of the chosen shop. */
export function CrowdRanking({ id, level }: RankingProps) {
  const { role, shopId } = useContestLaunch();
  const list = useLoaded(ranking, { role, activity_id: id, status: level, shop_id: shopId });
  return (
    <LoadedView store={list}>
      {(answer) => (
        <ScrollView refreshControl={pullToRefresh(list)}>
          <Crowds id={id} level={level} answer={answer} />
        </ScrollView>
      )}
    </LoadedView>
  );
}

/**
 * A component of its own, because hooks such as `useState` can't be called in the render callback
 * of `LoadedView`.
 */
function Crowds({ id, level, answer }: RankingProps & { answer: Ranking }) {
  const { role } = useContestLaunch();
  const rows = answer.ranking_crowd_dto;
  // Undefined until a name is pressed. `RankingScreen` uses the level as `key`, so a switch
  // between legions and shops mounts this anew; without that, a pressed legion would still be
  // chosen among the shops.
  const [pressedRow, setPressedRow] = useState<RankingRow>();
  // Users who lead several legions or shops first choose the one whose shops or guides they want to see.
  const mustChooseFirst = level === 0 ? role === Role.companyHead : leadsSeveralShops(role);
  // A press wins over the default. At level 0 the head of the company starts without a choice,
  // while other roles see the shops of the first legion at once. If `rows` is empty, `rows[0]` is
  // undefined, and neither a second table nor the hint appears.
  const chosen = pressedRow ?? (mustChooseFirst ? undefined : rows[0]);
  // Either the answer or the role is enough to show the detailed columns.
  const isDetailed = answer.is_show_detail || leadsSeveralShops(role);
  const columns = crowdColumns(answer, isDetailed);
  return (
    <>
      <Heading title={`${levelNames[level]}排名`} level={level} />
      <RankingTable columns={columns} rows={rows} chosen={chosen} onChoose={setPressedRow} />
      {chosen ? (
        <>
          <Heading title={`${nameOrDashes(chosen.crowd_name)}的${levelNames[level + 1]}`} />
          <Members id={id} level={level} crowd={chosen} columns={columns} />
        </>
      ) : (
        rows.length > 0 && (
          <Text style={local.hint}>
            点击{levelNames[level]}名称，查看其{levelNames[level + 1]}排名
          </Text>
        )
      )}
    </>
  );
}

/**
 * Passes no `onChoose` to the table, so the names of the members are plain text and the choice
 * goes no deeper.
 */
function Members({
  id,
  level,
  crowd,
  columns,
}: RankingProps & { crowd: RankingRow; columns: Column[] }) {
  // `status` is the level of the chosen crowd, not that of its members: for the guides of a shop
  // it is 1. Choosing another crowd changes `crowdId` and thereby the query.
  const list = useLoaded(members, { id, crowdId: crowd.crowd_id, status: level });
  return (
    <LoadedView store={list} style={local.members}>
      {(rows) => <RankingTable columns={columns} rows={rows} />}
    </LoadedView>
  );
}

/** The heading of a ranking. With a level, a button beside it explains the metrics. */
export const Heading = ({ title, level }: { title: string; level?: number }) => (
  <View style={local.heading}>
    <Text accessibilityRole="header" style={local.title}>
      {title}
    </Text>
    {level !== undefined && <TipsButton level={level} />}
  </View>
);

/**
 * `members` reserves a minimum height, so that the area below the second heading doesn't collapse
 * before its rows are there.
 */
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
