import { arc, type PieArcDatum, pie } from 'd3-shape';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path, Text as SvgText } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

export interface PieSlice {
  value: number;
  color: string;
  /** Written on the slice. */
  text?: string;
}

export interface PieChartProps {
  /** Drawn clockwise from the top. Slices without a value above 0 are left out. */
  slices: PieSlice[];
  size: number;
  /** Read out by screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

const TEXT_SIZE = 12;
/** Distance from the middle of a text down to its baseline. */
const MIDDLE_TO_BASELINE = TEXT_SIZE / 3;
/** A slice with a smaller share of the pie gets no text, because the text would cover its neighbours. */
const MIN_SHARE_FOR_TEXT = 0.05;

export function PieChart({ slices, size, label, style }: PieChartProps) {
  const shown = slices.filter(({ value }) => value > 0);
  const total = shown.reduce((sum, { value }) => sum + value, 0);
  const parts = pie<PieSlice>()
    .sort(null)
    .value(({ value }) => value)(shown);
  const radius = size / 2;
  const sliceArea = arc<PieArcDatum<PieSlice>>().innerRadius(0).outerRadius(radius);
  const textArea = arc<PieArcDatum<PieSlice>>()
    .innerRadius(radius / 2)
    .outerRadius(radius * 0.85);
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`${-radius} ${-radius} ${size} ${size}`}
      style={style}
      accessibilityLabel={label}
    >
      {parts.map((part) => (
        <Path key={part.index} d={sliceArea(part)!} fill={part.data.color} />
      ))}
      {parts.map((part) => {
        const { text, value } = part.data;
        if (!text || value / total < MIN_SHARE_FOR_TEXT) return null;
        // The text of a single slice stands in the middle of the pie.
        const [x, y] = parts.length > 1 ? textArea.centroid(part) : [0, 0];
        return (
          <SvgText
            key={part.index}
            x={x}
            y={y + MIDDLE_TO_BASELINE}
            fontSize={TEXT_SIZE}
            textAnchor="middle"
            fill={Theme.TEXT_COLOR}
          >
            {text}
          </SvgText>
        );
      })}
    </Svg>
  );
}
