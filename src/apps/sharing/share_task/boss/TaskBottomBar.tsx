/*
 * Draws the row of buttons at the bottom of the boss's home. The store decides, through
 * `countByState`, which buttons there are, in which order, and with what label, number and event.
 * The code here adds the icon and the scene to open, which it looks up by the button's `value`.
 */
import { StyleSheet, View } from 'react-native';
import { countByState } from '#apps/sharing/tasks/task_counts.ts';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Badge } from '#components/layout/Badge.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { rewardDataScene } from '../data/RewardDataScreen';
import { shareTaskStatisticsScene } from '../data/ShareTaskStatisticsScreen';
import { shareTaskFormScene } from '../form/ShareTaskFormScreen';
import { staffTaskListScene } from '../staff/StaffTaskListScreen';

/** Where each button leads. The buttons themselves are in `countByState`, with their numbers. */
const targets: Record<string, [icon: GlyphName, scene: Scene<object>]> = {
  task: ['chart-box-outline', shareTaskStatisticsScene],
  reward: ['gift', rewardDataScene],
  share: ['share-variant', staffTaskListScene],
  new: ['plus-circle-outline', shareTaskFormScene],
};

/** The buttons that open the other screens from the boss's home. */
export function TaskBottomBar() {
  const router = useRouter();
  // A button's `num` goes to the badge and is also read out after the label, as in "label，3". If
  // it is 0 or missing, the label is read out alone.
  const { bottomBar } = useSlice(countByState);
  return (
    <View style={[local.bar, styles.safeAreaInsetBottom]}>
      {bottomBar.map(({ label, value, num, event }) => {
        // Every `value` in `bottomBar` needs an entry in `targets`. The `!` has no effect at run
        // time: for an unknown value the destructuring would throw while drawing. A new button
        // therefore has to be added in both places.
        const [icon, scene] = targets[value]!;
        return (
          <TrackableTouchableOpacity
            key={value}
            event={event}
            accessibilityLabel={num ? `${label}，${num}` : label}
            onPress={() => router.open(scene)}
            style={local.entry}
          >
            <Badge content={num} max={99}>
              <Glyph name={icon} size={22} color={Theme.CORVAN_PRIMARY_COLOR} />
            </Badge>
            <Text style={local.label}>{label}</Text>
          </TrackableTouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * `flex: 1` gives the buttons equal widths, however many the store lists.
 */
const local = StyleSheet.create({
  bar: { flexDirection: 'row', ...styles.bt, backgroundColor: Theme.WHITE },
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 56, gap: 2 },
  label: { fontSize: 12, lineHeight: 18, color: Theme.TEXT_COLOR },
});
