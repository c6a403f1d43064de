/*
 * Draws one tab as a pressable text, with a red dot when `num` is above 0. It keeps no state: it
 * compares `state` with `currentTab` to see whether it is the current tab, and a press hands
 * `state` to `toggleTab`. The look changes once the parent passes a new `currentTab`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { TrackableTouchableOpacity } from '../buttons/TrackableTouchableOpacity';
import type { TrackableProps } from '../buttons/tracked_press';
import { Text } from '../text/Text';

/**
 * `onPress` is left out because the tab sets its own, which calls `toggleTab`.
 */
export interface NavigationTabItemProps<Value = unknown> extends Omit<TrackableProps, 'onPress'> {
  label: string;
  /** The value that identifies the tab. */
  state: Value;
  /**
   * Compared with `===`, so an object must be the same reference as `state`. An equal copy leaves
   * the tab pale and open to presses.
   */
  currentTab: Value;
  toggleTab: (state: Value) => void;
  /** Shows a red dot when above 0. */
  num?: number;
  /**
   * The current tab is disabled even without this. The styles here don't depend on it: a disabled
   * tab is as pale as other tabs that aren't current.
   */
  disabled?: boolean;
  /**
   * Comes after the tab's own style, so it can replace the equal share of the width.
   */
  itemStyle?: StyleProp<ViewStyle>;
}

/** One text tab on a bar in the partner host's colour. */
export function NavigationTabItem<Value>({
  label,
  state,
  currentTab,
  toggleTab,
  num = 0,
  disabled,
  itemStyle,
  event,
  properties,
}: NavigationTabItemProps<Value>) {
  const isCurrent = currentTab === state;
  return (
    <TrackableTouchableOpacity
      accessibilityRole="tab"
      accessibilityLabel={num > 0 ? `${label}，有更新` : label}
      accessibilityState={{ selected: isCurrent, disabled }}
      event={event}
      properties={properties}
      onPress={() => toggleTab(state)}
      disabled={isCurrent || disabled}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[local.item, itemStyle]}
    >
      <View>
        <Text numberOfLines={1} style={[local.label, !isCurrent && local.paleLabel]}>
          {label}
        </Text>
        {num > 0 && <View style={local.dot} />}
      </View>
    </TrackableTouchableOpacity>
  );
}

const local = StyleSheet.create({
  item: {
    ...styles.layoutRowCenterCenter,
    // With the short form `flex`, phones would ignore a `flexBasis` in `itemStyle`.
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    paddingVertical: 8,
  },
  label: { fontSize: 14, lineHeight: 20, color: Theme.WHITE },
  paleLabel: { opacity: 0.7 },
  dot: {
    position: 'absolute',
    top: -2,
    right: -8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#FF4A4A',
  },
});
