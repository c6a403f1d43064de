/*
 * Draws a bar chart from plain views that sets recharged against sent messages, month by month.
 * LoadedView hands the loaded rows to the chart, which computes one step and uses it both for the
 * numbers on the grid and for the heights of the bars, so the two scales agree. The bars lie in an
 * absolutely positioned layer over the grid. Bars and month names line up because both start at
 * the same left offset and divide the remaining width equally.
 */
import { StyleSheet, View } from 'react-native';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { SmsUsageMonth } from '#features/sms_allowance/sms_allowance.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Utils } from '#shell/common/utils.ts';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';

interface UsageBarChartProps {
  label: string;
  /** Colours of the recharged and of the sent messages. */
  colors: [string, string];
  store: RecordSlice<SmsUsageMonth[]> & Reloads;
}

/** The lines of the grid from top to bottom, each as its number of steps above zero. */
const GRID_LINES = [5, 4, 3, 2, 1, 0];
/**
 * Has to equal the first entry of GRID_LINES, because the height of the bar layer and the scale of
 * the bars are both based on it.
 */
const TOP_LINE = 5;
const LINE_GAP = 32;

/**
 * The step from one grid line to the next. The top line is the largest count, rounded up to two digits: 1300 for 1234.
 */
export function getClearanceValue(rows: Pick<SmsUsageMonth, 'recharged' | 'used'>[]): number {
  // The leading 0 covers an empty list, for which Math.max would otherwise return -Infinity.
  const max = Math.max(0, ...rows.flatMap(({ recharged, used }) => [recharged, used]));
  // The unit keeps two leading digits: 1234 has four digits, so the unit is 100, the maximum
  // becomes 1300 and the step 260. For a single digit the unit is 0.1, so 7 stays 7 and the step
  // is 1.4. This counts on whole numbers, as the length of the text is taken for the number of
  // digits.
  const unit = 10 ** (String(max).length - 2);
  const roundedMax = Math.ceil(max / unit) * unit;
  // At least 1, because a step of 0 would make the bar heights divide by zero. For a largest count
  // of 4 the step of 0.8 becomes 1, and the grid runs up to 5.
  return Math.max(1, roundedMax / TOP_LINE);
}

/** Compares the recharged and the sent messages of several months. */
export function UsageBarChart({ label, colors, store }: UsageBarChartProps) {
  return (
    <View style={local.card}>
      <Text style={local.title}>{label}</Text>
      <View style={local.box}>
        <LoadedView store={store}>{(rows) => <Chart rows={rows} colors={colors} />}</LoadedView>
      </View>
    </View>
  );
}

function Chart({ rows, colors }: { rows: SmsUsageMonth[]; colors: UsageBarChartProps['colors'] }) {
  const step = getClearanceValue(rows);
  // A share of the bar layer, whose full height stands for the top line. With a step of 260 the
  // top is 1300, so a count of 650 gives 50%.
  const height = (count: number) => `${(100 * count) / (TOP_LINE * step)}%` as const;
  return (
    <>
      <View>
        {GRID_LINES.map((line) => (
          <View key={line} style={local.line}>
            <Text style={local.value}>{Utils.toFixed(line * step, 1)}</Text>
            <View style={local.rule} />
          </View>
        ))}
        <View style={local.bars}>
          {rows.map(({ recharged, used }, index) => (
            <View key={index} style={local.pair}>
              <View
                style={[local.bar, { height: height(recharged), backgroundColor: colors[0] }]}
              />
              <View style={[local.bar, { height: height(used), backgroundColor: colors[1] }]} />
            </View>
          ))}
        </View>
      </View>
      <View style={local.months}>
        {rows.map(({ month }, index) => (
          <Text key={index} style={local.month}>
            {month}
          </Text>
        ))}
      </View>
      <View style={local.legend}>
        <View style={[local.square, { backgroundColor: colors[0] }]} />
        <Text style={local.name}>充值</Text>
        <View style={[local.square, local.second, { backgroundColor: colors[1] }]} />
        <Text style={local.name}>发送</Text>
      </View>
    </>
  );
}

const VALUE_WIDTH = 52;

const local = StyleSheet.create({
  card: { marginTop: Theme.PADDING_SM, padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
  box: { minHeight: 180, marginTop: Theme.PADDING_SM },
  line: { ...styles.layoutRowStartCenter, height: LINE_GAP },
  value: {
    width: VALUE_WIDTH,
    paddingRight: Theme.PADDING_SM,
    textAlign: 'right',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  rule: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Theme.BORDER_COLOR },
  bars: {
    position: 'absolute',
    left: VALUE_WIDTH,
    right: 0,
    top: LINE_GAP / 2,
    height: TOP_LINE * LINE_GAP,
    flexDirection: 'row',
  },
  pair: { flex: 1, flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end', gap: 1 },
  bar: { width: 12, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  months: { flexDirection: 'row', marginLeft: VALUE_WIDTH },
  month: {
    flex: 1,
    textAlign: 'center',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  legend: { ...styles.layoutRowCenterCenter, marginTop: Theme.PADDING_MD },
  square: { width: 15, height: 15, marginRight: Theme.PADDING_XS, borderRadius: 2 },
  second: { marginLeft: 16 },
  name: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
