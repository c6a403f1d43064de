/*
 * Draws a row of tabs and reports presses, while the caller owns the selected value. The bar hands
 * its shared settings to each item, and an item compares its own value with `currentTab` to choose
 * its look. A press only calls `toggleTab`, so nothing moves until the caller passes a new
 * `currentTab`. Items can also be used without the bar.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface TabStyleProps {
  /** Hides the line under the current tab. */
  lineDisabled?: boolean;
  /** The style of the other tabs' labels. */
  defaultColor?: StyleProp<TextStyle>;
}

interface ArticleTabBarProps<Value> extends TabStyleProps {
  /** `index` is the tab's value, not its position. */
  tabs: { label: string; index: Value }[];
  currentTab: Value;
  toggleTab: (index: Value) => void;
  horizontalStyle?: StyleProp<ViewStyle>;
}

export function ArticleTabBar<Value>({
  tabs,
  horizontalStyle,
  ...item
}: ArticleTabBarProps<Value>) {
  // Labels serve as keys, so they must be unique within a bar.
  return (
    <View accessibilityRole="tablist" style={[local.row, horizontalStyle]}>
      {tabs.map(({ label, index: tab }) => (
        <ArticleTabItem key={label} label={label} state={tab} {...item} />
      ))}
    </View>
  );
}

export interface ArticleTabItemProps<Value> extends TabStyleProps {
  label: string;
  /** The tab's value. */
  state: Value;
  currentTab: Value;
  toggleTab: (state: Value) => void;
  itemStyle?: StyleProp<ViewStyle>;
}

export function ArticleTabItem<Value>({
  label,
  state: tab,
  currentTab,
  toggleTab,
  itemStyle,
  lineDisabled,
  defaultColor: otherLabelStyle,
}: ArticleTabItemProps<Value>) {
  // This is a strict comparison: if the values are objects, a copy with equal contents is not the
  // current tab.
  const isCurrent = tab === currentTab;
  // The current tab is disabled, so pressing it again does not repeat `toggleTab`. The item is 36
  // high, and 4 more above and below make a touch height of 44.
  return (
    <Touchable
      accessibilityRole="tab"
      accessibilityState={{ selected: isCurrent }}
      disabled={isCurrent}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={() => toggleTab(tab)}
      style={[local.item, itemStyle]}
    >
      <Text numberOfLines={1} style={[local.label, isCurrent ? local.current : otherLabelStyle]}>
        {label}
      </Text>
      {isCurrent && !lineDisabled && <View style={local.line} />}
    </Touchable>
  );
}

const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  item: { height: 36, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  current: { color: Theme.CORVAN_PRIMARY_COLOR },
  line: {
    position: 'absolute',
    bottom: 0,
    width: 20,
    height: 3,
    borderRadius: 2,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
});
