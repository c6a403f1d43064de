import { useRef } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';

interface SliderProps {
  /** The position, from 0 to 1. */
  value: number;
  label: string;
  /** Called while the finger moves. */
  onMove: (value: number) => void;
  /** Called when the finger is lifted. */
  onRelease?: (value: number) => void;
  style?: StyleProp<ViewStyle>;
}

const STEP = 0.05;
const limited = (value: number) => Math.max(0, Math.min(1, value || 0));

/** A white line with a handle. */
export function Slider({ value, label, onMove, onRelease, style }: SliderProps) {
  const width = useRef(1);
  const grip = useRef({ pageX: 0, value: 0 });
  const at = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    limited(grip.current.value + (pageX - grip.current.pageX) / width.current);
  const release = (value: number) => {
    onMove(value);
    onRelease?.(value);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: Math.round(value * 100) }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        release(limited(value + (actionName === 'increment' ? STEP : -STEP)))
      }
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width || 1;
      }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        const { pageX, locationX } = event.nativeEvent;
        grip.current = { pageX, value: limited(locationX / width.current) };
        onMove(at(event));
      }}
      onResponderMove={(event) => onMove(at(event))}
      onResponderRelease={(event) => release(at(event))}
      style={[local.area, style]}
    >
      <View pointerEvents="none" style={local.line}>
        <View style={[local.done, { width: `${limited(value) * 100}%` }]} />
        <View style={[local.handle, { left: `${limited(value) * 100}%` }]} />
      </View>
    </View>
  );
}

const HANDLE = 14;

const local = StyleSheet.create({
  area: { height: 44, justifyContent: 'center' },
  line: { height: 3, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  done: { height: 3, borderRadius: 2, backgroundColor: Theme.WHITE },
  handle: {
    position: 'absolute',
    top: (3 - HANDLE) / 2,
    width: HANDLE,
    height: HANDLE,
    marginLeft: -HANDLE / 2,
    borderRadius: HANDLE / 2,
    backgroundColor: Theme.WHITE,
  },
});
