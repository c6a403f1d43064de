/*
 * Turns touches and screen reader actions into a value from 0 to 1. The parent owns the value: the
 * slider reports changes through `onMove` and `onRelease` and draws whatever `value` it gets back.
 * A touch records its start in a ref, and later moves are measured from there.
 */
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

/** How much the slider moves with one step of a screen reader. */
const STEP = 0.05;
const clamp = (value: number) => Math.max(0, Math.min(1, value));

/** A slider, drawn as a white line with a handle. */
export function Slider({ value, label, onMove, onRelease, style }: SliderProps) {
  // The measured width in points. It starts at 1 and is never 0, because positions are divided by
  // it.
  const width = useRef(1);
  /** Where the finger touched the slider, and the value at this place. */
  const touchStart = useRef({ pageX: 0, value: 0 });
  // Adds the distance moved to the starting value. On a slider 200 wide, a touch at 50 gives 0.25,
  // and moving 30 to the right gives 0.25 + 30 / 200 = 0.4.
  const valueAt = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    clamp(touchStart.current.value + (pageX - touchStart.current.pageX) / width.current);
  // `onMove` has to come first. The player's progress slider stores the dragged value in `onMove`
  // and clears it in `onRelease`, so the other order would leave it stuck at the dragged place.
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
        release(clamp(value + (actionName === 'increment' ? STEP : -STEP)))
      }
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width || 1;
      }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        const { pageX, locationX } = event.nativeEvent;
        // `locationX` is relative to the slider itself, because the line and handle take no
        // touches.
        touchStart.current = { pageX, value: clamp(locationX / width.current) };
        onMove(valueAt(event));
      }}
      onResponderMove={(event) => onMove(valueAt(event))}
      onResponderRelease={(event) => release(valueAt(event))}
      style={[local.area, style]}
    >
      <View pointerEvents="none" style={local.line}>
        <View style={[local.done, { width: `${clamp(value) * 100}%` }]} />
        <View style={[local.handle, { left: `${clamp(value) * 100}%` }]} />
      </View>
    </View>
  );
}

const LINE_HEIGHT = 3;
/**
 * Taller than the line, so the handle's top is (3 - 14) / 2 = -5.5, which centers it.
 */
const HANDLE_SIZE = 14;

const local = StyleSheet.create({
  area: { height: 44, justifyContent: 'center' },
  line: { height: LINE_HEIGHT, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  done: { height: LINE_HEIGHT, borderRadius: 2, backgroundColor: Theme.WHITE },
  handle: {
    position: 'absolute',
    top: (LINE_HEIGHT - HANDLE_SIZE) / 2,
    width: HANDLE_SIZE,
    height: HANDLE_SIZE,
    marginLeft: -HANDLE_SIZE / 2,
    borderRadius: HANDLE_SIZE / 2,
    backgroundColor: Theme.WHITE,
  },
});
