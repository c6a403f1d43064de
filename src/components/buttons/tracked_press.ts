import { Dudod } from '#shell/services/device.ts';

export interface TrackableProps {
  /** Name of the analytics event that a press reports. */
  event?: string;
  properties?: Record<string, unknown>;
  onPress?: () => unknown;
}

/** Makes a press handler that first reports the press to the usage analytics. */
export const trackedPress =
  ({ event, properties, onPress }: TrackableProps) =>
  () => {
    if (event) {
      console.info('Event:', event);
      Dudod.uploadDudodInfo(event, properties);
    }
    return onPress?.();
  };
