import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './pictures.tsx';

/** The browser has no native driver, and says so each time one is asked for. */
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
