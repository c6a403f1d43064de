import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Svg, { Circle, G, Path, Polygon } from 'react-native-svg';
import { bandPath } from '#components/charts/arc.ts';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';

/**
 * The needle's angle in degrees: 0 is upright. Values above 1 stay at the right end. Negative values turn the needle
 * past the left end.
 */
export function getRotate(value: number): number {
  return Math.min(Math.trunc(value * 168) - 84, 84);
}

const green = '#4C8A22';
const orange = '#FFA939';
const red = '#F44747';

const WIDTH = 190;
const HEIGHT = 110;
const HUB = { x: 95, y: 92 };

/** The coloured bands of the dial, from left to right. */
const bands = [
  { from: -82, to: -38 },
  { from: -28, to: 28 },
  { from: 40, to: 85 },
].map((angles) => bandPath({ radius: 86, width: 8, ...angles }));

interface GaugeProps extends ViewProps {
  /** From 0 at the left end to 1 at the right end. Without a number no needle is drawn. */
  value?: number | null;
  width: number;
  highIsGood?: boolean;
}

/** A dial with a needle. */
export function Gauge({ value, width, highIsGood = false, style, ...view }: GaugeProps) {
  const height = (HEIGHT * width) / WIDTH;
  const colors = highIsGood ? [red, orange, green] : [green, orange, red];
  const hasNeedle = value != null && Number.isFinite(Number(value));
  return (
    <View {...view} style={[{ width, height }, style]}>
      <Svg width={width} height={height} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} aria-hidden>
        <G x={HUB.x} y={HUB.y}>
          {bands.map((path, index) => (
            <Path key={path} d={path} fill={colors[index]} />
          ))}
          {hasNeedle && (
            <G rotation={getRotate(Number(value))}>
              <Polygon points="0,-72 5.5,0 -5.5,0" fill="#585858" />
              <Polygon points="0,-72 0,0 -5.5,0" fill="#7A7A7A" />
            </G>
          )}
          <Circle cy={1} r={9} fill="#585858" />
          <Circle r={9} fill="#7A7A7A" />
        </G>
      </Svg>
    </View>
  );
}

/** The margins and borders of a card. */
const CARD_EDGES = 36;

interface GaugeGroupProps {
  width: number;
  height: number;
  /** The reached parts of three targets, in this order: sales, gross profit, new customers. */
  values: (number | null | undefined)[];
  style?: StyleProp<ViewStyle>;
}

/** Three gauges, with the sales in the middle. */
export function GaugeGroup({ width: maxWidth, height, values, style }: GaugeGroupProps) {
  const window = useWindowDimensions();
  const width = Math.min(maxWidth, window.width - CARD_EDGES);
  const [sales, profit, newCustomers] = values;
  const dials = [
    { name: '毛利', value: profit, share: 0.3 },
    { name: '销售', value: sales, share: 0.38 },
    { name: '新客', value: newCustomers, share: 0.3 },
  ];
  return (
    <View style={[local.group, { width, height }, style]}>
      {dials.map(({ name, value, share }) => (
        <View key={name} style={styles.layoutColumnCenterCenter}>
          <Gauge value={value} width={width * share} highIsGood />
          <Text style={local.value}>{Formatter.formatPercent(value, 1)}</Text>
          <Text style={local.name}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  group: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  value: { marginTop: 4, fontSize: 15, fontWeight: '500', color: '#4d4d4d' },
  name: { fontSize: 12, color: '#6d6d6d' },
});
