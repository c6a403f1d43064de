import { Dudod } from '#shell/services/device.ts';

export interface TrackableProps {
  /** Name of the analytics event that a press reports. */
  event?: string;
  properties?: Record<string, unknown>;
  onPress?: () => void;
}

/** The press handler of an element that reports its presses. */
export const trackedPress =
  ({ event, properties, onPress }: TrackableProps) =>
  () => {
    if (event) {
      console.info('Event:', event);
      Dudod.uploadDudodInfo(event, properties);
    }
    onPress?.();
  };
