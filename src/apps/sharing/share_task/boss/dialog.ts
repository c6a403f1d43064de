import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** Styles of the popups about one task, in the middle of the screen. */
export const dialog = StyleSheet.create({
  box: {
    width: 312,
    height: 'auto',
    paddingHorizontal: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_LG,
  },
  button: { height: 42, marginTop: Theme.PADDING_LG },
});
