/*
 * Draws a column of items, marks the active ones and reports presses by value and index. `Sidebar`
 * builds its items from `data` or takes its children, then clones each one to give it an
 * `onPress`, so both kinds reach `onChange` by the same path. Neither component keeps state: the
 * active item changes when the parent passes a new `value` or `active`.
 */
import { Children, cloneElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Badge, titleBadgeOffset } from '../layout/Badge';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';

export interface SidebarProps<Value> {
  /** The items. In place of `data`, a screen can pass `SidebarItem` children and set `active` on one of them. */
  data?: { title: string; value: Value; badge?: number | string }[];
  /** Value of the active item. */
  value?: Value;
  /**
   * `index` counts the items that are drawn. `Children.toArray` drops null and booleans, so after
   * a leading `false` the first item still has index 0. A press on the active item is reported
   * too.
   */
  onChange?: (choice: { value: Value; index: number }) => void;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Used when `data` is missing. An empty `data` array still counts as given and draws no items.
   */
  children?: ReactNode;
}

/** A list of categories at the left of a screen. */
export function Sidebar<Value = unknown>({
  data,
  value,
  onChange,
  scrollEnabled = false,
  style,
  children,
}: SidebarProps<Value>) {
  // Values can be of any type, so the index serves as the key. Children have to stand directly in
  // the sidebar, since `toArray` doesn't open fragments, and the cast doesn't check that they have
  // the props of an item.
  const items = data
    ? data.map((item, index) => <SidebarItem key={index} {...item} active={item.value === value} />)
    : (Children.toArray(children) as ReactElement<SidebarItemProps>[]);
  return (
    <View style={[local.sidebar, style]}>
      <ScrollView accessibilityRole="tablist" scrollEnabled={scrollEnabled}>
        {items.map((item, index) =>
          cloneElement(item, { onPress: () => onChange?.({ value: item.props.value, index }) }),
        )}
      </ScrollView>
    </View>
  );
}

export interface SidebarItemProps {
  title: string;
  /**
   * The item itself doesn't read this. `Sidebar` takes it from the props to report it.
   */
  value?: unknown;
  badge?: number | string;
  /**
   * For items made from `data`, `Sidebar` sets this by comparing values with `===`.
   */
  active?: boolean;
  disabled?: boolean;
  /**
   * Comes last in the title's style, so it also overrides the colour and weight of an active
   * title.
   */
  titleStyle?: StyleProp<TextStyle>;
  /**
   * `Sidebar` replaces this with its own handler, so it has an effect just for an item drawn
   * elsewhere.
   */
  onPress?: () => void;
}

export function SidebarItem({
  title,
  badge,
  active = false,
  disabled = false,
  titleStyle,
  onPress,
}: SidebarItemProps) {
  return (
    <Touchable
      accessibilityRole="tab"
      accessibilityState={{ selected: active, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[local.item, active && local.active]}
      pressedStyle={local.pressed}
    >
      {active && <View style={[local.mark, { width: Helper.rpx(4) }]} />}
      <View style={local.titleBox}>
        <Badge content={badge} offset={titleBadgeOffset}>
          <Text numberOfLines={2} style={[local.title, active && local.activeTitle, titleStyle]}>
            {title}
          </Text>
        </Badge>
      </View>
    </Touchable>
  );
}

/**
 * The mark covers the middle half of an item, with a quarter left free above and below: at an item
 * height of 60 it would run from 15 to 45.
 */
const local = StyleSheet.create({
  sidebar: { flexDirection: 'row', backgroundColor: Theme.SIDEBAR_BACKGROUND_COLOR },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: Theme.SIDEBAR_ITEM_HEIGHT,
    paddingHorizontal: Theme.PADDING_SM,
    backgroundColor: Theme.SIDEBAR_BACKGROUND_COLOR,
  },
  active: { backgroundColor: Theme.WHITE },
  pressed: { opacity: 0.8 },
  mark: {
    position: 'absolute',
    left: 0,
    top: Theme.SIDEBAR_ITEM_HEIGHT / 4,
    height: Theme.SIDEBAR_ITEM_HEIGHT / 2,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  titleBox: { flexShrink: 1 },
  title: {
    fontSize: Theme.SIDEBAR_FONT_SIZE,
    color: Theme.SIDEBAR_TEXT_COLOR,
    textAlign: 'center',
  },
  activeTitle: { color: Theme.BLACK, fontWeight: '500' },
});
