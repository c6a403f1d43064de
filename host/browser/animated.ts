import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './pictures.tsx';

/** Runs an animation without the native driver. Browsers have none, and each use would log a warning. */
const withoutNativeDriver =
  <Subject, Result>(animate: (subject: Subject, config: any) => Result) =>
  (subject: Subject, config: object) =>
    animate(subject, { ...config, useNativeDriver: false });

export const Animated = {
  ...WebAnimated,
  Image: WebAnimated.createAnimatedComponent(Image),
  timing: withoutNativeDriver(WebAnimated.timing),
  spring: withoutNativeDriver(WebAnimated.spring),
  decay: withoutNativeDriver(WebAnimated.decay),
  event: withoutNativeDriver(WebAnimated.event),
};
