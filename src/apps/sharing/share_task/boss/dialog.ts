import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** The look of the centred popups about one task. */
export const dialog = StyleSheet.create({
  box: {
    width: 312,
    height: 'auto',
    paddingHorizontal: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_LG,
  },
  button: { height: 42, marginTop: Theme.PADDING_LG },
});
