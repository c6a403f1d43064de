import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** Styles of the cards on a home screen. */
export const homeCardStyles = StyleSheet.create({
  card: {
    margin: 0,
    padding: Theme.PADDING_MD,
    borderWidth: 0,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
});
