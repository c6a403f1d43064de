/*
 * Lists the contests for the role and shop of the launch parameters, divided into unsettled and
 * settled ones. The selected tab is part of the query, so a switch of tabs asks for the other
 * list. Each contest becomes a card that puts its target, its result and the difference into one
 * sentence, with the unit taken from the name of the metric. The foot of a card opens the ranking
 * of that contest and hands over its id and name.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { type Contest, contests } from '../store/contests';
import { contestFigure, leadOf, nameOrDashes, targetLabel, targetUnit } from '../store/metric';
import { chosenRankingScene } from './RankingScreen';
import { TipsButton } from './TipsScreen';

function ContestListScreen() {
  const { role, shopId } = useContestLaunch();
  // The order of the tabs below carries meaning, because the index itself is sent: 0 must stay 未结算
  // and 1 must stay 已结算.
  const [tab, setTab] = useState(0);
  // The back-end expects 0 or 1 in `isSettlement`, like the index of the tab.
  const list = useLoaded(contests, { role, shopId, isSettlement: tab });
  // The tabs stand outside `LoadedView`, so they don't depend on whether the list has loaded.
  // Pressing the tab that is already selected reloads its list through `onRepeat`.
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={['未结算', '已结算']}
        selected={tab}
        onSelect={setTab}
        onRepeat={list.reload}
        fontSize={15}
        color={BLUE}
      />
      <LoadedView store={list}>
        {({ settlement, last_order_time }) => (
          <ScrollView
            refreshControl={pullToRefresh(list)}
            contentContainerStyle={styles.safeAreaInsetBottom}
          >
            <Text style={local.time}>最后订单时间：{last_order_time || '暂无最后订单'}</Text>
            {settlement.map((contest) => (
              <ContestRow key={contest.activity_id} contest={contest} />
            ))}
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

/**
 * `firstScene` opens this scene for `splitStatus` 5 and 6. `blueBar` is spread last, so a field of
 * the same name in it would win over those above.
 */
export const contestListScene = scene({
  key: 'Home',
  title: '运营PK赛',
  screen: ContestListScreen,
  ...blueBar,
});

/** Lets `TipsButton` explain the ranking of the legions (groups of shops). */
const LEGION_LEVEL = 0;

function ContestRow({ contest }: { contest: Contest }) {
  const router = useRouter();
  // The name of the metric holds both the label and the unit: '销售额(元)' gives 销售额 before the
  // figures and 元 after them.
  const { activity_id: id, activity_name: activityName, current_target_name: metric } = contest;
  const unit = targetUnit(metric);
  // `behind_current_goals` is signed. With -12 the card reads 落后目标12, so `amount` must be shown
  // here and not the raw difference, which would add a minus to the word 落后.
  const { word, amount } = leadOf(contest.behind_current_goals);
  // The card itself can't be pressed, just its foot, which keeps presses apart from the tips
  // button in the head. Handing over `activityName` spares `RankingScreen` the extra request that
  // it makes when the name is missing or empty.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.title}>{nameOrDashes(activityName)}</Text>
        <TipsButton level={LEGION_LEVEL} />
      </View>
      <Text style={local.text}>结算时间：{contest.settling_time}</Text>
      <Text style={local.text}>
        {targetLabel(metric)}指标{contestFigure(contest.current_target_num)}
        {unit}，实际达成{contestFigure(contest.current_truth_value)}
        {unit}， {word}目标<Text style={local.lead}>{contestFigure(amount)}</Text>
        {unit}
      </Text>
      <Touchable
        onPress={() => router.open(chosenRankingScene, { id, activityName })}
        style={local.foot}
      >
        <Text style={local.more}>点击查看详情</Text>
      </Touchable>
    </View>
  );
}

/**
 * Margins don't collapse in React Native. The card therefore drops its bottom margin, and the gap
 * between two cards is the top margin of the lower one.
 */
const local = StyleSheet.create({
  time: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_MD,
    fontSize: 12,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  card: {
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 6,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, minHeight: 44, paddingVertical: 8 },
  title: { flex: 1, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: { marginBottom: 8, fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  lead: { fontWeight: '600', color: BLUE },
  foot: {
    ...styles.layoutCenterCenter,
    height: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  more: { fontSize: 14, color: BLUE },
});
