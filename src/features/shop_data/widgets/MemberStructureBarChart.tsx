/*
 * Draws a horizontal bar chart in which each row has a name, a coloured bar and the plain value.
 * The component finds the highest value first, and every bar's length is its share of that value
 * within the width left after the two fixed text columns. Colours come from the row's index
 * through `groupColor`, which is exported so that other views can use the same colours for the
 * same list order.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { shareOf } from '#components/charts/arc.ts';
import { Text } from '#components/text/Text.tsx';
import { NoData } from './NoData';

interface MemberStructureBarChartProps {
  data?: { name: string; value: number }[] | null;
  width: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Five colours, so the sixth group (index 5) gets the first colour again.
 */
const palette = ['#FD3E3E', '#2CB4FF', '#FFAB34', '#FFDA8A', '#CD47D6'];

/** The colour of a member group by its index in the list. */
export const groupColor = (index: number) => palette[index % palette.length]!;

const NAME_WIDTH = 70;
const COUNT_WIDTH = 60;

/** A bar for each group of members. */
export function MemberStructureBarChart({ data, width, style }: MemberStructureBarChartProps) {
  // Missing data draw nothing at all, while an empty list shows the "no data" text. This also
  // keeps `Math.max` from running on an empty list, where it would give -Infinity.
  if (!data) return null;
  if (data.length === 0) return <NoData style={style} />;
  const highest = Math.max(...data.map(({ value }) => value));
  const maxLength = width - NAME_WIDTH - COUNT_WIDTH;
  // Fractions are cut off, but a positive value keeps at least one pixel. With a width of 330, 200
  // pixels remain for bars: 1 of 1000 gives 0.2, cut to 0 and raised to 1, and 1000 of 1000 gives
  // 200. Zero and negative values get no length.
  const lengthOf = (value: number) =>
    value > 0 ? Math.max(1, Math.trunc(shareOf(value, highest) * maxLength)) : 0;
  return (
    <View style={[local.chart, { width }, style]}>
      {data.map(({ name, value }, index) => (
        <View key={index} style={local.row}>
          <View style={local.name}>
            <Text numberOfLines={1} style={local.text}>
              {name}
            </Text>
          </View>
          <View
            style={[local.bar, { width: lengthOf(value), backgroundColor: groupColor(index) }]}
          />
          <Text style={local.text}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  chart: { height: 185 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  name: {
    width: NAME_WIDTH,
    alignSelf: 'stretch',
    alignItems: 'flex-end',
    justifyContent: 'center',
    padding: 4,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: '#CFCFCF',
  },
  text: { fontSize: 11, lineHeight: 14, color: '#4d4d4d' },
  bar: { height: 12, marginRight: 4, borderRadius: 3 },
});
