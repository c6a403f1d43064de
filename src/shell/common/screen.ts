import { Dimensions } from 'react-native';

/** Size of the window in layout points. It may change while the program runs. */
export const Screen = {
  get width(): number {
    return Dimensions.get('window').width;
  },
  get height(): number {
    return Dimensions.get('window').height;
  },
};
