import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** Styles of the popups about sales targets. */
export const popupStyles = StyleSheet.create({
  box: { width: 300, paddingHorizontal: Theme.PADDING_LG, paddingBottom: Theme.PADDING_LG },
  heading: {
    marginTop: Theme.V_SPACING_MD,
    fontSize: Theme.BASE_FONT_SIZE,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  text: {
    marginTop: Theme.V_SPACING_SM,
    fontSize: 13,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: 20 },
  button: { flex: 1 },
});
