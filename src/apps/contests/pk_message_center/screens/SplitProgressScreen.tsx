import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { type SplitCrowd, splitProgress } from '../store/contests';
import { contestFigure, nameOf, targetLabel, targetUnit } from '../store/metric';
import { sumOf } from '../store/split';
import { SplitState, splitTable } from './SplitRowView';

/** Shows which legions and shops have split their targets. */
function SplitProgressScreen() {
  const { role, id } = useContestLaunch();
  const store = useLoaded(splitProgress, { role, id });
  const { name } = store.result;
  useSceneBar({ title: name ? `${name}指标拆分` : '' });
  return (
    <LoadedView store={store}>
      {({ id: contest, rule, crowd_dtos: legions }) => {
        const metric = rule.rule_target.target_name;
        const total = sumOf(legions.map(({ target_num: target = null }) => ({ target })));
        return (
          <ScrollView
            refreshControl={pullToRefresh(store)}
            style={styles.navBodyStyle}
            contentContainerStyle={styles.safeAreaInsetBottom}
          >
            <Text style={local.title}>
              {targetLabel(metric)}指标：{contestFigure(total)}
              {targetUnit(metric)}
            </Text>
            <View style={splitTable.row}>
              <Text style={[splitTable.name, splitTable.caption]}>军团</Text>
              <Text style={[splitTable.target, splitTable.caption]}>目标</Text>
              <Text style={[splitTable.state, splitTable.caption]}>拆分情况</Text>
            </View>
            {legions.map((crowd) => (
              <Crowd key={crowd.id} crowd={crowd} contest={contest} />
            ))}
          </ScrollView>
        );
      }}
    </LoadedView>
  );
}

export const splitProgressScene = scene({
  key: 'SplittingBoss',
  screen: SplitProgressScreen,
  ...blueBar,
});

interface CrowdProps {
  crowd: SplitCrowd;
  contest?: Id;
}

const shortName = (name: string) => (name.length > 5 ? `...${name.slice(-5)}` : name);

/** A legion. Its shops follow once it has split its target. */
function Crowd({ crowd, contest }: CrowdProps) {
  const { target_num, split_status, crowds } = crowd;
  const name = nameOf(crowd.name);
  return (
    <>
      <View style={[splitTable.row, !crowds && local.shop]}>
        <Text numberOfLines={2} style={splitTable.name}>
          {crowds ? name : shortName(name)}
        </Text>
        <Text style={[splitTable.target, local.target]}>{contestFigure(target_num)}</Text>
        <SplitState contest={contest} crowd={crowd} />
      </View>
      {split_status === 1 &&
        crowds?.map((one) => <Crowd key={one.id} crowd={one} contest={contest} />)}
    </>
  );
}

const local = StyleSheet.create({
  title: {
    padding: Theme.PADDING_MD,
    fontSize: 15,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  shop: { minHeight: 35, paddingLeft: 32 },
  target: { color: BLUE },
});
