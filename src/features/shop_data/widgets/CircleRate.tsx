import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Ring } from '#components/charts/Ring.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';

interface CircleRateProps {
  /** `complete_rate` is a fraction of 1. */
  values: { complete_rate?: number | null };
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

/** The colour of a completion rate: red, orange or green. */
export function rateColor(rate: number): string {
  if (rate < 0.5) return '#ff0401';
  return rate < 0.8 ? '#ff8b00' : '#27da2a';
}

/** A ring that shows the share of check-ins that reached their target. */
export function CircleRate({ values, width, height, style }: CircleRateProps) {
  const rate = values.complete_rate;
  const color = rateColor(Number(rate ?? 0));
  return (
    <View style={[local.center, { width, height }, style]}>
      <Ring value={rate} size={0.74 * Math.min(width, height)} color={color} from={90}>
        <Text style={[local.rate, { color }]}>{Formatter.formatPercent(rate, 1)}</Text>
        <Text style={local.name}>打卡达标率</Text>
      </Ring>
    </View>
  );
}

const local = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  rate: { fontSize: 14 },
  name: { marginTop: 4, fontSize: 10, color: '#333333' },
});
