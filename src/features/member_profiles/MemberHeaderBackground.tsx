import { StyleSheet, useWindowDimensions } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** The blue band at the top of a profile, with a curved lower edge. */
export function MemberHeaderBackground() {
  const { width } = useWindowDimensions();
  return (
    <Svg
      width={width}
      height={(width * 160) / 750}
      viewBox="0 0 750 160"
      style={StyleSheet.absoluteFill}
      aria-hidden
    >
      <Path fill="#517EFF" d="M0 0H750V101C750 101 562.5 158.286 375 158.286S0 101 0 101z" />
    </Svg>
  );
}
