/*
 * Draws a month's figures as a row of day columns that scrolls sideways. The chart turns each row
 * into a text and a bar height, measured against one full-bar figure, and `Day` draws them without
 * knowing the other days. A tap stores the date together with the data and source it was made for,
 * so an outdated choice is ignored without being reset.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { shareOf } from '#components/charts/arc.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { DailySaleRow } from '../records';
import { NoData } from './NoData';
import { WeatherIcons } from './pictures';

interface DailySaleBarChartProps {
  data?: DailySaleRow[] | null;
  /** "sales", or "customer" for new members. */
  source: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Used for the column style, the list's item layout and the test whether the month fits. These
 * must agree, or the list would scroll to wrong offsets.
 */
const DAY_WIDTH = 32;
const MAX_BAR_HEIGHT = 120;
/** The margins and borders of a card. */
const CARD_EDGES = 36;

/** A bar for each day of a month, with its weather. The chart opens at the latest day. */
export function DailySaleBarChart({ data, source, style }: DailySaleBarChartProps) {
  // The data are compared by identity, so a parent that passes a new array with equal rows also
  // ends the choice.
  const [chosen, setChosen] = useState<{ data: unknown; source: string; date: string }>();
  const list = useRef<FlatList<DailySaleRow>>(null);
  const { width } = useWindowDimensions();
  // These returns must stay below the hooks, which React needs in the same order on every render.
  // They must also come before the maximum, which would be -Infinity for an empty list.
  if (!data) return null;
  if (data.length === 0) return <NoData style={style} />;

  const isSales = source === 'sales';
  // A missing or unreadable figure counts as 0. A NaN would otherwise spread through `Math.max` to
  // the height of every bar.
  const figureOf = ({ amount, create_member_num }: DailySaleRow) =>
    Number(isSales ? amount : create_member_num) || 0;
  // With sales of at most 5000, a day of 2500 gets a bar of 60 points. With at most 90 new
  // members, the full bar stands for 120, so 30 members give 30 points; with a highest day of 240,
  // 60 members give 30.
  const highest = Math.max(...data.map(figureOf));
  // The highest sales always fill the chart. Each new member makes a bar one point higher, as long as all bars fit.
  const figureOfFullBar = isSales ? highest : Math.max(highest, MAX_BAR_HEIGHT);
  // A choice ends when the data change.
  const chosenDate = chosen?.data === data && chosen.source === source ? chosen.date : undefined;
  // `extraData` is needed because a tap leaves `data` unchanged, and the list would not draw its
  // rows again. All days are rendered at the start, so the end is there to scroll to.
  return (
    <FlatList
      ref={list}
      horizontal
      style={style}
      data={data}
      extraData={chosenDate}
      keyExtractor={({ date }) => date}
      getItemLayout={(_, index) => ({ length: DAY_WIDTH, offset: DAY_WIDTH * index, index })}
      initialNumToRender={data.length}
      showsHorizontalScrollIndicator={false}
      onLayout={() => {
        // On a window 375 wide 339 points remain: 10 days take 320 and fit, 11 take 352 and
        // scroll.
        if (data.length * DAY_WIDTH > width - CARD_EDGES)
          list.current?.scrollToEnd({ animated: false });
      }}
      renderItem={({ item }) => (
        <Day
          row={item}
          figure={isSales ? Formatter.formatCurrency(item.amount, 1) : String(figureOf(item))}
          height={Math.trunc(shareOf(figureOf(item), figureOfFullBar) * MAX_BAR_HEIGHT)}
          isChosen={item.date === chosenDate}
          onPress={() => setChosen({ data, source, date: item.date })}
        />
      )}
    />
  );
}

interface DayProps {
  row: DailySaleRow;
  figure: string;
  /**
   * Already scaled to whole points, not the day's raw figure.
   */
  height: number;
  isChosen: boolean;
  onPress: () => void;
}

function Day({ row, figure, height, isChosen, onPress }: DayProps) {
  const day = dayjs(row.date);
  // dayjs counts the days of the week from Sunday as 0, so 6 is Saturday.
  const isWeekend = day.day() === 0 || day.day() === 6;
  // A weather without a picture leaves its box empty, but the box keeps its size, so the day
  // numbers stay in line.
  const weather = WeatherIcons[row.weather ?? ''];
  return (
    <Touchable
      accessibilityLabel={`${row.date} ${figure}`}
      accessibilityState={{ selected: isChosen }}
      onPress={onPress}
      style={local.day}
    >
      {isChosen && (
        <View style={local.bubble}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={local.bubbleText}>
            {figure}
          </Text>
          <View style={local.pointer} />
        </View>
      )}
      <View style={[local.bar, { height }, isWeekend && local.weekendBar]} />
      <View style={local.axis} />
      <Text style={[local.number, isWeekend && local.weekendNumber]}>{day.date()}</Text>
      <View style={local.weather}>{weather && <Glyph size={22} {...weather} />}</View>
    </Touchable>
  );
}

/**
 * Columns are stacked from the bottom in a fixed height. A full bar with its margin takes 124, the
 * axis 1, the weather 28 and the bubble 21, which leaves 24 of the 198 for the day number. A
 * larger `MAX_BAR_HEIGHT` needs a taller column.
 */
const local = StyleSheet.create({
  day: {
    width: DAY_WIDTH,
    height: 198,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'visible',
  },
  bubble: {
    minWidth: 36,
    marginHorizontal: -16,
    marginBottom: 4,
    padding: 2,
    alignItems: 'center',
    borderRadius: 2,
    backgroundColor: '#999',
  },
  bubbleText: { fontSize: 10, lineHeight: 13, color: Theme.WHITE },
  pointer: {
    position: 'absolute',
    bottom: -2,
    width: 4,
    height: 4,
    backgroundColor: '#999',
    transform: [{ rotate: '45deg' }],
  },
  bar: { width: 11, marginBottom: 4, borderRadius: 8, backgroundColor: '#89CBFF' },
  weekendBar: { backgroundColor: '#FA6666' },
  axis: { alignSelf: 'stretch', height: 1, backgroundColor: '#65BAFF' },
  number: { marginTop: 2, fontSize: 14, color: '#4d4d4d' },
  weekendNumber: { color: '#F96666' },
  weather: { ...styles.layoutCenterCenter, width: 28, height: 28 },
});
