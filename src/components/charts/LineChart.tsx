import { line } from 'd3-shape';
import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, G, Line, Path, Text as SvgText } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';
import { shareOf } from './arc';

export interface LinePoint {
  /** Text under the point. */
  label: string;
  value: number;
  /** Text over the point. The value by default. */
  text?: string;
}

export interface LineChartProps {
  /** The points from left to right. */
  points: LinePoint[];
  /** Width of the chart. A chart wider than its container scrolls sideways and starts at its end. */
  width: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

const TEXT_SIZE = 10;
const EDGE = 20;
/** Labels closer than this would overlap. */
const TEXT_WIDTH = 32;

/** A line chart with labelled points, for values above zero. */
export function LineChart({
  points,
  width,
  height = 200,
  color = Theme.DEPUTY_COLOR,
  style,
}: LineChartProps) {
  const scroller = useRef<ScrollView>(null);
  if (points.length === 0) {
    return (
      <View style={[local.empty, { height }, style]}>
        <Text style={local.emptyText}>暂无数据</Text>
      </View>
    );
  }
  const highest = Math.max(...points.map(({ value }) => value));
  const axis = height - 2 * TEXT_SIZE;
  const step = (width - 2 * EDGE) / Math.max(points.length - 1, 1);
  const places = points.map((point, index) => ({
    ...point,
    x: points.length > 1 ? EDGE + index * step : width / 2,
    y: axis - shareOf(point.value, highest) * (axis - 3 * TEXT_SIZE),
  }));
  const path = line<(typeof places)[number]>(
    ({ x }) => x,
    ({ y }) => y,
  );
  // Counted from the end, so that the last point always has a label.
  const every = Math.ceil(TEXT_WIDTH / step);
  const hasText = (index: number) => (points.length - 1 - index) % every === 0;
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
      style={style}
    >
      <Svg width={width} height={height}>
        <Line x1={0} x2={width} y1={axis} y2={axis} stroke={Theme.BORDER_COLOR} />
        <Path d={path(places)!} stroke={color} strokeWidth={2} fill="none" />
        {places.map(({ x, y, value, text = String(value), label }, index) => (
          <G key={index}>
            <Circle cx={x} cy={y} r={2.5} fill={color} />
            {hasText(index) && (
              <>
                <SvgText {...words} x={x} y={y - TEXT_SIZE} fill={Theme.TEXT_COLOR}>
                  {text}
                </SvgText>
                <SvgText {...words} x={x} y={height - 4} fill={Theme.CAPTION_TEXT_COLOR}>
                  {label}
                </SvgText>
              </>
            )}
          </G>
        ))}
      </Svg>
    </ScrollView>
  );
}

const words = { fontSize: TEXT_SIZE, textAnchor: 'middle' } as const;

const local = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 14, color: '#6d6d6d' },
});
