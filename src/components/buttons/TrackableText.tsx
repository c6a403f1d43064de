import { Text, type TextProps } from '../text/Text';
import { type TrackableProps, trackedPress } from './tracked_press';

export type TrackableTextProps = Omit<TextProps, 'onPress'> & TrackableProps;

/** A text that reports its presses to the usage analytics. */
export function TrackableText({ event, properties, onPress, ...props }: TrackableTextProps) {
  return (
    <Text
      accessibilityRole="button"
      {...props}
      onPress={trackedPress({ event, properties, onPress })}
    />
  );
}
