import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { type TrackableProps, trackedPress } from './tracked_press';

export type TrackableTouchableOpacityProps = Omit<TouchableOpacityProps, 'onPress'> &
  TrackableProps;

/** A touchable area that reports its presses to the usage analytics. */
export function TrackableTouchableOpacity({
  event,
  properties,
  onPress,
  ...props
}: TrackableTouchableOpacityProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.6}
      {...props}
      onPress={trackedPress({ event, properties, onPress })}
    />
  );
}
