import { line } from 'd3-shape';
import dayjs from 'dayjs';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Svg, { Circle, G, Path, Text as SvgText } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

export interface TrendPoint {
  /** "5月" */
  label: string;
  /** The share of similar companies that are worse, from 0 to 100. */
  value: number;
}

interface TrendChartProps {
  points: TrendPoint[];
  /** "2024-05". The label of this month is marked. */
  month: string;
}

const WIDTH = 325;
const HEIGHT = 188;
const TOP = 8;
const BOTTOM = TOP + (HEIGHT * 4) / 5;
/** The total width of the margins beside the chart. */
const MARGINS = 44;
/** The free space at the edges. */
const LEFT = 10;
const RIGHT = 22;
/** The room that the label of a month needs. */
const LABEL_WIDTH = 22;

/** A line chart of the rank among similar companies, month by month. */
export function TrendChart({ points, month }: TrendChartProps) {
  const width = Math.min(WIDTH, useWindowDimensions().width - MARGINS);
  const step = (width - LEFT - RIGHT) / points.length;
  const chosenLabel = dayjs(month).format('M月');
  const chosenIndex = points.findLastIndex(({ label }) => label === chosenLabel);
  // Where the labels don't all fit, every second or third is drawn, counted from the chosen month.
  const labelInterval = Math.ceil(LABEL_WIDTH / step);
  const dots = points.map(({ label, value }, index) => ({
    label,
    // The first step stays free for the labels of the axis.
    x: LEFT + (index + 1) * step,
    y: BOTTOM - (BOTTOM - TOP) * (value / 100),
  }));
  const path = line<(typeof dots)[number]>(
    ({ x }) => x,
    ({ y }) => y,
  );
  return (
    <Svg width={width} height={HEIGHT} style={local.chart}>
      {axisLabels.map(({ text, y, fill }) => (
        <SvgText key={text} fontSize={11} x={26} y={y} textAnchor="end" fill={fill}>
          {text}
        </SvgText>
      ))}
      <Path d={path(dots)!} stroke={BLUE} strokeWidth={2} fill="none" />
      {dots.map(({ label, x, y }, index) => (
        <G key={index}>
          <Circle cx={x} cy={y} r={3} fill={BLUE} />
          {(chosenIndex - index) % labelInterval === 0 && (
            <SvgText
              fontSize={10}
              x={x + 2}
              y={BOTTOM + 16}
              textAnchor="middle"
              fill={label === chosenLabel ? Theme.CORVAN_DEPUTY_COLOR : '#4D4D4D'}
            >
              {label}
            </SvgText>
          )}
        </G>
      ))}
    </Svg>
  );
}

const BLUE = '#517EFF';
const axisLabels = [
  { text: '最好', y: 12, fill: Theme.CORVAN_DEPUTY_COLOR },
  { text: '最差', y: BOTTOM - 4, fill: '#FF5D5D' },
];

const local = StyleSheet.create({
  chart: { alignSelf: 'center' },
});
