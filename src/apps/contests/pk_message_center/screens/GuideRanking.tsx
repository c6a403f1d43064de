/*
 * Shows the ranking of the guides below a summary of the contest. One request feeds everything:
 * the same answer gives the time of the last order, the summary and the rows of the table. The
 * role decides on the summary: a guide reads about their own rank and result, other roles read
 * about the progress of the contest. The parts of the summary take the whole answer as props and
 * pick their fields from it.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { leadsSeveralShops, Role } from '#features/contests/contest_role.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { guideColumns } from '../store/columns';
import { type Ranking, ranking } from '../store/contests';
import { contestFigure, leadOf, targetLabel, targetUnit } from '../store/metric';
import { Heading, type RankingProps } from './CrowdRanking';
import { RankingTable } from './RankingTable';

/** Ranks the guides of all shops. A guide also sees their own rank. */
export function GuideRanking({ id, level }: RankingProps) {
  const { role } = useContestLaunch();
  // Unlike the query in `CrowdRanking`, this one has no `shop_id`, so the ranking isn't narrowed
  // to the shop of the launch parameters.
  const list = useLoaded(ranking, { role, activity_id: id, status: level });
  return (
    <LoadedView store={list}>
      {(answer) => {
        // The same condition as in `CrowdRanking`. Keep the two alike, or a user would see
        // detailed columns on one tab and not on the next.
        const isDetailed = answer.is_show_detail || leadsSeveralShops(role);
        return (
          <ScrollView refreshControl={pullToRefresh(list)}>
            <View style={local.summary}>
              <Text style={local.caption}>最后订单时间：{answer.last_order_time || '无'}</Text>
              {role === Role.guide ? <OwnResult {...answer} /> : <ContestProgress {...answer} />}
            </View>
            <Heading title="导购排名" level={level} />
            <RankingTable
              columns={guideColumns(answer, isDetailed)}
              rows={answer.ranking_crowd_dto}
            />
          </ScrollView>
        );
      }}
    </LoadedView>
  );
}

/**
 * Two names of metrics are in play. The one in `rule_target` labels the target of the contest,
 * while `current_target_name` labels the guide's result and also gives the unit for all amounts
 * here, the target included.
 */
function OwnResult(answer: Ranking) {
  const { behind_current_goals, ranking_crowd_dto } = answer;
  const contestMetric = answer.rule_target.target_name;
  const ownMetric = answer.current_target_name;
  const unit = targetUnit(ownMetric);
  // A difference of -5.5 becomes 落后 and 5.5, so the last line starts with 落后当前时间进度目标 and shows the
  // amount without a minus.
  const { word, amount } = leadOf(behind_current_goals);
  // The number of participants is the length of the ranking, not a field of the answer.
  // `targetLabel` returns an empty string for a missing name, so the dashes need `||`; with `??`
  // the label would stay blank.
  return (
    <>
      <Text style={local.text}>
        您的<Text style={local.rank}>当前排名NO.{answer.rank}</Text>，共有
        {ranking_crowd_dto.length}名导购参与，此次PK赛
        {targetLabel(contestMetric) || '--'}指标为
        <Text style={local.target}>
          {contestFigure(answer.current_target_num)}
          {unit}
        </Text>
      </Text>
      <View style={local.line}>
        <Text style={local.text}>
          当前{targetLabel(ownMetric) || '--'}:
          <Text style={local.figure}>
            {contestFigure(answer.current_truth_value)}
            {unit}
          </Text>
        </Text>
        <Text style={local.text}>
          当前时间进度:<Text style={local.figure}>{answer.current_schedule}%</Text>
        </Text>
      </View>
      <View style={local.line}>
        <Text style={local.text}>
          {word}当前时间进度目标:
          <Text style={local.figure}>
            {contestFigure(amount)}
            {unit}
          </Text>
        </Text>
        <DaysLeft {...answer} />
      </View>
    </>
  );
}

/**
 * The summary for every role except the guide. It leaves out `rank` and the amounts, which
 * `OwnResult` presents as the user's own, and keeps the progress in time and the remaining days.
 */
const ContestProgress = (answer: Ranking) => (
  <>
    <Text style={local.text}>
      {answer.activity_name || '-- '}的PK指标是{targetLabel(answer.current_target_name) || '--'}
    </Text>
    <View style={local.line}>
      <Text style={local.text}>
        当前时间进度：<Text style={local.figure}>{answer.current_schedule}%</Text>
      </Text>
      <DaysLeft {...answer} />
    </View>
  </>
);

/**
 * Both summaries end with this text. It accepts the whole answer, so they can spread their props
 * into it unchanged.
 */
const DaysLeft = ({ end_days }: Ranking) => (
  <Text style={local.text}>
    距离活动结束还剩<Text style={local.figure}>{end_days || '--'}天</Text>
  </Text>
);

/**
 * `line` puts two texts side by side. With `flexWrap` the second moves to a new line on a narrow
 * screen or with long figures, and `columnGap` keeps them apart when they fit.
 */
const local = StyleSheet.create({
  summary: { padding: Theme.PADDING_MD, gap: 6, backgroundColor: Theme.WHITE },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  text: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  line: { ...styles.layoutRowSpaceBetweenCenter, flexWrap: 'wrap', columnGap: 12 },
  rank: { fontWeight: '600', color: BLUE },
  target: { fontWeight: '600', color: Theme.IMPORTANT_COLOR },
  figure: { color: Theme.IMPORTANT_COLOR },
});
