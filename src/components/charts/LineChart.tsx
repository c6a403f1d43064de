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
/** Space beside the first and the last point. */
const MARGIN = 20;
/** Smallest distance at which neighbouring labels don't overlap. */
const LABEL_DISTANCE = 32;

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
  const axisY = height - 2 * TEXT_SIZE;
  const step = (width - 2 * MARGIN) / Math.max(points.length - 1, 1);
  const drawnPoints = points.map((point, index) => ({
    ...point,
    x: points.length > 1 ? MARGIN + index * step : width / 2,
    y: axisY - shareOf(point.value, highest) * (axisY - 3 * TEXT_SIZE),
  }));
  const path = line<(typeof drawnPoints)[number]>(
    ({ x }) => x,
    ({ y }) => y,
  );
  const pointsPerLabel = Math.ceil(LABEL_DISTANCE / step);
  // Counts from the end, so that the last point always has a label.
  const hasLabel = (index: number) => (points.length - 1 - index) % pointsPerLabel === 0;
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
      style={style}
    >
      <Svg width={width} height={height}>
        <Line x1={0} x2={width} y1={axisY} y2={axisY} stroke={Theme.BORDER_COLOR} />
        <Path d={path(drawnPoints)!} stroke={color} strokeWidth={2} fill="none" />
        {drawnPoints.map(({ x, y, value, text = String(value), label }, index) => (
          <G key={index}>
            <Circle cx={x} cy={y} r={2.5} fill={color} />
            {hasLabel(index) && (
              <>
                <SvgText {...textProps} x={x} y={y - TEXT_SIZE} fill={Theme.TEXT_COLOR}>
                  {text}
                </SvgText>
                <SvgText {...textProps} x={x} y={height - 4} fill={Theme.CAPTION_TEXT_COLOR}>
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

const textProps = { fontSize: TEXT_SIZE, textAnchor: 'middle' } as const;

const local = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 14, color: '#6d6d6d' },
});
