import { Touchable, type TouchableProps } from './Touchable';
import { type TrackableProps, trackedPress } from './tracked_press';

export type TrackableTouchableOpacityProps = Omit<TouchableProps, 'onPress'> & TrackableProps;

/** A touchable area that reports its presses to the usage analytics. */
export const TrackableTouchableOpacity = ({
  event,
  properties,
  onPress,
  ...props
}: TrackableTouchableOpacityProps) => (
  <Touchable {...props} onPress={trackedPress({ event, properties, onPress })} />
);
