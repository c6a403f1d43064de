import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './pictures.tsx';

/** Browsers have no native driver. Reloads for one would log a warning each time. */
const inScript =
  <Subject, Result>(animate: (subject: Subject, config: any) => Result) =>
  (subject: Subject, config: object) =>
    animate(subject, { ...config, useNativeDriver: false });

export const Animated = {
  ...WebAnimated,
  Image: WebAnimated.createAnimatedComponent(Image),
  timing: inScript(WebAnimated.timing),
  spring: inScript(WebAnimated.spring),
  decay: inScript(WebAnimated.decay),
  event: inScript(WebAnimated.event),
};
