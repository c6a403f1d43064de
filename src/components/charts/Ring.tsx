import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { bandPath, shareOf } from './arc';

export interface RingProps {
  /** The filled part, from 0 to 1. */
  value?: number | null;
  size: number;
  /** Width of the band, not of the whole ring. */
  width?: number;
  color?: string;
  trackColor?: string;
  /** Where the filled part begins, in degrees clockwise from the top. */
  from?: number;
  style?: StyleProp<ViewStyle>;
  /** Drawn in the middle of the ring. */
  children?: ReactNode;
}

/** A ring that fills up, for a progress. */
export function Ring({
  value,
  size,
  width = 4,
  color = Theme.DEPUTY_COLOR,
  trackColor = '#e0e0e0',
  from = 0,
  style,
  children,
}: RingProps) {
  const radius = (size - width) / 2;
  const share = shareOf(value, 1);
  return (
    <View style={[styles.layoutCenterCenter, { width: size, height: size }, style]}>
      <Svg
        width={size}
        height={size}
        viewBox={`${-size / 2} ${-size / 2} ${size} ${size}`}
        style={StyleSheet.absoluteFill}
        aria-hidden
      >
        <Circle r={radius} fill="none" stroke={trackColor} strokeWidth={width} />
        {share > 0 && (
          <Path d={bandPath({ radius, width, from, to: from + share * 360 })} fill={color} />
        )}
      </Svg>
      {children}
    </View>
  );
}
