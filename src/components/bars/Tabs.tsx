import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type LayoutRectangle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Badge, titleBadgeOffset } from '../layout/Badge';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';

export interface TabProps<Value = unknown> {
  title: string;
  value?: Value;
  badge?: number | string;
  /** Marks the tab as selected, whatever the `value` of the tabs is. */
  active?: boolean;
  /** Shown while the tab is selected. */
  children?: ReactNode;
}

/** One tab of `Tabs`. `Tabs` reads its props and draws it. */
export function Tab<Value>(_: TabProps<Value>) {
  return null;
}

export interface TabsProps<Value> {
  /** Value of the selected tab. */
  value?: Value;
  /** Tabs without content, in place of `Tab` children. */
  data?: Omit<TabProps<Value>, 'children'>[];
  onChange?: (choice: { value: Value; index: number }) => void;
  /** Colour of the selected tab. */
  color?: string;
  /** Makes each tab as wide as its title. Otherwise the tabs share the width. */
  shrink?: boolean;
  /** Draws a line under the row. */
  border?: boolean;
  /** Lets the row scroll sideways when the titles don't fit. */
  scrollEnabled?: boolean;
  /** Style of the box around tabs and content. If it has a height, the content fills the rest of it. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const LINE_WIDTH = 24;

export function Tabs<Value = unknown>({
  value,
  data,
  onChange,
  color = Theme.PRIMARY_COLOR,
  shrink = false,
  border = false,
  scrollEnabled = shrink,
  style,
  children,
}: TabsProps<Value>) {
  const tabs: TabProps<Value>[] =
    data ??
    Children.toArray(children)
      .filter((child): child is ReactElement<TabProps<Value>> => isValidElement(child))
      .map((child) => child.props);
  const selected = tabs.findIndex((tab) => tab.active ?? tab.value === value);
  const content = tabs[selected]?.children;

  const { scroller, line, measureScroller, measureTab } = useUnderline(selected);

  const titles = tabs.map((tab, index) => (
    <Touchable
      key={index}
      accessibilityRole="tab"
      accessibilityState={{ selected: index === selected }}
      onPress={() => onChange?.({ value: tab.value as Value, index })}
      onLayout={({ nativeEvent }) => measureTab(index, nativeEvent.layout)}
      style={[local.tab, !shrink && local.growing]}
    >
      <View style={local.titleBox}>
        <Badge content={tab.badge} offset={titleBadgeOffset}>
          <Text
            numberOfLines={1}
            style={[local.title, index === selected && [local.selected, { color }]]}
          >
            {tab.title}
          </Text>
        </Badge>
      </View>
    </Touchable>
  ));
  const underline = selected >= 0 && (
    <Animated.View
      style={[local.line, { backgroundColor: color, transform: [{ translateX: line }] }]}
    />
  );
  return (
    <View style={style}>
      {scrollEnabled ? (
        <ScrollView
          ref={scroller}
          horizontal
          showsHorizontalScrollIndicator={false}
          accessibilityRole="tablist"
          onLayout={({ nativeEvent }) => measureScroller(nativeEvent.layout)}
          style={[local.row, border && local.border]}
          contentContainerStyle={local.scrolled}
        >
          {titles}
          {underline}
        </ScrollView>
      ) : (
        <View accessibilityRole="tablist" style={[local.row, local.fixed, border && local.border]}>
          {titles}
          {underline}
        </View>
      )}
      {/* The key keeps what was typed in one tab out of the others. */}
      {!!content && (
        <View key={selected} style={local.content}>
          {content}
        </View>
      )}
    </View>
  );
}

/** Moves the line under the selected tab, and scrolls that tab into view. */
function useUnderline(selected: number) {
  /** Stays null if the row doesn't scroll. */
  const scroller = useRef<ScrollView>(null);
  const scrollerWidth = useRef(0);
  /** The middle of each tab, measured from the left end of the row. */
  const middles = useRef<number[]>([]);
  const [line] = useState(() => new Animated.Value(-LINE_WIDTH));
  const isLineShown = useRef(false);

  function moveTo(index: number) {
    const middle = middles.current[index];
    // Waits until the tab and the scroller have been measured.
    if (middle === undefined) return;
    if (scroller.current && !scrollerWidth.current) return;
    const animated = isLineShown.current;
    isLineShown.current = true;
    scroller.current?.scrollTo({ x: Math.max(0, middle - scrollerWidth.current / 2), animated });
    Animated.timing(line, {
      toValue: middle - LINE_WIDTH / 2,
      duration: animated ? 200 : 0,
      easing: Theme.EASING_OUT,
      useNativeDriver: true,
    }).start();
  }
  const moveToSelected = useEffectEvent(moveTo);
  useEffect(() => moveToSelected(selected), [selected]);

  const measureScroller = ({ width }: LayoutRectangle) => {
    scrollerWidth.current = width;
    moveTo(selected);
  };
  const measureTab = (index: number, { x, width }: LayoutRectangle) => {
    middles.current[index] = x + width / 2;
    if (index === selected) moveTo(index);
  };
  return { scroller, line, measureScroller, measureTab };
}

const local = StyleSheet.create({
  row: { height: 44, flexGrow: 0, flexShrink: 0, backgroundColor: Theme.WHITE },
  fixed: { flexDirection: 'row', overflow: 'hidden' },
  scrolled: { flexGrow: 1 },
  border: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Theme.PADDING_MD,
  },
  growing: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  titleBox: { flexShrink: 1 },
  title: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  selected: { fontWeight: '600' },
  line: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: LINE_WIDTH,
    height: 3,
    borderRadius: 1.5,
  },
  content: { flexGrow: 1, flexShrink: 1 },
});
