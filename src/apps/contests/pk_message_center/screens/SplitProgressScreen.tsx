import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { type SplitCrowd, splitProgress } from '../store/contests';
import { contestFigure, targetLabel, targetUnit } from '../store/metric';
import { SplitState, splitTable } from './SplitRowView';

/** How far the legions have split their targets. */
function SplitProgressScreen() {
  const { role, id } = useContestLaunch();
  const store = useLoaded(splitProgress, { role, id });
  const { name } = store.result;
  useSceneBar({ title: name ? `${name}指标拆分` : '' });
  return (
    <LoadedView store={store}>
      {({ id: contest, rule, crowd_dtos: legions }) => {
        const metric = rule?.rule_target?.target_name;
        const total = legions.reduce((sum, one) => sum + (Number(one.target_num) || 0), 0);
        return (
          <ScrollView
            refreshControl={drawRefresh(store)}
            style={styles.navBodyStyle}
            contentContainerStyle={styles.safeAreaInsetBottom}
          >
            <Text style={local.title}>
              {targetLabel(metric)}指标：{contestFigure(total, metric)}
              {targetUnit(metric)}
            </Text>
            <View style={splitTable.row}>
              <Text style={[splitTable.name, splitTable.caption]}>军团</Text>
              <Text style={[splitTable.target, splitTable.caption]}>目标</Text>
              <Text style={[splitTable.state, splitTable.caption]}>拆分情况</Text>
            </View>
            {legions.map((crowd) => (
              <Crowd key={crowd.id} crowd={crowd} contest={contest} metric={metric} />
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
  contest: number | string;
  metric?: string;
}

const shortName = (name: string) => (name.length > 5 ? `...${name.slice(-5)}` : name);

/** A legion, with its shops once it has split its target. */
function Crowd({ crowd, contest, metric }: CrowdProps) {
  const { name, target_num, split_status, crowds } = crowd;
  return (
    <>
      <View style={[splitTable.row, !crowds && local.shop]}>
        <Text numberOfLines={1} style={splitTable.name}>
          {crowds ? name : shortName(name)}
        </Text>
        <Text style={[splitTable.target, local.target]}>{contestFigure(target_num, metric)}</Text>
        <SplitState contest={contest} crowd={crowd} />
      </View>
      {split_status === 1 &&
        crowds?.map((one) => <Crowd key={one.id} crowd={one} contest={contest} metric={metric} />)}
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
