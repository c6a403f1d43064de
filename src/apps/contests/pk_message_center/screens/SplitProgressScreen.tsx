/*
 * Shows the target of each legion and whether it has been split, with the shops listed below a
 * legion that has done so. One request brings the whole tree of legions and shops, and `CrowdRows`
 * draws it by calling itself for the shops. The state column comes from `SplitState`, which can
 * also send a reminder and therefore gets the id of the contest passed down through the rows.
 */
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
import { contestFigure, nameOrDashes, targetLabel, targetUnit } from '../store/metric';
import { sumOf } from '../store/split';
import { SplitState, splitTable } from './SplitRowView';

/** Shows which legions and shops have split their targets. */
function SplitProgressScreen() {
  const { role, id } = useContestLaunch();
  const store = useLoaded(splitProgress, { role, id });
  // Read outside `LoadedView`, so also before the answer is there. Until the name is known, the
  // title stays empty rather than showing 指标拆分 alone.
  const { name } = store.result;
  useSceneBar({ title: name ? `${name}指标拆分` : '' });
  return (
    <LoadedView store={store}>
      {({ id: contestId, rule, crowd_dtos: legions }) => {
        const metric = rule.rule_target.target_name;
        // Adds up the legions alone. The shops hold parts of their legion's target, so including
        // them would count amounts twice: legions with 300 and 200 make 500, however they are
        // split.
        const total = sumOf(legions.map((legion) => legion.target_num));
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
            {legions.map((legion) => (
              <CrowdRows key={legion.id} crowd={legion} contestId={contestId} />
            ))}
          </ScrollView>
        );
      }}
    </LoadedView>
  );
}

/**
 * Has no title here, because the screen sets it from the name of the contest. `firstScene` opens
 * it for the head of the company when `splitStatus` is 1, 2 or 3.
 */
export const splitProgressScene = scene({
  key: 'SplittingBoss',
  screen: SplitProgressScreen,
  ...blueBar,
});

interface CrowdRowsProps {
  crowd: SplitCrowd;
  contestId?: Id;
}

/**
 * Keeps the last five characters: 'ABCDEFG' becomes '...CDEFG', while a name of up to five stays
 * whole.
 */
const lastCharacters = (name: string) => (name.length > 5 ? `...${name.slice(-5)}` : name);

/** The row of a legion or a shop. The shops of a legion follow once its target is split. */
function CrowdRows({ crowd, contestId }: CrowdRowsProps) {
  // The presence of `crowds` tells a legion from a shop; there is no separate field for it here.
  // An empty list still counts as a legion. A row without the list is indented and gets the
  // shortened name.
  const { target_num, split_status, crowds: shops } = crowd;
  const name = nameOrDashes(crowd.name);
  // Status 2, already reminded, doesn't count as split, so the shops stay hidden then as they do
  // for 0.
  const isSplit = split_status === 1;
  // The recursion ends at the shops: without `crowds`, `shops?.map` yields nothing, even if the
  // shop has split its own target.
  return (
    <>
      <View style={[splitTable.row, !shops && local.shop]}>
        <Text numberOfLines={2} style={splitTable.name}>
          {shops ? name : lastCharacters(name)}
        </Text>
        <Text style={[splitTable.target, local.target]}>{contestFigure(target_num)}</Text>
        <SplitState contestId={contestId} crowd={crowd} />
      </View>
      {isSplit &&
        shops?.map((shop) => <CrowdRows key={shop.id} crowd={shop} contestId={contestId} />)}
    </>
  );
}

/**
 * `shop` comes after `splitTable.row` in the style array, so its `minHeight` of 35 replaces the 44
 * there, and `paddingLeft` wins over `paddingHorizontal` on that side.
 */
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
