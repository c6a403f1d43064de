import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { NavigationTabItem } from './NavigationTabItem';

export interface NavigationTabsProps<Value> {
  tabs: {
    label: string;
    /** The value that identifies the tab. */
    index: Value;
    /** Shows a red dot when above 0. */
    num?: number;
    event?: string;
    properties?: Record<string, unknown>;
  }[];
  /** `index` of the current tab. */
  currentTab: Value;
  toggleTab: (index: Value) => void;
  itemStyle?: StyleProp<ViewStyle>;
}

/** Text tabs below the navigation bar, in the colour of the partner host. */
export function NavigationTabs<Value>({ tabs, ...props }: NavigationTabsProps<Value>) {
  return (
    <View style={local.row} accessibilityRole="tablist">
      {tabs.map(({ index, ...tab }, i) => (
        <NavigationTabItem key={i} {...tab} {...props} state={index} />
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minWidth: '100%',
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
});
