import { Press, type PressProps } from './Press';
import { type TrackableProps, trackedPress } from './tracked_press';

export type TrackableTouchableOpacityProps = Omit<PressProps, 'onPress'> & TrackableProps;

/** A touchable area that reports its presses to the usage analytics. */
export const TrackableTouchableOpacity = ({
  event,
  properties,
  onPress,
  ...props
}: TrackableTouchableOpacityProps) => (
  <Press {...props} onPress={trackedPress({ event, properties, onPress })} />
);
